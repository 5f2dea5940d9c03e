/*
 * Builds the looks of the player's sharks and finds them by name. Each shark is a property that
 * makes a new record when read; Collect gathers them once, when the class is initialized, into a
 * table keyed by each look's own Name, and Get answers from it with the reef shark as fallback.
 * Evolved forms copy a base look and state only what differs, so editing a base also changes its
 * evolved form. An Extras list in such a copy replaces the base's list as a whole, and parts that
 * should stay must be named again.
 */
using static SharkTide.Content.bodies.sharks.SharkExtras;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.sharks;

/// <summary>The looks of all sharks a player can own, under the names of their types.</summary>
public static partial class SharkLooks
{
    /// <summary>
    /// A shark missing from this list has no entry, and Get then quietly returns the reef shark for
    /// its name. The reef look itself must stay, since the fallback reads its entry directly and
    /// would throw without it. The looks are properties and not fields, so this initializer does
    /// not depend on where in the class they are declared.
    /// </summary>
    private static readonly Dictionary<string, SharkLook> all = Collect(
        Reef, Mako, Hammerhead, Tiger, GreatWhite, Megalodon,
        Horror, Ice, Robo, Alien, Mosasaur, Xeno, Pyro, Box, Narwhal, Moby, Ghost, Dino, Sharkeleon, Wereshark,
        Ruroru, Vizizader, Vudivuzed, Kraken, Zadirevo,
        HammerheadEvolved, MosasaurEvolved, VizizaderEvolved, TigerEvolved, XenoEvolved, AbysvaderEdulved);

    /// <summary>
    /// Gives the names as the looks spell them, such as greatWhite. A Dictionary promises no order
    /// for its keys, so sort them where order matters.
    /// </summary>
    public static IEnumerable<string> Names => all.Keys;

    /// <summary>The look of that name; the reef shark's when nobody drew it yet.</summary>
    public static SharkLook Get(string name) => all.GetValueOrDefault(name) ?? all["reef"];

    /// <summary>
    /// Takes the key from the look itself, so the name in the table and the Name that travels with
    /// the record agree.
    /// </summary>
    private static Dictionary<string, SharkLook> Collect(params SharkLook[] looks)
    {
        // Ignores case, so GREATWHITE finds greatWhite. Names that differ only in case therefore
        // count as one shark and cannot stand side by side.
        var made = new Dictionary<string, SharkLook>(StringComparer.OrdinalIgnoreCase);
        // Assigning through the indexer replaces an earlier look of the same name, where Add would
        // throw. An evolved form that forgot its own Name would inherit the base's and, coming
        // later in the list, take the base's place: VizizaderEvolved would then be what Get
        // returns for vizizader.
        foreach (var look in looks) made[look.Name] = look;
        return made;
    }

    /// <summary>A colour that shines in the dark.</summary>
    private static Colour Glow(string hex) => Colour.Hex(hex) with { A = 0 };

    // ---- the sharks of the sea, from the first to the largest

    private static SharkLook Reef => new() { Extras = [Scars(1)] };

    /// <summary>
    /// Slimness comes from Height and Width below 1 together with a snout of 1.28. The lower tail
    /// lobe gets 1.35 against 0.9 for the upper, so their factors stand at 1.5 to 1. Belly, gums
    /// and teeth keep the default colours.
    /// </summary>
    private static SharkLook Mako => new()
    {
        Name = "mako",
        Length = 2.2f,
        Height = 0.86f,
        Width = 0.88f,
        HeadHeight = 0.92f,
        Snout = 1.28f,
        SnoutWidth = 0.85f,
        Jaw = 0.84f,
        Dorsal = 0.86f,
        DorsalSweep = 0.8f,
        Pectoral = 0.95f,
        TailUp = 0.9f,
        TailDown = 1.35f,
        SmallFins = 0.7f,
        EyeSize = 1.08f,
        Teeth = 1.15f,
        Back = Hex("2E62D9"),
        Spine = Hex("152A86"),
        FinTips = Hex("101D5E"),
        Eye = Hex("5BE0F0"),
        Gloss = 1,
        Extras = [Scars(1)],
    };

