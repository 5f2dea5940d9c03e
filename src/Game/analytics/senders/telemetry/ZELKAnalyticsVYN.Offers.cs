/*
 * Reports how the player meets videos, offers, news and promotions of other games. The overrides
 * mostly copy their arguments into a record built by a lambda for Report, and add player progress
 * or counters from shared state. The cross-promo action differs in that it leaves out optional
 * fields that have no value. Both outcomes of a video view run through ReportVideoView, which
 * keeps their records alike. The field names are not uniform between events, so check the record
 * at hand before reusing a key.
 */
using static ZELKAnalytics;

/// <summary>Events of videos, offers, news and other games.</summary>
public sealed partial class ZELKAnalyticsVYN
{
    /// <summary>
    /// The two counters are read from GameProgress.BizLogic when the record is built, so whether
    /// this ad is counted depends on the caller raising them before or after the report. Progress
    /// passes through Digits here, while other events send MaxProgression as a plain number under
    /// another key.
    /// </summary>
    public override void ReportAdStart(bool adWasAvailable, string? rewardType, string? provider, string? adsType) =>
        Report("game.ad.start", () => new()
        {
            ["nbAdsLtd"] = GameProgress.BizLogic.m_adsStartedCount,
            ["nbAdsSession"] = GameProgress.BizLogic.m_adsSessionsWithAnyAdShownCount,
            ["adIsAvailable"] = Bit(adWasAvailable),
            ["rewardType"] = rewardType,
            ["playerProgress"] = Digits(MaxProgression),
            ["provider"] = provider,
            ["adsType"] = adsType,
        });

    /// <summary>
    /// The success flag is sent as isLoaded, and maxReached is the constant 0. The duration is
    /// forwarded as given, with no check of its range.
    /// </summary>
    public override void ReportAdEnd(bool success, string? provider, string? adsType, int adViewingDuration) =>
        Report("game.ad.finished", () => new()
        {
            ["isLoaded"] = Bit(success),
            ["provider"] = provider,
            ["adsType"] = adsType,
            ["adViewingDuration"] = adViewingDuration,
            ["maxReached"] = 0,
        });

    /// <summary>
    /// The three texts go out unchanged, so null stays null under its key.
    /// </summary>
    public override void ReportViewedInterstitial(string? typeId, string? contextId, string? dismissResult) =>
        Report("General.ViewedInterstitial", () => new()
        {
            ["TypeID"] = typeId,
            ["ContextID"] = contextId,
            ["DismissResult"] = dismissResult,
        });

    /// <summary>
    /// multiplyRewardDone is worked out from the result text: it is true when the text equals the
    /// enum name VideoAdShown exactly, and false for another text or null. Callers therefore have
    /// to pass the enum member's name, and renaming that member changes what counts as done.
    /// </summary>
    public override void ReportMultiplyEarnedCoinsByVideoAdWatch(string? multiplyEarnedCoinsResult, float coinsMultiplier,
        int earnedCoins) => Report("game.multiplyRewardAd", () => new()
        {
            ["multiplyRewardResult"] = multiplyEarnedCoinsResult,
            ["multiplyRewardDone"] = multiplyEarnedCoinsResult == nameof(EMultiplyEarnedCoinsResult.VideoAdShown),
            ["coinsMultiplier"] = coinsMultiplier,
            ["totalCoins"] = earnedCoins,
            ["MaxSharkProgression"] = MaxProgression,
        });

    /// <summary>
    /// The result text is the whole record, so the caller's wording alone tells the outcomes apart.
    /// </summary>
    public override void ReportOfferWall(string? actionResult) =>
        Report("game.offerwall", () => new() { ["result"] = actionResult });

    // ---- offers and news

