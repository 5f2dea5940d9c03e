/*
 * Holds ready-made icons as Sprites, each with a painter that works on a canvas of 100 by 100
 * units, with y pointing down. Painted wraps such a painter and gives it a fresh brush. Sign and
 * Solid build on it: the one paints white signs in three passes, the other a single coloured shape
 * by way of Body and Shine. These steps hand one SKPaint along and change it as they go, so the
 * order in which colour, shader and style are set matters.
 */
using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>
/// Small painted signs, all in a square of 100 units. White ones stand for actions, coloured ones for things.
/// They are painted anew for the size at which they are shown.
/// </summary>
public static partial class Icons
{
    /// <summary>
    /// Line and foot of a sign share this colour, so the two dark passes melt into one shape.
    /// </summary>
    private static readonly SKColor navy = new(10, 48, 92);

    // White, with a dark line around.
    public static readonly Sprite
        Pause = Sign("pause", 17, "M35 26V74 M65 26V74"),
        Play = Sign("play", 8, "", "M32 20L78 50L32 80Z"),
        Cross = Sign("cross", 17, "M27 27L73 73 M73 27L27 73"),
        Tick = Sign("tick", 17, "M22 52L42 72L78 30"),
        Plus = Sign("plus", 17, "M50 24V76 M24 50H76"),
        Minus = Sign("minus", 17, "M24 50H76"),
        Left = Sign("left", 17, "M60 22L32 50L60 78"),
        Right = Sign("right", 17, "M40 22L68 50L40 78"),
        Up = Sign("up", 17, "M22 62L50 34L78 62"),
        Down = Sign("down", 17, "M22 38L50 66L78 38"),
        Return = Sign("return", 13, "M34 24L18 40L34 56 M20 40H60A18 18 0 0 1 60 76H40"),
        Home = Sign("home", 8, "", "M50 16L86 48H76V82H58V60H42V82H24V48H14Z"),
        Gear = Sign("gear", 5, "", GearShape()),
        Music = Sign("music", 9, "M38 72V26L76 18V62", "M38 72A13 10 0 1 1 37 66Z M76 62A13 10 0 1 1 75 56Z M38 24L76 16V30L38 38Z"),
        MusicOff = Sign("music off", 9, "M38 72V26L76 18V62 M16 18L86 86", "M38 72A13 10 0 1 1 37 66Z M76 62A13 10 0 1 1 75 56Z"),
        Sound = Sign("sound", 8, "M66 36Q75 50 66 64 M77 25Q93 50 77 75", "M16 39H30L50 22V78L30 61H16Z"),
        SoundOff = Sign("sound off", 9, "M66 39L86 61 M86 39L66 61", "M16 39H30L50 22V78L30 61H16Z"),
        List = Sign("list", 11, "M40 28H80 M40 50H80 M40 72H80 M22 28H23 M22 50H23 M22 72H23"),
        Question = Sign("question", 14, "M32 36A18 17 0 1 1 56 51Q50 55 50 63 M50 80V80.5"),
        Info = Sign("info", 15, "M50 46V76 M50 25V25.5"),
        Camera = Sign("camera", 5, "", "M14 32H32L38 22H62L68 32H86V78H14Z M50.1 38A17 17 0 1 1 50 38Z M50.1 51A4 4 0 1 1 50 51Z"),
        Bag = Sign("bag", 8, "M36 40V32A14 14 0 0 1 64 32V40", "M22 38H78L83 82H17Z"),
        Wait = Sign("wait", 12, "M82 50A32 32 0 1 1 50 18");

