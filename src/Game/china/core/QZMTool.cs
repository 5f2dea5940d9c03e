namespace QZM;

/// <summary>Small things that the edition keeps with the save. They live as long as the game until the save has a place for them.</summary>
public static partial class QZMTool
{
    private static JsonNode userData = [];

    public static int getUserDataByKey(string key, int defaultValue) =>
        userData.GetValueOrDefault(key) is { } value ? Convert.ToInt32(value, System.Globalization.CultureInfo.InvariantCulture) : defaultValue;

    public static void setUserDataByKey(string key, int value) => userData[key] = value;
    public static void resetUserDataDictionaryByKey(string key) => userData[key] = new JsonNode();
}
