/*
 * Complains when the shark is steered to the side with nothing solid before it, yet for 90 frames
 * on end gets no further than one unit from where it was.
 */
namespace SharkTide.Driver;

/// <summary>Whoever steers to the side gets away, wherever the shark has ended up, unless something is in the way.</summary>
public sealed class WayWatch : Watch
{
    private const float Steers = 0.5f, Moves = 1;
    private const int FramesToMove = 90;
    private const int Solid = 1 << GameLayers.Default | 1 << GameLayers.SolidEnemy | 1 << GameLayers.SolidEdible | 1 << GameLayers.WorldEdge;

    private Vector3 from;

    public override void Look()
    {
        if (!Moment.IsSwimming || GameLogic.player is not { isInCinematic: false } shark || App.gameInput.OrNone() is not { } input) return;
        var (at, way) = (shark.position, new Vector3(input.tiltX, input.tiltY, 0));
        var isFree = MathF.Abs(way.X) > Steers && !Physics.Ray(at, way.Unit(), out _, App.sharkStats.sharkSize, Solid, triggers: false);
        var moves = !isFree || Vector3.Distance(at, from) > Moves;
        // The place is renewed only after a real move or when the way is not free, so slow
        // progress adds up over frames instead of counting as standing still.
        if (moves) from = at;
        Expect("A shark that is steered away stays where it is", moves, FramesToMove, () => $"{App.sharkStats.currentShark} at {at}, steered to {way}");
    }
}
