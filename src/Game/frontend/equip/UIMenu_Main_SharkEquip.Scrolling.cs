/// <summary>The strip moves, and the tiles that leave it on one side come in on the other.</summary>
public partial class UIMenu_Main_SharkEquip
{
    /// <summary>A glide covers one of so many parts of what is left in every frame.</summary>
    private const float GlideParts = 3, LeastFirstStep = 10, LeastStep = 3, MostSecondsOfGlide = 1.5f, AtStart = 0.5f;

    private float ViewportWidth => m_scrollRect.Get<Area>()!.Width;
    private float EndX => MathF.Min(0, ViewportWidth - Content.Width);

    protected override void Frame()
    {
        if (!m_equipPanel.On) return;
        m_categorySelected.Offset = m_categorySelected.Offset with { X = m_categoriesBar[(int)m_currentCategory].Offset.X };
        UpdateAutoScroll();
        // The chosen tile would hold a glide back.
        m_scrollRectPos.On = !mAutoScroll_running;
        UpdateCategoriesJoypad();
    }

    /// <summary>Following the selection moves the strip without telling anybody.</summary>
    protected override void AfterFrame() { if (m_equipPanel.On && Content.Thing.LocalPosition != m_oldPos) RefreshItemsScrollPosition(true); }

    private void OnScrollItems_valueChanged(ScrollView strip) => RefreshItemsScrollPosition(true);

    private void Rewind()
    {
        (Content.Offset, m_scrollRect.Velocity, mAutoScroll_running, focusAfterGlide) = (Vector2.Zero, Vector2.Zero, false, null);
        (m_oldPos, m_currentCategory) = (Content.Thing.LocalPosition, CalcFirstCategory());
        // Nobody has gone on: what a purchase has just brought here is still news.
        openCategory = Category.Unassigned;
        OnChangeCategory();
    }

    // ---- gliding

    public void AutoScrollTo(float targetX)
    {
        // The last groups cannot come to the left edge.
        targetX = Math.Clamp(targetX, EndX, 0);
        if (MathF.Abs((targetX - Content.Offset.X) / GlideParts) <= LeastFirstStep) return;
        (mAutoScroll_targetX, mAutoScroll_running, mAutoScroll_Timer) = (targetX, true, 0);
    }

    private void UpdateAutoScroll()
    {
        if (!mAutoScroll_running) return;
        var at = Content.Offset;
        if (at.X != mAutoScroll_targetX)
        {
            var step = (mAutoScroll_targetX - at.X) / GlideParts;
            mAutoScroll_running = MathF.Abs(step) >= LeastStep && mAutoScroll_Timer <= MostSecondsOfGlide;
            (Content.Offset, m_scrollRect.Velocity) = (at with { X = mAutoScroll_running ? at.X + step : mAutoScroll_targetX }, Vector2.Zero);
            RefreshItemsScrollPosition(false);
            if (!mAutoScroll_running) FocusAfterGlide();
        }
        mAutoScroll_Timer += Clock.Delta;
    }

    public void scrollToShopItem(string shopItemID) => StartRoutine(doScrollToShopItem(shopItemID));

    /// <summary>Or to the first of the babies, when a contest asks for any of them.</summary>
    public IEnumerator doScrollToShopItem(string shopItemID)
    {
        yield return Wait.EndOfFrame;
        var isAnyBaby = shopItemID == ZELK.LiveEvents.LiveEvent.AnyBaby;
        if (m_allItems.Find(listed => isAnyBaby ? m_babyItems.Contains(listed) : listed.id == shopItemID) is not { } item) yield break;
        var category = ShopManager.GetShopItemCategory(item);
        AutoScrollTo(CalcCategoryScrollX(category) - m_itemViewWidth * GetCategoryItemsList(category)!.IndexOf(item));
        (m_currentCategory, focusAfterGlide) = (category, item);
        OnChangeCategory();
    }

    // ---- tiles change sides

    public void RefreshItemsScrollPosition(bool updateCategoryLeftAndRightButtons)
    {
        var at = Content.Thing.LocalPosition;
        if (at.X != m_oldPos.X) foreach (var view in m_poolItemView) Recycle(view, at.X < m_oldPos.X ? 1 : -1);
        m_arrowRight.On = MathF.Abs(Content.Offset.X) + ViewportWidth < Content.Width - m_itemViewWidth;
        if (updateCategoryLeftAndRightButtons && at != m_oldPos && !mAutoScroll_running) TrackCategory();
        m_oldPos = at;
    }

    /// <summary>A fast glide passes more than ten items in a frame: the tile goes on until it is in reach, and is filled once.</summary>
    private void Recycle(MenuEdit_ItemView view, int way)
    {
        if (!view.Thing.On) return;
        var (index, margin) = (view.m_shopItemIndex, (int)m_itemViewWidth);
        while (way > 0 ? GUIRoot.Instance.RectOutForLeft(view.m_itemRectTransform, margin)
            : GUIRoot.Instance.RectOutForRight(view.m_itemRectTransform, margin))
        {
            var next = index + way * MAX_POOL_ITEM_VIEW;
            if (next < 0 || next >= m_allItems.Count) break;
            Place(view, index = next);
        }
        if (index != view.m_shopItemIndex) Bind(view, index);
    }

    // ---- groups

    private void TrackCategory()
    {
        var scrolled = MathF.Abs(Content.Offset.X);
        var seen = scrolled <= AtStart ? CalcFirstCategory() : CategoryAt(scrolled + ViewportWidth / 2);
        if (seen == m_currentCategory) return;
        m_currentCategory = seen;
        OnChangeCategory();
    }

    private Category CategoryAt(float x)
    {
        for (Category category = 0; category < Category.Count; category++)
        {
            if (CountOf(category) == 0 || m_bookmarks[(int)category].Offset.X >= x) continue;
            var next = CalcNextCategory(category);
            if (next == category || x < m_bookmarks[(int)next].Offset.X) return category;
        }
        return m_currentCategory;
    }

    public void OnChangeCategory()
    {
        if (openCategory != m_currentCategory) LeaveCategory();
        openCategory = m_currentCategory;
        var (before, next) = (CalcPrevCategory(m_currentCategory), CalcNextCategory(m_currentCategory));
        (m_arrowLeft.On, m_iconPreviousCategory.Sprite) = (before != m_currentCategory, Atlas.GetBookmarkCategoryIcon(before));
        (m_iconNextCategory.On, m_iconNextCategory.Sprite) = (next != m_currentCategory, Atlas.GetBookmarkCategoryIcon(next));
        (m_iconSameCategory.On, m_iconSameCategory.Sprite) = (next == m_currentCategory, m_iconNextCategory.Sprite);
    }

    public void OnButton_CategoryBar(int category)
    {
        m_currentCategory = (Category)category;
        AutoScrollTo(CalcCategoryScrollX(m_currentCategory));
        OnChangeCategory();
    }

    public void OnButton_NextCategory()
    {
        if (m_iconNextCategory.On) OnButton_CategoryBar((int)CalcNextCategory(m_currentCategory));
        else AutoScrollTo(EndX);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_arrow);
    }

    public void OnButton_PreviousCategory()
    {
        OnButton_CategoryBar((int)CalcPrevCategory(m_currentCategory));
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_arrow);
    }
}