    /// <summary>
    /// Hammer is half the head's width, so 0.86 makes it 1.72 across; any value but 0 asks for this
    /// kind of head. The evolved form inherits the low, narrow head and the flat brow from here and
    /// sets only a wider hammer of 1.06.
    /// </summary>
    private static SharkLook Hammerhead => new()
    {
        Name = "hammerhead",
        Length = 2.8f,
        Hammer = 0.86f,
        Height = 0.92f,
        HeadHeight = 0.8f,
        HeadWidth = 0.8f,
        SnoutWidth = 0.9f,
        Snout = 0.92f,
        Jaw = 0.85f,
        Dorsal = 1.22f,
        DorsalSweep = 0.75f,
        TailUp = 1.08f,
        Back = Hex("8FA35A"),
        Spine = Hex("4C6038"),
        Belly = Hex("F6F0DA"),
        FinTips = Hex("33432B"),
        Eye = Hex("FF8A2A"),
        Brow = 0,
        Extras = [Scars(1)],
    };

    /// <summary>
    /// The evolved tiger takes its snout, jaw, dorsal fin and head factors from this look. Its own
    /// Extras replace the list here, so a change to these stripes or scars does not reach it.
    /// </summary>
    private static SharkLook Tiger => new()
    {
        Name = "tiger",
        Length = 3.4f,
        Height = 1.03f,
        Width = 1.05f,
        HeadHeight = 1.04f,
        HeadWidth = 1.1f,
        Snout = 0.84f,
        SnoutWidth = 1.22f,
        Jaw = 1.08f,
        Dorsal = 0.95f,
        TailUp = 1.08f,
        Back = Hex("2A8468"),
        Spine = Hex("164E44"),
        Pattern = Hex("0A2428"),
        FinTips = Hex("103434"),
        Eye = Hex("FFD23C"),
        Teeth = 1.1f,
        Extras = [Stripes(9), Scars(2)],
    };

    /// <summary>
    /// Two enemies use this build, at 5 and at 7 metres. Both get Teeth 1.625 and EyeSize 0.946
    /// from the values here, while the Frown of 1.25 is overwritten with 1.1.
    /// </summary>
    private static SharkLook GreatWhite => new()
    {
        Name = "greatWhite",
        Length = 4.2f,
        Height = 1.14f,
        Width = 1.14f,
        HeadHeight = 1.04f,
        Snout = 1.06f,
        Jaw = 1.1f,
        Dorsal = 1.08f,
        Pectoral = 1.08f,
        TailUp = 0.95f,
        TailDown = 1.3f,
        Teeth = 1.3f,
        EyeSize = 0.86f,
        Frown = 1.25f,
        Back = Hex("7F8FA3"),
        Spine = Hex("46546A"),
        FinTips = Hex("2C3547"),
        Eye = Hex("4B7BD6"),
        Belly = Hex("FAFAF7"),
        Extras = [Scars(4)],
    };

    /// <summary>
    /// Large teeth beside small eyes, 1.65 against 0.72, add to the impression of size that Length
    /// alone does not give. The enemy copy passes no colours, so back, spine and fin tips come
    /// straight from here.
    /// </summary>
    private static SharkLook Megalodon => new()
    {
        Name = "megalodon",
        Length = 5.5f,
        Height = 1.28f,
        Width = 1.28f,
        HeadHeight = 1.06f,
        HeadWidth = 1.08f,
        Snout = 0.9f,
        SnoutWidth = 1.25f,
        Jaw = 1.28f,
        Brow = 1.7f,
        Dorsal = 1.15f,
        Pectoral = 1.15f,
        TailUp = 1.05f,
        TailDown = 1.35f,
        Teeth = 1.65f,
        EyeSize = 0.72f,
        Frown = 1.6f,
        Back = Hex("8C4B3E"),
        Spine = Hex("4A2430"),
        Belly = Hex("F0DDC4"),
        FinTips = Hex("2D1622"),
        Eye = Hex("FFB020"),
        EyeWhite = Hex("F5E4B8"),
        Extras = [BackRow(7, 0.15f, Hex("4A2430"), Hex("2D1622"), 0.1f, -1.6f, -0.5f), Scars(5)],
    };

