using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using static SharkTide.Content.world.planting.Poses;

namespace SharkTide.Content.world.planting;

/// <summary>Brings plants and stones into ground that falls away under them, so that nobody sees them from below.</summary>
internal sealed class Roots(Ground ground, Scenery scenery, Rooms rooms)
{
    /// <summary>Behind a place that lies so deep inside the rock the ground ends this far back, where a cave closes.</summary>
    public const float MouthOfCave = 1;
    private const float EndOfMouth = 10;

    /// <summary>One would see a table from below where the ground is less level, like a bowl that hovers.</summary>
    private const float LevelForTable = 0.92f;

    /// <summary>Adds what stands behind a place on the edge of the ground.Land.</summary>
    public void Root(string prop, float glow, Matrix4x4 pose, float size, Vector2 soil, Setting setting = default)
    {
        var isStone = Props.IsStone(prop);
        if (ground.OutOf(pose.Translation, soil).Y < LevelForTable) prop = Props.OnStone(prop);
        Submerge(prop, ref pose, ref size);
        if (!isStone) LeanOut(ref pose, soil, Props.Is(prop, upright));
        if (Props.Is(prop, Kind.fan)) ShowFlat(ref pose, size);
        var at = pose.Translation;
        // How deep a plant must be is found out when all ground is there.
        if (isStone ? !Sink(prop, ref pose, size, soil) : IsBehindMouth(at, soil)) return;
        scenery.Add(prop, glow, pose, setting);
        scenery.Shades.Under(Bodies.PropMesh(prop), pose, at, size, soil);
    }

    private const float BelowSurface = 6;

    /// <summary>Makes smaller what would reach the surface: from above the water it would look mown.</summary>
    public static void Submerge(string prop, ref Matrix4x4 pose, ref float size)
    {
        var share = (-pose.M42 - BelowSurface) / (Bodies.PropMesh(prop).High.Y * size);
        if (share is > 0 and < 1) (pose, size) = (Matrix4x4.CreateScale(share) * pose, size * share);
    }

    /// <summary>
    /// How far corals follow a steep slope: half outwards and half up to the light, or they would stick out of a wall like pegs. Weed rises
    /// straight, but on walls it leans out as well, because one would see where its stems end.
    /// </summary>
    private const float MostLeaning = 0.62f, LeaningWeed = 0.4f;
    private const Kind upright = Kind.weed | Kind.bells | Kind.mushroom | Kind.table | Kind.pipes;

    /// <summary>Corals grow away from the ground: upright on a steep wall they would hang before it.</summary>
    private void LeanOut(ref Matrix4x4 pose, Vector2 soil, bool isUpright)
    {
        var at = pose.Translation;
        var normal = ground.OutOf(at, soil);
        var lean = isUpright ? Maths.Between(0.7f, 0.35f, normal.Y) * LeaningWeed : Maths.SmoothStep(0, 1, Maths.Between(0.98f, 0.75f, normal.Y)) * MostLeaning;
        Swing(ref pose, Vector3.UnitY, Vector3.Lerp(Vector3.UnitY, normal, lean).Unit());
    }

    /// <summary>A stone that would have to sink by more than this share of its height does not stand there. Smaller ones lie among the plants.</summary>
    private const float DeepestStone = 0.7f, SmallestStone = 0.8f;

    /// <summary>
    /// Where the ground falls away before a boulder, it sinks by this share of the fall more than its foot needs: one sees its whole round front
    /// there, and it would seem to lie on the sand like a ball.
    /// </summary>
    private const float BoulderOnSlope = 0.5f, BoulderLies = 0.7f, BoulderInSlope = 0.25f;

    /// <summary>False if it would hang in the water there, however deep it sank.</summary>
    public bool Sink(string prop, ref Matrix4x4 pose, float size, Vector2 soil)
    {
        var ((reach, depth, height), at, isStone) = (Foot.Of(prop), pose.Translation, Props.IsStone(prop));
        if (IsBehindMouth(at, soil)) return false;
        var radius = reach * size;
        var fall = ground.FallAround(soil, at, radius);
        // What lies askew lifts one side of its foot.
        if (!isStone) fall += radius * MathF.Sqrt(MathF.Max(0, 1 - pose.M22 * pose.M22 / (size * size)));
        // The stems or the lump by which something holds on are no foot: seen on a slope, they would hang before it.
        var sunk = MathF.Max(0, fall - (isStone ? depth * size : 0));
        if (sunk > DeepestStone * height * size) return false;
        if (isStone && radius > SmallestStone) rooms.Stones.Add(new Vector3(at.X, at.Z, radius));
        if (Props.Is(prop, Kind.boulder))
        {
            sunk = MathF.Min(sunk + BoulderOnSlope * fall, DeepestStone * height * size);
            // Upright on a steep slope it would show its hollow underside.
            var normal = ground.OutOf(at, soil);
            Swing(ref pose, Vector3.UnitY, Vector3.Lerp(Vector3.UnitY, normal, BoulderLies).Unit());
            pose.Translation -= normal * (BoulderInSlope * height * size * Maths.Between(0.95f, 0.75f, normal.Y));
        }
        pose.M42 -= sunk;
        return true;
    }

    private bool IsBehindMouth(Vector3 at, Vector2 soil) => at.Z > EndOfMouth && at.Z <= Shore.Depths[^1] && ground.Land.Buried(soil) > MouthOfCave;

    /// <summary>Higher things are as high as a shark, which is so much wide to each side.</summary>
    private const float LowEnough = 1.3f;
    public const float HalfOfShark = 0.5f;

    /// <summary>The ground is round where it is cut: of pipes, whose roots are long, one would see those before it. For a size of 1.</summary>
    private const float BehindRim = 0.45f;

    /// <summary>
    /// What is as high as a shark must not reach into the plane of play, or it would hide who swims there. No stone hangs over the edge, and no foot.
    /// </summary>
    public static float NearestFor(string prop, float size)
    {
        var mesh = Bodies.PropMesh(prop);
        var isLow = mesh.High.Y * size < LowEnough;
        if (isLow && !Props.IsStone(prop) && !Props.Is(prop, Kind.crystal))
            return (Props.Is(prop, Kind.pipes) ? BehindRim : Foot.Of(prop).Reach) * size;
        return MathF.Max(MathF.Max(-mesh.Low.X, mesh.High.X), MathF.Max(-mesh.Low.Z, mesh.High.Z)) * size + (isLow ? 0 : HalfOfShark);
    }

    /// <summary>The same for what is large and turned by so many degrees.</summary>
    public static float NearestFor(string prop, float size, float turn)
    {
        var mesh = Bodies.PropMesh(prop);
        var (across, deep) = (MathF.Max(-mesh.Low.X, mesh.High.X), MathF.Max(-mesh.Low.Z, mesh.High.Z));
        var (sin, cos) = MathF.SinCos(turn * Maths.ToRadians);
        return (across * MathF.Abs(sin) + deep * MathF.Abs(cos)) * size + HalfOfShark;
    }
}
