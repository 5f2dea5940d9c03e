/// <summary>What the player owns and which shark wears it.</summary>
public partial class InventoryManager
{
    /// <summary>Grows with every change of clothes; whoever shows a shark compares it.</summary>
    public static int mEquippingItemsSync = 123;

    private readonly List<ShopItemInteractions> m_shopItemInteractions = [];
    private readonly Dictionary<string, ShopItemInteractions> m_shopItemInteractionLookup = new();
    private SharkType mCurrentMenuShark = SharkType.none;

    /// <summary>Whether the player has read about an item.</summary>
    public class ShopItemInteractions
    {
        public string mName = "";
        public bool mDescriptionRead;
    }

    public Inventory TheInventory { get; } = new();

    /// <summary>What the shark that is being dressed for a task wears at home, and in the save; else none.</summary>
    public Outfit? ClothesAtHome { get; private set; }

    private static ShopManager Shop => Deza._Instance._ShopManager;
    private static SharkStats Sharks => Deza._Instance._SharkStats;

    public void SetCurrentMenuShark(SharkType shark) => mCurrentMenuShark = shark;
    public SharkType GetCurrentMenuShark() => mCurrentMenuShark;

    // ---- quantities

    public int GetItemQuantity(string? name) => TheInventory.FindItemByName(name)?.quantity ?? 0;
    public bool HasBoughtItem(string? name) => GetItemQuantity(name) > 0;

    public void GiftItem(string name, int quantity, ZELKAnalytics.FreeItemSource source, bool autoEquip)
    {
        ZELKAnalytics.ReportGiftedItem(name, source);
        AddItemToInventory(name, quantity, autoEquip, SharkType.none);
    }

    /// <summary>Adds so many, or takes them away when negative. Something new is put on at once, if asked for.</summary>
    public void AddItemToInventory(string name, int quantity, bool autoEquip, SharkType shark)
    {
        if (shark == SharkType.none && autoEquip) shark = MenuShark();
        if (name == "Vortex") name = "Vortex250";
        if (Shop.GetItemFromName(name) is not { } record)
        {
            ZELK.ZELKLogger.LogError($"shopItem was not found for itemName: {name}. Your save file is most likely from a newer version!");
            return;
        }
        if (TheInventory.FindItemByName(record.id) is { } owned)
        {
            owned.quantity = (int)Math.Clamp((long)owned.quantity + quantity, 0, record.MaxCarryable);
            if (quantity < 0 && owned.quantity == 0) TheInventory.RemoveItem(owned);
            return;
        }
        if (quantity < 0) return;
        var item = new Inventory.Item
        {
            name = record.id, m_shopItem = record, itemType = record.itemtype, quantity = Math.Min(record.MaxCarryable, quantity),
        };
        TheInventory.AddItem(item);
        if (autoEquip) PutOn(record, shark);
        if (record.IsSwitchable) item.isEnabled = true;
        if (record.m_updateFrom != "") WearUpgrades();
    }

    /// <summary>Whoever wears what has been upgraded wears the upgrade: the old item is no longer listed, and nobody could take it off.</summary>
    public void WearUpgrades()
    {
        foreach (var item in TheInventory.GetAllItems())
        {
            if (item.m_shopItem is not { m_updateTo: not "" } old || !HasBoughtItem(old.m_updateTo)) continue;
            for (var shark = 0; shark < item.isEquipped.Length; shark++)
            {
                if (!item.isEquipped[shark]) continue;
                SetEquipped((SharkType)shark, old.id, false);
                SetEquipped((SharkType)shark, old.m_updateTo, true);
            }
        }
    }

    /// <summary>The shark that the menu shows, in its evolved form once it has one.</summary>
    private SharkType MenuShark()
    {
        if (Sharks.GetStats(mCurrentMenuShark) is { IsEvolved: true } stats) mCurrentMenuShark = stats.evolvedSharkType;
        return mCurrentMenuShark;
    }

    /// <summary>
    /// Something new is put on the shark in view. On any other it goes only where the place is free: nobody loses what he wears without being seen.
    /// </summary>
    private void PutOn(ShopManager.ShopItem record, SharkType shown)
    {
        var canBeWorn = record.IsEquipable || record.itemtype == ItemType.BabyShark;
        if (!canBeWorn || record.removeFromInventory) return;
        foreach (var shark in WearersOf(record, shown)) if (shark == shown || HasRoomFor(record, shark)) SetEquipped(shark, record.id, true);
    }

    private static SharkType[] WearersOf(ShopManager.ShopItem record, SharkType shown)
    {
        // What is made for one shark fits only that one, in both its forms: the player may show either.
        if (record.sharkExclusivityID != SharkType.none) return [record.sharkExclusivityID, record.vaderEdulvedExclusiveID];
        var canWear = Sharks.GetStats(shown) is { progress.playLocked: false } && !SharkStats.IsNoveltyShark(shown);
        return [canWear ? shown : LastWearer()];
    }

    private bool HasRoomFor(ShopManager.ShopItem record, SharkType shark)
    {
        if (!record.IsEquipable) return true;
        var place = ShopManager.GetAccessoryAttachType(record);
        if (place == Accessory.AttachType.secondaryBaby) return FindFreeBabySharkSlot(shark) == null;
        return !Array.Exists(GetEquippedItems(shark), worn => ShopManager.GetAccessoryAttachType(worn.m_shopItem!) == place);
    }

    /// <summary>
    /// The player may look at a shark that is not his, at one that wears nothing, or, while the game starts, at none; then the last one that swam
    /// gets what he has bought.
    /// </summary>
    private static SharkType LastWearer()
    {
        var shark = SharkStats.GetBasicSharkFromEvolved(Sharks.lastPlayedBasicShark);
        return Sharks.GetStats(shark) is { IsEvolved: true } stats ? stats.evolvedSharkType : shark;
    }

