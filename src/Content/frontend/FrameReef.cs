/*
 * Paints the sea in the hollow of a window: a water skin, beams of light, a reef in each lower
 * corner and a bright coral at its edge. Frames.Popup calls Plant once the frame stands; Plant
 * gives the well its skin and hangs the four sprites on it and on its parent. Each sprite is
 * painted by a static callback, and the reefs and the coral draw with the same helpers. These
 * helpers share one SKPaint and change it, so each sets the style and colour it needs before it
 * draws. Clear takes the reefs away again by the names Plant gave them.
 */
using static System.FormattableString;
using SkiaSharp;

namespace SharkTide.Content.frontend;

/// <summary>
/// A window looks into the sea: light falls from above, and in both lower corners stands a reef. It is calm enough for texts to lie over it.
/// </summary>
internal static class FrameReef
{
    /// <summary>
    /// The reef outlines below are written out for a space of 430 by 210, and Tubes stands its
    /// tubes on Height, so new numbers here need new paths as well. CornerRadius rounds both the
    /// water and the clip of the reefs.
    /// </summary>
    private const float Width = 430, Height = 210, CornerRadius = 24;

    private static readonly SKColor haze = new(21, 88, 142);

    private static readonly Skin water = new()
    {
        Top = Colour.Hex("2284C2"), Bottom = Colour.Hex("0B3468"), RimWidth = 0, Radius = CornerRadius, Shadow = 0, IsSunken = true, Text = Texts.Plain,
    };

    /// <summary>Soft enough to be painted small and drawn large.</summary>
    private static readonly Sprite shafts = new("window light", 320, 160, static (canvas, r) =>
    {
        // The light is strongest at the top, with an alpha of 52, and has faded to nothing at the
        // lower edge, so no beam shows a hard end there.
        using var fade = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, r.Bottom),
            [SKColors.White.WithAlpha(52), SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
        using var paint = new SKPaint { IsAntialias = true, Shader = fade, MaskFilter = blur };
        // The beams start at y = -8 and the outer ones pass the sides, so the clip cuts off their
        // blurred edges.
        canvas.ClipRect(r);
        foreach (var (from, wide, slant) in ((float, float, float)[])[(34, 18, -30), (82, 34, -26), (140, 14, -8), (186, 40, 8), (258, 20, 30)])
        {
            // Each beam widens from wide to 2.1 times wide, and slant moves its foot sideways:
            // (34, 18, -30) runs from 34..52 at the top to -3.2..34.6 at the bottom. Invariant
            // keeps the decimal point; path data would take a decimal comma for a break between
            // two numbers.
            using var path = SKPath.ParseSvgPathData(Invariant(
                $"M{from} -8H{from + wide}L{from + 1.7f * wide + slant} {r.Bottom}H{from - 0.4f * wide + slant}Z"));
            canvas.DrawPath(path, paint);
        }
    });

    private static readonly Sprite left = new("window reef left", Width, Height, static (canvas, r) =>
    {
        // The rectangle goes 100 beyond the picture at the top and on the right, so of its four
        // round corners only the lower left one falls inside.
        ClipCorner(canvas, new SKRect(0, -100, Width + 100, Height));
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        // Painted from far to near: the hazy ridge, then what grows, then the dark ground, which
        // hides the feet of the plants. The bubbles come last.
        Shape(canvas, paint, haze, "M0 110C60 84 120 128 190 150S330 196 430 210H0Z");
        Kelp(canvas, paint, Toned("3FB58C"), (28, 190, 150, 14), (62, 200, 178, -16), (92, 200, 120, 12));
        Fan(canvas, paint, Toned("B46BE8"), new SKPoint(150, 196), -92, 30, 5);
        Tubes(canvas, paint, Toned("FFB05A"), (212, 62, 22), (238, 84, 25), (266, 50, 21));
        Fan(canvas, paint, Toned("FF7FA6"), new SKPoint(322, 206), -84, 17, 4);
        Shape(canvas, paint, new SKColor(12, 48, 92), "M0 164C46 150 96 176 160 176S280 186 330 196S400 206 430 210H0Z");
        Bubbles(canvas, paint, (118, 60, 8), (134, 34, 5), (300, 128, 6), (312, 104, 4));
    })
    { IsScalable = true };

