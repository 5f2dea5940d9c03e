using System.Globalization;
using ZELK;

/// <summary>
/// The one place to which the game reports what happens. It keeps the player's counters and tells every sender, in the order of
/// their registration. A sender that throws ends the report, and the reporter gets the failure.
/// </summary>
public static partial class ZELKAnalytics
{
    /// <summary>A shorter absence is the same visit.</summary>
    private const int SecondsAwayForNewVisit = 60;

    public static List<ZELKAnalyticsEventSender> m_analyticsSenders = [];

    /// <summary>Whole days from the first game to today and to the last play, and from the last play to today.</summary>
    public static int m_RealDay, m_LastRealDay, m_DaysSinceLastPlayed;

    public static string m_DataVersion = "unknown";

    private static bool mAlreadyInitialized;
    private static AnalyticsState m_analyticsState;

    /// <summary>In UTC, so that the change to summer time is no absence.</summary>
    private static DateTime m_pauseDateTime = DateTime.MinValue;

    /// <summary>Only for show: it holds back no report.</summary>
    public static AnalyticsState CurrentAnalyticsState => m_analyticsState;

    public static void SetAnalyticsState(AnalyticsState state) => m_analyticsState = state;

    // ---- senders

    public static void AddProvidersZELK(bool onlyVYN)
    {
        if (onlyVYN) m_analyticsSenders.Add(new ZELKAnalyticsVYN());
    }

    public static void AddProviders(bool onlyVYN)
    {
        AddProvidersZELK(onlyVYN);
        if (!onlyVYN) return;
        m_analyticsSenders.Add(new QZM.QZMTrackerUmeng.QZMZELKAnalyticsUmeng());
        m_analyticsSenders.Add(new QZM.QZMTrackerSandrel.QZMZELKAnalyticsSandrel());
    }

    /// <summary>The first sender of exactly this class.</summary>
    public static T? GetAnalyticsSenderInstance<T>() where T : ZELKAnalyticsEventSender =>
        (T?)m_analyticsSenders.Find(static sender => sender.GetType() == typeof(T));

    /// <summary>Counts this launch, once, and starts the senders that are new. Call it after the save is loaded.</summary>
    public static void InitAndRunProviders()
    {
        if (!mAlreadyInitialized)
        {
            mAlreadyInitialized = true;
            m_SessionNum++;
            CountDays();
        }
        if (string.IsNullOrEmpty(m_UserGUID)) m_UserGUID = Dice.NewId().ToString();
        foreach (var sender in m_analyticsSenders)
        {
            if (sender.mAlreadyInitialized) continue;
            sender.mAlreadyInitialized = true;
            sender.InitAnalytics(m_UserGUID);
        }
    }

    private static void Send(Action<ZELKAnalyticsEventSender> hook) => m_analyticsSenders.ForEach(hook);

    /// <summary>For reports from places that must go on whatever happens, such as saving and paying.</summary>
    /// <returns>Every sender took the report.</returns>
    private static bool TrySend(Action<ZELKAnalyticsEventSender> hook)
    {
        try
        {
            Send(hook);
            return true;
        }
        catch (Exception e)
        {
            Log.Warning($"A report was not sent: {e.Message}");
            return false;
        }
    }

    private static string Digits(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Cut off, not rounded: 0.53 gives 52.</summary>
    private static int Percent(float fraction) => (int)(fraction * 100f);

    // ---- days

    /// <summary>Whole days from the beginning of that day to the server's now; never below 0.</summary>
    public static int GetDaysSince(DateTime past) => GetDaysSince(QZM.ServerTimeManager.Instance.Now, past);

    public static int GetDaysSince(DateTime recent, DateTime past) => Math.Max(0, (recent.Date - past.Date).Days);

    /// <summary>The same by this computer's calendar.</summary>
    public static int GetDaysSinceZELK(DateTime past) => GetDaysSince(Clock.LocalNow, past);

    private static void CountDays()
    {
        var (first, last) = (GameProgress.BizLogic.m_firstGame, GameProgress.BizLogic.m_lastPlayed);
        // After a save that could not be read there are no dates to count from.
        if (first == default || last == default) return;
        m_DaysSinceLastPlayed = GetDaysSince(last);
        m_RealDay = GetDaysSince(first);
        m_LastRealDay = GetDaysSince(last, first);
        if (m_DaysSinceLastPlayed < 1 || m_RealDay < 1) return;
        m_GameDay++;
        m_DaysInARow = m_DaysSinceLastPlayed == 1 ? m_DaysInARow + 1 : 0;
        var stale = Math.Min(m_RealDay - m_LastRealDay, DaysOfWeek);
        for (var day = 0; day < stale; day++) m_sessionsPerDay[(m_RealDay + day) % DaysOfWeek] = 0;
    }

    // ---- coming and going

    public static void ReportAppStartedOrMaximized()
    {
        m_analyticsState = AnalyticsState.ANALYTICS_ENABLED;
        Send(static sender => sender.StartSession());
        if ((Clock.UtcNow - m_pauseDateTime).TotalSeconds >= SecondsAwayForNewVisit) Send(SendRetention);
        if (m_GamePlaySessionRunning) ReportGamePlaySessionResumed();
    }

    private static void SendRetention(ZELKAnalyticsEventSender sender)
    {
        try
        {
            sender.ReportRetentionCounters(GetSpenderType(), Digits(m_GameDay), Digits(m_RealDay), Digits(m_DaysInARow),
                ActiveSharkName, GemBalance, CoinBalance, GetSharkProgression(), 0, false, -1);
        }
        catch (NullReferenceException e)
        {
            ZELKLogger.LogError("ReportRetentionCounters has a null argument exception: " + e);
        }
    }

    public static void ReportAppMinimizedOrQuit()
    {
        m_pauseDateTime = Clock.UtcNow;
        Send(static sender => sender.EndSession());
        ReportAppSessionStop("app_closed");
    }

    public static void ReportAppSessionStop(string stopCause) => Send(sender => sender.ReportAppSessionStop(stopCause));
}
