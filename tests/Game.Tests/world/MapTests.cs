/*
 * Checks the main sea as data and as a scene: that wide water joins its regions and caves, that
 * colliders agree with the map, and that views into caves and the hue of the water fit. Most tests
 * read SeaMap.Land, whose OpenAt is positive in water and negative in rock, while two also put the
 * scene in place with LandScenes. Flood works on the grid of the land, so world positions have to
 * be shifted by Left and Bottom before they are looked up in its result.
 */
using System.Linq;
using SharkTide.Content.spawning;
using SharkTide.Content.world;

namespace SharkTide.GameTests;

/// <summary>The shape of the main sea.</summary>
public sealed class MapTests : FreshGame
{
    /// <summary>Half the width of the narrowest passage.</summary>
    private const float Narrow = 4;

    private static readonly string[] regions =
        ["IceGate", "WreckBanks", "SmokerRidge", "TouristIsland", "HomeReef", "Harbour", "CrabShelf", "Canyon", "Trench",
            "Atolls", "OuterSea"];

    /// <summary>Everything that a shark of four metres' radius reaches from the first start.</summary>
    private static HashSet<(int, int)> Flood(Land land, Vector2 from)
    {
        // Cells are counted from the lower left corner of the land: with Left at -500, x = -60 is
        // column 440. The start itself is taken as open without a check.
        var start = ((int)from.X - land.Left, (int)from.Y - land.Bottom);
        var reached = new HashSet<(int, int)> { start };
        var open = new Stack<(int, int)>([start]);
        while (open.TryPop(out var at))
        {
            foreach (var (i, k) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
            {
                var next = (at.Item1 + i, at.Item2 + k);
                // Keeps the search below the surface and inside the grid, before the cell is read.
                // Add is false for a cell already reached, so none is pushed twice and the search
                // ends.
                if (next.Item2 + land.Bottom > 0 || next.Item2 < 0 || next.Item1 < 0 || next.Item1 >= land.Columns) continue;
                if (land[next.Item1, next.Item2] >= Narrow && reached.Add(next)) open.Push(next);
            }
        }
        return reached;
    }

    [Fact]
    public void Wide_water_leads_from_the_start_to_every_region_and_cave()
    {
        var land = SeaMap.Land;
        var reached = Flood(land, new Vector2(-60, -10));
        bool IsReached(Vector2 at) => reached.Contains(((int)MathF.Round(at.X) - land.Left, (int)MathF.Round(at.Y) - land.Bottom));

        foreach (var region in DataFile.Records<SpawnRegion>("spawning/regions.json"))
        {
            Assert.Contains(region.name, regions);
            // No basin of a region is cut off: all wide water in it belongs to the flood.
            var (wide, cutOff) = (0, 0);
            for (var x = MathF.Max(region.from, SeaMap.West) + 5; x < region.to - 5; x += 3)
                for (var y = -5; y > land.Bottom; y -= 3)
                {
                    var at = new Vector2(x, y);
                    // Asks for one unit more than the flood does, which leaves room for rounding
                    // the place to a cell; a spot at the very limit would otherwise seem cut off.
                    if (land.OpenAt(at) < Narrow + 1) continue;
                    wide++;
                    if (!IsReached(at)) cutOff++;
                }
            // The least number of wide places keeps a region from passing merely because nothing
            // in it was looked at.
            Assert.True(wide > 300 && cutOff == 0, $"{region.name}: {cutOff} of {wide} places are cut off");
        }
        foreach (var cave in land.Map.caves)
        {
            for (var i = 1; i < cave.line.Length - 1; i++) Assert.True(IsReached(cave.line[i]), $"{cave.name} is closed at {cave.line[i]}");
        }
    }

    [Fact]
    public void Land_stops_a_shark_where_the_picture_shows_rock()
    {
        var land = SeaMap.Land;
        LandScenes.Put("MainMap");
        foreach (var (x, from) in new[] { (-60f, -5f), (-310f, 20f), (210f, -28f), (760f, -200f), (1240f, -60f) })
        {
            // The ray meets the colliders of the scene, while GroundBelow reads the map; both must
            // name the same height to within 0.1.
            Assert.True(Physics.Ray(new Vector3(x, from, 0), -Vector3.UnitY, out var hit, 400, GameLogic.layerBitDefault));
            Assert.Equal(land.GroundBelow(new Vector2(x, from)), hit.Point.Y, 0.1f);
        }
    }

    [Fact]
    public void Behind_the_haze_of_each_cave_one_sees_the_next_hall()
    {
        var land = LandScenes.Put("MainMap");
        var seen = land.GetAllBelow<MeshView>().Where(static view => view.Material!.HasKeyword("HALLS"))
            .SelectMany(static view => view.Mesh!.Points.Where((_, i) => view.Mesh.SecondCoordinates[i].Y > 0.99f)).ToList();
        Assert.All(AreaMap.Of("MainMap").caves, cave =>
            Assert.Contains(seen, at => Vector2.Distance(at.XY(), (cave.line[1] + cave.line[2]) / 2) < cave.radius));
        Assert.DoesNotContain(seen, static at => SeaMap.Land.Buried(at.XY()) < 0);
    }

    [Fact]
    public void The_water_takes_the_hue_of_a_cave_little_by_little()
    {
        const int step = 2;
        var land = SeaMap.Land;
        Assert.All(land.Map.caves, cave => Assert.Equal(cave.water, land.WaterAt(cave.line[cave.line.Length / 2])));
        for (var x = SeaMap.West; x < SeaMap.East; x += step)
            for (var y = 0; y > land.Bottom; y -= step)
                foreach (var way in new[] { Vector2.UnitX, Vector2.UnitY })
                {
                    var (here, next) = (new Vector2(x, y), new Vector2(x, y) + way * step);
                    // Pairs that touch rock are left out. For the others the four colour values
                    // are compared as one distance: a change of 0.12 in three of them makes about
                    // 0.21 and fails.
                    if (land.OpenAt(here) < 0 || land.OpenAt(next) < 0) continue;
                    var change = Vector4.Distance(land.WaterAt(here).AsVector, land.WaterAt(next).AsVector);
                    if (change > 0.2f) Assert.Fail($"From {here} to {next} it changes by {change}");
                }
    }
}
