namespace SharkTide.Content.bodies.fish;

/// <summary>A fin on the middle line of a fish: from where to where it stands, how high, and how far its tip lies back.</summary>
public readonly record struct FishFin(float Front, float Back, float Height, float Sweep = 0.1f, float TipWidth = 0.4f);

/// <summary>
/// A small or middle-sized fish. It lies along x from the nose at 0.5 to the end of its tail at -0.5, and is scaled to
/// its length when built.
/// </summary>
public sealed record FishLook
{
    public string Name { get; init; } = "";
    public float Length { get; init; } = 0.5f;

    /// <summary>The outline from the root of the tail to the nose.</summary>
    public Section[] Outline { get; init; } = [];

    public int Rings { get; init; } = 7;
    public int Around { get; init; } = 8;

    /// <summary>The colour of a field by its place and its height on the section (1 top, -1 bottom).</summary>
    public Func<Vector3, float, Colour> Paint { get; init; } = static (_, _) => Colour.White;

    public Colour Fin { get; init; } = Colour.White;
    public Colour FinRim { get; init; } = Colour.White;
    public FishFin[] Upper { get; init; } = [];
    public FishFin[] Lower { get; init; } = [];

    /// <summary>Height of the tail's lobes, how far they reach back, and how deep the fork is (0 = straight or round).</summary>
    public float Tail { get; init; } = 0.2f;
    public float Fork { get; init; } = 0.5f;
    public float TailRoot { get; init; } = -0.34f;

    public float SideFin { get; init; } = 0.14f;
    public Vector2 Eye { get; init; } = new(0.34f, 0.04f);
    public float EyeSize { get; init; } = 0.045f;
    public Colour EyeColour { get; init; } = Colour.White;

    /// <summary>How strongly it bends when it swims, and how fast.</summary>
    public float Bend { get; init; } = 0.16f;
    public float Beat { get; init; } = 12;

    /// <summary>
    /// Where the corner of the mouth lies, for those that snap and so have bones; the others bend in the shader.
    /// </summary>
    public float Mouth { get; init; }

    /// <summary>Height of the mouth line.</summary>
    public float Lip { get; init; }

    /// <summary>How far the lower jaw reaches beyond the upper one.</summary>
    public float Underbite { get; init; }

    public int Teeth { get; init; }
    public float ToothSize { get; init; } = 0.03f;

    public Action<Sculptor>? Extra { get; init; }
}
