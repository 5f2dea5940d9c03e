/*
 * Lets the player pick the shark for one expedition and sends it off. A caller opens the menu and
 * then calls setup, which stores the mission and the kind of seat, turns the row to a shark that
 * may go and draws the screen. From then on the events of the row drive it: a starting scroll
 * hides the buttons, a finished one has onSharkChanged judge the shark now in the middle.
 * Confirming starts the mission, saves and goes back to the chart; the back button goes there
 * without a departure.
 */
using Popup = PopupManager.EPopupType;

namespace QZM;

/// <summary>The player turns the row of sharks to the one that he wants to send.</summary>
public sealed class MenuSelectExplorer : Menu
{
    [Stored] public UIMenu_Main_SharkNavigator sharkNavigator = null!;
    [Stored] public UIMenu_Main_SharkProgress sharkProgress = null!;
    [Stored] public Label tipShark = null!, destination = null!;
    [Stored] public Button select = null!;

    /// <summary>That of the strip. While it is selected, left and right go from shark to shark.</summary>
    [Stored] public Button frame = null!;

    [Stored] public Button arrowLeft = null!, arrowRight = null!;
    [Stored] public Thing exploring = null!;

    /// <summary>Says for how long the shark will be missed.</summary>
    [Stored] public Thing notice = null!;

    private const float SecondsBetweenSharks = 0.2f;

    private Thing tip = null!;
    /// <summary>
    /// True only once the frame is selected and the direction keys have been let go since; it then
    /// stays true, while the frame is selected, through later presses.
    /// </summary>
    private bool isOnFrame;
    private float untilNext;

    /// <summary>
    /// Null until setup has run; Verdict and selectedExplorer read it unchecked.
    /// </summary>
    public MissionData mission { get; private set; } = null!;
    public bool isViaAd { get; private set; }

    private static SharksCarouselManager? Row => SharksCarouselManager.Instance;
    /// <summary>
    /// Without a row this falls back to reef, so the code that asks for a shark still gets one.
    /// </summary>
    private static SharkType Shark => Row.OrNone()?.ActiveShark ?? SharkType.reef;
    private static string Explorer => BFOMissionDiscovery.ExplorerName(Shark);

    protected override void Wake()
    {
        base.Wake();
        hideCurrencies();
        tip = tipShark.Thing.Parent!;
        if (Row.OrNone() is not { } row) return;
        row.OnScrollFinished += onSharkChanged;
        row.OnStartScroll += sharkNavigator.SetShark;
        row.OnHideMenuButtons += hideMenuButtonOnStartScroll;
        row.SharkDragEnabled = true;
    }

    /// <summary>
    /// Takes off the handlers that Wake added, so that a row which outlives this menu does not call
    /// into it.
    /// </summary>
    protected override void Removed()
    {
        if (Row.OrNone() is not { } row) return;
        row.OnScrollFinished -= onSharkChanged;
        row.OnStartScroll -= sharkNavigator.SetShark;
        row.OnHideMenuButtons -= hideMenuButtonOnStartScroll;
    }

    public void setup(MissionData missionData, bool isAd)
    {
        (mission, isViaAd) = (missionData, isAd);
        destination.Text = Localization.Get(mission.titleKey);
        notice.GetBelow<Label>(withInactive: true)!.Text = string.Format(Localization.Get("QZM_DISCMISSIONS_NOTICE"),
            QZMTool.formatTimeSpan(TimeSpan.FromSeconds(mission.totalSeconds)));
        // The order matters: the row must stand at its shark before the navigator and
        // onSharkChanged read it, and the choice of the first button needs the state of select
        // that onSharkChanged leaves.
        ShowOneThatMayGo();
        sharkNavigator.SetInitShark(Shark);
        onSharkChanged();
        ButtonSelectedForJoystick = select.Thing.On && select.IsInteractable ? select.Thing : arrowRight.Thing;
        // The second of two quick taps on the card sends nobody away.
        Interface.Calm();
    }

    /// <summary>
    /// The one that brings gems before the other, but the shark that the player swims with only if no other may go. With neither
    /// at home the row stays where it is.
    /// </summary>
    private void ShowOneThatMayGo()
    {
        // The special shark stands first and FindAll keeps that order. A mission without one gives
        // "", which IsFree refuses.
        var fit = Array.FindAll([mission.specialCondition, mission.baseCondition], BFOMissionDiscovery.IsFree);
        if (Row.OrNone() is not { } row || fit.Length == 0) return;
        var own = BFOMissionDiscovery.ExplorerName(Deza._Instance._SharkStats.currentShark);
        // With both free and the special one being the player's own, the base shark is shown; if
        // only the own shark is free, Find gives null and fit[0] brings it back.
        row.SetShark(BFOMissionDiscovery.FormOf(Array.Find(fit, name => name != own) ?? fit[0]));
    }

    public void hideMenuButtonOnStartScroll() => tip.On = notice.On = select.Thing.On = exploring.On = false;

