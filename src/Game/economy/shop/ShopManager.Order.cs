/// <summary>The order on the shelves, and settings from outside.</summary>
public partial class ShopManager
{
    /// <summary>
    /// GetItemFromName looks these up, so letter case does not matter and a name that the catalogue
    /// lacks is passed over. They are moved one by one, so full items end up in the order of this
    /// list.
    /// </summary>
    private static readonly string[] lastWhenFull =
    [
        "Antidote", "Flak Jacket", "Blood Bath", "Basic Map", "Mission Map", "Treasure Map",
        "Shark Signal Upgrade1", "Shark Signal Upgrade2", "Shark Signal Upgrade3",
    ];

    /// <summary>
    /// These go behind the full ones because RebuildShopZELK moves them afterwards; the newspaper,
    /// moved last, closes the row.
    /// </summary>
    private static readonly string[] alwaysLast = ["facebook", "twitter", "newspaper"];

    /// <summary>What can be bought comes first, then the reduced, the recommended and the new.</summary>
    public class SortShopHelper : IComparer<ShopItem>
    {
        /// <summary>
        /// A negative result puts a before b. Each key counts only if all keys before it are equal.
        /// Where b is compared with a the larger value or true comes first, and where a is compared
        /// with b false comes first: unowned before owned, unequipped before equipped.
        /// </summary>
        public int Compare(ShopItem? a, ShopItem? b)
        {
            // A null goes behind every item: with a null and b not, true compared with false gives
            // 1.
            if (a == null || b == null) return (a == null).CompareTo(b == null);
            // This rests on the order in which LockState declares its values: unlocked is the
            // highest and comes first, then lockedInvisible, then lockedVisible. Reordering the
            // enum would reorder the shop.
            var order = b.IsLocked.CompareTo(a.IsLocked);
            if (order == 0) order = a.IsPurchased.CompareTo(b.IsPurchased);
            if (order == 0) order = b.IsDonationIAPItem.CompareTo(a.IsDonationIAPItem);
            if (order == 0) order = b.FakeDiscount.CompareTo(a.FakeDiscount);
            if (order == 0) order = b.Recommended.CompareTo(a.Recommended);
            if (order == 0) order = b.markAsNew.CompareTo(a.markAsNew);
            if (order == 0) order = a.IsEquipped.CompareTo(b.IsEquipped);
            // List.Sort does not keep equal items in their old order, so the index has to settle
            // ties.
            return order != 0 ? order : a.ShopOrderIndex.CompareTo(b.ShopOrderIndex);
        }
    }

    /// <summary>Puts badges and order right; called whenever the shop opens.</summary>
    public void RebuildShop(bool basicOnly)
    {
        // Sorting must come first, for it would take the promoted items away from the front again.
        // The promotion also runs when basicOnly is set.
        RebuildShopZELK(basicOnly);
        PromoteEventItems();
    }

    public void RebuildShopZELK(bool basicOnly)
    {
        // The badges must be set before the sorting, since markAsNew is one of the keys of
        // SortShopHelper.
        FlagNewShopItems();
        // Without a comparer this uses ShopItem.CompareTo, so basicOnly leaves the items by
        // ShopOrderIndex alone.
        m_shopItems.Sort();
        if (basicOnly) return;
        m_shopItems.Sort(new SortShopHelper());
        // Full means that the quantity equals MaxCarryable: 10 for consumable kinds, 1 for the
        // others. A player with 9 antidotes still finds them in their sorted place.
        foreach (var name in lastWhenFull) if (GetItemFromName(name) is { IsMaxPurchased: true } item) MoveToEnd(item);
        foreach (var name in alwaysLast) if (GetItemFromName(name) is { } item) MoveToEnd(item);
    }

    private void MoveToEnd(ShopItem item)
    {
        m_shopItems.Remove(item);
        m_shopItems.Add(item);
    }

    /// <summary>
    /// What the player owns stays where the sorting put it, even if an event asks for it.
    /// </summary>
    private void MoveToFront(ShopItem item)
    {
        if (item.IsPurchased || m_shopItems[0] == item) return;
        m_shopItems.Remove(item);
        m_shopItems.Insert(0, item);
    }

