using System.IO;
using System.Threading;

namespace SharkTide.Engine;

public enum LogKind { Info, Warning, Error, Exception }

/// <summary>One line of the log: its kind, its text, the stack of calls behind an error, and the object it is about.</summary>
public readonly record struct LogLine(LogKind Kind, string Text, string Stack, Living? About = null);

/// <summary>The engine's log. Whoever wants to keep or show lines subscribes to <see cref="Written"/>.</summary>
public static class Log
{
    private static readonly Lock gate = new();
    private static readonly Dictionary<string, int> seen = new();

    /// <summary>Raised for every line, on the thread that wrote it.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>Raised for errors and exceptions. Its listeners outlive a fresh start: they are tests and checks.</summary>
    public static event Action<LogLine>? Faulted;

    /// <summary>Exceptions and errors since the start; the scripted player fails when it grows.</summary>
    public static int ErrorCount { get; private set; }

    public static void Info(string text, Living? about = null) => Write(LogKind.Info, text, "", about);
    public static void Warning(string text, Living? about = null) => Write(LogKind.Warning, text, "", about);
    public static void Error(string text, Living? about = null) => Write(LogKind.Error, text, Environment.StackTrace, about);

    /// <summary>Logs an exception that ended one hook, routine or handler; the same one in every frame is written once.</summary>
    public static void Exception(Exception e, Living? where)
    {
        var text = $"{e.GetType().Name}: {e.Message}{(where == null ? "" : $" in {where}")}";
        var key = e.GetType().Name + e.StackTrace;
        lock (gate)
        {
            seen[key] = seen.GetValueOrDefault(key) + 1;
            ErrorCount++;
            if (seen[key] > 1 && !int.IsPow2(seen[key])) return;
            if (seen[key] > 1) text += $" ({seen[key]} times)";
        }
        Write(LogKind.Exception, text, e.StackTrace ?? "", where);
    }

    private static void Write(LogKind kind, string text, string stack, Living? about)
    {
        lock (gate)
        {
            if (kind == LogKind.Error) ErrorCount++;
            Print(kind >= LogKind.Error ? Console.Error : Console.Out, kind == LogKind.Exception ? $"{text}\n{stack}" : text);
        }
        var line = new LogLine(kind, text, stack, about);
        if (kind >= LogKind.Error) Faulted?.Invoke(line);
        try { Written?.Invoke(line); }
        catch (Exception e) { Print(Console.Error, $"Whoever listens to the log failed: {e}"); }
    }

    /// <summary>A terminal can be closed under the game, and a disk that takes the output can be full.</summary>
    private static void Print(TextWriter output, string text)
    {
        try { output.WriteLine(text); }
        catch (IOException) { }
    }

    internal static void Reset() { lock (gate) { seen.Clear(); ErrorCount = 0; Written = null; } }
}
