/*
 * Builds a horizontal strip with one head and one reward cell per day, and lets the player collect
 * today's reward or open the sibling game. Setup reads the state from XpromoManager, copies the
 * models for each reward, then removes the models, so it is meant to run once per popup. The lists
 * of rewards, heads and cells run in parallel: m_currentRewardSelected is a zero-based index into
 * all three, while reward days count from 1. Arrows, clicks and the pad go through Select, and
 * Frame picks up changes made by scrolling; both refresh the button through SetButton. Collecting
 * goes from OnButton_DayX to CollectToday, which either gives the reward or offers a substitute in
 * Popup_XpromoReward.
 */
using Reward = XpromoManager.Reward;

/// <summary>The calendar of rewards that is shared with the sibling game: a strip of days, and one button for the day in the middle.</summary>
public sealed class Popup_Xpromo : UIPopup
{
    private const float CellDistance = 440;

    /// <summary>The models of the cells: a reward in this game, one in the sibling, and the head of a day.</summary>
    [Stored] public XpromoRewardView m_ownRewardTemplate = null!, m_siblingRewardTemplate = null!;
    [Stored] public XPromoDayView m_dayTemplate = null!;
    [Stored] public Thing m_collectButton = null!, m_arrowLeft = null!, m_arrowRight = null!;
    [Stored] public Label m_buttonLabel = null!;
    [Stored] public ScrollSnapContent m_scroll = null!;

    private readonly List<XPromoDayView> m_daysViews = [];
    private readonly List<XpromoRewardView> m_rewardsViews = [];
    private List<Reward> m_allRewards = [];
    private Reward? m_todayReward;
    private Area? m_rewardsContent, m_daysContent;
    /// <summary>
    /// The first is a day number and the second a list index: day 3 stands at index 2.
    /// </summary>
    private int m_currentDayToReward, m_currentRewardSelected;
    private bool m_todaysRewardAlreadyCollected, isMovedByPad;

    private static XpromoManager Calendar => XpromoManager.Instance;

    public void Setup()
    {
        m_currentDayToReward = Calendar.CalcDayToReward();
        m_todaysRewardAlreadyCollected = Calendar.GetLastDayRewarded() >= m_currentDayToReward;
        (m_todayReward, m_allRewards) = (Calendar.GetReward(m_currentDayToReward), Calendar.GetRewardsList());
        // All days are added before SetUpDays, which recognises the last day by the length of the
        // list.
        for (var i = 0; i < m_allRewards.Count; i++) AddDay(i);
        SetUpDays();
        (m_rewardsContent, m_daysContent) = (m_ownRewardTemplate.Thing.Parent!.Get<Area>(), m_dayTemplate.Thing.Parent!.Get<Area>());
        // The models may go only now: AddDay copies them and the two content areas are found
        // through their parents.
        foreach (var model in (Component[])[m_ownRewardTemplate, m_siblingRewardTemplate, m_dayTemplate]) model.Thing.RemoveNow();
        m_scroll.Setup();
        // Day 3 selects index 2. Without a reward for today the selection stays at 0, and
        // SetButton hides the button.
        if (m_todayReward != null) m_currentRewardSelected = m_todayReward.day - 1;
        m_scroll.SetCurrentElement(m_currentRewardSelected, direct: true);
        KeepDaysAboveRewards();
        SetButton();
    }

    private void AddDay(int index)
    {
        var reward = m_allRewards[index];
        var (day, cell) = (Copy(m_dayTemplate, index), Copy(reward.IsForBFO() ? m_ownRewardTemplate : m_siblingRewardTemplate, index));
        cell.Setup(reward, Calendar.GetLastDayRewarded() >= reward.day);
        // The handlers hold the view and not its index; OnReward_Clicked looks the position up in
        // the matching list.
        day.Get<Button>()!.Clicked += () => OnReward_Clicked(day);
        cell.Get<Button>()!.Clicked += () => OnReward_Clicked(cell);
        m_daysViews.Add(day);
        m_rewardsViews.Add(cell);
    }

