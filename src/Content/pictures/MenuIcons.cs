/*
 * Builds each menu picture once, when the class is initialised, by handing Drawn.Picture a name
 * and a list of shapes. The shapes are SVG outlines on a field of 100 by 100 units with y
 * downwards, listed from back to front, so their order decides what covers what. Many take their
 * colours from the shared constants, so changing one constant recolours several pictures.
 */
namespace SharkTide.Content.pictures;

/// <summary>The pictures on the buttons of the main menu.</summary>
internal static class MenuIcons
{
    private const string Gold = "#FFE68A", DeepGold = "#F0A01C", Paper = "#FFFDF2", OldPaper = "#F0DDB0", Red = "#FF7A66",
        DeepRed = "#D42C2C", Wood = "#D08E4C", DeepWood = "#84491A", Steel = "#FFFFFF", DeepSteel = "#A6BED6", Ink = "#27517F";

    public static readonly Sprite Equip = Drawn.Picture("equip",
        new("M26 66L20 18Q50 6 80 18L74 66Z", "#7C5CE0", "#38248C"), new("M24 50Q50 60 76 50L74 68H26Z", Red, DeepRed),
        new("M4 68Q14 60 26 66Q50 74 74 66Q86 60 96 68Q92 90 50 90Q8 90 4 68Z", "#6A4CD0", "#2C1C74"),
        new("M42 53H58V70H42Z", Gold, DeepGold), new("M32 24L34 42", "#B9A6FF", IsLine: true));

    /// <summary>
    /// The ticks and the lines of text are open paths marked IsLine: filled, a straight stretch
    /// such as M49 42H70 would have no area.
    /// </summary>
    public static readonly Sprite Missions = Drawn.Picture("missions",
        new("M16 14H84V94H16Z", Wood, DeepWood), new("M23 22H77V87H23Z", Paper, OldPaper), new("M36 6H64V26H36Z", Steel, DeepSteel),
        new("M29 42L34 47L42 36M29 60L34 65L42 54", "#2DAA2E", IsLine: true), new("M49 42H70M49 60H70M31 77H70", Ink, IsLine: true));

    public static readonly Sprite Trophy = Drawn.Picture("trophy",
        new("M28 20H8Q8 52 36 54L34 46Q18 42 17 28H28ZM72 20H92Q92 52 64 54L66 46Q82 42 83 28H72Z", Gold, DeepGold),
        new("M26 10H74Q76 56 56 62V74H44V62Q24 56 26 10Z", Gold, DeepGold), new("M30 74H70V92H30Z", Wood, DeepWood),
        new("M50 20L54 30L64 31L56 38L59 48L50 42L41 48L44 38L36 31L46 30Z", Paper));

    public static readonly Sprite Calendar = Drawn.Picture("calendar",
        new("M12 18H88V90H12Z", Paper, OldPaper), new("M12 18H88V38H12Z", Red, DeepRed),
        new("M26 8H34V27H26ZM66 8H74V27H66Z", Steel, DeepSteel), new("M26 80C42 76 46 52 68 45C62 58 64 70 74 80Z", "#5CC0FF", "#1C6AD0"));

    /// <summary>
    /// The second blade mirrors the first, with 100 - x for x: the corner 72 62 becomes 28 62.
    /// Grips and guards pair up the same way, so a change to one side needs its twin.
    /// </summary>
    public static readonly Sprite Duel = Drawn.Picture("duel",
        new("M8 8L26 12L72 62L62 72L12 26Z", Steel, DeepSteel), new("M92 8L74 12L28 62L38 72L88 26Z", Steel, DeepSteel),
        new("M70 76L76 70L94 86L86 94ZM30 76L24 70L6 86L14 94Z", Wood, DeepWood),
        new("M54 78L78 54L84 60L60 84ZM46 78L22 54L16 60L40 84Z", Gold, DeepGold));

