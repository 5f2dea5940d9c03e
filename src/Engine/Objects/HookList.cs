/*
 * Runs one hook over components in order while letting the hook add others. Add sorts them into
 * buckets; Run calls those that are running, drops the rest and then takes in the latecomers.
 * Apart from Clear, a component leaves only when Run finds it not running.
 */
namespace SharkTide.Engine;

/// <summary>The components that have one hook, by the declared order of their types, then by age.</summary>
internal sealed class HookList
{
    private readonly SortedList<int, List<Component>> buckets = new();
    private readonly HashSet<Component> members = new(ReferenceEqualityComparer.Instance);

    public void Add(Component c)
    {
        if (!members.Add(c)) return;
        if (!buckets.TryGetValue(c.kind!.Order, out var list)) buckets[c.kind.Order] = list = [];
        // Components that were off for a while go back to their place by age.
        var at = list.Count;
        while (at > 0 && list[at - 1].Id > c.Id) at--;
        // Inserting in the middle during Run would shift the list under its index and call a
        // component twice, so it waits in late.
        if (at == list.Count || !isRunning) list.Insert(at, c); else late.Add(c);
    }

    private readonly List<Component> late = [];
    private Predicate<Component>? leaves;
    private bool isRunning;

    public void Run(Action<Component> hook)
    {
        isRunning = true;
        for (var b = 0; b < buckets.Count; b++)
        {
            var list = buckets.Values[b];
            var count = list.Count;
            var idle = 0;
            for (var i = 0; i < count; i++)
            {
                var c = list[i];
                if (!c.isRunning) { idle++; continue; }
                try { hook(c); }
                catch (Exception e) { Log.Exception(e, c); }
            }
            if (idle > 0) list.RemoveAll(leaves ??= Leaves);
        }
        isRunning = false;
        // Membership goes first, or Add would turn the component away as already present.
        foreach (var c in late) { members.Remove(c); if (c.isRunning) Add(c); }
        late.Clear();
    }

    public void Clear() { buckets.Clear(); members.Clear(); late.Clear(); }

    /// <summary>
    /// Leaving members too lets the component be added again later.
    /// </summary>
    private bool Leaves(Component c) => !c.isRunning && members.Remove(c);
}
