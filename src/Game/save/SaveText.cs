using System.Buffers;
using System.Globalization;
using System.Text.Json;

/// <summary>The save as JSON text.</summary>
public static class SaveText
{
    /// <summary>Deeper nodes could be written, but not read back.</summary>
    private const int MostLevels = 64;

    private static readonly string[] fractionKeys = ["\"CurrentLevelGrowth\":", "\"Growth\":"];

    // ---- writing

    public static void Write(IBufferWriter<byte> output, ValueMap node)
    {
        using var json = new Utf8JsonWriter(output, new JsonWriterOptions
        {
            MaxDepth = MostLevels,
            Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        });
        Write(json, node);
    }

    private static void Write(Utf8JsonWriter json, object? value)
    {
        switch (value)
        {
            case null: json.WriteNullValue(); break;
            case string text: json.WriteStringValue(text); break;
            case bool yes: json.WriteBooleanValue(yes); break;
            case int number: json.WriteNumberValue(number); break;
            case long number: json.WriteNumberValue(number); break;
            case uint number: json.WriteNumberValue(number); break;
            case float or double: WriteFraction(json, (IFormattable)value); break;
            case ValueMap node:
                json.WriteStartObject();
                foreach (var (key, entry) in node)
                {
                    json.WritePropertyName(key);
                    Write(json, entry);
                }
                json.WriteEndObject();
                break;
            case IList list:
                json.WriteStartArray();
                foreach (var item in list) Write(json, item);
                json.WriteEndArray();
                break;
            default: throw new InvalidOperationException($"A save holds no {value.GetType().Name}");
        }
    }

    /// <summary>As short as it comes back whole. A number with an exponent needs its point, or readers take it for a whole one.</summary>
    private static void WriteFraction(Utf8JsonWriter json, IFormattable value)
    {
        if (!double.IsFinite(Convert.ToDouble(value, CultureInfo.InvariantCulture)))
        {
            ZELK.ZELKLogger.LogError($"{value} is no number for a save, 0 takes its place");
            json.WriteNumberValue(0);
            return;
        }
        var text = value.ToString(null, CultureInfo.InvariantCulture);
        var exponent = text.IndexOf('E');
        if (exponent > 0 && !text.Contains('.')) text = text.Insert(exponent, ".0");
        json.WriteRawValue(text, skipInputValidation: true);
    }

    // ---- reading

    /// <summary>Null when the text is no JSON object, not even with its commas mended.</summary>
    public static ValueMap? Read(string text)
    {
        if (Json.ObjectIn(text) is { } node) return node;
        ZELK.ZELKLogger.LogWarn("PERSISTENCE JSON parsing FAILED... trying to FIX it...");
        if (Json.ObjectIn(MendCommas(text)) is { } mended) return mended;
        ZELK.ZELKLogger.LogError("PERSISTENCE JSON parsing FAILED");
        return null;
    }

    /// <summary>Early versions wrote growth as the player's language writes numbers: 1,5 becomes 1.5 again.</summary>
    public static string MendCommas(string text)
    {
        var mended = text.ToCharArray();
        foreach (var key in fractionKeys)
        {
            for (var at = text.IndexOf(key, StringComparison.Ordinal); at >= 0; at = text.IndexOf(key, at, StringComparison.Ordinal))
            {
                at = MendValue(mended, at + key.Length);
            }
        }
        return new string(mended);
    }

    /// <summary>A comma is a point when digits stand between it and the end of the entry. Gives where the search goes on.</summary>
    private static int MendValue(char[] text, int at)
    {
        var comma = -1;
        for (; at < text.Length; at++)
        {
            if (text[at] is '"' or '[' or '{') return at + 1;
            var isEnd = text[at] is ']' or '}';
            if (text[at] != ',' && !isEnd) continue;
            if (comma >= 0 && (!isEnd || at > comma + 1)) text[comma] = '.';
            if (comma >= 0 || isEnd) return at + 1;
            comma = at;
        }
        return at;
    }
}
