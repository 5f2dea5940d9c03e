using System.IO;
using System.Runtime.InteropServices;
using static PersistenceData;

/// <summary>From the files to a game that goes on where it was.</summary>
public sealed partial class PersistenceManager
{
    private const int TestBytes = 48 << 10, MostFileBytes = 64 << 20;
    private const float SecondsUntilRetry = 1;

    private bool mVerifyDeviceStorageMetricSent;

    /// <summary>The player's progress is in the game.</summary>
    public bool mLocalSaveLoadedAndPopulated { get; private set; }

    /// <summary>Calls back when the player's progress is in the game. If it cannot be, a message says why, and the game ends with it.</summary>
    public void InitAndLoadPersistence(Action callback)
    {
        mMayWrite = false;
        VerifyDeviceStorage(() => LoadAndPopulatePersistence(_ => callback()));
    }

    // ---- can anything be kept at all?

    private void VerifyDeviceStorage(Action next)
    {
        var hasFolder = ZELKNativeBinding.PersistentDataPath != "";
        if (hasFolder && PersistenceUtils.TestWriteFile(TestBytes)) { next(); return; }
        if (!mVerifyDeviceStorageMetricSent)
        {
            ZELKAnalytics.ReportCloudSaveError(hasFolder
                ? "Detected that TestWriteFile (48Kb) Failed!" : "Detected that ZELKNativeBinding.PersistentDataPath is null or empty!");
        }
        mVerifyDeviceStorageMetricSent = true;
        PopupManager.Instance.showMessage("FE_CLOUDSAVE_PREEMPT_SAVE_FAILURE_TITLE", "FE_CLOUDSAVE_PREEMPT_SAVE_FAILURE_MSG",
            "FE_CLOUDSAVE_TRY_AGAIN", action =>
            {
                if (action == UIPopup.ECloseAction.AcceptButton) Deza.Wait(SecondsUntilRetry, () => VerifyDeviceStorage(next));
                else Deza.quitGame();
            }, true).SetPopupIconType(UIPopup.ETypeIcon.error);
    }

    // ---- which copy?

    public void LoadAndPopulatePersistence(Action<bool> callback) => LoadAndPopulatePersistenceZELK(callback, SplashLoader.onUpdatePopupShow);

    /// <summary>The hook is called when the player has to update the game first.</summary>
    public void LoadAndPopulatePersistenceZELK(Action<bool> callback, Action hook)
    {
        mMayWrite = false;
        mForeignCopy = null;
        // What was asked for earlier in this process must be on the disk.
        FileWriter.Finish();
        var save = Choose();
        switch (save.State)
        {
            case EState.NewerVersion or EState.VersionMismatch:
                hook();
                PopupManager.Instance.showMessage("FE_CLOUDSAVE_UPGRADE_THIS_DEVICE_TITLE", "FE_LOCALSAVE_UPGRADE_THIS_DEVICE_MSG",
                    "FE_CLOUDSAVE_UPGRADE_THIS_DEVICE_OK", static _ => Deza.OpenStoreToInstallBFO(), false);
                Report("LocalSave is from a newer APP version");
                break;
            case EState.Corrupted:
                GiveUp(save, "Progression data is corrupt!", "LocalSave is CORRUPT! (backup also), CloudSave not enabled");
                break;
            default: Apply(save, callback); break;
        }
    }

    private static void Report(string what)
    {
        ZELKAnalytics.InitAndRunProviders();
        ZELKAnalytics.ReportCloudSaveError(what);
    }

    private static bool IsOfUse(PersistenceData save) => save.State is not (EState.Empty or EState.Corrupted);

    private PersistenceData Choose()
    {
        var first = LoadFromLocalSave(BaseCopy);
        if (first.State is EState.Valid or EState.NewerVersion) return first;
        var temp = LoadFromLocalSave(TempCopy);
        // The number of its form is not covered by a file's checksum. When the copy beside it has the same content and the usual
        // number, no newer game wrote it: the disk did.
        var isNewForm = first.State == EState.VersionMismatch && (temp.State != EState.Valid || temp.ContentHash != first.ContentHash);
        if (isNewForm) return first;
        if (IsOfUse(temp)) return temp;
        var backup = LoadFromLocalSave(BackupCopy);
        return IsOfUse(backup) ? backup : first;
    }

