/*
 * Turns its object a little each frame, scaled by frame time, so speed does not depend on frame
 * rate.
 */
namespace SharkTide.Content.creatures.vehicles;

/// <summary>Turns about its own z axis.</summary>
public sealed class Propeller : Component
{
    [Stored] public float DegreesPerSecond = 1500;

    protected override void Frame() =>
        Thing.LocalRotation = Quaternion.Normalize(Thing.LocalRotation * Maths.About(Vector3.UnitZ, DegreesPerSecond * Clock.Delta));
}
