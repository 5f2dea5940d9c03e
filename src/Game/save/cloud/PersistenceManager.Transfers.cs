using ZELK;
using ZELK.Server;
using static ZELKServer;
using Outcome = PersistenceManager.ECloudSaveDownloadResult;

/// <summary>The save's way to the storage and back.</summary>
public sealed partial class PersistenceManager
{
    private const int SecondsForTransfer = 5, SecondsUntilUpload = 10;

    /// <summary>The next file to upload, and who hears how that has ended.</summary>
    public byte[]? mBinaryToUpload;
    public Action<bool>? OnUploadOverCallback;

    private bool mCloudUploadInProgress;

    /// <summary>The cloud's file as it came, readable or not, until the sync has decided whether a copy of it is needed.</summary>
    private byte[]? mDownloadedBinary;

    /// <summary>Null without a valid login. An id that could not name a file counts as none.</summary>
    private static CloudSaveCredentials? ObtainCredentials(bool silent)
    {
        CloudSaveCredentials? obtained = null;
        try { ZELKServer.Instance.ObtainCloudSaveCredentials((success, credentials) => obtained = success ? credentials : null, silent, false); }
        catch (NotSupportedException e) { ZELKLogger.LogWarn($"{DEBUG_TAG}There are no credentials for the cloud: {e.Message}"); }
        return obtained != null && PersistenceUtils.IsName(obtained.mUserID) ? obtained : null;
    }

    // ---- down

    /// <summary>There is a save, perhaps an empty or damaged one, when the storage has answered with a file or with "none".</summary>
    public void DownloadFromCloudSave(Action<Outcome, PersistenceData?> callback, bool silent)
    {
        if (!ZELKUtilities.InternetReachable(false))
        {
            callback(Outcome.NetError, null);
            return;
        }
        SetState(ECloudState.Login);
        if (ObtainCredentials(silent) is not { } credentials)
        {
            callback(Outcome.S3AuthError, null);
            return;
        }
        mSignOutDoneByUser = false;
        SavePrefs();
        SetState(ECloudState.Downloading);
        Download(credentials.mPath, credentials.mCredentials, (outcome, bytes) =>
        {
            mDownloadedBinary = bytes;
            callback(outcome, outcome is Outcome.Successful or Outcome.NotFound ? CloudSaveOf(credentials.mUserID, bytes) : null);
        });
    }

    private static PersistenceData CloudSaveOf(string userId, byte[]? bytes)
    {
        var save = new PersistenceData(userId) { mLoadedFrom = PersistenceData.ELoadedFrom.cloud };
        save.ImportFromBinay(bytes);
        return save;
    }

    public void Download(string path, Dictionary<string, string> credentials, Action<Outcome, byte[]?> callback) =>
        new S3Request(SecondsForTransfer).DownloadFile(path, credentials, (error, bytes) => callback(error switch
        {
            null => Outcome.Successful,
            FileNotFoundError => Outcome.NotFound,
            AuthenticationError => Outcome.S3AuthError,
            _ => Outcome.NetError,
        }, bytes));

    // ---- up

    public void Upload(string path, Dictionary<string, string> credentials, byte[] bytes, Action<bool> callback) =>
        new S3Request(SecondsForTransfer).UploadFile(path, credentials, bytes, error =>
        {
            if (error != null) ZELKLogger.LogError($"{DEBUG_TAG}Failed to sync local file to cloud. Reason: {Redaction.Mask(error.Message)}");
            callback(error == null);
        });

    /// <summary>Only a sync saves like this. The callback hears whether the file has reached the cloud.</summary>
    private void SaveAndUpload(Action<bool>? callback) => SaveNow(false, isWritten =>
    {
        if (!isWritten)
        {
            callback?.Invoke(false);
            return;
        }
        mBinaryToUpload = mPersistenceData.ExportToBinay(false);
        OnUploadOverCallback += callback;
        if (!mCloudUploadInProgress) CoroutineUtils.StartOnRoot(UploadToCloud(flushNow: true));
    });

    /// <summary>Uploads until no file waits any more. Without haste it first waits for further saves.</summary>
    public IEnumerator UploadToCloud(bool flushNow)
    {
        mCloudUploadInProgress = true;
        if (!flushNow) yield return Wait.Seconds(SecondsUntilUpload);
        while (mBinaryToUpload is { } bytes)
        {
            var (callback, isOver) = (OnUploadOverCallback, false);
            (mBinaryToUpload, OnUploadOverCallback) = (null, null);
            UploadOwn(bytes, success =>
            {
                isOver = true;
                SetState(success ? ECloudState.SyncOk : ECloudState.UploadFailed);
                callback?.Invoke(success);
            });
            while (!isOver) yield return Wait.Seconds(1);
        }
        mCloudUploadInProgress = false;
    }

    private void UploadOwn(byte[] bytes, Action<bool> callback)
    {
        SetState(ECloudState.Uploading);
        if (ObtainCredentials(silent: true) is not { } credentials || credentials.mUserID != mCloudUserID) callback(false);
        else Upload(credentials.mPath, credentials.mCredentials, bytes, success =>
        {
            if (success) mNumSuccessfulUploads++;
            // Of what was sent: the save in memory may be newer by now, and the next sync would take the difference for a conflict.
            if (success) RecordCloudSyncStatus(CloudSaveOf(credentials.mUserID, bytes));
            callback(success);
        });
    }
}
