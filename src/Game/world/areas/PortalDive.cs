/// <summary>
/// The camera dives after a shark that a whirl draws in: when nothing is left to be seen of it, the whirl fills the picture.
/// </summary>
internal sealed class PortalDive(GameCamera camera, Vector3 whirl) : FloatTweenOutput.IFloatTweenOutputHelper
{
    private const float DistanceAtEnd = 5;

    private readonly Vector3 start = camera.RigidBody.OrNone() is { } rig ? rig.Thing.Position : whirl;

    public float GetStartValue() => 0;

    public void Output(float value)
    {
        if (camera.Alive()) camera.OverrideDesiredPosition = Vector3.Lerp(start, whirl - new Vector3(0, 0, DistanceAtEnd), Maths.SmoothStep(0, 1, value));
    }
}
