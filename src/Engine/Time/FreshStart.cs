using System.Reflection;
using System.Reflection.Emit;

namespace SharkTide.Engine;

/// <summary>
/// Puts static fields back to what they were when the program started. Game code keeps its changing state in plain
/// static fields; static readonly ones hold only tables that never change, and keep them, as do those marked as a cache.
/// </summary>
public static class FreshStart
{
    private const BindingFlags Statics =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly List<Assembly> assemblies = [];
    private static readonly List<Action> restarts = [];
    private static readonly List<Action> actions = [];
    private static int prepared;

    /// <summary>The types of this assembly take part.</summary>
    public static void Include(Assembly assembly) { if (!assemblies.Contains(assembly)) assemblies.Add(assembly); }

    /// <summary>For generic types, whose statics cannot be listed: runs once, at the next fresh start.</summary>
    public static void Once(Action forget) => actions.Add(forget);

    internal static void Run()
    {
        // Those that run may register again for the next time.
        var due = actions.ToArray();
        actions.Clear();
        foreach (var forget in due) forget();
        for (; prepared < assemblies.Count; prepared++)
        {
            foreach (var type in assemblies[prepared].GetTypes()) if (Restart(type) is { } restart) restarts.Add(restart);
        }
        foreach (var restart in restarts) restart();
    }

    /// <summary>
    /// A method that clears the changing statics of a type and runs its initialisers again. Compiled code has taken the
    /// readonly ones for constants, so these get their first values back afterwards.
    /// </summary>
    private static Action? Restart(Type type)
    {
        if (type.ContainsGenericParameters || type.IsEnum) return null;
        var changing = new List<FieldInfo>();
        var constant = new List<FieldInfo>();
        foreach (var field in type.GetFields(Statics))
        {
            var isOwn = field.Name[0] != '<' || field.Name.EndsWith("k__BackingField", StringComparison.Ordinal);
            if (field.IsLiteral || !isOwn) continue;
            (field.IsInitOnly || field.IsDefined(typeof(CacheAttribute)) ? constant : changing).Add(field);
        }
        if (changing.Count == 0) return null;

        var method = new DynamicMethod("Restart" + type.Name, null, null, type.Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var field in constant)
        {
            code.DeclareLocal(field.FieldType);
            code.Emit(OpCodes.Ldsfld, field);
            code.Emit(OpCodes.Stloc, constant.IndexOf(field));
        }
        foreach (var field in changing)
        {
            code.Emit(OpCodes.Ldsflda, field);
            code.Emit(OpCodes.Initobj, field.FieldType);
        }
        if (type.TypeInitializer is { } start)
        {
            code.Emit(OpCodes.Ldc_I8, start.MethodHandle.GetFunctionPointer());
            code.Emit(OpCodes.Conv_I);
            code.EmitCalli(OpCodes.Calli, CallingConventions.Standard, typeof(void), null, null);
        }
        foreach (var field in constant)
        {
            code.Emit(OpCodes.Ldloc, constant.IndexOf(field));
            code.Emit(OpCodes.Stsfld, field);
        }
        code.Emit(OpCodes.Ret);
        var restart = method.CreateDelegate<Action>();
        return () =>
        {
            try { restart(); }
            catch (Exception e) { Log.Error($"The statics of {type} cannot begin anew: {e.InnerException ?? e}"); }
        };
    }
}
