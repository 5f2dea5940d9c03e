using System.Runtime.InteropServices;
using System.Threading;

namespace SharkTide.Engine;

/// <summary>Asks an X server whether it is there: without one, opening a window kills the process instead of failing.</summary>
internal sealed class ScreenProbe(nint display) : IDisposable
{
    public const string Library = "libX11.so.6";
    private const int Attempts = 5;

    /// <summary>Holds the connection until it is disposed, since some servers start anew when their last client leaves.</summary>
    public static ScreenProbe? Reach()
    {
        if (!OperatingSystem.IsLinux()) return null;
        if (!NativeLibrary.TryLoad(Library, out _))
            throw new CannotStartException($"无法打开游戏窗口：系统没有安装 {Library}。", $"No window can be opened: {Library} is not installed.");
        for (var attempt = 1; attempt <= Attempts; attempt++)
        {
            if (XOpenDisplay(0) is var display and not 0) return new ScreenProbe(display);
            // A screen that is just starting refuses for a moment.
            if (attempt < Attempts) Thread.Sleep(200 * attempt);
        }
        var name = Environment.GetEnvironmentVariable("DISPLAY");
        if (string.IsNullOrEmpty(name) && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is not (null or ""))
            throw new CannotStartException("无法打开游戏窗口：请先安装 Xwayland。", "No window can be opened: this Wayland desktop has no Xwayland.");
        throw new CannotStartException($"无法打开游戏窗口：连接不到屏幕（DISPLAY={name}）。", $"The screen cannot be reached (DISPLAY={name}).");
    }

    public void Dispose() => _ = XCloseDisplay(display);

    [DllImport(Library)] private static extern nint XOpenDisplay(nint name);
    [DllImport(Library)] private static extern int XCloseDisplay(nint display);
}
