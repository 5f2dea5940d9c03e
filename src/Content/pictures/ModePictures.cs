/*
 * Defines pictures as lists of SVG shapes on a field of 100 by 100 units, back to front, and turns
 * them into sprites through Drawn.Picture while the class is initialised. The three litter arrays
 * are public because ModeBackdrops paints them straight onto its canvas; of these, only the bottle
 * also becomes a sprite here. Register puts one of the sprites into Sprites under a further name.
 */
namespace SharkTide.Content.pictures;

/// <summary>The signs of the clean-up and of the invaders' seasons.</summary>
internal static class ModePictures
{
    private const string Gold = "#FFEE8C", DeepGold = "#F59E14", Ink = "#0C264E";

    /// <summary>
    /// The sprite and the clean-up backdrop share these shapes, so a change shows in both. Keep
    /// litter within 100 units, the size ModeBackdrops.Faint leaves room for. The array is readonly
    /// but its elements are not, so users must not write to them.
    /// </summary>
    public static readonly Shape[] BottleShapes =
    [
        new("M66 14L76 6L92 24L83 32Z", "#FF7A66", "#D8302C"),
        new("M66 19L79 33Q78 48 66 60L38 90Q32 95 26 90L9 72Q5 66 10 60L40 31Q52 20 66 19Z", "#DDF8FF", "#6EC4E8"),
        new("M24 47L42 29L68 58L50 77Z", "#8CE65A", "#2DAA2E"), new("M17 65L33 82", "#FFFFFF", IsLine: true),
    ];

    public static readonly Shape[] CanShapes =
    [
        new("M28 16H72L68 46L74 58L71 88H29L26 62L32 48Z", "#FF8A70", "#C8281E"), new("M30 8H70V18H30ZM31 86H69V94H31Z", "#F2F6FA", "#9FB0C0"),
        new("M31 44Q50 34 68 46L73 60Q50 50 27 62Z", "#FFFFFF", "#DDE6EE"),
    ];

    public static readonly Shape[] BagShapes =
    [
        new("M40 28L30 8L50 16L68 6L61 28Z", "#7C8798", "#4A5262"), new("M40 28H61Q92 52 88 76Q86 94 50 94Q14 94 12 76Q10 52 40 28Z", "#6C7788", "#2C3240"),
        new("M38 24H63V33H38Z", Gold, DeepGold), new("M42 42Q30 56 28 72M60 42Q66 52 66 62", "#A8B4C4", IsLine: true),
    ];

    /// <summary>
    /// Static fields are set in the order they are written, so this has to stay below BottleShapes,
    /// or it would pass on null.
    /// </summary>
    public static readonly Sprite Bottle = Drawn.Picture("bottle", BottleShapes);

    public static readonly Sprite TrashKing = Drawn.Picture("trash king",
        new("M36 34H64Q94 54 90 78Q88 95 50 95Q12 95 10 78Q6 54 36 34Z", "#7C8A6C", "#343C30"), new("M30 36L24 8L39 20L50 4L61 20L76 8L70 36Z", Gold, DeepGold),
        new("M26 54L45 61L40 69L28 66ZM74 54L55 61L60 69L72 66Z", "#F4FF70", "#C8E020"), new("M32 82L41 77L50 83L59 77L68 82", "#FFFFFF", IsLine: true));

    /// <summary>
    /// Two half circles make the disc: from 19 to 81 is 62, twice the radius of 31. It comes after
    /// the ribbons and hides their lower ends.
    /// </summary>
    public static readonly Sprite Medal = Drawn.Picture("medal",
        new("M20 4H42L58 42L42 50ZM80 4H58L42 42L58 50Z", "#FF7A86", "#C01848"), new("M19 64A31 31 0 1 0 81 64A31 31 0 1 0 19 64Z", Gold, DeepGold),
        new("M32 76Q42 68 48 56Q54 46 66 44Q60 60 68 76Z", "#FFFFFF", "#FFE9B0"));

