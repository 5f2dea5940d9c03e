using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>
/// On Linux another program frames the windows, and it alone can surely lay one over the desktop's bars. Some also take a window that makes itself as
/// large as the screen for a full one, and never let it go.
/// </summary>
internal static unsafe class WindowManager
{
    private const int ClientMessage = 33, BitsOfNumber = 32, LongsOfEvent = 24;
    private const nint ToManager = 0x180000, MostNumbers = 1024;

    /// <summary>Asks for a full screen, or for its end. False where nobody hears that.</summary>
    public static bool Fill(bool isFull)
    {
        var display = OperatingSystem.IsLinux() ? XOpenDisplay(0) : 0;
        if (display == 0) return false;
        var root = XDefaultRootWindow(display);
        var full = XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", 0);
        var window = Array.IndexOf(Read(display, root, "_NET_SUPPORTED"), full) < 0 ? 0 : Find(display, root);
        var message = new nint[LongsOfEvent];
        (message[0], message[4], message[5], message[6]) = (ClientMessage, window, XInternAtom(display, "_NET_WM_STATE", 0), BitsOfNumber);
        (message[7], message[8], message[10]) = (isFull ? 1 : 0, full, 1);
        if (window != 0) _ = XSendEvent(display, root, 0, ToManager, message);
        _ = XCloseDisplay(display);
        return window != 0;
    }

    /// <summary>The game's own window: this one, or one inside it. Others may vanish meanwhile: <see cref="ScreenLoss"/> lets that pass.</summary>
    private static nint Find(nint display, nint window)
    {
        if (Read(display, window, "_NET_WM_PID") is [var process] && process == Environment.ProcessId) return window;
        if (XQueryTree(display, window, out _, out _, out var inside, out var count) == 0) return 0;
        nint found = 0;
        for (var i = 0; i < count && found == 0; i++) found = Find(display, inside[i]);
        _ = XFree(inside);
        return found;
    }

    private static nint[] Read(nint display, nint window, string name)
    {
        var atom = XInternAtom(display, name, 0);
        if (XGetWindowProperty(display, window, atom, 0, MostNumbers, 0, 0, out _, out _, out var count, out _, out var numbers) != 0) return [];
        var read = new ReadOnlySpan<nint>(numbers, (int)count).ToArray();
        _ = XFree(numbers);
        return read;
    }

    [DllImport(ScreenProbe.Library)] private static extern nint XOpenDisplay(nint name);
    [DllImport(ScreenProbe.Library)] private static extern int XCloseDisplay(nint display);
    [DllImport(ScreenProbe.Library)] private static extern nint XDefaultRootWindow(nint display);
    [DllImport(ScreenProbe.Library)] private static extern nint XInternAtom(nint display, string name, int onlyIfKnown);
    [DllImport(ScreenProbe.Library)] private static extern int XSendEvent(nint display, nint window, int spreads, nint mask, nint[] message);
    [DllImport(ScreenProbe.Library)]
    private static extern int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint* inside, out uint count);
    [DllImport(ScreenProbe.Library)]
    private static extern int XGetWindowProperty(nint display, nint window, nint name, nint start, nint length, int deletes, nint kind,
        out nint kindFound, out int bits, out nint count, out nint left, out nint* numbers);
    [DllImport(ScreenProbe.Library)] private static extern int XFree(nint* memory);
}
