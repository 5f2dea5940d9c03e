using QZM;

/// <summary>Shows that a purchase is under way, and why it failed.</summary>
public sealed class Popup_IAP_InProgress : UIPopup
{
    private const float SecondsUntilWayOut = 15;

    [Stored] public Label m_actionLabel = null!, m_messageLabel = null!;

    /// <summary>Turns until there is something to tell.</summary>
    [Stored] public Thing m_waitingSign = null!;

    private float m_countdownTime;

    /// <summary>In some channels the partner says nothing when the player leaves its checkout.</summary>
    private static bool MayGetNoReply => ChannelFeatureManager.isActive(ChannelFeature.noPayCallback);

    protected override void FirstFrame()
    {
        base.FirstFrame();
        ZELKAnalytics.ReportBankAction("Purchase");
        if (MayGetNoReply) SetOnCloseCallback(GiveUp);
    }

    /// <summary>An order that was paid all the same comes with the next inquiry.</summary>
    private static void GiveUp(ECloseAction _) => ZELK.IAP.InAppPurchase.Instance.userCancelled();

    /// <summary>Lets the player leave when the partner stays silent about a payment, also in a channel that should always answer.</summary>
    public void AwaitPartner() => StartRoutine(PartnerPatience.Await(() => !ShowClosePopupButton, () =>
    {
        SetOnCloseCallback(GiveUp);
        ShowClosePopupButton = true;
    }));

    protected override void Frame()
    {
        base.Frame();
        m_waitingSign.On = m_showPopupTypeIcon == ETypeIcon.dontShow;
        FocusCloseButton();
        if (!MayGetNoReply) return;
        // Real time: the shop also opens in a run that stands still.
        m_countdownTime += Clock.RealDelta;
        if (m_countdownTime >= SecondsUntilWayOut && !ShowClosePopupButton) ShowClosePopupButton = true;
    }

    protected override void InitializeCurrencyBarControl() => m_canControlCurrencyBar = false;

    public void SetIAPActionLabel(string strId) => m_actionLabel.Text = Localization.Get(strId);
    public void SetIAPMessageLabel(string strId) => m_messageLabel.Text = Localization.Get(strId);

    public void showActionLabelOnly()
    {
        m_messageLabel.Thing.On = false;
        m_actionLabel.Thing.LocalPosition = m_actionLabel.Thing.LocalPosition with { Y = 0 };
    }
}
