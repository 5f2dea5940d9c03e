/*
 * Turns the result of a comparison into a decision, asking the player where the result alone does
 * not settle it. EvaluateSyncResultWithPopups picks the question, and the answer goes to the
 * Decision callback as an action and the state that goes with it. Some questions reuse the
 * progress window in mPopup and need a fallback when it is closed, while others open a window of
 * their own. Signing out sets a state too, so it has to come before the callback, whose state is
 * the one to remain.
 */
using static PersistenceManager.ECloudState;
using static PersistenceManager.ESyncAction;
using static PersistenceManager.ESyncResult;
using static UIPopup.ECloseAction;
using static ZELKAnalytics;
using Decision = System.Action<PersistenceManager.ESyncAction, PersistenceManager.ECloudState>;
using Platform = SocialPlatform.ESocialPlatform;

/// <summary>What a sync asks the player.</summary>
public sealed partial class PersistenceManager
{
    private const string AuthFailedText = "FE_CLOUD_SAVE_AUTH_FAILED", NoNetworkText = "FE_CLOUDSAVE_LOGIN_ERROR_ZELK.Server.ClientConnectionError";
    private const string ErrorTitle = "FE_CLOUDSAVE_ERROR_TITLE", TryAgainText = "FE_CLOUDSAVE_TRY_AGAIN", SignInText = "FE_MAINMENU_BTN_SIGN_IN";
    private const string OtherAccountTitle = "TID_CLOUDSAVE_MISMATCH_DESC1_GENERIC", OtherAccountText = "TID_CLOUDSAVE_MISMATCH_DESC2_GENERIC";

    /// <summary>The player picks these platforms himself, and may pick another account there.</summary>
    private static bool IsChosenPlatform => CloudAccount.mSocialPlatform is Platform.Facebook or Platform.AppleSignIn;

    public void EvaluateSyncResultWithPopups(ESyncResult result, PersistenceData localSave, PersistenceData? cloudSave, Decision callback)
    {
        switch (result)
        {
            case UseLocal_CloudIsFromNewerBuild: AskToUpdate(callback); break;
            case UseLocal_CloudIsCorrupt: AskAboutDamage(callback); break;
            case UseLocal_CloudUnreachableByAuthError or UseLocal_CloudUnreachableByINetError:
                AskToTryAgain(result == UseLocal_CloudUnreachableByAuthError, callback);
                break;
            // This guarded case has to stand before the next one. Without a progress window the
            // player is not waiting for a sync, so the local save stays and the state records that
            // the cloud's was not taken.
            case UseCloud_LocalIsEmpty when !mPopup.Alive(): callback(ApplyLocalSave, SyncWithDownloadedCloudFailed); break;
            case UseCloud_LocalIsEmpty or UseCloud_LocalIsCorrupt: callback(ApplyCloudSave, SyncOk); break;
            case UserChoose_Local_vs_Cloud: AskWhichSave(localSave, cloudSave!, callback); break;
            // An account that holds a save offers a real choice between two. An empty one has
            // nothing to load, so it gets the other question below.
            case UserChoose_SavesAccountsMismatch when cloudSave!.State != PersistenceData.EState.Empty: AskWhichAccount(callback); break;
            case UserChoose_SavesAccountsMismatch: AskAboutEmptyAccount(callback); break;
            // What remains is a cloud that is equal, older or just created, and in each of these
            // the local save wins without a question.
            default: callback(ApplyLocalSave, SyncOk); break;
        }
    }

    /// <summary>Asks on the progress window; false when that is not open. Its button leaves it open, or closes it when it has no action.</summary>
    private bool AskOnProgressPopup(string title, string text, string button, Action? pressed, Action<UIPopup.ECloseAction> closed)
    {
        // On false neither action has been called and no question is on screen, so the caller must
        // decide by itself or the sync would never go on.
        if (mPopup.OrNone() is not { } popup) return false;
        popup.ShowFailure(title, text, button, pressed == null ? null : () =>
        {
            // The press is the answer, so the close callback is replaced before anything else;
            // otherwise closing the window later would deliver a second decision. The button goes
            // too, so that it cannot be pressed twice, and pressed() comes last because it may
            // start a new sync in this same window.
            popup.SetOnCloseCallback(_ => mPopup = null);
            popup.SetButton(null, null);
            popup.ShowClosePopupButton = false;
            pressed();
        });
        popup.SetOnCloseCallback(action =>
        {
            // The field is cleared first, so that whatever the decision starts does not take the
            // closing window for an open one.
            mPopup = null;
            closed(action);
        });
        return true;
    }

