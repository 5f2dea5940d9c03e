/*
 * Walks an object and its children and reports required references that are null. FindUnset hands
 * each component to LookInto, which picks the stored fields; LookAt judges their values and goes
 * back to LookInto for records, so nested records are searched too. Gaps are keyed by field, not
 * by place: a field unset in three places gives one line with the first place and "(and 2 more)".
 */
using System.Reflection;

namespace SharkTide.Desktop.checking;

/// <summary>Finds the stored references of the game's components that a builder has left unset and that are not optional.</summary>
public static class StoredReferences
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void FindUnset(Thing thing, string place, Gaps gaps)
    {
        // Compares by identity, so that records with equal contents are each searched, while one
        // that refers back to itself ends the recursion.
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var component in thing.Components) LookInto(component, place, gaps, seen);
        foreach (var child in thing.Children) FindUnset(child, $"{place}/{child.Name}", gaps);
    }

    private static void LookInto(object owner, string place, Gaps gaps, HashSet<object> seen)
    {
        if (!seen.Add(owner)) return;
        // Reflection does not list a base type's private fields on the derived type, so each level
        // is asked in turn, up to the engine's own types.
        for (var type = owner.GetType(); type != null && type.Assembly != typeof(Thing).Assembly; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Declared))
            {
                // A record is stored as a whole; what it keeps to itself is its own state.
                var isStored = field.IsDefined(typeof(StoredAttribute)) || owner is not Component && field.IsPublic;
                if (isStored && IsReference(field.FieldType)) LookAt(field.GetValue(owner), field, place, gaps, seen);
            }
        }
    }

    /// <summary>
    /// Entries of a table or list are judged under the field that holds them: a null entry counts
    /// as that field unset, and an optional field excuses its null entries as well.
    /// </summary>
    private static void LookAt(object? value, FieldInfo field, string place, Gaps gaps, HashSet<object> seen)
    {
        switch (value)
        {
            case null when !field.IsDefined(typeof(OptionalAttribute)):
                gaps.Add($"reference {NameOf(field)}", $"is required, and unset in {place}");
                break;
            case IDictionary table:
                foreach (var entry in table.Values) LookAt(entry, field, place, gaps, seen);
                break;
            case IList list:
                foreach (var entry in list) LookAt(entry, field, place, gaps, seen);
                break;
            case not null when value.GetType().IsDefined(typeof(RecordAttribute), true):
                LookInto(value, place, gaps, seen);
                break;
        }
    }

    /// <summary>Texts and handlers are no references: nobody has to listen to an event.</summary>
    private static bool IsReference(Type type) => type.IsArray
        ? IsReference(type.GetElementType()!)
        : !type.IsValueType && type != typeof(string) && !type.IsSubclassOf(typeof(Delegate));

    private static string NameOf(FieldInfo field)
    {
        var type = field.DeclaringType!;
        // An auto-property's field is named like "<Reach>k__BackingField"; the cut from 1 to the
        // ">" at 6 leaves "Reach".
        var name = field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
        return $"{(type.DeclaringType is { } outer ? outer.Name + "." : "")}{type.Name}.{name}";
    }
}
