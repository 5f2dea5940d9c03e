/*
 * Opens message windows whose body comes from a prefab that carries this component. The overloads
 * of show build on one another: the plain one opens the window, adds the body and fills it through
 * setup, the next adds an accept button, and the fullest adds a cancel button. Each returns the
 * popup, so a caller can go on changing it. Names of the enum members double as names of objects
 * in the prefab.
 */
using CloseHandler = System.Action<UIPopup.ECloseAction>;

namespace QZM;

/// <summary>Messages of the edition: a text, a picture over it and a sign beside the title. All texts are given by their keys.</summary>
public sealed class QZMPopupMessage : Component
{
    /// <summary>
    /// The name of a member is looked up as a child of contentIconRoot: Fault shows the child
    /// "Fault". Renaming one here means renaming it in the prefab too.
    /// </summary>
    public enum ContentIconType { Fault, Interrupt, Insular, Blank }

    public enum TitleIconType { None, Autonym, NetNotReachable, Warning }

    /// <summary>Each holds an inactive child for every kind, named after it.</summary>
    [Stored] public Thing titleIconRoot = null!, contentIconRoot = null!;
    [Stored] public Label text = null!;

    public void setup(string messageKey, ContentIconType contentIcon, TitleIconType titleIcon)
    {
        text.Text = Localization.Get(messageKey);
        // Only switches on. A second setup with another kind would leave both pictures showing.
        Show(contentIconRoot.Child(contentIcon.ToString()), true);
        Show(titleIconRoot.Child(titleIcon.ToString()), true);
    }

    /// <summary>
    /// The close button is shown by default here, while the overloads with an accept button hide it
    /// unless asked.
    /// </summary>
    public static Popup_Message show(string titleKey, string messageKey, ContentIconType contentIcon,
        TitleIconType titleIcon = TitleIconType.None, bool alwaysShowCloseButton = true, CloseHandler? onCloseCallback = null)
    {
        var popup = PopupManager.Instance.OpenShowMessage(Localization.Get(titleKey), "", onCloseCallback);
        popup.ShowClosePopupButton = alwaysShowCloseButton;
        popup.AddBody(PrefabPath.popupMessage).Get<QZMPopupMessage>()!.setup(messageKey, contentIcon, titleIcon);
        return popup;
    }

    /// <summary>
    /// The cast of null to Action picks the overload below. A bare null would fit the string of a
    /// cancel button just as well, and the call would be ambiguous.
    /// </summary>
    public static Popup_Message show(string titleKey, string messageKey, ContentIconType contentIcon, string acceptButton,
        TitleIconType titleIcon = TitleIconType.None, bool alwaysShowCloseButton = false, CloseHandler? onCloseCallback = null) =>
        show(titleKey, messageKey, contentIcon, acceptButton, (Action?)null, titleIcon, alwaysShowCloseButton, onCloseCallback);

    /// <summary>An action takes the place of closing: it decides whether the window goes.</summary>
    public static Popup_Message show(string titleKey, string messageKey, ContentIconType contentIcon, string acceptButton,
        Action? acceptAction, TitleIconType titleIcon = TitleIconType.None, bool alwaysShowCloseButton = false,
        CloseHandler? onCloseCallback = null)
    {
        var popup = show(titleKey, messageKey, contentIcon, titleIcon, alwaysShowCloseButton, onCloseCallback);
        popup.SetButtonAccept(acceptButton, acceptAction);
        popup.SetLayoutType(Popup_Message.ELayoutType.One_Button);
        return popup;
    }

    public static Popup_Message show(string titleKey, string messageKey, ContentIconType contentIcon, string acceptButton,
        Action? acceptAction, string? cancelButton, Action? cancelAction, TitleIconType titleIcon = TitleIconType.None,
        bool alwaysShowCloseButton = false, CloseHandler? onCloseCallback = null)
    {
        var popup = show(titleKey, messageKey, contentIcon, acceptButton, acceptAction, titleIcon, alwaysShowCloseButton, onCloseCallback);
        popup.SetButtonCancel(cancelButton, cancelAction);
        // Must come after the inner show, which has already set the layout for one button.
        popup.SetLayoutType(Popup_Message.ELayoutType.Two_Buttons);
        return popup;
    }

    /// <summary>
    /// Neither button has an action of its own, so the player's choice reaches the caller through
    /// onCloseCallback.
    /// </summary>
    public static Popup_Message show(string titleKey, string messageKey, ContentIconType contentIcon, string acceptButton,
        string? cancelButton, TitleIconType titleIcon = TitleIconType.None, bool alwaysShowCloseButton = false,
        CloseHandler? onCloseCallback = null) =>
        show(titleKey, messageKey, contentIcon, acceptButton, null, cancelButton, null, titleIcon, alwaysShowCloseButton, onCloseCallback);
}
