/*
 * Holds the skins, the text style and the drawn sprites that the shark camera's screens share.
 * Each is a static object made once, so a tint belongs on the image that shows it and not on the
 * object here. Sheet makes skins from two colours, Drawn.Picture makes signs from SVG paths, and
 * the remaining sprites paint straight onto a Skia canvas, with Line and Drum as helpers. Their
 * drawing functions capture nothing and depend on the canvas and rectangle alone.
 */
using SharkTide.Content.pictures;
using SkiaSharp;

namespace SharkTide.Content.china.camera;

/// <summary>What the photographer's things are made of.</summary>
internal static class CameraLooks
{
    public static readonly Skin Print = Sheet("FFFFFF", "F1EADB", radius: 12, shadow: 0.5f);
    public static readonly Skin Undeveloped = Sheet("22384F", "35506B", radius: 36, shadow: 0, isSunken: true);
    public static readonly Skin Caption = Sheet("17395F", "0F2A4A", radius: 18, shadow: 0);
    public static readonly Skin Page = Sheet("FBF0D6", "EBD7AC", radius: 20, shadow: 0.4f);
    public static readonly Skin Leather = Sheet("A8452F", "6E2418", radius: 40, shadow: 0.7f, rim: "E8B67A");
    public static readonly Skin Tray = Sheet("2A1118", "4A1E26", radius: 36, shadow: 0.5f, rim: "C9B8B4", isSunken: true);
    public static readonly Skin Card = Sheet("FFFFFF", "D6EEF6", radius: 30, shadow: 0.6f);
    public static readonly Skin Glow = Sheet("FFF09A", "FFB31C", radius: 30, shadow: 0);

    /// <summary>White, to be tinted.</summary>
    public static readonly Skin Tab = new()
    {
        Top = Colour.White, Bottom = Colour.Hex("D0D8E0"), Lip = Colour.Hex("8A96A4"), LipHeight = 8, Gloss = 0.4f, Radius = 28,
    };

    /// <summary>
    /// A copy of the dark style, so whatever is not named here follows that style.
    /// </summary>
    public static readonly TextStyle Ink = Texts.Dark with { Name = "Ink", IsBold = true };

    public static readonly Sprite Peg = Drawn.Picture("peg",
        new("M38 4H62L60 96H52L50 62L48 96H40Z", "#FFE0A0", "#D9923C"), new("M35 40H65V52H35Z", "#F2F6FA", "#8795A5"));

    /// <summary>It sags between the edges of the screen.</summary>
    public static readonly Sprite Cord = new("cord", 480, 16, static (canvas, _) =>
    {
        // A quadratic curve reaches only halfway to its control point: the lowest point is (1 + 2
        // * 25 + 1) / 4 = 13. With half the stroke that makes 14.3, inside the height of 16.
        using var path = SKPath.ParseSvgPathData("M0 1Q240 25 480 1");
        using var paint = Line("#5A3A1C", 2.6f);
        canvas.DrawPath(path, paint);
        (paint.Color, paint.StrokeWidth) = (SKColor.Parse("#F0D8A8"), 1.5f);
        // The same path again, lighter and thinner, leaves a dark border of (2.6 - 1.5) / 2 = 0.55
        // on both sides.
        canvas.DrawPath(path, paint);
    })
    { Bleed = 2, IsScalable = true };

    /// <summary>
    /// Later shapes cover earlier ones, so the lens has to follow the body and its band. Its
    /// circles end at 49.9 instead of 50, since an SVG arc with equal ends draws nothing.
    /// </summary>
    public static readonly Sprite Camera = Drawn.Picture("camera",
        new("M30 30Q36 12 54 6Q50 18 58 30Z", "#86DCFF", "#2387E2"), new("M70 22H84V30H70Z", "#FF9A86", "#E2382F"),
        new("M14 28H86Q94 28 94 36V78Q94 86 86 86H14Q6 86 6 78V36Q6 28 14 28Z", "#F2F6FA", "#B5C4D4"),
        new("M6 46H94V74H6Z", "#4CC3DC", "#2387E2"), new("M50 35A23 23 0 1 1 49.9 35Z", "#55697F", "#22384F"),
        new("M50 43A15 15 0 1 1 49.9 43Z", "#9BEBFF", "#1560C0"), new("M42 55Q44 50 49 49", "#FFFFFF", IsLine: true));

    public static readonly Sprite Pencil = Drawn.Picture("pencil",
        new("M22 62L66 18L82 34L38 78Z", "#FFE27A", "#F7A01C"), new("M22 62L38 78L14 86Z", "#FFF2D8", "#E0C690"),
        new("M66 18L74 10L90 26L82 34Z", "#FFB0B8", "#E2586F"));

