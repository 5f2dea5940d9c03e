/// <summary>Shows the kraken's drill while it boosts and its saw in a gold rush, and lets both kill.</summary>
public sealed class KrakenVFXController : Component
{
    /// <summary>The states of the drill in which it comes and goes.</summary>
    public const string Burst = "FX_AC_Trill_Burst", Dissolve = "FX_AC_Trill_Dissolve";

    /// <summary>
    /// A share of the clip's length, from 0 to 1.
    /// </summary>
    private const float NearlyPlayed = 0.9f;
    private const int PercentOfWords = 5;

    [Stored] public Thing m_drillVfx = null!, m_sawVfx = null!, m_drillCollision = null!, m_sawCollision = null!;

    private StateAnimator m_drillController = null!, m_sawController = null!;
    private ZELK.Player m_player = null!;
    private AnimControl m_animControl = null!;
    private SoundSource m_audioSource = null!;
    private bool m_isDrilling, m_isSawing;

    protected override void Wake()
    {
        m_player = Get<ZELK.Player>()!;
        m_animControl = Get<AnimControl>()!;
        // The root needs at least five sound sources, since ToolVoice is index 4; with fewer this
        // throws on waking.
        m_audioSource = Thing.GetAll<SoundSource>()[Powers.ToolVoice];
        (m_drillController, m_sawController) = (m_drillVfx.Get<StateAnimator>()!, m_sawVfx.Get<StateAnimator>()!);
    }

    protected override void AfterFrame()
    {
        // While the drill comes or goes, nothing is switched, the saw included, so a clip is not
        // cut off by its opposite. At Played 0.5 the method returns; from 0.9 on, or in a
        // transition, it goes on. A change made in between is caught up then, because the flags
        // below are compared with the present state and not with an event.
        if (m_drillController is { IsInTransition: false, State: Burst or Dissolve, Played: < NearlyPlayed }) return;
        // Acts only on a difference, so triggers and sounds go off once per change and not in
        // every frame.
        if (m_isDrilling != m_player.IsDrilling) SetDrill(!m_isDrilling);
        if (m_isSawing != (m_animControl.state == AnimControl.State.saw)) SetSaw(!m_isSawing);
    }

    private void SetDrill(bool on)
    {
        m_isDrilling = on;
        Switch(m_drillController, m_drillCollision, Sfx.sfx_tentacle_drill, on);
        if (on && Dice.Int(0, 100) < PercentOfWords) Powers.Say(ScreenMessage.EPresetStyle.Info, "IG_TEXTPULSE_KRAKEN_TENTACLEDRILL");
    }

    private void SetSaw(bool on)
    {
        m_isSawing = on;
        Switch(m_sawController, m_sawCollision, Sfx.sfx_tentacle_saw, on);
        if (on) Powers.Say(ScreenMessage.EPresetStyle.Info, "IG_TEXTPULSE_KRAKEN_TENTACLESAW");
    }

    private void Switch(StateAnimator effect, Thing killer, Sfx sound, bool on)
    {
        // The collider follows at once, while the picture still plays its way in or out.
        killer.On = on;
        effect.Fire(on ? Powers.Restart : Powers.Finished);
        if (on) App.soundPlayer.PlaySoundEffectFromSource(sound, m_audioSource); else m_audioSource.Stop();
    }
}
