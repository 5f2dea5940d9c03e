using System.Linq;

namespace SharkTide.Desktop.checking;

/// <summary>What the check misses, each thing once however often it is met.</summary>
public sealed class Gaps
{
    private readonly Dictionary<string, (string What, int Times)> found = new(StringComparer.Ordinal);

    public void Add(string name, string what) =>
        found[name] = found.TryGetValue(name, out var first) ? (first.What, first.Times + 1) : (what, 1);

    public IEnumerable<string> Lines =>
        found.Select(static gap => $"{gap.Key}: {gap.Value.What}{(gap.Value.Times > 1 ? $" (and {gap.Value.Times - 1} more)" : "")}");
}
