/// <summary>
/// Shows the first picture while the menu is made ready behind it, and fades it out when there is something to see.
/// </summary>
public sealed partial class SplashLoader : Component
{
    private const float showTime = 5, MostFadeInFrame = 0.025f, SecondsBetweenChecks = 0.1f;
    private const int FramesBetweenSteps = 5, MostFramesForAnswers = 30;

    public static bool loginDoneOnce, isNeedUpdateVersion;

    private static bool isLoginSeenTo;

    [Stored] public string nextScene = "MainMenu";
    [Stored] public Graphic? m_imgBackground;
    [Stored] public Thing? m_splashCanvas;
    [Stored, Optional("the engine hands out pointer events by itself")] public Thing? m_eventsSystemGO;

    /// <summary>What stands on the picture fades with it.</summary>
    [Stored] public Group? m_title;

    private float alphaFade = 1;
    private bool fadeOut;
    private Thing? kidsPolicy;

    /// <summary>The picture still lies over everything.</summary>
    public static bool IsSeen => World.Find<SplashLoader>()?.m_splashCanvas.Alive() == true;

    /// <summary>The edition's sign-in is over.</summary>
    public static void onLoginDone() => loginDoneOnce = true;

    /// <summary>The save needs a newer version of the game, and the player has to be told.</summary>
    public static void onUpdatePopupShow() => isNeedUpdateVersion = true;

    protected override void Wake() => (kidsPolicy, isLoginSeenTo) = (StartEdition(), true);

    /// <summary>What the edition does before all else, also in a start without a splash. Gives back the gate for minors.</summary>
    public static Thing StartEdition()
    {
        Kelvane.Vantor.MonetisationCore.Util.NorvDispatcher.Initialize();
        QZM.QZMGame.Instance.gameLaunch();
        if (Templates.Make("QZMSplashLoader") is { } edition) edition.Keep();
        return QZM.QZMKidsValidate.initGameObjects();
    }

    /// <summary>
    /// For a start without a splash, once the save is loaded: the login that the splash would begin. It waits for an outside that
    /// answers by itself, but not for the player.
    /// </summary>
    public static IEnumerator LogInWithoutSplash()
    {
        if (isLoginSeenTo) yield break;
        isLoginSeenTo = true;
        for (var i = 0; i < MostFramesForAnswers && !QZM.ServerTimeManager.Instance.isReady; i++) yield return null;
        QZM.QZMKidsValidate.Instance.StartFlow(true);
        for (var i = 0; i < MostFramesForAnswers && QZM.BFOAPI.isSpinnerRunning; i++) yield return null;
    }

    protected override void FirstFrame()
    {
        ZELKAnalytics.ReportLoadingTimeStart(ZELKAnalytics.ELoadingTimesAction.SessionStart);
        StartRoutine(loadNextScene());
    }

    private IEnumerator loadNextScene()
    {
        yield return loadNextSceneZELK();
        while (LacksSave && !isNeedUpdateVersion) yield return null;
        if (kidsPolicy.Alive()) kidsPolicy.Get<QZM.QZMKidsValidate>()?.StartFlow(true);
        yield return PassOnPress();
    }

    private IEnumerator loadNextSceneZELK()
    {
        for (var i = 0; i < FramesBetweenSteps; i++) yield return null;
        FlowManager.Guard("AgeGateManager", AgeGateManager.Instance.InitializeAndStart);
        FlowManager.Guard("RemoteConfigManager", RemoteConfigManager.Instance.Initialize);
        for (var i = 0; i < FramesBetweenSteps; i++) yield return null;
        yield return Scenes.Add(nextScene);
        fadeOut = true;
        while (alphaFade > 0) yield return Wait.Seconds(SecondsBetweenChecks);
        if (m_splashCanvas.Alive()) m_splashCanvas.Remove();
        if (m_eventsSystemGO.Alive()) m_eventsSystemGO.Remove();
        ZELKAnalytics.ReportLoadingTimeNow(ZELKAnalytics.ELoadingTimesAction.SessionStart);
    }

    protected override void Frame() => UpdateZELK(Clock.RealNow > showTime && (loginDoneOnce || isNeedUpdateVersion || IsHeldUp));

    /// <summary>A window behind the picture tells of a full disk or a damaged save, and no sign-in comes before it is answered.</summary>
    private static bool IsHeldUp => LacksSave && PopupManager.Instance.IsPopupShowing();

    private static bool LacksSave => Deza._Instance.Alive() && !Deza._PersistenceManager.mLocalSaveLoadedAndPopulated;

    private void UpdateZELK(bool allowed)
    {
        if (alphaFade < 0 || !fadeOut || !allowed) return;
        alphaFade -= Math.Min(Clock.Delta, MostFadeInFrame);
        if (m_imgBackground.Alive()) m_imgBackground.Colour = m_imgBackground.Colour with { A = Math.Max(0, alphaFade) };
        if (m_title.Alive()) m_title.Opacity = Math.Max(0, alphaFade);
    }
}
