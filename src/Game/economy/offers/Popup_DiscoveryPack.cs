/// <summary>Shows what a pack holds, and sells it.</summary>
public sealed class Popup_DiscoveryPack : UIPopup
{
    [Stored] public Label m_descriptionLabel = null!, m_priceLabel = null!;

    /// <summary>For exactly three items, and for any other number.</summary>
    [Stored] public Thing m_panel3Pills = null!, m_panel4Pills = null!;

    /// <summary>
    /// Null until Setup has run, which the accept button checks for.
    /// </summary>
    private DiscoveryPackManager.DiscoveryPack? mPack;
    private ZELKAnalytics.EIAPOrigin mOrigin;

    private static ShopManager Shop => Deza._Instance._ShopManager;

    public void Setup(DiscoveryPackManager.DiscoveryPack pack, ZELKAnalytics.EIAPOrigin origin)
    {
        (mPack, mOrigin) = (pack, origin);
        // A name the shop does not know leaves title and description as the layout has them.
        if (Shop.GetItemFromName(pack.mShopItem) is { } item)
        {
            SetTitle(item.LocalisedName);
            m_descriptionLabel.Text = item.LocalisedDescription;
        }
        // Without product data from the store the price label keeps its text.
        if (pack.mIAP.RemoteProductInfo is { } info) m_priceLabel.Text = info.FormattedPrice;
        ShowRewards(pack.mIAP.ShopItemRewards);
    }

    private void ShowRewards(string[] items)
    {
        (m_panel3Pills.On, m_panel4Pills.On) = (items.Length == 3, items.Length != 3);
        // Item i goes to pill i, so the order of the pills in the panel is the order of the
        // rewards.
        var pills = (m_panel3Pills.On ? m_panel3Pills : m_panel4Pills).GetAllBelow<DiscoveryPackView>();
        // The shorter side sets the limit: five items on four pills show the first four. A name
        // the shop does not know leaves its pill untouched.
        for (var i = 0; i < Math.Min(items.Length, pills.Count); i++) if (Shop.GetItemFromName(items[i]) is { } item) pills[i].Setup(item);
    }

    public void OnButton_AcceptClicked()
    {
        if (mPack == null)
        {
            ZELK.ZELKLogger.LogError(DiscoveryPackManager.DEBUG_TAG + "Popup_onAccept_button, 'mPack' instance is NULL!");
            return;
        }
        // The window stays open while the purchase runs; OnPurchaseOver decides whether it closes.
        if (!IsPopupOver() && !Deza.ShouldIgnoreButtonClick()) BuyingProgress.Instance.BuyIAP(mPack.mIAP, mOrigin, OnPurchaseOver);
    }

    private void OnPurchaseOver(BuyingProgress.Result result)
    {
        // Only a cancelled purchase keeps the window, so the player can try again. With any other
        // result the main menu, if it is the current one, is asked to rebuild its items, and the
        // window closes.
        if (result == BuyingProgress.Result.Cancelled) return;
        if (MenuManager.Instance.GetCurrentMenu.OrNone() is UIMenu_Main menu) menu.OnTryRebuildShopItems();
        Close(ECloseAction.AcceptButton, false);
    }
}
