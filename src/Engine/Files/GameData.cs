using System.IO;

namespace SharkTide.Engine;

/// <summary>The folder "data" that comes with the game: numbers and words that a designer changes.</summary>
public static class GameData
{
    private static string? folder;
    private static Dictionary<string, string>? files;

    /// <summary>Found beside the program or in a folder above it; another one can be put in its place.</summary>
    public static string Folder
    {
        get => folder ??= Find();
        set { folder = value; files = null; }
    }

    /// <summary>The full name of a file given by its path below the folder, in any letter case; null when there is none.</summary>
    public static string? File(string path)
    {
        files ??= List();
        return files.GetValueOrDefault(path.Replace('\\', '/').TrimStart('/'));
    }

    /// <summary>All files directly in one folder below "data", by name, so that every machine reads them in the same order.</summary>
    public static List<string> Files(string below, string ending = "")
    {
        var found = new List<string>();
        var full = Path.Combine(Folder, below);
        if (!Directory.Exists(full)) return found;
        foreach (var file in Directory.GetFiles(full))
        {
            if (file.EndsWith(ending, StringComparison.OrdinalIgnoreCase)) found.Add(file);
        }
        found.Sort(StringComparer.Ordinal);
        return found;
    }

    private static Dictionary<string, string> List()
    {
        var found = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (!Directory.Exists(Folder)) return found;
        foreach (var file in Directory.EnumerateFiles(Folder, "*", SearchOption.AllDirectories))
        {
            found[Path.GetRelativePath(Folder, file).Replace('\\', '/')] = file;
        }
        return found;
    }

    private static string Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            var candidate = Path.Combine(at.FullName, "data");
            if (Directory.Exists(Path.Combine(candidate, "sounds"))) return candidate;
        }
        Log.Error($"No folder \"data\" beside or above {AppContext.BaseDirectory}");
        return Path.Combine(AppContext.BaseDirectory, "data");
    }
}
