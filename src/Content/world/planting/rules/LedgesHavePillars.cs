using System.Linq;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting.rules;

/// <summary>No ledge ends on a slope: its point would be stuck on that. With it goes all that grows on it.</summary>
internal sealed class LedgesHavePillars(Site site) : Rule(site)
{
    /// <summary>Near the lower end of a ledge with a radius of 1, on its front, and in the pillar behind that.</summary>
    private static readonly Vector3 endOfLedge = new(0, -5.5f, 0.4f), behindEnd = new(0, -5.5f, 2);

    /// <summary>So high above the slope one sees that the end has no pillar; and what belongs to a ledge is no further away, for a radius of 1.</summary>
    private const float FreeEnd = 1, AroundLedge = 1.4f;

    public override void Apply()
    {
        var gone = scenery.Fixed.Where(thing => thing.Mesh.Name == "ledge" && EndsOnSlope(thing.Pose)).ToList();
        scenery.All.Clear(thing => gone.Contains(thing) || !Props.IsRock(thing.Mesh.Name) && gone.Exists(ledge => IsOn(ledge.Pose, thing.Pose.Translation)));
    }

    /// <summary>Whether its pillar is in the slope already where it ends itself.</summary>
    private bool EndsOnSlope(in Matrix4x4 ledge)
    {
        var (end, pillar) = (Vector3.Transform(endOfLedge, ledge), Vector3.Transform(behindEnd, ledge));
        return ground.At(pillar).Y > pillar.Y && end.Y > ground.At(end).Y + FreeEnd;
    }

    private static bool IsOn(in Matrix4x4 ledge, Vector3 at)
    {
        var away = (at - ledge.Translation) / ledge.M22;
        return away.WithY(0).Length() < AroundLedge && MathF.Abs(away.Y) < AroundLedge;
    }
}
