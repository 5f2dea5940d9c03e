/*
 * Switches between the three tabs of the sharks' home and keeps their shared title, bars and
 * countdown. The open tab is stored in the manager as m_SharkHomeType; OnButton_ChangePage sets it
 * and InitSharkHome rebuilds the screen from it. Wake loads the saved state before FirstFrame
 * connects the tabs' callbacks and shows the first page. From then on Frame copies the hints, runs
 * the countdown and listens for the back key. When the day changes, by the countdown or elsewhere
 * in the manager, ShowDay sets up the open tab again.
 */
using QZM;
using static QZM.SharkHomeViews;

/// <summary>The sharks' home: the frame around radio, pub and camera, and the countdown to their next day.</summary>
public sealed partial class QZMMenu_SharkHome : UIMenu
{
    private static readonly Colour chosenTab = new(0.44313726f, 0.7529412f, 0.76862746f),
        otherTab = new(0.16470589f, 0.3882353f, 0.5019608f);
    private static readonly Vector2 titleOnTablets = new(-275, -5);

    [Stored] public QZMMI_SH_SharkRadio m_SH_SharkRadio = null!;
    [Stored] public QZMMI_SH_SharkPub m_SH_SharkPub = null!;
    [Stored] public QZMMI_SH_SharkCamera m_SH_SharkCamera = null!;
    [Stored] public Button btnLeft = null!, btnCenter = null!, btnRight = null!, m_btnClose = null!;
    [Stored] public Thing m_content_Top = null!, m_content_Bottom = null!, m_bgSharks = null!, m_sharkPubTask = null!;
    [Stored] public Thing m_hintSharkRadio = null!, m_hintSharkPub = null!, m_objBtnDesc = null!;
    [Stored] public Label m_textTitle = null!;

    /// <summary>
    /// False asks CountDown to work out a new deadline in its next run; ShowDay clears it for that
    /// purpose.
    /// </summary>
    private bool caledRefreshAllDatetime;
    /// <summary>
    /// dayShown is the day that the tabs were last drawn for. When the manager's DayBegan differs
    /// from it, the screen is out of date.
    /// </summary>
    private DateTime calRefreshAllDatetime, dayShown;
    private TimeSpan timeSpan;

    private static QZMSharkHomeManager Home => QZMSharkHomeManager.Instance;

    /// <summary>For the buttons of the tabs: ask once per press.</summary>
    public static bool IsPressIgnored() =>
        MenuManager.Instance.GetCurrentMenu.OrNone() is not { } menu || menu.IsMenuTouchBlocked();

    protected override void Wake()
    {
        MenuManager.Instance.showSharkCarousel = false;
        Home.ReadPersistenceFromMenuUI();
        // Read after the saved state is loaded, so that CountDown does not take the loading for a
        // new day.
        dayShown = Home.DayBegan;
        if (QZMTool.IsDeviceTablet()) m_textTitle.Area.Offset = titleOnTablets;
    }

    protected override void FirstFrame()
    {
        (m_SH_SharkPub.onSharkPubStartTask, m_SH_SharkPub.onSharkPubTaskReturn) = (SharkPubStartTask, SharkPubTaskReturn);
        (m_SH_SharkCamera.onSharkCameraShowMenu, m_SH_SharkCamera.onSharkCameraCloseMenu) =
            (SharkCameraShowMenu, SharkCameraCloseMenu);
        m_btnClose.Clicked += OnButton_Close;
        InitSharkHome();
    }

    protected override void Frame()
    {
        (m_hintSharkRadio.On, m_hintSharkPub.On) =
            (QZMSharkHomeManager.SHARKHOME_RADIO_SHOWHINT, QZMSharkHomeManager.SHARKHOME_PUB_SHOWHINT);
        CountDown();
        // A popup or spinner on top keeps the back key from closing the home beneath it.
        if (!BFOAPI.isPopupShowing && !BFOAPI.isSpinnerRunning) ListenToKeys();
    }

    public override void OnMenuClosed()
    {
        // The pub ends its setup while the menu still exists, before the base class closes it.
        m_SH_SharkPub.EndSetup();
        base.OnMenuClosed();
    }

