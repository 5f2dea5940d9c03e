/// <summary>
/// What the player does, counted and told to whoever listens. Nothing leaves this computer: no sender is configured.
/// </summary>
public static partial class ZELKAnalytics
{
    /// <summary>Raised for every report with its name and details.</summary>
    public static event Action<string, object?[]>? Reported;

    /// <summary>
    /// Holds the member name of a KILLED_BY value as text. ReportGameStarted sets it back to
    /// Unknown, so a cause left from one run isn't carried into the next.
    /// </summary>
    public static string m_KilledBy = nameof(KILLED_BY.Unknown);
    public static bool m_GamePlaySessionRunning;

    /// <summary>
    /// Holds the Clock.RealNow of each loading that has begun and not yet been measured.
    /// ReportLoadingTimeNow takes its entry out, so one start gives at most one duration.
    /// </summary>
    private static Dictionary<ELoadingTimesAction, double> mLoadingTimesStartedAt = new();

    /// <summary>
    /// Without a listener the report is dropped, not kept for later. Listeners run inside this
    /// call, so a slow one holds up the game code that reports, and an exception from one reaches
    /// that code.
    /// </summary>
    private static void Report(string what, params object?[] details) => Reported?.Invoke(what, details);

    /// <summary>How far the player has come: the best owned shark and its size as one number.</summary>
    public static int GetMaxSharkProgression()
    {
        // Stays 0 when every shark is locked, which is also the number of a shark with value 0 at
        // size level 1.
        var best = 0;
        foreach (var shark in SharkStats.basicTypes)
        {
            // Every type in basicTypes must have stats: the result isn't checked, and a missing
            // one ends in a null reference exception.
            var progress = Deza._Instance._SharkStats.GetStats(shark)!.progress;
            if (progress.playLocked) continue;
            // Size levels count from 1 and the result from 0, so level 4 gives 3. Level 10 gives 9
            // while it is still growing and 10 once growth reaches 1, which keeps a full-grown
            // shark apart from one that has just reached the last size.
            var level = progress.sizeLevel == 10 && progress.growth >= 1 ? 10 : progress.sizeLevel - 1;
            // Each shark has 21 numbers to itself, so a later shark at its first size beats an
            // earlier one that is full-grown. Shark value 3 at level 10 and full growth gives 3 *
            // 21 + 10 = 73, and value 4 at level 1 gives 84.
            best = Math.Max(best, (int)shark * 21 + level);
        }
        return best;
    }

    public static void ReportCoinsCollected(int coins, bool multiplayer, CURRENCY_SOURCES source)
    {
        // Goes out before the total grows: a listener that reads m_CoinsCollectedTotal still sees
        // it without these coins. ReportGemsCollected keeps the same order.
        Report("CoinsCollected", coins, multiplayer, source);
        m_CoinsCollectedTotal += coins;
    }

    public static void ReportGemsCollected(int gems, bool multiplayer, CURRENCY_SOURCES source)
    {
        Report("GemsCollected", gems, multiplayer, source);
        m_GemsCollectedTotal += gems;
    }

    public static void ReportGiftedItem(string itemName, FreeItemSource source) => Report("GiftedItem", itemName, source);
    public static void ReportBoughtItemByName(string name) => Report("BoughtItemByName", name);

    public static void ReportBoughtItemWithCoins(string item_type, string item_name, int coins, bool consumable,
        bool increaseBuyNumber) =>
        Report("BoughtItemWithCoins", item_type, item_name, coins, consumable, increaseBuyNumber);

    public static void ReportBoughtItemWithGems(string item_type, string item_name, int gems, bool consumable,
        bool increaseBuyNumber) =>
        Report("BoughtItemWithGems", item_type, item_name, gems, consumable, increaseBuyNumber);

    public static void ReportBoughtSharkWithCoins(SharkType shark, int coins, SharkDiscountsManager.SharkDiscount? discount) =>
        Report("BoughtSharkWithCoins", shark, coins, discount);
    public static void ReportBoughtSharkWithGems(SharkType shark, int gems, SharkDiscountsManager.SharkDiscount? discount) =>
        Report("BoughtSharkWithGems", shark, gems, discount);
    public static void ReportSharkUnlocked(SharkType shark) => Report("SharkUnlocked", shark);
    public static void ReportSharkProgressionJump(int initialValue, int finalValue, int numberOfJumps) =>
        Report("SharkProgressionJump", initialValue, finalValue, numberOfJumps);
    public static void ReportBoughtAttribute(SharkType shark, string attribute, int level, int coins) =>
        Report("BoughtAttribute", shark, attribute, level, coins);
    public static void ReportTopUpFunnel(ETopUpAction action, ETopUpOrigin origin, string recommendedIAP, string purchasedIAP) =>
        Report("TopUpFunnel", action, origin, recommendedIAP, purchasedIAP);
    public static void ReportTopUpFunnelStart(bool reset) => Report("TopUpFunnelStart", reset);