    /// <summary>
    /// The spots use Glow, which sets alpha to 0, while the feelers use plain colours. Two enemies
    /// copy this build, and the one with a new back and fin tips still has the feeler and spot
    /// colours written here.
    /// </summary>
    private static SharkLook Alien => new()
    {
        Name = "alien",
        Length = 5.5f,
        Height = 0.98f,
        Width = 1.08f,
        HeadHeight = 1.12f,
        HeadWidth = 1.16f,
        Snout = 0.76f,
        SnoutWidth = 1.2f,
        Jaw = 1.05f,
        Brow = 0.4f,
        Dorsal = 0.9f,
        DorsalSweep = 1.5f,
        Pectoral = 1.25f,
        TailUp = 1.1f,
        TailDown = 1.5f,
        EyeSize = 1.45f,
        Frown = 0.7f,
        Teeth = 0.9f,
        Back = Hex("8E44D0"),
        Spine = Hex("4B1C8C"),
        Belly = Hex("C9F27B"),
        FinTips = Hex("3CE0A0"),
        Eye = Hex("1ED6B4"),
        EyeWhite = Hex("E6FFC8"),
        Gums = Hex("2FB98C"),
        Throat = Hex("0C3B3A"),
        Tongue = Hex("7AF0B0"),
        Extras = [Spots(16, Glow("9CFF5A"), 0.05f), MoreEyes((1.05f, 38, 0.9f), (0.85f, 30, 0.65f)),
            Feelers(1.25f, 22, 0.5f, 0.028f, Hex("5B24A0"), Hex("9CFF5A"), new Vector3(0.2f, 1, 0.35f))],
    };

    /// <summary>
    /// Dorsal is 0 and BackRow takes the fin's place along the back. A baby does not keep the long
    /// snout: AsBaby caps 1.75 at 1 before multiplying by 0.8, so it ends at 0.8.
    /// </summary>
    private static SharkLook Mosasaur => new()
    {
        Name = "mosasaur",
        Length = 6.5f,
        Height = 0.92f,
        Width = 0.98f,
        HeadHeight = 0.84f,
        Snout = 1.75f,
        SnoutWidth = 0.95f,
        Jaw = 0.8f,
        Brow = 1.9f,
        TailRoot = 1.8f,
        TailLength = 1.2f,
        Dorsal = 0,
        Pectoral = 1.05f,
        TailUp = 0.72f,
        TailDown = 0.95f,
        SmallFins = 2.1f,
        Teeth = 1.35f,
        EyeSize = 0.78f,
        Frown = 1.5f,
        Gloss = 0.5f,
        Back = Hex("4F9A58"),
        Spine = Hex("21544A"),
        Belly = Hex("F3E6A2"),
        FinTips = Hex("163E3B"),
        Pattern = Hex("1B4A44"),
        Eye = Hex("FF5A2A"),
        Extras = [BackRow(17, 0.19f, Hex("2B6B4E"), Hex("E8C24A"), 0.09f, -1.9f, 1.1f, 0.5f), Stripes(8, reach: 60)],
    };

    /// <summary>
    /// The three ranges for Plates do not touch: 0.37 to 0.45 and 0.62 to 0.70 are left open, 0.08
    /// each time. The evolved form replaces the plates but inherits the high head, the small
    /// glowing eyes and the tooth colour.
    /// </summary>
    private static SharkLook Xeno => new()
    {
        Name = "xeno",
        Length = 6,
        Height = 0.9f,
        Width = 0.88f,
        HeadHeight = 1.25f,
        HeadWidth = 0.95f,
        Snout = 1.18f,
        SnoutWidth = 1.1f,
        Jaw = 1.0f,
        Brow = 0,
        TailLength = 1.15f,
        Dorsal = 0.55f,
        DorsalSweep = 1.8f,
        Pectoral = 1.2f,
        TailUp = 0.9f,
        TailDown = 0.7f,
        Teeth = 1.5f,
        EyeSize = 0.55f,
        EyesGlow = true,
        Frown = 1.8f,
        Gloss = 1,
        Back = Hex("2B3442"),
        Spine = Hex("0E131E"),
        Belly = Hex("5A6B7C"),
        FinTips = Hex("1BE0C8"),
        Eye = Hex("22FFE0"),
        EyeWhite = Hex("A8FFF2"),
        Gums = Hex("18A89A"),
        Throat = Hex("032B2B"),
        Tongue = Hex("67F0DC"),
        Tooth = Hex("E4FFFA"),
        Extras = [BackRow(9, 0.55f, Hex("151C29"), Glow("1BE0C8"), 0.06f, -1.6f, 0.85f, 1.1f, 0.9f),
            Plates(Hex("222C3B"), Hex("0B1019"), 70, (0.7f, 0.86f), (0.45f, 0.62f), (0.2f, 0.37f)),
            Cracks(7, Hex("22FFE0"), 0.016f)],
    };

