using KilledBy = ZELKAnalytics.KILLED_BY;
using Species = TypeAttributes.Species;
using Stat = GameStats.StatsType;
using State = AnimControl.State;
using Style = ScreenMessage.EPresetStyle;
using TypeID = TypeAttributes.TypeID;

namespace ZELK;

/// <summary>Death, and coming back from it.</summary>
public partial class Player
{
    /// <summary>Ends the keys of what is said otherwise on land.</summary>
    private const string Ashore = "_ASHORE";

    /// <summary>Health is used up. From an area that one may only visit for a while the shark goes home instead.</summary>
    private void Die()
    {
        if (AtomicBreath.Alive()) AtomicBreath.SetAbility(false);
        ConstantForce.On = false;
        if (TryGoBack())
        {
            SilenceDanger();
            return;
        }
        if (m_vortex.Alive()) m_vortex.OnPlayerDead();
        if (VoidMouthAbility.Alive()) VoidMouthAbility.Vortex.OnPlayerDead();
        if (m_sonicScreamAbility.Alive()) m_sonicScreamAbility.OnPlayerDead();
        m_deathState = DeathState.animating;
        (m_deathX, m_deathY) = (position.X, position.Y);
        if (!m_isDeathAwarded) FindWhoDidIt();
        ActivateSnakeMovement(false);
        AbortShake();
        if (m_animControl.Alive()) m_animControl.PlayDie(m_isBeached);
        if (m_movementControl.Alive()) m_movementControl.SetInitialDeathRot();
        var words = App.sharkStats.Alive() ? App.sharkStats.healthDeadStrings : [];
        var last = HasBabyBall ? "IG_TEXTPULSE_SK_FOOTBALL_OUT_2" : words.Length > 0 ? ZELKUtilities.Rand(words) : "";
        // The warning of hunger must not keep its voice and its place.
        SilenceDanger();
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectFromSource(SoundPlayer.SoundEffect.sfx_death, m_audioSourceDanger);
        last = Phrases.Variant(last, ZELKAnalytics.m_KilledBy switch { nameof(KilledBy.Beach) => Ashore, nameof(KilledBy.Hunger) => "_HUNGRY", _ => "" });
        if (Messages.OrNone() is { } messages) messages.ShowAtOnce(Style.InfoBlink, Localization.Get(last), messages.m_dangerColor, messages.m_dangerMaterial);
    }

    // ---- who did it

    private void FindWhoDidIt()
    {
        if (m_isBeached) Blame(KilledBy.Beach, Stat.deathByBeached);
        else if (m_slowKillAwardToleranceTimer > 0)
        {
            AwardDeathToLastAttacker();
            m_slowKillAwardToleranceTimer = 0;
        }
        else if (m_hazardTimer > 0) Blame(KilledBy.Hazard, null);
        else Blame(KilledBy.Hunger, Stat.deathByHunger);
        m_hazardTimer = 0;
    }

    private void Blame(KilledBy reason, Stat? stat)
    {
        ZELKAnalytics.m_KilledBy = reason.ToString();
        if (stat is { } counted) CountDeath(counted);
        ReportDeath();
    }

    private static void CountDeath(Stat stat) { if (App.gameStats is { } stats) stats.AddToStat(stat, 1); }

    private void ReportDeath()
    {
        ZELKAnalytics.ReportDeath(m_deathX, m_deathY, (int)GameLogic.GameTime, false);
        ZELKLogger.LogInfo($"{SharkType} died after {GameLogic.GameTime:0} s at ({m_deathX:0}, {m_deathY:0}): {ZELKAnalytics.m_KilledBy}");
        m_isDeathAwarded = true;
    }

    /// <summary>A death soon after a hit counts as a kill by whoever hit last.</summary>
    public void AwardDeathToLastAttacker()
    {
        var hasQuit = ZELKAnalytics.m_KilledBy == nameof(KilledBy.Quit);
        if (!hasQuit && m_lastAttackedBy.Alive() && m_lastAttackedBy.ID != TypeID.unassigned)
        {
            ZELKAnalytics.m_KilledBy = m_lastAttackedBy.ID.ToString();
            if (StatOf(m_lastAttackedBy) is { } stat) CountDeath(stat);
        }
        ReportDeath();
        if (m_lastAttackedBy.Alive()) m_lastAttackedBy.ID = TypeID.unassigned;
    }

