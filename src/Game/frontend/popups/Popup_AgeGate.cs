/// <summary>Asks for the player's age.</summary>
public sealed class Popup_AgeGate : UIPopup
{
    /// <summary>Seconds for which the question has been open.</summary>
    public static float m_timeSpentInPopup;

    [Stored] public Slider m_slider = null!;
    [Stored] public Label m_age = null!, m_setYourAgeLabel = null!;
    [Stored] public Button m_acceptButton = null!;
    [Stored] public Thing m_GDPR_MoreInfoButton = null!, m_legalButtons = null!;

    private bool m_acceptButtonEnabled;

    protected override void Wake()
    {
        base.Wake();
        m_slider.IsWhole = true;
        // The count is static and outlives the window, so a new one has to start it over.
        m_timeSpentInPopup = 0;
        OnSlideChanged();
        // Comes after OnSlideChanged, which may have enabled the button from the slider's stored
        // value: it starts disabled whatever that value is.
        EnableAcceptButton(false);
    }

    protected override void FirstFrame()
    {
        base.FirstFrame();
        m_GDPR_MoreInfoButton.On = true;
        m_legalButtons.On = LegalDocuments.CanBeShown;
    }

    protected override void Frame()
    {
        base.Frame();
        m_timeSpentInPopup += Clock.Delta;
    }

    /// <summary>An age that is known is only confirmed; below 1 there is none.</summary>
    public void setup(int age)
    {
        if (age < 1)
        {
            ButtonSelectedByDefault = m_slider.Thing;
            return;
        }
        Show(m_setYourAgeLabel, false);
        Show(m_slider, false);
        EnableAcceptButton(true);
        ButtonSelectedByDefault = m_acceptButton.Thing;
        // The slider is hidden but still carries the age, because GetCurrentAge reads it from
        // there and OnMoreInfoClicked judges by it.
        m_slider.Value = age;
    }

    /// <summary>
    /// The slider is set to whole numbers in Wake, so the cast cuts nothing off.
    /// </summary>
    public int GetCurrentAge() => (int)m_slider.Value;

    public void EnableAcceptButton(bool enable)
    {
        m_acceptButtonEnabled = enable;
        m_acceptButton.IsInteractable = m_acceptButtonEnabled;
    }

    public void OnSlideChanged()
    {
        var age = GetCurrentAge();
        m_age.Text = age.ToString();
        // At 0 no age is chosen: the button is off and the subtitle is filled. At 7 the label
        // reads "7", the button is on and the subtitle is empty; sliding back to 0 reverses this.
        EnableAcceptButton(age > 0);
        m_setYourAgeLabel.Text = age == 0 ? Localization.Get("FE_AGE_GATE_SUBTITLE") : "";
    }

    public void OnAcceptButtonClicked() => Close(ECloseAction.AcceptButton, false);

    /// <summary>What is ticked there counts however it is closed; it is saved with the age.</summary>
    public void OnMoreInfoClicked()
    {
        var popup = PopupManager.Instance.GetPopup<Popup_AgeGate_GDPR>(PopupManager.EPopupType.AgeGate_GDPR);
        popup.SetMode(Popup_AgeGate_GDPR.EMode.GDPR_Settings_from_Launch);
        // Has to be set before ShowPopup, as the window reads it in its first frame. For a child
        // the ticks are not stored, so the consents kept so far stay as they were.
        popup.mTicksMustBeDisabled = AgeGateManager.Instance.IsThisAgeAChild(GetCurrentAge());
        popup.ShowPopup(_ => { if (!popup.mTicksMustBeDisabled) popup.StoreTicks(); });
    }

    public void OnEulaButtonClicked() => LegalDocuments.ShowEula();
    public void OnTermsButtonClicked() => LegalDocuments.ShowTerms();
    public void OnPolicyButtonClicked() => LegalDocuments.ShowPolicy();
}
