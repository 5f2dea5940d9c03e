using System.Collections.Concurrent;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text;
using EngineLog = SharkTide.Engine.Log;

/// <summary>
/// The engine's log in the lower half of the screen, for developers. It opens by itself for an error, or with a click in the
/// lower left corner. No scene of the game holds one.
/// </summary>
[Unplaced("a tool for developers")]
public sealed partial class LogWindow : Component
{
    private const int LabelBuffer = 10, MostWaiting = 1000;

    public readonly record struct Entry(string message, string stacktrace, LogKind type);

    /// <summary>Any thread may log; only the main thread touches the window.</summary>
    private readonly ConcurrentQueue<Entry> waiting = new();
    private bool m_minimized = true, m_clearPopUp;
    private LogViewing.Log m_log = null!;

    protected override void Wake() => EngineLog.Written += Hear;
    protected override void Removed() => EngineLog.Written -= Hear;

    private void Hear(LogLine line) => Log(line.Text, line.Stack, line.Kind);

    public void Log(string message, string stacktrace, LogKind type)
    {
        waiting.Enqueue(new Entry(message, stacktrace, type));
        if (waiting.Count > MostWaiting) waiting.TryDequeue(out _);
    }

    protected override void FirstFrame() => Initialize();

    protected override void AfterFrame()
    {
        while (waiting.TryDequeue(out var entry)) ProcessLog(entry.message, entry.stacktrace, entry.type);
        Draw();
    }

    private void ProcessLog(string message, string stacktrace, LogKind type)
    {
        if (type is LogKind.Error or LogKind.Exception) m_minimized = false;
        var lines = message.Split('\n');
        // But for an exception, the first line is the call that took the stack.
        var stack = stacktrace.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(type == LogKind.Exception ? 0 : 1)
            .Select(static line => "  " + line).ToArray();
        m_log.Add(new LogEntry(lines, stack, lines.Concat(stack).Max(WidthOf) + LabelBuffer, type));
        ScrollToFirst();
    }

    private void Refilter()
    {
        m_log.SetFilter(m_messages.IsOn, m_warnings.IsOn, m_errors.IsOn, m_exceptions.IsOn, m_stacktraces.IsOn, m_filter.Text);
        ScrollToFirst();
    }

    private void Dump()
    {
        if (Preferences.UserFolder == null) return;
        var time = Clock.LocalNow.ToString("yyyy-MM-dd-HH-mm-ss", CultureInfo.InvariantCulture);
        var file = Path.Combine(ZELKNativeBinding.PersistentDataPath, $"Log_dump_{time}.txt");
        FileWriter.Write(file, Encoding.UTF8.GetBytes(m_log.GetDump()), fault =>
        {
            if (fault != null) Debug.LogException(fault, this);
            else Debug.Log("Log dumped to " + file);
        });
    }
}
