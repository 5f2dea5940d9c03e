/*
 * Runs the pub's main screen, which ties each poster in m_pubViews to the slot with the same
 * index. Init fetches the slots, and InitViews redraws the whole screen from them after a change.
 * A slot goes from waiting to mInProgress to mComplete; Frame notices when the time is up, and
 * OnButton_GetReward pays out and has a new task drawn. The posters pass their presses here by
 * index, and questions go through a popup that calls back with the same index. Counts, prices and
 * the pub's level live in QZMSharkHomeManager.
 */
using QZM;
using static QZM.SharkHomeViews;
using static QZMMenu_SharkHome;
using Slot = QZM.QZMSharkHomeManager.SharkPubTaskReward;

/// <summary>The pub: three tasks on which sharks are sent, to come back with a reward.</summary>
public sealed partial class QZMMI_SH_SharkPub : Component
{
    /// <summary>
    /// Popup_Additive_SharkPubWnds uses these numbers as indexes into its panels, so a kind added
    /// or moved here has to be added or moved there as well.
    /// </summary>
    public enum PubPopupType { StopTask, StopDiscovery, InDiscovery, InPubTask, NotHavedShark, NeedNotEvolution, NeedEvolution }

    /// <summary>The menu hears when the setup of a task opens and closes.</summary>
    public Action? onSharkPubStartTask, onSharkPubTaskReturn;

    /// <summary>The menu's title, while this tab is shown.</summary>
    public Label? m_textTitle;

    [Stored] public QZMMI_SP_SharkEquip m_SP_SharkEquip = null!;
    [Stored] public QZMMI_SH_SharkPubView[] m_pubViews = [];

    // The setup of a task.
    [Stored] public Button m_btnClose = null!, m_btnEquipAll = null!;
    [Stored] public Thing m_btnSetOut = null!, m_btnUnequipAll = null!;
    [Stored] public Label m_lab_SharkTaskTitle = null!, m_lab_EqPets = null!, m_lab_EqEquipments = null!, m_lab_TaskTime = null!;

    /// <summary>One of the two is shown: the day's claims are used up, or not.</summary>
    [Stored] public Thing m_obj_AllComplete = null!, m_obj_AllNotComplete = null!;
    [Stored] public Label m_lab_RefreshCost = null!, m_lab_GetedPubNum = null!, m_lab_MaxRefreshLevel = null!;
    [Stored] public UIColorFX m_fxRefreshTask = null!;

    /// <summary>The menu writes these.</summary>
    [Stored] public Label m_lab_RestCountdown = null!, m_lab_BotttomCountdown = null!;

    /// <summary>
    /// True from OnButton_OpenTask until EndSetup. Frame counts the worn wares and
    /// OnButton_StartTask works only in between.
    /// </summary>
    public bool m_openEquipPanel;

    /// <summary>New tasks want to be seen before others are paid for.</summary>
    private const float SecondsToReadTasks = 1;
    /// <summary>
    /// Minus infinity lets the first press through, as the time since then is longer than any wait.
    /// </summary>
    private double refreshedAt = double.NegativeInfinity;

    private int m_useViewIndex, m_usePetNum, m_useEquipmentNum;
    private SharkType m_equipSharkType;
    /// <summary>
    /// Filled only while a setup is open; Share divides by the second count.
    /// </summary>
    private List<string> m_allPetIds = [], m_allEquipIds = [];
    private List<Slot> m_sharkPubTaskRewards = [];

    private static QZMSharkHomeManager Home => QZMSharkHomeManager.Instance;
    private static bool HasClaimsLeft => Home.m_currentPubCompleteNum < Home.m_currentPubUpgradeConfig.m_dailyPubNum;

    /// <summary>Nobody pays for tasks on which no shark can be sent today.</summary>
    private static int RefreshPrice =>
        Home.HasPubTaskLeft ? Home.CalPubCanRefreshNum() * QZMSharkHomeManager.SHARKPUB_REFRESH_ONE_TASK_CONST : 0;

    /// <summary>
    /// Gives null for an index outside the list, which also covers the time before Init, when the
    /// list is empty and Frame may already run.
    /// </summary>
    private Slot? SlotAt(int index) => index >= 0 && index < m_sharkPubTaskRewards.Count ? m_sharkPubTaskRewards[index] : null;

