/*
 * Holds the state of cloud saving, the record of the last sync and the entry points for starting
 * one. The plain entry points finish at once with fixed results, while
 * SyncPersistenceWithCloudSaveZELK leads into the real comparison of saves. SetState is where a
 * running sync shows its progress, both in mState and on the player's window.
 * RecordCloudSyncStatus writes the facts of a cloud save to Preferences, and GetCloudSyncStatus
 * reads them back, so that a later comparison can tell whether the cloud has changed since.
 */
using System.Globalization;
using ZELK.Server;
using static ZELKAnalytics;
using Platform = SocialPlatform.ESocialPlatform;

/// <summary>
/// A second copy of the save under the player's account. This edition keeps saves on this computer: it starts no sync, and what
/// others ask about a cloud has a fixed answer.
/// </summary>
public sealed partial class PersistenceManager
{
    public enum ECloudState
    {
        Disabled, AwaittingToEnable, Login, Downloading, LoginOrDownloadFailed, SyncWithDownloadedCloudFailed, Uploading, UploadFailed, SyncOk,
        AppUpdateRequired,
    }

    /// <summary>
    /// The prefix names the side that wins or says that the player must choose.
    /// UseLocal_CloudJustCreated also covers a cloud save that was downloaded but is empty.
    /// </summary>
    public enum ESyncResult
    {
        UseLocal_CloudIsEqualToLocal, UseLocal_CloudIsOlderToLocal, UseLocal_CloudJustCreated, UseLocal_CloudIsFromNewerBuild,
        UseLocal_CloudIsCorrupt, UseLocal_CloudUnreachableByAuthError, UseLocal_CloudUnreachableByINetError, UseCloud_LocalIsEmpty,
        UseCloud_LocalIsCorrupt, UserChoose_Local_vs_Cloud, UserChoose_SavesAccountsMismatch,
    }

    /// <summary>
    /// RetryCloudSync goes through the platform choice again before the next attempt. DoNothing
    /// ends the sync without bringing either save into the game.
    /// </summary>
    public enum ESyncAction { ApplyLocalSave, ApplyCloudSave, RetryCloudSync, UpdateAppFromStore, DoNothing }

    /// <summary>
    /// NotFound still has to come with a save object, because its UserID is compared with that of
    /// the local save.
    /// </summary>
    public enum ECloudSaveDownloadResult { Successful, NotFound, S3AuthError, NetError }

    private const string StatusKey = "CloudSaveStatus", LastSyncTimeKey = "LastCloudSyncTime", LastPlatformKey = "LastCloudSyncSocialPlatform";

    /// <summary>Networks that this player has ever signed in to.</summary>
    public static bool mSocialPlatform_GooglePlay_linked, mSocialPlatform_Facebook_linked, mSocialPlatform_AppleSignIn_linked;

    /// <summary>How the last sync has ended, for reports.</summary>
    public static string ForMetrics_SyncResult = "empty";

    /// <summary>
    /// AskAboutEmptyAccount compares this with the present platform to recognise a player who has
    /// moved to another one.
    /// </summary>
    private Platform mLastCloudSyncPlatformName;
    private DateTime mLastCloudSyncTime;

    /// <summary>The window of a sync that the player has started.</summary>
    private Popup_CloudSaveLogin? mPopup;

    /// <summary>
    /// Follows the steps of a sync, but GetCloudState does not pass it on: that answers Disabled
    /// whatever is stored here.
    /// </summary>
    public ECloudState mState { get; private set; }

    /// <summary>A silent sync has met something that only the player can decide.</summary>
    public bool mTryShowSyncConflictPopup { get; private set; }

    public static bool IsCloudSaveActive => false;
    public static bool IsAvailableForThisPlatform => false;
    public static bool IsAvailableForThisPlatformZELK => !PlatformUtils.Instance.IsConsole;

    private static SocialPlatform CloudAccount => SocialPlatform.InstanceForCloudSave;

    public ECloudState GetCloudState() => ECloudState.Disabled;
    public bool IsWaittingToUploadCloudSave() => false;
    public bool TryShowSyncClonflictPopup() => false;
    public Platform GetSocialPlatformPreviouslyUsed() => mLastCloudSyncPlatformName;
    public void ProccessCloudSaveButtonClicked() => mTryShowSyncConflictPopup = false;
    public void EnableCloudSave() { }

    /// <summary>
    /// The callback runs before this method returns. The state and the metrics text are set ahead
    /// of it, so that code in the callback already finds them.
    /// </summary>
    public void SyncPersistenceWithCloudSave(Action callback)
    {
        SetState(ECloudState.AwaittingToEnable);
        ForMetrics_SyncResult = "CloudSave is NOT activated";
        callback();
        ReportMiscInfo(EMiscInfoKey.CloudStateResultAtBoot, GetCloudState().ToString());
    }

