using System.Threading.Tasks;
using SharkTide.Content.bodies.props;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world;

/// <summary>
/// Whatever stands in the ground knows where that is: sand has drifted against its foot, and little light comes there. Without that it would end in a
/// bright ruled line, and seem to hang before the ground.
/// </summary>
internal sealed partial class Planting
{
    /// <summary>A piece that ends so far above the ground still has some of its dark.</summary>
    private const float NearFoot = 3;

    /// <summary>The player sees the front of a thing: there the ground is looked at, as a share of how far it reaches.</summary>
    private const float AsideOfFoot = 0.7f, BeforeFoot = 0.8f;

    private const float SteepestFoot = 1.5f;

    /// <summary>Mountains run out into the ground by themselves. Below what else is so wide, the ground rises and falls.</summary>
    private const float WidestOnGround = 12;

    /// <summary>Snow below the water is violet.</summary>
    private static readonly Colour snow = new(0.74f, 0.68f, 1.05f);

    private void FindGround() => Parallel.ForEach(patches, Hands, patch =>
    {
        if (patch.Key.IsAfloat) return;
        for (var i = 0; i < patch.Value.Count; i++)
            if (Props.HasFoot(patch.Value[i].Mesh.Name)) patch.Value[i] = patch.Value[i] with { Ground = GroundOf(patch.Value[i]) };
    });

    private Vector4 GroundOf(in Member thing)
    {
        var box = View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High);
        var (middle, half) = (box.Centre, box.Extents);
        float? Under(float aside, float back) => ground.Below(
            new Vector3(middle.X + aside * half.X, box.High.Y, MathF.Max(BehindPlay, middle.Z + back * half.Z)), box.Low.Y - NearFoot);
        if (half.X > WidestOnGround && Props.IsTower(thing.Mesh.Name)) return default;
        var (left, right, front, here) = (Under(-AsideOfFoot, 0), Under(AsideOfFoot, 0), Under(0, -BeforeFoot), Under(0, 0));
        if ((here ?? front ?? left ?? right) is not { } height) return default;
        // On one side it may stand out over an edge.
        var aside = ((right ?? height) - (left ?? height)) / (2 * AsideOfFoot * half.X);
        var back = (height - (front ?? height)) / (BeforeFoot * half.Z);
        (aside, back) = (Math.Clamp(aside, -SteepestFoot, SteepestFoot), Math.Clamp(back, -SteepestFoot, SteepestFoot));
        // Ground is no plane. Where that lay above it, the sand would reach up in a sheet.
        var over = 0f;
        foreach (var side in (ReadOnlySpan<float>)[-AsideOfFoot, AsideOfFoot])
            if (Under(side, -AsideOfFoot) is { } there)
                over = MathF.Max(over, height + aside * side * half.X - back * AsideOfFoot * half.Z - there);
        height -= half.X > WidestOnGround ? over : over / 3;
        var at = thing.Pose.Translation - middle;
        var sand = SandAt(middle with { Y = height });
        return CrowdView.GroundOf(sand, aside, back, height + aside * at.X + back * at.Z, land.Map.name == "MainMap");
    }

    /// <summary>In a cave there is none, but bare rock in the dark.</summary>
    private Colour SandAt(Vector3 at)
    {
        var (sand, rock) = land.Map.ToneAt(at.X);
        return (land.Buried(at.XY()) > MouthOfCave ? rock * 0.5f : land.Map.isSnowy ? sand * snow : sand) * land.Map.light;
    }
}
