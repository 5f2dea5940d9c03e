/*
 * Runs a dash in two steps and offers its pace as Speed, a factor for others to read. SetAbility
 * starts it with WindUp, which sets Speed to 0 and plays a one-shot clip. Frame waits for that
 * clip to end, then ShootOff starts the fast loop, during which Speed falls from the highest
 * factor to the lowest. End undoes it all. Subclasses supply the material and the effects.
 */
using AnimID = AnimControl.AnimID;
using State = AnimControl.State;

/// <summary>The shark stands still and winds up, then shoots off and slows down to its boost within a second.</summary>
public abstract class DashAbility : ZELK.AbilityControl
{
    public enum EState { None, StartDash, UpdateDash }

    private const int QuipsOfHundred = 40;

    [Stored] public float m_maxSpeedMultiplier = 2.5f, m_minSpeedMultiplier = 1;

    /// <summary>How fast the wind-up plays.</summary>
    [Stored] public float m_animSpeed = 2;
    [Stored] public Sfx m_sfx;
    [Stored] public SoundSource m_audioSource = null!;
    [Stored] public string m_locId = "";
    private EState m_state;

    /// <summary>So far into the wind-up's clip the first effect plays.</summary>
    [Stored] public float m_startDashTime = 0.4f;
    /// <summary>
    /// Seconds since the present step began; WindUp and ShootOff both set it back to 0.
    /// </summary>
    private float m_timer;
    private AnimControl m_animControl = null!;
    /// <summary>
    /// True while the first effect of this wind-up is still to come, so that it plays once.
    /// </summary>
    private bool m_playDash;

    public bool IsOn { get; private set; }

    /// <summary>Factor on the boost speed.</summary>
    public float Speed { get; private set; } = 1;

    protected abstract void ProcessMaterial(bool isOn);
    protected abstract void PlayDashVFX(bool play);
    protected abstract void PlayOnStartDashVFX(bool play);

    protected override void Wake() => m_animControl = Get<AnimControl>()!;

    public override bool SetAbility(bool turnOn)
    {
        // The answer is whether the dash is on now, not whether the call changed anything. A shark
        // at rest or in a gold rush can't start one.
        if (turnOn == IsOn || GameLogic.player is not { } shark) return IsOn;
        if (!turnOn) End(shark);
        else if (shark.velocity != Vector3.Zero && !shark.IsGoldRush) WindUp();
        return IsOn;
    }

    private void WindUp()
    {
        IsOn = m_playDash = true;
        m_state = EState.StartDash;
        m_timer = 0;
        Speed = 0;
        m_animControl.SetGlobalRateScale(m_animSpeed);
        m_animControl.PlaySimpleOneShot(State.swim, AnimID.custom0);
        App.soundPlayer.PlaySoundEffectFromSource(m_sfx, m_audioSource);
        if (Dice.Int(0, 100) < QuipsOfHundred) Powers.Say(ScreenMessage.EPresetStyle.Info, m_locId);
        ProcessMaterial(true);
    }

    private void End(ZELK.Player shark)
    {
        IsOn = m_playDash = false;
        m_state = EState.None;
        Speed = 1;
        ProcessMaterial(false);
        // The swim pose would spoil that of a dead shark or of another power.
        if (!shark.isDead && !HoldsOtherPose) m_animControl.PlaySwim(0);
        PlayDashVFX(false);
        m_animControl.SetGlobalRateScale(1);
    }

    /// <summary>Another power has taken the body over, and gives it back itself.</summary>
    private bool HoldsOtherPose => m_animControl.state == State.shoot;

    protected override void Frame()
    {
        // With no living player the dash stands still, but stays on until SetAbility(false) ends
        // it.
        if (m_state == EState.None || App.paused || GameLogic.player is not { isDead: false }) return;
        m_timer += Clock.Delta;
        // The timer serves as the share, so the fall takes one second: from 2.5 to 1, Speed is
        // 1.75 after half a second.
        if (m_state == EState.UpdateDash) Speed = Maths.Lerp(m_maxSpeedMultiplier, m_minSpeedMultiplier, m_timer);
        else if (m_animControl.IsOverOrReplaced(State.swim, AnimID.custom0)) ShootOff();
        else if (m_playDash && m_timer >= m_startDashTime / m_animSpeed)
        {
            // The clip plays faster by m_animSpeed, so its time is divided by that: 0.4 at double
            // speed comes after 0.2 seconds.
            m_playDash = false;
            PlayOnStartDashVFX(true);
        }
    }

    private void ShootOff()
    {
        (m_timer, m_state) = (0, EState.UpdateDash);
        // Only the wind-up is sped up; the loop runs at the normal rate.
        m_animControl.SetGlobalRateScale(1);
        if (!HoldsOtherPose) m_animControl.PlaySimpleLoop(State.swim, AnimID.custom1);
        PlayDashVFX(true);
    }
}
