using ZELK.LiveEvents;

/// <summary>From the menu into the sea.</summary>
public sealed partial class FlowManager
{
    /// <summary>One piece of the loading.</summary>
    public sealed class LoadingStep(string info, Func<object?> loadMethod, bool cleanMem)
    {
        public string Info => info;

        /// <summary>Whatever the step has left over is thrown away behind the loading screen, not in the sea.</summary>
        public bool CleanMem => cleanMem;

        /// <summary>Begins the work and gives back what to wait for; nothing means a frame.</summary>
        public Func<object?> LoadMethod => loadMethod;
    }

    /// <summary>A second press on "play" does nothing.</summary>
    public IEnumerator LaunchGamePlay_fromLoadingTips()
    {
        if (State != EState.InFrontEnd || !mNewFLowStateIsReady) yield break;
        mIsStartSession = mNewFLowStateIsReady = false;
        MenuManager.Instance.CloseMenu();
        State = EState.LoadingGame;
        var ui = GUIRoot.Instance;
        ui.CleanMenuLayer();
        ui.CleanPopupLayer();
        if (Templates.Get("UIPrefabs/Menus/Menu_loading_screen") is { } screen) ui.AddToTopLayer(screen);
        PrepareRun();
        App.paused = true;
        yield return LoadAllGamePlayScenesInSteps();
        yield return LoadLeaderboardNames();
        while (LoadingScreenManager.Instance is { PlayerIsReady: false }) yield return null;
        if (World.Find<PrefabLoader>() is { } loader) Deza._Instance.StartRoutine(loader.PreloadCoroutine());
        if (App.spawnerManager.Alive()) App.spawnerManager.CreateSpawnerGrid();
        App.paused = false;
        mLoadGamePlayTaskDuration = ZELKAnalytics.ReportLoadingTimeNow(ZELKAnalytics.ELoadingTimesAction.GameStart);
        for (var i = 0; i < 3; i++) yield return null;
        mNewFLowStateIsReady = true;
        LaunchGamePlay();
    }

    private static void PrepareRun()
    {
        ZELKAnalytics.ReportLoadingTimeStart(ZELKAnalytics.ELoadingTimesAction.GameStart);
        if (RunCount == 0) ZELKAnalytics.ReportFirstTimeFunnelStage(ZELKAnalytics.FUNNEL_STEPS.LoadingGame);
        if (RunCount == 1) ZELKAnalytics.ReportFirstTimeFunnelStage(ZELKAnalytics.FUNNEL_STEPS.SecondGame);
        var sharks = Deza._Instance._SharkStats;
        UIMenu_Main.RememberGrowth(sharks.CurrentStats);
        sharks.RefreshCurrentSharkStats();
        // The shark of a trial is not his: the next start must not select it.
        if (!QZM.DataVaderEdu.isTrial) sharks.UpdateLastPlayedShark();
        Deza._Instance._InventoryManager.PrepareAccessoryRefsForNewGame();
        sharks.ResetNoveltySharksProgress();
        REZManager.Instance.OnGameRunStart();
        // The report names the method of this run, not the one that the menu or the save has left behind.
        GameInput.ChooseControlMethod();
        ZELKAnalytics.ReportGameStarted((int)sharks.currentShark, false);
        ZELKAnalytics.ReportGamePlaySessionStart();
        VideoAdsManager.Instance.StartSession(true);
        SharkInvadersManager.Instance.OnGamePlay_GameRunInit();
    }

    public IEnumerator LoadAllGamePlayScenesInSteps()
    {
        ZELKNativeBinding.EnableImmersiveMode();
        var steps = StepsOfLoading();
        for (var i = 0; i < steps.Count; i++)
        {
            if (LoadingScreenManager.Instance is { } screen)
            {
                screen.SetLoadingInfo(steps[i].Info, i / (float)steps.Count);
            }
            yield return steps[i].LoadMethod();
            if (steps[i].CleanMem) GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
            yield return null;
        }
        if (LoadingScreenManager.Instance is { } ready) ready.OnLoadingComplete();
        ZELKNativeBinding.EnableImmersiveMode();
    }

    public static List<LoadingStep> StepsOfLoading()
    {
        var tier = PlatformUtils.Instance.deviceType;
        var tag = tier switch
        {
            PlatformUtils.DeviceType.low => "low",
            PlatformUtils.DeviceType.medium => "medium",
            _ => "high",
        };
        var steps = new List<LoadingStep>();
        void Add(string info, Func<object?> load) => steps.Add(new LoadingStep(info, load, true));
        Add("Load Empty Scene", static () => Scenes.Load("Empty"));
        Add("Load Master_" + tag, () =>
        {
            var loading = Scenes.Load("Master_" + tag);
            loading.Done += GiveMemoryBack;
            return loading;
        });
        Add("Load Master_spawn_" + tag, () => Scenes.Add("Master_spawn_" + tag));
        Add("Load Hud", static () =>
        {
            if (Templates.Get("UIPrefabs/HUD/HUD_ingame") is { } hud) GUIRoot.Instance.SetMenuLayer(hud, true);
            return null;
        });
        var isFullWorld = !REZManager.Instance.mIsREZRun;
        if (isFullWorld && tier > PlatformUtils.DeviceType.low)
        {
            Add("Load World Titanic", static () => Scenes.Add("World_Titanic"));
        }
        if (isFullWorld && tier > PlatformUtils.DeviceType.medium)
        {
            Add("Load World Volcano Island", static () => Scenes.Add("World_VolcanoIsland"));
        }
        if (Deza._Instance._SharkStats.currentShark == SharkType.ruroru)
        {
            Add("Load HyperSpace", static () => Scenes.Add("HyperSpace"));
        }
        return steps;
    }

