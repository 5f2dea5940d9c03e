/// <summary>Finds objects by their name.</summary>
public static class QZMUtil
{
    /// <summary>The object itself and its children, or all below it, that have this very name; none instead of an empty array.</summary>
    public static Thing[]? FindSubObjects(Thing? obj, string name, bool isRecursive)
    {
        if (!obj.Alive()) return null;
        var found = new List<Thing>();
        Collect(obj, name, isRecursive ? int.MaxValue : 1, found);
        return found.Count > 0 ? [.. found] : null;
    }

    /// <summary>The components of that type on those objects; none instead of an empty array.</summary>
    public static T[]? FindSubObjects<T>(Thing? obj, string name, bool isRecursive) where T : class
    {
        var found = new List<T>();
        foreach (var thing in FindSubObjects(obj, name, isRecursive) ?? []) if (thing.Get<T>() is { } part) found.Add(part);
        return found.Count > 0 ? [.. found] : null;
    }

    private static void Collect(Thing thing, string name, int depth, List<Thing> found)
    {
        if (thing.Name == name) found.Add(thing);
        if (depth > 0) foreach (var child in thing.Children) Collect(child, name, depth - 1, found);
    }
}
