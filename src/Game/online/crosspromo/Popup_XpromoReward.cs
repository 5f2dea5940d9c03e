/*
 * Shows a single reward and pays it at most once. Open fetches the popup, runs Setup and only then
 * shows it. OnButton_Collect pays through GiveOnce, or, if the player owns the reward already,
 * closes this popup and opens another with the alternative. A non-null deep link means that the
 * reward came from the sibling game, and it is handed on to the alternative so that the pending
 * reward is still settled. Popup_Xpromo also calls GiveOnce when its substitute popup closes.
 */
using Reward = XpromoManager.Reward;

/// <summary>A reward that the sibling game has sent, or the coins or gems in place of one that the player has already.</summary>
public sealed class Popup_XpromoReward : UIPopup
{
    [Stored] public XpromoRewardView m_rewardBox = null!;
    [Stored] public Thing m_collectButton = null!;
    [Stored] public Label m_description = null!;

    private Reward? m_reward;
    private string? m_deepLink;
    private string m_experiment = "";
    private bool mIsAlternativeReward, mIsGiven;

    private static XpromoManager Calendar => XpromoManager.Instance;

    /// <summary>It came by a link, and not from this game's own calendar.</summary>
    private bool IsIncoming => m_deepLink != null;

    public static Popup_XpromoReward Open(Reward reward, string? deepLink, string experiment, Reward? originalReward, Action<ECloseAction>? closed)
    {
        var popup = PopupManager.Instance.GetPopup<Popup_XpromoReward>(PopupManager.EPopupType.XpromoReward);
        popup.Setup(reward, deepLink, experiment, originalReward);
        popup.ShowPopup(closed);
        return popup;
    }

    public void Setup(Reward reward, string? deepLink, string experiment, Reward? originalReward)
    {
        m_reward = reward;
        m_deepLink = deepLink;
        m_experiment = experiment;
        mIsAlternativeReward = originalReward != null;
        // Only an incoming reward can appear as given here; a reward from the calendar itself
        // starts without the tick.
        m_rewardBox.Setup(reward, IsIncoming && Calendar.IsIncomingRewardAlreadyGiven(reward.day));
        var (sku, amount) = (reward.rewardSku, Amounts.Of(reward.amount));
        m_description.Text = originalReward != null
            ? string.Format(Localization.Get("TID_XPROMO_REWARD_POPUP_ALTERNATIVE_DESC"), NameOf(originalReward.rewardSku), amount, Money(sku, ""))
            : StoreWords.Format("TID_XPROMO_REWARD_POPUP_DESC", sku is "Coins" or "Gems" ? Money(sku, amount) : NameOf(sku));
    }

    private static string Money(string sku, string amount) => StoreWords.Format(sku == "Coins" ? "FE_EVENT_REWARD_COINS" : "FE_EVENT_REWARD_GEMS", amount);

    /// <summary>
    /// A shark's name takes precedence over a shop item's. If the sku is neither, the text is
    /// empty.
    /// </summary>
    private static string NameOf(string sku) => Deza._Instance._SharkStats.GetStats(SharkStats.ParseSharkType(sku))?.LocalisedShortName
        ?? Deza._Instance._ShopManager.GetItemFromName(sku)?.LocalisedName ?? "";

    public void OnButton_Collect()
    {
        if (m_reward == null || mIsGiven || IsPopupOver()) return;
        if (m_rewardBox.IsOwned) { OpenAlternativeReward(m_reward); return; }
        GiveOnce(m_rewardBox.Thing);
        // A shark closes the popup at once, so that the close callback can present it. Other
        // rewards stay visible with a tick, and the close button replaces the collect button.
        if (m_rewardBox.GetSharkReward() != SharkType.none) { Close(ECloseAction.AcceptButton, false); return; }
        m_rewardBox.ShowTick();
        (m_collectButton.On, ShowClosePopupButton) = (false, true);
        ButtonSelectedForJoystick = mCloseButtonGO;
    }

    /// <summary>Coins and gems fly from the object.</summary>
    internal void GiveOnce(Thing? from)
    {
        if (m_reward == null || mIsGiven) return;
        // Set before paying, so that a call from the close callback after the button was pressed
        // does nothing.
        mIsGiven = true;
        if (IsIncoming) Calendar.SetIncomingRewardAsGiven();
        // ApplyDailyReward must stay on the left of the operator: the other way round, an
        // alternative reward would skip the call and never be paid.
        var isAlternative = Calendar.ApplyDailyReward(m_reward, from) || mIsAlternativeReward;
        var isNewPlayer = ZELKAnalytics.GetDaysSinceZELK(GameProgress.BizLogic.m_firstGame) == 0;
        Calendar.AnalyticsUIButtonPressed("Collect");
        ZELKAnalytics.ReportXpromoCollectDestination(m_reward.day, m_reward.amount, m_reward.rewardSku, isAlternative, m_deepLink, isNewPlayer,
            m_experiment, m_reward.abGroup);
    }

    public void OpenAlternativeReward(Reward reward)
    {
        // The callback is dropped first, because this close is only a swap and must not run the
        // caller's action for a finished popup.
        SetOnCloseCallback(null);
        Close(ECloseAction.AcceptButton, false);
        Open(Calendar.GetAlternativeReward(reward), m_deepLink, m_experiment, reward, null);
    }
}
