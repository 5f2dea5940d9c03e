/*
 * Drives the game from its first screen through loading, a run and the results back to the menu,
 * and checks the states on the way, what is left behind and how failures are survived. Play steps
 * frames until a condition holds and notes each new flow state in states; IsIn is the usual
 * condition, and PlayRun joins both to one full run. Tests of a single stage add a Deza with
 * OpensMenu off instead, so that no menu opens, and call that stage directly.
 */
using System.Linq;
using static FlowManager.EState;

namespace SharkTide.GameTests;

/// <summary>The way from the first screen to the menu, into the sea and back.</summary>
public sealed class FlowTests : FreshGame
{
    /// <summary>
    /// Holds a state once for as long as it lasts. It is not cleared by Play, so a test that
    /// compares the list has to clear it first.
    /// </summary>
    private readonly List<FlowManager.EState> states = [];

    /// <summary>
    /// The note is taken inside the condition, so a state that comes and goes between two looks is
    /// missed. Early on there is no flow manager yet, and then nothing is noted.
    /// </summary>
    private void Play(Func<bool> until, int seconds = 60) => Until(() =>
    {
        if (Deza._FlowManager is { } flow && (states.Count == 0 || states[^1] != flow.State)) states.Add(flow.State);
        return until();
    }, seconds);

    /// <summary>
    /// A state counts from when the flow manager calls it ready, so that a test does not act in the
    /// middle of a change. Play notes states without waiting for that.
    /// </summary>
    private static bool IsIn(FlowManager.EState state) =>
        Deza._FlowManager is { mNewFLowStateIsReady: true } flow && flow.State == state;

    private static void ClosePopup()
    {
        if (PopupManager.Instance.GetCurrentPopup<UIPopup>() is { } popup) popup.Close(UIPopup.ECloseAction.AcceptButton, false);
    }

    private void PlayRun()
    {
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
        Play(() => IsIn(InGame));
        // A run may open with a popup that pauses it. Closing that has to let the game go on,
        // which is checked before the shark dies.
        if (App.paused) ClosePopup();
        Frames(30);
        Assert.False(App.paused);
        GameLogic.OnPlayerDeath();
        Play(() => IsIn(ResultsScreen));
        ClosePopup();
        Play(() => IsIn(InFrontEnd) && Scenes.Current == "MainMenu");
        // Gives the menu a second to settle before a caller counts objects.
        Frames(30);
    }

    [Theory]
    [InlineData(PlatformUtils.DeviceType.low, false)]
    [InlineData(PlatformUtils.DeviceType.medium, true)]
    public void A_weak_computer_does_without_spare_plants_and_beams_and_still_has_a_reef(PlatformUtils.DeviceType tier, bool hasAll)
    {
        // With OpensMenu off the test can load one scene by itself.
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        PlatformUtils.Instance.deviceType = tier;
        Scenes.LoadNow("Master_high", adds: true);
        foreach (var place in (string[])["Patch", "GodRay1"])
            Assert.Equal(hasAll, World.FindAll<RunTimeWorldSplitter>().Exists(part => part.Thing.Name == place && !part.low));
        Assert.True(World.FindAll<CrowdView>().Count > 100);
    }

    [Fact]
    public void Three_runs_from_the_first_screen_leave_nothing_behind()
    {
        Scenes.LoadNow("Splash");
        Play(() => IsIn(InFrontEnd));
        Assert.Equal(MenuManager.EMenuType.FirstRun, MenuManager.Instance.CurrentMenuType);
        var objects = new List<Dictionary<string, int>>();
        for (var run = 1; run <= 3; run++)
        {
            // The list has to begin with LoadingGame, so the start of a run must change the state
            // before Play first looks; otherwise InFrontEnd would head it.
            states.Clear();
            PlayRun();
            Assert.Equal([LoadingGame, InGame, ResultsScreen, UnloadingGame, InFrontEnd], states);
            Assert.Equal((MenuManager.EMenuType.Main, run), (MenuManager.Instance.CurrentMenuType, ZELKAnalytics.m_GameLoopCount));
            Assert.Single(World.FindAll<Deza>(withInactive: true));
            Assert.Empty(World.FindAll<App>(withInactive: true));
            objects.Add(Inventory());
        }
        // The first run may leave things that are made once and stay. Growth from the second to
        // the third run is what betrays a leak: a path found twice after one and three times after
        // the other is listed.
        var left = objects[2].Where(path => path.Value > objects[1].GetValueOrDefault(path.Key)).ToList();
        Assert.Empty(left);
        Assert.Equal(0, Log.ErrorCount);
    }

