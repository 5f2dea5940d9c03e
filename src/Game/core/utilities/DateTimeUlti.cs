using System.Globalization;

/// <summary>Dates of the player's own time zone against Unix seconds, and the Chinese text for the time left.</summary>
public static class DateTimeUlti
{
    public static TimeSpan GetTimeSpan(DateTime a, DateTime b) => a - b;
    public static TimeSpan GetTimeSpan(string a, DateTime b) => Read(a) - b;
    public static TimeSpan GetTimeSpan(DateTime a, string b) => a - Read(b);
    public static TimeSpan GetTimeSpan(string a, string b) => Read(a) - Read(b);

    public static bool IsBetweenPeriod(DateTime checkTime, DateTime start, DateTime end) => CheckDate(checkTime, start, end);
    public static bool IsBetweenPeriod(DateTime checkTime, string start, string end) =>
        CheckDate(checkTime, Read(start), Read(end));
    public static bool IsOverBeginTime(DateTime checkTime, DateTime start) => CheckDate(checkTime, start);

    /// <summary>Whether a time lies between two others, both included; a missing one is no limit.</summary>
    public static bool CheckDate(DateTime checkTime, DateTime? start = null, DateTime? end = null) =>
        !(checkTime < start) && (end == null || checkTime <= end);

    /// <summary>
    /// Unix seconds of a local time, rounded. Each date uses the offset of its own day, so summer time
    /// does not shift the result by an hour.
    /// </summary>
    public static long GetTimeStamp(DateTime dateTime)
    {
        var zone = Clock.Source.Zone;
        var utc = dateTime.Kind == DateTimeKind.Utc ? dateTime : dateTime - OffsetOf(dateTime, zone);
        return (long)Math.Round((utc - DateTime.UnixEpoch).TotalSeconds, MidpointRounding.AwayFromZero);
    }

    /// <summary>The local time of Unix seconds.</summary>
    public static DateTime GetDateTime(long timeStamp) =>
        DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddSeconds(timeStamp), Clock.Source.Zone),
            DateTimeKind.Local);

    public static DateTime GetDateTime(string timeStamp) =>
        GetDateTime(long.Parse(timeStamp + "0000000", CultureInfo.InvariantCulture) / TimeSpan.TicksPerSecond);

    public static TimeSpan GetLeftoverSecondsByDateTime(DateTime startTime, DateTime endTime) => (endTime - startTime).Duration();

    public static int GetWeekOfYear(DateTime dateTime)
    {
        var culture = CultureInfo.GetCultureInfo("zh-CN");
        return culture.Calendar.GetWeekOfYear(dateTime, culture.DateTimeFormat.CalendarWeekRule,
            culture.DateTimeFormat.FirstDayOfWeek);
    }

    /// <summary>At most two units, such as "1天3小时".</summary>
    public static string GetLeftoverTimeString(TimeSpan span, bool getTime)
    {
        var prefix = getTime ? "" : Localization.Get("STRING_REMAINING");
        var (d, h, m, s) = (span.Days, span.Hours, span.Minutes, span.Seconds);
        var minor = h >= 1 && d >= 1 ? $"{h}小时" : m >= 1 ? $"{m}分钟" : $"{s}秒";
        if (d >= 1) return $"{prefix}{d}天{minor}";
        if (h >= 1) return $"{prefix}{h}小时{minor}";
        if (m >= 1) return $"{prefix}{m}分钟{s}秒";
        return s >= 1 ? $"{prefix}{s}秒" : "";
    }

    private static DateTime Read(string text) => DateTime.Parse(text, CultureInfo.CurrentCulture);

    private static TimeSpan OffsetOf(DateTime local, TimeZoneInfo zone) =>
        zone.GetUtcOffset(DateTime.SpecifyKind(local, DateTimeKind.Unspecified));
}
