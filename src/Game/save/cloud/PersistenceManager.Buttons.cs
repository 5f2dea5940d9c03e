/*
 * Runs the syncs that begin with a button press and drives the progress window, mPopup, while they
 * last. A press leads either to a repeated upload, when the last one failed, or through the
 * platform choice to a save and then a full SyncAndPopulatePersistence. Waits and uploads end in
 * callbacks, by which time the player may have closed the window, so those steps reach it through
 * OrNone(). A decision to retry, made during a sync, comes back in through CaseRetryCloudSync.
 */
using static ZELKAnalytics;

/// <summary>The syncs that a player starts, in a build that has a button for them.</summary>
public sealed partial class PersistenceManager
{
    /// <summary>Long enough to read the window; without one there is only the server to be spared.</summary>
    private const float SecondsOfNotice = 1, SecondsUntilSilentRetry = 0.2f;

    /// <summary>What the cloud's button does.</summary>
    public void ProccessCloudSaveButtonClickedZELK()
    {
        mTryShowSyncConflictPopup = false;
        // A sync under way will set the state itself when it ends, so a second press is dropped
        // instead of starting another beside it.
        if (mState is ECloudState.Login or ECloudState.Downloading or ECloudState.Uploading) return;
        if (mState == ECloudState.UploadFailed) ProccessCloudSaveButtonClicked_UploadFailed(OpenProgressPopup());
        else ShowPlatformSelectionPopup(ECloudSavePopupName.Sign_in_PopUp, isChosen =>
        {
            if (isChosen) ProccessCloudSaveButtonClicked_LoginOrDownloadOrSyncFailed();
        });
    }

    public void EnableCloudSaveZELK()
    {
        // The window has to be open before SetState, which shows the login step on mPopup if that
        // is alive.
        var popup = OpenProgressPopup();
        SetState(ECloudState.Login);
        if (ObtainCredentials(silent: false) != null)
        {
            SyncAndPopulatePersistence(false, mPersistenceData, () =>
            {
                CloseProgressPopup();
                ReportMiscInfo(EMiscInfoKey.CloudStateResultAtActivation, GetCloudState().ToString());
            });
            return;
        }
        SetState(ECloudState.AwaittingToEnable);
        var why = ZELK.ZELKUtilities.InternetReachable(false) ? AuthFailedText : NoNetworkText;
        popup.ShowFailure(ErrorTitle, why, TryAgainText, () => popup.SetButton(null, null));
        ReportMiscInfo(EMiscInfoKey.CloudStateResultAtActivation, CloudAccount.IsLogged() ? "ZELK-Server AUTH Failed!" : "Social-Platform AUTH Failed");
    }

    public void ProccessCloudSaveButtonClicked_LoginOrDownloadOrSyncFailed()
    {
        ShowSyncing(OpenProgressPopup());
        // If the write fails, the window closes and no sync starts from a save that is not on the
        // disk.
        Deza.Wait(SecondsOfNotice, () => SaveNow(false, isWritten =>
        {
            if (isWritten) SyncAndPopulatePersistence(false, mPersistenceData, CloseProgressPopup);
            else CloseProgressPopup();
        }));
    }

    public void CaseRetryCloudSync(bool silent, PersistenceData localSave, Action callback)
    {
        if (mPopup.Alive()) ShowSyncing(mPopup);
        Deza.Wait(mPopup.Alive() ? SecondsOfNotice : SecondsUntilSilentRetry, () => SyncAndPopulatePersistence(silent, localSave, callback));
    }

    // ---- after a failed upload

    public void ProccessCloudSaveButtonClicked_UploadFailed(Popup_CloudSaveLogin popup)
    {
        ShowSyncing(popup);
        Deza.Wait(SecondsOfNotice, () =>
        {
            // The null test comes first because the next one reads mUserID. With mCloudUserID "a",
            // a login as "b" leads to AskForOwnAccount, and nothing is uploaded to the wrong
            // account.
            var credentials = ObtainCredentials(silent: false);
            if (credentials == null) ProccessCloudSaveButtonClicked_UploadFailed_ShowRetry(popup);
            else if (credentials.mUserID != mCloudUserID) AskForOwnAccount(popup);
            else SaveAndUpload(isUploaded =>
            {
                if (!isUploaded) ProccessCloudSaveButtonClicked_UploadFailed_ShowRetry(popup);
                else popup.OrNone()?.Close(UIPopup.ECloseAction.AcceptButton, false);
            });
        });
    }

    private void AskForOwnAccount(Popup_CloudSaveLogin popup) => popup.OrNone()?.ShowFailure(OtherAccountTitle, OtherAccountText, SignInText, () =>
    {
        LeavePlatform();
        ProccessCloudSaveButtonClicked_UploadFailed(popup);
    });

    public void ProccessCloudSaveButtonClicked_UploadFailed_ShowRetry(Popup_CloudSaveLogin popup) => popup.OrNone()?.ShowFailure(
        "FE_CLOUDSAVE_MANUAL_SYNC_FAILED_TITLE", "FE_CLOUDSAVE_UPLOAD_FAILED", TryAgainText, () => ProccessCloudSaveButtonClicked_UploadFailed(popup));

    // ---- the progress window

    private Popup_CloudSaveLogin OpenProgressPopup() => mPopup.OrNone()
        ?? (mPopup = PopupManager.Instance.OpenPopup<Popup_CloudSaveLogin>(PopupManager.EPopupType.CloudSaveLogin, _ => mPopup = null));

    private static void ShowSyncing(Popup_CloudSaveLogin popup) =>
        popup.ShowProgress(Popup_CloudSaveLogin.ECloudIconState.synchronizing, "FE_MAINMENU_BTN_SYNC_CLOUD_SAVE");

    private void CloseProgressPopup()
    {
        // The field and the callback are cleared before closing. AskOnProgressPopup may have left
        // a callback that takes a decision, and closing with AcceptButton would then count as the
        // player's consent, for example to an update.
        if (mPopup.OrNone() is not { } popup) return;
        mPopup = null;
        popup.SetOnCloseCallback(null);
        popup.Close(UIPopup.ECloseAction.AcceptButton, false);
    }
}
