/// <summary>The sign of a live event. Only its way to tell the time left is available yet.</summary>
public partial class LiveEventIconView : Component
{
    public static string FormatTimeSpan(TimeSpan t)
    {
        static string Filled(string key, double units) => string.Format(Localization.Get(key), Math.Ceiling(units));
        if (t.TotalDays > 1.5) return Filled("FE_EVENT_TIME_DAYS", t.TotalDays);
        if (t.TotalHours > 1) return Filled("FE_EVENT_TIME_HOURS", t.TotalHours);
        if (t.TotalMinutes > 1) return Filled("FE_EVENT_TIME_MINUTES", t.TotalMinutes);
        return Localization.Get(t > TimeSpan.Zero ? "FE_EVENT_TIME_ENDING" : "FE_EVENT_TIME_ENDED");
    }
}
