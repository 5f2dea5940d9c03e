using SharkTide.Content.bodies.props;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world.planting.rules;

/// <summary>
/// Whatever stands in the ground knows where that is, for little light comes to its foot. Without that it would end in a bright ruled line, and seem to
/// hang before the ground.
/// </summary>
internal sealed class Things(Ground ground, Scenery scenery)
{
    /// <summary>A piece that ends so far above the ground still has some of its dark.</summary>
    private const float NearFoot = 1;

    /// <summary>The player sees the front of a thing: there the ground is looked at, as a share of how far it reaches.</summary>
    private const float AsideOfFoot = 0.7f, BeforeFoot = 0.8f;

    /// <summary>
    /// On a steeper slope a thing clings to a wall, and where the ground is so many metres, or so much of the thing's height, away from level, nobody
    /// could say where its foot is: all of it would be dark.
    /// </summary>
    private const float SteepestFoot = 0.75f, RoughestFoot = 2.5f, ShareOfFoot = 0.25f;

    /// <summary>So high little light comes to a thing, as a share of half its size.</summary>
    private const float DarkOfFoot = 0.2f;

    /// <summary>Mountains run out into the ground by themselves. Below what else is so wide, the ground rises and falls.</summary>
    private const float WidestOnGround = 12;

    /// <summary>Snow below the water is violet.</summary>
    private static readonly Colour snow = new(0.74f, 0.68f, 1.05f);

    public void KnowTheirGround() =>
        scenery.Fixed.Change(thing => Props.HasFoot(thing.Mesh.Name) ? thing with { Ground = GroundOf(thing) } : thing);

    private Vector4 GroundOf(in Member thing)
    {
        var box = thing.Box();
        var (middle, half) = (box.Centre, box.Extents);
        float? Under(float aside, float back) => ground.Below(
            new Vector3(middle.X + aside * half.X, box.High.Y, MathF.Max(Ground.BehindPlay, middle.Z + back * half.Z)), box.Low.Y - NearFoot);
        if (half.X > WidestOnGround && Props.IsTower(thing.Mesh.Name)) return default;
        // What hangs, or stands out over an edge, has no ground on all sides.
        if (Under(0, 0) is not { } height || Under(-AsideOfFoot, 0) is not { } left || Under(AsideOfFoot, 0) is not { } right
            || Under(0, -BeforeFoot) is not { } front) return default;
        var (aside, back) = ((right - left) / (2 * AsideOfFoot * half.X), (height - front) / (BeforeFoot * half.Z));
        if (MathF.Max(MathF.Abs(aside), MathF.Abs(back)) > SteepestFoot) return default;
        // Ground is no plane. Where that lay above it, the dark would reach up far.
        var over = MathF.Max(0, height - (left + right) / 2);
        foreach (var side in (ReadOnlySpan<float>)[-AsideOfFoot, AsideOfFoot])
            if (Under(side, -AsideOfFoot) is { } there)
                over = MathF.Max(over, height + aside * side * half.X - back * AsideOfFoot * half.Z - there);
        if (over > RoughestFoot || !Props.IsRock(thing.Mesh.Name) && over > ShareOfFoot * (box.High.Y - height)) return default;
        height -= over;
        var at = thing.Pose.Translation - middle;
        var (sand, dark) = (SandAt(middle with { Y = height }), DarkOfFoot * MathF.Min(half.X, half.Y));
        return CrowdView.GroundOf(sand, aside, back, height + aside * at.X + back * at.Z, dark);
    }

    /// <summary>In a cave there is none, but bare rock in the dark.</summary>
    private Colour SandAt(Vector3 at)
    {
        var (sand, rock) = ground.Land.Map.ToneAt(at.X);
        return (ground.Land.Buried(at.XY()) > Roots.MouthOfCave ? rock * 0.5f : ground.Land.Map.isSnowy ? sand * snow : sand) * ground.Land.Map.light;
    }
}
