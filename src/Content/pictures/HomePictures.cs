/*
 * Paints the cabin backdrop and four button icons as static sprites. The icons are lists of paths
 * in a box about 100 units wide. The cabin is laid on a 1920 by 1080 easel from back to front:
 * boards, portholes, floor, and last a darkening towards the edges, so a step that moves up may be
 * hidden by those after it. Planks covers that whole area and takes its colours from the caller.
 */
namespace SharkTide.Content.pictures;

/// <summary>The cabin of a sunken ship in which the sharks live, and the small pictures of its buttons.</summary>
internal static class HomePictures
{
    private const string Gold = "#FFE68A", DeepGold = "#F0A01C", Steel = "#FFFFFF", DeepSteel = "#A6BED6", Paper = "#FFFDF2";
    private const string Shark =
        "M0 22Q20 4 52 8L62 -12L72 10Q92 14 104 20L122 2L117 24L124 42L102 28Q80 36 60 35L54 48L46 35Q16 34 0 22Z";

    /// <summary>
    /// The circles begin and end 0.1 apart, because an arc that ends where it starts is not drawn
    /// at all; the Z closes the gap. The one at "M32 40" has a radius of 19 and so its middle at
    /// (32, 59).
    /// </summary>
    public static readonly Sprite Radio = Drawn.Picture("radio",
        new("M28 34L72 4L75 9L40 34Z", Steel, DeepSteel), new("M6 42Q6 30 18 30H82Q94 30 94 42V88H6Z", "#F08A5A", "#B03A22"),
        new("M32 40A19 19 0 1 0 32.1 40Z", Paper, "#F0DDB0"), new("M22 52H42M19 59H45M22 66H42", "#84491A", IsLine: true),
        new("M58 40H86V56H58Z", Gold, DeepGold), new("M72 63A8 8 0 1 0 72.1 63Z", Paper, DeepSteel));

    public static readonly Sprite Video = Drawn.Picture("video",
        new("M8 30Q8 18 20 18H80Q92 18 92 30V70Q92 82 80 82H20Q8 82 8 70Z", Steel, "#DCEBF6"),
        new("M39 33L68 50L39 67Z", "#FF7A66", "#D42C2C"));

    /// <summary>
    /// The second arrow is the first one turned half round about (50, 50): the corner (86, 9)
    /// becomes (14, 91). Change both together.
    /// </summary>
    public static readonly Sprite Refresh = Drawn.Picture("refresh",
        new("M10 46A41 41 0 0 1 76 19L86 9V44H51L64 31A24 24 0 0 0 27 46Z", Steel, "#DCEBF6"),
        new("M90 54A41 41 0 0 1 24 81L14 91V56H49L36 69A24 24 0 0 0 73 54Z", Steel, "#DCEBF6"));

    /// <summary>
    /// The left leg of the shackle runs down to 48, behind the top of the body at 46, while the
    /// right one stops at 38. That gap of 8 is what shows the lock as open.
    /// </summary>
    public static readonly Sprite Unlocked = Drawn.Picture("unlocked",
        new("M46 48V28A22 22 0 0 1 90 28V38H79V28A11 11 0 0 0 57 28V48Z", Steel, DeepSteel),
        new("M10 46H72V92H10Z", "#E4EDF5", "#93A7BA"),
        new("M41 62V77", "#27517F", IsLine: true));

    public static readonly Sprite Cabin = Easel.Picture("cabin", 1920, 1080, static easel =>
    {
        Planks(easel, "#1F7086", "#175A74", "#0A2E44");
        // The place across serves as the seed too, so the first shark can stand differently in the
        // four windows.
        foreach (var x in (float[])[150, 690, 1230, 1770]) easel.At(x, 300, 1, porthole => Porthole(porthole, (int)x));
        // The floor covers the boards from 850 down to the lower edge, 850 + 230 = 1080.
        easel.Box(0, 850, 1920, 230, 0, "#7A4A24", "#3E2210", outline: 4);
        easel.Grain(0, 860, 1920, 200, 14, "#30200A00");
        easel.Glow(960, 480, 1200, "#00041828", "#90041828");
    });

    /// <summary>A wall of boards with their nails.</summary>
    public static void Planks(Easel easel, string light, string dark, string gap)
    {
        // Ten rows of 108 fill the height of 1080 exactly.
        const int height = 108, length = 640;
        easel.Box(0, 0, 1920, 1080, 0, gap);
        for (var row = 0; row < 10; row++)
        {
            // Moves the joints of each row 250 further left. The remainder keeps the minus sign,
            // so a row starts at or left of the edge and leaves no hole there: rows 0 to 3 start
            // at 0, -250, -500 and -110.
            for (var x = -row * 250 % length; x < 1920; x += length)
            {
                // Set in by 2 on each side, so that 4 of the gap colour painted beneath shows
                // between neighbouring boards.
                easel.Box(x + 2, row * height + 2, length - 4, height - 4, 6, light, dark);
                foreach (var y in (int[])[28, 80]) easel.Disc(x + 24, row * height + y, 5, gap);
            }
            easel.Grain(0, row * height + 12, 1920, height - 24, 4, "#22000000");
        }
    }

    /// <summary>A round window, with sharks swimming by.</summary>
    private static void Porthole(Easel easel, int seed)
    {
        easel.Disc(0, 0, 132, "#F2CF78", "#9A6420", outline: 5);
        easel.Disc(0, 0, 102, "#8CF0FA", "#1C7CCC", outline: 4);
        // Clipped to the same radius as the glass, so that a shark passing the edge does not swim
        // over the brass ring.
        easel.Inside(Easel.Circle(0, 0, 102), sea =>
        {
            sea.At(-80 + 40 * Easel.Noise(seed), -30, 1, static shark => shark.Shape(Shark, "#90124A80"));
            sea.At(70, 40, -0.5f, static shark => shark.Shape(Shark, "#60124A80"));
            sea.Line("M-70 -30Q-60 -66 -24 -76", "#90FFFFFF", 10);
        });
        // Eight nails, 45 degrees apart, at a radius of 118, about the middle of the brass between
        // 102 and 132.
        for (var i = 0; i < 8; i++)
            easel.Disc(118 * MathF.Cos(i * MathF.Tau / 8), 118 * MathF.Sin(i * MathF.Tau / 8), 6, "#FFF2C0", "#7A4A14");
    }
}
