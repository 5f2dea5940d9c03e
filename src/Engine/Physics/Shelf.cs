using System.Runtime.Intrinsics;

namespace SharkTide.Engine;

/// <summary>What the search for pairs needs to know about a collider, side by side in memory.</summary>
internal struct Slot
{
    public Vector3 Low, High;
    public int Layer, Meets;
    public bool IsTrigger, IsMoving;
    public Collider It;
}

/// <summary>
/// Colliders in the order of their left edges. Things move little from step to step, so the order is mended, not made anew.
/// </summary>
internal sealed class Shelf(bool isWide)
{
    private static readonly Comparer<Slot> byLeftEdge = Comparer<Slot>.Create(static (a, b) => IsBefore(a, b) ? -1 : IsBefore(b, a) ? 1 : 0);

    public Slot[] Slots = new Slot[64];
    public int Count;

    // What rules out most slots, side by side, so that eight of them are compared at once.
    private float[] lefts = new float[64], lows = new float[64], highs = new float[64];
    private int[] layers = new int[64];
    private int sorted, gone;

    private static bool IsBefore(in Slot a, in Slot b) => a.Low.X != b.Low.X ? a.Low.X < b.Low.X : a.It.Id < b.It.Id;

    public void Put(Collider c, in Slot slot)
    {
        if (c.place < 0)
        {
            if (Count == Slots.Length) Grow();
            c.place = Count++;
            c.isWide = isWide;
            Set(c.place, slot);
            return;
        }
        Set(c.place, slot);
        if (c.place < sorted) Mend(c.place, sorted);
    }

    /// <summary>Leaves an empty slot that meets nobody until the next <see cref="Tidy"/>.</summary>
    public void Take(Collider c)
    {
        Slots[c.place].Layer = Slots[c.place].Meets = layers[c.place] = 0;
        c.place = -1;
        gone++;
    }

    public void Tidy()
    {
        if (gone > 0) Close();
        if (sorted == Count) return;
        if (Count - sorted > 32)
        {
            Array.Sort(Slots, 0, Count, byLeftEdge);
            for (var i = 0; i < Count; i++)
            {
                Set(i, Slots[i]);
                Slots[i].It.place = i;
            }
            sorted = Count;
        }
        while (sorted < Count) Mend(sorted++, sorted);
    }

    public void Clear()
    {
        Array.Clear(Slots);
        Count = sorted = gone = 0;
    }

    /// <summary>The table of layers changed: by layer, those it meets.</summary>
    public void SetMeets(int[] meets)
    {
        for (var i = 0; i < Count; i++)
        {
            if (Slots[i].Layer != 0) Slots[i].Meets = meets[BitOperations.TrailingZeroCount(Slots[i].Layer)];
        }
    }

    /// <summary>
    /// The next slot from here on that begins before this right edge, lies on one of the layers, and is neither above nor below;
    /// <see cref="Count"/> when there is none.
    /// </summary>
    public int Next(int from, float right, float low, float high, int ofLayers)
    {
        var (rights, bottoms, tops, wanted) = (Vector256.Create(right), Vector256.Create(low), Vector256.Create(high), Vector256.Create(ofLayers));
        for (; from + Vector256<float>.Count <= Count; from += Vector256<float>.Count)
        {
            var begins = Vector256.LessThanOrEqual(Vector256.Create(lefts, from), rights);
            var isLevel = Vector256.LessThanOrEqual(Vector256.Create(lows, from), tops) & Vector256.GreaterThanOrEqual(Vector256.Create(highs, from), bottoms);
            var isOther = Vector256.Equals(Vector256.Create(layers, from) & wanted, Vector256<int>.Zero).AsSingle();
            var found = Vector256.AndNot(begins & isLevel, isOther).ExtractMostSignificantBits();
            if (found != 0) return from + BitOperations.TrailingZeroCount(found);
            if (begins.ExtractMostSignificantBits() != 0xFF) return Count;
        }
        for (; from < Count && lefts[from] <= right; from++)
        {
            if ((layers[from] & ofLayers) != 0 && lows[from] <= high && highs[from] >= low) return from;
        }
        return Count;
    }

    private void Set(int at, in Slot slot)
    {
        Slots[at] = slot;
        (lefts[at], lows[at], highs[at], layers[at]) = (slot.Low.X, slot.Low.Y, slot.High.Y, slot.Layer);
    }

    private void Grow()
    {
        var size = Count * 2;
        Array.Resize(ref Slots, size);
        Array.Resize(ref lefts, size);
        Array.Resize(ref lows, size);
        Array.Resize(ref highs, size);
        Array.Resize(ref layers, size);
    }

    /// <summary>The first slot that could reach this far to the right, when none is wider than the limit.</summary>
    public int FirstFrom(float x)
    {
        int low = 0, high = Count;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (lefts[middle] < x) low = middle + 1; else high = middle;
        }
        return low;
    }

    private void Close()
    {
        int to = 0, sortedTo = 0;
        for (var i = 0; i < Count; i++)
        {
            if (i == sorted) sortedTo = to;
            if (Slots[i].Layer == 0) continue;
            if (to != i)
            {
                Set(to, Slots[i]);
                Slots[to].It.place = to;
            }
            to++;
        }
        sorted = sorted == Count ? to : sortedTo;
        Array.Clear(Slots, to, Count - to);
        Count = to;
        gone = 0;
    }

    private void Mend(int at, int end)
    {
        var slot = Slots[at];
        var to = at;
        while (to > 0 && IsBefore(slot, Slots[to - 1])) Shift(to - 1, to--);
        while (to >= at && to + 1 < end && IsBefore(Slots[to + 1], slot)) Shift(to + 1, to++);
        if (to == at) return;
        Set(to, slot);
        slot.It.place = to;
    }

    private void Shift(int from, int to)
    {
        Set(to, Slots[from]);
        // The owner of an emptied slot may already stand elsewhere.
        if (Slots[to].Layer != 0) Slots[to].It.place = to;
    }
}
