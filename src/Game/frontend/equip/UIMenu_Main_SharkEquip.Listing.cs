/*
 * Filters the shop's items for the selected shark, sorts them into one list per group and keeps
 * count of the unseen ones for the globes on the bar. A rebuild empties everything, then
 * PopulateItems runs each item through the filter, fills the group lists and joins them in
 * Category order into m_allItems. The strip is told the group sizes in that same order, so a
 * position on the strip is also an index into m_allItems. GetItemsNewCount uses the same filter
 * but leaves the lists alone. Looking at items or leaving a group lowers the counts again.
 */
using ShopItem = ShopManager.ShopItem;

/// <summary>Which items the shark is offered, and which of them are new.</summary>
public partial class UIMenu_Main_SharkEquip
{
    public const string ExchangeBox = "ExchangeBox";

    private const string Globe = "UIPrefabs/Notifications/NotificationGlobe", FirstGiftBox = "GIFT_BOX_10";

    public static bool IsDiscoveryPack(string id) =>
        id is "Discovery Pack" or "Fin Festival Pack" or "Fin Festival Pack 2020" or "Fin Festival Pack 2021";

    /// <summary>
    /// Hands out the live list, not a copy, and null for a value without a group, such as
    /// Unassigned. The loops up to Category.Count rely on each value below it having a list here.
    /// </summary>
    public List<ShopItem>? GetCategoryItemsList(Category category) => category switch
    {
        Category.Packs => m_packItems,
        Category.Skins => m_skinItems,
        Category.Babies => m_babyItems,
        Category.Hat => m_hatItems,
        Category.Face => m_faceItems,
        Category.Neck => m_neckItems,
        Category.Fin => m_finItems,
        Category.Body => m_bodyItems,
        Category.Belly => m_bellyItems,
        Category.Misc => m_miscItems,
        _ => null,
    };

    private int CountOf(Category category) => GetCategoryItemsList(category)?.Count ?? 0;

    private void RemoveAllItems()
    {
        // The counts must go before a new listing, because AddItemToCategoryList adds to whatever
        // it finds.
        m_categoriesNewNotifications.Clear();
        // The globes hang on the bar, so they are removed there before the dictionary forgets
        // them.
        foreach (var globe in m_newsNotifications.Values) globe.RemoveNow();
        m_newsNotifications.Clear();
        ClearLists();
    }

    private void ClearLists()
    {
        for (Category category = 0; category < Category.Count; category++) GetCategoryItemsList(category)!.Clear();
        m_allItems.Clear();
        strip.Clear();
    }

    private void PopulateItems(List<ShopItem> seen)
    {
        // Before the panel is first opened the strip has no tiles, and nothing is listed.
        if (strip.Tiles.Count == 0) return;
        CheckShopItemsCategory(seen);
        LoadNewNotifications();
    }

    /// <param name="seen">These keep their places, before all others; also what is sold only once and has just been bought.</param>
    private void CheckShopItemsCategory(List<ShopItem> seen)
    {
        // This empties m_allItems too, so "seen" must be a list of its own, as the copy in
        // RenewShopItems is.
        ClearLists();
        foreach (var item in m_shopManager.m_shopItems)
        {
            if (!ShopItemCanBePopuplated(item)) continue;
            // Zero means that missions never make the item free. With 5, its prices drop to 0 from
            // the fifth completed mission on.
            if (item.freeAfterCompletedMissions > 0 && m_numMissionsCompleted >= item.freeAfterCompletedMissions)
                item.standardCurrencyPrice = item.premiumCurrencyPrice = 0;
            AddItemToCategoryList(item);
        }
        for (Category category = 0; category < Category.Count; category++)
        {
            var list = GetCategoryItemsList(category)!;
            // If A and B were seen and the filter now yields C, A, D, the group becomes A, B, C,
            // D: B stays although the filter refused it, and A is not listed twice. A seen item
            // whose upgrade has been bought drops out.
            var stay = seen.FindAll(item => ShopManager.GetShopItemCategory(item) == category && IsPresentStage(item));
            list.RemoveAll(stay.Contains);
            list.InsertRange(0, stay);
            m_allItems.AddRange(list);
            // Empty groups are added as well, with 0, so that the strip's group numbers keep
            // matching Category.
            strip.AddCategory(CountOf(category));
        }
    }

