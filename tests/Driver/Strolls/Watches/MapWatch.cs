using System.Linq;

namespace SharkTide.Driver;

/// <summary>The map leaves the run's display as it found it.</summary>
public sealed class MapWatch : Watch
{
    private string before = "";
    private AreaTransitionManager.Area area;
    private bool wasOpen;

    private static AreaTransitionManager.Area Area => AreaTransitionManager.Instance!.currentArea;

    public override void Look()
    {
        if (GameCommands.State != "InGame" || UIHudManager.Instance is not { } hud)
        {
            // The next run may have other buttons.
            (before, wasOpen) = ("", false);
            return;
        }
        if (!hud.IsMapOpened)
        {
            var now = string.Join(' ', hud.Thing.GetAllBelow<Button>().Select(static button => button.Thing.Name));
            if (wasOpen)
            {
                Count("maps closed");
                // Whoever is quick opens it before the run has any, or in the moment in which he comes out of a cave.
                if (before != "" && area == Area && now != before)
                    Complain($"The map has changed the buttons of the run\nthere were {before}, there are {now}");
            }
            (before, area) = (now, Area);
        }
        wasOpen = hud.IsMapOpened;
    }
}
