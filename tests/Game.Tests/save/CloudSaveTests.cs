/*
 * Plays one account, or two, on several computers in one process and checks which save wins, what
 * the storage holds and which loser is kept. A computer is a user folder: MoveTo ends the game,
 * carries the servers' files over and starts again in the other folder. Tests usually earn coins,
 * sync, answer the question that comes up and then restart, so that the numbers compared come from
 * files and not from memory. Outcome joins the result of the comparison with the state of the
 * cloud. Clock, preferences, purse and injected faults are shared static state, so steps cannot be
 * reordered freely.
 */
using System.IO;
using System.Linq;
using SharkTide.Outside.studio;
using ZELK.IAP;
using ZELK.Server;
using static PersistenceManager;
using static PersistenceManager.ESyncResult;

namespace SharkTide.GameTests;

/// <summary>Two computers, and the storage between them.</summary>
public sealed class CloudSaveTests : OnlineGame
{
    /// <summary>
    /// Looked up anew at each use, because a restart may put another manager in its place.
    /// </summary>
    private static PersistenceManager Saves => Deza._PersistenceManager;
    private static ZELKServer.CloudSaveCredentials Keys => Client.GetCachedCloudCredentials()!;
    private static byte[]? Stored => Parties.Get<StorageService>().Read(Keys.mPath);
    private static string Outcome => $"{ForMetrics_SyncResult} {Saves.mState}";

    private static void Earn(int coins)
    {
        // The clock moves on a minute, so that saves made one after the other do not bear the same
        // time. The collected total is set along with the purse, since coins in the purse alone do
        // not count as progress.
        Date.Start += TimeSpan.FromMinutes(1);
        (Purse.Currency, ZELKAnalytics.m_CoinsCollectedTotal) = (coins, coins);
        Saves.SaveNow(false, null);
        Frames(10);
    }

    /// <summary>
    /// Presses the cloud button and gives the sync three seconds. A question may still be open
    /// afterwards, and the caller has to answer it.
    /// </summary>
    private static void Sync()
    {
        Saves.ProccessCloudSaveButtonClickedZELK();
        Seconds(3);
    }

