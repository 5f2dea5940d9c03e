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
    [Stored] public Image m_iconPreviousCategory = null!, m_iconNextCategory = null!;
    [Stored] public SharkTide.Engine.ScrollView m_scrollRect = null!;

    /// <summary>Stands for the whole strip while the selection is elsewhere.</summary>
    [Stored] public ButtonListener m_btnToCaptureJoypad = null!;
    [Stored] public ScrollRectPosition m_scrollRectPos = null!;

    private SharkStats m_sharkStats = null!;
    private ShopManager m_shopManager = null!;
    private InventoryManager m_inventoryManager = null!;
    private SharkType m_currentShark = SharkType.none;
    private Menu_Shark? m_currentMenuShark;
    private int m_numMissionsCompleted;

    // What is listed.
    private List<string> m_allPets = [], m_allEquips = [];
    private readonly List<ShopItem> m_petItems = [], m_equipmentItems = [], m_allItems = [];
    private readonly Dictionary<PubCategory, ZELK.Range> m_categoryRanges = [];

    // The strip.
    private readonly List<MenuEdit_ItemView> m_poolItemView = [];
    private readonly EasedScroll glide = new();
    private Area[] m_bookmarks = [];
    private PubCategory m_currentCategory;
    private float m_itemViewWidth, m_bookmarkWidth;
    private Vector3 m_oldPos;
    private StripFocus focus = null!;

    public IReadOnlyList<MenuEdit_ItemView> Views => m_poolItemView;

    private Area Content => m_scrollRect.Content!;

    protected override void Wake()
    {
        (m_sharkStats, m_shopManager, m_inventoryManager) =
            (Deza._Instance._SharkStats, Deza._Instance._ShopManager, Deza._Instance._InventoryManager);
        m_equipPanel.On = false;
        m_scrollRect.Moved += OnScrollItems_valueChanged;
        focus = new StripFocus(m_btnToCaptureJoypad, m_scrollRectPos, m_poolItemView);
        m_btnToCaptureJoypad.OnSelectCallback(OnJoypadCaptured);
    }

    protected override void Removed()
    {
        m_scrollRect.Moved -= OnScrollItems_valueChanged;
        foreach (var bookmark in m_bookmarks) if (bookmark.Alive()) bookmark.Thing.RemoveNow();
    }

    // ---- opening and closing

    public void OpenEquipPanel(SharkType sharkType, List<string> allPets, List<string> allEquips)
    {
        var row = SharksCarouselManager.Instance.OrNone();
        m_currentShark = m_sharkStats.currentShark = sharkType;
        if (row.Alive()) (row.SharkDragEnabled, m_currentMenuShark) = (false, row.GetMenuShark(sharkType));
        m_inventoryManager.SetCurrentMenuShark(sharkType);
        m_numMissionsCompleted = Deza._Instance._MissionAchievementsManager.GetTotalNumCompleteMissions();
        (m_allPets, m_allEquips, m_equipPanel.On) = (allPets, allEquips, true);
        CreateBookmarks();
        CreatPoolItemView();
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
        if (SharksCarouselManager.Instance.OrNone() is { } row) row.SharkDragEnabled = true;
        RemoveAllItems();
    }

    // ---- the list

    /// <summary>Lists all anew and begins at the start of the strip.</summary>
    public void RebuildShopItems()
    {
        RemoveAllItems();
        m_shopManager.RebuildShop(false);
        PopulateItems();
        CalculateContentWidth();
        Rewind();
    }

    private void RemoveAllItems()
    {
        m_petItems.Clear();
        m_equipmentItems.Clear();
        m_allItems.Clear();
    }

    private void PopulateItems()
    {
        if (m_poolItemView.Count == 0) return;
        AddShopItemsCategory();
        OnChangeCategory();
        CreateRanges();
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
        m_allItems.AddRange([.. m_petItems, .. m_equipmentItems]);
    }

    private void AddItemToCategoryList(ShopItem item)
    {
        if (item.freeAfterCompletedMissions > 0 && m_numMissionsCompleted >= item.freeAfterCompletedMissions)
            item.standardCurrencyPrice = item.premiumCurrencyPrice = 0;
        (ShopManager.GetShopItemCategory(item) == Category.Babies ? m_petItems : m_equipmentItems).Add(item);
    }

    private void CreateRanges()
    {
        var first = 0;
        for (PubCategory category = 0; category < PubCategory.Count; category++)
        {
            if (CountOf(category) > 0) m_categoryRanges[category] = new ZELK.Range(first, first + CountOf(category) - 1);
            first += CountOf(category);
        }
    }

    private List<ShopItem>? GetCategoryItemsList(PubCategory category) =>
        category switch { PubCategory.Pet => m_petItems, PubCategory.Equipment => m_equipmentItems, _ => null };

    private int CountOf(PubCategory category) => GetCategoryItemsList(category)?.Count ?? 0;

    // ---- keys and gamepad

    public void SetJoypadFocus(Thing? button) => focus.Capture(button);
    public void OnJoypadCaptured() => focus.Capture();

    /// <summary>A press on a tile is one on the last of its buttons.</summary>
    public void OnButton_ItemsAreaUsingJoypad(MenuEdit_ItemView view)
    {
        if (view.Thing.GetAllBelow<Button>() is [_, .., var last]) last.Click();
    }
}
