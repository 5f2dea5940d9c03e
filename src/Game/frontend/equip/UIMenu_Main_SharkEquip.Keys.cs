/// <summary>Keys and gamepad, on the strip and on the bar of groups.</summary>
public partial class UIMenu_Main_SharkEquip
{
    /// <summary>From here on a stick points to a side.</summary>
    private const float HalfWay = 0.5f;

    private bool IsOnTile => Interface.Selected.OrNone() is { } selected && selected.Parent == m_scrollViewContent;

    public void SetJoypadFocus(Thing? button) => focus.Capture(button);

    /// <summary>Keys and gamepad begin at what the shark wears, or else at the first thing to wear: not at codes and what costs money.</summary>
    private MenuEdit_ItemView? FirstView()
    {
        var first = m_allItems.FindIndex(item => m_inventoryManager.IsEquipped(m_currentShark, item.id));
        if (first < 0) first = m_allItems.FindIndex(static item => item.id != ExchangeBox && !shopItemPIDs.ContainsKey(item.id));
        // The groups before it have not been looked at.
        openCategory = Category.Unassigned;
        return first < 0 ? null : strip.Reach(first);
    }

    public void OnJoypadCaptured()
    {
        focus.Capture();
        // A further press on the bar's last group has led to the end of the strip, where its first item has no tile.
        if (beginsAt != null && !ViewOf(beginsAt).Alive()) scrollToShopItem(beginsAt.id);
        beginsAt = null;
    }

    /// <summary>A press on a tile is one on the last of its buttons.</summary>
    public void OnButton_ItemsAreaUsingJoypad(MenuEdit_ItemView view)
    {
        if (view.Thing.GetAllBelow<Button>() is [_, .., var last]) last.Click();
    }

    public void UpdateCategoriesJoypad()
    {
        if (!PlaysWithButtons || Interface.Selected != m_categoriesArea.Thing) return;
        var before = heldWay;
        var way = Input.AxisNow("Horizontal") + (Input.IsHeld("DPadRight") ? 1 : 0) - (Input.IsHeld("DPadLeft") ? 1 : 0);
        heldWay = MathF.Abs(way) < HalfWay ? 0 : MathF.Sign(way);
        if (heldWay == 0 || heldWay == before) return;
        if (heldWay < 0) OnButton_PreviousCategory(); else OnButton_NextCategory();
        SetFirstItemCategorySelected();
    }

    public void SetFirstItemCategorySelected()
    {
        focusAfterGlide = beginsAt = GetCategoryItemsList(CurrentCategory) is [var first, ..] ? first : null;
        if (ViewOf(focusAfterGlide) is { } view) focus.mLastButtonSelectedByJoypad = view.Thing;
    }

    /// <summary>Enter on the bar leads into the group that it shows.</summary>
    public void OnButton_BarUsingKeys() { if (Interface.IsByKeys) Interface.Go(Vector2.UnitY); }

    private void FocusAfterGlide()
    {
        var view = ViewOf(focusAfterGlide);
        focusAfterGlide = null;
        if (!view.Alive()) return;
        if (IsOnTile) SetJoypadFocus(view.Thing);
        else focus.mLastButtonSelectedByJoypad = view.Thing;
    }
}
