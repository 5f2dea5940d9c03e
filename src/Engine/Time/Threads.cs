using System.Runtime.InteropServices;
using System.Threading;

namespace SharkTide.Engine;

public static class Threads
{
    private const int Politeness = 10;

    /// <summary>From now on the thread that calls this lets the picture go first when processors are few.</summary>
    public static void GiveWay()
    {
        Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        // Linux knows no other priority of a thread than this, and takes 0 for the one that asks.
        if (OperatingSystem.IsLinux()) _ = setpriority(0, 0, Politeness);
    }

    [DllImport("libc")]
    private static extern int setpriority(int kind, int who, int priority);
}
