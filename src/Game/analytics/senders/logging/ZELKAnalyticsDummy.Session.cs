public partial class ZELKAnalyticsDummy
{
    /// <summary>
    /// The name is only passed to the hook; no group is stored or applied here.
    /// </summary>
    public override void ReportABGroup(string? group_name) => Note(group_name);

    public override void ReportABGroupDownloaded(string? last_group_name, string? new_group_name) =>
        Note(last_group_name, new_group_name);

    public override void ReportBackupFailed(string? error) => Note(error);

    public override void ReportCloudSavePrompt(string? context, string? deviceModel, string? outcome) =>
        Note(context, deviceModel, outcome);

    public override void ReportCloudSaveError(string? errorMessage) => Note(errorMessage);

    public override void ReportContactForm(string? spenderType, string? issueType) => Note(spenderType, issueType);

    public override void ReportCustomEvent(string? eventName) => Note(eventName);

    public override void ReportFacebookLogin(bool success) => Note(success);

    /// <summary>
    /// Without arguments Note makes an empty list, not null, so an override can loop over it
    /// without a check. The hook is still called once for the report.
    /// </summary>
    public override void ReportFacebookLogout() => Note();

    public override void ReportFirstBoot() => Note();

    /// <summary>
    /// The list has the same shape as that of ReportFileLoadBackupFailed, an int and then a text.
    /// The values alone do not tell a failed load from a failed backup.
    /// </summary>
    public override void ReportFileLoadFailed(int retryNum, string? error) => Note(retryNum, error);

    public override void ReportFileLoadBackupFailed(int retryNum, string? error) => Note(retryNum, error);

    public override void ReportFirstTimeFunnelStage(string? stage, int timeSinceLastFunnel) => Note(stage, timeSinceLastFunnel);

    public override void ReportInstallation(string? guid) => Note(guid);

    public override void ReportInstallReferrer(string? referrer, string? utm_source, string? utm_campaign) =>
        Note(referrer, utm_source, utm_campaign);

    public override void ReportRateThisApp(string? result) => Note(result);

    public override void ReportReengagementNotification(string? notification_day) => Note(notification_day);

    /// <summary>
    /// Eleven values. The day counts at indexes 1 to 3 are texts, while the balances at 5 and 6 are
    /// ints with gems before coins.
    /// </summary>
    public override void ReportRetentionCounters(string? spenderType, string? gameDay, string? realDay, string? daysInARow,
        string? shark, int gemBalance, int coinBalance, string? sharkProgression, int FriendBonus, bool loggedInFacebook,
        int facebookFriends) =>
        Note(spenderType, gameDay, realDay, daysInARow, shark, gemBalance, coinBalance, sharkProgression, FriendBonus,
            loggedInFacebook, facebookFriends);

    public override void ReportSegments(string? adopter, string? behaviour, string? engagement, string? payment) =>
        Note(adopter, behaviour, engagement, payment);

    /// <summary>
    /// justStarted is passed on as a value and filters nothing: a report with false reaches the
    /// hook as well.
    /// </summary>
    public override void ReportABTestExperiment(string? experimentName, string? experimentGroup, bool justStarted) =>
        Note(experimentName, experimentGroup, justStarted);

    public override void ReportGamePlaySession() => Note();

    public override void ReportAppSessionStop(string? stopCause) => Note(stopCause);

    /// <summary>
    /// The year of birth and the gender are handed over in the clear, so an override that writes
    /// its list down writes personal data.
    /// </summary>
    public override void ReportSocialPlatformLoggin(string? provider, int yearOfBirth, string? gender) =>
        Note(provider, yearOfBirth, gender);

    public override void ReportGameLocalization(string? userCountry) => Note(userCountry);

    public override void ReportAgeGatePopupShown(string? source) => Note(source);

    /// <summary>
    /// The age and the two choices also reach the hook unchanged. The ints at indexes 0 and 1 are
    /// easy to mix up: age comes first, then duration.
    /// </summary>
    public override void ReportAgeGatePopupCompleted(int age, int duration, bool analytics, bool marketing) =>
        Note(age, duration, analytics, marketing);

    /// <summary>
    /// The flag has no effect on whether the hook is called. ReportPlayerInfo(false) gives a list
    /// with one boxed false.
    /// </summary>
    public override void ReportPlayerInfo(bool forcedToSendEvent) => Note(forcedToSendEvent);

    /// <summary>
    /// The time is boxed as a float, in whatever unit the caller used; nothing is converted on the
    /// way.
    /// </summary>
    public override void ReportLoadingTimes(string? action, float time) => Note(action, time);

    public override void ReportKelCSTSLaunch() => Note();

    public override void ReportMiscInfo(string? key, string? value) => Note(key, value);

    public override void ReportUIButtonClick(string? uiButton) => Note(uiButton);

    public override void ReportCloudSavePopupAction(string? popupName, string? popupAction) => Note(popupName, popupAction);

    public override void ReportATTPopup(string? source, string? value, string? videoType, string? videoAdPlacement) =>
        Note(source, value, videoType, videoAdPlacement);

    /// <summary>
    /// The first four values are those of ReportATTPopup in the same order. The counter is added
    /// behind them at index 4, so code that reads the first four works for both.
    /// </summary>
    public override void ReportATTPrePopup(string? source, string? value, string? videoType, string? videoAdPlacement,
        int prePopupCounter) => Note(source, value, videoType, videoAdPlacement, prePopupCounter);
}