    public override void ReportOfferPromoAction(string? promoKey, string? zone, string? action, string? type, string? iapProduct,
        int USDollarsStimation, int discount0to100, bool firstImpresion, string? allRequestNames, string? origin) =>
        Report("offer.onAction", () => new()
        {
            ["RequestName"] = promoKey,
            ["Action"] = action,
            ["itemID"] = iapProduct,
            ["DollarPrice"] = USDollarsStimation,
            ["percentageDiscounted"] = discount0to100,
            ["firstImpresion"] = firstImpresion,
            ["allRequestNames"] = allRequestNames,
            ["origin"] = origin,
            ["zone"] = zone,
            ["type"] = type,
            ["GameLoop"] = m_GameLoopCount,
            ["MaxSharkProgression"] = MaxProgression,
            ["Placement"] = zone,
        });

    /// <summary>
    /// This ID is not in EventsIDs, so by that list's rule the event is sent but not kept for a
    /// later session.
    /// </summary>
    public override void ReportOfferPromoItemObtained(string? promoKey, string? itemId) =>
        Report("offer.itemObtained", () => new() { ["RequestName"] = promoKey, ["Item"] = itemId });

    /// <summary>
    /// Also sent without being kept, since its ID is missing from EventsIDs. The zone goes under
    /// Placement, as it does in the offer action event.
    /// </summary>
    public override void ReportNewsPopupAction(string? newsKey, string? zone, string? action) =>
        Report("Gameplay.NewsPopUp", () => new() { ["NewsPopUpName"] = newsKey, ["Placement"] = zone, ["Action"] = action });

    // ---- other games

    public override void ReportNewGameButtonClicked(string? promoName) =>
        Report("CrossPromo.NewGameButtonClicked", () => new() { ["GameName"] = promoName });

    /// <summary>
    /// cpPromotionID is sent twice, under its own key and as cpGameCode, so both fields hold the
    /// same value. cpIsFollowed is already an integer and does not pass through Bit.
    /// </summary>
    public override void ReportKelCP2Action(string? cpAdZone, string? cpType, string? cpPromotionID, int cpIsFollowed,
        string? partnerCampaignID, string? talvikProductID, string? targetURL, string? targetType, string? targetStore) =>
        Report("game.cp", () => new()
        {
            ["cpAdZone"] = cpAdZone,
            ["cpType"] = cpType,
            ["cpPromotionID"] = cpPromotionID,
            ["cpIsFollowed"] = cpIsFollowed,
            ["partnerCampaignID"] = partnerCampaignID,
            ["talvikProductID"] = talvikProductID,
            ["targetURL"] = targetURL,
            ["targetType"] = targetType,
            ["targetStore"] = targetStore,
            ["playerProgress"] = Digits(MaxProgression),
            ["cpGameCode"] = cpPromotionID,
        });

    /// <summary>
    /// Takes no arguments: progress, session number and purchase count come from shared state and
    /// must be loaded before the call. pvpMatchesPlayed is the constant 0.
    /// </summary>
    public override void ReportKelCSTSLaunch() => Report("game.cs", () => new()
    {
        ["playerProgress"] = Digits(MaxProgression),
        ["sessionCount"] = m_SessionNum,
        ["totalPurchases"] = m_TotalPurchaseCount,
        ["pvpMatchesPlayed"] = 0,
    });

    /// <summary>
    /// The side that sends the player to the other game. calendarDay and playerProgress are in this
    /// record but not in the destination's, so a comparison of the two has to rest on the shared
    /// fields, such as day, rewardSku and the test group.
    /// </summary>
    public override void ReportXpromoCollectOrigin(int day, int calendarDay, int rewardAmount, string? rewardSku,
        bool isAltReward, string? deepLink, bool ewInstalled, string? abTestName, string? abTestGroup) =>
        Report("xpromo.dailyLoginCollect.origin", () => new()
        {
            ["day"] = day,
            ["calendarDay"] = calendarDay,
            ["amount"] = rewardAmount,
            ["rewardSku"] = rewardSku,
            ["altReward"] = isAltReward,
            ["deeplink"] = deepLink,
            ["ewInstalled"] = ewInstalled,
            ["abTestGroup"] = abTestGroup,
            ["abTestName"] = abTestName,
            ["playerProgress"] = Digits(MaxProgression),
        });