    /// <summary>
    /// Roundness 0.82 squares the body slightly, and SnoutWidth 1.75 gives the blunt front. The
    /// enemy copy raises EyeSize from 1.25 to 1.375 and Teeth from 0.9 to 1.125, and overwrites
    /// both eye colours.
    /// </summary>
    private static SharkLook Moby => new()
    {
        Name = "moby",
        Length = 6,
        Height = 1.2f,
        Width = 1.2f,
        HeadHeight = 1.22f,
        HeadWidth = 1.08f,
        Snout = 1.2f,
        SnoutWidth = 1.75f,
        Jaw = 0.8f,
        Brow = 0.2f,
        Roundness = 0.82f,
        Dorsal = 0.3f,
        Pectoral = 0.72f,
        TailUp = 0.85f,
        TailDown = 1.35f,
        SmallFins = 0.5f,
        Teeth = 0.9f,
        EyeSize = 1.25f,
        Frown = 1.4f,
        Back = Hex("9CC0DC"),
        Spine = Hex("5484B0"),
        Belly = Hex("FFFFFF"),
        FinTips = Hex("4C7AA6"),
        Eye = Hex("E0262E"),
        EyeWhite = Hex("FFE6A0"),
        Pattern = Hex("6C9AC0"),
        Extras = [Scars(6), Spots(9, Hex("78A4C8"), 0.06f)],
    };

    /// <summary>
    /// As with the mosasaur, Dorsal 0 leaves the back free for BackRow. The enemy copy multiplies
    /// the teeth of 1.6 by 1.25 and so reaches 2, and it lowers Frown from 1.6 to 1.1.
    /// </summary>
    private static SharkLook Dino => new()
    {
        Name = "dino",
        Length = 5.6f,
        Height = 1.16f,
        Width = 1.12f,
        HeadHeight = 1.14f,
        HeadWidth = 1.1f,
        Snout = 0.94f,
        SnoutWidth = 1.5f,
        Jaw = 1.25f,
        Brow = 2.2f,
        TailRoot = 1.9f,
        Gloss = 0.45f,
        Dorsal = 0,
        Pectoral = 0.75f,
        TailUp = 0.8f,
        TailDown = 0.8f,
        SmallFins = 1.5f,
        Teeth = 1.6f,
        EyeSize = 0.85f,
        Frown = 1.6f,
        Back = Hex("E08A36"),
        Spine = Hex("9C4A22"),
        Belly = Hex("FBE7B5"),
        FinTips = Hex("6B2F1C"),
        Pattern = Hex("8A3D1E"),
        Eye = Hex("B6E53A"),
        Extras = [BackRow(8, 0.52f, Hex("B5502A"), Hex("F7D04A"), 0.2f, -1.6f, 0.85f, 0.15f, 0.18f), Stripes(7, reach: 55),
            Horn(0.32f, 0.09f, Hex("FFF2D0"), Hex("E0C690"), 1.74f, 1.6f, false)],
    };

    // ---- seven that come with a power

    private static SharkLook Ruroru => new()
    {
        Name = "ruroru",
        Length = 5.2f,
        Height = 0.9f,
        Width = 1.0f,
        Snout = 1.1f,
        HeadHeight = 0.98f,
        Jaw = 0.9f,
        Dorsal = 1.35f,
        DorsalSweep = 1.5f,
        Pectoral = 1.65f,
        TailUp = 1.2f,
        TailDown = 1.7f,
        EyeSize = 1.4f,
        Frown = 0.4f,
        Gloss = 1,
        Back = Hex("FF5FA8"),
        Spine = Hex("7A2BC9"),
        Belly = Hex("FFF0FB"),
        FinTips = Hex("36E3FF"),
        Pattern = Hex("36E3FF"),
        Eye = Hex("36E3FF"),
        Extras = [Stripes(5, Glow("5CF0FF"), 70, 0.028f, -1.3f, 0.4f), Spots(7, Glow("FFE66B"), 0.05f, 20, 70, 0.5f, 1.2f),
            Feelers(1.1f, 30, 0.95f, 0.035f, Hex("B23BE0"), Hex("5CF0FF"), new Vector3(-0.9f, 0.75f, 0.35f))],
    };

