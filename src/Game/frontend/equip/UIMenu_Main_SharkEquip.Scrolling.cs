using ShopItem = ShopManager.ShopItem;

/// <summary>The strip of items, and the bar and the arrows that lead from group to group.</summary>
public partial class UIMenu_Main_SharkEquip
{
    protected override void Frame()
    {
        if (!m_equipPanel.On) return;
        m_categorySelected.Offset = m_categorySelected.Offset with { X = m_categoriesBar[strip.Category].Offset.X };
        if (strip.Frame()) FocusAfterGlide();
        // The chosen tile would hold a glide back.
        m_scrollRectPos.On = !strip.IsGliding;
        UpdateCategoriesJoypad();
    }

    protected override void AfterFrame() { if (m_equipPanel.On) strip.AfterFrame(); }

    private void PrepareStrip()
    {
        // Nobody has gone on: what a purchase has just brought here is still news.
        (openCategory, focusAfterGlide) = (Category.Unassigned, null);
        for (Category category = 0; category < Category.Count; category++) m_categoriesBar[(int)category].Thing.On = CountOf(category) > 0;
        // A short list leaves some tiles without an item.
        foreach (var view in strip.Tiles) view.m_shopItem = null;
    }

    private void Fill(MenuEdit_ItemView view, int index)
    {
        view.m_menuSharkEquip = this;
        view.m_shopItem = m_allItems[index];
        view.m_shopItemIndex = index;
        view.UpdateButton(null);
    }

    /// <summary>The tile that shows this item at the moment, if any does.</summary>
    public MenuEdit_ItemView? ViewOf(ShopItem? item) => item == null ? null : strip.Tiles.Find(view => view.m_shopItem == item);

    private void RefreshViewOf(ShopItem item) => ViewOf(item)?.UpdateButton(null);

    /// <summary>Refreshes all tiles.</summary>
    public bool UpdateItemsBar(ShopItem? setFocusOnthisItem)
    {
        var hasFocus = false;
        foreach (var view in strip.Tiles) hasFocus |= view.UpdateButton(setFocusOnthisItem);
        return hasFocus;
    }

    public void scrollToShopItem(string shopItemID) => StartRoutine(doScrollToShopItem(shopItemID));

    /// <summary>Or to the first of the babies, when a contest asks for any of them.</summary>
    public IEnumerator doScrollToShopItem(string shopItemID)
    {
        yield return Wait.EndOfFrame;
        var isAnyBaby = shopItemID == ZELK.LiveEvents.LiveEvent.AnyBaby;
        if (m_allItems.Find(listed => isAnyBaby ? m_babyItems.Contains(listed) : listed.id == shopItemID) is not { } item) yield break;
        var category = ShopManager.GetShopItemCategory(item);
        focusAfterGlide = item;
        strip.GoTo((int)category, GetCategoryItemsList(category)!.IndexOf(item));
    }

    // ---- groups

    public void OnChangeCategory()
    {
        if (openCategory != CurrentCategory) LeaveCategory();
        openCategory = CurrentCategory;
        var next = CalcNextCategory(CurrentCategory);
        m_iconPreviousCategory.Sprite = Atlas.GetBookmarkCategoryIcon(CalcPrevCategory(CurrentCategory));
        (m_iconNextCategory.On, m_iconNextCategory.Sprite) = (next != CurrentCategory, Atlas.GetBookmarkCategoryIcon(next));
        (m_iconSameCategory.On, m_iconSameCategory.Sprite) = (next == CurrentCategory, m_iconNextCategory.Sprite);
    }

    public void OnButton_CategoryBar(int category) => strip.GoTo(category);
    public void OnButton_NextCategory() => strip.GoOn();
    public void OnButton_PreviousCategory() => strip.GoBack();

    public void AutoScrollTo(float targetX) => strip.GlideTo(targetX);
    public void RefreshItemsScrollPosition(bool updateCategoryLeftAndRightButtons) => strip.Follow(updateCategoryLeftAndRightButtons);
    public int GetBookmarksCountToIndex(int index) => strip.BookmarksUpTo(index);
    public float CalcCategoryScrollX(Category category) => strip.XOf((int)category);
    public Category CalcFirstCategory() => (Category)strip.First;
    public Category CalcLastCategory() => (Category)strip.Last;
    public Category CalcNextCategory(Category category) => (Category)strip.Next((int)category);
    public Category CalcPrevCategory(Category category) => (Category)strip.Previous((int)category);
}
