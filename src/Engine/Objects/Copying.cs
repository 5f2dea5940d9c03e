/*
 * Clones a tree of things in two passes inside one World build. CopyTree first makes every thing
 * and component and maps each original to its copy; CarryAll then fills the stored fields, so a
 * reference to a part that comes later in the tree already finds its copy. PlanFor compiles the
 * field assignments per component type, and fields that cannot simply be assigned go through
 * CopyValue. The caches are plain static dictionaries without a lock, so copies must not run on
 * several threads at once.
 */
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace SharkTide.Engine;

/// <summary>
/// Copies objects. For each component type a plan is compiled once: which stored fields to carry over.
/// Values, texts and assets are the same in the copy; lists, records and references into the copied tree are its own.
/// </summary>
internal static class Copying
{
    private delegate void Carry(object from, object to, Dictionary<object, object> copies);

    /// <summary>Whoever makes a copy often adds a few components to it.</summary>
    private const int RoomForMore = 3;

    private const BindingFlags Instance =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, Carry> plans = new();
    private static readonly Dictionary<Type, FieldInfo[]> ownFields = new();
    private static readonly Dictionary<Type, bool> shared = new();
    private static readonly Func<object, object> shallow = typeof(object)
        .GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!.CreateDelegate<Func<object, object>>();
    /// <summary>
    /// The emptied map of the last finished copy, kept to save an allocation. Copy takes it out
    /// while it works, so a copy begun inside another makes its own, and a half-filled map is
    /// dropped after an exception.
    /// </summary>
    private static Dictionary<object, object>? spare;

    public static Thing Copy(Thing original, string name, Vector3? at, Quaternion? turned, Thing? under)
    {
        // Compared by reference: two records with equal contents must still get two copies.
        var copies = spare ?? new Dictionary<object, object>(64, ReferenceEqualityComparer.Instance);
        spare = null;
        World.BeginBuild();
        try
        {
            var copy = CopyTree(original, under, copies, name);
            CarryAll(original, copies);
            copies.Clear();
            spare = copies;
            // A position or rotation passed in is set after this and so has the last word.
            copy.area?.ParentChanged(keepWorldPose: false);
            if (at is { } position) copy.Position = position;
            if (turned is { } rotation) copy.Rotation = rotation;
            return copy;
        }
        finally { World.EndBuild(); }
    }

    /// <summary>
    /// Compiles the plans of a whole tree in advance, so that its first copy does not pay for that.
    /// A readonly stored field also throws here already.
    /// </summary>
    public static void Prepare(Thing original)
    {
        foreach (var component in original.components) PlanFor(component.GetType());
        foreach (var child in original.children) Prepare(child);
    }

    private static Thing CopyTree(Thing from, Thing? parent, Dictionary<object, object> copies, string name)
    {
        var to = new Thing(name, parent, from);
        copies[from] = to;
        to.components.Capacity = from.components.Count + (from.parent == null ? RoomForMore : 0);
        to.children.Capacity = from.children.Count;
        foreach (var component in from.components)
        {
            // A private parameterless constructor will do; a component type with none at all
            // throws.
            copies[component] = to.Attach((Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!);
        }
        foreach (var child in from.children) CopyTree(child, to, copies, child.Name);
        return to;
    }

    /// <summary>
    /// Needs the finished map from CopyTree: a component missing there makes the lookup throw.
    /// </summary>
    private static void CarryAll(Thing from, Dictionary<object, object> copies)
    {
        foreach (var component in from.components) PlanFor(component.GetType())(component, copies[component], copies);
        foreach (var child in from.children) CarryAll(child, copies);
    }

    /// <summary>
    /// Walks up the base types one at a time, because private fields show only on the type that
    /// declares them, and stops before Living, so the copy keeps its own Id. Fields are assigned
    /// directly: carrying isOn over does not run the setter of On.
    /// </summary>
    private static Carry PlanFor(Type type)
    {
        if (plans.TryGetValue(type, out var plan)) return plan;
        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var copies = Expression.Parameter(typeof(Dictionary<object, object>));
        var body = new List<Expression>();
        for (var t = type; t != null && t != typeof(Living); t = t.BaseType)
        {
            foreach (var field in t.GetFields(Instance))
            {
                if (!field.IsDefined(typeof(StoredAttribute))) continue;
                if (field.IsInitOnly) throw new InvalidOperationException($"{t.Name}.{field.Name} is stored and readonly");
                Expression value = Expression.Field(Expression.Convert(from, t), field);
                if (!IsShared(field.FieldType)) value = Copied(value, copies, field.FieldType);
                body.Add(Expression.Assign(Expression.Field(Expression.Convert(to, t), field), value));
            }
        }
        body.Add(Expression.Empty());
        return plans[type] = Expression.Lambda<Carry>(Expression.Block(body), from, to, copies).Compile();
    }

    private static Expression Copied(Expression value, Expression copies, Type type) => Expression.Convert(
        Expression.Call(typeof(Copying).GetMethod(nameof(CopyValue), BindingFlags.Static | BindingFlags.NonPublic)!,
            Expression.Convert(value, typeof(object)), copies), type);

    /// <summary>Whether a field of this type can simply be assigned.</summary>
    private static bool IsShared(Type type)
    {
        // Judges the declared type, since the plan is compiled before any value is seen. A struct
        // is shared when all its fields are, as Colour is with its four floats. An unsealed class
        // is not, because the field may hold a derived type that is owned; CopyValue then decides
        // by the actual type.
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || typeof(Type).IsAssignableFrom(type)) return true;
        if (shared.TryGetValue(type, out var known)) return known;
        if (type.IsValueType) return shared[type] = Array.TrueForAll(FieldsOf(type), static f => IsShared(f.FieldType));
        return shared[type] = type.IsSealed && !IsOwned(type) && !type.IsArray
            && !typeof(Living).IsAssignableFrom(type) && !typeof(Delegate).IsAssignableFrom(type);
    }

