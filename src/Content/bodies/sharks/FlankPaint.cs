using SkiaSharp;

namespace SharkTide.Content.bodies.sharks;

/// <summary>
/// Pictures for the flanks of sharks, which cover the body's own colours as far as they are opaque. Places are those of the plain
/// shark: the nose at x = 2, the root of the tail at -2, the back near y = 0.6 and the belly near -0.55.
/// </summary>
internal static class FlankPaint
{
    private static int HeightFor(SharkLook look) => look.Detail == 2 ? 512 : 128;

    /// <summary>From a formula, which must depend on nothing but the place.</summary>
    public static Func<SharkLook, Picture> Formula(Func<float, float, Colour> colourAt) => look =>
    {
        var (tail, nose) = SharkMaker.Ends(look);
        return Picture.PaintLater(HeightFor(look) * 2, HeightFor(look), (x, y) =>
            colourAt(SharkMaker.Unstretched(look, Maths.LerpFree(tail, nose, x)), (0.5f - y) * (nose - tail) / 2));
    };

    /// <summary>With brush and pen; a unit of the body is 100 of the canvas, whose y runs down from the middle of the body.</summary>
    public static Func<SharkLook, Picture> Drawing(Action<SKCanvas, SKPaint> draw) => look =>
    {
        var (tail, nose) = SharkMaker.Ends(look);
        var (width, height) = (HeightFor(look) * 2, HeightFor(look));
        return Picture.Later(width, height, () =>
        {
            using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var canvas = new SKCanvas(bitmap);
            using var brush = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
            canvas.Clear(SKColors.Transparent);
            var unit = width / (nose - tail);
            canvas.Translate(-tail * unit, height / 2f);
            canvas.Scale(unit / 100);
            draw(canvas, brush);
            canvas.Flush();
            var bytes = new byte[width * height * 4];
            var i = 0;
            foreach (var pixel in bitmap.Pixels) (bytes[i++], bytes[i++], bytes[i++], bytes[i++]) = (pixel.Red, pixel.Green, pixel.Blue, pixel.Alpha);
            return bytes;
        });
    };

    // ---- patterns that several skins share

    /// <summary>Soft blots of the size of a unit, 0 to 1.</summary>
    public static float Blots(float x, float y, int seed = 0)
    {
        var (i, j) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (u, v) = (Maths.SmoothStep(0, 1, x - i), Maths.SmoothStep(0, 1, y - j));
        float At(int a, int b) => Contour.Noise(a * 7919 + b * 104729 + seed * 31);
        return Maths.Lerp(Maths.Lerp(At(i, j), At(i + 1, j), u), Maths.Lerp(At(i, j + 1), At(i + 1, j + 1), u), v);
    }

    /// <summary>Blots with ragged edges.</summary>
    public static float Rough(float x, float y, int seed = 0) =>
        (Blots(x, y, seed) * 4 + Blots(x * 2.1f, y * 2.1f, seed + 1) * 2 + Blots(x * 4.3f, y * 4.3f, seed + 2)) / 7;

    /// <summary>Cells that lie close together: how far their seam is (0 on it), where their middle lies from here, and which one it is.</summary>
    public static (float seam, Vector2 toMiddle, int cell) Cells(float x, float y, float order = 0.7f, int seed = 0)
    {
        var (i, j) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (near, next, way, cell) = (9f, 9f, Vector2.Zero, 0);
        for (var a = i - 1; a <= i + 1; a++)
        {
            for (var b = j - 1; b <= j + 1; b++)
            {
                var n = a * 7919 + b * 104729 + seed;
                var to = new Vector2(a + 0.5f + (Contour.Noise(n) - 0.5f) * (1 - order) * 2 + (b & 1) * 0.5f * order - x - 0.25f * order,
                    b + 0.5f + (Contour.Noise(n + 1) - 0.5f) * (1 - order) * 2 - y);
                var far = to.Length();
                if (far < near) (near, next, way, cell) = (far, near, to, n); else if (far < next) next = far;
            }
        }
        return (next - near, way, cell);
    }

    /// <summary>1 within the edge, 0 beyond; the edge is as soft as a pixel.</summary>
    public static float Inside(float distance, float soft = 0.008f) => Maths.Clamp01(0.5f - distance / soft / 2);

    public static Colour Over(this Colour below, Colour above, float share) => Colour.Lerp(below, above.WithAlpha(1), share) with
    {
        A = MathF.Max(below.A, Maths.Clamp01(share)),
    };
}