    private void FlagNewShopItems()
    {
        var inventory = Deza._Instance.OrNone()?._InventoryManager;
        foreach (var item in m_shopItems)
        {
            // This must stand before the check below, which takes the badge away again once the
            // item is known.
            if (item.liveEventOnly) item.markAsNew = true;
            // The && binds first: known is what has been read about, if there is an inventory, or
            // what is owned.
            var isKnown = inventory != null && inventory.GetShopItemInteractionDescriptionRead(item.id) || item.IsPurchased;
            // An item that is neither known nor lockable and open keeps the badge it had, so one
            // set in the data lasts until the player has read about it or owns it.
            if (isKnown) item.markAsNew = false;
            else if (item.IsLockable && item.IsLocked == ShopItem.LockState.unlocked) item.markAsNew = true;
        }
    }

    /// <summary>While a live event asks for a pack, the pack's item can be bought and stands in front; afterwards it is a prize again.</summary>
    private void PromoteEventItems()
    {
        // The last promotion is taken back first. If the same pack is still asked for, the steps
        // below promote its item anew, so calling this repeatedly does no harm.
        if (FirstItemOf(lastPackFromLiveEvent) is { } last)
        {
            makeShopItemAsLiveEventOnly(last);
            lastPackFromLiveEvent = null;
        }
        var pack = ZELK.LiveEvents.LiveEventsManager.Instance.needPurchasePackViaLiveEventConfig();
        if (GetItemFromName(FirstItemOf(pack)) is { } promoted)
        {
            // IsForSale is false for anything that is liveEventOnly, so the flag has to go before
            // the item can be bought. It also keeps the item out of the loop for prizes below.
            promoted.liveEventOnly = false;
            MoveToFront(promoted);
            lastPackFromLiveEvent = pack;
        }
        // Moving item i to the front shifts those before it by one, so i then holds one already
        // visited and none is skipped. Later prizes land before earlier ones and before the
        // promoted item: A, P, B, Q with prizes P and Q becomes Q, P, A, B. A foreach would throw
        // when the list changes.
        for (var i = 0; i < m_shopItems.Count; i++) if (m_shopItems[i].IsEventPrize) MoveToFront(m_shopItems[i]);
    }

    public void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        foreach (var item in m_shopItems)
        {
            var prefix = $"SM.{item.id}.";
            item.standardCurrencyPrice = provider.GetVariableInt(prefix + "StandardCurrencyPrice", item.standardCurrencyPrice);
            item.premiumCurrencyPrice = provider.GetVariableInt(prefix + "PremiumCurrencyPrice", item.premiumCurrencyPrice);
            item.removeFromSale = provider.GetVariableBoolean(prefix + "RemoveFromSale", item.removeFromSale);
            item.liveEventOnly = provider.GetVariableBoolean(prefix + "liveEventOnly", item.liveEventOnly);
            // Prices are cleared after they were read, so a configured price does not count for an
            // item that only events give.
            if (item.liveEventOnly) item.standardCurrencyPrice = item.premiumCurrencyPrice = 0;
            item.removeFromInventory = provider.GetVariableBoolean(prefix + "RemoveFromInventory", item.removeFromInventory);
            item.HasPreviewVideo = provider.GetVariableBoolean(prefix + "HasPreviewVideo", item.HasPreviewVideo);
            item.m_fakeDiscount = (float)provider.GetVariableDouble(prefix + "DiscountSale", item.m_fakeDiscount);
            item.lockLevelSharkID = MyUtils.ParseEnum(
                provider.GetVariableString(prefix + "MinSharkToUnlock", item.lockLevelSharkID.ToString()), item.lockLevelSharkID);
            // The inventory is reached without a check for null, so the game must be running by
            // the time a quantity above 0 is configured.
            var gift = provider.GetVariableInt(prefix + "StartingQuantity", 0);
            if (gift > 0) Deza._Instance._InventoryManager.GiftItem(item.id, gift, ZELKAnalytics.FreeItemSource.RemoteConfig, true);
            // This key is built the other way round, "SM.Order." and then the id. The new place
            // shows only after the next RebuildShop, which sorts by it.
            item.ShopOrderIndex = provider.GetVariableInt("SM.Order." + item.id, item.ShopOrderIndex);
        }
        EnableMyStuffButton = !PlatformUtils.Instance.IsConsole && provider.GetVariableBoolean("SM.EnableMyStuffButton", false);
        EnableEquipmentTransferOnNewShark = provider.GetVariableBoolean("SM.EnableEquipmentTransferOnNewShark", false);
    }
}
