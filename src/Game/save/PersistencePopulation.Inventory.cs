/// <summary>What the player owns, who wears it, and the squads of baby sharks.</summary>
public sealed partial class PersistencePopulation
{
    /// <summary>It was taken out of the game long ago.</summary>
    private const string DroppedItem = "Healing potion";

    /// <summary>Every item has the same source today.</summary>
    private const int FromShop = 1;

    /// <summary>Each form of a shark decides for itself whether its baby comes along.</summary>
    private const string BabiesAreWorn = "OwnBabiesAreWorn";

    private static InventoryManager Bag => Deza._Instance._InventoryManager;

    // ---- descriptions that the player has read

    private static void LoadReadDescriptions()
    {
        // The list is filled afresh first, and then the saved marks are laid over it by name; the
        // order of the entries may therefore differ from that in the save.
        Bag.ClearShopItemInteractions();
        Bag.PopulateShopItemInteractions();
        var count = GetCount("NumShopItemInteractions");
        for (var i = 0; i < count; i++)
        {
            // An entry without its mark counts as read.
            var key = $"ShopItemInteractions[{i}].";
            Bag.SetShopItemInteractionDescriptionRead(GetString(key + "name", ""), GetBoolean(key + "descriptionRead", true));
        }
    }

    private static void StoreReadDescriptions()
    {
        var count = Bag.GetShopItemInteractionsCount();
        AddValue("NumShopItemInteractions", count);
        for (var i = 0; i < count; i++)
        {
            var record = Bag.GetShopItemInteractions(i);
            AddValue($"ShopItemInteractions[{i}].name", record.mName);
            AddValue($"ShopItemInteractions[{i}].descriptionRead", record.mDescriptionRead);
        }
    }

    // ---- owned items

    private static void LoadInventory()
    {
        // Emptied first, so that nothing from before the load is added to what the save holds.
        Bag.TheInventory.ResetItems();
        var count = GetCount("NumInventoryItems");
        for (var i = 0; i < count; i++)
        {
            // The index is the place in the save and not in the bag: after a dropped item the two
            // differ, which is why the second pass looks items up by name.
            var name = GetString($"Inventory[{i}].Name", "");
            var quantity = GetInt32($"Inventory[{i}].Quantity", 0);
            if (name != DroppedItem) Bag.AddItemToInventory(name, quantity, false, SharkType.none);
        }
        // Who wears what is known when all of it is there.
        for (var i = 0; i < count; i++)
        {
            if (Bag.TheInventory.FindItemByName(GetString($"Inventory[{i}].Name", "")) is { } item) LoadUse(item, $"Inventory[{i}].");
        }
        // Comes after both passes, when the items and their wearers are restored.
        Bag.WearUpgrades();
        // StoreInventory always writes this flag, so the conversion is only for saves made without
        // it. It reads isEnabled, which LoadUse must have set before.
        if (!GetBoolean(BabiesAreWorn, false)) CallOwnBabies();
    }

    /// <summary>In older saves a shark's own baby was only switched on or off, and swam along with both of its forms.</summary>
    private static void CallOwnBabies()
    {
        foreach (var item in Bag.TheInventory.GetAllItems())
        {
            // Only a baby that was switched on and has a shop record is converted; that record
            // names the two forms that are to wear it.
            if (item is not { itemType: ItemType.BabyShark, isEnabled: true, m_shopItem: { } record }) continue;
            Bag.SetEquipped(record.sharkExclusivityID, record.id, true);
            Bag.SetEquipped(record.vaderEdulvedExclusiveID, record.id, true);
        }
    }

    private static void LoadUse(Inventory.Item item, string key)
    {
        item.isEnabled = GetBoolean(key + "IsEnabled", false);
        if (item.m_shopItem is not { } record) return;
        // For a record with removeFromInventory the loop does not run at all, and the saved
        // wearers are ignored.
        for (var i = 0; i < SharkCount && !record.removeFromInventory; i++) item.isEquipped[i] = GetBoolean($"{key}IsEquipped[{i}]", false);
        // The colours go into the shop record and not into the item. A colour missing from the
        // save leaves the record's own.
        if (!HasOwnColours(item)) return;
        record.SkinColor1 = GetColour(key + "skinColor1", record.SkinColor1);
        record.SkinColor2 = GetColour(key + "skinColor2", record.SkinColor2);
        record.SkinColor3 = GetColour(key + "skinColor3", record.SkinColor3);
    }

    /// <summary>
    /// Also false for an item without a shop record, so StoreItem may use m_shopItem without a
    /// check after this test.
    /// </summary>
    private static bool HasOwnColours(Inventory.Item item) => item is { itemType: ItemType.Skin, m_shopItem.m_isEditableSkin: true };

    /// <summary>
    /// Falls back to the given colour when the text is empty or reads as Colour.Clear. Any other
    /// colour is made opaque, whatever alpha was read.
    /// </summary>
    private static Colour GetColour(string key, Colour otherwise) =>
        GetString(key, "") is { Length: > 0 } text && ZELK.ZELKUtilities.HexToColor(text) is var colour && colour != Colour.Clear
            ? colour with { A = 1 } : otherwise;

