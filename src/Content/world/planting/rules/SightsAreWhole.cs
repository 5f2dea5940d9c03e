using System.Linq;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting.rules;

/// <summary>Nothing has grown through what one knows whole, and no crystal has its root in ice: of that one would see a loose upper end.</summary>
internal sealed class SightsAreWhole(Site site) : Rule(site)
{
    /// <summary>On the way from its root to its corners a thing is looked at here: a thin cap would lie between two places further apart.</summary>
    private static readonly float[] alongThing = [0.3f, 0.45f, 0.6f, 0.72f, 0.84f, 0.95f];

    /// <summary>They have no back, so that whatever stands behind them would be inside as well.</summary>
    private readonly record struct Sight(Bounds Room, SolidRock Shape)
    {
        public bool Holds(Vector3 at) => Room.Contains(at) && Shape.Holds(at);
    }

    public override void Apply()
    {
        var (sights, ice) = (All(Kind.whole), All(Kind.clearIce));
        scenery.Fixed.Clear(thing =>
        {
            if (!thing.Is(Kind.rooted)) return false;
            var (pose, box) = (thing.Pose, thing.Box());
            return sights.Exists(sight => sight.Room.Overlaps(box) && Array.Exists(Feet.BodyOf(thing.Mesh),
                    point => Array.Exists(alongThing, share => sight.Holds(Vector3.Transform(share * point, pose)))))
                || thing.Is(Kind.crystal) && ice.Exists(sight => sight.Room.Overlaps(box)
                    && Feet.PrintOf(thing.Mesh).Count(point => sight.Holds(Vector3.Transform(point, pose))) > Feet.Sides / 2);
        });
    }

    private List<Sight> All(Kind kinds) => scenery.Fixed.Where(thing => thing.Is(kinds)).Select(static thing =>
    {
        var shape = new SolidRock();
        shape.Add(thing.Mesh, thing.Pose);
        return new Sight(thing.Box(), shape);
    }).ToList();
}
