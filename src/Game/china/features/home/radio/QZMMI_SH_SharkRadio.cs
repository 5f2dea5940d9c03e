/*
 * Draws the radio tab from the home manager's slots and runs the refresh button's countdown. Init
 * fetches the slots, shows each through the Station of its index, then the day's claims and the
 * button; the button handlers call it again after changes. Between those calls Frame alone keeps
 * the button up to date. Both share m_btnCanRefresh, which decides how the button looks and
 * whether a press counts.
 */
using QZM;
using static QZM.SharkHomeViews;

/// <summary>The radio: three rewards, each of which a video makes ready to be claimed.</summary>
public sealed partial class QZMMI_SH_SharkRadio : Component
{
    /// <summary>What shows one slot.</summary>
    public readonly record struct Station(Label Title, Label RedAmount, Image Reward, Image HeadReward, Image HeadRewardFrame, Label Desc, Thing Stars,
        Thing BtnAD, Thing BtnGetReward, Thing IsLock);

    /// <summary>
    /// In this row and those below, First, Second and Third belong to slots 0, 1 and 2 of the
    /// indexer.
    /// </summary>
    [Stored] public Label m_lab_First_Title = null!, m_lab_Second_Title = null!, m_lab_Third_Title = null!;
    [Stored] public Label m_lab_First_RedAmount = null!, m_lab_Second_RedAmount = null!, m_lab_Third_RedAmount = null!;
    [Stored] public Image m_img_First_Reward = null!, m_img_Second_Reward = null!, m_img_Third_Reward = null!;
    [Stored] public Image m_img_First_HeadReward = null!, m_img_Second_HeadReward = null!, m_img_Third_HeadReward = null!;
    [Stored] public Image m_img_First_HeadRewardFrame = null!, m_img_Second_HeadRewardFrame = null!, m_img_Third_HeadRewardFrame = null!;
    [Stored] public Label m_lab_First_Desc = null!, m_lab_Second_Desc = null!, m_lab_Third_Desc = null!;
    [Stored] public Thing m_parent_First_Stars = null!, m_parent_Second_Stars = null!, m_parent_Third_Stars = null!;
    [Stored] public Thing m_obj_First_BtnAD = null!, m_obj_Second_BtnAD = null!, m_obj_Third_BtnAD = null!;
    [Stored] public Thing m_obj_First_BtnGetReward = null!, m_obj_Second_BtnGetReward = null!, m_obj_Third_BtnGetReward = null!;
    [Stored] public Thing m_tran_First_IsLock = null!, m_tran_Second_IsLock = null!, m_tran_Third_IsLock = null!;

    /// <summary>One of the two is shown: the day's claims are used up, or not.</summary>
    [Stored] public Thing m_obj_AllComplete = null!, m_obj_AllNotComplete = null!;
    [Stored] public Label m_lab_MaxRefreshLevel = null!, m_lab_GetedRadioNum = null!;

    /// <summary>The refresh button has a name, and below it a countdown with a clock.</summary>
    [Stored] public UIColorFX m_UCF_RefreshBtn = null!;
    /// <summary>
    /// CalShowRefreshRadioBtn moves it up to make room for the countdown.
    /// </summary>
    [Stored] public Area m_tran_RefreshBtnLabelFrist = null!;
    [Stored] public Thing m_tran_RefreshBtnLabelSecond = null!, m_tran_RefreshBtnImgThird = null!;
    [Stored] public Label m_lab_RefreshBtnLabel = null!;

    /// <summary>The menu writes these.</summary>
    [Stored] public Label m_lab_RestCountdown = null!, m_lab_BotttomCountdown = null!;

    /// <summary>The menu's title, while this tab is shown.</summary>
    public Label? m_textTitle;
    /// <summary>
    /// ShowClaims sets it by the claims left, Frame by the time left; OnButton_RadioRefresh ignores
    /// presses while it is false.
    /// </summary>
    public bool m_btnCanRefresh = true;

    private List<QZMSharkHomeManager.SharkRadioReward> sharkRadioRewards = [];
    /// <summary>
    /// Set by a claim and not taken back here, so a radio that merely has nothing completed does
    /// not count as emptied.
    /// </summary>
    private bool hasClaimed;
    /// <summary>
    /// The time left as of the last frame, kept so that Frame can tell when the shown second
    /// changes.
    /// </summary>
    private TimeSpan timeSpan;

