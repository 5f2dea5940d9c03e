using System.Runtime.InteropServices;
using System.Threading;

namespace SharkTide.Desktop;

/// <summary>
/// Ctrl+C, a kill and a closed terminal end the game as its window's button does: the run is paid, and all is saved. Who asks
/// a second time need not wait for that.
/// </summary>
internal sealed class Endings : IDisposable
{
    private readonly ManualResetEventSlim over = new();
    private readonly PosixSignalRegistration[] signals;
    private bool wasAsked;

    public Endings() =>
        signals = Array.ConvertAll([PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, End));

    private void End(PosixSignalContext asked)
    {
        if (wasAsked) return;
        asked.Cancel = wasAsked = Window.WantsToClose = true;
        // Windows ends the process as soon as it is answered.
        if (OperatingSystem.IsWindows()) over.Wait();
    }

    public void Dispose()
    {
        over.Set();
        foreach (var signal in signals) signal.Dispose();
    }
}
