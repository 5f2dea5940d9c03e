/*
 * Holds the sprites and skins of the duel screens, made once and shared. The large ones paint
 * straight onto the Skia canvas, the small ones are lists of shapes for Drawn, and Plate, Half,
 * Letter and Banner make those that come in sets. Painters get the canvas and their rectangle from
 * the sprite, and most positions are fixed numbers that fit the size given there. Down and Around
 * create shaders, which the caller has to dispose.
 */
using SkiaSharp;

namespace SharkTide.Content.pictures;

/// <summary>The pictures of the duels. The player's side is blue, the other one red.</summary>
internal static class DuelPictures
{
    /// <summary>
    /// Both plates come from one recipe, so that the two sides differ in nothing but colour.
    /// </summary>
    public static readonly Skin Blue = Plate("3FB0F5", "1557B5"), Red = Plate("FF7F62", "BC1F33");

    /// <summary>Two halves of the screen, torn apart by lightning. The reef shows through.</summary>
    public static readonly Sprite Arena = new("arena", 960, 540, static (canvas, r) =>
    {
        // This piece of path has no start and no close, because both halves and the flash use it.
        // That way the edges meet exactly along the lightning.
        const string bolt = "L516 0L474 176L512 190L452 356L488 368L440 540";
        // The light sits in the middle of each half, at 240 and 720 for a width of 960. The
        // colours begin with an alpha of F0, which lets a little of the scene through.
        Half(canvas, r, $"M0 0{bolt}H0Z", r.Width / 4, "#F0B4F2FF", "#F00B3A9C");
        Half(canvas, r, $"M960 0{bolt}H960Z", r.Width * 3 / 4, "#F0FFC890", "#F0901034");
        // The flash begins at -8 and ends at 548, outside the height of 540, so that its
        // round-blurred ends are not seen.
        using var path = SKPath.ParseSvgPathData("M518 -8" + bolt + "L438 548");
        using var glow = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 20, Color = SKColor.Parse("#FFE46A"), MaskFilter = glow };
        canvas.DrawPath(path, paint);
        // The wide yellow stroke is blurred and the thin white one on top is not, so the blur has
        // to go before the second stroke.
        paint.MaskFilter = null;
        paint.StrokeWidth = 6;
        paint.Color = SKColors.White;
        canvas.DrawPath(path, paint);
    });

    public static readonly Sprite V = Letter("V", "#E4FAFF", "#2C9CF2"), S = Letter("S", "#FFE9B0", "#F2402E");

    public static readonly Sprite RadarDish = new("radar", 480, 480, static (canvas, r) =>
    {
        var middle = new SKPoint(r.MidX, r.MidY);
        // The glass is nearly opaque and darkens towards its rim at 220.
        using var glass = Around(r.MidX, r.MidY, 220, "#F0128A7C", "#F504303F");
        using var brass = Down(0, r.Height, "#FFE9A0", "#B8741C");
        using var paint = new SKPaint { IsAntialias = true, Shader = glass };
        canvas.DrawCircle(middle, 220, paint);
        // While a shader is set it decides the colours, so it must go before the lines can take
        // their own.
        paint.Shader = null;
        paint.IsStroke = true;
        paint.StrokeWidth = 3;
        paint.Color = SKColor.Parse("#7078FFD8");
        // The rings lie at 56, 112 and 168, evenly spaced inside the glass.
        for (var ring = 1; ring <= 3; ring++) canvas.DrawCircle(middle, ring * 56, paint);
        canvas.DrawLine(20, r.MidY, 460, r.MidY, paint);
        canvas.DrawLine(r.MidX, 20, r.MidX, 460, paint);
        (paint.StrokeWidth, paint.Color) = (36, SKColor.Parse("#0C264E"));
        // The dark stroke covers 203 to 239 from the middle, and the brass on top covers 208 to
        // 234. That leaves a dark edge of 5 on both sides and stays within the sprite's 240.
        canvas.DrawCircle(middle, 221, paint);
        (paint.StrokeWidth, paint.Shader) = (26, brass);
        canvas.DrawCircle(middle, 221, paint);
        paint.Shader = null;
        paint.IsStroke = false;
        paint.Color = SKColor.Parse("#7A4316");
        // Twelve studs, 30 degrees apart, on the middle line of the brass.
        for (var i = 0; i < 12; i++) canvas.DrawCircle(r.MidX + 221 * MathF.Cos(i * MathF.Tau / 12), r.MidY + 221 * MathF.Sin(i * MathF.Tau / 12), 5, paint);
    });

    /// <summary>It points to the right, and trails a glow for a turn against the clock.</summary>
    public static readonly Sprite RadarBeam = new("radar beam", 404, 404, static (canvas, r) =>
    {
        // A sweep starts at the right and runs clockwise. The glow is strongest at the beam and
        // fades to nothing after a quarter turn, which is just the wedge that the arc below fills.
        using var trail = SKShader.CreateSweepGradient(new SKPoint(r.MidX, r.MidY), [SKColor.Parse("#D090FFD8"), SKColor.Parse("#0040FFB0")], [0, 0.25f]);
        using var paint = new SKPaint { IsAntialias = true, Shader = trail };
        canvas.DrawArc(r, 0, 90, true, paint);
        paint.Shader = null;
        paint.Color = SKColor.Parse("#E8FFF6");
        paint.StrokeWidth = 4;
        canvas.DrawLine(r.MidX, r.MidY, r.Right, r.MidY, paint);
        canvas.DrawCircle(r.MidX, r.MidY, 9, paint);
    });

    /// <summary>A swag of pennants in the colours of both sides.</summary>
    public static readonly Sprite Bunting = new("bunting", 640, 150, static (canvas, r) =>
    {
        // A parabola that gives 6 at both ends and 62 in the middle at 320. The string below is a
        // curve with its control point at 118, which gives the same 62, so the pennants hang
        // exactly on it. Change both together.
        static float Sag(float x) => 6 + 56 * (1 - MathF.Pow(x / 320 - 1, 2));
        var flags = new List<Shape>();
        for (var i = 0; i < 8; i++)
        {
            // Pennants are 56 wide and start every 80, the first from 12 to 68 and the last from
            // 572 to 628, which leaves 12 free at either end.
            var (left, right) = (i * 80 + 12f, i * 80 + 68f);
            // Invariant text is needed because a decimal comma would be read as a separator in
            // path data. The tip hangs 68 below the string, half way between the corners.
            var path = FormattableString.Invariant($"M{left} {Sag(left)}L{right} {Sag(right)}L{left + 28} {Sag(left + 28) + 68}Z");
            flags.Add(i % 2 == 0 ? new Shape(path, "#8CE6FF", "#1C72E0") : new Shape(path, "#FFA488", "#DE2F2A"));
        }
        // The string goes last, so that it covers the upper edges of the pennants.
        flags.Add(new Shape("M0 6Q320 118 640 6", "#FFF3D0", IsLine: true));
        Drawn.Paint(canvas, flags);
    })
    { Bleed = 6 };

    public static readonly Sprite Victory = Banner("victory", "#FFE878", "#F58A12", "#B85A08"),
        Draw = Banner("draw", "#A6ECFF", "#2A98D0", "#17628F"), Defeat = Banner("defeat", "#B9B9D6", "#63648F", "#3E3F66");

    /// <summary>What is left of the loser's meal.</summary>
    public static readonly Sprite Bones = Drawn.Picture("fish bones",
        new("M18 47H68V53H18ZM30 32H36V68H30ZM43 27H49V73H43ZM56 31H62V69H56Z", "#FFFFFF", "#B9BDD8"),
        new("M5 32L22 50L5 68ZM68 28Q90 32 96 50Q90 68 68 72Z", "#FFFFFF", "#B9BDD8"), new("M76 41L84 49M84 41L76 49", "#0C264E", IsLine: true));

    /// <summary>Stands for a shark that this game does not know.</summary>
    public static readonly Sprite Stranger = Drawn.Picture("stranger",
        new Shape("M4 52Q14 38 40 37L52 20L57 38Q72 41 82 47L96 32L92 52L96 68L82 56Q68 63 52 64L50 74L40 64Q14 64 4 52Z", "#33456E", "#141E3C"));

    public static readonly Sprite Scroll = Drawn.Picture("records",
        new("M24 14H78V84H24Z", "#FFF6DA", "#EFCB86"), new("M18 8H84Q90 14 84 20H18Q12 14 18 8ZM18 80H84Q90 86 84 92H18Q12 86 18 80Z", "#E0A055", "#96561C"),
        new("M35 34H67M35 49H67M35 64H56", "#B5482A", IsLine: true));

    public static readonly Sprite Stopwatch = new("stopwatch", 100, 100, static (canvas, _) =>
    {
        // Painted large, so that its line stays fine.
        canvas.Scale(0.4f);
        // The shapes are laid out in a square of 250, which the scale of 0.4 brings back to 100.
        // The outline of 9 shrinks with it to 3.6.
        Drawn.Paint(canvas,
        [
            new("M113 18H137V44H113ZM100 6H150V22H100ZM192 46L208 32L224 50L208 64Z", "#FFF3A0", "#E89A1C"),
            new("M125 38A102 102 0 1 1 124.9 38Z", "#FF9A7C", "#C9243A"), new("M125 56A84 84 0 1 1 124.9 56Z", "#FFFFFF", "#CFE4F5"),
            new("M125 64V76M125 204V216M49 140H61M189 140H201M71 86L78 93M179 86L172 93M71 194L78 187M179 194L172 187", "#5C7C9E", IsLine: true),
        ]);
    })
    { Bleed = 4, IsScalable = true };

    private static Skin Plate(string top, string bottom) => new() { Top = Colour.Hex(top), Bottom = Colour.Hex(bottom), RimWidth = 5, Gloss = 0.35f };

    public static SKShader Down(float from, float to, string top, string bottom) => SKShader.CreateLinearGradient(new SKPoint(0, from),
        new SKPoint(0, to), [SKColor.Parse(top), SKColor.Parse(bottom)], SKShaderTileMode.Clamp);

    public static SKShader Around(float x, float y, float radius, string inner, string outer) =>
        SKShader.CreateRadialGradient(new SKPoint(x, y), radius, [SKColor.Parse(inner), SKColor.Parse(outer)], SKShaderTileMode.Clamp);

    /// <summary>
    /// Paints one side of the arena: light around x at half height, then faint rays from the same
    /// point, all clipped to the outline.
    /// </summary>
    private static void Half(SKCanvas canvas, SKRect r, string outline, float x, string inner, string outer)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var light = Around(x, r.MidY, 380, inner, outer);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        canvas.DrawRect(r, paint);
        (paint.Shader, paint.Color) = (null, SKColors.White.WithAlpha(18));
        // Fourteen wedges of 12 degrees start about 25.7 degrees apart, so the gaps are a little
        // wider than the rays. Their radius of 500 reaches past the half, and the clip cuts them
        // off.
        for (var i = 0; i < 14; i++) canvas.DrawArc(SKRect.Create(x - 500, r.MidY - 500, 1000, 1000), i * 360f / 14, 12, true, paint);
        canvas.Restore();
    }

    private static Sprite Letter(string letter, string top, string bottom) => new(letter, 190, 220, (canvas, r) =>
    {
        using var font = new SKFont(Fonts.BlackWith(letter), 240) { SkewX = -0.2f };
        using var path = font.GetTextPath(letter, default(SKPoint));
        // Text is set from its baseline, so the path is moved until the middle of its true bounds,
        // slant included, meets the middle of the sprite.
        path.Transform(SKMatrix.CreateTranslation(r.MidX - path.TightBounds.MidX, r.MidY - path.TightBounds.MidY));
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round };
        // Half of each stroke falls outside the letter: the dark one reaches 17 and the white one
        // 8, so 9 of the dark stays visible. The wide one must come first, and the bleed of 20
        // leaves room for it.
        foreach (var (width, colour) in ((float, string)[])[(34, "#0C264E"), (16, "#FFFFFF")])
        {
            (paint.StrokeWidth, paint.Color) = (width, SKColor.Parse(colour));
            canvas.DrawPath(path, paint);
        }
        // The face comes last and hides the inner halves of both strokes.
        using var face = Down(20, r.Height - 30, top, bottom);
        (paint.IsStroke, paint.Shader) = (false, face);
        canvas.DrawPath(path, paint);
    })
    { Bleed = 20, IsScalable = true };

    /// <summary>
    /// The tails are painted before the band, which covers their inner ends. They start in the
    /// band's lower colour and darken to the fold, so they seem to lie behind it.
    /// </summary>
    private static Sprite Banner(string name, string top, string bottom, string fold) => new(name, 520, 190, (canvas, _) => Drawn.Paint(canvas,
    [
        new("M6 66L90 52V166L6 178L34 120ZM514 66L430 52V166L514 178L486 120Z", bottom, fold),
        new("M62 28Q260 -12 458 28V150Q260 112 62 150Z", top, bottom),
        new("M76 39Q260 3 444 39M76 134Q260 100 444 134", "#B0FFFFFF", IsLine: true),
    ]))
    { Bleed = 6, IsScalable = true };
}
