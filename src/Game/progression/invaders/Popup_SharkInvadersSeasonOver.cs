/// <summary>Tells how a season went, and pays its prize.</summary>
public sealed class Popup_SharkInvadersSeasonOver : UIPopup
{
    private const float WidthWithoutReward = 1000;

    [Stored] public Label m_txtMessage = null!, m_txtTierTittle = null!, m_txtTierMessage = null!, m_txtRewardAmount = null!;
    [Stored] public Area m_rectTransMessage = null!;
    [Stored] public Thing m_rootReward = null!;

    public void Setup(int kills, int minKills, int coinsToReward, int tier)
    {
        SetTitleId("TID_PVP_SEASON_END_POPUP_TITLE");
        // Less than one coin counts as no reward: the message widens, tells only the kills, and
        // the method returns before anything is paid.
        m_rootReward.On = coinsToReward >= 1;
        if (!m_rootReward.On)
        {
            m_rectTransMessage.Width = WidthWithoutReward;
            m_txtMessage.Text = string.Format(Localization.Get("TID_PVP_SEASON_END_POPUP_DESC_NO_REWARD"), kills);
            return;
        }
        // Has to be set before the message, which reads the title back from this label as its
        // third value.
        m_txtTierTittle.Text = Localization.Get("TID_PVP_RANK_TITLE_" + tier);
        m_txtMessage.Text = string.Format(Localization.Get("TID_PVP_SEASON_END_POPUP_DESC_REWARD"), kills, tier, m_txtTierTittle.Text);
        m_txtTierMessage.Text = string.Format(Localization.Get("TID_PVP_SEASON_REWARDS_RANK_DESC"), minKills);
        m_txtRewardAmount.Text = Amounts.Of(coinsToReward);
        // The prize is applied as soon as the popup is filled, not when a button is pressed. Setup
        // is therefore to be called once per season end.
        SharkInvadersManager.Instance.ApplySeasonEnd(coinsToReward, Thing.Position);
    }

    public void OnButton_SeasonInfo() => PopupManager.Instance.OpenPopup(PopupManager.EPopupType.SharkInvadersSeasonReward);
}
