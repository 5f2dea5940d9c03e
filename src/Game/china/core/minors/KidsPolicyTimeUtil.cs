namespace QZM;

/// <summary>Days and months, as the rules for minors count them.</summary>
public static class KidsPolicyTimeUtil
{
    public static DateTime serverTime => ServerTimeManager.Instance.Now;

    public static bool isSameDay(DateTime t1, DateTime t2) => t1.Date == t2.Date;
    public static bool isSameMonth(DateTime t1, DateTime t2) => t1.Year == t2.Year && t1.Month == t2.Month;
    public static bool isLateNight(DateTime t) => t.Hour is > 21 or < 8;

    public static long DateTime2UnixTimeStamp(DateTime time) => ZELK.ZELKUtilities.DateTimeToUnixTimeStamp(time);
    public static DateTime UnixTimeStamp2DateTime(long seconds) => DateTimeUlti.GetDateTime(seconds);

    /// <summary>A summer's and a winter's date, there and back, to be watched in a debugger.</summary>
    public static void TestConvertion()
    {
        UnixTimeStamp2DateTime(DateTime2UnixTimeStamp(new DateTime(2026, 7, 1)));
        UnixTimeStamp2DateTime(DateTime2UnixTimeStamp(new DateTime(2027, 1, 1)));
    }
}
