/*
 * Lays the wares out in one row and scrolls it with a small pool of tiles. CreateBookmarks and
 * CreatPoolItemView have to come before CalculateContentWidth, which measures them, sets the width
 * and binds the first items; Rewind then goes to the start. Every movement, by hand, glide or
 * selection, ends in RefreshItemsScrollPosition, which compares with m_oldPos, rebinds tiles that
 * have left the view and updates the arrows. Offsets run from 0 at the start down to EndX.
 */
namespace QZM;

/// <summary>
/// Where things stand on the strip, and how it moves: before each of the two groups a bookmark, then its tiles.
/// </summary>
public sealed partial class QZMMI_SP_SharkEquip
{
    private const string Bookmark = "UIPrefabs/Nested/Nested_edit_bookmark_category",
        Tile = "UIPrefabs/Nested/Nested_edit_item_scroll";

    /// <summary>The right arrow goes when all but this much of the last tile's width is within reach.</summary>
    private const float LastTileSlack = 50;
    /// <summary>
    /// Scrolled less than this, the strip counts as standing at its start.
    /// </summary>
    private const float AtStart = 0.5f;

    private float ViewportWidth => m_scrollRect.Get<Area>()!.Width;
    /// <summary>
    /// With a view of 800 and a content of 2000 this is -1200. Content narrower than the view gives
    /// 0, so the strip cannot move.
    /// </summary>
    private float EndX => MathF.Min(0, ViewportWidth - Content.Width);

    private void CreateBookmarks()
    {
        // Made once and kept; their order is that of m_categorySprites and has to match
        // PubCategory, which indexes them.
        if (m_bookmarks.Length > 0) return;
        m_bookmarks = Array.ConvertAll(m_categorySprites, icon =>
        {
            var bookmark = Templates.Make(Bookmark, under: m_scrollViewContent)!;
            bookmark.FindBelow("IcCategory")!.Get<Image>()!.Sprite = icon;
            return bookmark.Get<Area>()!;
        });
    }

    private void CreatPoolItemView()
    {
        if (Templates.Get(Tile) is not { } template) return;
        var wanted = Math.Min(MAX_POOL_ITEM_VIEW, m_allPets.Count + m_allEquips.Count);
        // Tiles go from the end, so the numbers in the remaining names stay without gaps and new
        // tiles can carry on from the count.
        while (m_poolItemView.Count > wanted)
        {
            m_poolItemView[^1].Thing.RemoveNow();
            m_poolItemView.RemoveAt(m_poolItemView.Count - 1);
        }
        while (m_poolItemView.Count < wanted)
        {
            var view = Templates.Make(template, under: m_scrollViewContent).Get<MenuEdit_ItemView>()!;
            (view.m_SP_SharkEquip, view.Thing.Name) = (this, "ItemView_" + m_poolItemView.Count);
            m_poolItemView.Add(view);
        }
    }

    private void CalculateContentWidth()
    {
        if (m_poolItemView.Count == 0) return;
        (m_itemViewWidth, m_bookmarkWidth) = (m_poolItemView[0].m_itemRectTransform.Width, m_bookmarks[0].Width);
        // With bookmarks of 50, tiles of 100, three pets and four pieces, the second bookmark
        // stands at 350 and the width comes to 800. An empty group takes no room and its bookmark
        // is hidden.
        var x = 0f;
        for (var i = 0; i < m_bookmarks.Length; i++)
        {
            var count = CountOf((PubCategory)i);
            (m_bookmarks[i].Thing.On, m_bookmarks[i].Thing.LocalPosition) = (count > 0, new Vector3(x, 0, 0));
            if (count > 0) x += m_bookmarkWidth + m_itemViewWidth * count;
        }
        Content.Width = x;
        // Tile i begins with item i; Recycle relies on this when it moves tiles on by the size of
        // the pool. Tiles without an item are hidden.
        for (var i = 0; i < m_poolItemView.Count; i++)
        {
            (m_poolItemView[i].Thing.On, m_poolItemView[i].m_shopItem) = (i < m_allItems.Count, null);
            if (i < m_allItems.Count) Bind(m_poolItemView[i], i);
        }
    }

    private void Bind(MenuEdit_ItemView view, int index)
    {
        (view.m_shopItem, view.m_shopItemIndex) = (m_allItems[index], index);
        view.UpdateButton(null);
        view.Thing.LocalPosition = new Vector3(m_itemViewWidth * index + m_bookmarkWidth * GetBookmarksCountToIndex(index), 0, 0);
    }

    /// <summary>How many bookmarks stand before the item with this number.</summary>
    private int GetBookmarksCountToIndex(int index)
    {
        var count = 0;
        for (PubCategory category = 0; category < PubCategory.Count; category++)
        {
            // An empty group is left out, as it has no bookmark. With three pets, items 0 to 2
            // have one bookmark before them and item 3, the first piece, has two.
            if (CountOf(category) > 0 && m_categoryRanges[category].min <= index) count++;
        }
        return count;
    }

    // ---- the two groups

