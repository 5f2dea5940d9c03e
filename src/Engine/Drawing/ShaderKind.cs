using System.Linq;
using System.Text.RegularExpressions;

namespace SharkTide.Engine;

/// <summary>
/// The ways in which one shader is compiled for different bodies, and for cameras below the surface: a driver without a
/// graphics card works out both sides of every question.
/// </summary>
[Flags]
internal enum Shape { Plain = 0, Bones = 1, Afar = 2, Deep = 4, Submerged = 8, Count = 16 }

internal enum Blending { Solid, Over, Add, Lighten, Brighten, Multiply, Glaze, Unseen }

/// <summary>One shader by name: its source, and how its surfaces meet what is already drawn.</summary>
internal sealed partial class ShaderKind
{
    /// <summary>By source: kinds that only differ in how they are sorted or blended, such as see-through twins, need no programs of their own.</summary>
    private static readonly Dictionary<string, Dictionary<ulong, ShaderProgram>> shared = new(StringComparer.Ordinal);

    private readonly HashSet<string> properties = new(StringComparer.Ordinal);
    private readonly List<string> keywords = [];
    private readonly Dictionary<ulong, ShaderProgram> programs;

    public ShaderKind(string name, string source, string stage, int queue, Blending blending, bool writesDepth, bool bothSides)
    {
        Name = name;
        Source = source;
        Stage = stage;
        if (!shared.TryGetValue(source, out programs!)) shared[source] = programs = [];
        Queue = queue;
        Blending = blending;
        WritesDepth = writesDepth;
        BothSides = bothSides;
        var everything = source + Shaders.Text(stage);
        foreach (Match match in Uniform().Matches(everything)) properties.Add(match.Groups[1].Value);
        keywords.AddRange(Tested().Matches(everything).Select(static match => match.Groups[1].Value).Distinct());
        HasDeep = Asks("DEEP");
        foreach (var each in new[] { "_Color", "_Tint", "_TintIntensity", "_EmissionIntensity" }) properties.Add(each);
        if (blending != Blending.Solid) { properties.Add("_Alpha"); properties.Add("_TintColor"); }
    }

    public string Name { get; }
    public string Source { get; }

    /// <summary>
    /// The file with its vertex stage: "body" for whatever stands in the scene, "screen" for what fills the picture.
    /// </summary>
    public string Stage { get; }
    public int Queue { get; }
    public Blending Blending { get; }
    public bool WritesDepth { get; }
    public bool BothSides { get; }

    /// <summary>Bodies that cover less of the picture's height than this get their colour at the corners.</summary>
    public float AfarBelow { get; init; }

    /// <summary>Each body covers its own far side, however much of it is seen through: a ship in the haze is no glass.</summary>
    public bool IsWhole { get; init; }

    /// <summary>It is cheaper for bodies that the net of light from the waves does not reach.</summary>
    public bool HasDeep { get; }

    /// <summary>Its pixels cost so much that none should be painted twice: what lies in front comes first, however different it looks.</summary>
    public bool NearestFirst { get; init; }

    /// <summary>
    /// Rare looks, such as those of a cloak or of what is being swallowed, are not told apart below the surface: without a graphics
    /// card each version holds a megabyte.
    /// </summary>
    public bool IsOftenPlain { get; init; }

    public bool FitsAfar(float share) => share < AfarBelow;

    public bool Is(string name) => string.Equals(Name, name, StringComparison.OrdinalIgnoreCase);

    public bool Has(string property) => properties.Contains(property);

    /// <summary>Whether it is compiled anew when this keyword holds.</summary>
    public bool Asks(string keyword) => keywords.Contains(keyword);

    /// <summary>The program with those keywords that the source really asks about.</summary>
    public ShaderProgram Program(Look look, Shape shape)
    {
        if (IsOftenPlain && keywords.Exists(look.HasFeature)) shape &= ~Shape.Submerged;
        var features = 0UL;
        for (var i = 0; i < keywords.Count; i++) if (Holds(keywords[i], look, shape)) features |= 1UL << i;
        if (programs.TryGetValue(features, out var program)) return program;
        var defines = "";
        foreach (var keyword in keywords) if (Holds(keyword, look, shape)) defines += $"#define {keyword}\n";
        return programs[features] = new ShaderProgram(Name, defines, Source, Stage);
    }

    private static bool Holds(string keyword, Look look, Shape shape) => keyword switch
    {
        "BONES" => (shape & Shape.Bones) != 0,
        "AFAR" => (shape & Shape.Afar) != 0,
        "DEEP" => (shape & Shape.Deep) != 0,
        "SUBMERGED" => (shape & Shape.Submerged) != 0,
        _ => look.HasFeature(keyword),
    };

    /// <summary>After the window was closed its programs are gone.</summary>
    public void Forget() => programs.Clear();

    [GeneratedRegex(@"^\s*uniform\s+\w+\s+(_\w+)", RegexOptions.Multiline)]
    private static partial Regex Uniform();

    [GeneratedRegex(@"(?:#ifn?def\s+|defined\()([A-Z_]+)")]
    private static partial Regex Tested();
}
