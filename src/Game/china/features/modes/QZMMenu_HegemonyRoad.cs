/*
 * Drives the season's screen from its building to the start of a run. Wake creates the surrounding
 * page, adds the clean-up's tab if needed, fills the panels through Setup and only then moves its
 * own content into the page. Frame keeps the clocks going, ends the sale when the season runs out
 * and answers the back key. Both rewards and progress rest on Honor, the sum of stored bought
 * honor and the season's kills. A season that is over is replaced on leaving, or when a run is
 * started.
 */
using QZM;
using static ZELKAnalytics;
using PlayType = QZM.QZMModeSelectPage.SelectModePlayType;

/// <summary>
/// The screen of an invaders' season: its challenges and record on one panel, its road of honor on the other. It builds the page
/// with the three tabs around itself, and the tab of the clean-up while that is open.
/// </summary>
public sealed partial class QZMMenu_HegemonyRoad : UIMenu
{
    /// <summary>
    /// Names under which the players' progress is stored. Changing a string would make the game
    /// read the default instead of what was saved under the old one.
    /// </summary>
    public const string INV_PURCHASED_KEY = "QZMINVADERPURCHASEDKEY", INV_ADDITIVEHONOR_KEY = "INVADDITIVEHONORKEY";
    public const string INV_GETHONOR_LEFT_KEY = "INVGETHONORLEFTKEY", INV_GETHONOR_CENTER_KEY = "INVGETHONORCENTERKEY";
    public const string INV_GETHONOR_RIGHT_KEY = "INVGETHONORRIGHTKEY";

    private const float SizeOfProgress = 30;

    [Stored] public Button m_btnClose = null!, m_btnTopInfo = null!;
    [Stored] public Label m_labTitle = null!, m_labSessionEnds = null!;
    [Stored] public Thing m_rootOverlordTask = null!, m_rootOverlordRoad = null!, m_popupRoad = null!;

    // The challenges and the record.
    [Stored] public QZMMI_OverlordTaskView[] m_challengesView = [];
    [Stored] public UIColorFX m_cfLeftPlay = null!, m_cfCenterPlay = null!, m_cfRightPlay = null!;
    [Stored] public Thing m_killsContentGO = null!, m_killsEntryTemplateGO = null!;
    [Stored] public Label m_noEntriesLabel = null!, m_killsAmountLabel = null!, m_buyAmountLabel = null!;

    // The road, and the panel on which honor is to be had.
    [Stored] public RewardRoad m_road = null!;
    [Stored] public Thing m_rootGetHonor = null!, m_objGetHonorHint = null!, m_objLeftGeted = null!, m_objCenterGeted = null!, m_objRightGeted = null!;
    [Stored] public Button m_btnOpenHonor = null!, m_btnFreeHonor = null!, m_btnSmallIap = null!, m_btnBigIap = null!;
    [Stored] public UIColorFX m_leftUIFXShow = null!, m_CenterUIFXShow = null!, m_RightUIFXShow = null!;

    /// <summary>
    /// Chooses the panel. ChoosePanel reads it in the first frame, so a later change shows only
    /// after another call of ChoosePanel.
    /// </summary>
    public SharkInvaderStat sharkInvaderStat;

    private QZMModeSelectPage selectPage = null!;
    private QZMMenu_SevenDChallenge? sevenDays;
    private PackLocalStoreProduct? m_CenterHonorProduct, m_RightHonorProduct;
    /// <summary>
    /// mAdditiveHonor is a copy of the stored value and must be read again after a grant.
    /// secondsShown starts at a value no countdown reaches, so the first frame writes the label.
    /// </summary>
    private int mAdditiveHonor, secondsShown = int.MinValue;
    private bool mResetSessionWhenMenuClosed, isSaleOver;
    private Control? selectedOutsidePanels;

    private static SharkInvadersManager Season => SharkInvadersManager.Instance;
    private static REZManager Jam => REZManager.Instance;

    /// <summary>
    /// Bought honor counts like kills: 17 from packs and 40 kills reach the same steps as 57 kills.
    /// </summary>
    private int Honor => mAdditiveHonor + Season.GetTotalKillsAmount();

