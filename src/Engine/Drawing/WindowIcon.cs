using System.IO;
using Raylib_cs;
using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>The picture in the title bar and in the list of windows.</summary>
internal static unsafe class WindowIcon
{
    private const string Name = "icon.ico";

    /// <summary>Those in the file. The system takes the one that fits.</summary>
    private static readonly int[] sizes = [16, 24, 32, 48, 256];

    /// <summary>On macOS only programs have one, not windows.</summary>
    public static void Show()
    {
        if (OperatingSystem.IsMacOS() || GameData.File(Name) is not { } file) return;
        var bytes = File.ReadAllBytes(file);
        var pictures = Array.ConvertAll(sizes, size => SKBitmap.Decode(bytes, new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul)));
        var images = Array.ConvertAll(pictures, static picture => new Raylib_cs.Image
        {
            Data = (void*)picture.GetPixels(), Width = picture.Width, Height = picture.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
        });
        fixed (Raylib_cs.Image* first = images) Raylib.SetWindowIcons(first, images.Length);
        foreach (var picture in pictures) picture.Dispose();
    }
}
