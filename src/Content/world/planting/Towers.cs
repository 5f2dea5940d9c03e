using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.stone;
using SharkTide.Content.spawning;
using static SharkTide.Content.world.planting.Poses;

namespace SharkTide.Content.world.planting;

/// <summary>Towers that rise from the floor behind the play, so that there is something to see at every depth.</summary>
internal sealed class Towers(Ground ground, Scenery scenery, Rooms rooms, Ledges ledges)
{
    private readonly Land land = ground.Land;

    private readonly Footings footings = new(ground, scenery);

    // ---- where

    /// <summary>Islands reach so far back; what is nearer must stay below them.</summary>
    private const float BehindIslands = 34, BelowIslands = 27;

    /// <summary>Towers of a row pass behind the sights that have a shelf of their own.</summary>
    private const float BehindSights = 37;

    /// <summary>Behind the mouth of a cave the ground falls towards the play. On that bank a tower would seem to hang above the gorge.</summary>
    private const float BehindMouths = 46;

    private const float FarthestTower = 56;

    public void Raise(Skyline line)
    {
        var chance = new Random(Sowing.SeedOf(line.name));
        Vector3? before = null;
        for (var next = line.from; next <= line.to; next += line.every * chance.Between(0.75f, 1.25f))
        {
            var x = rooms.BesideMountains(next);
            var top = new Vector3(x, -chance.Among(line.top), chance.Among(line.z));
            while (rooms.IsInMountain(ground.At(top))) top.Z -= 1;
            if (top.Z < BehindIslands && land.IsIsland(new Vector2(x, -8))) top.Y = MathF.Min(top.Y, -BelowIslands);
            var floor = ground.SmoothAt(x, top.Z).Y;
            if (top.Y < floor + 4) continue;
            if (rooms.Sights.AreAt(x)) top.Z = MathF.Max(top.Z, BehindSights);
            if (ground.IsMouth(x)) top.Z = MathF.Max(top.Z, BehindMouths);
            var size = chance.Among(line.size);
            // It passes behind what lies on the floor, such as a wreck, unless that lies far behind itself.
            foreach (var room in rooms.Standing)
                if (room.Overlaps(new Bounds(new Vector3(top.X - size, room.Low.Y, top.Z - size), new Vector3(top.X + size, room.High.Y, top.Z + size))))
                    top.Z = room.High.Z + 1.5f * Sights.BeforeRibs * size;
            if (top.Z > FarthestTower) continue;
            var foot = MathF.Min(floor, land.FloorEdge(x).Y);
            if (line.crowns.Length > 0) Crown(line, top, size, chance);
            Pile(line, top, foot, size, chance);
            if (line.clump.Length > 0) Surround(line, top, size, chance);
            if (line.ledge == "") Illuminate(line, top, foot, size);
            if (before is { } other) Bridge(line, other, top, foot, chance);
            before = top;
        }
    }

    /// <summary>Lower ones round the first, as weed grows from one patch of stones: evenly spread they would be a fence.</summary>
    private void Surround(Skyline line, Vector3 top, float size, Random chance)
    {
        for (var i = chance.Next(line.clump[0], line.clump[^1] + 1); i > 0; i--)
        {
            var (away, share) = (chance.Between(0.9f, 2) * size, chance.Between(0.3f, 0.85f));
            var (x, z) = (top.X + (i % 2 == 0 ? away : -away) * (1 + i / 3), top.Z + chance.Between(-2, 3) * size);
            if (ground.IsMouth(x)) z = MathF.Max(z, BehindMouths);
            var (foot, slim) = (ground.SmoothAt(x, z).Y, size * chance.Between(0.7f, 1));
            var end = new Vector3(x, float.Lerp(foot, top.Y, share), z);
            Crown(line, end, slim, chance);
            Pile(line, end, foot, slim, chance);
        }
    }

    // ---- of what

    public const float DrumHeight = 2;

    /// <summary>So high roots hide the trunk that stands in them, for a slim one with a radius of 1.</summary>
    private const float HeightOfRoots = 1.2f;

