/// <summary>Follows the shark through the Arctic: either from west to east, or up and down while it turns.</summary>
public sealed class NorthPoleTracking : Component
{
    private const float West = -1808, East = -1290, SidewaysRate = 9, UpwardsRate = 8, Above = 8, DegreesPerSecond = 50;

    [Stored] public bool Horizontally;

    protected override void Frame()
    {
        if (AreaTransitionManager.Instance is not { currentArea: AreaTransitionManager.Area.Arctic }) return;
        if (GameLogic.player is not { } shark) return;
        var at = Thing.Position.XY0();
        if (Horizontally)
        {
            // The share of the gap closed is Clock.Delta * 9, so 0.15 of it in a frame of 1/60
            // second; the clamp stops the object at the ends of its stretch while the shark swims
            // on.
            Thing.Position = at.WithX(Math.Clamp(Maths.Lerp(at.X, shark.position.X, Clock.Delta * SidewaysRate), West, East));
            return;
        }
        Thing.Position = at.WithY(Maths.Lerp(at.Y, shark.position.Y + Above, Clock.Delta * UpwardsRate));
        // Normalising keeps rounding errors from adding up over many small turns.
        Thing.Rotation = Quaternion.Normalize(Maths.About(Vector3.UnitY, Clock.Delta * DegreesPerSecond) * Thing.Rotation);
    }
}
