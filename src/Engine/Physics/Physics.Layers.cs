namespace SharkTide.Engine;

/// <summary>Who can meet whom at all.</summary>
public static partial class Physics
{
    /// <summary>Layer, then the layers it meets; each pair stands here once.</summary>
    private static readonly int[][] startMatrix =
    [
        [0, 0, 8, 9, 11, 14, 17, 18, 20, 23, 24, 28],
        [8, 11, 12, 14, 16, 18, 20, 22],
        [9, 13, 14, 16, 17, 18, 19, 23],
        [11, 13, 17, 19, 23],
        [13, 14, 15, 18, 20, 28],
        [14, 14, 16, 17, 18, 23],
        [15, 17, 19, 23],
        [16, 18],
        [17, 18],
        [18, 18, 19, 23],
        [20, 25],
    ];

    /// <summary>Lets objects on two layers touch and trigger each other, or not.</summary>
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

    private static void ResetLayers()
    {
        Array.Clear(meets);
        foreach (var row in startMatrix)
        {
            for (var i = 1; i < row.Length; i++)
            {
                SetOneWay(row[0], row[i], true);
                SetOneWay(row[i], row[0], true);
            }
        }
    }
}
