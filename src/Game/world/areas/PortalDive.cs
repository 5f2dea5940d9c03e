/// <summary>
/// The camera dives after a shark that a whirl draws in, the nearer the smaller it grows. When nothing is left to be seen of it, the whirl
/// fills the picture.
/// </summary>
internal sealed class PortalDive(GameCamera camera, Vector3 whirl) : FloatTweenOutput.IFloatTweenOutputHelper
{
    private const float DistanceAtEnd = 3.5f;

    /// <summary>How far it goes along to where the shark circles, and by when it has left its old place.</summary>
    private const float TowardsShark = 0.75f, Underway = 0.3f;

    /// <summary>The body shrinks more slowly than its object, so that one sees where it goes: by this power, and so many times larger at most.</summary>
    private const float Reluctance = 0.6f, MostLarger = 20;

    private readonly Vector3 start = camera.RigidBody is { } rig ? rig.Thing.Position : whirl;
    private readonly float fullSize = GameLogic.player?.Thing.LocalScale.X ?? 1;

    private readonly Thing? body = GameLogic.player?.animControl?.rootBone;

    public float GetStartValue() => 0;

    public void Output(float value)
    {
        if (!camera.Alive()) return;
        var (aim, size) = (whirl, 0f);
        if (GameLogic.player is { } shark)
            (aim, size) = (Vector3.Lerp(whirl, shark.position, TowardsShark), Maths.Clamp01(shark.Thing.LocalScale.X / fullSize));
        if (body.Alive()) body.LocalScale = new Vector3(value < 1 ? MathF.Min(MostLarger, MathF.Pow(MathF.Max(size, 1e-5f), -Reluctance)) : 1);
        aim.Z = whirl.Z - float.Lerp(DistanceAtEnd, whirl.Z - start.Z, MathF.Sqrt(size));
        camera.OverrideDesiredPosition = Vector3.Lerp(start, aim, Maths.SmoothStep(0, 1, Maths.Between(0, Underway, value)));
    }
}
