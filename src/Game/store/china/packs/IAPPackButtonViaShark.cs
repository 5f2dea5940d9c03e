namespace QZM;

/// <summary>The main menu's way to a shark's pack. It goes for good once the shark can be had without it.</summary>
public sealed class IAPPackButtonViaShark : Component
{
    [Stored] public Label xDiscount = null!, packName = null!;
    [Stored] public string productID = "";

    private PackLocalStoreProduct? product;

    protected override void Wake()
    {
        product = ZELK.IAP.InAppPurchase.Instance.GetByProductId(productID) as PackLocalStoreProduct;
        if (product != null) (xDiscount.Text, packName.Text) = (product.Discount, product.PackName);
    }

    /// <summary>The panel asks: without a place the button is off, and gets no frames to come back by itself.</summary>
    public bool IsOnOffer => product != null && Array.TrueForAll(product.Goods.sharks,
        static shark => QZMTool.sharkStats(shark).progress is { playLocked: true, buyLocked: true });

    public void onClick()
    {
        if (Thing.GetAbove<QZMMenu>()!.IsMenuTouchBlocked() || product is not { } pack) return;
        QZMTracking.Instance.IAPPackClick(pack.AnalyticsName, "MainMenu", "IAPShow");
        PopupManager.Instance.tryOpenIAP(() => BFOAPI.showOnPopup(PrefabPath.popupIAPPackShark, pack.PackName, action =>
        {
            if (action != UIPopup.ECloseAction.AcceptButton) QZMTracking.Instance.IAPPackClick(pack.AnalyticsName, "PopupHolidayPack", "IAPCancel");
        }, true).Get<Popup_HolidayPack>()!.Step(pack));
    }
}
