/*
 * Builds message windows in layers. OpenShowMessage opens the popup and sets finished texts; the
 * showMessage overloads look up keys and add the close button, then the accept button and layout,
 * then the cancel button, each resting on a simpler one. They return the same popup, so a caller
 * can go on changing it. The callback is handed down to OpenPopup and hears how the window was
 * closed. The purchase question and the failed-video message rest on these layers too.
 */
using CloseHandler = System.Action<UIPopup.ECloseAction>;
using Layout = Popup_Message.ELayoutType;

/// <summary>Messages from the keys of their texts.</summary>
public sealed partial class PopupManager
{
    /// <summary>Shows these very texts.</summary>
    public Popup_Message OpenShowMessage(string title, string message, CloseHandler? callback)
    {
        var popup = OpenPopup<Popup_Message>(EPopupType.MessagePopup, callback);
        popup.SetTitle(title);
        popup.SetMessage(message);
        return popup;
    }

    public Popup_Message showMessage(string titleKey, string messageKey, CloseHandler? callback, bool alwaysShowCloseButton)
    {
        var popup = OpenShowMessage(Localization.Get(titleKey), Localization.Get(messageKey), callback);
        popup.ShowClosePopupButton = alwaysShowCloseButton;
        return popup;
    }

    public Popup_Message showMessage(string titleKey, string messageKey, string buttonKey, CloseHandler? callback, bool alwaysShowCloseButton, Layout layout)
    {
        var popup = showMessage(titleKey, messageKey, callback, alwaysShowCloseButton);
        popup.SetButtonAccept(buttonKey, null);
        popup.SetLayoutType(layout);
        return popup;
    }

    public Popup_Message showMessage(string titleKey, string messageKey, string buttonKey, CloseHandler? callback, bool alwaysShowCloseButton) =>
        showMessage(titleKey, messageKey, buttonKey, callback, alwaysShowCloseButton, Layout.One_Button);

    /// <summary>A question: the callback hears which button answered it.</summary>
    public Popup_Message showMessage(string titleKey, string messageKey, string yesKey, string noKey, CloseHandler? callback,
        bool alwaysShowCloseButton)
    {
        // The yes key becomes the accept button, which is the answer AskBeforeBuying looks for.
        var popup = showMessage(titleKey, messageKey, yesKey, callback, alwaysShowCloseButton, Layout.Two_Buttons);
        popup.SetButtonCancel(noKey, null);
        return popup;
    }

    /// <summary>Asks in these very words before something is paid for.</summary>
    public Popup_Message AskBeforeBuying(string titleKey, string message, Action buy)
    {
        // The message is no key, so it is put in after opening. Only the accept button leads to
        // buy; any other way of closing does nothing.
        var question = showMessage(titleKey, "", "FE_STORE_BUY", "FE_EQUIP_CANCEL",
            action => { if (action == UIPopup.ECloseAction.AcceptButton) buy(); }, alwaysShowCloseButton: true);
        question.SetMessage(message);
        question.Sells = true;
        return question;
    }

    /// <summary>Tells why there was no video, or that it was left too early.</summary>
    public Popup_Message OpenShowMessage_PlayVideoAdFailed(Action? callback) => VideoAdsManager.Instance.closeSaveVideoMid
        ? OpenShowMessage_PlayVideoAdFailedZELK("QZM_MSG_VIDEO_SAVE_TITLE", "QZM_MEG_VIDEO_SAVE", callback)
        : OpenShowMessage_PlayVideoAdFailedZELK(null, null, callback);

    /// <summary>
    /// Null keys fall back to the general texts. Without internet the message key is ignored but
    /// the title key still counts. The callback runs whichever way the window is closed.
    /// </summary>
    public Popup_Message OpenShowMessage_PlayVideoAdFailedZELK(string? titleKey, string? messageKey, Action? callback)
    {
        var popup = OpenShowMessage(
            Localization.Get(titleKey ?? "MSG_NOVIDEO_TITLE"),
            Localization.Get(ZELK.ZELKUtilities.InternetReachable(false) ? messageKey ?? "MSG_NOVIDEO" : "MSG_NOVIDEO_NO_INTERNET"),
            _ => callback?.Invoke());
        popup.SetImage("Textures/NoVideo");
        return popup;
    }
}
