/*
 * Fills the window of a pack that sells a shop item. onSetup takes it all from product: its
 * analytics name leads to the end of the countdown and to the text keys, and its goods give the
 * picture and the amount.
 */
namespace QZM;

/// <summary>The item that a live event sells, until the event ends.</summary>
public sealed class QZMPopupPackShopItem : IAPPack
{
    private const string amountFormat = "<color=#FFEB04>{0}</color>X{1}";

    [Stored] public Label price = null!, priceOriginal = null!, amountItem = null!, discount = null!;
    [Stored] public QZMTimer timer = null!;
    [Stored] public UILocalizePro des1 = null!, des2 = null!;
    [Stored] public Image iconItem = null!;

    protected override void onSetup()
    {
        timer.endTime = ZELK.LiveEvents.LiveEventsManager.Instance.clientTimeEndDateTime(product.AnalyticsName);
        // An analytics name of "abc" gives the key LEQZMIAP_ABC_DES1.
        var name = product.AnalyticsName.ToUpperInvariant();
        des1.SetKey($"LEQZMIAP_{name}_DES1");
        des2.SetKey($"LEQZMIAP_{name}_DES2");
        // The pack must hold at least one shop item, and the first is the one shown.
        var item = product.Goods.ShopItems[0];
        iconItem.Sprite = Atlas.GetShopItem(item.ID);
        amountItem.Text = string.Format(amountFormat, Amounts.Before(item.Item?.LocalisedName ?? ""), Amounts.Of(item.Amount));
        (priceOriginal.Text, discount.Text) = (product.OriginalPrice, product.Discount);
        (priceOriginal.Thing.Parent!.On, discount.Thing.Parent!.On) = (product.OriginalPrice != "", product.Discount != "");
        ShowPrice(price, product);
    }
}
