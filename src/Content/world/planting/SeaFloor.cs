using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using static SharkTide.Content.world.planting.Poses;

namespace SharkTide.Content.world.planting;

/// <summary>Landmarks on the sea floor: each lies or stands there in its own way.</summary>
internal sealed class SeaFloor(Ground ground, Scenery scenery, Rooms rooms)
{
    private readonly Land land = ground.Land;
    private readonly Roots roots = new(ground, scenery, rooms);
    private readonly Footings footings = new(ground, scenery);

    /// <summary>False where it would hang in the water: one of many is left out there.</summary>
    public bool Put(Landmark mark, string prop, float x, ref Matrix4x4 pose, Setting setting)
    {
        var isThere = true;
        if (Props.HasFoundation(prop)) footings.Build(prop, mark.glow, ref pose, setting);
        else if (Props.Is(prop, Kind.feet)) Stand(mark, prop, pose, setting);
        else if (Props.Is(prop, Kind.crystal | Kind.head)) isThere = Root(mark, prop, x, ref pose, setting);
        else if (mark.up != 0 || Props.Is(prop, Kind.ship)) LetDown(mark, prop, x, ref pose, setting);
        else if (!Props.IsStone(prop) && Foot.Of(prop).Reach * pose.Size() > WidestStanding) isThere = Drape(mark, prop, ref pose, setting);
        else isThere = Sink(mark, prop, x, ref pose, setting);
        if (isThere) Surround(prop, pose, x, setting);
        return isThere;
    }

    private void Stand(Landmark mark, string prop, in Matrix4x4 pose, Setting setting)
    {
        scenery.Add(prop, mark.glow, pose, setting);
        footings.DarkenFeet(Bodies.PropMesh(prop), pose, setting);
    }

    /// <summary>What reaches further follows the ground with its lower half. Where that rises by more than the second, a grove would be bent.</summary>
    private const float WidestStanding = 6, SteepForGrove = 0.4f;

    private bool Drape(Landmark mark, string prop, ref Matrix4x4 pose, Setting setting)
    {
        if (Props.Is(prop, Kind.grove) && ground.Slant(pose.Translation, WidestStanding) > SteepForGrove) return false;
        var draped = Footings.Drape(prop, pose, at => ground.SmoothAt(at.X, at.Z).Y);
        pose.M42 -= Props.StandOf(prop).Sunk * pose.Size();
        scenery.Add(new(draped, scenery.Looks.Of(prop, mark.glow, setting), pose), setting);
        footings.DarkenFeet(draped, pose, setting);
        return true;
    }

    private bool Root(Landmark mark, string prop, float x, ref Matrix4x4 pose, Setting setting)
    {
        var (soil, size) = (land.FloorEdge(x), pose.Size());
        // It would fall into the cave, whose wall cuts its light.
        if (ground.IsMouth(x)) return false;
        // On a slope it leans with the ground, and not by chance.
        if (ground.OutOf(pose.Translation, soil).Y < Gardens.LevelGround) Swing(ref pose, pose.Up(), Vector3.UnitY);
        roots.Root(prop, mark.glow, pose, size, soil, setting);
        return true;
    }

    private bool Sink(Landmark mark, string prop, float x, ref Matrix4x4 pose, Setting setting)
    {
        var (soil, size) = (land.FloorEdge(x), pose.Size());
        var foot = pose.Translation;
        var stands = land.Buried(soil) < Roots.MouthOfCave
            && (Props.Is(prop, Kind.smoker) ? footings.LieOnSlope(prop, ref pose, size) : roots.Sink(prop, ref pose, size, soil));
        if (!stands && mark.count > 1) return false;
        scenery.Add(prop, mark.glow, pose, setting);
        // Below the middle of an arch there is only water.
        if (Props.Is(prop, Kind.arch)) footings.DarkenFeet(Bodies.PropMesh(prop), pose, setting);
        else scenery.Shades.Under(Bodies.PropMesh(prop), pose, foot, size, soil);
        return true;
    }

    /// <summary>The dark along a hull: one wide shade below that would lie apart from it.</summary>
    private const float AlongHull = 1.6f, ShadeOfHull = 1.3f;

    /// <summary>Further behind, two grounds lie over each other, and would cut the shades to splinters.</summary>
    private const float Apart = 30;

    private void LetDown(Landmark mark, string prop, float x, ref Matrix4x4 pose, Setting setting)
    {
        var (mesh, isShip) = (Bodies.PropMesh(prop), Props.Is(prop, Kind.ship));
        if (isShip) footings.LayDown(prop, ref pose);
        if (Props.StandOf(prop).Rim is > 0 and var rim) Crash(prop, rim, ref pose, x, setting);
        scenery.Add(prop, mark.glow, pose, setting);
        if (isShip && pose.M43 < Apart) footings.DarkenFeet(mesh, pose, setting, AlongHull, ShadeOfHull);
        else if (mark.up < 0) scenery.Shades.Under(mesh, pose, ground.At(pose.Translation), pose.Size(), land.FloorEdge(x));
    }

    private const float RimInSand = 0.2f;

    /// <summary>It has dug its lower rim into the slope, and torn stones out of that.</summary>
    private void Crash(string prop, float radius, ref Matrix4x4 saucer, float x, Setting setting)
    {
        Swing(ref saucer, Vector3.UnitY, ground.OutOf(saucer.Translation, land.FloorEdge(x)));
        // The ground falls towards the player, who would look below it.
        var front = Vector3.Transform(Contour.RoundFromFront(0, radius, 0), saucer);
        saucer.M42 -= MathF.Max(0, front.Y - ground.At(front).Y) + RimInSand * saucer.M22;
        footings.DarkenFeet(Bodies.PropMesh(prop), saucer, setting);
        for (var i = -1; i <= 1; i++)
        {
            var rim = Vector3.Transform(radius * Contour.Round(0.5f + 0.11f * i, 1, 0), saucer);
            footings.Scatter(Footings.Rubble, ground.At(rim), 0.7f * saucer.M22, setting);
        }
    }

    /// <summary>Lays round the foot of a single thing what hides where that ends.</summary>
    private void Surround(string prop, in Matrix4x4 pose, float x, Setting setting)
    {
        var stand = Props.StandOf(prop);
        var (foot, size) = stand.Foot is { } own ? (Vector3.Transform(own, pose), pose.Size()) : (ground.At(pose.Translation), pose.M22);
        if (stand.Dark > 0) scenery.Shades.Round(foot, stand.Dark * size, setting);
        if (stand.Roots > 0) footings.SpreadRoots("stalk-roots", foot, stand.Roots * size, x);
        // On snow they would be dark spots.
        if (stand.Rubble <= 0 || land.Map.isSnowy) return;
        // A pier is so wide that they would lie inside its corners.
        footings.Scatter(Footings.Rubble, foot, stand.Rubble * size, setting, stand.Dark > 0 ? [new Rock(prop, pose)] : null);
    }
}