    private PubCategory CalcFirstCategory() =>
        m_petItems.Count == 0 && m_equipmentItems.Count > 0 ? PubCategory.Equipment : PubCategory.Pet;
    /// <summary>
    /// If one group is empty, first and last are the same. Next and previous then return what they
    /// were given, which hides both category buttons.
    /// </summary>
    private PubCategory CalcLastCategory() => m_equipmentItems.Count > 0 ? PubCategory.Equipment : PubCategory.Pet;
    private PubCategory CalcNextCategory(PubCategory category) => category < CalcLastCategory() ? CalcLastCategory() : category;
    private PubCategory CalcPrevCategory(PubCategory category) => category > CalcFirstCategory() ? CalcFirstCategory() : category;

    private float CalcCategoryScrollX(PubCategory category)
    {
        var before = category == PubCategory.Equipment ? m_petItems.Count : 0;
        // Stops at the group's bookmark, not at its first tile, hence one bookmark less: three
        // tiles of 100 and one bookmark of 50 give -350.
        return -(m_itemViewWidth * before + m_bookmarkWidth * (GetBookmarksCountToIndex(before) - 1));
    }

    private void OnChangeCategory() => (m_arrowLeft.On, m_iconNextCategory.On) =
        (CalcPrevCategory(m_currentCategory) != m_currentCategory, CalcNextCategory(m_currentCategory) != m_currentCategory);

    public void OnButton_CategoryBar(PubCategory category)
    {
        // Set here because TrackCategory is not asked while the strip glides.
        m_currentCategory = category;
        AutoScrollTo(CalcCategoryScrollX(category));
        OnChangeCategory();
    }

    public void OnButton_NextCategory()
    {
        // In the last group there is no next one, so the arrow runs to the end of the strip.
        if (m_iconNextCategory.On) OnButton_CategoryBar(CalcNextCategory(m_currentCategory));
        else AutoScrollTo(EndX);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_arrow);
    }

    public void OnButton_PreviousCategory()
    {
        OnButton_CategoryBar(CalcPrevCategory(m_currentCategory));
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_arrow);
    }

    // ---- moving

    protected override void Frame() => UpdateAutoScroll();

    /// <summary>Following the selection moves the strip without telling anybody.</summary>
    protected override void AfterFrame()
    {
        if (m_equipPanel.On && Content.Thing.LocalPosition != m_oldPos) RefreshItemsScrollPosition(true);
    }

    private void OnScrollItems_valueChanged(SharkTide.Engine.ScrollView strip) => RefreshItemsScrollPosition(true);

    /// <summary>A short group cannot come to the left edge.</summary>
    private void AutoScrollTo(float x) => glide.To(Content, Math.Clamp(x, EndX, 0));

    /// <summary>
    /// False, because the press that began the glide has already chosen the category.
    /// </summary>
    private void UpdateAutoScroll() { if (glide.Step(m_scrollRect)) RefreshItemsScrollPosition(false); }

    private void Rewind()
    {
        // A glide still running would pull the strip away from the start again.
        glide.Stop();
        (Content.Offset, m_scrollRect.Velocity, m_currentCategory) = (Vector2.Zero, Vector2.Zero, CalcFirstCategory());
        // Taken before the refresh, which then sees no movement and recycles nothing. The tiles
        // must therefore already hold the first items.
        m_oldPos = Content.Thing.LocalPosition;
        OnChangeCategory();
        RefreshItemsScrollPosition(false);
    }

    private void RefreshItemsScrollPosition(bool updateCategoryLeftAndRightButtons)
    {
        var at = Content.Thing.LocalPosition;
        // A falling X means that later items come into view, so tiles move on; a rising X moves
        // them back.
        if (at.X != m_oldPos.X) foreach (var view in m_poolItemView) Recycle(view, at.X < m_oldPos.X ? 1 : -1);
        // With a view of 800, a content of 2000 and tiles of 200, the arrow shows until the strip
        // has been scrolled by 1050.
        m_arrowRight.On = MathF.Abs(Content.Offset.X) + ViewportWidth < Content.Width - m_itemViewWidth + LastTileSlack;
        if (updateCategoryLeftAndRightButtons && at != m_oldPos && !glide.IsRunning) TrackCategory(MathF.Abs(Content.Offset.X));
        // Written last, since the steps above compare with the old place. It also keeps AfterFrame
        // from handling the same movement twice.
        m_oldPos = at;
    }

    /// <summary>A tile that has left the screen takes the item ten places on, or back.</summary>
    private void Recycle(MenuEdit_ItemView view, int way)
    {
        var (next, margin) = (view.m_shopItemIndex + way * MAX_POOL_ITEM_VIEW, (int)m_itemViewWidth);
        // Near either end there is no such item, and the tile keeps the one it has.
        if (next < 0 || next >= m_allItems.Count) return;
        var tile = view.m_itemRectTransform;
        if (way > 0 ? GUIRoot.Instance.RectOutForLeft(tile, margin) : GUIRoot.Instance.RectOutForRight(tile, margin))
            Bind(view, next);
    }

    private void TrackCategory(float scrolled)
    {
        // The second group takes over when its bookmark passes the middle of the view: at 1000 in
        // a view of 800, after 600. With few pets it stands left of the middle from the outset, so
        // the first test keeps the first group current at the start.
        var isPastPets = scrolled > AtStart && m_bookmarks[(int)PubCategory.Equipment].Offset.X < scrolled + ViewportWidth / 2;
        m_currentCategory = isPastPets ? CalcLastCategory() : CalcFirstCategory();
        OnChangeCategory();
    }
}