    private static Stat? StatOf(TypeAttributes killer)
    {
        if (killer.OwnsToSpecie(Species.fish) || killer.OwnsToSpecie(Species.shark)) return Stat.deathByFish;
        if (killer.OwnsToSpecie(Species.jellyfish)) return Stat.deathByJelly;
        return killer.ID switch
        {
            TypeID.toxicBarrel or TypeID.volcano or TypeID.oilJet or TypeID.oilCloud => Stat.deathByToxic,
            TypeID.diverKnife or TypeID.diverSpearGun or TypeID.spear or TypeID.sharkCageMan => Stat.deathByDiver,
            TypeID.torpedo => Stat.deathByTorpedo,
            TypeID.megaMine or TypeID.megaMineDebris or TypeID.mine or TypeID.mineDebris or TypeID.baubleMine or TypeID.baubleMineDebris
                or TypeID.ultraMine or TypeID.ultraMineDebris or TypeID.space_mine or TypeID.space_mine_debris => Stat.deathByMine,
            _ => null,
        };
    }

    // ---- each frame

    private void UpdateDeath()
    {
        if (!isDead && m_flakFlashingTimer > 0) BlinkFlakJacket();
        if (m_deathFlashingTimer > 0) BlinkAfterRescue();
        if (m_deathState != DeathState.waiting) return;
        m_deathWaitTimer += Clock.Delta;
        if (m_deathWaitTimer > GameProgress.BizLogic.mSaveMe_SecondsToWait) m_deathState = DeathState.gameOver;
    }

    private void BlinkAfterRescue()
    {
        ShowModel(m_deathFlashPhase > 0.5f);
        m_deathFlashPhase += Clock.Delta * m_deathFlashRate;
        if (m_deathFlashPhase > 1) m_deathFlashPhase = 0;
        m_deathFlashingTimer -= Clock.Delta;
        if (m_deathFlashingTimer > 0) return;
        m_deathFlashingTimer = 0;
        ShowModel(true);
    }

    private void ShowModel(bool show)
    {
        if (m_modelRenderers.Count == 0 || !m_modelRenderers[0].Alive() || m_modelRenderers[0].Visible == show) return;
        foreach (var view in Util.GetModelRenderers(Thing) ?? []) view.Visible = show;
    }

    // ---- back to life

    /// <summary>However it was paid, the shark goes on with full health where it was last safe.</summary>
    public void ComeBackToLife(bool fromVideoAd)
    {
        ActivateSnakeMovement(true);
        if (m_donutFloat.Alive()) m_donutFloat.OnRevive();
        Thing.Teleport(GetPlaceForRescue());
        // The jump is no way that it swam.
        m_previousPos = position;
        m_deathState = DeathState.alive;
        m_cinematicState = CinematicState.none;
        m_sharkCanMove = true;
        healthPower = m_healthPowerMax;
        m_poisonTime = m_icedTime = m_poisonInvulnerabilityTimer = 0;
        CrackIce();
        m_deathFlashingTimer = App.sharkStats.Alive() ? App.sharkStats.m_respawnInvincibilityTime : 0;
        m_boxDeathTimer = BoxDeathTime;
        PlaySwimIfAlive();
        m_isDeathAwarded = false;
        m_igniteStackingDamage.ClearAllAttacks();
        ShockStackingDamage.ClearAllAttacks();
        if (m_ability.Alive()) m_ability.Clear();
        if (m_isRobo) UnloadMines();
        if (m_vortex.Alive()) m_vortex.OnPlayerCameBackToLife();
        if (VoidMouthAbility.Alive()) VoidMouthAbility.Vortex.OnPlayerCameBackToLife();
        if (m_sonicScreamAbility.Alive()) m_sonicScreamAbility.OnPlayerCameBackToLife();
    }

    private void UnloadMines()
    {
        m_roboMinesProjectilesStored = 0;
        ForceUpdateRoboMinesIndicators();
    }

    /// <summary>A safe place in another area is of no use; then the last one under water does, or the spot where it died.</summary>
    private Vector3 GetPlaceForRescue()
    {
        if (m_lastGoodArea == CurrentArea) return lastGoodPosition;
        return LastUnderwaterPosition != Vector3.Zero ? LastUnderwaterPosition : position;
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