    /// <summary>Another computer that reaches the same servers, with the same account or with the one it has.</summary>
    private void MoveTo(string name, bool takesAccount = true)
    {
        // The old folder is read before Quit is told the new one. An empty name leads back to the
        // first computer, whose folder is Profile itself.
        var (from, to) = (Preferences.UserFolder!, name == "" ? Profile : Path.Combine(Profile, name));
        Quit(to);
        // Under "outside" lie the servers' users and stored saves. The player's own .sav files do
        // not end in "save" and stay behind, so the new computer has no local progress from here.
        var shared = Directory.GetFiles(Path.Combine(from, "outside"), "*", SearchOption.AllDirectories)
            .Where(static file => file.EndsWith("users.json") || file.EndsWith("save"));
        foreach (var file in takesAccount ? shared.Append(Path.Combine(from, Secrets.FileName)) : shared)
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // Moving to the folder one is already in gives the same path twice, and copying a file
            // onto itself would throw.
            if (copy != file) File.Copy(file, copy, overwrite: true);
        }
        Restart();
    }

    /// <summary>
    /// Ends the session and loads again from disk, so what is checked after it has really been
    /// written.
    /// </summary>
    private void Restart()
    {
        Quit();
        LogIn();
        // The show's menu begins with a purse of its own.
        Saves.InitAndLoadPersistence(static () => { });
        Frames(5);
    }

    /// <summary>
    /// Leaves the storage and the first computer with the same save of this many coins, the
    /// starting point of most conflicts here.
    /// </summary>
    private void FirstComputerHasSynced(int coins)
    {
        Restart();
        Earn(coins);
        Sync();
    }

    /// <summary>
    /// The import has to be valid before the coins are read, so a damaged save fails here and does
    /// not pass as a wrong number. The id must be the one the save was made for.
    /// </summary>
    private static int CoinsIn(string userId, byte[]? bytes)
    {
        var save = new PersistenceData(userId);
        Assert.Equal(PersistenceData.EState.Valid, save.ImportFromBinay(bytes));
        return Convert.ToInt32(save["StandardCurrency"], System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Waits for pending writes, then takes the name that sorts last among the saves put aside for
    /// that side. The part before the first dot is the user id needed to read it:
    /// "u1.sav.lost-local-x" gives "u1".
    /// </summary>
    private static int CoinsOfLoser(string side)
    {
        FileWriter.Finish();
        var file = Directory.GetFiles(Preferences.UserFolder!, $"*.sav.lost-{side}-*").Max()!;
        return CoinsIn(Path.GetFileName(file).Split('.')[0], File.ReadAllBytes(file));
    }

    [Fact]
    public void The_first_sync_pays_once_and_an_empty_computer_gets_the_save()
    {
        Restart();
        Earn(500);
        // Taken before the sync, as the first one pays 5 gems. The later comparisons with gems + 5
        // prove that neither a restart nor another sync pays again.
        var gems = Purse.PremiumCurrency;
        Sync();
        Assert.Equal(("UseLocal_CloudJustCreated SyncOk", gems + 5, 500), (Outcome, Purse.PremiumCurrency, CoinsIn(Keys.mUserID, Stored)));
        Assert.False(PopupManager.Instance.IsPopupShowing());
        Restart();
        Assert.Equal((Keys.mUserID, 500, gems + 5), (Saves.GetCloudUserId(), Purse.Currency, Purse.PremiumCurrency));
        Sync();
        Assert.Equal("UseLocal_CloudIsEqualToLocal SyncOk", Outcome);

        MoveTo("second");
        // Without the button the cloud's save is found but not yet taken over: the state reports a
        // failure and the flag asks for a popup. The sync by button below finishes the job and
        // returns to the main menu.
        Saves.SyncAndPopulatePersistence(true, Saves.qzmPersistenceData, static () => { });
        Frames(10);
        Assert.Equal(("UseCloud_LocalIsEmpty SyncWithDownloadedCloudFailed", true), (Outcome, Saves.mTryShowSyncConflictPopup));
        Sync();
        Assert.Equal(("UseCloud_LocalIsEmpty SyncOk", MenuManager.EMenuType.Main), (Outcome, MenuManager.Instance.CurrentMenuType));
        Assert.Equal((500, gems + 5), (Purse.Currency, Purse.PremiumCurrency));
        Restart();
        Assert.Equal((500, gems + 5), (Purse.Currency, Purse.PremiumCurrency));
    }

    /// <summary>
    /// "here" is what this computer has after a restart, "there" what the storage holds. Taking the
    /// local save overwrites the cloud's and so needs a second confirmation; closing the question
    /// leaves 300 and 900 where they were.
    /// </summary>
    [Theory]
    [InlineData("UseCloud", false, 900, 900), InlineData("UseLocal", true, 300, 300), InlineData("CloseButton", false, 300, 900)]
    public void Between_two_played_saves_the_player_chooses_and_the_other_is_kept(string button, bool isAskedAgain, int here, int there)
    {
        FirstComputerHasSynced(900);
        MoveTo("second");
        Earn(300);
        Sync();
        Click(button);
        Assert.Equal(isAskedAgain, Shows("FE_CLOUDSAVE_CONFLICT_WARNING"));
        if (isAskedAgain) Answer(true);
        Seconds(2);
        Assert.False(PopupManager.Instance.IsPopupShowing());
        Assert.Equal(button == "CloseButton" ? ECloudState.AwaittingToEnable : ECloudState.SyncOk, Saves.mState);
        Restart();
        Assert.Equal((here, there), (Purse.Currency, CoinsIn(Keys.mUserID, Stored)));
        // The two saves add up to 1200, so the loser is the rest: 1200 - 900 = 300 on the local
        // side, or 1200 - 300 = 900 from the cloud.
        if (button != "CloseButton") Assert.Equal(1200 - here, CoinsOfLoser(button == "UseCloud" ? "local" : "cloud"));
    }

    [Fact]
    public void What_was_bought_in_the_losing_save_comes_back_once()
    {
        FirstComputerHasSynced(900);
        MoveTo("second");
        // The purchase of 60 is recorded only in the second computer's save, which then loses
        // against the cloud.
        Saves.AddReconcilableIAP(new ReconcilableIAP(ReconcilableIAP.EType.PurchaseReconcilableData, "order", 0, 60, SharkType.none, null, null, null)
            .Serialize());
        Earn(300);
        Sync();
        Click("UseCloud");
        var gems = Purse.PremiumCurrency;
        // At least 65 gems: the 60 of the order and the 5 that the first sync had paid.
        Assert.True(Shows("MGS_ERROR_UNCLAIMED_TITLE") && gems >= 65);
        Restart();
        Sync();
        Click("UseLocal");
        // Choosing again must not hand out the same order a second time, so the gems stay as they
        // were.
        Assert.Equal(gems, Purse.PremiumCurrency);
    }

    /// <summary>
    /// The cloud goes from 500 to 2000 by way of the second computer. Back on the first, which
    /// still has 500, the player must be asked; taking the cloud gives 2000 and puts the 500 aside.
    /// </summary>
    [Fact]
    public void Progress_from_the_other_computer_is_no_older_copy_of_ones_own()
    {
        FirstComputerHasSynced(500);
        MoveTo("second");
        Sync();
        Earn(2000);
        Sync();
        Click("UseLocal");
        Seconds(2);
        MoveTo("");
        Sync();
        Click("UseCloud");
        Assert.Equal(("UserChoose_Local_vs_Cloud SyncOk", 2000, 500), (Outcome, Purse.Currency, CoinsOfLoser("local")));
    }

    [Theory, InlineData("load"), InlineData("close"), InlineData("empty")]
    public void Another_account_never_takes_over_the_progress(string way)
    {
        FirstComputerHasSynced(500);
        var first = Keys.mUserID;
        // The second computer registers an account of its own, with 70 coins. In the "empty" case
        // it never syncs, so that account has nothing in the storage.
        MoveTo("second", takesAccount: false);
        Earn(70);
        if (way != "empty") Sync();
        // This move does take the account along: the first computer now holds the first player's
        // save and the second player's login.
        MoveTo("");
        Sync();
        if (way == "load")
        {
            // Refusing the first question leads to a second one, and accepting that loads the
            // other account's 70 coins. Closing instead signs the player out and keeps the first
            // account.
            Answer(false);
            Answer(true);
        }
        else Click("CloseButton");
        Seconds(1);
        Assert.Equal((way != "load", false), (Saves.mSignOutDoneByUser, PopupManager.Instance.IsPopupShowing()));
        Restart();
        Assert.Equal(way == "load" ? (70, Keys.mUserID) : (500, first), (Purse.Currency, Saves.GetCloudUserId()));
        // Whichever way was taken, the first account's own file still has its 500.
        Assert.Equal(500, CoinsIn(first, File.ReadAllBytes(PersistenceUtils.GetSavePath(first))));
    }

    /// <summary>
    /// Each row names the fault, the button pressed and the expected outcome. The fault strikes one
    /// request, so the last row's retry gets through and uploads 800; in the others the storage
    /// keeps 500. The local 800 survive in all rows.
    /// </summary>
    [Theory, LogsFault("PersistenceData :: ")]
    [InlineData("cut-off", "Cancel", "UseLocal_CloudIsCorrupt SyncOk"), InlineData("newer", "CloseButton", "UseLocal_CloudIsFromNewerBuild AppUpdateRequired")]
    [InlineData("forbidden:InvalidSecurity", "CloseButton", "UseLocal_CloudUnreachableByAuthError LoginOrDownloadFailed")]
    [InlineData("expired", "CloseButton", "UseLocal_CloudUnreachableByAuthError LoginOrDownloadFailed")]
    [InlineData("status:503", "CloseButton", "UseLocal_CloudUnreachableByINetError LoginOrDownloadFailed")]
    [InlineData("status:503", "Button", "UseLocal_CloudIsOlderToLocal SyncOk")]
    public void A_cloud_that_fails_costs_nothing(string fault, string button, string outcome)
    {
        FirstComputerHasSynced(500);
        Earn(800);
        Faults.Inject("storage", fault, 1);
        // Two days later the cached credentials have run out as well.
        if (fault == "expired") Date.Start += TimeSpan.FromDays(2);
        Sync();
        Click(button);
        Seconds(3);
        Assert.Equal((outcome, false), (Outcome, PopupManager.Instance.IsPopupShowing()));
        Restart();
        Assert.Equal((800, button == "Button" ? 800 : 500), (Purse.Currency, CoinsIn(Keys.mUserID, Stored)));
    }

    [Fact, LogsFault("EXCEPTION while PERSISTENCE POPULATION")]
    public void A_cloud_save_that_makes_no_sense_leaves_the_game_as_it_was()
    {
        Restart();
        // This save can be imported, but "many" is no number of uploads, so it fails only when its
        // values are handed to the game. That is late enough for parts of the running game to have
        // been overwritten already.
        var senseless = new PersistenceData(Keys.mUserID) { Progress = 9999, Version = "1.0.0.0", ["StandardCurrency"] = 5, ["NumSuccessfulUploads"] = "many" };
        Parties.Get<StorageService>().Write(Keys.mPath, senseless.ExportToBinay(true));
        Earn(300);
        Sync();
        Click("UseCloud");
        Assert.True(Shows("FE_CLOUDSAVE_CORRUPT_DESC"));
        // While the error is on the screen the game may be half filled, so a save asked for now
        // has to report false.
        Saves.SaveNow(false, Assert.False);
        Answer(false);
        Seconds(2);
        // The game is back at 300, which also went to the storage, while the senseless save with
        // its 5 coins was put aside.
        Assert.Equal((300, 300, 5, MenuManager.EMenuType.Main),
            (Purse.Currency, CoinsIn(Keys.mUserID, Stored), CoinsOfLoser("cloud"), MenuManager.Instance.CurrentMenuType));
    }

    [Theory, LogsFault("PersistenceData :: ")]
    [InlineData("damaged", ""), InlineData("newer", ""), InlineData("form", ""), InlineData("newer", ".temp"), InlineData("offline", "")]
    public void A_local_save_that_cannot_be_loaded_is_kept_before_anything_takes_its_place(string fault, string copy)
    {
        FirstComputerHasSynced(500);
        MoveTo("second");
        Sync();
        Earn(700);
        // Path, save and bytes are taken while the session still runs, because Quit ends it.
        var (file, save) = (PersistenceUtils.GetSavePath(Keys.mUserID), Saves.qzmPersistenceData);
        if (fault == "newer") save.Version = "9.0.0.0";
        var bytes = save.ExportToBinay(true);
        // "newer" is whole but bears a higher version, "form" has another first byte, and the
        // remaining faults, "offline" among them, keep just the first 200 bytes.
        bytes = fault switch { "newer" => bytes, "form" => [2, .. bytes[1..]], _ => bytes[..200] };
        Quit();
        // With all other copies gone, loading cannot fall back on a good one and has to deal with
        // this file, be it the save itself or its .temp.
        foreach (var other in Directory.GetFiles(Preferences.UserFolder!, "*.sav*")) File.Delete(other);
        File.WriteAllBytes(file + copy, bytes);
        LogIn();
        if (fault == "offline") Faults.Inject("storage", "refused", 1);

        // The callback saves at once, which is the very moment the unreadable file could be
        // overwritten.
        Saves.SyncPersistenceWithCloudSaveZELK(static () => Saves.SaveNow(false, null));
        Seconds(1);
        FileWriter.Finish();
        // Single also demands that it was put aside exactly once, and the bytes must be unchanged.
        Assert.Equal(bytes, File.ReadAllBytes(Directory.GetFiles(Preferences.UserFolder!, "*.lost-local-*").Single()));
        Assert.Equal(500, CoinsIn(Keys.mUserID, Stored));
        // Offline there is nothing to replace the broken save with; otherwise the cloud's 500 take
        // its place on disk.
        if (fault != "offline") Assert.Equal(("UseCloud_LocalIsCorrupt SyncOk", 500), (Outcome, CoinsIn(Keys.mUserID, File.ReadAllBytes(file))));
    }

    [Theory]
    [InlineData(0, false, UseLocal_CloudIsEqualToLocal), InlineData(0, true, UseLocal_CloudIsEqualToLocal), InlineData(500, true, UseCloud_LocalIsEmpty)]
    public void A_computer_without_progress_is_asked_nothing(int there, bool hasSaved, ESyncResult result)
    {
        Restart();
        // The gems of the first sync would be progress.
        GameProgress.BizLogic.mCloudSaveBonusRewarded = true;
        Earn(there);
        Sync();
        MoveTo("second");
        // The purse is set without the collected total, so these 40 coins are no progress. Against
        // an empty cloud they stay; against 500 they give way and are put aside without a
        // question.
        Purse.Currency = 40;
        if (hasSaved) Sync();
        else Saves.SyncAndPopulatePersistence(false, Saves.qzmPersistenceData, static () => { });
        Seconds(1);
        Assert.Equal($"{result} SyncOk", Outcome);
        Restart();
        Assert.Equal((there > 0 ? there : 40, there), (Purse.Currency, CoinsIn(Keys.mUserID, Stored)));
        if (there > 0) Assert.Equal(40, CoinsOfLoser("local"));
    }

    [Fact]
    public void Saves_that_agree_need_no_question_and_neither_does_who_has_synced_last()
    {
        FirstComputerHasSynced(500);
        MoveTo("second");
        Sync();
        Sync();
        Assert.Equal("UseLocal_CloudIsEqualToLocal SyncOk", Outcome);
        Earn(600);
        // The cloud's 500 came from the other computer, so the first upload from here needs an
        // answer. After it this computer was the last to sync, and the 700 go up unasked; the last
        // save put aside is still the 500.
        Sync();
        Click("UseLocal");
        Seconds(2);
        Earn(700);
        Sync();
        Assert.Equal(("UseLocal_CloudIsOlderToLocal SyncOk", 700, 500), (Outcome, CoinsIn(Keys.mUserID, Stored), CoinsOfLoser("cloud")));
    }

    [Theory]
    [InlineData(Key.Left, Key.Enter, Key.Escape), InlineData(Key.GamepadLeft, Key.GamepadSouth, Key.GamepadEast)]
    public void Buttons_alone_lead_through_a_sync_and_going_back_gives_up_no_save(Key left, Key yes, Key back)
    {
        // Holds each key for one frame and then leaves 15 for the menu to react, so that two
        // presses are not taken for one.
        static void Press(params Key[] keys)
        {
            foreach (var key in keys)
            {
                Input.Set(key, true);
                Frames(1);
                Input.Set(key, false);
                Frames(15);
            }
        }

        FirstComputerHasSynced(900);
        MoveTo("second");
        Earn(300);
        Press(left);
        // The first request fails, and the confirming key retries it, which brings up the choice
        // between 300 and 900.
        Faults.Inject("storage", "status:503", 1);
        Sync();
        Press(yes);
        Seconds(2);
        Press(left, yes);
        Assert.True(Shows("FE_CLOUDSAVE_CONFLICT_WARNING"));
        // Going back from the warning returns to the choice with "UseLocal" still selected; going
        // back once more closes it and changes neither save.
        Press(back);
        Assert.Equal("UseLocal", Interface.Selected.OrNone()?.Name);
        Press(back);
        Assert.Equal((false, 300, 900), (PopupManager.Instance.IsPopupShowing(), Purse.Currency, CoinsIn(Keys.mUserID, Stored)));
        Sync();
        // With no move to the left, the confirming key takes the cloud's save.
        Press(yes);
        Assert.Equal((false, 900), (PopupManager.Instance.IsPopupShowing(), Purse.Currency));
    }

    [Fact, LogsFault("The save was not written")]
    public void The_next_start_looks_for_the_new_owner_only_when_his_file_is_safe()
    {
        Restart();
        Earn(500);
        // A folder in place of the new owner's .temp file makes writing his save fail. The next
        // start must then stay with the local user, whose file has the 500 coins.
        Directory.CreateDirectory(PersistenceUtils.GetSavePath(Keys.mUserID) + ".temp");
        Sync();
        Restart();
        Assert.Equal((LOCAL_USER_ID, 500), (Saves.GetCloudUserId(), Purse.Currency));
    }

    [Fact, LogsFault("Failed to sync local file to cloud")]
    public void An_upload_records_what_it_sent_and_is_offered_again_only_when_it_has_failed()
    {
        FirstComputerHasSynced(500);
        Earn(600);
        // The upload gets the bytes of the 600 save, and 700 are earned while it is under way. If
        // it recorded the current state and not what it sent, the next sync would take the cloud
        // for up to date and never send the 700.
        Saves.mBinaryToUpload = Saves.qzmPersistenceData.ExportToBinay(false);
        CoroutineUtils.StartOnRoot(Saves.UploadToCloud(flushNow: false));
        Earn(700);
        Seconds(12);
        Assert.Equal(600, CoinsIn(Keys.mUserID, Stored));
        Sync();
        Assert.Equal("UseLocal_CloudIsOlderToLocal SyncOk", Outcome);

        Earn(800);
        Faults.Inject("storage", "forbidden:AccessDenied", 1);
        Saves.SetState(ECloudState.UploadFailed);
        Sync();
        // A failed request may appear in the log, but with its signature masked.
        Assert.DoesNotContain(Logged, static line => line.Contains("Signature=") && !line.Contains("Signature=***"));
        Click("Button");
        Seconds(3);
        Assert.Equal((800, false), (CoinsIn(Keys.mUserID, Stored), PopupManager.Instance.IsPopupShowing()));
    }

    // ---- the storage

    [Fact]
    public void Addresses_are_signed_as_the_storage_expects()
    {
        var keys = new Dictionary<string, string>
        {
            ["AccessKeyId"] = "a b", ["SecretAccessKey"] = "secret", ["SessionToken"] = "tok", ["Expiration"] = "1800000000"
        };
        // Same path and keys, yet two signatures: the method is part of what is signed. The space
        // in the key id becomes "+", and "+" and "=" in the signature are escaped so that they
        // survive in a query.
        S3Request.BuildAWSRequest("saves/u1/save", "GET", keys, out var get, out _);
        S3Request.BuildAWSRequest("saves/u1/save", "PUT", keys, out var put, out _);
        Assert.EndsWith("/saves/u1/save?AWSAccessKeyId=a+b&Signature=wkdo5zeifBzVMrYF8PFnybthBzA%3d&Expires=1800000000", get);
        Assert.Contains("Signature=mK0Cec0y2UP%2bW91lWbMskjz5B%2bI%3d", put);
    }

    [Theory]
    [InlineData("", "", "FileNotFoundError"), InlineData("SecretAccessKey", "guess", "AuthenticationError"),
        InlineData("Expiration", "5", "AuthenticationError")]
    [InlineData("Expiration", "never", "AuthenticationError"), InlineData("SessionToken", "a\r\nb", "ServerConnectionError")]
    [InlineData("path", "saves/other/save", "AuthenticationError"), InlineData("path", "saves/{0}/../other/save", "AuthenticationError")]
    public void The_storage_serves_only_the_owner(string member, string value, string error)
    {
        Start();
        // One entry of good credentials is replaced. For "path" the address changes instead, with
        // {0} standing for the player's own id, so the last row starts in his folder and climbs
        // out of it.
        var (told, keys) = (new List<string?>(), new Dictionary<string, string>(Keys.mCredentials) { [member] = value });
        new S3Request().DownloadFile(member == "path" ? value.Replace("{0}", Keys.mUserID) : Keys.mPath, keys,
            (failure, _) => told.Add(failure?.GetType().Name));
        Frames(5);
        // Comparing the whole list also shows that the callback came exactly once.
        Assert.Equal([error], told);
    }

    [Fact]
    public void The_menu_has_no_cloud_and_a_save_stays_on_the_computer()
    {
        Restart();
        // Even a save that asks for an upload leaves the storage empty in this session, and the
        // icon is off and takes no room.
        Deza.SaveGame(uploadToCloudNOW: true);
        Seconds(12);
        var icon = GUIRoot.Instance.Thing.GetBelow<CloudSaveIconView>(withInactive: true)!;
        Assert.Equal((false, Vector2.Zero, null), (icon.Thing.On, icon.rectTransformParent.Size, Stored));
    }
}
