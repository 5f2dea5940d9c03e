/*
 * Paints three backdrops of 1920 by 930 units. Each Sprite holds a callback that gets a canvas and
 * a rectangle and builds its scene from back to front: Wash lays the colour, Beams the light, and
 * figures, litter, corals or columns follow, with Hills among them as ground. The helpers keep no
 * state between calls and draw straight onto the canvas they are given. Colours are hex strings,
 * where eight digits start with the alpha and six are opaque.
 */
using SkiaSharp;

namespace SharkTide.Content.pictures;

/// <summary>The paintings behind the three tabs of the modes.</summary>
internal static class ModeBackdrops
{
    public const float Width = 1920, Height = 930;

    private const string Shark = "M100 20C88 8 70 5 56 6L44-12L40 8C30 10 20 14 12 17L0 0L4 20L-2 36L13 24C24 28 34 31 46 32L38 46L58 33C76 33 92 28 100 20Z";
    private const string Fish = "M20 6C14-1 8 0 4 5L0 1V11L4 7C8 12 14 13 20 6Z";

    /// <summary>Grey and littered in the west, clear and alive in the east.</summary>
    public static readonly Sprite CleanUp = new("clean-up backdrop", Width, Height, static (canvas, r) =>
    {
        Wash(canvas, r, new(0, 0), new(Width, 0), "66766E", "4E8E8C", "22B4CC", "3CD4EC");
        Wash(canvas, r, new(0, 0), new(0, Height), "30FFFFFF", "00000000", "90062C50");
        Beams(canvas, new SKPoint(1750, -500), 95, 135, "22FFFFFF");
        Hills(canvas, 760, 46, 190, "50083858");
        Hills(canvas, 850, 26, 130, "C8C8B47C");
        // The fixed seed gives the same scene at each painting. Litter, fish and corals all draw
        // from this one sequence, so an added or reordered call moves everything after it.
        var random = new Random(7);
        float Next(float most) => random.NextSingle() * most;
        Shape[][] litter = [ModePictures.BottleShapes, ModePictures.CanShapes, ModePictures.BagShapes];
        // The product of two random numbers gathers near 0: its mean is 1150 / 4, about 288, where
        // a single one would give 575. So litter thickens in the west, while fish and corals
        // subtract theirs from Width and crowd the east.
        for (var i = 0; i < 34; i++) Faint(canvas, litter[i % 3], Next(1) * Next(1150), Next(Height - 40), 0.5f + Next(0.5f), Next(360));
        for (var i = 0; i < 46; i++)
            Figure(canvas, Fish, Width - Next(1) * Next(1000), 110 + Next(680), 1.4f + Next(1.4f), i % 3 == 0 ? "B0FFD84A" : "70FFFFFF");
        string[] corals = ["FF7AA8", "FFB040", "B478F0", "4CDC8C"];
        for (var i = 0; i < 26; i++) Coral(canvas, random, new SKPoint(Width - Next(1) * Next(1100), Height), -90, 34 + Next(26), corals[i % 4], 4);
    });

    /// <summary>Rivals circle in red water.</summary>
    public static readonly Sprite Hunt = new("hunt backdrop", Width, Height, static (canvas, r) =>
    {
        Wash(canvas, r, new(0, 0), new(0, Height), "C8443C", "6A1C48", "1C1238");
        Beams(canvas, new SKPoint(900, -420), 50, 130, "1CFFD8A0");
        (float X, float Y, float Size)[] sharks = [(760, 50, 3.4f), (1280, 120, -2), (1900, 150, -2.6f), (20, 800, 3), (1340, 830, -3.2f), (560, 130, 1.3f)];
        // Sharks come before the hills, so the ground partly hides the two that start at y = 800
        // and 830.
        foreach (var (x, y, size) in sharks) Figure(canvas, Shark, x, y, size, "601A0820");
        Hills(canvas, 840, 50, 90, "B0140C28");
        Hills(canvas, 895, 22, 60, "FF0E0820");
    });

    /// <summary>A sunken hall of kings.</summary>
    public static readonly Sprite Hall = new("hall backdrop", Width, Height, static (canvas, r) =>
    {
        Wash(canvas, r, new(0, 0), new(0, Height), "8450DC", "42249C", "1C1458");
        Beams(canvas, new SKPoint(Width / 2, -160), 10, 170, "24FFE08C");
        for (var x = 60f; x < Width; x += 300) Column(canvas, x);
        Hills(canvas, 870, 14, 160, "FF181048");
        var random = new Random(3);
        for (var i = 0; i < 60; i++)
        {
            Figure(canvas, "M0-5L1-1L5 0L1 1L0 5L-1 1L-5 0L-1-1Z", random.NextSingle() * Width, random.NextSingle() * Height,
                1 + 2 * random.NextSingle(), "A0FFE9A0");
        }
    });

