namespace SharkTide.Content.bodies.sharks;

/// <summary>
/// Everything in which one shark differs from another. Factors are 1 for the plain reef shark; a new shark is a new look.
/// </summary>
public sealed record SharkLook
{
    public string Name { get; init; } = "reef";

    /// <summary>From nose to tail fin, in metres, at scale 1.</summary>
    public float Length { get; init; } = 1.6f;

    /// <summary>2 for the player's shark, 1 for others in play, 0 for the far distance.</summary>
    public int Detail { get; init; } = 2;

    // The body
    public float Height { get; init; } = 1;
    public float Width { get; init; } = 1;
    public float HeadHeight { get; init; } = 1;
    public float HeadWidth { get; init; } = 1;
    public float Snout { get; init; } = 1;
    public float SnoutWidth { get; init; } = 1;
    public float Jaw { get; init; } = 1;
    public float TailRoot { get; init; } = 1;
    public float Brow { get; init; } = 1;
    public float TailLength { get; init; } = 1;

    /// <summary>1 is round, 0.3 nearly a box.</summary>
    public float Roundness { get; init; } = 1;

    /// <summary>Half the width of a hammer-shaped head; 0 for an ordinary one.</summary>
    public float Hammer { get; init; }

    // Fins
    public float Dorsal { get; init; } = 1;
    public float DorsalSweep { get; init; } = 1;
    public float Pectoral { get; init; } = 1;
    public float TailUp { get; init; } = 1;
    public float TailDown { get; init; } = 1;
    public float SmallFins { get; init; } = 1;

    // Face
    public float Teeth { get; init; } = 1;

    /// <summary>For a drawing: a few large teeth, as many small ones look like a fringe there, and a mouth that nobody sees through.</summary>
    public bool IsDrawn { get; init; }

    public float EyeSize { get; init; } = 1;
    public bool EyesGlow { get; init; }

    /// <summary>How far down from the middle of the back the eyes sit, in degrees. Square heads need them lower, or their lids stand above the edge.</summary>
    public float EyeLine { get; init; } = 72;

    /// <summary>How low the upper lids hang towards the nose: 0 friendly, 1 determined, 2 furious.</summary>
    public float Frown { get; init; } = 1;

    // Colours
    public Colour Back { get; init; } = Colour.Hex("3E8DBB");
    public Colour Spine { get; init; } = Colour.Hex("1D4C78");
    public Colour Belly { get; init; } = Colour.Hex("F1F6F2");
    public Colour FinTips { get; init; } = Colour.Hex("15395C");
    public Colour Pattern { get; init; } = Colour.Hex("1D4C78");
    public Colour Eye { get; init; } = Colour.Hex("F7B733");
    public Colour EyeWhite { get; init; } = Colour.Hex("FBF8EC");
    public Colour Gums { get; init; } = Colour.Hex("D8455A");
    public Colour Throat { get; init; } = Colour.Hex("4A0D1E");
    public Colour Tongue { get; init; } = Colour.Hex("F0788A");
    public Colour Tooth { get; init; } = Colour.Hex("FFFDF4");

    /// <summary>How wet the back shines, 0 to 1.</summary>
    public float Gloss { get; init; } = 0.75f;

    /// <summary>A picture on the flanks, as <see cref="FlankPaint"/> makes them.</summary>
    public Func<SharkLook, Picture>? Paint { get; init; }

    /// <summary>Its special movements, by the name under which its animation control looks for them.</summary>
    public SharkMove[] Moves { get; init; } = [];

    /// <summary>The same shark as a child: large head, round eyes, small teeth.</summary>
    public SharkLook AsBaby(float length) => this with
    {
        Name = Name + "Baby",
        Length = length,
        Height = Height * 1.12f,
        Width = Width * 1.15f,
        HeadHeight = HeadHeight * 1.16f,
        HeadWidth = HeadWidth * 1.12f,
        Snout = MathF.Min(Snout, 1) * 0.8f,
        SnoutWidth = SnoutWidth * 1.25f,
        Brow = 0,
        EyeSize = EyeSize * 1.75f,
        Frown = 0.1f,
        Teeth = Teeth * 0.6f,
        TailLength = TailLength * 0.72f,
        TailUp = TailUp * 0.8f,
        TailDown = TailDown * 0.85f,
        Dorsal = Dorsal * 0.75f,
        Pectoral = Pectoral * 0.75f,
        Moves = [],
    };

    /// <summary>What only this shark has: stripes, horns, plates. They run in order after the body is made.</summary>
    public Action<SharkMaker>[] Extras { get; init; } = [];
}

/// <summary>A clip that only some sharks have.</summary>
public sealed record SharkMove(string Name, float Length, Wrap Wrap, Action<Pose, float, SharkBody> Set);