    /// <summary>Gives the number of the attempt, to be passed back with its result.</summary>
    public static int ReportIAPTaskStart(EIAPTaskOrigin origin) { Report("IAPTaskStart", origin); return 0; }

    /// <summary>
    /// Passes on just the code of the result, not the result itself. The number in retry is the one
    /// ReportIAPTaskStart gave, which is 0 for each attempt.
    /// </summary>
    public static void ReportIAPTaskResult(EIAPTaskOrigin origin, ZELK.IAP.IAPResult result, int retry) =>
        Report("IAPTaskResult", origin, result.MyCode, retry);

    // ---- the session

    public static void AddProviders(bool onlyVYN) { }

    /// <summary>
    /// An id that is already set stays as it is, so a stored one has to be in m_UserGUID before
    /// this call if it is to be kept.
    /// </summary>
    public static void InitAndRunProviders() { if (m_UserGUID == "") m_UserGUID = Dice.NewId().ToString(); }

    public static void ReportAppSessionStop(string stopCause) => Report("AppSessionStop", stopCause);
    public static void ReportAppStartedOrMaximized() => Report("AppStartedOrMaximized");

    /// <summary>
    /// Raises two reports, the second through ReportAppSessionStop. Minimizing ends the session
    /// just as quitting does, both with the cause app_closed.
    /// </summary>
    public static void ReportAppMinimizedOrQuit()
    {
        Report("AppMinimizedOrQuit");
        ReportAppSessionStop("app_closed");
    }

    public static void ReportMiscInfo(EMiscInfoKey key, string value) => Report("MiscInfo", key, value);
    public static void ReportFirstTimeFunnelStage(FUNNEL_STEPS step) => Report("FirstTimeFunnelStage", step);

    /// <summary>
    /// A second start of the same action overwrites the first time, so the duration then counts
    /// from the later start.
    /// </summary>
    public static void ReportLoadingTimeStart(ELoadingTimesAction action) => mLoadingTimesStartedAt[action] = Clock.RealNow;

    /// <summary>Seconds since the loading began.</summary>
    public static float ReportLoadingTimeNow(ELoadingTimesAction action)
    {
        // Looks up the start and removes it in one step. Without a start, or when asked a second
        // time, the answer is 0 and nothing is reported.
        if (!mLoadingTimesStartedAt.Remove(action, out var since)) return 0;
        // Subtracts as double and only then narrows to float, so a short loading keeps its
        // fraction even when the clock's value is large.
        var seconds = (float)(Clock.RealNow - since);
        Report("LoadingTimeNow", action, seconds);
        return seconds;
    }

    // ---- runs

    public static void ReportGameStarted(int shark, bool multiplayer)
    {
        // Must look at the count before it is raised. At the first run it is 0 and the flag stays;
        // at the second it is 1 and the player leaves the first-time funnel.
        if (m_GameLoopCount > 0) m_IsUserInFirstTimeFunnel = false;
        m_GameLoopCount++;
        m_KilledBy = nameof(KILLED_BY.Unknown);
        Report("GameStarted", shark, multiplayer);
    }

    public static void ReportGamePlaySessionStart()
    {
        // Set before the report, so listeners already see the session as running; the stop clears
        // it before its report likewise. ReportGamePlaySessionResumed leaves the flag alone.
        m_GamePlaySessionRunning = true;
        Report("GamePlaySessionStart");
    }

    public static void ReportGamePlaySessionStop()
    {
        m_GamePlaySessionRunning = false;
        Report("GamePlaySessionStop");
    }

    public static void ReportGamePlaySessionResumed() => Report("GamePlaySessionResumed");

    /// <summary>
    /// The coins and gems of the run are only reported here, not added to the totals, because
    /// ReportCoinsCollected and ReportGemsCollected already add them when they are collected.
    /// Listeners get the caller's own areaTimes dictionary, so one that keeps it also sees later
    /// changes to it.
    /// </summary>
    public static void ReportGameEnded(int time, int score, bool multiplayer, int coinsCollected, int gemsCollected,
        int continuesUsed,
        Dictionary<AreaTransitionManager.Area, float> areaTimes, string deviceModel, string deviceType, float gameLoadDuration,
        float averageFps, float minFps, float maxFps, string fpsHeatmapData)
    {
        // Added before the report, unlike coins and gems, so a listener that reads
        // m_TimeSpentInGame finds this run included.
        m_TimeSpentInGame += time;
        Report("GameEnded", time, score, multiplayer, coinsCollected, gemsCollected, continuesUsed, areaTimes, deviceModel,
            deviceType,
            gameLoadDuration, averageFps, minFps, maxFps, fpsHeatmapData);
    }
}
