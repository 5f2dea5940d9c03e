/*
 * Paints icons around the middle at 50, 50 with y pointing down, each method laying its shapes
 * from back to front. One paint is handed along and changed on the way, so a shape inherits
 * whatever the step before has left in it; a shader, a dash or a moved canvas has to be undone
 * before the next shape. Disc makes the round layers of coin and clock.
 */
using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>Icons of things that take more than one shape.</summary>
public static partial class Icons
{
    /// <summary>
    /// The gradient runs over just the height of the circle and moves with it: radius 45 and y 3
    /// reach from 8 to 98. The paint's own alpha still thins a gradient, so discs belong before
    /// translucent colours.
    /// </summary>
    private static void Disc(SKCanvas canvas, SKPaint paint, float radius, Colour top, Colour bottom, float y = 0)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Shader = Skin.Down(new SKRect(0, 50 - radius + y, 100, 50 + radius + y), top, bottom);
        canvas.DrawCircle(50, 50 + y, radius, paint);
        // A shader left here would win over the flat colours that callers set next.
        paint.Shader = null;
    }

    private static void PaintCoin(SKCanvas canvas, SKPaint paint)
    {
        // Lies 3 lower than the next disc, so that a dark crescent stays visible below as the
        // coin's thickness.
        Disc(canvas, paint, 45, Colour.Hex("8A4304"), Colour.Hex("6E2E02"), 3);
        Disc(canvas, paint, 45, Colour.Hex("A85A08"), Colour.Hex("8A4304"));
        Disc(canvas, paint, 40, Colour.Hex("FFF6B0"), Colour.Hex("FFA712"));
        // Dark above and light below, the reverse of the discs around it, so this narrow ring
        // looks like a groove.
        Disc(canvas, paint, 31, Colour.Hex("F09A12"), Colour.Hex("FFC638"));
        Disc(canvas, paint, 28.5f, Colour.Hex("FFDD5C"), Colour.Hex("FFB31E"));
        // A fin stands on the coin.
        using var fin = SKPath.ParseSvgPathData("M30 65C42 62 46 36 66 31C61 42 62 55 71 65Z");
        paint.Color = new SKColor(176, 92, 6);
        canvas.DrawPath(fin, paint);
        // The pale fin covers the dark one but for 2.5 units along its upper edge, which makes it
        // look cut in. The shift is taken back before the gleam is drawn.
        canvas.Translate(0, 2.5f);
        paint.Color = new SKColor(255, 246, 190);
        canvas.DrawPath(fin, paint);
        canvas.Translate(0, -2.5f);
        paint.Color = new SKColor(255, 255, 255, 200);
        canvas.Save();
        // The bar lies 32 to 37 above the middle, and turning it by -38 degrees carries it to the
        // upper left, on the bright ring between the radii 31 and 40.
        canvas.RotateDegrees(-38, 50, 50);
        canvas.DrawRoundRect(new SKRect(40, 13, 60, 18), 2.5f, 2.5f, paint);
        canvas.Restore();
    }

    private static void PaintGem(SKCanvas canvas, SKPaint paint)
    {
        using var whole = SKPath.ParseSvgPathData("M28 16H72L92 42L50 90L8 42Z");
        // Comes first, because the six facets cover the whole inside of this outline. They share
        // their corners, so a corner moved in one has to move in its neighbours and in the outline
        // too, or gaps appear.
        Body(canvas, paint, whole, Colour.Hex("9DF7FF"), Colour.Hex("1E6BFF"), new SKColor(10, 46, 130), 10);
        Facet("M28 16L36 42H8Z", "D6FCFF");
        Facet("M28 16H72L64 42H36Z", "B4F4FF");
        Facet("M72 16L92 42H64Z", "6FD4FF");
        Facet("M8 42H36L50 90Z", "58B8FF");
        Facet("M36 42H64L50 90Z", "3E93FF");
        Facet("M64 42H92L50 90Z", "1F62E8");
        paint.Color = new SKColor(255, 255, 255, 230);
        using var spark = SKPath.ParseSvgPathData("M30 20L34 27L42 29L34 31L30 39L26 31L19 29L26 27Z");
        canvas.DrawPath(spark, paint);

        // Sets only the colour; style and shader are used as Body left them.
        void Facet(string shape, string colour)
        {
            using var path = SKPath.ParseSvgPathData(shape);
            paint.Color = Colour.Hex(colour).ToSkia();
            canvas.DrawPath(path, paint);
        }
    }

    private static void PaintLock(SKCanvas canvas, SKPaint paint)
    {
        using var bow = SKPath.ParseSvgPathData("M30 48V34A20 20 0 0 1 70 34V48");
        paint.Style = SKPaintStyle.Stroke;
        // The same bow is drawn twice, 22 wide and then 11, which leaves a dark edge of 5.5 on
        // both sides.
        paint.StrokeWidth = 22;
        paint.Color = new SKColor(52, 62, 78);
        canvas.DrawPath(bow, paint);
        (paint.StrokeWidth, paint.Color) = (11, new SKColor(214, 226, 238));
        canvas.DrawPath(bow, paint);
        // Begins at 44 and is drawn after the bow, so it hides the open ends of the bow at 48.
        using var body = SKPath.ParseSvgPathData("M26 44H74Q82 44 82 52V80Q82 88 74 88H26Q18 88 18 80V52Q18 44 26 44Z");
        Body(canvas, paint, body, Colour.Hex("FFE48A"), Colour.Hex("F59A14"), new SKColor(110, 52, 4));
        using var hole = SKPath.ParseSvgPathData("M50 55A7 7 0 0 1 54 67.500L56 78H44L46 67.500A7 7 0 0 1 50 55Z");
        paint.Color = new SKColor(96, 44, 2);
        canvas.DrawPath(hole, paint);
    }

    private static void PaintMap(SKCanvas canvas, SKPaint paint)
    {
        using var sheet = SKPath.ParseSvgPathData("M10 24L36 14L64 24L90 14V76L64 86L36 76L10 86Z");
        Body(canvas, paint, sheet, Colour.Hex("FFF3CF"), Colour.Hex("EBC47E"), new SKColor(104, 62, 18));
        // The folds run through the corners of the sheet at 36 and 64 and stop one unit short of
        // its edges.
        using var folds = SKPath.ParseSvgPathData("M36 15V75 M64 25V85");
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 3;
        paint.Color = new SKColor(190, 140, 70, 150);
        canvas.DrawPath(folds, paint);
        using var way = SKPath.ParseSvgPathData("M20 70Q30 52 44 56T66 42");
        paint.StrokeWidth = 5;
        paint.Color = new SKColor(36, 130, 214);
        paint.StrokeCap = SKStrokeCap.Round;
        // Round caps add 2.5 to both ends of a dash, so 7 on and 8 off appear as 12 and 3.
        paint.PathEffect = SKPathEffect.CreateDash([7, 8], 0);
        canvas.DrawPath(way, paint);
        // Otherwise the cross would be dashed as well.
        paint.PathEffect = null;
        using var mark = SKPath.ParseSvgPathData("M66 30L80 44 M80 30L66 44");
        (paint.StrokeWidth, paint.Color) = (8, new SKColor(222, 44, 40));
        canvas.DrawPath(mark, paint);
    }

    private static void PaintClock(SKCanvas canvas, SKPaint paint)
    {
        Disc(canvas, paint, 45, Colour.Hex("0A2F5C"), Colour.Hex("0A2F5C"), 3);
        Disc(canvas, paint, 45, Colour.Hex("0F3F78"), Colour.Hex("0A2F5C"));
        Disc(canvas, paint, 39, Colour.Hex("8FE0FF"), Colour.Hex("2A86DE"));
        Disc(canvas, paint, 29, Colour.Hex("E4F4FF"), Colour.White);
        // Both hands are one line that bends near the middle, so the round join serves as their
        // hub.
        using var hands = SKPath.ParseSvgPathData("M50 32V51L63 59");
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 8;
        paint.Color = navy;
        (paint.StrokeCap, paint.StrokeJoin) = (SKStrokeCap.Round, SKStrokeJoin.Round);
        canvas.DrawPath(hands, paint);
    }

    private static void PaintGift(SKCanvas canvas, SKPaint paint)
    {
        var line = new SKColor(120, 18, 24);
        using var bow = SKPath.ParseSvgPathData("M50 32C34 34 22 26 28 16C36 8 48 18 50 32C52 18 64 8 72 16C78 26 66 34 50 32Z");
        Body(canvas, paint, bow, Colour.Hex("FFEE9A"), Colour.Hex("FFAA1C"), line, 9);
        using var box = SKPath.ParseSvgPathData("M17 50H83V88H17Z");
        Body(canvas, paint, box, Colour.Hex("FF8A78"), Colour.Hex("D92F35"), line, 9);
        // Drawn after the box and one unit over its upper edge, so that no gap shows between them.
        using var lid = SKPath.ParseSvgPathData("M12 34H88V51H12Z");
        Body(canvas, paint, lid, Colour.Hex("FFA695"), Colour.Hex("EB4440"), line, 9);
        paint.Shader = Skin.Down(new SKRect(0, 34, 100, 88), Colour.Hex("FFEE9A"), Colour.Hex("FFAA1C"));
        // Comes last because it crosses lid and box: 43 to 57 across, 34 to 88 down, the same
        // height as its gradient.
        canvas.DrawRect(43, 34, 14, 54, paint);
        paint.Shader = null;
    }

    private static void PaintBubble(SKCanvas canvas, SKPaint paint)
    {
        // Alpha rises from 20 in the middle to 70 at four fifths of the radius and 220 at the rim,
        // so what lies behind shows through the inside.
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(50, 50), 44,
            [new SKColor(210, 245, 255, 20), new SKColor(200, 242, 255, 70), new SKColor(255, 255, 255, 220)], [0, 0.8f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(50, 50, 44, paint);
        paint.Shader = null;
        paint.Color = new SKColor(255, 255, 255, 230);
        canvas.Save();
        // Turns the gleam from straight above the middle to the upper left, about 32, 29.
        canvas.RotateDegrees(-40, 50, 50);
        canvas.DrawOval(50, 22, 15, 7, paint);
        canvas.Restore();
    }
}
