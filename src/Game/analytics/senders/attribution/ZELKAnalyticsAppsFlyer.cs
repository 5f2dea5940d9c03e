/*
 * Passes a few game reports on to AppsFlyerManager and remembers which one-time events have gone
 * out. Hooks end in SendEvent or SendPurchaseEvent, which ask Service for a manager and return
 * false when there is none. A one-time flag is set only on a true result, so a refused milestone
 * stays due. The state is static and shared by all instances. Load and LoadRemoteConfiguration
 * belong before InitAnalytics, which reads the saved flag and the switch and then settles both for
 * the session.
 */
using System.Globalization;
using EventParams = System.Collections.Generic.Dictionary<string, string>;

/// <summary>
/// Tells an attribution service of a new player's first steps, videos and purchases, if he has agreed to it. This edition does not
/// register it; its flags only pass from save to save.
/// </summary>
public sealed class ZELKAnalyticsAppsFlyer : ZELKAnalyticsEventSender
{
    /// <summary>
    /// Both are compared with &gt;=, so a player who passed the mark while nothing could be sent
    /// still qualifies later.
    /// </summary>
    private const int RunsOfTutorial = 3, RunsOfRegular = 10;

    /// <summary>
    /// Stays null for a player who was not new when this sender first started.
    /// </summary>
    private static AppsFlyerManager? mAppsFlyerManager;
    /// <summary>
    /// mIsEnabled has two meanings: before InitAnalytics it is the remote switch, afterwards it
    /// tells whether the manager started.
    /// </summary>
    private static bool mInitDone, mIsEnabled = true;

    // Saved: whether he was new when this sender first started, and what has been sent.
    private static bool mIsEnabledForThisUser, mFirstAdShown, mTutorialCompleted, mFirstTenRuns, mFirstPurchaseDone;
    private static bool m2ndSharkUnlocked, m3rdSharkUnlocked, m4thSharkUnlocked, m5thSharkUnlocked;

    /// <summary>None while nothing may be sent.</summary>
    private static AppsFlyerManager? Service =>
        AgeGateManager.Instance.IsAdultWithAnalyticsAndMarketingAllowed() && mIsEnabled && mInitDone ? mAppsFlyerManager : null;

