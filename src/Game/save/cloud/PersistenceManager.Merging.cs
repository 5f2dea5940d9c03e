/*
 * Compares the local save with the downloaded one and names the result, without changing what the
 * game has loaded. ChoosePersistence turns the outcome of the download into an ESyncResult, asking
 * JudgeDownloaded and then SyncLocalWithCloud when there is a save to compare. A silent sync
 * passes that result to EvaluateSyncResult for a state, while any other one takes it to the
 * player's windows. ReconcileIAPs comes later, once a winner is known, and does alter a save: it
 * carries purchases over from the loser.
 */
using ZELK.IAP;
using static PersistenceData;
using static PersistenceManager.ESyncResult;

/// <summary>Which of the two saves counts.</summary>
public sealed partial class PersistenceManager
{
    /// <summary>The cloud's save comes along only where it may be chosen.</summary>
    public void ChoosePersistence(PersistenceData localSave, Action<ESyncResult, PersistenceData?> callback, bool silent) =>
        DownloadFromCloudSave((outcome, cloudSave) =>
        {
            var result = outcome switch
            {
                ECloudSaveDownloadResult.S3AuthError => UseLocal_CloudUnreachableByAuthError,
                ECloudSaveDownloadResult.NetError => UseLocal_CloudUnreachableByINetError,
                ECloudSaveDownloadResult.NotFound => AreOfTwoAccounts(localSave, cloudSave!) ? UserChoose_SavesAccountsMismatch : UseLocal_CloudJustCreated,
                _ => JudgeDownloaded(localSave, cloudSave!),
            };
            // A mismatch passes the cloud's save on even if it is not valid, because its State
            // decides later whether the player is asked about an empty account or a filled one.
            callback(result, cloudSave?.State == EState.Valid || result == UserChoose_SavesAccountsMismatch ? cloudSave : null);
        }, silent);

    /// <summary>
    /// A save that still has LOCAL_USER_ID belongs to no account and so cannot conflict: "a"
    /// against "b" is true, LOCAL_USER_ID against "b" is false.
    /// </summary>
    private static bool AreOfTwoAccounts(PersistenceData localSave, PersistenceData cloudSave) =>
        localSave.UserID != LOCAL_USER_ID && localSave.UserID != cloudSave.UserID;

    private ESyncResult JudgeDownloaded(PersistenceData localSave, PersistenceData cloudSave)
    {
        switch (cloudSave.State)
        {
            case EState.Empty: return UseLocal_CloudJustCreated;
            case EState.Valid:
                // Another version is only reported. What decides whether the save can be used is
                // its State, which is Valid here.
                if (cloudSave.Version != ZELKNativeBinding.GetBundleVersion())
                    ZELKAnalytics.ReportMiscInfo(ZELKAnalytics.EMiscInfoKey.CloudSaveIsFromOtherVersion, cloudSave.Version);
                return SyncLocalWithCloud(localSave, cloudSave);
            case EState.Corrupted:
                ZELKAnalytics.ReportCloudSaveError("CloudSave is CORRUPT!");
                return UseLocal_CloudIsCorrupt;
            default:
                ZELKAnalytics.ReportCloudSaveError("CloudSave is from a newer APP version");
                return UseLocal_CloudIsFromNewerBuild;
        }
    }

    public ESyncResult SyncLocalWithCloud(PersistenceData localSave, PersistenceData cloudSave)
    {
        // The order of these tests matters. Damage comes first, so that the progress and owner of
        // a corrupt save are not consulted, and a save without progress gives way before the
        // player is asked about accounts.
        if (localSave.State == EState.Corrupted) return UseCloud_LocalIsCorrupt;
        if (localSave.State == EState.Empty || localSave.Progress == 0) return cloudSave.Progress != 0 ? UseCloud_LocalIsEmpty : UseLocal_CloudIsEqualToLocal;
        if (localSave.State is EState.NewerVersion or EState.VersionMismatch) return UseCloud_LocalIsCorrupt;
        // This profile is not tied to an account yet, so cloud progress is put to the player even
        // when both saves have the same numbers.
        if (mCloudUserID == LOCAL_USER_ID && cloudSave.Progress != 0) return UserChoose_Local_vs_Cloud;
        if (AreOfTwoAccounts(localSave, cloudSave)) return UserChoose_SavesAccountsMismatch;
        if (localSave.DeviceName == cloudSave.DeviceName && WasLastCloudSyncDoneByThisDevice(cloudSave))
        {
            // The cloud is unchanged since this device's last sync, so a local lead is newer play
            // and needs no question. Cloud time 900 against local 950, at progress 40 in both,
            // gives UseLocal_CloudIsOlderToLocal.
            var isOlder = cloudSave.Timestamp < localSave.Timestamp || cloudSave.Progress < localSave.Progress;
            return isOlder ? UseLocal_CloudIsOlderToLocal : UseLocal_CloudIsEqualToLocal;
        }
        // Another device may have written the cloud's save, so both numbers must agree. Progress
        // 40 on each side with times 900 and 901 already goes to the player.
        var isSame = cloudSave.Progress == localSave.Progress && cloudSave.Timestamp == localSave.Timestamp;
        return isSame ? UseLocal_CloudIsEqualToLocal : UserChoose_Local_vs_Cloud;
    }

    /// <summary>Without asking the player; what only he can decide is noted for later.</summary>
    public ECloudState EvaluateSyncResult(ESyncResult result, PersistenceData localSave, PersistenceData? cloudSave)
    {
        // The flag is raised but not lowered here; a press of the cloud button clears it.
        if (result is UseCloud_LocalIsEmpty or UserChoose_Local_vs_Cloud or UserChoose_SavesAccountsMismatch) mTryShowSyncConflictPopup = true;
        return result switch
        {
            UseLocal_CloudIsEqualToLocal or UseLocal_CloudIsOlderToLocal or UseLocal_CloudJustCreated => ECloudState.SyncOk,
            UseLocal_CloudIsFromNewerBuild => ECloudState.AppUpdateRequired,
            UseLocal_CloudUnreachableByAuthError or UseLocal_CloudUnreachableByINetError => ECloudState.LoginOrDownloadFailed,
            _ => ECloudState.SyncWithDownloadedCloudFailed,
        };
    }

    /// <summary>The purchases that only the losing save knows. They are entered in the other one, so that they come back only once.</summary>
    public List<ReconcilableIAP> ReconcileIAPs(PersistenceData? saveToUse, PersistenceData? saveToLost)
    {
        List<ReconcilableIAP> missing = [];
        if (saveToUse == null || saveToLost?[Purchases] is not ValueMap lost) return missing;
        // A new map is stored in the save at once, so that the entries added below become part of
        // it.
        if (saveToUse[Purchases] is not ValueMap known) saveToUse[Purchases] = known = [];
        foreach (var (key, value) in lost)
        {
            // TryAdd both tests and enters the purchase. If the winner knows A and the loser A and
            // B, then B is added and returned, and a second call with the same saves returns
            // nothing. Values that are not records are skipped before they can be added.
            if (value is not ValueMap record || !known.TryAdd(key, record)) continue;
            ZELK.ZELKLogger.LogInfo("Reconciling data: " + key);
            missing.Add(new ReconcilableIAP(record));
        }
        return missing;
    }
}
