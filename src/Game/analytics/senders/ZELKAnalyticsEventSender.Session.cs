/// <summary>The session, the device, consent, saves and the buttons of the menu.</summary>
public abstract partial class ZELKAnalyticsEventSender
{
    public virtual void ReportABGroup(string? group_name) { }
    /// <summary>
    /// The old group comes before the new one; both are nullable strings, so the compiler cannot
    /// catch a swap.
    /// </summary>
    public virtual void ReportABGroupDownloaded(string? last_group_name, string? new_group_name) { }
    public virtual void ReportBackupFailed(string? error) { }
    public virtual void ReportCloudSavePrompt(string? context, string? deviceModel, string? outcome) { }
    public virtual void ReportCloudSaveError(string? errorMessage) { }
    public virtual void ReportContactForm(string? spenderType, string? issueType) { }
    public virtual void ReportCustomEvent(string? eventName) { }
    public virtual void ReportFacebookLogin(bool success) { }
    public virtual void ReportFacebookLogout() { }
    public virtual void ReportFirstBoot() { }
    public virtual void ReportFileLoadFailed(int retryNum, string? error) { }
    /// <summary>
    /// Takes the same arguments as ReportFileLoadFailed, so only the choice of hook tells a failed
    /// backup from a failed file.
    /// </summary>
    public virtual void ReportFileLoadBackupFailed(int retryNum, string? error) { }
    public virtual void ReportFirstTimeFunnelStage(string? stage, int timeSinceLastFunnel) { }
    public virtual void ReportInstallation(string? guid) { }
    public virtual void ReportInstallReferrer(string? referrer, string? utm_source, string? utm_campaign) { }
    public virtual void ReportRateThisApp(string? result) { }
    public virtual void ReportReengagementNotification(string? notification_day) { }
    /// <summary>
    /// The day counters are text while the balances are numbers. gemBalance precedes coinBalance
    /// here, the reverse of ReportSharkLevelUp and ReportCoinsPurchased, so arguments copied from
    /// those calls would swap the currencies without an error.
    /// </summary>
    public virtual void ReportRetentionCounters(string? spenderType, string? gameDay, string? realDay, string? daysInARow,
        string? shark, int gemBalance, int coinBalance, string? sharkProgression, int FriendBonus, bool loggedInFacebook,
        int facebookFriends)
    { }
    public virtual void ReportSegments(string? adopter, string? behaviour, string? engagement, string? payment) { }
    public virtual void ReportABTestExperiment(string? experimentName, string? experimentGroup, bool justStarted) { }
    /// <summary>
    /// The calculated and the legacy device type share one enum, and the three memory sizes are all
    /// longs in bytes, so only their position tells them apart. calculateSuccess comes first: check
    /// it before relying on the calculated values.
    /// </summary>
    public virtual void ReportCalculatedQualitySettings(bool calculateSuccess, long memoryBytes, long memoryBytesFudged,
        long maxMemoryBytes, PlatformUtils.DeviceType calculatedContentDeviceType, int calculatedTargetMasterTextureLimit,
        int calculatedAntiAliasingLevel, PlatformUtils.DeviceType legacyDeviceType, string? deviceModel, string? graphicsDevice,
        float averageFps, int legacyMasterTextureLimit)
    { }
    /// <summary>
    /// The units are mixed: by their names the two PSS figures are in megabytes and the legacy
    /// estimate is in bytes. The same 512 MB would be 512 in the first two and 536870912 in the
    /// last.
    /// </summary>
    public virtual void ReportDeviceMemoryPss(long baseMemoryUsagePssMb, long peakMemoryUsagePssMb, int nonPersistentGameLoops,
        long legacyEstimatedMemoryBytes)
    { }
    public virtual void ReportEstimatedMemoryUsage(PlatformUtils.DeviceType deviceType, int mipMapLevel, long estimatedBytes) { }
    public virtual void ReportVYNLoading(string? action) { }
    public virtual void ReportGamePlaySession() { }
    public virtual void ReportAppSessionStop(string? stopCause) { }
    /// <summary>
    /// Takes a year of birth, such as 1990, whereas ReportAgeGatePopupCompleted takes an age in
    /// years.
    /// </summary>
    public virtual void ReportSocialPlatformLoggin(string? provider, int yearOfBirth, string? gender) { }
    public virtual void ReportGameLocalization(string? userCountry) { }
    public virtual void ReportAgeGatePopupShown(string? source) { }
    /// <summary>
    /// The two choices are separate, analytics first and marketing second; a swap would compile and
    /// record the wrong consent.
    /// </summary>
    public virtual void ReportAgeGatePopupCompleted(int age, int duration, bool analytics, bool marketing) { }
    /// <summary>
    /// Nothing about the player is passed, so an override has to gather it itself. The flag is the
    /// caller's wish to have the event sent regardless.
    /// </summary>
    public virtual void ReportPlayerInfo(bool forcedToSendEvent) { }
    /// <summary>
    /// The signature gives no unit for time, so check the caller before comparing values.
    /// </summary>
    public virtual void ReportLoadingTimes(string? action, float time) { }
    public virtual void ReportKelCSTSLaunch() { }
    public virtual void ReportMiscInfo(string? key, string? value) { }
    public virtual void ReportLocalNotificationShown(string? category, string? sku, string? text, string? appState) { }
    /// <summary>
    /// Carries the same four values as ReportLocalNotificationShown, which lets a return be matched
    /// with what was shown.
    /// </summary>
    public virtual void ReportLocalNotificationReturn(string? category, string? sku, string? text, string? appState) { }
    public virtual void ReportLocalNotificationPermissionState(bool enabled, string? zone) { }
    public virtual void ReportLocalNotificationOSPermissionQuery(bool enabled, string? zone) { }
    public virtual void ReportUIButtonClick(string? uiButton) { }
    public virtual void ReportCloudSavePopupAction(string? popupName, string? popupAction) { }
    public virtual void ReportDeviceInfo() { }
    public virtual void ReportATTPopup(string? source, string? value, string? videoType, string? videoAdPlacement) { }
    /// <summary>
    /// The counter is the one addition to the arguments of ReportATTPopup.
    /// </summary>
    public virtual void ReportATTPrePopup(string? source, string? value, string? videoType, string? videoAdPlacement, int prePopupCounter)
    { }
    /// <summary>
    /// optParams may be null here, but ZELKAnalyticsVYN.sendEvent wants a map, so an override that
    /// forwards to it has to put an empty one in place of null.
    /// </summary>
    public virtual void SendCustomizeEvent(string? eventID, ValueMap? optParams) { }
}
