using System.Runtime.CompilerServices;
using EngineLog = SharkTide.Engine.Log;

/// <summary>Messages for developers. Errors reach the log; plain messages and warnings are left out of the build.</summary>
public static class Debug
{
    /// <summary>Define this symbol to see the plain messages, and what loads, while you work on something.</summary>
    private const string Chatter = "GAME_CHATTER";

#if GAME_CHATTER
    public const bool isDebugBuild = true;
#else
    public const bool isDebugBuild = false;
#endif

    [System.Diagnostics.Conditional(Chatter)]
    public static void Log(object? message, Living? context = null) => EngineLog.Info(message?.ToString() ?? "", context);

    [System.Diagnostics.Conditional(Chatter)]
    public static void LogWarning(object? message, Living? context = null) => EngineLog.Warning(message?.ToString() ?? "", context);

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogError(object? message, Living? context = null) => ZELK.ZELKLogger.LogError(message, context);

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogException(Exception exception, Living? context = null) => ZELK.ZELKLogger.LogError(exception.ToString(), context);

    /// <summary>A line over everything, for a frame or some seconds.</summary>
    public static void DrawLine(Vector3 start, Vector3 end, Colour? color = null, float duration = 0) =>
        Stage.Line(start, end, color ?? Colour.White, duration);

    public static void DrawRay(Vector3 start, Vector3 dir, Colour? color = null, float duration = 0) => DrawLine(start, start + dir, color, duration);

    public static void DebugBreak() => System.Diagnostics.Debugger.Break();

    public static void Break() => System.Diagnostics.Debugger.Break();

    public static void Assert(bool condition)
    {
        if (!condition) throw new Exception();
    }
}
