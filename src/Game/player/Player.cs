namespace ZELK;

/// <summary>The player's shark.</summary>
public sealed partial class Player : Component
{
    public bool isBeached;
    public bool isBoosting;
    public Eater? eater;

    public Vector3 velocity => Get<Body>()?.Velocity ?? default;

    protected override void Wake() => eater = Get<Eater>();
}