    // ---- worn

    /// <summary>Puts an owned item on or takes it off. There is one place for each kind of thing: what was there comes off.</summary>
    public void SetEquipped(SharkType shark, string name, bool state)
    {
        if (shark < 0 || SharkStats.IsNoveltyShark(shark) || TheInventory.FindItemByName(name) is not { m_shopItem: { } record } item) return;
        var place = record.IsEquipable || record.itemtype == ItemType.BabyShark ? (int)shark : 0;
        // What is worn already has its room; a baby shark would drive another one out of a full squad.
        if (state && record.IsEquipable && !item.isEquipped[place]) MakeRoom(shark, record, place);
        item.isEquipped[place] = state;
        if (record.IsEquipable && ShopManager.GetAccessoryAttachType(record) == Accessory.AttachType.secondaryBaby)
        {
            EquipBabyToSharkSquad(shark, record.id, state);
        }
        mEquippingItemsSync++;
    }

    private void MakeRoom(SharkType shark, ShopManager.ShopItem record, int place)
    {
        var slot = ShopManager.GetAccessoryAttachType(record);
        var isBaby = slot == Accessory.AttachType.secondaryBaby;
        var leavingBaby = isBaby ? FindFreeBabySharkSlot(shark) : null;
        foreach (var other in Shop.m_shopItems)
        {
            if (!other.IsEquipable || TheInventory.FindItemByName(other.id) is not { } worn || !worn.isEquipped[place]) continue;
            if (ShopManager.GetAccessoryAttachType(other) != slot || isBaby && other.id != leavingBaby) continue;
            if (isBaby) EquipBabyToSharkSquad(shark, other.id, false);
            worn.isEquipped[place] = false;
            mEquippingItemsSync++;
        }
    }

    /// <summary>On the selected shark, for things made for that shark; better ask with the shark's name.</summary>
    public bool IsEquipped(string name)
    {
        if (TheInventory.FindItemByName(name) is not { m_shopItem: { } record } item) return false;
        var current = Sharks.currentShark;
        return (record.IsEquipable || current == record.vaderEdulvedExclusiveID || current == record.sharkExclusivityID)
            && item.isEquipped[(int)current];
    }

    public bool IsEquipped(SharkType shark, string name)
    {
        if (shark < 0 || TheInventory.FindItemByName(name) is not { m_shopItem: { } record } item) return false;
        if (record.IsEquipable || record.itemtype == ItemType.BabyShark) return item.isEquipped[(int)shark];
        return (shark == record.sharkExclusivityID || shark == record.vaderEdulvedExclusiveID) && item.isEquipped[0];
    }

    public bool IsEnabled(string name) => TheInventory.FindItemByName(name) is { isEnabled: true } item
        && (item.m_shopItem == null || PlatformUtils.Instance.deviceType >= item.m_shopItem.minDeviceType);

    public Inventory.Item[] GetEquippedItems(SharkType shark) =>
        shark < 0 ? [] : Array.FindAll(TheInventory.GetAllItems(), item => item.isEquipped[(int)shark]);

    /// <summary>A press on an owned item: what is worn goes on or comes off, everything else is switched on or off.</summary>
    public void Toggle(SharkType shark, ShopManager.ShopItem record)
    {
        if (TheInventory.FindItemByName(record.id) is not { } item) return;
        if (record.IsEquipable || record.itemtype == ItemType.BabyShark
            || record.attachType is Accessory.AttachType.primaryBaby or Accessory.AttachType.secondaryBaby)
        {
            var putsOn = !IsEquipped(shark, record.id);
            SetEquipped(shark, record.id, putsOn);
            if (record.IsSwitchable) item.isEnabled = putsOn;
        }
        else if (record.IsSwitchable)
        {
            item.isEnabled = !item.isEnabled;
            SetShopItemInteractionDescriptionRead(record.id, true);
        }
    }

    public void TakeOffAll(SharkType shark)
    {
        foreach (var item in GetEquippedItems(shark))
        {
            SetEquipped(shark, item.name, false);
            if (item.m_shopItem is { IsSwitchable: true }) item.isEnabled = false;
        }
    }

    /// <summary>For a while it wears something else.</summary>
    public void BeginDressing(SharkType shark)
    {
        ClothesAtHome = new Outfit(shark);
        TakeOffAll(shark);
    }

    public void EndDressing()
    {
        if (ClothesAtHome is not { } clothes) return;
        ClothesAtHome = null;
        clothes.PutOn();
        mEquippingItemsSync++;
        Deza.SaveGame();
    }

    // ---- read descriptions

    public void ClearShopItemInteractions()
    {
        m_shopItemInteractions.Clear();
        m_shopItemInteractionLookup.Clear();
    }

    public void PopulateShopItemInteractions()
    {
        foreach (var item in Shop.m_shopItems)
        {
            var record = new ShopItemInteractions { mName = item.id.ToUpperInvariant() };
            m_shopItemInteractions.Add(record);
            m_shopItemInteractionLookup.TryAdd(record.mName, record);
        }
    }

    public ShopItemInteractions GetShopItemInteractions(int i) => m_shopItemInteractions[i];
    public int GetShopItemInteractionsCount() => m_shopItemInteractions.Count;

    public void SetShopItemInteractionDescriptionRead(string name, bool state)
    {
        if (m_shopItemInteractionLookup.TryGetValue(name.ToUpperInvariant(), out var record)) record.mDescriptionRead = state;
    }

    public bool GetShopItemInteractionDescriptionRead(string name) =>
        m_shopItemInteractionLookup.TryGetValue(name.ToUpperInvariant(), out var record) && record.mDescriptionRead;
}
