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
    /// <summary>The splash leaves about a hundred frames.</summary>
    private const int PiecesInFrame = 5;

    private static readonly string[] screens = ["UIPrefabs/HUD/HUD_ingame", "UIPrefabs/Popups/Popup_ShowControlsOrCalibration"];

    // Without a window nobody waits for anything.
    protected override void FirstFrame() { if (Window.IsOpen) StartRoutine(Work()); }

    private static IEnumerator Work()
    {
        while (!Deza._Instance.Alive() || Deza._FlowManager.State != FlowManager.EState.InFrontEnd) yield return null;
        foreach (var pieces in Pieces().Chunk(PiecesInFrame))
        {
            yield return null;
            foreach (var make in pieces) make();
        }
    }

    private static IEnumerable<Action> Pieces() =>
        Creatures().Concat(screens).Concat(Accessories.Paths).Select(static path => (Action)(() => Templates.Prepare(path)))
            .Concat(Props.Names.Select(static name => (Action)(() => Bodies.PropMesh(name))));

    private static IEnumerable<string> Creatures() => DataFile.RecordsBelow<SpawnRegion>("spawning")
        .SelectMany(static region => region.lives.Concat(region.floats).Concat(region.behind))
        .Concat(DataFile.RecordsBelow<SpawnRow>("spawning/places"))
        .Select(static life => life.creature).Distinct()
        .SelectMany(static name => (string[])[FishTemplates.Folder + name, SpawnPlaces.Folder + name]).Where(Templates.Exists);
}
