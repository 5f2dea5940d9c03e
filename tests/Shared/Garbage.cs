namespace SharkTide.Testing;

/// <summary>How much memory a piece of work throws away.</summary>
public static class Garbage
{
    /// <summary>
    /// Bytes that this work takes every time: the least of some turns. The first may make code ready and lists longer. And in the wake of a collection
    /// the runtime now and then charges a thread with up to 8 KB that it never took, even if it does nothing but wait.
    /// </summary>
    public static long Measure(Action work, int turns = 3)
    {
        var least = long.MaxValue;
        for (var turn = 0; turn < turns; turn++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
