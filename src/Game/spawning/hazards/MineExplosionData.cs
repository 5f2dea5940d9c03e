/// <summary>How a blast grows, looks and sounds.</summary>
[Record]
public sealed class MineExplosionData
{
    public float m_duration = 1, m_screenShakeAmount = 0.5f;

    /// <summary>Its largest radius; so far from the middle it no longer hurts.</summary>
    public float m_maxScale = 10;

    /// <summary>Its size over the share of its life.</summary>
    public Curve m_scaleCurve = Curve.Straight((0, 0), (1, 1));

    /// <summary>How well its shell is seen over its age in seconds.</summary>
    public Curve m_fadeCurve = Curve.Straight((0, 1), (1, 0));

    public ParticleManager.ID m_particlesToPlay = ParticleManager.ID.none;
    public Sfx m_soundToPlay = Sfx.sfx_Illegal;

    public float Duration => m_duration;
    public float MaxScale => m_maxScale;
    public float ScreenShakeAmount => m_screenShakeAmount;
    public Curve ScaleCurve => m_scaleCurve;
    public Curve FadeCurve => m_fadeCurve;
    public ParticleManager.ID ParticlesToPlay => m_particlesToPlay;
    public Sfx SoundToPlay => m_soundToPlay;
}
