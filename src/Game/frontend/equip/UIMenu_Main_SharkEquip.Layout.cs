/*
 * Lays out the strip and answers questions about positions on it. CreateBookmarks and
 * CreatPoolItemView make the parts once, and CalculateContentWidth needs both, since it measures
 * and places them. A fixed pool of tiles serves a list that may be longer: Bind gives a tile its
 * item, and Place works out its position from the index. Groups without items take no space, and
 * the sums and searches pass over them. They count items group by group, so m_allItems has to be
 * in the order of the groups.
 */
using ShopItem = ShopManager.ShopItem;

/// <summary>Where things stand on the strip: before each group a bookmark, then its tiles.</summary>
public partial class UIMenu_Main_SharkEquip
{
    private const string Bookmark = "UIPrefabs/Nested/Nested_edit_bookmark_category", Tile = "UIPrefabs/Nested/Nested_edit_item_scroll";

    private void CreateBookmarks()
    {
        if (m_bookmarks.Length > 0) return;
        m_bookmarks = new Area[Categories];
        for (var i = 0; i < Categories; i++)
        {
            var bookmark = Templates.Make(Bookmark, under: m_scrollViewContent)!;
            bookmark.FindBelow("IcCategory")!.Get<Image>()!.Sprite = Atlas.GetBookmarkCategoryIcon((Category)i);
            m_bookmarks[i] = bookmark.Get<Area>()!;
        }
    }

    private void CreatPoolItemView()
    {
        // If the template cannot be had, the pool stays empty and CalculateContentWidth stops at
        // its first line. A later call tries again.
        if (m_poolItemView.Count > 0 || Templates.Get(Tile) is not { } template) return;
        for (var i = 0; i < MAX_POOL_ITEM_VIEW; i++)
        {
            var view = Templates.Make(template, under: m_scrollViewContent).Get<MenuEdit_ItemView>()!;
            (view.m_menuSharkEquip, view.Thing.Name) = (this, "ItemView_" + i);
            m_poolItemView.Add(view);
        }
    }

    private void CalculateContentWidth()
    {
        if (m_poolItemView.Count == 0) return;
        (m_itemViewWidth, m_bookmarkWidth) = (m_poolItemView[0].m_itemRectTransform.Width, m_bookmarks[0].Width);
        // With bookmarks 60 wide, tiles 200 wide and groups of 2 and 3 items, the bookmarks stand
        // at 0 and 460, and the strip is 1120 wide.
        var x = 0f;
        for (var i = 0; i < Categories; i++)
        {
            var count = CountOf((Category)i);
            m_bookmarks[i].Thing.On = m_categoriesBar[i].Thing.On = count > 0;
            if (count == 0) continue;
            (m_bookmarks[i].Thing.LocalPosition, m_bookmarks[i].Thing.LocalScale) = (new Vector3(x, 0, 0), Vector3.One);
            x += m_bookmarkWidth + m_itemViewWidth * count;
        }
        Content.Width = x;
        // The pool starts again from the first item. Tiles left over are hidden and lose their
        // item, so that ViewOf cannot find them by an old one.
        for (var i = 0; i < m_poolItemView.Count; i++)
        {
            m_poolItemView[i].Thing.On = i < m_allItems.Count;
            if (i < m_allItems.Count) Bind(m_poolItemView[i], i);
            else m_poolItemView[i].m_shopItem = null;
        }
    }

    private void Bind(MenuEdit_ItemView view, int index)
    {
        (view.m_shopItem, view.m_shopItemIndex) = (m_allItems[index], index);
        view.UpdateButton(null);
        Place(view, index);
    }

    /// <summary>
    /// In the same example, item 2 is the first of the second group and has two bookmarks before
    /// it: 200 * 2 + 60 * 2 is 520, just behind the bookmark at 460.
    /// </summary>
    private void Place(MenuEdit_ItemView view, int index) =>
        view.Thing.LocalPosition = new Vector3(m_itemViewWidth * index + m_bookmarkWidth * GetBookmarksCountToIndex(index), 0, 0);

    /// <summary>The tile that shows this item at the moment, if any does.</summary>
    public MenuEdit_ItemView? ViewOf(ShopItem? item) => item == null ? null : m_poolItemView.Find(view => view.m_shopItem == item);

    private void RefreshViewOf(ShopItem item) => ViewOf(item)?.UpdateButton(null);

    /// <summary>Refreshes all tiles.</summary>
    public bool UpdateItemsBar(ShopItem? setFocusOnthisItem)
    {
        var hasFocus = false;
        // The operator does not stop at the first true, so each tile is refreshed whatever the
        // earlier ones returned.
        foreach (var view in m_poolItemView) hasFocus |= view.UpdateButton(setFocusOnthisItem);
        return hasFocus;
    }

    // ---- sums

    /// <summary>How many bookmarks stand before the item with this number.</summary>
    public int GetBookmarksCountToIndex(int index)
    {
        var count = 0;
        for (Category category = 0; category < Category.Count; category++)
        {
            if (CountOf(category) == 0) continue;
            // Groups are in ascending order, so the first that begins after the index ends the
            // count. The item's own group is included: with groups beginning at 0 and 2, index 1
            // gives 1 and index 2 gives 2.
            if (m_categoryRanges[category].min > index) break;
            count++;
        }
        return count;
    }

    /// <summary>Where the strip stands when the group's bookmark is at the left edge.</summary>
    public float CalcCategoryScrollX(Category category)
    {
        var index = 0;
        for (Category before = 0; before < category; before++) index += CountOf(before);
        // The count includes the group's own bookmark, which should be in view, so one is taken
        // off. For the second group above this gives -(400 + 60), or -460.
        return -(m_itemViewWidth * index + m_bookmarkWidth * (GetBookmarksCountToIndex(index) - 1));
    }

    /// <summary>
    /// Search steps before it looks, so these two start just outside the groups. Packs is the
    /// answer if no group has items, while the next and previous searches then stay where they are.
    /// </summary>
    public Category CalcFirstCategory() => Search(Category.Unassigned, 1) ?? Category.Packs;
    public Category CalcLastCategory() => Search(Category.Count, -1) ?? Category.Packs;
    public Category CalcNextCategory(Category category) => Search(category, 1) ?? category;
    public Category CalcPrevCategory(Category category) => Search(category, -1) ?? category;

    /// <summary>The nearest group in this direction that has items.</summary>
    private Category? Search(Category from, int way)
    {
        // The search ends at either edge and does not wrap round, so null means that nothing lies
        // further that way.
        for (var category = from + way; category is >= 0 and < Category.Count; category += way)
        {
            if (CountOf(category) > 0) return category;
        }
        return null;
    }
}
