/*
 * Gathers the water currents once in BeginRun; Look then tests, while the shark swims, that the
 * first current's plankton plays only if the shark is within some current's bounds, widened by
 * Edge.
 */
using System.Linq;

namespace SharkTide.Driver;

/// <summary>Specks stream past the shark only where the water does.</summary>
public sealed class CurrentWatch : Watch
{
    private const float Edge = 10;
    private const int FramesToFollow = 60;

    private WaterCurrent[] currents = [];

    public override void BeginRun() => currents = [.. World.FindAll<WaterCurrent>()];

    public override void Look()
    {
        if (!Moment.IsSwimming || currents.Length == 0 || !currents[0].Alive()) return;
        var at = GameLogic.player!.position;
        // Plankton that is absent or not playing passes, even inside a current.
        Expect("The specks of a current stream where there is none", currents[0].m_PlanktonWaterCurrent is not { IsPlaying: true }
            || currents.Any(current => current.Get<Collider>()!.WorldBounds.Grown(Edge).Contains(at)), FramesToFollow,
            () => $"{App.sharkStats.currentShark} at {at}");
    }
}
