using System.IO;
using System.Linq;
using System.Runtime.InteropServices;

namespace SharkTide.Desktop;

/// <summary>
/// Says why there is no game. Published for Windows it has no terminal, and who has opened it by a click would see nothing at all: there a
/// box of the system says it.
/// </summary>
internal static class Complaint
{
    private const int Parent = -1;
    private const uint ErrorSign = 0x10, OnTop = 0x50000;

    /// <summary>An exception may have a hundred, each broken in two, and the box would hide its own button below the screen.</summary>
    private const int MostLines = 16;

    public static void Tell(string why)
    {
        Console.Error.WriteLine(why);
        Show(why);
    }

    /// <summary>Only where nobody hears the line: a box waits for somebody who closes it.</summary>
    public static void Show(string why)
    {
        if (!OperatingSystem.IsWindows() || Console.OpenStandardError() != Stream.Null) return;
        _ = MessageBoxW(0, string.Join('\n', why.Split('\n').Take(MostLines)), Program.Title, ErrorSign | OnTop);
    }

    /// <summary>
    /// Speaks on the terminal from which it was started after all. Only for who ends right after: a game would end with the next Ctrl+C
    /// there, whatever that was meant for.
    /// </summary>
    public static void FindTerminal() { if (OperatingSystem.IsWindows()) _ = AttachConsole(Parent); }

    [DllImport("user32", CharSet = CharSet.Unicode)]
    private static extern int MessageBoxW(nint window, string text, string title, uint how);

    [DllImport("kernel32")]
    private static extern int AttachConsole(int process);
}
