using System.Globalization;
using System.IO;
using System.Text.Json;

namespace SharkTide.Engine;

/// <summary>
/// Small settings of this computer, apart from the player's save: numbers and texts under a name.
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
        set
        {
            (userFolder, values) = (value, null);
            Secrets.Reset();
            OutsideSettings.ProfileChanged();
        }
    }

    /// <summary>The usual place on this system; null for a user without a home.</summary>
    public static string? UsualUserFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify)
            is { Length: > 0 } data ? Path.Combine(data, "shark-tide") : null;

    private static Dictionary<string, string> Values => values ??= Read(FileName);

    /// <summary>The full name of a file in the user folder; null when there is none.</summary>
    public static string? InUserFolder(string name) => string.IsNullOrEmpty(userFolder) ? null : Path.Combine(userFolder, name);

    /// <summary>By the computer's clock at that time; long ago if they never were. The game writes them at each save, and when it closes.</summary>
    public static DateTime LastWritten => InUserFolder(FileName) is { } file ? File.GetLastWriteTimeUtc(file) : default;

    public static bool Has(string name) => Values.ContainsKey(name);
    public static string Text(string name, string otherwise = "") => Values.GetValueOrDefault(name, otherwise);

    public static int Number(string name, int otherwise = 0) =>
        Values.TryGetValue(name, out var text) && int.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number : otherwise;

    public static float Float(string name, float otherwise = 0) =>
        Values.TryGetValue(name, out var text) && float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number : otherwise;

    public static void SetFloat(string name, float value) => Values[name] = value.ToString(CultureInfo.InvariantCulture);
    public static void Set(string name, string value) => Values[name] = value;
    public static void Set(string name, int value) => Values[name] = value.ToString(CultureInfo.InvariantCulture);
    public static void Remove(string name) => Values.Remove(name);

    /// <summary>Has them written in the background.</summary>
    public static void Flush()
    {
        if (userFolder == null || values == null) return;
        FileWriter.Write(Path.Combine(userFolder, FileName), JsonSerializer.SerializeToUtf8Bytes(values));
    }

    internal static Dictionary<string, string> Read(string name, bool isPrivate = false)
    {
        var file = InUserFolder(name);
        FileWriter.Finish();
        if (file == null || !File.Exists(file)) return new Dictionary<string, string>();
        try
        {
            var text = "";
            FileWriter.Patiently(() => text = File.ReadAllText(file));
            return JsonSerializer.Deserialize<Dictionary<string, string>>(text) ?? [];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            // The reader's complaint may quote the file.
            Log.Error(isPrivate ? $"{file} was not read and starts anew" : $"Preferences were not read and start anew: {e.Message}");
            SetAside(file);
            return new Dictionary<string, string>();
        }
    }

    /// <summary>The next flush writes over the file: what somebody could still mend is kept beside it.</summary>
    private static void SetAside(string file)
    {
        try { File.Copy(file, file + ".damaged", overwrite: true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"It could not be set aside: {e.Message}");
        }
    }

    internal static void Reset() => values = null;
}
