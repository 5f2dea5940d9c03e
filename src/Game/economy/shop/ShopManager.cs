/// <summary>The catalogue of the shop, in the order in which the player sees it.</summary>
public partial class ShopManager
{
    /// <summary>Where each item is worn, once it is known.</summary>
    private static Dictionary<string, Accessory.AttachType> m_accessoryAttachTypesDict = new();

    /// <summary>
    /// RebuildShop reorders this list in place, so a position in it is good only until the next
    /// rebuild.
    /// </summary>
    public List<ShopItem> m_shopItems = [];

    /// <summary>
    /// Keys are ids in upper case. It is filled in the constructor alone, so an item added to the
    /// list later is not found by GetItemFromName.
    /// </summary>
    private readonly Dictionary<string, ShopItem> m_shopItemsLookup = new();

    /// <summary>
    /// Without the template, or without the component on it, a plain QZMShopManager serves as the
    /// edition.
    /// </summary>
    public ShopManager() : this(Templates.Get("QZMShopManager")?.Get<QZM.QZMShopManager>() ?? new QZM.QZMShopManager()) { }

    /// <summary>The edition puts its own items in front, and then changes some of the others.</summary>
    public ShopManager(QZM.QZMShopManager edition)
    {
        // If the game or its settings are not there yet, the list begins empty and holds only what
        // the edition adds.
        if (Deza._Instance.OrNone()?.m_settingsShopItems is { mShopItems: { } items }) m_shopItems.AddRange(items);
        // The edition has to add its items before the loop below, which gives every item its index
        // and its entry in the lookup.
        edition.addShopItemsFromQZM(this);
        for (var i = 0; i < m_shopItems.Count; i++)
        {
            m_shopItems[i].ShopOrderIndex = i;
            // Of two items with the same id the later one wins the lookup, though both stay in the
            // list.
            m_shopItemsLookup[m_shopItems[i].id.ToUpperInvariant()] = m_shopItems[i];
        }
        // This comes last so that the edition can find items by name while it changes them.
        edition.modifyOldItems(this);
    }

    public bool EnableMyStuffButton { get; set; }
    public bool EnableEquipmentTransferOnNewShark { get; set; }

    /// <summary>The pack whose first item a live event promoted last.</summary>
    public QZM.PackLocalStoreProduct? lastPackFromLiveEvent { get; set; }

    // ---- lookups

    public ShopItem? GetItemFromName(string? name) =>
        name == null ? null : m_shopItemsLookup.GetValueOrDefault(name.ToUpperInvariant());

    /// <summary>
    /// Letter case and spaces are ignored on both sides, so "partyhat" finds "Party hat". It walks
    /// the list and returns the first match in the present order, or null.
    /// </summary>
    public ShopItem? GetItemFromNameWithoutSpaces(string name)
    {
        var wanted = WithoutSpaces(name);
        return m_shopItems.Find(item => WithoutSpaces(item.id) == wanted);
    }

    private static string WithoutSpaces(string name) => name.ToUpperInvariant().Replace(" ", "");

    /// <summary>
    /// Gives -1 for an unknown name, which the getters below do not accept: they index the list
    /// directly and throw outside 0 to GetNumItems() - 1.
    /// </summary>
    public int GetIndexFromName(string name) =>
        m_shopItems.FindIndex(item => string.Equals(item.id, name, StringComparison.OrdinalIgnoreCase));
    public int GetNumItems() => m_shopItems.Count;
    /// <summary>
    /// Counts only items held to the limit: 3 antidotes of 10 do not count, 10 do.
    /// </summary>
    public int GetNumPurchasedItems() => m_shopItems.FindAll(static item => item.IsMaxPurchased).Count;
    public string GetName(int i) => m_shopItems[i].id;
    public string GetLocalisedNameID(int i) => m_shopItems[i].NameLocalisationKey;
    public string GetLocalisedName(int i) => m_shopItems[i].LocalisedName;
    public string GetDescription(int i) => m_shopItems[i].LocalisedDescription;
    public string GetLocalisedDescriptionID(int i) => m_shopItems[i].DescriptionLocalisationKey;
    public int GetMaxCarryable(int i) => m_shopItems[i].MaxCarryable;
    /// <summary>
    /// This and GetPriceInGems give the same number, as DiscountedPrice adds both prices before the
    /// discount: 500 coins, no gems and a discount of 0.2 give 400. Which currency it is in follows
    /// from premiumCurrencyPrice.
    /// </summary>
    public int GetPriceInGold(int i) => m_shopItems[i].DiscountedPrice;
    public int GetPriceInGems(int i) => m_shopItems[i].DiscountedPrice;

    // ---- where an item belongs

