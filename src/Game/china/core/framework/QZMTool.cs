using static System.Globalization.CultureInfo;

namespace QZM;

/// <summary>
/// What the edition keeps in the player's save, under paths such as "qzm.recharge.ID". Whoever changes something asks for the
/// saving. Without a save every value is its default, and nothing is kept.
/// </summary>
public static partial class QZMTool
{
    private static DateTime? installDateTime;

    private static PersistenceData? Save
    {
        get
        {
            installDateTime ??= Clock.LocalNow;
            return Deza._PersistenceManager?.qzmPersistenceData;
        }
    }

    /// <summary>What the save tells, or else when the edition first looked into it in this start.</summary>
    public static DateTime InstallDateTime => getUserDataByKey(UserDataKey.keyInstallDate, installDateTime ??= Clock.LocalNow);

    public static bool getUserDataByKey(string key, bool defaultValue) =>
        Save?[key] is { } value ? Convert.ToBoolean(value, InvariantCulture) : defaultValue;

    public static int getUserDataByKey(string key, int defaultValue) =>
        Save?[key] is { } value ? Convert.ToInt32(value, InvariantCulture) : defaultValue;

    public static float getUserDataByKey(string key, float defaultValue) =>
        Save?[key] is { } value ? (float)Convert.ToDouble(value, InvariantCulture) : defaultValue;

    public static string getUserDataByKey(string key, string defaultValue) =>
        Save?[key] is { } value ? Convert.ToString(value, InvariantCulture)! : defaultValue;

    public static DateTime getUserDataByKey(string key, DateTime defaultValue) =>
        Save?[key] is { } value ? new DateTime(Convert.ToInt64(value, InvariantCulture)) : defaultValue;

    public static ValueMap? getUserDataDictionaryByKey(string key) => (ValueMap?)Save?[key];

    public static void setUserDataByKey(string key, bool value) => Set(key, value);
    public static void setUserDataByKey(string key, int value) => Set(key, value);
    public static void setUserDataByKey(string key, float value) => Set(key, value);
    public static void setUserDataByKey(string key, string value) => Set(key, value);
    public static void setUserDataByKey(string key, DateTime value) => Set(key, value.Ticks.ToString(InvariantCulture));
    public static void setUserDataDictionaryByKey(string key, ValueMap value) => Set(key, value);
    public static void resetUserDataDictionaryByKey(string key) => Set(key, new ValueMap());

    private static void Set(string key, object value) { if (Save is { } save) save[key] = value; }
}
