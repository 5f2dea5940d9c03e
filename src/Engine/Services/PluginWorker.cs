using System.Threading;

namespace SharkTide.Engine;

/// <summary>
/// A background thread for a plug-in call that blocks. The counterpart is let go on after three frames, and the main thread
/// then waits for the worker, so that a run can be repeated.
/// </summary>
public sealed class PluginWorker
{
    private const int MostMilliseconds = 10_000;

    private static readonly List<PluginWorker> started = [];
    [ThreadStatic] private static PluginWorker? current;

    private readonly ManualResetEventSlim due = new(), resting = new(), forgotten = new();
    private readonly Thread thread;

    private PluginWorker(Action work) => thread = new Thread(() => Run(work)) { IsBackground = true, Name = "plug-in" };

    public static void Start(Action work)
    {
        var worker = new PluginWorker(work);
        started.RemoveAll(static other => !other.thread.IsAlive);
        started.Add(worker);
        worker.thread.Start();
        Answers.Later(() =>
        {
            worker.due.Set();
            worker.resting.Wait(MostMilliseconds);
        });
    }

    /// <summary>For counterparts: blocks the calling worker until its frames are over.</summary>
    public static void AwaitFrames() => current?.due.Wait();

    /// <summary>For counterparts: blocks the calling worker for the rest of this game.</summary>
    public static void Hang()
    {
        current?.resting.Set();
        current?.forgotten.Wait();
    }

    private void Run(Action work)
    {
        current = this;
        Loop.Do(work);
        resting.Set();
    }

    internal static void Reset()
    {
        foreach (var worker in started)
        {
            worker.due.Set();
            worker.forgotten.Set();
            worker.thread.Join(MostMilliseconds);
        }
        started.Clear();
    }
}
