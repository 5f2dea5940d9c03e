/*
 * Turns presses on the shelf's tiles into things worn, bought or upgraded. Equip presses toggle
 * the item on m_currentShark and end in SaveAndRedraw. A buy press first lets SellThroughEdition
 * hand the item to another shop; otherwise a window opens, and its answer comes back through
 * OfferItem to FinishBuyItem, where Payment is asked. An upgrade has its own window and joins that
 * path at FinishBuyItem. Answers arrive later, so they check that the panel is still alive before
 * they touch it.
 */
using CloseAction = UIPopup.ECloseAction;
using Shop = UIMenu_Main_SharkEquip;
using ShopItem = ShopManager.ShopItem;
using Viewed = ZELKAnalytics.ViewedItemPopupAction;

namespace QZM;

/// <summary>
/// Putting on and buying. A tile may show another item by the time the player has answered, so all goes by the item of the press.
/// </summary>
public sealed partial class QZMMI_SP_SharkEquip
{
    /// <summary>Takes off all that a shark wears.</summary>
    public static void Undress(SharkType shark) => Deza._Instance._InventoryManager.TakeOffAll(shark);

    /// <summary>
    /// Tells whether some tile took the focus for the given item; with null the tiles are only
    /// redrawn.
    /// </summary>
    public bool UpdateItemsBar(ShopItem? setFocusOnthisItem)
    {
        var hasFocus = false;
        // The |= does not short-circuit, so the tiles after the one that took the focus are
        // redrawn too.
        foreach (var view in strip.Tiles) hasFocus |= view.UpdateButton(setFocusOnthisItem);
        return hasFocus;
    }

    /// <summary>
    /// Null once the strip has moved on and no tile holds the item, so callers must allow for that.
    /// </summary>
    private MenuEdit_ItemView? ViewOf(ShopItem item) => strip.Tiles.Find(view => view.m_shopItem == item);

    // ---- putting on

    public void OnButton_Equip(MenuEdit_ItemView itemView)
    {
        if (QZMMenu_SharkHome.IsPressIgnored()) return;
        Toggle(itemView);
        SaveAndRedraw();
    }

    public void OnButton_OnceEquipAll()
    {
        // The choice goes by which equip buttons are on at this moment; saving and redrawing wait
        // until the loop is done.
        foreach (var view in strip.Tiles) if (view.m_buttonEquip.On) Toggle(view);
        SaveAndRedraw();
    }

    /// <summary>
    /// An empty tile does nothing. The item goes on the shark the panel was opened for, not on the
    /// menu's own.
    /// </summary>
    private void Toggle(MenuEdit_ItemView view) { if (view.m_shopItem is { } item) m_inventoryManager.Toggle(m_currentShark, item); }

