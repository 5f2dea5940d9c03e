using System.Globalization;

/// <summary>The forms that values have in a save.</summary>
public sealed partial class PersistencePopulation
{
    // ---- reading: an absent key gives the default, and what cannot be such a value throws

    private static T Read<T>(string key, T defaultValue, Func<object, T> convert)
    {
        if (mDataToLoadFrom![key] is not { } value) return defaultValue;
        try { return convert(value); }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException or ArgumentException)
        {
            throw new FormatException($"{key} holds \"{value}\"", e);
        }
    }

    /// <summary>A number that is too large becomes the largest.</summary>
    public static int GetInt32(string key, int defaultValue) => Read(key, defaultValue, value =>
    {
        try { return Convert.ToInt32(value, CultureInfo.InvariantCulture); }
        catch (OverflowException e)
        {
            ZELK.ZELKLogger.LogError($"Caught overflow exception while trying to GetInt32 on key: {key}: {e}");
            return Convert.ToDouble(value, CultureInfo.InvariantCulture) > 0 ? int.MaxValue : int.MinValue;
        }
    });

    public static string GetString(string key, string? defaultValue) =>
        Read(key, defaultValue, static value => Convert.ToString(value, CultureInfo.InvariantCulture)) ?? "";

    public static bool GetBoolean(string key, bool defaultValue) =>
        Read(key, defaultValue, static value => Convert.ToBoolean(value, CultureInfo.InvariantCulture));

    public static float GetFloat(string key, float defaultValue) =>
        Read(key, defaultValue, static value => (float)Convert.ToDouble(value, CultureInfo.InvariantCulture));

    public static long GetLong(string key, long defaultValue) =>
        Read(key, defaultValue, static value => Convert.ToInt64(value, CultureInfo.InvariantCulture));

    public static DateTime GetDateTime(string key, DateTime defaultValue) =>
        Read(key, defaultValue, static value => new DateTime(Convert.ToInt64(value, CultureInfo.InvariantCulture)));

    /// <summary>The node itself, or a new one.</summary>
    public static ValueMap GetDict(string key) => Read(key, null, static value => (ValueMap?)value) ?? [];

    /// <summary>How many elements to read: a damaged number must not keep the game busy for ever.</summary>
    private static int GetCount(string key) => Math.Min(GetInt32(key, 0), mDataToLoadFrom!.KeyCount);

    // ---- writing

    public static void AddValue(string key, int value) => mDataToWriteTo![key] = value;
    public static void AddValue(string key, bool value) => mDataToWriteTo![key] = value;
    public static void AddValue(string key, float value) => mDataToWriteTo![key] = value;
    public static void AddValue(string key, string? value) => mDataToWriteTo![key] = value;
    public static void AddValue(string key, ValueMap value) => mDataToWriteTo![key] = value;

    /// <summary>As text: many readers of JSON cannot count that far.</summary>
    public static void AddValue(string key, long value) => mDataToWriteTo![key] = value.ToString(CultureInfo.InvariantCulture);

    public static void AddValue(string key, DateTime value) => AddValue(key, value.Ticks);

    // ---- values that are read and written alike

    /// <summary>How one value comes into the game, and how it goes into the save.</summary>
    private sealed record Value(Action Load, Action Store);

    private static void Load(Value[] values) { foreach (var value in values) value.Load(); }
    private static void Store(Value[] values) { foreach (var value in values) value.Store(); }

    private static Value Number(string key, Func<int> get, Action<int> set) =>
        new(() => set(GetInt32(key, 0)), () => AddValue(key, get()));

    private static Value Flag(string key, Func<bool> get, Action<bool> set) =>
        new(() => set(GetBoolean(key, false)), () => AddValue(key, get()));

    private static Value Text(string key, Func<string?> get, Action<string> set) =>
        new(() => set(GetString(key, "")), () => AddValue(key, get()));

    /// <summary>Such a day cannot lie ahead: the clock was wrong, and the player would wait for it.</summary>
    private static Value PastDay(string key, Func<DateTime> get, Action<DateTime> set, Func<DateTime> otherwise) => new(() =>
    {
        var date = GetDateTime(key, otherwise());
        set(date > Today ? Today : date);
    }, () => AddValue(key, get()));

    private static DateTime Today => Clock.LocalNow.Date;

    /// <summary>
    /// A node that its owner fills and reads by itself. An owner who fails to write keeps its old node, and everybody else's
    /// progress is saved all the same.
    /// </summary>
    private static Value Section(string key, Action<ValueMap> load, Func<ValueMap?> save) => new(() => load(GetDict(key)), () =>
    {
        try { if (save() is { } node) AddValue(key, node); }
        catch (Exception e) { ZELK.ZELKLogger.LogError($"{key} was not saved and stays as it was: {e}"); }
    });
}
