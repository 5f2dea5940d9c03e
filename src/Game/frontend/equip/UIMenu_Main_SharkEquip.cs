using ShopItem = ShopManager.ShopItem;

/// <summary>The shop below the shark: one strip of all items in ten groups, on which the player buys, puts on and takes off.</summary>
public partial class UIMenu_Main_SharkEquip : UIMenu
{
    /// <summary>However many items there are, so many tiles wander along the strip.</summary>
    public const int MAX_POOL_ITEM_VIEW = 10;

    /// <summary>Items that the store sells for money, with their products.</summary>
    public static readonly IReadOnlyDictionary<string, string> shopItemPIDs = new Dictionary<string, string>
    {
        ["GIFT_BOX_10"] = "com.zelk.BrinefangOrigins.expand9",
        ["GIFT_BOX_15"] = "com.zelk.BrinefangOrigins.expand3",
        ["GIFT_BOX_20"] = "com.zelk.BrinefangOrigins.expand4",
        ["GIFT_BOX_30"] = "com.zelk.BrinefangOrigins.expand10",
    };

    /// <summary>What has been told once, and is not told again while the game runs.</summary>
    private static List<string> mCrossPromoItemsViewed = [], withoutCategory = [];

    // ---- the template's parts
    [Stored] public UIMenu_Main m_menuMain = null!;
    [Stored] public Thing m_equipPanel = null!, m_removeAllButton = null!, m_arrowLeft = null!, m_arrowRight = null!;
    [Stored] public Image m_iconPreviousCategory = null!, m_iconNextCategory = null!;

    /// <summary>After the last group the arrow leads to the rest of it.</summary>
    [Stored] public Image m_iconSameCategory = null!;
    [Stored] public Area m_equipPanelTransform = null!, m_categoriesArea = null!, m_categorySelected = null!;
    [Stored] public Thing m_scrollViewContent = null!;
    [Stored] public ScrollView m_scrollRect = null!;
    [Stored] public Area[] m_categoriesBar = [];
    [Stored] public bool m_CategoriesBarEnabled = true;
    [Stored] public ColorGrid m_colorGrid = null!;
    [Stored] public Thing m_palettePanel = null!, m_buyEditableSkinButton = null!;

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
    private readonly List<ShopItem> m_packItems = [], m_skinItems = [], m_babyItems = [], m_hatItems = [], m_faceItems = [],
        m_neckItems = [], m_finItems = [], m_bodyItems = [], m_bellyItems = [], m_miscItems = [], m_allItems = [];
    private readonly Dictionary<Category, int> m_categoriesNewNotifications = [];
    private readonly Dictionary<Category, Thing> m_newsNotifications = [];

    // The strip.
    private TileStrip<MenuEdit_ItemView> strip = null!;
    private StripFocus focus = null!;
    private Category openCategory = Category.Unassigned;

    /// <summary>Where keys and gamepad go on when the strip has glided there; its tile may not exist before.</summary>
    private ShopItem? focusAfterGlide;

    /// <summary>The first item of the group that keys have chosen on the bar, until they go up to the strip.</summary>
    private ShopItem? beginsAt;

    /// <summary>A pad that is held to one side moves on by one group, not by one in every frame.</summary>
    private int heldWay;

    // The palette.
    private bool m_isBuying, m_isEditingColors;
    private MenuEdit_ItemView? m_itemToBuy;
    private string m_currentSkinId = "";

    public bool IsEditingColours => m_isEditingColors;
    public IReadOnlyList<ShopItem> Items => m_allItems;
    public IReadOnlyList<MenuEdit_ItemView> Views => strip.Tiles;
    public Category CurrentCategory => (Category)strip.Category;

    protected override void Wake()
    {
        TakeManagers();
        m_equipPanel.On = m_palettePanel.On = false;
        strip = new(m_scrollRect, m_arrowLeft, m_arrowRight, Fill) { LastTileSlack = 0, CategoryChanged = OnChangeCategory };
        focus = new StripFocus(m_btnToCaptureJoypad, m_scrollRectPos, strip.Tiles,
            () => m_menuMain.mButtonFocusForJoystick = m_btnToCaptureJoypad.Thing);
        m_btnToCaptureJoypad.OnSelectCallback(OnJoypadCaptured);
        if (m_CategoriesBarEnabled) return;
        m_categoriesArea.Thing.On = false;
        m_equipPanelTransform.Offset -= new Vector2(0, m_categoriesArea.Height);
    }

