using System.Linq;
using SharkTide.Content.bodies;

namespace SharkTide.Content.world.planting.rules;

/// <summary>
/// Each light is so deep that it falls on all that stands before it, up to the play: the ground or a plant would cut a flat one in two. It stays behind
/// what is large: one would look for its plants there.
/// </summary>
internal sealed class LightsReachThePlay(Site site) : Rule(site)
{
    /// <summary>So much of a light's radius is bright.</summary>
    private const float BrightPart = 0.5f;

    /// <summary>What is so wide and high hides a light behind it, also for an eye that looks past it at such a slant.</summary>
    private const float Hiding = 5, Aslant = 0.3f, BesideTower = 0.2f;

    public override void Apply()
    {
        var before = scenery.All.Where(static thing => !thing.Material.IsLight && !LightsHaveASource.MayShine(thing.Mesh.Name))
            .Select(static thing => thing.Box()).Where(static box => MathF.Min(box.Size.X, box.Size.Y) > Hiding).ToList();
        scenery.All.Change(thing => thing.Mesh == Bodies.Halo ? thing with { Pose = thing.Pose with { M33 = 2 * ReachOf(thing.Pose, before) } } : thing);
    }

    private float ReachOf(in Matrix4x4 light, List<Bounds> before)
    {
        var (at, half, reach) = (light.Translation, BrightPart * Bodies.Halo.High.X * light.M11, light.M43);
        foreach (var box in before)
        {
            // What stands on a ledge beside a tower lights that up as well. Only a crater hides its own fire.
            if (box.Centre.Z + BesideTower * box.Extents.Z >= at.Z) continue;
            // An eye beside it sees the one before the other, too.
            var aside = half + Aslant * (at.Z - box.Centre.Z);
            if (MathF.Abs(at.X - box.Centre.X) < box.Extents.X + aside && MathF.Abs(at.Y - box.Centre.Y) < box.Extents.Y + aside)
                reach = MathF.Min(reach, MathF.Max(0, at.Z - box.High.Z));
        }
        // It is a ball of its own width in any case, but nobody sees fire in a crater before the brim of that.
        return lights.OwnerOf(at) == "" ? 0 : MathF.Max(reach, 0.5f * light.M11);
    }
}
