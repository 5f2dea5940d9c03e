/*
 * Looks up settings as text from three layers: what was set for this start, then the profile's
 * file, then the declared defaults. Both the first layer and the profile pass through Accepts,
 * which checks a value against the kind of its default, so a refused one is logged and the next
 * layer answers. Defaults and profile are read on first use and kept; ProfileChanged drops only
 * the profile, while Reset also drops what was set for this start.
 */
using System.Globalization;
using System.IO;

namespace SharkTide.Engine;

/// <summary>
/// What lies outside the game, and how it behaves: hosts, shared keys, the ways of the local counterparts. Every key is
/// declared with its default in data/outside/settings; outside.json of the profile and the command line change it.
/// </summary>
public static class OutsideSettings
{
    public const string FileName = "outside.json";
    private const string FaultPrefix = "fault.";

    private static Dictionary<string, object?>? declared;
    private static Dictionary<string, string> given = [];
    private static Dictionary<string, string>? filed;

    private static Dictionary<string, object?> Declared => declared ??= ReadDeclared();

    public static string Text(string key)
    {
        if (!Declared.TryGetValue(key, out var usual)) throw new ArgumentException($"data/outside/settings declares no '{key}'");
        if (given.TryGetValue(key, out var value) || (filed ??= ReadProfile()).TryGetValue(key, out value)) return value;
        // A list as default names the permitted values, and its first one is the default.
        return AsText(usual is List<object?> choices ? choices[0] : usual);
    }

    public static bool Flag(string key) => Text(key) == "true";
    public static int Number(string key) => int.Parse(Text(key), CultureInfo.InvariantCulture);

    /// <summary>For this start only. False, and a line in the log, when the key or the value is wrong.</summary>
    public static bool Set(string key, string value)
    {
        // A fault needs no declared key: "fault.edition/servertime" injects the value as a fault
        // at "edition/servertime", with no check and no limit on how often it strikes.
        if (key.StartsWith(FaultPrefix, StringComparison.Ordinal)) Faults.Inject(key[FaultPrefix.Length..], value);
        else if (Accepts("--outside", key, value)) given[key] = value;
        else return false;
        return true;
    }

    /// <summary>The same for "key=value".</summary>
    public static bool Set(string assignment)
    {
        // Only the first equals sign divides, so "a=b=c" sets a to "b=c".
        if (assignment.Split('=', 2) is [var key, var value]) return Set(key, value);
        Log.Error($"--outside: '{assignment}' should read like partner.identity=visitor");
        return false;
    }

    private static bool Accepts(string source, string key, string value)
    {
        // The first arm that matches decides, and one whose condition fails lets the value fall
        // through to the host check. Whole numbers must fit an int, as Number parses one:
        // 3000000000 is refused. An empty host passes, since that leaves its counterpart in
        // charge.
        var complaint = !Declared.TryGetValue(key, out var usual) ? "is no setting; data/outside/settings lists them" : usual switch
        {
            List<object?> choices when !choices.Contains(value) => "must be one of " + string.Join(", ", choices),
            bool when value is not ("true" or "false") => "must be true or false",
            long when !int.TryParse(value, CultureInfo.InvariantCulture, out _) => "must be a whole number",
            _ when value != "" && Parties.IsHost(key) && !Web.IsSafeFor(key, value) => "must be an HTTPS address, or HTTP on this computer",
            _ => null,
        };
        if (complaint != null) Log.Error($"{source}: '{key}' {complaint}. It is ignored.");
        return complaint == null;
    }

    private static Dictionary<string, object?> ReadDeclared()
    {
        var all = new Dictionary<string, object?>();
        foreach (var file in GameData.Files("outside/settings", ".json"))
        {
            // When two files declare the same key, the one read later wins.
            foreach (var (key, usual) in Read(file)) all[key] = usual;
        }
        return all;
    }

    private static Dictionary<string, string> ReadProfile()
    {
        var found = new Dictionary<string, string>();
        // The empty result is kept as well, so a file that appears later is not seen until
        // ProfileChanged or Reset.
        if (Preferences.InUserFolder(FileName) is not { } file || !File.Exists(file)) return found;
        foreach (var (key, value) in Read(file))
        {
            if (Accepts(file, key, AsText(value))) found[key] = AsText(value);
        }
        return found;
    }

    private static Dictionary<string, object?> Read(string file)
    {
        try { return Json.ReadObject(File.ReadAllText(file)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            // A file that can't be read or parsed counts as empty, so the settings from elsewhere
            // still hold.
            Log.Error($"{file} is ignored: {e.Message}");
            return [];
        }
    }

    /// <summary>
    /// Brings JSON values to the same text form that the command line gives, so that Accepts, Flag
    /// and Number need to know only strings.
    /// </summary>
    private static string AsText(object? value) => value switch { null => "", string text => text, _ => Json.Write(value) };

    internal static void ProfileChanged() => filed = null;

    internal static void Reset() => (given, filed) = ([], null);
}
