using System.Linq;
using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>All pages of painted pieces. When they take too much room, those go that were not drawn for longest.</summary>
internal static unsafe class Pages
{
    /// <summary>As much as so many pictures of the whole canvas: enough for a run, its results, the menu and the shop.</summary>
    private const int RoomInScreens = 8, LeastRoom = 28_000_000;

    private static readonly List<Page> pages = [];
    private static readonly List<Page> large = [];
    private static SKBitmap? board;
    private static int time;

    /// <summary>Pixels for one unit of the canvas, as pieces are painted.</summary>
    public static float Scale { get; private set; } = 1;

    public static long Bytes => pages.Concat(large).Sum(static page => (long)page.Bytes);

    private static float Room => MathF.Max(LeastRoom, RoomInScreens * Interface.Size.X * Interface.Size.Y * Scale * Scale * 4);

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
        if (patch.Page != null) Used(patch.Page);
        patch.X = patch.X + 1;
        patch.Y = patch.Y + 1;
        patch.Width = width - 2;
        patch.Height = height - 2;
    }

    private static void Place(Patch patch, SKBitmap pixels, int width, int height)
    {
        if (width > Page.UsualWidth / 2 || height > Page.UsualHeight)
        {
            var own = large.Find(p => p.IsEmpty && p.Fits(width, height));
            if (own == null) large.Add(own = NewPage(width, height));
            own.TryAdd(patch, pixels, width, height);
            return;
        }
        foreach (var page in pages) if (page.TryAdd(patch, pixels, width, height)) return;
        var next = NewPage(Page.UsualWidth, Page.UsualHeight);
        pages.Add(next);
        next.TryAdd(patch, pixels, width, height);
    }

    /// <summary>What this picture or the last one showed stays, however much it is: it would have to be painted again at once.</summary>
    private static Page NewPage(int width, int height)
    {
        while (Bytes + width * height * 4 > Room
            && pages.Concat(large).MinBy(static page => page.LastUse) is { } oldest && oldest.LastUse < time - 1)
        {
            if (!pages.Remove(oldest)) large.Remove(oldest);
            if (oldest.Fits(width, height))
            {
                oldest.Clear();
                return oldest;
            }
            oldest.Free();
        }
        return new Page(width, height);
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
