using System.Linq;
using System.Reflection;
using ZELK.Server;

namespace ZELKUsersLib;

/// <summary>
/// Records as JSON: their public fields by name, those of the base first. An absent text is written as the empty one, and a member
/// that is missing or of the wrong kind leaves its field as it was made.
/// </summary>
public static class RecordJson
{
    public static string Write(object? record) => record == null ? "" : Json.Write(ValuesOf(record));

    /// <summary>Null when the text is no JSON object.</summary>
    public static T? Read<T>(string? json) where T : class, new() => Json.ObjectIn(json) is { } values ? Read<T>(values) : null;

    public static T Read<T>(ValueMap values) where T : class, new() => (T)Fill(new T(), values);

    private static IEnumerable<FieldInfo> FieldsOf(Type? type) => type == null
        ? []
        : FieldsOf(type.BaseType).Concat(type.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly));

    private static ValueMap ValuesOf(object record)
    {
        var values = new ValueMap();
        foreach (var field in FieldsOf(record.GetType()))
        {
            var value = field.GetValue(record);
            values[field.Name] = field.FieldType == typeof(string) ? value ?? "" : value is null or ValueType ? value : ValuesOf(value);
        }
        return values;
    }

    private static object Fill(object record, ValueMap values)
    {
        foreach (var field in FieldsOf(record.GetType()))
        {
            if (ValueFor(field.FieldType, values.GetValueOrDefault(field.Name)) is { } value) field.SetValue(record, value);
        }
        return record;
    }

    private static object? ValueFor(Type type, object? member) => Type.GetTypeCode(type) switch
    {
        TypeCode.String => member as string,
        TypeCode.Int32 => Members.AsInt(member),
        TypeCode.Boolean => Members.AsFlag(member),
        _ => member is ValueMap inner ? Fill(Activator.CreateInstance(type)!, inner) : null,
    };
}
