/*
 * Sets up a run when its scene wakes and gives the rest of the game static access to the managers.
 * Wake first thins out the world for the device, then copies the global managers from Deza, then
 * makes those that belong to the scene. The pause is built from a stack of owners: the first one
 * on it stops the game, and the last one off it lets it go on. Frame drops owners that have died,
 * so that a vanished window cannot hold the game still.
 */
using TheLog = ZELK.ZELKLogger;

/// <summary>
/// The root of the gameplay scenes: makes the managers of the run, hands out all managers, and pauses the game as long as
/// anybody wants it paused.
/// </summary>
[WakesFirst, FrameOrder(-100)]
public sealed partial class App : Component
{
    private static App? ms_instance;
    private static GameLogic ms_gameLogic = null!;
    private static SpawnerManager ms_spawnerManager = null!;
    private static KillManager ms_killManager = null!;
    private static ParticleManager ms_particleManager = null!;
    private static GameInput ms_gameInput = null!;
    private static SharkStats ms_sharkStats = null!;
    private static ShaderManager ms_shaderManager = null!;
    private static MissionAchievementsManager ms_missionAchievementsManager = null!;
    private static GameStats ms_GameStats = null!;
    private static InventoryManager ms_InventoryManager = null!;
    private static SoundPlayer? ms_soundPlayer;

    /// <summary>
    /// One flag behind both paused and pausedForResults. They differ only in whether the time scale
    /// is touched as well.
    /// </summary>
    private static bool m_bPaused;
    /// <summary>
    /// Being static, it outlives the scene, which is why Wake clears out dead owners.
    /// </summary>
    private static List<object> m_pauseStack = [];

    /// <summary>The clip rate of the introduction asks for it.</summary>
    public static float FPS;

    [Stored] public Thing m_gameLogicPrefab = Deza.TemplateOf<GameLogic>();
    [Stored] public Thing m_spawnerManagerPrefab = Deza.TemplateOf<SpawnerManager>();
    [Stored] public Thing m_killManagerPrefab = Deza.TemplateOf<KillManager>();
    [Stored] public Thing m_particleManagerPrefab = Deza.TemplateOf<ParticleManager>();

    public static App instance => ms_instance!;
    public static GameLogic gameLogic => ms_gameLogic;
    public static SpawnerManager spawnerManager => ms_spawnerManager;
    public static KillManager killManager => ms_killManager;
    public static ParticleManager particleManager => ms_particleManager;
    public static GameInput gameInput => ms_gameInput;
    public static SharkStats sharkStats => ms_sharkStats;
    public static ShaderManager shaderManager => ms_shaderManager;
    public static MissionAchievementsManager missionAchievementsManager => ms_missionAchievementsManager;
    public static GameStats gameStats => ms_GameStats;
    public static InventoryManager inventoryManager => ms_InventoryManager;
    /// <summary>
    /// Takes the global player when there is one. Otherwise, or once that one has gone, it searches
    /// the world and keeps what it finds.
    /// </summary>
    public static SoundPlayer soundPlayer => ms_soundPlayer.OrNone() ?? (ms_soundPlayer = World.Find<SoundPlayer>()!);

    /// <summary>
    /// Without a living Deza the answer is false, in line with FitWorldToComputer, which then
    /// assumes ultra.
    /// </summary>
    public static bool LowOrMediumDevice =>
        Deza._Instance.Alive() && PlatformUtils.Instance.deviceType is PlatformUtils.DeviceType.low or PlatformUtils.DeviceType.medium;

    protected override void Wake()
    {
        // A second App removes itself before it touches any static, so the managers of the first
        // stay in use.
        if (ms_instance.Alive()) { Thing.RemoveNow(); return; }
        ms_instance = this;
        // Whoever paused the last run is gone with it, and has no say in this one.
        m_pauseStack.RemoveAll(IsGone);
        FitWorldToComputer();
        // Comes before the managers of the run are made, so that whatever runs during their making
        // already finds the global ones.
        TakeGlobalManagers();
        ms_spawnerManager = Deza.MakeForScene<SpawnerManager>(m_spawnerManagerPrefab);
        ms_gameLogic = Deza.MakeForScene<GameLogic>(m_gameLogicPrefab);
        ms_killManager = Deza.MakeForScene<KillManager>(m_killManagerPrefab);
        ms_particleManager = Deza.MakeForScene<ParticleManager>(m_particleManagerPrefab);
        // Loaded on top of the current scene, which stays.
        Scenes.LoadNow("Effects", adds: true);
    }

