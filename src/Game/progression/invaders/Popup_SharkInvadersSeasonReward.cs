/// <summary>What a season pays for how many kills.</summary>
public sealed class Popup_SharkInvadersSeasonReward : UIPopup
{
    private const int LargestChest = 5;

    [Stored] public Label m_messageLabel = null!;
    [Stored] public SuperSharksPrizeView[] m_Prizes = [];

    protected override void FirstFrame()
    {
        base.FirstFrame();
        Setup();
    }

    public void Setup()
    {
        SetTitleId("TID_PVP_SEASON_REWARDS");
        m_messageLabel.Text = string.Format(Localization.Get("TID_PVP_SEASON_HELP"), "1", Localization.Get("TID_PVP_SEASON_WEEK_SINGULAR"));
        var tiers = SharkInvadersManager.Instance.GetRewards();
        // Stops at the shorter of the two lists, so spare views keep what they show and spare
        // tiers are not shown.
        for (var i = 0; i < Math.Min(m_Prizes.Length, tiers.Length); i++)
        {
            m_Prizes[i].m_topXLabel.Text = string.Format(Localization.Get("TID_PVP_SEASON_REWARDS_RANK_DESC"), tiers[i].minKills);
            m_Prizes[i].m_rewardLabel.Text = Amounts.Of(tiers[i].coinsReward);
            // The chest shrinks by one per row, from 5 in the first to 1 in the fifth. This fits
            // only if the tiers come with the best first.
            m_Prizes[i].m_rewardSprite.Sprite = Atlas.GetChestOfCoins(LargestChest - i);
        }
    }
}
