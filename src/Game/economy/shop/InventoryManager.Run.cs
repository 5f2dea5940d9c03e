/// <summary>The squads of baby sharks, and what a shark takes along on a run.</summary>
public partial class InventoryManager
{
    /// <summary>By basic shark: the ids of its baby sharks (none in a free place), and whose place the next one takes.</summary>
    public static List<string?>[]? sharkSquadOrder;
    /// <summary>
    /// Init gives it the length of sharkSquadOrder, and whoever has found a squad reads it without
    /// a null check, so the two must be set together.
    /// </summary>
    public static int[]? sharkSquadOrderNextIndex;

    private readonly List<Thing> m_inGameAccessoryRefs = [];
    private readonly List<Thing> m_inGameBabySharksRefs = [];

    /// <summary>
    /// The squads are static and outlive this object: if both arrays are there already they stay as
    /// they are, otherwise both start afresh with empty squads.
    /// </summary>
    public void Init()
    {
        if (sharkSquadOrder != null && sharkSquadOrderNextIndex != null) return;
        sharkSquadOrder = new List<string?>[SharkStats.basicTypes.Count];
        for (var i = 0; i < sharkSquadOrder.Length; i++) sharkSquadOrder[i] = [];
        sharkSquadOrderNextIndex = new int[sharkSquadOrder.Length];
    }

    // ---- the squad

    private static List<string?>? SquadOf(SharkType shark) =>
        SharkStats.GetBasicIndex(shark) is var i and >= 0 && i < sharkSquadOrder?.Length ? sharkSquadOrder[i] : null;

    /// <summary>Each signal calls one baby shark more.</summary>
    public int GetMaxSecondaryBabySharksAllowed() =>
        HasBoughtItem("Shark Signal Upgrade3") ? 4
        : HasBoughtItem("Shark Signal Upgrade2") ? 3
        : HasBoughtItem("Shark Signal Upgrade1") ? 2 : 1;

    /// <summary>
    /// Places left free by a baby that was taken off do not count: a squad of "a", none, "b" gives
    /// 2. Without a squad the answer is 0.
    /// </summary>
    public int GetNumSecondaryBabiesEquipped(SharkType shark) =>
        SquadOf(shark)?.FindAll(static id => !string.IsNullOrEmpty(id)).Count ?? 0;

    /// <summary>The baby shark that a new one will replace; none while there is room.</summary>
    public string? FindFreeBabySharkSlot(SharkType shark)
    {
        // None also comes back for a shark without a squad. With three allowed, the squad "a",
        // "b", "c" and next index 1, the answer is "b"; the clamp keeps an index beyond the squad
        // from throwing.
        if (SquadOf(shark) is not { Count: > 0 } squad) return null;
        if (squad.Count < GetMaxSecondaryBabySharksAllowed() || squad.Exists(string.IsNullOrEmpty)) return null;
        return squad[Math.Clamp(sharkSquadOrderNextIndex![SharkStats.GetBasicIndex(shark)], 0, squad.Count - 1)];
    }

    /// <summary>
    /// A baby that leaves keeps its place open as null, so the others do not move up. A new one
    /// takes the first open place, or a further one while the signals allow it; in a full squad
    /// nothing happens, which is why MakeRoom has to take one out first.
    /// </summary>
    public void EquipBabyToSharkSquad(SharkType shark, string id, bool equip)
    {
        if (SquadOf(shark) is not { } squad) return;
        var place = squad.IndexOf(id);
        if (!equip)
        {
            if (place >= 0) squad[place] = null;
            return;
        }
        if (place >= 0) return;
        var free = squad.FindIndex(string.IsNullOrEmpty);
        if (free < 0)
        {
            if (squad.Count < GetMaxSecondaryBabySharksAllowed()) squad.Add(id);
            return;
        }
        squad[free] = id;
        ref var next = ref sharkSquadOrderNextIndex![SharkStats.GetBasicIndex(shark)];
        // The turn moves on only when the place whose turn it was has been filled, and wraps
        // round: in a squad of three, filling place 2 makes 0 the next.
        if (next == free) next = (free + 1) % squad.Count;
    }

    // ---- the next run

    /// <summary>Collects what the selected shark wears, who swims with it, and the antidotes and jackets it carries.</summary>
    public void PrepareAccessoryRefsForNewGame()
    {
        m_inGameAccessoryRefs.Clear();
        m_inGameBabySharksRefs.Clear();
        var shark = Sharks.currentShark;
        var stats = Sharks.CurrentStats;
        // Prepare sets a primary baby only when one is worn, so without this the baby of an
        // earlier run would swim along again.
        Sharks.PrimaryBabyPrefab = stats.PrimaryBabyPrefab = stats.SecondaryBabyPrefab = null;
        foreach (var item in TheInventory.GetAllItems())
        {
            if (item.m_shopItem is { removeFromInventory: false } record) Prepare(item, record, shark, stats);
        }
    }

    private void Prepare(Inventory.Item item, ShopManager.ShopItem record, SharkType shark, SharkStats.Stats stats)
    {
        // The order of the branches matters. A switchable item that the shark may use ends in the
        // first one, worn or not, and a follower is taken before mayUse is asked. What is left
        // over goes by quantity, since an item can stay in the inventory with none left.
        var mayUse = record.sharkExclusivityID == SharkType.none || record.sharkExclusivityID == shark
            || record.vaderEdulvedExclusiveID == shark;
        if (record.IsSwitchable && mayUse)
        {
            // It may be switched on for the other form of its shark only.
            if (record.itemtype != ItemType.BabyShark || !item.isEquipped[(int)shark]) return;
            if (ShopManager.GetAccessoryPrefab(record) is { } baby) stats.PrimaryBabyPrefab = baby.Thing;
        }
        else if (record.IsEquipable && item.isEquipped[(int)shark] && record.itemtype == ItemType.SecondaryBabyShark)
        {
            if (ShopManager.GetAccessoryPrefab(record) is { } follower) m_inGameBabySharksRefs.Add(follower.Thing);
        }
        else if (record.IsEquipable && item.isEquipped[(int)shark] && mayUse)
        {
            if (!TakeAlong(record))
            {
                ZELK.ZELKLogger.LogError($"No accessory prefab found for item that we're prepare to go into game! {item.name}");
            }
        }
        else if (item.quantity > 0 && CanCarry(record.itemtype, shark)) TakeAlong(record);
    }

    /// <summary>
    /// The "or" belongs to the pattern, so the limits after it hold for jackets and antidotes
    /// alike. The comparison relies on the order of the enum: reef to robo are 0 to 8, and alien,
    /// at 9, carries nothing. The megalodon may take a jacket but no antidote.
    /// </summary>
    private static bool CanCarry(ItemType type, SharkType shark) =>
        type is ItemType.FlakJacket or ItemType.Antidote && shark <= SharkType.robo && !SharkStats.IsNoveltyShark(shark)
        && !(type == ItemType.Antidote && shark == SharkType.megalodon);

    private bool TakeAlong(ShopManager.ShopItem record)
    {
        if (ShopManager.GetAccessoryPrefab(record) is not { } accessory) return false;
        accessory.m_shopItemId = record.id;
        m_inGameAccessoryRefs.Add(accessory.Thing);
        return true;
    }

    public Thing[] GetInGameAccessoryRefs() => [.. m_inGameAccessoryRefs];
    /// <summary>
    /// This is the live list, not a copy as above: the next PrepareAccessoryRefsForNewGame empties
    /// it under whoever still holds it.
    /// </summary>
    public List<Thing> GetInGameBabySharksRefs() => m_inGameBabySharksRefs;
}