    private static QZMSharkHomeManager Home => QZMSharkHomeManager.Instance;

    /// <summary>
    /// Gathers the widgets anew at each read. Any index but 0 and 1 gives the third station, so a
    /// wrong one does not throw.
    /// </summary>
    public Station this[int slot]
    {
        get => slot switch
        {
            0 => new(m_lab_First_Title, m_lab_First_RedAmount, m_img_First_Reward, m_img_First_HeadReward,
                m_img_First_HeadRewardFrame,
                m_lab_First_Desc, m_parent_First_Stars, m_obj_First_BtnAD, m_obj_First_BtnGetReward, m_tran_First_IsLock),
            1 => new(m_lab_Second_Title, m_lab_Second_RedAmount, m_img_Second_Reward, m_img_Second_HeadReward,
                m_img_Second_HeadRewardFrame,
                m_lab_Second_Desc, m_parent_Second_Stars, m_obj_Second_BtnAD, m_obj_Second_BtnGetReward, m_tran_Second_IsLock),
            _ => new(m_lab_Third_Title, m_lab_Third_RedAmount, m_img_Third_Reward, m_img_Third_HeadReward,
                m_img_Third_HeadRewardFrame,
                m_lab_Third_Desc, m_parent_Third_Stars, m_obj_Third_BtnAD, m_obj_Third_BtnGetReward, m_tran_Third_IsLock),
        };
    }

    /// <summary>The player has taken all that there was.</summary>
    public bool IsEmptied => hasClaimed && !sharkRadioRewards.Exists(static slot => slot.mComplete);

    /// <summary>For the template.</summary>
    public void SetStations(Station first, Station second, Station third)
    {
        (m_lab_First_Title, m_lab_First_RedAmount, m_img_First_Reward, m_img_First_HeadReward, m_img_First_HeadRewardFrame,
            m_lab_First_Desc, m_parent_First_Stars, m_obj_First_BtnAD, m_obj_First_BtnGetReward, m_tran_First_IsLock) = first;
        (m_lab_Second_Title, m_lab_Second_RedAmount, m_img_Second_Reward, m_img_Second_HeadReward, m_img_Second_HeadRewardFrame,
            m_lab_Second_Desc, m_parent_Second_Stars, m_obj_Second_BtnAD, m_obj_Second_BtnGetReward,
                m_tran_Second_IsLock) = second;
        (m_lab_Third_Title, m_lab_Third_RedAmount, m_img_Third_Reward, m_img_Third_HeadReward, m_img_Third_HeadRewardFrame,
            m_lab_Third_Desc, m_parent_Third_Stars, m_obj_Third_BtnAD, m_obj_Third_BtnGetReward, m_tran_Third_IsLock) = third;
    }

    /// <summary>
    /// May be called as often as needed. ShowClaims has to run before CalShowRefreshRadioBtn, which
    /// reads the flag it sets.
    /// </summary>
    public void Init()
    {
        Write(m_textTitle, Text("QZM_HOME_RADIO_TITLE01", Home.m_sharkRadioLevel));
        sharkRadioRewards = Home.GetSharkRadioReward();
        for (var i = 0; i < sharkRadioRewards.Count; i++) ShowSlot(this[i], sharkRadioRewards[i]);
        BeginAtRewards([m_obj_First_BtnGetReward, m_obj_Second_BtnGetReward, m_obj_Third_BtnGetReward],
            m_obj_First_BtnAD, m_obj_Second_BtnAD, m_obj_Third_BtnAD);
        SetNewRefreshMaxLevel(Home.m_radioMaxRefreshLevel);
        ShowClaims(Home.m_currentRadioCompleteNum, Home.m_currentRadioConfig.m_dailyRadioNum);
        CalShowRefreshRadioBtn();
    }

