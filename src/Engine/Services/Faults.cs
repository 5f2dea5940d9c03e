using System.Threading;

namespace SharkTide.Engine;

/// <summary>
/// Makes the outside fail on purpose. A test or a script says what goes wrong where, in words that the party concerned
/// knows; the party asks before it acts. A fault at "edition" also strikes at "edition/servertime".
/// </summary>
public static class Faults
{
    private sealed class Fault(string where, string what, int times)
    {
        public readonly string Where = where, What = what;
        public int Left = times;
    }

    private static readonly Lock gate = new();
    private static readonly List<Fault> injected = [];

    /// <summary>Faults of one place strike in the order in which they were injected, each so many times.</summary>
    public static void Inject(string where, string what, int times = int.MaxValue)
    {
        lock (gate) if (times > 0) injected.Add(new Fault(where, what, times));
    }

    /// <summary>What goes wrong here now, or null; with names given, only one of these. It counts as one time.</summary>
    public static string? Take(string where, params ReadOnlySpan<string> among)
    {
        lock (gate)
        {
            foreach (var fault in injected)
            {
                if (!Covers(fault.Where, where) || !among.IsEmpty && !among.Contains(fault.What.Split(':')[0])) continue;
                if (--fault.Left == 0) injected.Remove(fault);
                return fault.What;
            }
            return null;
        }
    }

    /// <summary>Whether this very thing goes wrong here now. It counts as one time.</summary>
    public static bool Strikes(string where, string what) => Take(where, what) != null;

    /// <summary>Ends the faults of one place, or all of them.</summary>
    public static void Clear(string? where = null)
    {
        lock (gate) injected.RemoveAll(fault => where == null || Covers(where, fault.Where));
    }

    private static bool Covers(string place, string where) =>
        where.StartsWith(place, StringComparison.OrdinalIgnoreCase) && (where.Length == place.Length || where[place.Length] == '/');
}
