/*
 * Buys the shark in the middle for coins or gems and shows the player that it is his. Without
 * m_dontAskConfirmBuy the purchase goes through the info card, otherwise straight to
 * BuyingProgress once score and growth allow it. Both ways end in OnSharkBought, which pays
 * nothing itself but brings row, strip and buttons up to date and celebrates. Packs enter through
 * onSharksBought, which also works while another menu is open.
 */
using System.Linq;
using Currency = CurrencyManager.ECurrencyType;

/// <summary>A new shark.</summary>
public partial class UIMenu_Main
{
    public void OnButton_BuyWithCoins() => OnButton_Buy(false);
    public void OnButton_BuyWithGems() => OnButton_Buy(true);

    public void OnButton_Buy(bool useGems) => OnButton_BuyZELK(useGems, TellToGrowFirst);

    private void OnButton_BuyZELK(bool useGems, Action tellToGrowFirst)
    {
        // The first case that fits decides. The checks for score and growth stand behind the
        // question to the player, so they apply to the direct purchase and not to the card.
        if (IsMenuTouchBlocked()) return;
        if (!BuyingProgress.m_dontAskConfirmBuy) { AskBeforeBuying(useGems); return; }
        var isNovelty = SharkStats.IsNoveltyShark(m_currentShark);
        // The best score counts for coins alone, and reaching the mark exactly is enough. With a
        // ScoreCost of 5000, a best score of 4999 brings the notice and 5000 goes on to OnDoBuy;
        // with gems the score is not looked at.
        if (isNovelty && !useGems
            && Deza._Instance._GameStats.GetStat(GameStats.StatsType.highestScore) < m_currentSharkStats.ScoreCost)
        {
            var words = string.Format(Localization.Get("TID_UNLOCK_GET_SHARK_SCORE"), Amounts.Of(m_currentSharkStats.ScoreCost));
            PopupManager.Instance.ShowNotification(words, null);
        }
        else if (useGems || isNovelty || !m_currentSharkStats.progress.buyLocked) OnDoBuy(useGems);
        else tellToGrowFirst();
    }

    /// <summary>The shark before this one opens it.</summary>
    private void TellToGrowFirst()
    {
        var popup = PopupManager.Instance.showMessage("QZM_LOCK_BUY_SHARK_WITH_COIN", "", "QZM_GOTO_UPGRADE", action =>
        {
            // The window may outlast the menu, so the menu is checked before it scrolls. The left
            // arrow leads to the shark that has to grow.
            if (action == UIPopup.ECloseAction.AcceptButton && this.Alive()) OnButton_LeftArrow();
        }, alwaysShowCloseButton: true);
        var tip = popup.AddBody(QZM.PrefabPath.popupSharkBuyUnlockTip);
        Write(tip.Child("Missing")!.Get<Label>(), m_sharkStats.WhatIsMissingFor(m_currentShark));
    }

    /// <summary>The card shows what the shark can do; it does the buying itself.</summary>
    private void AskBeforeBuying(bool useGems)
    {
        void Tell(string what) => ReportBuying(useGems, what);
        var card = PopupManager.Instance.GetPopup<Popup_SharkInfo>(PopupManager.EPopupType.SharkInfo);
        card.SetShark(m_currentShark, mCurrentSharkDiscount, true, useGems, false);
        card.ShowPopup(action =>
        {
            if (action == UIPopup.ECloseAction.AcceptButton)
            {
                if (this.Alive()) OnSharkBought();
                Tell("Confirmation");
            }
            else if (m_buttonBuyWithGemsAddOns.Alive()) m_buttonBuyWithGemsAddOns.RenderAs_Normal();
            // Sent for either answer: an accepted card reports "View", "Confirmation" and "Close",
            // a refused one "View" and "Close".
            Tell("Close");
        });
        Tell("View");
    }

    /// <summary>
    /// The answer comes through the callback. If the purchase fails or the menu is gone by then,
    /// nothing is refreshed and no confirmation is reported.
    /// </summary>
    private void OnDoBuy(bool useGems) => BuyingProgress.Instance.BuyShark(m_currentShark, mCurrentSharkDiscount, isBought =>
    {
        if (!isBought || !this.Alive()) return;
        OnSharkBought();
        ReportBuying(useGems, "Direct_Confirmation");
    }, useGems);

    private void ReportBuying(bool useGems, string what)
    {
        var currency = useGems ? Currency.Gems : Currency.Coins;
        ZELKAnalytics.ReportBuySharkPopup(m_currentShark, mCurrentSharkDiscount, currency, what);
    }

    // ---- it is his

    /// <summary>The shark in the middle belongs to the player now.</summary>
    public void OnSharkBought()
    {
        // New slots have to stand before OnSharkBoughtZELK marks the shark as unlocked in the
        // strip. They are made only when the row answers true; without a row the strip stays as it
        // is.
        if (Row()?.reloadSharks(null) == true && m_sharkNavigator.Alive()) m_sharkNavigator.recreateSlots();
        OnSharkBoughtZELK();
    }

    private void OnSharkBoughtZELK()
    {
        OnSharkChanged();
        if (Row() is { } sharks) sharks.PlaySharkBought(m_currentShark);
        if (m_sharkNavigator.Alive()) m_sharkNavigator.SharkUnlocked(m_currentShark);
        Deza._Instance._SoundPlayer.PlaySoundEffectAtPos(Sfx.sfx_level_up, Vector3.Zero);
    }

    /// <summary>Packs may bring several sharks, among them some that did not stand in the row until now.</summary>
    public static void onSharksBought(QZM.Goods pack)
    {
        // Null when another menu is open, and then a pack with any shark brings the tip. With the
        // menu open, a pack holding just the middle shark brings none, while one more shark in it
        // is enough for the tip to list all the rewards.
        var menu = MenuManager.Instance.GetCurrentMenu as UIMenu_Main;
        // The one in the middle is celebrated there; of others nothing would be seen.
        if (pack.Sharks.Any(shark => !menu.Alive() || shark != menu.m_currentShark)) QZM.QZMTipReward.show([.. pack.Rewards()]);
        if (!menu.Alive()) return;
        if (menu.IsEquipping)
        {
            // Colours on trial are given back before the panel closes. CancelColours does nothing
            // when none are being tried, so it needs no check here.
            menu.CancelColours();
            menu.CloseEquipment();
        }
        foreach (var shark in pack.Sharks)
        {
            if (shark == menu.m_currentShark) menu.OnSharkBought();
            else if (menu.m_sharkNavigator.Alive()) menu.m_sharkNavigator.SharkUnlocked(shark);
        }
    }
}
