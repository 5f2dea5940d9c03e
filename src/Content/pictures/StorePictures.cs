/*
 * Paints two scenes, a beach and a volcano, straight onto the canvas whenever their sprites are
 * drawn. Each layer is an outline that Fill shades from its top to its foot, and a later layer
 * covers the earlier ones. What occurs several times, the palms and the flying creatures, is drawn
 * round its own origin and set in place by At. Shifts of the canvas between the layers apply to
 * all that follows, so a layer can't be moved across them freely.
 */
using SkiaSharp;

namespace SharkTide.Content.pictures;

/// <summary>The places in which the store shows its sharks.</summary>
internal static class StorePictures
{
    /// <summary>
    /// The foot of the trunk is at the origin and the crown at (-6, -118), where all six fronds
    /// begin. Both outlines start with an absolute move, so they can also be joined into one.
    /// </summary>
    private const string Palm = "M0 0C4 -40 2 -80 -10 -116L-2 -118C14 -80 18 -40 16 0Z";
    private const string Fronds = "M-6 -118C-30 -140 -66 -134 -84 -104C-56 -118 -32 -118 -6 -118ZM-6 -118C-26 -122 -54 -104 -58 -70C-44 -96 -26 -108 -6 -118Z"
        + "M-6 -118C14 -146 52 -146 74 -120C46 -128 20 -124 -6 -118ZM-6 -118C20 -124 52 -108 60 -74C42 -98 20 -110 -6 -118Z"
        + "M-6 -118C-16 -146 -36 -162 -58 -160C-36 -148 -20 -134 -6 -118ZM-6 -118C-2 -148 12 -166 34 -170C18 -154 6 -136 -6 -118Z";
    private const string Flyer = "M0 0L-34 -16L-62 4L-30 -4L-6 10L-2 20L4 10L30 -6L64 0L34 -18L8 -2L14 -14Z";

    /// <summary>A lagoon between two islands with palms.</summary>
    public static readonly Sprite Beach = new("beach", 930, 330, static (canvas, box) =>
    {
        // Clipped before the shift, so the round corners stay on the box. The shift then shows the
        // heights 20 to 350 of the scene, whose ground reaches down to 370 and leaves no gap at
        // the foot.
        canvas.ClipRoundRect(new SKRoundRect(box, 25), SKClipOperation.Intersect, true);
        canvas.Translate(0, -20);
        Fill(canvas, "M0 0H930V240H0Z", "#4FB8F5", "#D6F4FF");
        Fill(canvas, "M770 30A44 44 0 1 0 770.1 30Z", "#FFF7C2", "#FFD85A");
        Fill(canvas, "M150 84C140 56 178 44 192 60C204 30 256 36 258 66C286 56 300 84 286 84Z", "#FFFFFF", "#E8F6FF");
        Fill(canvas, "M0 220H930V370H0Z", "#46E0D8", "#1484C4");
        Fill(canvas, "M0 250C90 226 190 262 260 320C280 340 250 364 200 370H0Z", "#FFEDB0", "#F0C070");
        Fill(canvas, "M930 246C830 232 740 270 680 326C664 346 690 366 730 370H930Z", "#FFEDB0", "#F0C070");
        // A negative size turns a palm the other way: -0.75 draws it at three quarters, leaning to
        // the other side.
        foreach (var (x, y, size) in ((float, float, float)[])[(96, 320, 1.1f), (176, 334, -0.75f), (846, 316, -1.15f), (766, 338, 0.7f)])
        {
            At(canvas, x, y, size, () =>
            {
                Fill(canvas, Palm, "#C98B4A", "#8A5624");
                Fill(canvas, Fronds, "#6FDC5A", "#1C9440");
            });
        }
    });

    private static readonly string[] lava = ["#FFF2A0", "#FF9A2E", "#E0381E"];

