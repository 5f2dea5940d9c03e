namespace ZELK;

/// <summary>Hunger, and what wears the shark down over time.</summary>
public partial class Player
{
    private static readonly Colour tintOfPressure = new(0, 0, 0.5f);

    /// <summary>After so many seconds out of the water it is no leap any more.</summary>
    private const float LongestLeap = 2;

    private PressureHealthDrainer? pressureDrainer;
    private float drySeconds;

    /// <summary>Below these shares of full health the shark is warned, and hungers more slowly.</summary>
    private float CriticalHealth => App.sharkStats.Alive() ? ShareOfHealth(App.sharkStats.healthThresholdCritical) : 0;
    private float StarvingHealth => App.sharkStats.Alive() ? ShareOfHealth(App.sharkStats.healthThresholdStarving) : 0;
    private float ShareOfHealth(float percent) => percent * 0.01f * m_healthPowerMax;

    private void UpdateHealth()
    {
        IsWearingDown = false;
        if (IsGodMode || isInvincible) return;
        var hunger = GetHunger();
        suspects.Update();
        healthPower = m_healthPower - Clock.Delta * hunger;
        if (m_healthPower <= 0)
        {
            healthPower = 0;
            if (!isDead) TryGoBack();
        }
        UpdateDryness(hunger > 0);
        frost.Update();
        poison.Update();
        IsWearingDown = hunger > 0 && (IsTooDeep || IsDryingOut) || suspects.IsHarmed;
        SettleHealth();
    }

    /// <summary>Something takes health that no food makes good: the deep, dry air, poison, frost, fire.</summary>
    public bool IsWearingDown { get; private set; }

    // ---- out of the water

    private bool IsDryingOut => drySeconds > LongestLeap;

    /// <summary>Land and decks wear it down, and there food alone does not help.</summary>
    private void UpdateDryness(bool wears)
    {
        if (!wears || BeachAndDeepWaterImmunity || position.Y < 0 || m_jetPackBoostMomentum > 0) drySeconds = 0;
        else if (m_isBeached) drySeconds += Clock.Delta;
        if (IsDryingOut && m_healthPower >= StarvingHealth) WarnOfWater("IG_TEXTPULSE_ASHORE");
    }

    private bool TryGoBack()
    {
        if (AreaTransitionManager.Instance is not { } areas || !areas.TryGoBack()) return false;
        SilenceDanger();
        Surroundings.Announce(ScreenMessage.EPresetStyle.InfoBlink, Localization.Get("IG_TEXTPULSE_SENT_HOME"));
        return true;
    }

    // ---- what it loses a second

    private float GetHunger()
    {
        var hunger = m_weresharkController.Alive() ? m_weresharkController.HealthDrain : WithRunTime(m_healthDrainPerSecond);
        if (IsGoldRush) hunger = m_isInvencibleGhost ? WithRunTime(m_healthDrainPerSecondGhoulRush) : 0;
        m_isHealthCritic = m_healthPower < CriticalHealth;
        var isStarving = !m_isHealthCritic && m_healthPower < StarvingHealth;
        if (m_isHealthCritic) hunger *= App.sharkStats.m_healthDrainFactorOnCritical;
        else if (isStarving) hunger *= App.sharkStats.m_healthDrainFactorOnStarving;
        if (!BeachAndDeepWaterImmunity)
        {
            hunger *= GetPressure(mayWarn: !m_isHealthCritic && !isStarving && !isDead);
            if (m_isBeached && m_jetPackBoostMomentum <= 0) hunger *= m_healthDrainBeachedModifier;
        }
        return IsEasyStart ? hunger * m_easyStartHealthDrainMultiplier : hunger;
    }

    /// <summary>The longer a run lasts, the hungrier the shark gets.</summary>
    private static float WithRunTime(float drain) =>
        App.sharkStats.Alive() ? drain * (1 + GameLogic.GameTime * App.sharkStats.sharkHealthDrainAmpPerSecond) : drain;

    /// <summary>Down there the water takes more than food gives.</summary>
    internal bool IsTooDeep => !BeachAndDeepWaterImmunity && pressureDrainer.OrNone() is { On: true, ShouldFlashWarning: true };

    private float GetPressure(bool mayWarn)
    {
        if (!pressureDrainer.Alive()) pressureDrainer = Get<PressureHealthDrainer>();
        if (!pressureDrainer.Alive() || !pressureDrainer.On) return 1;
        var pressure = pressureDrainer.GetHealthDrainMultiplier();
        if (!pressureDrainer.ShouldFlashWarning || !mayWarn) return pressure;
        WarnOfWater(pressureDrainer.WarningText);
        if (tint.IsOff) tint.Set(1, tintOfPressure);
        return pressure;
    }

    // ---- what comes of it

    private void SettleHealth()
    {
        if (m_healthPower <= 0)
        {
            if (!isDead) Die();
            return;
        }
        if (m_healthPower < CriticalHealth)
        {
            WarnOfDanger(HasBabyBall ? "IG_TEXTPULSE_SK_FOOTBALL_OUT_1" : App.sharkStats.healthCriticalString,
                m_isRobo ? Sfx.sfx_RoboCritical : Sfx.sfx_critical);
        }
        else if (m_healthPower < StarvingHealth)
        {
            WarnOfDanger(App.sharkStats.healthStarvingString, m_isRobo ? Sfx.sfx_RoboStarving : Sfx.sfx_starving);
        }
        else SilenceDanger();
    }

    private static bool HasBabyBall => App.inventoryManager is { } owned && owned.IsEquipped("Baby Ball");

    private void WarnOfWater(string key)
    {
        if (GameLogic.Messages.OrNone() is not { } messages || !messages.Warn(key, messages.m_waterColor, messages.m_waterMaterial)) return;
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_critical, position);
    }

    /// <summary>Asked for in every frame; text and voice come again when the last ones are over.</summary>
    private void WarnOfDanger(string key, Sfx voice)
    {
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectFromSource(voice, m_audioSourceDanger);
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.Warn(Phrases.Variant(key, IsDryingOut ? Ashore : IsTooDeep ? Deep : ""), messages.m_dangerColor, messages.m_dangerMaterial);
    }

    private void SilenceDanger()
    {
        if (m_audioSourceDanger is not { IsPlaying: true }) return;
        if (App.soundPlayer.Alive()) App.soundPlayer.StopSoundEffect(m_audioSourceDanger);
    }
}
