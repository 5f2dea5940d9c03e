/// <summary>The dash with the horn: the whole body lights up.</summary>
public sealed class ZadirevoDashAbility : DashAbility
{
    private const float Emission = 1.5f;

    [Stored, Optional("a dash may do without each of them")] public ParticleView? m_dashParticle, m_fastParticle, m_shineParticle;

    protected override void ProcessMaterial(bool isOn) => Get<ZELK.EmissionFading>()!.Shine(this, isOn ? Emission : 0);

    protected override void PlayDashVFX(bool play)
    {
        Show(m_fastParticle, play);
        Show(m_shineParticle, play);
    }

    /// <summary>
    /// Only the start is acted on; a call with false leaves the particle as it is.
    /// </summary>
    protected override void PlayOnStartDashVFX(bool play) { if (play) Show(m_dashParticle, true); }

    private static void Show(ParticleView? effect, bool play)
    {
        // An effect that was not set, or is gone, is passed over, so a dash may have any mix of
        // the three.
        if (!effect.Alive()) return;
        if (play) effect.PlayAll(); else effect.StopAll();
    }
}