    /// <summary>Piles up a tower from its top down into the ground.</summary>
    public void Pile(Skyline line, Vector3 top, float foot, float slim, Random chance)
    {
        if (line.IsCrag)
        {
            RaiseCrag(line, top, foot, slim, chance);
            return;
        }
        var (drums, isStone, widest) = (line.drums, Props.IsStone(line.drums[0]), slim * (1 + line.taper));
        var nextLedge = top.Y - line.ledges * chance.Between(0.3f, 1);
        rooms.Stones.Add(new Vector3(top.X, top.Z, widest));
        if (isStone) rooms.Towers.Add((top, widest));
        var (rocks, lowest, roots) = (new List<Rock>(), top.Y, ground.At(top));
        for (var y = top.Y; y > foot - slim; lowest = y)
        {
            // They widen towards the foot, but never so far that they would close the view.
            var size = slim * (1 + line.taper * MathF.Min(1, (top.Y - y) / 60)) * (1 + line.crooked * chance.Between(-0.7f, 0.7f));
            var aside = y == top.Y ? 0 : slim * line.crooked * chance.Between(-1, 1);
            y -= size * DrumHeight;
            var turn = chance.Between(0, MathF.Tau);
            // The ribs of a pillar of stone run on, and columns have their light side on the left.
            if (isStone) turn = 0.5f;
            else if (Props.IsTower(drums[0])) turn = 0.08f * (turn - 3);
            var (drum, pose) = (chance.Pick(drums), Posed(new Vector3(top.X + aside, y, top.Z), size, turn));
            // Weed has no blades where it holds on to the ground, which would cut them off.
            if (Props.IsThin(drum)) pose = Matrix4x4.CreateScale(Slender(y + size - foot, size), 1, Slender(y + size - foot, size)) * pose;
            var rock = new Rock(drum, pose);
            rocks.Add(rock);
            // The leaves at its upper end would come out of the roots below it.
            if (line.foot == "" || y + size * DrumHeight >= roots.Y + HeightOfRoots * slim) scenery.Add(line, drum, pose);
            if (Props.Is(drum, Kind.slabs)) ledges.OvergrowSlabs(line, rock, size);
            for (; line.ledge != "" && nextLedge > y; nextLedge -= line.ledges * chance.Between(0.6f, 1.4f))
                ledges.Add(line, new Vector3(top.X + aside, nextLedge, top.Z), size, rock, rocks, chance);
        }
        var wide = slim * (1 + line.taper * MathF.Min(1, (top.Y - foot) / 60));
        if (line.foot != "") footings.SpreadRoots(line.foot, roots, wide, top.X);
        else
        {
            // Where the ground falls away beside it, its root goes on.
            for (var end = LowestBeside(top, widest); lowest > end;)
            {
                lowest -= widest * DrumHeight;
                rocks.Add(scenery.Add(line, drums[0], Posed(top with { Y = lowest }, widest, 0.5f)));
            }
        }
        Strew(line, top, wide, rocks);
    }

    /// <summary>How wide weed is so high above its foot.</summary>
    private static float Slender(float high, float size) => Maths.Between(-0.5f, 4, high / size) * 0.85f + 0.15f;

    /// <summary>The lowest ground round the foot of a tower, on the side that the player sees.</summary>
    private float LowestBeside(Vector3 top, float reach)
    {
        var low = ground.At(top.X, MathF.Max(0, top.Z - reach)).Y;
        for (var side = -reach; side <= reach; side += 2 * reach) low = MathF.Min(low, ground.At(top.X + side, top.Z).Y);
        return low;
    }

    private const float MostStretched = 1.6f;

    /// <summary>A crag is one piece, however high it is.</summary>
    private void RaiseCrag(Skyline line, Vector3 top, float foot, float slim, Random chance)
    {
        var high = top.Y - foot + slim;
        // Over deep ground it is a larger mountain, not a needle.
        var wide = MathF.Max(slim * (1.2f + line.taper), high / Cliffs.HeightOfCrag / MostStretched);
        rooms.Stones.Add(new Vector3(top.X, top.Z, wide));
        rooms.Towers.Add((top, wide));
        rooms.Large.Add(new Bounds(new Vector3(top.X - wide, foot, top.Z - wide), top + new Vector3(wide, 0, wide)));
        // Its ribs stand out furthest at the foot.
        var deep = MathF.Max(high, top.Y - LowestBeside(top, Ledges.MostBeside * wide));
        var stretched = Matrix4x4.CreateScale(1, deep / wide / Cliffs.HeightOfCrag, 1);
        var crag = scenery.Add(line, chance.Pick(line.drums), stretched * Posed(top, wide, chance.Between(-0.5f, 0.5f)));
        var rocks = new List<Rock> { crag };
        if (line.ledge != "")
            for (var down = line.ledges * chance.Between(0.6f, 1.2f); down < high - slim; down += line.ledges * chance.Between(0.6f, 1.4f))
                ledges.Add(line, top - new Vector3(0, down, 0), MathF.Max(0.8f, 0.85f * wide * Cliffs.GirthOfCrag(down / high)), crag, rocks, chance);
        Strew(line, top, wide, rocks);
    }

