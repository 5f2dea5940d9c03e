/*
 * Keeps the log entries oldest first, and beside them a second list of those that pass the filter,
 * which is read backwards for display. The line total and width are kept in step with that second
 * list. The view's top is held twice: as a line number, and as an anchor made of an entry and an
 * offset into it. SetFirstVisible derives the anchor from the number, so it has to run after each
 * change to the filtered list, before GetVisibleLines reads from the anchor.
 */
using System.Text;

// Everywhere else "Log" is the engine's.
namespace LogViewing;

/// <summary>
/// What the log window shows: the last messages, newest first, through a filter. The entry at the top of the view stays
/// there when others come and go.
/// </summary>
public sealed class Log(int m_visibleLines)
{
    private const int MostEntries = 1000;

    private readonly List<LogEntry> m_entries = [], m_filteredEntries = [];
    /// <summary>
    /// The filtered list as it was before the latest filter change; Reanchored needs it because the
    /// anchor index still refers to it.
    /// </summary>
    private LogEntry[] m_previousFilteredEntries = [];
    /// <summary>
    /// An index into m_filteredEntries, -1 if there is nothing to show, and how many lines of that
    /// entry lie above the view.
    /// </summary>
    private int m_anchorEntryIndex, m_anchorOffset;
    private bool m_messages = true, m_warnings = true, m_errors = true, m_exceptions = true, m_stacktraces = true;
    private string m_filter = "";

    /// <summary>The first line in view, counted from the first one of the newest entry.</summary>
    public int first { get; private set; }
    public int lines { get; private set; }
    /// <summary>
    /// The widest entry admitted since the last SetFilter or Clear; dropping an entry does not
    /// lower it.
    /// </summary>
    public float width { get; private set; }

    public static string GetPrefix(LogKind logType) => logType switch
    {
        LogKind.Error => "Error: ",
        LogKind.Warning => "Warning: ",
        LogKind.Info => "Message: ",
        _ => "",
    };

    /// <summary>
    /// The text is also sought in stack lines that are not shown. Kinds other than the three named
    /// follow the exceptions switch.
    /// </summary>
    public bool MatchesFilter(LogEntry entry) => entry.Matches(m_filter) && entry.logType switch
    {
        LogKind.Error => m_errors,
        LogKind.Warning => m_warnings,
        LogKind.Info => m_messages,
        _ => m_exceptions,
    };

    public void SetFirstVisible(int line)
    {
        first = line;
        FindAnchor();
    }

    public void Add(LogEntry entry)
    {
        if (m_entries.Count == MostEntries) DropOldest();
        m_entries.Add(entry);
        // A rejected entry stays in m_entries, so a later filter can bring it back.
        if (!MatchesFilter(entry)) return;
        Admit(entry);
        SetFirstVisible(first > 0 ? first + entry.LineCount(m_stacktraces) : 0);
    }

    private void Admit(LogEntry entry)
    {
        m_filteredEntries.Add(entry);
        lines += entry.LineCount(m_stacktraces);
        width = MathF.Max(width, entry.width);
    }

    private void DropOldest()
    {
        if (m_filteredEntries.Remove(m_entries[0])) lines -= m_entries[0].LineCount(m_stacktraces);
        m_entries.RemoveAt(0);
        // Lines vanish at the far end, so the view is only pulled back if it would start beyond
        // it: with 38 lines left, 40 becomes 37.
        SetFirstVisible(Math.Min(first, Math.Max(0, lines - 1)));
    }

    public void SetFilter(bool messages, bool warnings, bool errors, bool exceptions, bool stacktraces, string filter)
    {
        m_messages = messages;
        m_warnings = warnings;
        m_errors = errors;
        m_exceptions = exceptions;
        m_stacktraces = stacktraces;
        m_filter = filter;
        m_previousFilteredEntries = [.. m_filteredEntries];
        m_filteredEntries.Clear();
        (lines, width) = (0, 0);
        foreach (var entry in m_entries) if (MatchesFilter(entry)) Admit(entry);
        // Reanchored can go below zero, for example when fewer lines are left than fit into the
        // view.
        SetFirstVisible(Math.Max(0, Reanchored()));
    }

    /// <summary>Where the view begins after the filter has changed: at its old top, or before the next older entry that is left.</summary>
    private int Reanchored()
    {
        var hidden = 0;
        for (var i = Math.Min(m_anchorEntryIndex, m_previousFilteredEntries.Length - 1); i >= 0; i--)
        {
            var entry = m_previousFilteredEntries[i];
            // If the anchor is still there, hidden is 0 and its offset is kept. If it had 5 lines,
            // 2 of them above the view, and is gone, the view starts 3 lines before the next older
            // entry, which thus keeps its place on the screen.
            if (m_filteredEntries.IndexOf(entry) is var place and >= 0) return LinesNewerThan(place) - (hidden - m_anchorOffset);
            hidden += entry.LineCount(m_stacktraces);
        }
        // Nothing from the anchor on to older entries is left, so the view shows the oldest lines.
        return lines - m_visibleLines;
    }

    private int LinesNewerThan(int place)
    {
        var count = 0;
        for (var i = place + 1; i < m_filteredEntries.Count; i++) count += m_filteredEntries[i].LineCount(m_stacktraces);
        return count;
    }

    private void FindAnchor()
    {
        (m_anchorEntryIndex, m_anchorOffset) = (m_filteredEntries.Count - 1, first);
        // Walks from the newest entry to older ones, using up the offset. With first 4 and entries
        // of 3 and 5 lines, the anchor is the second entry with offset 1.
        while (m_anchorEntryIndex >= 0 && m_filteredEntries[m_anchorEntryIndex].LineCount(m_stacktraces) is var count && count <= m_anchorOffset)
            (m_anchorEntryIndex, m_anchorOffset) = (m_anchorEntryIndex - 1, m_anchorOffset - count);
    }

    public IEnumerable<global::Line> GetVisibleLines()
    {
        var left = m_visibleLines;
        for (int i = m_anchorEntryIndex, line = m_anchorOffset; i >= 0 && i < m_filteredEntries.Count; i--, line = 0)
        {
            for (var entry = m_filteredEntries[i]; line < entry.LineCount(m_stacktraces); line++)
            {
                if (left-- == 0) yield break;
                yield return new global::Line(entry[line], entry.logType);
            }
        }
    }

    /// <summary>Everything, whatever the filter says.</summary>
    public string GetDump()
    {
        var dump = new StringBuilder();
        for (var i = m_entries.Count - 1; i >= 0; i--)
        {
            dump.Append(GetPrefix(m_entries[i].logType));
            for (var line = 0; line < m_entries[i].LineCount(true); line++) dump.Append(m_entries[i][line]).Append('\n');
        }
        return dump.ToString();
    }

    public void Clear()
    {
        m_entries.Clear();
        m_filteredEntries.Clear();
        (lines, width) = (0, 0);
        SetFirstVisible(0);
    }
}
