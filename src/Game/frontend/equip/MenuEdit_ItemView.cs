using ShopItem = ShopManager.ShopItem;

/// <summary>The tile of one item in a shop. It passes presses on to the screen that it lies on.</summary>
public sealed partial class MenuEdit_ItemView : Component
{
    /// <summary>A screen that takes the presses itself.</summary>
    public interface ShopItemButtonDelegate
    {
        void onBuy(MenuEdit_ItemView view);
        void onShowInfo(MenuEdit_ItemView view);
    }

    public const string Template = "UIPrefabs/Nested/Nested_edit_item_scroll";

    [Stored] public Label m_itemName = null!, m_descriptionLabel = null!, m_equipedLabel = null!;
    [Stored] public Image m_itemIcon = null!;
    [Stored] public Thing m_description = null!, m_newTag = null!;

    /// <summary>Shown on what is worn or switched on.</summary>
    [Stored] public Thing m_inUseMark = null!;

    /// <summary>The short equip button leaves room for one of the last two.</summary>
    [Stored] public Thing m_buttonEquip = null!, m_buttonEquipShort = null!, m_buttonEditSkin = null!, m_buttonUpgrade = null!;
    [Stored] public Label m_buttonEquipLabel = null!, m_buttonEquipShortLabel = null!;

    /// <summary>The grey one is for those who carry as many as they can.</summary>
    [Stored] public Thing m_buttonBuy = null!, m_costGems = null!, m_costGold = null!;
    [Stored] public Thing m_buttonBuyGray = null!, m_costGemsGrey = null!, m_costGoldGrey = null!;
    [Stored] public Label m_freeLabel = null!, m_coinsAmount = null!, m_gemsAmount = null!;
    [Stored] public Label m_freeLabelGrey = null!, m_coinsAmountGrey = null!, m_gemsAmountGrey = null!;

    [Stored] public Button m_btnUsedByJoypad = null!;
    [Stored] public Colour m_equipColor = Colour.White, m_unequipColor = Colour.White, m_lockedColor = new(1, 0, 0);

    public ShopItem? m_shopItem;
    public Inventory.Item? m_item;
    public int m_shopItemIndex;
    public Area m_itemRectTransform = null!;

    // The screen that it lies on is one of these.
    public UIMenu_Main_SharkEquip? m_menuSharkEquip;
    public QZM.QZMMI_SP_SharkEquip? m_SP_SharkEquip;
    public ShopItemButtonDelegate? shopItemButtonDelegate;

    private bool m_needReset;
    private int m_itemsAmount;

    /// <summary>It was shown as new when it was last filled.</summary>
    public bool WasNew { get; set; }

    protected override void Wake()
    {
        m_itemRectTransform = Get<Area>()!;
        Localization.LocalizationChanged += OnLocalise;
    }

    protected override void Removed() => Localization.LocalizationChanged -= OnLocalise;

    private void OnLocalise(Localization language) => UpdateButton(null);

    /// <summary>What stands before each group of such tiles.</summary>
    public static Area[] Bookmarks(Thing strip, int count, Func<int, Sprite?> icon)
    {
        var bookmarks = new Area[count];
        for (var i = 0; i < count; i++)
        {
            bookmarks[i] = Templates.Make("UIPrefabs/Nested/Nested_edit_bookmark_category", under: strip)!.Get<Area>()!;
            bookmarks[i].Thing.FindBelow("IcCategory")!.Get<Image>()!.Sprite = icon(i);
        }
        return bookmarks;
    }

    // ---- presses

    public void OnButton_Buy()
    {
        if (m_shopItem is not { } item) return;
        if (m_itemsAmount >= item.MaxCarryable && item.id != UIMenu_Main_SharkEquip.ExchangeBox)
            PopupManager.Instance.ShowNotification(Localization.Get("FE_POPUP_STOREITEM_MAX"), null);
        else if (shopItemButtonDelegate != null) shopItemButtonDelegate.onBuy(this);
        else Offer();
    }

    /// <summary>The window that sells an item also tells of it.</summary>
    public void OnButton_ShowInfo()
    {
        if (shopItemButtonDelegate != null) shopItemButtonDelegate.onShowInfo(this);
        else Offer();
    }

    private void Offer()
    {
        if (m_SP_SharkEquip.Alive()) m_SP_SharkEquip.OnButton_Buy(this);
        else if (m_menuSharkEquip.Alive()) m_menuSharkEquip.OnButton_Buy(this);
    }

    public void OnButton_Equip()
    {
        if (m_SP_SharkEquip.Alive()) m_SP_SharkEquip.OnButton_Equip(this);
        else if (m_menuSharkEquip.Alive()) m_menuSharkEquip.OnButton_Equip(this);
    }

    public void OnButton_Edit()
    {
        if (!m_SP_SharkEquip.Alive() && m_menuSharkEquip.Alive()) m_menuSharkEquip.OnButton_EditSkinColors(this);
    }

    public void OnButton_Upgrade()
    {
        if (m_SP_SharkEquip.Alive()) m_SP_SharkEquip.OnButton_Upgrade(this);
        else if (m_menuSharkEquip.Alive()) m_menuSharkEquip.OnButton_Upgrade(this);
    }

    public void OnButton_ItemsAreaUsingJoypad()
    {
        if (shopItemButtonDelegate != null) shopItemButtonDelegate.onShowInfo(this);
        else if (m_SP_SharkEquip.Alive()) m_SP_SharkEquip.OnButton_ItemsAreaUsingJoypad(this);
        else if (m_menuSharkEquip.Alive()) m_menuSharkEquip.OnButton_ItemsAreaUsingJoypad(this);
    }
}
