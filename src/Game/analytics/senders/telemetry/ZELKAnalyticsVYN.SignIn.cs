/*
 * Opens the telemetry session from a background routine that tries again until there is one.
 * InitAnalytics starts the routine, which hands OnVYNInitialized to the manager as its callback; a
 * good result marks the sender ready, empties the queue, runs sendCachedEvents and makes up for a
 * player report that came too early. The install date, the profile id history and the progress of
 * the advertising id live in Preferences, so they carry over between launches.
 */
using System.Globalization;
using ZELK;

/// <summary>Getting a session, and telling it who plays.</summary>
public sealed partial class ZELKAnalyticsVYN
{
    private const string GameSku = "Mobile_BFO", PlayerInfo = "player.info";
    private const string InstallDateKey = "VYN_installDate", MarketingStepKey = "VYN.MarketingIdStep";
    private const string HistoryKey = "vynProfileIdHistory";
    /// <summary>
    /// The order of the steps matters: ReportPlayerInfo goes on for 0 and 1 and stops for anything
    /// above AskedInVain.
    /// </summary>
    private const int NeverAsked = 0, AskedInVain = 1, IdWasSent = 2, LongestHistory = 400;

    public override void InitAnalytics(string? userID)
    {
        if (!m_isReady && m_vynManager is { } manager) Deza._Instance.StartRoutine(InitBackgroundTask(manager));
    }

    private IEnumerator InitBackgroundTask(VYNManager manager)
    {
        while (!m_isReady)
        {
            // No attempt is made during a run or without a connection; the routine then just waits
            // out the interval and looks again.
            if (Deza._FlowManager.State != FlowManager.EState.InGame && ZELKUtilities.InternetReachable(false))
            {
                yield return manager.StartSession(OnVYNInitialized, GameSku, Json.Write(GetGameStartParams()),
                    Json.Write(GetPlayerStartParams()), EventsIDs);
                if (manager.mSessionCreated) break;
            }
            yield return Wait.Seconds(GameProgress.BizLogic.m_vynLoginRetriesInterval);
        }
        KeepProfileIdHistory();
    }

    public void OnVYNInitialized(bool result) => OnVYNInitializedZELK(result, sendCachedEvents);

    public void OnVYNInitializedZELK(bool result, Action qzm)
    {
        if (!result) return;
        // Must come before the queue is dropped, as SendEvent uses the queue whenever this is
        // false, and before ReportPlayerInfo, which would otherwise only set its flag again.
        m_isReady = true;
        // The empty fallback covers a second good result, when the queue is already gone.
        foreach (var (eventId, optParams) in m_queuedEvents ?? []) m_vynManager?.Send(eventId, optParams);
        m_queuedEvents = null;
        qzm();
        if (mTryReportPlayerInfoWhenVYNLogins) ReportPlayerInfo(false);
    }

    /// <summary>Support can only follow a player from one id to the next by this list.</summary>
    private static void KeepProfileIdHistory()
    {
        var (id, history) = (VYNManager.VYNProfileID, Preferences.Text(HistoryKey));
        if (id == "") return;
        // Only the end of the list is compared, so going from A to B and back gives "A,B,A". The
        // length is checked before adding, so the text may end up somewhat over the limit, after
        // which it stays as it is.
        if (!history.EndsWith(id, StringComparison.Ordinal) && history.Length <= LongestHistory)
        {
            Preferences.Set(HistoryKey, history = history == "" ? id : $"{history},{id}");
            Preferences.Flush();
        }
        // A comma means at least two ids; a player with a single id has no history to report.
        if (history.Contains(',')) ZELKAnalytics.ReportMiscInfo(ZELKAnalytics.EMiscInfoKey.VYNProfileIdHistory, history);
    }

    // ---- what a session begins with

    public ValueMap GetGameStartParams() => GetGameStartParamsZELK("CNLaunch", 0, "");

    public ValueMap GetGameStartParamsZELK(string subVersion, int pushNotif, string typeNotif) => new()
    {
        ["subVersion"] = subVersion,
        ["osVersion"] = OsText,
        ["hardware"] = ZELKNativeBinding.DeviceModel,
        ["pushNotif"] = pushNotif,
        ["typeNotif"] = typeNotif,
        ["providerAuth"] = SocialPlatform.InstanceForFeatures.VYN_PROVIDER_AUTH_NAME,
        ["playerID"] = Preferences.Text(PREFS_KEY_CACHED_SOCIAL_PLATFORM_PLAYER_ID, "NotLogged"),
        ["installDate"] = InstallDate(),
        ["acq_marketing_id"] = "",
        ["DeviceType"] = DeviceTier,
    };

    public ValueMap GetPlayerStartParams() =>
        new() { ["playerProgress"] = Preferences.Text(PREFS_KEY_CACHED_MAX_SHARK_PROGRESSION, "0") };

    private static string InstallDate()
    {
        if (Preferences.Text(InstallDateKey) is { Length: > 0 } known) return known;
        var now = Clock.LocalNow.ToString("HH:mm dd MMMM, yyyy", CultureInfo.InvariantCulture);
        Preferences.Set(InstallDateKey, now);
        Preferences.Flush();
        return now;
    }

    // ---- the advertising id

    /// <summary>Unless it is forced, the id is sent once for an installation.</summary>
    public override void ReportPlayerInfo(bool forcedToSendEvent) => Guard(PlayerInfo, () =>
    {
        // The forced way neither reads nor writes the stored step, and it sends "NotAvailable"
        // when there is no id. It need not wait for the session, since SendEvent queues.
        if (forcedToSendEvent)
        {
            ZELKAnalytics.ObtainAdvertisingId((isThere, id) => SendPlayerInfo(isThere ? id : "NotAvailable"));
            return;
        }
        var step = Preferences.Number(MarketingStepKey);
        if (step > AskedInVain) return;
        if (m_isReady) ZELKAnalytics.ObtainAdvertisingId((isThere, id) => OnAdvertisingId(isThere, id, step));
        else mTryReportPlayerInfoWhenVYNLogins = true;
    });

    private void OnAdvertisingId(bool isThere, string id, int step)
    {
        if (isThere) SendPlayerInfo(id);
        // From step 0 a missing id leads to 1; from step 1 it writes nothing, so a later call asks
        // again. An id that is there leads to 2, which ends the asking.
        if (isThere || step == NeverAsked) Preferences.Set(MarketingStepKey, isThere ? IdWasSent : AskedInVain);
    }

    private void SendPlayerInfo(string id) => SendEvent(PlayerInfo, new() { ["acq_marketing_id"] = id });
}
