/*
 * Paints the particle pictures with SkiaSharp into one square texture and tells where each lies in
 * it. The table of names and drawing functions fixes the layout: the position of an entry is its
 * cell, counted row by row. Paint runs through the table, moves the canvas to each cell and calls
 * its function, while Find turns a name into texture coordinates by the same arithmetic. Random
 * shapes use fixed seeds and so keep their arrangement from run to run.
 */
using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>
/// The small pictures of all particles, painted into one texture so that they are drawn together. They are white or
/// grey; the presets colour them.
/// </summary>
public static class ParticlePictures
{
    /// <summary>
    /// Eight cells of 128 pixels make 1024 a side, with room for 64 pictures; an entry beyond that
    /// would fall outside the texture.
    /// </summary>
    private const int Cell = 128, Columns = 8;

    /// <summary>
    /// Called with the canvas already moved and scaled to the cell. It may change scale, turn or
    /// clip freely, since Paint restores them.
    /// </summary>
    private delegate void Draw(SKCanvas canvas);

    /// <summary>
    /// Shared by the filled heart and the one of light. As y runs upwards, the point at -0.85 is
    /// the lower tip.
    /// </summary>
    private const string heart =
        "M0 -0.85 C-0.7 -0.2 -0.9 0.1 -0.85 0.4 C-0.8 0.9 -0.15 0.95 0 0.45 C0.15 0.95 0.8 0.9 0.85 0.4 C0.9 0.1 0.7 -0.2 0 -0.85 Z";

