using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>
/// A painted piece of the interface. Its painter is asked once for each window size, so it is sharp at all of them.
/// </summary>
public sealed class Sprite
{
    private readonly Action<SKCanvas, SKRect>? paint;
    private readonly Patch patch = new();

    /// <summary>The painter gets a canvas and the body's rectangle on it, in canvas units, y down.</summary>
    public Sprite(string name, float width, float height, Action<SKCanvas, SKRect> paint)
    {
        Name = name;
        Width = width;
        Height = height;
        this.paint = paint;
    }

    /// <summary>From a picture, such as one that a camera has drawn, at this size on the canvas.</summary>
    public static Sprite From(Picture picture, float width, float height, string? name = null) =>
        new(name ?? picture.Name, width, height, (canvas, body) => Draw(picture, canvas, body));

    private static unsafe void Draw(Picture picture, SKCanvas canvas, SKRect body)
    {
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, picture.IsSurface ? SKAlphaType.Premul : SKAlphaType.Unpremul);
        fixed (byte* p = picture.Pixels())
        {
            using var image = SKImage.FromPixelCopy(info, (nint)p);
            canvas.DrawImage(image, body, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
    }

    public string Name { get; }
    public float Width { get; }
    public float Height { get; }
    public Vector2 Size => new(Width, Height);

    /// <summary>How far a shadow or glow is painted beyond the body on every side.</summary>
    public float Bleed { get; init; }

    /// <summary>The parts at left, bottom, right and top that keep their size when the piece is stretched.</summary>
    public Vector4 Edges { get; init; }

    /// <summary>Painted anew for every size at which it is shown, instead of being stretched.</summary>
    public bool IsScalable { get; init; }

    internal bool IsSliced => Edges != Vector4.Zero;

    private Dictionary<int, Sprite>? sizes;

    /// <summary>The piece as it is painted for this size; steps of a tenth are fine enough.</summary>
    internal Sprite ForSize(Vector2 size)
    {
        if (!IsScalable || Width <= 0) return this;
        var step = (int)MathF.Round(MathF.Log(MathF.Max(4, MathF.Min(size.X / Width, size.Y / Height) * Width) / Width) / MathF.Log(1.1f));
        if (step == 0) return this;
        sizes ??= [];
        return sizes.TryGetValue(step, out var sprite) ? sprite : sizes[step] = Scaled(MathF.Pow(1.1f, step));
    }

    private Sprite Scaled(float scale) => new(Name, Width * scale, Height * scale, (canvas, _) =>
    {
        canvas.Scale(scale);
        paint!(canvas, new SKRect(0, 0, Width, Height));
    })
    { Bleed = Bleed * scale };

    // Bodies cover whole pixels, so that their edges are sharp when they stand on whole pixels too.
    internal int BleedPixels { get; private set; }
    internal int WidthPixels { get; private set; }
    internal int HeightPixels { get; private set; }

    internal Patch Ready()
    {
        if (patch.Page != null || paint == null) return patch;
        Measure(Pages.Scale);
        Pages.Paint(patch, WidthPixels + 2 * BleedPixels, HeightPixels + 2 * BleedPixels, this, static (canvas, sprite) => sprite.Paint(canvas));
        return patch;
    }

    /// <summary>The piece as a bitmap, for icons of the window and for tests.</summary>
    public SKBitmap ToBitmap(float scale = 1)
    {
        Measure(scale);
        var bitmap = new SKBitmap(WidthPixels + 2 * BleedPixels, HeightPixels + 2 * BleedPixels);
        using var canvas = new SKCanvas(bitmap);
        Paint(canvas);
        patch.Page = null;
        return bitmap;
    }

    private void Measure(float scale)
    {
        BleedPixels = (int)MathF.Ceiling(Bleed * scale);
        WidthPixels = Math.Max(1, (int)MathF.Round(Width * scale));
        HeightPixels = Math.Max(1, (int)MathF.Round(Height * scale));
    }

    private void Paint(SKCanvas canvas)
    {
        canvas.Translate(BleedPixels, BleedPixels);
        canvas.Scale(WidthPixels / Width, HeightPixels / Height);
        paint!(canvas, new SKRect(0, 0, Width, Height));
    }

    public override string ToString() => Name;
}
