/*
 * Sends the events for buttons, popups, notification permissions, the age gate and the tracking
 * questions, mostly by turning enums into names and passing the rest on. The age gate's answer is
 * not an argument but is read from AgeGateManager, so it must be stored there before the report is
 * made. Both tracking reports describe the related video ad through VideoOf. The game's own
 * tracking question also keeps a counter in Preferences, the only state written here.
 */
using ZELK.Ads.Location;

/// <summary>Buttons, windows and the questions of consent.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>
    /// Renaming this key would lose the stored counter, and the numbering would begin again.
    /// </summary>
    private const string PrePopupCounterKey = "ATTprePopupCounter";

    public static void ReportUIButtonClick(EUIButton uiButton) => Send(sender => sender.ReportUIButtonClick(uiButton.ToString()));

    public static void ReportNewGameButtonClicked(string promoName) =>
        Send(sender => sender.ReportNewGameButtonClicked(promoName));

    public static void ReportRateThisApp(string result) => Send(sender => sender.ReportRateThisApp(result));

    public static void ReportViewedInterstitial(string? typeId, string? contextId, string? dismissResult) =>
        Send(sender => sender.ReportViewedInterstitial(typeId, contextId, dismissResult));

    /// <summary>
    /// Percent converts the discount here, so callers pass it unconverted, just as the shark
    /// discounts are held; a value converted beforehand would be converted twice.
    /// </summary>
    public static void ReportViewedItemPopUp(string itemName, ViewedItemPopupAction popupAction, float salesDiscount) =>
        Send(sender => sender.ReportViewedItemPopUp(itemName, popupAction.ToString(), Percent(salesDiscount)));

    public static void ReportCloudSavePopupAction(ECloudSavePopupName popupName, ECloudSavePopupAction popupAction) =>
        Send(sender => sender.ReportCloudSavePopupAction(popupName.ToString(), popupAction.ToString()));

    public static void ReportLocalNotificationPermissionState(bool enabled, ELocalNotifPermissionZone zone) =>
        Send(sender => sender.ReportLocalNotificationPermissionState(enabled, zone.ToString()));

    public static void ReportLocalNotificationOSPermissionQuery(bool enabled, ELocalNotifPermissionZone zone) =>
        Send(sender => sender.ReportLocalNotificationOSPermissionQuery(enabled, zone.ToString()));

    public static void ReportAgeGatePopupAction(EAgeGateAction action, EAgeGateSource source)
    {
        // The shown event carries the source and the answered event does not; any other action
        // sends nothing.
        if (action == EAgeGateAction.shown) Send(sender => sender.ReportAgeGatePopupShown(source.ToString()));
        else if (action == EAgeGateAction.answered) Send(SendAgeAnswer);
    }

    private static void SendAgeAnswer(ZELKAnalyticsEventSender sender)
    {
        // Age and both consents are read while the event is being sent, not when the player
        // answered. The time in the popup loses its fraction: 7.9 goes out as 7.
        var gate = AgeGateManager.Instance;
        sender.ReportAgeGatePopupCompleted(gate.GetAge(), (int)Popup_AgeGate.m_timeSpentInPopup,
            gate.IsAdultWithAnalyticsAllowed(),
            gate.IsAdultWithMarketingAllowed());
    }

    /// <summary>The system's question whether the player may be tracked.</summary>
    public static void ReportATTPopup(EATTPopupSource source, string? value, AdLocation? adLocation)
    {
        var (videoType, placement) = VideoOf(adLocation);
        Send(sender => sender.ReportATTPopup(source.ToString(), value, videoType, placement));
    }

    /// <summary>The game's own question before that of the system; its answers are counted across launches.</summary>
    public static void ReportATTPrePopup(EATTPopupSource source, string? value, AdLocation? adLocation)
    {
        var (videoType, placement) = VideoOf(adLocation);
        // Read before sending and raised only by a result, so the reports leading up to an answer
        // share its number. With 3 stored, they and the result go out with 3, and the result then
        // stores 4 for the next round.
        var counter = Preferences.Number(PrePopupCounterKey, 1);
        Send(sender => sender.ReportATTPrePopup(source.ToString(), value, videoType, placement, counter));
        if (source == EATTPopupSource.result) Preferences.Set(PrePopupCounterKey, counter + 1);
    }

    /// <summary>
    /// No location means that no ad was involved, which gives the fixed pair "noVideoAd" and
    /// "afterAgeGate". V4VC is reported as "Rewarded", other types under their enum names, and a
    /// location without a name gives an empty placement rather than null.
    /// </summary>
    private static (string Type, string Placement) VideoOf(AdLocation? location) => location == null
        ? ("noVideoAd", "afterAgeGate")
        : (location.Type == AdType.V4VC ? "Rewarded" : location.Type.ToString(), location.Name ?? "");
}
