/// <summary>The strip moves: by drag, by its arrows, and behind the selection.</summary>
public abstract partial class HeadListScreen<TRecord, TView>
{
    private const float AtStart = 0.5f, ArrowSlack = 50;

    private float ViewportWidth => m_scrollRect.Get<Area>()!.Width;
    private float Scrolled => MathF.Abs(m_scrollViewContent.Offset.X);
    /// <summary>
    /// The offset at which the content's right end meets the viewport's: 1000 wide with 3000 of
    /// content gives -2000. Content that fits gives 0.
    /// </summary>
    private float EndX => MathF.Min(0, ViewportWidth - m_scrollViewContent.Width);

    private void OnScrollItems_valueChanged(ScrollView strip) => RefreshItemsScrollPosition(true);

    public void RefreshItemsScrollPosition(bool updateCategoryLeftAndRightButtons)
    {
        if (m_poolItemView.Count == 0) return;
        var at = m_scrollViewContent.Thing.LocalPosition;
        // Content that moved left frees views on the left edge, so they go ahead to higher entries
        // (1); otherwise they go back (-1).
        if (at.X != m_oldPos.X) foreach (var view in m_poolItemView) Recycle(view, at.X < m_oldPos.X ? 1 : -1);
        ShowRightArrow();
        // During a glide the category is already the target, and tracking would replace it with
        // those passed on the way.
        if (updateCategoryLeftAndRightButtons && at != m_oldPos && !autoScroll.IsRunning) TrackCategory();
        m_oldPos = at;
    }

    /// <summary>A fast glide may pass the whole pool in a frame: the view goes on until it is in reach, and is drawn once.</summary>
    private void Recycle(TView view, int way)
    {
        // A view moves by whole pool lengths, so no two views meet on one entry: with a pool of
        // 12, entry 3 is followed by 15, then 27. Place comes inside the loop because the next
        // edge test reads the new position.
        var (index, margin) = (view.m_shopItemIndex, (int)m_itemViewWidth);
        while (way > 0 ? GUIRoot.Instance.RectOutForLeft(view.itemRectTransform, margin)
            : GUIRoot.Instance.RectOutForRight(view.itemRectTransform, margin))
        {
            var next = index + way * MAX_POOL_ITEM_VIEW;
            if (next < 0 || next >= m_allItems.Count) break;
            Place(view, index = next);
        }
        if (index != view.m_shopItemIndex) Bind(view, index);
    }

    /// <summary>
    /// Hidden near the end: with columns 200 wide, it shows only while more than 150 of the content
    /// lies to the right.
    /// </summary>
    private void ShowRightArrow() => m_arrowRight.On = Scrolled + ViewportWidth < m_scrollViewContent.Width - m_itemViewWidth + ArrowSlack;

    private void TrackCategory()
    {
        // At the very start the first category counts, even if it is so short that the middle of
        // the viewport lies in a later one.
        var seen = Scrolled <= AtStart ? CalcFirstCategory() : CategoryAt(Scrolled + ViewportWidth / 2);
        if (seen == m_currentCategory) return;
        m_currentCategory = seen;
        OnChangeCategory();
    }

    private int CategoryAt(float x)
    {
        var last = m_starCateShowCount.Count - 1;
        for (var category = 0; category <= last; category++)
        {
            if (HasEntries(category) && x > LeftOf(category) && (category == last || x < LeftOf(CalcNextCategory(category)))) return category;
        }
        return m_currentCategory;
    }

    // ---- the arrows

    public void PopulateItems() { if (m_poolItemView.Count > 0) OnChangeCategory(); }

    public void OnChangeCategory()
    {
        // A category without a neighbour is returned as its own neighbour, so a different number
        // means there is somewhere to go.
        m_arrowLeft.On = CalcPrevCategory(m_currentCategory) != m_currentCategory;
        m_nextCateEnable = CalcNextCategory(m_currentCategory) != m_currentCategory;
    }

    public void OnButton_NextCategory()
    {
        if (m_nextCateEnable) GoTo(CalcNextCategory(m_currentCategory), isBackwards: false);
        else AutoScrollTo(EndX);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_arrow);
    }

    public void OnButton_PreviousCategory()
    {
        GoTo(CalcPrevCategory(m_currentCategory), isBackwards: true);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_arrow);
    }

    private void GoTo(int category, bool isBackwards)
    {
        // Set before the target is computed, since going back may move it on to an earlier
        // category; the arrows come last to show the final one.
        m_currentCategory = category;
        AutoScrollTo(CalcCategoryScrollX(category, isBackwards));
        OnChangeCategory();
    }

    /// <summary>Going back, the current category steps on until the strip really has to move back for it.</summary>
    public float CalcCategoryScrollX(int category, bool prevCategory)
    {
        // Further right means a lower x. With categories beginning at 0, 1000 and 2000 and the
        // offset at -900, going back to the second gives -1000, which would move forward, so the
        // first is taken and x is 0.
        var x = -LeftOf(category);
        if (!prevCategory || x >= m_scrollViewContent.Offset.X || CalcPrevCategory(category) == category) return x;
        return CalcCategoryScrollX(m_currentCategory = CalcPrevCategory(category), true);
    }

    /// <summary>The last categories cannot come to the left edge.</summary>
    public void AutoScrollTo(float targetX) => autoScroll.To(m_scrollViewContent, MathF.Max(targetX, EndX));

    public void UpdateAutoScroll() { if (autoScroll.Step(m_scrollRect)) RefreshItemsScrollPosition(false); }

    // ---- keys and gamepad

    public void SetJoypadFocus(Thing? button) => focus.Capture(button);
    public void OnJoypadCaptured() => focus.Capture();
}
