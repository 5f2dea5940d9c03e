/// <summary>Asks the camera to show its object together with the shark while the two are near each other.</summary>
public sealed class TriggerBossCam : Component
{
    /// <summary>From the first distance on it counts a little, from the second in full. Squared when the object wakes.</summary>
    [Stored] public float m_startDistance = 25, m_endDistance = 15;
    [Stored, Optional("on what cannot die")] public AI? m_targetAI;

    /// <summary>As they are stored: what is set after waking is not squared.</summary>
    public float StartDistance { get => m_startDistance; set => m_startDistance = value; }
    public float EndDistance { get => m_endDistance; set => m_endDistance = value; }
    [NeverGone] public AI? TargetAi { get => m_targetAI.OrNone(); set => m_targetAI = value; }

    protected override void Wake() => (m_startDistance, m_endDistance) = (m_startDistance * m_startDistance, m_endDistance * m_endDistance);

    protected override void Frame()
    {
        if (m_targetAI.Alive() && m_targetAI.state == AI.State.die) return;
        if (GameLogic.gameCamera is { } camera) camera.CheckBossCam(Thing, m_startDistance, m_endDistance);
    }
}