    public static readonly Sprite Arrow = Drawn.Picture("becomes", new Shape("M8 36H50V14L94 50L50 86V64H8Z", "#FFF09A", "#FF9C12"));

    /// <summary>
    /// The bulb reaches from 44 to 82, and the shade painted after it covers it down to 62, so only
    /// the lower part shows.
    /// </summary>
    public static readonly Sprite Lamp = Drawn.Picture("red lamp",
        new("M47 -20H53V30H47Z", "#55697F"), new("M50 44A19 19 0 1 1 49.9 44Z", "#FFD0B8", "#FF3A2A"),
        new("M12 62Q16 26 50 24Q84 26 88 62Z", "#8795A5", "#3A4754"));

    public static readonly Sprite Light = new("light", 128, 128, static (canvas, body) =>
    {
        // The radius of 63 is one less than half the edge, so the light is fully transparent
        // before it meets the border. Clamp continues that transparency into the corners.
        using var shine = SKShader.CreateRadialGradient(new SKPoint(64, 64), 63, [SKColors.White, SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shine };
        canvas.DrawRect(body, paint);
    });

    /// <summary>Holds a photo on its page by two corners.</summary>
    public static readonly Sprite Corners = new("photo corners", 100, 100, static (canvas, _) =>
    {
        // Two triangles, at the upper left and the lower right. They begin 2 units outside the
        // square, which the bleed of 3 allows, so they wrap over the photo's edge.
        using var path = SKPath.ParseSvgPathData("M-2 -2H15L-2 15ZM102 102H85L102 85Z");
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse("#6E4424") };
        canvas.DrawPath(path, paint);
    })
    { Bleed = 3, IsScalable = true };

    /// <summary>White, to be tinted.</summary>
    public static readonly Sprite Ribbon = new("ribbon", 76, 200, static (canvas, _) =>
    {
        using var path = SKPath.ParseSvgPathData("M0 0H76V200L38 170L0 200Z");
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(60, 40, 20, 70) };
        // The shadow goes first, moved by 4, and the bleed of 6 has room for it. The canvas must
        // be moved back before the white ribbon is painted over it.
        canvas.Translate(4, 4);
        canvas.DrawPath(path, paint);
        canvas.Translate(-4, -4);
        paint.Color = SKColors.White;
        canvas.DrawPath(path, paint);
    })
    { Bleed = 6, Edges = new Vector4(0, 40, 0, 4) };

    public static readonly Sprite Cartridge = new("film cartridge", 152, 640, static (canvas, _) =>
    {
        Drum(canvas, SKRect.Create(48, 0, 56, 44), "#2A3440", "#8795A5");
        Drum(canvas, SKRect.Create(4, 50, 144, 570), "#0E4A5C", "#4CC3DC");
        Drum(canvas, SKRect.Create(4, 230, 144, 216), "#8A8068", "#FFF6DA");
        // The two end caps come last, to cover the ends of the body: it runs from 50 to 620, they
        // from 32 to 68 and from 604 to 640.
        foreach (var y in (float[])[32, 604]) Drum(canvas, SKRect.Create(0, y, 152, 36), "#2A3440", "#A9B8C8");
    });

    /// <summary>A piece of an upright cylinder, lit from the left.</summary>
    private static void Drum(SKCanvas canvas, SKRect piece, string shade, string light)
    {
        // Both points have the same y, so the colour changes only across the piece. The brightest
        // line lies at 35 percent of the width, for the body at 4 + 0.35 * 144 = 54.4.
        using var round = SKShader.CreateLinearGradient(new SKPoint(piece.Left, 0), new SKPoint(piece.Right, 0),
            [SKColor.Parse(shade), SKColor.Parse(light), SKColor.Parse(shade)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = round };
        canvas.DrawRoundRect(piece, 8, 8, paint);
    }

    /// <summary>
    /// The caller owns the paint and has to dispose of it, as Cord does.
    /// </summary>
    private static SKPaint Line(string colour, float width) =>
        new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = SKColor.Parse(colour) };

    /// <summary>
    /// Naming a rim is what makes it visible: without one the width is 0, and the colour falls back
    /// to the top colour.
    /// </summary>
    private static Skin Sheet(string top, string bottom, float radius, float shadow, string? rim = null, bool isSunken = false) => new()
    {
        Top = Colour.Hex(top), Bottom = Colour.Hex(bottom), Radius = radius, Shadow = shadow, IsSunken = isSunken,
        Rim = Colour.Hex(rim ?? top), RimWidth = rim == null ? 0 : 6,
    };
}
