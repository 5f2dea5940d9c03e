using QZM;
using ScrollView = SharkTide.Engine.ScrollView;

/// <summary>
/// A full screen of the shark camera with a long strip of heads, in columns and cut into categories. However long the strip
/// is, a few views wander along it and change their heads.
/// </summary>
public abstract partial class HeadListScreen<TRecord, TView> : UIJoystickLayer where TRecord : class where TView : HeadItemView<TRecord>
{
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

    protected int MAX_POOL_ITEM_VIEW, m_numberOfLine;

    private TileStrip<TView> strip = null!;
    private StripFocus focus = null!;

    public List<TView> m_poolItemView => strip.Tiles;
    public int m_currentCategory => strip.Category;

    protected static QZMSharkCameraManager Heads => QZMSharkCameraManager.Instance;

    protected abstract string ItemTemplate { get; }
    protected abstract float TopRowY { get; }

    private int m_needShowItemNum => m_allItems.Count;

    /// <summary>The one on which keys and gamepad begin, or -1.</summary>
    protected virtual int FirstEntry => -1;

    /// <summary>Opens the screen, or builds it anew.</summary>
    public abstract void InitPanel();

    /// <summary>Tells a view what it needs to know of the screen.</summary>
    protected abstract void Introduce(TView view);

    protected override void Wake()
    {
        strip = new(m_scrollRect, m_arrowLeft, m_arrowRight, Fill) { Bookmarks = m_bookmarks };
        // Keys may be taken up at any time, so the entry listens also without a gamepad.
        focus = new StripFocus(m_btnToCaptureJoypad, m_scrollRectPos, m_poolItemView);
        m_btnToCaptureJoypad.OnSelectCallback(OnJoypadCaptured);
    }

    protected override void Frame() => UpdateAutoScroll();

    /// <summary>"Back" is read late: the menu has then passed it over, and cannot close by the same press.</summary>
    protected override void AfterFrame()
    {
        strip.AfterFrame();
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
        if (SharksCarouselManager.Instance is { } row) row.SharkDragEnabled = isAllowed;
    }

    /// <summary>Shows the list that the screen has built, from its beginning.</summary>
    protected void ShowList()
    {
        InitBookmarks();
        CreatPoolItemView();
        strip.Rewind();
        SetJoypadFocus(PlaysWithButtons && FirstEntry >= 0 ? strip.Reach(FirstEntry)?.Thing : null);
    }

    public void InitBookmarks()
    {
        foreach (var bookmark in m_bookmarks) bookmark.Thing.Parent = m_scrollViewContent.Thing;
    }

    public void ResetScollPanel()
    {
        foreach (var bookmark in m_bookmarks) bookmark.Thing.Parent = m_parentBookmark;
    }
}
