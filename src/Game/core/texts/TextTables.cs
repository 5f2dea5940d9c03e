using System.IO;
using System.Text;

/// <summary>
/// The language tables below "data/texts": one folder a language, in it one file a subject with lines "KEY = text".
/// All files of a folder together are that language's table.
/// </summary>
public static class TextTables
{
    private static readonly (string language, string folder)[] folders = [(Localization.Chinese, "zh"), ("English", "en")];

    /// <summary>All tables that come with the game, as <see cref="Localization.languages"/> wants them.</summary>
    public static TextAsset[] All()
    {
        var tables = new List<TextAsset>();
        foreach (var (language, _) in folders) if (Load(language) is { } table) tables.Add(table);
        return tables.ToArray();
    }

    /// <summary>The merged table of one language; null when it has no files.</summary>
    public static TextAsset? Load(string language)
    {
        foreach (var (name, folder) in folders)
        {
            if (name != language) continue;
            using var all = new MemoryStream();
            foreach (var file in GameData.Files("texts/" + folder, ".txt"))
            {
                var bytes = File.ReadAllBytes(file);
                var start = bytes.AsSpan().StartsWith("\uFEFF"u8) ? 3 : 0;
                all.Write(bytes, start, bytes.Length - start);
                all.WriteByte((byte)'\n');
            }
            return all.Length == 0 ? null : new TextAsset(language, all.ToArray());
        }
        return null;
    }

    /// <summary>
    /// Reads lines "KEY = text". Equals signs before the key and directly after the first one belong to neither;
    /// "\n" in a text is a line break; lines that are not of this form are ignored, and a later key replaces an earlier one.
    /// </summary>
    public static Dictionary<string, string> Read(ReadOnlySpan<byte> bytes)
    {
        var table = new Dictionary<string, string>();
        if (bytes.StartsWith("\uFEFF"u8)) bytes = bytes[3..];
        var at = 0;
        while (at < bytes.Length)
        {
            if (bytes[at] < 32) { at++; continue; }
            var rest = bytes[at..];
            var length = rest.IndexOfAny((byte)'\r', (byte)'\n');
            if (length < 0) length = rest.Length;
            ReadLine(Encoding.UTF8.GetString(rest[..length]), table);
            at += length;
        }
        return table;
    }

    private static void ReadLine(string line, Dictionary<string, string> table)
    {
        line = line.TrimStart('=');
        var equals = line.IndexOf('=');
        if (equals < 0) return;
        var value = line[equals..].TrimStart('=');
        if (value == "") return;
        table[line[..equals].Trim()] = value.Trim().Replace("\\n", "\n");
    }
}
