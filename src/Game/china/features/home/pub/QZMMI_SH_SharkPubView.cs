/*
 * Draws one task of the pub and answers its buttons. Init is called again for each redraw; it
 * keeps the slot object it shares with the pub and draws everything from it, with ShownButton
 * choosing the one button to show. Between redraws the pub calls ShowProgress and hasCompleted
 * while the task runs. Presses go back to the pub with the poster's index, but a start first has
 * to pass IsCanStartTask, and beside a running task it may need a watched video too.
 */
using QZM;
using ZELK.Ads;
using static QZM.SharkHomeViews;
using static QZMMenu_SharkHome;
using Slot = QZM.QZMSharkHomeManager.SharkPubTaskReward;

/// <summary>The poster of one task in the pub.</summary>
public sealed class QZMMI_SH_SharkPubView : Component
{
    private const float SharkScale = 0.5f, KrakenScale = 0.25f;

    [Stored] public Label m_lab_Title = null!, m_lab_RedAmount = null!, m_lab_Mul = null!, m_lab_Desc = null!;
    [Stored] public Image m_img_Reward = null!, m_img_RewardFrame = null!, m_img_Mul = null!, m_img_Shark = null!;
    [Stored] public Thing m_parent_Stars = null!, m_tran_IsLock = null!;

    /// <summary>One of these is shown. The last one says that no further task may start.</summary>
    [Stored] public Thing m_obj_BtnStartTask = null!, m_obj_BtnStopTask = null!, m_obj_BtnAD = null!, m_obj_BtnGetReward = null!;
    [Stored] public Thing m_obj_BtnTaskUnempty = null!;
    [Stored] public Button m_obj_BtnIsLock = null!;
    [Stored] public ProgressBar m_progress = null!;

    private int m_Index;
    private QZMMI_SH_SharkPub m_SH_SharkPub = null!;
    private SharkType m_sharkType;
    /// <summary>
    /// An empty slot stands here until Init. Afterwards it is the pub's own object, so changes made
    /// there are seen here without copying.
    /// </summary>
    private Slot m_sharkPubTaskReward = new();

    private static QZMSharkHomeManager Home => QZMSharkHomeManager.Instance;

    /// <summary>None for a slot for which no draw has reached a task.</summary>
    public Thing? ShownButton => m_sharkPubTaskReward switch
    {
        { mName: "" } => null,
        { mComplete: true } => m_obj_BtnGetReward,
        { mInProgress: true } => m_obj_BtnStopTask,
        _ => Home.m_pubInPorgressTaskNum switch
        {
            0 => m_obj_BtnStartTask,
            < QZMSharkHomeManager.SHARKPUB_MAX_TASK_NUM => Home.isPubTaskPaid ? m_obj_BtnStartTask : m_obj_BtnAD,
            _ => m_obj_BtnTaskUnempty,
        },
    };

    protected override void FirstFrame()
    {
        Bind(m_obj_BtnStartTask, OnButton_StartTask);
        Bind(m_obj_BtnStopTask, OnButton_StopTask);
        Bind(m_obj_BtnAD, OnButton_StartTaskByAD);
        Bind(m_obj_BtnGetReward, OnButton_GetReward);
        Bind(m_obj_BtnIsLock.Thing, OnButton_IsLock);
    }

    /// <summary>
    /// Every button passes through this one gate, so the handlers need no test of their own for
    /// presses that are to be ignored.
    /// </summary>
    private static void Bind(Thing button, Action handler) => button.Get<Button>()!.Clicked += () =>
        { if (!IsPressIgnored()) handler(); };

    // ---- what it shows

