/*
 * Turns waiting messages into wrapped rows, filters them by selected channels and scrolls through
 * them by wheel and keys. LayOutNewLines runs before ReadKeys, since scrolling is bounded by the
 * rows present and by rowsOfAPage. While consoleScrollAuto is set, OnGUI recomputes
 * consoleStartingLine, so whatever moves the view elsewhere has to switch it off.
 */
using System.Linq;

/// <summary>Messages become rows, sorted into channels by a tag such as "[IAP]" at their start.</summary>
public sealed partial class SimpleConsole
{
    private const int LongestTag = 31, RowsOfAWheelNotch = 10;
    private const float SecondsToConfirmClearing = 1;

    private readonly List<(string Text, string? Channel)> consoleTextLines = [];
    private readonly List<string> channels = [];
    private readonly HashSet<string> channelNameSelected = [];
    private bool consoleScrollAuto = true;
    private int consoleStartingLine;
    private double lastCleanConsoleTime = double.MinValue;

    private void LayOutNewLines()
    {
        string[] messages;
        lock (gate)
        {
            messages = [.. consoleTextNewLines];
            consoleTextNewLines.Clear();
        }
        foreach (var message in messages)
        {
            // For "[IAP] ok" the bracket closes at 4 and the channel is "IAP". With no closing
            // bracket, or one beyond index 31, the channel is null.
            var channel = message.StartsWith('[') && message.IndexOf(']') is var end and <= LongestTag and > 0 ? message[1..end] : null;
            if (channel != null && !channels.Contains(channel)) channels.Add(channel);
            foreach (var row in message.Split('\n').SelectMany(Wrapped)) consoleTextLines.Add((row, channel));
        }
        if (consoleTextLines.Count > MostLines) consoleTextLines.RemoveRange(0, consoleTextLines.Count - MostLines);
    }

    private IEnumerable<string> Wrapped(string line)
    {
        // The body runs at least once, so an empty line still yields one empty row.
        do
        {
            var length = line.Length;
            // Shortens in proportion: 100 characters that are 500 wide in an area of 200 are tried
            // again at 40. The bound of length - 1 makes each try shorter, so the loop ends, at
            // one character if need be.
            while (length > 1 && WidthOf(line[..length]) is var width && width > text.Area.Width)
                length = Math.Clamp((int)(length * text.Area.Width / width), 1, length - 1);
            yield return line[..length];
            line = line[length..];
        }
        while (line != "");
    }

    private float WidthOf(string row)
    {
        text.Text = row;
        return text.WishWidth;
    }

    /// <summary>
    /// Once a channel is selected, rows without a channel are hidden too.
    /// </summary>
    private List<string> ShownRows() => [.. consoleTextLines
        .Where(row => channelNameSelected.Count == 0 || row.Channel != null && channelNameSelected.Contains(row.Channel))
        .Select(static row => row.Text)];

    /// <summary>Down is positive. Beyond the end it follows the newest rows again.</summary>
    private void Scroll(int rows)
    {
        // Without this, a frame in which the wheel rests would switch following off.
        if (rows == 0) return;
        var last = Math.Max(0, ShownRows().Count - rowsOfAPage);
        // With 100 rows and pages of 30, last is 70: from 65, ten down follows again, while five
        // down stops at 70 without following.
        consoleScrollAuto = last == 0 || rows > 0 && consoleStartingLine + rows > last;
        consoleStartingLine = Math.Clamp(consoleStartingLine + rows, 0, last);
    }

    private void GoToTop() => (consoleScrollAuto, consoleStartingLine) = (false, 0);

    private void ReadKeys()
    {
        Scroll(-(int)(Input.Wheel / Input.WheelNotch * RowsOfAWheelNotch));
        if (Input.IsDown(Key.Up)) Scroll(-1);
        if (Input.IsDown(Key.Down)) Scroll(1);
        if (Input.IsDown(Key.PageUp)) Scroll(-rowsOfAPage);
        if (Input.IsDown(Key.PageDown)) Scroll(rowsOfAPage);
        if (Input.IsDown(Key.Home)) GoToTop();
        if (Input.IsDown(Key.End)) consoleScrollAuto = true;
        if (!Input.IsDown(Key.Delete)) return;
        // The first Delete only notes the time; another within a second clears.
        if (Clock.RealNow - lastCleanConsoleTime <= SecondsToConfirmClearing) ClearAll();
        lastCleanConsoleTime = Clock.RealNow;
    }

    private void ClearAll()
    {
        consoleTextLines.Clear();
        channels.Clear();
        channelNameSelected.Clear();
        consoleStartingLine = 0;
    }
}
