/*
 * Ties the settings, statistics, rewards, prompts and offers of the running game to keys in the
 * save. Most of them are rows in tables of Value, each with a way to load and a way to store, and
 * the order of the rows is the order in which they are given. Their functions look up managers
 * such as Deza._Instance only when they are called, so the tables can be built early, but those
 * objects must exist before a load or a store. Lists of variable length, such as the bought
 * promotions, have methods of their own, and the age is only stored.
 */
using static GameProgress;

/// <summary>Records, settings, and what the game remembers of its prompts and offers.</summary>
public sealed partial class PersistencePopulation
{
    /// <summary>
    /// Makes one row for each member of StatsType, so a new statistic is saved without any change
    /// here. The key holds the member's name and not its number: members may be reordered, but
    /// after a renaming the old value is no longer found. The functions are not static because each
    /// keeps its own stat.
    /// </summary>
    private static readonly Value[] statistics = Array.ConvertAll(Enum.GetValues<GameStats.StatsType>(), static stat => Number(
        $"GameStats[{stat}]", () => Deza._Instance._GameStats.GetStat(stat), value => Deza._Instance._GameStats.SetStat(stat, value)));

    /// <summary>
    /// The control method is spread over two keys. IsTilt is the one that is loaded, and gives tilt
    /// or touch; the row for IsMouse has an empty load and only writes. With the mouse in use the
    /// save holds false for IsTilt and true for IsMouse.
    /// </summary>
    private static readonly Value[] settings =
    [
        Text("CurrentLanguage", static () => Localization.instance.currentLanguage, static language =>
        {
            // An empty text leaves the language as it is. Any other goes through the flow manager,
            // which must therefore exist when the settings are loaded.
            if (language != "") Deza._FlowManager.ChangeLanguage(language);
        }),
        Flag("IsSoundMuted", static () => Deza._Instance._SoundPlayer.IsSoundMuted, static v => Deza._Instance._SoundPlayer.IsSoundMuted = v),
        Flag("IsTilt", static () => GameInput.CurrentControlMethod == ControlMethod.tilt,
            static tilts => GameInput.CurrentControlMethod = tilts ? ControlMethod.tilt : ControlMethod.touch),
        new(static () => { }, static () => AddValue("IsMouse", GameInput.CurrentControlMethod == ControlMethod.mouse)),
    ];