    private static T Copy<T>(T model, int index) where T : Component
    {
        var copy = Templates.Make(model.Thing, under: model.Thing.Parent);
        // Cells are placed by index alone: index 0 at 0, index 2 at 880.
        copy.Get<Area>()!.Offset = new Vector2(index * CellDistance, 0);
        return copy.Get<T>()!;
    }

    private void SetUpDays()
    {
        for (var day = 1; day <= m_daysViews.Count; day++) m_daysViews[day - 1].Setup(day, m_currentDayToReward, day == m_daysViews.Count);
    }

    private void SetButton()
    {
        (m_arrowLeft.On, m_arrowRight.On) = (m_currentRewardSelected > 0, m_currentRewardSelected < m_allRewards.Count - 1);
        // A null key means that there is nothing to do for the selected day, and it hides the
        // button.
        var key = m_todayReward == null ? null : ButtonTextFor(m_allRewards[m_currentRewardSelected], m_todayReward.day);
        m_collectButton.On = key != null;
        if (key != null) m_buttonLabel.Text = Localization.Get(key);
    }

    /// <summary>
    /// Suppose today is day 3 and not yet collected. Day 4 gives null. An own reward gives a text
    /// on day 3 only, so day 2 gives null. A sibling reward on day 2 or 3 gives the open or install
    /// text, since the other game can be opened again for past days.
    /// </summary>
    private string? ButtonTextFor(Reward selected, int today)
    {
        if (selected.day > today) return null;
        if (selected.IsForBFO()) return selected.day == today && !m_todaysRewardAlreadyCollected ? "TID_DAILYREWARD_COLLECT" : null;
        return Calendar.isEWInstalled() ? "TID_XPROMO_BUTTON_OPEN_EW" : "TID_XPROMO_BUTTON_INSTALL_EW";
    }

    // ---- moving along the strip

    protected override void Frame()
    {
        base.Frame();
        if (m_allRewards.Count == 0) return;
        // Catches a change of position that did not come from Select, such as a drag. Select has
        // already stored its index and reported its own cause.
        if (m_scroll.GetCurrendIndex() is var index && index != m_currentRewardSelected)
        {
            Calendar.AnalyticsUIButtonPressed(index > m_currentRewardSelected ? "Scroll_Left" : "Scroll_Right");
            m_currentRewardSelected = index;
            SetButton();
        }
        // While the strip is scrolling this returns before isMovedByPad is updated, so the flag
        // keeps its last value and KeepSelection goes on holding the selection on this popup's
        // buttons.
        if (!HasJoypad || m_scroll.IsScrolling) return;
        isMovedByPad = Input.IsHeld("DPadLeft") || Input.IsHeld("DPadRight");
        if (Input.IsDown("DPadLeft")) OnButton_ArrowLeft();
        else if (Input.IsDown("DPadRight")) OnButton_ArrowRight();
    }

    protected override void AfterFrame() => KeepDaysAboveRewards();

    /// <summary>Buttons come and go with the days.</summary>
    protected override Thing? NextButton => m_collectButton.On ? m_collectButton : m_arrowRight.On ? m_arrowRight : m_arrowLeft;

    /// <summary>The pad that moves the strip would carry the selection off to the purse.</summary>
    public override void KeepSelection()
    {
        if (isMovedByPad && !IsPopupOver()) ButtonSelectedForJoystick = NextButton;
        else base.KeepSelection();
    }

    private void KeepDaysAboveRewards()
    {
        // Only X is copied, so the heads follow the scrolled rewards sideways and keep their own
        // height. Running after the frame picks up the movement made during it.
        if (m_daysContent.Alive() && m_rewardsContent.Alive()) m_daysContent.Offset = m_daysContent.Offset with { X = m_rewardsContent.Offset.X };
    }

