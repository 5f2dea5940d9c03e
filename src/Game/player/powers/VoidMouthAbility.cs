/// <summary>For a moment the mouth is a vortex that swallows all ahead of it.</summary>
public sealed class VoidMouthAbility : Component
{
    [Stored] public float m_voidMouthMaxTime = 2;

    private ZELK.Player m_player = null!;
    private SoundSource? m_voidMouthSource, m_audioActivated;
    private float m_currentTime;
    private bool m_isDead, m_wasBeached, m_isFiring;

    public VortexVudivuzed Vortex { get; private set; } = null!;

    /// <summary>Seconds that it has been open in this run.</summary>
    public float VoidMouthMissionTimer { get; private set; }

    public bool IsVoidMouthActive() => m_currentTime > 0;

    protected override void Wake()
    {
        var voices = Thing.GetAll<SoundSource>();
        if (voices.Count > Powers.LoopVoice) (m_voidMouthSource, m_audioActivated) = (voices[Powers.RoarVoice], voices[Powers.LoopVoice]);
        (m_player, Vortex) = (Get<ZELK.Player>()!, Get<VortexVudivuzed>()!);
        Vortex.m_isVoidMouth = true;
    }

    public void AtivateVortex()
    {
        if (m_player.isDead || !Powers.IsReady) return;
        (m_currentTime, m_isFiring) = (m_voidMouthMaxTime, true);
        Vortex.PlayerActiveVortex();
        Powers.EmptyCharge();
        Shoot();
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_voidMouth, m_voidMouthSource);
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_VortexActive, m_audioActivated);
    }

    private void Shoot() => m_wasBeached = Powers.PlayShootPose(m_player, AnimControl.AnimID.custom0);

    /// <summary>What is left of a firing at the shark's death runs out after its revival, with the mouth shut.</summary>
    protected override void Frame()
    {
        if (!m_isFiring || App.paused) return;
        if (m_player.isDead && !m_isDead) Shut();
        m_isDead = m_player.isDead;
        if (m_isDead) return;
        if (m_player.isBeached != m_wasBeached) Shoot();
        m_currentTime -= Clock.Delta;
        VoidMouthMissionTimer += Clock.Delta;
        if (m_currentTime > 0) return;
        Shut();
        m_player.animControl?.PlaySwim(0);
        m_isFiring = false;
    }

    private void Shut()
    {
        Vortex.DisableVortex();
        App.soundPlayer.StopSoundEffect(m_audioActivated);
    }
}
