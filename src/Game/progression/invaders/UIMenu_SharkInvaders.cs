/*
 * Shows the season's record, its challenges and the time left, and lets the player claim finished
 * challenges. The first frame runs Setup, which fills the screen and then opens the closing window
 * of a season that is over, or else the greeting if it has not been shown. A finished season is
 * replaced in two steps: CloseSeason shows the result and sets a flag, and the close button then
 * creates the next season before leaving. Windows are reported to the analytics through Reported,
 * which pairs the opening with the closing.
 */
using static ZELKAnalytics;
using Popup = PopupManager.EPopupType;

/// <summary>The invaders' own screen, with the prize of a season. In this edition the road of the rulers takes its place.</summary>
public sealed class UIMenu_SharkInvaders : UIMenu
{
    [Stored] public Thing m_killsContentGO = null!, m_killsEntryTemplateGO = null!;
    [Stored] public Label m_noEntriesLabel = null!, m_killsAmountLabel = null!, m_sessionEndsAtLabel = null!;
    [Stored] public ScrollView m_killsScrollView = null!;
    [Stored] public Area m_killsScrollContent = null!;
    [Stored] public SuperSharksChallengeView[] m_challengesView = [];

    private bool mResetSessionWhenMenuClosed;
    /// <summary>
    /// Starts at a number no countdown should reach, so that the first frame writes the label.
    /// </summary>
    private int secondsShown = int.MinValue;

    private static SharkInvadersManager Season => SharkInvadersManager.Instance;

    protected override void FirstFrame() => Setup();

    public void Setup()
    {
        ShowPurse();
        m_killsAmountLabel.Text = SuperSharksEntry.Signed(Season.GetTotalKillsAmount());
        SuperSharksEntry.ListRecord(m_killsEntryTemplateGO, m_killsContentGO, m_noEntriesLabel);
        SetupMissions();
        if (Season.IsSeasonOver()) CloseSeason();
        else if (!Season.SessionStartedPopupShown) Greet();
    }

    public void SetupMissions() => SuperSharksChallengeView.FillAll(m_challengesView);

    public static void ShowPurse() => CurrencyManager.Instance.OrNone()?.ShowWallet();

    /// <summary>
    /// Below one second the title of the season's end stands in for the countdown.
    /// </summary>
    public static string TimeLeft(int seconds) => seconds < 1
        ? Localization.Get("TID_PVP_SEASON_END_POPUP_TITLE")
        : string.Format(Localization.Get("TID_PVP_SEASON_TIMER"), Util.TimeLeftToString2Units(seconds));

    /// <summary>Reports a window as shown, and gives back what reports its closing.</summary>
    public static Action<UIPopup.ECloseAction> Reported(EInvadersPopupName popup)
    {
        ReportInvadersPopups(popup, EInvadersPopupAction.Shown);
        return _ => ReportInvadersPopups(popup, EInvadersPopupAction.Closed);
    }

    private void CloseSeason()
    {
        var closed = Reported(EInvadersPopupName.SeasonOver);
        var (kills, tiers) = (Season.GetTotalKillsAmount(), Season.GetRewards());
        // Stays at zero when no tier is reached; tiers are counted from 1, so 0 means none.
        var (needed, coins, tier) = (0, 0, 0);
        for (var i = 0; i < tiers.Length; i++)
        {
            // Takes the reached tier that pays most, and the later one when two pay the same, so
            // the tiers need not be sorted. With tiers of 10 kills for 100 coins and 50 for 500,
            // 60 kills end at (50, 500, 2), and 20 kills at (10, 100, 1).
            if (kills >= tiers[i].minKills && tiers[i].coinsReward >= coins) (needed, coins, tier) = (tiers[i].minKills, tiers[i].coinsReward, i + 1);
        }
        var popup = PopupManager.Instance.GetPopup<Popup_SharkInvadersSeasonOver>(Popup.SharkInvadersSeasonOver);
        popup.Setup(kills, needed, coins, tier);
        popup.ShowPopup(closed);
        // The season itself is left alone until OnButton_Close, so the record behind the window
        // still shows the kills that were counted.
        mResetSessionWhenMenuClosed = true;
    }

    private static void Greet()
    {
        // Set before the window opens, so that a further Setup does not greet again.
        Season.SessionStartedPopupShown = true;
        var closed = Reported(EInvadersPopupName.SeasonStarts);
        PopupManager.Instance.OpenShowMessage(Localization.Get("TID_PVP_KILL_RECORD_FTUE_POPUP_TITLE"),
            Localization.Get("TID_PVP_KILL_RECORD_FTUE_POPUP_DESC"), action => closed(action));
    }

    protected override void Frame()
    {
        // While a window is open the back key is not read here, so one press cannot leave the menu
        // underneath it.
        if (!PopupManager.Instance.IsPopupShowing() && IsBackPressed()) Leave();
        var seconds = Season.GetSeasonSecondsLeft();
        // The text is rebuilt only when the number of seconds changes; the argument stores the new
        // number on the way.
        if (seconds != secondsShown) m_sessionEndsAtLabel.Text = TimeLeft(secondsShown = seconds);
    }

    /// <summary>Back to the main menu and its sharks.</summary>
    public static void Leave()
    {
        MenuManager.Instance.backMain(SharkType.none, false);
        SharksCarouselManager.Instance?.ActivateSharks(SharkType.none, true);
    }

    public void OnButton_Close()
    {
        if (IsMenuTouchBlocked()) return;
        if (mResetSessionWhenMenuClosed) Season.CreateNextSeason();
        Leave();
    }

    public void OnButton_SeasonInfo() => Explain(Popup.SharkInvadersSeasonReward, EInvadersPopupName.SeasonRewardsInfo);
    public void OnButton_ChallengesInfo() => Explain(Popup.SharkInvadersChallengesInfo, EInvadersPopupName.ChallengesInfo);

    /// <summary>
    /// Reported sends its "shown" event as soon as it is called, so the check for blocked touches
    /// must come before it.
    /// </summary>
    private void Explain(Popup popup, EInvadersPopupName name) { if (!IsMenuTouchBlocked()) PopupManager.Instance.OpenPopup(popup, Reported(name)); }

    public void OnButton_ClaimChallenge1() => Claim(0);
    public void OnButton_ClaimChallenge2() => Claim(1);
    public void OnButton_ClaimChallenge3() => Claim(2);

    private void Claim(int slot)
    {
        // The touch check comes first, so that no coins fly on a blocked tap. FlyCoins returns
        // false for an unfinished challenge, and then nothing is applied. It reads the mission's
        // state and amount, which is why it runs before ApplyChallengeReward.
        if (IsMenuTouchBlocked() || !m_challengesView[slot].FlyCoins(slot)) return;
        Season.ApplyChallengeReward(slot);
        SetupMissions();
    }
}
