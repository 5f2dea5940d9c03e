using System.Runtime.InteropServices;
using System.Threading;

namespace SharkTide.Engine;

/// <summary>
/// Linux's sound library waits for the answer of a server that is gone, and does not even notice that it is to end. A signal
/// that means nothing makes its thread look up, again and again until this is disposed.
/// </summary>
internal sealed class Nudge : IDisposable
{
    private const int WindowChanged = 28, MillisecondsBetween = 50;

    // Without somebody who hears it, the system would not pass it on.
    private readonly PosixSignalRegistration? hearing;
    private readonly Timer? timer;

    public Nudge(int thread)
    {
        if (!OperatingSystem.IsLinux() || thread == 0) return;
        hearing = PosixSignalRegistration.Create(PosixSignal.SIGWINCH, static _ => { });
        timer = new Timer(_ => _ = tgkill(Environment.ProcessId, thread, WindowChanged), null, MillisecondsBetween, MillisecondsBetween);
    }

    /// <summary>The number of the thread that asks; 0 where none is needed.</summary>
    public static int ThisThread => OperatingSystem.IsLinux() ? gettid() : 0;

    public void Dispose()
    {
        timer?.Dispose();
        hearing?.Dispose();
    }

    [DllImport("libc")] private static extern int gettid();
    [DllImport("libc")] private static extern int tgkill(int process, int thread, int signal);
}
