using ShopItem = ShopManager.ShopItem;

namespace QZM;

/// <summary>The shelf on which the pets and the equipment of one task of the pub are bought and put on.</summary>
public sealed partial class QZMMI_SP_SharkEquip : UIJoystickLayer
{
    public enum PubCategory { Unassigned = -1, Pet, Equipment, Count }

    /// <summary>However many items there are, no more tiles than these wander along the strip.</summary>
    public const int MAX_POOL_ITEM_VIEW = 10;

    [Stored] public Sprite[] m_categorySprites = [];
    [Stored] public Thing m_equipPanel = null!, m_arrowLeft = null!, m_arrowRight = null!, m_scrollViewContent = null!;
    [Stored] public Image m_iconPreviousCategory = null!, m_iconNextCategory = null!, m_iconSameCategory = null!;
    [Stored] public SharkTide.Engine.ScrollView m_scrollRect = null!;

    /// <summary>Stands for the whole strip while the selection is elsewhere.</summary>
    [Stored] public ButtonListener m_btnToCaptureJoypad = null!;
    [Stored] public ScrollRectPosition m_scrollRectPos = null!;

    private SharkStats m_sharkStats = null!;
    private ShopManager m_shopManager = null!;
    private InventoryManager m_inventoryManager = null!;
    private SharkType m_currentShark = SharkType.none;

    /// <summary>The shark of the main menu, which comes back there.</summary>
    private SharkType sharkOfMenu;
    private Menu_Shark? m_currentMenuShark;
    private int m_numMissionsCompleted;

    // What is listed.
    private List<string> m_allPets = [], m_allEquips = [];
    private readonly List<ShopItem> m_petItems = [], m_equipmentItems = [], m_allItems = [];

    private TileStrip<MenuEdit_ItemView> strip = null!;
    private StripFocus focus = null!;

    public IReadOnlyList<MenuEdit_ItemView> Views => strip.Tiles;

    protected override void Wake()
    {
        m_sharkStats = Deza._Instance._SharkStats;
        m_shopManager = Deza._Instance._ShopManager;
        m_inventoryManager = Deza._Instance._InventoryManager;
        m_equipPanel.On = false;
        strip = new(m_scrollRect, m_arrowLeft, m_arrowRight, Fill) { CategoryChanged = OnChangeCategory };
        focus = new StripFocus(m_btnToCaptureJoypad, m_scrollRectPos, strip.Tiles);
        m_btnToCaptureJoypad.OnSelectCallback(OnJoypadCaptured);
    }

    protected override void Frame() => strip.Frame();
    protected override void AfterFrame() { if (m_equipPanel.On) strip.AfterFrame(); }

    // ---- opening and closing

    public void OpenEquipPanel(SharkType sharkType, List<string> allPets, List<string> allEquips)
    {
        var row = SharksCarouselManager.Instance;
        sharkOfMenu = m_sharkStats.currentShark;
        m_currentShark = m_sharkStats.currentShark = sharkType;
        if (row.Alive()) (row.SharkDragEnabled, m_currentMenuShark) = (false, row.GetMenuShark(sharkType));
        m_inventoryManager.SetCurrentMenuShark(sharkType);
        m_numMissionsCompleted = Deza._Instance._MissionAchievementsManager.GetTotalNumCompleteMissions();
        m_allPets = allPets;
        m_allEquips = allEquips;
        m_equipPanel.On = true;
        if (strip.Bookmarks.Length == 0)
            strip.Bookmarks = MenuEdit_ItemView.Bookmarks(m_scrollViewContent, (int)PubCategory.Count, i => m_categorySprites[i]);
        strip.HaveTiles(Math.Min(MAX_POOL_ITEM_VIEW, allPets.Count + allEquips.Count), MenuEdit_ItemView.Template, "ItemView_");
        RebuildShopItems();
        SetJoypadFocus(null);
        ZELKAnalytics.ReportItemsShopEntry(sharkType,
            [.. m_allItems.FindAll(static i => !i.IsPurchased).ConvertAll(static i => i.id)]);
    }

    /// <summary>Only tells of the press; the pub closes the panel.</summary>
    public void OnButton_CloseEquipPanel() => ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_close);

    public void CloseEquipPanel()
    {
        m_equipPanel.On = false;
        m_sharkStats.currentShark = sharkOfMenu;
        if (SharksCarouselManager.Instance is { } row) row.SharkDragEnabled = true;
        RemoveAllItems();
        // What he has looked at here is no news in the shop.
        Deza.SaveGame();
    }

    // ---- the list

    /// <summary>Lists all anew and begins at the start of the strip.</summary>
    public void RebuildShopItems()
    {
        List();
        strip.Rewind();
    }

    /// <summary>After a purchase: nothing moves under the player's pointer.</summary>
    private void RenewShopItems()
    {
        List();
        strip.Renew();
    }

    private void List()
    {
        RemoveAllItems();
        m_shopManager.RebuildShop(false);
        AddShopItemsCategory();
        // A task may name less than there are tiles for.
        foreach (var view in strip.Tiles) view.m_shopItem = null;
    }

    private void Fill(MenuEdit_ItemView view, int index)
    {
        view.m_SP_SharkEquip = this;
        view.m_shopItem = m_allItems[index];
        view.m_shopItemIndex = index;
        view.UpdateButton(null);
    }

    private void RemoveAllItems()
    {
        m_petItems.Clear();
        m_equipmentItems.Clear();
        m_allItems.Clear();
        strip.Clear();
    }

    private void AddShopItemsCategory()
    {
        RemoveAllItems();
        foreach (var id in (string[])[.. m_allPets, .. m_allEquips])
        {
            // A task without pets lists one empty id.
            if (id == "") continue;
            if (m_shopManager.GetItemFromName(id) is { } item) AddItemToCategoryList(item);
            else ZELK.ZELKLogger.LogError("ShopItem is null: " + id);
        }
        foreach (var category in (List<ShopItem>[])[m_petItems, m_equipmentItems])
        {
            m_allItems.AddRange(category);
            strip.AddCategory(category.Count);
        }
    }

    private void AddItemToCategoryList(ShopItem item)
    {
        if (item.freeAfterCompletedMissions > 0 && m_numMissionsCompleted >= item.freeAfterCompletedMissions)
            item.standardCurrencyPrice = item.premiumCurrencyPrice = 0;
        (ShopManager.GetShopItemCategory(item) == Category.Babies ? m_petItems : m_equipmentItems).Add(item);
    }

    // ---- the strip

    private void OnChangeCategory()
    {
        m_iconNextCategory.On = strip.Next(strip.Category) != strip.Category;
        // From the last category the arrow leads on to its end.
        (m_iconSameCategory.On, m_iconSameCategory.Sprite) = (!m_iconNextCategory.On, m_categorySprites[strip.Category]);
    }

    public void OnButton_CategoryBar(PubCategory category) => strip.GoTo((int)category);
    public void OnButton_NextCategory() => strip.GoOn();
    public void OnButton_PreviousCategory() => strip.GoBack();

    // ---- keys and gamepad

    public void SetJoypadFocus(Thing? button) => focus.Capture(button);
    public void OnJoypadCaptured() => focus.Capture();

    /// <summary>A press on a tile is one on the last of its buttons.</summary>
    public void OnButton_ItemsAreaUsingJoypad(MenuEdit_ItemView view)
    {
        if (view.Thing.GetAllBelow<Button>() is [_, .., var last]) last.Click();
    }
}