    /// <summary>
    /// Mirrors the origin event, but tells of a recent install under recentlyInstalled where the
    /// origin has ewInstalled, so the two flags are not one column.
    /// </summary>
    public override void ReportXpromoCollectDestination(int day, int rewardAmount, string? rewardSku, bool isAltReward,
        string? deepLink, bool recentlyInstalled, string? abTestName, string? abTestGroup) =>
        Report("xpromo.dailyLoginCollect.destination", () => new()
        {
            ["day"] = day,
            ["amount"] = rewardAmount,
            ["rewardSku"] = rewardSku,
            ["altReward"] = isAltReward,
            ["deeplink"] = deepLink,
            ["recentlyInstalled"] = recentlyInstalled,
            ["abTestGroup"] = abTestGroup,
            ["abTestName"] = abTestName,
        });

    /// <summary>
    /// The timer and the calendar day are sent as the caller gives them, with the test name and
    /// group as context.
    /// </summary>
    public override void ReportXpromoUIbuttons(string? buttonName, int timerValue, int calendarDay, string? abTestName,
        string? abTestGroup) => Report("xpromo.uiButtons", () => new()
        {
            ["buttonName"] = buttonName,
            ["timerValue"] = timerValue,
            ["calendarDay"] = calendarDay,
            ["abTestGroup"] = abTestGroup,
            ["abTestName"] = abTestName,
        });

    /// <summary>
    /// Needs a lambda with statements because some keys depend on the input, which an initializer
    /// cannot express.
    /// </summary>
    public override void ReportGameCrossPromoAction(string? name, string? action, string? linkData, string? context,
        string? installing) => Report("CrossPromo.onAction", () =>
    {
        // These two keys are present in every record, even when their values are null.
        var map = new ValueMap { ["nameOfPromo"] = name, ["event"] = action };
        // A null leaves the key out instead of sending an empty field; an empty string is not null
        // and is still written.
        if (linkData != null) map["LinkData"] = linkData;
        if (context != null) map["Context"] = context;
        // Turns text into a real boolean: "true" and "False" parse, as case is ignored. Null, an
        // empty string or "yes" fail without an exception, and the key is left out, so a missing
        // key means unknown and not false.
        if (bool.TryParse(installing, out var isInstalling)) map["Installing"] = isInstalling;
        return map;
    });

    // ---- what a video has paid

    public override void ReportVideoViewSuccess(string? provider, string? currencyType, int currencyAmount, int coinsTotal,
        int gemsTotal, string? placement) =>
        ReportVideoView(provider, currencyType, currencyAmount, coinsTotal, gemsTotal, "Success", placement);

    /// <summary>
    /// The reason takes the place of "Success" in VideoResult. The amount is still sent, so sums of
    /// what videos paid have to filter on the result first.
    /// </summary>
    public override void ReportVideoViewFailure(string? provider, string? currencyType, int currencyAmount, int coinsTotal,
        int gemsTotal, string? reason, string? placement) =>
        ReportVideoView(provider, currencyType, currencyAmount, coinsTotal, gemsTotal, reason, placement);

    /// <summary>
    /// One event ID serves both outcomes, and VideoResult is what separates them. The balances are
    /// the caller's totals, not values read from Sharks.
    /// </summary>
    private void ReportVideoView(string? provider, string? currencyType, int currencyAmount, int coinsTotal, int gemsTotal,
        string? result, string? placement) => Report("Monetisation.Video.VideoView", () => new()
        {
            ["Network"] = provider,
            ["VideoResult"] = result,
            ["Currency"] = currencyType,
            ["Amount"] = currencyAmount,
            ["GemsBalance"] = gemsTotal,
            ["CoinsBalance"] = coinsTotal,
            ["Placement"] = placement,
        });
}