    /// <summary>The game may end while a shark is being dressed for a task; the next start finds it as it was.</summary>
    private static void StoreClothesAtHome(Action store)
    {
        // Taken before the clothes at home are put on, and put back even if storing throws.
        // Without ClothesAtHome only the storing itself is done.
        var now = Bag.ClothesAtHome?.Current;
        Bag.ClothesAtHome?.PutOn();
        try { store(); }
        finally { now?.PutOn(); }
    }

    private static void StoreInventory()
    {
        var all = Bag.TheInventory.GetAllItems();
        // A lent item is not the player's and is never written. The count and the indexes below
        // are those of the filtered array, so the keys have no gaps.
        var (items, lent) = (Array.FindAll(all, static item => !item.IsLent), Array.Find(all, static item => item.IsLent));
        AddValue("NumInventoryItems", items.Length);
        AddValue(BabiesAreWorn, true);
        for (var i = 0; i < items.Length; i++) StoreItem(items[i], $"Inventory[{i}].", lent?.WornBefore == items[i] ? lent : items[i]);
    }

    /// <summary>The shark that tries on <paramref name="worn"/> goes back to the item itself.</summary>
    private static void StoreItem(Inventory.Item item, string key, Inventory.Item worn)
    {
        AddValue(key + "Name", item.name);
        AddValue(key + "Quantity", item.quantity);
        AddValue(key + "Source", FromShop);
        AddValue(key + "IsEnabled", item.isEnabled);
        // If shark 2 tries on a lent item in place of its own, its own may have false at 2 and the
        // lent one true; the two together store true for its own. For all other items worn is the
        // item itself, and nothing changes.
        for (var i = 0; i < SharkCount; i++) AddValue($"{key}IsEquipped[{i}]", item.isEquipped[i] || worn.isEquipped[i]);
        if (!HasOwnColours(item)) return;
        AddValue(key + "skinColor1", item.m_shopItem!.m_skinColor1.ToUpperInvariant());
        AddValue(key + "skinColor2", item.m_shopItem.m_skinColor2.ToUpperInvariant());
        AddValue(key + "skinColor3", item.m_shopItem.m_skinColor3.ToUpperInvariant());
    }

    // ---- squads

    private static void LoadSquads()
    {
        // Needs the inventory to be loaded, because LoadSquad asks who wears each baby. With no
        // squads in the save, those in memory stay as they are.
        var count = GetInt32("SharkSquad_NumSharks", 0);
        if (count <= 0) return;
        var most = SharkStats.basicTypes.Count;
        if (count > most)
        {
            ZELK.ZELKLogger.LogError($"Loaded 'CloudSaveData' has more BasicShaks: '{count}' than the current game can support: '{most}'");
        }
        // The arrays always have one place for each basic type. With 8 saved and 10 types the last
        // two squads are empty and start at 0; with 12 saved the last two are not read. A squad
        // belongs to its type by position, so the order of basicTypes matters to old saves.
        var squads = new List<string?>[most];
        var next = new int[most];
        for (var i = 0; i < most; i++)
        {
            squads[i] = i < count ? LoadSquad(i) : [];
            if (i < count) next[i] = GetInt32($"SharkSquad_BabySharkOrder[{i}].NextIndex", 0);
        }
        (InventoryManager.sharkSquadOrder, InventoryManager.sharkSquadOrderNextIndex) = (squads, next);
    }

    private static List<string?> LoadSquad(int squad)
    {
        var babies = new List<string?>();
        var count = GetCount($"SharkSquad_NumBabySharks[{squad}]");
        for (var i = 0; i < count; i++)
        {
            var id = GetString($"SharkSquad_BabySharkId[{squad}][{i}].Id", "");
            // An empty id is a free place and is kept as null, so the babies after it do not move
            // up.
            babies.Add(string.IsNullOrWhiteSpace(id) ? null : id);
        }
        // A shark and its evolved form share a squad: who follows neither of them leaves a free place.
        var shark = Sharks.GetStats(SharkStats.basicTypes[squad])!;
        // Without an evolved form the squad is taken as it was saved, and nobody is asked who
        // wears the babies.
        if (shark.evolvedSharkType < 0) return babies;
        for (var i = 0; i < babies.Count; i++)
        {
            // A baby that is not in the bag counts as following and keeps its place; only one that
            // is owned and worn by neither form is taken out.
            var follows = Bag.TheInventory.FindItemByName(babies[i]) is not { } baby
                || baby.isEquipped[(int)shark.sharkType] || baby.isEquipped[(int)shark.evolvedSharkType];
            if (!follows) babies[i] = null;
        }
        return babies;
    }

    private static void StoreSquads()
    {
        // Without squads no key is written, and LoadSquads then finds a count of 0 and does
        // nothing.
        if (InventoryManager.sharkSquadOrder is not { } squads) return;
        var next = InventoryManager.sharkSquadOrderNextIndex ?? [];
        AddValue("SharkSquad_NumSharks", squads.Length);
        for (var i = 0; i < squads.Length; i++)
        {
            AddValue($"SharkSquad_NumBabySharks[{i}]", squads[i].Count);
            for (var j = 0; j < squads[i].Count; j++) AddValue($"SharkSquad_BabySharkId[{i}][{j}].Id", squads[i][j] ?? "");
            // The array of next places may be missing or shorter than the squads; such a squad
            // starts again at 0.
            AddValue($"SharkSquad_BabySharkOrder[{i}].NextIndex", i < next.Length ? next[i] : 0);
        }
    }
}