    private static SKPaint Brush(string colour) => new() { IsAntialias = true, Color = SKColor.Parse(colour) };

    private static void Wash(SKCanvas canvas, SKRect r, SKPoint from, SKPoint to, params string[] colours)
    {
        using var shader = SKShader.CreateLinearGradient(from, to, Array.ConvertAll(colours, SKColor.Parse), SKShaderTileMode.Clamp);
        using var brush = new SKPaint { Shader = shader };
        canvas.DrawRect(r, brush);
    }

    private static void Beams(SKCanvas canvas, SKPoint source, float fromDegrees, float toDegrees, string colour)
    {
        const int beams = 9;
        const float reach = 1500;
        var light = SKColor.Parse(colour);
        // Three evenly spaced stops keep full strength up to 750 units from the source and fade to
        // nothing at 1500, so the beams have no hard end.
        using var shader = SKShader.CreateRadialGradient(source, reach, [light, light, light.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var brush = new SKPaint { IsAntialias = true, Shader = shader };
        var (circle, step) = (SKRect.Create(source.X - reach, source.Y - reach, 2 * reach, 2 * reach), (toDegrees - fromDegrees) / beams);
        // Degrees run clockwise from the right, so 90 points straight down. The beams fill 35, 45
        // and 55 per cent of their step in turn, and the rest stays open.
        for (var i = 0; i < beams; i++) canvas.DrawArc(circle, fromDegrees + i * step, step * (0.35f + 0.1f * (i % 3)), true, brush);
    }

    private static void Hills(SKCanvas canvas, float y, float height, float length, string colour)
    {
        using var line = new SKPathBuilder();
        line.MoveTo(0, Height);
        // The weights 0.7 and 0.3 add up to 1, so the ridge stays within height of y: 714 to 806
        // for 760 and 46. Adding y inside the first sine gives ridges at other heights another
        // shape. Steps of 12 divide 1920 evenly, so the last point meets the right edge.
        for (var x = 0f; x <= Width; x += 12) line.LineTo(x, y + height * (0.7f * MathF.Sin(x / length + y) + 0.3f * MathF.Sin(x / length * 2.7f)));
        line.LineTo(Width, Height);
        using var path = line.Detach();
        using var brush = Brush(colour);
        canvas.DrawPath(path, brush);
    }

    /// <summary>A negative size turns it to the left.</summary>
    private static void Figure(SKCanvas canvas, string outline, float x, float y, float size, string colour)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var brush = Brush(colour);
        // Only the width takes the sign. At x = 1280, y = 120 and size -2, the shark's nose at 100
        // 20 lands on 1080 160: turned round, but not upside down.
        path.Transform(SKMatrix.CreateScaleTranslation(size, MathF.Abs(size), x, y));
        canvas.DrawPath(path, brush);
    }

    private static void Faint(SKCanvas canvas, Shape[] shapes, float x, float y, float size, float degrees)
    {
        using var veil = Brush("48000000");
        // The layer collects the whole drawing and blends it once at 0x48 of 255, about 28 per
        // cent, so overlapping shapes don't show through each other. Its bounds are set before the
        // transforms; 160 each way is enough, as 100 units at a scale below 1, turned about the
        // corner, reach at most 141.
        canvas.SaveLayer(SKRect.Create(x - 160, y - 160, 320, 320), veil);
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Scale(size);
        Drawn.Paint(canvas, shapes);
        canvas.Restore();
    }

    private static void Coral(SKCanvas canvas, Random random, SKPoint foot, float degrees, float length, string colour, int forks)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
        var tip = foot + new SKPoint(cos * length, sin * length);
        using var brush = Brush(colour);
        (brush.StrokeWidth, brush.StrokeCap) = (4 + 2.5f * forks, SKStrokeCap.Round);
        canvas.DrawLine(foot, tip, brush);
        // The recursion ends only at exactly 1, so forks has to start at 1 or more. A call with 4
        // draws 1 + 2 + 4 + 8 = 15 lines, whose widths go from 14 down to 6.5.
        if (forks == 1) return;
        foreach (var side in (int[])[-1, 1]) Coral(canvas, random, tip, degrees + side * (14 + 22 * random.NextSingle()), length * 0.78f, colour, forks - 1);
    }

    private static void Column(SKCanvas canvas, float x)
    {
        using var stone = Brush("38140C48");
        canvas.DrawRect(x - 44, 170, 88, Height, stone);
        canvas.DrawRoundRect(x - 66, 140, 132, 30, 8, 8, stone);
        // The grooves lay the same see-through colour over the shaft, so they come out darker, at
        // about 39 instead of 22 per cent. The capital stops at 170, where the shaft begins, and
        // so makes no dark seam.
        for (var groove = -1; groove <= 1; groove++) canvas.DrawRect(x + groove * 26 - 4, 184, 8, Height, stone);
    }
}
