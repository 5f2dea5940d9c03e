namespace QZM;

/// <summary>Pages through the promoted games, and by itself when nobody does.</summary>
public sealed class MenuCrossPromotion : Menu
{
    private const float intervalSeconds = 20;

    [Stored] public CrossPromotionView crossPromotionView = null!;
    [Stored] public ScrollView scrollView = null!;
    [Stored] public Selectable prefabSelectable = null!;
    [Stored] public Thing parentSelectable = null!, left = null!, right = null!;

    private readonly List<Selectable> selectables = [];
    private int maxIndex;
    private float width, idleSeconds;

    public int currentIndex { get; private set; }

    protected override void Wake()
    {
        base.Wake();
        scrollView.onEndDrag += () => showApp(currentIndex);
        // The pictures reach the edges of the screen, whatever margins the menus keep.
        (scrollView.Get<Area>()!.Size, width) = (BFOAPI.canvasSize, BFOAPI.canvasSize.X);
        scrollView.Thing.Position = new Vector3(BFOAPI.canvasSize / 2, 0);
        foreach (var app in QZMGame.Instance.cross.crossPromotionApps) AddPage(app);
        scrollView.Content!.Size = new Vector2(width * selectables.Count, BFOAPI.canvasSize.Y);
        maxIndex = Math.Max(0, selectables.Count - 1);
        if (selectables.Count > 0) selectables[0].setSelected(true);
        ShowControls();
    }

    /// <summary>The menu before this one has gone, and its selection with it.</summary>
    protected override void FirstFrame() => Deza.Wait(0, () => { if (this.Alive()) ShowControls(); });

    private void AddPage(CrossPromotionImp.CrossPromotionApp app)
    {
        var page = Templates.Make(crossPromotionView.Thing, under: scrollView.Content!.Thing);
        page.Get<CrossPromotionView>()!.setup(app, this);
        page.Get<Area>()!.Pin(Side.Left, width * selectables.Count, 0);
        // The arrows stand far above the buttons of a page.
        foreach (var button in page.GetAllBelow<Button>(withInactive: true)) button.Neighbours(left.Get<Button>(), right.Get<Button>());
        var dot = Templates.Make(prefabSelectable.Thing, under: parentSelectable).Get<Selectable>()!;
        dot.setup(selectables.Count, IsMenuTouchBlockedQZM);
        dot.clickedListener += chosen => showApp(chosen.ID);
        selectables.Add(dot);
    }

    private Thing? Page => currentIndex < selectables.Count ? scrollView.Content!.Thing.Children[currentIndex] : null;

    /// <summary>One button takes the place of another when its game is there.</summary>
    protected override Thing? NextButton => Page;

    protected override void Frame()
    {
        base.Frame();
        // Who comes back from a sheet wants to find the page that he has left.
        idleSeconds = Page.OrNone()?.GetBelow<Control>() is { } button && Interface.IsReachable(button) ? idleSeconds + Clock.Delta : 0;
        if (idleSeconds > intervalSeconds) showApp(currentIndex < maxIndex ? currentIndex + 1 : 0);
    }

    public override void OnBackButtonClicked() { if (!IsMenuTouchBlocked()) MenuManager.Instance.backMain(SharkType.none, false); }

    public void moveLeft() { if (!IsMenuTouchBlocked()) showApp(currentIndex - 1); }
    public void moveRigth() { if (!IsMenuTouchBlocked()) showApp(currentIndex + 1); }

    /// <summary>The dots follow a drag.</summary>
    public void onValueChanged() => updateIndex((int)MathF.Round(scrollView.Content!.Offset.X / -width));

    public void showApp(int index)
    {
        scrollView.Velocity = Vector2.Zero;
        updateIndex(index);
        scrollView.Content!.Offset = scrollView.Content.Offset with { X = -width * currentIndex };
        ShowControls();
    }

    private void updateIndex(int index)
    {
        idleSeconds = 0;
        index = Math.Clamp(index, 0, maxIndex);
        if (index == currentIndex) return;
        selectables[currentIndex].setSelected(false);
        selectables[currentIndex = index].setSelected(true);
    }

    /// <summary>Keys must not reach the button of a page that is not seen.</summary>
    private void ShowControls()
    {
        (left.On, right.On) = (currentIndex > 0, currentIndex < maxIndex);
        var pages = scrollView.Content!.Thing.Children;
        foreach (var page in pages) page.Get<Group>()!.IsInteractable = page.SiblingIndex == currentIndex;
        var hasFocus = Interface.Selected.OrNone()?.Get<Control>() is { CanUse: true };
        if (pages.Count > 0 && !hasFocus && !BFOAPI.isPopupShowing) ButtonSelectedForJoystick = pages[currentIndex];
    }
}
