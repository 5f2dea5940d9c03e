using ShopItem = ShopManager.ShopItem;
using Mode = SharkStats.EAddCurrencyMode;

/// <summary>
/// Takes from the player's purse, as <see cref="Payout"/> gives: what he pays for is handed over and saved in the same step, so that no end
/// of the game comes between them. Whether he can pay, and where coins are to be had, is asked before (<see cref="BuyingProgress"/>).
/// </summary>
public static class Payment
{
    private static SharkStats Sharks => Deza._Instance._SharkStats;

    public static int Held(bool gems) => gems ? Sharks.PremiumCurrency : Sharks.Currency;

    public static bool IsEnough(bool gems, int price) => Held(gems) >= price;

    /// <summary>Takes the price, hands over, and saves.</summary>
    public static void For(bool gems, int price, Action grant, Mode shown = Mode.Animated)
    {
        Take(gems, price, shown);
        grant();
        Deza.SaveGame();
    }

    /// <summary>Only takes. The caller hands over what it was for, and saves.</summary>
    public static void Take(bool gems, int price, Mode shown = Mode.Animated)
    {
        if (gems) Sharks.AddPremiumCurrency(-price, shown); else Sharks.AddCurrency(-price, shown);
    }

    // ---- the shop

    public static bool CanBuy(ShopItem item) => item.IsForSale && IsEnough(CostsGems(item), item.DiscountedPrice);

    public static bool CostsGems(ShopItem item) => item.premiumCurrencyPrice >= 1;

    /// <summary>Sells one, which its shark puts on at once. False, and nothing happens, when it is not for sale or too dear.</summary>
    public static bool ForItem(ShopItem item, SharkType wearer = SharkType.none, Action? savedWithIt = null)
    {
        if (!TakeFor(item)) return false;
        savedWithIt?.Invoke();
        var inventory = Deza._Instance._InventoryManager;
        inventory.AddItemToInventory(item.id, 1, true, wearer);
        if (inventory.TheInventory.FindItemByName(item.id) is { } owned) owned.IsLent = false;
        Deza.SaveGame();
        return true;
    }

    /// <summary>Takes the price of an item that the caller hands over.</summary>
    public static bool TakeFor(ShopItem item)
    {
        if (!CanBuy(item)) return false;
        Take(CostsGems(item), item.DiscountedPrice);
        Report(item);
        return true;
    }

    private static void Report(ShopItem item)
    {
        var isCarried = item.MaxCarryable > 1;
        var kind = item.IsEquipable ? "Accessory" : isCarried ? "Consumable" : "Utility";
        var isConsumable = !item.IsEquipable && isCarried;
        if (!item.IsEquipable) ZELKAnalytics.ReportBoughtItemByName(item.id);
        if (CostsGems(item)) ZELKAnalytics.ReportBoughtItemWithGems(kind, item.id, item.DiscountedPrice, isConsumable, item.IsEquipable);
        else ZELKAnalytics.ReportBoughtItemWithCoins(kind, item.id, item.DiscountedPrice, isConsumable, item.IsEquipable);
    }
}
