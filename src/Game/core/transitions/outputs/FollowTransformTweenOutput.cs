namespace TransitionFramework;

/// <summary>Closes in on another object, which may move meanwhile.</summary>
public class FollowTransformTweenOutput : TransformTweenOutput
{
    public Thing? FollowTransform { get; set; }
    public Vector3 Offset { get; set; }

    public override void Output(float normalizedTime) =>
        OutputPosition(Maths.Lerp(CachedTransform!.Position, FollowTransform!.Position + Offset, normalizedTime));
}
