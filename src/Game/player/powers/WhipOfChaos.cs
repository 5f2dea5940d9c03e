/// <summary>The kraken lashes out with all its arms. This component is on for as long as that lasts.</summary>
public sealed class WhipOfChaos : Component
{
    private const int PercentOfWords = 60;

    /// <summary>On in each stroke of the clip.</summary>
    [Stored] public Thing m_whipKillTrigger = null!;
    [Stored] public ParticleView m_whipParticle = null!;
    [Stored] public float m_maxDuration, m_animationSpeed = 2, m_soundPitch = 1;

    private ZELK.Player m_player = null!;
    private AnimControl m_animControl = null!;
    private SoundSource m_audioSource = null!;
    private float m_currentTime;

    protected override void Wake()
    {
        m_player = Get<ZELK.Player>()!;
        m_animControl = Get<AnimControl>()!;
        m_audioSource = Thing.GetAll<SoundSource>()[Powers.LoopVoice];
        On = m_whipKillTrigger.On = false;
    }

    public void OnActivateWhipOfChaos()
    {
        On = true;
        m_animControl.PlayWhip(m_animationSpeed);
        Powers.EmptyCharge();
        if (Dice.Int(0, 100) < PercentOfWords) Powers.Say(ScreenMessage.EPresetStyle.Info, "IG_TEXTPULSE_KRAKEN_WHIPSOFCHAOS");
    }

    protected override void Frame()
    {
        // Death or the end of a gold rush may take the clip away in the middle of a stroke.
        if (m_animControl.state != AnimControl.State.whip) m_whipKillTrigger.On = false;
        if (App.paused || m_player.isDead) return;
        m_currentTime += Clock.Delta;
        if (m_currentTime < m_maxDuration) return;
        m_currentTime = 0;
        On = m_whipKillTrigger.On = false;
        m_player.PlaySwimIfAlive();
    }

    public void OnAnimEvent(AnimControl.AnimEventData data)
    {
        if (m_animControl.state != AnimControl.State.whip) return;
        if (data.animEvent == AnimControl.AnimEvent.miscFX) m_whipKillTrigger.On = false;
        if (data.animEvent != AnimControl.AnimEvent.shoot) return;
        m_whipKillTrigger.On = true;
        m_whipParticle.PlayAll();
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_whip, m_audioSource, overrideVals: true, 1, m_soundPitch);
    }
}
