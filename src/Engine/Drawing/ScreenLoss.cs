using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>
/// An X server that stops, as on a logout, takes its programs along: this one ends its game first. The server also refuses things, as when an
/// input method has just ended that should hear of a key; that ends nothing.
/// </summary>
internal static unsafe class ScreenLoss
{
    /// <summary>Where the code of each stands in an event that tells of a refusal.</summary>
    private const int ErrorAt = 32, RequestAt = 33;

    private static Action? end;
    private static bool hasRefused;

    /// <summary>The action comes on the thread that draws, and must leave the window alone.</summary>
    public static void Heed(Action finish)
    {
        if (!OperatingSystem.IsLinux()) return;
        end = finish;
        XSetIOErrorHandler(&Lost);
        XSetErrorHandler(&Refused);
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

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Refused(nint display, byte* it)
    {
        if (!hasRefused) Log.Warning($"The screen refuses something: error {it[ErrorAt]} at request {it[RequestAt]}");
        hasRefused = true;
        return 0;
    }

    [DllImport(ScreenProbe.Library)]
    private static extern nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, byte*, int> handler);

    [DllImport(ScreenProbe.Library)]
    private static extern delegate* unmanaged[Cdecl]<nint, int> XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
