using System.Linq.Expressions;
using System.Reflection;

namespace SharkTide.Engine;

/// <summary>Copies objects. For each component type a plan is compiled once: how to make one, and which fields to carry over.</summary>
internal static class Copying
{
    private delegate void Carry(object from, object to, Dictionary<Living, Living> copies);

    private sealed record Plan(Func<object> Make, Carry Carry);

    private static readonly Dictionary<Type, Plan> plans = new();
    [ThreadStatic] private static Dictionary<Living, Living>? spare;
    [ThreadStatic] private static Dictionary<object, object>? closures;

    public static Thing Copy(Thing original, Vector3? at, Quaternion? turned, Thing? under)
    {
        Thing? copy = null;
        World.Build(() =>
        {
            var copies = spare ?? new Dictionary<Living, Living>(32, ReferenceEqualityComparer.Instance);
            spare = null;
            closures ??= new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
            copy = CopyTree(original, under, copies, original.Name + "(Clone)");
            foreach (var (from, to) in copies)
            {
                if (from is Component) PlanFor(from.GetType()).Carry(from, to, copies);
            }
            copies.Clear();
            closures.Clear();
            spare = copies;
            copy.area?.ParentChanged(keepWorldPose: false);
            if (at is { } position) copy.Position = position;
            if (turned is { } rotation) copy.Rotation = rotation;
        });
        return copy!;
    }

    private static Thing CopyTree(Thing from, Thing? parent, Dictionary<Living, Living> copies, string name)
    {
        var to = new Thing(name, parent)
        {
            Tag = from.Tag, Layer = from.Layer,
            LocalPosition = from.LocalPosition, LocalRotation = from.LocalRotation, LocalScale = from.LocalScale,
        };
        to.isOn = from.isOn;
        copies[from] = to;
        foreach (var component in from.components)
        {
            copies[component] = to.Attach((Component)PlanFor(component.GetType()).Make());
        }
        foreach (var child in from.children) CopyTree(child, to, copies, child.Name);
        return to;
    }

    private static Plan PlanFor(Type type)
    {
        if (plans.TryGetValue(type, out var plan)) return plan;
        var make = Expression.Lambda<Func<object>>(Expression.New(type)).Compile();
        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var copies = Expression.Parameter(typeof(Dictionary<Living, Living>));
        var body = new List<Expression>();
        var isRecord = type.IsDefined(typeof(RecordAttribute), true) || IsClosure(type);
        for (var t = type; t != null && t != typeof(Living) && t != typeof(object); t = t.BaseType)
        {
            foreach (var field in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (!isRecord && !field.IsDefined(typeof(StoredAttribute)) || field.IsInitOnly) continue;
                Expression value = Expression.Field(Expression.Convert(from, t), field);
                if (!IsShared(field.FieldType))
                {
                    value = Expression.Convert(Expression.Call(
                        typeof(Copying).GetMethod(nameof(CopyValue), BindingFlags.Static | BindingFlags.NonPublic)!,
                        Expression.Convert(value, typeof(object)), copies), field.FieldType);
                }
                body.Add(Expression.Assign(Expression.Field(Expression.Convert(to, t), field), value));
            }
        }
        body.Add(Expression.Empty());
        plan = new Plan(make, Expression.Lambda<Carry>(Expression.Block(body), from, to, copies).Compile());
        return plans[type] = plan;
    }

    /// <summary>Values, texts and assets are the same in the copy; lists, records and inner references are not.</summary>
    private static bool IsShared(Type type) =>
        type.IsValueType && !typeof(IList).IsAssignableFrom(type) || type == typeof(string)
        || !type.IsArray && !typeof(IList).IsAssignableFrom(type) && !typeof(Living).IsAssignableFrom(type)
            && !typeof(Delegate).IsAssignableFrom(type) && !type.IsInterface && type != typeof(object)
            && !type.IsDefined(typeof(RecordAttribute), true) && !IsClosure(type);

    private static object? CopyValue(object? value, Dictionary<Living, Living> copies)
    {
        switch (value)
        {
            case null:
                return null;
            case Living living:
                return copies.GetValueOrDefault(living, living);
            case Delegate handler:
                return CopyHandler(handler, copies);
            case Array array:
                var copy = (Array)array.Clone();
                if (!IsShared(array.GetType().GetElementType()!))
                {
                    for (var i = 0; i < copy.Length; i++) copy.SetValue(CopyValue(copy.GetValue(i), copies), i);
                }
                return copy;
            case IList list:
                var made = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list) made.Add(item is ValueType or string ? item : CopyValue(item, copies));
                return made;
        }
        var type = value.GetType();
        if (!type.IsDefined(typeof(RecordAttribute), true) && !IsClosure(type)) return value;
        if (IsClosure(type) && closures!.TryGetValue(value, out var known)) return known;
        var plan = PlanFor(type);
        var record = plan.Make();
        if (IsClosure(type)) closures![value] = record;
        plan.Carry(value, record, copies);
        return record;
    }

    /// <summary>Listeners move over to the copy's own parts, also those that a lambda has caught.</summary>
    private static Delegate CopyHandler(Delegate handler, Dictionary<Living, Living> copies)
    {
        if (!handler.HasSingleTarget)
        {
            var all = handler.GetInvocationList();
            for (var i = 0; i < all.Length; i++) all[i] = CopyHandler(all[i], copies);
            return Delegate.Combine(all)!;
        }
        if (handler.Target is not { } target) return handler;
        var other = target is Living || IsClosure(target.GetType()) ? CopyValue(target, copies) : target;
        return other == target ? handler : Delegate.CreateDelegate(handler.GetType(), other, handler.Method);
    }

    /// <summary>The object in which the compiler keeps what a lambda uses of the method around it.</summary>
    private static bool IsClosure(Type type) => type.Name.StartsWith("<>c__DisplayClass", StringComparison.Ordinal);
}
