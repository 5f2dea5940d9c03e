/// <summary>From the end of a run back to the menu.</summary>
public sealed partial class FlowManager
{
    /// <summary>
    /// Runs as a routine over at least two frames. State is ResultsScreen and mNewFLowStateIsReady
    /// false from the start until the save is done, and OnGameClosing reads just this pair to tell
    /// a run that still has to be closed from one that is already paid.
    /// </summary>
    public IEnumerator LaunchResultsScreen()
    {
        mNewFLowStateIsReady = false;
        State = EState.ResultsScreen;
        App.pausedForResults = true;
        yield return null;
        ZELKAnalytics.m_GameLoopDone = RunCount;
        // What the run has brought must be kept, whatever else goes wrong.
        Guard("Run end", CloseRun);
        // Guard gives false when ShowResults throws. The prompts, the save and the clearing of the
        // pools still follow, and only then does the routine go back to the menu by itself.
        var areResultsShown = Guard("Results", ShowResults);
        Guard("Prompts", QueuePrompts);
        // Comes after CloseRun and QueuePrompts, so that the save holds what they have changed.
        Guard("Save", static () => Deza.SaveGame(true));
        if (Poolers.HasInstance) Poolers.Instance.ClearPools();
        mNewFLowStateIsReady = true;
        // Without results there is no button that leads back.
        if (!areResultsShown) yield return LaunchFrontEnd_fromInGame();
    }

    /// <summary>The window closes, and no further frame will come: a run is paid and saved without its results.</summary>
    public void OnGameClosing()
    {
        // Taken before QuitRun, which may change State. The check two lines below reads State
        // afresh: a run that is still InGame there, or whose results are already ready, is not
        // closed here.
        var isLeft = State == EState.InGame && !GameLogic.IsGameOver;
        if (isLeft && UIHudManager.Instance is { } hud) hud.QuitRun();
        if (State != EState.ResultsScreen || mNewFLowStateIsReady) return;
        // A first run that is broken off by closing the window does not count as done: with
        // RunCount 1 the old value stays, with RunCount 2 it becomes 2. A run that was already
        // over counts at any number.
        if (!isLeft || RunCount > 1) ZELKAnalytics.m_GameLoopDone = RunCount;
        Guard("Run end", CloseRun);
        Guard("Daily tasks", Popup_ResultsScreen.TellDailyTasks);
        Guard("Save", static () => Deza.SaveGame());
    }

    /// <summary>
    /// Called through Guard as one step, so an exception skips the rest of this method but not what
    /// the caller does next. The session is null outside an event; otherwise it is ended before its
    /// score is posted.
    /// </summary>
    private static void CloseRun()
    {
        QZM.PVPUIManager.KeepScore();
        var session = GameLogic.LiveEventSession;
        session?.EndSession();
        ZELKAnalytics.ReportFirstTimeFunnelStage(ZELKAnalytics.FUNNEL_STEPS.GameOver);
        ZELKAnalytics.ReportGamePlaySessionStop();
        session?.PostScore();
        SocialFeatures.Leaderboard_UpdateScore(GameLogic.playerScore);
        SocialFeatures.Achievements_FlushAll(null);
        SharkInvadersManager.Instance.OnGamePlay_GameRunOver();
        GameLogic.CheckEndGameAchievements();
    }

    private void ShowResults()
    {
        // The sea goes on behind the results, and whatever it still says would stand there until they close.
        if (GameLogic.Messages.OrNone() is { } messages)
        {
            messages.DesactivateAllTexts();
            messages.Thing.On = false;
        }
        GameLogic.isSessionCurrencyValid = false;
        if (UIHudManager.Instance is { } hud) hud.ShowHUD(false);
        if (CurrencyManager.Instance.OrNone() is { } purse) purse.InitializeUICurrency();
        Templates.Make("UIPrefabs/Nested/PF_SharksCarousel");
        var popup = PopupManager.Instance.GetPopup<Popup_ResultsScreen>(PopupManager.EPopupType.ResultsScreen);
        popup.Setup();
        // The popup is handed on to LeaveResults, which reads the coins and the outcome of the
        // multiplier from it.
        popup.ShowPopup(_ => LeaveResults(popup));
    }