    private void AskToUpdate(Decision callback)
    {
        // The button has no action of its own and simply closes the window, so both answers arrive
        // here. With no window PopupXButton stands in, and the local save is kept.
        void Decide(UIPopup.ECloseAction action) => callback(action == AcceptButton ? UpdateAppFromStore : ApplyLocalSave, AppUpdateRequired);
        if (!AskOnProgressPopup("FE_CLOUDSAVE_UPGRADE_THIS_DEVICE_TITLE", "FE_CLOUDSAVE_UPGRADE_THIS_DEVICE_MSG",
            "FE_CLOUDSAVE_UPGRADE_THIS_DEVICE_OK", null, Decide)) Decide(PopupXButton);
    }

    private void AskToTryAgain(bool isRefused, Decision callback)
    {
        void GiveUp(UIPopup.ECloseAction _) => callback(ApplyLocalSave, LoginOrDownloadFailed);
        void Retry()
        {
            // After a refusal the player may need another account, so the old login is dropped
            // first. When only the network failed, the login is kept for the next attempt.
            if (isRefused && IsChosenPlatform) LeavePlatform();
            callback(RetryCloudSync, LoginOrDownloadFailed);
        }
        if (!AskOnProgressPopup(ErrorTitle, isRefused ? AuthFailedText : NoNetworkText, TryAgainText, Retry, GiveUp)) GiveUp(PopupXButton);
    }

    /// <summary>
    /// Drops the login without marking it as the player's own sign-out and without touching mState,
    /// unlike SignOut.
    /// </summary>
    private static void LeavePlatform()
    {
        CloudAccount.Logout();
        ZELKServer.Instance.DiscardCachedCloudCredentials();
    }

    private static void AskWhichSave(PersistenceData localSave, PersistenceData cloudSave, Decision callback)
    {
        var popup = PopupManager.Instance.GetPopup<Popup_CloudSaveOrLocalSave>(PopupManager.EPopupType.CloudSaveOrLocalSave);
        // Progress is compared first and time only breaks a tie. Cloud (50, 100) against local
        // (40, 900) gives true, and two equal pairs give false, in favour of the local save.
        popup.Setup(localSave, cloudSave,
            (cloudSave.Progress, cloudSave.TimestampOfLastSave).CompareTo((localSave.Progress, localSave.TimestampOfLastSave)) > 0);
        popup.ShowClosePopupButton = true;
        popup.ShowPopup(action =>
        {
            // Closing the window chooses neither save. Any action other than PopupXButton and
            // AcceptButton counts as a choice of the local one.
            if (action == PopupXButton) callback(DoNothing, AwaittingToEnable);
            else callback(action == AcceptButton ? ApplyCloudSave : ApplyLocalSave, SyncOk);
        });
    }

    // ---- two accounts

    private void AskWhichAccount(Decision callback)
    {
        const string Title = "FE_CLOUDSAVE_GPLUS_USER_MISMATCH_TITLE";
        var popup = PopupManager.Instance.showMessage(Title, "TID_CLOUDSAVE_CHOICE_DESC_GENERIC", "TID_CLOUDSAVE_CHOICE_BUTTON_RIGHT",
            "TID_CLOUDSAVE_CHOICE_BUTTON_LEFT", action => OnAccountChosen(action, callback), alwaysShowCloseButton: true);
        // Loading the other account's progress replaces what is in the game, so this button asks
        // for confirmation first. Confirming closes the window with CancelButton, which
        // OnAccountChosen reads as ApplyCloudSave.
        popup.SetButtonCancel("TID_CLOUDSAVE_CHOICE_BUTTON_LEFT",
            () => Popup_CloudSaveOrLocalSave.Confirm(Title, "FE_CLOUDSAVE_CHOICE_CONFIRMATION", () => popup.Close(CancelButton, false)));
    }

    private void OnAccountChosen(UIPopup.ECloseAction choice, Decision callback)
    {
        var (action, state, report) = choice switch
        {
            CancelButton => (ApplyCloudSave, SyncOk, ECloudSavePopupAction.Load_Different_Prog),
            AcceptButton => (RetryCloudSync, LoginOrDownloadFailed, ECloudSavePopupAction.Continue_Current_Prog),
            _ => (DoNothing, SyncWithDownloadedCloudFailed, ECloudSavePopupAction.Close_Popup),
        };
        // Both other answers leave the account. SignOut sets LoginOrDownloadFailed, and the
        // callback then sets the state chosen above, so a closed window ends in
        // SyncWithDownloadedCloudFailed; in the reverse order that state would be lost.
        if (action != ApplyCloudSave) SignOut();
        callback(action, state);
        ReportCloudSavePopupAction(ECloudSavePopupName.Switching_Account_PopUp, report);
    }