    /// <summary>
    /// Moves shared by Vizizader and, through copying, its evolved form. The names have to match
    /// those the animation control looks for. Breath serves three of them, and its arguments tell
    /// them apart: plain for shoot, upright and walking for custom1, upright only for custom3.
    /// StandStill covers both idle and custom2.
    /// </summary>
    private static SharkMove[] Kaiju =>
    [
        SharkMoves.Rise("custom0"), SharkMoves.WalkUpright("beached"), SharkMoves.StandStill("custom2"),
        SharkMoves.StandStill("idle"), SharkMoves.Breath("shoot"),
        SharkMoves.Breath("custom1", upright: true, walks: true), SharkMoves.Breath("custom3", upright: true),
    ];

    /// <summary>
    /// Dorsal and SmallFins are 0, and Extras add legs and a glowing row on the back instead.
    /// TailRoot 2.1 makes the base of the tail more than twice the reef shark's, while both tail
    /// lobes shrink to about half.
    /// </summary>
    private static SharkLook Vizizader => new()
    {
        Name = "vizizader",
        Length = 6.8f,
        Height = 1.1f,
        Width = 1.08f,
        HeadHeight = 1.0f,
        Snout = 0.95f,
        SnoutWidth = 1.3f,
        Jaw = 1.12f,
        Brow = 2.2f,
        TailRoot = 2.1f,
        TailLength = 1.15f,
        Gloss = 0.45f,
        Dorsal = 0,
        Pectoral = 0.72f,
        TailUp = 0.55f,
        TailDown = 0.4f,
        SmallFins = 0,
        Teeth = 1.35f,
        EyeSize = 0.75f,
        Frown = 1.7f,
        Back = Hex("4E6470"),
        Spine = Hex("243440"),
        Belly = Hex("B9C7B8"),
        FinTips = Hex("18242E"),
        Eye = Hex("FFC23A"),
        Moves = Kaiju,
        Extras = [Legs(0.62f, 0.15f, Hex("E9E2C8")),
            BackRow(9, 0.72f, Hex("2E6FA8"), Glow("7BF3FF"), 0.21f, -1.8f, 0.9f, 0.25f, 0.2f),
            Thorns(9, 0.09f, Hex("243440"), Hex("5D7A88"), 0.05f)],
    };

    /// <summary>
    /// Body factors and the Kaiju moves come from the base. Legs has to be named again because this
    /// list replaces the base's, and without it the evolved form would have the upright moves but
    /// no legs. The base's thorns are not repeated and so fall away.
    /// </summary>
    private static SharkLook VizizaderEvolved => Vizizader with
    {
        Name = "vizizaderEvolved",
        Length = 7.5f,
        Back = Hex("5A2A2A"),
        Spine = Hex("260F14"),
        Belly = Hex("FFB35A"),
        FinTips = Hex("FF5A1F"),
        Eye = Hex("FFF04A"),
        Extras = [Legs(0.66f, 0.165f, Hex("FFD27A")),
            BackRow(10, 0.86f, Hex("D8321E"), Glow("FFE04A"), 0.22f, -1.85f, 0.95f, 0.3f, 0.2f), Cracks(9, Hex("FF8A2A"), 0.026f),
            HeadHorns(0.42f, Hex("260F14"), Hex("FF8A2A"))],
    };

    /// <summary>
    /// Breath answers to three names here, while shoot gets a short Snarl of 0.45. The name beached
    /// maps to Crawl, where Kaiju maps the same name to WalkUpright, so the two sets cannot be
    /// swapped without changing how the shark behaves on land.
    /// </summary>
    private static SharkMove[] Abyss =>
    [
        SharkMoves.Breath("custom0"), SharkMoves.Snarl("shoot", 0.45f), SharkMoves.Breath("custom1"), SharkMoves.Breath("custom3"),
        SharkMoves.Crawl("beached"),
    ];