    /// <summary>
    /// These prompts are only queued. OfferAfterRun takes them from the queue of
    /// GameInterstitialManager once the menu is open.
    /// </summary>
    private static void QueuePrompts()
    {
        NewsPromoManager.Instance.OnResultsScreenShown();
        NewsInterstitialManager.Instance.OnResultsScreenShown();
        var prompts = GameInterstitialManager.Instance;
        prompts.TryAddInterstitial_RateMe();
        prompts.TryAddInterstitial_EnableCloudSave();
        prompts.TryAddInterstitial_SpecialSharkUnlocked();
        prompts.TryAddInterstitial_NotificationsActivationQuery();
    }

    /// <summary>
    /// A plain callback cannot wait for frames, so the way back is started as a routine of its own
    /// on the root.
    /// </summary>
    private void LeaveResults(Popup_ResultsScreen popup)
    {
        GameLogic.sessionStandardCurrency = GameLogic.sessionPremiumCurrency = 0;
        ZELKAnalytics.ReportFirstTimeFunnelStage(ZELKAnalytics.FUNNEL_STEPS.ResultsScreenClosed);
        var multiplier = GameProgress.BizLogic.IsAdsFree
            ? GameProgress.BizLogic.mEndGameAdsFreeMultiplier : GameProgress.BizLogic.mEndGameVideoAdMultiplier;
        ZELKAnalytics.ReportMultiplyEarnedCoinsByVideoAdWatch(popup.MultiplyCoinsResult, multiplier, popup.TotalCoins);
        Deza._Instance.StartRoutine(LaunchFrontEnd_fromInGame());
    }

    /// <summary>Takes the sea down and opens the menu.</summary>
    public IEnumerator LaunchFrontEnd_fromInGame()
    {
        mNewFLowStateIsReady = false;
        // While this is true, StepsOfLoading leaves out the extra world scenes and the loading
        // screen shows m_rezTips.
        REZManager.Instance.mIsREZRun = false;
        State = EState.UnloadingGame;
        yield return null;
        yield return null;
        ZELKAnalytics.ReportLoadingTimeStart(ZELKAnalytics.ELoadingTimesAction.GameEnd);
        var ui = GUIRoot.Instance;
        ui.CleanMenuLayer();
        ui.CleanPopupLayer();
        ui.SetSpinner(true);
        yield return null;
        yield return null;
        // The sea gives way to an empty scene first, so the ad runs between two scenes, and the
        // menu is loaded only after it.
        yield return Scenes.Load("Empty");
        Window.KeepsPicture = true;
        yield return null;
        yield return null;
        BonusMultiplier.Instance.Reset();
        yield return ShowAdAfterRun();
        VideoAdsManager.Instance.StartSession(false);
        State = EState.InFrontEnd;
        Stage.Globals.Set("_Saturation", 0);
        // Nobody else ends the pause of the results, and the menu shall move.
        App.paused = false;
        yield return Scenes.Load("MainMenu");
        Window.KeepsPicture = false;
        ZELKAnalytics.ReportLoadingTimeNow(ZELKAnalytics.ELoadingTimesAction.GameEnd);
        ui.SetSpinner(false);
        MenuManager.Instance.OpenLoadingSpinner();
        mNewFLowStateIsReady = true;
        ui.EnableAudioListener = true;
        // The argument leads a duel or a trial back to its own menu. Otherwise OpenMenu may make
        // the offers after a run, from RunCount 2 on. Setting State again also restarts the two
        // seconds of IsPlayerBusy.
        LaunchFrontEnd(true);
    }

    private static IEnumerator ShowAdAfterRun()
    {
        var ads = VideoAdsManager.Instance;
        if (GameProgress.IAP_IsPayer() || GameProgress.BizLogic.IsAdsFree
            || !ads.CanShowAdNow(AdLocationName.endGameAd)) yield break;
        var isOver = false;
        ads.ShowAd(AdLocationName.endGameAd, _ => isOver = true);
        // The callback ignores how the video ended, so any answer ends the wait. The limit keeps a
        // missing answer from holding the player on the empty scene.
        yield return WaitFor(() => isOver, MostSecondsForAnswer, "The video");
    }
}
