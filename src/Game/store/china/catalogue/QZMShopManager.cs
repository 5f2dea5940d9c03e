/*
 * Adds the edition's own items to a ShopManager and applies the table shopItemAdjust to the items
 * it can find there. The static setters change the ShopItem that they are given, and can also be
 * called outside the table.
 */
using ShopItem = ShopManager.ShopItem;

namespace QZM;

/// <summary>The edition's own shop items, and its changes to the others.</summary>
public partial class QZMShopManager : Component
{
    /// <summary>A change to the item of this id, if the shop has it.</summary>
    public readonly record struct QZMShopItemAction(string name, Action<ShopItem>? action);

    [Stored] public ShopItem[] shopItems = [];

    /// <summary>
    /// Puts the own items before those already in the list, in their own order.
    /// </summary>
    public virtual void addShopItemsFromQZM(ShopManager sm) => sm.m_shopItems.InsertRange(0, shopItems);

    public virtual void modifyOldItems(ShopManager sm)
    {
        // A name that the shop does not have is skipped without a word, so a misspelt entry does
        // nothing.
        foreach (var (name, action) in shopItemAdjust) if (sm.GetItemFromName(name) is { } item) action?.Invoke(item);
    }

    public static void saleBabyPirate()
    {
        if (Deza._Instance.OrNone()?._ShopManager?.GetItemFromName("Baby Pirate") is { } item) noRemoveFromSale(item);
    }

    public static void removeFromSale(ShopItem item) => item.removeFromSale = true;
    public static void noRemoveFromSale(ShopItem item) => item.removeFromSale = false;
    public static void liveEventReward(ShopItem item) => (item.removeFromSale, item.liveEventOnly) = (false, true);
    public static void markAsNew(ShopItem item) => item.markAsNew = true;
    public static void noMarkAsNew(ShopItem item) => item.markAsNew = false;
    public static void setPrice(ShopItem item, int gems, int coins) => (item.premiumCurrencyPrice, item.standardCurrencyPrice) = (gems, coins);
    public static void setLockLevelSharkID(ShopItem item, SharkType shark) => item.lockLevelSharkID = shark;

    public static void setPriceToSale(ShopItem item, int gems, int coins)
    {
        item.removeFromSale = item.liveEventOnly = false;
        setPrice(item, gems, coins);
    }

    /// <summary>
    /// Both ends count as on sale. The flag is worked out at the moment of the call and does not
    /// follow the clock afterwards.
    /// </summary>
    public static void saleWhen(ShopItem item, DateTime startDate, DateTime endDate) =>
        (item.removeFromSale, item.liveEventOnly) = (Clock.LocalNow < startDate || Clock.LocalNow > endDate, false);
}
