using System.Globalization;

namespace ZELK;

/// <summary>Date-times as web services write them: "2026-12-26T08:30:00.000Z".</summary>
public static class Rfc3339DateTime
{
    private static string[] formats = [];

    public static string Rfc3339DateTimeFormat => "yyyy-MM-dd'T'HH:mm:ss.fffK";

    public static string[] Rfc3339DateTimePatterns
    {
        get
        {
            if (formats.Length > 0) return formats;
            var list = new List<string>();
            for (var digits = 7; digits > 0; digits--) list.Add($"yyyy'-'MM'-'dd'T'HH':'mm':'ss'.'{new string('f', digits)}K");
            list.Add("yyyy'-'MM'-'dd'T'HH':'mm':'ssK");
            list.Add(list[0]);
            list.Add(CultureInfo.InvariantCulture.DateTimeFormat.UniversalSortableDateTimePattern);
            list.Add(CultureInfo.InvariantCulture.DateTimeFormat.SortableDateTimePattern);
            return formats = [.. list];
        }
    }

    public static bool TryParse(string? s, out DateTime result)
    {
        result = DateTime.MinValue;
        if (string.IsNullOrEmpty(s)) return false;
        const DateTimeStyles style = DateTimeStyles.AdjustToUniversal;
        if (!DateTime.TryParseExact(s, Rfc3339DateTimePatterns, CultureInfo.InvariantCulture, style, out var found)) return false;
        result = DateTime.SpecifyKind(found, DateTimeKind.Utc);
        return true;
    }

    public static DateTime Parse(string s)
    {
        ArgumentNullException.ThrowIfNull(s);
        if (TryParse(s, out var result)) return result;
        throw new FormatException($"{s} is not a valid RFC 3339 string representation of a date and time.");
    }

    public static string ToString(DateTime utcDateTime)
    {
        if (utcDateTime.Kind != DateTimeKind.Utc)
        {
            throw new ArgumentException("The time must be marked as UTC.", nameof(utcDateTime));
        }
        return utcDateTime.ToString(Rfc3339DateTimeFormat, CultureInfo.InvariantCulture);
    }
}