    // Each draws inside a square from -1 to 1, y upwards.
    private static readonly (string name, Draw draw)[] all =
    [
        ("soft", static c => Glow(c, 0.95f, 0)),
        ("glow", static c => { Glow(c, 0.95f, 0); Glow(c, 0.45f, 0); Glow(c, 0.25f, 0.3f); }),
        ("bubble", Bubble),
        ("drop", static c =>
        {
            // The round end flies ahead.
            Fill(c, "M0 -0.9 C0.15 -0.4 0.45 0 0.45 0.4 A0.45 0.45 0 0 1 -0.45 0.4 C-0.45 0 -0.15 -0.4 0 -0.9 Z", 255, 0.03f);
        }),
        ("foam", Foam),
        ("smoke", static c => Puffs(c, 8, 0.31f, 0.07f, 230)),
        ("dust", static c => Puffs(c, 8, 0.33f, 0.1f, 150)),
        ("spark", static c => { Fill(c, "M0 0.95 L0.12 0 L0 -0.95 L-0.12 0 Z", 255, 0.06f); Glow(c, 0.5f, 0); }),
        ("star", static c => Fill(c, Star(5, 0.92f, 0.42f), 255, 0.03f)),
        ("twinkle", static c => { Fill(c, Star(4, 0.95f, 0.12f), 255, 0.02f); Glow(c, 0.55f, 0); }),
        ("shard", static c =>
        {
            // The whole outline in a darker grey, then one facet in white over it, which makes a
            // flat shape look cut.
            Fill(c, "M-0.2 0.9 L0.45 0.2 L0.1 -0.9 L-0.4 -0.1 Z", 190, 0.02f);
            Fill(c, "M-0.2 0.9 L0.1 0 L0.1 -0.9 L-0.4 -0.1 Z", 255, 0.01f);
        }),
        ("feather", Feather),
        ("ring", static c => Ring(c, 0.8f, 0.12f)),
        ("flame", static c =>
        {
            // Three tongues round a hot heart: one alone is a drop.
            Fill(c,
                "M0.04 0.96 C0.32 0.62 0.16 0.42 0.36 0.16 C0.44 0.26 0.46 0.4 0.42 0.56 C0.66 0.24 0.74 -0.1 0.62 -0.42 C0.5 -0.8 0.2 -0.92 0 -0.92 "
                + "C-0.3 -0.92 -0.6 -0.75 -0.64 -0.38 C-0.68 -0.05 -0.46 0.08 -0.54 0.4 C-0.36 0.3 -0.27 0.16 -0.24 0.02 C-0.06 0.3 -0.16 0.62 0.04 0.96 Z",
                185, 0.035f);
            // The inner flame is white and lies over the grey outer one, so a preset's colour
            // comes out brighter in the heart.
            Fill(c,
                "M0.04 0.34 C0.1 0 0.38 -0.16 0.34 -0.5 C0.3 -0.74 0.14 -0.82 0 -0.82 C-0.16 -0.82 -0.34 -0.7 -0.32 -0.46 C-0.3 -0.2 -0.04 -0.06 0.04 0.34 Z",
                255, 0.06f);
        }),
        ("flake", Flake),
        ("paper", static c =>
        {
            // A sheet slightly grey, with a white slanting strip along its top like a fold that
            // catches light.
            Fill(c, "M-0.6 0.45 L0.6 0.45 L0.6 -0.45 L-0.6 -0.45 Z", 235, 0.01f);
            Fill(c, "M-0.6 0.45 L0.6 0.45 L0.6 0.25 L-0.6 0.1 Z", 255, 0.01f);
        }),
        ("coin", Coin),
        ("heart", static c => Fill(c, heart, 255, 0.02f)),
        ("stone", static c =>
        {
            // Dark below and white on the upper facet, so that the stone seems lit from above.
            Fill(c, "M-0.7 0.2 L-0.2 0.75 L0.5 0.6 L0.8 0 L0.4 -0.65 L-0.4 -0.6 Z", 170, 0.01f);
            Fill(c, "M-0.7 0.2 L-0.2 0.75 L0.5 0.6 L0.2 0.1 Z", 255, 0.01f);
        }),
        ("bolt", static c =>
        {
            // A narrow full line, then the same way wide, faint and blurred as its glow.
            Line(c, "M-0.1 0.95 L0.3 0.35 L-0.2 0.1 L0.25 -0.35 L-0.1 -0.95", 0.13f, 255, 0.02f);
            Line(c, "M-0.1 0.95 L0.3 0.35 L-0.2 0.1 L0.25 -0.35 L-0.1 -0.95", 0.3f, 90, 0.1f);
        }),
        ("bat", static c =>
        {
            // The second half of the path is the first with x negated, so a change to one wing has
            // to be made to both.
            Fill(c,
                "M0 0.3 L0.12 0.5 L0.2 0.25 C0.5 0.7 0.8 0.6 0.98 0.2 C0.8 0.25 0.7 0.1 0.68 -0.1 C0.5 0 0.35 "
                + "-0.1 0.3 -0.3 C0.15 -0.2 0.05 -0.4 0 -0.6 C-0.05 -0.4 -0.15 -0.2 -0.3 -0.3 C-0.35 -0.1 -0.5 0 "
                + "-0.68 -0.1 C-0.7 0.1 -0.8 0.25 -0.98 0.2 C-0.8 0.6 -0.5 0.7 -0.2 0.25 L-0.12 0.5 Z", 255, 0.01f);
        }),
        ("gift", static c =>
        {
            // From back to front: box, lid, ribbon and bow, each lighter than the one before or as
            // light.
            Fill(c, "M-0.7 0.35 L0.7 0.35 L0.7 -0.75 L-0.7 -0.75 Z", 170, 0.01f);
            Fill(c, "M-0.8 0.55 L0.8 0.55 L0.8 0.2 L-0.8 0.2 Z", 210, 0.01f);
            Fill(c, "M-0.14 0.55 L0.14 0.55 L0.14 -0.75 L-0.14 -0.75 Z", 255, 0.01f);
            // Two loops from one knot. The control points at 1.1 lie outside the square, but the
            // curve peaks near 0.78, so the bow is not cut off.
            Line(c, "M0 0.55 C-0.5 1.1 -0.6 0.5 0 0.55 C0.6 0.5 0.5 1.1 0 0.55", 0.12f, 255, 0.01f);
        }),
        ("crumb", static c => { Fill(c, "M-0.5 0.1 L-0.1 0.55 L0.5 0.3 L0.45 -0.3 L-0.1 -0.5 Z", 255, 0.02f); }),
        ("ray", static c => { c.Scale(0.16f, 1); Glow(c, 0.95f, 0); }),
        ("speck", static c => Glow(c, 0.5f, 0.35f)),
        ("skull", Skull),
        ("spray", Spray),
        ("tongue", Tongue),
        ("candy", Candy),
        ("shock", static c =>
        {
            using var paint = Brush(255);
            // Clear up to 0.45 of the radius, then rising ever faster to full white at 0.965,
            // which lies 0.917 from the middle, and gone at the rim: a sharp front with a soft
            // trail inside.
            paint.Shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), 0.95f,
                [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(30), SKColors.White.WithAlpha(110), SKColors.White, SKColors.White.WithAlpha(0)],
                [0.45f, 0.75f, 0.9f, 0.965f, 1], SKShaderTileMode.Clamp);
            c.DrawCircle(0, 0, 0.95f, paint);
        }),
        ("streak", static c => { Fill(c, "M0 0.95 C0.1 0.5 0.1 -0.5 0 -0.95 C-0.1 -0.5 -0.1 0.5 0 0.95 Z", 255, 0.05f); }),
        ("leaf", static c =>
        {
            Fill(c, "M0 0.9 C0.6 0.4 0.5 -0.4 0 -0.9 C-0.5 -0.4 -0.6 0.4 0 0.9 Z", 215, 0.01f);
            Line(c, "M0 0.8 L0 -0.9", 0.06f, 255, 0.01f);
        }),
        ("vapour", Vapour),
        ("billow", Billow),
        ("arc", static c =>
        {
            const string way = "M-0.95 -0.1 L-0.62 0.14 L-0.5 -0.04 L-0.2 0.2 L-0.06 0.02 L0.2 0.16 L0.34 -0.08 L0.62 0.08 L0.95 -0.16";
            // Glow, core and side branches use thinner lines in turn. The branches start at two
            // corners of the main way, so they must move with it.
            Line(c, way, 0.16f, 70, 0.06f);
            Line(c, way, 0.035f, 255, 0.008f);
            Line(c, "M-0.2 0.2 L-0.08 0.36 L0.06 0.32 L0.2 0.52 M0.34 -0.08 L0.46 -0.26 L0.6 -0.24 L0.7 -0.4", 0.022f, 220, 0.008f);
        }),
        // A heart of light, which hides nothing: a bright rim with a soft glow inside.
        ("beat", static c =>
        {
            c.Scale(0.92f);
            using var shape = SKPath.ParseSvgPathData(heart);
            // The strokes follow the outline and the clip cuts off their outer half: of the width
            // 0.17 about 0.085 is seen. Wide and faint to narrow and full, the three together fade
            // inwards.
            c.ClipPath(shape, antialias: true);
            Line(c, heart, 0.9f, 50, 0.12f);
            Line(c, heart, 0.45f, 110, 0.07f);
            Line(c, heart, 0.17f, 255, 0.015f);
        }),
    ];

    /// <summary>
    /// Static fields are set in the order in which they stand, so this has to stay below the table
    /// that Number reads.
    /// </summary>
    private static readonly Dictionary<string, int> places = Number();

    public static IEnumerable<string> Names => places.Keys;

    /// <summary>
    /// The size given must match the bytes from Paint: 1024 * 1024 pixels of 4 bytes.
    /// </summary>
    internal static Picture Atlas { get; } = Picture.Later(Cell * Columns, Cell * Columns, Paint);

    /// <summary>
    /// Where a picture lies in the texture: left, top, right, bottom. The soft one for names that are not there.
    /// </summary>
    internal static Vector4 Find(string name)
    {
        // An unknown name gives 0, the first entry, so the soft picture must stay at the head of
        // the table. A null name throws.
        var at = places.GetValueOrDefault(name);
        var (x, y) = (at % Columns, at / Columns);
        // The edge is half a pixel of the texture. It keeps smoothing between pixels from reaching
        // into the next cell.
        const float step = 1f / Columns, edge = 0.5f / (Cell * Columns);
        // The shard has number 10, so column 2 and row 1: its left is 0.25 and its top 0.125, each
        // moved inwards by the edge.
        return new Vector4(x * step + edge, y * step + edge, (x + 1) * step - edge, (y + 1) * step - edge);
    }

    private static Dictionary<string, int> Number()
    {
        // Case does not matter in names. Should a name occur twice, the later entry wins.
        var places = new Dictionary<string, int>(StringComparer.OrdinalIgnoreCase);
        for (var i = 0; i < all.Length; i++) places[all[i].name] = i;
        return places;
    }

    private static byte[] Paint()
    {
        var info = new SKImageInfo(Cell * Columns, Cell * Columns, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        // Drawing is done in premultiplied alpha; ReadPixels below converts to the plain alpha of
        // info.
        using var surface = SKSurface.Create(info.WithAlphaType(SKAlphaType.Premul));
        var canvas = surface.Canvas;
        for (var i = 0; i < all.Length; i++)
        {
            // Undone after each picture, so that the scaling, turning or clipping of one does not
            // reach the next.
            canvas.Save();
            // Set before the canvas is moved, while coordinates are still pixels of the texture.
            // It stops blur from spilling into neighbouring cells.
            canvas.ClipRect(SKRect.Create(i % Columns * Cell, i / Columns * Cell, Cell, Cell));
            canvas.Translate((i % Columns + 0.5f) * Cell, (i / Columns + 0.5f) * Cell);
            // One unit is 61.44 of the 64 pixels from middle to edge, which leaves a margin of
            // about 2.5 pixels. The minus turns y upwards.
            canvas.Scale(Cell * 0.48f, -Cell * 0.48f);
            all[i].draw(canvas);
            canvas.Restore();
        }
        using var bitmap = new SKBitmap(info);
        surface.ReadPixels(info, bitmap.GetPixels(), info.RowBytes, 0, 0);
        var pixels = bitmap.Bytes;
        // Black under what is clear would show as a dark line around every picture.
        for (var i = 0; i < pixels.Length; i += 4) if (pixels[i + 3] == 0) pixels.AsSpan(i, 3).Fill(255);
        return pixels;
    }

    // ---- strokes

    private static SKPaint Brush(byte grey, float blur = 0) => new()
    {
        IsAntialias = true, Color = new SKColor(grey, grey, grey),
        MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null,
    };

    /// <summary>
    /// The shape is opaque, and grey sets its brightness. Blur is in units of the square, like the
    /// path, and 0 means none.
    /// </summary>
    private static void Fill(SKCanvas canvas, string path, byte grey, float blur)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = Brush(grey, blur);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>
    /// Unlike Fill this takes an alpha: the line is white and may be see-through.
    /// </summary>
    private static void Line(SKCanvas canvas, string path, float width, byte alpha, float blur)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = Brush(255, blur);
        paint.Color = paint.Color.WithAlpha(alpha);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(shape, paint);
    }

    /// <summary>
    /// The core is the part of the radius that stays fully white, and must be below 1 for the stops
    /// to rise. With core 0.3 they are 0.3, 0.44, 0.65, 0.825 and 1; at radius 0.25 the white
    /// reaches 0.075.
    /// </summary>
    private static void Glow(SKCanvas canvas, float radius, float core)
    {
        using var paint = Brush(255);
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), radius,
            [SKColors.White, SKColors.White.WithAlpha(215), SKColors.White.WithAlpha(90), SKColors.White.WithAlpha(22), SKColors.White.WithAlpha(0)],
            [core, core + (1 - core) * 0.2f, core + (1 - core) * 0.5f, core + (1 - core) * 0.75f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(0, 0, radius, paint);
    }

    private static void Ring(SKCanvas canvas, float radius, float width)
    {
        using var paint = Brush(255, 0.03f);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        // The stroke lies half inside and half outside the radius: 0.8 with width 0.12 covers 0.74
        // to 0.86 before the blur.
        canvas.DrawCircle(0, 0, radius, paint);
    }

    private static void Bubble(SKCanvas canvas)
    {
        using var inside = Brush(255);
        // Nearly clear in the middle and brightest at 0.93 of the radius, so that it reads as a
        // thin skin.
        inside.Shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), 0.9f,
            [SKColors.White.WithAlpha(20), SKColors.White.WithAlpha(50), SKColors.White.WithAlpha(235), SKColors.White.WithAlpha(0)], [0, 0.6f, 0.93f, 1],
            SKShaderTileMode.Clamp);
        canvas.DrawCircle(0, 0, 0.9f, inside);
        using var light = Brush(255, 0.04f);
        // The large light at the upper left and its small reflection opposite make the disc look
        // round.
        canvas.DrawOval(-0.32f, 0.38f, 0.22f, 0.15f, light);
        canvas.DrawCircle(0.35f, -0.42f, 0.08f, light);
    }

    /// <summary>Torn lace: on the water it lies nearly flat, where large bubbles would be so many pale discs.</summary>
    private static void Foam(SKCanvas canvas)
    {
        // The fixed seed keeps the picture the same. One more or one fewer call to the generator
        // changes whatever is drawn after it.
        var random = new Random(11);
        for (var i = 0; i < 7; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.39996f);
            // The first patch sits in the middle. The others lie 0.3 to 0.5 away with a size of at
            // most 0.44, so they end within 0.94.
            var (r, size) = (i == 0 ? 0 : 0.3f + 0.2f * random.NextSingle(), 0.3f + 0.14f * random.NextSingle());
            using var patch = Brush(255);
            patch.Shader = SKShader.CreateRadialGradient(new SKPoint(c * r, s * r), size,
                [SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(70), SKColors.White.WithAlpha(0)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(c * r, s * r, size, patch);
        }
        for (var i = 0; i < 150; i++)
        {
            var (s, c) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            // An exponent of 0.5 would spread the dots evenly over the disc; 0.7 draws them
            // inwards, and half of them lie within about 0.55.
            var r = MathF.Pow(random.NextSingle(), 0.7f) * 0.9f;
            using var paint = Brush(255, 0.006f);
            // From 225 in the middle down to 108 at the rim.
            paint.Color = paint.Color.WithAlpha((byte)(225 - 130 * r));
            // The product of two random numbers is mostly small, so fine dots are common and large
            // ones rare.
            canvas.DrawCircle(c * r, s * r, 0.014f + 0.05f * random.NextSingle() * random.NextSingle(), paint);
        }
    }

    /// <summary>Many drops at once, close together in the middle.</summary>
    private static void Spray(SKCanvas canvas)
    {
        var random = new Random(5);
        for (var i = 0; i < 40; i++)
        {
            var (s, c) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            // Half of the drops lie within about 0.49.
            var r = MathF.Pow(random.NextSingle(), 0.8f) * 0.86f;
            using var paint = Brush(255, 0.01f);
            paint.Color = paint.Color.WithAlpha((byte)(250 - 110 * r));
            // The last factor falls from 1.25 in the middle to about 0.73 at the rim, so outer
            // drops are smaller.
            canvas.DrawCircle(c * r, s * r, (0.045f + 0.12f * random.NextSingle() * random.NextSingle()) * (1.25f - r * 0.6f), paint);
        }
    }

    /// <summary>Water that is thrown up: thick below, torn into drops above.</summary>
    private static void Tongue(SKCanvas canvas)
    {
        using (var fade = Brush(255, 0.03f))
        {
            // The foot is clear at -0.95 and reaches alpha 200 near -0.34, so the water rises
            // without a hard lower edge.
            fade.Shader = SKShader.CreateLinearGradient(new SKPoint(0, -0.95f), new SKPoint(0, 0.8f),
                [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(200), SKColors.White], [0, 0.35f, 1], SKShaderTileMode.Clamp);
            using var shape = SKPath.ParseSvgPathData(
                "M-0.5 -0.95 C-0.42 -0.3 -0.5 0 -0.34 0.3 C-0.3 0.05 -0.22 0 -0.2 0.2 C-0.18 0.45 -0.12 0.6 0.02 0.72 C0.1 0.5 0.06 0.2 0.16 0.1 "
                + "C0.26 0.1 0.24 0.3 0.34 0.42 C0.44 0.1 0.38 -0.3 0.5 -0.95 Z");
            canvas.DrawPath(shape, fade);
        }
        using var drop = Brush(255, 0.015f);
        // Loose drops above and beside the tips. The highest ends at 0.92, inside the square.
        foreach (var (x, y, r) in ((float, float, float)[])[(0.04f, 0.84f, 0.08f), (-0.33f, 0.45f, 0.06f), (0.37f, 0.57f, 0.06f), (-0.2f, 0.62f, 0.05f),
            (0.2f, 0.72f, 0.045f), (-0.42f, 0.62f, 0.035f)])
        {
            canvas.DrawCircle(x, y, r, drop);
        }
    }

    /// <summary>A wrapped sweet.</summary>
    private static void Candy(SKCanvas canvas)
    {
        // The wrapper's ends come first, so that the round middle covers their inner points.
        Fill(canvas, "M-0.4 0 L-0.95 0.42 L-0.8 0 L-0.95 -0.42 Z M0.4 0 L0.95 0.42 L0.8 0 L0.95 -0.42 Z", 225, 0.01f);
        using var middle = Brush(205);
        canvas.DrawCircle(0, 0, 0.5f, middle);
        using var stripe = Brush(255);
        stripe.Style = SKPaintStyle.Stroke;
        stripe.StrokeWidth = 0.16f;
        canvas.Save();
        using var round = SKPath.ParseSvgPathData("M-0.5 0 A0.5 0.5 0 1 1 0.5 0 A0.5 0.5 0 1 1 -0.5 0 Z");
        // The path is the same circle of radius 0.5 as the middle; it keeps the slanting stripes
        // on the sweet.
        canvas.ClipPath(round, antialias: true);
        canvas.DrawLine(-0.5f, -0.2f, 0.2f, 0.5f, stripe);
        canvas.DrawLine(-0.2f, -0.5f, 0.5f, 0.2f, stripe);
        canvas.Restore();
    }

    /// <summary>Lumps round a middle, the lower ones in the shade of the upper ones.</summary>
    private static void Puffs(SKCanvas canvas, int seed, float size, float blur, byte alpha)
    {
        var random = new Random(seed);
        const int lumps = 10;
        var places = new Vector2[lumps];
        // Starts at 1: the first place stays zero and is the lump in the middle.
        for (var i = 1; i < lumps; i++)
        {
            // The other nine stand 40 degrees apart, each moved on by up to 24 degrees.
            var (s, c) = MathF.SinCos((i + random.NextSingle() * 0.6f) * MathF.Tau / (lumps - 1));
            // The distance is at most 0.9 less the size, and a lump is at most as large as the
            // size, so the rim stays within 0.9 before the blur.
            places[i] = new Vector2(c, s) * (0.9f - size) * (0.75f + 0.25f * random.NextSingle());
        }
        // From low to high, so that the upper lumps are painted last and lie over the lower ones.
        Array.Sort(places, static (a, b) => a.Y.CompareTo(b.Y));
        foreach (var place in places)
        {
            // After sorting, the middle lump is known by its place alone. It is half as large
            // again and uses no random number.
            var radius = size * (place == Vector2.Zero ? 1.5f : 0.75f + 0.25f * random.NextSingle());
            using var paint = Brush(255, blur);
            // Higher lumps are lighter. As y stays well within -1 to 1, neither value leaves the
            // range of a byte.
            var (light, shade) = ((byte)(236 + 19 * place.Y), (byte)(188 + 30 * place.Y));
            paint.Shader = SKShader.CreateRadialGradient(new SKPoint(place.X - radius * 0.2f, place.Y + radius * 0.35f), radius * 1.3f,
                [new SKColor(light, light, light, alpha), new SKColor(shade, shade, shade, alpha)], SKShaderTileMode.Clamp);
            canvas.DrawCircle(place.X, place.Y, radius, paint);
        }
    }

    /// <summary>
    /// A plump head of smoke, heaped up out of balls that cover one another: the light falls on each from the upper left, and its other
    /// side is in violet shade. To be shown nearly upright, or the light would come from everywhere.
    /// </summary>
    private static void Billow(SKCanvas canvas)
    {
        // From the back to the front: a wide crown, then the cheeks before it.
        foreach (var (x, y, radius) in ((float, float, float)[])[(0.10f, 0.42f, 0.50f), (0.50f, 0.02f, 0.44f), (-0.46f, 0.14f, 0.46f), (0.24f, -0.44f, 0.46f),
            (-0.34f, -0.40f, 0.42f), (-0.02f, 0.00f, 0.54f)])
        {
            using var paint = Brush(255, 0.018f);
            // The light's centre is about 0.61 radii off the ball's middle, so the far edge is
            // 1.61 radii from it, just beyond the gradient's 1.55, and gets the darkest violet.
            paint.Shader = SKShader.CreateRadialGradient(new SKPoint(x - radius * 0.38f, y + radius * 0.48f), radius * 1.55f,
                [new SKColor(255, 255, 255), new SKColor(240, 234, 244), new SKColor(200, 184, 222), new SKColor(158, 138, 196)],
                [0.1f, 0.42f, 0.8f, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(x, y, radius, paint);
        }
    }

    /// <summary>A torn patch that thins out into wisps: lit from above, and dark in its folds, so that many of them are one billowing cloud.</summary>
    private static void Vapour(SKCanvas canvas)
    {
        var random = new Random(19);
        const int lumps = 90;
        // Counts down, from the rim to the middle, so the dense middle patches lie on top.
        for (var i = lumps; i > 0; i--)
        {
            // As many everywhere, but small and thin at the rim.
            var away = MathF.Sqrt(i / (float)lumps);
            var (s, c) = MathF.SinCos(i * 2.39996f + random.NextSingle());
            // Brighter towards the top, with chance adding or taking up to 0.375, which makes the
            // folds.
            var lit = 0.5f + 0.32f * s * away + 0.75f * (random.NextSingle() - 0.5f);
            // The bounds keep the grey between 153 and 255, so dark folds never turn black.
            var grey = (byte)(255 * Math.Clamp(lit + 0.35f, 0.6f, 1));
            using var paint = Brush(grey, 0.05f);
            // From about 125 in the middle to 55 at the rim.
            paint.Color = paint.Color.WithAlpha((byte)(125 - 70 * away * away));
            canvas.DrawOval(c * away * 0.76f, s * away * 0.76f, 0.1f + 0.2f * random.NextSingle() * (1.3f - away), 0.08f + 0.12f * (1.3f - away), paint);
        }
    }

    /// <summary>
    /// Builds an SVG path whose corners lie in turn on the outer and the inner radius.
    /// </summary>
    private static string Star(int points, float outer, float inner)
    {
        var path = "";
        for (var i = 0; i < points * 2; i++)
        {
            // Begins straight up and goes half a point at a time: 36 degrees for a star of five.
            var (s, c) = MathF.SinCos(MathF.PI / 2 + i * MathF.PI / points);
            var r = i % 2 == 0 ? outer : inner;
            // The invariant format matters: a culture with decimal commas would spoil the path.
            // Corner 1 of the star with radii 0.92 and 0.42 lies at 126 degrees and becomes
            // L-0.247 0.34.
            path += FormattableString.Invariant($"{(i == 0 ? "M" : "L")}{c * r:0.###} {s * r:0.###} ");
        }
        return path + "Z";
    }

    private static void Feather(SKCanvas canvas)
    {
        Fill(canvas, "M-0.1 0.95 C0.5 0.6 0.45 -0.1 0.1 -0.5 L0 -0.95 L-0.1 -0.5 C-0.45 -0.1 -0.45 0.5 -0.1 0.95 Z", 235, 0.02f);
        Line(canvas, "M-0.08 0.8 L0 -0.95", 0.06f, 255, 0);
        using var cut = Brush(255);
        // Clear takes away what is painted under the stroke, so the slits in the vane are truly
        // transparent and not dark.
        cut.BlendMode = SKBlendMode.Clear;
        cut.Style = SKPaintStyle.Stroke;
        cut.StrokeWidth = 0.05f;
        canvas.DrawLine(0.05f, 0.25f, 0.5f, 0.45f, cut);
        canvas.DrawLine(-0.05f, 0, -0.5f, 0.15f, cut);
        canvas.DrawLine(0.05f, -0.2f, 0.45f, 0, cut);
    }

    private static void Flake(SKCanvas canvas)
    {
        for (var i = 0; i < 6; i++)
        {
            Line(canvas, "M0 0 L0 0.9 M0 0.5 L0.22 0.72 M0 0.5 L-0.22 0.72", 0.1f, 255, 0.01f);
            // The turns add up, so six arms of 60 degrees go once round.
            canvas.RotateDegrees(60);
        }
    }

    private static void Coin(SKCanvas canvas)
    {
        // Rim, face and star have different greys, so that they stay distinct under a single
        // colour.
        using var rim = Brush(190);
        canvas.DrawCircle(0, 0, 0.9f, rim);
        using var face = Brush(255);
        canvas.DrawCircle(0, 0, 0.72f, face);
        Fill(canvas, Star(5, 0.5f, 0.24f), 205, 0.01f);
    }

    private static void Skull(SKCanvas canvas)
    {
        Fill(canvas, "M-0.3 -0.8 L0.3 -0.8 L0.32 -0.4 C0.9 -0.2 0.85 0.9 0 0.9 C-0.85 0.9 -0.9 -0.2 -0.32 -0.4 Z", 255, 0.01f);
        using var hole = Brush(255);
        // Eyes and nose are cut out, so that what lies behind the particle shows through them.
        hole.BlendMode = SKBlendMode.Clear;
        canvas.DrawCircle(-0.32f, 0.15f, 0.2f, hole);
        canvas.DrawCircle(0.32f, 0.15f, 0.2f, hole);
        canvas.DrawRect(-0.05f, -0.28f, 0.1f, 0.14f, hole);
    }
}
