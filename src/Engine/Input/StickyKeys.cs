using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>
/// Shift boosts, and after five taps of it Windows asks about its sticky keys. While the player is at the game it does not ask, unless he
/// uses them. Whatever happens, Windows has its own setting back at the next login.
/// </summary>
public static class StickyKeys
{
    private const uint Read = 0x3A, Change = 0x3B;
    private const uint AreOn = 1, ComeByShift = 4, AskFirst = 8;

    private static bool isQuiet;
    private static uint usual;

    /// <summary>In every turn of the window.</summary>
    internal static void Serve(bool isPlaying)
    {
        if (!OperatingSystem.IsWindows() || isPlaying == isQuiet) return;
        isQuiet = isPlaying;
        if (!isPlaying)
        {
            GiveBack();
            return;
        }
        Remember();
        if ((usual & AreOn) == 0) Set(Quiet(usual));
    }

    /// <summary>So that another process can give it back for a game that falls.</summary>
    public static void Remember() => usual = Now();

    public static void GiveBack() { if (Now() == Quiet(usual)) Set(usual); }

    private static uint Quiet(uint flags) => flags & ~(ComeByShift | AskFirst);

    private static uint Now()
    {
        var state = new State { Size = Marshal.SizeOf<State>() };
        _ = SystemParametersInfoW(Read, state.Size, ref state, 0);
        return state.Flags;
    }

    private static void Set(uint flags)
    {
        var state = new State { Size = Marshal.SizeOf<State>(), Flags = flags };
        _ = SystemParametersInfoW(Change, state.Size, ref state, 0);
    }

    private struct State
    {
        public int Size;
        public uint Flags;
    }

    [DllImport("user32")]
    private static extern int SystemParametersInfoW(uint what, int size, ref State state, uint andKeep);
}
