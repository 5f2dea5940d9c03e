/*
 * Measures how long the player does nothing or is away from the window, and tells analytics and
 * the managers that care. Two clocks are kept: one since the last input, checked by
 * WatchInactivity in each frame, and one since the window was minimised, read when it is restored.
 * Minimising switches the first one off and restoring starts it anew, so time away is not also
 * counted as inactivity.
 */
using ZELK.LiveEvents;

/// <summary>Notices when the player goes away and comes back.</summary>
public sealed partial class Deza
{
    private const float SecondsUntilCalm = 3, SecondsUntilInactive = 300, SecondsUntilPaused = 1, SecondsUntilFreshStart = 5400;

    // In UTC, so that neither summer time nor a journey counts as time away.
    private static DateTime m_userInactivityResetAt = Clock.UtcNow;
    /// <summary>
    /// Checks begin only with the first UserInactivityReset. The second flag makes the long absence
    /// count once.
    /// </summary>
    private static bool m_userInactivityChecksEnabled, m_userInactivityFiveMinutesReached;

    private DateTime m_lastAppPausedAt = Clock.UtcNow;
    /// <summary>
    /// Stays true after the first minimising. Until then a restore is ignored, as there is no pause
    /// to measure.
    /// </summary>
    private bool mAppWasPausedPreviously;

    /// <summary>
    /// A system clock that was set back would give a negative span, so it is held at zero.
    /// </summary>
    private static double SecondsSince(DateTime then) => Math.Max(0, (Clock.UtcNow - then).TotalSeconds);

    public static float GetUserInactivityInSeconds() => (float)SecondsSince(m_userInactivityResetAt);

    /// <summary>The player has done something.</summary>
    public static void UserInactivityReset()
    {
        // A resumed session is reported only if the long inactivity was reached before, so
        // ordinary input sends nothing.
        if (m_userInactivityChecksEnabled && m_userInactivityFiveMinutesReached && ZELKAnalytics.m_GamePlaySessionRunning)
        {
            ZELKAnalytics.ReportGamePlaySessionResumed();
        }
        m_userInactivityResetAt = Clock.UtcNow;
        m_userInactivityFiveMinutesReached = false;
        m_userInactivityChecksEnabled = true;
    }

    public static void UserInactivityChecksDisabled() => m_userInactivityChecksEnabled = false;

    private static void WatchInactivity()
    {
        // Keys and gamepads count like touches.
        if (m_userInactivityChecksEnabled && Input.IsAnyUsed) UserInactivityReset();
        // Calm needs the menu, more than 3 seconds without input and no popup, all at once. It is
        // worked out anew in each frame.
        Window.IsCalm = _FlowManager.State == FlowManager.EState.InFrontEnd && GetUserInactivityInSeconds() > SecondsUntilCalm
            && !PopupManager.Instance.IsPopupShowing();
        // The limit must be exceeded: at 300 seconds nothing happens yet. After that the flag
        // keeps the stop from being reported again until the next input.
        if (!m_userInactivityChecksEnabled || m_userInactivityFiveMinutesReached
            || GetUserInactivityInSeconds() <= SecondsUntilInactive) return;
        m_userInactivityFiveMinutesReached = true;
        ZELKAnalytics.ReportAppSessionStop("no_activity");
    }

    protected override void WindowMinimised() => PausedOrResumed(true);

    protected override void WindowRestored() => PausedOrResumed(false);

    protected override void GameClosing()
    {
        if (!mInitCompleted) return;
        _FlowManager.OnGameClosing();
        ZELKAnalytics.ReportAppMinimizedOrQuit();
        QZM.QZMManager.Instance.onApplicationQuit();
    }

    private void PausedOrResumed(bool paused)
    {
        if (!InitialisationCompleted || !paused && !mAppWasPausedPreviously) return;
        mAppWasPausedPreviously = true;
        // Read before anything moves the start of the pause. Minimising gives 0, so the two limits
        // further down can only be met on the way back.
        var seconds = paused ? 0 : SecondsSince(m_lastAppPausedAt);
        if (paused) m_lastAppPausedAt = Clock.UtcNow;
        if (LiveEventsManager.IsIntanced()) LiveEventsManager.Instance.OnApplicationPause(paused, seconds);
        if (paused)
        {
            ZELKAnalytics.ReportAppMinimizedOrQuit();
            UserInactivityChecksDisabled();
        }
        else
        {
            ZELKAnalytics.ReportAppStartedOrMaximized();
            UserInactivityReset();
        }
        // Away for 0.5 seconds sets neither, for 60 seconds only the first, and for 5400 seconds,
        // which is 90 minutes, both.
        if (seconds >= SecondsUntilPaused) UIHudManager.AppWasPaused = true;
        if (seconds >= SecondsUntilFreshStart) GameProgress.BizLogic.m_AppStartedOrResumedAt = Clock.LocalNow;
        LocalNotificationsManager.Instance.OnAppPausedOrResumed(paused);
    }
}
