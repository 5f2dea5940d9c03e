namespace SharkTide.Engine;

/// <summary>
/// Lays out rows, columns and grids when something in them changed: at the latest before anybody reads a position.
/// </summary>
internal static class Arranging
{
    private const int MostRounds = 20;

    private static readonly List<Thing> due = [];
    private static readonly List<Thing> round = [];
    private static bool isSettling;

    /// <summary>Some layout is out of date.</summary>
    public static bool IsDue;

    public static void SettleIfDue() { if (IsDue) Settle(); }

    /// <summary>A child came, went, moved among its siblings or was switched on or off.</summary>
    public static void ChildrenChanged(Thing? parent)
    {
        if (parent?.area != null) Ask(parent);
    }

    /// <summary>The size changed that an object has, or would like to have.</summary>
    public static void SizeChanged(Thing thing) => Ask(thing);

    /// <summary>Asks for the topmost layout whose result this object may change.</summary>
    private static void Ask(Thing thing)
    {
        Thing? top = null;
        for (var t = thing; t is { area: not null }; t = t.parent)
        {
            if (Arranges(t)) top = t;
            else if (t != thing) break;
        }
        if (isSettling) top = top == null ? null : Arranges(thing) ? thing : null;
        if (top == null || due.Contains(top)) return;
        due.Add(top);
        IsDue = !isSettling;
    }

    public static void Settle()
    {
        if (isSettling) return;
        IsDue = false;
        isSettling = true;
        try
        {
            for (var i = 0; i < MostRounds && due.Count > 0; i++)
            {
                round.AddRange(due);
                due.Clear();
                foreach (var thing in round) if (!thing.isGone) Arrange(thing);
                round.Clear();
            }
        }
        finally
        {
            due.Clear();
            round.Clear();
            isSettling = false;
        }
    }

    private static void Arrange(Thing thing)
    {
        thing.Get<Fit>()?.Apply();
        thing.Get<Arrangement>()?.Place();
        foreach (var child in thing.children) if (child.isOn && child.area != null && Arranges(child)) Arrange(child);
    }

    private static bool Arranges(Thing thing)
    {
        foreach (var c in thing.components) if (c is Arrangement or Fit && c.On) return true;
        return false;
    }
}
