using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ZELK;

/// <summary>The game's log by levels. Errors name the method that reports them.</summary>
public static class ZELKLogger
{
    private const int FirstCaller = 2, LastCaller = 10;

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogFatal(object? comment, Living? context = null) => Log.Error(Prefix("F", comment, true), context);

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogError(object? comment, Living? context = null) => Log.Error(Prefix("E", comment, true), context);

    public static void LogWarn(object? comment, Living? context = null) => Log.Warning(Prefix("W", comment, false), context);
    public static void LogInfo(object? comment, Living? context = null) => Log.Info(Prefix("I", comment, false), context);
    public static void LogDebug(object? comment, Living? context = null) => Log.Info(Prefix("D", comment, false), context);
    public static void LogTrace(object? comment, Living? context = null) => Log.Info(Prefix("T", comment, false), context);

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static string Prefix(string logLevel, object? comment, bool includeStackTrace)
    {
        var text = comment?.ToString() ?? "";
        SimpleConsole.Instance.Log(text);
        return includeStackTrace ? $"[{logLevel}]{text} {{{Caller(new StackTrace(false))}}}" : $"[{logLevel}] {text}";
    }

    /// <summary>"Type.Method" of the first method outside the logger. The trace begins at the line builder.</summary>
    private static string Caller(StackTrace trace)
    {
        MethodBase? method = null;
        for (var i = FirstCaller; i <= LastCaller && i < trace.FrameCount; i++)
        {
            method = trace.GetFrame(i)?.GetMethod();
            if (method?.DeclaringType != typeof(ZELKLogger) && method?.DeclaringType != typeof(global::Debug)) break;
        }
        if (method == null) return "?.?";
        var type = method.DeclaringType;
        var name = Written(method.Name);
        // Routines and lambdas run in types that the compiler made: name what stands in the source.
        while (type is { DeclaringType: not null } && type.Name.StartsWith('<'))
        {
            if (name == "MoveNext") name = Written(type.Name);
            type = type.DeclaringType;
        }
        return $"{type?.Name ?? "?"}.{name}";
    }

    /// <summary>"Fade" for "&lt;Fade&gt;d__4" and "&lt;Fade&gt;b__0"; other names as they are.</summary>
    private static string Written(string name)
    {
        var end = name.IndexOf('>');
        return end > 1 && name[0] == '<' ? name[..end].TrimStart('<') : name;
    }
}
