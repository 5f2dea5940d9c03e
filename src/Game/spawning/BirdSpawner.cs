using Area = AreaTransitionManager.Area;

/// <summary>Lets birds come and go beside the view: in short bursts, and all the time for a shark that can fly.</summary>
public sealed class BirdSpawner : Component
{
    private const float m_safeSpawnRadius = 2;

    /// <summary>A flying bird needs a free way from so far before the view to so far behind it.</summary>
    private const float FlightMargin = 20;

    private const float AboveAllLand = 100;

    [Stored] public Thing? m_pelicanPrefab, m_rareBirdPrefab;
    [Stored] public int m_maxBirds = 14, m_maxBirdsWithJetPack = 17;

    /// <summary>Seconds of a burst, and of the pause between two.</summary>
    [Stored] public float m_activeTimeMin = 3, m_activeTimeMax = 4, m_inactiveTimeMin = 16, m_inactiveTimeMax = 20;

    [Stored] public float m_flyingBirdRandomChance = 0.1f, m_flyingBirdYMin = 5, m_flyingBirdYMax = 7;
    [Stored] public float m_flyingBirdRandomChanceWithJetPack = 0.5f, m_flyingBirdJetPackYMin = 1.5f, m_flyingBirdJetPackYMax = 18;

    /// <summary>With a jet pack: the top share of the heights, and how often a bird keeps to it.</summary>
    [Stored] public float m_flyingBirdHighAreaFraction = 0.33f, m_flyingBirdHighAreaRandomChance = 0.5f;

    [Stored] public float m_rareBirdYMin = 7, m_rareBirdYMax = 9, m_rareBirdRandomChance = 0.02f, m_rareBirdScale = 1;

    private int m_numActive;
    private float m_spawnTimer;
    private bool m_spawningActive;

    /// <summary>Somewhere out of view, on the side that the shark swims to.</summary>
    public static Vector2 GetSpawnToSideOfCamera()
    {
        var (halfWidth, halfHeight, aside) = (20f, 30f, 60f);
        if (GameLogic.gameCamera?.ScreenWorldBounds is { } view)
        {
            halfWidth = 0.2f * view.w;
            halfHeight = 0.6f * view.h;
            aside = view.w + 10;
        }
        if (GameLogic.player is { velocity.X: < 0 }) aside = -aside;
        var x = Util.RandRange(-halfWidth, halfWidth) + aside;
        return GameCamera.position.XY() + new Vector2(x, Util.RandRange(-halfHeight, halfHeight));
    }

    public void OnBirdKilled(SpawnedBird bird) => m_numActive--;

    protected override void FirstFrame()
    {
        m_spawningActive = false;
        m_numActive = 0;
        m_spawnTimer = m_inactiveTimeMax;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        var jet = GameLogic.player is { hasJetPack: true };
        UpdateBursts();
        m_spawningActive |= jet;
        if (!m_spawningActive || m_numActive >= (jet ? m_maxBirdsWithJetPack : m_maxBirds) || !IsSkyInView()) return;
        var x = GetSpawnToSideOfCamera().X;
        var (flying, y) = DrawHeight(jet);
        if (Util.Rand01() > m_rareBirdRandomChance) TryToMake(m_pelicanPrefab, new Vector3(x, y, 0), flying, 1);
        else
        {
            y = MathF.Max(y, Util.RandRange(m_rareBirdYMin, m_rareBirdYMax));
            TryToMake(m_rareBirdPrefab, new Vector3(x, y, 0), true, m_rareBirdScale);
        }
    }

    private void UpdateBursts()
    {
        m_spawnTimer -= Clock.Delta;
        if (m_spawnTimer > 0) return;
        m_spawningActive = !m_spawningActive;
        m_spawnTimer = m_spawningActive
            ? Util.RandRange(m_activeTimeMin, m_activeTimeMax) : Util.RandRange(m_inactiveTimeMin, m_inactiveTimeMax);
    }

    private static bool IsSkyInView()
    {
        if (Surroundings.Area is Area.CrabCave or Area.Hyperspace || GameLogic.gameCamera is not { } camera) return false;
        var surface = new Vector3(GameCamera.positionX, 0, 0);
        return camera.IsVisible(new Bounds(surface, surface));
    }

    private (bool Flying, float Y) DrawHeight(bool jet)
    {
        var (chance, low, high) = jet
            ? (m_flyingBirdRandomChanceWithJetPack, m_flyingBirdJetPackYMin, m_flyingBirdJetPackYMax)
            : (m_flyingBirdRandomChance, m_flyingBirdYMin, m_flyingBirdYMax);
        if (jet && Util.Rand01() < m_flyingBirdHighAreaRandomChance) low = high + (low - high) * m_flyingBirdHighAreaFraction;
        return Util.Rand01() <= chance ? (true, Util.RandRange(low, high)) : (false, 0);
    }

    private void TryToMake(Thing? template, Vector3 at, bool flying, float scale)
    {
        if (!template.Alive() || !HasRoom(at) || flying && IsFlightBlocked(at)) return;
        var made = SpawnerManager.Spawn(template, null, at, Quaternion.Identity, scale, -1);
        made.Add<SpawnedBird>().Killed += OnBirdKilled;
        m_numActive++;
        if (made.Get<AIPelican>() is not { } pelican) return;
        if (flying) pelican.InitFlying(); else pelican.InitIdle();
    }

    /// <summary>Birds keep apart. Land is only an outline, so the inside of an island is told by the land above it.</summary>
    private static bool HasRoom(Vector3 at) => !Physics.Touches(at, m_safeSpawnRadius, GameLogic.layerBitsSolid | GameLogic.layerBitFish)
        && !Physics.Segment(at.WithY(AboveAllLand), at, GameLogic.layerBitDefault, triggers: false);

    private static bool IsFlightBlocked(Vector3 at) => Physics.Segment(
        at.WithX(MathF.Min(at.X, GameCamera.positionX) - FlightMargin),
        at.WithX(MathF.Max(at.X, GameCamera.positionX) + FlightMargin), GameLogic.layerBitsSolid);
}
