using System.Reflection;

namespace SharkTide.Engine;

/// <summary>
/// Puts static fields back to what they were when the program started. Game code keeps its changing state in plain
/// static fields; static readonly ones hold only tables that never change.
/// </summary>
public static class FreshStart
{
    private static readonly List<Assembly> assemblies = [];
    private static readonly List<Action> actions = [];

    /// <summary>The types of this assembly take part.</summary>
    public static void Cover(Assembly assembly) { if (!assemblies.Contains(assembly)) assemblies.Add(assembly); }

    /// <summary>For generic types, whose statics cannot be listed: runs once, at the next fresh start.</summary>
    public static void Once(Action forget) => actions.Add(forget);

    internal static unsafe void Run()
    {
        foreach (var forget in actions.ToArray()) forget();
        actions.Clear();
        foreach (var type in assemblies.SelectTypes())
        {
            if (type.ContainsGenericParameters || type.IsEnum) continue;
            var any = false;
            foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (field.IsLiteral || field.IsInitOnly || field.Name.StartsWith('<') && !field.Name.EndsWith("k__BackingField")) continue;
                field.SetValue(null, null);
                any = true;
            }
            if (any && type.TypeInitializer is { } start) ((delegate*<void>)start.MethodHandle.GetFunctionPointer())();
        }
    }

    private static IEnumerable<Type> SelectTypes(this List<Assembly> list)
    {
        foreach (var assembly in list) foreach (var type in assembly.GetTypes()) yield return type;
    }
}
