/// <summary>A window over the menu.</summary>
public partial class UIPopup : Component
{
    public enum ECloseAction { PopupXButton, AcceptButton, CancelButton, QuitGameRun, LaterButton }

    public enum ETypeIcon { dontShow, information, alert, error }

    private Action<ECloseAction>? m_onClose;

    public bool ShowClosePopupButton { get; set; } = true;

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