    public static void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        // After the start mIsEnabled holds the result of Init, and a late configuration must not
        // overwrite it. The current value serves as the default, so a missing variable changes
        // nothing.
        if (!mInitDone) mIsEnabled = provider.GetVariableBoolean("AppsFlyer.Enabled", mIsEnabled);
    }

    public override void InitAnalytics(string? userID)
    {
        if (!mIsEnabled) return;
        // The |= keeps a saved true once runs have been played. With 0 runs the player is marked
        // as new; with 5 runs and no saved mark he stays unmarked and no manager is made.
        mIsEnabledForThisUser |= ZELKAnalytics.m_GameLoopCount == 0;
        if (mIsEnabledForThisUser) mAppsFlyerManager = new AppsFlyerManager();
        // The && stops before Init for an unmarked player, whose manager is null.
        mIsEnabled = mIsEnabledForThisUser && mAppsFlyerManager!.Init(userID);
        // This has to precede the events below, because Service is null until it is set.
        mInitDone = true;
        if (!mIsEnabled) return;
        SendEvent("af_app_launch", null);
        FlushOneTimeEvents();
    }

    /// <summary>
    /// The name is not used: FlushOneTimeEvents looks up the unlocked sharks itself, so it also
    /// catches unlocks missed earlier.
    /// </summary>
    public override void ReportSharkUnlocked(string? sharkName) => FlushOneTimeEvents();

    public override void ReportGameEnded(string? shark, int score, int gameDuration, int coinsCollected, int gemsCollected,
        int continuesUsed, string? postPurchase, int FriendBonus, Dictionary<AreaTransitionManager.Area, float> areaGameTimes,
        string? deviceModel, string? deviceType, float gameLoadDuration, float averageFps, float minFps, float maxFps,
        string? fpsHeatmapData) => FlushOneTimeEvents();

    public override void ReportAdEnd(bool success, string? provider, string? adsType, int adViewingDuration)
    {
        if (!success) return;
        // The first successful video sends both events. If the first-time event is refused, it
        // waits for the next successful video, as FlushOneTimeEvents does not cover it.
        SendOnce(ref mFirstAdShown, true, "af_first_ad_shown");
        SendEvent("af_ad_shown", null);
    }

    public override void ReportIAPPurchased(string? transactionId, string? productIdentifier, string? currentyCode, float price) =>
        mFirstPurchaseDone |= SendPurchaseEvent(currentyCode ?? "", price, !mFirstPurchaseDone);

    /// <summary>True when it went out.</summary>
    public static bool SendEvent(string eventName, EventParams? eventParams) => Service?.LogAppEvent(eventName, eventParams) == true;

    public static bool SendPurchaseEvent(string currency, float revenue, bool firstPurchase) =>
        Service?.LogInAppPurchase(currency, revenue, firstPurchase) == true;

    /// <summary>A milestone that cannot be sent now stays due.</summary>
    public static void FlushOneTimeEvents()
    {
        // Each milestone is judged on its own. At 12 runs with neither run event sent, both go out
        // in one call, and the hammerhead can be reported before the mako.
        var (runs, sharks) = (ZELKAnalytics.m_GameLoopCount, Deza._Instance._SharkStats);
        SendOnce(ref mTutorialCompleted, runs >= RunsOfTutorial, "af_tutorial_completion");
        SendOnce(ref mFirstTenRuns, runs >= RunsOfRegular, "af_first_10_runs_completed");
        SendOnce(ref m2ndSharkUnlocked, sharks.IsSharkUnlocked(SharkType.mako), "af_2_shark_unlocked");
        SendOnce(ref m3rdSharkUnlocked, sharks.IsSharkUnlocked(SharkType.hammerhead), "af_3_shark_unlocked");
        SendOnce(ref m4thSharkUnlocked, sharks.IsSharkUnlocked(SharkType.tiger), "af_4_shark_unlocked");
        SendOnce(ref m5thSharkUnlocked, sharks.IsSharkUnlocked(SharkType.greatWhite), "af_5_shark_unlocked");
    }

    private static void SendOnce(ref bool wasSent, bool isDue, string eventName)
    {
        // The ref writes the result straight into the saved flag; a refusal leaves it false, so
        // the next call tries again.
        if (!wasSent && isDue) wasSent = SendEvent(eventName, null);
    }

    // ---- the save

    public static void Load(ValueMap? data)
    {
        // The keys must match those in Save. Null data clears each flag, so a new save does not
        // inherit the previous one's.
        mIsEnabledForThisUser = Flag(data, "EnabledForThisUser");
        mFirstAdShown = Flag(data, "FirstAdShown");
        mTutorialCompleted = Flag(data, "TutorialCompleted");
        mFirstTenRuns = Flag(data, "FirstTenRuns");
        mFirstPurchaseDone = Flag(data, "FirstPurchaseDone");
        m2ndSharkUnlocked = Flag(data, "2ndSharkUnlocked");
        m3rdSharkUnlocked = Flag(data, "3rdSharkUnlocked");
        m4thSharkUnlocked = Flag(data, "4thSharkUnlocked");
        m5thSharkUnlocked = Flag(data, "5thSharkUnlocked");
    }

    public static ValueMap Save() => new()
    {
        ["EnabledForThisUser"] = mIsEnabledForThisUser,
        ["FirstAdShown"] = mFirstAdShown,
        ["TutorialCompleted"] = mTutorialCompleted,
        ["FirstTenRuns"] = mFirstTenRuns,
        ["FirstPurchaseDone"] = mFirstPurchaseDone,
        ["2ndSharkUnlocked"] = m2ndSharkUnlocked,
        ["3rdSharkUnlocked"] = m3rdSharkUnlocked,
        ["4thSharkUnlocked"] = m4thSharkUnlocked,
        ["5thSharkUnlocked"] = m5thSharkUnlocked,
    };

    private static bool Flag(ValueMap? data, string key)
    {
        // A missing key or null data gives null, which converts to false. The text "true" and the
        // number 1 give true, while text such as "yes" throws and is taken as false.
        try { return Convert.ToBoolean(data?.GetValueOrDefault(key), CultureInfo.InvariantCulture); }
        catch (Exception e) when (e is FormatException or InvalidCastException) { return false; }
    }
}
