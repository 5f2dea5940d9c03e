using System.Linq;
using SharkTide.Content.bodies.props;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world;

/// <summary>Takes away ledges that have no sound place on their tower, with all that grows on them.</summary>
internal sealed partial class Planting
{
    /// <summary>The room of a liner without its funnels and masts, for a size of 1.</summary>
    private static readonly Bounds decksOfLiner = new(new Vector3(-13, 0, -2), new Vector3(13, 6.5f, 2));

    /// <summary>Near the lower end of a ledge with a radius of 1, on its front, and in the pillar behind that.</summary>
    private static readonly Vector3 endOfLedge = new(0, -5.5f, 0.4f), behindEnd = new(0, -5.5f, 2);

    /// <summary>So high above the slope one sees that the end has no pillar; and what belongs to a ledge is no further away, for a radius of 1.</summary>
    private const float FreeEnd = 1, AroundLedge = 1.4f;

    private void ClearLedges()
    {
        var ships = Members("liner").Select(static ship => Matrix4x4.Invert(ship.Pose, out var inside) ? inside : default).ToList();
        var gone = Members("ledge").Where(ledge => ships.Exists(ship => Pierces(ledge, ship)) || EndsOnSlope(ledge.Pose)).ToList();
        if (gone.Count == 0) return;
        foreach (var patch in patches.Values)
            patch.RemoveAll(thing => gone.Contains(thing)
                || !Props.IsRock(thing.Mesh.Name) && gone.Exists(ledge => IsOn(ledge.Pose, thing.Pose.Translation)));
    }

    private List<Member> Members(string prop) =>
        [.. patches.Where(static patch => !patch.Key.IsAfloat).SelectMany(patch => patch.Value.Where(thing => thing.Mesh.Name == prop))];

    /// <summary>Stone that comes out of a deck would have broken the ship.</summary>
    private static bool Pierces(Member ledge, Matrix4x4 intoShip) =>
        Array.Exists(ledge.Mesh.Points, point => decksOfLiner.Contains(Vector3.Transform(Vector3.Transform(point, ledge.Pose), intoShip)));

    /// <summary>Whether its pillar is in the slope already where it ends itself: its point would be stuck on that.</summary>
    private bool EndsOnSlope(in Matrix4x4 ledge)
    {
        var (end, pillar) = (Vector3.Transform(endOfLedge, ledge), Vector3.Transform(behindEnd, ledge));
        return GroundAt(pillar.X, pillar.Z).Y > pillar.Y && end.Y > GroundAt(end.X, end.Z).Y + FreeEnd;
    }

    private static bool IsOn(in Matrix4x4 ledge, Vector3 at)
    {
        var away = (at - ledge.Translation) / ledge.M22;
        return away.WithY(0).Length() < AroundLedge && MathF.Abs(away.Y) < AroundLedge;
    }
}
