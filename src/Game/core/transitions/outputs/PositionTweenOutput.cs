/*
 * Carries its object in a straight line from where it stood at Init to FinalPosition.
 */
using TransitionFramework;

public class PositionTweenOutput : TransformTweenOutput
{
    private Vector3 m_initialPosition;

    public Vector3 FinalPosition { get; set; }

    public override void Init(Transition transition)
    {
        base.Init(transition);
        // IsLocal must be set before Init, because OutputPosition later writes by the same flag.
        m_initialPosition = IsLocal ? Thing.LocalPosition : Thing.Position;
    }

    public override void Output(float normalizedTime) =>
        OutputPosition(m_initialPosition + (FinalPosition - m_initialPosition) * normalizedTime);
}