    /// <summary>The same step in a build with cloud save. A save that could not be loaded takes part as it lies on the disk.</summary>
    public void SyncPersistenceWithCloudSaveZELK(Action callback)
    {
        var localSave = mLocalSaveLoadedAndPopulated ? mPersistenceData : Choose();
        // With a loaded save the sync is silent: it changes nothing in the game and leaves a
        // conflict in mTryShowSyncConflictPopup. Without one it may ask the player, and the winner
        // is brought into the game.
        SyncAndPopulatePersistence(silent: mLocalSaveLoadedAndPopulated, localSave, () =>
        {
            callback();
            ReportMiscInfo(EMiscInfoKey.CloudStateResultAtBoot, mState.ToString());
            ReportMiscInfo(EMiscInfoKey.CloudSyncResultAtBoot, ForMetrics_SyncResult);
        });
    }

    public void SetState(ECloudState state)
    {
        // The state is stored even when no window is open. States other than Downloading and Login
        // leave the window as it is, so whoever sets those must change or close it.
        mState = state;
        if (!mPopup.Alive()) return;
        if (state == ECloudState.Downloading) mPopup.ShowProgress(Popup_CloudSaveLogin.ECloudIconState.downloading, "LOADING_LOADING");
        if (state == ECloudState.Login) mPopup.ShowProgress(Popup_CloudSaveLogin.ECloudIconState.login, "FE_CLOUD_SAVE_LOGGING_IN");
    }

    /// <summary>The player has left his network by his own wish.</summary>
    public void SignOutDoneByUser()
    {
        mSignOutDoneByUser = true;
        SetState(ECloudState.LoginOrDownloadFailed);
        // Credentials from the old login must not outlive it, or the next sync could still run
        // under the account that the player has left.
        ZELKServer.Instance.DiscardCachedCloudCredentials();
        SavePrefs();
    }

    // ---- what was synced last

    private void LoadCloudPrefs()
    {
        mLastCloudSyncPlatformName = MyUtils.ParseEnum(Preferences.Text(LastPlatformKey, "None"), Platform.None);
        // Text that is no number counts as 0, and the clamp is needed because DateTime throws on
        // ticks outside its range. A stored "-5" thus becomes 0, which is DateTime.MinValue.
        mLastCloudSyncTime = new DateTime(Math.Clamp(Members.AsLong(Preferences.Text(LastSyncTimeKey, "0")) ?? 0, 0, DateTime.MaxValue.Ticks));
    }

    public void RecordCloudSyncStatus(PersistenceData cloudSave)
    {
        // The four values go in as one text, so they are replaced together and cannot come from
        // two different syncs.
        Preferences.Set(StatusKey, Json.Write(new ValueMap
        {
            ["ModifiedTime"] = Members.AsText(cloudSave.TimestampOfLastSave),
            ["Device"] = cloudSave.DeviceName,
            ["Progress"] = Members.AsText(cloudSave.Progress),
            ["UserID"] = cloudSave.UserID,
        }));
        (mLastCloudSyncTime, mLastCloudSyncPlatformName) = (cloudSave.LocalModifiedTime, CloudAccount.mSocialPlatform);
        // The invariant culture keeps the digits and sign independent of the computer's language
        // settings, so the number can be read back after those change.
        Preferences.Set(LastSyncTimeKey, mLastCloudSyncTime.Ticks.ToString(CultureInfo.InvariantCulture));
        Preferences.Set("LastCloudSyncSocialID", CloudAccount.GetUserID());
        Preferences.Set("LastCloudSyncSocialName", CloudAccount.GetUserName());
        Preferences.Set(LastPlatformKey, mLastCloudSyncPlatformName.ToString());
        Preferences.Flush();
        // These flags are only ever raised here. A later sync through another platform leaves them
        // set, which lets AskAboutEmptyAccount tell a first sign-in from a return.
        mSocialPlatform_Facebook_linked |= mLastCloudSyncPlatformName == Platform.Facebook;
        mSocialPlatform_AppleSignIn_linked |= mLastCloudSyncPlatformName == Platform.AppleSignIn;
        mSocialPlatform_GooglePlay_linked |= mLastCloudSyncPlatformName == Platform.GooglePlay;
    }

    /// <summary>False, with empty texts and -1, when nothing readable was recorded.</summary>
    public static bool GetCloudSyncStatus(out string userId, out long progress, out string device, out long modifiedTime)
    {
        var status = Json.ObjectIn(Preferences.Text(StatusKey)) ?? [];
        (userId, device) = (Members.Text(status, "UserID") ?? "", Members.Text(status, "Device") ?? "");
        // A missing number becomes -1 and not 0, since 0 is a real progress. One missing entry
        // does not make the result false: that takes an empty record.
        progress = Members.AsLong(status.GetValueOrDefault("Progress")) ?? -1;
        modifiedTime = Members.AsLong(status.GetValueOrDefault("ModifiedTime")) ?? -1;
        return status.Count > 0;
    }

    /// <summary>
    /// True while the cloud still holds what was recorded here. With progress 40 and time 900 on
    /// record, a cloud save of 40 and 900 from the same user and device matches, and one of 41 and
    /// 900 does not. With no record the first test fails and the rest is skipped.
    /// </summary>
    public bool WasLastCloudSyncDoneByThisDevice(PersistenceData cloudSave) =>
        GetCloudSyncStatus(out var userId, out var progress, out var device, out var modifiedTime)
        && userId == mCloudUserID && device == cloudSave.DeviceName && progress == cloudSave.Progress && modifiedTime == cloudSave.Timestamp;
}
