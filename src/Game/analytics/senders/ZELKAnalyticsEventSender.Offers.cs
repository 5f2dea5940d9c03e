/// <summary>Videos, offers, news and other games.</summary>
public abstract partial class ZELKAnalyticsEventSender
{
    public virtual void ReportNewGameButtonClicked(string? promoName) { }
    /// <summary>
    /// This takes what ReportVideoViewSuccess takes, plus reason just before placement. Both totals
    /// are passed whatever currencyType says, while currencyAmount belongs to that one currency.
    /// </summary>
    public virtual void ReportVideoViewFailure(string? provider, string? currencyType, int currencyAmount, int coinsTotal,
        int gemsTotal, string? reason, string? placement)
    { }
    public virtual void ReportVideoViewSuccess(string? provider, string? currencyType, int currencyAmount, int coinsTotal,
        int gemsTotal, string? placement)
    { }
    public virtual void ReportViewedInterstitial(string? typeId, string? contextId, string? dismissResult) { }
    /// <summary>
    /// USDollarsStimation is an int, so an estimate of 4.99 arrives as 4 if cast or 5 if rounded.
    /// By its name discount0to100 is a percentage: a quarter off is 25, not 0.25.
    /// </summary>
    public virtual void ReportOfferPromoAction(string? promoKey, string? zone, string? action, string? type, string? iapProduct,
        int USDollarsStimation, int discount0to100, bool firstImpresion, string? allRequestNames, string? origin)
    { }
    public virtual void ReportOfferPromoItemObtained(string? promoKey, string? itemId) { }
    public virtual void ReportNewsPopupAction(string? newsKey, string? zone, string? action) { }
    public virtual void ReportGameCrossPromoAction(string? name, string? action, string? linkData, string? context, string? installing)
    { }
    /// <summary>
    /// cpIsFollowed is an int, not a bool, so a caller that holds a flag has to convert it.
    /// </summary>
    public virtual void ReportKelCP2Action(string? cpAdZone, string? cpType, string? cpPromotionID, int cpIsFollowed,
        string? partnerCampaignID, string? talvikProductID, string? targetURL, string? targetType, string? targetStore)
    { }
    public virtual void ReportAdStart(bool adWasAvailable, string? rewardType, string? provider, string? adsType) { }
    /// <summary>
    /// No identifier ties this to ReportAdStart; provider and adsType are what the two share.
    /// ZELKAnalyticsAppsFlyer acts on this hook, and only when success is true.
    /// </summary>
    public virtual void ReportAdEnd(bool success, string? provider, string? adsType, int adViewingDuration) { }
    /// <summary>
    /// The percentage comes before the price and both are ints, so a swap compiles.
    /// </summary>
    public virtual void ReportSharkDiscountPopup(string? action, string? shark, string? currencyWithDiscount,
        int percentageDiscounted, int priceDiscounted, string? placement)
    { }
    public virtual void ReportSharkDiscountRedirection(string? shark, string? placement) { }
    public virtual void ReportOfferWall(string? actionResult) { }
    public virtual void ReportMultiplyEarnedCoinsByVideoAdWatch(string? multiplyEarnedCoinsResult, float coinsMultiplier, int earnedCoins)
    { }
    /// <summary>
    /// Differs from ReportXpromoCollectDestination by the extra calendarDay and by ewInstalled in
    /// place of recentlyInstalled, so the arguments of one call do not fit the other.
    /// </summary>
    public virtual void ReportXpromoCollectOrigin(int day, int calendarDay, int rewardAmount, string? rewardSku, bool isAltReward,
        string? deepLink, bool ewInstalled, string? abTestName, string? abTestGroup)
    { }
    public virtual void ReportXpromoCollectDestination(int day, int rewardAmount, string? rewardSku, bool isAltReward,
        string? deepLink, bool recentlyInstalled, string? abTestName, string? abTestGroup)
    { }
    public virtual void ReportXpromoUIbuttons(string? buttonName, int timerValue, int calendarDay, string? abTestName, string? abTestGroup)
    { }
}
