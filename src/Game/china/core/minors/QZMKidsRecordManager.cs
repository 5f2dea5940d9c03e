/*
 * Keeps two running totals in the player's preferences, each beside the server time at which its
 * period began. Before a total grows, and before the month's is tested, that time is compared with
 * the server's, and a new period starts again from zero. MonthSpending and DayMinutes read without
 * comparing, so an update or a check has to come first.
 */
using static QZM.KidsPolicyTimeUtil;
using static QZM.QZMPlayerPrefHelper;

namespace QZM;

/// <summary>The yuan spent in this month and the minutes played on this day of the server's calendar. They belong to the computer.</summary>
public static class QZMKidsRecordManager
{
    private const string Month = "KIDS_IAP_MONTH", MonthTime = "KIDS_IAP_MONTH_TIME";
    private const string Day = "KIDS_ONE_DAY_RECORD", DayTime = "KIDS_ONE_DAY_RECORD_TIME";

    public static int MonthSpending => getUserDataByKey(Month, 0);
    public static int DayMinutes => getUserDataByKey(Day, 0);

    public static void setupKeysIfKeysNotExist()
    {
        if (Since(MonthTime) == default) Begin(MonthTime, Month);
        if (Since(DayTime) == default) Begin(DayTime, Day);
    }

    public static void updateIAPRecord(uint productProcie) => updateRecord(MonthTime, Month, (int)productProcie, isSameMonth);
    public static void updateDayTimeRecord(int addTime) => updateRecord(DayTime, Day, addTime, isSameDay);

    public static bool checkIAPOnceOver(uint productProice, uint maxValue) => productProice > maxValue;

    public static bool checkIAPMonthOver(uint productProice, uint maxValue)
    {
        if (!isSameMonth(Since(MonthTime), serverTime)) Begin(MonthTime, Month);
        // A uint plus an int is computed as a long, so the sum cannot wrap. 50 on top of 150 still
        // fits a limit of 200.
        return productProice + MonthSpending > maxValue;
    }

    private static void updateRecord(string timeKey, string recordKey, int toAdd, Func<DateTime, DateTime, bool> isSamePeriod)
    {
        if (!isSamePeriod(Since(timeKey), serverTime)) Begin(timeKey, recordKey);
        setUserDataByKey(recordKey, getUserDataByKey(recordKey, 0) + toAdd);
        // Begin does not save, so this one call covers both a restarted period and the new total.
        Save();
    }

    /// <summary>An absent time lies in no period of today.</summary>
    private static DateTime Since(string timeKey) => getUserDataByKey(timeKey, default(DateTime));

    private static void Begin(string timeKey, string recordKey)
    {
        setUserDataByKey(timeKey, serverTime);
        setUserDataByKey(recordKey, 0);
    }
}