    /// <summary>
    /// Keeps the parts of the world whose flag for this tier is set and removes the others at once.
    /// A tier that is not low, medium or high goes by the ultra flag.
    /// </summary>
    private static void FitWorldToComputer()
    {
        var tier = Deza._Instance.Alive() ? PlatformUtils.Instance.deviceType : PlatformUtils.DeviceType.ultra;
        foreach (var part in World.FindAll<RunTimeWorldSplitter>())
        {
            var stays = tier switch
            {
                PlatformUtils.DeviceType.low => part.low,
                PlatformUtils.DeviceType.medium => part.medium,
                PlatformUtils.DeviceType.high => part.high,
                _ => part.ultra,
            };
            // The list was gathered before the loop, so a part may already be gone when its turn
            // comes.
            if (!stays && part.Alive()) part.Thing.RemoveNow();
        }
    }

    private static void TakeGlobalManagers()
    {
        // Without Deza the fields keep what they held before.
        if (!Deza._Instance.Alive()) return;
        var root = Deza._Instance;
        ms_gameInput = root._GameInput;
        ms_sharkStats = root._SharkStats;
        ms_shaderManager = root._ShaderManager;
        ms_missionAchievementsManager = root._MissionAchievementsManager;
        ms_GameStats = root._GameStats;
        ms_InventoryManager = root._InventoryManager;
        ms_soundPlayer = root._SoundPlayer;
    }

    public void StartGame() { }
    public void ShutdownGame() { }

    // ---- the pause

    /// <summary>Stops the time of the game.</summary>
    public static bool paused
    {
        get => m_bPaused;
        set
        {
            // The flag is set through the other property, so that a mega breach is stopped here
            // too, before the time scale changes.
            pausedForResults = value;
            // Letting go during slow motion returns to its pace and not to 1, so a pause does not
            // cut the slow motion short.
            Clock.Scale = value ? 0 : ms_gameLogic.Alive() && ms_gameLogic.m_isInSlowMotion ? GameLogic.PaceOfSlowMotion : 1;
        }
    }

    /// <summary>The same pause, but time goes on: the sea moves behind the results.</summary>
    public static bool pausedForResults
    {
        get => m_bPaused;
        set
        {
            if (value && ms_gameLogic.Alive()) GameLogic.StopMegaBreach();
            m_bPaused = value;
        }
    }

    /// <summary>
    /// A view of the live list and not a copy, so it changes as owners come and go.
    /// </summary>
    public static IReadOnlyList<object> PauseStack => m_pauseStack;

    /// <summary>The game stands still until every owner has been taken off again, or is gone.</summary>
    public static void AddToPauseStack(object? owner)
    {
        if (owner is null || IsGone(owner))
        {
            TheLog.LogError("Attempting to add a null object to the pause stack!");
            return;
        }
        // An owner counts once however often it is added, so a single removal is enough to take it
        // off.
        if (m_pauseStack.Contains(owner)) return;
        m_pauseStack.Add(owner);
        // Only the first owner stops the game. If A and then B are added, the count goes from 1 to
        // 2 and B changes nothing; the game goes on only when both are off.
        if (m_pauseStack.Count == 1) paused = true;
    }

    public static void RemoveFromPauseStack(object? owner)
    {
        // An owner that is not on the stack changes nothing, so removing twice does no harm to a
        // pause set directly.
        if (owner is null || !m_pauseStack.Remove(owner)) return;
        if (m_pauseStack.Count > 0) return;
        paused = false;
        // A window may outlive the run that it has paused: then only time goes on, and the shark stays where it is.
        if (Deza._FlowManager is { State: FlowManager.EState.ResultsScreen }) pausedForResults = true;
    }

    protected override void Frame()
    {
        // Goes backwards because each removal shifts the later entries down. It uses
        // RemoveFromPauseStack so that the loss of the last owner also ends the pause.
        for (var i = m_pauseStack.Count - 1; i >= 0; i--) if (IsGone(m_pauseStack[i])) RemoveFromPauseStack(m_pauseStack[i]);
    }

    /// <summary>
    /// Only a Living can be found gone. Any other owner stays on the stack until it is removed
    /// explicitly.
    /// </summary>
    private static bool IsGone(object owner) => owner is Living living && !living.Alive();
}
