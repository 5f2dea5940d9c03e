using System.Globalization;

namespace QZM;

/// <summary>Small things that the edition keeps in the player's save, under paths such as "qzm.recharge.ID".</summary>
public static partial class QZMTool
{
    private static PersistenceData Save => Deza._PersistenceManager.qzmPersistenceData;

    public static int getUserDataByKey(string key, int defaultValue) =>
        Save[key] is { } value ? Convert.ToInt32(value, CultureInfo.InvariantCulture) : defaultValue;

    public static void setUserDataByKey(string key, int value) => Save[key] = value;
    public static void resetUserDataDictionaryByKey(string key) => Save[key] = new ValueMap();
}
