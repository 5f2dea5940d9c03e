/*
 * Draws the square head photos, the metal frames and badges for five levels, and the rows of one
 * to seven stars, as sprites built from vector paths. The arrays are filled while the class
 * initialises, so the tables of cloths and metals have to stand above the arrays whose makers read
 * them. Row numbers the makers from 1, and the makers give their sprites a drawing callback, in
 * which Small places the little shapes. Register answers by name for the blank photo and for a
 * numbered set of heads, apart from the arrays.
 */
using SkiaSharp;
using Head = QZM.QZMSharkCameraManager.AllHeadNameCate;

namespace SharkTide.Content.pictures;

/// <summary>The photos of the shark camera, their frames, level badges and stars. A frame lies on the same square as its photo.</summary>
public static class HeadPictures
{
    private const int HeadCount = QZM.QZMSharkCameraManager.AllHeadNameCate_LENGTHNUM, OldIcons = 14;
    private const float Corner = 15, Rim = 3;
    private const string StarPath = "M50 9L62 36L92 39L70 59L76 89L50 73L24 89L30 59L8 39L38 36Z";

    /// <summary>The photographer's cloths: the rarer the heads, the richer. Each serves up to the head that is named.</summary>
    private static readonly (Head Last, string Middle, string Edge)[] cloths =
    [
        (Head.nHead, "#F4EBD8", "#B9A582"), (Head.tiger, "#D8FBFF", "#4CC3DC"), (Head.narwhal, "#E6FFD0", "#4DBB7A"),
        (Head.megalodon, "#CFE6FF", "#3F7FE0"), (Head.wereshark, "#F0DCFF", "#9558DC"), (Head.hammerheadEvolved, "#FFE6EE", "#EE6A98"),
        (Head.kraken, "#FFE9C0", "#F2802A"), (Head.abysvaderEdulved, "#FFFBC8", "#F5B50E"),
    ];

    /// <summary>Wood, jade, silver, amethyst, gold.</summary>
    private static readonly (string Light, string Dark)[] metals =
        [("#E8B67A", "#9A5A24"), ("#B6F5A0", "#1F9A52"), ("#FFFFFF", "#6F9FD0"), ("#F0B8FF", "#7A2CD8"), ("#FFF7A8", "#F08A0C")];

    /// <summary>Named as the camera asks for them: the sharks count from 0, and the material head comes last.</summary>
    public static readonly Sprite[] Heads = Row(HeadCount, static n => Photo($"head{n - 1}_{(Head)(n % HeadCount)}", (Head)(n % HeadCount)));

    /// <summary>
    /// Index 0 holds level 1 or one star, since Row hands its makers i + 1. Frames and Levels are
    /// as long as the metals, so a new metal adds one of each.
    /// </summary>
    public static readonly Sprite[] Frames = Row(metals.Length, Frame), Levels = Row(metals.Length, Badge), Stars = Row(7, StarRow);

    /// <summary>Somebody who is not known.</summary>
    public static readonly Sprite Blank = Photo("blank", "#C4D8EA", "#6A8CB0",
        static () => HeadFaces.Blank("#54749A", "#36527A", new Shape("M40 54A10 10 0 1 1 54 63Q50 65 50 71M50 80V80.5", "#FFFFFF", IsLine: true)));

    /// <summary>
    /// The number here is the head itself, unlike in the names within Heads: "head3" gives head 3,
    /// while the entry named "head3_" and so on shows head 4. Such a longer name fails to parse
    /// here, because of its underscore, and gets null, as do numbers outside 1 to 14.
    /// </summary>
    [Registers]
    private static void Register() => Sprites.RegisterFamily("Atlas/profilesAtlas/", static name => name == Blank.Name ? Blank
        : name.StartsWith("head") && int.TryParse(name[4..], out var number) && number is >= 1 and <= OldIcons ? Photo(name, (Head)number) : null);

    /// <summary>
    /// The makers count from 1, which is why Frame and Badge take 1 off again to find their metal.
    /// </summary>
    private static Sprite[] Row(int count, Func<int, Sprite> make)
    {
        var row = new Sprite[count];
        for (var i = 0; i < count; i++) row[i] = make(i + 1);
        return row;
    }

    private static Sprite Photo(string name, Head head)
    {
        // Takes the first cloth whose last head is not below this one, so the table must stay in
        // the order of the enum and its last row must reach the highest head. A head beyond that
        // would get the default tuple, whose colours are null.
        var (_, middle, edge) = Array.Find(cloths, cloth => head <= cloth.Last);
        return Photo(name, middle, edge, () => head != Head.nHead ? HeadFaces.Of(head) : HeadFaces.Blank("#FFFFFF", "#C9D3DC",
            new Shape("M50 42L69 64H58V84H42V64H31Z", "#B6F57C", "#2DAA2E")));
    }

