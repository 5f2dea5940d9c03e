using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace SharkTide.Engine;

/// <summary>Where new particles appear around the emitter.</summary>
public enum EmitterShape { Point, Ball, Shell, Disc, Box }

/// <summary>What a particle cannot cross: the surface of the sea.</summary>
public enum Element { Anywhere, Water, Air }

/// <summary>
/// One kind of particle effect, as it stands in data/particles.json. Lengths are units, times seconds, angles degrees.
/// </summary>
public sealed class ParticlePreset
{
    private static Dictionary<string, ParticlePreset> known = new(StringComparer.OrdinalIgnoreCase);
    private static bool wasLoaded;

    public string Name { get; set; } = "";

    /// <summary>One of <see cref="ParticlePictures.Names"/>.</summary>
    public string Picture { get; set; } = "soft";

    /// <summary>0 covers what is behind, 1 only adds light.</summary>
    public float Glow { get; set; }

    /// <summary>How much of its own light it keeps in the dark, although it covers what is behind.</summary>
    public float Bright { get; set; }

    /// <summary>Particles a second while it plays, and how many at once when it begins.</summary>
    public float Rate { get; set; }
    public Spread Burst { get; set; }

    /// <summary>Further ones for each unit that the emitter moves, so that fast ones leave no gaps.</summary>
    public float PerMetre { get; set; }

    /// <summary>How long it emits after Play; with Loops it begins again.</summary>
    public float Duration { get; set; } = 1;
    public bool Loops { get; set; }

    public EmitterShape Shape { get; set; }

    /// <summary>Radius of the shape, or half the size of the box.</summary>
    public float[] Extent { get; set; } = [0, 0, 0];

    /// <summary>From the emitter to the middle of the shape, whichever way the emitter is turned.</summary>
    public float[] Offset { get; set; } = [0, 0, 0];

    /// <summary>Main direction of flight, and by how many degrees particles leave it; 180 flies everywhere.</summary>
    public float[] Direction { get; set; } = [0, 1, 0];
    public float Scatter { get; set; } = 180;

    public Spread Speed { get; set; }
    public Spread Life { get; set; } = 1;
    public Spread Size { get; set; } = 0.2f;

    /// <summary>Factors of the size, evenly over the life.</summary>
    public float[] Growth { get; set; } = [1];

    /// <summary>Colours (RRGGBBAA), evenly over the life.</summary>
    public string[] Colours { get; set; } = ["FFFFFFFF", "FFFFFF00"];

    /// <summary>Each particle is multiplied with one of these.</summary>
    public string[] Palette { get; set; } = [];

    /// <summary>Upright angle at the start, and turning a second.</summary>
    public Spread Angle { get; set; }
    public Spread Spin { get; set; }

    /// <summary>Pull downwards in units per second squared; bubbles have a negative one.</summary>
    public float Gravity { get; set; }

    /// <summary>Share of the speed that is lost in a second.</summary>
    public float Drag { get; set; }

    /// <summary>How far particles stray from their way, in units a second.</summary>
    public float Wander { get; set; }

    /// <summary>Makes a particle this many times longer for each unit of speed, along its way.</summary>
    public float Stretch { get; set; }

    /// <summary>Height of the picture as a share of its width: rings and foam that lie on the water are flat.</summary>
    public float Flatness { get; set; } = 1;

    /// <summary>Seconds until a new particle shows, for what follows on the first moment.</summary>
    public Spread Delay { get; set; }

    /// <summary>The main direction stays what it is, however the emitter's object is turned.</summary>
    public bool Upright { get; set; }

    /// <summary>Share of the emitter's own speed that new particles take with them.</summary>
    public float Inherit { get; set; }

    /// <summary>What the emitter's box leaves behind comes back before it: for specks that are everywhere.</summary>
    public bool Wraps { get; set; }

    /// <summary>False: the particles move with the emitter.</summary>
    public bool InWorld { get; set; } = true;

    public Element LivesIn { get; set; }

    /// <summary>A further preset that bursts where a particle ends.</summary>
    public string Then { get; set; } = "";

    /// <summary>Further presets that play along; <see cref="ParticleView.AddTo"/> puts them all on one object.</summary>
    public string[] With { get; set; } = [];

    /// <summary>
    /// Makes this one and those that play along larger, as a large splash differs from a small one: sizes grow with it, while speeds, lives
    /// and numbers grow with its root.
    /// </summary>
    public float Scale { get; set; } = 1;

    /// <summary>The younger always cover the older. In thick smoke one that changed places would be seen to jump.</summary>
    public bool Layered { get; set; }

    /// <summary>No more than these live at a time.</summary>
    public int Most { get; set; } = 300;

    internal Colour[] ColourSteps = [], PaletteSteps = [];
    internal Vector3 Way = Vector3.UnitY, Room, Beside;

    /// <summary>The preset under this name, whatever its case; null when there is none.</summary>
    public static ParticlePreset? Find(string name) => Known.GetValueOrDefault(name);

    public static IEnumerable<string> Names => Known.Keys;

    private static Dictionary<string, ParticlePreset> Known
    {
        get
        {
            if (wasLoaded) return known;
            wasLoaded = true;
            if (GameData.File("particles.json") is { } file) LoadAll(file); else Log.Error("data/particles.json is missing");
            return known;
        }
    }

    /// <summary>The file, and those in the folder of its name.</summary>
    private static void LoadAll(string file)
    {
        Load(file);
        var folder = Path.ChangeExtension(file, null);
        var more = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json") : [];
        Array.Sort(more, StringComparer.Ordinal);
        Array.ForEach(more, Load);
    }

    /// <summary>Makes the presets of a JSON file known: a list of objects with the properties above.</summary>
    public static void Load(string path)
    {
        var options = new JsonSerializerOptions
        {
            PropertyNameCaseInsensitive = true, ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
            UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, Converters = { new JsonStringEnumConverter() },
        };
        using var file = File.OpenRead(path);
        foreach (var preset in JsonSerializer.Deserialize<List<ParticlePreset>>(file, options) ?? []) Add(preset);
    }

    public static void Add(ParticlePreset preset)
    {
        preset.Prepare();
        known[preset.Name] = preset;
    }

    /// <summary>To be called after values of a preset made in code were changed.</summary>
    public ParticlePreset Prepare()
    {
        ColourSteps = Array.ConvertAll(Colours, Colour.Hex);
        PaletteSteps = Array.ConvertAll(Palette, Colour.Hex);
        Way = new Vector3(Direction[0], Direction[1], Direction[2]).Unit();
        Beside = new Vector3(Offset[0], Offset[1], Offset[2]);
        Room = new Vector3(Extent[0], Extent.Length > 1 ? Extent[1] : Extent[0], Extent.Length > 2 ? Extent[2] : Extent[0]);
        return this;
    }
}
