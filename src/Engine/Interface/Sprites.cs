namespace SharkTide.Engine;

/// <summary>Painted pieces found by path, whatever its letter case. Whole families are made from the rest of the path.</summary>
public static class Sprites
{
    private static readonly Dictionary<string, Func<string, Sprite?>> families = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<string, Sprite?> made = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>One piece.</summary>
    public static void Register(string path, Sprite sprite) => made[path] = sprite;

    /// <summary>All pieces whose path begins so: the maker gets what follows, and may answer null.</summary>
    public static void RegisterFamily(string beginning, Func<string, Sprite?> make) => families[beginning] = make;

    /// <summary>The piece under this path, or null.</summary>
    public static Sprite? Get(string path)
    {
        if (made.TryGetValue(path, out var sprite)) return sprite;
        var (longest, maker) = ("", default(Func<string, Sprite?>));
        foreach (var (beginning, make) in families)
        {
            if (beginning.Length > longest.Length && path.StartsWith(beginning, StringComparison.OrdinalIgnoreCase)) (longest, maker) = (beginning, make);
        }
        return made[path] = maker?.Invoke(path[longest.Length..]);
    }
}
