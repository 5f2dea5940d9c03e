/*
 * Opens a message window through PopupManager and picks its picture from the kind of content.
 */
namespace QZM;

/// <summary>Messages of the edition: a text with a picture.</summary>
public static partial class QZMPopupMessage
{
    public enum ContentIconType { Fault, Interrupt, Insular, Blank }

    public enum TitleIconType { None, Autonym, NetNotReachable, Warning }

    public static Popup_Message show(string titleKey, string messageKey, ContentIconType contentIcon, TitleIconType titleIcon = TitleIconType.None,
        bool alwaysShowCloseButton = true, Action<UIPopup.ECloseAction>? onCloseCallback = null)
    {
        var popup = PopupManager.Instance.showMessage(titleKey, messageKey, onCloseCallback, alwaysShowCloseButton);
        // Insular gets the info picture, while Fault and Interrupt share the question mark. Blank
        // sets none, so the window keeps what showMessage gave it.
        if (contentIcon != ContentIconType.Blank) popup.SetImage(contentIcon == ContentIconType.Insular ? Icons.Info : Icons.Question);
        return popup;
    }
}