    private void AddItemToCategoryList(ShopItem item)
    {
        var category = ShopManager.GetShopItemCategory(item);
        if (GetCategoryItemsList(category) is not { } list) { TellOfNoCategory(item.id); return; }
        list.Add(item);
        // Counted only here, after the filter, so a globe's number starts from items that passed
        // it.
        if (ShopItemIsNew(item)) m_categoriesNewNotifications[category] = m_categoriesNewNotifications.GetValueOrDefault(category) + 1;
    }

    private static void TellOfNoCategory(string id)
    {
        // Lists are rebuilt often, so each id is logged only the first time.
        if (withoutCategory.Contains(id)) return;
        withoutCategory.Add(id);
        ZELK.ZELKLogger.LogError($"The shop cannot list \"{id}\": it has no m_category");
    }

    // ---- the filter

    public bool ShopItemCanBePopuplated(ShopItem item)
    {
        if (QZM.QZMPointShopManager.Instance.isItem(item.id) && !QZM.PVPUIManager.isEnablePVPMode()) return false;
        if (item.IsMarker) return false;
        // Items without a store product go through the full filter, except the exchange box, which
        // skips it. Those with a product disappear once purchased and need a product that the
        // store knows.
        if (!shopItemPIDs.TryGetValue(item.id, out var product)) return item.id == ExchangeBox || ShopItemCanBePopuplatedZELK(item);
        return !item.IsPurchased && (item.id != FirstGiftBox || Preferences.Has("firstkilled"))
            && ZELK.IAP.InAppPurchase.Instance.GetByProductId(product) != null;
    }

    /// <summary>The order counts: a sister game's item is reported as seen when it gets as far as its rule.</summary>
    public bool ShopItemCanBePopuplatedZELK(ShopItem item) => IsOnOffer(item) && SuitsShark(item) && IsPromotionRunning(item)
        && IsAllowed(item) && IsPresentStage(item) && (item.IsEventPrize || item.IsPurchased || !item.liveEventOnly);

    /// <summary>
    /// A purchased item outlives removeFromSale, but removeFromInventory hides it even from its
    /// owner.
    /// </summary>
    private static bool IsOnOffer(ShopItem item) => !item.removeFromInventory && PlatformUtils.Instance.deviceType >= item.minDeviceType
        && item.IsLocked != ShopItem.LockState.lockedInvisible && PlatformUtils.Instance.FlagsMatchCurrentPlatform(item.platformFlags)
        && (item.IsPurchased || !item.removeFromSale);

    /// <summary>
    /// A skin must belong to this shark by either of its two ids, and is held back while the shark
    /// is an evolution whose evolved form is not shown. Babies from megalodon upwards must first be
    /// visible as sharks. The flak jacket still suits megalodon itself, the antidote only the
    /// sharks before it.
    /// </summary>
    private bool SuitsShark(ShopItem item) => !item.dontUseWithSharks.Contains(m_currentShark) && item.itemtype switch
    {
        ItemType.Skin => (item.sharkExclusivityID == m_currentShark || item.vaderEdulvedExclusiveID == m_currentShark)
            && m_sharkStats.GetStats(m_currentShark) is not { isEvolution: true, ShowEvolved: false },
        ItemType.BabyShark => item.sharkExclusivityID < SharkType.megalodon
            || m_sharkStats.GetSharkVisibility(item.sharkExclusivityID, false) == SecretSharkVisibility.shark,
        ItemType.FlakJacket => m_currentShark <= SharkType.megalodon,
        ItemType.Antidote => m_currentShark < SharkType.megalodon,
        _ => true,
    };

    private static bool IsPromotionRunning(ShopItem item)
    {
        // Must come before the next check, which lets purchased items through: a purchased pack is
        // not listed again.
        if (IsDiscoveryPack(item.id) && (item.IsPurchased || !DiscoveryPackManager.Instance.IsShopItemAvailable(item.id))) return false;
        if (item.IsPurchased) return true;
        if (item.IsCrossPromoItem && !OffersCrossPromo(item.id)) return false;
        var collections = Deza._Instance._CollectablesManager;
        // A reward that belongs to no campaign is not held back.
        return !item.isCollectablesReward || collections.GetCollectableByReward(item.id) is not { } campaign
            || collections.IsCollectableActive(campaign.m_name);
    }