    /// <summary>Records, lists, and what a handler has captured belong to one object alone.</summary>
    private static bool IsOwned(Type type) => type.IsDefined(typeof(RecordAttribute), true)
        || type.Namespace == "System.Collections.Generic"
        || type.IsNestedPrivate && type.IsDefined(typeof(CompilerGeneratedAttribute))
            && type.Name.Contains("DisplayClass", StringComparison.Ordinal);

    private static object? CopyValue(object? value, Dictionary<object, object> copies)
    {
        if (value == null) return null;
        // Asked first, so that references into the tree turn to the copies and two fields holding
        // one list still share one list afterwards.
        if (copies.TryGetValue(value, out var known)) return known;
        switch (value)
        {
            // A Living that was not in the map lies outside the copied tree and stays the same
            // reference.
            case Living or string or Array { Length: 0 }: return value;
            case Delegate handler: return CopyHandler(handler, copies);
            case Array array: return CopyArray(array, copies);
            case IDictionary dictionary: return CopyDictionary(dictionary, copies);
        }
        var type = value.GetType();
        if (!IsOwned(type) && (!type.IsValueType || IsShared(type))) return value;
        // A set places its items by hash, and copied items may hash differently, so a copy made
        // field by field might not find them.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(HashSet<>))
        {
            throw new InvalidOperationException("A stored set is not copied: use a list");
        }
        var copy = shallow(value);
        // Noted before its fields are visited, so a record that leads back to itself meets this
        // copy instead of recursing for ever. A boxed struct has no identity to keep.
        if (!type.IsValueType) copies[value] = copy;
        foreach (var field in FieldsOf(type))
        {
            // Shared fields are already right from the shallow copy. A List<float> thus keeps its
            // count and gets its own inner array through CopyArray.
            if (!IsShared(field.FieldType)) field.SetValue(copy, CopyValue(field.GetValue(value), copies));
        }
        return copy;
    }

    /// <summary>
    /// Binds a handler to the copy of its target, so one that points at a component of the tree
    /// calls the new component. Static handlers and those with outside targets come back unchanged;
    /// combined ones are taken apart and treated singly.
    /// </summary>
    private static Delegate CopyHandler(Delegate handler, Dictionary<object, object> copies)
    {
        if (!handler.HasSingleTarget)
        {
            return Delegate.Combine(Array.ConvertAll(handler.GetInvocationList(), one => CopyHandler(one, copies)))!;
        }
        var target = CopyValue(handler.Target, copies);
        return target == handler.Target ? handler : Delegate.CreateDelegate(handler.GetType(), target, handler.Method);
    }

    private static Array CopyArray(Array array, Dictionary<object, object> copies)
    {
        var copy = (Array)array.Clone();
        if (array.Rank > 1 || IsShared(array.GetType().GetElementType()!)) return copy;
        for (var i = 0; i < copy.Length; i++) copy.SetValue(CopyValue(copy.GetValue(i), copies), i);
        return copy;
    }

    /// <summary>
    /// Built anew by adding, because copied keys may have other hash codes. The comparer comes
    /// along, so a dictionary that ignores case still does.
    /// </summary>
    private static IDictionary CopyDictionary(IDictionary from, Dictionary<object, object> copies)
    {
        var type = from.GetType();
        var comparer = type.GetProperty("Comparer")?.GetValue(from);
        var copy = (IDictionary)(comparer == null ? Activator.CreateInstance(type)! : Activator.CreateInstance(type, comparer)!);
        foreach (DictionaryEntry entry in from) copy.Add(CopyValue(entry.Key, copies)!, CopyValue(entry.Value, copies));
        return copy;
    }

    /// <summary>
    /// Takes in every instance field, marked as stored or not, private ones of base types included.
    /// </summary>
    private static FieldInfo[] FieldsOf(Type type)
    {
        if (ownFields.TryGetValue(type, out var known)) return known;
        var found = new List<FieldInfo>();
        for (var t = type; t != null && t != typeof(object); t = t.BaseType) found.AddRange(t.GetFields(Instance));
        return ownFields[type] = [.. found];
    }
}
