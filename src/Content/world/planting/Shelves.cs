using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.stone;
using static SharkTide.Content.world.planting.Poses;

namespace SharkTide.Content.world.planting;

/// <summary>The shelves that carry sights, each on a tower between others of its region, and what grows and shines there.</summary>
internal sealed class Shelves(Ground ground, Scenery scenery, Rooms rooms, Towers towers, Ledges ledges)
{
    public const string Terrace = "terrace";

    /// <summary>On a step of a shelf with a radius of 1.</summary>
    private const float PlantsOnStep = 0.6f;
    private const int ShelfPlants = 6;

    /// <summary>Where something can hang beside the lanterns of a shelf, from its front round, and so much stone there is above a hook.</summary>
    private static readonly float[] hooks = [-1.4f, -1.1f, 1.1f, 1.4f];
    public const float HookInStone = 0.2f;

    public void Raise(Landmark mark, Vector3 top, Random chance)
    {
        var line = rooms.Sights.LineOf(mark);
        // It is squarer than a circle, and turned far its corners would come forward.
        var pose = Posed(Vector3.Zero, mark.rock, 0.3f * chance.Between(-0.3f, 0.3f)) * Matrix4x4.CreateScale(1, 1, Sights.ShelfDepth)
            * Matrix4x4.CreateTranslation(top);
        // Several sights share one tower, which passes behind all of them: each with its own would be a fence.
        var (highest, slim, tower) = rooms.Sights.TowerAt(mark.x[0]);
        // The lowest bed of each ends in that tower. Straight below its shelf it would hang before it like a plug.
        pose.M23 -= MathF.Max(0, tower - Vector3.Transform(Cliffs.TipOfTerrace, pose).Z) / -Cliffs.TipOfTerrace.Y;
        var shelf = scenery.Add(line, Terrace, pose);
        for (var i = 0; i < Cliffs.Steps; i++)
            ledges.Overgrow(line, shelf, Vector3.Transform(Cliffs.StepOfTerrace(i), pose), new Vector2(0.2f, 0.06f) * mark.rock,
                Math.Max(5, (int)(PlantsOnStep * mark.rock)));
        Clothe(line, shelf, mark.rock);
        foreach (var turn in hooks)
            if (LowerSideOf(shelf, turn, HookInStone) is [var lip, ..]) scenery.Perches.Add(lip + new Vector3(0, HookInStone / 2, 0));
        for (var i = 0; i < ShelfPlants; i++)
        {
            // In front of it, and more at the sides.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / ShelfPlants + chance.Between(-0.15f, 0.15f));
            var at = top + new Vector3(cos, 0, sin * Sights.ShelfDepth) * mark.rock * chance.Between(0.6f, 0.78f);
            var (plant, standing) = (chance.Pick(line.grows), chance.Standing(at, chance.Between(1.2f, 1.5f + MathF.Abs(cos))));
            // The sight hides what would stand right behind it.
            if (sin < MathF.Abs(cos)) scenery.Add(plant, line.glow, standing);
        }
        HangLights(mark, line, shelf, chance);
        LightUp(mark, line, top);
        if (mark.y[0] < highest.y[0]) return;
        top.Z = tower;
        towers.Pile(line, top - new Vector3(0, mark.rock * 0.3f, 0), MathF.Min(ground.SmoothAt(top.X, top.Z).Y, ground.Land.FloorEdge(top.X).Y), slim, chance);
    }

    private const float InsideTower = 0.85f, FootOfIslet = -5;

    /// <summary>
    /// An islet is the top of the tower at its place, or it would hang in the water. The end of that floats with it: it comes out of the tower as far as the
    /// islet rises for an eye below the water.
    /// </summary>
    public void HoldIslet(ref Matrix4x4 islet, Random chance)
    {
        var (highest, slim, z) = rooms.Sights.TowerAt(islet.M41);
        islet.M43 = z;
        var (line, size) = (rooms.Sights.LineOf(highest), InsideTower * slim);
        for (var y = FootOfIslet * islet.M22; y > highest.y[0] - highest.rock - z; y -= size * Towers.DrumHeight)
            scenery.Add(line, chance.Pick(line.drums), Posed(new Vector3(islet.M41, y - size * Towers.DrumHeight, z), size, 0.5f), isAfloat: true);
    }

    /// <summary>So far below the top of a shelf with a radius of 1 the light of what hangs there begins, and behind the lip it hangs itself.</summary>
    private const float HungFrom = -0.34f;
    private const int BehindLip = 2;

    /// <summary>How wide the light of a sight is, for a shelf with a radius of 1.</summary>
    private const float LightOfSight = 2.4f, MostLight = 28;

    /// <summary>Pale things, such as an aeroplane, must not outshine the player's shark in it.</summary>
    private const float LightOnSight = 0.55f;

    /// <summary>Who comes from below would see nothing but the dark side of a shelf: lanterns hang there.</summary>
    private void HangLights(Landmark mark, Skyline line, Rock shelf, Random chance)
    {
        if (Array.Find(line.grows, static plant => Props.Is(plant, Kind.bells)) is not { } lanterns) return;
        var hanging = "hanging-" + lanterns;
        for (var i = -1; i <= 1; i++)
        {
            var (turn, size) = (0.55f * i, chance.Between(2.2f, 2.9f) - 0.3f * MathF.Abs(i));
            if (LowerSideOf(shelf, turn, Bodies.PropMesh(hanging).High.Y * size) is not [_, ..] places) continue;
            // Right behind the edge, as one sees it from below, too.
            scenery.Add(hanging, line.glow, Posed(places[Math.Min(BehindLip, places.Count - 1)], size, -turn));
        }
        scenery.Lights.Add(shelf.Pose.Translation + new Vector3(0, HungFrom - 0.2f, -Sights.ShelfDepth) * mark.rock, 1.3f * mark.rock, lanterns, LightOnSight);
    }

