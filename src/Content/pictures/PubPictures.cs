/*
 * Paints the taproom and a blank poster, each as one Easel picture. Room works from the back wall
 * to the front: planks and lamplight, shelves, lantern, barrel and octopus, then the counter that
 * hides their lower ends, then the mugs and a last darkening of the edges. The helpers draw around
 * an origin of their own, and easel.At sets that origin and the scale. Bottles serve twice, on the
 * shelves and in the octopus's arm, and take their colours from the shared glass table.
 */
namespace SharkTide.Content.pictures;

/// <summary>The taproom: bottles, lanterns, the octopus behind his counter, and the posters on the wall.</summary>
internal static class PubPictures
{
    private const string Wood = "#B9763A", DeepWood = "#6E3A16", Skin = "#F58CB4", DeepSkin = "#B8408A";

    /// <summary>
    /// Stands before Room because static fields are filled in the order of the text, and Room's
    /// painting reads this table.
    /// </summary>
    private static readonly (string Light, string Dark)[] glass =
        [("#7BE08A", "#1C7A40"), ("#FFC45A", "#C0601A"), ("#7CD4FF", "#2064C0"), ("#FF8A8A", "#A82038"), ("#D2A0FF", "#6A34B8")];

    public static readonly Sprite Room = Easel.Picture("taproom", 1920, 1080, static easel =>
    {
        HomePictures.Planks(easel, "#7A4526", "#5A2E18", "#2A1408");
        // A glow runs to the same colour with alpha 00, so it fades out without an edge.
        easel.Glow(270, 420, 560, "#80FFB648", "#00FFB648");
        easel.Glow(1200, 380, 900, "#40FFC060", "#00FFC060");
        easel.Box(0, 0, 1920, 136, 0, "#2E160A", "#4A2612", outline: 4);
        easel.At(30, 330, 1, static shelf => Shelf(shelf, 0));
        // The second row starts at colour 3 of the table, so no bottle has the colour of the one
        // above it.
        easel.At(30, 520, 1, static shelf => Shelf(shelf, 3));
        easel.At(1856, 140, 1, Lantern);
        easel.At(1866, 640, 1, Barrel);
        // Must come before the counter: the body reaches down to y 600 + 220 = 820, and the
        // counter's top at 800 cuts it off.
        easel.At(270, 600, 1, Landlord);
        Counter(easel);
        easel.At(70, 806, 1, Mug);
        easel.At(400, 806, 0.9f, Mug);
        // The other way round from the lamps: clear in the middle and dark outside. It comes last
        // so that it shades the whole room.
        easel.Glow(960, 520, 1250, "#00140600", "#60140600");
    });

    /// <summary>A sheet with worn edges on a nail.</summary>
    public static readonly Sprite Poster = Easel.Picture("poster", 400, 630, static easel =>
    {
        const string sheet = "M8 10L150 4L166 14L182 5L392 10L396 220L386 232L395 246L392 590L360 624L210 620L198 610L184 622L6 624L10 420L20 408L7 396Z";
        // The shadow reaches x 396 + 5 = 401 and y 624 + 9 = 633, just beyond the sheet of 400 by
        // 630; the bleed leaves room for it.
        easel.At(5, 9, 1, static shadow => shadow.Shape(sheet, "#70140600"));
        easel.Shape(sheet, "#FFF6D8", "#EBC98A", outline: 3);
        easel.Inside(sheet, static paper => paper.Glow(200, 290, 400, "#00B8782C", "#58B8782C"));
        // The fold shares the points 392 590 and 360 624 with the sheet, so it closes exactly on
        // the cut corner.
        easel.Shape("M392 590L356 588L360 624Z", "#D6AE6A", "#B88A44", outline: 2);
        easel.Line("M36 102H364", "#809A6428", 3);
        easel.Disc(200, 20, 11, "#FF8A70", "#B02018", outline: 3);
    }, bleed: 14);

    private static void Shelf(Easel easel, int firstGlass)
    {
        for (var i = 0; i < 7; i++)
        {
            // The remainder wraps the colours: with firstGlass 3, the third bottle gets (3 + 2) %
            // 5 = 0. The noise index runs from 0 to 6 on one shelf and from 33 to 39 on the other,
            // so the heights are drawn from different places.
            var (colour, height) = (glass[(firstGlass + i) % glass.Length], 100 + 44 * Easel.Noise(i + 11 * firstGlass));
            easel.At(40 + i * 66, 0, 1, bottle => Bottle(bottle, colour, height));
        }
        easel.Box(-40, 0, 524, 24, 6, Wood, DeepWood, outline: 4);
    }