    private void TakeManagers()
    {
        m_sharkStats = Deza._Instance._SharkStats;
        m_shopManager = Deza._Instance._ShopManager;
        m_inventoryManager = Deza._Instance._InventoryManager;
    }

    // ---- opening and closing

    public void OpenEquipPanel(SharkType sharkType)
    {
        TakeShark(sharkType);
        if (SharksCarouselManager.Instance is { } row) row.SharkDragEnabled = false;
        m_inventoryManager.SetCurrentMenuShark(sharkType);
        m_numMissionsCompleted = Deza._Instance._MissionAchievementsManager.GetTotalNumCompleteMissions();
        m_equipPanel.On = true;
        if (strip.Bookmarks.Length == 0)
        {
            strip.Bookmarks = MenuEdit_ItemView.Bookmarks(m_scrollViewContent, m_categoriesBar.Length,
                static i => Atlas.GetBookmarkCategoryIcon((Category)i));
        }
        strip.HaveTiles(MAX_POOL_ITEM_VIEW, MenuEdit_ItemView.Template, "ItemView_");
        RebuildShopItems();
        RefreshRemoveAllButton();
        SetJoypadFocus(PlaysWithButtons ? FirstView()?.Thing : null);
        ZELKAnalytics.ReportItemsShopEntry(sharkType, [.. m_allItems.FindAll(static i => !i.IsPurchased).ConvertAll(static i => i.id)]);
        StartRoutine(PrepareBabies());
    }

    /// <summary>A tile reads an item's effect from its template. Those of babies are dear to build: one a frame, not ten in a glide.</summary>
    private IEnumerator PrepareBabies()
    {
        foreach (var baby in m_allItems.FindAll(static item => item.itemtype is ItemType.BabyShark or ItemType.SecondaryBabyShark))
        {
            yield return null;
            ShopManager.GetGameplayEffectsForShopItem(baby);
        }
    }

    private void TakeShark(SharkType shark)
    {
        m_currentShark = m_sharkStats.currentShark = shark;
        m_currentMenuShark = SharksCarouselManager.Instance?.GetMenuShark(shark);
    }

    public void CloseEquipPanel()
    {
        CloseEditColorsPanel();
        LeaveCategory();
        openCategory = Category.Unassigned;
        m_equipPanel.On = false;
        if (SharksCarouselManager.Instance is { } row) row.SharkDragEnabled = true;
        RemoveAllItems();
        // What he has seen is no news in the next game either.
        Deza.SaveGame();
    }

    public void OnButton_CloseEquipPanel()
    {
        m_menuMain.SetSubMenuPanel(UIMenu_Main.ESubPanel.SharkNavigator);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_close);
    }

    /// <summary>Lists all anew and begins at the start of the strip.</summary>
    public void RebuildShopItems()
    {
        List([]);
        strip.Rewind();
    }

    /// <summary>
    /// After a purchase, which may have opened further things. All that the player sees stays where it is until the shop is opened again: else
    /// his pointer would lie on something else to buy.
    /// </summary>
    public void RenewShopItems()
    {
        List([.. m_allItems]);
        strip.Renew();
    }

    private void List(List<ShopItem> seen)
    {
        RemoveAllItems();
        m_shopManager.RebuildShop(false);
        PopulateItems(seen);
        PrepareStrip();
    }

    public void RefreshRemoveAllButton() => m_removeAllButton.On = m_inventoryManager.GetEquippedItems(m_currentShark).Length > 0;

    /// <summary>Tells whether the press was used, to leave the palette.</summary>
    public bool OnBackBucttonPressed()
    {
        if (!m_isEditingColors) return false;
        OnButton_CancelEditedColors();
        return true;
    }

    public override void OnMenuClosed() => OnButton_CancelEditedColors();
}
