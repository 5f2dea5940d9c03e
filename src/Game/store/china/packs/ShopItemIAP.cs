namespace QZM;

/// <summary>So many of one item of the shop, in a pack.</summary>
public sealed class ShopItemIAP
{
    public string id = "";
    public int amount = 1;

    public string ID => id;
    public int Amount => amount;
    public bool needPurchase => Item is not { IsPurchased: true };

    /// <summary>None when the shop does not know the id.</summary>
    public ShopManager.ShopItem? Item => Deza._Instance._ShopManager.GetItemFromName(id);

    private static InventoryManager Inventory => Deza._Instance._InventoryManager;

    /// <summary>Without a wearer the shark in the menu puts it on.</summary>
    public void addToInventory(SharkType wearer) => Inventory.AddItemToInventory(id, amount, true, wearer);

    /// <summary>The price of those that the player could not carry now.</summary>
    public void back(out int coins, out int gems)
    {
        coins = gems = 0;
        if (Item is not { } item) return;
        var overflow = Math.Max(0, amount + Inventory.GetItemQuantity(id) - item.MaxCarryable);
        (coins, gems) = (overflow * item.standardCurrencyPrice, overflow * item.premiumCurrencyPrice);
    }

    public string getTitle() => Item is not { } item ? "" : amount < 2 ? item.LocalisedName : Amounts.Before(item.LocalisedName) + Amounts.Times(amount);

    public bool needPurchaseDO(out string reason)
    {
        reason = needPurchase ? "" : StoreWords.Format("IASP_TIP", Item!.LocalisedName);
        return needPurchase;
    }
}
