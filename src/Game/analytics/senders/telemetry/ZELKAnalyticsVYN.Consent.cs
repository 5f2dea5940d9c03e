/// <summary>Events of consent, notifications and the cloud save.</summary>
public sealed partial class ZELKAnalyticsVYN
{
    /// <summary>
    /// The record's revision is the constant 0, the same value that the completion event sends, so
    /// the two change together if the popup is ever revised.
    /// </summary>
    public override void ReportAgeGatePopupShown(string? source) =>
        Report("game.consentpopup_display", () => new() { ["source"] = source, ["revision"] = 0 });

    /// <summary>
    /// Both choices come from the arguments, not from AgeGateManager as in the notification events,
    /// so the record holds the answer just given even if the manager has not taken it in yet. Bit
    /// turns the flags into integers, the form that AnalyticsOptIn and MarketingOptIn also use.
    /// </summary>
    public override void ReportAgeGatePopupCompleted(int age, int duration, bool analytics, bool marketing) =>
        Report("game.consentpopup", () => new()
        {
            ["age"] = age,
            ["duration"] = duration,
            ["analytics_optin"] = Bit(analytics),
            ["marketing_optin"] = Bit(marketing),
            ["popup_modular_version"] = "1_1_1",
            ["revision"] = 0,
        });

    /// <summary>
    /// The caller gives the state and the zone, while progression and the two opt-ins are read when
    /// the lambda runs. The state is sent as text, so true becomes "ON" and false becomes "OFF".
    /// </summary>
    public override void ReportLocalNotificationPermissionState(bool enabled, string? zone) =>
        Report("General.LocalNotification.PermissionState", () => new()
        {
            ["NewPermissionState"] = enabled ? "ON" : "OFF",
            ["Zone"] = zone,
            ["MaxSharkProgression"] = MaxProgression,
            ["analytics_optin"] = AnalyticsOptIn,
            ["marketing_optin"] = MarketingOptIn,
        });

    /// <summary>
    /// Carries the same context as the permission state event, but the result is under Answer as
    /// "YES" or "NO", so a query over both events has to map the two forms.
    /// </summary>
    public override void ReportLocalNotificationOSPermissionQuery(bool enabled, string? zone) =>
        Report("General.LocalNotification.OSPermissionQuery", () => new()
        {
            ["Answer"] = enabled ? "YES" : "NO",
            ["Zone"] = zone,
            ["MaxSharkProgression"] = MaxProgression,
            ["analytics_optin"] = AnalyticsOptIn,
            ["marketing_optin"] = MarketingOptIn,
        });

    /// <summary>
    /// The minor flag is asked of AgeGateManager while the record is built, so callers need not
    /// know the player's age.
    /// </summary>
    public override void ReportCloudSavePopupAction(string? popupName, string? popupAction) =>
        Report("General.CloudSavePopup", () => new()
        {
            ["popup"] = popupName,
            ["action"] = popupAction,
            ["minor"] = Bit(AgeGateManager.Instance.IsUserAChild()),
        });

    public override void ReportCloudSavePrompt(string? context, string? deviceModel, string? outcome) =>
        Report("Gameplay.CloudSavePrompt", () => new()
        {
            ["Context"] = context,
            ["DeviceModel"] = deviceModel,
            ["Outcome"] = outcome,
        });

    /// <summary>
    /// UserType is a constant here and tells nothing about the account in use; the message is the
    /// part that varies.
    /// </summary>
    public override void ReportCloudSaveError(string? errorMessage) =>
        Report("Errors.CloudSave.CloudSaveError", () => new() { ["ErrorMessage"] = errorMessage, ["UserType"] = "GooglePlus" });

    /// <summary>
    /// Shares ReportNotification with the return event, so both records have the same fields and
    /// can be matched by category and SKU.
    /// </summary>
    public override void ReportLocalNotificationShown(string? category, string? sku, string? text, string? appState) =>
        ReportNotification("General.LocalNotification.Shown", category, sku, text, appState);

    public override void ReportLocalNotificationReturn(string? category, string? sku, string? text, string? appState) =>
        ReportNotification("General.LocalNotification.Return", category, sku, text, appState);

    /// <summary>
    /// A field added here appears in both notification events. The keys are literal text in the
    /// sent record, so renaming one changes the data and not just the code.
    /// </summary>
    private void ReportNotification(string eventID, string? category, string? sku, string? text, string? appState) =>
        Report(eventID, () => new()
        {
            ["Category"] = category,
            ["Notication_SKU"] = sku,
            ["Text"] = text,
            ["AppState"] = appState,
            ["MaxSharkProgression"] = MaxProgression,
            ["analytics_optin"] = AnalyticsOptIn,
            ["marketing_optin"] = MarketingOptIn,
        });

    /// <summary>
    /// Asked anew on each read and not cached, so an answer changed during the session shows in the
    /// next event that uses it.
    /// </summary>
    private static int AnalyticsOptIn => Bit(AgeGateManager.Instance.IsAdultWithAnalyticsAllowed());
    private static int MarketingOptIn => Bit(AgeGateManager.Instance.IsAdultWithMarketingAllowed());
}
