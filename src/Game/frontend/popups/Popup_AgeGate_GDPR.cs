/// <summary>Two consents: the first tick for analytics, the second for marketing.</summary>
public sealed class Popup_AgeGate_GDPR : UIPopup
{
    public enum EMode { GDPR_Settings_from_Launch, GDPR_Settings_from_Options }

    [Stored] public Toggle m_tick1 = null!, m_tick2 = null!;
    [Stored] public Label m_tick1SubText = null!, m_tick2SubText = null!;
    [Stored] public Thing m_description = null!, m_legalButtons = null!, m_acceptButton = null!;

    /// <summary>A child cannot consent. Set before the window is shown.</summary>
    public bool mTicksMustBeDisabled;

    /// <summary>
    /// An opener that does not call SetMode gets the look of the settings, with an accept button.
    /// </summary>
    private EMode mMode = EMode.GDPR_Settings_from_Options;

    /// <summary>
    /// Takes effect in FirstFrame, which reads the mode once; a later call changes nothing on the
    /// open window.
    /// </summary>
    public void SetMode(EMode mode) => mMode = mode;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        // A child sees both ticks off whatever is stored. This changes the view, not the stored
        // states, which StoreTicks writes.
        m_tick1.IsOn = !mTicksMustBeDisabled && AgeGateManager.Instance.AnalyticsTickState;
        m_tick2.IsOn = !mTicksMustBeDisabled && AgeGateManager.Instance.MarketingTickState;
        m_tick1.IsInteractable = m_tick2.IsInteractable = !mTicksMustBeDisabled;
        var isSettings = mMode == EMode.GDPR_Settings_from_Options;
        m_description.On = !isSettings;
        m_legalButtons.On = isSettings && LegalDocuments.CanBeShown;
        // From launch there is no accept button, since Popup_AgeGate stores the ticks however the
        // window closes; the settings store them after AcceptButton, so they need one.
        m_acceptButton.On = isSettings;
        ButtonSelectedForJoystick = isSettings ? m_acceptButton : m_tick1.Thing;
        // Comes last because the texts are chosen by the IsOn values set above.
        UpdateTicksText();
    }

    /// <summary>The keys' names are crossed; their words say what each tick stores.</summary>
    public void UpdateTicksText()
    {
        m_tick1SubText.Text = Localization.Get(m_tick1.IsOn ? "FE_AGE_GATE_DISCOUNTS_SUBTEXT" : "FE_AGE_GATE_DISCOUNTS_TOOLTIP");
        m_tick2SubText.Text = Localization.Get(m_tick2.IsOn ? "FE_AGE_GATE_DATA_SUBTEXT" : "FE_AGE_GATE_DATA_TOOLTIP");
    }

    /// <summary>For the opener, who decides whether the ticks count.</summary>
    public void StoreTicks() =>
        (AgeGateManager.Instance.AnalyticsTickState, AgeGateManager.Instance.MarketingTickState) = (m_tick1.IsOn, m_tick2.IsOn);

    /// <summary>
    /// The argument is not needed: both texts are chosen afresh from the toggles.
    /// </summary>
    public void OnToggle1ChangeValue(bool isOn) => UpdateTicksText();
    public void OnToggle2ChangeValue(bool isOn) => UpdateTicksText();
    /// <summary>
    /// Stores nothing itself; the action tells the opener that it may call StoreTicks.
    /// </summary>
    public void OnAcceptButton() => Close(ECloseAction.AcceptButton, false);

    public void OnEulaButtonClicked() => LegalDocuments.ShowEula();
    public void OnTermsButtonClicked() => LegalDocuments.ShowTerms();
    public void OnPolicyButtonClicked() => LegalDocuments.ShowPolicy();
}
