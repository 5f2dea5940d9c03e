/// <summary>The head of one day in the calendar: collected, waiting, or still to come.</summary>
public sealed class XPromoDayView : Component
{
    [Stored] public Label m_clockLabel = null!, m_dayLabel = null!;
    [Stored] public Thing m_tick = null!, m_bgClaimable = null!, m_bgClaimed = null!, m_bgNonClaimable = null!, m_separator = null!;

    private bool m_alreadyGiven;
    /// <summary>
    /// Starts at -1, which differs from any count of remaining seconds, so the first UpdateTimer
    /// writes the text.
    /// </summary>
    private int secondsShown = -1;

    public void Setup(int day, int currentDay, bool isLastDay)
    {
        var collected = XpromoManager.Instance.GetLastDayRewarded();
        m_tick.On = m_bgClaimed.On = m_alreadyGiven = collected >= day;
        (m_bgClaimable.On, m_bgNonClaimable.On) = (!m_alreadyGiven && day == currentDay, !m_alreadyGiven && day != currentDay);
        (m_dayLabel.Text, m_separator.On) = (StoreWords.Format("FE_POPUP_DAILYRWD_DAY", day), !isLastDay);
        // The countdown appears only on the day after the current one, and only once something has
        // been collected: with current day 3, that is day 4.
        m_clockLabel.Thing.On = !m_alreadyGiven && collected > 0 && day == currentDay + 1;
        UpdateTimer();
    }

    protected override void Frame() { if (!m_alreadyGiven) UpdateTimer(); }

    public void UpdateTimer()
    {
        var seconds = XpromoManager.Instance.GetSecondsUntilTomorrow();
        // Frame calls this repeatedly, so the text is rebuilt only when the number of seconds
        // changes.
        if (seconds != secondsShown) m_clockLabel.Text = Util.TimeLeftToString2Units(secondsShown = seconds);
    }
}