    /// <summary>
    /// Teeth of 1.9 become 2.375 in the enemy copy and 1.14 in a baby. The long tail of 1.45 comes
    /// out at 1.044 for a baby, still slightly longer than the reef shark's.
    /// </summary>
    private static SharkLook Vudivuzed => new()
    {
        Name = "vudivuzed",
        Length = 6.8f,
        Height = 0.96f,
        Width = 1.02f,
        HeadHeight = 1.1f,
        HeadWidth = 1.18f,
        Snout = 0.8f,
        SnoutWidth = 1.35f,
        Jaw = 1.28f,
        TailLength = 1.45f,
        TailRoot = 1.2f,
        Dorsal = 0.7f,
        DorsalSweep = 1.7f,
        Pectoral = 1.1f,
        TailUp = 0.7f,
        TailDown = 0.8f,
        Teeth = 1.9f,
        EyeSize = 0.85f,
        EyesGlow = true,
        Frown = 1.3f,
        Back = Hex("3A2A78"),
        Spine = Hex("150E3C"),
        Belly = Hex("6E5BB8"),
        FinTips = Hex("E03CFF"),
        Eye = Hex("FF4FE0"),
        EyeWhite = Hex("FFC6FA"),
        Gums = Hex("B32CC4"),
        Throat = Hex("10031F"),
        Tongue = Hex("FF7AF0"),
        Moves = Abyss,
        Extras = [Feelers(1.3f, 0, 0.75f, 0.035f, Hex("2A1C60"), Hex("FFF36B"), new Vector3(0.75f, 1, 0), true),
            Spots(18, Glow("FF6BF0"), 0.032f, 50, 92), Thorns(8, 0.16f, Hex("150E3C"), Hex("B23CFF"), 0.035f, 1.2f)],
    };

    /// <summary>
    /// Keeps the shape, throat colour, glowing eyes and Abyss moves of the base. Feelers is
    /// repeated with slightly larger numbers because the list starts afresh; the base's spots and
    /// thorns are left out and do not appear. Its key in the table is the Name exactly as spelled
    /// here.
    /// </summary>
    private static SharkLook AbysvaderEdulved => Vudivuzed with
    {
        Name = "abysvaderEdulved",
        Length = 7.5f,
        Back = Hex("33161F"),
        Spine = Hex("0C0509"),
        Belly = Hex("8A2438"),
        FinTips = Hex("FF2F4A"),
        Eye = Hex("FF3A3A"),
        EyeWhite = Hex("FFD0A0"),
        Gums = Hex("D02036"),
        Tongue = Hex("FF8A6B"),
        Extras = [HeadHorns(0.62f, Hex("1A0A10"), Hex("FF5A4A"), 0.08f),
            MoreEyes((1.12f, 44, 0.8f), (0.95f, 36, 0.6f), (0.8f, 30, 0.45f)),
            BackRow(10, 0.4f, Hex("1A0A10"), Glow("FF2F4A"), 0.07f, -1.7f, 0.6f, 0.9f, 0.8f), Cracks(8, Hex("FF4A3A"), 0.02f),
            Feelers(1.3f, 0, 0.8f, 0.04f, Hex("1A0A10"), Hex("FF7A3A"), new Vector3(0.75f, 1, 0), true)],
    };

