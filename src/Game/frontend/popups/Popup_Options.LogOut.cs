/*
 * Decides whether the sign-out button is shown and carries out what follows from pressing it.
 * OfferLogOut runs while the window wakes. Of the two handlers, OnButton_LogOut signs nobody out,
 * while OnButton_LogOutZELK asks first and goes to SignOut on AcceptButton; other answers are just
 * reported through ReportSignOut.
 */
using Answer = ZELKAnalytics.ECloudSavePopupAction;
using Cloud = PersistenceManager.ECloudState;
using Platform = SocialPlatform.ESocialPlatform;

/// <summary>Leaving the network that keeps the save.</summary>
public sealed partial class Popup_Options
{
    private void OfferLogOut()
    {
        var network = SocialPlatform.InstanceForCloudSave;
        // The "or" belongs to the pattern, so being logged in is required for both networks. A
        // login or transfer in progress, or an upload still waiting, keeps the button away.
        m_LogOutButton.On = network.IsLogged() && network.mSocialPlatform is Platform.Facebook or Platform.AppleSignIn
            && Deza._PersistenceManager.GetCloudState() is not (Cloud.Login or Cloud.Downloading or Cloud.Uploading)
            && !Deza._PersistenceManager.IsWaittingToUploadCloudSave();
        if (m_LogOutButton.On && network.mSocialPlatform == Platform.AppleSignIn) m_logOutBackground.Colour = Colour.Black;
    }

    /// <summary>This edition signs nobody out: the button only goes away.</summary>
    public void OnButton_LogOut()
    {
        if (QZM.BFOAPI.ignoreButtonDoubleClick) return;
        m_LogOutButton.On = false;
        if (MenuManager.Instance.GetCurrentMenu.OrNone() is UIMenu_Main menu) menu.freshAppleSignButton();
    }

    public void OnButton_LogOutZELK() => PopupManager.Instance.showMessage("", "TID_CLOUDSAVE_SIGNOUT_WARNING_GENERIC",
        "TID_CLOUDSAVE_SIGNOUT_GENERIC", "FE_CLOUDSAVE_GPLUS_USER_MISMATCH_CANCEL", action =>
        {
            // An answer other than AcceptButton leaves the player signed in; what is neither
            // Accept nor Cancel counts as Close_Popup.
            if (action == ECloseAction.AcceptButton) SignOut();
            else ReportSignOut(action == ECloseAction.CancelButton ? Answer.Cancel_SignOut : Answer.Close_Popup);
        }, alwaysShowCloseButton: true);

    private void SignOut()
    {
        Deza._PersistenceManager.SignOutDoneByUser();
        SocialPlatform.InstanceForCloudSave.Logout();
        Show(m_LogOutButton, false);
        // The network is logged out by now, so the report goes by the platform used before.
        // Platforms without a case report nothing.
        switch (Deza._PersistenceManager.GetSocialPlatformPreviouslyUsed())
        {
            case Platform.Facebook:
                ReportSignOut(Answer.Sign_out_Facebook);
                ZELKAnalytics.ReportFacebookLogout();
                break;
            case Platform.GooglePlay: ReportSignOut(Answer.Sign_out_Google); break;
            case Platform.AppleSignIn: ReportSignOut(Answer.Sign_out_Apple); break;
        }
    }

    private static void ReportSignOut(Answer answer) =>
        ZELKAnalytics.ReportCloudSavePopupAction(ZELKAnalytics.ECloudSavePopupName.Sign_out_PopUp, answer);
}