    /// <summary>
    /// The face comes as a function, so its shapes are fetched when the picture is drawn and not
    /// when the sprite is made.
    /// </summary>
    private static Sprite Photo(string name, string middle, string edge, Func<Shape[]> face) => new(name, 100, 100, (canvas, body) =>
    {
        // Drawn 1 inside the body, the rim of 3 reaches 1.5 to either side of this line and so 0.5
        // beyond the body, which the bleed of 2 has room for.
        using var outline = new SKRoundRect(SKRect.Inflate(body, -1, -1), Corner);
        using var light = SKShader.CreateRadialGradient(new SKPoint(50, 42), 68, [SKColor.Parse(middle), SKColor.Parse(edge)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        canvas.Save();
        canvas.ClipRoundRect(outline, antialias: true);
        canvas.DrawRect(body, paint);
        // Shrinks the face towards (50, 62), after the cloth is painted, so that the cloth still
        // fills the square. A face from 0 to 100 then spans 6 to 94 across and about 7.4 to 95.4
        // down.
        canvas.Scale(0.88f, 0.88f, 50, 62);
        Drawn.Paint(canvas, face());
        // Ends the clip as well as the scale; under the clip the outer half of the rim would be
        // cut off.
        canvas.Restore();
        // A paint with a shader ignores its colour, so the shader has to go before the rim can be
        // white.
        paint.Shader = null;
        paint.Color = SKColors.White;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Rim;
        canvas.DrawRoundRect(outline, paint);
    })
    { Bleed = 2, IsScalable = true };

    private static Sprite Frame(int level) => new($"head frame {level}", 100, 100, (canvas, body) =>
    {
        var (light, dark) = metals[level - 1];
        using var sheen = SKShader.CreateLinearGradient(default, new SKPoint(60, 110),
            [SKColor.Parse(light), SKColor.Parse(dark), SKColor.Parse(light), SKColor.Parse(dark)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 9, Color = new SKColor(12, 38, 78) };
        var ring = SKRect.Inflate(body, -1, -1);
        // The dark line of 9 goes under the metal line of 6, which leaves 1.5 of it showing along
        // both sides of the metal.
        canvas.DrawRoundRect(ring, Corner, Corner, paint);
        (paint.Shader, paint.StrokeWidth) = (sheen, 6);
        canvas.DrawRoundRect(ring, Corner, Corner, paint);
        // A stud for every level, so that frames differ by more than colour.
        for (var i = 0; i < level; i++) Small(canvas, 50 + (i - (level - 1) / 2f) * 13, 1, 0.13f, new Shape("M50 2L92 50L50 98L8 50Z", "#FFFFFF", light));
        // Levels 4 and 5 also get a ball on both upper corners. A ball has a radius of 40 * 0.2 =
        // 8 around y = 4 and so rises 4 above the body; the studs rise about 5. Keep the bleed
        // larger than that.
        if (level < 4) return;
        foreach (var x in (float[])[4, 96]) Small(canvas, x, 4, 0.2f, new Shape("M50 10A40 40 0 1 1 49.9 10Z", "#FFFFFF", light));
    })
    { Bleed = 10, IsScalable = true };

    private static Sprite Badge(int level) => new($"head level {level}", 100, 100, (canvas, _) =>
    {
        Drawn.Paint(canvas, [new Shape("M50 5L90 18V52Q90 80 50 95Q10 80 10 52V18Z", metals[level - 1].Light, metals[level - 1].Dark)]);
        for (var i = 0; i < level; i++)
        {
            // The chevrons are stacked 12 apart around y = 48: level 1 has one at 48, level 5 has
            // them at 24, 36, 48, 60 and 72.
            Small(canvas, 50, 48 + (i - (level - 1) / 2f) * 12, 0.46f, new Shape("M4 52L50 26L96 52V72L50 46L4 72Z", "#FFFFFF"));
        }
    })
    { Bleed = 6, IsScalable = true };

    /// <summary>All rows are equally wide, with their stars in the middle.</summary>
    private static Sprite StarRow(int stars) => new($"head stars {stars}", 200, 40, (canvas, _) =>
    {
        // Seven stars stand at 19, 46 and so on up to 181. With a half width of about 15 they just
        // fit into the 200, so a wider step or an eighth star would need a wider sprite.
        for (var i = 0; i < stars; i++) Small(canvas, 100 + (i - (stars - 1) / 2f) * 27, 20, 0.36f, new Shape(StarPath, "#FFF6A0", "#FFAE12"));
    })
    { Bleed = 4, IsScalable = true };

    /// <summary>
    /// Puts the middle of a 100 by 100 drawing at the given place. The canvas applies the later
    /// scale to the drawing first, so the shift is in unscaled units: the point 50 lands on x - 50
    /// * scale + 50 * scale = x.
    /// </summary>
    private static void Small(SKCanvas canvas, float x, float y, float scale, Shape shape)
    {
        canvas.Save();
        canvas.Translate(x - 50 * scale, y - 50 * scale);
        canvas.Scale(scale);
        Drawn.Paint(canvas, [shape]);
        canvas.Restore();
    }
}
