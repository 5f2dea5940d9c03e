/// <summary>
/// The root of the game: makes the global managers, hands them out for the life of the process, and starts the way to the
/// menu. It comes with the menu's scene; a second one takes itself away.
/// </summary>
[WakesFirst, FrameOrder(-100)]
public sealed partial class Deza : Component
{
    public static Deza _Instance { get; private set; } = null!;
    public static FlowManager _FlowManager { get; private set; } = null!;
    public static PersistenceManager _PersistenceManager { get; private set; } = null!;

    // What the managers are made from, unless a scene wants others.
    [Stored] public Thing m_gameInputPrefab = TemplateOf<GameInput>(), m_sharkStatsPrefab = TemplateOf<SharkStats>();
    [Stored] public Thing m_shaderManagerPrefab = TemplateOf<ShaderManager>(), m_SoundPlayerPrefab = TemplateOf<SoundPlayer>();
    [Stored] public Thing m_missionAchievementsManagerPrefab = TemplateOf<MissionAchievementsManager>();
    [Stored] public Thing m_gemsToCoinsPrefab = TemplateOf<GemsToCoinsManager>();

    /// <summary>The tables that managers read.</summary>
    [Stored] public Settings_DailyReward[] m_settingsDailyReward = Settings_DailyReward.Load();
    [Stored] public Settings_Collectables m_settingsCollectables = Settings_Collectables.Load();
    [Stored] public Settings_ShopItems m_settingsShopItems = Settings_ShopItems.Load();
    [Stored] public Settings_IAP m_settingsIAP = Settings_IAP.Load();
    [Stored] public Settings_Museum m_settingsMuseum = Settings_Museum.Load();
    [Stored] public Settings_SuperSharks m_settingsSuperSharks = Settings_SuperSharks.Load();

    public GameStats _GameStats = null!;
    public GameInput _GameInput = null!;
    public SharkStats _SharkStats = null!;
    public ShaderManager _ShaderManager = null!;
    public MissionAchievementsManager _MissionAchievementsManager = null!;
    public ShopManager _ShopManager = null!;
    public MuseumManager _MuseumManager = null!;
    public InventoryManager _InventoryManager = null!;
    public SoundPlayer _SoundPlayer = null!;
    public CollectablesManager _CollectablesManager = null!;
    public GemsToCoinsManager _GemsToCoinsManager = null!;

    /// <summary>Shows and tests that want the managers alone turn this off.</summary>
    [Stored] public bool OpensMenu = true;

    private bool mInitCompleted;

    /// <summary>The root stands, and the way to the menu has begun.</summary>
    public static bool InitialisationCompleted => _Instance.Alive() && _Instance.mInitCompleted;

    protected override void Wake()
    {
        if (_Instance.Alive()) { Thing.RemoveNow(); return; }
        _Instance = this;
        Thing.Keep();
        // Shows, labs and tests begin without a splash.
        if (!QZMApp.Instance.Alive()) SplashLoader.StartEdition();
        Initializate_Awake();
        Window.MayClose = static () => _PersistenceManager.MayClose();
    }

    private void Initializate_Awake()
    {
        Initializate_AwakeZELK();
        FlowManager.Guard("QZMManager", QZM.QZMManager.Instance.init);
        FlowManager.Guard("QZMPVPManager", QZM.QZMPVPManager.Instance.Init);
    }

    /// <summary>In this order: later ones look at earlier ones.</summary>
    private void Initializate_AwakeZELK()
    {
        _FlowManager = new FlowManager { State = FlowManager.EState.LoadingFrontEnd };
        _CollectablesManager = new CollectablesManager(m_settingsCollectables);
        FlowManager.Guard("DailyRewardManager", DailyRewardManager.Instance.Init);
        _ShaderManager = Make<ShaderManager>(m_shaderManagerPrefab);
        _SoundPlayer = Make<SoundPlayer>(m_SoundPlayerPrefab);
        // The save knows whether the player wants sound; until then it is quiet.
        _SoundPlayer.IsSoundMuted = true;
        _GameInput = Make<GameInput>(m_gameInputPrefab);
        _SharkStats = Make<SharkStats>(m_sharkStatsPrefab);
        _MissionAchievementsManager = Make<MissionAchievementsManager>(m_missionAchievementsManagerPrefab);
        _ShopManager = new ShopManager();
        _InventoryManager = new InventoryManager();
        FlowManager.Guard("InventoryManager", _InventoryManager.Init);
        _MuseumManager = new MuseumManager();
        _GameStats = new GameStats();
        _GemsToCoinsManager = Make<GemsToCoinsManager>(m_gemsToCoinsPrefab);
        _PersistenceManager = new PersistenceManager();
    }

    private static T Make<T>(Thing template) where T : Component
    {
        var manager = MakeForScene<T>(template);
        manager.Thing.Keep();
        return manager;
    }

    /// <summary>A manager that leaves with the scene.</summary>
    internal static T MakeForScene<T>(Thing template) where T : Component =>
        Templates.Make(template, Vector3.Zero, Quaternion.Identity).Get<T>()!;

    internal static Thing TemplateOf<T>() where T : Component => Templates.Get("Prefabs/Managers/" + typeof(T).Name)!;

    protected override void FirstFrame()
    {
        if (OpensMenu) StartRoutine(Begin());
        mInitCompleted = true;
    }

    private static IEnumerator Begin()
    {
        yield return null;
        yield return _FlowManager.LaunchFrontEnd_fromFirstLoading();
    }

    protected override void Frame()
    {
        WatchInactivity();
        _FlowManager?.LogicUpdate();
        if (mBackButtonCount > 0) mBackButtonCount--;
        if (mButtonClickCount > 0) mButtonClickCount--;
    }

    // ---- small services

    /// <summary>Has the progress saved when this frame's work is done.</summary>
    public static void SaveGame(bool uploadToCloudNOW = false) => _PersistenceManager.Save(uploadToCloudNOW);

    /// <summary>
    /// Calls back once after seconds of game time, or of real time. The scene may have changed by then: test what you touch.
    /// </summary>
    public static void Wait(float seconds, Action callback, bool ignoreTimescale = false) =>
        _Instance.StartRoutine(WaitAndCall(seconds, callback, ignoreTimescale));

    private static IEnumerator WaitAndCall(float seconds, Action callback, bool ignoreTimescale)
    {
        yield return ignoreTimescale ? SharkTide.Engine.Wait.RealSeconds(seconds) : SharkTide.Engine.Wait.Seconds(seconds);
        callback();
    }

    /// <summary>Ends the game. Whoever changed something has saved it.</summary>
    public static void quitGame()
    {
        GUIRoot.Instance.SetSpinner(true);
        Window.WantsToClose = true;
    }

    /// <summary>There is no store to send the player to.</summary>
    public static void OpenStoreToInstallBFO() => quitGame();
}
