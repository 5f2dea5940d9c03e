public partial class ZELKAnalyticsDummy
{
    public override void ReportNewGameButtonClicked(string? promoName) => Note(promoName);

    /// <summary>
    /// The reason sits at index 5 and pushes placement to index 6. ReportVideoViewSuccess has no
    /// reason, so its placement is at index 5; code that watches both must tell them apart by the
    /// count, seven values against six.
    /// </summary>
    public override void ReportVideoViewFailure(string? provider, string? currencyType, int currencyAmount, int coinsTotal,
        int gemsTotal, string? reason, string? placement) =>
        Note(provider, currencyType, currencyAmount, coinsTotal, gemsTotal, reason, placement);

    public override void ReportVideoViewSuccess(string? provider, string? currencyType, int currencyAmount, int coinsTotal,
        int gemsTotal, string? placement) => Note(provider, currencyType, currencyAmount, coinsTotal, gemsTotal, placement);

    public override void ReportViewedInterstitial(string? typeId, string? contextId, string? dismissResult) =>
        Note(typeId, contextId, dismissResult);

    /// <summary>
    /// Ten values go out unchecked: discount0to100 is passed on at index 6 as it came, without
    /// being held to the range in its name, and firstImpresion follows as a boxed bool at index 7.
    /// </summary>
    public override void ReportOfferPromoAction(string? promoKey, string? zone, string? action, string? type, string? iapProduct,
        int USDollarsStimation, int discount0to100, bool firstImpresion, string? allRequestNames, string? origin) =>
        Note(promoKey, zone, action, type, iapProduct, USDollarsStimation, discount0to100, firstImpresion, allRequestNames,
            origin);

    public override void ReportOfferPromoItemObtained(string? promoKey, string? itemId) => Note(promoKey, itemId);

    public override void ReportNewsPopupAction(string? newsKey, string? zone, string? action) => Note(newsKey, zone, action);

    public override void ReportGameCrossPromoAction(string? name, string? action, string? linkData, string? context,
        string? installing) => Note(name, action, linkData, context, installing);

    /// <summary>
    /// cpIsFollowed is an int here, not a bool, so an override that unboxes index 3 as a bool would
    /// throw an InvalidCastException.
    /// </summary>
    public override void ReportKelCP2Action(string? cpAdZone, string? cpType, string? cpPromotionID, int cpIsFollowed,
        string? partnerCampaignID, string? talvikProductID, string? targetURL, string? targetType, string? targetStore) =>
        Note(cpAdZone, cpType, cpPromotionID, cpIsFollowed, partnerCampaignID, talvikProductID, targetURL, targetType,
            targetStore);

    /// <summary>
    /// The flag comes first in both ad reports, and provider moves from index 2 here to index 1 in
    /// ReportAdEnd, which has no rewardType.
    /// </summary>
    public override void ReportAdStart(bool adWasAvailable, string? rewardType, string? provider, string? adsType) =>
        Note(adWasAvailable, rewardType, provider, adsType);

    public override void ReportAdEnd(bool success, string? provider, string? adsType, int adViewingDuration) =>
        Note(success, provider, adsType, adViewingDuration);

    public override void ReportSharkDiscountPopup(string? action, string? shark, string? currencyWithDiscount,
        int percentageDiscounted, int priceDiscounted, string? placement) =>
        Note(action, shark, currencyWithDiscount, percentageDiscounted, priceDiscounted, placement);

    public override void ReportSharkDiscountRedirection(string? shark, string? placement) => Note(shark, placement);

    public override void ReportOfferWall(string? actionResult) => Note(actionResult);

    /// <summary>
    /// The multiplier is boxed as a float. A cast from object straight to double fails; it has to
    /// be unboxed as a float first.
    /// </summary>
    public override void ReportMultiplyEarnedCoinsByVideoAdWatch(string? multiplyEarnedCoinsResult, float coinsMultiplier,
        int earnedCoins) => Note(multiplyEarnedCoinsResult, coinsMultiplier, earnedCoins);

    /// <summary>
    /// Nine values, with calendarDay at index 1. ReportXpromoCollectDestination lacks that one, so
    /// what follows sits one place earlier there: rewardAmount is at index 2 here and at index 1
    /// there.
    /// </summary>
    public override void ReportXpromoCollectOrigin(int day, int calendarDay, int rewardAmount, string? rewardSku,
        bool isAltReward, string? deepLink, bool ewInstalled, string? abTestName, string? abTestGroup) =>
        Note(day, calendarDay, rewardAmount, rewardSku, isAltReward, deepLink, ewInstalled, abTestName, abTestGroup);

    public override void ReportXpromoCollectDestination(int day, int rewardAmount, string? rewardSku, bool isAltReward,
        string? deepLink, bool recentlyInstalled, string? abTestName, string? abTestGroup) =>
        Note(day, rewardAmount, rewardSku, isAltReward, deepLink, recentlyInstalled, abTestName, abTestGroup);

    /// <summary>
    /// The two test texts close the list, as in the two collect reports, so they can be read from
    /// the end whatever the length.
    /// </summary>
    public override void ReportXpromoUIbuttons(string? buttonName, int timerValue, int calendarDay, string? abTestName,
        string? abTestGroup) => Note(buttonName, timerValue, calendarDay, abTestName, abTestGroup);
}