    /// <summary>A volcano at dusk over a dark sea.</summary>
    public static readonly Sprite Primeval = new("primeval", 1920, 1080, static (canvas, _) =>
    {
        Fill(canvas, "M0 0H1920V700H0Z", "#2B1650", "#B8406A", "#FFB04A");
        Fill(canvas, "M0 700V560L150 470L290 560L420 500L640 700ZM1300 700L1560 480L1680 540L1800 440L1920 520V700Z", "#7A3468", "#A8486A");
        // From here until the shift back, all stands 100 further left than its numbers say: smoke,
        // cone, lava and sparks move together, and the crater comes near the middle.
        canvas.Translate(-100, 0);
        Fill(canvas,
            "M1010 330C940 300 930 230 990 200C960 120 1060 70 1130 110C1190 30 1330 60 1330 140C1400 180 1350 270 1260 260C1200 300 1120 280 1090 330Z",
            "#4A285E", "#C2566A");
        Fill(canvas, "M560 700C800 610 930 450 986 322L1048 338L1114 318C1180 460 1320 620 1580 700Z", "#34143C", "#4A1C48");
        // Its light falls on one side.
        Fill(canvas, "M1114 318C1180 460 1320 620 1580 700H1440C1270 610 1160 470 1092 326Z", "#C04A4A", "#6A2C5C");
        Fill(canvas, "M1000 326C982 400 936 450 904 520C880 572 824 622 780 700H836C868 634 924 582 942 526C964 462 1012 410 1026 334Z", lava);
        Fill(canvas, "M1030 332C1054 400 1006 456 1036 524C1060 580 1014 640 1040 700H1102C1074 640 1104 580 1080 520C1054 460 1096 400 1076 330Z", lava);
        Fill(canvas, "M1082 328C1112 400 1150 444 1190 504C1228 562 1284 616 1322 700H1384C1338 612 1264 552 1222 490C1182 432 1132 390 1106 320Z", lava);
        // The glowing rim comes after the three streams and covers their upper ends.
        Fill(canvas, "M984 324C1006 300 1096 298 1116 320L1104 342C1076 354 1022 354 998 344Z", "#FFFAD0", "#FFC04A");
        foreach (var (x, y, size) in ((float, float, float)[])
            [(968, 262, 13), (1004, 214, 9), (1052, 236, 15), (1098, 196, 10), (1140, 258, 13), (1060, 168, 7)])
        {
            // A diamond from its top round to the right: with size 13 it goes 16.9 down to its
            // widest and 13 more to its foot. The invariant format matters because "16,9" would be
            // read as two numbers.
            Fill(canvas, FormattableString.Invariant($"M{x} {y}l{size} {size * 1.3f}l{-size} {size}l{-size} {-size}Z"), "#FFF2A0", "#FF7A2A");
        }
        canvas.Translate(100, 0);
        foreach (var (x, y, size) in ((float, float, float)[])[(150, 300, 1.1f), (250, 380, 0.6f), (820, 300, -0.7f)])
        {
            // Two equal colours make a flat silhouette out of the gradient.
            At(canvas, x, y, size, () => Fill(canvas, Flyer, "#2A1440", "#2A1440"));
        }
        // Begins at 690 and so covers the feet of the mountains, which end at 700. The shores and
        // palms in front have to come after it.
        Fill(canvas, "M0 690H1920V1080H0Z", "#C25A6A", "#27406E", "#0E1C40");
        Fill(canvas, "M0 860C120 850 220 930 300 1080H0ZM1920 880C1820 880 1720 960 1660 1080H1920Z", "#1A1236", "#0C0A22");
        foreach (var (x, y, size) in ((float, float, float)[])[(40, 880, 2.2f), (1880, 900, -2.0f)])
        {
            At(canvas, x, y, size, () => Fill(canvas, Palm + Fronds, "#1A1236", "#1A1236"));
        }
    });

    /// <summary>Paints at a place and in a size; a negative one mirrors.</summary>
    private static void At(SKCanvas canvas, float x, float y, float size, Action paint)
    {
        canvas.Save();
        canvas.Translate(x, y);
        // Only the width takes the sign; a negative height would turn the picture upside down.
        canvas.Scale(size, MathF.Abs(size));
        paint();
        canvas.Restore();
    }

    /// <summary>The colours run from the top to the foot.</summary>
    private static void Fill(SKCanvas canvas, string outline, params string[] colours)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        // The gradient is fitted to each outline, so the same colours look steeper on a low shape.
        // It lies in the units of the outline and grows with it inside At.
        using var shade = SKShader.CreateLinearGradient(new SKPoint(0, path.TightBounds.Top), new SKPoint(0, path.TightBounds.Bottom),
            Array.ConvertAll(colours, SKColor.Parse), SKShaderTileMode.Clamp);
        using var brush = new SKPaint { IsAntialias = true, Shader = shade };
        canvas.DrawPath(path, brush);
    }
}
