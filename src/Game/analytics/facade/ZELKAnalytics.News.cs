/// <summary>News, and the promotion of other games.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>
    /// Unpacks the popup's own key and zone and forwards to the overload below, so both ways of
    /// calling end in the same event.
    /// </summary>
    public static void ReportNewsPopupAction(NewsInterstitial news, NewPopupAction action) =>
        ReportNewsPopupAction(news.interstitialKey, news.zone, action);

    /// <summary>
    /// The action goes out as the name of its enum member, so renaming a member of NewPopupAction
    /// also changes the reported value.
    /// </summary>
    public static void ReportNewsPopupAction(string key, string zone, NewPopupAction action) =>
        Send(sender => sender.ReportNewsPopupAction(key, zone, action.ToString()));

    /// <summary>
    /// Ends in the same sender call as the news popups, with placement in the slot of the zone. The
    /// action is free text here, so the caller must supply the exact wording that is to be
    /// reported.
    /// </summary>
    public static void ReportNewsPopupActionWithSharkHomeRadio(string newsPopUpName, string placement, string action) =>
        Send(sender => sender.ReportNewsPopupAction(newsPopUpName, placement, action));

    public static void ReportLiveOpsCalendar(ELiveOpsEventType eventType, string nameKey) =>
        Send(sender => sender.ReportLiveOpsCalendar(eventType.ToString(), nameKey));

    /// <summary>
    /// The two enums are turned into their names, while link, context and installing may be null
    /// and are passed on as null.
    /// </summary>
    public static void ReportGameCrossPromoAction(GameCrossPromoManager.ECrossPromo promoName, EGamePromoAction action,
        string? linkData, string? context, string? installing) =>
        Send(sender => sender.ReportGameCrossPromoAction(promoName.ToString(), action.ToString(), linkData, context, installing));

    public static void ReportXpromoCollectOrigin(int day, int calendarDay, int rewardAmount, string rewardSku, bool isAltReward,
        string? deepLink, bool ewInstalled, string? abTestName, string? abTestGroup) =>
        Send(sender => sender.ReportXpromoCollectOrigin(day, calendarDay, rewardAmount, rewardSku, isAltReward, deepLink,
            ewInstalled, abTestName, abTestGroup));

    public static void ReportXpromoCollectDestination(int day, int rewardAmount, string rewardSku, bool isAltReward,
        string? deepLink, bool recentlyInstalled, string? abTestName, string? abTestGroup) =>
        Send(sender => sender.ReportXpromoCollectDestination(day, rewardAmount, rewardSku, isAltReward, deepLink, recentlyInstalled, abTestName, abTestGroup));

    public static void ReportXpromoUIbuttons(string buttonName, int timerValue, int calendarDay, string? abTestName, string? abTestGroup) =>
        Send(sender => sender.ReportXpromoUIbuttons(buttonName, timerValue, calendarDay, abTestName, abTestGroup));

    /// <summary>
    /// The closing "googleplay" is a constant that callers cannot choose; the other values are
    /// passed on unchanged and in the same order.
    /// </summary>
    public static void ReportKelCP2Action(string cpAdZone, string cpType, string cpPromotionID, int cpIsFollowed,
        string partnerCampaignID, string talvikProductID, string targetURL, string targetType) =>
        Send(sender => sender.ReportKelCP2Action(cpAdZone, cpType, cpPromotionID, cpIsFollowed, partnerCampaignID,
            talvikProductID, targetURL, targetType, "googleplay"));
}