    private static readonly Sprite right = new("window reef right", Width, Height, static (canvas, r) =>
    {
        // Here the rectangle goes beyond the top and the left, which leaves the lower right corner
        // round.
        ClipCorner(canvas, new SKRect(-100, -100, Width, Height));
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        Shape(canvas, paint, haze, "M430 70C390 62 360 96 340 130S230 170 150 186S40 206 0 210H430Z");
        Fan(canvas, paint, Toned("FF8A5C"), new SKPoint(362, 176), -96, 27, 5);
        Tubes(canvas, paint, Toned("58D0E0"), (284, 46, 20), (306, 72, 24), (332, 54, 20));
        Kelp(canvas, paint, Toned("4CC08A"), (408, 200, 170, -14), (386, 204, 116, 12), (246, 206, 74, -9), (232, 208, 54, 8));
        Star(canvas, paint, Toned("FFD060"), new SKPoint(176, 184), 17);
        Shape(canvas, paint, new SKColor(12, 48, 92), "M430 156C392 146 350 178 290 180S160 188 110 198S40 208 0 210H430Z");
        Bubbles(canvas, paint, (268, 84, 7), (282, 56, 5), (200, 140, 5));
    })
    { IsScalable = true };

    /// <summary>Coral in full colours that has grown on a window's foot, with this house's dark line around it.</summary>
    private static readonly Sprite growth = new("window coral", 250, 222, static (canvas, _) =>
    {
        // SrcIn keeps the alpha of the coral but replaces its colours with this one; the dilation
        // then spreads that silhouette by 5 to all sides.
        using var ink = SKColorFilter.CreateBlendMode(new SKColor(12, 38, 78), SKBlendMode.SrcIn);
        using var line = SKImageFilter.CreateDilate(5, 5, SKImageFilter.CreateColorFilter(ink));
        using var behind = new SKPaint { ImageFilter = line };
        // The coral is painted twice: first into a layer that Restore puts down as the dark
        // silhouette, then in its own colours on top, so that only the outer 5 remain as a line.
        // In the other order the silhouette would cover the coral.
        canvas.SaveLayer(behind);
        Grow(canvas);
        canvas.Restore();
        Grow(canvas);
    })
    { Bleed = 8 };

    /// <summary>
    /// Has to paint the same at each call, since growth lays the second painting over the outline
    /// of the first. The colours do not go through Toned and so stay bright.
    /// </summary>
    private static void Grow(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        Kelp(canvas, paint, SKColor.Parse("35C98E"), (214, 190, 150, 14), (232, 190, 104, -10));
        Fan(canvas, paint, SKColor.Parse("FF6FA8"), new SKPoint(150, 186), -94, 33, 5);
        Fan(canvas, paint, SKColor.Parse("B06BFF"), new SKPoint(62, 192), -84, 20, 4);
        Tubes(canvas, paint, SKColor.Parse("FFB23E"), (92, 50, 24), (178, 62, 27), (202, 40, 23));
        // The two rocks come after the plants and tubes and hide their feet; the star is laid on
        // top of the rocks.
        Shape(canvas, paint, SKColor.Parse("4A5FC8"), "M18 206C20 186 48 180 70 186C92 174 124 178 144 184"
            + "C170 176 204 178 222 186C240 188 244 204 234 212C190 224 60 224 26 214Z");
        Shape(canvas, paint, SKColor.Parse("7D93F2"), "M30 198C38 188 56 187 70 193C92 182 122 185 144 191"
            + "C172 183 202 185 220 193C190 190 168 194 146 200C120 194 94 194 72 201C56 196 42 196 30 198Z");
        Star(canvas, paint, SKColor.Parse("FFD84A"), new SKPoint(116, 196), 17);
    }

    /// <summary>Into the hollow of a window that is so wide: what is small has a small reef.</summary>
    public static void Plant(Thing well, float width)
    {
        // Full size from a width of 1300 on, and never less than 0.64 of it, which is reached at
        // 832. A window 1160 wide gets 0.89, a reef of about 384 by 187.
        var size = new Vector2(Width, Height) * Math.Clamp(width / 1300, 0.64f, 1);
        well.Get<Image>()!.Skin = water;
        Ui.Image(well, shafts, name: "Light").Area.Stretch(0, 120, 0, 0);
        Ui.Image(well, left, Side.BottomLeft.At(), size, "ReefLeft");
        Ui.Image(well, right, Side.BottomRight.At(), size, "ReefRight");
        // The coral is a child of the well's parent, not of the well, so the loop below does not
        // reach it and its touches are turned off here.
        Ui.Image(well.Parent!, growth, Side.BottomRight.At(70, -62), name: "Coral").IsTouchable = false;
        // Reaches what lies below the well at this moment; images added later keep their own
        // setting. The well's own image is passed over.
        foreach (var image in well.GetAllBelow<Image>()) if (image.Thing != well) image.IsTouchable = false;
    }

    /// <summary>Where a window has small words in its lower corners, no reef stands behind them.</summary>
    public static void Clear(Thing window, bool alsoRight = false)
    {
        // Needs a window that Plant has furnished and whose reef is still there, as the result is
        // used without a null check. The light and the coral stay.
        window.FindBelow("ReefLeft")!.RemoveNow();
        if (alsoRight) window.FindBelow("ReefRight")!.RemoveNow();
    }

