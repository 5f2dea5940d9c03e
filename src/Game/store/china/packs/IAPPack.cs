namespace QZM;

/// <summary>Shows what a pack holds, inside a window, and sells it.</summary>
public abstract class IAPPack : Component
{
    protected PackLocalStoreProduct product = null!;

    public void setup(PackLocalStoreProduct pack)
    {
        product = pack;
        onSetup();
    }

    public void onBuyClick()
    {
        var popup = Thing.GetAbove<UIPopup>();
        onBuyClicked();
        BuyingProgress.Instance.BuyIAP(product, result =>
        {
            if (result != BuyingProgress.Result.Purchased) return;
            popup.OrNone()?.CloseNow(UIPopup.ECloseAction.AcceptButton);
            onBuySuccess();
        });
    }

    protected virtual void onSetup() { }
    protected virtual void onBuyClicked() { }
    protected virtual void onBuySuccess() { }

    /// <summary>Writes the price into a label that stands on the buy button; the button answers only while the pack is of use.</summary>
    public static void ShowPrice(Label price, PackLocalStoreProduct pack)
    {
        price.Text = pack.FormattedPrice();
        price.Thing.Parent!.Get<Button>()!.IsInteractable = !pack.IsSoldOut;
    }
}
