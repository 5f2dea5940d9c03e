/*
 * Looks up its own pack by pid in the first frame, and hands it to the inherited setup, which
 * calls onSetup to fill the labels. ShowAs then sets the button and the colours by whether the
 * pack's first shark is still locked. Buying runs through IAPPack, which calls onBuySuccess at the
 * end.
 */
namespace QZM;

/// <summary>
/// A pack for beginners, as a tile that finds its product by itself. Once its shark is the player's it turns grey, and the shop's banner goes.
/// </summary>
public sealed class IAPPackStarterItem : IAPPack
{
    private static readonly Colour trim = Colour.Hex("3A82C7"), ground = Colour.Hex("2F6A86");
    private static readonly Colour greyTrim = Colour.Hex("4E6073"), greyGround = Colour.Hex("47555C");

    [Stored] public string pid = "";
    [Stored] public Label discount = null!, price = null!;
    [Stored, Optional("a small tile leaves it out")] public Label? packName, originalPrice, description;
    [Stored] public Image bg = null!;

    protected override void FirstFrame()
    {
        // An unknown pid, or one of a product that is not a pack, hides the tile.
        if (ZELK.IAP.InAppPurchase.Instance.GetByProductId(pid) is PackLocalStoreProduct pack) setup(pack);
        else Thing.On = false;
    }

    protected override void onSetup()
    {
        var goods = product.Goods;
        (discount.Text, price.Text) = (product.Discount, product.FormattedPrice());
        Write(packName, product.PackName);
        Write(originalPrice, product.OriginalPrice);
        // Coins come before gems: a pack with both names only its coins here.
        Write(description, goods.Coins > 0 ? StoreWords.Format("OBTAIN_X_COINS", goods.Coins)
            : goods.Gems > 0 ? StoreWords.Format("OBTAIN_X_GEMS", goods.Gems) : product.Description);
        // A pack without sharks counts as available.
        ShowAs(isAvailable: goods.Sharks is not [var shark, ..] || QZMTool.sharkStats(shark).progress.playLocked);
    }

    private void ShowAs(bool isAvailable)
    {
        price.Thing.Parent!.Get<Button>()!.IsInteractable = isAvailable;
        foreach (var label in (Label[])[price, discount]) label.Thing.Parent!.Get<UIColorFX>()!.saturation = isAvailable ? 0 : -1;
        foreach (var image in bg.Thing.GetAllBelow<Image>(withInactive: true)) image.Colour = isAvailable ? trim : greyTrim;
        // Set after the loop, so that the ground colour stays even if the loop reached bg itself.
        bg.Colour = isAvailable ? ground : greyGround;
        if (Thing.Has<PopupStarterPack>()) Thing.On = isAvailable;
    }

    protected override void onBuySuccess()
    {
        if (product.Goods.Sharks.Count > 0) UIMenu_Main.onSharksBought(product.Goods);
    }
}
