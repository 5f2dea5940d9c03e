using System.Linq;

namespace SharkTide.Desktop.checking;

/// <summary>What the check misses, each under the name by which the list of what is not built yet would know it.</summary>
public sealed class Gaps
{
    private readonly Dictionary<string, (string What, int Times)> found = new(StringComparer.Ordinal);

    public void Add(string name, string what) =>
        found[name] = found.TryGetValue(name, out var first) ? (first.What, first.Times + 1) : (what, 1);

    /// <summary>A line for each gap that the list lacks, and for each entry of the list that is no gap any more.</summary>
    public IEnumerable<string> Against(IReadOnlySet<string> waiting)
    {
        foreach (var (name, (what, times)) in found.Where(gap => !waiting.Contains(gap.Key)))
        {
            yield return $"{name}: {what}{(times > 1 ? $" (and {times - 1} more)" : "")}";
        }
        foreach (var name in waiting.Except(found.Keys)) yield return $"{name}: is built, take it off data/{NotBuiltYet.File}";
    }
}
