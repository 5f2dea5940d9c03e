using Raylib_cs;
using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>Where a painted piece lies on a page; without a page it has to be painted again.</summary>
internal sealed class Patch
{
    public Page? Page;
    public int X, Y, Width, Height;
}

/// <summary>A texture that collects many small painted pieces, so that they can be drawn together.</summary>
internal sealed unsafe class Page
{
    /// <summary>Low, because a new page is made in the middle of a picture: a square one costs two frames.</summary>
    public const int UsualWidth = 2048, UsualHeight = 340;

    private readonly record struct Shelf(int Y, int Height, int Used);

    private readonly List<Shelf> shelves = [];
    private readonly List<Patch> patches = [];
    private readonly int width, height;

    public readonly uint Texture;
    public int LastUse;

    public Page(int width, int height)
    {
        (this.width, this.height) = (width, height);
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }

    public float PerPixelX => 1f / width;
    public float PerPixelY => 1f / height;

    public int Bytes => width * height * 4;
    public bool IsEmpty => patches.Count == 0;
    public bool Fits(int w, int h) => width >= w && height >= h && width <= w + 64 && height <= h + 64;

    /// <summary>Puts the painted pixels on a shelf of about their height; false when the page is full.</summary>
    public bool TryAdd(Patch patch, SKBitmap pixels, int w, int h)
    {
        if (!TryPlace(w, h, out var x, out var y)) return false;
        patch.Page = this;
        patch.X = x;
        patch.Y = y;
        patch.Width = w;
        patch.Height = h;
        patches.Add(patch);
        Rlgl.UpdateTexture(Texture, x, y, w, h, PixelFormat.UncompressedR8G8B8A8, (void*)pixels.GetPixels());
        return true;
    }

    public void Clear()
    {
        foreach (var patch in patches) patch.Page = null;
        patches.Clear();
        shelves.Clear();
    }

    public void Free()
    {
        Clear();
        Rlgl.UnloadTexture(Texture);
    }

    private bool TryPlace(int w, int h, out int x, out int y)
    {
        (x, y) = (0, 0);
        var best = -1;
        for (var i = 0; i < shelves.Count; i++)
        {
            var s = shelves[i];
            if (s.Height < h || s.Height > h * 1.3f + 4 || s.Used + w > width) continue;
            if (best < 0 || s.Height < shelves[best].Height) best = i;
        }
        if (best < 0)
        {
            var top = shelves.Count == 0 ? 0 : shelves[^1].Y + shelves[^1].Height;
            if (top + h > height || w > width) return false;
            shelves.Add(new Shelf(top, h, 0));
            best = shelves.Count - 1;
        }
        var shelf = shelves[best];
        (x, y) = (shelf.Used, shelf.Y);
        shelves[best] = shelf with { Used = shelf.Used + w };
        return true;
    }
}
