namespace QZM;

/// <summary>One item of a pack, with what it would cost in the shop.</summary>
public sealed class UIGoodsItemBack : Component
{
    [Stored] public Image itemImage = null!;
    [Stored] public Label amount = null!, cost = null!;

    public void setup(ShopItemIAP item)
    {
        (itemImage.Sprite, amount.Text) = (Atlas.GetShopItem(item.ID), item.getTitle());
        if (item.Item is not { } sold) return;
        var isGems = sold.standardCurrencyPrice < 1;
        cost.Text = StoreWords.Amount((isGems ? sold.premiumCurrencyPrice : sold.standardCurrencyPrice) * item.Amount, isGems);
    }
}
