namespace QZM;

/// <summary>Three tabs: the seven days of the clean-up, the challenges of the invaders' season, and its road.</summary>
public sealed class QZMModeSelectPage : Component
{
    public enum SelectModePlayType { none, REZ7Days, invader_Sharkeater, invader_Friend, invader_Nemesis, invader_Massacre, invaderRoad }

    public const string PATH = "prefabs/QZMModeSelectPage";
    public const SharkType minHegemonyRoadUnlockSharkType = SharkType.hammerhead;

    private const int Left = 0, Centre = 1, Right = 2;
    private const float HalfApart = 200;

    private static readonly Colour chosen = Colour.Hex("71C0C4"), resting = Colour.Hex("2A6380");

    /// <summary>From where the next run was started, until its start has been reported.</summary>
    public static SelectModePlayType SELECT_MODE_PLAY_TYPE;

    public static bool m_HegemonyRoadenabled;

    /// <summary>The tab, which the next visit shows again.</summary>
    public static int m_index;

    [Stored] public Button btnLeft = null!, btnCenter = null!, btnRight = null!;
    [Stored] public Thing rezHintObj = null!, invaderHintObj = null!, newHintObj = null!;
    [Stored] public Label m_labLeftCountDownTime = null!, m_labCenterCountDownTime = null!, m_labRightCountDownTime = null!;

    private QZMMenu_HegemonyRoad m_menuHegemonyRoad = null!;
    private Thing m_ContentInvaderUI = null!;
    private Thing? m_ContentGGJUI;

    /// <summary>On any of the tabs that are open to the player.</summary>
    public static bool IsAnythingWaiting => QZMMenu_SevenDChallenge.IsAnythingWaiting || QZMModeButton.OwnsSharkFrom(minHegemonyRoadUnlockSharkType)
        && (SharkInvadersManager.Instance.IsNextAwaited || SharkInvadersManager.Instance.HasChallengesCompleted()
            || QZMMenu_HegemonyRoad.IsAnythingWaiting);

    public bool IsHegemonyRoadModeEnabled() => QZMModeButton.OwnsSharkFrom(minHegemonyRoadUnlockSharkType);

    public static void TellRoadIsLocked() => BFOAPI.showNotification(NamingTheShark(TextKey.modeLockDesc));

    private static string NamingTheShark(string key) =>
        string.Format(Localization.Get(key), QZMTool.sharkStats(minHegemonyRoadUnlockSharkType).LocalisedName);

    public static string CountDown(TimeSpan left) => $"{(int)left.TotalHours}:{left.Minutes}:{left.Seconds}";

    /// <summary>Else the main menu would not hear the press either, and the player would stand there without having left.</summary>
    public static bool CanStartRun => !Deza.IsButtonClickInProcess() && !BFOAPI.isPopupShowing;

    /// <summary>Goes to the main menu, and from there into the sea unless the shark that would swim is away.</summary>
    public static void StartRun(bool isCleanUp, Action mark)
    {
        if (!CanStartRun) return;
        var isFree = !IsBusy(SharkThatWouldSwim());
        var menu = MenuManager.Instance.backMain(SharkType.none, false);
        if (isFree) menu.Play(isCleanUp, mark);
    }

    public static SharkType SharkThatWouldSwim()
    {
        var sharks = Deza._Instance._SharkStats;
        return sharks.CurrentStats.progress.playLocked ? sharks.lastPlayedBasicShark : sharks.currentShark;
    }

    private static bool IsBusy(SharkType shark) => QZMSharkHomeManager.SharkIsInPub(shark)
        || QZMManager.Instance.missionDiscovery.isExploring(BFOMissionDiscovery.ExplorerName(shark));

    protected override void Wake()
    {
        m_HegemonyRoadenabled = IsHegemonyRoadModeEnabled();
        if (!m_HegemonyRoadenabled) m_labCenterCountDownTime.Text = m_labRightCountDownTime.Text = NamingTheShark(TextKey.modeLockTip);
        btnLeft.Clicked += OnBtnLeftClick;
        btnCenter.Clicked += OnBtnCenterClick;
        btnRight.Clicked += OnBtnRightClick;
    }

    /// <summary>After the seven days there is no content for the left tab.</summary>
    public void InitUI(Thing invaderUI, Thing? ggUI, QZMMenu_HegemonyRoad menuHegemonyRoad)
    {
        m_ContentInvaderUI = invaderUI;
        m_ContentGGJUI = ggUI;
        m_menuHegemonyRoad = menuHegemonyRoad;
        if (!ggUI.Alive())
        {
            btnLeft.Thing.On = false;
            RewardRoad.MoveTo(btnCenter, -HalfApart);
            RewardRoad.MoveTo(btnRight, HalfApart);
            if (!m_HegemonyRoadenabled) TellRoadIsLocked();
        }
        // The pass, which costs money, lies nearer to its tab.
        else btnLeft.Neighbours(right: btnCenter, above: ggUI.Get<QZMMenu_SevenDChallenge>()!.m_btnPlay);
        RefreshBottomSelect();
        RefreshPage();
    }

    public void RefreshBottomSelect()
    {
        if (m_HegemonyRoadenabled) return;
        foreach (var tab in (Button[])[btnCenter, btnRight]) (tab.Get<UIColorFX>()!.saturation, tab.Thing.Child("Img_lock")!.On) = (-1, true);
    }

    public void RefreshPage()
    {
        if (m_index == Left && !m_ContentGGJUI.Alive()) m_index = Centre;
        if (m_index is >= Left and <= Right) ShowTab();
    }

    private void ShowTab()
    {
        if (m_index != Left)
        {
            m_menuHegemonyRoad.sharkInvaderStat = m_index == Centre ? SharkInvaderStat.OverlordTask : SharkInvaderStat.OverlordRoad;
            m_menuHegemonyRoad.ChoosePanel();
        }
        m_ContentInvaderUI.On = m_index != Left;
        Show(m_ContentGGJUI, m_index == Left);
        // An open tab tells its time at its head, and in another form.
        m_labLeftCountDownTime.Thing.On = m_index != Left;
        m_labCenterCountDownTime.Thing.On = m_labRightCountDownTime.Thing.On = m_index == Left || !m_HegemonyRoadenabled;
        Button[] tabs = [btnLeft, btnCenter, btnRight];
        for (var i = 0; i < tabs.Length; i++)
        {
            var face = tabs[i].Thing.Children[0];
            face.Get<Image>()!.Colour = i == m_index ? chosen : resting;
            face.Children[0].On = i == m_index && (i == Left || m_HegemonyRoadenabled);
        }
    }

    public void OnBtnLeftClick() => Choose(Left);
    public void OnBtnCenterClick() => Choose(Centre);
    public void OnBtnRightClick() => Choose(Right);

    private void Choose(int tab)
    {
        if (tab != Left && !m_HegemonyRoadenabled) { TellRoadIsLocked(); return; }
        m_index = tab;
        RefreshPage();
    }

    protected override void Frame()
    {
        newHintObj.On = m_HegemonyRoadenabled && QZMMenu_HegemonyRoad.IsAnythingWaiting;
        rezHintObj.On = QZMMenu_SevenDChallenge.IsAnythingWaiting;
        invaderHintObj.On = m_HegemonyRoadenabled && SharkInvadersManager.Instance.HasChallengesCompleted();
    }
}