    protected override void FirstFrame() => m_btnClose.Clicked += OnButton_LeaveTask;

    public void Init()
    {
        // Finished tasks are settled before the first drawing, so that it already shows them as
        // done.
        Home.CalPubTaskIsComplete();
        m_sharkPubTaskRewards = Home.GetSharkPubReward(true);
        InitViews();
    }

    public void InitViews()
    {
        Write(m_textTitle, Text("QZM_HOME_BAR_TITLE01", Home.m_sharkPubLevel));
        // There has to be a slot for every poster, since this reads the list without SlotAt.
        for (var i = 0; i < m_pubViews.Length; i++) m_pubViews[i].Init(this, i, m_sharkPubTaskRewards[i]);
        // Comes after the posters' Init, which has just decided which of these buttons are shown.
        BeginAtRewards(Array.ConvertAll(m_pubViews, static view => view.m_obj_BtnGetReward),
            [.. Array.ConvertAll(m_pubViews, static view => view.m_obj_BtnStartTask), .. Array.ConvertAll(m_pubViews, static view => view.m_obj_BtnAD)]);
        SetNewRefreshMaxLevel(Home.m_pubMaxRefreshLevel);
        (m_obj_AllNotComplete.On, m_obj_AllComplete.On) = (HasClaimsLeft, !HasClaimsLeft);
        m_lab_GetedPubNum.Text = Text(HasClaimsLeft ? "QZM_HOME_BAR_TASK_TIP03" : "QZM_HOME_BAR_TASK_TIP44",
            Home.m_currentPubCompleteNum, Home.m_currentPubUpgradeConfig.m_dailyPubNum);
        InitRefreshBtn();
    }

    public void SetNewRefreshMaxLevel(int realindex) => m_lab_MaxRefreshLevel.Text = Text("QZM_HOME_RADIO_TIP07", realindex);

    /// <summary>
    /// A price of 0 drains the colour from the button, which can still be pressed and then tells
    /// the reason.
    /// </summary>
    public void InitRefreshBtn() =>
        (m_lab_RefreshCost.Text, m_fxRefreshTask.saturation) = (Amounts.Of(RefreshPrice), RefreshPrice == 0 ? -1 : 0);

    protected override void Frame()
    {
        // The counts are compared in each frame, and the labels are written only after a change.
        if (m_openEquipPanel && CountWorn()) SetEquipPetAndEquipment();
        var now = ServerTimeManager.Instance.Now;
        for (var i = 0; i < m_pubViews.Length; i++)
        {
            // Waiting and finished slots are passed over. Once mComplete is set below, the slot no
            // longer gets past this line, so its end is handled once.
            if (SlotAt(i) is not { mInProgress: true, mComplete: false } slot) continue;
            m_pubViews[i].ShowProgress(now);
            if (!m_pubViews[i].hasCompleted(now)) continue;
            slot.mComplete = true;
            InitViews();
        }
    }

    // ---- the buttons of a slot

    public void OnButton_GetReward(int itemIndex, Vector3 fromPos)
    {
        // The task is looked up by name before the name is emptied below. A second press finds
        // mComplete false and gives nothing.
        if (SlotAt(itemIndex) is not { mComplete: true } slot || Home.GetPubRedwardConfig(slot.mName) is not { } task) return;
        slot.mName = "";
        slot.mInProgress = slot.mComplete = false;
        Home.GiveRewardBYPub(slot, task, fromPos);
        // The level is checked before the redraw, so that InitViews writes the title and the day's
        // limit as they stand after an upgrade.
        CalIsCanUpgrade();
        Home.RefreshNewPubRewardByIndex(itemIndex);
        InitViews();
    }

    public void CalIsCanUpgrade()
    {
        // One call raises the pub by at most one level.
        if (Home.m_pubUpdatedNum < Home.m_currentPubUpgradeConfig.m_updateNeedNum) return;
        Home.SharkPubUpgrade();
        // Read after the upgrade, so the report carries the level as it is then.
        ZELKAnalytics.ReportNewsPopupActionWithSharkHomeRadio($"Home_Bar{Home.m_sharkPubLevel}", "", "");
        ShowPopWnd<Popup_Additive_SharkPubUpgrade>(Localization.Get("QZM_HOME_BAR_TASK_TIP37"));
    }

