using System.Globalization;

namespace QZM;

/// <summary>A day of the calendar.</summary>
public readonly struct QZMDate(DateTime time)
{
    public readonly int year = time.Year, month = time.Month, day = time.Day;

    /// <summary>The day as it stands in keys of the save: 20210605.</summary>
    public string formatString() => string.Create(CultureInfo.InvariantCulture, $"{year}{month:00}{day:00}");

    /// <summary>Reads such a key. Like the writing it ignores the computer's calendar.</summary>
    public static bool TryParseExact(string? s, out DateTime result) => DateTime.TryParseExact(s, "yyyyMMdd",
        CultureInfo.InvariantCulture, DateTimeStyles.AllowWhiteSpaces | DateTimeStyles.AdjustToUniversal, out result);
}
