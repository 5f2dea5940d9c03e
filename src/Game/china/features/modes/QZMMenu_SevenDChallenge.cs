using QZM;

/// <summary>
/// The tab of the ocean's clean-up. It is there for seven days from the first visit on a computer, and after that, without its run and its
/// pass, until all that was earned is taken.
/// </summary>
public sealed class QZMMenu_SevenDChallenge : Component
{
    public const string PATH = "prefabs/QZMMenu_SevenDChallenge", SEVENDAY_CHALLENTE_TIME = "SEVENDAY_CHALLENTE_TIME";
    public const string PassId = "com.tarvo.bfo.qiritiaozhan";

    private const string EndMeanwhileKey = SEVENDAY_CHALLENTE_TIME + "_MEANWHILE";
    private const int Days = 7;

    private static readonly Vector2 timeOnTablets = new(200, -50);

    public static DateTime SEVEND_FINISH_Time;

    [Stored] public RewardRoad m_road = null!;

    /// <summary>One of the two stands in the corner: the way out, or the same with the rewards that wait.</summary>
    [Stored] public Thing m_closeBtnObj = null!, m_takeFirst = null!;
    [Stored] public Button m_btnPlay = null!;
    [Stored] public Label m_Lab_CountDownTime = null!;
    [Stored] public Area m_tranRootTime = null!;

    /// <summary>On the page's tab.</summary>
    public Label? m_labSelectPageCountDownTime;

    private TimeSpan timeSpan;
    private bool isOver;

    private static REZManager Jam => REZManager.Instance;

    private static bool HasPass => ZELK.IAP.InAppPurchase.Instance.isPurchased(PassId) || RoadProducts.HoldsMarker(PassId);

    /// <summary>Steps that were reached and can be taken.</summary>
    public static bool IsAnythingWaiting => Jam.GetRewardIndex() > 0 || Jam.GetIAPRewardIndex() > 0 && HasPass;

    /// <summary>The first question starts the seven days.</summary>
    public static bool CalCanPlaySevenDChallenge()
    {
        var now = ServerTimeManager.Instance.Now;
        var latest = now.AddDays(Days);
        // An end that lies further off comes from a clock that ran ahead, or this one is behind. Until it can be true another one holds, and for
        // good if that comes first.
        var key = QZMPlayerPrefHelper.getUserDataByKey(SEVENDAY_CHALLENTE_TIME, latest) > latest ? EndMeanwhileKey : SEVENDAY_CHALLENTE_TIME;
        SEVEND_FINISH_Time = QZMPlayerPrefHelper.getUserDataByKey(key, latest);
        if (SEVEND_FINISH_Time > latest) SEVEND_FINISH_Time = latest;
        var isOpen = SEVEND_FINISH_Time > now;
        QZMPlayerPrefHelper.setUserDataByKey(isOpen ? key : SEVENDAY_CHALLENTE_TIME, SEVEND_FINISH_Time);
        QZMPlayerPrefHelper.Save();
        return isOpen;
    }

    public void Setup(int rewardsToGive, int iapRewardsToGive)
    {
        m_road.SetPass(RoadProducts.ForSale(PassId), HasPass);
        m_road.ShowSteps(rewardsToGive, iapRewardsToGive);
        m_road.ShowProgress(Jam.GarbageCollected / Math.Max(Jam.GarbageForAll, 1), Jam.GarbageThatCounts, Jam.GarbageForAll);
        ShowWayOut(rewardsToGive == 0);
        m_road.Collected += () => ShowWayOut(true);
    }

    /// <summary>The arrow in the corner takes the rewards along, and so does whatever else leads back.</summary>
    public bool IsHoldingBack => m_takeFirst.IsActive;

    private void ShowWayOut(bool mayLeave) => (m_closeBtnObj.On, m_takeFirst.On) = (mayLeave, !mayLeave);

    public event Action? Left;

    /// <summary>Nobody leaves without his rewards: one press pays them, and goes back.</summary>
    public void OnBtnTakeFirst()
    {
        var things = m_road.ThingsToCollect;
        m_road.OnButton_CollectGet();
        Left?.Invoke();
        if (things.Length > 0) QZMTipReward.show(things);
    }

    protected override void FirstFrame() { if (QZMTool.IsDeviceTablet()) m_tranRootTime.Offset = timeOnTablets; }

    /// <summary>The menu's frames bring it here: the page's tab counts on while this one is hidden.</summary>
    public void ShowTimeLeft()
    {
        var left = SEVEND_FINISH_Time - ServerTimeManager.Instance.Now;
        if (left <= TimeSpan.Zero) End();
        if (isOver || (long)left.TotalSeconds == (long)timeSpan.TotalSeconds) return;
        timeSpan = left;
        m_Lab_CountDownTime.Text = $"{left.Days}天{left.Hours}时{left.Minutes}分{left.Seconds}秒后结束";
        Write(m_labSelectPageCountDownTime, QZMModeSelectPage.CountDown(left));
    }

    /// <summary>What the pass would add can no longer be earned.</summary>
    private void End()
    {
        if (isOver) return;
        isOver = true;
        m_btnPlay.Thing.On = false;
        m_road.SetPass(null, HasPass);
        m_road.ShowSteps(Jam.GetRewardIndex(), HasPass ? Jam.GetIAPRewardIndex() : 0);
        m_Lab_CountDownTime.Text = Localization.Get("FE_EVENT_TIME_ENDED");
        Write(m_labSelectPageCountDownTime, m_Lab_CountDownTime.Text);
    }

    public void OnBtnREZStartClick() => QZMModeSelectPage.StartRun(isCleanUp: true, static () =>
    {
        Jam.NUM_BY_START = Jam.GarbageCollected;
        Jam.GameRunsDone++;
        QZMModeSelectPage.SELECT_MODE_PLAY_TYPE = QZMModeSelectPage.SelectModePlayType.REZ7Days;
    });

    public void ShowChallengeInfo()
    {
        // The window is made anew for each message, and takes the gauge with it when it goes.
        PopupManager.Instance.OpenShowMessage(Localization.Get("QZM_MOD_TIP04"), "", null).Thing.Add<Popup_Additive_SDCMessage>();
    }
}
