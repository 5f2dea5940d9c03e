/*
 * Sells the item of a pressed tile and hands it to the player. OnButton_Buy lets
 * SellThroughEdition try the shops for points, codes and money first; if that returns false,
 * OnButton_BuyZELK opens a discovery pack, the purchase window or the colour palette. An accepted
 * purchase window leads to Accepted, and from there to FinishBuyItem for items of which only one
 * can be carried. Upgrades reach FinishBuyItem too, after Replace has put the new item in the old
 * one's place. The windows answer later, so their callbacks check that this screen is still alive
 * before they touch it.
 */
using QZM;
using CloseAction = UIPopup.ECloseAction;
using ShopItem = ShopManager.ShopItem;
using Viewed = ZELKAnalytics.ViewedItemPopupAction;

/// <summary>
/// Buying. A tile may show another item by the time the player has answered, so every purchase goes by the item of the press.
/// </summary>
public partial class UIMenu_Main_SharkEquip
{
    public void OnButton_Buy(MenuEdit_ItemView view)
    {
        if (view.m_shopItem is not { } item || IsTouchBlocked()) return;
        OnButton_BuyZELK(view, () => SellThroughEdition(item), autoEquipFlakJacket);
    }

    /// <summary>
    /// The takeOver function returns true if it has dealt with the press itself, and then no window
    /// is opened here. The afterClosing action runs only for the purchase window, not for packs or
    /// the palette.
    /// </summary>
    public void OnButton_BuyZELK(MenuEdit_ItemView view, Func<bool> takeOver, Action<Popup_BuyItem> afterClosing)
    {
        // Both are read before anything opens, because a refresh of the tile rewrites WasNew and a
        // scrolled tile may carry another item.
        var (item, wasNew) = (view.m_shopItem!, view.WasNew);
        // First, because another shop saves before it opens.
        m_inventoryManager.SetShopItemInteractionDescriptionRead(item.id, true);
        var isSoldElsewhere = takeOver();
        // An editable skin that is not being bought yet opens the palette. The confirm button
        // there comes back through OnButton_Buy with m_isBuying set, and then gets the purchase
        // window like other items.
        if (!isSoldElsewhere)
        {
            if (IsDiscoveryPack(item.id)) OfferDiscoveryPack(item, () => { if (wasNew && this.Alive()) NoLongerNew(item); });
            else if (!item.m_isEditableSkin || m_isBuying) OfferItem(item, wasNew, afterClosing);
            else OpenEditColorsPanel(view);
        }
        // Its own windows tell when they close.
        if (isSoldElsewhere && wasNew && this.Alive()) NoLongerNew(item);
    }

    private void autoEquipFlakJacket(Popup_BuyItem popup) { if (popup.needAttachAccessories) Dress(); }

    internal static void ReportViewed(ShopItem item, Viewed action) => ZELKAnalytics.ReportViewedItemPopUp(item.id, action, item.FakeDiscount);

    // ---- for money and for points

    private bool SellThroughEdition(ShopItem item)
    {
        // The first branch that matches takes the press. An item of the point shop that is already
        // purchased passes this one and is tested against the later ones; if none fits, false
        // hands it back to the caller.
        if (QZMPointShopManager.Instance.isItem(item.id) && !item.IsPurchased)
        {
            QZMTracking.Instance.entrancePointShop(item.id);
            QZMPVPManager.Instance.TryOpenPVPShop(MenuManager.EMenuType.Main);
        }
        else if (shopItemPIDs.ContainsKey(item.id) && item.IsPurchased)
            PopupManager.Instance.ShowNotification(Localization.Get("FE_POPUP_STOREITEM_MAX"), null);
        else if (shopItemPIDs.TryGetValue(item.id, out var product)) PopupManager.Instance.tryOpenIAP(() => OfferGiftBox(item, product));
        else if (item.id == ExchangeBox)
            BFOAPI.showOnPopup("prefabs/Popup_ExchargeCode", "SHOP_ITEM_EXCHANGEBOX", action => buyShopItemCallback(action, item), true);
        else if (m_shopManager.purchaseItemInIAP(item.id) && !item.IsPurchased)
        {
            // This pack's callback grants nothing itself; it only has the tiles rebuilt after an
            // accepted purchase.
            ShowPack("prefabs/IAPPackShopItem", m_shopManager.lastPackFromLiveEvent!, action =>
            {
                if (action == CloseAction.AcceptButton && this.Alive()) m_menuMain.OnTryRebuildShopItems();
            });
        }
        else return false;
        return true;
    }

    private void OfferGiftBox(ShopItem item, string productId)
    {
        // An id that does not lead to a pack of this type opens no window. Otherwise the contents
        // choose the template: one for packs with shop items, one for those without.
        if (ZELK.IAP.InAppPurchase.Instance.GetByProductId(productId) is not PackLocalStoreProduct pack) return;
        ShowPack(pack.Goods.ShopItems.Count > 0 ? "prefabs/IAPPackBackItems" : "prefabs/IAPPackCoinGem", pack,
            action => buyShopItemCallback(action, item));
    }

    internal static void ShowPack(string template, PackLocalStoreProduct pack, Action<CloseAction> closed) =>
        BFOAPI.showOnPopup(template, pack.PackName, closed, true)?.Get<IAPPack>()?.setup(pack);

    /// <summary>
    /// Grants one of the item and saves before the screen is touched, so the grant does not depend
    /// on the screen still being there. Any answer but acceptance leaves the inventory unchanged.
    /// </summary>
    public void buyShopItemCallback(CloseAction closeAction, ShopItem item)
    {
        if (closeAction != CloseAction.AcceptButton) return;
        m_inventoryManager.AddItemToInventory(item.id, 1, true, SharkType.none);
        BFOAPI.savePlayerData();
        // A pack with a shark in it has closed the panel.
        if (this.Alive()) m_menuMain.OnTryRebuildShopItems();
    }