    public void Init(QZMMI_SH_SharkPub sh_SharkPub, int index, Slot sharkPubTaskReward)
    {
        var slot = sharkPubTaskReward;
        m_SH_SharkPub = sh_SharkPub;
        m_Index = index;
        m_sharkPubTaskReward = slot;
        // Sets m_sharkType, which ShowState below needs for the name in its text.
        ShowShark(SharkStats.ParseSharkType(slot.mUseShark));
        m_lab_Title.Text = slot.mName;
        // An emptied slot has no task, and ShowReward then hides the picture and clears the
        // amount.
        ShowReward(Home.GetPubRedwardConfig(slot.mName));
        (m_img_Mul.Thing.On, m_lab_Mul.Text) = (slot.mMulNum > 1 && slot.IsOccupied, $"{slot.mMulNum * 100}%");
        ShowState(slot);
        // With no task running the start button is shown. With some running, but fewer than the
        // maximum, it is shown only if a video has been paid in, otherwise the video button; at
        // the maximum comes the button that starts nothing. A finished or running slot is decided
        // before any of this.
        ShowOnly(ShownButton, m_obj_BtnStartTask, m_obj_BtnStopTask, m_obj_BtnAD, m_obj_BtnGetReward, m_obj_BtnTaskUnempty);
        // A press still says that the day allows no more.
        foreach (var start in (Thing[])[m_obj_BtnStartTask, m_obj_BtnAD]) start.Get<Button>()!.LooksDisabled = !Home.HasPubTaskLeft;
        ShowTier(m_parent_Stars, slot.mSelfLevel);
        ShowLock(m_tran_IsLock, slot.mLock);
    }

    private void ShowShark(SharkType shark)
    {
        // A slot without a shark falls back to the reef shark, so the picture and the name always
        // have a type to look up.
        m_sharkType = shark == SharkType.none ? SharkType.reef : shark;
        m_img_Shark.Sprite = Atlas.GetSharkMuseum(m_sharkType);
        m_img_Shark.Thing.LocalScale = new Vector3(m_sharkType == SharkType.kraken ? KrakenScale : SharkScale);
    }

    private void ShowReward(QZMSharkHomeManager.SharkPubTaskConf? task)
    {
        (m_img_Reward.Thing.On, m_img_RewardFrame.Thing.On) = (task != null, false);
        m_lab_RedAmount.Text = task == null ? "" : Amount(task.mSku, task.mAmount);
        if (task == null) return;
        // Currencies have a picture that depends on the amount; other rewards are drawn as a head,
        // which may use the frame hidden above.
        if (IsCurrency(task.mSku)) m_img_Reward.Sprite = CurrencyPicture(task.mSku, task.mAmount);
        else ShowHead(task.mSku, m_img_Reward, m_img_RewardFrame);
    }

    private void ShowState(Slot slot)
    {
        (m_progress.formater, m_progress.Total) = (progressFormater, slot.mUseSeconds);
        // Progress is set to exactly Total, because progressFormater recognises the end by
        // equality. A waiting slot leaves the bar's progress alone.
        if (slot.mComplete) m_progress.Progress = m_progress.Total;
        else if (slot.mInProgress) ShowProgress(ServerTimeManager.Instance.Now);
        m_lab_Desc.Text = Text(slot.mComplete ? "QZM_HOME_BAR_TASK_TIP07" : slot.mInProgress ? "QZM_HOME_BAR_TASK_TIP06"
            : "QZM_HOME_BAR_TASK_TIP02",
            QZMTool.sharkStats(m_sharkType).LocalisedShortName);
    }

    /// <summary>In whole seconds, so that the label is not written anew in every frame.</summary>
    public void ShowProgress(DateTime now)
    {
        // Fractions are cut off: 59.9 seconds count as 59, and the bar moves again at 60.
        var seconds = (int)duration(now).TotalSeconds;
        if (seconds != (int)m_progress.Progress) m_progress.Progress = seconds;
    }

    /// <summary>
    /// Shows the time left, not the time passed: 120 of 300 seconds gives the text for 180.
    /// </summary>
    public string progressFormater(float progress, float total) =>
        progress == total ? Localization.Get("QZM_HOME_BAR_TASK_TIP42")
            : QZMTool.formatTimeSpan(TimeSpan.FromSeconds(total - progress));

    /// <summary>
    /// A start time that was never set counts as no time passed, instead of the centuries since the
    /// smallest date.
    /// </summary>
    public TimeSpan duration(DateTime now) =>
        m_sharkPubTaskReward.mStartTime == DateTime.MinValue ? TimeSpan.Zero : m_sharkPubTaskReward.TimePassed(now);

