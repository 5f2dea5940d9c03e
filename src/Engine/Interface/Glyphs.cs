using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>A painted character: the letter itself, or the letter with a line of some width around it.</summary>
internal sealed class PaintedGlyph
{
    public readonly Patch Patch = new();

    /// <summary>From the pen on the baseline to the painted pixels, y down.</summary>
    public int Left, Top;
    public Character Character = null!;
    public float Pixels, Line;
}

/// <summary>Painted characters by face, size and line width, made as they are needed.</summary>
internal static class Glyphs
{
    private readonly record struct Key(Character Character, int Pixels, int Line);

    private static readonly Dictionary<Key, PaintedGlyph> glyphs = [];

    /// <summary>Line is the width around the letter; all sizes in pixels.</summary>
    public static PaintedGlyph Get(Character character, float pixels, float line)
    {
        // Quarter pixels are finer than anybody sees.
        var key = new Key(character, (int)MathF.Round(pixels * 4), (int)MathF.Round(line * 4));
        if (!glyphs.TryGetValue(key, out var glyph))
        {
            glyphs[key] = glyph = new PaintedGlyph { Character = character, Pixels = key.Pixels / 4f, Line = key.Line / 4f };
        }
        if (glyph.Patch.Page == null) Paint(glyph);
        return glyph;
    }

    private static void Paint(PaintedGlyph glyph)
    {
        using var font = new SKFont(glyph.Character.Face!, glyph.Pixels) { Hinting = SKFontHinting.None, Subpixel = true, Edging = SKFontEdging.Antialias };
        using var path = font.GetGlyphPath(glyph.Character.Glyph);
        var bounds = path?.TightBounds ?? new SKRect(0, -glyph.Pixels, glyph.Character.Advance * glyph.Pixels, glyph.Pixels * 0.25f);
        glyph.Left = (int)MathF.Floor(bounds.Left - glyph.Line) - 1;
        glyph.Top = (int)MathF.Floor(bounds.Top - glyph.Line) - 1;
        var width = (int)MathF.Ceiling(bounds.Right + glyph.Line) + 1 - glyph.Left;
        var height = (int)MathF.Ceiling(bounds.Bottom + glyph.Line) + 1 - glyph.Top;
        Pages.Paint(glyph.Patch, width, height, (glyph, font, path), static (canvas, with) =>
        {
            var (glyph, font, path) = with;
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            canvas.Translate(-glyph.Left, -glyph.Top);
            if (path == null || path.IsEmpty)
            {
                // A face of ready-made pictures.
                canvas.DrawText(glyph.Character.Text!, 0, 0, SKTextAlign.Left, font, paint);
                return;
            }
            if (glyph.Line > 0)
            {
                paint.Style = SKPaintStyle.StrokeAndFill;
                paint.StrokeWidth = glyph.Line * 2;
                paint.StrokeJoin = SKStrokeJoin.Round;
            }
            canvas.DrawPath(path, paint);
        });
    }
}