    /// <summary>
    /// Making land leaves gaps in memory that are larger than it is. Closing them stops everything for a moment, which nobody sees or hears once the sea is
    /// built: the music of the menu has died away, and that of the sea begins with the next frame.
    /// </summary>
    private static void GiveMemoryBack()
    {
        if (Window.IsOpen) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>During an event the invaders bear the names of its best players.</summary>
    public IEnumerator LoadLeaderboardNames()
    {
        if (LiveEventsManager.Instance.CurrentLiveEvent is not { } running || !SharkInvadersManager.Instance.IsAvailable())
        {
            yield break;
        }
        var isAnswered = false;
        LiveEventsManager.Instance.RequestLeaderboardEntries(running, (success, entries) =>
        {
            isAnswered = true;
            if (success) SharkInvadersManager.Instance.InitLeaderboardName(entries);
        });
        yield return WaitFor(() => isAnswered, MostSecondsForAnswer, "The leaderboard");
    }

    public void LaunchGamePlay()
    {
        mNewFLowStateIsReady = false;
        if (GameLogic.player is { } player) player.Thing.On = true;
        GUIRoot.Instance.CleanTopLayer();
        Deza._Instance._CollectablesManager.OnGamePlayStart();
        VideoAdsManager.Instance.StartSession(true);
        if (REZManager.Instance.mIsREZRun) REZManager.Instance.SetIngameBackgroundSaturation();
        else SharkInvadersManager.Instance.OnGamePlay_GameRunStarted();
        if (UIHudManager.Instance is { } hud) hud.ShowHUD(true);
        State = EState.InGame;
        if (QZM.DataVaderEdu.isTrial) QZM.DataVaderEdu.Instance.onTrialBegun();
        Deza.Wait(1, static () => { if (GameLogic.player is { } player) player.OnLiveEventStart(); });
        ReleaseControls();
        GameInput.ChooseControlMethod();
        ShowNeededPopupsBeforeGamePlayStarts(static () =>
        {
            UIHudManager.AppWasPaused = false;
            ZELKAnalytics.ReportFirstTimeFunnelStage(ZELKAnalytics.FUNNEL_STEPS.StartGame);
        });
        mNewFLowStateIsReady = true;
    }

    private static void ReleaseControls()
    {
        // Neither a swipe in the menu nor the last click of the run before may lead this shark.
        foreach (var touch in Deza._Instance._GameInput.Thing.GetAll<TouchControls>()) touch.ReleaseTouch(true);
        if (GameInput.CurrentControlMethod == ControlMethod.touch && ControlCalibration.m_tiltEnabled) GameInput.CurrentControlMethod = ControlMethod.tilt;
    }

    /// <summary>Newcomers learn how to steer before the sea begins to move.</summary>
    public void ShowNeededPopupsBeforeGamePlayStarts(Action callback)
    {
        ZELKAnalytics.ReportFirstTimeFunnelStage(ZELKAnalytics.FUNNEL_STEPS.ControlSelect);
        if (ZELKControllerMapper.Instance is { } mapper && mapper.HasJoypadConnected())
        {
            GameInput.CurrentControlMethod = ControlMethod.joystick;
        }
        var tilts = GameInput.CurrentControlMethod == ControlMethod.tilt;
        if (RunCount >= 2 && !tilts && !MustShowSpecialControls()) { callback(); return; }
        var popup = PopupManager.Instance.GetPopup<Popup_ShowControlsOrCalibration>(PopupManager.EPopupType.ShowControlsOrCalibration);
        App.AddToPauseStack(popup.Thing);
        if (tilts) popup.SetupCalibrate(false); else popup.SetupControls(false);
        var owner = popup.Thing;
        popup.ShowPopup(_ =>
        {
            App.RemoveFromPauseStack(owner);
            ZELKAnalytics.ReportControlChoice(GameInput.CurrentControlMethod);
            callback();
        });
    }

    private static bool MustShowSpecialControls() =>
        PlatformUtils.Instance.IsConsole && Deza._Instance._SharkStats.currentShark == SharkType.ruroru
            && !GameProgress.BizLogic.ControlsRuroruShown
        || REZManager.Instance.mIsREZRun && !GameProgress.BizLogic.ControlsREZShown;
}
