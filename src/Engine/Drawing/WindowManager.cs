using System.Linq;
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

    /// <summary>A second connection to the screen: the window library tells neither its own one nor its window's number.</summary>
    private static nint display, root, window, full;

    private static bool IsThere => window != 0 && Read(root, "_NET_SUPPORTED").Contains(full);

    /// <summary>It gives the window a full screen now. The player may also have asked it himself, by a key or menu of the desktop.</summary>
    public static bool IsFull => IsThere && Read(window, "_NET_WM_STATE").Contains(full);

    /// <summary>As soon as the window is there.</summary>
    public static void Meet()
    {
        display = OperatingSystem.IsLinux() ? XOpenDisplay(0) : 0;
        if (display == 0) return;
        root = XDefaultRootWindow(display);
        full = XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", 0);
        window = Find(root);
    }

    public static void Leave()
    {
        if (display != 0) _ = XCloseDisplay(display);
        display = window = 0;
    }

    /// <summary>Asks for a full screen, or for its end. False where nobody hears that.</summary>
    public static bool Fill(bool isFull)
    {
        if (!IsThere) return false;
        var message = new nint[LongsOfEvent];
        (message[0], message[4], message[5], message[6]) = (ClientMessage, window, XInternAtom(display, "_NET_WM_STATE", 0), BitsOfNumber);
        (message[7], message[8], message[10]) = (isFull ? 1 : 0, full, 1);
        _ = XSendEvent(display, root, 0, ToManager, message);
        _ = XFlush(display);
        return true;
    }

    /// <summary>The game's own window: this one, or one inside it. Others may vanish meanwhile: <see cref="ScreenLoss"/> lets that pass.</summary>
    private static nint Find(nint around)
    {
        if (Read(around, "_NET_WM_PID") is [var process] && process == Environment.ProcessId) return around;
        if (XQueryTree(display, around, out _, out _, out var inside, out var count) == 0) return 0;
        nint found = 0;
        // What has just opened lies on top, and comes last.
        for (var i = (int)count; i > 0 && found == 0;) found = Find(inside[--i]);
        _ = XFree(inside);
        return found;
    }

    private static nint[] Read(nint from, string name)
    {
        var atom = XInternAtom(display, name, 0);
        if (XGetWindowProperty(display, from, atom, 0, MostNumbers, 0, 0, out _, out _, out var count, out _, out var numbers) != 0) return [];
        var read = new ReadOnlySpan<nint>(numbers, (int)count).ToArray();
        _ = XFree(numbers);
        return read;
    }

    [DllImport(ScreenProbe.Library)] private static extern nint XOpenDisplay(nint name);
    [DllImport(ScreenProbe.Library)] private static extern int XCloseDisplay(nint display);
    [DllImport(ScreenProbe.Library)] private static extern nint XDefaultRootWindow(nint display);
    [DllImport(ScreenProbe.Library)] private static extern nint XInternAtom(nint display, string name, int onlyIfKnown);
    [DllImport(ScreenProbe.Library)] private static extern int XSendEvent(nint display, nint window, int spreads, nint mask, nint[] message);
    [DllImport(ScreenProbe.Library)] private static extern int XFlush(nint display);
    [DllImport(ScreenProbe.Library)]
    private static extern int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint* inside, out uint count);
    [DllImport(ScreenProbe.Library)]
    private static extern int XGetWindowProperty(nint display, nint window, nint name, nint start, nint length, int deletes, nint kind,
        out nint kindFound, out int bits, out nint count, out nint left, out nint* numbers);
    [DllImport(ScreenProbe.Library)] private static extern int XFree(nint* memory);
}