    public static readonly Sprite Pass = Drawn.Picture("pass", new("M4 24H96V42Q87 43 87 51T96 60V78H4V60Q13 59 13 51T4 42Z", Gold, DeepGold),
        new("M30 66L26 38L40 49L50 33L60 49L74 38L70 66Z", "#C060FF", "#6A2CC4"), new("M19 30V36M19 66V72M81 30V36M81 66V72", "#FFFFFF", IsLine: true));

    /// <summary>
    /// In the water's edge each T mirrors the control point before it, so crests and troughs
    /// alternate: 16 74 leads to 38 94, then 62 74 and 84 94.
    /// </summary>
    public static readonly Sprite Invader = Drawn.Picture("invader",
        new("M8 84Q30 72 42 44Q54 16 86 8Q68 44 88 84Z", "#FF7A66", "#A81430"), new("M46 54L72 46L66 62L54 64Z", "#FFF8A0", "#FFC21C"),
        new("M4 84Q16 74 27 84T50 84T73 84T96 84V94H4Z", "#86DCFF", "#2387E2"));

    public static readonly Sprite Jaws = Drawn.Picture("jaws",
        new("M6 52Q8 8 50 6Q92 8 94 52Q90 94 50 95Q10 94 6 52Z", "#8FB4D4", "#3E668E"),
        new("M17 54Q20 26 50 24Q80 26 83 54Q78 85 50 85Q22 85 17 54Z", "#5A0C20", "#D8384C"),
        new("M19 46L29 54L30 33L40 48L44 25L50 45L56 25L60 48L70 33L71 54L81 46Q74 24 50 23Q26 24 19 46Z", "#FFFFFF", "#E4ECF4"),
        new("M22 68L33 63L35 78L44 67L50 83L56 67L65 78L67 63L78 68Q70 86 50 86Q30 86 22 68Z", "#FFFFFF", "#E4ECF4"));

    public static readonly Sprite Target = Drawn.Picture("target",
        new("M8 50A42 42 0 1 0 92 50A42 42 0 1 0 8 50Z", "#FF8A70", "#C8281E"), new("M19 50A31 31 0 1 0 81 50A31 31 0 1 0 19 50Z", "#FFFFFF", "#F4E2C4"),
        new("M29 67Q40 60 46 46Q53 32 67 29Q59 48 69 67Z", "#6A5AA8", "#2C2260"), new("M50 2V22M50 78V98M2 50H22M78 50H98", Ink, IsLine: true));

    public static readonly Sprite Streak = Drawn.Picture("streak",
        new("M50 96Q12 92 14 56Q16 40 28 28Q28 42 36 44Q34 18 58 3Q54 24 68 36Q74 32 74 22Q90 42 87 62Q84 93 50 96Z", "#FFD040", "#E8381C"),
        new("M22 80Q30 74 33 64Q36 58 42 57L42 80ZM38 82Q48 72 52 58Q56 48 64 47Q60 66 64 82ZM62 80Q68 74 71 66Q73 62 79 61L77 80Z", "#FFFFFF", "#FFEEC0"));

    /// <summary>
    /// The type is spelled out because a lone argument could also stand for the whole list of
    /// shapes, and a bare new(...) would be matched against that list.
    /// </summary>
    public static readonly Sprite Scratch = Drawn.Picture("scratch",
        new Shape("M10 20L20 10L50 40L80 10L90 20L60 50L90 80L80 90L50 60L20 90L10 80L40 50Z", "#FF6A56", "#D01818"));

    public static readonly Sprite Arrow = Drawn.Picture("gauge arrow", new Shape("M6 50L54 12V34H94V66H54V88Z", Gold, DeepGold));

    /// <summary>
    /// Reading Invader makes sure the static fields are initialised, so the sprite exists by the
    /// time its name is registered.
    /// </summary>
    [Registers]
    private static void Register() => Sprites.Register("Textures/IconSuperShark", Invader);
}
