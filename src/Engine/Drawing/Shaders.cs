using System.IO;
using System.Text.RegularExpressions;

namespace SharkTide.Engine;

/// <summary>All shaders by name. Every solid one has a see-through twin whose name ends in "_Alpha".</summary>
public static partial class Shaders
{
    private const int Solid = 2000, Backdrop = 2500, SeeThrough = 3000;

    private static readonly Dictionary<string, ShaderKind> kinds = new(StringComparer.OrdinalIgnoreCase);

    static Shaders()
    {
        kinds["depth"] = new ShaderKind("depth", Text("depth"), "body", Solid - 100, Blending.Unseen, true, false);
        AddSolid("creature", afarBelow: 0.11f, isOftenPlain: true);
        AddSolid("worn", afarBelow: 9);
        AddSolid("silhouette");
        AddSolid("outline", Solid + 10, bothSides: true, afarBelow: 9);
        AddSolid("terrain", Solid + 100, nearestFirst: true);
        AddSolid("rock", Solid + 90);
        AddSolid("ice", Solid + 80, nearestFirst: true);
        AddSolid("masonry", nearestFirst: true);
        // Mountains and towers have so many faces that light at their corners is enough, under a pattern of stone.
        AddSolid("scenery", Solid + 40, afarBelow: 9, nearestFirst: true);
        // Closed shapes and thin leaves; both are always lit at their corners.
        AddSolid("coral", Solid + 50, afarBelow: 9, file: "foliage");
        // After the shade on the ground, which is seen a little before that and would cut off their feet.
        AddSolid("foliage", Backdrop - 5, bothSides: true, afarBelow: 9);
        AddSolid("rough", Backdrop - 5, bothSides: true, afarBelow: 9);
        AddSolid("shoal", bothSides: true);
        AddSolid("giant");
        kinds["vista"] = new ShaderKind("vista", Text("vista"), "body", Backdrop + 50, Blending.Over, true, false) { IsWhole = true };
        // Before the water, which covers what of it hangs over a crest.
        Add("shade", "shade", Backdrop - 10, Blending.Over);
        Add("picture", "picture", SeeThrough, Blending.Over);
        Add("glow", "glow", SeeThrough + 10, Blending.Lighten);
        Add("sunlit", "glow", SeeThrough + 10, Blending.Brighten);
        Add("energy", "energy", SeeThrough + 5, Blending.Over);
        Add("water", "water", SeeThrough - 100, Blending.Over);
        Add("shaft", "shaft", SeeThrough + 10, Blending.Add);
        Add("plankton", "plankton", SeeThrough + 12, Blending.Over);
        Add("particle", "particle", SeeThrough + 20, Blending.Glaze);
        Add("line", "line", SeeThrough + 15, Blending.Glaze);
        AddScreen("sea", Blending.Solid);
        AddScreen("sky", Blending.Solid);
        AddScreen("waterline", Blending.Over);
        foreach (var pass in new[] { "copy", "twirl", "distortion", "grade", "blur" }) AddScreen(pass, Blending.Solid);
    }

    public static IEnumerable<string> Names => kinds.Keys;

    public static bool Exists(string name) => kinds.ContainsKey(name);

    internal static ShaderKind Find(string name)
    {
        if (kinds.TryGetValue(name, out var kind)) return kind;
        Log.Error($"There is no shader '{name}'");
        return kinds["creature"];
    }

    /// <summary>The source under this name in the folder of shaders, with those that it includes.</summary>
    internal static string Text(string name)
    {
        using var stream = typeof(Shaders).Assembly.GetManifestResourceStream($"shaders.{name}.glsl")
            ?? throw new FileNotFoundException($"shaders/{name}.glsl");
        using var reader = new StreamReader(stream);
        return Include().Replace(reader.ReadToEnd(), static match => Text(match.Groups[1].Value));
    }

    [GeneratedRegex(@"^#include (\w+)\r?$", RegexOptions.Multiline)]
    private static partial Regex Include();

    internal static void Forget() { foreach (var kind in kinds.Values) kind.Forget(); }

    private static void AddSolid(string name, int queue = Solid, bool bothSides = false, float afarBelow = 0, string? file = null,
        bool nearestFirst = false, bool isOftenPlain = false)
    {
        foreach (var (twin, place, blending) in new[] { (name, queue, Blending.Solid), (name + "_Alpha", SeeThrough, Blending.Over) })
        {
            kinds[twin] = new ShaderKind(twin, Text(file ?? name), "body", place, blending, true, bothSides)
            {
                AfarBelow = afarBelow,
                NearestFirst = nearestFirst && blending == Blending.Solid,
                IsOftenPlain = isOftenPlain,
            };
        }
    }

    private static void Add(string name, string file, int queue, Blending blending) =>
        kinds[name] = new ShaderKind(name, Text(file), "body", queue, blending, false, true);

    private static void AddScreen(string name, Blending blending) =>
        kinds[name] = new ShaderKind(name, Text(name), "screen", Backdrop, blending, false, true);
}
