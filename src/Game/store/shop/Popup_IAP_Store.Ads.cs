/*
 * Runs the shop's video rewards and its ads-free offer. A video click shows a spinner, waits for
 * the ad's result, and pays and saves only on success. The offer's area is redrawn as a whole by
 * OnRefreshAdsFreeReward, while FollowAdsFreeReward, called from Frame once the offer is owned,
 * keeps the countdown current. The two share m_adsFreeTimer and the claim label.
 */
using ZELK.Ads;
using static ZELKAnalytics;
using Kind = CurrencyManager.ECurrencyType;
using Location = AdLocationName;

/// <summary>The tab of videos, and the tab of the offer that frees from ads.</summary>
public sealed partial class Popup_IAP_Store
{
    private static AdsFreeOfferPackManager AdsFree => AdsFreeOfferPackManager.Instance;

    public void OnButton_WatchVideoCoinsClicked() => WatchVideo(Location.v4vcCoins, RewardCoins);
    public void OnButton_WatchVideoGemsClicked() => WatchVideo(Location.v4vcGems, RewardGems);

    private void WatchVideo(Location location, Action reward)
    {
        if (Deza.ShouldIgnoreButtonClick()) return;
        SetPopupSpinner(true);
        VideoAdsManager.Instance.ShowAd(location, result =>
        {
            // The spinner goes before the result is looked at, so that no outcome leaves it
            // turning. A cancelled video ends silently; other failures get a message.
            SetPopupSpinner(false);
            if (result.Type == AdResultType.Success)
            {
                reward();
                Deza.SaveGame();
            }
            else if (result.Type != AdResultType.Cancelled) PopupManager.Instance.OpenShowMessage_PlayVideoAdFailed(null);
        });
    }

    private void RewardCoins() => Reward(false, VideoAdsManager.Instance.GetCoinRewardX(Location.v4vcCoins), m_coinsVideoButton);
    private void RewardGems() => Reward(true, VideoAdsManager.Instance.GetGemRewardX(Location.v4vcGems), m_gemsVideoButton);

    private static void Reward(bool gems, int amount, Thing button) =>
        Payout.Money(gems, amount, CURRENCY_SOURCES.Video, button.OrNone()?.Position);

    // ---- free of ads

    public void OnRefreshAdsFreeReward()
    {
        // Owning the offer and having a reward to claim are separate: ownership swaps the buy
        // parts for the claim parts, while canClaim decides between the claim text and the
        // countdown.
        var (isOwned, canClaim) = (GameProgress.BizLogic.IsAdsFree, AdsFree.IsRewardClaimable());
        m_areaNoAdsButtonBuy.On = m_areaNoAdsLeftSide.On = m_plus.On = !isOwned;
        m_areaNoAdsButtonClaim.On = isOwned;
        foreach (var tick in m_ticks) tick.On = isOwned;
        m_adsFreeButtonPrice.Text = AdsFree.GetPrice() ?? "";
        m_clockLabel.Thing.On = !canClaim;
        if (canClaim) m_claimText.Text = Localization.Get("TID_SHOP_DAILY_REWARD_CLAIM");
        ShowClaimButton(canClaim);
        m_coinsReward.On = m_coinsIcon.On = AdsFree.GetRewardType() == 0;
        m_gemsReward.On = m_gemsIcon.On = !m_coinsReward.On;
    }

    private void ShowClaimButton(bool canClaim)
    {
        if (canClaim) m_claimAdsFreeButton.RenderAs_Normal();
        else m_claimAdsFreeButton.RenderAs_Disabled();
        // Forgetting the last shown timer makes FollowAdsFreeReward write the countdown again, as
        // any timer value but 0 now differs.
        if (!canClaim) m_adsFreeTimer = 0;
        m_claimButtonAnimator.Fire(canClaim ? Pulse.Play : Pulse.Stop);
    }

    private void FollowAdsFreeReward()
    {
        var canClaim = AdsFree.IsRewardClaimable();
        // The refresh comes before the timer is compared, because it may reset m_adsFreeTimer.
        // With 90 on the clock and 0 stored, the text is written and 90 kept; the next frame that
        // still reads 90 returns early.
        if (canClaim != wasLastRewardClaimable) OnRefreshAdsFreeReward();
        wasLastRewardClaimable = canClaim;
        if (canClaim || AdsFree.GetClaimTimer() == m_adsFreeTimer) return;
        m_adsFreeTimer = AdsFree.GetClaimTimer();
        m_claimText.Text = AdsFree.GetClaimableTime();
        // Reads the time back from m_claimText, so that label must be set first.
        m_clockLabel.Text = StoreWords.Format("TID_BUTTON_REWARDS_REMAINING", m_claimText.Text);
        m_clockLabel.Thing.On = true;
    }

    public void OnButton_AdsFreeOfferBuy()
    {
        if (Deza.ShouldIgnoreButtonClick() || AdsFree.GetAdsFreeOfferProduct()?.mIAP is not { } product) return;
        SetPopupSpinner(true);
        BuyingProgress.Instance.BuyIAP(product, EIAPOrigin.IAP_ShopPopup, result =>
        {
            SetPopupSpinner(false);
            if (result != BuyingProgress.Result.Purchased) return;
            m_tabVideoAdsButtonAddon.Thing.On = false;
            OnRefreshAdsFreeReward();
            Deza.SaveGame();
        });
    }

    public void OnButton_ClaimReward()
    {
        if (Deza.ShouldIgnoreButtonClick() || !AdsFree.IsRewardClaimable()) return;
        var isCoins = AdsFree.ClaimReward(out var amount);
        // Disables the button at once; the rest of the area follows when Frame notices that
        // IsRewardClaimable has changed.
        ShowClaimButton(canClaim: false);
        Deza.SaveGame();
        Fly(m_claimAdsFreeButton.Thing.Position, amount, isCoins ? Kind.Coins : Kind.Gems);
    }

    public void OnButton_InfoAdsFree()
    {
        if (Deza.ShouldIgnoreButtonClick() || AdsFree.GetAdsFreeOfferProduct() is not { } offer) return;
        PopupManager.Instance.OpenPopup<Popup_AdsFreeOffer>(PopupManager.EPopupType.AdsFreeOffer)
            .Setup(offer, EIAPOrigin.IAP_ShopPopup, showBuyButton: false);
    }
}
