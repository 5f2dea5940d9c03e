/// <summary>Videos, and rewards that cost nothing.</summary>
public static partial class ZELKAnalytics
{
    private const string RewardedVideo = "Rewarded_Video";

    /// <summary>
    /// Set by the first video that is counted, and nothing here clears it, so a session lasts as
    /// long as the program runs.
    /// </summary>
    private static bool m_adShowedInThisSession;

    /// <summary>The labels of the video that is playing, if it has any, replace those of its place.</summary>
    public static void ReportAdStart(bool adWasAvailable, string rewardType, string provider, string adLocation) =>
        ReportAdStartZELK(adWasAvailable, rewardType, provider, adLocation, UseLabelsOfVideo);

    /// <summary>
    /// Only null leaves a label as it was; an empty text from VideoAdsManager would replace it. The
    /// two labels are judged separately, so a video may change one and keep the other.
    /// </summary>
    private static void UseLabelsOfVideo(ref string adsType, ref string rewardType)
    {
        adsType = VideoAdsManager.Instance.adTracking ?? adsType;
        rewardType = VideoAdsManager.Instance.rewardTracking ?? rewardType;
    }

    /// <summary>
    /// The labels are settled in three steps: the place gives them, the caller's rewardType fills
    /// in where the place has no reward of its own, and qzm may change both last. For v4vcCoins the
    /// reward is coins whatever the caller passed; an unlisted place gives Unknown with the
    /// caller's reward.
    /// </summary>
    public static void ReportAdStartZELK(bool adWasAvailable, string rewardType, string provider, string adLocation,
        QZM.VoidRefStringRefString qzm)
    {
        // A video that was not available is still reported, but not counted as started.
        if (adWasAvailable) CountAd();
        var (adsType, usualReward) = KindOfAd(adLocation);
        var reward = usualReward ?? rewardType;
        qzm(ref adsType, ref reward);
        Send(sender => sender.ReportAdStart(adWasAvailable, reward, provider, adsType));
    }

    /// <summary>
    /// Raises two saved counters: one for each video, one for each session with at least one. Three
    /// videos in a session add 3 to the first and 1 to the second.
    /// </summary>
    private static void CountAd()
    {
        GameProgress.BizLogic.m_adsStartedCount++;
        if (m_adShowedInThisSession) return;
        m_adShowedInThisSession = true;
        GameProgress.BizLogic.m_adsSessionsWithAnyAdShownCount++;
    }

    /// <summary>
    /// A null reward lets the caller's text stand, while the "none" of endGameAd is a text like the
    /// others and replaces it.
    /// </summary>
    private static (string Type, string? Reward) KindOfAd(string adLocation) => adLocation switch
    {
        "v4vcCoins" => (RewardedVideo, "coins"),
        "v4vcGems" => (RewardedVideo, "gems"),
        "SaveMe" => (RewardedVideo, "extra live"),
        "Duduvirada" => (RewardedVideo, "runRewardX2"),
        "DailyReward" => (RewardedVideo, "dailyRewardX2"),
        "endGameAd" => ("Display_Video", "none"),
        _ => ("Unknown", null),
    };

    /// <summary>
    /// Falls back to the bare place, where ReportAdEndZELK sends the kind of the video. Without a
    /// label from VideoAdsManager, SaveMe goes out as SaveMe here and as Rewarded_Video there.
    /// </summary>
    public static void ReportAdEnd(bool success, string provider, string adLocation, int adViewingDuration) =>
        Send(sender => sender.ReportAdEnd(success, provider, VideoAdsManager.Instance.adTracking ?? adLocation, adViewingDuration));

    public static void ReportAdEndZELK(bool success, string provider, string adLocation, int adViewingDuration) =>
        Send(sender => sender.ReportAdEnd(success, provider, KindOfAd(adLocation).Type, adViewingDuration));

    public static void ReportVideoViewSuccess(string location, string provider, string currencyType, int currencyAmount) =>
        Send(sender => sender.ReportVideoViewSuccess(provider, currencyType, currencyAmount, CoinBalance, GemBalance, PlacementOf(location)));

    public static void ReportVideoViewFailure(string location, string provider, string currencyType, int currencyAmount, string reason) =>
        Send(sender => sender.ReportVideoViewFailure(provider, currencyType, currencyAmount, CoinBalance, GemBalance, reason, PlacementOf(location)));

    /// <summary>
    /// Both video view reports send their place through here, so the renamed place is the same for
    /// success and failure.
    /// </summary>
    private static string PlacementOf(string location) => location == "Duduvirada" ? "RunReward" : location;

    // ---- rewards

    public static void ReportMultiplyEarnedCoinsByVideoAdWatch(EMultiplyEarnedCoinsResult result, float coinsMultiplier,
        int earnedCoins) =>
        Send(sender => sender.ReportMultiplyEarnedCoinsByVideoAdWatch(result.ToString(), coinsMultiplier, earnedCoins));

    /// <summary>
    /// The cycle and the origin go out as the names of their enum members, so renaming a member
    /// changes what is sent.
    /// </summary>
    public static void ReportDailyRewardCollected(DailyRewardManager.ERewardsCycle rewardsCycle, int day, int overallDay,
        int cycleLength, string currenty, int amount, DailyRewardManager.EDailyRewardOrigin origin) =>
        Send(sender => sender.ReportDailyRewardCollected(rewardsCycle.ToString(), day, overallDay, cycleLength, currenty, amount, origin.ToString()));

    public static void ReportIncomingReward(string rewardCode, string rewardSku, int rewardAmount) =>
        Send(sender => sender.ReportIncomingReward(rewardCode, rewardSku, rewardAmount));

    /// <summary>
    /// The caller's saveMeCount is sent as it stands and is separate from m_SaveMeUseCount, which
    /// grows by one at each call, whatever was used to pay.
    /// </summary>
    public static void ReportSaveMeUsed(int saveMeCount, ESaveMeUsing saveMeUsing, int gemsCost, bool iapDone,
        bool adsButtonShown,
        bool adsFailedToShown)
    {
        m_SaveMeUseCount++;
        Send(sender => sender.ReportSaveMeUsed(saveMeCount, saveMeUsing.ToString(), gemsCost, iapDone, adsButtonShown, adsFailedToShown));
    }
}
