using System.Globalization;

namespace ZELK.Server;

/// <summary>Reads what a server has sent without ever throwing: a value that is missing or of the wrong kind is null.</summary>
public static class Members
{
    /// <summary>Only a text counts.</summary>
    public static string? Text(ValueMap data, string name) => data.GetValueOrDefault(name) as string;

    /// <summary>Numbers and booleans are written out.</summary>
    public static string? AsText(object? value) => value is IConvertible plain ? plain.ToString(CultureInfo.InvariantCulture) : null;

    public static bool? AsFlag(object? value) => Converted(value, Convert.ToBoolean);
    public static int? AsInt(object? value) => Converted(value, Convert.ToInt32);
    public static long? AsLong(object? value) => Converted(value, Convert.ToInt64);
    public static double? AsNumber(object? value) => Converted(value, Convert.ToDouble) is { } number && double.IsFinite(number) ? number : null;

    private static T? Converted<T>(object? value, Func<object, IFormatProvider, T> convert) where T : struct
    {
        try { return value is IConvertible ? convert(value, CultureInfo.InvariantCulture) : null; }
        catch (Exception e) when (e is FormatException or OverflowException) { return null; }
    }
}