    private static bool OffersCrossPromo(string id)
    {
        if (!GameCrossPromoManager.Instance.IsCrossPromoActive(id)) return false;
        if (mCrossPromoItemsViewed.Contains(id)) return true;
        // Noted even if no promotion is found below, so an id is looked up and reported once at
        // most.
        mCrossPromoItemsViewed.Add(id);
        if (GameCrossPromoManager.Instance.FindCrossPromo(id) is { } promotion)
            ZELKAnalytics.ReportGameCrossPromoAction(promotion.name, ZELKAnalytics.EGamePromoAction.ShopItemViewed, null, null, null);
        return true;
    }

    private static bool IsAllowed(ShopItem item) => item.id switch
    {
        "Facebook" => !AgeGateManager.Instance.IsUserAChild(AgeGateManager.EngineName.Facebook),
        "Twitter" => !AgeGateManager.Instance.IsUserAChild(AgeGateManager.EngineName.Twitter),
        "Blood Bath" => MiscManager.Instance.IsBloodAllowed(),
        "Baby Dadozi" or "Anchor Dadozi" => item.IsPurchased,
        _ => true,
    };

    /// <summary>Of an item and its upgrade only one is listed.</summary>
    private bool IsPresentStage(ShopItem item) => !m_inventoryManager.HasBoughtItem(item.m_updateTo)
        && (item.m_updateFrom == "" || item.IsPurchased && m_inventoryManager.HasBoughtItem(item.m_updateFrom));

    // ---- news

    public static bool ShopItemIsNew(ShopItem item) => item.markAsNew && item.IsLocked != ShopItem.LockState.lockedVisible
        && !Deza._Instance._InventoryManager.GetShopItemInteractionDescriptionRead(item.id);

    /// <summary>Things in the shop that the player has not seen. The shark is selected, and the shop put in order for it.</summary>
    public int GetItemsNewCount(SharkType sharktype)
    {
        // The filter and TakeShark need the managers, so they are taken here rather than relying
        // on Wake having run.
        TakeManagers();
        TakeShark(sharktype);
        m_shopManager.RebuildShop(false);
        var count = 0;
        foreach (var item in m_shopManager.m_shopItems) if (ShopItemCanBePopuplated(item) && ShopItemIsNew(item)) count++;
        return count;
    }

    private void LoadNewNotifications()
    {
        foreach (var (category, count) in m_categoriesNewNotifications)
        {
            if (Templates.Make(Globe, under: m_categoriesBar[(int)category].Thing.FindBelow("AnchorNotification")) is not { } globe) return;
            globe.Get<Area>()!.Offset = Vector2.Zero;
            Write(globe.GetBelow<Label>(withInactive: true), Amounts.Of(count));
            m_newsNotifications[category] = globe;
        }
    }

    /// <summary>One item of the group has been looked at.</summary>
    public void UpdateNewNotifications(Category category)
    {
        // Groups without news have no entry, so an entry stands for at least 1. From 2 the globe
        // shows 1; from 1 the globe goes and both entries with it.
        if (!m_categoriesNewNotifications.TryGetValue(category, out var count)) return;
        var globe = m_newsNotifications.GetValueOrDefault(category).OrNone();
        m_categoriesNewNotifications[category] = --count;
        Write(globe.OrNone()?.GetBelow<Label>(withInactive: true), Amounts.Of(count));
        if (count > 0) return;
        if (globe.Alive()) globe.RemoveNow();
        m_categoriesNewNotifications.Remove(category);
        m_newsNotifications.Remove(category);
    }

    /// <summary>What lay open is no longer news when the player goes on.</summary>
    private void LeaveCategory()
    {
        // FindAll gives a separate list, so marking items as read below does not disturb the loop.
        // With no open group there is no list, and nothing happens.
        if (GetCategoryItemsList(openCategory)?.FindAll(ShopItemIsNew) is not { Count: > 0 } seen) return;
        foreach (var item in seen)
        {
            m_inventoryManager.SetShopItemInteractionDescriptionRead(item.id, true);
            // Lowers the count by one per item, so three new items take three calls.
            UpdateNewNotifications(openCategory);
        }
        m_menuMain.UpdateItemsNewCount();
    }

    /// <summary>
    /// Does not mark the item as read itself; it only brings the tile, the globe and the main
    /// menu's count into line.
    /// </summary>
    private void NoLongerNew(ShopItem item)
    {
        RefreshViewOf(item);
        UpdateNewNotifications(ShopManager.GetShopItemCategory(item));
        m_menuMain.UpdateItemsNewCount();
    }
}
