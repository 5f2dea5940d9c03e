using static System.Globalization.CultureInfo;

namespace QZM;

/// <summary>When minors may play: from eight to nine in the evening, on Fridays, weekends and the calendar's holidays.</summary>
public static class KidsPolicyHolidayUtil
{
    /// <summary>It lasts until the next.</summary>
    public const int PlayHour = 20;

    private const string Calendar = "HolidayConfig";

    public static ValueMap? holidayConfig;

    public static void loadHolidyConfig()
    {
        holidayConfig = null;
        try { holidayConfig = Json.ReadObject(TextAsset.Load(Calendar)?.Text ?? ""); }
        catch (FormatException e) { Debug.LogError($"data/{Calendar}.json cannot be read, so no minor may play: {e.Message}"); }
    }

    /// <summary>Whether a minor may play at this moment. In a year that the calendar lacks he never may.</summary>
    public static bool isHoliday(DateTime dateToCheck)
    {
        if (holidayConfig?.GetValueOrDefault(dateToCheck.Year.ToString(InvariantCulture)) is not ValueMap year) return false;
        var isListed = indexOfJsonArray(dateToCheck.ToString("MMdd", InvariantCulture), year.GetValueOrDefault("holiday") as List<object?>) >= 0;
        return dateToCheck.Hour == PlayHour && (isListed || dateToCheck.DayOfWeek is DayOfWeek.Friday or DayOfWeek.Saturday or DayOfWeek.Sunday);
    }

    public static int indexOfJsonArray<T>(T key, List<object?>? array) => array?.IndexOf(key) ?? -1;
}
