/// <summary>
/// Every object of a run enters the world through <see cref="Spawn"/> and leaves it through <see cref="KillObject"/>. The manager
/// knows all places where creatures come from and wakes those near the camera.
/// </summary>
public sealed partial class SpawnerManager : Component
{
    private const float m_iCellSizeX = 1 / 15f, m_iCellSizeY = 1 / 15f;

    /// <summary>From this depth on a place belongs to the far background.</summary>
    private const float BackgroundGridZThreshold = 20;

    private const char DELIMITER = '|';

    /// <summary>By how much the time until the next ones varies.</summary>
    [Stored] public float m_respawnTimeRandomScaleMin = 0.8f, m_respawnTimeRandomScaleMax = 1.2f;

    [Stored] public bool m_debugInstantRespawn = true;
    [Stored] public bool m_debugIgnoreMinSharkLimit, m_debugIgnoreMinCreditsLimit, m_debugIgnoreRandomSpawnPercent;

    private readonly List<Spawner> m_allSpawners = [], m_lateRandomCheckSpawners = [];
    private readonly List<SpawnerOnBreakableWall> m_spawnersOnBreakableWalls = [];
    private readonly Dictionary<SharkType, List<MissionShellSpawner>> m_missionShells = [];
    private readonly List<Thing> m_missionShellsSpawned = [];

    /// <summary>Holds the rectangles of all places, and the middle of the world.</summary>
    private Bounds m_worldBounds;

    private int m_gridSizeX, m_gridSizeY, m_checkFrameID;
    private Spawner[]?[,] m_grid = new Spawner[]?[0, 0], m_backgroundGrid = new Spawner[]?[0, 0];
    private BirdSpawner? m_birdSpawner;

    public List<Spawner> allSpawners => m_allSpawners;
    public List<Spawner> lateRandomCheckSpawners => m_lateRandomCheckSpawners;
    [NeverGone] public static BirdSpawner? birdSpawner => App.spawnerManager.m_birdSpawner.OrNone();

    protected override void Wake()
    {
        m_birdSpawner = Get<BirdSpawner>();
        AIParaglider.m_parasInScene = 0;
        SpawnPlayer();
    }

    protected override void FirstFrame() => CreateSpawnerGrid();

    protected override void Frame()
    {
        if (App.paused || GameLogic.gameCamera is not { hasInitialized: true }) return;
        UpdateSpawnerActivating(false);
        UpdateSpawnerActivating(true);
    }

    // ---- the places

    public void AddSpawner(Spawner s)
    {
        m_worldBounds = m_worldBounds.With(s.bounds.ToBounds());
        m_allSpawners.Add(s);
        if (s.Get<MissionShellData>() is { } shell) FileMissionShell(s, shell);
        if (s.Get<SpawnerOnBreakableWall>() is { } link) m_spawnersOnBreakableWalls.Add(link);
    }

    public void RemoveSpawner(Spawner s)
    {
        m_allSpawners.Remove(s);
        if (s.Get<MissionShellData>() is { } shell) m_missionShells.Remove(shell.sharkType);
        if (s.Get<SpawnerOnBreakableWall>() is { } link) m_spawnersOnBreakableWalls.Remove(link);
    }

    public void AddLateRandomCheckSpawner(Spawner s) => m_lateRandomCheckSpawners.Add(s);

    /// <summary>The shark has put on what it wears, so all chances are known.</summary>
    public void PerformLateRandomChecks()
    {
        foreach (var place in m_lateRandomCheckSpawners) place.PerformLateRandomCheck();
        m_lateRandomCheckSpawners.Clear();
    }

    // ---- breakable walls

    public void OnBreakWall(string wallName) { foreach (var link in m_spawnersOnBreakableWalls) link.OnBreakWall(wallName); }

    public void OnBrokenWallRespawn(string wallName) { foreach (var link in m_spawnersOnBreakableWalls) link.OnBrokenWallRespawn(wallName); }
}
