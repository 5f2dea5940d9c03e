using System.Globalization;

/// <summary>Typed reads from nodes of settings and server replies.</summary>
public static class MyExtensions
{
    /// <summary>False, and the type's default, when the entry is missing or cannot be made such a value.</summary>
    public static bool TryGetValue<T>(this ValueMap? dict, string key, [MaybeNullWhen(false)] out T value)
    {
        value = default;
        if (dict == null || !dict.TryGetValue(key, out object? found)) return false;
        if (found is T exact) { value = exact; return true; }
        try
        {
            value = (T)Convert.ChangeType(found, typeof(T), CultureInfo.CurrentCulture)!;
            return value != null;
        }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException or NullReferenceException)
        {
            return false;
        }
    }

    /// <summary>A duration such as "30m"; false and -1 when the entry is missing.</summary>
    public static bool TryParseTimeToSeconds(this ValueMap? dict, string key, out int value)
    {
        value = -1;
        if (dict == null || !dict.TryGetValue(key, out object? found)) return false;
        value = MyUtils.TimeToSeconds((string)found!);
        return true;
    }

    public static int ParseTimeToSeconds(this ValueMap dict, string key, int defaultValue) =>
        dict.TryGetValue(key, out object? found) ? MyUtils.TimeToSeconds((string)found!) : defaultValue;

    public static string[] ExportKeys(this ValueMap dict) => [.. dict.Keys];
}
