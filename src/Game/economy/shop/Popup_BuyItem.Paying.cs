/*
 * Handles the presses on the purchase window, from the first check to the payment or the closing
 * answer. A press on the buy button goes by the state of the item, and only an ordinary purchase
 * reaches Buy. There an item that stacks is paid by BuyOne, after which Setup fills the window
 * again; for any other the window closes with AcceptButton, if need be after a top-up. Setup must
 * have run first, since the item and the top-up flags come from there.
 */
using static ZELKAnalytics;

/// <summary>The two buttons.</summary>
public sealed partial class Popup_BuyItem
{
    private static SharkStats Wallet => Deza._Instance._SharkStats;

    private bool CostsGems => Payment.CostsGems(m_shopItem);
    private bool CanPay => Payment.IsEnough(CostsGems, m_shopItem.DiscountedPrice);

    public void OnBuyItemClicked()
    {
        if (IsPopupOver() || Deza.ShouldIgnoreButtonClick()) return;
        if (m_itemIsBought) Close(ECloseAction.PopupXButton, false);
        else if (m_shopItem.liveEventOnly) ZELK.LiveEvents.LiveEventsManager.Instance.OpenLiveEventInfoPopup(true, "RewardedItemPopup");
        else if (m_shopItem.isCollectablesReward)
        {
            Close(ECloseAction.PopupXButton, false);
            QZM.QZMKidsValidate.checkAutonym(static () => Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips()));
        }
        else Buy();
    }

    private void Buy()
    {
        var price = m_shopItem.DiscountedPrice;
        if (NeedsTopUp) ReportViewedItemPopUp(m_shopItem.id, ViewedItemPopupAction.ClickForMoreCurrency, m_shopItem.FakeDiscount);
        if (Stacks) BuyingProgress.Instance.UpsellWithX(CostsGems, price, ETopUpOrigin.BuyItem, BuyOne);
        else if (!NeedsTopUp) Close(ECloseAction.AcceptButton, false);
        else PopupManager.Instance.OpenIAPTopUp(m_isTopupPremium, price, EIAPStoreOrigin.TopUpButton, ETopUpOrigin.BuyItem, TopUpClosed);
    }

    /// <summary>
    /// Payment.ForItem stands last in the condition, so nothing is paid once the window is gone or
    /// the limit is reached. Setup then works out the count, the limit and the top-up flags anew.
    /// </summary>
    private void BuyOne(bool isPayable)
    {
        // The answer may come long after the question.
        if (!isPayable || !this.Alive() || Held >= m_shopItem.MaxCarryable || !Payment.ForItem(m_shopItem)) return;
        Setup(m_shopItem, null, false, false);
    }

    private void TopUpClosed(ECloseAction action)
    {
        if (action != ECloseAction.AcceptButton) { ReportShortfall(isFirst: false); return; }
        // An accepted top-up may still leave too little, so the wallet is asked again; if it falls
        // short, the window stays open.
        if (!CanPay || !this.Alive()) return;
        if (CurrencyManager.Instance.OrNone() is { } purse)
        {
            // The purse takes over the wallet's amounts before the window answers yes.
            purse.SetCurrency(Wallet.PremiumCurrency, CurrencyManager.ECurrencyType.Gems);
            purse.SetCurrency(Wallet.Currency, CurrencyManager.ECurrencyType.Coins);
        }
        Close(ECloseAction.AcceptButton, false);
    }

    private static void ReportShortfall(bool isFirst)
    {
        ReportTopUpFunnelStart(isFirst);
        ReportTopUpFunnel(ETopUpAction.ConfirmPopup_viewed, ETopUpOrigin.BuyItem, "none", "none");
    }

    public override void OnButtonClose()
    {
        if (m_shopItem is { MaxCarryable: > 1 } && m_itemsAmount > m_itemsAmountBegining) { Close(ECloseAction.AcceptButton, false); return; }
        base.OnButtonClose();
        if (NeedsTopUp) ReportTopUpFunnel(ETopUpAction.ConfirmPopup_closed, ETopUpOrigin.BuyItem, "none", "none");
    }
}