    /// <summary>A step that was reached, or the free pack.</summary>
    public static bool IsAnythingWaiting
    {
        get
        {
            // Read from storage and not from the field, because this is asked without a menu at
            // hand.
            var honor = QZMTool.getUserDataByKey(INV_ADDITIVEHONOR_KEY, 0) + Season.GetTotalKillsAmount();
            // Steps of the paid row count only with the pass, either noted already or still held
            // as an item. The free row needs no pass.
            return !IsTaken(FreePack) || Jam.GetInvaderRewardIndex(honor) > 0
                || Jam.GetInvaderIAPRewardIndex(honor) > 0 && (QZMTool.getUserDataByKey(INV_PURCHASED_KEY, false) || REZManager.HoldsPass);
        }
    }

    protected override void Wake()
    {
        MenuManager.Instance.showSharkCarousel = false;
        foreach (var view in m_challengesView) view.m_txtProgress.TextSize = SizeOfProgress;
        var own = Thing.Child("Content")!;
        selectPage = Templates.Make<QZMModeSelectPage>(QZMModeSelectPage.PATH, under: Thing)!;
        var content = selectPage.Thing.Child("Content")!;
        // The first question must stay on the left: it also sets the finish time on which the
        // tab's clock runs, even when the answer is no. After the end the tab is still made if
        // rewards wait.
        if (QZMMenu_SevenDChallenge.CalCanPlaySevenDChallenge() || QZMMenu_SevenDChallenge.IsAnythingWaiting) AddSevenDays(content);
        // Has to come before Setup, which draws the road from Honor.
        mAdditiveHonor = QZMTool.getUserDataByKey(INV_ADDITIVEHONOR_KEY, 0);
        Setup();
        own.SetParent(content, keepWorldPose: false);
        selectPage.InitUI(own, sevenDays.OrNone()?.Thing, this);
    }

    private void AddSevenDays(Thing content)
    {
        sevenDays = Templates.Make<QZMMenu_SevenDChallenge>(QZMMenu_SevenDChallenge.PATH, under: content)!;
        sevenDays.Setup(Jam.GetRewardIndex(), Jam.GetIAPRewardIndex());
        // The tab's arrow and its take-first button both end in this menu's own close action, so
        // the touch block holds for them too.
        sevenDays.m_closeBtnObj.Get<Button>()!.Clicked += OnCloseAction;
        sevenDays.Left += OnCloseAction;
        // The label belongs to the page, but the tab writes it together with its own clock.
        sevenDays.m_labSelectPageCountDownTime = selectPage.m_labLeftCountDownTime;
    }

    private void Setup()
    {
        UIMenu_SharkInvaders.ShowPurse();
        m_killsAmountLabel.Text = SuperSharksEntry.Signed(Season.GetTotalKillsAmount());
        SuperSharksEntry.ListRecord(m_killsEntryTemplateGO, m_killsContentGO, m_noEntriesLabel);
        SetupMissions();
        if (Season.IsSeasonOver()) CloseSeason();
        // A payment may have ended while the menu was closed.
        else if (!QZMTool.getUserDataByKey(INV_PURCHASED_KEY, false) && REZManager.HoldsPass) KeepPass();
        // The key is read after KeepPass may have set it, so a pass whose payment ended late shows
        // as owned at once.
        m_road.SetPass(RoadProducts.ForSale(Jam.PassProductId), QZMTool.getUserDataByKey(INV_PURCHASED_KEY, false));
        m_road.PassBought += KeepPass;
        InitMenuRewardPanel();
        SetupHonorPacks();
        if (Season.SessionStartedPopupShown) return;
        Season.SessionStartedPopupShown = true;
        ReportInvadersPopups(EInvadersPopupName.SeasonStarts, EInvadersPopupAction.Shown);
    }

    /// <summary>What it has earned can still be collected; the next one begins when the menu is closed.</summary>
    private void CloseSeason()
    {
        ReportInvadersPopups(EInvadersPopupName.SeasonOver, EInvadersPopupAction.Shown);
        (mResetSessionWhenMenuClosed, Season.CurrentSeasonId) = (true, -1);
        Deza.SaveGame(false);
    }

    /// <summary>The item goes in the same save that notes the pass, or a later season would find it.</summary>
    private static void KeepPass()
    {
        REZManager.TakePass();
        QZMTool.setUserDataByKey(INV_PURCHASED_KEY, true);
        Deza.SaveGame(false);
    }

