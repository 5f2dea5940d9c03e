using TransitionFramework;

/// <summary>Turns by angles, without wrapping round: from 350 to 10 degrees it passes 180.</summary>
public class EulerAnglesTweenOutput : TransformTweenOutput
{
    private Vector3 m_initialEulerAngles;

    public Vector3 FinalEulerAngles { get; set; }

    public override void Init(Transition transition)
    {
        base.Init(transition);
        m_initialEulerAngles = IsLocal ? Thing.LocalAngles : Thing.WorldAngles;
    }

    public override void Output(float normalizedTime) =>
        OutputRotation(Maths.FromAngles(Maths.Lerp(m_initialEulerAngles, FinalEulerAngles, normalizedTime)));
}
