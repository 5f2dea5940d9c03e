/*
 * Gives painters short calls for drawing on a Skia canvas with path text. Picture wraps a painter
 * into a sprite, and Shape, Line and Glow do the actual painting. Box, Disc, Rule and Grain only
 * write the path and pass it on. At and Inside run another painter with a moved origin or a clip,
 * and put the canvas back afterwards. Copies of an easel share one canvas, so such a change holds
 * for whatever is painted inside it.
 */
using SkiaSharp;

namespace SharkTide.Content.pictures;

/// <summary>Strokes for the large pictures of the home. Colours are "#RRGGBB" or "#AARRGGBB"; y runs down.</summary>
internal readonly struct Easel(SKCanvas canvas)
{
    private const string Ink = "#2A1408";

    /// <summary>
    /// The painter gets a new easel for each canvas it is asked to paint on, so it should keep none
    /// of them.
    /// </summary>
    public static Sprite Picture(string name, float width, float height, Action<Easel> paint, float bleed = 0) =>
        new(name, width, height, (canvas, _) => paint(new Easel(canvas))) { Bleed = bleed };

    /// <summary>A shape with a gradient from its top to its foot, and a dark line of this width around it.</summary>
    public void Shape(string data, string top, string? bottom = null, float outline = 0)
    {
        // The data must be a valid path, as Skia returns null for one that it cannot read.
        using var path = SKPath.ParseSvgPathData(data);
        using var gradient = SKShader.CreateLinearGradient(new SKPoint(0, path.TightBounds.Top),
            new SKPoint(0, path.TightBounds.Bottom),
            [SKColor.Parse(top), SKColor.Parse(bottom ?? top)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = gradient };
        // The line is centred on the edge and the shape then covers its inner half, so it is drawn
        // twice as wide: an outline of 3 needs a stroke of 6. Under a see-through fill the inner
        // half would show.
        if (outline > 0) Line(data, Ink, outline * 2);
        canvas.DrawPath(path, paint);
    }

    public void Line(string data, string colour, float width)
    {
        using var path = SKPath.ParseSvgPathData(data);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width, Color = SKColor.Parse(colour) };
        (paint.StrokeCap, paint.StrokeJoin) = (SKStrokeCap.Round, SKStrokeJoin.Round);
        canvas.DrawPath(path, paint);
    }

    public void Box(float x, float y, float width, float height, float radius, string top, string? bottom = null,
        float outline = 0) =>
        Shape(Rounded(x, y, width, height, radius), top, bottom, outline);

    public void Disc(float x, float y, float radius, string top, string? bottom = null, float outline = 0) =>
        Shape(Circle(x, y, radius), top, bottom, outline);

    public void Rule(float x, float y, float toX, float toY, string colour, float width) =>
        Line(Path($"M{x} {y}L{toX} {toY}"), colour, width);

    /// <summary>Light that fades from the middle; or, turned round, shade that grows towards the edge.</summary>
    public void Glow(float x, float y, float radius, string middle, string edge)
    {
        // Past the radius the edge colour goes on, and the paint fills the whole clip. For light
        // the edge should therefore have an alpha of zero, and Inside can keep a shade within a
        // shape.
        using var fade = SKShader.CreateRadialGradient(new SKPoint(x, y), radius, [SKColor.Parse(middle), SKColor.Parse(edge)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade };
        canvas.DrawPaint(paint);
    }

    /// <summary>Paints something that has its own origin and size.</summary>
    public void At(float x, float y, float scale, Action<Easel> paint)
    {
        canvas.Save();
        canvas.Translate(x, y);
        // A negative scale mirrors from left to right without turning the picture upside down, as
        // -2 gives -2 along x and 2 along y.
        canvas.Scale(scale, MathF.Abs(scale));
        paint(this);
        canvas.Restore();
    }

    public void Inside(string data, Action<Easel> paint)
    {
        using var path = SKPath.ParseSvgPathData(data);
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        // The painter gets this same easel, since the clip sits on the shared canvas.
        paint(this);
        canvas.Restore();
    }

    /// <summary>The waving lines of wood, along x.</summary>
    public void Grain(float x, float y, float width, float height, int lines, string colour)
    {
        for (var i = 0; i < lines; i++)
        {
            // Each line has its own share of the height, moved by noise. With a noise of 0.5, the
            // second of four lines in a height of 100 lies 37.5 below y. The seeds contain y, so
            // that boards at different heights get different grain, yet the same board looks the
            // same each time it is painted.
            var (at, from) = (y + height * (i + Noise(i + (int)y)) / lines, x + width * 0.5f * Noise(i * 7 + (int)y));
            var (length, bend) = (width * (0.2f + 0.3f * Noise(i * 3 + (int)y)), 14 * Noise(i * 5) - 7);
            // The first half bends one way, and the t command mirrors it for the second half,
            // which makes one smooth wave of the full length.
            Line(Path($"M{from} {at}q{length / 4} {bend} {length / 2} 0t{length / 2} 0"), colour, 2.5f);
        }
    }

    public static float Noise(int seed) => bodies.Contour.Noise(seed);

    /// <summary>
    /// It takes a FormattableString so that the numbers are still unformatted when they arrive, and
    /// are then written with a decimal point in any culture.
    /// </summary>
    public static string Path(FormattableString data) => FormattableString.Invariant(data);

    /// <summary>
    /// Two half circles, from the left point to the right one and back, because a single arc cannot
    /// end where it starts.
    /// </summary>
    public static string Circle(float x, float y, float r) =>
        Path($"M{x - r} {y}a{r} {r} 0 1 0 {2 * r} 0a{r} {r} 0 1 0 {-2 * r} 0Z");

    /// <summary>
    /// Each corner is a curve with the true corner as its control point. The radius should be at
    /// most half the shorter side, or the straight edges would run backwards.
    /// </summary>
    public static string Rounded(float x, float y, float w, float h, float r) =>
        Path($"M{x + r} {y}H{x + w - r}q{r} 0 {r} {r}V{y + h - r}q0 {r} {-r} {r}H{x + r}q{-r} 0 {-r} {-r}V{y + r}q0 {-r} {r} {-r}Z");
}
