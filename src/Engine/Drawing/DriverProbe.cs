using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>
/// Listens while the library opens a window. When the graphics driver refuses, it would crash right after saying so: the
/// game says it to the player and ends first.
/// </summary>
internal sealed unsafe class DriverProbe : IDisposable
{
    /// <summary>There is no OpenGL at all, it is too old, or it cannot draw into a window.</summary>
    private static readonly string[] refusals = ["Error: 65542 ", "Error: 65543 ", "Error: 65545 "];

    public DriverProbe() => Raylib.SetTraceLogCallback(&Hear);

    public void Dispose() => Raylib.SetTraceLogCallback(null);

    public static CannotStartException Refusal(string why = "No window can be opened") =>
        new("无法打开游戏窗口：显卡驱动太旧或没有安装，请更新显卡驱动。", $"{why}: the game needs a graphics driver that knows OpenGL 3.3.");

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* text, sbyte* values)
    {
        var said = Logging.GetLogMessage((nint)text, (nint)values);
        Log.Warning(said);
        if (!Array.Exists(refusals, said.Contains)) return;
        CannotStartException.Tell(Refusal().Message);
        Environment.Exit(1);
    }
}
