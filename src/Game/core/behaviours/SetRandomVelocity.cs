/// <summary>Throws its body whenever it comes on.</summary>
public sealed class SetRandomVelocity : Component
{
    [Stored] public Vector3 MinVelocity;
    [Stored] public Vector3 MaxVelocity;

    /// <summary>
    /// Replaces the velocity, drawing each axis on its own; equal bounds fix an axis. The object
    /// must have a Body.
    /// </summary>
    protected override void SwitchedOn() => Get<Body>()!.Velocity = new Vector3(
        Dice.Between(MinVelocity.X, MaxVelocity.X),
        Dice.Between(MinVelocity.Y, MaxVelocity.Y),
        Dice.Between(MinVelocity.Z, MaxVelocity.Z));
}
