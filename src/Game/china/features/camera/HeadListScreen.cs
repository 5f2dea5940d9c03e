using QZM;
using ScrollView = SharkTide.Engine.ScrollView;

/// <summary>
/// A full screen of the shark camera with a long strip of heads, in columns and cut into categories. However long the strip
/// is, a few views wander along it and change their heads.
/// </summary>
public abstract partial class HeadListScreen<TRecord, TView> : UIJoystickLayer where TRecord : class where TView : HeadItemView<TRecord>
{
    private const float RowGap = 20;

    [Stored] public ScrollView m_scrollRect = null!;
    [Stored] public Area m_scrollViewContent = null!;
    [Stored] public Thing m_arrowLeft = null!, m_arrowRight = null!;
    [Stored] public ButtonListener m_btnToCaptureJoypad = null!;
    [Stored] public ScrollRectPosition m_scrollRectPos = null!;

    /// <summary>The tab listens to it.</summary>
    [Stored] public Button m_btnClose = null!;

    /// <summary>One for each category, or none at all.</summary>
    [Stored] public Area[] m_bookmarks = [];
    [Stored, Optional("on a screen without bookmarks")] public Thing? m_parentBookmark;

    public readonly List<TRecord> m_allItems = [];
    public readonly List<TView> m_poolItemView = [];
    public int m_currentCategory;

    protected int MAX_POOL_ITEM_VIEW, m_numberOfLine;

    private readonly List<ZELK.Range> m_categoryRanges = [];

    /// <summary>The columns of each category; 0 for an empty one.</summary>
    private readonly List<int> m_starCateShowCount = [];

    private readonly EasedScroll autoScroll = new();
    private float m_itemViewWidth, m_itemViewHeight, m_bookmarkWidth;
    private bool m_nextCateEnable = true;
    private Vector3 m_oldPos;
    private StripFocus focus = null!;

    protected static QZMSharkCameraManager Heads => QZMSharkCameraManager.Instance;

    protected abstract string ItemTemplate { get; }
    protected abstract float TopRowY { get; }

    private int m_needShowItemNum => m_allItems.Count;

    /// <summary>Opens the screen, or builds it anew.</summary>
    public abstract void InitPanel();

    /// <summary>Tells a view what it needs to know of the screen.</summary>
    protected abstract void Introduce(TView view);

    protected override void Wake()
    {
        m_scrollRect.Moved += OnScrollItems_valueChanged;
        // Keys may be taken up at any time, so the entry listens also without a gamepad.
        focus = new StripFocus(m_btnToCaptureJoypad, m_scrollRectPos, m_poolItemView);
        m_btnToCaptureJoypad.OnSelectCallback(OnJoypadCaptured);
    }

    protected override void Removed() => m_scrollRect.Moved -= OnScrollItems_valueChanged;

    protected override void Frame() => UpdateAutoScroll();

    /// <summary>"Back" is read late: the menu has then passed it over, and cannot close by the same press.</summary>
    protected override void AfterFrame()
    {
        // Following the selection moves the strip without telling anybody.
        if (m_scrollViewContent.Thing.LocalPosition != m_oldPos) RefreshItemsScrollPosition(true);
        if (BFOAPI.isPopupShowing || BFOAPI.isSpinnerRunning) return;
        if (IsBackPressed()) GoBack();
    }

    protected virtual void GoBack() => m_btnClose.Click();

    public virtual void ClosePanel()
    {
        AllowSwipes(true);
        ResetScollPanel();
    }

    protected static void AllowSwipes(bool isAllowed)
    {
        if (SharksCarouselManager.Instance.OrNone() is { } row) row.SharkDragEnabled = isAllowed;
    }

    /// <summary>Shows the list that the screen has built, from its beginning.</summary>
    protected void ShowList()
    {
        InitBookmarks();
        CreatPoolItemView();
        CalculateContentWidth();
        autoScroll.Stop();
        (m_scrollViewContent.Offset, m_scrollRect.Velocity) = (m_scrollViewContent.Offset with { X = 0 }, Vector2.Zero);
        (m_oldPos, m_currentCategory) = (m_scrollViewContent.Thing.LocalPosition, CalcFirstCategory());
        PopulateItems();
        SetJoypadFocus(null);
        m_arrowLeft.On = false;
        ShowRightArrow();
    }

    public void InitBookmarks()
    {
        foreach (var bookmark in m_bookmarks) bookmark.Thing.Parent = m_scrollViewContent.Thing;
    }

    public void ResetScollPanel()
    {
        foreach (var bookmark in m_bookmarks) bookmark.Thing.Parent = m_parentBookmark;
    }

    public void CreatPoolItemView()
    {
        if (m_poolItemView is [var first, ..] && !first.Thing.Name.Contains(ItemTemplate)) ShrinkPool(0);
        var wanted = Math.Min(MAX_POOL_ITEM_VIEW, m_needShowItemNum);
        ShrinkPool(wanted);
        while (m_poolItemView.Count < wanted && Templates.Get("UIPrefabs/Nested/" + ItemTemplate) is { } template)
        {
            m_poolItemView.Add(Templates.Make(template, under: m_scrollViewContent.Thing).Get<TView>()!);
        }
    }

    private void ShrinkPool(int count)
    {
        for (var i = m_poolItemView.Count - 1; i >= count; i--)
        {
            m_poolItemView[i].Thing.Remove();
            m_poolItemView.RemoveAt(i);
        }
    }

    public void CalculateContentWidth()
    {
        if (m_poolItemView.Count == 0) return;
        (m_itemViewWidth, m_itemViewHeight) = (m_poolItemView[0].itemRectTransform.Width, m_poolItemView[0].itemRectTransform.Height);
        if (m_bookmarks.Length > 0) m_bookmarkWidth = m_bookmarks[0].Width;
        m_scrollViewContent.Width = LeftOf(m_starCateShowCount.Count);
        for (var category = 0; category < m_bookmarks.Length; category++)
        {
            var bookmark = m_bookmarks[category];
            bookmark.Thing.On = HasEntries(category);
            if (bookmark.Thing.On) (bookmark.Offset, bookmark.Thing.LocalScale) = (new Vector2(LeftOf(category), 0), Vector3.One);
        }
        for (var index = 0; index < m_poolItemView.Count; index++)
        {
            Bind(m_poolItemView[index], index);
            Place(m_poolItemView[index], index);
        }
    }

    private void Bind(TView view, int index)
    {
        (view.m_ItemConfig, view.m_shopItemIndex) = (m_allItems[index], index);
        Introduce(view);
        view.Init();
    }

    private void Place(TView view, int index)
    {
        var (column, row) = Math.DivRem(index - GetBookmarksPrevCateNum(index), m_numberOfLine);
        view.itemRectTransform.Offset = new Vector2(
            m_itemViewWidth * (GetBookmarksPrevCateAllWith(index) + column) + m_bookmarkWidth * GetBookmarksCountToIndex(index),
            TopRowY - (m_itemViewHeight + RowGap) * row);
    }
}
