using System.Linq;

namespace SharkTide.Desktop.checking;

/// <summary>The one list of what the check may miss, because its feature is still to come.</summary>
public static class NotBuiltYet
{
    public const string File = "not-built-yet.txt";

    public static HashSet<string> Read() => GameData.File(File) is { } file
        ? [.. System.IO.File.ReadLines(file).Select(static line => line.Split('#')[0].Trim()).Where(static name => name != "")]
        : [];
}
