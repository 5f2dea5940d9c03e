using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>The glow that plants, lamps and fire have around them in the water.</summary>
internal sealed class Lights(Scenery scenery)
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

    public string? OwnerOf(Vector3 at) => owners.GetValueOrDefault(at);
}
