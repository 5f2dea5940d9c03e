using System.Linq;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting.rules;

/// <summary>Nothing has grown through ice or a crystal: one would see loose twigs come out of its smooth faces.</summary>
internal sealed class IceIsClear(Site site) : Rule(site)
{
    /// <summary>So many places of a thing may lie in it.</summary>
    private const int MostInClear = 1;

    public override void Apply()
    {
        var clear = new SolidRock();
        foreach (var thing in scenery.Fixed) if (thing.Is(Kind.crystal | Kind.clearIce)) clear.Add(thing.Mesh, thing.Pose);
        scenery.Fixed.Clear(thing => thing.Is(Kind.rooted) && !thing.Is(Kind.crystal | Kind.clearIce)
            && (Array.Exists(Feet.PrintOf(thing.Mesh), point => clear.Holds(Vector3.Transform(point, thing.Pose)))
                || Feet.BodyOf(thing.Mesh).Count(point => clear.Holds(Vector3.Transform(point, thing.Pose))) > MostInClear));
    }
}
