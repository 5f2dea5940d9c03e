using Stat = GameStats.StatsType;

namespace ZELK;

/// <summary>What a run earns: points, coins and growth.</summary>
public partial class Player
{
    /// <summary>
    /// The one entry of everything that the player earns: food, coins, gems, growth, and points with all that multiplies them.
    /// The dead earn nothing, and neither does anybody once the run is paid: the sea lives on for a moment, and the results must say what
    /// was paid.
    /// </summary>
    public void AwardPointsHealthBoostCoinsGemsGrowth(int points, float health, float boost, int coins, int gems, float growth)
    {
        if (isDead || GameLogic.IsGameOver) return;
        Feed(health * Effects.m_food);
        boostPower = MathF.Min(boostPower + boost, boostPowerMax);
        if (coins > 0) EarnCoins(coins);
        if (gems > 0) EarnGems(gems);
        Grow(growth);
        var earned = Score(points);
        RaiseRecord(Stat.highestScore, GameLogic.playerScore);
        RaiseRecord(Stat.mostCoins, GameLogic.sessionStandardCurrency);
        if (GameLogic.LiveEventSession is not { } session) return;
        if (coins > 0) session.AddCoins(coins);
        if (earned > 0) session.AddPoints(earned);
    }

    private static UIHudManager? Hud => UIHudManager.Instance;

    /// <summary>Food also charges the powers on the display's button: the way to hyperspace, and the shark's own.</summary>
    private void Feed(float health)
    {
        healthPower = MathF.Min(m_healthPower + health, m_healthPowerMax);
        if (Hud.OrNone() is not { } hud) return;
        if (PortalController.Instance.Alive() && !IsInHyperspace) hud.AbilityAmount += health;
        if (HasSpecialAbility) hud.AbilityAmount += health;
    }

    private static void EarnCoins(int coins)
    {
        GameLogic.sessionStandardCurrency += coins;
        if (Hud.OrNone() is { } hud) hud.AddGold(coins);
        Missions.FireCoinsEvent(coins);
    }

    private static void EarnGems(int gems)
    {
        GameLogic.sessionPremiumCurrency += gems;
        if (Hud.OrNone() is { } hud) hud.AddGems(gems);
        Missions.FireGemsEvent(gems);
    }

    private void Grow(float growth)
    {
        if (!App.sharkStats.Alive()) return;
        growth *= App.sharkStats.CurrentStats.growthMultiplier;
        if (App.sharkStats.IsCurrentNoveltyShark())
        {
            growthFactor = Maths.Clamp01(m_growth + growth);
            return;
        }
        var events = BonusEventManager.Instance;
        if (events.IsEventTypeRunning(BonusEventManager.EBonusType.Growth)) growth *= events.GetBonusMultiplier();
        growthFactor = m_growth + growth * (1 + Effects.m_growthMultiplier);
    }

    /// <summary>What so many points add to the score at the moment.</summary>
    public int GetPointsEarned(int points)
    {
        if (isDead) return 0;
        // In 64 bits: a very long run must not turn its score into a debt.
        var streak = App.killManager.Alive() ? App.killManager.GetCurrentPointsMultiplier() : 1;
        var earned = (long)points * (IsInHyperspace ? 2 : 1) * streak;
        return GameLogic.GetAccessoryScaledPoints((int)Math.Clamp(earned, int.MinValue, int.MaxValue));
    }

    private int Score(int points)
    {
        var scaled = GetPointsEarned(points);
        GameLogic.playerScore = (int)Math.Clamp((long)GameLogic.playerScore + scaled, int.MinValue, int.MaxValue);
        Missions.FireScoreEvent(scaled);
        return scaled;
    }

    private static void RaiseRecord(Stat record, int value)
    {
        if (App.gameStats is { } stats && value > stats.GetStat(record)) stats.SetStat(record, value);
    }

    public void ResetPointsHealthBoostCoinsGemsGrowth()
    {
        healthPower = MathF.Min(100, App.sharkStats.sharkHealth);
        boostPower = MathF.Min(boostPower, boostPowerMax);
        GameLogic.sessionStandardCurrency = GameLogic.sessionPremiumCurrency = GameLogic.playerScore = 0;
    }

    // ---- growing up

    /// <summary>A new level fills both bars.</summary>
    public void OnLevelUp(int level)
    {
        if (m_LevelUpParticles.Alive())
        {
            m_LevelUpParticles.Thing.LocalRotation = Maths.FromAngles(m_levelUpParticleRotation);
            m_LevelUpParticles.PlayAll();
        }
        healthPower = m_healthPowerMax;
        boostPower = boostPowerMax;
        GameLogic.Messages.OrNone()?.StopWarnings();
        if (App.sharkStats.Alive() && App.sharkStats.IsCurrentBasicShark())
        {
            ZELKAnalytics.ReportSharkLevelUp(GameLogic.playerScore, (int)GameLogic.GameTime, GameLogic.sessionStandardCurrency,
                GameLogic.sessionPremiumCurrency);
        }
        GameLogic.PlayJingle(Sfx.sfx_level_up);
        Missions.EventFired(new MissionSystem.ReachSharkLevelMissionEvent { Count = 1, Level = level });
    }

    /// <summary>Novelty sharks grow within one run, and everything grows with them.</summary>
    private void UpdateInstantGrowthChange()
    {
        if (!m_growthChanged || !App.sharkStats.Alive() || !App.sharkStats.IsCurrentNoveltyShark()) return;
        m_growthChanged = false;
        var sharks = App.sharkStats;
        sharks.RefreshCurrentNoveltySharkStatsFromGrowth(m_growth);
        boostTank.SetDrain(CalculateBoostDrainPerSecond());
        healthPowerMax = sharks.sharkHealth;
        m_baseSpeed = sharks.sharkSpeed;
        m_bitePower = sharks.sharkBitePower;
        m_biteRadius = m_biteRadiusFraction * sharks.sharkSize;
        Thing.LocalScale = new Vector3(sharks.sharkScale);
        if (m_weresharkController.Alive()) m_weresharkController.UpdateStates();
    }
}