    /// <summary>
    /// T carries a curve on with its control point mirrored: 42 4 about 58 16 gives 74 28, so the
    /// cloth's upper edge rises and then dips. The pole comes later and covers the cloth from x =
    /// 24 to 25.
    /// </summary>
    public static readonly Sprite Flag = Drawn.Picture("flag",
        new("M24 14Q42 4 58 16T92 16L82 36L92 56Q74 66 58 54T24 56Z", Red, DeepRed), new("M16 8H25V94H16Z", Gold, DeepGold),
        new("M36 46C46 43 48 28 62 24C58 32 60 41 66 46Z", Paper));

    public static readonly Sprite Home = Drawn.Picture("home",
        new("M20 46H80V90H20Z", Paper, OldPaper), new("M66 12H78V36H66Z", Wood, DeepWood), new("M4 52L50 8L96 52Z", Red, DeepRed),
        new("M39 90V70A11 11 0 0 1 61 70V90Z", Wood, DeepWood), new("M50 28A8 8 0 1 0 50.1 28Z", "#C8F4FF", "#4CB4F0"));

    /// <summary>
    /// An SVG arc that ends where it starts draws nothing, so each circle ends 0.1 beside its start
    /// and Z closes it. From 50 8 with radius 42 the middle is 50 50, and the inner disc, from 18
    /// with radius 32, shares it.
    /// </summary>
    public static readonly Sprite Compass = Drawn.Picture("compass",
        new("M50 8A42 42 0 1 0 50.1 8Z", Gold, DeepGold), new("M50 18A32 32 0 1 0 50.1 18Z", Paper, OldPaper),
        new("M72 28L57 57L43 43Z", Red, DeepRed), new("M28 72L43 43L57 57Z", "#5CC0FF", "#1C6AD0"), new("M50 46A4 4 0 1 0 50.1 46Z", Gold));

    public static readonly Sprite Mug = Drawn.Picture("mug",
        new("M66 38H92V76H66V67H83V47H66Z", Steel, DeepSteel), new("M16 30H70V92H16Z", Gold, DeepGold),
        new("M12 36Q4 16 24 16Q32 2 48 12Q68 4 72 22Q80 38 60 38Q54 50 46 38Z", Steel, "#DCEBF6"),
        new("M29 52V80M43 56V80M57 52V80", "#FFF4C0", IsLine: true));

    public static readonly Sprite Card = Drawn.Picture("card",
        new("M6 22H94V80H6Z", "#C98CFF", "#6A2AC8"), new("M28 62L24 34L39 45L50 30L61 45L76 34L72 62Z", Gold, DeepGold),
        new("M28 71H72", Gold, IsLine: true));

    public static readonly Sprite Horn = Drawn.Picture("horn",
        new("M24 60H40L46 90H32Z", Wood, DeepWood), new("M26 36L78 12V84L26 62Z", Paper, DeepSteel), new("M8 36H28V62H8Z", Red, DeepRed),
        new("M78 10Q102 48 78 86Q66 48 78 10Z", Red, DeepRed));

    public static readonly Sprite Palette = Drawn.Picture("palette",
        new("M50 8C82 8 100 34 92 56C86 70 66 56 62 70C60 80 70 92 48 92C22 92 6 72 6 50C6 26 26 8 50 8Z", Paper, OldPaper),
        new("M28 48A9 9 0 1 0 28.1 48Z", Red, DeepRed), new("M38 22A9 9 0 1 0 38.1 22Z", Gold, DeepGold),
        new("M68 24A9 9 0 1 0 68.1 24Z", "#5CC0FF", "#1C6AD0"));

    /// <summary>
    /// The gold arrow's lower edge is at 32 in the middle and the blue tip at 44, so 12 units stay
    /// clear between them.
    /// </summary>
    public static readonly Sprite Evolve = Drawn.Picture("evolve",
        new("M50 44L86 72V94L50 68L14 94V72Z", "#9BEBFF", "#2C8CF0"), new("M50 6L86 36V58L50 32L14 58V36Z", Gold, DeepGold));
}
