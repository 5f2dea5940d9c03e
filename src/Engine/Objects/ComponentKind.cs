using System.Reflection;

namespace SharkTide.Engine;

/// <summary>What the engine knows about a component type: which hooks it really has, and when they run.</summary>
internal sealed class ComponentKind
{
    private static readonly Comparer<Component> byAge = Comparer<Component>.Create(static (a, b) => a.Id.CompareTo(b.Id));

    private static readonly System.Collections.Concurrent.ConcurrentDictionary<Type, ComponentKind> kinds = new();

    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public readonly Type Type;
    public readonly int Order;
    public readonly bool HasPhysicsStep, HasFrame, HasAfterFrame, HasFirstFrame, HasContacts, HasTriggers, WakesFirst;
    private readonly Dictionary<string, MethodInfo?> methods = new();

    /// <summary>All components of exactly this type, by age, those of templates among them.</summary>
    public readonly List<Component> Living = [];

    /// <summary>The world has seen one since it began.</summary>
    public bool IsKnown;

    public static ComponentKind Of(Type type) => kinds.GetOrAdd(type, static t => new ComponentKind(t));

    private ComponentKind(Type type)
    {
        Type = type;
        Order = type.GetCustomAttribute<FrameOrderAttribute>(true)?.Order ?? 0;
        WakesFirst = type.IsDefined(typeof(WakesFirstAttribute), true);
        HasFirstFrame = Overrides(nameof(Component.FirstFrame));
        HasPhysicsStep = Overrides(nameof(Component.PhysicsStep));
        HasFrame = Overrides(nameof(Component.Frame));
        HasAfterFrame = Overrides(nameof(Component.AfterFrame));
        HasContacts = Overrides(nameof(Component.ContactBegan)) || Overrides(nameof(Component.ContactStays));
        HasTriggers = Overrides(nameof(Component.TriggerEntered)) || Overrides(nameof(Component.TriggerStays))
            || Overrides(nameof(Component.TriggerLeft));
    }

    /// <summary>The method of that name with at most one argument, nearest to the type itself; null when there is none.</summary>
    public MethodInfo? Method(string name)
    {
        if (methods.TryGetValue(name, out var found)) return found;
        for (var t = Type; t != null && t != typeof(Component) && found == null; t = t.BaseType)
        {
            foreach (var method in t.GetMethods(Any | BindingFlags.DeclaredOnly))
            {
                if (method.Name == name && method.GetParameters().Length <= 1) { found = method; break; }
            }
        }
        return methods[name] = found;
    }

    private bool Overrides(string hook) => Type
        .GetMethod(hook, Any)!.DeclaringType != typeof(Component);

    /// <summary>The living stand in the order of their age, so even among thousands one is found at once.</summary>
    public void Forget(Component gone)
    {
        var at = Living.BinarySearch(gone, byAge);
        if (at >= 0 && Living[at] == gone) Living.RemoveAt(at);
    }
}
