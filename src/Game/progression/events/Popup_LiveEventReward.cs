/*
 * Builds the result text as paragraphs in a list, joins them with blank lines and hands the prize
 * to its view. It only shows the reward and grants nothing itself.
 */
using ZELK.LiveEvents;

/// <summary>How the player did in an event that is over, and his prize. The manager pays it.</summary>
public sealed class Popup_LiveEventReward : UIPopup
{
    [Stored] public Label m_messageLabel = null!, m_prizeMessageLabel = null!;
    [Stored] public LiveEventInfoPrizeView m_prizeView = null!;

    public void Setup(LiveEvent liveEvent, LiveEventsManager.OutstandingReward reward)
    {
        SetTitleId(m_titleTextID = liveEvent.GetLocalisedEventName());
        m_messageLabel.Text = Localization.Get("FE_EVENT_RESULT_ENDED");
        List<string> lines = [Localization.Get("FE_EVENT_RESULT_CONGRATS"), liveEvent.GetLocalisedResults(reward.Score)];
        // A position of -1 means there is no rank to tell, so that paragraph is left out.
        if (reward.Position != -1)
        {
            lines.Add(string.Format(Localization.Get("FE_EVENT_RESULTS_POSITION"), Amounts.Of(reward.Position), Amounts.Of(reward.TotalEntries)));
            // Only the lower half is comforted: 6 of 10 gives 12 > 10, while 5 of 10 does not. The
            // words join the rank's paragraph instead of starting a new one.
            if (reward.Position * 2 > reward.TotalEntries) lines[^1] += "\n" + Localization.Get("FE_EVENT_RESULTS_COMFORT");
        }
        lines.Add(Localization.Get("FE_EVENT_RESULTS_THANKS"));
        m_prizeMessageLabel.Text = string.Join("\n\n", lines);
        m_prizeView.ShowPrize(reward.Prize, LiveEventInfoPrizeView.Band(reward.Prize), Atlas.GetCurrencyIconIndexBySpriteName(reward.Prize.SpriteId));
    }
}
