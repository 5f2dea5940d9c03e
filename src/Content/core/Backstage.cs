using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.creatures;
using SharkTide.Content.economy;
using SharkTide.Content.spawning;

namespace SharkTide.Content.core;

/// <summary>
/// Templates and bodies are made when they are first asked for. What the first run and the shop will ask for is made here instead,
/// a little in each frame, while the splash still hides the menu.
/// </summary>
internal sealed class Backstage : Component
{
    /// <summary>The splash leaves about 140 frames.</summary>
    private const int PiecesInFrame = 2;

    private static readonly string[] screens = ["UIPrefabs/HUD/HUD_ingame", "UIPrefabs/Popups/Popup_ShowControlsOrCalibration"];

    protected override void FirstFrame()
    {
        // Without a window nobody waits for anything.
        if (!Window.IsOpen) return;
        StartRoutine(Work(static () => Creatures().Concat(screens).Concat(Accessories.Paths), Templates.Prepare));
        StartRoutine(Work(static () => Props.Names, static name => Bodies.PropMesh(name)));
    }

    private static IEnumerator Work(Func<IEnumerable<string>> list, Action<string> make)
    {
        while (!Deza._Instance.Alive() || Deza._FlowManager.State != FlowManager.EState.InFrontEnd) yield return null;
        yield return null;
        foreach (var names in list().Chunk(PiecesInFrame))
        {
            Array.ForEach(names, make);
            yield return null;
        }
    }

    private static IEnumerable<string> Creatures() => DataFile.RecordsBelow<SpawnRegion>("spawning")
        .SelectMany(static region => region.lives.Concat(region.floats).Concat(region.behind))
        .Concat(DataFile.RecordsBelow<SpawnRow>("spawning/places"))
        .Select(static life => life.creature).Distinct()
        .SelectMany(static name => (string[])[FishTemplates.Folder + name, SpawnPlaces.Folder + name]).Where(Templates.Exists);
}
