using System.Diagnostics;
using System.Runtime.InteropServices;

namespace SharkTide.Desktop;

/// <summary>
/// Shift boosts. But after five taps of it, or eight seconds on the right one, Windows asks whether keys shall stick or be slow. While the
/// player is at the game it does not ask, unless he uses that. Another process sees to it, so that Windows has its settings back however the game ends.
/// </summary>
internal static class ShiftKeys
{
    private const int MillisecondsBetweenLooks = 250;
    private const int AreOn = 1, ComeByShift = 4, AskFirst = 8;

    /// <summary>
    /// How Windows is asked for the settings of keys that stick and of slow ones, and how many numbers they are: their length, the flags, and more. With the
    /// number after it they are written.
    /// </summary>
    private static readonly (uint Read, int Numbers)[] kinds = [(0x3A, 2), (0x32, 6)];

    /// <summary>Until the game is over.</summary>
    public static void Guard(Process game)
    {
        var changed = new List<(uint Write, int[] Usual)>();
        while (!game.WaitForExit(MillisecondsBetweenLooks))
        {
            _ = GetWindowThreadProcessId(GetForegroundWindow(), out var player);
            if (player == game.Id) Quieten(changed); else GiveBack(changed);
        }
        GiveBack(changed);
    }

    private static void Quieten(List<(uint Write, int[] Usual)> changed)
    {
        foreach (var (read, numbers) in kinds)
        {
            var usual = new int[numbers];
            usual[0] = numbers * sizeof(int);
            _ = SystemParametersInfoW(read, usual[0], usual, 0);
            if ((usual[1] & (AreOn | ComeByShift)) != ComeByShift) continue;
            changed.Add((read + 1, usual));
            _ = SystemParametersInfoW(read + 1, usual[0], [usual[0], usual[1] & ~(ComeByShift | AskFirst), .. usual[2..]], 0);
        }
    }

    private static void GiveBack(List<(uint Write, int[] Usual)> changed)
    {
        foreach (var (write, usual) in changed) _ = SystemParametersInfoW(write, usual[0], usual, 0);
        changed.Clear();
    }

    [DllImport("user32")]
    private static extern nint GetForegroundWindow();

    [DllImport("user32")]
    private static extern int GetWindowThreadProcessId(nint window, out int process);

    [DllImport("user32")]
    private static extern int SystemParametersInfoW(uint what, int size, [In, Out] int[] settings, uint andKeep);
}