    // ---- tabs

    public void InitSharkHome()
    {
        // Everything goes off first and the switch turns one tab on, so this works from whichever
        // tab was open before.
        m_SH_SharkRadio.Thing.On = m_SH_SharkPub.Thing.On = m_SH_SharkCamera.Thing.On = m_sharkPubTask.On = false;
        // The title label is shared. Only the open tab gets it back, so a hidden one holds no
        // reference through which to write its own title.
        m_SH_SharkRadio.m_textTitle = m_SH_SharkPub.m_textTitle = null;
        // The camera has no information to show; OnButton_TitleInfo handles just radio and pub.
        m_objBtnDesc.On = Home.m_SharkHomeType != SharkHomeType.sharkCamera;
        switch (Home.m_SharkHomeType)
        {
            case SharkHomeType.sharkCamera:
                (m_SH_SharkCamera.m_textTitle, m_SH_SharkCamera.Thing.On) = (m_textTitle, true);
                break;
            case SharkHomeType.sharkPub: (m_SH_SharkPub.m_textTitle, m_SH_SharkPub.Thing.On) = (m_textTitle, true); break;
            case SharkHomeType.sharkRadio: (m_SH_SharkRadio.m_textTitle, m_SH_SharkRadio.Thing.On) = (m_textTitle, true); break;
        }
        // Runs after the switch, when the tab is active and has its title label.
        InitShownTab();
        RefreshPageObj();
    }

    private void InitShownTab()
    {
        switch (Home.m_SharkHomeType)
        {
            case SharkHomeType.sharkCamera: m_SH_SharkCamera.Init(); break;
            case SharkHomeType.sharkPub: m_SH_SharkPub.Init(); break;
            case SharkHomeType.sharkRadio: m_SH_SharkRadio.Init(); break;
        }
    }

    /// <summary>That of the page that is open: a press on it changes nothing.</summary>
    public Button? ButtonOfTab => Home.m_SharkHomeType switch
    {
        SharkHomeType.sharkRadio => btnLeft,
        SharkHomeType.sharkPub => btnCenter,
        SharkHomeType.sharkCamera => btnRight,
        _ => null,
    };

    /// <summary>The press after the last reward shall start no video. The open tab answers nothing, and all stations lie above it.</summary>
    protected override Thing? NextButton => m_SH_SharkRadio is { Thing.IsActive: true, IsEmptied: true } ? btnLeft.Thing : null;

    public void RefreshPageObj()
    {
        if (ButtonOfTab.OrNone() is not { } chosen) return;
        // The chosen tab gets its own colour and its first child; the other two lose both.
        foreach (var tab in (ReadOnlySpan<Button>)[btnLeft, btnCenter, btnRight])
            (tab.Get<Image>()!.Colour, tab.Thing.Children[0].On) = (tab == chosen ? chosenTab : otherTab, tab == chosen);
    }

    public void OnButton_ChangePage(int page)
    {
        // The page number is cast straight to SharkHomeType, so the numbers set on the buttons
        // must match that enum. The open page is ruled out first, which spares the touch check for
        // a press that does nothing.
        if ((SharkHomeType)page == Home.m_SharkHomeType || IsMenuTouchBlocked()) return;
        Home.m_SharkHomeType = (SharkHomeType)page;
        InitSharkHome();
    }

    public void OnButton_TitleInfo()
    {
        if (IsMenuTouchBlocked()) return;
        if (Home.m_SharkHomeType == SharkHomeType.sharkRadio) m_SH_SharkRadio.ShowItemInfo();
        else if (Home.m_SharkHomeType == SharkHomeType.sharkPub) m_SH_SharkPub.ShowItemInfo();
    }

    public void OnButton_NotOpened()
    {
        if (!IsMenuTouchBlocked()) BFOAPI.showNotification(Localization.Get("QZM_HOME_RADIO_TIP_DESC19"));
    }

    public void OnButton_Close()
    {
        if (IsMenuTouchBlocked()) return;
        // Saves before the main menu takes over, so that what was changed in the home is kept.
        Deza.SaveGame();
        MenuManager.Instance.backMain(SharkType.none, false);
        SharksCarouselManager.Instance?.ActivateSharks(SharkType.none, true);
    }

