using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting.rules;

/// <summary>Nothing stands before the heads and statues at which one looks, or in them.</summary>
internal sealed class FacesAreFree(Site site) : Rule(site)
{
    /// <summary>What is no higher than this share of them may stay.</summary>
    private const float BelowFace = 0.25f;
    private const Kind high = Kind.grows | Kind.lump | Kind.smoker | Kind.pool;

    public override void Apply()
    {
        foreach (var face in rooms.Faces)
        {
            var room = new Bounds(face.Low with { Y = face.Low.Y + BelowFace * face.Size.Y, Z = 0 }, face.High);
            scenery.All.Clear(thing => thing.Is(high) && thing.Box().Overlaps(room));
        }
        // Smoke and light of a chimney that had to go would hang in the water.
        var standing = scenery.All.Select(static thing => thing.Pose).ToHashSet();
        var lonely = fumes.FindAll(vent => !standing.Contains(vent.Source));
        scenery.All.Clear(thing => thing.Mesh == Bodies.Halo && lonely.Exists(vent => vent.Light == thing.Pose.Translation));
        fumes.RemoveAll(lonely.Contains);
    }
}