    private void InitMenuRewardPanel()
    {
        m_buyAmountLabel.Text = SuperSharksEntry.Signed(mAdditiveHonor);
        m_road.ShowSteps(Jam.GetInvaderRewardIndex(Honor), Jam.GetInvaderIAPRewardIndex(Honor));
        // The goal of the bar is the honor that the last step needs. Steps count from 0, so a road
        // of ten views asks for step 9.
        m_road.ShowProgress(Jam.GetCurentInvaderRewardPorgress(Honor), Honor, Jam.GetCurrentNeedHonor(m_road.m_rewardsView.Length - 1));
    }

    protected override void FirstFrame()
    {
        m_objGetHonorHint.On = !IsTaken(FreePack);
        // This only greys the pictures; the press itself is refused in OnBtnRoadTaskStartClick,
        // which tells the player why.
        if (!QZMModeSelectPage.m_HegemonyRoadenabled) m_cfLeftPlay.saturation = m_cfCenterPlay.saturation = m_cfRightPlay.saturation = -1;
        ChoosePanel();
    }

    public void ChoosePanel()
    {
        // The panels that lie on top are closed first, or one opened on the road would stay over
        // the challenges.
        m_rootGetHonor.On = m_popupRoad.On = m_road.m_rootCollect.On = false;
        var isRoad = sharkInvaderStat == SharkInvaderStat.OverlordRoad;
        m_labTitle.Text = Localization.Get(isRoad ? "QZM_MOD_TITLE04" : "QZM_MOD_TITLE03");
        (m_rootOverlordRoad.On, m_rootOverlordTask.On) = (isRoad, !isRoad);
    }

    protected override void Frame()
    {
        ShowTimeLeft();
        // Called from here because the tab's own object may be hidden while its label on the page
        // has to count on.
        sevenDays.OrNone()?.ShowTimeLeft();
        if (!isSaleOver && Season.IsSeasonOver()) EndSale();
        var goesBack = IsToGoBack();
        if (BFOAPI.isPopupShowing) return;
        // Remembers the last usable control while no panel is open. Once a panel is up the memory
        // is frozen, so NextButton can return to the button that opened it.
        if (!OpenPanel().Alive() && Interface.Selected.OrNone()?.Get<Control>() is { CanUse: true } selected) selectedOutsidePanels = selected;
        if (!goesBack) return;
        // One press undoes one layer: first the open panel, then the tab that still holds rewards,
        // which pays them and leaves, and last the menu itself.
        if (OpenPanel() is { } panel) panel.On = false;
        else if (sevenDays.OrNone() is { IsHoldingBack: true } tab) tab.OnBtnTakeFirst();
        else Leave();
    }

    /// <summary>
    /// Gives the first active panel in this order, or null when none is open. A new panel has to be
    /// added here, or the back key would leave the menu instead of closing it.
    /// </summary>
    private Thing? OpenPanel() => m_rootGetHonor.IsActive ? m_rootGetHonor
        : m_popupRoad.IsActive ? m_popupRoad
        : m_road.m_rootCollect.IsActive ? m_road.m_rootCollect
        : sevenDays.OrNone()?.m_road.m_rootCollect is { IsActive: true } collect ? collect : null;

    /// <summary>When a panel closes, keys and gamepad go on from the button that opened it.</summary>
    protected override Thing? NextButton => OpenPanel().OrNone() ?? (selectedOutsidePanels.OrNone() is { CanUse: true } opener ? opener.Thing : null);

    private void ShowTimeLeft()
    {
        var seconds = Season.GetSeasonSecondsLeft();
        // Frame asks far more often than the second changes, so the texts are built only for a new
        // value.
        if (seconds == secondsShown) return;
        m_labSessionEnds.Text = UIMenu_SharkInvaders.TimeLeft(secondsShown = seconds);
        // While the road is locked, the page's two labels are left alone until the season ends.
        // With 90 seconds left and a locked road only this menu's label changes; at 0 all three
        // show the same text.
        if (seconds >= 1 && !QZMModeSelectPage.m_HegemonyRoadenabled) return;
        selectPage.m_labCenterCountDownTime.Text = selectPage.m_labRightCountDownTime.Text =
            seconds < 1 ? m_labSessionEnds.Text : QZMModeSelectPage.CountDown(Season.GetSeasonTimeSpan());
    }

    /// <summary>The next season would wipe whatever is bought now.</summary>
    private void EndSale()
    {
        // Set first, because InitGetHonorPanel reads it to grey the packs, and Frame reads it so
        // that this runs once.
        isSaleOver = true;
        // Without a product there is no offer, but a pass already owned is passed on and keeps its
        // row.
        m_road.SetPass(null, m_road.HasPass);
        m_btnSmallIap.IsInteractable = m_btnBigIap.IsInteractable = false;
        InitGetHonorPanel();
    }