    public void OnButton_ArrowLeft() => Select(m_currentRewardSelected - 1, "Left_Arrow");
    public void OnButton_ArrowRight() => Select(m_currentRewardSelected + 1, "Right_Arrow");
    public void OnReward_Clicked(XpromoRewardView cell) => Select(m_rewardsViews.IndexOf(cell), "Click");
    public void OnReward_Clicked(XPromoDayView cell) => Select(m_daysViews.IndexOf(cell), "Click");

    private void Select(int index, string by)
    {
        // Also catches the -1 that IndexOf returns for an unknown view, and the arrows at either
        // end. A rejected selection reports nothing to analytics.
        if (index < 0 || index >= m_allRewards.Count || index == m_currentRewardSelected) return;
        m_scroll.SetCurrentElement(m_currentRewardSelected = index, direct: false);
        SetButton();
        Calendar.AnalyticsUIButtonPressed(by);
    }

    public override void OnButtonClose()
    {
        Calendar.AnalyticsUIButtonPressed("Close");
        base.OnButtonClose();
    }

    // ---- collecting

    /// <summary>Acts on the day in the middle, whichever day is named.</summary>
    public void OnButton_DayX(int day)
    {
        if (m_todayReward == null) return;
        var (cell, reward) = (m_rewardsViews[m_currentRewardSelected], m_allRewards[m_currentRewardSelected]);
        // Today's uncollected reward is collected, whichever game it is for. Otherwise only a
        // sibling reward does something, namely open the other game; an own reward from a past day
        // is ignored.
        if (!m_todaysRewardAlreadyCollected && reward.day == m_todayReward.day) CollectToday(cell, reward);
        else if (!reward.IsForBFO())
        {
            Calendar.AnalyticsUIButtonPressed("Open_EW");
            Calendar.OpenTargetGame(reward);
        }
    }

    private void CollectToday(XpromoRewardView cell, Reward reward)
    {
        // Set before anything is given or opened, so a second press cannot reach CollectToday
        // again.
        m_todaysRewardAlreadyCollected = true;
        if (MenuManager.Instance.GetCurrentMenu.OrNone() is UIMenu_Main menu) menu.RemoveXPromoNotification();
        if (!reward.IsForBFO()) Calendar.OpenTargetGame(reward);
        Calendar.AnalyticsUIButtonPressed(reward.IsForBFO() ? "Collect" : Calendar.isEWInstalled() ? "Open_EW" : "Install_EW");
        // Give advances the cycle at once, whereas OfferAlternative does so only when its popup
        // closes. That is why its callback calls SetUpDays a second time.
        if (cell.IsOwned) OfferAlternative(reward); else Give(cell);
        SetUpDays();
        cell.ShowTick();
        SetButton();
    }

    private void Give(XpromoRewardView cell)
    {
        Calendar.GiveRewardAndIncreaseCycle(m_currentDayToReward, cell.Thing);
        // Coins, gems and items leave the calendar open. A shark closes it first, and then the
        // main menu presents the shark.
        if (cell.GetSharkReward() == SharkType.none) return;
        OnButtonClose();
        XpromoManager.PresentShark(cell.GetSharkReward());
    }

    private void OfferAlternative(Reward reward)
    {
        // The null deep link marks the reward as the calendar's own, so GiveOnce does not touch
        // the incoming reward. Passing the original reward selects the text that names what is
        // being replaced.
        var popup = Popup_XpromoReward.Open(Calendar.GetAlternativeReward(reward), null, Calendar.Experiment, reward, null);
        popup.ShowClosePopupButton = true;
        popup.SetOnCloseCallback(_ =>
        {
            // The day is spent either way, so its reward must not depend on the button.
            popup.GiveOnce(null);
            // Runs even if the calendar has been closed in the meantime; only the redrawing of the
            // days needs a living popup.
            Calendar.IncreaseCycle();
            if (this.Alive()) SetUpDays();
        });
    }
}
