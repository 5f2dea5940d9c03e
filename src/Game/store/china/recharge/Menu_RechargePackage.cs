/*
 * Lists the campaign's tiers against the player's total, and offers to refresh that total or to
 * pay for more. Wake takes the config and listens for RefreshRechargeUI; that event, like
 * switching on, runs RefreshItemInfo, which reads the total, fills the views and links their
 * buttons for the keys. Frame runs the cool-down of the refresh button, hides the models under
 * popups, and asks the server's clock whether payments still count. Claiming sets needReloadShark,
 * which is read here on the way back.
 */
namespace QZM;

/// <summary>The tiers of the recharge campaign, and how far the player has come.</summary>
public sealed class Menu_RechargePackage : Menu
{
    private const float _coolDownTime = 180;

    private static readonly Colour waiting = new(0.13f, 0.13f, 0.13f);

    [Stored] public Thing m_CoolDown = null!, m_contentItem = null!, m_imageRecharge = null!;

    /// <summary>Takes the place of the way to the shop once payments count no more.</summary>
    [Stored] public Thing m_onlyClaims = null!;

    [Stored] public Label txtCoolDown = null!, m_totalText = null!;

    /// <summary>What was not claimed by then is gone: it stands beside the rewards.</summary>
    [Stored] public Label m_lastDay = null!;
    [Stored] public QZMRechargePackageItem[] m_rechargeItemList = [];
    [Stored] public Button btnRefresh = null!, btnRecharge = null!;

    /// <summary>
    /// Clock.SinceStart at the press that began the wait; 0 means that none is running.
    /// </summary>
    private double _startCoolDownTime;
    /// <summary>
    /// For secondsShown, -1 matches no second that can be left, so the first frame of a wait writes
    /// its text.
    /// </summary>
    private int secondsShown = -1, m_currentRechargeCount;
    private bool isShow3DItems = true;
    private IAPRechargeRewards_CN? m_rechargeConfig;

    /// <summary>A reward has brought a shark, which the row behind the main menu does not know yet.</summary>
    public static bool needReloadShark { get; set; }

    private static QZMEventManager<QZMEvents> Bus => QZMEventManager<QZMEvents>.Instance;

    protected override void Wake()
    {
        base.Wake();
        // The image starts off, so a campaign whose payments ended earlier brings no tip on
        // opening.
        m_CoolDown.On = m_imageRecharge.On = needReloadShark = false;
        m_rechargeConfig = QZMApp.Instance.qzmIAPRechargeReward;
        Bus.RegisterEvent(QZMEvents.RefreshRechargeUI, OnRefreshRechargeUI);
    }

    /// <summary>A pack that was bought in the main menu is not in the total yet.</summary>
    protected override void FirstFrame() => QZMManager.Instance.RefreshTotalRechargeCount();

    /// <summary>At the start, and when a claimed button has gone: the next reward.</summary>
    protected override Thing? NextButton => Array.Find(m_rechargeItemList, static view => view.m_canRecv.IsActive)?.m_canRecv;

    protected override void SwitchedOn() => RefreshItemInfo();
    protected override void Removed() => Bus.DeregisterEvent(QZMEvents.RefreshRechargeUI, OnRefreshRechargeUI);

    public void OnRefreshRechargeUI(QZMEvents eventType, object?[]? parameters) => RefreshItemInfo();

    public void RefreshItemInfo()
    {
        m_currentRechargeCount = QZMManager.Instance.totalRechargeCount;
        m_totalText.Text = StoreWords.Format(TextKey.rechargeTotal, m_currentRechargeCount);
        ShowLastDay();
        m_contentItem.On = m_rechargeConfig != null;
        if (m_rechargeConfig?.iapRechargeRewardsList is not { } tiers) return;
        // Views beyond the last tier get null and switch themselves off: with 5 views and 4 tiers,
        // the fifth is hidden.
        for (var i = 0; i < m_rechargeItemList.Length; i++)
        {
            m_rechargeItemList[i].Init(i < tiers.Length ? tiers[i] : null, m_rechargeConfig, m_currentRechargeCount);
        }
        // Comes after the loop, since the links depend on which claim buttons Init has switched
        // on.
        LeadKeys();
    }

    private void ShowLastDay()
    {
        m_lastDay.Thing.Parent!.On = m_rechargeConfig is { enableRecharge: true };
        if (m_rechargeConfig is not { } campaign) return;
        var end = campaign.localDateTime(campaign.closeTime);
        m_lastDay.Text = string.Format(Localization.CurrentCultureInfo, Localization.Get(TextKey.rechargeLastDay), end);
    }

    /// <summary>The steps rise: but for another claim, what lies beside a claim stands higher, and would not be found there.</summary>
    private void LeadKeys()
    {
        for (var i = 0; i < m_rechargeItemList.Length; i++)
        {
            // Up leads to the tier's own info button; a currency tier has that switched off, so
            // there it leads to the recharge button.
            var above = m_rechargeItemList[i].m_btnInfo is { IsActive: true } info ? info.Get<Button>() : btnRecharge;
            m_rechargeItemList[i].m_canRecv.Get<Button>()!.Neighbours(Beside(i, -1), Beside(i, 1), above);
        }
    }

