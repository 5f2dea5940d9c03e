namespace SharkTide.Engine;

/// <summary>Where all colliders are. Whatever was moved, resized or switched is put in its place before anybody looks.</summary>
public static partial class Physics
{
    /// <summary>Wider ones stand apart, so that a search need not begin far to the left of what it looks for.</summary>
    private const float WideFrom = 8;

    private static readonly Shelf slim = new(false), wide = new(true);
    private static readonly List<Collider> changed = [];

    internal static void Add(Collider c)
    {
        c.isStale = false;
        Changed(c);
    }

    internal static void Take(Collider c)
    {
        if (c.place >= 0) (c.isWide ? wide : slim).Take(c);
        // It keeps its owner: events of this very step may still have to be told.
        if (c.owner != null) c.owner.massIsOld = true;
    }

    internal static void Changed(Collider c)
    {
        if (c.isStale || !c.IsRunning) return;
        c.isStale = true;
        changed.Add(c);
    }

    /// <summary>A body came or went: the colliders at and below its object may have a new owner.</summary>
    internal static void OwnerChanged(Thing thing)
    {
        for (var c = thing.colliders; c != null; c = c.nextOnThing) Changed(c);
        foreach (var child in thing.children) OwnerChanged(child);
    }

    private static void Refresh()
    {
        if (changed.Count > 0)
        {
            for (var i = 0; i < changed.Count; i++) if (changed[i].IsRunning) PutInPlace(changed[i]);
            changed.Clear();
        }
        slim.Tidy();
        wide.Tidy();
    }

    private static void PutInPlace(Collider c)
    {
        c.Measure();
        c.isStale = false;
        var owner = c.Body;
        if (owner != c.owner)
        {
            if (c.owner != null) c.owner.massIsOld = true;
            if (owner != null) owner.massIsOld = true;
            c.owner = owner;
        }
        // A place that is no number would upset the order of all others: such a collider is nowhere.
        var isSomewhere = c.limits.Low.IsFinite() && c.limits.High.IsFinite();
        var isWide = c.limits.High.X - c.limits.Low.X > WideFrom;
        if (c.place >= 0 && (c.isWide != isWide || !isSomewhere)) (c.isWide ? wide : slim).Take(c);
        if (!isSomewhere) return;
        var box = c.limits.Grown(Clinging * 0.5f);
        (isWide ? wide : slim).Put(c, new Slot
        {
            Low = box.Low, High = box.High,
            Layer = 1 << c.Thing.Layer, Meets = meets[c.Thing.Layer],
            IsTrigger = c.IsTrigger, IsMoving = owner != null, It = c,
        });
    }

    /// <summary>Colliders whose boxes touch this one, in no order yet.</summary>
    private static void Find(in Bounds box, int layers, bool triggers, List<Collider> into)
    {
        Refresh();
        into.Clear();
        Find(box, slim, slim.FirstFrom(box.Low.X - WideFrom), layers, triggers, into);
        Find(box, wide, 0, layers, triggers, into);
    }

    private static void Find(in Bounds box, Shelf among, int from, int layers, bool triggers, List<Collider> into)
    {
        for (var i = from; (i = among.Next(i, box.High.X, box.Low.Y, box.High.Y, layers)) < among.Count; i++)
        {
            ref readonly var slot = ref among.Slots[i];
            if ((triggers || !slot.IsTrigger) && box.Overlaps(new Bounds(slot.Low, slot.High))) into.Add(slot.It);
        }
    }
}
