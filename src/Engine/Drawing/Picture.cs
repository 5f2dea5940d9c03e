using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace SharkTide.Engine;

/// <summary>
/// A picture for materials and for the canvas. Rows are counted from the top, so coordinate (0, 0) is the upper left
/// corner. Made anywhere and at any time; it reaches the graphics card when it is first drawn.
/// </summary>
public sealed unsafe class Picture
{
    internal static readonly ConcurrentQueue<uint> Leftover = new();

    /// <summary>Keeps none of them alive.</summary>
    [Cache] private static readonly ConditionalWeakTable<Picture, object?> made = [];

    private byte[]? pixels;
    private Func<byte[]>? painter;
    private uint texture;
    private bool isOld = true;
    private int session;

    private Picture(int width, int height, byte[]? pixels)
    {
        Width = width;
        Height = height;
        this.pixels = pixels;
        made.Add(this, null);
    }

    ~Picture() => LeaveCard();

    /// <summary>All pictures that are in memory, for whoever looks where it has gone.</summary>
    public static List<Picture> Loaded()
    {
        var pictures = new List<Picture>();
        foreach (var (picture, _) in made) pictures.Add(picture);
        return pictures;
    }

    /// <summary>Takes it off the graphics card until it is drawn again. A surface stays: its pixels are nowhere else.</summary>
    public void Unload() { if (!IsSurface) LeaveCard(); }

    private void LeaveCard()
    {
        if (texture != 0 && session == Gl.Session) Leftover.Enqueue(texture);
        (texture, session) = (0, 0);
    }

    /// <summary>For a surface that is finished: its pixels stay, and its depths, which take as much room, go.</summary>
    public void EndDrawing() => Surfaces.Release(this);

    public string Name { get; set; } = "";
    public int Width { get; }
    public int Height { get; }

    /// <summary>A surface for cameras to draw on; its pixels live on the graphics card alone.</summary>
    public bool IsSurface => pixels == null && painter == null;

    /// <summary>Blurs between pixels; off for pixel art.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>Goes on beyond its edges; otherwise the edge pixels do.</summary>
    public bool Repeats { get; init; }

    /// <summary>Keeps smaller versions for being drawn far away.</summary>
    public bool HasSmallerVersions { get; init; }

    /// <summary>From red, green, blue and alpha bytes, 4 a pixel, alpha not multiplied in.</summary>
    public static Picture FromPixels(int width, int height, byte[] rgba, bool repeats = false) =>
        rgba.Length == width * height * 4
            ? new Picture(width, height, rgba) { Repeats = repeats }
            : throw new ArgumentException($"{width}x{height} pixels need {width * height * 4} bytes, not {rgba.Length}");

    /// <summary>From the bytes of a PNG or JPEG file; null when they are none, or show more than 4096 by 4096 pixels.</summary>
    public static Picture? Decode(byte[] file)
    {
        const int mostPixels = 4096;
        using var data = SkiaSharp.SKData.CreateCopy(file);
        using var codec = SkiaSharp.SKCodec.Create(data);
        if (codec is not { Info: { Width: > 0 and <= mostPixels and var width, Height: > 0 and <= mostPixels and var height } }) return null;
        var wanted = new SkiaSharp.SKImageInfo(width, height, SkiaSharp.SKColorType.Rgba8888, SkiaSharp.SKAlphaType.Unpremul);
        return codec.GetPixels(wanted, out var rgba) == SkiaSharp.SKCodecResult.Success ? FromPixels(width, height, rgba) : null;
    }

    /// <summary>Asks for the colour of every pixel; x and y run from 0 to 1, y downwards.</summary>
    public static Picture Paint(int width, int height, Func<float, float, Colour> colourAt, bool repeats = false)
    {
        return new Picture(width, height, Bytes(width, height, colourAt)) { Repeats = repeats, HasSmallerVersions = repeats };
    }

    /// <summary>The same at first sight, on all cores: for a formula that depends on nothing but the place.</summary>
    public static Picture PaintLater(int width, int height, Func<float, float, Colour> colourAt) =>
        Later(width, height, () => Bytes(width, height, colourAt, sideBySide: true));

    internal static byte[] Bytes(int width, int height, Func<float, float, Colour> colourAt, bool sideBySide = false)
    {
        var rgba = new byte[width * height * 4];
        if (sideBySide) System.Threading.Tasks.Parallel.For(0, height, Row);
        else for (var y = 0; y < height; y++) Row(y);
        return rgba;

        void Row(int y)
        {
            for (var x = 0; x < width; x++)
            {
                var c = colourAt((x + 0.5f) / width, (y + 0.5f) / height);
                var i = (y * width + x) * 4;
                rgba[i] = ToByte(c.R);
                rgba[i + 1] = ToByte(c.G);
                rgba[i + 2] = ToByte(c.B);
                rgba[i + 3] = ToByte(c.A);
            }
        }
    }

