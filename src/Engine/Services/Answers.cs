using System.Collections.Concurrent;

namespace SharkTide.Engine;

/// <summary>
/// How services answer the game: on the main thread, at the start of a frame, exactly once, and within ten seconds
/// whatever happens. A local stand-in answers after a fixed number of frames, so that a run can be repeated.
/// </summary>
public static class Answers
{
    public const int StandInFrames = 3;
    public const float MostSeconds = 10;

    private static readonly List<(int frame, Action answer)> later = [];
    private static readonly ConcurrentQueue<Action> fromElsewhere = new();

    /// <summary>For stand-ins: answers after a few frames.</summary>
    public static void Later(Action answer, int frames = StandInFrames) =>
        later.Add((Clock.FrameCount + Math.Max(1, frames), answer));

    /// <summary>Brings something back from another thread; it runs at the start of the next frame.</summary>
    public static void OnMainThread(Action act) => fromElsewhere.Enqueue(act);

    /// <summary>
    /// Asks a real service. It may answer from any thread, and more than once: the first answer counts. When it says
    /// nothing in time, throws, or there is no network, the receiver gets the answer for silence.
    /// </summary>
    public static void Ask<T>(Action<Action<T>> service, Action<T> receiver, T onSilence, float seconds = MostSeconds)
    {
        var isAnswered = false;
        void Receive(T answer)
        {
            if (isAnswered) return;
            isAnswered = true;
            receiver(answer);
        }
        Later(() => Receive(onSilence), (int)MathF.Ceiling(seconds / Clock.FrameSeconds));
        try { service(answer => OnMainThread(() => Receive(answer))); }
        catch (Exception e)
        {
            Log.Exception(e, null);
            Later(() => Receive(onSilence));
        }
    }

    internal static void Advance()
    {
        for (var i = fromElsewhere.Count; i > 0 && fromElsewhere.TryDequeue(out var act); i--) Give(act);
        // An answer may ask again: new ones wait at least a frame.
        for (var i = 0; i < later.Count; i++)
        {
            if (later[i].frame > Clock.FrameCount) continue;
            var answer = later[i].answer;
            later.RemoveAt(i--);
            Give(answer);
        }
    }

    private static void Give(Action answer)
    {
        try { answer(); }
        catch (Exception e) { Log.Exception(e, null); }
    }

    internal static void Reset() { later.Clear(); fromElsewhere.Clear(); }
}
