using System.IO;

/// <summary>Writing the save.</summary>
public sealed partial class PersistenceManager
{
    /// <summary>False from the start of loading until a save stands in the game: until then there is only an empty game to write.</summary>
    private bool mMayWrite = true;

    /// <summary>The copy on the disk that is not in the game, and that the next save would write over.</summary>
    private string? mForeignCopy = BaseCopy;

    /// <summary>What the player did last is only in memory.</summary>
    private bool mIsUnsaved;

    /// <summary>Whether he leaves although his progress cannot be saved.</summary>
    private Popup_Message? mQuestion;

    /// <summary>One will be taken at the end of this frame, and uploaded if anybody asked for that.</summary>
    private bool mIsSaveDue, mIsUploadDue;

    /// <summary>The saves that were asked for during a change that must not be saved by halves.</summary>
    private List<Action>? mHeldSaves;

    /// <summary>Makes a change that no save may see half done: those that it asks for are taken when it is over.</summary>
    public void HoldSaves(Action change)
    {
        var (outer, held) = (mHeldSaves, mHeldSaves = []);
        try { change(); }
        finally
        {
            mHeldSaves = outer;
            foreach (var save in held) save();
        }
    }

    /// <summary>
    /// Saves the progress as it is when this frame's work is done. Halfway a reward may be paid and still wait, or a price be taken and nothing have been
    /// handed over: if the game ended after such a save, the next one would pay twice, or never.
    /// </summary>
    public void Save(bool uploadToCloudNOW)
    {
        mIsUploadDue |= uploadToCloudNOW;
        if (mIsSaveDue) return;
        mIsSaveDue = true;
        Loop.AfterWork(() =>
        {
            var uploads = mIsUploadDue;
            mIsSaveDue = mIsUploadDue = false;
            SaveNow(uploads, null);
        });
    }

    /// <summary>
    /// Takes the progress of this very moment, and has it written in the background. The callback comes when it is safe on the disk,
    /// or with false when it could not be written; then the last save is still whole.
    /// </summary>
    public void SaveNow(bool uploadToCloudNOW, Action<bool>? callback)
    {
        if (mHeldSaves != null)
        {
            mHeldSaves.Add(() => SaveNow(uploadToCloudNOW, callback));
            return;
        }
        if (!mMayWrite || ZELKNativeBinding.PersistentDataPath == "")
        {
            if (!mMayWrite) ZELK.ZELKLogger.LogWarn(DEBUG_TAG + "Nothing is saved before the player's save is loaded");
            callback?.Invoke(false);
            return;
        }
        var save = mPersistenceData;
        var owner = save.UserID = mCloudUserID;
        save.Version = ZELKNativeBinding.GetBundleVersion();
        persistencePopulation.GenerateData(save);
        save.Progress = ZELKAnalytics.CalculateGameProgress();
        save[Purchases] = mReconcilableIAPs;
        save[Uploads] = mNumSuccessfulUploads;
        (save[UnpaidCoins], save[UnpaidGems], save[UnpaidGrowth]) = GameLogic.Unpaid;
        save.LocalSavesCount++;
        WritePersistenceIntoDevice(PersistenceUtils.GetSavePath(save.UserID), save.ExportToBinay(true), isWritten =>
        {
            mIsUnsaved = !isWritten;
            if (isWritten && owner != mStoredUserID)
            {
                mStoredUserID = owner;
                SavePrefs();
            }
            OnAfterSave?.Invoke();
            callback?.Invoke(isWritten);
        });
        SavePrefs();
    }

    /// <summary>Asked for in the menu: whoever plays on with a full disk must know that it will be lost, and may make room and try again.</summary>
    public bool TryShowUnsavedPopup()
    {
        if (!mIsUnsaved) return false;
        mIsUnsaved = false;
        PopupManager.Instance.showMessage("FE_CLOUDSAVE_PREEMPT_SAVE_FAILURE_TITLE", "FE_CLOUDSAVE_PREEMPT_SAVE_FAILURE_MSG", "FE_CLOUDSAVE_TRY_AGAIN",
            action => { if (action == UIPopup.ECloseAction.AcceptButton) SaveNow(false, null); }, true).SetPopupIconType(UIPopup.ETypeIcon.error);
        return true;
    }

    /// <summary>
    /// The player closes the window. What would be lost by that is saved first; if it cannot be, he is asked whether he means it. Who closes
    /// the window a second time does.
    /// </summary>
    public bool MayClose()
    {
        var state = Deza._FlowManager.State;
        var hasMore = state == FlowManager.EState.InGame || mIsUnsaved && state is FlowManager.EState.InFrontEnd or FlowManager.EState.ResultsScreen;
        if (!hasMore || !mMayWrite || mQuestion.Alive()) return true;
        var isSafe = false;
        SaveNow(false, isWritten => isSafe = isWritten);
        FileWriter.Finish();
        if (isSafe) return true;
        mQuestion = PopupManager.Instance.showMessage(
            "FE_CLOUDSAVE_PREEMPT_SAVE_FAILURE_TITLE", "SAVE_FAILURE_QUIT_MSG", "SAVE_FAILURE_QUIT", "SAVE_FAILURE_STAY",
            static action => { if (action == UIPopup.ECloseAction.AcceptButton) Deza.quitGame(); }, true);
        mQuestion.SelectsCancel = true;
        mQuestion.SetPopupIconType(UIPopup.ETypeIcon.error);
        if (state == FlowManager.EState.InGame) App.AddToPauseStack(mQuestion.Thing);
        return false;
    }

    /// <summary>
    /// Makes a save for nobody. The first one of a process takes many times as long as all others, so it is made while the game loads.
    /// </summary>
    public void Rehearse()
    {
        var nobody = new PersistenceData(mCloudUserID);
        persistencePopulation.GenerateData(nobody);
        nobody.ExportToBinay(false);
    }

    /// <summary>First beside the save, then in its place, each in one step: at every moment one of the two is whole.</summary>
    public void WritePersistenceIntoDevice(string path, byte[] bytes, Action<bool>? callback)
    {
        var foreign = mForeignCopy;
        var isAside = false;
        mForeignCopy = null;
        FileWriter.Do(() =>
        {
            // Moving needs no room on a full disk.
            if (foreign != null && File.Exists(path + foreign)) File.Move(path + foreign, path + RefusedCopy, overwrite: true);
            isAside = true;
            FileWriter.WriteNow(path + TempCopy, bytes);
            FileWriter.WriteNow(path, bytes);
        }, fault =>
        {
            if (fault != null)
            {
                if (!isAside) mForeignCopy ??= foreign;
                ZELK.ZELKLogger.LogError(DEBUG_TAG + "The save was not written: " + fault.Message);
                ZELKAnalytics.ReportCloudSaveError("Failed to Write LocalSave in device's storage");
            }
            callback?.Invoke(fault == null);
        });
    }

    /// <summary>Keeps a copy that was loaded, in case that later ones are damaged.</summary>
    public void MakePersistenceBackup(string path, string suffix) =>
        FileWriter.Do(() => FileWriter.WriteNow(path + BackupCopy, File.ReadAllBytes(path + suffix)), static fault =>
        {
            if (fault == null) return;
            ZELK.ZELKLogger.LogError("Got an exception while attempting to backup successfully loaded save file: " + fault);
            ZELKAnalytics.ReportCloudSaveError("Failed to Write LocalSave-backup in device's storage");
        });
}