    /// <summary>
    /// Compares the uncut time: a task of 90 seconds is not done at 89.9 but is at 90. One of 0
    /// seconds is done at the first look.
    /// </summary>
    public bool hasCompleted(DateTime now) => duration(now).TotalSeconds >= m_sharkPubTaskReward.mUseSeconds;

    // ---- starting

    /// <summary>Tells the player why, when the answer is no.</summary>
    public bool IsCanStartTask()
    {
        // A new day has just taken the task down, and hangs another in this frame.
        if (m_sharkPubTaskReward.mName == "") return false;
        // An evolved type is traced back to its base type, and any other type is its own first
        // form. The base tells whether the evolution has been reached.
        var (shark, allowed) = (QZMTool.sharkStats(m_sharkType), Home.m_currentPubUpgradeConfig.m_dailyPubNum);
        var firstForm = shark.isEvolution ? shark.baseSharkType : m_sharkType;
        // The first reason that applies is the one told, so the order matters: the day's limit,
        // then owning the shark, then its form, then where it is. An evolved type fails if its
        // base has not evolved, and a first form fails if it has. Discovery is asked about the
        // first form, the pub about the exact type.
        if (!Home.HasPubTaskLeft) BFOAPI.showNotification(Text("QZM_HOME_BAR_TASK_TIP44", allowed, allowed));
        else if (shark.progress.playLocked) ShowPopup_NotHaveShark(0);
        else if (firstForm != m_sharkType && !QZMTool.sharkStats(firstForm).IsEvolved) ShowPopup_NotHaveShark(1);
        else if (!shark.isEvolution && shark.IsEvolved) ShowPopup_NotHaveShark(2);
        else if (QZMManager.Instance.missionDiscovery.isExploring(firstForm.ToString())) m_SH_SharkPub.ShowPopup_InDiscovery();
        else if (QZMSharkHomeManager.SharkIsInPub(m_sharkType)) m_SH_SharkPub.ShowPopup_InPubTasked();
        else return true;
        return false;
    }

    public void ShowPopup_NotHaveShark(int stat) => m_SH_SharkPub.ShowPopup_NotHaveShark(stat);

    public void OnButton_StartTask()
    {
        if (IsCanStartTask()) m_SH_SharkPub.OnButton_OpenTask(m_Index, m_sharkType, m_sharkPubTaskReward);
    }

    public void OnButton_StartTaskByAD()
    {
        // Asked before the video, so that nobody watches one for a task that cannot start. It also
        // rules out the empty name, on which the lookup below relies.
        if (!IsCanStartTask()) return;
        BFOAPI.isSpinnerRunning = true;
        var sku = Home.GetPubRedwardConfig(m_sharkPubTaskReward.mName)!.mSku;
        var reward = IsCurrency(sku) ? sku + "_Home_Bar" : sku.Contains(QZMSharkHomeManager.MaterialHead) ? "MaterialHead"
            : "SharkHead";
        VideoAdsManager.Instance.ShowAd(AdLocationName.SharkHomePub, OnVideoEnded, false, "Bar", reward);
    }

    /// <summary>The rules are asked again: a new day may have hung another task here meanwhile.</summary>
    private void OnVideoEnded(AdResult result)
    {
        // Comes first, so the spinner also ends when the video was not watched.
        BFOAPI.isSpinnerRunning = false;
        if (!VideoAdsManager.IsWatched(result)) return;
        // Kept and saved before the test for a living screen, so a watched video still counts if
        // the player has left meanwhile.
        Home.isPubTaskPaid = true;
        Deza.SaveGame();
        if (!this.Alive()) return;
        // With the permission set, this redraw can turn the video button into the start button.
        m_SH_SharkPub.InitViews();
        OnButton_StartTask();
    }

    public void OnButton_StopTask() => m_SH_SharkPub.OnButton_StopTask(m_Index);
    public void OnButton_GetReward() => m_SH_SharkPub.OnButton_GetReward(m_Index, m_img_Reward.Thing.Position);
    public void OnButton_IsLock() => m_SH_SharkPub.OnButton_IsLock(m_Index);
}
