/*
 * Turns lists of SVG shapes into one sprite per power through Drawn.Picture, when the class is
 * initialised. The shapes lie on a field of 100 by 100 units and go from back to front, so eyes
 * and teeth come after the body they lie on. Full circles are written as an arc ending 0.1 beside
 * its start, since SVG leaves out an arc between equal points.
 */
namespace SharkTide.Content.pictures;

/// <summary>The pictures on the buttons of the powers.</summary>
internal static class PowerIcons
{
    private const string White = "#FFFFFF", Ink = "#14284E", Ivory = "#DCE8F4";

    public static readonly Sprite Portal = Drawn.Picture("power portal",
        new("M50 6A32 44 0 1 0 50.1 6Z", "#E2C8FF", "#7A3CE8"), new("M50 17A22 33 0 1 0 50.1 17Z", "#40189C", "#150848"),
        new("M50 50Q57 47 55 57Q49 67 41 56Q36 39 50 32Q65 33 65 52Q63 72 48 75", "#8CF0FF", IsLine: true));

    /// <summary>
    /// Both circles have their middle at 22 51, which is 32 plus radius 19 and 40 plus radius 11.
    /// They come after the beam and cover its blunt start at x = 26.
    /// </summary>
    public static readonly Sprite Breath = Drawn.Picture("power breath",
        new("M26 46L96 20L86 38L98 50L86 62L96 80L26 56Z", "#B4F4FF", "#2C8CFF"), new("M28 49L88 42V58L28 53Z", White),
        new("M22 32A19 19 0 1 0 22.1 32Z", "#B4F4FF", "#2C8CFF"), new("M22 40A11 11 0 1 0 22.1 40Z", White));

    public static readonly Sprite Void = Drawn.Picture("power void",
        new("M50 8A42 42 0 1 0 50.1 8Z", "#D48CFF", "#6A24C0"), new("M50 19A31 31 0 1 0 50.1 19Z", "#220A48", "#08021C"),
        new("M26 31L36 44L38 22L50 40L62 22L64 44L74 31Q50 8 26 31Z", White, Ivory),
        new("M26 69L36 57L38 78L50 61L62 78L64 57L74 69Q50 92 26 69Z", White, Ivory));

    public static readonly Sprite Whip = Drawn.Picture("power whip",
        new("M14 92Q10 58 40 48Q68 40 64 26Q58 16 48 24Q44 30 52 34Q36 38 36 22Q42 4 64 8Q88 16 82 42Q76 60 54 68Q42 74 46 92Z", "#FF9C7C", "#C8304C"),
        new("M33 78A5 5 0 1 0 33.1 78ZM42 60A4.5 4.5 0 1 0 42.1 60ZM60 51A4 4 0 1 0 60.1 51ZM73 36A3.5 3.5 0 1 0 73.1 36Z", "#FFF0DC"));

    /// <summary>
    /// The ends of each upper arc, such as 7 34 and 50 26, are 43.7 units apart, just under twice
    /// the radius of 22. Beyond 44, SVG would enlarge the radius to fit and the lobes would change
    /// shape.
    /// </summary>
    public static readonly Sprite HeartBeat = Drawn.Picture("power heart",
        new("M50 90C20 66 7 52 7 34A22 22 0 0 1 50 26A22 22 0 0 1 93 34C93 52 80 66 50 90Z", "#FF8C8C", "#D81C44"),
        new("M16 50H34L41 33L52 68L60 43L65 50H84", White, IsLine: true));

    public static readonly Sprite Ghost = Drawn.Picture("power ghost",
        new("M40 26Q46 6 64 4Q58 16 62 26Z", "#D8FFF6", "#7CE0D8"),
        new("M16 92V54A34 34 0 0 1 84 54V92L72 82L61 93L50 82L39 93L28 82Z", White, "#7CE0D8"),
        new("M30 42L45 50Q36 60 30 42ZM70 42L55 50Q64 60 70 42ZM32 62L41 67L45 63L50 68L55 63L59 67L68 62Q50 86 32 62Z", Ink));

    /// <summary>
    /// The waves are symmetric about y = 50, with pairs such as 30 and 70 or 24 and 76, so move
    /// both ends together.
    /// </summary>
    public static readonly Sprite Scream = Drawn.Picture("power scream",
        new("M18 37A13 13 0 1 0 18.1 37Z", White, "#9CD0FF"), new("M34 30Q54 50 34 70L42 76Q66 50 42 24Z", White, "#7CBCFF"),
        new("M52 19Q80 50 52 81L60 87Q92 50 60 13Z", "#E0F2FF", "#58A0FF"), new("M72 10Q104 50 72 90L78 94Q114 50 78 6Z", "#C0E4FF", "#3C84F0"));

    /// <summary>
    /// The face is symmetric about x = 50: points pair up as x and 100 - x, such as 14 and 86. The
    /// fangs come last, so that they lie over the mouth.
    /// </summary>
    public static readonly Sprite Roar = Drawn.Picture("power roar",
        new("M14 34L12 8L36 18Q50 14 64 18L88 8L86 34Q98 62 74 86Q50 102 26 86Q2 62 14 34Z", "#FFC84C", "#F07818"),
        new("M44 17H56L50 34ZM10 48L26 54L10 59ZM90 48L74 54L90 59ZM24 32L43 41Q30 48 24 32ZM76 32L57 41Q70 48 76 32Z", Ink),
        new("M31 56Q50 47 69 56Q72 88 50 88Q28 88 31 56Z", "#5C0C1C", "#C02C3C"),
        new("M32 56L38 72L43 53ZM68 56L62 72L57 53ZM39 85L43 75L47 88ZM61 85L57 75L53 88Z", White));

    public static readonly Sprite Toxic = Drawn.Picture("power toxic",
        new("M24 80A19 19 0 0 1 16 44A20 20 0 0 1 42 20A22 22 0 0 1 80 36A23 23 0 0 1 74 80Q50 94 24 80Z", "#D0FF6C", "#3CA02C"),
        new("M40 64Q30 58 31 48A19 18 0 0 1 69 48Q70 58 60 64V74H40Z", White, Ivory),
        new("M42 44A5.5 5.5 0 1 0 42.1 44ZM58 44A5.5 5.5 0 1 0 58.1 44ZM50 56L53 62H47Z", Ink));
}
