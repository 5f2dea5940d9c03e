/*
 * Base for the behaviour of a screen, with a link to its transitioner and helpers that copy a
 * screen from a template.
 */
namespace TransitionFramework;

/// <summary>What a screen does, beside how it comes and goes.</summary>
public abstract class ScreenController : Component
{
    [Stored] public ScreenTransitioner? screenTransitioner;

    public ScreenTransitioner? ScreenTransitioner { get => screenTransitioner; set => screenTransitioner = value; }

    /// <summary>
    /// Gives null when the path yields no template or the template has no ScreenController on it.
    /// </summary>
    public static ScreenController? LoadAndInstantiateScreen(string resourcePath, Thing parent) =>
        Templates.Get(resourcePath)?.Get<ScreenController>() is { } template ? InstantiateScreen(template, parent) : null;

    public static ScreenController InstantiateScreen(ScreenController template, Thing parent) =>
        Templates.Make(template.Thing, under: parent).Get<ScreenController>()!;
}
