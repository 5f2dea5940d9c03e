using SharkTide.Content.bodies.sharks;

namespace SharkTide.Content.pictures;

/// <summary>A portrait of every shark, seen from the side: for the museum, for badges, and smaller ones for their babies.</summary>
internal static class SharkPictures
{
    private const string Body = "M95 54C90 38 74 28 56 28C40 28 28 36 20 46L6 32C8 44 9 50 12 54C9 60 8 66 5 78L22 62C32 72 44 77 58 77C74 77 88 68 95 54Z";
    private const string Belly = "M95 54C88 68 74 77 58 77C44 77 32 72 22 62C36 66 52 64 66 60C78 57 88 56 95 54Z";
    private const string Dorsal = "M42 33C46 20 54 11 66 7C63 17 64 25 69 32Z", Pectoral = "M52 66C48 77 41 86 29 90C31 80 34 72 40 64Z";
    private const string Gills = "M57 44C54 48 54 53 56 58M51 45C48 49 48 53 50 58M45 46C43 49 43 53 45 57";
    private const string Mouth = "M91 59C84 66 76 68 67 66", Teeth = "M88 61L86 67L82 64L79 69L75 66L72 70L69 66C77 68 83 66 88 61Z";
    private const string Eye = "M70 45A6.5 6.5 0 1 0 83 45A6.5 6.5 0 1 0 70 45Z", Pupil = "M74 46A3.6 3.6 0 1 0 81.2 46A3.6 3.6 0 1 0 74 46Z";
    private const string Spark = "M78 44A1.4 1.4 0 1 0 80.8 44A1.4 1.4 0 1 0 78 44Z", BabyEye = "M66 46A9 9 0 1 0 84 46A9 9 0 1 0 66 46Z", BabyPupil = "M71 47A5.6 5.6 0 1 0 82.2 47A5.6 5.6 0 1 0 71 47Z";

    private const string Stripes = "M30 40L35 58L39 56L36 36ZM42 32L46 56L51 55L49 30ZM56 29L59 50L64 48L63 29Z";
    private const string Spots = "M34 45A4 4 0 1 0 42 45A4 4 0 1 0 34 45ZM46 38A3.4 3.4 0 1 0 52.8 38A3.4 3.4 0 1 0 46 38ZM26 51A3 3 0 1 0 32 51A3 3 0 1 0 26 51ZM58 36A3 3 0 1 0 64 36A3 3 0 1 0 58 36Z";
    private const string Plates = "M24 44L28 33L36 37ZM36 36L41 24L48 30ZM68 30L74 20L79 33ZM79 34L86 27L88 41Z";
    private const string Bolt = "M38 36L30 52H38L33 64L50 46H41L46 34Z", Flames = "M22 48C28 40 30 38 30 30C36 34 38 40 38 44C44 38 44 34 46 28C52 34 52 42 50 48C42 54 30 54 22 48Z";
    private const string Hammer = "M80 34C88 28 92 22 92 16L98 20C99 30 96 42 92 48ZM84 62C90 68 92 74 91 80L97 78C100 70 98 62 94 57Z";
    private const string Horn = "M83 42L98 10L93 50Z", Tusks = "M80 62L78 82L84 64ZM72 64L69 80L76 66Z";
    private const string Tentacles = "M60 74C60 84 54 90 48 92C50 84 50 78 52 72ZM72 72C74 82 70 90 64 94C66 86 64 80 64 74ZM44 72C42 82 36 86 30 88C34 80 36 74 38 68Z";
    private const string Crown = "M50 29L47 14L56 21L62 9L68 21L77 16L74 31Z", Ear = "M56 30L60 12L70 30ZM66 31L74 16L78 34Z";

