/// <summary>A window over the menu.</summary>
public partial class UIPopup : Component
{
    public enum ECloseAction { PopupXButton, AcceptButton, CancelButton, QuitGameRun, LaterButton }

    public enum ETypeIcon { dontShow, information, alert, error }

    private Action<ECloseAction>? m_onClose;

    public bool ShowClosePopupButton { get; set; } = true;

    /// <summary>Where a window keeps what makes it different from others.</summary>
    public Thing? Content => Thing.FindBelow("PopupContent");

    public void OnButtonClose() => Close(ECloseAction.PopupXButton, false);
    public void OnAcceptClicked() => Close(ECloseAction.AcceptButton, false);

    public void ShowPopup(Action<ECloseAction>? onClose) => m_onClose = onClose;
    public void SetPopupIconType(ETypeIcon icon) { }

    public void Close(ECloseAction action, bool anim)
    {
        var tell = m_onClose;
        m_onClose = null;
        Thing.Remove();
        tell?.Invoke(action);
    }
}