    /// <summary>The paths of all objects that there are, and how many share one.</summary>
    private static Dictionary<string, int> Inventory()
    {
        var paths = new List<string>();
        void Walk(Thing thing, string path)
        {
            // The path is extended in place, so the children get it with this object's name.
            // Objects of the same name under one parent share a path, which is why they are
            // counted.
            paths.Add(path += "/" + thing.Name);
            foreach (var child in thing.Children) Walk(child, path);
        }
        foreach (var root in World.Roots) Walk(root, "");
        return paths.CountBy(static path => path).ToDictionary();
    }

    [Fact]
    [LogsFault("on purpose")]
    public void The_menu_opens_although_managers_fail()
    {
        Scenes.LoadNow("MainMenu");
        // Put first, so that the start of the last manager proves that a failure does not stop
        // those after it. No frame has passed since the scene was loaded, so the list can still be
        // changed.
        Deza._FlowManager.Managers.Insert(0, ("broken", static () => throw new InvalidOperationException("on purpose")));
        var wasLastStarted = false;
        Deza._FlowManager.Managers.Add(("last", () => wasLastStarted = true));
        // A receiver of reports that fails must not end the way either.
        var sender = RecordingSender.Register();
        sender.FailsAt = "ReportDeviceInfo";
        // Much shorter than the usual minute, as a failing manager must not hold up the start
        // either.
        Play(() => IsIn(InFrontEnd), seconds: 3);
        Assert.True(wasLastStarted);
        Assert.Single(sender.Of("ReportDeviceInfo"));
        Assert.NotEqual(0, Log.ErrorCount);
    }

    [Fact]
    public void The_boot_counts_a_session_and_reports_its_steps_in_order()
    {
        Scenes.LoadNow("MainMenu");
        // Registered before the first frame, so that no step of the boot escapes it.
        var sender = RecordingSender.Register();
        Play(() => IsIn(InFrontEnd));
        var steps = sender.Of("ReportMiscInfo").FindAll(static info => info.Contains("FirstLoadingFunnel"));
        // The number of a step is the second piece when its report is cut at blanks and hyphens.
        // The comparison also fixes the order.
        Assert.Equal(["00", "10", "30", "40", "80", "99"], steps.ConvertAll(static step => step.Split(' ', '-')[1]));
        Assert.StartsWith("Krill, 0, 0, 0, Reef,", Assert.Single(sender.Of("ReportRetentionCounters")));
        Assert.Equal(1, ZELKAnalytics.m_SessionNum);
    }

    /// <summary>Without its results the run still leads back to a menu in which one can play.</summary>
    [Fact]
    [LogsFault("Results failed")]
    public void A_run_without_results_ends_in_the_menu()
    {
        Scenes.LoadNow("MainMenu");
        Play(() => IsIn(InFrontEnd));
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
        Play(() => IsIn(InGame));
        if (App.paused) ClosePopup();
        // Taken from the prefab, so the results popup that opens after the death lacks its script
        // and fails.
        PopupManager.Instance.GetPopupPrefab(PopupManager.EPopupType.ResultsScreen)!.Get<Popup_ResultsScreen>()!.RemoveNow();
        GameLogic.OnPlayerDeath();
        Play(() => IsIn(InFrontEnd) && Scenes.Current == "MainMenu");
    }

    /// <summary>The picture goes after five seconds, and not before the sign-in is over.</summary>
    [Theory, LogsFault("MSG: no network")]
    [InlineData(0, 5)]
    [InlineData(8, 8)]
    public void The_first_picture_waits_for_the_sign_in(int signInAt, int fadesAt)
    {
        Scenes.LoadNow("Splash");
        var picture = World.Find<SplashLoader>()!.m_imgBackground!;
        if (signInAt > 0)
        {
            // Whoever waits for a slow sign-in has not been told yet; without a network it is not tried again.
            Faults.Inject("network", "offline");
            Frames(120);
            SplashLoader.loginDoneOnce = false;
            // Brings the total to 240 frames, or eight seconds. The picture is still opaque there,
            // long after the five seconds it stays at least.
            Frames(signInAt * 30 - 120);
            Assert.Equal(1, picture.Colour.A);
            SplashLoader.onLoginDone();
        }
        else Frames(fadesAt * 30 - 1);
        Assert.Equal(1, picture.Colour.A);
        // Twenty frames into the fade about half is left, and thirty more are enough for the
        // picture to be removed.
        Frames(20);
        Assert.InRange(picture.Colour.A, 0.4f, 0.6f);
        Frames(30);
        Assert.False(picture.Alive());
    }

    [Theory, LogsFault("MSG: no network")]
    [InlineData(true)]
    [InlineData(false)]
    public void Play_may_be_pressed_through_the_fading_picture_by_who_stays(bool stays)
    {
        Scenes.LoadNow("Splash");
        Seconds(5.5f);
        // The fade began half a second ago, so the key is pressed while the picture still covers a
        // menu that is ready.
        Press(Key.Enter, 1);
        Assert.True(World.Find<SplashLoader>()!.m_imgBackground.Alive() && IsIn(InFrontEnd));
        // If the focus goes right after the press, the game has to be in the menu still, three
        // seconds later.
        Window.HasFocus = stays;
        Seconds(3);
        Assert.Equal(stays, !IsIn(InFrontEnd));
    }

