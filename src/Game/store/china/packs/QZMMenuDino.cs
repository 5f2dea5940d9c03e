/*
 * Presents one pack on a full screen and sells it. setup stores the pack, writes its goods and old
 * price, and holds the spinner up until the purchases have been consolidated; success then shows
 * the price, failure a message that leads back to the main menu. ShowPrice and onBuy both work on
 * the stored pack, so setup has to run first.
 */
namespace QZM;

/// <summary>A whole screen for one pack: a shark with its items and coins.</summary>
public sealed class QZMMenuDino : Menu
{
    [Stored] public Image iconCoin = null!;
    [Stored] public Label labelCoin = null!, priceOriginal = null!, priceRuling = null!, discount = null!;

    /// <summary>An inactive row.</summary>
    [Stored] public QZMShopItemInfoView itemPrefab = null!;

    private PackLocalStoreProduct pack = null!;

    public void setup(PackLocalStoreProduct packLocalStoreProduct)
    {
        pack = packLocalStoreProduct;
        (iconCoin.Sprite, labelCoin.Text) = (QZMSprite.Instance.coin(pack.Goods.Coins), Amounts.Times(pack.Goods.Coins));
        foreach (var item in pack.Goods.ShopItems) if (item.Item is { } sold) AddRow(sold);
        priceOriginal.Text = pack.OriginalPrice;
        discount.Text = pack.Discount;
        priceRuling.Text = "";
        GUIRoot.Instance.SetSpinner(true);
        PopupManager.Instance.ConsolidateIAPsWithPopup(result =>
        {
            GUIRoot.Instance.SetSpinner(false);
            // The answer can arrive after the screen is gone. The shared spinner is therefore
            // taken down before this check, and the labels are touched only after it.
            if (!this.Alive()) return;
            if (result.IsSuccess) ShowPrice();
            else TellFailure(result.GetLocalizedErrorMessage()!);
        });
    }

    private static void TellFailure(string words) =>
        PopupManager.Instance.showMessage("FE_POPUP_STORE_FAILED", words, "WX_CONFIRM", static _ => Leave(), false).ClosesByBack();

    private void AddRow(ShopManager.ShopItem item)
    {
        // The copy is switched on only once setup has filled it.
        var row = Templates.Make(itemPrefab.Thing, under: itemPrefab.Thing.Parent);
        row.Get<QZMShopItemInfoView>()!.setup(item);
        row.On = true;
    }

    private void ShowPrice()
    {
        IAPPack.ShowPrice(priceRuling, pack);
        ButtonSelectedForJoystick = pack.IsSoldOut ? Thing.FindBelow("ButtonBack") : priceRuling.Thing.Parent;
    }

    private static void Leave() => MenuManager.Instance.OpenMainMenu(SharkType.none, false);

    public override void OnBackButtonClicked() { if (!IsMenuTouchBlocked() && !BFOAPI.isSpinnerRunning) Leave(); }
    public void onSharkInfo(QZMShowSharkInfo info) { if (!IsMenuTouchBlocked()) info.onClick(); }

    public void onBuy()
    {
        if (IsMenuTouchBlocked()) return;
        BuyingProgress.Instance.BuyIAP(pack, result =>
        {
            // A purchase can make the pack sold out, so the price and the joystick's selection are
            // worked out again.
            if (result != BuyingProgress.Result.Purchased || !this.Alive()) return;
            ShowPrice();
            QZMTipReward.show([.. pack.Goods.Rewards()]);
        });
    }
}
