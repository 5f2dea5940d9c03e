using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Runtime.InteropServices;

namespace SharkTide.Desktop;

/// <summary>
/// The runtime and the C library read how much memory they may keep from the environment alone, and only when they start; Linux's
/// sound library reads there, too. The commands set it; a published game that was opened by a click begins once more with it.
/// </summary>
internal static class RoomyStart
{
    /// <summary>The exit code of the game that took over, or null when this one may go on.</summary>
    public static int? Again(string[] args)
    {
        var missing = Settings().Where(static one => Environment.GetEnvironmentVariable(one.Name) == null).ToList();
        if (missing.Count == 0 || Environment.ProcessPath is not { } program) return null;
        // Started as "dotnet SharkTide.dll", the program is the runtime and wants to know what to run.
        if (Path.GetFileNameWithoutExtension(program) == "dotnet") args = [Environment.GetCommandLineArgs()[0], .. args];
        foreach (var (name, value) in missing) Environment.SetEnvironmentVariable(name, value);
        if (OperatingSystem.IsWindows())
        {
            using var game = Process.Start(new ProcessStartInfo(program, args) { UseShellExecute = false })!;
            ShiftKeys.Guard(game);
            return game.ExitCode;
        }
        var all = Environment.GetEnvironmentVariables().Cast<DictionaryEntry>().Select(static one => $"{one.Key}={one.Value}");
        // Only returns when it failed, and then the game is played as it is.
        execve(program, [program, .. args, null], [.. all, null]);
        return null;
    }

    private static IEnumerable<(string Name, string Value)> Settings()
    {
        using var reader = new StreamReader(typeof(RoomyStart).Assembly.GetManifestResourceStream("start.env")!);
        foreach (var line in reader.ReadToEnd().Split('\n'))
        {
            if (line.Split('=') is [var name, var value] && name[0] != '#') yield return (name, value.Trim());
        }
    }

    [DllImport("libc")]
    private static extern int execve(string path, string?[] arguments, string?[] environment);
}
