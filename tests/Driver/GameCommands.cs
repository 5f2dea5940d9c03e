namespace SharkTide.Driver;

/// <summary>Commands and values that know the game's rules.</summary>
public static class GameCommands
{
    public static readonly Dictionary<string, Func<object?>> Values = new();

    /// <summary>The state the game's flow is in, such as "InGame".</summary>
    public static string State => "";

    /// <summary>Starts a run with this shark and these items, and plays until the sea stands.</summary>
    public static void Run(string shark, string[] items, Action<int> step) => throw new ScriptException("there are no runs yet");

    public static void Place(string template, Vector3 at)
    {
        if (Templates.Make(template, at) == null) throw new ScriptException($"there is no template '{template}'");
    }

    public static void Set(string what, float value) => throw new ScriptException($"the shark has no '{what}'");
}
