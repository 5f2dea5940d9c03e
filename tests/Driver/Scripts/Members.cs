/*
 * Follows a dotted path through the game's objects by reflection, ignoring case. Start resolves
 * the type and the object to begin with, and Step moves on by one name at a time. Read goes
 * through the whole path; Write stops before the last name and sets that member from text. Find
 * and FindIn do the lookup for both, and paths or values that do not fit end in a ScriptException.
 */
using System.Globalization;
using System.Reflection;

namespace SharkTide.Driver;

/// <summary>
/// Reads and writes any field or property of the game by its path, such as "GameLogic.GameTime" or "Player.m_growth".
/// A component is the oldest one in the scene. What it keeps in an object of its own is found like its other members.
/// </summary>
public static class Members
{
    /// <summary>
    /// DeclaredOnly fits FindIn, which climbs the base types itself. That way it also reaches
    /// private members of base classes, which reflection leaves out when asked about a derived
    /// type.
    /// </summary>
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    // Where two types share a name, the one of the rules is meant.
    private static readonly Assembly[] assemblies = [typeof(Deza).Assembly, .. Desktop.Assembling.Pieces, typeof(Thing).Assembly];
    /// <summary>
    /// Also remembers names that matched nothing, as null, so a wrong name costs only one search.
    /// </summary>
    private static readonly Dictionary<string, Type?> types = new(StringComparer.OrdinalIgnoreCase);

    public static object? Read(string path)
    {
        var (owner, type, rest) = Start(path);
        foreach (var name in rest) (owner, type) = Step(owner, type, name);
        return owner;
    }

    public static void Write(string path, string text)
    {
        var (owner, type, rest) = Start(path);
        // The last name is left out because it must be set, not read.
        foreach (var name in rest[..^1]) (owner, type) = Step(owner, type, name);
        var member = Find(ref owner, ref type, rest[^1], toWrite: true);
        if (member is PropertyInfo { CanWrite: true } property) property.SetValue(owner, Parse(text, property.PropertyType));
        else if (member is FieldInfo { IsInitOnly: false } field) field.SetValue(owner, Parse(text, field.FieldType));
        else throw new ScriptException($"'{rest[^1]}' cannot be set");
    }

    private static (object? owner, Type type, string[] rest) Start(string path)
    {
        var parts = path.Split('.');
        if (parts.Length < 2 || TypeNamed(parts[0]) is not { } type)
        {
            throw new ScriptException($"there is no '{path}'; names are {string.Join(' ', Values.Names)}, or Type.member");
        }
        var isComponent = typeof(Component).IsAssignableFrom(type);
        // Looked up here only to learn whether it is static. It stays in the rest of the path, and
        // Step or Find looks it up again.
        var first = FindIn(type, parts[1]);
        // A component may pass without such a member, since Find can still discover it in an
        // object the component keeps.
        if (first == null && !isComponent) throw new ScriptException($"{type.Name} has no '{parts[1]}'");
        var isStatic = first is FieldInfo { IsStatic: true } || first is PropertyInfo p && (p.GetMethod ?? p.SetMethod)!.IsStatic;
        // Static members need no owner. For the others the scene is searched, inactive things
        // included, and IsInstanceOfType lets a subclass match too.
        object? owner = isStatic || !isComponent ? null
            : World.FindAll<Component>(withInactive: true).Find(c => type.IsInstanceOfType(c));
        // Also reached for an instance member of a type that is no component, as there is no way
        // to find its object.
        if (!isStatic && owner == null) throw new ScriptException($"there is no {type.Name} in the scene");
        return (owner, type, parts[1..]);
    }

    private static (object? owner, Type type) Step(object? owner, Type type, string name)
    {
        var value = Find(ref owner, ref type, name) switch
        {
            FieldInfo field => field.GetValue(owner),
            PropertyInfo { CanRead: true } property => property.GetValue(owner),
            _ => throw new ScriptException($"'{name}' cannot be read"),
        };
        // Goes on with the type of the value itself, not the declared one, so members of a
        // subclass can be reached. After a null the type is plain object, where a further name
        // finds nothing.
        return (value, value?.GetType() ?? typeof(object));
    }

    /// <summary>
    /// When the member belongs to a kept object, owner and type are changed to that object, so the
    /// caller reads or writes the right one.
    /// </summary>
    private static MemberInfo Find(ref object? owner, ref Type type, string name, bool toWrite = false)
    {
        var own = FindIn(type, name);
        // For writing, a read-only property does not end the search: a kept object may have a
        // member of the same name that can be set.
        if (own != null && !(toWrite && own is PropertyInfo { CanWrite: false })) return own;
        foreach (var field in StateHash.OwnObjects(type))
        {
            if (FindIn(field.FieldType, name) is not { } kept) continue;
            (owner, type) = (field.GetValue(owner), field.FieldType);
            return kept;
        }
        // Falls back on the read-only property passed over above, and Write then reports that it
        // cannot be set.
        return own ?? throw new ScriptException($"{type.Name} has no '{name}'");
    }

    private static MemberInfo? FindIn(Type type, string name)
    {
        // Starts at the type itself, so a member that hides one of a base class is found first.
        for (var t = type; t != null; t = t.BaseType)
        {
            foreach (var member in t.GetMembers(Any))
            {
                if (member is (FieldInfo or PropertyInfo)
                    && string.Equals(member.Name, name, StringComparison.OrdinalIgnoreCase)) return member;
            }
        }
        return null;
    }

    private static Type? TypeNamed(string name)
    {
        if (types.TryGetValue(name, out var known)) return known;
        foreach (var assembly in assemblies)
            foreach (var type in assembly.GetTypes())
            {
                if (string.Equals(type.Name, name, StringComparison.OrdinalIgnoreCase)) return types[name] = type;
            }
        return types[name] = null;
    }

    private static object Parse(string text, Type type)
    {
        // Takes three numbers parted by commas, such as "10,-5,0".
        if (type == typeof(Vector3) && text.Split(',') is [var x, var y, var z])
        {
            return new Vector3((float)Parse(x, typeof(float))!, (float)Parse(y, typeof(float))!, (float)Parse(z, typeof(float))!);
        }
        // ChangeType cannot convert to a nullable type, so the type inside is used.
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Failed conversions become a ScriptException that names the text and the wanted type.
        try
        {
            return type.IsEnum ? Enum.Parse(type, text, ignoreCase: true)
                : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException or ArgumentException)
        {
            throw new ScriptException($"'{text}' is no {type.Name}");
        }
    }
}
