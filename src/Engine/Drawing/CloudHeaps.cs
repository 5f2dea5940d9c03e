using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>
/// The clouds of all skies: plump heaps with flat feet, small ones far away over the horizon, large ones overhead. Red is how much light a
/// place catches, green is a dice for each cloud: the lower it is, the more cloudy a sky must be to have it. Alpha is what they cover.
/// </summary>
internal sealed class CloudHeaps
{
    /// <summary>The strip goes on at its sides. Its lower edge is the horizon.</summary>
    public const int Width = 2048, Height = 512;

    private readonly Random random = new(23);
    private readonly SKPaint paint = new() { IsAntialias = true };
    private SKCanvas canvas = null!;

    public byte[] Paint()
    {
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var surface = SKSurface.Create(info.WithAlphaType(SKAlphaType.Premul));
        canvas = surface.Canvas;
        Row(13, foot: (26, 56), wide: (40, 190), high: 0.38f);
        Row(7, foot: (90, 165), wide: (110, 330), high: 0.40f);
        Row(5, foot: (215, 320), wide: (200, 520), high: 0.34f);
        using var bitmap = new SKBitmap(info);
        surface.ReadPixels(info, bitmap.GetPixels(), info.RowBytes, 0, 0);
        paint.Dispose();
        return bitmap.Bytes;
    }

    private void Row(int count, (float Low, float High) foot, (float Low, float High) wide, float high)
    {
        for (var i = 0; i < count; i++)
        {
            var at = new Vector2((i + 0.7f * random.NextSingle()) * Width / count, Height - Among(foot));
            Heap(at, Among(wide), high * (0.7f + 0.6f * random.NextSingle()), (byte)(255 * (1 - (i * 0.618f + 0.1f) % 1)));
        }
    }

    /// <summary>Rows of balls, from the crown behind to the foot in front, so that the light top of one stands out against the shade of another.</summary>
    private void Heap(Vector2 foot, float width, float steepness, byte dice)
    {
        var height = width * steepness;
        // Its summit is not in its middle, and a lower one may stand beside it.
        var (summit, second) = (0.5f * (random.NextSingle() - 0.5f), random.NextSingle() < 0.5f ? -0.55f : 0.55f);
        for (var row = 0; row < 4; row++)
        {
            var (reach, rise, balls) = (0.27f + 0.06f * row, 1 - 0.27f * row, 6 + 2 * row);
            for (var i = 0; i < balls; i++)
            {
                // From both ends towards the middle.
                var along = (i % 2 == 0 ? -1 : 1) * (0.9f - 0.9f * (i + random.NextSingle()) / balls);
                var (off, beside) = (along - summit, 2.4f * (along - second));
                var dome = Maths.Clamp01(MathF.Max(1 - 0.9f * off * off, 0.75f * (1 - beside * beside)));
                var radius = height * (0.15f + 0.14f * dome) * (0.7f + 0.6f * random.NextSingle());
                var top = MathF.Max(height * rise * dome * (0.88f + 0.2f * random.NextSingle()), 1.6f * radius);
                Ball(foot + new Vector2(along * reach * width, radius - top), radius, MathF.Min(top / height, 1), dice);
            }
        }
    }

    private void Ball(Vector2 at, float radius, float up, byte dice)
    {
        var (light, shade) = (0.58f + 0.42f * up, 0.05f + 0.45f * up);
        SKColor Tone(float share, byte alpha) => new((byte)(255 * float.Lerp(light, shade, share)), dice, 0, alpha);
        // What hangs over an edge is on the other side.
        for (var aside = -Width; aside <= Width; aside += Width)
        {
            var x = at.X + aside;
            if (x + radius < 0 || x - radius > Width) continue;
            // The light lies on the upper left of a ball; its rim is soft.
            using var lit = SKShader.CreateRadialGradient(new SKPoint(x - 0.3f * radius, at.Y - 0.5f * radius), radius * 1.6f,
                [Tone(0, 255), Tone(0.25f, 255), Tone(1, 255)], [0.1f, 0.5f, 1], SKShaderTileMode.Clamp);
            using var rim = SKShader.CreateRadialGradient(new SKPoint(x, at.Y), radius, [SKColors.White, SKColors.White, SKColors.White.WithAlpha(0)],
                [0, 0.86f, 1], SKShaderTileMode.Clamp);
            using var both = SKShader.CreateCompose(rim, lit, SKBlendMode.SrcIn);
            paint.Shader = both;
            canvas.DrawCircle(x, at.Y, radius, paint);
        }
    }

    private float Among((float Low, float High) range) => float.Lerp(range.Low, range.High, random.NextSingle());
}
