/*
 * Holds ready-made sprites for messages, rewards and accounts in static fields that are filled
 * once, when the type is initialised. Drawn.Picture makes them from a name and a list of shapes
 * whose paths lie in a square of 100, with one or two colours to a shape. The shapes are listed
 * from back to front, so changing their order changes what hides what. Recharge is the exception:
 * it is built as a sprite of 80 by 80 with a painter of its own, which shrinks the same kind of
 * paths to fit.
 */
namespace SharkTide.Content.pictures;

/// <summary>The pictures of the edition's messages and rewards.</summary>
internal static class EditionPictures
{
    /// <summary>
    /// Constants are put in at compile time, so the order in which the static fields below are
    /// filled does not matter to them.
    /// </summary>
    private const string Ink = "#0C264E", White = "#FFFFFF";

    /// <summary>A life belt.</summary>
    public static readonly Sprite Fault = Drawn.Picture("fault",
        new("M50 8A42 42 0 1 1 49.9 8ZM50 29A21 21 0 1 0 50.1 29Z", White, "#C9DCEC"),
        new("M34 11.2A42 42 0 0 1 66 11.2L58 30.6A21 21 0 0 0 42 30.6ZM88.8 34A42 42 0 0 1 88.8 66L69.4 58A21 21 0 0 0 69.4 42Z"
            + "M66 88.8A42 42 0 0 1 34 88.8L42 69.4A21 21 0 0 0 58 69.4ZM11.2 66A42 42 0 0 1 11.2 34L30.6 42A21 21 0 0 0 30.6 58Z",
            "#FF8A6E", "#DE2F2A"));

    /// <summary>A plug that has left its socket.</summary>
    public static readonly Sprite Interrupt = Drawn.Picture("interrupt",
        new("M3 51H14V59H3ZM86 51H97V59H86Z", "#8FA6BC", "#55697F"), new("M36 42H49V48H36ZM36 62H49V68H36Z", White, "#B5C4D4"),
        new("M38 33V77H28A18 22 0 0 1 28 33Z", "#FFD05A", "#F7781C"), new("M62 33V77H72A18 22 0 0 0 72 33Z", "#86DCFF", "#2387E2"),
        new("M55 5L43 20H50L46 31L59 15H52Z", "#FFF6A0", "#FFAE12"));

    /// <summary>A lonely island.</summary>
    public static readonly Sprite Insular = Drawn.Picture("insular",
        new("M44 68Q43 46 52 28L58 30Q52 48 55 68Z", "#C98340", "#7A4316"),
        new("M55 28Q36 22 22 40Q24 14 52 20Q44 8 32 9Q52 -1 58 19Q70 3 86 13Q70 13 64 22Q88 20 88 44Q76 28 55 28Z", "#A5EE72", "#2A9A38"),
        new("M16 80Q26 61 50 61Q74 61 84 80Z", "#FFEFB0", "#EDB24E"),
        new("M5 79Q14 72 23 79Q32 86 41 79Q50 72 59 79Q68 86 77 79Q86 72 95 79Q92 93 74 93H26Q8 93 5 79Z", "#8CE6FF", "#1C86E0"));

    /// <summary>A card with a face on it.</summary>
    public static readonly Sprite Autonym = Drawn.Picture("autonym",
        new("M14 22H86Q94 22 94 30V72Q94 80 86 80H14Q6 80 6 72V30Q6 22 14 22Z", White, "#CFE4F5"),
        new("M32 33A9 9 0 1 1 31.9 33ZM16 70Q17 53 32 53Q47 53 48 70Z", "#86DCFF", "#2387E2"),
        new("M57 39H84M57 51H84M57 63H74", "#5C7C9E", IsLine: true));

    /// <summary>
    /// The red bar comes second to lie across the waves. The dot's arc ends at 49.9 and not at its
    /// start, 50, because an SVG arc with equal ends is left out; Z closes the gap.
    /// </summary>
    public static readonly Sprite NetNotReachable = Drawn.Picture("no network",
        new("M6 36Q50 0 94 36L84 48Q50 20 16 48ZM24 56Q50 34 76 56L66 68Q50 54 34 68ZM50 70A9 9 0 1 1 49.9 70Z", White, "#B9D8F0"),
        new("M14 16L22 9L88 82L80 89Z", "#FF9A86", "#E2382F"));

    /// <summary>
    /// The mark must follow the triangle or it would be hidden. Its bar ends at 62 and its dot
    /// spans 67 to 79, clear of the triangle's foot at 88.
    /// </summary>
    public static readonly Sprite Warning = Drawn.Picture("warning",
        new("M44 12Q50 3 56 12L93 78Q97 88 86 88H14Q3 88 7 78Z", "#FFF3A0", "#FFB31C"),
        new("M44 32H56L54 62H46ZM50 67A6 6 0 1 1 49.9 67Z", Ink));

    /// <summary>What matches are played for.</summary>
    public static readonly Sprite Pearl = Drawn.Picture("pearl",
        new("M50 10A40 40 0 1 1 49.9 10Z", "#FFDDF4", "#9C62DC"), new("M22 64Q50 84 80 60Q72 85 48 85Q30 84 22 64Z", "#FFB8E4", "#9FF0FF") { IsFlat = true },
        new("M26 38C26 26 38 19 48 22C54 28 44 34 38 42C34 47 26 45 26 38ZM57 25A4 4 0 1 0 65 25A4 4 0 1 0 57 25Z", White) { IsFlat = true });

    /// <summary>
    /// The arrow is drawn second and covers the tip of the rising curve, which ends at 60, 30.
    /// </summary>
    public static readonly Sprite LevelUp = Drawn.Picture("level up",
        new("M5 88C24 84 30 40 60 30C53 48 56 72 72 88Z", "#C9EEFF", "#3E86C8"),
        new("M75 6L96 32H84V58H66V32H54Z", "#B6F57C", "#2DAA2E"));

    /// <summary>A crown over a heap of gems, at the size at which the menu shows it.</summary>
    public static readonly Sprite Recharge = new("recharge", 80, 80, static (canvas, _) =>
    {
        // Has to come before the painting: it turns the square of 100 into the sprite's 80, so the
        // lowest gem point at 95 lands at 76.
        canvas.Scale(0.8f);
        Drawn.Paint(canvas,
        [
            new("M28 56H72L86 70L50 95L14 70Z", "#FFB6F4", "#B032D8"), new("M16 70H84M38 57L34 70L50 93L66 70L62 57", "#FFE4FB", IsLine: true),
            new("M22 50L14 14L35 30L50 6L65 30L86 14L78 50Z", "#FFF3A0", "#FFA414"),
        ]);
    })
    { Bleed = 4, IsScalable = true };

    /// <summary>
    /// A sole shape names its type, since a bare new(...) would be matched against the whole
    /// parameter array and not compile.
    /// </summary>
    public static readonly Sprite Share = Drawn.Picture("share",
        new Shape("M56 14L92 45L56 76V58Q26 56 10 84Q12 36 56 32Z", White, "#B9D8F0"));

    /// <summary>An account of any kind.</summary>
    public static readonly Sprite Account = Drawn.Picture("account",
        new Shape("M50 10A20 20 0 1 1 49.9 10ZM14 88Q15 55 50 55Q85 55 86 88Z", White, "#B9D8F0"));
}
