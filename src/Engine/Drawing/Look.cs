using System.Threading;

namespace SharkTide.Engine;

/// <summary>
/// The part of a material that costs a change of state between two bodies. Copies of a material share it until one changes.
/// </summary>
internal sealed class Look(ShaderKind shader)
{
    private static int lastId;

    public readonly int Id = Interlocked.Increment(ref lastId);
    public ShaderKind Shader = shader;
    public readonly Dictionary<string, Vector4> Numbers = new();
    public readonly Dictionary<string, Picture?> Pictures = new();
    public readonly HashSet<string> Keywords = new(StringComparer.Ordinal);
    public int Version;

    /// <summary>It is one of the keywords, or follows from the values.</summary>
    public bool HasFeature(string feature) => Keywords.Contains(feature) || feature switch
    {
        "FRESNEL_ON" => HasNumber("_EnableFresnel"),
        "CLOAKING" => HasNumber("_EnableCloaking"),
        "BLEND_TEXTURES" => HasNumber("_EnableBlending"),
        "SWALLOWED" => HasNumber("_MorphProgress"),
        "CLIPPED" => HasNumber("_clipPlane"),
        "TOWERS" => HasNumber("_Towers"),
        "TURNING" => HasNumber("_BlendValue"),
        "ABYSS" => HasNumber("_Abyss"),
        "TEXTURED" => HasPicture("_MainTex"),
        "HINTED" => HasPicture("_Diffuse"),
        "MASKED" => HasPicture("_AlphaMaskTex"),
        _ => false,
    };

    private bool HasNumber(string name) => Numbers.TryGetValue(name, out var value) && value != Vector4.Zero;

    private bool HasPicture(string name) => Pictures.TryGetValue(name, out var picture) && picture != null;

    /// <summary>Parts of the body are cut away, which only works pixel by pixel.</summary>
    public bool IsCut => Numbers.Count > 0 && Numbers.ContainsKey("_clipPlane")
        || Pictures.Count > 0 && Pictures.ContainsKey("_AlphaMaskTex")
        || Keywords.Count > 0 && (Keywords.Contains("CUT_OUT") && HasPlane || Keywords.Contains("CLIPPED"));

    /// <summary>A plane without a normal cuts nothing.</summary>
    private bool HasPlane => Numbers.GetValueOrDefault("_PlaneNormal") != Vector4.Zero;

    /// <summary>So little of the net of light from the waves falls on it that it is left out without a graphics card.</summary>
    public bool IsSteep => Keywords.Count > 0 && Keywords.Contains("STEEP");

    // What the painter found out about this look for each of the ways a body can be shaped.
    internal readonly BoundLook?[] Bound = new BoundLook?[(int)Shape.Count];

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