    /// <summary>Back, belly, accent, and what marks it out in the accent's colour.</summary>
    private static readonly Dictionary<SharkType, (string back, string belly, string accent, string mark)> looks = new()
    {
        [SharkType.reef] = ("#5FA8D3", "#F4F8F4", "#3A7CA8", ""),
        [SharkType.mako] = ("#2E5FA8", "#EAF2FA", "#8FC4F0", Gills),
        [SharkType.hammerhead] = ("#8A9A6B", "#F2EFDC", "#6E7C52", Hammer),
        [SharkType.tiger] = ("#C98B4A", "#F8EBD2", "#17482F", Stripes),
        [SharkType.greatWhite] = ("#7C8A99", "#FFFFFF", "#54606E", ""),
        [SharkType.megalodon] = ("#4A4F5C", "#C9C3B4", "#B0342C", Plates),
        [SharkType.horror] = ("#54355E", "#B7A0C4", "#E0263C", Flames),
        [SharkType.ice] = ("#8FDCF5", "#F4FDFF", "#3BA6DD", Plates),
        [SharkType.robo] = ("#A7B3BF", "#DDE5EB", "#FF8A1C", Bolt),
        [SharkType.alien] = ("#5DBB63", "#D8F5C0", "#7B2FBE", Spots),
        [SharkType.mosasaur] = ("#3E7D6A", "#D6E8C8", "#1E4A44", Stripes),
        [SharkType.xeno] = ("#6C4BD1", "#D7C9FF", "#38F0E0", Bolt),
        [SharkType.pyro] = ("#C4361E", "#FFD9A0", "#FFB21C", Flames),
        [SharkType.box] = ("#E0B23C", "#FFF3C4", "#9C6A12", Spots),
        [SharkType.narwhal] = ("#7FA3C7", "#F3F7FB", "#FFD86B", Horn),
        [SharkType.moby] = ("#E9EEF2", "#FFFFFF", "#9FB4C4", Gills),
        [SharkType.ghost] = ("#BFEBDD", "#F0FFFA", "#6ED2B8", Spots),
        [SharkType.dino] = ("#6B8E3A", "#E9E6B0", "#D2601E", Plates),
        [SharkType.sharkeleon] = ("#3FC58A", "#F9F2A8", "#E84C9A", Spots),
        [SharkType.wereshark] = ("#6A5546", "#CDB9A4", "#3E2F26", Ear),
        [SharkType.ruroru] = ("#FF9CC6", "#FFF2F8", "#B04CE0", Ear),
        [SharkType.vizizader] = ("#3C4A44", "#8FA39A", "#4CE0FF", Plates),
        [SharkType.vudivuzed] = ("#2B2350", "#7D6BC0", "#FF3DB8", Spots),
        [SharkType.kraken] = ("#8A2F52", "#F0B7B0", "#5E1B38", Tentacles),
        [SharkType.zadirevo] = ("#F0B429", "#FFF0B8", "#B0281E", Crown),
        [SharkType.hammerheadEvolved] = ("#4B6FB5", "#E2ECFF", "#FFE04A", Hammer),
        [SharkType.mosasaurEvolved] = ("#7B8894", "#D8DEE4", "#3A4754", Plates),
        [SharkType.vizizaderEvolved] = ("#7A2A1A", "#E0A070", "#FFD23F", Flames),
        [SharkType.tigerEvolved] = ("#E07A1F", "#FFE6C0", "#FFF8E8", Tusks),
        [SharkType.xenoEvolved] = ("#2F8F4E", "#C9F2A0", "#D6FF3A", Bolt),
        [SharkType.abysvaderEdulved] = ("#14142E", "#4A3F8C", "#29E0FF", Tentacles),
    };

    [Registers]
    private static void Register()
    {
        foreach (var beginning in (string[])["Textures/SharkIcons/IC_ingame_shark_", "Textures/SharkIcons/SharkDiscount/SD_shark_", "Textures/SharkIcons/", "Textures/Museum/"])
        {
            Sprites.RegisterFamily(beginning, static name => SharkStats.ParseSharkType(name) is var shark and >= 0 ? Portrait(shark) : null);
        }
        Sprites.RegisterFamily("Textures/SharkInvadersAvatars/GR_SI-Avatar", static number =>
            int.TryParse(number, out var i) ? Portrait(SharkStats.basicTypes[Math.Clamp(i, 0, SharkStats.basicTypes.Count - 1)]) : null);
    }

    public static Sprite Portrait(SharkType shark) => Drawn.Picture("shark " + shark, Shapes(shark));

    /// <summary>With the marks of a grown shark, in its own colours, and with what it wears.</summary>
    public static Sprite Baby(string name, SharkType shark, SharkLook body, Shape[] worn) =>
        Drawn.Picture(name, [.. Shapes((Code(body.Back), Code(body.Belly), looks[shark].accent, looks[shark].mark), isBaby: true), .. worn]);

    /// <summary>A shark in other colours.</summary>
    public static Sprite Dressed(string name, string back, string belly, string accent, string mark = Stripes) =>
        Drawn.Picture(name, Shapes((back, belly, accent, mark), isBaby: false));

    /// <summary>In the colours of the body that swims in the sea.</summary>
    private static Shape[] Shapes(SharkType shark)
    {
        var body = SharkLooks.Get(shark.ToString());
        return Shapes((Code(body.Back), Code(body.Belly), looks[shark].accent, looks[shark].mark), isBaby: false);
    }

    public static string Code(Colour c) => $"#{Part(c.R)}{Part(c.G)}{Part(c.B)}";
    private static string Part(float value) => ((int)(Maths.Clamp01(value) * 255)).ToString("X2");

    private static Shape[] Shapes((string back, string belly, string accent, string mark) look, bool isBaby)
    {
        var (back, belly, accent, mark) = look;
        var isBehind = mark is Hammer or Tentacles or Crown or Ear or Horn;
        var shapes = new List<Shape> { new(Dorsal, back), new(Pectoral, back) };
        if (isBehind) shapes.Add(new Shape(mark, accent));
        shapes.Add(new Shape(Body, Lighter(back), back));
        if (mark != "" && !isBehind && mark != Gills && mark != Tusks) shapes.Add(new Shape(mark, accent));
        shapes.Add(new Shape(Belly, belly));
        if (mark == Tusks) shapes.Add(new Shape(mark, accent));
        shapes.Add(new Shape(Gills, "#900C264E", IsLine: true));
        if (!isBaby) shapes.Add(new Shape(Teeth, "#FFFFFF"));
        shapes.Add(new Shape(Mouth, "#0C264E", IsLine: true));
        shapes.Add(new Shape(isBaby ? BabyEye : Eye, "#FFFFFF"));
        shapes.Add(new Shape(isBaby ? BabyPupil : Pupil, "#10182C"));
        shapes.Add(new Shape(Spark, "#FFFFFF"));
        return [.. shapes];
    }

    private static string Lighter(string hex)
    {
        return Code(Colour.Lerp(Colour.Hex(hex), Colour.White, 0.28f));
    }
}