    public PersistenceData LoadFromLocalSave(string suffix)
    {
        var save = new PersistenceData(mCloudUserID)
        {
            mLoadedFrom = suffix switch { TempCopy => ELoadedFrom.localTemp, BackupCopy => ELoadedFrom.localBackup, _ => ELoadedFrom.localBase },
        };
        try { save.ImportFromBinay(ReadCopy(suffix)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // It is there, so this player is not new, and it may be better than the copy that can be read.
            ZELK.ZELKLogger.LogError(DEBUG_TAG + "A save cannot be read: " + e.Message);
            save.MarkAsCorrupt();
            mForeignCopy ??= suffix;
        }
        return save;
    }

    /// <summary>None when there is no such file.</summary>
    private byte[]? ReadCopy(string suffix)
    {
        var path = PersistenceUtils.GetSavePath(mCloudUserID) + suffix;
        try
        {
            if (new FileInfo(path) is { Exists: true, Length: > MostFileBytes }) throw new IOException("the file is too large for a save");
            byte[]? bytes = null;
            FileWriter.Patiently(() => bytes = File.ReadAllBytes(path));
            return bytes;
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { return null; }
    }

    // ---- into the game

    private void Apply(PersistenceData save, Action<bool> callback)
    {
        if (PopulatePersistenceInGame(save) is { } fault)
        {
            mForeignCopy ??= save.mLoadedFrom == ELoadedFrom.localTemp ? TempCopy : BaseCopy;
            var wasLast = save.mLoadedFrom == ELoadedFrom.localBackup;
            if (!wasLast) save = LoadFromLocalSave(BackupCopy);
            if (!wasLast && save.State == EState.Valid) { Apply(save, callback); return; }
            save.MarkAsCorrupt();
            GiveUp(save, $"{fault.Message} in {fault.TargetSite?.Name}", "LocalSave has EXCEPTION! (backup also), CloudSave not enabled");
            return;
        }
        mLocalSaveLoadedAndPopulated = mMayWrite = true;
        if (save.State == EState.Valid && save.mLoadedFrom != ELoadedFrom.localBackup)
        {
            MakePersistenceBackup(PersistenceUtils.GetSavePath(mCloudUserID), save.mLoadedFrom == ELoadedFrom.localTemp ? TempCopy : BaseCopy);
        }
        if (save.State == EState.Empty) Deza._Instance._SharkStats.SetDefaultProgress();
        callback(true);
    }

    /// <summary>Gives what went wrong, or nothing.</summary>
    public Exception? PopulatePersistenceInGame(PersistenceData save)
    {
        try
        {
            persistencePopulation.ApplyData(save);
            mNumSuccessfulUploads = Number(save, Uploads);
            PayBrokenRun(save);
            QZM.DataVaderEdu.Instance.returnFees();
        }
        catch (Exception e)
        {
            ZELK.ZELKLogger.LogError(DEBUG_TAG + "EXCEPTION while PERSISTENCE POPULATION: " + e);
            return e;
        }
        mPersistenceData = save;
        mReconcilableIAPs = save[Purchases] as ValueMap ?? [];
        SavePrefs();
        return null;
    }

    private static int Number(PersistenceData save, string key) => Convert.ToInt32(save[key], System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>A power cut or a crash has ended the last run: it brings what it had earned when it was last saved.</summary>
    private static void PayBrokenRun(PersistenceData save)
    {
        var growth = Convert.ToSingle(save[UnpaidGrowth], System.Globalization.CultureInfo.InvariantCulture);
        Deza._Instance._SharkStats.PayBrokenRun((SharkType)Number(save, "CurrentSharkType"), Number(save, UnpaidCoins), Number(save, UnpaidGems), growth);
        save[UnpaidCoins] = save[UnpaidGems] = save[UnpaidGrowth] = 0;
    }

    // ---- the end

    private void GiveUp(PersistenceData save, string message, string report)
    {
        ShowPopup_PersistenceIsCorrupt(mCloudUserID, save.Version, message, "Local", static _ => Deza.quitGame());
        Report(report);
    }

    /// <summary>Tells the player what the support needs to know.</summary>
    public void ShowPopup_PersistenceIsCorrupt(string cloudUserId, string saveVersion, string message, string source, Action<bool> callback)
    {
        var text = $"{Localization.Get("FE_POPUP_ERROR_LOADING_EXCEPTION")}\n\n[ff0000]{message}[-]\n\n"
            + $"{source}Save Version: {saveVersion}, App Version: {ZELKNativeBinding.GetBundleVersion()}\n"
            + $"Cloud-ID: {cloudUserId} ({mNumSuccessfulUploads})\nVYN-ID: {VYNManager.VYNProfileID}\nOS: {RuntimeInformation.OSDescription}";
        var popup = PopupManager.Instance.OpenShowMessage(Localization.Get("FE_CLOUDSAVE_LOAD_ERROR_TITLE"), text, _ => callback(false));
        popup.ShowClosePopupButton = true;
        popup.SetPopupIconType(UIPopup.ETypeIcon.error);
    }
}
