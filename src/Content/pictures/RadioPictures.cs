/*
 * Paints the parts of a wireless set as four separate sprites: case, dial, aerial and badge. The
 * case draws its own loudspeaker and knobs through the two helpers, which work around an origin at
 * their centre. Dial, aerial and badge have their own coordinates, so whoever puts the set
 * together has to place them.
 */
namespace SharkTide.Content.pictures;

/// <summary>An old wireless set: a wooden case, a cloth over the loudspeaker, a lit dial and knobs.</summary>
internal static class RadioPictures
{
    private const string Brass = "#FFE9A0", DeepBrass = "#B67A22";

    public static readonly Sprite Case = Easel.Picture("radio case", 1760, 830, static easel =>
    {
        // Painted before the body, which ends at y 800 and so hides the upper 20 of each foot.
        foreach (var x in (float[])[130, 1470]) easel.Box(x, 780, 160, 46, 16, "#4A2410", "#2A1408", outline: 4);
        var body = "M20 150Q20 10 170 10H1590Q1740 10 1740 150V750Q1740 800 1690 800H70Q20 800 20 750Z";
        easel.Shape(body, "#D9743C", "#8A3418", outline: 6);
        easel.Inside(body, static wood => wood.Grain(0, 10, 1760, 790, 46, "#2A3A1000"));
        easel.Line("M40 150Q40 26 170 26H1590Q1720 26 1720 150", "#70FFE0B0", 7);
        easel.Box(452, 44, 1252, 730, 60, "#FFF3D2", "#E6C88E", outline: 4);
        easel.Line(Easel.Rounded(464, 56, 1228, 706, 50), "#C89A4A", 3);
        easel.At(240, 232, 1, Loudspeaker);
        foreach (var (x, turn) in ((float, float)[])[(150, -0.7f), (330, 0.5f)]) easel.At(x, 712, 1, knob => Knob(knob, turn));
    }, bleed: 4);

    public static readonly Sprite Dial = Easel.Picture("radio dial", 1160, 92, static easel =>
    {
        easel.Box(0, 0, 1160, 92, 44, Brass, DeepBrass, outline: 3);
        easel.Box(9, 9, 1142, 74, 36, "#FFB53C", "#FFEFAE", outline: 2);
        // Fifty-one marks run from x 80 to 1080, which leaves 80 free at either end. Each fifth is
        // 22 long and the others 10. A pointer that should agree with the scale must use this same
        // span of 1000.
        for (var i = 0; i <= 50; i++)
            easel.Rule(80 + i * 20, 76, 80 + i * 20, i % 5 == 0 ? 54 : 66, "#6A3410", i % 5 == 0 ? 4 : 2);
    }, bleed: 4);

    public static readonly Sprite Aerial = Easel.Picture("radio aerial", 330, 130, static easel =>
    {
        // Dark 16 under light 9 leaves an edge of 3.5 on each side. The foot is painted afterwards
        // and hides the lower end.
        foreach (var (colour, width) in ((string, float)[])[("#2A1408", 16), ("#DCE8F2", 9)])
            easel.Line("M40 120L250 30", colour, width);
        easel.Disc(250, 30, 14, "#FF8A70", "#C82820", outline: 4);
        easel.Shape("M0 130Q0 92 40 92T80 130Z", Brass, DeepBrass, outline: 4);
        easel.Line("M278 12Q290 30 278 48M298 2Q316 30 298 58", "#FFE68A", 6);
    }, bleed: 6);

    /// <summary>The fin in the middle of the loudspeaker.</summary>
    public static readonly Sprite Badge = Easel.Picture("radio badge", 120, 120, static easel =>
    {
        easel.Disc(60, 60, 54, Brass, DeepBrass, outline: 4);
        easel.Disc(60, 60, 42, "#5CC0FF", "#1C5AB8", outline: 2);
        easel.Shape("M32 78C50 74 54 44 78 34C72 50 74 66 88 78Z", "#FFFFFF", "#CFE6F8");
    });

    private static void Loudspeaker(Easel easel)
    {
        easel.Disc(0, 0, 182, Brass, DeepBrass, outline: 5);
        easel.Disc(0, 0, 162, "#6A4A2A", "#3E2812", outline: 3);
        // Threads and bars reach out to 170 and are cut to the circle of 162, so none of them
        // needs its own length.
        easel.Inside(Easel.Circle(0, 0, 162), static cloth =>
        {
            for (var i = -162; i <= 162; i += 9) cloth.Line(Easel.Path($"M{i} -170V170M-170 {i}H170"), "#40E8C890", 2);
            for (var y = -120; y <= 120; y += 48) cloth.Box(-170, y - 8, 340, 16, 6, Brass, DeepBrass, outline: 2);
        });
    }

    private static void Knob(Easel easel, float turn)
    {
        // Sine for x and minus cosine for y make 0 point straight up and positive angles turn
        // clockwise. Nine dots go from -2.2 to 2.2 radians and leave a gap at the foot; the red
        // mark uses the same angle, so a turn should stay within that range.
        for (var i = -4; i <= 4; i++) easel.Disc(68 * MathF.Sin(i * 0.55f), -68 * MathF.Cos(i * 0.55f), 3.5f, Brass);
        easel.Disc(0, 4, 52, "#E9D7AE", "#9A7A48", outline: 4);
        easel.Disc(0, 0, 40, "#FFFDF2", "#E6D2A4", outline: 1.5f);
        easel.Rule(12 * MathF.Sin(turn), -12 * MathF.Cos(turn), 32 * MathF.Sin(turn), -32 * MathF.Cos(turn), "#C82820", 8);
    }
}
