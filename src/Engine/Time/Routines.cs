namespace SharkTide.Engine;

/// <summary>All running routines and delayed calls.</summary>
internal static class Routines
{
    private static readonly List<Routine> routines = [];
    private static readonly List<(Component owner, string method, double when)> calls = [];

    public static int Count => routines.Count;

    public static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        routine.Advance();
        if (!routine.IsDone) routines.Add(routine);
        return routine;
    }

    public static void StopAll(Component owner)
    {
        if (routines.Count > 0) foreach (var r in routines) if (r.Owner == owner) r.Stop();
        if (calls.Count > 0) calls.RemoveAll(c => c.owner == owner);
    }

    public static void CallLater(Component owner, string method, float seconds) => calls.Add((owner, method, Clock.Now + seconds));

    public static void CancelCall(Component owner, string method) => calls.RemoveAll(c => c.owner == owner && c.method == method);

    public static void Run()
    {
        for (var i = 0; i < calls.Count; i++)
        {
            var call = calls[i];
            if (call.when > Clock.Now) continue;
            calls.RemoveAt(i--);
            Messages.Tell(call.owner, call.method, null);
            i = Math.Min(i, calls.Count - 1);
        }
        Advance(endOfFrame: false);
    }

    public static void RunEndOfFrame() => Advance(endOfFrame: true);

    private static void Advance(bool endOfFrame)
    {
        var count = routines.Count;
        for (var i = 0; i < count && i < routines.Count; i++)
        {
            if (routines[i].WaitsForEndOfFrame == endOfFrame) routines[i].Advance();
        }
        routines.RemoveAll(static r => r.IsDone);
    }

    public static void Clear() { routines.Clear(); calls.Clear(); }
}
