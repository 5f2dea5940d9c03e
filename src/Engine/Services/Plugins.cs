namespace SharkTide.Engine;

/// <summary>One call that went out to a plug-in.</summary>
public readonly record struct PluginCall(string Plugin, string Method, object?[] Arguments);

/// <summary>The bridge to a phone's plug-ins: calls go out by name, and named messages come back in a later frame.</summary>
public static class Plugins
{
    /// <summary>The name of the plug-in that stands for the running application itself.</summary>
    public const string ActivityName = "activity";

    private static Dictionary<string, object?> replaced = [];

    /// <summary>Raised before every call, on the caller's thread: tests listen here.</summary>
    public static event Action<PluginCall>? Called;

    /// <summary>The game takes its phone's ways. Off, there are no plug-ins and it falls back on fixed answers.</summary>
    public static bool IsPhone { get; set; } = true;

    /// <summary>The running application, which plug-ins want to be handed.</summary>
    public static Plugin? Activity => Find(ActivityName);

    /// <summary>The plug-in of this name; null when nobody plays it.</summary>
    public static Plugin? Find(string name)
    {
        var players = !replaced.TryGetValue(name, out var other) ? Parties.Playing(name) : other == null ? [] : new[] { other };
        return IsPhone && players.Length > 0 ? new Plugin(name, players) : null;
    }

    /// <summary>The same for one that must be there.</summary>
    public static Plugin Get(string name) => Find(name) ?? throw new InvalidOperationException($"There is no plug-in '{name}'");

    /// <summary>A library that is called through its interface. Its counterpart plays the plug-in of the interface's name.</summary>
    public static T Library<T>() where T : class => (replaced.GetValueOrDefault(typeof(T).Name) ?? Parties.Playing(typeof(T).Name)[0]) as T
        ?? throw new InvalidOperationException($"Nobody plays the library {typeof(T).Name}");

    /// <summary>An object of the game for a plug-in to call back on, by the names of its public methods.</summary>
    public static Plugin Proxy(string name, object listener) => new(name, [listener]);

    /// <summary>For tests: another object plays this plug-in until the next fresh start, or nobody does.</summary>
    public static void Replace(string name, object? player) => replaced[name] = player;

    /// <summary>For plug-ins: calls a method with one text on the scene object of this name, a few frames later.</summary>
    public static void Send(string receiver, MethodName message, string text, int frames = Answers.StandInFrames) => Answers.Later(() =>
    {
        if (World.Find(receiver) is { } thing) thing.Tell(message, text);
        else Log.Warning($"A plug-in sent {message.Text} to '{receiver}', which is not there");
    }, frames);

    internal static void Tell(PluginCall call) => Called?.Invoke(call);

    internal static void Reset()
    {
        replaced = [];
        Called = null;
        IsPhone = true;
    }
}
