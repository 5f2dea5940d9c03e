namespace ZELK;

/// <summary>What the jets of a jet pack gave stays full for a while after them, then fades.</summary>
internal sealed class JetMomentum(Player shark)
{
    private const float JetPackMomentumTime = 2, JetPackMomentumTimeAdvanced = 0.5f, FadesFrom = 0.2f;

    private float m_jetPackReleaseCountDown, m_jetPackBoostMomentum;

    /// <summary>From 0 to 1.</summary>
    public float Share => m_jetPackBoostMomentum;

    public void Update()
    {
        var full = shark.jetpackInAdvancedMode ? JetPackMomentumTimeAdvanced : JetPackMomentumTime;
        m_jetPackReleaseCountDown = !shark.canJetPackBoost ? 0 : shark.isJetPackBoosting ? full : MathF.Max(m_jetPackReleaseCountDown - Clock.Delta, 0);
        m_jetPackBoostMomentum = Maths.Clamp01(m_jetPackReleaseCountDown / full / FadesFrom);
    }
}
