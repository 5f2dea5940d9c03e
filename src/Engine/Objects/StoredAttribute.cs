namespace SharkTide.Engine;

/// <summary>Marks a field that a template keeps and hands to its copies. For a property: [field: Stored].</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StoredAttribute : Attribute;

/// <summary>Marks a plain class that is copied by value, field by field, with the component that holds it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RecordAttribute : Attribute;

/// <summary>Per-frame and physics-step hooks of types with a lower number run earlier; 0 where nothing is said.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>When a scene starts, objects with such a component wake before all others.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WakesFirstAttribute : Attribute;

/// <summary>
/// Marks a static method (Thing root) that builds the template found under this path. The path ignores case.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>
/// Marks a static method without arguments that places objects of a scene. Several may serve one scene; they run by order.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SceneAttribute(string name, int order = 0) : Attribute
{
    public string Name { get; } = name;
    public int Order { get; } = order;
}

/// <summary>
/// Marks a static method without arguments that runs once at the program's start, to register what no mark can name:
/// templates made from a table, pictures, fonts, buttons.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RegistersAttribute : Attribute;

/// <summary>
/// Marks a stored reference that a template may leave unset, and says when it does. Every other one is required.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OptionalAttribute(string reason) : Attribute
{
    public string Reason { get; } = reason;
}

/// <summary>
/// Marks a value that rightly changes for good in play, or parts that are rightly switched on and off, and says why. What else a
/// template says about a body holds again once all that befell it is over.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class VariesAttribute(string reason) : Attribute
{
    public string Reason { get; } = reason;
}

/// <summary>Marks a component that no template or scene holds and nothing adds, and says why. Every other one is met somewhere.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class UnplacedAttribute(string reason) : Attribute
{
    public string Reason { get; } = reason;
}

/// <summary>
/// Marks a static field that a fresh start leaves as it is, because what it gathers is the same in every game: meshes,
/// pictures, parsed tables, what was registered at the program's start.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CacheAttribute : Attribute;
