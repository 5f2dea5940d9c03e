using System.Collections.Concurrent;
using System.Linq;
using System.Reflection;

namespace SharkTide.Engine;

/// <summary>
/// A plug-in, or an object that one handed out. A call finds its method by name and by the exact kinds of its arguments;
/// what the method throws reaches the caller.
/// </summary>
public sealed class Plugin
{
    private const BindingFlags Open = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static;

    private static readonly ConcurrentDictionary<(Type, string), (MethodInfo Method, Type[] Takes)[]> methods = new();

    private readonly object[] players;

    internal Plugin(string name, object[] players) => (Name, this.players) = (name, players);

    public string Name { get; }

    public void Call(string method, params object?[] arguments) => Invoke(method, arguments);

    /// <summary>Ask for a <see cref="Plugin"/> to get an object on which further calls can be made.</summary>
    public T Call<T>(string method, params object?[] arguments) => As<T>(Invoke(method, arguments));

    /// <summary>For finalisers, which run at any time on a thread of their own: no listener hears of it.</summary>
    public void CallUnheard(string method, params object?[] arguments) => Dispatch(method, arguments);

    /// <summary>Reads what the counterpart has as a property.</summary>
    public T Field<T>(string name) => As<T>(Invoke("get_" + name, []));

    public void SetField(string name, object? value) => Invoke("set_" + name, [value]);

    private T As<T>(object? result) =>
        typeof(T) == typeof(Plugin) && result is not (null or Plugin) ? (T)(object)new Plugin(Name, [result]) : (T)result!;

    private object? Invoke(string name, object?[] arguments)
    {
        Plugins.Tell(new PluginCall(Name, name, arguments));
        return Dispatch(name, arguments);
    }

    private object? Dispatch(string name, object?[] arguments)
    {
        foreach (var player in players)
        {
            foreach (var (method, takes) in methods.GetOrAdd((player.GetType(), name), Named))
            {
                if (Fit(takes, arguments)) return method.Invoke(player, BindingFlags.DoNotWrapExceptions, null, arguments, null);
            }
        }
        var kinds = string.Join(", ", arguments.Select(static argument => argument?.GetType().Name ?? "null"));
        throw new MissingMethodException($"The plug-in '{Name}' has no method {name}({kinds})");
    }

    private static (MethodInfo, Type[])[] Named((Type Type, string Name) wanted) =>
    [
        .. wanted.Type.GetMethods(Open).Where(method => method.Name == wanted.Name)
            .Select(static method => (method, Array.ConvertAll(method.GetParameters(), static taken => taken.ParameterType))),
    ];

    private static bool Fit(Type[] takes, object?[] arguments)
    {
        if (takes.Length != arguments.Length) return false;
        for (var i = 0; i < takes.Length; i++)
        {
            if (arguments[i] == null ? takes[i].IsValueType : !takes[i].IsInstanceOfType(arguments[i])) return false;
        }
        return true;
    }
}
