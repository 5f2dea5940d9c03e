/*
 * Draws six pictures from outlines in SVG path notation, each shape with its colours. The shapes
 * of a picture stand from back to front, so a detail has to come after the body it lies on. The
 * sprites are made once, when the class is first used; All only wraps them in a new array at each
 * read, in an order that has to be kept.
 */
namespace SharkTide.Content.pictures;

/// <summary>Things from the sibling game, which is about dragons.</summary>
internal static class SiblingPictures
{
    private const string Fire = "#FFD24A", DeepFire = "#F2561C", Horn = "#FFFBE8", DeepHorn = "#E6C98A", Ink = "#3A1A12";
    private const string Flame = "M52 14C54 32 74 38 74 60A24 24 0 0 1 26 60C26 50 32 46 34 38C38 42 40 46 42 48C46 38 42 26 52 14Z";

    public static readonly Sprite Logo = Drawn.Picture("sibling logo",
        new("M50 4L92 16V52Q92 84 50 98Q8 84 8 52V16Z", "#7A3AB8", "#38186C"), new(Flame, Fire, DeepFire),
        new("M50 54C54 62 60 64 60 71A10 10 0 0 1 40 71C40 64 48 62 50 54Z", Horn, Fire));

    public static readonly Sprite Coin = Drawn.Picture("sibling coin",
        new("M30 6H70L96 34V66L70 94H30L4 66V34Z", "#FFE68A", "#E8981C"), new(Flame, "#F7A52A", "#C8620E"));

    public static readonly Sprite Gem = Drawn.Picture("sibling gem",
        new("M50 4L86 30V70L50 96L14 70V30Z", "#FF8A9A", "#B8143C"), new("M50 24L70 39V61L50 76L30 61V39Z", "#FFD0D6", "#F0506E"));

    /// <summary>
    /// The wing comes first so that the body covers its root. The eye is a circle whose arc ends at
    /// 74.1 instead of 74: an SVG arc with both ends on one point draws nothing.
    /// </summary>
    public static readonly Sprite Dragon = Drawn.Picture("sibling dragon",
        new("M44 58Q34 16 4 14Q14 26 8 40Q20 40 20 52Q30 50 34 66Z", Fire, DeepFire), new("M60 20L50 2L68 14Z", Horn, DeepHorn),
        new("M56 24Q60 10 76 14L96 24Q98 36 84 36L74 38Q84 60 72 80L76 94H62L58 86H48L46 94H34L36 82Q14 88 4 68Q20 76 32 66Q38 52 54 50Z",
            "#8CE05A", "#258C3A"),
        new("M72 42Q80 62 66 80Q58 62 72 42Z", Horn, Fire), new("M74 19A4 4 0 1 0 74.1 19Z", Ink));

    public static readonly Sprite Egg = Drawn.Picture("sibling egg",
        new("M50 4C72 4 86 40 86 62A36 32 0 0 1 14 62C14 40 28 4 50 4Z", Horn, "#F2B25A"),
        new("M15 56L27 46L38 57L50 46L62 57L73 46L85 56L85 70L73 60L62 71L50 60L38 71L27 60L15 70Z", "#FF8A4A", "#D8341C"),
        new("M40 20A6 6 0 1 0 40.1 20ZM61 27A4 4 0 1 0 61.1 27ZM50 77A5 5 0 1 0 50.1 77Z", "#B878F0", "#7A3AB8"));

    /// <summary>
    /// The body is an ellipse round (50, 56) and hides the inner ends of the wings and horns drawn
    /// before it. The mouth is an open curve, so it is a line and not a filled shape.
    /// </summary>
    public static readonly Sprite Pet = Drawn.Picture("sibling pet",
        new("M24 56Q10 34 2 40Q6 68 26 72ZM76 56Q90 34 98 40Q94 68 74 72Z", Fire, DeepFire),
        new("M30 32L26 8L44 24ZM70 32L74 8L56 24Z", Horn, DeepHorn), new("M50 20A34 36 0 1 0 50.1 20Z", "#D8A2FF", "#7A3AB8"),
        new("M37 44A6 7 0 1 0 37.1 44ZM63 44A6 7 0 1 0 63.1 44Z", Ink), new("M41 69Q50 77 59 69", Ink, IsLine: true));

    /// <summary>In the order of <see cref="Atlas.EEWSprite"/>.</summary>
    public static Sprite[] All => [Logo, Coin, Gem, Dragon, Egg, Pet];
}
