using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>The glow that plants, lamps and fire have around them in the water, and rules for it.</summary>
internal sealed class Lights(Ground ground, Scenery scenery)
{
    /// <summary>Plants with so much light of their own also light up the water around them.</summary>
    public const float Shining = 0.5f;

    public static readonly (string Name, Colour Light)[] Tones =
        [("teal", Colour.Hex("1E9C94")), ("pink", Colour.Hex("A02C78")), ("purple", Colour.Hex("6434B8")),
            ("yellow", Colour.Hex("94701C")), ("orange", Colour.Hex("A0501C"))];

    private readonly Dictionary<Vector3, string> owners = new();

    public static bool Has(string name) => Array.Exists(Tones, tone => name.Ends(tone.Name));

    /// <summary>The light has the colour with which a name ends.</summary>
    public static Colour Of(string name) => Array.Find(Tones, tone => name.Ends(tone.Name)).Light;

    public void Add(Vector3 at, float size, string name, float strength = 1, Setting setting = default)
    {
        if (!Has(name)) return;
        var look = setting.IsNightly ? NightLights.Look(Of(name)) : Bodies.GlowLook(Of(name) * strength);
        scenery.Add(new(Bodies.Halo, look, Poses.Posed(at, size, 0)), setting);
    }

    /// <summary>This one wakes when it grows dark.</summary>
    public void AddNightly(Vector3 at, float size, string name, Setting setting = default) => Add(at, size, name, 1, setting with { IsNightly = true });

    /// <summary>Tells from which landmark a light comes; "" for fire or ice, of which nothing else is seen.</summary>
    public void Own(Vector3 at, string owner) => owners[at] = owner;

    // ---- rules

    /// <summary>So near to a light are the plants of which it is.</summary>
    private const float NearPlants = 3;

    /// <summary>Lights of plants that found no hold would be stains on bare rock.</summary>
    /// <param name="gone">Where those would have stood.</param>
    public void HavePlants(List<Vector2> gone)
    {
        var plants = scenery.All.Where(static thing => thing.Is(Kind.rooted)).Select(static thing => thing.Pose.Translation.XY()).ToList();
        scenery.All.RemoveAll(thing =>
        {
            bool IsNear(Vector2 place) => Vector2.Distance(place, thing.Pose.Translation.XY()) < NearPlants;
            return thing.Mesh == Bodies.Halo && gone.Exists(IsNear) && !plants.Exists(IsNear);
        });
    }

    /// <summary>What a light comes from lies within this share of its width, aside, before it and behind it.</summary>
    private const float SourceAside = 0.3f, SourceBefore = 0.5f, SourceBehind = 1.2f, NearTop = 0.8f;

    /// <summary>A glow in open water or on bare rock would be a stain: where nothing is left from which it comes, or stone hides that, it goes too.</summary>
    public void HaveASource()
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
        bool HasSource(Vector3 at, float wide) => owners.TryGetValue(at, out var owner)
            ? owner == "" || all.Exists(thing => thing.Name == owner && IsNear(thing.Box, at, wide))
            : plants.Exists(thing => IsNear(thing.Box, at, wide)
                && (IsSeen(thing.Box.Centre) || IsSeen(thing.Box.Centre + new Vector3(0, NearTop * thing.Box.Extents.Y, 0))));
        scenery.All.RemoveAll(thing => thing.Mesh == Bodies.Halo && !HasSource(thing.Pose.Translation, thing.Pose.M11));
    }

    private static bool MayShine(string name) => Has(name) || Props.Exists(name) && Props.IsThin(name);

    /// <summary>So much of a light's radius is bright.</summary>
    private const float BrightPart = 0.5f;

    /// <summary>What is so wide and high hides a light behind it, also for an eye that looks past it at such a slant.</summary>
    private const float Hiding = 5, Aslant = 0.3f, BesideTower = 0.2f;

    /// <summary>
    /// Each light is so deep that it falls on all that stands before it, up to the play: the ground or a plant would cut a flat one in two. It stays behind
    /// what is large: one would look for its plants there.
    /// </summary>
    public void ReachThePlay()
    {
        var before = scenery.All.Where(static thing => !thing.Material.IsLight && !MayShine(thing.Mesh.Name))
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
        return owners.GetValueOrDefault(at) == "" ? 0 : MathF.Max(reach, 0.5f * light.M11);
    }
}
