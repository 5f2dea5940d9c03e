namespace SharkTide.Engine;

/// <summary>Stored objects, found by path whatever its case, from which copies are made.</summary>
public static class Templates
{
    private static readonly Dictionary<string, (string Path, Action<Thing> Build)> builders =
        new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<string, Thing> built = new(StringComparer.OrdinalIgnoreCase);

    private static readonly SortedSet<string> missing = new(StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<string> Paths => builders.Keys;

    /// <summary>Paths that were asked for and that nobody builds.</summary>
    public static IReadOnlyCollection<string> Missing => missing;

    /// <summary>Registers a family of templates in a loop, for those that are made from a table.</summary>
    public static void Register(string path, Action<Thing> build)
    {
        if (builders.ContainsKey(path)) Log.Error($"The template '{path}' is registered twice");
        builders[path] = (path, build);
    }

    public static bool Exists(string path) => builders.ContainsKey(path);

    /// <summary>The template under this path, or null. It is built on first use and never wakes itself.</summary>
    public static Thing? Get(string path)
    {
        if (built.TryGetValue(path, out var template)) return template;
        if (!builders.TryGetValue(path, out var builder)) { missing.Add(path); return null; }
        // Named as it was registered, however it was asked for.
        template = Dormant(builder.Path[(builder.Path.LastIndexOf('/') + 1)..]);
        built[path] = template;
        World.Place(() => builder.Build(template));
        return template;
    }

    /// <summary>Does now what would make the first copy of this template dearer than the others.</summary>
    public static void Prepare(string path) { if (Get(path) is { } template) Copying.Prepare(template); }

    /// <summary>An empty template without a path.</summary>
    public static Thing Dormant(string name)
    {
        World.BeginBuild();
        try { return new Thing(name) { isDormant = true }; }
        finally { World.EndBuild(); }
    }

    /// <summary>
    /// A copy of the template under this path, or null when there is none. Without a position it keeps the template's
    /// own below its new parent, which is what elements of the canvas want.
    /// </summary>
    public static Thing? Make(string path, Vector3? at = null, Quaternion? turned = null, Thing? under = null) =>
        Get(path) is { } template ? Make(template, at, turned, under) : null;

    /// <summary>
    /// A copy named "NAME(Clone)"; what the builder of a scene or template places keeps the plain name. It wakes inside
    /// this call, parents first, once all of it exists. Without a place it stands as the original does, below its parent.
    /// </summary>
    public static Thing Make(Thing original, Vector3? at = null, Quaternion? turned = null, Thing? under = null) =>
        Copying.Copy(original, World.IsPlacing ? original.Name : original.Name + "(Clone)", at, turned, under);

    /// <summary>As above, and gives back the component asked for.</summary>
    public static T? Make<T>(string path, Vector3? at = null, Thing? under = null) where T : class =>
        Make(path, at, null, under)?.Get<T>();

    internal static void Reset() { built.Clear(); missing.Clear(); }
}