    /// <summary>
    /// LastPlayed stores Today and not the field in BizLogic, so each save carries the day on which
    /// it was made. DailyRewardLatestStamp falls back on DailyRewardLastCollected, and only then on
    /// the default date, so a save that has just the older key still yields a time.
    /// GameLoopsSinceLastUpdate falls back on its own present value: without the key, loading
    /// changes nothing. The fallback days are functions, asked for when they are needed and not
    /// when the table is built.
    /// </summary>
    private static readonly Value[] business =
    [
        PastDay("LastPlayed", static () => Today, static v => BizLogic.m_lastPlayed = v, static () => Today),
        PastDay("DailyRewardLastCollected", static () => BizLogic.m_dailyRewardLastCollected, static v => BizLogic.m_dailyRewardLastCollected = v,
            static () => default),
        new(static () => DailyRewardManager.Instance.LatestStamp = GetDateTime("DailyRewardLatestStamp", GetDateTime("DailyRewardLastCollected", default)),
            static () => AddValue("DailyRewardLatestStamp", DailyRewardManager.Instance.LatestStamp)),
        PastDay("XpromoRewardLastCollected", static () => BizLogic.m_xPromoRewardLastCollected, static v => BizLogic.m_xPromoRewardLastCollected = v,
            static () => default),
        PastDay("FirstGame", static () => BizLogic.m_firstGame, static v => BizLogic.m_firstGame = v, static () => Today),
        new(static () => BizLogic.m_lastIAPDone = GetDateTime("LastIAPDone", default), static () => AddValue("LastIAPDone", BizLogic.m_lastIAPDone)),
        Number("DailyRewardCounter", static () => BizLogic.DailyRewardCounter, static v => BizLogic.DailyRewardCounter = v),
        Number("DailyRewardTotalConsecutiveDays", static () => BizLogic.DailyRewardTotalConsecutiveDays,
            static v => BizLogic.DailyRewardTotalConsecutiveDays = v),
        Flag("ControlsRuroruShown", static () => BizLogic.ControlsRuroruShown, static v => BizLogic.ControlsRuroruShown = v),
        Flag("ControlsREZShown", static () => BizLogic.ControlsREZShown, static v => BizLogic.ControlsREZShown = v),
        Flag("RatedThisApp", static () => GameInterstitialManager.m_alreadyRated, static v => GameInterstitialManager.m_alreadyRated = v),
        Flag("RatedThisAppShown", static () => GameInterstitialManager.m_alreadyRateMeShown,
            static v => GameInterstitialManager.m_alreadyRateMeShown = v),
        Number("RateAppAfterShownGameLoops", static () => GameInterstitialManager.m_gameLoopsAfterRateMeShown,
            static v => GameInterstitialManager.m_gameLoopsAfterRateMeShown = v),
        Text("LatestRatedVersion", static () => GameInterstitialManager.m_latestRatedVersion,
            static v => GameInterstitialManager.m_latestRatedVersion = v),
        new(static () => GameInterstitialManager.m_appRatedLastUpdate = GetDateTime("LastUpdatedApp", Today),
            static () => AddValue("LastUpdatedApp", GameInterstitialManager.m_appRatedLastUpdate)),
        new(static () => GameInterstitialManager.m_gameLoopsSinceLastUpdate =
                GetInt32("GameLoopsSinceLastUpdate", GameInterstitialManager.m_gameLoopsSinceLastUpdate),
            static () => AddValue("GameLoopsSinceLastUpdate", GameInterstitialManager.m_gameLoopsSinceLastUpdate)),
        Number("EvolveScreenVisits", static () => BizLogic.m_evolveScreenVisits, static v => BizLogic.m_evolveScreenVisits = v),
        Number("FacebookLikePrompts", static () => BizLogic.m_facebookLikePrompts, static v => BizLogic.m_facebookLikePrompts = v),
        Number("TwitterFollowPrompts", static () => BizLogic.m_twitterFollowPrompts, static v => BizLogic.m_twitterFollowPrompts = v),
        Flag("HasEverUnlockedPimboLab", static () => BizLogic.m_hasEverUnlockedPimboLab, static v => BizLogic.m_hasEverUnlockedPimboLab = v),
        Flag("SpecialSharkLabAlert", static () => BizLogic.SpecialSharkLabAlert, static v => BizLogic.SpecialSharkLabAlert = v),
    ];

    /// <summary>
    /// The score and the achievements that are still to be posted are kept here, so they outlive
    /// the end of the game. The achievements travel as one text, which SocialFeatures itself makes
    /// and reads; its form is settled there and not in this table.
    /// </summary>
    private static readonly Value[] social =
    [
        Number("ZELKSocial.bestScore", static () => SocialFeatures.m_bestScore, static v => SocialFeatures.m_bestScore = v),
        Number("ZELKSocial.unpostedScore", static () => SocialFeatures.m_unpostedScore, static v => SocialFeatures.m_unpostedScore = v),
        Text("ZELKSocial.unpostedAchievements", SocialFeatures.GetUnpostedAchievements, SocialFeatures.SetUnpostedAchievements),
        Number("BizLogic.numHighscoreAchieved", static () => BizLogic.m_numHighscoreAchieved, static v => BizLogic.m_numHighscoreAchieved = v),
    ];

    /// <summary>
    /// These keys carry no prefix, unlike those of the analytics. They are what old saves are read
    /// by, so they must stay even if the fields are renamed.
    /// </summary>
    private static readonly Value[] visits =
    [
        Number("storeVisits", static () => BizLogic.m_storeVisits, static v => BizLogic.m_storeVisits = v),
        Number("adsStartedCount", static () => BizLogic.m_adsStartedCount, static v => BizLogic.m_adsStartedCount = v),
        Number("adsSessionsWithAnyAdShownCount", static () => BizLogic.m_adsSessionsWithAnyAdShownCount,
            static v => BizLogic.m_adsSessionsWithAnyAdShownCount = v),
    ];

