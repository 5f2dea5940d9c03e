/*
 * Swaps the player between two models as NightDatEffect reports night and day. OnPhaseDayChanged
 * notes the wanted form in willBeWolf, plays the clip of turning and starts CompleteMorph, which
 * after half a second lets ChangeTransformationData do the swap if the wish still stands. m_isWolf
 * is the form that is worn, and changes only with the swap. FirstFrame dresses the player without
 * clip or delay, and FollowHour catches up with an hour that was missed.
 */
using ZELK.MissionSystem;
using DayState = NightDatEffect.Environment.DayState;

/// <summary>A shark by day and a wolf by night: two models, each with its own clips and numbers.</summary>
public sealed class WeresharkController : Component
{
    private const float SecondsOfMorph = 0.5f;

    public delegate void DelegateOnFinishTransformation();

    [Stored, Varies("one of them is there, by the hour")] public Thing m_wereshark_shark = null!, m_wereshark_wolf = null!;
    [Stored] public ParticleView m_morfParticle = null!;

    /// <summary>It has become a wolf, or a shark again.</summary>
    public DelegateOnFinishTransformation? OnFinishTransformation;

    private ZELK.Player m_player = null!;
    private AnimControl m_anim_shark = null!, m_anim_wolf = null!;
    private WeresharkData m_shark_data = null!, m_wolf_data = null!, m_currentWeresharkData = null!;
    /// <summary>The hour may change again while it turns.</summary>
    private bool m_isWolf, willBeWolf;

    public bool IsWolf => m_isWolf;

    /// <summary>Hunger a second, in place of the shark's own.</summary>
    public float HealthDrain => m_currentWeresharkData.HealthDrain;

    public float GravityScale => m_currentWeresharkData.GravityScale;

    protected override void Wake()
    {
        m_player = Thing.GetAbove<ZELK.Player>()!;
        (m_anim_shark, m_anim_wolf) = (m_wereshark_shark.GetAbove<AnimControl>()!, m_wereshark_wolf.GetAbove<AnimControl>()!);
        (m_shark_data, m_wolf_data) = (m_wereshark_shark.Get<WeresharkData>()!, m_wereshark_wolf.Get<WeresharkData>()!);
        (m_player.animControl, m_currentWeresharkData) = (m_anim_shark, m_shark_data);
    }

    protected override void FirstFrame()
    {
        if (NightDatEffect.Instance is { } day) day.OnPhaseDayChanged += OnPhaseDayChanged;
        // Without a NightDatEffect this gives the shark. Only this first dressing fills the
        // health; later ones keep what there is, up to the new form's maximum.
        ChangeTransformationData(NightDatEffect.Instance?.IsNight() == true, setMaxHealth: true);
    }

    protected override void Removed() { if (NightDatEffect.Instance is { } day) day.OnPhaseDayChanged -= OnPhaseDayChanged; }

    /// <summary>The shark has grown.</summary>
    public void UpdateStates() => m_currentWeresharkData.UpdateStats();

    public void StopSlowMotion() { if (App.gameLogic.Alive()) App.gameLogic.StopSlowMotion(); }

    public void OnPhaseDayChanged(DayState dayState)
    {
        var toWolf = dayState == DayState.Night;
        // The comparison is with the wanted form, not the worn one, so a repeated report does not
        // start a second morph, while a change of mind during the first is still heard.
        if (m_player.isDead || toWolf == willBeWolf) return;
        willBeWolf = toWolf;
        (m_isWolf ? m_anim_wolf : m_anim_shark).PlayTransform();
        // An earlier routine is not stopped; it finds out for itself, after its wait, whether it
        // is still wanted.
        StartRoutine(CompleteMorph(toWolf));
        if (!toWolf) EndMoonRush();
    }

    private void EndMoonRush()
    {
        StopSlowMotion();
        UIHudManager.Instance?.ActivateMoonRushEffect(false);
    }

    /// <summary>A dead shark misses dusk and dawn.</summary>
    public void FollowHour()
    {
        // Death during a morph can leave willBeWolf at a form that was never put on. Going back to
        // the worn form lets the next line ask for it again instead of being taken for a repeat.
        willBeWolf = m_isWolf;
        if (NightDatEffect.Instance is { } day) OnPhaseDayChanged(day.PhaseIn(ZELK.Player.CurrentArea));
    }

    private IEnumerator CompleteMorph(bool toWolf)
    {
        yield return Wait.Seconds(SecondsOfMorph);
        // If night falls and day returns 0.2 seconds later, the night's routine ends here at 0.5.
        // The day's goes on at 0.7 and puts the shark on again, but with hasTurned false there are
        // no particles and no mission event.
        if (toWolf != willBeWolf) yield break;
        // Must be read before the swap, which sets m_isWolf to toWolf.
        var hasTurned = toWolf != m_isWolf;
        ChangeTransformationData(toWolf, setMaxHealth: false);
        // A rush may have begun while the wolf was turning.
        if (!toWolf) EndMoonRush();
        if (m_player.isDead || !hasTurned) yield break;
        m_morfParticle.PlayAll();
        // The howl is placed at the listener, wherever the shark is; without a listener it comes
        // from this object.
        var ears = World.Find<SoundListener>()?.Thing.Position ?? Thing.Position;
        if (toWolf) App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_wolf_howl, ears);
        else MissionEventManager.Instance.FireNightsWolfEvent();
    }

    /// <summary>The old model goes last, when the prey in its mouth has moved over.</summary>
    private void ChangeTransformationData(bool toWolf, bool setMaxHealth)
    {
        // Nothing has been changed at this point, so a refused swap leaves model, clips, numbers
        // and flags as they were.
        if (m_player.isDead || m_player.MovementControl is not { } movement) return;
        var (shown, hidden) = toWolf ? (m_wereshark_wolf, m_wereshark_shark) : (m_wereshark_shark, m_wereshark_wolf);
        var (clips, data) = toWolf ? (m_anim_wolf, m_wolf_data) : (m_anim_shark, m_shark_data);
        shown.On = true;
        m_player.animControl = movement.animControl = clips;
        data.ChangePlayerValues(setMaxHealth);
        hidden.On = false;
        (m_isWolf, willBeWolf, m_currentWeresharkData) = (toWolf, toWolf, data);
        // Called after the flags and data are set, so listeners already read the new form from
        // IsWolf, HealthDrain and GravityScale. It is also called when the same form is put on
        // again.
        OnFinishTransformation?.Invoke();
        clips.PlaySwim(0);
    }
}
