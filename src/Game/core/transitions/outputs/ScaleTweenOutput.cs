/*
 * Scales its object evenly from its local scale at Init to FinalScale, which is first turned into
 * a local scale.
 */
using TransitionFramework;

public class ScaleTweenOutput : TransformTweenOutput
{
    private Vector3 m_initialScale;
    private Vector3 m_initialParentsScale = Vector3.One;

    /// <summary>The scale at the end: in the world, unless the tween is local.</summary>
    public Vector3 FinalScale { get; set; }

    public override void Init(Transition transition)
    {
        base.Init(transition);
        m_initialScale = Thing.LocalScale;
        // Stays at one for a local tween or an object without a parent, so Ratio then returns
        // FinalScale unchanged.
        if (!IsLocal && Thing.Parent.Alive()) m_initialParentsScale = Thing.Parent.Scale;
    }

    public override void Output(float normalizedTime)
    {
        // A world scale of 3 under a parent of 2 becomes 1.5; starting from 1, half time gives
        // 1.25.
        var final = new Vector3(
            Ratio(FinalScale.X, m_initialParentsScale.X),
            Ratio(FinalScale.Y, m_initialParentsScale.Y),
            Ratio(FinalScale.Z, m_initialParentsScale.Z));
        OutputScale(m_initialScale + (final - m_initialScale) * normalizedTime);
    }

    /// <summary>
    /// A parent flattened to 0 would make the division infinite or NaN.
    /// </summary>
    private static float Ratio(float wanted, float parents) => parents == 0 ? wanted : wanted / parents;
}
