/*
 * Takes the object's rotation at Init and turns from there to FinalRotation by spherical
 * interpolation.
 */
using TransitionFramework;

/// <summary>Turns the shortest way.</summary>
public class RotationTweenOutput : TransformTweenOutput
{
    private Quaternion m_initialRotation;

    public Quaternion FinalRotation { get; set; } = Quaternion.Identity;

    public override void Init(Transition transition)
    {
        base.Init(transition);
        // IsLocal must not change after this, or start and output would be in different frames.
        m_initialRotation = IsLocal ? Thing.LocalRotation : Thing.Rotation;
    }

    public override void Output(float normalizedTime) =>
        OutputRotation(Quaternion.Slerp(m_initialRotation, FinalRotation, normalizedTime));
}
