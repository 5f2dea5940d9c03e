using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting.rules;

/// <summary>Lights of plants that found no hold would be stains on bare rock.</summary>
internal sealed class LightsHavePlants(Site site, FeetAreHidden feet) : Rule(site)
{
    /// <summary>So near to a light are the plants of which it is.</summary>
    private const float Near = 3;

    public override void Apply()
    {
        var plants = scenery.All.Where(static thing => thing.Is(Kind.rooted)).Select(static thing => thing.Pose.Translation.XY()).ToList();
        scenery.All.Clear(thing =>
        {
            bool IsNear(Vector2 place) => Vector2.Distance(place, thing.Pose.Translation.XY()) < Near;
            return thing.Mesh == Bodies.Halo && feet.Gone.Exists(IsNear) && !plants.Exists(IsNear);
        });
    }
}
