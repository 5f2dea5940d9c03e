using System.Globalization;
using System.IO;
using System.Text;
using System.Text.Json;

namespace SharkTide.Engine;

/// <summary>
/// JSON as plain objects: Dictionary (string to object), List, string, bool, long, double and null.
/// Comments and trailing commas are allowed, because people write these files.
/// </summary>
public static class Json
{
    private static readonly JsonReaderOptions reading = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    /// <summary>Reads a text; throws a <see cref="FormatException"/> that names the line when it is not JSON.</summary>
    public static object? Read(string text)
    {
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), reading);
        try
        {
            reader.Read();
            var value = Value(ref reader);
            if (reader.Read()) throw new FormatException("There is text after the end of the JSON value");
            return value;
        }
        catch (JsonException e) { throw new FormatException($"Not JSON, line {e.LineNumber + 1}: {e.Message}", e); }
        // Half of a character, written as an escape.
        catch (InvalidOperationException e) { throw new FormatException($"Not JSON: {e.Message}", e); }
    }

    /// <summary>As <see cref="Read"/>, for a text that must hold an object.</summary>
    public static Dictionary<string, object?> ReadObject(string text) =>
        Read(text) as Dictionary<string, object?> ?? throw new FormatException("The JSON text holds no object");

    /// <summary>What somebody else has sent or written: null when it is empty, or no JSON.</summary>
    public static object? In(string? text)
    {
        try { return string.IsNullOrEmpty(text) ? null : Read(text); }
        catch (FormatException) { return null; }
    }

    /// <summary>As <see cref="In"/>, and null unless it is an object.</summary>
    public static Dictionary<string, object?>? ObjectIn(string? text) => In(text) as Dictionary<string, object?>;

    private static object? Value(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var node = new Dictionary<string, object?>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var name = reader.GetString()!;
                    reader.Read();
                    node[name] = Value(ref reader);
                }
                return node;
            case JsonTokenType.StartArray:
                var list = new List<object?>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) list.Add(Value(ref reader));
                return list;
            case JsonTokenType.Number: return reader.TryGetInt64(out var whole) ? (object)whole : reader.GetDouble();
            case JsonTokenType.String: return reader.GetString();
            case JsonTokenType.True: return true;
            case JsonTokenType.False: return false;
            default: return null;
        }
    }

    /// <summary>Writes such objects; other numbers, lists and dictionaries with text keys are accepted too.</summary>
    public static string Write(object? value, bool indented = false)
    {
        using var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream, new JsonWriterOptions
        {
            Indented = indented,
            Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        })) Write(writer, value);
        return Encoding.UTF8.GetString(stream.ToArray());
    }

    private static void Write(Utf8JsonWriter writer, object? value)
    {
        switch (value)
        {
            case null: writer.WriteNullValue(); break;
            case string text: writer.WriteStringValue(text); break;
            case bool yes: writer.WriteBooleanValue(yes); break;
            case IDictionary node:
                writer.WriteStartObject();
                foreach (DictionaryEntry entry in node)
                {
                    writer.WritePropertyName(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!);
                    Write(writer, entry.Value);
                }
                writer.WriteEndObject();
                break;
            case IEnumerable list:
                writer.WriteStartArray();
                foreach (var item in list) Write(writer, item);
                writer.WriteEndArray();
                break;
            case float or double:
                var number = Convert.ToDouble(value, CultureInfo.InvariantCulture);
                if (double.IsFinite(number)) writer.WriteNumberValue(number); else writer.WriteNumberValue(0);
                break;
            case Enum: writer.WriteStringValue(value.ToString()); break;
            default: writer.WriteNumberValue(Convert.ToInt64(value, CultureInfo.InvariantCulture)); break;
        }
    }
}
