namespace SharkTide.Engine;

/// <summary>Painted pieces found by path, whatever its letter case. Whole families are made from the rest of the path.</summary>
public static class Sprites
{
    private static readonly List<(string beginning, Func<string, Sprite?> make)> families = [];
    private static readonly Dictionary<string, Sprite?> made = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>One piece.</summary>
    public static void Register(string path, Sprite sprite)
    {
        families.Insert(0, (path, rest => rest == "" ? sprite : null));
        made.Clear();
    }

    /// <summary>
    /// Pieces whose path begins so: the maker gets what follows, and answers null to what it does not know. Several may
    /// serve one beginning; the first that answers counts.
    /// </summary>
    public static void RegisterFamily(string beginning, Func<string, Sprite?> make)
    {
        families.Add((beginning, make));
        made.Clear();
    }

    /// <summary>The piece under this path, or null.</summary>
    public static Sprite? Get(string path)
    {
        if (made.TryGetValue(path, out var sprite)) return sprite;
        foreach (var (beginning, make) in families)
        {
            if (!path.StartsWith(beginning, StringComparison.OrdinalIgnoreCase)) continue;
            sprite = make(path[beginning.Length..]);
            if (sprite != null) break;
        }
        return made[path] = sprite;
    }
}
