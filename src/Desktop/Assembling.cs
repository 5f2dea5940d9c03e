using System.Globalization;
using System.Reflection;

namespace SharkTide.Desktop;

/// <summary>Puts the pieces of the game together, for the program and for whoever plays it without one.</summary>
public static class Assembling
{
    /// <summary>Where the game begins.</summary>
    public const string FirstScene = "Splash";

    /// <summary>All that stands on the engine; the outside first, because the game may ask it at any time.</summary>
    public static IEnumerable<Assembly> Pieces =>
        Array.ConvertAll(["SharkTide.Outside", "SharkTide.Game", "SharkTide.Content", "SharkTide.Shows"], Assembly.Load);

    /// <summary>Makes the game's scenes, templates and statics known to the engine. A second call changes nothing.</summary>
    public static void Start()
    {
        var chinese = CultureInfo.GetCultureInfo("zh-CN");
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = chinese;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = chinese;
        foreach (var assembly in Pieces)
        {
            FreshStart.Include(assembly);
            Builders.Discover(assembly);
        }
    }
}
