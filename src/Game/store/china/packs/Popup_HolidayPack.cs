/*
 * Offers a pack's first shark in a popup, or a tip in its place when the store has no data for the
 * product. Step must be called to fill the popup, and OnBuyButtonClick then buys the pack stored
 * there.
 */
namespace QZM;

/// <summary>Shows a shark at a reduced price, and sells it.</summary>
public sealed class Popup_HolidayPack : Component
{
    [Stored] public Label discount = null!, sharkName = null!, description = null!, oldPrice = null!, price = null!;
    [Stored] public Thing noProductTip = null!, content = null!;
    [Stored] public QZMShowSharkInfo sharkInfo = null!;
    [Stored] public Image sharkSprite = null!;

    private PackLocalStoreProduct product = null!;

    public void Step(PackLocalStoreProduct? pack)
    {
        // A null pack takes the same way as one without store data, and product is then left
        // unset.
        content.On = pack?.RemoteProductInfo != null;
        noProductTip.On = !content.On;
        if (!content.On) return;
        product = pack!;
        var shark = sharkInfo.sharkType = product.Goods.Sharks[0];
        (sharkName.Text, sharkSprite.Sprite) = (QZMTool.sharkStats(shark).LocalisedName, Atlas.GetSharkMuseum(shark));
        discount.Text = product.Discount;
        description.Text = product.Description;
        oldPrice.Text = product.OriginalPrice;
        IAPPack.ShowPrice(price, product);
    }

    public void OnBuyButtonClick()
    {
        QZMTracking.Instance.IAPPackClick(product.AnalyticsName, "PopupHolidayPack", "IAPPurchase");
        BuyingProgress.Instance.BuyIAP(product, result =>
        {
            if (result != BuyingProgress.Result.Purchased) return;
            UIMenu_Main.onSharksBought(product.Goods);
            // The close action matters: IAPPackButtonViaShark tracks any other one as a cancelled
            // purchase. The popup may already be gone by now, hence the test.
            if (this.Alive()) BFOAPI.getUIPopup(Thing)?.CloseNow(UIPopup.ECloseAction.AcceptButton);
        });
    }
}
