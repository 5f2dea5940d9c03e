/// <summary>The frame of play: who plays where on what, how long things load, and what goes wrong with saves.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>A run was reported since the game was opened; and one is being played now.</summary>
    public static bool m_GamePlaySessionWasStarted, m_GamePlaySessionRunning;

    public static string mAdvertisingId = "NotAvailable";
    public static bool mAdvertisingIdLoaded;

    private static List<string> socialPlatformLoginsAreadyNotified = [];

    /// <summary>By the calendar's clock: the one that counts frames would miss a long frame.</summary>
    private static Dictionary<ELoadingTimesAction, DateTime> mLoadingTimesStartedAt = [];

    /// <summary>Only the first run after a launch is reported.</summary>
    public static void ReportGamePlaySessionStart()
    {
        if (!m_GamePlaySessionWasStarted) ReportGamePlaySessionResumed();
        m_GamePlaySessionRunning = true;
    }

    public static void ReportGamePlaySessionStop() => m_GamePlaySessionRunning = false;

    public static void ReportGamePlaySessionResumed()
    {
        Send(static sender => sender.ReportGamePlaySession());
        m_GamePlaySessionWasStarted = true;
    }

    // ---- loading

    /// <summary>Of two starts the first counts.</summary>
    public static void ReportLoadingTimeStart(ELoadingTimesAction action) => mLoadingTimesStartedAt.TryAdd(action, Clock.UtcNow);

    /// <summary>Reports and gives the seconds since the loading began; 0 if it never did.</summary>
    public static float ReportLoadingTimeNow(ELoadingTimesAction action)
    {
        if (!mLoadingTimesStartedAt.TryGetValue(action, out var since)) return 0;
        var seconds = (float)(Clock.UtcNow - since).TotalSeconds;
        Send(sender => sender.ReportLoadingTimes(action.ToString(), seconds));
        mLoadingTimesStartedAt.Remove(action);
        return seconds;
    }

    public static void ReportVYNLoading(string action) => Send(sender => sender.ReportVYNLoading(action));

    // ---- the player and the computer

    public static void ReportPlayerInfo(bool forcedToSendEvent) => Send(sender => sender.ReportPlayerInfo(forcedToSendEvent));
    public static void ReportDeviceInfo() => Send(static sender => sender.ReportDeviceInfo());
    public static void ReportKelCSTSLaunch() => Send(static sender => sender.ReportKelCSTSLaunch());
    public static void ReportFacebookLogin(bool success) => Send(sender => sender.ReportFacebookLogin(success));
    public static void ReportFacebookLogout() => Send(static sender => sender.ReportFacebookLogout());

    public static void ReportABTestExperiment(string experimentName, string? experimentGroup, bool justStarted) =>
        Send(sender => sender.ReportABTestExperiment(experimentName, experimentGroup, justStarted));

    /// <summary>Once for each provider after a launch.</summary>
    public static void ReportSocialPlatformLoggin(string provider, int yearOfBirth, string? gender)
    {
        if (socialPlatformLoginsAreadyNotified.Contains(provider)) return;
        socialPlatformLoginsAreadyNotified.Add(provider);
        Send(sender => sender.ReportSocialPlatformLoggin(provider, yearOfBirth, gender));
    }

    /// <summary>Sent when the country is known, which may be later.</summary>
    public static void ReportGameLocalization() => CountryLocator.Instance.FindCountry(false,
        static (success, country) => Send(sender => sender.ReportGameLocalization(success ? country : "unknown")));

    /// <summary>Answers later whether there is an id, and the id.</summary>
    public static void ObtainAdvertisingId(Action<bool, string> callback)
    {
        var isAccepted = ZELKNativeBinding.RequestAdvertisingId((id, trackingIsEnabled, error) =>
        {
            Debug.Log("[AdvertisingID] advertisingId: " + id);
            Debug.Log("[AdvertisingID] trackingIsEnabled: " + trackingIsEnabled);
            Debug.Log("[AdvertisingID] any error: " + error);
            if (id != "") (mAdvertisingId, mAdvertisingIdLoaded) = (id, true);
            callback(id != "", id);
        });
        Debug.Log("[AdvertisingID] advertisingId Found: " + isAccepted);
    }

    // ---- notifications

    public static void ReportReengagementNotification(string notification_day) =>
        Send(sender => sender.ReportReengagementNotification(notification_day));

    public static void ReportLocalNotificationReturn(LocalNotificationsManager.NotifDefs localNotif, string appState) =>
        Send(sender => sender.ReportLocalNotificationReturn(localNotif.Category.ToString(), localNotif.Sku, localNotif.TID, appState));

    public static void ReportLocalNotificationShown(LocalNotificationsManager.NotifDefs localNotif, string appState) =>
        Send(sender => sender.ReportLocalNotificationShown(localNotif.Category.ToString(), localNotif.Sku, localNotif.TID, appState));

    // ---- these three never fail

    public static void ReportMiscInfo(EMiscInfoKey key, string? value) =>
        TrySend(sender => sender.ReportMiscInfo(key.ToString(), value ?? "isNull"));

    public static void ReportCloudSavePrompt(string context, string outcome) =>
        TrySend(sender => sender.ReportCloudSavePrompt(context, ZELKNativeBinding.DeviceModel, outcome));

    public static void ReportCloudSaveError(string errorMessage) => TrySend(sender => sender.ReportCloudSaveError(errorMessage));
}
