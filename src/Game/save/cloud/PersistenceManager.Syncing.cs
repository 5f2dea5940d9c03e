using System.IO;
using ZELK.IAP;
using static PersistenceData;
using static PersistenceManager.ESyncResult;

/// <summary>One whole sync. The save that loses it stays in the profile, as ID.sav.lost-SIDE-TIME.</summary>
public sealed partial class PersistenceManager
{
    /// <summary>A sync between the download and its end.</summary>
    private sealed record Sync(ESyncResult Result, PersistenceData Local, PersistenceData? Cloud, string AccountId, Action Callback);

    private const int BonusGems = 5;

    /// <summary>A silent sync only finds out how things stand. Any other one asks where it must, and brings the winner into the game.</summary>
    public void SyncAndPopulatePersistence(bool silent, PersistenceData localSave, Action callback)
    {
        ChoosePersistence(localSave, (result, cloudSave) =>
        {
            var sync = new Sync(result, localSave, cloudSave, CachedAccountId, callback);
            if (silent)
            {
                SetState(EvaluateSyncResult(result, localSave, cloudSave));
                End(sync);
            }
            else EvaluateSyncResultWithPopups(result, localSave, cloudSave, (action, state) => Act(sync, action, state));
        }, silent);
    }

    private string CachedAccountId =>
        ZELKServer.Instance.GetCachedCloudCredentials()?.mUserID is { } id && PersistenceUtils.IsName(id) ? id : mCloudUserID;

    private static void End(Sync sync)
    {
        ForMetrics_SyncResult = sync.Result.ToString();
        sync.Callback();
    }

    private void Act(Sync sync, ESyncAction action, ECloudState state)
    {
        SetState(state);
        switch (action)
        {
            case ESyncAction.RetryCloudSync:
                ShowPlatformSelectionPopup(ZELKAnalytics.ECloudSavePopupName.Sign_in_PopUp, isChosen =>
                {
                    if (isChosen) CaseRetryCloudSync(false, sync.Local, sync.Callback);
                    else sync.Callback();
                });
                break;
            case ESyncAction.UpdateAppFromStore: Deza.OpenStoreToInstallBFO(); break;
            case ESyncAction.DoNothing: sync.Callback(); break;
            default: Use(sync, action == ESyncAction.ApplyCloudSave ? sync.Cloud! : sync.Local); break;
        }
    }

    private void Use(Sync sync, PersistenceData winner)
    {
        var (usesCloud, isChoice) = (winner == sync.Cloud, sync.Result == UserChoose_Local_vs_Cloud);
        // What was played since the last save belongs to the local side: to its purchases, to its copy, and to the way back.
        var isInGame = mLocalSaveLoadedAndPopulated && sync.Local == mPersistenceData;
        if ((usesCloud || isChoice) && isInGame) SaveNow(false, null);
        // What is not in the game may be something that this version cannot read, and the next save writes over it.
        if (usesCloud || !isInGame) KeepLocalFile(mCloudUserID, isInGame ? BaseCopy : CopyOf(sync.Local));
        if (usesCloud) mLastCloudSyncTime = winner.LocalModifiedTime;
        else if (isChoice || sync.Result == UseLocal_CloudIsCorrupt) KeepCloudFile(sync.AccountId);
        // No save may know a purchase that has not been granted again yet.
        HoldSaves(() => Settle(sync, winner));
    }

    private void Settle(Sync sync, PersistenceData winner)
    {
        var (usesCloud, isChoice) = (winner == sync.Cloud, sync.Result == UserChoose_Local_vs_Cloud);
        var purchases = isChoice ? ReconcileIAPs(winner, usesCloud ? sync.Local : sync.Cloud) : [];
        if ((usesCloud || !mLocalSaveLoadedAndPopulated) && BringIntoGame(winner) is { } fault)
        {
            AskAfterFault(sync, winner, fault);
            return;
        }
        var regranted = purchases.Count > 0 ? ReconcilableRestorer.RestoreAll(purchases) : null;
        SaveAfter(sync, usesCloud);
        if (regranted != null) PopupManager.Instance.OpenShowMessage(Localization.Get("MGS_ERROR_UNCLAIMED_TITLE"), regranted, null);
        End(sync);
    }

    private void SaveAfter(Sync sync, bool usesCloud)
    {
        var hasNewOwner = mState == ECloudState.SyncOk && AdoptAccount(sync);
        if (sync.Result == UseLocal_CloudJustCreated) GiveBonus();
        var isChoice = sync.Result is UserChoose_Local_vs_Cloud or UserChoose_SavesAccountsMismatch;
        if (sync.Result is UseLocal_CloudJustCreated or UseLocal_CloudIsOlderToLocal || isChoice && !usesCloud) SaveAndUpload(null);
        else if (usesCloud || hasNewOwner) SaveNow(false, null);
    }

