/// <summary>What the player owns, by name.</summary>
public class Inventory
{
    private readonly Dictionary<string, Item> m_itemsLookup = new(StringComparer.OrdinalIgnoreCase);

    public Item? FindItemByName(string? name) => name == null ? null : m_itemsLookup.GetValueOrDefault(name);
    public void AddItem(Item item) => m_itemsLookup[item.name] = item;
    public void RemoveItem(Item item) => m_itemsLookup.Remove(item.name);
    public void ResetItems() => m_itemsLookup.Clear();
    public Item[] GetAllItems() => [.. m_itemsLookup.Values];

    /// <summary>One owned item. It may stay with quantity 0 after the last one was used.</summary>
    public class Item
    {
        public enum Source { fromNowhere, fromShop, fromGame }

        public Source m_sourceType;
        public string name { get; set; } = "";
        public int quantity { get; set; }
        public ShopManager.ShopItem? m_shopItem;
        public ItemType itemType { get; set; }

        /// <summary>A switchable item is switched on.</summary>
        public bool isEnabled { get; set; }

        /// <summary>It is only being tried on, and stays out of the save. There the shark still wears what it wore before.</summary>
        public bool IsLent { get; set; }
        public Item? WornBefore { get; set; }

        /// <summary>By the number of the shark that wears it.</summary>
        public bool[] isEquipped { get; } = new bool[SharkStats.numPlayerSharkTypes];
    }
}
