namespace SharkTide.Engine;

/// <summary>Who can meet whom at all.</summary>
public static partial class Physics
{
    private static readonly int[] meetsAtStart = new int[32];

    /// <summary>For good, in every game: objects on this layer and those on the others touch and trigger each other.</summary>
    public static void LetMeet(int layer, params ReadOnlySpan<int> others)
    {
        foreach (var other in others)
        {
            meetsAtStart[layer] |= 1 << other;
            meetsAtStart[other] |= 1 << layer;
        }
        ResetLayers();
    }

    /// <summary>Lets objects on two layers touch and trigger each other, or not, until the game ends.</summary>
    public static void SetCollides(int layer, int otherLayer, bool collides)
    {
        SetOneWay(layer, otherLayer, collides);
        SetOneWay(otherLayer, layer, collides);
        slim.SetMeets(meets);
        wide.SetMeets(meets);
    }

    /// <summary>Two colliders pass through each other from now on, or no longer.</summary>
    public static void Ignore(Collider a, Collider b, bool ignored = true)
    {
        if (!a.Alive() || !b.Alive() || a == b) return;
        if (ignored)
        {
            (a.ignored ??= []).Add(b);
            (b.ignored ??= []).Add(a);
            return;
        }
        a.ignored?.Remove(b);
        b.ignored?.Remove(a);
    }

    private static void SetOneWay(int layer, int other, bool collides)
    {
        if (collides) meets[layer] |= 1 << other; else meets[layer] &= ~(1 << other);
    }

    private static void ResetLayers() => meetsAtStart.CopyTo(meets, 0);
}
