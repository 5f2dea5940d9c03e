using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting.rules;

/// <summary>A glow in open water or on bare rock would be a stain: where nothing is left from which it comes, or stone hides that, it goes too.</summary>
internal sealed class LightsHaveASource(Site site) : Rule(site)
{
    /// <summary>What a light comes from lies within this share of its width, aside, before it and behind it.</summary>
    private const float SourceAside = 0.3f, SourceBefore = 0.5f, SourceBehind = 1.2f, NearTop = 0.8f;

    public override void Apply()
    {
        var all = scenery.All.Where(static thing => !thing.Material.IsLight)
            .Select(static thing => (thing.Mesh.Name, Shape: new Rock(thing.Mesh, thing.Pose), Box: thing.Box())).ToList();
        var stones = all.FindAll(static thing => Props.IsRock(thing.Name) || Props.Exists(thing.Name) && Props.IsHewn(thing.Name));
        var plants = all.FindAll(static thing => MayShine(thing.Name));
        bool IsSeen(Vector3 at) => (ground.SeenBehind(at.XY()) is not { } land || land.At.Z > at.Z)
            && !stones.Exists(stone => stone.Box.Low.Z < at.Z && stone.Box.Contains(at with { Z = stone.Box.Low.Z })
                && stone.Shape.Reach(at, -Vector3.UnitZ) > 0);
        bool IsNear(Bounds box, Vector3 at, float wide) => at.Z - box.Centre.Z < SourceBefore * wide && box.Centre.Z - at.Z < SourceBehind * wide
            && MathF.Abs(at.X - box.Centre.X) < box.Extents.X + SourceAside * wide && MathF.Abs(at.Y - box.Centre.Y) < box.Extents.Y + SourceAside * wide;
        bool HasSource(Vector3 at, float wide) => lights.OwnerOf(at) is { } owner
            ? owner == "" || all.Exists(thing => thing.Name == owner && IsNear(thing.Box, at, wide))
            : plants.Exists(thing => IsNear(thing.Box, at, wide)
                && (IsSeen(thing.Box.Centre) || IsSeen(thing.Box.Centre + new Vector3(0, NearTop * thing.Box.Extents.Y, 0))));
        scenery.All.Clear(thing => thing.Mesh == Bodies.Halo && !HasSource(thing.Pose.Translation, thing.Pose.M11));
    }

    public static bool MayShine(string name) => Lights.Has(name) || Props.Exists(name) && Props.IsThin(name);
}
