using ZELK.IAP;

namespace QZM;

/// <summary>Offers all upgrades of a shark at once, for money.</summary>
public sealed class OneKeyFullButton : Component
{
    [Stored] public Label price = null!;

    private SharkStats.Stats stats = null!;
    private Action callback = null!;

    public static bool canShow(SharkStats.Stats stats) =>
        OneKeyFullLocalStoreProduct.CanRaise(stats) && InAppPurchase.Instance.getOneKeyFull(stats.sharkType) != null;

    /// <summary>None when there is nothing to offer.</summary>
    public static OneKeyFullButton? create(Thing parent, SharkStats.Stats sharkStats, Action buySuccessCallback)
    {
        if (!canShow(sharkStats)) return null;
        var button = Templates.Make<OneKeyFullButton>(PrefabPath.oneKeyFullButton, under: parent)!;
        (button.stats, button.callback) = (sharkStats, buySuccessCallback);
        button.price.Text = InAppPurchase.Instance.getOneKeyFull(sharkStats.sharkType)!.FormattedPrice();
        return button;
    }

    /// <summary>True when it has just become useless.</summary>
    public bool hide()
    {
        if (canShow(stats) || !Thing.On) return false;
        Thing.On = false;
        return true;
    }

    public void onClick() { if (!BFOAPI.ignoreButtonDoubleClick) PopupManager.Instance.tryOpenIAP(Offer); }

    private void Offer()
    {
        // The store may just have handed out an earlier order of this very product.
        if (!canShow(stats)) { callback(); return; }
        var product = InAppPurchase.Instance.getOneKeyFull(stats.sharkType)!;
        BFOAPI.showOnPopup("prefabs/Popup_QZMSharkUpgrade", "FE_UPGRADE_GET_MAX_LEVEL", "FE_UPGRADE_GET_MAX_LEVEL_BUY", action =>
        {
            if (action != UIPopup.ECloseAction.AcceptButton) return;
            BuyingProgress.Instance.BuyIAP(product, result => { if (result == BuyingProgress.Result.Purchased) callback(); });
        }, true).Get<Popup_QZMSharkUpgrade>()!.Setup(stats, product.FormattedPrice());
    }
}
