using System.Linq;
using System.Reflection;

namespace SharkTide.Engine;

/// <summary>Finds what an assembly builds by the marks on its methods, so that nobody keeps a list of it.</summary>
public static class Builders
{
    private const BindingFlags Statics =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly HashSet<Assembly> known = [];

    /// <summary>Takes in the scenes, templates and parties of an assembly and lets it register the rest, once.</summary>
    public static void Discover(Assembly assembly)
    {
        if (!known.Add(assembly)) return;
        Parties.Discover(assembly);
        var methods = assembly.GetTypes().SelectMany(static type => type.GetMethods(Statics)).ToList();
        foreach (var method in methods)
        {
            foreach (var scene in method.GetCustomAttributes<SceneAttribute>())
            {
                Scenes.Register(scene.Name, scene.Order, method.CreateDelegate<Action>());
            }
            foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
            {
                Templates.Register(template.Path, method.CreateDelegate<Action<Thing>>());
            }
        }
        foreach (var method in methods)
        {
            if (method.IsDefined(typeof(RegistersAttribute))) method.CreateDelegate<Action>()();
        }
    }
}
