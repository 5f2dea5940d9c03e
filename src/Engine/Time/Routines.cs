namespace SharkTide.Engine;

/// <summary>All running routines and delayed calls.</summary>
internal static class Routines
{
    private readonly record struct Call(Component Owner, string Method, double When, int Frame);

    private static readonly List<Routine> routines = [];
    private static readonly List<Call> calls = [];

    public static Routine Start(Component owner, IEnumerator steps)
    {
        owner.hasHadRoutines = true;
        var routine = new Routine(owner, steps);
        routine.Advance();
        if (!routine.IsDone) routines.Add(routine);
        return routine;
    }

    /// <summary>Ends the routines of a component; its delayed calls stay.</summary>
    public static void StopAll(Component owner)
    {
        // Every component that goes is asked about, and few ever had one.
        if (!owner.hasHadRoutines) return;
        for (var i = 0; i < routines.Count; i++) if (routines[i].Owner == owner) routines[i].Stop();
    }

    /// <summary>Ends whatever a removed component had under way.</summary>
    public static void Forget(Component owner)
    {
        StopAll(owner);
        for (var i = calls.Count - 1; i >= 0; i--) if (calls[i].Owner == owner) calls.RemoveAt(i);
    }

    public static void CallLater(Component owner, string method, float seconds) =>
        calls.Add(new Call(owner, method, Clock.Now + seconds, Clock.FrameCount));

    public static void CancelCall(Component owner, string method)
    {
        for (var i = calls.Count - 1; i >= 0; i--) if (calls[i].Owner == owner && calls[i].Method == method) calls.RemoveAt(i);
    }

    public static void Run()
    {
        MakeCalls();
        Advance(endOfFrame: false);
    }

    private static void MakeCalls()
    {
        // A call may cancel others or ask for new ones, so look anew after each. New ones wait for the next frame.
        while (true)
        {
            var at = -1;
            for (var i = 0; i < calls.Count && at < 0; i++)
            {
                if (calls[i].When <= Clock.Now + 1e-6 && calls[i].Frame < Clock.FrameCount) at = i;
            }
            if (at < 0) return;
            var call = calls[at];
            calls.RemoveAt(at);
            if (Messages.Tell(call.Owner, call.Method, null)) continue;
            Log.Error($"{call.Owner} has no method '{call.Method}' to call later", call.Owner);
        }
    }

    public static void RunEndOfFrame() => Advance(endOfFrame: true);

    private static void Advance(bool endOfFrame)
    {
        var count = routines.Count;
        var anyDone = false;
        for (var i = 0; i < count && i < routines.Count; i++)
        {
            if (routines[i].WaitsForEndOfFrame == endOfFrame) routines[i].Advance();
            anyDone |= routines[i].IsDone;
        }
        if (anyDone) routines.RemoveAll(static r => r.IsDone);
    }

    public static void Clear() { routines.Clear(); calls.Clear(); }
}
