/*
 * Shows whether the run counts for a live event, and how the clean-up of the ocean goes.
 * BeginLiveEvent settles on a running session, an excuse that leaves after a while, or nothing. A
 * session then leads the rest by its change events: a new score rewrites the label, and becoming
 * active starts BlinkEvent, which ends by lighting that label. EndLiveEvent has to take the
 * handlers off the same m_liveEventSession. The clean-up methods only show what their caller hands
 * them.
 */
using TransitionFramework;
using ZELK.LiveEvents;

/// <summary>What the display shows during events.</summary>
public sealed partial class UIHud
{
    private const int Blinks = 4;
    private const float SecondsOfEventBlink = 0.5f, SecondsOfNameBlink = 0.2f, SecondsOfExcuse = 4;

    private void BeginLiveEvent()
    {
        m_liveEventSession = GameLogic.LiveEventSession;
        var section = m_liveEventOn.Alive() ? m_liveEventOn.Parent : null;
        if (m_liveEventSession is { } session)
        {
            // While the collectables are active, the session moves neither score nor badge; the
            // sign of a running event is shown either way.
            if (!LiveEventCollectablesManager.Instance.IsActive())
            {
                session.CurrentScoreSubject.Changed += HandleLiveEventScoreChanged;
                session.Active.Changed += HandleLiveEventActiveChanged;
                if (m_liveEventBadge.Alive()) m_liveEventBadge.Model = session.Active;
            }
            Show(m_liveEventOn, true);
            Show(m_liveEventOff, false);
        }
        else if (LiveEventsManager.Instance.CurrentLiveEvent is { } contest)
        {
            // Who has no score gets no result either.
            if (contest.Ended && m_liveEventOff.OrNone()?.GetBelow<UILocalizePro>(withInactive: true) is { } excuse)
                excuse.SetKey(contest.ScoreToPost > 0 ? "IG_EVENT_IS_OVER" : "FE_EVENT_RESULT_ENDED");
            Show(m_liveEventOff, true);
            Show(m_liveEventOn, false);
            StartRoutine(LeaveExcuse());
        }
        else Show(section, false);
        // Newcomers have enough to look at.
        if (ZELKAnalytics.m_GameLoopCount == 1) Show(section, false);
        // Both stay dark until BlinkEvent lights them, so a session that never becomes active
        // shows no score.
        Enable(m_liveEventScoreLabel, false);
        Enable(m_liveEventActiveLabel, false);
    }

    /// <summary>Told once, it need not hang over a whole run as if something were wrong.</summary>
    private IEnumerator LeaveExcuse()
    {
        yield return Wait.Seconds(SecondsOfExcuse);
        Show(m_liveEventOff, false);
    }

    private void EndLiveEvent()
    {
        // The handlers may not have been added, because of the collectables; taking off one that
        // is not there does nothing.
        if (m_liveEventSession is not { } session) return;
        session.CurrentScoreSubject.Changed -= HandleLiveEventScoreChanged;
        session.Active.Changed -= HandleLiveEventActiveChanged;
        if (m_liveEventBadge.Alive()) m_liveEventBadge.Model = null;
    }

    /// <summary>
    /// Added only when there is a session, hence the sure access. Writing the text does not light
    /// the label.
    /// </summary>
    private void HandleLiveEventScoreChanged(object? sender, Subject<int>.SubjectChangedEventArgs change) =>
        Write(m_liveEventScoreLabel, m_liveEventSession!.GetLocalisedHUDScore());

    private void HandleLiveEventActiveChanged(object? sender, Subject<bool>.SubjectChangedEventArgs change)
    {
        if (change.NewValue) StartRoutine(BlinkEvent(m_liveEventSession!));
        else Enable(m_liveEventScoreLabel, false);
    }

    /// <summary>
    /// Four rounds of half a second on and half a second off make 4 seconds, then the score comes.
    /// Activity is asked before each round, not within it, so a label that was lit is always put
    /// out before the routine breaks off.
    /// </summary>
    private IEnumerator BlinkEvent(LiveEventSession session)
    {
        Write(m_liveEventActiveLabel, string.Format(Localization.Get("IG_EVENT_COUNTS"), session.EventName));
        for (var i = 0; i < Blinks; i++)
        {
            if (!session.Active.GetValue()) yield break;
            Enable(m_liveEventActiveLabel, true);
            yield return Wait.Seconds(SecondsOfEventBlink);
            Enable(m_liveEventActiveLabel, false);
            yield return Wait.Seconds(SecondsOfEventBlink);
        }
        if (!session.Active.GetValue()) yield break;
        Enable(m_liveEventScoreLabel, true);
        if (session.IsWholeRun && !QZM.PVPUIManager.isPVP) ReplaceClock();
    }

    /// <summary>Both would show the same time.</summary>
    private void ReplaceClock()
    {
        if (!m_time.Alive() || !m_liveEventOn.Alive()) return;
        var (clock, section) = (m_time.Thing.Parent!, m_liveEventOn.Parent!);
        clock.On = false;
        // The section takes the place that the clock leaves free; both parents need an Area.
        section.Get<Area>()!.Offset = clock.Get<Area>()!.Offset;
    }

    // ---- the clean-up of the ocean

    public void UpdateREZZoneAmount(int amount)
    {
        Write(m_rezZoneAmountLabel, string.Format(Localization.CurrentCultureInfo, Localization.Get("TID_REZ_GAMEPLAY_TRASH_COLLECTED"), amount));
    }

    public void UpdateBossDefeated(bool isDefeated)
    {
        Show(m_rezBossDefeated, isDefeated);
        Show(m_rezBossAlive, !isDefeated);
    }

    /// <summary>
    /// Four rounds of 0.2 seconds on and 0.2 off: after 1.6 seconds the name is hidden again.
    /// </summary>
    public IEnumerator BlinkAreaName(string tid)
    {
        Write(m_rezZoneLabel, Localization.Get(tid));
        for (var i = 0; i < Blinks; i++)
        {
            Show(m_rezZoneInfo, true);
            yield return Wait.Seconds(SecondsOfNameBlink);
            Show(m_rezZoneInfo, false);
            yield return Wait.Seconds(SecondsOfNameBlink);
        }
    }
}