    /// <summary>A sight has one light, larger than all others around it: by that the eye finds it in the dark.</summary>
    private void LightUp(Landmark mark, Skyline line, Vector3 top)
    {
        // Behind it, or inside, its own tower would cut the light in two.
        var at = top + new Vector3(0, 0.4f, -Sights.ShelfDepth) * mark.rock - Vector3.UnitZ;
        var size = MathF.Min(LightOfSight * mark.rock, MostLight);
        if (line.glow >= Lights.Shining) scenery.Lights.Add(at, size, mark.halo != "" ? mark.halo : Array.Find(line.grows, Lights.Has) ?? "", LightOnSight);
        else scenery.Lights.AddNightly(at, size, Ledges.NightOf(line, top.X));
    }

    /// <summary>Between these the lower side of a shelf with a radius of 1 is sought in such steps, and rises less than this in a metre.</summary>
    private const float WidestLip = 1.3f, NarrowestLip = 0.6f, LipInset = 0.035f, LevelLip = 0.7f;

    /// <summary>
    /// Places on the lower side of a shelf, so far round from its front, where that is level and has stone enough for a root so deep: from the lip to the
    /// next bed. Its lip is a face, on which things would begin in the middle, and what is higher than one bed would come out between two of them.
    /// </summary>
    private static List<Vector3> LowerSideOf(Rock shelf, float turn, float root)
    {
        var ((sin, cos), places) = (MathF.SinCos(turn), new List<Vector3>());
        float? before = null;
        for (var away = WidestLip; away > NarrowestLip; away -= LipInset)
        {
            var at = Vector3.Transform(new Vector3(sin, 0, -cos) * away, shelf.Pose);
            var (top, under) = shelf.Through(at);
            var isLevel = MathF.Abs(under - before ?? float.MaxValue) < LevelLip * LipInset * shelf.Pose.M22;
            if (!isLevel && places.Count > 0) break;
            if (isLevel && top > under + root) places.Add(at with { Y = under!.Value });
            before = under;
        }
        return places;
    }

    /// <summary>The beds below the first one of a shelf with a radius of 1 stand out here, and plants on them are so many metres apart.</summary>
    private static readonly float[] beds = [-0.24f, -0.47f, -0.76f];
    private const float PlantsOnShelf = 9, WidestTurn = 0.95f;

    /// <summary>So deep in the lip of a bed the foot of a plant of size 1 is.</summary>
    private const float FootInLip = 0.3f;

    /// <summary>Who swims before a shelf sees the edge of it, large and bare. It takes no part in chance, so the towers stand where they always did.</summary>
    private void Clothe(Skyline line, Rock shelf, float radius)
    {
        var (chance, apart, middle) = (new Random((int)(shelf.Pose.M41 * 13 + shelf.Pose.M42)), PlantsOnShelf / radius, shelf.Pose.Translation);
        foreach (var bed in beds)
            for (var turn = -WidestTurn + chance.Between(0, apart); turn < WidestTurn; turn += apart * chance.Between(0.6f, 1.4f))
            {
                var plant = chance.Pick(line.grows);
                if (Props.Is(plant, Kind.bells | Kind.pool | Kind.pipes)) continue;
                // Crystals that point at the player would be lumps on the stone.
                if (Props.Is(plant, Kind.crystal)) plant = Props.FanLike(plant);
                var (sin, cos) = MathF.SinCos(turn);
                var (axis, way) = (middle + new Vector3(0, bed * radius, 0), new Vector3(sin, 0, -cos * Sights.ShelfDepth).Unit());
                var (reach, size) = (shelf.Reach(axis, way), chance.Between(1.8f, 2.8f));
                if (reach == 0) continue;
                // What has branches grows up along a wall, too: seen from its end it would be a stump.
                var (grown, isTall) = (Props.OnStone(plant), Props.Is(plant, Kind.fan | Kind.branches));
                // The bed above it may jut out further, and would cut it to shreds.
                bool IsCut(float share) =>
                    shelf.Reach(axis + new Vector3(0, share * size * Bodies.PropMesh(grown).High.Y, 0), way) > reach - FootInLip * size;
                if (isTall && (IsCut(0.5f) || IsCut(0.9f))) continue;
                var pose = isTall ? chance.Spread(Vector3.Zero, size) : chance.Facing(Vector3.Zero, size);
                scenery.Add(grown, line.glow, pose * Matrix4x4.CreateTranslation(axis + way * (reach - FootInLip * size)), new(IsSpare: true));
            }
        if (radius >= WideShelf) CrownRim(line, shelf, apart, chance);
    }

    /// <summary>From this radius on the rims of its first two beds bear tufts of their own, so far from its middle, and so wide.</summary>
    private const float WideShelf = 14;
    private static readonly float[] onRims = [0.84f, 1.07f];
    private const int PlantsInTuft = 3;
    private static readonly Vector2 tuftOnRim = new(2, 0.8f);

    /// <summary>Tufts along the edge of a wide one: its sand alone would be a bare slab.</summary>
    private void CrownRim(Skyline line, Rock shelf, float apart, Random chance)
    {
        for (var turn = -WidestTurn + chance.Between(0, apart); turn < WidestTurn; turn += apart * chance.Between(0.7f, 1.3f))
        {
            var (sin, cos) = MathF.SinCos(turn);
            foreach (var away in onRims)
            {
                var at = Vector3.Transform(new Vector3(sin, 0, -cos) * away, shelf.Pose);
                ledges.Overgrow(line, shelf, at with { Y = shelf.TopAt(at) }, tuftOnRim, PlantsInTuft);
            }
        }
    }
}
