/*
 * Draws the logo as vector shapes and registers the fonts and title styles of the language
 * families. Register does all the registering and hooks into the making of labels, so that a label
 * made afterwards carries a UIFontReplacer. Paint is the drawing routine of the logo: it turns the
 * letters into a path, places a fin by them, lays two outlines below, fills the shapes and lets
 * Flood pour water into the letters.
 */
using SkiaSharp;

namespace SharkTide.Content.frontend;

/// <summary>The name of the game as a picture, and the fonts of the languages.</summary>
internal static class Lettering
{
    private const float LetterSize = 250;

    private static readonly Vector2 size = new(640, 330);

    private static readonly SKColor line = new(10, 62, 122), shadow = new(5, 34, 78);

    /// <summary>The titles of windows, until the language replaces it by the look of its own family.</summary>
    public static readonly TextStyle Title = Skin.Go.Text with { Name = "Title " + UIFontLoader.CommonFamily, OutlineWidth = 0.11f };

    [Registers]
    private static void Register()
    {
        Sprites.Register("Textures/Languages/Simplified Chinese/Logo", new Sprite("logo", size.X, size.Y, Paint) { Bleed = 30, IsScalable = true });
        RegisterFamily(UIFontLoader.CommonFamily, 0, Title with { LetterSpacing = 0 });
        // Chinese letters are dense: they stand a little apart, those of titles more so, and a thick line would clog them.
        RegisterFamily("zh-cn", 0.02f, Skin.Go.Text with { LetterSpacing = 0.06f });
        // This is an assignment, so it takes the place of a handler set before it. Labels made
        // earlier get no replacer from it.
        Ui.LabelMade = static label => label.Thing.Add<UIFontReplacer>();
    }

    /// <summary>
    /// Registers a family under two paths, the font for running text and the style for titles. The
    /// name of the style is set to match its path: "zh-cn" gives "Title zh-cn".
    /// </summary>
    private static void RegisterFamily(string family, float letterSpacing, TextStyle title)
    {
        UIFonts.Register(UIFontLoader.Folder + "FNT_Normal_" + family, new UIFont("FNT_Normal_" + family, letterSpacing));
        UIFonts.Register(UIFontLoader.Folder + "Title " + family, title with { Name = "Title " + family });
    }

    /// <summary>Two heavy letters that stand in the sea up to the waist, and a fin between them.</summary>
    private static void Paint(SKCanvas canvas, SKRect r)
    {
        using var font = new SKFont(Fonts.Black, LetterSize) { Subpixel = true };
        using var letters = font.GetTextPath("鲨潮", new SKPoint(0, 0));
        // The tight bounds measure the ink and not the line of text, so the letters end up truly
        // centred.
        var box = letters.TightBounds;
        // The letters sit 24 below the middle to leave room for the fin: in a box of 640 by 330
        // their centre is at 320, 189.
        letters.Transform(SKMatrix.CreateTranslation(r.MidX - box.MidX, r.MidY + 24 - box.MidY));
        using var fin = SKPath.ParseSvgPathData("M-64 0C-46 -14 -22 -62 44 -84C24 -58 26 -24 50 0Z");
        // This must follow the move of the letters, since it reads their new top. The foot of the
        // fin reaches 12 below that top, and the letters, painted later, cover what overlaps.
        fin.Transform(SKMatrix.CreateTranslation(r.MidX + 6, letters.TightBounds.Top + 12));

        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, Style = SKPaintStyle.StrokeAndFill };
        canvas.Save();
        canvas.RotateDegrees(-3, r.MidX, r.MidY);
        Line(new SKPoint(0, 12), shadow, 40);
        Line(default, line, 34);
        paint.Style = SKPaintStyle.Fill;
        paint.Shader = Down(fin.TightBounds, "BFE6F7", "3E86C8");
        canvas.DrawPath(fin, paint);
        paint.Shader = Down(letters.TightBounds, "FFFFFF", "DDF4FF");
        canvas.DrawPath(letters, paint);
        Flood(canvas, paint, letters);
        canvas.Restore();

        void Line(SKPoint by, SKColor colour, float width)
        {
            canvas.Save();
            canvas.Translate(by);
            (paint.Color, paint.StrokeWidth) = (colour, width);
            canvas.DrawPath(letters, paint);
            canvas.DrawPath(fin, paint);
            canvas.Restore();
        }
    }

    /// <summary>
    /// Fills the lower part of the letters with two layers of water, each a shape with a wavy top
    /// that is clipped to the letters. It expects the paint to be set to filling.
    /// </summary>
    private static void Flood(SKCanvas canvas, SKPaint paint, SKPath letters)
    {
        var box = letters.TightBounds;
        canvas.Save();
        canvas.ClipPath(letters, SKClipOperation.Intersect, true);
        for (var wave = 0; wave < 2; wave++)
        {
            using var surface = new SKPathBuilder();
            surface.MoveTo(box.Left, box.Bottom);
            // Going up to 6 past the edge makes the last step reach it whatever the width: for a
            // width of 100 the last x is 102.
            for (var x = box.Left; x <= box.Right + 6; x += 6)
            {
                // The first surface lies 54% down the letters and the second 61%, both swinging by
                // 9. The shift of 2.2 keeps the waves from running in parallel, so the pale first
                // layer shows as a foam of uneven width.
                surface.LineTo(x, box.Top + box.Height * (0.54f + wave * 0.07f) + MathF.Sin((x - box.Left) / 34 + wave * 2.2f) * 9);
            }
            surface.LineTo(box.Right, box.Bottom);
            surface.Close();
            using var water = surface.Detach();
            paint.Shader = wave == 0 ? Down(box, "7FE3FF", "7FE3FF") : Down(water.TightBounds, "39B9F2", "1668C4");
            canvas.DrawPath(water, paint);
        }
        canvas.Restore();
        // The paint belongs to the caller, so it is handed back without the colours of the water.
        paint.Shader = null;
    }

    private static SKShader Down(SKRect r, string top, string bottom) => SKShader.CreateLinearGradient(new SKPoint(0, r.Top), new SKPoint(0, r.Bottom),
        [SKColor.Parse(top), SKColor.Parse(bottom)], SKShaderTileMode.Clamp);
}