    public static Category GetShopItemCategory(ShopItem item)
    {
        // The first rule that fits decides: the category in the data, then the kind, then the id,
        // and for accessories at last the place where they are worn.
        if (item.m_category != Category.Unassigned) return item.m_category;
        switch (item.itemtype)
        {
            case ItemType.BabyShark or ItemType.SecondaryBabyShark: return Category.Babies;
            case ItemType.Skin: return Category.Skins;
        }
        if (item.id is "Discovery Pack" or "Fin Festival Pack") return Category.Packs;
        // Ids are compared with their letter case here, unlike in the lookups. Any id that
        // contains "Map" lands in Misc, even an accessory, because this comes before the attach
        // type is asked for.
        if (item.id.Contains("Shark Signal") || item.id.Contains("Map") || item.id is "Blood Bath" or "Telescope")
        {
            return Category.Misc;
        }
        if (item.itemtype != ItemType.Accessory) return Category.Unassigned;
        // This may load the template. Types not listed, invalid among them, leave the item
        // unassigned.
        return GetAccessoryAttachType(item) switch
        {
            Accessory.AttachType.hat => Category.Hat,
            Accessory.AttachType.glasses or Accessory.AttachType.face => Category.Face,
            Accessory.AttachType.neck => Category.Neck,
            Accessory.AttachType.dorsalFin => Category.Fin,
            Accessory.AttachType.body or Accessory.AttachType.body2 => Category.Body,
            Accessory.AttachType.belly => Category.Belly,
            _ => Category.Unassigned,
        };
    }

    /// <summary>
    /// The dictionary is static, so the first answer for an id holds for every ShopManager, and a
    /// later change of attachType is not seen.
    /// </summary>
    public static Accessory.AttachType GetAccessoryAttachType(ShopItem item)
    {
        if (m_accessoryAttachTypesDict.TryGetValue(item.id, out var known)) return known;
        var type = item.attachType;
        // Only an item whose data names no place needs its template. If that is missing, invalid
        // is stored too, so the next call does not search and log again.
        if (type == Accessory.AttachType.unassigned) type = GetAccessoryPrefab(item)?.m_attachType ?? Accessory.AttachType.invalid;
        return m_accessoryAttachTypesDict[item.id] = type;
    }

    // ---- templates and effects

    /// <summary>The one template that all copies of the item are made from; changes to its fields stay.</summary>
    public static Accessory? GetAccessoryPrefab(ShopItem item)
    {
        if (GetAccessoryPrefabZELK(item) is not { } accessory) return null;
        if (item.id.Equals("Party hat", StringComparison.OrdinalIgnoreCase))
        {
            // These values are set after GetAccessoryPrefabZELK has applied the remote
            // configuration, so they win over it on every call.
            accessory.m_gameplayEffects.m_gold = 25;
            accessory.m_gameplayEffects.m_goldRushDuration = 0;
        }
        if (item.id.Equals("Ribbon", StringComparison.OrdinalIgnoreCase)) accessory.m_gameplayEffects.m_goldRushDuration = 3.5f;
        return accessory;
    }

    public static Accessory? GetAccessoryPrefabZELK(ShopItem item)
    {
        // Kinds without a body give null quietly; only a path that leads to no template is logged
        // as an error.
        if (item.PrefabResourcePath is not { } path) return null;
        if (Templates.Get(path)?.Get<Accessory>() is not { } accessory)
        {
            ZELK.ZELKLogger.LogError($"Got a null accessory prefab for shop item: {item.id} at path {path}");
            return null;
        }
        // This writes into the shared template, and does so on each call.
        accessory.m_gameplayEffects.LoadRemoteConfiguration(RemoteConfigManager.Instance, $"SM.{item.id}.");
        // TryAdd leaves a known type alone, so one taken from the item's data is not replaced by
        // the template's.
        m_accessoryAttachTypesDict.TryAdd(item.id, accessory.m_attachType);
        return accessory;
    }

    /// <summary>
    /// Null has two meanings: the kind has no effects or is withdrawn, which is not logged, or its
    /// template is missing, which is.
    /// </summary>
    public static Accessory.GameplayEffects? GetGameplayEffectsForShopItem(ShopItem item)
    {
        var hasEffects = item.itemtype switch
        {
            ItemType.Antidote or ItemType.BabyShark or ItemType.FlakJacket or ItemType.Switchable => true,
            ItemType.Accessory or ItemType.SecondaryBabyShark or ItemType.Skin => !item.removeFromInventory,
            _ => false,
        };
        if (!hasEffects) return null;
        // Every kind that gets this far has a path, so null here means that the template was not
        // found.
        if (GetAccessoryPrefab(item) is { } accessory) return accessory.m_gameplayEffects;
        ZELK.ZELKLogger.LogError($"ShopItem did not have any GameplayEffects: {item.id}");
        return null;
    }

    // ---- small questions

    public void makeShopItemAsLiveEventOnly(string id) { if (GetItemFromName(id) is { } item) item.liveEventOnly = true; }
    /// <summary>
    /// Compares with exact letter case. While no pack is promoted the left side is null and no id
    /// matches.
    /// </summary>
    public bool purchaseItemInIAP(string id) => FirstItemOf(lastPackFromLiveEvent) == id;
    public bool CanJumpToAnItem() => m_shopItems.Exists(ItemCanBeJumpedTo);

    /// <summary>
    /// True for consumable kinds of which the player has some but not the full number: with a limit
    /// of 10, 3 will do, 0 and 10 will not.
    /// </summary>
    public static bool ItemCanBeJumpedTo(ShopItem item) =>
        item.itemtype is ItemType.Antidote or ItemType.FlakJacket or ItemType.Consumable
        && item.id is not ("Newspaper" or "Facebook" or "Twitter") && item.IsPurchased && !item.IsMaxPurchased;

    /// <summary>
    /// The pattern also fails on a null pack, null goods or an empty list. The null that results
    /// passes through GetItemFromName, so callers need no check of their own.
    /// </summary>
    private static string? FirstItemOf(QZM.PackLocalStoreProduct? pack) =>
        pack is { Goods.ShopItems: [var first, ..] } ? first.ID : null;
}