    /// <summary>Its pixels are made when somebody first looks at them: never, when the game runs without a window.</summary>
    public static Picture Later(int width, int height, Func<byte[]> paint, bool repeats = false) =>
        new(width, height, null) { painter = paint, Repeats = repeats, HasSmallerVersions = true };

    /// <summary>An empty surface that a camera can draw on.</summary>
    public static Picture Surface(int width, int height) => new(width, height, null);

    /// <summary>
    /// The same surface if it has this size, or else a new one in its place. The old one leaves the card at once: the garbage collector
    /// knows nothing of the room there, and may come long after a window has had a hundred sizes.
    /// </summary>
    internal static Picture Resized(Picture? surface, int width, int height)
    {
        if (surface != null && (surface.Width, surface.Height) == (width, height)) return surface;
        surface?.EndDrawing();
        surface?.LeaveCard();
        return Surface(width, height);
    }

    public static Picture White { get; } = FromPixels(1, 1, [255, 255, 255, 255]);

    /// <summary>
    /// Its pixels from the top row down; those of a surface are read back from the card (black without a window).
    /// </summary>
    public byte[] Pixels()
    {
        if ((pixels ??= painter?.Invoke()) is { } own) return own;
        var copy = new byte[Width * Height * 4];
        if (Gl.IsReady && texture != 0) Surfaces.Read(this, copy);
        return copy;
    }

    /// <summary>Saves it as a PNG file.</summary>
    public void Save(string path) => System.IO.File.WriteAllBytes(path, ToPng());

    /// <summary>The bytes of a PNG file that shows it; an opaque one has 24 bits a pixel.</summary>
    public byte[] ToPng(bool isOpaque = false)
    {
        using var bitmap = new SkiaSharp.SKBitmap(new SkiaSharp.SKImageInfo(Width, Height, SkiaSharp.SKColorType.Rgba8888,
            isOpaque ? SkiaSharp.SKAlphaType.Opaque : SkiaSharp.SKAlphaType.Unpremul));
        var bytes = Pixels();
        fixed (byte* p = bytes) Buffer.MemoryCopy(p, (void*)bitmap.GetPixels(), bytes.Length, bytes.Length);
        using var data = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 90);
        return data.ToArray();
    }

    /// <summary>The number of its texture, uploaded now if need be; 0 without a window.</summary>
    internal uint Texture
    {
        get
        {
            if (Gl.IsReady && (isOld || session != Gl.Session)) Upload();
            return texture;
        }
    }

    private void Upload()
    {
        isOld = false;
        pixels ??= painter?.Invoke();
        var isNew = session != Gl.Session;
        session = Gl.Session;
        if (isNew) texture = Gl.Make(Gl.GenTextures);
        // A unit that no shader uses, so that uploads never disturb what is being drawn.
        Gl.ActiveTexture(Gl.Texture0 + 15);
        Gl.BindTexture(Gl.Texture2D, texture);
        fixed (byte* p = pixels)
        {
            if (isNew) Gl.TextureImage(Gl.Texture2D, 0, (int)Gl.Rgba8, Width, Height, 0, Gl.Rgba, Gl.UnsignedByte, p);
            else Gl.TextureSubImage(Gl.Texture2D, 0, 0, 0, Width, Height, Gl.Rgba, Gl.UnsignedByte, p);
        }
        var small = HasSmallerVersions && !IsSurface;
        if (small) Gl.GenerateMipmap(Gl.Texture2D);
        if (isNew)
        {
            var smaller = Gl.IsSoftware ? Gl.LinearMipmapNearest : Gl.LinearMipmapLinear;
            Gl.TextureParameter(Gl.Texture2D, Gl.MinFilter, (int)(!IsSmooth ? Gl.Nearest : small ? smaller : Gl.Linear));
            Gl.TextureParameter(Gl.Texture2D, Gl.MagFilter, (int)(IsSmooth ? Gl.Linear : Gl.Nearest));
            Gl.TextureParameter(Gl.Texture2D, Gl.WrapS, (int)(Repeats ? Gl.Repeat : Gl.ClampToEdge));
            Gl.TextureParameter(Gl.Texture2D, Gl.WrapT, (int)(Repeats ? Gl.Repeat : Gl.ClampToEdge));
        }
        Gl.BindTexture(Gl.Texture2D, 0);
        Gl.ActiveTexture(Gl.Texture0);
        // The card has them now, and they can be painted again.
        if (painter != null) pixels = null;
    }

    private static byte ToByte(float v) => (byte)(Maths.Clamp01(v) * 255 + 0.5f);
}
