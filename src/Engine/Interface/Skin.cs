using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>
/// The house's panels: rounded, warm, with a white rim. Orange means go, green buy, blue back, red danger, and grey
/// only what cannot be used. A panel is painted once for every height it is used at and then stretched sideways.
/// </summary>
public sealed partial class Skin
{
    private readonly Dictionary<int, Sprite> byHeight = [];

    /// <summary>The face, from top to bottom.</summary>
    public required Colour Top { get; init; }
    public required Colour Bottom { get; init; }

    /// <summary>The thick lower edge that makes a button stand out of the screen.</summary>
    public Colour Lip { get; init; } = Colour.Clear;
    public float LipHeight { get; init; }

    public Colour Rim { get; init; } = Colour.White;
    public float RimWidth { get; init; } = 6;

    /// <summary>Round corners; never more than half the height.</summary>
    public float Radius { get; init; } = 34;

    /// <summary>0 to 1: how much light lies on the upper half.</summary>
    public float Gloss { get; init; }

    /// <summary>0 to 1.</summary>
    public float Shadow { get; init; } = 0.45f;

    /// <summary>Pressed into what is behind it instead of standing out.</summary>
    public bool IsSunken { get; init; }

    /// <summary>How texts on it look.</summary>
    public TextStyle Text { get; init; } = Texts.Plain;

    private Skin? round;

    /// <summary>The same with ends as round as they can be; a square becomes a disc.</summary>
    public Skin Round => round ??= new Skin
    {
        Top = Top, Bottom = Bottom, Lip = Lip, LipHeight = LipHeight, Rim = Rim, RimWidth = RimWidth, Radius = 999, Gloss = Gloss,
        Shadow = Shadow, IsSunken = IsSunken, Text = Text,
    };

    /// <summary>The piece for a rectangle of this height.</summary>
    public Sprite For(float height)
    {
        var key = Math.Clamp((int)MathF.Round(height), 8, 1200);
        if (byHeight.TryGetValue(key, out var sprite)) return sprite;
        var radius = MathF.Min(Radius, key / 2f);
        var side = MathF.Ceiling(radius + 2);
        return byHeight[key] = new Sprite($"panel {key}", side * 2 + 8, key, Paint)
        {
            Bleed = Shadow > 0 ? 18 : 2, Edges = new Vector4(side, 0, side, 0),
        };
    }

    private void Paint(SKCanvas canvas, SKRect body)
    {
        var radius = MathF.Min(Radius, body.Height / 2);
        using var paint = new SKPaint { IsAntialias = true };
        if (Shadow > 0) PaintShadow(canvas, body, radius);
        if (RimWidth > 0)
        {
            paint.Shader = Down(body, Rim, Colour.Lerp(Rim, Bottom, 0.18f));
            canvas.DrawRoundRect(body, radius, radius, paint);
        }
        var inside = Shrunk(body, RimWidth);
        radius = MathF.Max(2, radius - RimWidth);
        if (LipHeight > 0)
        {
            paint.Shader = null;
            paint.Color = Lip.ToSkia();
            canvas.DrawRoundRect(inside, radius, radius, paint);
            inside.Bottom -= LipHeight;
        }
        paint.Shader = Down(inside, Top, Bottom);
        canvas.DrawRoundRect(inside, radius, radius, paint);
        if (IsSunken) PaintSunken(canvas, inside, radius);
        if (Gloss > 0) PaintGloss(canvas, inside, radius);
    }

    private void PaintShadow(SKCanvas canvas, SKRect body, float radius)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(4, 26, 56, (byte)(255 * Shadow)), MaskFilter = blur };
        body.Offset(0, 6);
        canvas.DrawRoundRect(body, radius, radius, paint);
    }

    /// <summary>A dark edge above and a light one below, as light from above draws them in a hollow.</summary>
    private static void PaintSunken(SKCanvas canvas, SKRect r, float radius)
    {
        canvas.Save();
        using var shape = new SKRoundRect(r, radius, radius);
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        using var paint = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 10, MaskFilter = blur, Color = new SKColor(0, 10, 30, 130),
        };
        var edge = Shrunk(r, -4);
        edge.Bottom += 12;
        canvas.DrawRoundRect(edge, radius + 4, radius + 4, paint);
        canvas.Restore();
    }

    private void PaintGloss(SKCanvas canvas, SKRect r, float radius)
    {
        using var line = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.5f };
        line.Shader = Down(r, new Colour(1, 1, 1, 0.75f * Gloss), new Colour(1, 1, 1, 0));
        canvas.DrawRoundRect(Shrunk(r, 1.25f), radius - 1, radius - 1, line);
        var margin = MathF.Min(7, r.Height * 0.08f);
        var top = Shrunk(r, margin);
        // The rounder the panel, the more its edge cuts off the corners of the light.
        var inner = MathF.Max(2, MathF.Min(radius, r.Height / 2) - margin);
        using var face = new SKRoundRect(top, inner, inner);
        canvas.Save();
        canvas.ClipRoundRect(face, SKClipOperation.Intersect, true);
        top.Bottom = top.Top + r.Height * 0.42f;
        var round = MathF.Min(MathF.Max(2, radius - 6), top.Height / 2);
        // On buttons the light ends in an edge, as on glass; on tall panels it fades out.
        var foot = r.Height < 220 ? 0.12f * Gloss : 0;
        using var light = new SKPaint { IsAntialias = true, Shader = Down(top, new Colour(1, 1, 1, 0.55f * Gloss), new Colour(1, 1, 1, foot)) };
        canvas.DrawRoundRect(top, round, round, light);
        canvas.Restore();
    }

    internal static SKRect Shrunk(SKRect r, float by) => new(r.Left + by, r.Top + by, r.Right - by, r.Bottom - by);

    internal static SKShader Down(SKRect r, Colour top, Colour bottom) => SKShader.CreateLinearGradient(
        new SKPoint(0, r.Top), new SKPoint(0, r.Bottom), [top.ToSkia(), bottom.ToSkia()], SKShaderTileMode.Clamp);
}

internal static class SkiaColours
{
    public static SKColor ToSkia(this Colour c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    private static byte Byte(float v) => (byte)(Maths.Clamp01(v) * 255 + 0.5f);
}
