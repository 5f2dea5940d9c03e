using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>An X server that stops, as on a logout, takes its programs along: this one ends its game first.</summary>
internal static unsafe class ScreenLoss
{
    private static Action? end;

    /// <summary>The action comes on the thread that draws, and must leave the window alone.</summary>
    public static void Heed(Action finish)
    {
        if (!OperatingSystem.IsLinux()) return;
        end = finish;
        XSetIOErrorHandler(&Lost);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Lost(nint display)
    {
        // Whoever asks the screen for something while the game ends comes here again.
        var finish = end;
        end = null;
        finish?.Invoke();
        Environment.Exit(1);
        return 0;
    }

    [DllImport(ScreenProbe.Library)]
    private static extern delegate* unmanaged[Cdecl]<nint, int> XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
