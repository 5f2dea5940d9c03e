/// <summary>The choice between two saves. It is accepted for the cloud's, and cancelled for the local one.</summary>
public sealed class Popup_CloudSaveOrLocalSave : UIPopup
{
    private static readonly Colour recommended = Colour.Hex("60F893FF");

    // Each button's label stands directly in it.
    [Stored] public Image m_localBGImage = null!, m_cloudBGImage = null!;
    [Stored] public Label m_localMessageLabel = null!, m_localDeviceLabel = null!, m_localSavedDateLabel = null!, m_localButtonLabel = null!;
    [Stored] public Label m_cloudMessageLabel = null!, m_cloudDeviceLabel = null!, m_cloudSavedDateLabel = null!, m_cloudButtonLabel = null!;

    /// <summary>
    /// Kept from Setup for the clicks that follow. Setup must run first, since the initial false
    /// would make the local save the recommended one.
    /// </summary>
    private bool mCloudSaveIsBetter;

    public void Setup(PersistenceData localSave, PersistenceData cloudSave, bool cloudSaveIsBetter)
    {
        mCloudSaveIsBetter = cloudSaveIsBetter;
        (m_localDeviceLabel.Text, m_localSavedDateLabel.Text) = (localSave.DeviceName, localSave.LocalModifiedTime.ToString());
        (m_cloudDeviceLabel.Text, m_cloudSavedDateLabel.Text) = (cloudSave.DeviceName, cloudSave.LocalModifiedTime.ToString());
        m_localButtonLabel.Text = Localization.Get("FE_CLOUDSAVE_CONFLICT_USE_LOCAL_SAVE");
        m_cloudButtonLabel.Text = Localization.Get("FE_CLOUDSAVE_CONFLICT_USE_CLOUD_SAVE");
        // Both are emptied first, and only the recommended side gets its words back below.
        m_localMessageLabel.Text = m_cloudMessageLabel.Text = "";
        // The better side is chosen once, as three parts that belong together, so colour, words
        // and first selection cannot point to different saves.
        var (background, message, button) = cloudSaveIsBetter
            ? (m_cloudBGImage, m_cloudMessageLabel, m_cloudButtonLabel)
            : (m_localBGImage, m_localMessageLabel, m_localButtonLabel);
        (background.Colour, message.Text) = (recommended, Localization.Get("FE_CLOUDSAVE_CONFLICT_RECOMMENDED"));
        ButtonSelectedForJoystick = button.Thing.Parent;
    }

    /// <summary>
    /// The two flags are opposites, so exactly one side is recommended. If the cloud's save is
    /// better, choosing it closes with AcceptButton at once, while choosing the local one asks
    /// first and then closes with CancelButton.
    /// </summary>
    public void OnUseLocalClicked() => Choose(ECloseAction.CancelButton, !mCloudSaveIsBetter);
    public void OnUseCloudClicked() => Choose(ECloseAction.AcceptButton, mCloudSaveIsBetter);

    private void Choose(ECloseAction side, bool isRecommended)
    {
        // Whoever calls this popup learns the choice from the close action alone. If the question
        // is not accepted, nothing is closed here, and the player can still pick either save.
        if (isRecommended) Close(side, false);
        else Confirm("FE_CLOUDSAVE_CONFLICT_WARNING_TITLE", "FE_CLOUDSAVE_CONFLICT_WARNING", () => Close(side, false));
    }

    /// <summary>Asks once more before progress is given up.</summary>
    public static void Confirm(string titleKey, string messageKey, Action confirmed)
    {
        // The callback heeds AcceptButton only. Declining or closing the question in another way
        // leaves confirmed uncalled, so no progress is given up by accident.
        var question = PopupManager.Instance.showMessage(titleKey, messageKey, "IG_POPUP_QUIT_YES", "IG_POPUP_QUIT_NO",
            action => { if (action == ECloseAction.AcceptButton) confirmed(); }, alwaysShowCloseButton: true);
        question.SelectsCancel = true;
        question.SetPopupIconType(ETypeIcon.alert);
    }
}
