/// <summary>The clocks of what waits for the player.</summary>
public partial class UIMenu_Main
{
    /// <summary>
    /// The second last written to each label. No countdown starts at -1, so the first call of
    /// CountDown writes its text.
    /// </summary>
    private int shownDaily = -1, shownSeason = -1, shownPromotion = -1;

    private void UpdateTimers()
    {
        UpdateDailyRewardTimer();
        UpdateSuperSharksTimer();
        UpdateXPromoTimer();
        UpdateREZ();
    }

    /// <summary>A text is made once a second, not in every frame.</summary>
    private static void CountDown(Label? label, int seconds, ref int shown)
    {
        if (seconds != shown) Write(label, Util.TimeLeftToString2Units(seconds));
        shown = seconds;
    }

    private void UpdateDailyRewardTimer()
    {
        var rewards = DailyRewardManager.Instance;
        // Taken before the check for a due reward, so the minimum is kept in both cases. If 50 is
        // shown and the manager answers 53, 50 stays.
        mDailyRewardTimerDisplayed = Math.Min(mDailyRewardTimerDisplayed, (int)rewards.GetSecondsLeftToTomorrow());
        var isDue = rewards.CalcDailyRewardDaysPassed() >= 1;
        Show(m_dailyBubblesActive, isDue);
        Show(m_dailyBubblesInactive, !isDue);
        Enable(m_dailyRewardTween, isDue);
        if (isDue)
        {
            Write(m_dailyTimerLabel, "");
            // The label has just been emptied. Forgetting the last second makes the next countdown
            // write again, even if its number is the same.
            shownDaily = -1;
            // This runs at every update, so a globe is made only if none is alive.
            if (!m_dailyRewardNotification.Alive()) m_dailyRewardNotification = MakeGlobe(m_dailyRewardButton!.FindBelow(Badges));
            return;
        }
        CountDown(m_dailyTimerLabel, mDailyRewardTimerDisplayed, ref shownDaily);
        if (m_dailyRewardNotification.Alive()) m_dailyRewardNotification.RemoveNow();
        // The tween was switched off above and may have stopped at any angle, so the button is set
        // upright.
        m_dailyRewardButton!.LocalRotation = Quaternion.Identity;
    }

    private void UpdateSuperSharksTimer()
    {
        var seconds = SharkInvadersManager.Instance.GetSeasonSecondsLeft();
        // The last full second still counts down; from 0 on, the call to action and the glove take
        // over.
        if (seconds >= 1) { CountDown(m_superSharksTimeLeft, seconds, ref shownSeason); return; }
        Write(m_superSharksTimeLeft, Localization.Get("TID_PVP_SEASON_END_ICON_CTA"));
        Show(mSuperSharkNotifGlove, true);
    }

    private void UpdateXPromoTimer()
    {
        var promotion = XpromoManager.Instance;
        if (!promotion.IsAvailable()) return;
        CountDown(m_xPromoTimeLeft, promotion.GetSecondsUntilExpiration(), ref shownPromotion);
        // With day 2 rewarded and day 3 to reward, 2 < 3 brings the globe; once both are equal, no
        // new one is made.
        if (!m_XPromoNotification.Alive() && promotion.GetLastDayRewarded() < promotion.CalcDayToReward())
            m_XPromoNotification = MakeGlobe(m_xPromoButton!.FindBelow(Badges));
    }

    public void RemoveXPromoNotification() { if (m_XPromoNotification.Alive()) m_XPromoNotification.RemoveNow(); }

    private void UpdateREZ()
    {
        Show(m_rezEventButton, REZManager.Instance.Enabled);
        Show(m_rezPlayButton, REZManager.Instance.Enabled && mMustShowREzPlayButton);
    }
}
