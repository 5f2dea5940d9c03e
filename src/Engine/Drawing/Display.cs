using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>The screen as the game's rules see it: the 16:9 picture, not the window around it.</summary>
public static class Display
{
    /// <summary>Layouts are chosen by the diagonal, and ours is that of a phone at whatever size it is shown.</summary>
    private const float DiagonalInches = 5.5f;

    /// <summary>For tests: the screen has this size until the next fresh start.</summary>
    public static (int Width, int Height)? Reported { get; set; }

    /// <summary>In pixels; that of the canvas when there is no window.</summary>
    public static (int Width, int Height) Size => Reported
        ?? (Window.IsOpen && Window.Picture is { Height: > 0 } picture ? (picture.Width, picture.Height) : (1920, 1080));

    /// <summary>Dots per inch.</summary>
    public static float Density => new Vector2(Size.Width, Size.Height).Length() / DiagonalInches;

    /// <summary>The width of the whole monitor in pixels.</summary>
    public static int NativeWidth => Reported == null && Window.IsOpen ? Raylib.GetMonitorWidth(Raylib.GetCurrentMonitor()) : Size.Width;
}
