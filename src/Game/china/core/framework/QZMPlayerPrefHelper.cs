using static System.Globalization.CultureInfo;

namespace QZM;

/// <summary>Numbers and times that belong to this computer instead of the save.</summary>
public static class QZMPlayerPrefHelper
{
    private const long Absent = -1;

    /// <summary>Kept as Unix seconds in 64 bits; 32 would end in 2038.</summary>
    public static void setUserDataByKey(string key, DateTime time) =>
        Preferences.Set(key, ZELK.ZELKUtilities.DateTimeToUnixTimeStamp(time).ToString(InvariantCulture));

    public static DateTime getUserDataByKey(string key, DateTime defaultValue) =>
        long.TryParse(Preferences.Text(key), InvariantCulture, out var seconds) && seconds != Absent
            ? DateTimeUlti.GetDateTime(seconds) : defaultValue;

    public static void setUserDataByKey(string key, int value) => Preferences.Set(key, value);
    public static int getUserDataByKey(string key, int defaultValue) => Preferences.Number(key, defaultValue);

    public static void Save() => Preferences.Flush();
}