    /// <summary>
    /// TailUp, TailDown and SmallFins are 0, and the tentacles take their place. A copy with its
    /// own Extras must therefore name Tentacles again, or it ends with neither tail fin nor arms.
    /// AsBaby multiplies the two tail factors, so they stay 0, and it passes the tentacles on.
    /// </summary>
    private static SharkLook Kraken => new()
    {
        Name = "kraken",
        Length = 7.1f,
        Height = 1.08f,
        Width = 1.1f,
        HeadHeight = 1.14f,
        HeadWidth = 1.1f,
        Snout = 0.86f,
        SnoutWidth = 1.3f,
        Jaw = 1.1f,
        TailRoot = 1.6f,
        Brow = 1.6f,
        Dorsal = 0.95f,
        DorsalSweep = 1.4f,
        Pectoral = 0.95f,
        TailUp = 0,
        TailDown = 0,
        SmallFins = 0,
        Teeth = 1.1f,
        EyeSize = 1.1f,
        Frown = 1.4f,
        Gloss = 0.95f,
        Back = Hex("D9423A"),
        Spine = Hex("7E1B3A"),
        Belly = Hex("FFC9A0"),
        FinTips = Hex("5A1230"),
        Eye = Hex("FFD84A"),
        Pattern = Hex("A82A3C"),
        Moves = [SharkMoves.Drill("custom0"), SharkMoves.Whirl("custom1"), SharkMoves.Whip("custom3"),
            SharkMoves.Charge("custom2", 0.9f)],
        // It often climbs with its back to the player, who would see a red lump without suckers and eyes up there.
        Extras = [Tentacles(5, 1.35f, Hex("FFE3C4")), Spots(11, Hex("FF8A5A"), 0.055f, 28, 75), Scutes(5, 0.12f, Hex("FFC08A"), -1.3f, 0.6f),
            MoreEyes((1.15f, 26, 1.7f))],
    };

    /// <summary>
    /// Charge stands under both custom4 and custom5 with the same length of 2.9, and only the last
    /// argument separates them. The snout of 1.5 falls to 0.8 in a baby because AsBaby caps it at 1
    /// first, while the horn and legs are passed on unchanged.
    /// </summary>
    private static SharkLook Zadirevo => new()
    {
        Name = "zadirevo",
        Length = 7.5f,
        Height = 0.94f,
        Width = 1.0f,
        HeadHeight = 0.9f,
        Snout = 1.5f,
        SnoutWidth = 1.05f,
        Jaw = 0.88f,
        Brow = 2,
        TailRoot = 1.7f,
        TailLength = 1.25f,
        Dorsal = 0,
        Pectoral = 1.15f,
        TailUp = 0.85f,
        TailDown = 0.95f,
        SmallFins = 0.8f,
        Teeth = 1.45f,
        EyeSize = 0.75f,
        EyesGlow = true,
        Frown = 1.7f,
        Back = Hex("1F6F8C"),
        Spine = Hex("0B2A44"),
        Belly = Hex("CDEFF2"),
        FinTips = Hex("39D5FF"),
        Eye = Hex("39F0FF"),
        EyeWhite = Hex("D8FFFF"),
        Moves = [SharkMoves.WindUp("custom0"), SharkMoves.Dash("custom1"), SharkMoves.Breath("custom3"),
            SharkMoves.Charge("custom4", 2.9f), SharkMoves.Charge("custom5", 2.9f, true), SharkMoves.Breath("custom6"),
            SharkMoves.Roar("custom7", 0.7f), SharkMoves.Snarl("shoot", 0.45f), SharkMoves.Crawl("beached")],
        Extras = [Legs(0.36f, 0.11f, Hex("D8F6FF")), Horn(1.15f, 0.10f, Hex("F4FFFF"), Hex("39D5FF"), 1.72f, 0.42f, false),
            BackRow(13, 0.34f, Hex("0F3D5C"), Glow("5CF0FF"), 0.1f, -1.85f, 1.0f, 0.7f), Cracks(9, Hex("39E5FF"), 0.018f),
            HeadHorns(0.45f, Hex("0B2A44"), Hex("39D5FF"))],
    };

    // ---- evolved forms of sharks of the sea

    private static SharkLook HammerheadEvolved => Hammerhead with
    {
        Name = "hammerheadEvolved",
        Length = 3.6f,
        Hammer = 1.06f,
        Height = 1.04f,
        Width = 1.06f,
        Dorsal = 1.3f,
        Back = Hex("2F5FA8"),
        Spine = Hex("16305E"),
        Belly = Hex("F5F8FF"),
        FinTips = Hex("F2B632"),
        Eye = Hex("FFD23C"),
        Extras = [Plates(Hex("F2B632"), Hex("8A5A12"), 62, (0.62f, 0.9f), (0.28f, 0.56f)),
            BackRow(6, 0.2f, Hex("F2B632"), Hex("FFE9A0"), 0.09f, -1.5f, -0.5f), Stripes(4, Hex("5FC8FF"), 70, 0.03f, -1.3f, 0)],
    };