    /// <summary>
    /// The colours of a Solid are the top and bottom of its gradient, then its line. The line
    /// reaches 5.5 units beyond the path and its foot 3 further: Shield ends at 93 and is painted
    /// down to 101.5, which the bleed of 4 still holds.
    /// </summary>
    public static readonly Sprite
        Coin = Painted("coin", PaintCoin),
        Gem = Painted("gem", PaintGem),
        Heart = Solid("heart", "M50 86C22 64 10 50 10 34A20 20 0 0 1 50 27A20 20 0 0 1 90 34C90 50 78 64 50 86Z", "FF9C8C", "E02836", "7A0F1C"),
        Bolt = Solid("bolt", "M60 8L20 56H46L36 92L80 40H54Z", "FFF6A0", "FFAE12", "8A4304"),
        Star = Solid("star", "M50 9L62 36L92 39L70 59L76 89L50 73L24 89L30 59L8 39L38 36Z", "FFF3A0", "FFA414", "8F4205"),
        Crown = Solid("crown", "M14 78L8 30L32 48L50 18L68 48L92 30L86 78Z", "FFF3A0", "FFA414", "8F4205"),
        Fin = Solid("fin", "M10 80C32 76 40 22 78 12C68 34 72 60 90 80Q80 74 70 80Q60 86 50 80Q40 74 30 80Q20 86 10 80Z", "C9EEFF", "3E86C8", "0C3466"),
        Fish = Solid("fish", "M8 50C22 26 50 22 68 42L90 28Q84 50 90 72L68 58C50 78 22 74 8 50Z", "FFE08A", "FF7E22", "8A3204"),
        Shield = Solid("shield", "M50 8L86 20V48C86 70 70 84 50 93C30 84 14 70 14 48V20Z", "A8ECFF", "2B83E4", "0B3A7C"),
        Drop = Solid("drop", "M50 8C66 32 80 46 80 62A30 30 0 0 1 20 62C20 46 34 32 50 8Z", "C8F6FF", "2C9BEE", "0B4A8C"),
        Lock = Painted("lock", PaintLock),
        Map = Painted("map", PaintMap),
        Clock = Painted("clock", PaintClock),
        Gift = Painted("gift", PaintGift),
        Bubble = Painted("bubble", PaintBubble);

    /// <summary>Lines and shapes in white over a dark copy that is a little larger. The dark shows through their holes.</summary>
    private static Sprite Sign(string name, float width, string lines, string shapes = "") =>
        Painted(name, (canvas, paint) =>
        {
            // Either kind may be left out: its path is then a bare move, and the checks below skip
            // drawing it.
            using var drawn = SKPath.ParseSvgPathData(lines == "" ? "M0 0" : lines);
            using var filled = SKPath.ParseSvgPathData(shapes == "" ? "M0 0" : shapes);
            paint.StrokeCap = SKStrokeCap.Round;
            paint.StrokeJoin = SKStrokeJoin.Round;
            // Lines and shapes are both drawn in each pass, so all of the dark lies under all of
            // the white, also where a line meets a shape.
            for (var pass = 0; pass < 3; pass++)
            {
                // Shadowed foot, dark line, white sign.
                var grown = pass < 2 ? 13 : 0;
                canvas.Save();
                canvas.Translate(0, pass == 0 ? 4 : 0);
                // A shader takes the place of the colour, so the gradient has to wait for the last
                // pass, after the two that need plain navy.
                if (pass < 2) paint.Color = navy;
                else paint.Shader = Skin.Down(new SKRect(0, 15, 100, 85), Colour.White, Colour.Hex("CFEAFF"));
                paint.Style = SKPaintStyle.Stroke;
                // Half of the 13 lies on each side, which leaves a dark rim of 6.5 units: Cross is
                // 30 wide in the dark and 17 in white.
                paint.StrokeWidth = width + grown;
                if (lines != "") canvas.DrawPath(drawn, paint);
                // Shapes get a stroke of 6 at most, to round their corners: Home has 6 although
                // its width is 8, Gear keeps its 5.
                paint.StrokeWidth = MathF.Min(width, 6) + grown;
                // Holes run the same way round as the shape they are in, so Winding fills them
                // with dark and EvenOdd leaves them open in the white.
                filled.FillType = pass < 2 ? SKPathFillType.Winding : SKPathFillType.EvenOdd;
                if (shapes != "") DrawGrown(canvas, paint, filled);
                canvas.Restore();
            }
        });

