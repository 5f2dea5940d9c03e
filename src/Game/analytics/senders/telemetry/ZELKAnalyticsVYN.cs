using System.Globalization;
using ZELK;

/// <summary>
/// Turns reports into events of the publisher's telemetry. They wait in a queue until there is a session, and in a file when the
/// game is closed before that. No hook throws: an event that cannot be made is logged and dropped.
/// </summary>
public sealed partial class ZELKAnalyticsVYN : ZELKAnalyticsEventSender
{
    public readonly record struct QueuedEvents(string eventId, ValueMap? optParams);

    /// <summary>Of more events than this, in the queue or in the file, the oldest go.</summary>
    public const int MostWaitingEvents = 2000;

    private const string PREFS_KEY_CACHED_MAX_SHARK_PROGRESSION = "cached_MaxSharkProgression";
    private const string PREFS_KEY_CACHED_SOCIAL_PLATFORM_PLAYER_ID = "cached_SocialPlatformPlayerID";
    private const string pve = "PVE", DiscountPopup = "gameplay.SharkDiscountPopUp";
    private const int Mebibyte = 1 << 20;

    private static VYNManager? m_vynManager;

    private readonly EventCacheFile unsentEvents = new(pathUnsentEvents);
    private bool m_isReady, mTryReportPlayerInfoWhenVYNLogins;

    /// <summary>Gone once the session is ready.</summary>
    private Queue<QueuedEvents>? m_queuedEvents = new();

    /// <summary>What earlier launches have left in the file.</summary>
    private List<QueuedEvents>? earlierEvents;

    public ZELKAnalyticsVYN() => m_vynManager = new VYNManager();

    public static ZELKAnalyticsVYN? VYNAnalytics() => ZELKAnalytics.GetAnalyticsSenderInstance<ZELKAnalyticsVYN>();

    public static void SetSocialPlatformPlayerID(string playerID) =>
        Preferences.Set(PREFS_KEY_CACHED_SOCIAL_PLATFORM_PLAYER_ID, playerID);

    // ---- sending

    /// <summary>For events that no report stands for; nothing happens before the sender is registered.</summary>
    public static void sendEvent(string eventID, ValueMap? optParams) => VYNAnalytics()?.SendEvent(eventID, optParams);

    public override void SendCustomizeEvent(string? eventID, ValueMap? optParams) => SendEvent(eventID ?? "", optParams);

    public void SendEvent(string eventID, ValueMap? optParams)
    {
        if (m_isReady)
        {
            m_vynManager?.Send(eventID, optParams);
            return;
        }
        if (m_queuedEvents!.Count == MostWaitingEvents) m_queuedEvents.Dequeue();
        m_queuedEvents.Enqueue(new QueuedEvents(eventID, optParams));
    }

    private void Report(string eventID, Func<ValueMap> parameters) => Guard(eventID, () => SendEvent(eventID, parameters()));

    private static void Guard(string eventID, Action report)
    {
        try { report(); }
        catch (Exception e) { ZELKLogger.LogError($"{VYNManager.DEBUG_TAG}{eventID} was dropped: {e}"); }
    }

    // ---- values that many events carry

    private static SharkStats Sharks => Deza._Instance._SharkStats;
    private static int MaxProgression => ZELKAnalytics.GetMaxSharkProgression();
    private static int RunClock => (int)GameLogic.GameTime;
    private static string DeviceTier => PlatformUtils.Instance.deviceType.ToString();
    private static string OsText => System.Runtime.InteropServices.RuntimeInformation.OSDescription;

    private static int Bit(bool yes) => yes ? 1 : 0;
    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);
    private static string? Or(string? text, string? otherwise) => string.IsNullOrEmpty(text) ? otherwise : text;

    /// <summary>The report names of the last two evolved forms do not end like those of the others.</summary>
    private static bool IsEvolved(string? shark) =>
        shark is "XenoVaderEdulved" or "AbysvaderEdulved" || shark?.EndsWith("Evolved", StringComparison.Ordinal) == true;
}
