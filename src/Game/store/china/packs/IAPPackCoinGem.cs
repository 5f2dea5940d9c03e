/*
 * Fills the labels and pictures of a coin and gem pack when the inherited setup hands over the
 * product; buying is left to IAPPack.
 */
namespace QZM;

/// <summary>A pack of coins and gems.</summary>
public sealed class IAPPackCoinGem : IAPPack
{
    [Stored] public Label coins = null!, gems = null!, description = null!, price = null!;
    [Stored] public Image coinImage = null!, gemImage = null!;

    protected override void onSetup()
    {
        var goods = product.Goods;
        coins.Text = "+" + Amounts.Of(goods.Coins);
        gems.Text = "+" + Amounts.Of(goods.Gems);
        description.Text = product.Description;
        (coinImage.Sprite, gemImage.Sprite) = (QZMSprite.Instance.coin(goods.Coins), QZMSprite.Instance.gem(goods.Gems));
        // A pack without sharks does not count as sold out, so its button stays usable.
        ShowPrice(price, product);
    }
}
