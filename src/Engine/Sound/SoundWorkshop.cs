using System.Threading;

namespace SharkTide.Engine;

/// <summary>
/// Makes the samples of clips in the background, in order of need. It opens with the sound device: a game that nobody
/// hears makes none.
/// </summary>
public static class SoundWorkshop
{
    private static readonly Lock gate = new();
    private static readonly PriorityQueue<SoundClip, (int, int)> orders = new();
    private static int workers, orderCount;
    private static bool isOpen;

    private static int MostWorkers => Math.Clamp(Environment.ProcessorCount / 3, 1, 3);

    /// <summary>Puts a clip on the list; a lower turn is made earlier.</summary>
    public static void Order(SoundClip clip, int turn)
    {
        if (clip.IsReady) return;
        lock (gate)
        {
            orders.Enqueue(clip, (turn, orderCount++));
            if (isOpen) Hire();
        }
    }

    internal static void Start()
    {
        lock (gate)
        {
            isOpen = true;
            for (var i = 0; i < orders.Count && workers < MostWorkers; i++) Hire();
        }
    }

    internal static void Reset() { lock (gate) orders.Clear(); }

    private static void Hire()
    {
        if (workers >= MostWorkers) return;
        workers++;
        new Thread(Work) { IsBackground = true, Name = "Sounds" }.Start();
    }

    private static void Work()
    {
        Threads.GiveWay();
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
