/// <summary>What the strip is asked and told.</summary>
public abstract partial class HeadListScreen<TRecord, TView>
{
    /// <summary>
    /// The entries and the strip's categories are emptied together, as the strip refers to entries
    /// by their place in this list.
    /// </summary>
    protected void ClearList()
    {
        m_allItems.Clear();
        strip.Clear(m_numberOfLine, TopRowY);
    }

    /// <summary>Appends entries that begin in a column of their own. There may be none.</summary>
    protected void AddCategory(IEnumerable<TRecord> entries)
    {
        // The difference in length gives the count, so the sequence is run through only once. An
        // empty one still reports 0, which keeps the numbers of later categories in step.
        var before = m_allItems.Count;
        m_allItems.AddRange(entries);
        strip.AddCategory(m_allItems.Count - before);
    }

    /// <summary>
    /// Handed to the strip in Wake as its way to give a tile an entry. Init comes last because it
    /// draws from the record and from what Introduce has told the view.
    /// </summary>
    private void Fill(TView view, int index)
    {
        (view.m_ItemConfig, view.m_shopItemIndex) = (m_allItems[index], index);
        Introduce(view);
        view.Init();
    }

    /// <summary>
    /// Needs the finished list: with a limit of 12 and 5 entries, 5 tiles are asked for.
    /// </summary>
    public void CreatPoolItemView() => strip.HaveTiles(Math.Min(MAX_POOL_ITEM_VIEW, m_needShowItemNum), "UIPrefabs/Nested/" + ItemTemplate);
    public void CalculateContentWidth() => strip.Lay();
    public void RefreshItemsScrollPosition(bool updateCategoryLeftAndRightButtons) => strip.Follow(updateCategoryLeftAndRightButtons);
    public void AutoScrollTo(float targetX) => strip.GlideTo(targetX);
    public void UpdateAutoScroll() => strip.Frame();
    public void PopulateItems() => OnChangeCategory();
    public void OnChangeCategory() => strip.ShowArrows();
    public void OnButton_NextCategory() => strip.GoOn();
    public void OnButton_PreviousCategory() => strip.GoBack(leavesSight: true);

    public int CalcFirstCategory() => strip.First;
    public int CalcNextCategory(int category) => strip.Next(category);
    public int CalcPrevCategory(int category) => strip.Previous(category);
    /// <summary>
    /// Going back, the strip first picks the category through OutOfSight, and only then is its x
    /// taken.
    /// </summary>
    public float CalcCategoryScrollX(int category, bool prevCategory) => strip.XOf(prevCategory ? strip.OutOfSight(category) : category);
    public int GetBookmarksCountToIndex(int index) => strip.BookmarksUpTo(index);
    public int GetBookmarksPrevCateNum(int index) => strip.BeginningOf(index).Entry;
    public int GetBookmarksPrevCateAllWith(int index) => strip.BeginningOf(index).Column;

    public void SetJoypadFocus(Thing? button) => focus.Capture(button);
    public void OnJoypadCaptured() => focus.Capture();
}
