using System.Globalization;

namespace QZM;

/// <summary>Reads replies of the edition's servers, which send numbers now as numbers and now as texts. Null is a failed request.</summary>
public static class Envelope
{
    /// <summary>The "errcode" of a success.</summary>
    public const int Fine = -1;

    /// <summary>It has "data" and no "err".</summary>
    public static bool IsSuccess([NotNullWhen(true)] ValueMap? reply) => reply?.GetValueOrDefault("data") != null && Err(reply) == null;

    public static ValueMap? Data(ValueMap? reply) => reply?.GetValueOrDefault("data") as ValueMap;
    public static string? Err(ValueMap? reply) => Text(reply, "err");
    public static long? ErrCode(ValueMap? reply) => Number(reply, "errcode");

    /// <summary>A member in its text form; null when it is absent.</summary>
    public static string? Text(ValueMap? node, string key) =>
        node?.GetValueOrDefault(key) switch { null => null, string text => text, var other => Json.Write(other) };

    /// <summary>Null when the member is absent or no whole number.</summary>
    public static long? Number(ValueMap? node, string key) =>
        long.TryParse(Text(node, key), CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>0 when the member is absent, no whole number, or too large.</summary>
    public static int Whole(ValueMap? node, string key) => Number(node, key) is >= int.MinValue and <= int.MaxValue and var number ? (int)number : 0;
}
