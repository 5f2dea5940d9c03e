using ZELK.IAP;

namespace QZM;

/// <summary>The passes and packs of the two roads. Each holds one item that does nothing but show that it was paid for.</summary>
public static class RoadProducts
{
    private static HashSet<string> missed = [];

    private static Inventory Bag => Deza._Instance._InventoryManager.TheInventory;

    /// <summary>None when the store cannot sell it, which the log is told once.</summary>
    public static PackLocalStoreProduct? ForSale(string id)
    {
        if (InAppPurchase.Instance.GetByProductId(id) is PackLocalStoreProduct { RemoteProductInfo: not null } pack) return pack;
        if (missed.Add(id)) ZELK.ZELKLogger.LogWarn($"The store has no pack '{id}' with a price; it is not offered");
        return null;
    }

    public static string PriceText(decimal yuan) => string.Format(Localization.Get("QZM_MOD_BTN06"), yuan);

    public static bool HoldsMarker(string id) => Marker(id) != null;

    /// <summary>Takes the item out of the inventory, and tells whether it was there.</summary>
    public static bool TakeMarker(string id)
    {
        if (Marker(id) is not { } marker) return false;
        Bag.RemoveItem(marker);
        return true;
    }

    private static Inventory.Item? Marker(string id) =>
        InAppPurchase.Instance.GetByProductId(id) is PackLocalStoreProduct { Goods.ShopItems: [var first, ..] } ? Bag.FindItemByName(first.ID) : null;

    public static void Buy(PackLocalStoreProduct? product, Action bought)
    {
        if (product == null) return;
        BuyingProgress.Instance.BuyIAP(product, ZELKAnalytics.EIAPOrigin.QZM, result => { if (result == BuyingProgress.Result.Purchased) bought(); });
    }
}
