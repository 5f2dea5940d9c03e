using System.Threading;

namespace SharkTide.Engine;

/// <summary>Makes the samples of clips in the background: those that somebody waits for first, then in order of need.</summary>
public static class SoundWorkshop
{
    private static readonly Lock gate = new();
    private static readonly PriorityQueue<SoundClip, (int, int)> orders = new();
    private static int workers, orderCount;

    private static int MostWorkers => Math.Clamp(Environment.ProcessorCount / 3, 1, 3);

    /// <summary>Nothing is ordered yet or all is made.</summary>
    public static bool IsIdle { get { lock (gate) return workers == 0; } }

    /// <summary>Puts a clip on the list; a lower number is made earlier.</summary>
    public static void Order(SoundClip clip, int turn)
    {
        if (clip.IsReady) return;
        lock (gate)
        {
            orders.Enqueue(clip, (turn, orderCount++));
            if (workers >= MostWorkers) return;
            workers++;
        }
        new Thread(Work) { IsBackground = true, Name = "Sounds", Priority = ThreadPriority.BelowNormal }.Start();
    }

    private static void Work()
    {
        while (true)
        {
            SoundClip? clip;
            lock (gate)
            {
                if (!orders.TryDequeue(out clip, out _))
                {
                    workers--;
                    return;
                }
            }
            clip.Render();
        }
    }
}
