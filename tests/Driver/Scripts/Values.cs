/*
 * Turns a name from a script into text. Read looks it up in a table of readers, or asks
 * Members.Read when the table lacks it, and formats the answer the same way under any culture.
 * Line joins several such answers for printing, and IsSo makes a yes or no out of one.
 */
using System.Globalization;

namespace SharkTide.Driver;

/// <summary>What a script can print, await or expect.</summary>
public static class Values
{
    private static readonly SortedDictionary<string, Func<object?>> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["frame"] = static () => Clock.FrameCount,
        ["time"] = static () => Clock.Now,
        ["scene"] = static () => Scenes.Current,
        ["objects"] = static () => World.ThingCount,
        ["components"] = static () => World.ComponentCount,
        ["errors"] = static () => Log.ErrorCount,
        ["missing"] = static () => string.Join(", ", Templates.Missing),
        ["memory"] = static () => GC.GetTotalMemory(false) / 1024 / 1024,
        ["resident"] = static () => Environment.WorkingSet / 1024 / 1024,
        ["hash"] = static () => StateHash.Now().ToString("x16"),
        ["triangles"] = static () => Stage.TriangleCount,
    };

    /// <summary>
    /// Runs after the table is filled, so a value of GameCommands replaces one of the same name,
    /// whatever its case.
    /// </summary>
    static Values() { foreach (var (name, read) in GameCommands.Values) all[name] = read; }

    public static IEnumerable<string> Names => all.Keys;

    public static string Read(string name)
    {
        // Float and double stand before IFormattable, which would take them too and print all
        // digits: 2.50049 gives "2.5". A Vector3 shows only X and Y.
        return (all.TryGetValue(name, out var read) ? read() : Members.Read(name)) switch
        {
            null => "none",
            float number => number.ToString("0.###", CultureInfo.InvariantCulture),
            double number => number.ToString("0.###", CultureInfo.InvariantCulture),
            Vector3 at => string.Create(CultureInfo.InvariantCulture, $"{at.X:0.##},{at.Y:0.##}"),
            IFormattable other => other.ToString(null, CultureInfo.InvariantCulture),
            var other => other.ToString()!,
        };
    }

    public static string Line(string[] names) =>
        string.Join("  ", Array.ConvertAll(names, static name => $"{name} {Read(name)}"));

    /// <summary>A state of the game, a scene, or a value that is neither 0 nor none.</summary>
    public static bool IsSo(string word)
    {
        if (string.Equals(word, GameCommands.State, StringComparison.OrdinalIgnoreCase)) return true;
        if (Scenes.Loaded.Exists(scene => string.Equals(scene, word, StringComparison.OrdinalIgnoreCase))) return true;
        // An unknown word without a dot is simply not so, and never reaches Members.Read. The test
        // is on the text, so 0.0004, printed as "0", counts as nothing.
        return (all.ContainsKey(word) || word.Contains('.')) && Read(word) is not ("0" or "none" or "" or "False");
    }
}
