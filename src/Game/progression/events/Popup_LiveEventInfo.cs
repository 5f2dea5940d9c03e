/*
 * Fills the event window on its first frame from the current event: title, description and one
 * prize view per tier. Spare views are turned off, and tiers beyond the number of views are not
 * shown. A shop item that ShowTier finds is kept for the info button, which opens the buy popup
 * with it.
 */
using ZELK.LiveEvents;

/// <summary>What the event asks for, and what each band wins.</summary>
public sealed class Popup_LiveEventInfo : UIPopup
{
    private const int LargestChest = 5;

    [Stored] public Label m_messageLabel = null!;
    [Stored] public LiveEventInfoPrizeView[] m_Prizes = [];
    [Stored] public Thing m_LeaderboardButtonGO = null!, m_infoButton = null!;

    private ShopManager.ShopItem? m_shopItem;

    public bool ShowLeaderboardButton { set => m_LeaderboardButtonGO.On = value; }

    protected override void FirstFrame()
    {
        base.FirstFrame();
        if (LiveEventsManager.Instance.CurrentLiveEvent is not { } shown) return;
        SetTitleId(shown.GetLocalisedEventName());
        m_messageLabel.Text = shown.GetLocalisedDescription();
        var tiers = shown.PrizeTiers.ConvertAll(static tier => tier.ForPlayer());
        for (var i = 0; i < m_Prizes.Length; i++)
        {
            m_Prizes[i].Thing.On = i < tiers.Count;
            if (i < tiers.Count) ShowTier(tiers[i], i);
        }
        if (tiers.Count > 0 && tiers[0].ItemRewardId == "") m_infoButton.On = false;
    }

    private void ShowTier(PrizeTier tier, int i)
    {
        // The first band gets chest 5, the second 4, and from the sixth on it stays 0, because a
        // negative number would leave the picture unchanged. With several items the last one is
        // kept.
        if (m_Prizes[i].ShowPrize(tier, LiveEventInfoPrizeView.Band(tier), Math.Max(LargestChest - i, 0)) is { } item)
            (m_shopItem, m_infoButton.On) = (item, true);
    }

    public void OnButtonClick_Leaderboard() => LiveEventsManager.Instance.OpenLeaderboardsPopup(false, null);

    public void OnButtonClick_Info()
    {
        if (m_shopItem == null) return;
        var popup = PopupManager.Instance.GetPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem);
        popup.Setup(m_shopItem, null, true, false);
        popup.ShowPopup(null);
    }
}