    public void onSharkChanged()
    {
        hideMenuButtonOnStartScroll();
        sharkProgress.Setup(Shark);
        if (Row.OrNone() is { } row)
            (arrowLeft.LooksDisabled, arrowRight.LooksDisabled) = (row.ActiveSharkIndex == 0, row.ActiveSharkIndex == row.GetSharksCount() - 1);
        // For a shark the player does not own, all stays hidden, select included, so setup puts
        // the keys on the right arrow.
        if (QZMTool.sharkStats(Shark).progress.playLocked) return;
        exploring.On = QZMManager.Instance.missionDiscovery.isExploring(Explorer);
        if (exploring.On) return;
        var (maySetOut, words) = Verdict();
        select.Thing.On = true;
        notice.On = maySetOut;
        tip.On = words != "";
        tipShark.Text = words;
        setSelect(maySetOut);
    }

    /// <summary>
    /// The pub comes first, so even a wanted shark is refused while it is there. Empty words hide
    /// the tip: that happens for the base shark of a mission with no special one.
    /// </summary>
    private (bool MaySetOut, string Words) Verdict()
    {
        var (wanted, special) = (mission.baseCondition, mission.specialCondition);
        if (QZMSharkHomeManager.SharkIsInPub(Shark)) return (false, Localization.Get("QZM_HOME_BAR_TIP01"));
        if (mission.isBaseExplorer(Explorer)) return (true, special == "" ? "" : Naming(TextKey.discoveryTipBase, special));
        // Only the special shark asked for at present passes; another from the same list falls
        // through to the refusal.
        if (mission.isSpecialExplorer(Explorer)) return (true, Naming(TextKey.discoveryTipSpecial, Shark.ToString()));
        return (false, special == "" ? Naming(TextKey.discoveryTipNO, wanted) : Naming(TextKey.discoveryTipNOWithSpecial, wanted, special));
    }

    private static string Naming(string key, params string[] sharks) => string.Format(Localization.Get(key),
        Array.ConvertAll(sharks, static object (name) => BFOMissionDiscovery.SharkNamed(name).LocalisedShortName));

    private void setSelect(bool enable)
    {
        select.IsInteractable = enable;
        var colours = select.Get<UIColorFX>()!;
        BFOAPI.setColorFXRamp(colours, enable);
        // The effect takes the place of the button's own grey.
        colours.saturation = enable ? 0 : -1;
    }

    // ---- its buttons

    public void selectedExplorer()
    {
        if (IsMenuTouchBlocked() || !BFOMissionDiscovery.CheckServerTime()) return;
        mission.startDiscover(ServerTimeManager.Instance.Now, Explorer, isViaAd);
        // A common seat leaves a paid one untouched. Saving comes after both changes, so the
        // departure and the used seat are stored together.
        if (isViaAd) QZMManager.Instance.missionDiscovery.isSeatPaid = false;
        QZMTracking.Instance.exploring(mission);
        BFOAPI.savePlayerData();
        ReturnToChart();
    }

    public override void OnBackButtonClicked() { if (!IsMenuTouchBlocked()) ReturnToChart(); }

    private void ReturnToChart()
    {
        MenuManager.Instance.openMissionDiscovery();
        // The chart waits some frames before it picks its opening place, so latest, set here, is
        // still in time.
        if (MenuManager.Instance.GetCurrentMenu is MenuMissionDiscovery chart) chart.latest = mission;
    }

    public void OnButton_SharkInfo()
    {
        if (!IsMenuTouchBlocked()) PopupManager.Instance.OpenPopup<Popup_SharkInfo>(Popup.SharkInfo).SetShark(Shark, null, false, false, false);
    }

    public void OnButton_Upgrade()
    {
        // While the row glides the button is still that of the last shark, and the next may not be the player's.
        if (IsMenuTouchBlocked() || Row.OrNone() is { IsScrolling: true }) return;
        PopupManager.Instance.OpenPopup<Popup_BuySharkUpgrades>(Popup.BuySharkUpgrades, _ => OnUpgraded()).Setup(Shark);
    }

    private void OnUpgraded() { if (sharkProgress.Alive()) sharkProgress.refreshAttributes(); }

    /// <summary>By keys; the mouse drags the frame.</summary>
    public void OnButton_SharkChosen() { if (Interface.IsByKeys && select.CanUse) Interface.Selected = select.Thing; }

    protected override void Frame()
    {
        base.Frame();
        var way = HeldWay;
        // The press that has led to the frame is used up.
        isOnFrame = frame.IsSelected && (isOnFrame || way == 0);
        untilNext -= Clock.Delta;
        // Page keys work wherever the selection is and go before held keys, which count only on
        // the frame.
        way = PagedWay is not 0 and var paged ? paged : isOnFrame ? way : 0;
        if (way == 0 || untilNext > 0 || BFOAPI.isPopupShowing) return;
        // A held key thus moves the row at once and then every 0.2 seconds; a second tap within
        // that time is dropped.
        untilNext = SecondsBetweenSharks;
        Scroll(toRight: way < 0);
    }

    public void OnButton_LeftArrow() => Scroll(toRight: true);
    public void OnButton_RightArrow() => Scroll(toRight: false);

    /// <summary>
    /// Arrows and keys both come through here, so both are blocked and reported alike. The row
    /// moves right to show the shark on the left.
    /// </summary>
    private void Scroll(bool toRight)
    {
        if (IsMenuTouchBlocked() || Row.OrNone() is not { } row) return;
        row.StartSharkScroll(toRight);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.carousel_arrow);
    }
}
