using KilledBy = ZELKAnalytics.KILLED_BY;
using State = AnimControl.State;
using Style = ScreenMessage.EPresetStyle;

namespace ZELK;

/// <summary>Death, and coming back from it.</summary>
public partial class Player
{
    /// <summary>Ends the keys of what is said otherwise on land.</summary>
    private const string Ashore = "_ASHORE";

    /// <summary>The same where the water presses.</summary>
    private const string Deep = "_DEEP";

    /// <summary>Health is used up. From an area that one may only visit for a while the shark goes home instead.</summary>
    private void Die()
    {
        if (AtomicBreath.Alive()) AtomicBreath.SetAbility(false);
        ConstantForce.On = false;
        if (TryGoBack()) return;
        if (m_vortex.Alive()) m_vortex.OnPlayerDead();
        if (VoidMouthAbility.Alive()) VoidMouthAbility.Vortex.OnPlayerDead();
        if (m_sonicScreamAbility.Alive()) m_sonicScreamAbility.OnPlayerDead();
        dying.Begin();
        suspects.Judge();
        ActivateSnakeMovement(false);
        AbortShake();
        if (m_animControl.Alive()) m_animControl.PlayDie(m_isBeached);
        if (m_movementControl.Alive()) m_movementControl.SetInitialDeathRot();
        var words = App.sharkStats.Alive() ? App.sharkStats.healthDeadStrings : [];
        var last = HasBabyBall ? "IG_TEXTPULSE_SK_FOOTBALL_OUT_2" : words.Length > 0 ? ZELKUtilities.Rand(words) : "";
        // The warning of hunger must not keep its voice and its place.
        SilenceDanger();
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_death, m_audioSourceDanger);
        last = Phrases.Variant(last, ZELKAnalytics.m_KilledBy switch
        {
            nameof(KilledBy.Beach) => Ashore,
            nameof(KilledBy.Hunger) => IsTooDeep ? Deep : "_HUNGRY",
            _ => "",
        });
        lastWords = Localization.Get(last);
        if (GameLogic.Messages.OrNone() is { } messages)
            messages.ShowAtOnce(Style.InfoBlink, lastWords, messages.m_dangerColor, messages.m_dangerMaterial);
    }

    private string lastWords = "";

    /// <summary>The key of what the results say about the death; empty while the shark lives.</summary>
    public string CauseOfDeath => suspects.Verdict;

    public void AwardDeathToLastAttacker() => suspects.BlameLastAttacker();

    // ---- each frame

    private readonly Dying dying;
    private readonly Suspects suspects;
    private readonly RescueBlink rescueBlink;

    public DeathState deathState => dying.State;
    public bool isDead => dying.State != DeathState.alive;

    private void UpdateDeath()
    {
        if (!isDead) flakJacket.Update();
        rescueBlink.Update(m_modelRenderers);
        dying.Update();
    }

    // ---- back to life

    /// <summary>However it was paid, the shark goes on with full health where it was last safe.</summary>
    public void ComeBackToLife(bool fromVideoAd)
    {
        ActivateSnakeMovement(true);
        if (m_donutFloat.Alive()) m_donutFloat.OnRevive();
        Thing.Teleport(logbook.GetPlaceForRescue());
        logbook.Skip();
        footing.Forget();
        if (m_movementControl.Alive()) m_movementControl.LeaveGround();
        dying.End();
        GameLogic.Messages.OrNone()?.TakeBack(lastWords);
        doorSwim.State = CinematicState.none;
        SharkCanMove = true;
        healthPower = m_healthPowerMax;
        frost.End();
        poison.End();
        poison.Protect(0);
        rescueBlink.Begin(App.sharkStats.Alive() ? App.sharkStats.m_respawnInvincibilityTime : 0);
        PlaySwimIfAlive();
        suspects.BeginAnew();
        burning.End();
        ShockStackingDamage.ClearAllAttacks();
        if (m_ability.Alive()) m_ability.Clear();
        if (m_isRobo) launcher.Unload();
        if (m_vortex.Alive()) m_vortex.OnPlayerCameBackToLife();
        if (VoidMouthAbility.Alive()) VoidMouthAbility.Vortex.OnPlayerCameBackToLife();
        if (m_sonicScreamAbility.Alive()) m_sonicScreamAbility.OnPlayerCameBackToLife();
        if (m_weresharkController.Alive()) m_weresharkController.FollowHour();
    }

    public IEnumerator MutilplayerDeathWait(float time)
    {
        yield return Wait.Seconds(time);
        GameLogic.OnPlayerDeath();
    }

    /// <summary>What a kill that was no bite counts as.</summary>
    public Edible.DeathCause GetDeathCause() =>
        IsDrilling ? Edible.DeathCause.Drilled
        : IsAtomichBreathFiring ? Edible.DeathCause.AtomicBreath
        : IsHornBladeActive ? Edible.DeathCause.HornBlade
        : m_animControl is { state: State.saw } ? Edible.DeathCause.Saw
        : IsWhipping ? Edible.DeathCause.Whip
        : IsZadirevo && IsGoldRush ? Edible.DeathCause.RaysOfExtintion
        : Edible.DeathCause.Eaten;
}
