using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.afar;
using static SharkTide.Content.world.planting.Poses;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world.planting.rules;

/// <summary>Jellyfish behind the play keep clear of the rock there: of one that drifts through that, one would see loose arms, or half a bell.</summary>
internal sealed class Jellyfish(Ground ground, Scenery scenery)
{
    /// <param name="Room">Half of what their way takes.</param>
    /// <param name="Inner">How far from its middle the innermost drift, as a share of that.</param>
    /// <param name="Step">So many metres beside their place they look for water, again and again.</param>
    /// <param name="Nearest">They come no nearer to the play.</param>
    private readonly record struct Drifting(Vector3 Room, float Inner, float Step, float Nearest);

    private static readonly Drifting inString = new(new(19, 6, 5), 0.93f, 5, Horizon.NearestStream), inSwarm = new(new(4.5f, 3, 2.5f), 0.6f, 1.5f, 3.5f),
        insteadOfString = inSwarm with { Step = 4, Nearest = 14 };

    /// <summary>Their way is looked at in so many places, and at these heights.</summary>
    private const int PlacesOfWay = 24;
    private static readonly float[] heightsOfWay = [-1, -0.5f, 0, 0.5f, 1];

    /// <summary>Steps from their place, the nearest first.</summary>
    private static readonly Vector3[] besideRock =
    [
        .. Enumerable.Range(0, 7 * 3 * 6).Select(static i => new Vector3(i % 7 - 3, i / 7 % 3 - 1, i / 21 - 2)).OrderBy(static way => way.LengthSquared()),
    ];

    /// <summary>The stone below islets. It rises with the surface, so that nothing grows there, but only by little.</summary>
    private readonly SolidRock islets = new();

    public void SwimFree()
    {
        foreach (var thing in scenery.Afloat) if (Props.IsRock(thing.Mesh.Name)) islets.Add(thing.Mesh, thing.Pose);
        scenery.Fixed.Change(thing => thing.Mesh == Shoals.Lanterns() || thing.Mesh == Shoals.Swarm() ? Freed(thing) : thing);
    }

    /// <summary>A string needs much room. Where there is none, a swarm drifts in its place.</summary>
    private Member? Freed(in Member jellyfish)
    {
        var (at, isString) = (jellyfish.Pose.Translation, jellyfish.Mesh == Shoals.Lanterns());
        if (isString && WaterNear(at, inString) is { } wide) return jellyfish with { Pose = Posed(wide, 1, 0) };
        return WaterNear(at, isString ? insteadOfString : inSwarm) is { } place ? new Member(Shoals.Swarm(), Bodies.SwarmLook, Posed(place, 1, 0)) : null;
    }

    private Vector3? WaterNear(Vector3 at, in Drifting way)
    {
        foreach (var beside in besideRock)
        {
            var place = at + way.Step * beside;
            if (place.Z >= way.Nearest && !LeadsThroughRock(place, way)) return place;
        }
        return null;
    }

    private bool LeadsThroughRock(Vector3 middle, in Drifting way)
    {
        foreach (var side in Around(PlacesOfWay))
            foreach (var high in heightsOfWay)
                foreach (var share in (ReadOnlySpan<float>)[1, way.Inner])
                    if (middle + way.Room * new Vector3(share * side.Y, high, share * side.X) is var at && (ground.IsRock(at) || islets.Holds(at))) return true;
        return false;
    }
}
