/*
 * Fills a tile with a pack's first shark, its coins and gems and both prices, and starts the
 * purchase on a click. The setup method must run before onAcceptBuyClick, which uses the product
 * stored there.
 */
namespace QZM;

/// <summary>Shows a shark that comes with coins and gems, and sells them.</summary>
public sealed class IAPPackSharkCoinGem : Component
{
    [Stored] public Label description = null!, sharkName = null!, oldPrice = null!, price = null!, gems = null!, coins = null!;
    [Stored] public QZMShowSharkInfo sharkInfoButton = null!;
    [Stored] public Image sharkImage = null!, gemImage = null!, coinImage = null!;

    private PackLocalStoreProduct packLocalStoreProduct = null!;

    public void setup(PackLocalStoreProduct product)
    {
        packLocalStoreProduct = product;
        var goods = product.Goods;
        // The pack must hold at least one shark, or the index throws.
        var shark = sharkInfoButton.sharkType = goods.Sharks[0];
        (sharkImage.Sprite, sharkName.Text) = (Atlas.GetSharkMuseum(shark), QZMTool.sharkStats(shark).LocalisedName);
        (gemImage.Sprite, coinImage.Sprite) = (QZMSprite.Instance.gem(goods.Gems), QZMSprite.Instance.coin(goods.Coins));
        (gems.Text, coins.Text) = ("+" + Amounts.Of(goods.Gems), "+" + Amounts.Of(goods.Coins));
        (description.Text, oldPrice.Text) = (product.Description, product.OriginalPrice);
        IAPPack.ShowPrice(price, product);
    }

    public void onAcceptBuyClick() => BuyingProgress.Instance.BuyIAP(packLocalStoreProduct, result =>
    {
        if (result != BuyingProgress.Result.Purchased) return;
        UIMenu_Main.onSharksBought(packLocalStoreProduct.Goods);
        // The window may be gone when the purchase ends. The bought sharks are handled regardless,
        // and only the closing needs a live component.
        if (this.Alive()) BFOAPI.getUIPopup(Thing)?.Close(UIPopup.ECloseAction.AcceptButton, false);
    });
}
