/*
 * Made from a template under a given parent, then filled from a shark's progress by
 * refreshAttributes.
 */
namespace QZM;

/// <summary>The levels of a shark's bite, speed and boost at a glance.</summary>
public sealed class EvolveAttributes : Component
{
    private const string Template = "prefabs/EvolveAttributes";

    [Stored] public QZMEvolveAttribute? bite, speed, boost;

    /// <summary>
    /// Gives null when the template is missing or lacks this component, so callers must check.
    /// </summary>
    public static EvolveAttributes? createOn(Thing parent) =>
        Templates.Get(Template) is { } template ? Templates.Make(template, under: parent).Get<EvolveAttributes>() : null;

    public void refreshAttributes(SharkStats.SharkProgress progress)
    {
        // Each of the three views may be absent; the others are still filled.
        if (bite.Alive()) bite.setProgress(progress.biteLevel);
        if (speed.Alive()) speed.setProgress(progress.speedLevel);
        if (boost.Alive()) boost.setProgress(progress.boostLevel);
    }
}