    // ---- screens of a tab that need all the room

    public void SharkPubStartTask() => ShowPubTask(true);

    public void SharkPubTaskReturn()
    {
        // Set again as in Wake, because the home shows its own background instead of the carousel.
        MenuManager.Instance.showSharkCarousel = false;
        ShowPubTask(false);
    }

    public void SharkCameraShowMenu() => ShowBars(false);
    public void SharkCameraCloseMenu() => ShowBars(true);

    private void ShowBars(bool areShown) => m_content_Top.On = m_content_Bottom.On = areShown;

    private void ShowPubTask(bool isShown)
    {
        ShowBars(!isShown);
        // Only the first child of the pub is hidden. The pub's own object stays on, so its
        // component can still bring the player back.
        m_bgSharks.On = m_SH_SharkPub.Thing.Children[0].On = !isShown;
        m_sharkPubTask.On = isShown;
    }

    /// <summary>The camera's screens listen for themselves.</summary>
    private void ListenToKeys()
    {
        // Dressing a shark hides the top bar as the camera does, but its back key is handled here,
        // so it needs this exception.
        var isSettingUp = m_SH_SharkPub.m_openEquipPanel;
        if (!m_content_Top.On && !isSettingUp) return;
        if (IsBackPressed())
        {
            // Back leaves the dressing first; only a second press closes the home.
            if (isSettingUp) m_SH_SharkPub.OnTaskReturn();
            else OnButton_Close();
        }
    }

    // ---- the next day

    private void CountDown()
    {
        var now = ServerTimeManager.Instance.Now;
        // A clock that was set back has brought the next day nearer again.
        if (!caledRefreshAllDatetime || (calRefreshAllDatetime - now).TotalDays > 1)
        {
            // Takes today's refresh hour if it is still to come, else tomorrow's. Were the hour 5,
            // then 04:59 would give 05:00 today and 05:00 would give 05:00 tomorrow. The deadline
            // is therefore at most a day away, which is why a longer wait shows that the clock was
            // set back.
            const int hour = QZMSharkHomeManager.SHARKHOME_REFRESHHOUR;
            (calRefreshAllDatetime, caledRefreshAllDatetime) = (now.Date.AddHours(hour).AddDays(now.Hour >= hour ? 1 : 0), true);
        }
        (var before, timeSpan) = (timeSpan, calRefreshAllDatetime - now);
        // Passes the planned moment and not the current one, so a frame that comes late still
        // begins the day that was due.
        if (timeSpan <= TimeSpan.Zero) Home.BeginDayOf(calRefreshAllDatetime);
        // A save may begin the day as well, when the clock was moved.
        if (timeSpan <= TimeSpan.Zero || Home.DayBegan != dayShown) ShowDay();
        else if ((int)timeSpan.TotalSeconds != (int)before.TotalSeconds) WriteCountdown(Countdown(timeSpan));
    }

    /// <summary>
    /// CountDown calls this only when the whole second has changed, which saves formatting the text
    /// in every frame. Both tabs are written, whichever is open.
    /// </summary>
    private void WriteCountdown(string left)
    {
        m_SH_SharkRadio.m_lab_BotttomCountdown.Text = m_SH_SharkPub.m_lab_BotttomCountdown.Text = left;
        m_SH_SharkRadio.m_lab_RestCountdown.Text = Text("QZM_HOME_RADIO_TIP04", left);
        m_SH_SharkPub.m_lab_RestCountdown.Text = Text("QZM_HOME_BAR_TASK_TIP04", left);
    }

    /// <summary>
    /// Clears the deadline and notes the day before anything else, so that the next frame counts
    /// towards a new deadline and does not come here again for the same day.
    /// </summary>
    private void ShowDay()
    {
        (caledRefreshAllDatetime, dayShown) = (false, Home.DayBegan);
        // The task for which the shark is being dressed is gone.
        if (m_SH_SharkPub.m_openEquipPanel) m_SH_SharkPub.OnTaskReturn();
        InitShownTab();
    }
}