    /// <summary>
    /// The plain tiger has no moves, so both snarls belong to this form alone, 0.5 and 1.1 long.
    /// Pattern and FinTips share one dark colour, and HeadHorns repeats it as a literal, so a new
    /// shade must be entered in all three places.
    /// </summary>
    private static SharkLook TigerEvolved => Tiger with
    {
        Name = "tigerEvolved",
        Length = 4.4f,
        Height = 1.12f,
        Width = 1.12f,
        Back = Hex("FF9A2E"),
        Spine = Hex("D2601A"),
        Belly = Hex("FFF4DC"),
        Pattern = Hex("2A1412"),
        FinTips = Hex("2A1412"),
        Eye = Hex("4AE06B"),
        Frown = 1.6f,
        Teeth = 1.35f,
        Moves = [SharkMoves.Snarl("custom0", 0.5f), SharkMoves.Snarl("custom1", 1.1f)],
        Extras = [Stripes(10, width: 0.06f), Sabres(0.5f, Hex("FFF8E4")),
            Thorns(6, 0.32f, Hex("D2601A"), Hex("FFB45A"), 0.15f, 1.2f, 22, 0.25f, 0.9f),
            HeadHorns(0.2f, Hex("D2601A"), Hex("2A1412"), 0.1f, 0.8f, 0.2f)],
    };

    /// <summary>
    /// Shorter than its base, 5.6 against 6.5 metres, since Length is set freely and nothing ties
    /// it to the base. The five plates run from front to back in steps that leave 0.05 open between
    /// neighbours, such as 0.50 to 0.55. Dorsal 0 is inherited, so BackRow is named again with a
    /// larger size.
    /// </summary>
    private static SharkLook MosasaurEvolved => Mosasaur with
    {
        Name = "mosasaurEvolved",
        Length = 5.6f,
        Back = Hex("A7B4C4"),
        Spine = Hex("5A6880"),
        Belly = Hex("FF6A4A"),
        FinTips = Hex("C2321E"),
        Eye = Hex("FFE24A"),
        Gloss = 1,
        Moves = [SharkMoves.Breath("shoot"), SharkMoves.Breath("custom1"), SharkMoves.Drill("custom0"),
            SharkMoves.Dash("custom2")],
        Extras = [BackRow(17, 0.27f, Hex("8D9BB0"), Hex("FF6A4A"), 0.1f, -1.9f, 1.1f, 0.5f),
            Plates(Hex("D5DEE8"), Hex("6C7A90"), 66, (0.55f, 0.78f), (0.25f, 0.5f), (-0.05f, 0.2f), (-0.35f, -0.1f), (-0.65f, -0.4f)),
            HeadHorns(0.4f, Hex("8D9BB0"), Hex("FF6A4A"))],
    };

    /// <summary>
    /// Also shorter than its base, 5.2 against 6 metres. The colours of eyes, gums, throat and
    /// tongue are all restated, because any left out would keep the base's turquoise; Tooth is left
    /// out and does keep the base's value. The row on the back and the spots use Glow, the cracks
    /// and horns plain colours.
    /// </summary>
    private static SharkLook XenoEvolved => Xeno with
    {
        Name = "xenoEvolved",
        Length = 5.2f,
        Back = Hex("33402A"),
        Spine = Hex("11180D"),
        Belly = Hex("9BD63A"),
        FinTips = Hex("B6FF2E"),
        Eye = Hex("D0FF3A"),
        EyeWhite = Hex("F0FFB0"),
        Gums = Hex("7AB81E"),
        Throat = Hex("142B05"),
        Tongue = Hex("C8FF6B"),
        Moves = [SharkMoves.Breath("custom0"), SharkMoves.Inflate("custom1")],
        Extras = [BackRow(11, 0.7f, Hex("1A2413"), Glow("B6FF2E"), 0.07f, -1.6f, 0.95f, 0.9f, 0.9f),
            Spots(20, Glow("C8FF3A"), 0.055f, 15, 90), Cracks(8, Hex("C8FF3A"), 0.02f),
            HeadHorns(0.5f, Hex("1A2413"), Hex("B6FF2E"))],
    };
}
