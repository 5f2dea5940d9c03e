/*
 * Builds on the two-button window of QZMPopupMessage and adds a second body with the text and the
 * countdown. The caller gets that body back, subscribes to CountdownComplete on it and may end the
 * question with closeNow. Running out does not close the window by itself here.
 */
using static QZM.QZMPopupMessage;

namespace QZM;

/// <summary>A question of the edition with seconds that run out. Whoever shows it decides what happens then.</summary>
public sealed class QZMPopupMessageCountdown : Component
{
    [Stored] public Label text = null!;
    [Stored] public QZMCountdownRealtime countdownRealtime = null!;

    public event Action? CountdownComplete
    {
        // Handlers go straight to the countdown's own event; nothing is kept here.
        add => countdownRealtime.CountdownComplete += value;
        remove => countdownRealtime.CountdownComplete -= value;
    }

    public static QZMPopupMessageCountdown show(int countdownSeconds, string titleKey, string messageKey, ContentIconType contentIcon,
        string acceptButton, string? cancelButton, TitleIconType titleIcon = TitleIconType.None, bool alwaysShowCloseButton = false,
        Action<UIPopup.ECloseAction>? onCloseCallback = null)
    {
        var popup = QZMPopupMessage.show(titleKey, "", contentIcon, acceptButton, cancelButton, titleIcon, alwaysShowCloseButton, onCloseCallback);
        var body = popup.AddBody(PrefabPath.popupMessageCountdown).Get<QZMPopupMessageCountdown>()!;
        body.countdownRealtime.setCountdownTime(countdownSeconds);
        body.text.Text = Localization.Get(messageKey);
        return body;
    }

    /// <summary>
    /// Unless told otherwise, it closes as if the player had pressed the X. Without a popup around
    /// the body it does nothing.
    /// </summary>
    public void closeNow(UIPopup.ECloseAction closeAction = UIPopup.ECloseAction.PopupXButton) =>
        BFOAPI.getUIPopup(Thing)?.CloseNow(closeAction);
}
