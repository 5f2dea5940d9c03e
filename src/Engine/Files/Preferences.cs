using System.Globalization;
using System.IO;
using System.Text.Json;

namespace SharkTide.Engine;

/// <summary>
/// Small settings of this computer, apart from the player's save: whole numbers and texts under a name.
/// They stay in memory until <see cref="Flush"/>, and nothing is written while no user folder is set.
/// </summary>
public static class Preferences
{
    private const string FileName = "preferences.json";
    private static Dictionary<string, string>? values;
    private static string? userFolder;

    /// <summary>Where this player's files live. The program sets it at start; tests that set none leave no trace.</summary>
    public static string? UserFolder
    {
        get => userFolder;
        set { userFolder = value; values = null; }
    }

    /// <summary>The usual place on this system.</summary>
    public static string UsualUserFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
        "shark-tide");

    private static Dictionary<string, string> Values => values ??= Read();

    public static bool Has(string name) => Values.ContainsKey(name);
    public static string Text(string name, string otherwise = "") => Values.GetValueOrDefault(name, otherwise);

    public static int Number(string name, int otherwise = 0) =>
        Values.TryGetValue(name, out var text) && int.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number : otherwise;

    public static void Set(string name, string value) => Values[name] = value;
    public static void Set(string name, int value) => Values[name] = value.ToString(CultureInfo.InvariantCulture);
    public static void Remove(string name) => Values.Remove(name);

    /// <summary>Writes them beside the old file and then over it, so that a crash leaves one of the two whole.</summary>
    public static void Flush()
    {
        if (userFolder == null || values == null) return;
        try
        {
            Directory.CreateDirectory(userFolder);
            var file = Path.Combine(userFolder, FileName);
            File.WriteAllText(file + ".new", JsonSerializer.Serialize(values));
            File.Move(file + ".new", file, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"Preferences were not written: {e.Message}"); }
    }

    private static Dictionary<string, string> Read()
    {
        var file = userFolder == null ? null : Path.Combine(userFolder, FileName);
        if (file == null || !File.Exists(file)) return new Dictionary<string, string>();
        try { return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file)) ?? []; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"Preferences were not read and start anew: {e.Message}");
            return new Dictionary<string, string>();
        }
    }

    internal static void Reset() => values = null;
}
