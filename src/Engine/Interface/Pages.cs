using System.Linq;
using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>All pages of painted pieces. When there are too many, the one that was not drawn for longest starts anew.</summary>
internal static unsafe class Pages
{
    private const int Most = 48;

    private static readonly List<Page> pages = [];
    private static readonly List<Page> large = [];
    private static SKBitmap? board;
    private static int time;

    /// <summary>Pixels for one unit of the canvas, as pieces are painted.</summary>
    public static float Scale { get; private set; } = 1;

    public static long Bytes => pages.Concat(large).Sum(static page => (long)page.Bytes);

    /// <summary>Tells in which picture a page was last needed.</summary>
    public static void NextPicture(float scale)
    {
        time++;
        if (scale == Scale) return;
        Scale = scale;
        foreach (var page in pages) page.Clear();
        foreach (var page in large) page.Clear();
    }

    public static void Used(Page page) => page.LastUse = time;

    /// <summary>Paints a piece of this many pixels and finds a place for it.</summary>
    public static void Paint<T>(Patch patch, int width, int height, T with, Action<SKCanvas, T> paint)
    {
        // A clear pixel on each side keeps neighbours from showing at the edges of stretched pieces.
        (width, height) = (Math.Max(1, width) + 2, Math.Max(1, height) + 2);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        if (board == null || board.ByteCount < info.BytesSize)
        {
            board?.Dispose();
            board = new SKBitmap(new SKImageInfo(Math.Max(width, 256), Math.Max(height, 256), SKColorType.Rgba8888, SKAlphaType.Premul));
        }
        // The same memory serves pieces of every size.
        using var pixels = new SKBitmap();
        pixels.InstallPixels(info, board.GetPixels(), info.RowBytes);
        pixels.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(pixels))
        {
            canvas.Translate(1, 1);
            paint(canvas, with);
        }
        Place(patch, pixels, width, height);
        (patch.X, patch.Y, patch.Width, patch.Height) = (patch.X + 1, patch.Y + 1, width - 2, height - 2);
    }

    private static void Place(Patch patch, SKBitmap pixels, int width, int height)
    {
        if (width > Page.UsualWidth / 2 || height > Page.UsualHeight)
        {
            var own = large.Find(p => p.IsEmpty && p.Fits(width, height));
            if (own == null) large.Add(own = new Page(width, height));
            own.TryAdd(patch, pixels, width, height);
            return;
        }
        foreach (var page in pages) if (page.TryAdd(patch, pixels, width, height)) return;
        Page? next = null;
        if (pages.Count >= Most)
        {
            foreach (var page in pages) if (page.LastUse < time && (next == null || page.LastUse < next.LastUse)) next = page;
            next?.Clear();
        }
        if (next == null) pages.Add(next = new Page(Page.UsualWidth, Page.UsualHeight));
        next.TryAdd(patch, pixels, width, height);
    }

    /// <summary>The window was closed, and its textures with it.</summary>
    public static void Forget()
    {
        foreach (var page in pages) page.Clear();
        foreach (var page in large) page.Clear();
        pages.Clear();
        large.Clear();
    }
}