    /// <summary>A slot for which no draw has reached a reward stays blank.</summary>
    private static void ShowSlot(Station view, QZMSharkHomeManager.SharkRadioReward slot)
    {
        // A claimed slot has an empty name until it is refilled; where no config is found, reward
        // is null and the slot is drawn blank.
        var reward = Home.GetRadioRedwardConfig(slot.mName);
        // Both pictures go off first, since the slot may have shown the other kind before; one
        // comes back on below.
        view.Reward.Thing.On = view.HeadReward.Thing.On = false;
        view.Title.Text = view.RedAmount.Text = view.Desc.Text = "";
        // A completed slot offers the claim, an open one the video, and a blank one neither.
        ShowOnly(reward == null ? null : slot.mComplete ? view.BtnGetReward : view.BtnAD, view.BtnAD, view.BtnGetReward);
        // A press still says that the day allows no more.
        view.BtnAD.Get<Button>()!.LooksDisabled = !Home.HasRadioVideoLeft;
        // A blank slot passes -1 in place of a tier.
        ShowTier(view.Stars, reward?.mSelfLevel ?? -1);
        // Stands before the return, so a blank slot shows its lock as well.
        ShowLock(view.IsLock, slot.mLock);
        if (reward == null) return;
        (view.Title.Text, view.RedAmount.Text) = (reward.mName, Amount(reward.mSku, reward.mAmount));
        view.Desc.Text = Localization.Get(slot.mComplete ? "QZM_HOME_RADIO_TIP02" : "QZM_HOME_RADIO_TIP01");
        (IsCurrency(reward.mSku) ? view.Reward : view.HeadReward).Thing.On = true;
        // Currencies have a picture that depends on the amount; anything else is shown as a head
        // in its frame.
        if (IsCurrency(reward.mSku)) view.Reward.Sprite = CurrencyPicture(reward.mSku, reward.mAmount);
        else ShowHead(reward.mSku, view.HeadReward, view.HeadRewardFrame);
    }

    private void ShowClaims(int claimed, int allowed)
    {
        // With 3 allowed, 2 claimed leaves the button ready and 3 closes it for the day. Ready is
        // provisional: if time is still left, the next Frame turns it back into a countdown.
        m_btnCanRefresh = m_obj_AllNotComplete.On = claimed < allowed;
        m_obj_AllComplete.On = !m_btnCanRefresh;
        m_lab_GetedRadioNum.Text = Text(m_btnCanRefresh ? "QZM_HOME_RADIO_TIP03" : "QZM_HOME_RADIO_TIP06", claimed, allowed);
        // The countdown stands still from now on, and would only puzzle.
        if (!m_btnCanRefresh) m_lab_RefreshBtnLabel.Text = Localization.Get("QZM_HOME_RADIO_TOMORROW");
    }

    /// <summary>
    /// Only writes the label; the level itself is stored by the home manager, which the refresh
    /// window calls first.
    /// </summary>
    public void SetNewRefreshMaxLevel(int level) => m_lab_MaxRefreshLevel.Text = Text("QZM_HOME_RADIO_TIP07", level);

    /// <summary>
    /// Only draws: it takes m_btnCanRefresh as it stands, so whoever changes the flag calls this
    /// afterwards.
    /// </summary>
    public void CalShowRefreshRadioBtn()
    {
        // Heights of the button's name: 5 when it stands alone, 24 when the countdown is below it.
        const float nameAlone = 5, nameOverCountdown = 24;
        m_UCF_RefreshBtn.saturation = m_btnCanRefresh ? 0 : -1;
        m_tran_RefreshBtnLabelSecond.On = m_tran_RefreshBtnImgThird.On = !m_btnCanRefresh;
        m_tran_RefreshBtnLabelFrist.setPos(y: m_btnCanRefresh ? nameAlone : nameOverCountdown);
    }

    protected override void Frame()
    {
        (var before, timeSpan) = (timeSpan, Home.TimeUntilRadioRefresh());
        // Once the day's claims are used up, the text for tomorrow must stay, so the countdown no
        // longer writes over it.
        if (m_obj_AllComplete.On) return;
        var isReady = timeSpan <= TimeSpan.Zero;
        // Writes once per second, not per frame: going from 61.9 to 61.2 seconds changes nothing,
        // 60.9 does. While the flag still says ready, the text is written at once, so the
        // countdown does not begin with an old one.
        if (!isReady && (m_btnCanRefresh || (int)timeSpan.TotalSeconds != (int)before.TotalSeconds))
            m_lab_RefreshBtnLabel.Text = Countdown(timeSpan);
        // The rest is needed only on the frame in which waiting begins or ends.
        if (m_btnCanRefresh == isReady) return;
        m_btnCanRefresh = isReady;
        CalShowRefreshRadioBtn();
    }
}