    /// <summary>
    /// Limits all that is drawn after it, and nothing here lifts the clip again, so it comes first
    /// in a sprite's callback.
    /// </summary>
    private static void ClipCorner(SKCanvas canvas, SKRect well)
    {
        using var shape = new SKRoundRect(well, CornerRadius, CornerRadius);
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
    }

    /// <summary>As far away as the water makes it.</summary>
    private static SKColor Toned(string colour)
    {
        // The mean of the colour and haze: 3FB58C is (63, 181, 140) and becomes (42, 134, 141).
        // The sums are ints, so they do not overflow before they are halved. An alpha in the text
        // is dropped.
        var own = SKColor.Parse(colour);
        return new((byte)((own.Red + haze.Red) / 2), (byte)((own.Green + haze.Green) / 2), (byte)((own.Blue + haze.Blue) / 2));
    }

    private static void Shape(SKCanvas canvas, SKPaint paint, SKColor colour, string outline)
    {
        // Text that is no valid path gives null here, and the drawing then fails. Fill is set each
        // time because Fan, Star and Bubbles leave the shared paint on Stroke.
        using var path = SKPath.ParseSvgPathData(outline);
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, colour);
        canvas.DrawPath(path, paint);
    }

    private static void Kelp(SKCanvas canvas, SKPaint paint, SKColor colour, params (float X, float Foot, float High, float Sway)[] blades)
    {
        foreach (var (x, foot, high, sway) in blades)
        {
            // One curve climbs from x - 6 to the tip at x + sway, the other comes down to x + 7:
            // (28, 190, 150, 14) goes from (22, 190) over (42, 40) to (35, 190). A negative sway
            // leans the tip to the left.
            Shape(canvas, paint, colour, Invariant($"M{x - 6} {foot}c{sway - 6} {-0.35f * high} {-4 - sway} {-0.7f * high} {6 + sway} {-high}")
                + Invariant($"c{10 - 2 * sway} {0.38f * high} 12 {0.7f * high} {7 - sway} {high}Z"));
        }
    }

    /// <summary>
    /// Draws one branch and lets two shorter, thinner ones grow from its end until forks is 1, so 5
    /// forks make 31 lines. The angle is in degrees, and as y points down, -90 is straight up.
    /// forks must be at least 1, or the recursion finds no end.
    /// </summary>
    private static void Fan(SKCanvas canvas, SKPaint paint, SKColor colour, SKPoint from, float angle, float length, int forks)
    {
        var (sine, cosine) = MathF.SinCos(angle * Maths.ToRadians);
        var to = new SKPoint(from.X + cosine * length, from.Y + sine * length);
        (paint.Style, paint.Color, paint.StrokeWidth) = (SKPaintStyle.Stroke, colour, 2.5f + forks * 1.7f);
        canvas.DrawLine(from, to, paint);
        if (forks == 1) return;
        Fan(canvas, paint, colour, to, angle - 27, length * 0.84f, forks - 1);
        Fan(canvas, paint, colour, to, angle + 23, length * 0.8f, forks - 1);
    }

    private static void Tubes(SKCanvas canvas, SKPaint paint, SKColor colour, params (float X, float High, float Wide)[] tubes)
    {
        foreach (var (x, high, wide) in tubes)
        {
            (paint.Style, paint.Color) = (SKPaintStyle.Fill, colour);
            // The body reaches from 202 - high down to 210, the lower edge of the reefs: a tube
            // with a High of 62 spans 140 to 210.
            canvas.DrawRoundRect(x, Height - 8 - high, wide, high + 8, wide / 2, wide / 3, paint);
            // The dark oval near the top is the opening. It changes the shared colour, so the fill
            // is set anew for each tube.
            paint.Color = new SKColor(14, 56, 104);
            canvas.DrawOval(x + wide / 2, Height - 8 - high + wide * 0.3f, wide * 0.32f, wide * 0.2f, paint);
        }
    }

    private static void Star(SKCanvas canvas, SKPaint paint, SKColor colour, SKPoint at, float radius)
    {
        (paint.Style, paint.Color, paint.StrokeWidth) = (SKPaintStyle.Stroke, colour, radius * 0.55f);
        for (var i = 0; i < 5; i++)
        {
            // Sine for x and minus cosine for y make angle 0 point up; 0.3 radians, about 17
            // degrees, turn the star a little to the right. The factor 0.7 flattens it, as if it
            // lay on the ground.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 5 + 0.3f);
            canvas.DrawLine(at, new SKPoint(at.X + sine * radius, at.Y - cosine * radius * 0.7f), paint);
        }
    }

    private static void Bubbles(SKCanvas canvas, SKPaint paint, params (float X, float Y, float Radius)[] bubbles)
    {
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, 2, new SKColor(190, 232, 255, 110));
        foreach (var (x, y, radius) in bubbles) canvas.DrawCircle(x, y, radius, paint);
    }
}
