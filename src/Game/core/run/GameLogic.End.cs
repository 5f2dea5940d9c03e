/// <summary>How a run ends, and what it pays.</summary>
public sealed partial class GameLogic
{
    private const float SecondsBeforeResults = 1;

    /// <summary>The shark has died: the player may bring it back within so many seconds.</summary>
    public void OnSharkDeath(float time)
    {
        OnSharkDeathZELK(time);
        QZM.QZMTracking.Instance.saveMe((int)time);
    }

    public void OnSharkDeathZELK(float time)
    {
        if (UIHudManager.Instance is { } hud) hud.ShowSaveMe(time, AfterOffer);
        else AfterOffer(false, false);
    }

    private static void AfterOffer(bool sharkSaved, bool savedByVideoAd)
    {
        if (!sharkSaved)
        {
            Deza.Wait(SecondsBeforeResults, OnPlayerDeath, true);
            return;
        }
        if (ms_player.Alive()) ms_player.ComeBackToLife(savedByVideoAd);
        PlayJingle(Sfx.sfx_SaveMe);
    }

    /// <summary>Ends the run, pays it out once, and shows the results.</summary>
    public static void OnPlayerDeath()
    {
        if (IsGameOver) return;
        IsGameOver = true;
        if (App.gameLogic.Alive()) App.gameLogic.StopSlowMotion();
        if (UIHudManager.Instance is { } hud) hud.ActivateMoonRushEffect(false);

        var coins = CountCoins();
        var coinsCollected = coins + friendsBonusGoldAmount;
        if (App.gameStats is { } stats)
        {
            stats.AddToStat(GameStats.StatsType.totalCoins, coins);
            stats.AddToStat(GameStats.StatsType.totalGems, sessionPremiumCurrency);
        }
        // Nothing of this may keep the player from his coins.
        FlowManager.Guard("Report of the run", () => ReportRun(coinsCollected));
        FlowManager.Guard("REZManager", REZManager.Instance.OnGameRunEnd);
        if (App.sharkStats.Alive()) App.sharkStats.AddToSharkStats(coinsCollected, sessionPremiumCurrency, GrowthOfRun);
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchResultsScreen());
    }

    /// <summary>What the run would bring if it ended now; nothing when none goes on.</summary>
    public static (int Coins, int Gems, float Growth) Unpaid => IsGameOver || Deza._FlowManager is not { State: FlowManager.EState.InGame }
        ? default : (CountCoins() + friendsBonusGoldAmount, sessionPremiumCurrency, GrowthOfRun);

    /// <summary>Novelty sharks grow for one run only.</summary>
    private static float GrowthOfRun => ms_player.Alive() && App.sharkStats.Alive() && !App.sharkStats.IsCurrentNoveltyShark()
        ? ms_player.growthFactor - sessionStartGrowth : 0;

    /// <summary>The run's coins with its bonuses. What worn things add comes on top, from the collected coins alone.</summary>
    private static int CountCoins()
    {
        survivalBonus = BonusMultiplier.Instance.GetSurvivalBonus(GameTime);
        bonusObjBonus = BonusMultiplier.Instance.GetBonusObjectPoints();
        accessoriesGoldPercentage = (accessoryEffects.m_gold - 1) * 100;
        friendsBonusGoldAmount = (int)(accessoriesGoldPercentage * sessionStandardCurrency / 100);
        var coins = sessionStandardCurrency + survivalBonus + bonusObjBonus;
        return GameProgress.BizLogic.IsAdsFree ? coins * GameProgress.BizLogic.mEndGameAdsFreeMultiplier : coins;
    }

    private static void ReportRun(int coinsCollected)
    {
        float average = 0, min = 0, max = 0;
        string? heatmap = null;
        if (m_analyticsFpsHeatmapRunner.Alive())
        {
            try
            {
                average = m_analyticsFpsHeatmapRunner.GetAverage();
                heatmap = m_analyticsFpsHeatmapRunner.StopAndGetHeatmap();
            }
            catch (Exception e) { ZELK.ZELKLogger.LogError("The frame rate of the run is not known: " + e.Message); }
            (min, max) = (m_analyticsFpsHeatmapRunner.Min, m_analyticsFpsHeatmapRunner.Max);
        }
        ZELKAnalytics.ReportGameEnded((int)GameTime, playerScore, false, coinsCollected, sessionPremiumCurrency,
            mNumSaveMeDoneWithGems,
            m_areaGameTimes, ZELKNativeBinding.DeviceModel, PlatformUtils.Instance.deviceType.ToString(),
            Deza._FlowManager.mLoadGamePlayTaskDuration, average, min, max, heatmap ?? "");
    }

    /// <summary>Writes the records of the run into the player's history.</summary>
    public static void CheckEndGameAchievements()
    {
        if (App.gameStats is not { } stats) return;
        Raise(stats, GameStats.StatsType.longestSwim, (int)distTravelledThisTime);
        stats.AddToStat(GameStats.StatsType.totalSwam, (int)distTravelledThisTime);
        distSwamThisTime = 0;
        stats.AddToStat(GameStats.StatsType.totalTime, (int)GameTime);
        Raise(stats, GameStats.StatsType.bestSurvivalTime, (int)GameTime);
    }

    private static void Raise(GameStats stats, GameStats.StatsType record, int value) =>
        stats.SetStat(record, Math.Max(value, stats.GetStat(record)));
}
