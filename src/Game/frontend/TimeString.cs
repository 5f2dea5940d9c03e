/*
 * Turns a duration in minutes into a short text such as days with hours, or minutes with seconds.
 * The static overloads pass down to one shared instance, whose private method picks the units and
 * fills a single StringBuilder that it clears on each call, so calls must not overlap. The public
 * instance method adds a cache on top: it builds a new text when the days, hours, minutes or
 * seconds of its key have changed. The unit names come from Localization.
 */
using System.Globalization;
using System.Text;

/// <summary>Short texts for durations in minutes: at most two units, chosen by the length.</summary>
public sealed class TimeString
{
    /// <summary>
    /// Compared exactly, before anything is rounded: only -1 itself gives the paused text.
    /// </summary>
    private const double Paused = -1;

    private static readonly TimeString s_instance = new();

    private readonly StringBuilder m_stringBuilder = new(20);
    private string m_timeValue = "";
    private TimeSpan m_prevTimeStan;

    // The texts bring their own spaces.
    public static string UI_DAY => Localization.Get("STRING_UI_DAY");
    public static string UI_DAYS => Localization.Get("STRING_UI_DAYS");
    public static string UI_DAY_SHORT => Localization.Get("STRING_UI_DAY_ABBREVIATED");
    /// <summary>
    /// The abbreviations have one form for both numbers, so the plural passes on the singular.
    /// </summary>
    public static string UI_DAYS_SHORT => UI_DAY_SHORT;
    public static string UI_HOUR => Localization.Get("STRING_UI_HOUR");
    public static string UI_HOURS => Localization.Get("STRING_UI_HOURS");
    public static string UI_HOUR_SHORT => Localization.Get("STRING_UI_HOUR_ABBREVIATED");
    public static string UI_HOURS_SHORT => UI_HOUR_SHORT;
    public static string UI_MINUTE => Localization.Get("STRING_UI_MINUTE");
    public static string UI_MINUTES => Localization.Get("STRING_UI_MINUTES");
    public static string UI_MINUTE_SHORT => Localization.Get("STRING_UI_MIN_ABBREVIATED");
    public static string UI_MINUTES_SHORT => UI_MINUTE_SHORT;
    public static string UI_SECOND => Localization.Get("STRING_UI_SECOND");
    public static string UI_SECONDS => Localization.Get("STRING_UI_SECONDS");
    public static string UI_SECOND_SHORT => Localization.Get("STRING_UI_SECOND_ABBREVIATED");
    public static string UI_SECONDS_SHORT => UI_SECOND_SHORT;

    public static string GetFormatedTimeString(double minutes) => GetFormatedTimeString(minutes, null);

    /// <summary>The text of <paramref name="timeOutStringId"/> stands for no time at all.</summary>
    public static string GetFormatedTimeString(double minutes, string? timeOutStringId) => GetFormatedTimeString(minutes, timeOutStringId, false);

    public static string GetFormatedTimeString(double totalMinutes, string? timeOutStringId, bool extendedFormat) =>
        GetFormatedTimeString(totalMinutes, timeOutStringId, extendedFormat, false);

    public static string GetFormatedTimeString(double totalMinutes, string? timeOutStringId, bool extendedFormat, bool alwaysShowMinutes) =>
        s_instance.GetFormatedTimeStringInternal(totalMinutes, timeOutStringId, extendedFormat, alwaysShowMinutes);

    /// <summary>Keeps the last text as long as the key shows the same days, hours, minutes and seconds.</summary>
    public string GetFormatedTimeString(TimeSpan ts, double minutes, string? timeOutStringId)
    {
        var old = m_prevTimeStan;
        m_prevTimeStan = ts;
        // Neither the minutes nor the text id is compared, so an instance should serve one
        // countdown with one id. Fractions of a second in the key do not count, and an empty text
        // is built again.
        if (m_timeValue != "" && (old.Days, old.Hours, old.Minutes, old.Seconds) == (ts.Days, ts.Hours, ts.Minutes, ts.Seconds)) return m_timeValue;
        return m_timeValue = GetFormatedTimeStringInternal(minutes, timeOutStringId, false, false);
    }

    private string GetFormatedTimeStringInternal(double totalMinutes, string? timeOutStringId, bool extendedFormat, bool alwaysShowMinutes)
    {
        if (totalMinutes == Paused) return Localization.Get("STRING_PAUSED");
        var text = m_stringBuilder.Clear();
        // Rounded to whole milliseconds first: a product a hair below 66,000 would otherwise be
        // cut to 1 minute 5 seconds instead of 6.
        var t = TimeSpan.FromTicks((long)Math.Round(totalMinutes * 60_000, MidpointRounding.AwayFromZero) * TimeSpan.TicksPerMillisecond);
        if (t.Days > 0) Add(text, t.Days, extendedFormat ? t.Days == 1 ? UI_DAY : UI_DAYS : UI_DAY_SHORT);
        // Zero hours are left out: 1440 minutes give one day alone, 1500 give 1 day and 01 hour.
        if (t.Hours > 0) Add(text, t.Hours, extendedFormat ? t.Hours == 1 ? UI_HOUR : UI_HOURS : UI_HOUR_SHORT, isSecondUnit: t.Days > 0);
        if (t.Days >= 1) return text.ToString();
        // From ten hours on the minutes are dropped unless asked for: 630 minutes show 10 hours,
        // with alwaysShowMinutes also 30 minutes. Once there is a day, that flag changes nothing.
        if (t.Days == 0 && t.Minutes > 0 && (t.Hours < 10 || alwaysShowMinutes)) AddMinutes(text, t, extendedFormat);
        // Seconds appear only below ten minutes: 9.5 minutes give 9 and 30 seconds, 10.5 give 10
        // minutes alone.
        if (t.Hours != 0 || t.Minutes > 9) return text.ToString();
        // Less than a whole second counts as no time; without an id such a rest is written as zero
        // seconds.
        if (t.Minutes < 1 && t.Seconds < 1 && timeOutStringId != null) return Localization.Get(timeOutStringId);
        AddSeconds(text, t, extendedFormat);
        return text.ToString();
    }

    public static void AddMinutes(StringBuilder stringBuilder, TimeSpan t, bool extendedFormat)
    {
        if (t.Minutes == 0) return;
        Add(stringBuilder, t.Minutes, extendedFormat ? t.Minutes == 1 ? UI_MINUTE : UI_MINUTES : UI_MINUTE_SHORT, isSecondUnit: t.Hours > 0);
    }

    public static void AddSeconds(StringBuilder stringBuilder, TimeSpan t, bool extendedFormat)
    {
        // Five minutes sharp need no seconds, but without minutes the zero is written, or the text
        // would be empty.
        if (t.Minutes > 0 && t.Seconds == 0) return;
        Add(stringBuilder, t.Seconds, extendedFormat ? t.Seconds == 1 ? UI_SECOND : UI_SECONDS : UI_SECOND_SHORT, isSecondUnit: t.Minutes > 0);
    }

    /// <summary>The second unit always has two digits.</summary>
    private static void Add(StringBuilder text, int number, string unit, bool isSecondUnit = false)
    {
        // After 1 hour, 5 minutes become 05; a first unit stays as it is.
        if (isSecondUnit && number <= 9) text.Append('0');
        text.Append(number.ToString(CultureInfo.InvariantCulture)).Append(unit);
    }
}
