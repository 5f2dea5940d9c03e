/// <summary>One message of the log, cut into lines.</summary>
public sealed class LogEntry(string[] m_message, string[] m_stacktrace, float width, LogKind logType)
{
    /// <summary>Of its widest line as it is drawn.</summary>
    public float width { get; } = width;
    public LogKind logType { get; } = logType;

    /// <summary>The message's lines, then those of the stack.</summary>
    public string this[int line] => line < m_message.Length ? m_message[line] : m_stacktrace[line - m_message.Length];

    public int LineCount(bool includeStacktrace) => m_message.Length + (includeStacktrace ? m_stacktrace.Length : 0);

    public bool Matches(string pattern)
    {
        for (var i = 0; i < LineCount(true); i++) if (this[i].Contains(pattern, StringComparison.OrdinalIgnoreCase)) return true;
        return false;
    }
}