    [Theory, LogsFault("test file", "PersistenceData")]
    [InlineData("test", true)]
    [InlineData("local.sav", false)]
    public void The_first_picture_gives_way_to_the_news_of_a_full_disk_or_a_damaged_save(string file, bool isDiskFull)
    {
        var obstacle = System.IO.Path.Combine(Profile, file);
        // A folder with the name of the test file makes writing that file fail, which serves as
        // the full disk.
        if (isDiskFull) System.IO.Directory.CreateDirectory(obstacle);
        else System.IO.File.WriteAllText(obstacle, "This is no save, and there is no copy");
        Scenes.LoadNow("Splash");
        Seconds(8);
        var message = PopupManager.Instance.GetCurrentPopup<Popup_Message>()!;
        // The message has to be what a click in the middle of the screen meets, so it must lie
        // above the first picture.
        Assert.Same(message, Interface.At(Interface.Size / 2)!.Thing.GetAbove<Popup_Message>());
        Assert.False(QZM.QZMKidsValidate.Instance.isValidated);
        if (!isDiskFull) return;

        // The folder goes before the popup is closed, because closing it lets the start try again,
        // and this time the file can be written.
        System.IO.Directory.Delete(obstacle);
        ClosePopup();
        Play(() => IsIn(InFrontEnd) && QZM.QZMKidsValidate.Instance.isValidated);
    }

    [Fact]
    public void A_second_press_on_play_starts_no_second_run()
    {
        Scenes.LoadNow("MainMenu");
        Play(() => IsIn(InFrontEnd));
        // Both calls come without a frame in between, as in a double press. The counter of runs
        // has to stand at 1 afterwards.
        for (var i = 0; i < 2; i++) Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
        Play(() => IsIn(InGame));
        Assert.Equal(1, ZELKAnalytics.m_GameLoopCount);
    }

    /// <summary>
    /// A stronger computer gets more worlds: none at low, Titanic at medium, the volcano island too
    /// at ultra. HyperSpace is expected in the row with ruroru. In a REZ run even ultra gets none
    /// of the extra worlds.
    /// </summary>
    [Theory]
    [InlineData(PlatformUtils.DeviceType.low, SharkType.reef, false, "Empty Scene,Master_low,Master_spawn_low,Hud")]
    [InlineData(PlatformUtils.DeviceType.medium, SharkType.reef, false, "Empty Scene,Master_medium,Master_spawn_medium,Hud,World Titanic")]
    [InlineData(PlatformUtils.DeviceType.ultra, SharkType.ruroru, false,
        "Empty Scene,Master_high,Master_spawn_high,Hud,World Titanic,World Volcano Island,HyperSpace")]
    [InlineData(PlatformUtils.DeviceType.ultra, SharkType.reef, true, "Empty Scene,Master_high,Master_spawn_high,Hud")]
    public void How_much_sea_is_loaded_depends_on_computer_shark_and_event(PlatformUtils.DeviceType tier, SharkType shark, bool isREZ, string steps)
    {
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        PlatformUtils.Instance.deviceType = tier;
        REZManager.Instance.mIsREZRun = isREZ;
        Deza._Instance._SharkStats.currentShark = shark;
        // Cuts the leading "Load " from each step and joins the rest, so that the order of loading
        // is compared as well.
        Assert.Equal(steps, string.Join(',', FlowManager.StepsOfLoading().ConvertAll(static step => step.Info["Load ".Length..])));
    }

    [Fact]
    public void The_loading_screen_changes_its_tips_and_shows_how_far_it_is()
    {
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        // Set before the screen is made, so that the label can show it from the start.
        Deza._Instance._GameStats.SetStat(GameStats.StatsType.highestScore, 1234567);
        var screen = Templates.Make<LoadingScreenManager>("UIPrefabs/Menus/Menu_loading_screen", under: Interface.Top)!;
        // Also asserts that a single tip is active, so a change that leaves two showing fails
        // here.
        Thing Shown() => Assert.Single(screen.m_tips, static tip => tip.IsActive);
        var first = Shown();
        Seconds(screen.m_tipCycleTime + 0.1f);
        Assert.NotEqual(first, Shown());
        Assert.Equal("1,234,567", screen.m_highScoreValue!.Text);
        screen.SetLoadingInfo("", 0.5f);
        // Progress alone does not make the screen ready; that takes OnLoadingComplete, which also
        // fills the bar.
        Assert.Equal((0.5f, false), (screen.m_loadingBar!.Value, screen.PlayerIsReady));
        screen.OnLoadingComplete();
        Assert.Equal((1, true), (screen.m_loadingBar.Value, screen.PlayerIsReady));
    }
}
