namespace QZM;

/// <summary>From the midnight at which one day begins to the one at which another begins, both included.</summary>
public sealed class QZMDateBlock(DateTime startDT, DateTime endDT)
{
    public QZMDate start = new(startDT), end = new(endDT);

    public DateTime StartDateTime => new(start.year, start.month, start.day);
    public DateTime EndDateTime => new(end.year, end.month, end.day);

    public string startString() => start.formatString();
    public bool containsDateTime(DateTime dt) => dt >= StartDateTime && dt <= EndDateTime;
}