    /// <summary>
    /// Nothing stops yet: the popup calls ConfirmStopTask with this index if the player agrees.
    /// </summary>
    public void OnButton_StopTask(int itemIndex) => ShowMessage(PubPopupType.StopTask, itemIndex);

    /// <summary>A task that has ended while the player was asked keeps its reward.</summary>
    public void ConfirmStopTask(int itemIndex)
    {
        // Has to come before the test, so that a task whose time ran out under the open question
        // counts as complete and is not stopped.
        Home.CalPubTaskIsComplete();
        if (SlotAt(itemIndex) is { mInProgress: true, mComplete: false } slot)
        {
            Home.PubStopTask(slot);
            slot.mInProgress = false;
        }
        RedrawAndSave();
    }

    public void OnButton_IsLock(int itemIndex)
    {
        if (SlotAt(itemIndex) is not { } slot) return;
        slot.mLock = !slot.mLock;
        RedrawAndSave();
    }

    public void PubTaskComplete(Slot slot)
    {
        // Marks and saves without redrawing; OnButton_StartTask calls InitViews itself afterwards.
        slot.mComplete = true;
        Deza.SaveGame();
    }

    public void PubTaskComplete(int itemIndex) { if (SlotAt(itemIndex) is { } slot) PubTaskComplete(slot); }

    private void RedrawAndSave()
    {
        InitViews();
        Deza.SaveGame();
    }

    // ---- other tasks

    public void OnButton_PubRefresh()
    {
        if (!HasClaimsLeft || Clock.SinceStart - refreshedAt < SecondsToReadTasks || IsPressIgnored()) return;
        // The price is taken once, so the sum offered is also the sum paid, even if the tasks
        // change while the player decides.
        var (price, allowed) = (RefreshPrice, Home.m_currentPubUpgradeConfig.m_dailyPubNum);
        // RefreshPrice is 0 in this case too, so it has to be told apart before the test for 0,
        // which then means that no task can be exchanged. Two exchangeable tasks cost twice the
        // price of one.
        if (!Home.HasPubTaskLeft) BFOAPI.showNotification(Text("QZM_HOME_BAR_TASK_TIP44", allowed, allowed));
        else if (price == 0) BFOAPI.showNotification(Localization.Get("QZM_HOME_BAR_TASK_TIP43"));
        else BuyingProgress.Instance.UpsellWithX(false, price, ZELKAnalytics.ETopUpOrigin.BuyItem,
            canPay => { if (canPay && this.Alive()) Refresh(price); });
    }

    private void Refresh(int price)
    {
        // Starts the wait that OnButton_PubRefresh checks, so a quick second press does not pay
        // for the next exchange.
        refreshedAt = Clock.SinceStart;
        Payment.For(false, price, () => Home.RefreshPubRewardConfigs());
        InitViews();
    }

    public void OnButton_ShowRefreshPub()
    {
        if (IsPressIgnored()) return;
        ShowPopWnd<Popup_Additive_SharkPubRefresh>(Localization.Get("QZM_HOME_BAR_TASK_TIP12"),
            InitRefreshBtn).m_QZMMI_SH_SharkPub = this;
    }

    // ---- messages

    public void ShowItemInfo() => ShowPopWnd<Popup_Additive_SharkPubInfo>(Text("QZM_HOME_BAR_TASK_TIP13", Home.m_sharkPubLevel));

    /// <summary>0: he is not owned; 1: he has to evolve; 2: he has to be in his first form.</summary>
    public void ShowPopup_NotHaveShark(int stat) =>
        ShowMessage(stat switch
        {
            1 => PubPopupType.NeedEvolution,
            2 => PubPopupType.NeedNotEvolution,
            _ => PubPopupType.NotHavedShark
        });

    public void ShowPopup_InDiscovery() => ShowMessage(PubPopupType.InDiscovery);
    public void ShowPopup_InPubTasked() => ShowMessage(PubPopupType.InPubTask);

    /// <summary>
    /// InitWnds follows at once on the new window, because its first frame already needs the kind.
    /// The index matters only for a question; the other kinds leave it at 0.
    /// </summary>
    private void ShowMessage(PubPopupType kind, int itemIndex = 0) =>
        ShowPopWnd<Popup_Additive_SharkPubWnds>(Localization.Get(TextKey.accountbandtip)).InitWnds(kind, this, itemIndex);
}
