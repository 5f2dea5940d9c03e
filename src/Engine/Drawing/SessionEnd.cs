using System.Runtime.InteropServices;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>
/// A logout or shutdown of Windows tells it to windows alone, and takes the program along once they have answered: this one ends its game first.
/// </summary>
internal static unsafe class SessionEnd
{
    private const int Answers = -4;
    private const uint Ends = 0x16;

    private static Action? end;
    private static nint usual;

    /// <summary>The action comes on the thread that draws, while the window hears of what has happened to it.</summary>
    public static void Heed(Action finish)
    {
        if (!OperatingSystem.IsWindows()) return;
        end = finish;
        usual = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), Answers, &Answer);
    }

    [UnmanagedCallersOnly]
    private static nint Answer(nint window, uint message, nint isCertain, nint why)
    {
        if (message != Ends || isCertain == 0) return CallWindowProcW(usual, window, message, isCertain, why);
        end!();
        Environment.Exit(0);
        return 0;
    }

    [DllImport("user32")]
    private static extern nint SetWindowLongPtrW(nint window, int what, delegate* unmanaged<nint, uint, nint, nint, nint> value);

    [DllImport("user32")]
    private static extern nint CallWindowProcW(nint answers, nint window, uint message, nint first, nint second);
}