    public void OnButton_UnequipAll()
    {
        if (QZMMenu_SharkHome.IsPressIgnored()) return;
        PopupManager.Instance.showMessage("TID_UNEQUIPALL_TITLE", "TID_UNEQUIPALL_DESC", "FE_POPUP_CONFIRM", action =>
        {
            // Closing the window in any other way leaves the shark dressed.
            if (action != CloseAction.AcceptButton || !this.Alive()) return;
            Undress(m_currentShark);
            SaveAndRedraw();
        }, alwaysShowCloseButton: true);
        // Counts the press itself, whatever the player then answers.
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_unequipall);
    }

    private void SaveAndRedraw()
    {
        Deza.SaveGame();
        UpdateItemsBar(null);
    }

    /// <summary>
    /// Only sets the mark; it reaches the disk with a later save, at the latest the one in
    /// CloseEquipPanel.
    /// </summary>
    private void MarkRead(ShopItem item) => m_inventoryManager.SetShopItemInteractionDescriptionRead(item.id, true);

    // ---- buying

    public void OnButton_Buy(MenuEdit_ItemView siv)
    {
        if (siv.m_shopItem is not { } item || QZMMenu_SharkHome.IsPressIgnored()) return;
        OnButton_BuyZELK(siv, () => SellThroughEdition(item), popup =>
        {
            if (popup.needAttachAccessories && m_currentMenuShark.Alive()) m_currentMenuShark.AttachAccessories(null, null);
        });
    }

    /// <summary>
    /// The caller has checked that the tile holds an item. takeOver returns true when it has dealt
    /// with the press, and then no window is opened here.
    /// </summary>
    private void OnButton_BuyZELK(MenuEdit_ItemView view, Func<bool> takeOver, Action<Popup_BuyItem> afterClosing)
    {
        // Both are read before any window opens, because the tile may be filled with another item
        // meanwhile.
        var (item, wasNew) = (view.m_shopItem!, view.WasNew);
        if (!takeOver())
        {
            if (Shop.IsDiscoveryPack(item.id))
                Shop.OfferDiscoveryPack(item, () => { if (wasNew && this.Alive()) ViewOf(item)?.UpdateButton(null); });
            else if (!item.m_isEditableSkin) OfferItem(item, afterClosing);
        }
        // Reached on each route, without waiting for the player's answer.
        MarkRead(item);
    }

    /// <summary>
    /// True when the point shop or a pack for money has taken the press. An item already purchased
    /// returns false and goes on to the ordinary window.
    /// </summary>
    private bool SellThroughEdition(ShopItem item)
    {
        if (item.IsPurchased) return false;
        if (QZMPointShopManager.Instance.isItem(item.id))
        {
            QZMTracking.Instance.entrancePointShop(item.id);
            QZMPVPManager.Instance.TryOpenPVPShop(MenuManager.EMenuType.Main);
        }
        else if (m_shopManager.purchaseItemInIAP(item.id))
        {
            // lastPackFromLiveEvent is read only after purchaseItemInIAP has returned true.
            Shop.ShowPack("prefabs/IAPPackShopItem", m_shopManager.lastPackFromLiveEvent!, action =>
            {
                // CloseEquipPanel has emptied the lists, so renewing them behind a closed panel
                // would fill them again.
                if (action == CloseAction.AcceptButton && this.Alive() && m_equipPanel.On) RenewShopItems();
            });
        }
        else return false;
        return true;
    }

    private void OfferItem(ShopItem item, Action<Popup_BuyItem> afterClosing)
    {
        var promotion = GameCrossPromoManager.Instance.TryAwardCrossPromo(item.id);
        var popup = PopupManager.Instance.GetPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem);
        popup.Setup(item, promotion, false, false);
        popup.ShowPopup(action =>
        {
            if (!this.Alive()) return;
            // It is no longer new, and what is carried by the piece has been paid in the window.
            ViewOf(item)?.UpdateButton(null);
            // Refusal is only reported. Acceptance leads to the sister game if the promotion is
            // not yet awarded, and then afterClosing is skipped; a piece of which one can be
            // carried is paid for now.
            if (action != CloseAction.AcceptButton) Shop.ReportViewed(item, Viewed.Closed);
            else if (promotion is { mUserHasBeenAwarded: false }) { Shop.GoToSisterGame(promotion); return; }
            else if (item.MaxCarryable == 1) FinishBuyItem(item);
            afterClosing(popup);
        });
    }

    /// <summary>Charges, grants, puts on and saves.</summary>
    private void FinishBuyItem(ShopItem item)
    {
        // A payment that fails is reported like a closed window, and nothing is redrawn.
        if (!Payment.ForItem(item, m_currentShark)) { Shop.ReportViewed(item, Viewed.Closed); return; }
        // An id that contains one of these names has the whole list rebuilt. For the others, when
        // no tile shows the bought item, the focus is captured without a button.
        if (item.id.Contains("Shark Signal") || item.id.Contains("Basic Map")) RenewShopItems();
        else if (!UpdateItemsBar(item)) SetJoypadFocus(null);
        Shop.ReportViewed(item, Viewed.Purchased);
    }

    public void OnButton_Upgrade(MenuEdit_ItemView siv)
    {
        // An item whose m_updateTo names nothing in the shop has no upgrade, and the press ends
        // here.
        if (siv.m_shopItem is not { } item || m_shopManager.GetItemFromName(item.m_updateTo) is not { } upgrade) return;
        if (QZMMenu_SharkHome.IsPressIgnored()) return;
        var popup = PopupManager.Instance.GetPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem);
        popup.Setup(upgrade, null, false, false);
        popup.ShowPopup(action =>
        {
            // CanBuy is asked before the tile and the list are changed, so an upgrade that cannot
            // be paid for does not appear on the shelf.
            if (action != CloseAction.AcceptButton || !this.Alive() || !Payment.CanBuy(upgrade)) { Shop.ReportViewed(upgrade, Viewed.Closed); return; }
            // The upgrade must stand in the tile before FinishBuyItem, which seeks the focus by
            // that item.
            if (ViewOf(item) is { } view) view.m_shopItem = upgrade;
            // IndexOf gives -1 if the item has left the list; then only the purchase goes on.
            if (m_allItems.IndexOf(item) is >= 0 and var index) m_allItems[index] = upgrade;
            FinishBuyItem(upgrade);
        });
        MarkRead(item);
    }
}