    public void OnCloseAction() => OnButton_Close();

    /// <summary>
    /// The touch block guards the button alone; the back key in Frame goes straight to Leave.
    /// </summary>
    public void OnButton_Close() { if (!IsMenuTouchBlocked()) Leave(); }

    /// <summary>The next season begins by paying for the last one.</summary>
    private void Leave()
    {
        if (mResetSessionWhenMenuClosed) Season.CreateNextSeason();
        UIMenu_SharkInvaders.Leave();
    }

    // ---- challenges

    public void SetupMissions() => SuperSharksChallengeView.FillAll(m_challengesView);

    public void OnButton_ClaimChallenge1() => Claim(0);
    public void OnButton_ClaimChallenge2() => Claim(1);
    public void OnButton_ClaimChallenge3() => Claim(2);

    private void Claim(int slot)
    {
        // The slot is the index of both the view and the season's challenge. When FlyCoins says
        // no, nothing is paid and the views stay as they are.
        if (IsMenuTouchBlocked() || !m_challengesView[slot].FlyCoins(slot)) return;
        Season.ApplyChallengeRewardQZM(slot);
        // Filled again after the payment, so that the views show the state it left. The selection
        // then moves to the play button of the same slot.
        SetupMissions();
        ButtonSelectedForJoystick = m_challengesView[slot].m_btnPlay.Thing;
    }

    public void OnButton_ChallengesInfo()
    {
        if (IsMenuTouchBlocked()) return;
        PopupManager.Instance.OpenPopup(PopupManager.EPopupType.SharkInvadersChallengesInfo,
            UIMenu_SharkInvaders.Reported(EInvadersPopupName.ChallengesInfo));
    }

    public void OnButton_TopInfo()
    {
        // One button serves both panels, so it explains whichever of them is on show.
        if (sharkInvaderStat == SharkInvaderStat.OverlordRoad) OnButton_HonorDetail();
        else OnButton_ChallengesInfo();
    }

    public void OnButton_HonorDetail()
    {
        m_popupRoad.On = true;
        ButtonSelectedForJoystick = m_popupRoad;
    }

    public void OnButton_PopupRoadClose() => m_popupRoad.On = false;

    // ---- into the sea

    public void OnBtnRoadTaskStartClick(int index)
    {
        if (!QZMModeSelectPage.m_HegemonyRoadenabled) { QZMModeSelectPage.TellRoadIsLocked(); return; }
        // Any index but 0, 1 or 2 keeps the play type that was set before.
        StartRun(index switch
        {
            0 => PlayType.invader_Sharkeater,
            1 => PlayType.invader_Nemesis,
            2 => PlayType.invader_Massacre,
            _ => QZMModeSelectPage.SELECT_MODE_PLAY_TYPE,
        });
    }

    public void OnBtnInvaderStartClick() => StartRun(PlayType.invaderRoad);

    /// <summary>
    /// Tests in turn whether a run can start, whether the shark is a basic one and whether the
    /// season still lasts. The first two come before the season is replaced, so a refused start
    /// changes nothing.
    /// </summary>
    private static void StartRun(PlayType from)
    {
        if (!QZMModeSelectPage.CanStartRun) return;
        if (!SharkStats.IsBasicShark(QZMModeSelectPage.SharkThatWouldSwim()))
        {
            BFOAPI.showNotification(Localization.Get("QZM_MOD_HUNT_SPECIAL"));
            return;
        }
        if (Season.IsSeasonOver())
        {
            // The page has stood open over its end. The invaders are those of the next one; first the player reads what the last one has paid.
            Season.CreateNextSeason();
            if (PopupManager.Instance.GetCurrentPopup<Popup_Message>() is { } paid)
            {
                // Closing the message calls this method afresh, so all the tests are made again
                // with the new season. If no message came up, the run starts straight away.
                paid.SetOnCloseCallback(_ => StartRun(from));
                return;
            }
        }
        // The kills are counted when this callback runs, so after a change of season NUM_BY_START
        // holds the new season's total and not the old one.
        QZMModeSelectPage.StartRun(isCleanUp: false, () =>
            (QZMModeSelectPage.SELECT_MODE_PLAY_TYPE, Season.NUM_BY_START, Season.mEnabledInSettings) = (from, Season.GetTotalKillsAmount(), true));
    }
}