    private static void Bottle(Easel easel, (string Light, string Dark) colour, float height)
    {
        // The origin is the middle of the base, and up is negative. A height of 120 puts the
        // shoulder at -72 and the neck from -94 to -120. The neck stays 26 long whatever the
        // height; only the body grows.
        var shoulder = 48 - height;
        easel.Box(-7, -height - 12, 14, 16, 3, "#E8C088", "#B88A50", outline: 3);
        easel.Shape(Easel.Path($"M-24 0V{shoulder}q0 -16 15 -22V{-height}H9V{shoulder - 22}q15 6 15 22V0Z"), colour.Light, colour.Dark, outline: 3);
        easel.Box(-17, -42, 34, 26, 4, "#FFF6D8", "#EBC98A");
        // Runs from the shoulder down to -48, so it needs a height above 96 to have any length in
        // that direction.
        easel.Rule(-14, shoulder, -14, -48, "#A0FFFFFF", 4);
    }

    private static void Lantern(Easel easel)
    {
        easel.Glow(0, 160, 300, "#A0FFD060", "#00FFD060");
        easel.Rule(0, 0, 0, 90, "#2A1408", 6);
        easel.Shape("M-28 112H28L38 170L26 214H-26L-38 170Z", "#FFFBD0", "#FFA828", outline: 4);
        easel.Line("M-10 112L-14 170L-10 214M10 112L14 170L10 214", "#A0502808", 3);
        easel.Shape("M-36 114L-12 84H12L36 114ZM-32 212H32V228H-32Z", "#6A5A50", "#30241C", outline: 3);
    }

    private static void Barrel(Easel easel)
    {
        easel.Shape("M-50 -70H70Q100 50 70 170H-50Q-80 50 -50 -70Z", Wood, DeepWood, outline: 5);
        easel.Line("M-20 -70Q-36 50 -20 170M14 -70V170M46 -70Q60 50 46 170", "#802A1408", 3);
        easel.Line("M-58 -26H78M-59 122H79", "#4A4A52", 16);
    }

    /// <summary>An octopus with an eye patch and a bow tie.</summary>
    private static void Landlord(Easel easel)
    {
        const string arms = "M-70 150Q-190 190 -186 90Q-184 50 -156 62M70 150Q180 170 176 70Q174 30 196 24M-40 170L-70 230M40 170L70 230";
        // The same line twice, 48 wide in dark and 38 in pink, leaves a dark edge of 5 on either
        // side. The mug's handle is made likewise.
        easel.Line(arms, "#2A1408", 48);
        easel.Line(arms, "#DC64A0", 38);
        easel.At(196, 22, 0.8f, static bottle => Bottle(bottle, glass[0], 120));
        easel.Shape("M-92 110Q-150 -10 -90 -84Q0 -160 90 -84Q150 -10 92 110Q110 180 80 220H-80Q-110 180 -92 110Z", Skin, DeepSkin, outline: 5);
        easel.Shape("M-114 -40Q-104 -128 0 -128T114 -40Q0 -76 -114 -40ZM108 -48L150 -70L146 -30L160 0Z", "#FF6A58", "#C02420", outline: 4);
        foreach (var (x, y) in ((float, float)[])[(-60, -84), (0, -98), (58, -84)]) easel.Disc(x, y, 9, "#FFF6E8");
        easel.Rule(-116, -22, 104, 56, "#2A1408", 7);
        easel.Disc(44, 30, 32, "#3A2A30", "#1A1014");
        easel.Disc(-44, 34, 30, "#FFFFFF", "#E4ECF6", outline: 3);
        easel.Disc(-36, 36, 15, "#1A1014");
        easel.Disc(-31, 30, 5, "#FFFFFF");
        // T mirrors the last control point: 28 126 becomes -28 126, which makes both halves of the
        // mouth alike.
        easel.Shape("M-34 88Q0 100 36 84Q28 126 0 126T-34 88Z", "#6A1030", "#D83858", outline: 3);
        easel.Shape("M0 166L-46 144V188ZM0 166L46 144V188Z", "#4A6AD8", "#20308A", outline: 3);
        easel.Disc(0, 166, 10, "#4A6AD8", "#20308A", outline: 3);
    }

    private static void Counter(Easel easel)
    {
        easel.Box(0, 830, 1920, 250, 0, "#5A2C12", "#38190A");
        for (var x = 0; x < 1920; x += 120) easel.Rule(x, 840, x, 1080, "#802A1408", 4);
        // Covers the upper ends of the grooves, which start at 840, and overhangs the picture by
        // 10 at each side so that its outlined ends stay out of sight.
        easel.Box(-10, 800, 1940, 44, 8, "#E09A52", "#94501E", outline: 5);
        easel.Grain(0, 806, 1920, 30, 4, "#405A2808");
        easel.Rule(0, 807, 1920, 807, "#80FFE8C0", 4);
    }

    private static void Mug(Easel easel)
    {
        easel.Line("M30 -66H54V-22H30", "#2A1408", 18);
        easel.Line("M30 -66H54V-22H30", "#DCEBF6", 10);
        easel.Box(-32, -84, 64, 84, 8, "#FFE070", "#E88A14", outline: 4);
        easel.Line("M-14 -56V-14M12 -56V-14", "#90FFF8D0", 5);
        easel.Shape("M-38 -74Q-48 -100 -22 -98Q-10 -116 8 -104Q36 -112 36 -90Q44 -70 20 -72Q10 -56 0 -72Z", "#FFFFFF", "#E6EEF6", outline: 3);
    }
}