    /// <summary>
    /// If the save has no time for the last ads-free reward, the moment of loading is taken, as if
    /// it had just been claimed; the daily reward falls back on the default date instead. The key
    /// that ends in "rev2cnt" holds the number of claims and no time. The three linked flags are
    /// static in PersistenceManager and do not belong to one instance of it.
    /// </summary>
    private static readonly Value[] choices =
    [
        Flag("CloudSaveBonusRewarded", static () => BizLogic.mCloudSaveBonusRewarded, static v => BizLogic.mCloudSaveBonusRewarded = v),
        Flag("IsAdsFree", static () => BizLogic.IsAdsFree, static v => BizLogic.IsAdsFree = v),
        new(static () => AdsFreeOfferPackManager.Instance.TimeLastRewardClaimed = GetDateTime("AdsFree_TimeLastRewardClaimed_rev2", Clock.LocalNow),
            static () => AddValue("AdsFree_TimeLastRewardClaimed_rev2", AdsFreeOfferPackManager.Instance.TimeLastRewardClaimed)),
        Number("AdsFree_TimeLastRewardClaimed_rev2cnt", static () => AdsFreeOfferPackManager.Instance.mRewardsClaimAchieved,
            static v => AdsFreeOfferPackManager.Instance.mRewardsClaimAchieved = v),
        Flag("DontAskConfirmBuy", static () => BuyingProgress.m_dontAskConfirmBuy, static v => BuyingProgress.m_dontAskConfirmBuy = v),
        Flag("PlatformGooglePlayLinked", static () => PersistenceManager.mSocialPlatform_GooglePlay_linked,
            static v => PersistenceManager.mSocialPlatform_GooglePlay_linked = v),
        Flag("PlatformFacebookLinked", static () => PersistenceManager.mSocialPlatform_Facebook_linked,
            static v => PersistenceManager.mSocialPlatform_Facebook_linked = v),
        Flag("PlatformAppleSignInLinked", static () => PersistenceManager.mSocialPlatform_AppleSignIn_linked,
            static v => PersistenceManager.mSocialPlatform_AppleSignIn_linked = v),
    ];

    /// <summary>
    /// Fills a new list and puts it in place of the old one at the end, so loading twice doubles
    /// nothing, and offers bought under a save loaded earlier do not remain.
    /// </summary>
    private static void LoadPromotions()
    {
        var bought = new List<string>();
        var count = GetCount("PromoOffers_Purchased_amount");
        // A missing entry becomes an empty text and keeps its place, so the list is as long as the
        // count says.
        for (var i = 0; i < count; i++) bought.Add(GetString($"PromoOffers_Purchased[{i}]", ""));
        NewsPromoManager.promosAlreadyPurchased = bought;
    }

    /// <summary>
    /// Writes the count first and then one key for each offer: two offers give an amount of 2 and
    /// the keys "PromoOffers_Purchased[0]" and "PromoOffers_Purchased[1]". LoadPromotions reads
    /// just as many as the count names, so the two must agree. The list must not be null, even when
    /// nothing was bought.
    /// </summary>
    private static void StorePromotions()
    {
        var bought = NewsPromoManager.promosAlreadyPurchased;
        AddValue("PromoOffers_Purchased_amount", bought.Count);
        for (var i = 0; i < bought.Count; i++) AddValue($"PromoOffers_Purchased[{i}]", bought[i]);
    }

    /// <summary>For whoever receives the save; the game itself keeps these in its preferences.</summary>
    private static void StoreAge()
    {
        // These three keys have no load beside them, so they are not rows in a table. The age is
        // written together with the time at which it was set.
        var ages = AgeGateManager.Instance;
        AddValue("AgeGate_age", ages.GetAge());
        AddValue("AgeGate_ageSetAt", ages.GetAgeSetAt());
        AddValue("AgeGate_country", ages.GetCountry());
    }
}
