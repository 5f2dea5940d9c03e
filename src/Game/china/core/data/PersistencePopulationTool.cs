using static System.Globalization.CultureInfo;

namespace QZM;

/// <summary>Values in a node of the save. Times and long numbers are kept as digits, which no reader rounds.</summary>
public static class PersistencePopulationTool
{
    public static void addValue(ValueMap data, string key, DateTime value) => addValue(data, key, value.Ticks);
    public static void addValue(ValueMap data, string key, long value) => data[key] = value.ToString(InvariantCulture);
    public static void addValue(ValueMap data, string key, bool value) => data[key] = value;
    public static void addValue(ValueMap data, string key, int value) => data[key] = value;
    public static void addValue(ValueMap data, string key, string? value) => data[key] = value;
    public static void addValue(ValueMap data, string key, ValueMap value) => data[key] = value;

    public static DateTime getValue(ValueMap data, string key, DateTime defaultValue) =>
        data.TryGetValue(key, out var value) ? new DateTime(Convert.ToInt64(value, InvariantCulture)) : defaultValue;

    public static long getValue(ValueMap data, string key, long defaultValue) =>
        data.TryGetValue(key, out var value) ? Convert.ToInt64(value, InvariantCulture) : defaultValue;

    public static bool getValue(ValueMap data, string key, bool defaultValue) =>
        data.TryGetValue(key, out var value) ? Convert.ToBoolean(value, InvariantCulture) : defaultValue;

    /// <summary>A number that does not fit gives the largest or the smallest one.</summary>
    public static int getValue(ValueMap data, string key, int defaultValue) => data.TryGetValue(key, out var value)
        ? Convert.ToInt32(Math.Clamp(Convert.ToDouble(value, InvariantCulture), int.MinValue, int.MaxValue)) : defaultValue;

    public static string getValue(ValueMap data, string key, string defaultValue) =>
        data.TryGetValue(key, out var value) ? Convert.ToString(value, InvariantCulture)! : defaultValue;

    /// <summary>An empty node, which is not stored, when there is none.</summary>
    public static ValueMap getValue(ValueMap data, string key) => (ValueMap?)data.GetValueOrDefault(key) ?? [];
}