    internal static void OfferDiscoveryPack(ShopItem item, Action closed)
    {
        // Without a pack nothing is shown and the closed action does not run, so an item that was
        // new keeps its mark.
        if (DiscoveryPackManager.Instance.FindPack(item.id) is not { } pack) return;
        var popup = PopupManager.Instance.GetPopup<Popup_DiscoveryPack>(PopupManager.EPopupType.DiscoveryPack);
        popup.Setup(pack, ZELKAnalytics.EIAPOrigin.ShopItemsPanel);
        popup.ShowPopup(action =>
        {
            ZELKAnalytics.ReportViewedItemPopUp(pack.mShopItem, action == CloseAction.AcceptButton ? Viewed.Purchased : Viewed.Closed, 0);
            closed();
        });
    }

    // ---- for coins and gems

    private void OfferItem(ShopItem item, bool wasNew, Action<Popup_BuyItem> afterClosing)
    {
        var promotion = GameCrossPromoManager.Instance.TryAwardCrossPromo(item.id);
        var popup = PopupManager.Instance.GetPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem);
        popup.Setup(item, promotion, false, m_isBuying);
        popup.ShowPopup(action =>
        {
            // Both answers end the item's time as new. A promotion whose reward is still open
            // leads to the other game and returns early: nothing is charged and afterClosing is
            // skipped.
            if (!this.Alive()) return;
            if (wasNew) NoLongerNew(item);
            if (action != CloseAction.AcceptButton) Declined(item);
            else if (promotion is { mUserHasBeenAwarded: false }) { GoToSisterGame(promotion); return; }
            else Accepted(item);
            afterClosing(popup);
        });
    }

    private void Declined(ShopItem item)
    {
        // The tile of a stacking item is read anew even without acceptance, so that its count and
        // buttons follow the inventory.
        if (item.MaxCarryable > 1) RefreshViewOf(item);
        ReportViewed(item, Viewed.Closed);
    }

    internal static void GoToSisterGame(GameCrossPromoManager.CrossPromo promotion)
    {
        var isInstalled = promotion.IsTargetGameInstalled();
        ZELKAnalytics.ReportGameCrossPromoAction(promotion.name, ZELKAnalytics.EGamePromoAction.ClickedThrough, null,
            isInstalled ? "Awarded" : "Shop", isInstalled ? "False" : "True");
        promotion.LaunchOrInstallTargetGame();
    }

    private void Accepted(ShopItem item)
    {
        // What is carried by the piece has been paid in the window.
        if (item.MaxCarryable == 1) FinishBuyItem(item);
        else RefreshViewOf(item);
    }

    /// <summary>Charges, grants, puts on and saves.</summary>
    public void FinishBuyItem(ShopItem item)
    {
        // The colours are stored from within the payment, and only for a skin on trial. If the
        // payment fails, the answer counts as declined and m_isBuying stays set, so the skin
        // remains lent.
        if (!Payment.ForItem(item, m_currentShark, () => { if (m_isBuying) StoreColours(item); })) { Declined(item); return; }
        if (m_isBuying)
        {
            // This has to be cleared before the next call, which would otherwise lend the skin
            // once more. CloseEditColorsPanel would also take the bought skin back if it were
            // still set.
            m_isBuying = false;
            PopulateSkinButtonAs_BuyOrConfirm(m_itemToBuy!);
        }
        // Not everything that is bought is worn.
        RefreshRemoveAllButton();
        // Matched by part of the id, so variants of these names count too. Other purchases change
        // no list, and refreshing the tiles is enough.
        if (item.id.Contains("Shark Signal") || item.id.Contains("Basic Map"))
        {
            // These open further items.
            RenewShopItems();
            m_menuMain.UpdateItemsNewCount();
        }
        else UpdateItemsBar(item);
        // Comes after the lists and tiles are renewed, because a tile may have been given another
        // item by then. If none shows the item, the focus gets null.
        SetJoypadFocus(ViewOf(item)?.Thing);
        ReportViewed(item, Viewed.Purchased);
    }

    public void OnButton_Upgrade(MenuEdit_ItemView view)
    {
        // An item whose m_updateTo names no known item has no upgrade, and the press does nothing.
        if (view.m_shopItem is not { } item || m_shopManager.GetItemFromName(item.m_updateTo) is not { } upgrade || IsTouchBlocked()) return;
        var popup = PopupManager.Instance.GetPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem);
        popup.Setup(upgrade, null, false, false);
        popup.ShowPopup(action =>
        {
            // The price is checked before Replace, so that an upgrade the player cannot pay for
            // does not push the old item out of the lists.
            if (action != CloseAction.AcceptButton || !this.Alive() || !Payment.CanBuy(upgrade)) { ReportViewed(upgrade, Viewed.Closed); return; }
            // Replacing comes first because FinishBuyItem looks for the tile by the new item.
            Replace(item, upgrade);
            FinishBuyItem(upgrade);
        });
        m_inventoryManager.SetShopItemInteractionDescriptionRead(item.id, true);
    }

    /// <summary>In the lists too: else the old item would come back with its tile.</summary>
    private void Replace(ShopItem old, ShopItem upgrade)
    {
        if (ViewOf(old) is { } view) view.m_shopItem = upgrade;
        // The upgrade takes the same index, so the order and the counts of the groups stay valid.
        // A list that is null or lacks the old item is passed over.
        foreach (var list in (List<ShopItem>?[])[m_allItems, GetCategoryItemsList(ShopManager.GetShopItemCategory(old))])
        {
            if (list?.IndexOf(old) is >= 0 and var index) list[index] = upgrade;
        }
    }
}
