/*
 * Turns hand-written JSON text into objects by reflection. The public methods hand a file's text
 * to Read, which cuts it into records by line and indent and gives each record a reader of its
 * own. Value walks down a record: it passes arrays to List and objects to Object, which call it
 * again for their parts, and converts single values with Plain. The old value travels along and
 * comes back where an entry does not fit, so the field stays as it was. A syntax error instead
 * leaves the whole descent, and Read catches it for that record.
 */
using System.Globalization;
using System.IO;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace SharkTide.Engine;

/// <summary>
/// Reads tables that people write: a JSON list with one object a record, fields named like those of the type.
/// What is left out keeps the type's default. A wrong entry is logged with file, line and field, and keeps its default too;
/// a record that is no JSON at all is left out, and the others are still read. For that, each record begins on a line of its own.
/// </summary>
public static class DataFile
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;

    private static readonly JsonReaderOptions reading = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    /// <summary>All records of a file below "data"; none when it is missing.</summary>
    public static List<T> Records<T>(string path) where T : class, new()
    {
        // The file is named relative to the data folder, so "waves/a.json" appears in messages as
        // "data/waves/a.json".
        if (GameData.File(path) is { } file) return Read<T>("data/" + path, File.ReadAllText(file));
        Log.Error($"data/{path} is missing");
        return [];
    }

    /// <summary>The records of all JSON files directly in a folder below "data".</summary>
    public static List<T> RecordsBelow<T>(string folder) where T : class, new()
    {
        var records = new List<T>();
        foreach (var file in GameData.Files(folder, ".json")) records.AddRange(Records<T>($"{folder}/{Path.GetFileName(file)}"));
        return records;
    }

    /// <summary>Puts the values of a file with a single object into the fields of an object that is there already.</summary>
    public static void Fill(string path, object target)
    {
        // T is just object here: the target's own type decides which fields exist, and the list
        // that comes back is not needed.
        if (GameData.File(path) is { } file) Read<object>("data/" + path, File.ReadAllText(file), target);
        else Log.Error($"data/{path} is missing");
    }

    /// <summary>As <see cref="Records"/>, from a text; the name stands in messages.</summary>
    public static List<T> Read<T>(string name, string text) where T : class, new() => Read<T>(name, text, null);

    /// <summary>
    /// With a target the values go into that object; without one, Object makes a new T for each
    /// record.
    /// </summary>
    private static List<T> Read<T>(string name, string text, object? target) where T : class
    {
        var records = new List<T>();
        foreach (var (line, record) in Split(text))
        {
            // The reader counts in UTF-8 bytes from the start of the record, so Place keeps the
            // same bytes and not the string.
            var place = new Place(name, line, Encoding.UTF8.GetBytes(record));
            try
            {
                var reader = new Utf8JsonReader(place.Bytes, reading);
                reader.Read();
                if (Value(ref reader, target?.GetType() ?? typeof(T), target, place, "") is T made) records.Add(made);
            }
            catch (JsonException e)
            {
                Log.Error($"{name}, line {line + (e.LineNumber ?? 0)}: this record is left out, it is not JSON: {Plain(e.Message)}");
            }
        }
        return records;
    }

    /// <summary>
    /// Cuts off the position that the exception adds to its message, since that counts from the
    /// start of the record and not of the file.
    /// </summary>
    private static string Plain(string message) =>
        message.IndexOf(" LineNumber", StringComparison.Ordinal) is var end and > 0 ? message[..end] : message;

    /// <summary>The pieces of the list: a piece begins where a line opens an object as far left as the first one.</summary>
    private static IEnumerable<(int line, string text)> Split(string text)
    {
        // A byte order mark is no white space to TrimStart, so a brace right behind it would not
        // count as the start of its line.
        var lines = text.Replace("\r", "").TrimStart('\uFEFF').Split('\n');
        var margin = -1;
        var start = -1;
        // Runs one step past the last line, so that the last record is handed out too.
        for (var i = 0; i <= lines.Length; i++)
        {
            var isEnd = i == lines.Length;
            var indent = isEnd ? 0 : lines[i].Length - lines[i].TrimStart().Length;
            var opens = !isEnd && lines[i].AsSpan(indent).StartsWith("{");
            if (opens && margin < 0) margin = indent;
            // With a margin of 2, a brace at indent 6 belongs to the record around it. Lines
            // before the first record, such as the opening bracket, are passed over because start
            // is still -1.
            if (!isEnd && !(opens && indent == margin)) continue;
            if (start >= 0) yield return (start + 1, Trimmed(string.Join('\n', lines, start, i - start), isEnd));
            start = i;
        }
    }

    /// <summary>
    /// The last piece also holds the bracket that closes the list: "{...},\n]" loses first the
    /// bracket, then the comma.
    /// </summary>
    private static string Trimmed(string record, bool isLast)
    {
        record = record.TrimEnd();
        if (isLast && record.EndsWith(']')) record = record[..^1].TrimEnd();
        return record.TrimEnd(',');
    }

    /// <summary>Where a record stands, to tell the line of each of its fields.</summary>
    private sealed record Place(string Name, int Line, byte[] Bytes)
    {
        public void Complain(long at, string field, string what)
        {
            var line = Line + Bytes.AsSpan(0, (int)at).Count((byte)'\n');
            Log.Error($"{Name}, line {line}, {(field == "" ? "the record" : field)}: {what}");
        }
    }

    /// <summary>
    /// Expects the reader on the first token of a value and leaves it on the last one, also when
    /// the value is refused. The loops in List and Object rely on that to find their own end.
    /// </summary>
    private static object? Value(ref Utf8JsonReader reader, Type type, object? old, Place place, string field)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        var at = reader.TokenStartIndex;
        if (reader.TokenType == JsonTokenType.StartArray) return List(ref reader, type, old, place, field);
        if (reader.TokenType == JsonTokenType.StartObject) return Object(ref reader, type, old, place, field);
        var text = reader.TokenType switch
        {
            JsonTokenType.String => reader.GetString()!,
            JsonTokenType.True => "true",
            JsonTokenType.False => "false",
            JsonTokenType.Null => "",
            _ => Encoding.UTF8.GetString(reader.ValueSpan),
        };
        // Null means refused, so an empty text in quotes is still a value, while a JSON null fits
        // no type and is complained of.
        if (Plain(text, type, reader.TokenType) is { } value) return value;
        place.Complain(at, field, $"\"{text}\" is {Wanted(type)}");
        return old;
    }

    private static object? Plain(string text, Type type, JsonTokenType token)
    {
        var isNumber = token == JsonTokenType.Number;
        if (type == typeof(string)) return token == JsonTokenType.String ? text : null;
        if (type == typeof(bool)) return token is JsonTokenType.True or JsonTokenType.False ? text == "true" : null;
        if (type.IsEnum)
        {
            // A number in quotes parses as an enum too, so the result must be a defined one. Names
            // joined by commas are let through, as their sum need not have a name.
            return !isNumber && Enum.TryParse(type, text, out var named)
                && (text.Contains(',') || Enum.IsDefined(type, named!)) ? named : null;
        }
        if (type == typeof(Colour))
        {
            return text.Length is 6 or 8 && uint.TryParse(text, NumberStyles.HexNumber, null, out _) ? Colour.Hex(text) : null;
        }
        if (!isNumber) return null;
        // The text must be written as a whole number: 3.0 and 1e3 are refused.
        if (type == typeof(int)) return int.TryParse(text, CultureInfo.InvariantCulture, out var whole) ? whole : null;
        if (type == typeof(float))
        {
            // A number too large for a float, such as 1e50, parses as infinity, and is refused
            // here.
            return float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : null;
        }
        return type == typeof(double) ? double.Parse(text, CultureInfo.InvariantCulture) : null;
    }

    private static string Wanted(Type type) =>
        type == typeof(int) ? "no whole number"
        : type == typeof(float) || type == typeof(double) ? "no number"
        : type == typeof(bool) ? "neither true nor false"
        : type == typeof(string) ? "no text in quotes"
        : type == typeof(Colour) ? "no colour such as \"ff8800\""
        : type.IsEnum ? $"none of {string.Join(", ", Enum.GetNames(type))}"
        : "of the wrong kind";

    /// <summary>
    /// Replaces the old list as a whole and never adds to it.
    /// </summary>
    private static object? List(ref Utf8JsonReader reader, Type type, object? old, Place place, string field)
    {
        var at = reader.TokenStartIndex;
        var isVector = type == typeof(Vector2) || type == typeof(Vector3);
        var part = type.IsArray ? type.GetElementType()
            : isVector ? typeof(float)
            : type.IsGenericType ? type.GetGenericArguments()[0] : null;
        var items = new List<object?>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            // Parts have no old value, so a wrong one comes back as null. The count so far is its
            // index, as in "waves[2].speed".
            if (part != null) items.Add(Value(ref reader, part, null, place, $"{field}[{items.Count}]"));
            else reader.Skip();
        }
        // One wrong part gives up the whole list. Value has complained of it already, so only a
        // field that takes no list gets a message here.
        if (part == null || items.Contains(null))
        {
            if (part == null) place.Complain(at, field, "there should be no list");
            return old;
        }
        if (isVector) return Vector(type, items, old, place, at, field);
        if (type.IsArray)
        {
            var array = Array.CreateInstance(part, items.Count);
            for (var i = 0; i < items.Count; i++) array.SetValue(items[i], i);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items) list.Add(item);
        return list;
    }

    /// <summary>
    /// The parts were read as floats, so just their number can be wrong: [1, 2] does not fit a
    /// Vector3.
    /// </summary>
    private static object? Vector(Type type, List<object?> items, object? old, Place place, long at, string field)
    {
        if (type == typeof(Vector2) && items is [float u, float v]) return new Vector2(u, v);
        if (type == typeof(Vector3) && items is [float x, float y, float z]) return new Vector3(x, y, z);
        place.Complain(at, field, $"there should be {(type == typeof(Vector2) ? 2 : 3)} numbers");
        return old;
    }

    private static object? Object(ref Utf8JsonReader reader, Type type, object? old, Place place, string field)
    {
        var at = reader.TokenStartIndex;
        var canBeMade = type.IsValueType || type.GetConstructor([]) != null;
        if (type.IsPrimitive || type.IsEnum || type.IsArray || type == typeof(string) || !canBeMade)
        {
            reader.Skip();
            place.Complain(at, field, "there should be no object");
            return old;
        }
        // An object that is there is filled further, so fields that the text does not name keep
        // their values. A struct arrives as a boxed copy, which the caller's SetValue puts back.
        var made = old ?? Activator.CreateInstance(type)!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var name = reader.GetString()!;
            var nameAt = reader.TokenStartIndex;
            reader.Read();
            var path = field == "" ? name : $"{field}.{name}";
            // Fields go before properties, and upper or lower case does not matter. A readonly
            // field counts as unknown.
            if (type.GetField(name, Members) is { IsInitOnly: false } member)
            {
                member.SetValue(made, Value(ref reader, member.FieldType, member.GetValue(made), place, path));
            }
            else if (type.GetProperty(name, Members) is { CanWrite: true } property)
            {
                property.SetValue(made, Value(ref reader, property.PropertyType, property.GetValue(made), place, path));
            }
            else
            {
                // Moves past the whole value, nested ones too; otherwise its inner names would be
                // taken for fields of this object.
                reader.Skip();
                place.Complain(nameAt, path, "there is no such field");
            }
        }
        return made;
    }
}
