namespace SharkTide.Engine;

/// <summary>Scenes by name. Each is built by the methods marked with <see cref="SceneAttribute"/>.</summary>
public static class Scenes
{
    private const int LoadFrames = 2;

    private sealed record Plan(string Name, List<(int order, Action build)> Steps);

    private static readonly Dictionary<string, Plan> builders = new(StringComparer.OrdinalIgnoreCase);
    private static readonly List<(string name, bool adds, int frame, Loading loading)> queue = [];

    public static string Current { get; private set; } = "";
    public static List<string> Loaded { get; } = [];

    internal static void Register(string name, int order, Action build)
    {
        if (!builders.TryGetValue(name, out var all)) builders[name] = all = new Plan(name, []);
        // Behind all with the same order, so that they run as they were found.
        var at = all.Steps.FindIndex(step => step.order > order);
        all.Steps.Insert(at < 0 ? all.Steps.Count : at, (order, build));
    }

    public static IEnumerable<string> Names => builders.Keys;

    public static bool Exists(string name) => builders.ContainsKey(name);

    /// <summary>Replaces everything but kept objects. The scene stands after a fixed number of frames.</summary>
    public static Loading Load(string name) => Ask(name, adds: false);

    /// <summary>Adds a scene to what is there.</summary>
    public static Loading Add(string name) => Ask(name, adds: true);

    /// <summary>Loads within this call; for the first scene and for tests.</summary>
    public static void LoadNow(string name, bool adds = false) => Open(name, adds);

    /// <summary>Removes the objects of one added scene.</summary>
    public static void Unload(string name)
    {
        var at = Loaded.FindIndex(one => string.Equals(one, name, StringComparison.OrdinalIgnoreCase));
        if (at < 0) return;
        name = Loaded[at];
        Loaded.RemoveAt(at);
        World.Clear(name);
    }

    private static Loading Ask(string name, bool adds)
    {
        var loading = new Loading();
        queue.Add((name, adds, Clock.FrameCount + LoadFrames, loading));
        return loading;
    }

    internal static void Advance()
    {
        while (queue.Count > 0 && queue[0].frame <= Clock.FrameCount)
        {
            var (name, adds, _, loading) = queue[0];
            queue.RemoveAt(0);
            Open(name, adds);
            loading.Finish();
        }
        foreach (var waiting in queue) waiting.loading.Progress = Math.Min(0.9f, waiting.loading.Progress + 0.45f);
    }

    private static void Open(string name, bool adds)
    {
        if (!builders.TryGetValue(name, out var all))
        {
            Log.Error($"There is no scene '{name}': everything stays as it is");
            return;
        }
        name = all.Name;
        if (!adds)
        {
            World.Clear();
            Loaded.Clear();
            Current = name;
        }
        Loaded.Add(name);
        World.CurrentScene = name;
        World.Build(() => { foreach (var (_, build) in all.Steps) World.Place(build); });
        World.CurrentScene = Current;
        if (Window.IsOpen) NativeHeap.Trim();
    }

    internal static void Reset()
    {
        queue.Clear();
        Loaded.Clear();
        Current = "";
    }
}
