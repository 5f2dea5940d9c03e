using System.Linq;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting.rules;

/// <summary>Crystals that have grown into each other show cut ends: the larger one stays.</summary>
internal sealed class CrystalsStandApart(Site site) : Rule(site)
{
    /// <summary>Each has so much room, for a size of 1.</summary>
    private const float Room = 0.75f;

    public override void Apply()
    {
        var (free, tight) = (new List<Vector4>(), new HashSet<Matrix4x4>());
        foreach (var pose in scenery.All.Where(static thing => thing.Is(Kind.crystal)).Select(static thing => thing.Pose)
            .OrderByDescending(static pose => pose.GetDeterminant()).ThenBy(static pose => pose.M41))
        {
            var (at, size) = (pose.Translation, MathF.Cbrt(pose.GetDeterminant()));
            if (free.Exists(other => Vector3.Distance(other.AsVector3(), at) < Room * (other.W + size))) tight.Add(pose);
            else free.Add(new Vector4(at, size));
        }
        scenery.All.Clear(thing => thing.Is(Kind.crystal) && tight.Contains(thing.Pose));
    }
}
