using System.Text.Json;

namespace SharkTide.Engine;

/// <summary>
/// The credential file: accounts, passwords and personal numbers under a name, in a file of the profile that only its owner
/// can read. Every change is written at once. Never log what stands here.
/// </summary>
public static class Secrets
{
    public const string FileName = "credentials.json";

    private static Dictionary<string, string>? values;

    private static Dictionary<string, string> Values => values ??= Preferences.Read(FileName, isPrivate: true);

    public static bool Has(string name) => Values.ContainsKey(name);
    public static string Text(string name, string otherwise = "") => Values.GetValueOrDefault(name, otherwise);

    public static void Set(string name, string value)
    {
        if (Values.GetValueOrDefault(name) == value) return;
        Values[name] = value;
        Write();
    }

    public static void Remove(string name) { if (Values.Remove(name)) Write(); }

    private static void Write()
    {
        if (Preferences.InUserFolder(FileName) is not { } file) return;
        var bytes = JsonSerializer.SerializeToUtf8Bytes(values);
        FileWriter.Do(() => FileWriter.WriteNow(file, bytes, isPrivate: true));
    }

    internal static void Reset() => values = null;
}
