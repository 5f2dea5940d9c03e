using System.IO;
using System.Text;

namespace SharkTide.Engine;

/// <summary>A text that comes with the game: its name without folder and ending, and its bytes in UTF-8.</summary>
public sealed record TextAsset(string Name, byte[] Bytes)
{
    private static readonly string[] endings = [".txt", ".json", ""];

    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    /// <summary>The text under this path below "data" or "data/texts", ending left out, in any letter case; null when there is none.</summary>
    public static TextAsset? Load(string path)
    {
        foreach (var folder in (string[])["", "texts/"])
        {
            foreach (var ending in endings)
            {
                if (GameData.File(folder + path + ending) is { } file)
                {
                    return new TextAsset(path[(path.LastIndexOf('/') + 1)..], File.ReadAllBytes(file));
                }
            }
        }
        return null;
    }
}