    /// <summary>The id names the file and its key, so whoever calls this saves next.</summary>
    private bool AdoptAccount(Sync sync)
    {
        if (sync.AccountId == mCloudUserID || mCloudUserID != LOCAL_USER_ID && sync.Result != UserChoose_SavesAccountsMismatch) return false;
        // That account may have played here before, further than the cloud knows.
        KeepLocalFile(sync.AccountId, BaseCopy);
        mCloudUserID = sync.AccountId;
        return true;
    }

    private static void GiveBonus()
    {
        if (GameProgress.BizLogic.mCloudSaveBonusRewarded) return;
        GameProgress.BizLogic.mCloudSaveBonusRewarded = true;
        Payout.Money(true, BonusGems, ZELKAnalytics.CURRENCY_SOURCES.SyncNew, new Vector3(Interface.Size / 2, 0));
    }

    // ---- into the running game

    /// <summary>After a fault the game holds half of each save, and nothing is written until a whole one is back.</summary>
    private Exception? BringIntoGame(PersistenceData save)
    {
        MenuManager.Instance.OpenLoadingSpinner();
        mMayWrite = false;
        if (PopulatePersistenceInGame(save) is { } fault) return fault;
        mLocalSaveLoadedAndPopulated = mMayWrite = true;
        if (save.State == EState.Empty) Deza._Instance._SharkStats.SetDefaultProgress();
        if (SharksCarouselManager.Instance is { } carousel)
        {
            carousel.RefreshSizeAndSiluetteValues();
            carousel.ResetSharks();
            carousel.LoadSharks();
        }
        InventoryManager.mEquippingItemsSync++;
        Deza._Instance._SharkStats.AddCurrency(0, SharkStats.EAddCurrencyMode.Set);
        Deza._Instance._SharkStats.AddPremiumCurrency(0, SharkStats.EAddCurrencyMode.Set);
        MenuManager.Instance.OpenMainMenu(SharkType.none, false);
        return null;
    }

    private void AskAfterFault(Sync sync, PersistenceData refused, Exception fault)
    {
        var (message, source) = ($"{fault.Message} in {fault.TargetSite?.Name}", refused == sync.Cloud ? "Cloud" : "Local");
        ShowPopup_PersistenceIsCorruptQuery(refused.UserID, refused.Version, message, source, overwritesCloud =>
        {
            if (!mLocalSaveLoadedAndPopulated || BringIntoGame(sync.Local) != null)
            {
                CloseProgressPopup();
                Deza.quitGame();
                return;
            }
            SetState(overwritesCloud ? ECloudState.SyncOk : ECloudState.SyncWithDownloadedCloudFailed);
            sync.Callback();
            if (!overwritesCloud) return;
            KeepCloudFile(sync.AccountId);
            AdoptAccount(sync);
            SaveAndUpload(null);
        });
        ZELKAnalytics.ReportCloudSaveError("CloudSave has EXCEPTION! LocalSave is " + (mLocalSaveLoadedAndPopulated ? "FINE!" : "broken also!"));
    }

    // ---- the losing side

    private static string CopyOf(PersistenceData save) =>
        save.mLoadedFrom switch { ELoadedFrom.localTemp => TempCopy, ELoadedFrom.localBackup => BackupCopy, _ => BaseCopy };

    private static void KeepLocalFile(string userId, string suffix)
    {
        var path = PersistenceUtils.GetSavePath(userId) + suffix;
        KeepLost(userId, "local", () => File.Exists(path) ? File.ReadAllBytes(path) : null);
    }

    private void KeepCloudFile(string userId)
    {
        var bytes = mDownloadedBinary;
        KeepLost(userId, "cloud", () => bytes);
    }

    /// <summary>In the order of all writing: after the saves that were asked for, and before the one that takes its place.</summary>
    private static void KeepLost(string userId, string side, Func<byte[]?> read)
    {
        if (ZELKNativeBinding.PersistentDataPath == "") return;
        var copy = FormattableString.Invariant($"{PersistenceUtils.GetSavePath(userId)}.lost-{side}-{Clock.UnixNow}");
        FileWriter.Do(() => { if (read() is { } bytes) FileWriter.WriteNow(copy, bytes); }, static fault =>
        {
            if (fault != null) ZELK.ZELKLogger.LogError($"{DEBUG_TAG}No copy of the save that was given up could be kept: {fault.Message}");
        });
    }
}