    /// <summary>
    /// Looks outward from a tier, with way being -1 or 1. The nearest claim button wins even over a
    /// nearer info button: from tier 1 with way 1, if 2 has only info and 3 a claim, it gives the
    /// claim on 3. With no claim that way it gives the nearest info button, or null if there is
    /// none either.
    /// </summary>
    private Button? Beside(int tier, int way)
    {
        Button? info = null;
        for (var i = tier + way; i >= 0 && i < m_rechargeItemList.Length; i += way)
        {
            var view = m_rechargeItemList[i];
            if (view.m_canRecv.IsActive) return view.m_canRecv.Get<Button>();
            if (!info.Alive() && view.m_btnInfo.IsActive) info = view.m_btnInfo.Get<Button>();
        }
        return info;
    }

    /// <summary>
    /// Compares the key with the shark's enum name and gives the first match, or null. Claiming an
    /// evolved shark finds the tier of its base this way.
    /// </summary>
    public QZMRechargePackageItem? GetItem(SharkType sharkType) =>
        Array.Find(m_rechargeItemList, view => view.m_rewardInfo?.itemKey == sharkType.ToString());

    public void Set3DItemActive(bool active)
    {
        if (active == isShow3DItems) return;
        isShow3DItems = active;
        foreach (var view in m_rechargeItemList) view.Set3DProjectActive(active);
    }

    protected override void Frame()
    {
        base.Frame();
        if (_startCoolDownTime > 0) CoolDown();
        // The reward popup sits in the top layer, so the models in the list go off while it is
        // open.
        Set3DItemActive(!BFOAPI.isSpinnerRunning && !BFOAPI.isPopupShowing && GUIRoot.Instance.topLayerChild() == null);
        ShowWhetherPaymentsCount();
    }

    private void CoolDown()
    {
        var left = _coolDownTime - (Clock.SinceStart - _startCoolDownTime);
        // Started at 100, the wait has 134.5 seconds left at 145.5 and shows 02:14. The first hole
        // of the text stores secondsShown before the second one reads it.
        if (left <= 0) SetCoolDown(0);
        else if ((int)left != secondsShown) txtCoolDown.Text = $"{(secondsShown = (int)left) / 60:00}:{secondsShown % 60:00}";
    }

    private void SetCoolDown(double since)
    {
        _startCoolDownTime = since;
        secondsShown = -1;
        txtCoolDown.Text = "";
        (m_CoolDown.On, btnRefresh.IsInteractable) = (since > 0, since <= 0);
        btnRefresh.Get<Image>()!.Colour = since > 0 ? waiting : Colour.White;
    }

    private void ShowWhetherPaymentsCount()
    {
        // Until the server's clock is ready, neither the image nor m_onlyClaims is on, and the
        // recharge button stays.
        var isKnown = ServerTimeManager.Instance.isReady;
        var counts = isKnown && m_rechargeConfig?.canCumulate(IAPRechargeRewards_CN.ServerSeconds) == true;
        // The image still holds the last frame's answer here, so the tip comes once, when payments
        // stop counting. It has to stand before the line that overwrites that answer.
        if (isKnown && !counts && m_imageRecharge.On) BFOAPI.showNotification(Localization.Get(TextKey.rechargeEndTip));
        m_imageRecharge.On = counts;
        // Nobody is sent to pay for tiers that he cannot reach any more.
        m_onlyClaims.On = isKnown && !counts;
        btnRecharge.Thing.On = !m_onlyClaims.On;
    }

    // ---- buttons

    public void OnRechargeInfoButtonClick()
    {
        if (IsMenuTouchBlocked() || m_rechargeConfig is not { } campaign) return;
        PopupManager.Instance.showMessage(TextKey.rechargeTitle, "", null, true)
            .SetMessage(string.Format(Localization.Get(TextKey.rechargeTip), campaign.localDateTimeEndUI, campaign.localDateTimeCloseUI));
    }

    public void OnTotalButtonClick()
    {
        if (IsMenuTouchBlocked()) return;
        if (!ZELK.ZELKUtilities.InternetReachable(false)) PopupManager.Instance.showMessage(TextKey.noNet, TextKey.noNetRecharge, null, true);
        else if (_startCoolDownTime <= 0)
        {
            // The wait starts with the request, not with its answer, so further presses do nothing
            // for 180 seconds.
            SetCoolDown(Clock.SinceStart);
            QZMManager.Instance.RefreshTotalRechargeCount();
        }
    }

    public void OnRechargeButtonClick()
    {
        if (!IsMenuTouchBlocked()) PopupManager.Instance.OpenPromoOrIAP(PopupManager.EIAPTab.Gems, ZELKAnalytics.EIAPStoreOrigin.MenuButton, null);
    }

    public override void OnBackButtonClicked()
    {
        if (IsMenuTouchBlocked()) return;
        if (needReloadShark) SharksCarouselManager.Instance?.reloadSharks(null);
        MenuManager.Instance.backMain(SharkType.none, false);
    }
}
