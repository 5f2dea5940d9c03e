using System.Reflection;
using System.Threading;

namespace SharkTide.Engine;

/// <summary>
/// Those who play the outside. Each is one instance of a plain class, made when it is first needed and forgotten by a fresh
/// start; the game finds it only by the names in its <see cref="PluginAttribute"/> or <see cref="ServesAttribute"/>.
/// </summary>
public static class Parties
{
    private static readonly Lock gate = new();
    private static readonly Dictionary<string, List<Type>> plugins = [];
    private static readonly Dictionary<string, Type> servers = [];
    private static readonly Dictionary<Type, object> living = [];

    /// <summary>The settings that name a host, each of which has a counterpart.</summary>
    internal static Dictionary<string, Type>.KeyCollection Hosts => servers.Keys;

    public static T Get<T>() where T : class, new() => (T)Get(typeof(T));

    public static object Get(Type type)
    {
        lock (gate) return living.TryGetValue(type, out var party) ? party : living[type] = Activator.CreateInstance(type)!;
    }

    internal static bool IsHost(string setting) => servers.ContainsKey(setting);

    /// <summary>Its service knows only plain HTTP, and hears nothing that others may not.</summary>
    internal static bool TakesPlainHttp(string setting) => servers[setting].GetCustomAttribute<ServesAttribute>()!.TakesPlainHttp;

    internal static Server ServerOf(string setting) => (Server)Get(servers[setting]);

    internal static object[] Playing(string plugin) => plugins.TryGetValue(plugin, out var types) ? [.. types.ConvertAll(Get)] : [];

    internal static void Discover(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            foreach (var mark in type.GetCustomAttributes<PluginAttribute>())
            {
                plugins.TryAdd(mark.Name, []);
                plugins[mark.Name].Add(type);
            }
            foreach (var setting in type.GetCustomAttribute<ServesAttribute>()?.Settings ?? []) servers.Add(setting, type);
        }
    }

    internal static void Reset()
    {
        lock (gate)
        {
            foreach (var party in living.Values) (party as IDisposable)?.Dispose();
            living.Clear();
        }
    }
}

/// <summary>The public methods of this class answer the calls to a plug-in. Several classes may share one name.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class PluginAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>This <see cref="Server"/> stands in for the hosts of these settings, as long as they are empty.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ServesAttribute(params string[] settings) : Attribute
{
    public string[] Settings { get; } = settings;

    /// <summary>The hosts may be asked without HTTPS: nothing about the player is sent there.</summary>
    public bool TakesPlainHttp { get; init; }
}
