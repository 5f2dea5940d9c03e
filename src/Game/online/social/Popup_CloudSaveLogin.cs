/// <summary>Shows how far a sync has come, or why it has failed. The save game says what.</summary>
public sealed class Popup_CloudSaveLogin : UIPopup
{
    public enum ECloudIconState { none, login, downloading, synchronizing, success, failed }

    [Stored] public Thing m_spinnerGO = null!, m_cloudIconGO = null!, m_cloudIconDownloadingGO = null!, m_cloudIconSynchronizingGO = null!;
    [Stored] public Thing m_cloudIconSuccessGO = null!, m_cloudIconFailedGO = null!;

    /// <summary>The last stands directly in its button.</summary>
    [Stored] public Label m_actionLabel = null!, m_messageLabel = null!, m_buttonLabel = null!;

    /// <summary>
    /// Belongs to the button as last set: SetButton replaces it each time, and null stands for
    /// closing the window.
    /// </summary>
    private Action? mButtonClickedCallback;

    protected override void Wake()
    {
        base.Wake();
        SetAction(null);
        SetMessage(null);
        SetButton(null, null);
        // Comes last because SetMessage(null) has just turned the spinner on, and this turns it
        // off again.
        SetCloudIconState(ECloudIconState.none);
    }

    /// <summary>Something is under way, and the window cannot be closed.</summary>
    public void ShowProgress(ECloudIconState state, string actionId) => Present(state, actionId, null, null, null);

    public void ShowFailure(string actionId, string messageId, string buttonId, Action? callback) =>
        Present(ECloudIconState.failed, actionId, messageId, buttonId, callback);

    /// <summary>
    /// The icon must be set before the message. SetCloudIconState turns the spinner off, and
    /// SetMessage turns it on again when there is no message. So progress, with a null message,
    /// ends with the spinner on, and a failure with it off.
    /// </summary>
    private void Present(ECloudIconState state, string actionId, string? messageId, string? buttonId, Action? callback)
    {
        SetCloudIconState(state);
        SetAction(actionId);
        SetMessage(messageId);
        SetButton(buttonId, callback);
        // Only a failure can be closed by the player; during progress the button below is hidden
        // as well, since its text is null.
        ShowClosePopupButton = state == ECloudIconState.failed;
    }

    public void SetAction(string? textId) => m_actionLabel.Text = Words(textId);

    public void SetMessage(string? textId) => (m_messageLabel.Text, m_spinnerGO.On) = (Words(textId), textId == null);

    /// <summary>Without a callback the button closes the window.</summary>
    public void SetButton(string? textId, Action? callback)
    {
        // The button is found as the parent of its label, so the label must stay directly in it,
        // or the wrong Thing is hidden here.
        var button = m_buttonLabel.Thing.Parent!;
        m_buttonLabel.Text = Words(textId);
        button.On = textId != null;
        mButtonClickedCallback = callback;
        // A hidden button must not be selected by keys or gamepad, hence null.
        ButtonSelectedForJoystick = button.On ? button : null;
    }

    /// <summary>
    /// One icon at most fits the state. For login none of the four below matches, and m_cloudIconGO
    /// is on without them; for none it is off too.
    /// </summary>
    public void SetCloudIconState(ECloudIconState state)
    {
        m_spinnerGO.On = false;
        m_cloudIconGO.On = state != ECloudIconState.none;
        m_cloudIconDownloadingGO.On = state == ECloudIconState.downloading;
        m_cloudIconSynchronizingGO.On = state == ECloudIconState.synchronizing;
        m_cloudIconSuccessGO.On = state == ECloudIconState.success;
        m_cloudIconFailedGO.On = state == ECloudIconState.failed;
    }

    /// <summary>
    /// A callback takes the place of OnAcceptClicked, so this method does not close the window
    /// then; that is left to the callback.
    /// </summary>
    public void OnButtonClicked() => (mButtonClickedCallback ?? OnAcceptClicked)();

    private static string Words(string? textId) => textId == null ? "" : Localization.Get(textId);
}
