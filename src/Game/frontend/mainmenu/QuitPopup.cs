/// <summary>Asks whether the player really wants to leave the sea.</summary>
public static class QuitPopup
{
    public static void Open() =>
        PopupManager.Instance.showMessage("IG_POPUP_QUIT", "IG_POPUP_QUIT_DESC", "IG_POPUP_QUIT_YES", "IG_POPUP_QUIT_NO",
        static action => { if (action == UIPopup.ECloseAction.AcceptButton) Deza.quitGame(); }, alwaysShowCloseButton: true)
        .SelectsCancel = true;
}
