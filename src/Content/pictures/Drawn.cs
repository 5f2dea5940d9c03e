using SkiaSharp;

namespace SharkTide.Content.pictures;

/// <summary>One shape of a picture: its outline as path data in a square of 100, and its colours from top to foot.</summary>
internal readonly record struct Shape(string Path, string Top, string Bottom = "", bool IsLine = false)
{
    /// <summary>Without the light and shade along its edge, which would cover a small shape.</summary>
    public bool IsFlat { get; init; }
}

/// <summary>
/// Small pictures in the house's style: flat shapes with soft gradients, one dark line around all of them, light from above.
/// </summary>
internal static class Drawn
{
    private const float Outline = 9, Inner = 2.2f;

    public static Sprite Picture(string name, params Shape[] shapes) =>
        new(name, 100, 100, (canvas, _) => Paint(canvas, shapes)) { Bleed = 5, IsScalable = true };

    /// <summary>Lies over a part of another picture, and has no line of its own around it.</summary>
    public static Sprite Light(string name, Shape shape) => new(name, 100, 100, (canvas, _) =>
    {
        using var brush = new SKPaint { IsAntialias = true };
        using var path = SKPath.ParseSvgPathData(shape.Path) ?? new SKPath();
        Fill(canvas, brush, path, shape with { IsFlat = true });
    })
    { Bleed = 5, IsScalable = true };

    /// <summary>Its lines are that fine: a picture that is shown large would have bars around it.</summary>
    public static void Paint(SKCanvas canvas, IReadOnlyList<Shape> shapes, float line = 1)
    {
        using var brush = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        var paths = new SKPath[shapes.Count];
        for (var i = 0; i < paths.Length; i++) paths[i] = SKPath.ParseSvgPathData(shapes[i].Path) ?? new SKPath();

        // The dark line runs around the whole picture, thicker at its foot.
        brush.Style = SKPaintStyle.StrokeAndFill;
        brush.StrokeWidth = Outline * line;
        brush.Color = new SKColor(12, 38, 78);
        foreach (var drop in (float[])[3, 0])
        {
            canvas.Save();
            canvas.Translate(0, drop * line);
            for (var i = 0; i < paths.Length; i++) if (!shapes[i].IsLine) canvas.DrawPath(paths[i], brush);
            canvas.Restore();
        }
        for (var i = 0; i < paths.Length; i++)
        {
            if (shapes[i].IsLine) Line(canvas, brush, paths[i], shapes[i]);
            else Fill(canvas, brush, paths[i], shapes[i], line);
            paths[i].Dispose();
        }
    }

    private static void Line(SKCanvas canvas, SKPaint brush, SKPath path, Shape shape)
    {
        brush.Style = SKPaintStyle.Stroke;
        brush.StrokeWidth = 3.4f;
        brush.Color = SKColor.Parse(shape.Top);
        canvas.DrawPath(path, brush);
    }

    private static void Fill(SKCanvas canvas, SKPaint brush, SKPath path, Shape shape, float line = 1)
    {
        var box = path.TightBounds;
        var (top, bottom) = (SKColor.Parse(shape.Top), SKColor.Parse(shape.Bottom == "" ? shape.Top : shape.Bottom));
        using var gradient = SKShader.CreateLinearGradient(new SKPoint(0, box.Top), new SKPoint(0, box.Bottom), [top, bottom], SKShaderTileMode.Clamp);
        brush.Style = SKPaintStyle.Fill;
        brush.Color = SKColors.White;
        brush.Shader = gradient;
        canvas.DrawPath(path, brush);
        brush.Shader = null;
        if (shape.IsFlat) return;
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        brush.Style = SKPaintStyle.Stroke;
        brush.StrokeWidth = Inner * 2 * line;
        brush.Color = new SKColor(12, 38, 78, 70);
        canvas.DrawPath(path, brush);
        canvas.Translate(0, 2.6f * line);
        brush.Color = new SKColor(255, 255, 255, 90);
        canvas.DrawPath(path, brush);
        canvas.Restore();
    }
}
