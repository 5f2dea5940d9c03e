using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>How the window lies on the screen, and how it fills it.</summary>
public static partial class Window
{
    /// <summary>What title bar and panels need beside the window.</summary>
    private const int RoomAround = 64;

    /// <summary>The monitor on which the window lay a second ago.</summary>
    private static (int X, int Y, int Width, int Height) home;

    /// <summary>That was another one, or had another size, when the full screen began.</summary>
    private static bool hasMoved;

    /// <summary>Null for a window that is not the player's own.</summary>
    private static WindowShape? left;

    /// <summary>It is maximised because the screen is small, not because somebody wants it so.</summary>
    private static bool isFitted;

    /// <summary>No desktop gives it a full screen, so it makes its own.</summary>
    private static bool fillsItself;

    /// <summary>Before it filled the screen by itself.</summary>
    private static bool wasMaximised;

    public static bool IsFullscreen => fillsItself || WindowManager.IsFull;

    /// <summary>The player's own window: it looks as he left it, and what he makes of it is kept.</summary>
    public static void OpenAsLeft(string title)
    {
        var shape = WindowShape.Read();
        Open(title, shape.Width, shape.Height);
        WindowIcon.Show();
        if (shape.HasUsualSize) shape = TakeScale(shape);
        if (shape.IsMaximised)
        {
            Raylib.MaximizeWindow();
            isFitted = false;
        }
        if (shape.IsFull) Fill(true);
        left = shape;
    }

    /// <summary>Pixels may be so small that a window of the usual size is one for a magnifying glass. Only macOS counts in larger units itself.</summary>
    private static WindowShape TakeScale(WindowShape shape)
    {
        if (OperatingSystem.IsMacOS()) return shape;
        var screen = Screen;
        var scaled = shape.Scaled(Raylib.GetWindowScaleDPI().Y, screen.Width, screen.Height);
        if (scaled == shape) return shape;
        Raylib.SetWindowSize(scaled.Width, scaled.Height);
        Raylib.SetWindowPosition(screen.X + (screen.Width - scaled.Width) / 2, screen.Y + (screen.Height - scaled.Height) / 2);
        return scaled;
    }

    private static void KeepShape()
    {
        if (left is not { } before) return;
        var now = before with { IsFull = IsFullscreen };
        if (!now.IsFull && !isMinimised)
        {
            var isMaximised = Raylib.IsWindowMaximized();
            isFitted &= isMaximised;
            now = now with { IsMaximised = isMaximised && !isFitted };
            var (width, height) = (Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            // It is as large as the screen only for a moment, before or after a full one.
            if (!isMaximised && (width, height) != (Screen.Width, Screen.Height)) now = now with { Width = width, Height = height };
        }
        if (now == before) return;
        left = now;
        now.Write();
    }

    /// <summary>On a small screen a part of the window, or its title bar, would lie outside.</summary>
    private static void FitScreen(int width, int height)
    {
        var screen = Screen;
        if (screen.Width <= 0 || screen.Height <= 0 || width <= screen.Width && height + RoomAround <= screen.Height) return;
        if (width > screen.Width || height > screen.Height)
        {
            Raylib.SetWindowSize(Math.Min(width, screen.Width), Math.Min(height, screen.Height));
            Raylib.SetWindowPosition(screen.X, screen.Y);
        }
        // Some desktops take a window of that size for a full screen.
        WindowManager.Fill(false);
        Raylib.MaximizeWindow();
        isFitted = true;
    }

    /// <summary>The monitor on which most of the window lies; empty while all are off.</summary>
    private static (int X, int Y, int Width, int Height) Screen
    {
        get
        {
            if (Raylib.GetMonitorCount() == 0) return default;
            var monitor = Raylib.GetCurrentMonitor();
            var corner = Raylib.GetMonitorPosition(monitor);
            return ((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        }
    }

    public static void ToggleFullscreen() => Fill(!IsFullscreen);

    private static void Fill(bool isFull)
    {
        var isManaged = !fillsItself && WindowManager.Fill(isFull);
        if (!isManaged) fillsItself = isFull;
        if (!IsOpen) return;
        var isAstray = hasMoved && !isFull;
        (home, hasMoved) = (Screen, false);
        if (!isManaged)
        {
            // Windows may show its bar over a maximised window, however large, and leaves it free when it brings one back.
            if (isFull && (wasMaximised = Raylib.IsWindowMaximized())) Raylib.RestoreWindow();
            Raylib.ToggleBorderlessWindowed();
            // The library lays it over all other windows, also over the one that the player goes to.
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        }
        if (isAstray)
        {
            // Its old place may have gone with the monitor.
            Raylib.SetWindowPosition(home.X + RoomAround, home.Y + RoomAround);
            var shape = left ?? WindowShape.Usual;
            FitScreen(shape.Width, shape.Height);
        }
        if (!isManaged && !isFull && wasMaximised) Raylib.MaximizeWindow();
    }

    /// <summary>A monitor can be switched off, or get another size, under a full-screen game.</summary>
    private static void FollowScreen()
    {
        if (Screen is var screen && (screen == home || screen == default)) return;
        (home, hasMoved) = (screen, IsFullscreen);
        if (!fillsItself) return;
        Raylib.SetWindowPosition(screen.X, screen.Y);
        Raylib.SetWindowSize(screen.Width, screen.Height);
    }
}
