namespace QZM;

/// <summary>A pack of items, with what is paid back for those that the player cannot carry.</summary>
public sealed class IAPPackBackItems : IAPPack
{
    /// <summary>The first row; the others are its copies.</summary>
    [Stored] public UIGoodsItemBack itemBack = null!;
    [Stored] public Label description = null!, price = null!;

    private Thing itemsParent = null!;

    protected override void Wake() => itemsParent = itemBack.Thing.Parent!;

    protected override void onSetup()
    {
        var items = product.Goods.ShopItems;
        for (var i = 1; i < items.Count; i++) Templates.Make(itemBack.Thing, under: itemsParent).Get<UIGoodsItemBack>()!.setup(items[i]);
        itemBack.setup(items[0]);
        description.Text = product.Description + PayBack();
        ShowPrice(price, product);
    }

    private string PayBack()
    {
        product.Goods.back(out var coins, out var gems);
        var amounts = new List<string>();
        if (coins > 0) amounts.Add(StoreWords.Amount(coins, isGems: false));
        if (gems > 0) amounts.Add(StoreWords.Amount(gems, isGems: true));
        var comma = Amounts.Before(Localization.Get("QZM_COMMA"));
        return amounts.Count == 0 ? "" : comma + Localization.Get("QZM_UPGRADE_PAYBACK") + " " + string.Join(comma, amounts);
    }
}
