namespace SharkTide.Engine;

/// <summary>
/// The part of a material that costs a change of state between two bodies. Copies of a material share it until one changes.
/// </summary>
internal sealed class Look(ShaderKind shader)
{
    private static int lastId;

    public readonly int Id = ++lastId;
    public ShaderKind Shader = shader;
    public readonly Dictionary<string, Vector4> Numbers = new();
    public readonly Dictionary<string, Picture?> Pictures = new();
    public readonly SortedSet<string> Keywords = new(StringComparer.Ordinal);
    public int Version;

    // Features that a value switches on as well as a keyword does.
    private static readonly (string value, string feature)[] byValue =
    [
        ("_EnableFresnel", "FRESNEL_ON"), ("_EnableCloaking", "CLOAKING"), ("_EnableBlending", "BLEND_TEXTURES"),
        ("_MorphProgress", "SWALLOWED"), ("_clipPlane", "CLIPPED"),
    ];

    /// <summary>The keywords, with those that follow from the values.</summary>
    public IEnumerable<string> Features
    {
        get
        {
            foreach (var keyword in Keywords) yield return keyword;
            foreach (var (value, feature) in byValue)
            {
                if (Keywords.Contains(feature)) continue;
                if (Numbers.TryGetValue(value, out var v) && v != Vector4.Zero) yield return feature;
            }
            if (Pictures.GetValueOrDefault("_MainTex") != null) yield return "TEXTURED";
            if (Pictures.GetValueOrDefault("_Diffuse") != null) yield return "HINTED";
            if (Pictures.GetValueOrDefault("_AlphaMaskTex") != null) yield return "MASKED";
        }
    }

    /// <summary>Parts of the body are cut away, which only works pixel by pixel.</summary>
    public bool IsCut => Numbers.Count > 0 && Numbers.ContainsKey("_clipPlane")
        || Pictures.Count > 0 && Pictures.ContainsKey("_AlphaMaskTex")
        || Keywords.Count > 0 && (Keywords.Contains("CUT_OUT") && HasPlane || Keywords.Contains("CLIPPED"));

    /// <summary>A plane without a normal cuts nothing.</summary>
    private bool HasPlane => Numbers.GetValueOrDefault("_PlaneNormal") != Vector4.Zero;

    // What the painter found out about this look for each of the ways a body can be shaped.
    internal readonly BoundLook[] Bound = [new(), new(), new(), new()];

    public Look Copy()
    {
        var copy = new Look(Shader);
        foreach (var (name, value) in Numbers) copy.Numbers[name] = value;
        foreach (var (name, value) in Pictures) copy.Pictures[name] = value;
        foreach (var keyword in Keywords) copy.Keywords.Add(keyword);
        return copy;
    }
}

/// <summary>A look's values in the order in which its program wants them.</summary>
internal sealed class BoundLook
{
    public ShaderProgram? Program;
    public Vector4[] Numbers = [];
    public Picture?[] Pictures = [];
    public int Version = -1;
}
