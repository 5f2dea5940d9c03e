/// <summary>All that a shark wears at one moment, down to the places of its babies.</summary>
public sealed class Outfit
{
    private readonly SharkType shark;
    /// <summary>
    /// Items are compared by reference, so one that was removed and added again counts as new and
    /// comes off in PutOn.
    /// </summary>
    private readonly HashSet<Inventory.Item> worn;
    private readonly string?[] squad = [];
    private readonly int squadIndex, nextBaby;

    public Outfit(SharkType shark)
    {
        this.shark = shark;
        worn = [.. Bag.GetEquippedItems(shark)];
        // This must be set before Squads is read, which gives null for a negative index.
        squadIndex = SharkStats.GetBasicIndex(shark);
        if (Squads is not { } squads) return;
        squad = [.. squads[squadIndex]];
        nextBaby = InventoryManager.sharkSquadOrderNextIndex![squadIndex];
    }

    private static InventoryManager Bag => Deza._Instance._InventoryManager;
    private List<string?>[]? Squads => squadIndex < 0 ? null : InventoryManager.sharkSquadOrder;

    public Outfit Current => new(shark);

    /// <summary>Whoever shows the shark hears nothing of it.</summary>
    public void PutOn()
    {
        // The flags are written directly, without SetEquipped, so no room is made and
        // mEquippingItemsSync stays; EndDressing raises it itself.
        foreach (var item in Bag.TheInventory.GetAllItems())
        {
            var isWorn = worn.Contains(item);
            if (item.isEquipped[(int)shark] == isWorn) continue;
            item.isEquipped[(int)shark] = isWorn;
            if (item.m_shopItem is { IsSwitchable: true }) item.isEnabled = isWorn;
        }
        if (Squads is not { } squads) return;
        // Copied once more, so that later changes to the live squad leave this outfit intact.
        squads[squadIndex] = [.. squad];
        InventoryManager.sharkSquadOrderNextIndex![squadIndex] = nextBaby;
    }
}