    // ---- and what belongs to them

    /// <summary>Little light comes to the ground so far around a tower, for a radius of 1.</summary>
    private const float ShadeOfTower = 2.2f, ShadeOfWeed = 2;

    /// <summary>On a steeper slope the bumps of the ground would cut off so wide a flat shade in a straight line.</summary>
    private const float LevelForShade = 0.86f;

    /// <summary>What broke off lies round the foot, and little light comes there.</summary>
    private void Strew(Skyline line, Vector3 top, float radius, List<Rock> rocks)
    {
        var (drum, foot) = (line.drums[0], ground.At(top));
        if (Props.IsThin(drum))
        {
            if (ground.OutOf(foot, land.FloorEdge(foot.X)).Y > LevelForShade) scenery.Shades.Add(foot, radius * ShadeOfWeed);
        }
        else if (!Props.IsIce(drum)) scenery.Shades.Round(foot, ShadeOfTower * MathF.Max(radius, footings.ReachOf(rocks, top, -Vector3.UnitZ, radius)));
        var block = Props.IsTower(drum) ? drum[..^1] + "-block" : line.rubble;
        if (block != "") footings.Scatter(block, top, radius, rocks: rocks);
    }

    /// <summary>Stones are rough: so many times their radius before their middle there is only water.</summary>
    private const float BeforeStone = 1.5f;

    private void Crown(Skyline line, Vector3 top, float size, Random chance)
    {
        var prop = "";
        for (var i = 0; i < line.crowd; i++)
        {
            prop = chance.Pick(line.crowns);
            // One stands in the middle, the others around it.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var aside = i == 0 ? Vector3.Zero : new Vector3(cos, 0, sin) * (0.62f * size);
            scenery.Add(prop, Props.IsTower(prop) ? 0 : line.glow, Posed(top + aside, size * chance.Among(line.crownSize), chance.Between(-0.5f, 0.5f)));
        }
        if (line.glow >= Lights.Shining) scenery.Lights.Add(top + new Vector3(0, size * 0.5f, -BeforeStone * size), size * 5, prop);
    }

    private const float LightsEvery = 13, LightInIce = 5;

    /// <summary>Ice shines from within by night.</summary>
    private void Illuminate(Skyline line, Vector3 top, float foot, float size)
    {
        if (line.nights.Length == 0) return;
        // One that is half in the ground would end there in a line.
        foot = MathF.Max(foot, ground.At(top).Y + 0.3f * LightInIce * size);
        for (var y = top.Y - size; y > foot; y -= LightsEvery)
        {
            var at = new Vector3(top.X, y, top.Z - 2 * BeforeStone * size);
            scenery.Lights.Own(at, "");
            scenery.Lights.AddNightly(at, LightInIce * size, Ledges.NightOf(line, y + top.X));
        }
    }

    private const float BridgesEvery = 30;

    /// <summary>Where something can hang from the middle of a bridge with a radius of 1.</summary>
    private static readonly float[] belowBridge = [-0.6f, -0.3f, 0, 0.3f, 0.6f];

    private void Bridge(Skyline line, Vector3 a, Vector3 b, float foot, Random chance)
    {
        var way = (b - a) with { Y = 0 };
        if (line.bridges <= 0) return;
        for (var y = MathF.Min(a.Y, b.Y) - chance.Between(6, BridgesEvery); y > foot; y -= BridgesEvery)
        {
            if (chance.NextSingle() > line.bridges || rooms.Sights.Cross((a.X + b.X) / 2, way.Length() / 2, y)) continue;
            var middle = ((a + b) / 2) with { Y = y };
            var span = scenery.Add(line, "span", Posed(middle, way.Length() / 2, MathF.Atan2(-way.Z, way.X)));
            foreach (var along in belowBridge)
            {
                var place = middle + way * (along / 2);
                if (span.Through(place).Under is { } under) scenery.Perches.Add(place with { Y = under + Shelves.HookInStone / 2 });
            }
        }
    }
}