    /// <summary>A shape and the line around it, one after the other: drawn as one, they cancel each other out where they overlap.</summary>
    private static void DrawGrown(SKCanvas canvas, SKPaint paint, SKPath path)
    {
        // The caller has set the stroke width. Half of it is added outside and taken from each
        // hole: in white, the hole of Gear shrinks from a radius of 12 to 9.5.
        foreach (var style in (ReadOnlySpan<SKPaintStyle>)[SKPaintStyle.Fill, SKPaintStyle.Stroke])
        {
            paint.Style = style;
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>One shape with a gradient, a dark line and a light upper edge.</summary>
    private static Sprite Solid(string name, string shape, string top, string bottom, string line) => Painted(name, (canvas, paint) =>
    {
        using var path = SKPath.ParseSvgPathData(shape);
        Body(canvas, paint, path, Colour.Hex(top), Colour.Hex(bottom), Colour.Hex(line).ToSkia());
    });

    private static void Body(SKCanvas canvas, SKPaint paint, SKPath path, Colour top, Colour bottom, SKColor line, float lineWidth = 11)
    {
        // A shader left from an earlier step would hide the line colour.
        paint.Shader = null;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = lineWidth;
        paint.Color = line;
        canvas.Save();
        // With the default width, the dark reaches 8.5 units below the shape but only 5.5 above
        // it.
        canvas.Translate(0, 3);
        canvas.DrawPath(path, paint);
        canvas.Restore();
        canvas.DrawPath(path, paint);
        paint.Style = SKPaintStyle.Fill;
        // Tight bounds leave out the control points of curves, so the gradient spans just what is
        // seen. The alpha of the line colour is still on the brush and scales the gradient too.
        paint.Shader = Skin.Down(path.TightBounds, top, bottom);
        canvas.DrawPath(path, paint);
        Shine(canvas, paint, path);
    }

    /// <summary>Light on the inner upper edge.</summary>
    private static void Shine(SKCanvas canvas, SKPaint paint, SKPath path)
    {
        canvas.Save();
        // Set before the shift, so that the clip stays on the shape while the stroke moves down.
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        canvas.Translate(0, 3.5f);
        paint.Style = SKPaintStyle.Stroke;
        // Twice the shift of 3.5: at a level upper edge the stroke covers 0 to 7 units inside the
        // shape, at a level lower edge it falls outside and is clipped away.
        paint.StrokeWidth = 7;
        paint.Shader = Skin.Down(path.TightBounds, new Colour(1, 1, 1, 0.85f), new Colour(1, 1, 1, 0));
        canvas.DrawPath(path, paint);
        canvas.Restore();
        paint.Style = SKPaintStyle.Fill;
        paint.Shader = null;
    }

    /// <summary>
    /// The brush lives for one painting only: a painter must not keep it, and nothing it sets
    /// reaches the next piece.
    /// </summary>
    private static Sprite Painted(string name, Action<SKCanvas, SKPaint> paint) => new(name, 100, 100, (canvas, _) =>
    {
        using var brush = new SKPaint { IsAntialias = true };
        paint(canvas, brush);
    })
    { Bleed = 4, IsScalable = true };

    /// <summary>
    /// Goes round in 32 points, four to a tooth: two at radius 38, then two at 28.
    /// </summary>
    private static string GearShape()
    {
        var shape = new System.Text.StringBuilder();
        const int teeth = 8;
        for (var i = 0; i < teeth * 4; i++)
        {
            // The half step puts the points evenly about the middle of each tooth: the first two
            // lie at 5.6 and 16.9 degrees. The path begins with "M87.8 53.7".
            var angle = (i + 0.5f) / (teeth * 4) * MathF.Tau;
            var radius = i % 4 is 0 or 1 ? 38 : 28;
            // Path data needs a point in its numbers; a culture with a decimal comma would split
            // each into two.
            shape.Append(System.Globalization.CultureInfo.InvariantCulture,
                $"{(i == 0 ? 'M' : 'L')}{50 + MathF.Cos(angle) * radius:0.0} {50 + MathF.Sin(angle) * radius:0.0} ");
        }
        // An arc that ends where it starts draws nothing, so the hole starts 0.1 aside and goes
        // the long way round.
        return shape + "Z M50.1 38A12 12 0 1 1 50 38Z";
    }
}