    private void AskAboutEmptyAccount(Decision callback)
    {
        // Signs out before the decision is passed on, so that a retry starts without the account
        // that was just turned down.
        void Leave(ESyncAction action, ECloudSavePopupAction report)
        {
            SignOut();
            callback(action, SyncWithDownloadedCloudFailed);
            ReportCloudSavePopupAction(ECloudSavePopupName.Re_Sign_in_PopUp, report);
        }
        // The Apple flag is also read for other platforms, but there IsChosenPlatform keeps it
        // from counting. After a last sync through Facebook, a first sign-in with Apple applies
        // the local save unasked; if Apple was linked before, the player is asked.
        var isLinked = CloudAccount.mSocialPlatform == Platform.Facebook ? mSocialPlatform_Facebook_linked : mSocialPlatform_AppleSignIn_linked;
        // The first sign-in at another platform takes the progress along.
        if (IsChosenPlatform && !isLinked && CloudAccount.mSocialPlatform != mLastCloudSyncPlatformName) callback(ApplyLocalSave, SyncOk);
        else if (!AskOnProgressPopup(OtherAccountTitle, OtherAccountText, SignInText, () => Leave(RetryCloudSync, ECloudSavePopupAction.Re_Sign_in),
            _ => Leave(DoNothing, ECloudSavePopupAction.Close_Popup))) callback(DoNothing, SyncWithDownloadedCloudFailed);
    }

    private void SignOut()
    {
        CloudAccount.Logout();
        SignOutDoneByUser();
    }

    // ---- damage

    private void AskAboutDamage(Decision callback) =>
        ShowPopup_PersistenceIsCorruptQuery(CachedAccountId, "?", "Cloud-Save data is corrupt!", "Cloud", overwritesCloud =>
        {
            // Without a loaded local save there is nothing to go on with, so the game quits
            // whatever the answer, and the callback is not called.
            if (!mLocalSaveLoadedAndPopulated) Deza.quitGame();
            else if (overwritesCloud) callback(ApplyLocalSave, SyncOk);
            else callback(DoNothing, AwaittingToEnable);
        });

    /// <summary>True: the local save stays, and takes the place of the cloud's.</summary>
    public void ShowPopup_PersistenceIsCorruptQuery(string cloudUserId, string saveVersion, string message, string source, Action<bool> callback)
    {
        void ShowDetails() => ShowPopup_PersistenceIsCorrupt(cloudUserId, saveVersion, message, source, callback);
        // With no local save in the game there is nothing to overwrite the cloud with, so that
        // offer is left out and the details are shown directly.
        if (!mLocalSaveLoadedAndPopulated)
        {
            ShowDetails();
            ReportCloudSaveError("LocalSave (backup also) and CloudSave are CORRUPT or have EXCEPTION! TODO MAL!!!");
            return;
        }
        PopupManager.Instance.showMessage("FE_CLOUDSAVE_LOAD_ERROR_TITLE", "FE_CLOUDSAVE_CORRUPT_DESC", "FE_CLOUDSAVE_CORRUPT_BUTTON_CONTACT",
            "FE_CLOUDSAVE_CORRUPT_BUTTON_OVERWRITE", action =>
            {
                // Every close action except AcceptButton means overwriting, so the window is
                // opened without a close button that could be mistaken for a refusal.
                if (action == AcceptButton) ShowDetails();
                else callback(true);
            }, alwaysShowCloseButton: false);
    }

    // ---- the platform

    /// <summary>False when the player wants none.</summary>
    public void ShowPlatformSelectionPopup(ECloudSavePopupName popupName, Action<bool> callback)
    {
        // A platform that is set and is not one of the player's own choices leaves nothing to
        // select, so the answer is true at once and no window opens.
        if (CloudAccount.mSocialPlatform != Platform.None && !IsChosenPlatform)
        {
            if (CloudAccount.mSocialPlatform == Platform.GooglePlay) ReportCloudSavePopupAction(popupName, ECloudSavePopupAction.Sign_in_Google);
            callback(true);
            return;
        }
        PopupManager.Instance.OpenPopup(PopupManager.EPopupType.CloudSavePlatformSelection, action =>
        {
            // CancelButton is one of the two platforms here and not a refusal. The platform is
            // switched before the callback, because the login that follows uses CloudAccount.
            if (action == CancelButton) SocialPlatform.UseAppleSignInForCloudSave();
            if (action == AcceptButton) SocialPlatform.UseFacebookLoginForCloudSave();
            ECloudSavePopupAction? report = action switch
            {
                PopupXButton => ECloudSavePopupAction.Close_Popup,
                CancelButton => ECloudSavePopupAction.Sign_in_Apple,
                AcceptButton => ECloudSavePopupAction.Sign_in_Facebook,
                _ => null,
            };
            if (report != null) ReportCloudSavePopupAction(popupName, report.Value);
            // Only PopupXButton means that the player wants none. Any other action counts as
            // chosen, even one that switched no platform and sent no report.
            callback(action != PopupXButton);
        });
    }
}
