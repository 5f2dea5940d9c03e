using System.Reflection;

namespace SharkTide.Engine;

/// <summary>Calls methods by name, for events that a clip or another object raises without knowing its receivers.</summary>
internal static class Messages
{
    public static void Tell(Thing thing, string method, object? argument)
    {
        for (var i = 0; i < thing.components.Count; i++) Tell(thing.components[i], method, argument);
    }

    /// <summary>False when the component has no such method.</summary>
    public static bool Tell(Component component, string method, object? argument)
    {
        if (!component.Alive()) return true;
        if (component.kind!.Method(method) is not { } target) return false;
        try
        {
            target.Invoke(component, target.GetParameters().Length == 0 ? null : [argument]);
        }
        catch (TargetInvocationException e) { Log.Exception(e.InnerException!, component); }
        catch (ArgumentException e) { Log.Exception(e, component); }
        return true;
    }
}
