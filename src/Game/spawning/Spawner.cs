using DayState = NightDatEffect.Environment.DayState;

/// <summary>
/// A place in the sea that puts one kind of creature or thing around itself: when the camera comes near, and again some time
/// after the last one was eaten. What merely left the view it owes, and gives back when the camera returns.
/// </summary>
public partial class Spawner : Component
{
    public enum State
    {
        /// <summary>Has not woken yet.</summary>
        invalid,

        /// <summary>Its creatures are out.</summary>
        active,

        /// <summary>Nothing is out; it may begin once its time has come.</summary>
        waiting,

        /// <summary>Far from the camera: creatures that leave the view are taken away and owed.</summary>
        sleeping,

        /// <summary>Gives nothing more in this run.</summary>
        dead,
    }

    public delegate void OnSpawnedObjectedKilledDelegate(Spawner spawner);

    /// <summary>From this size on a rectangle is filed in every cell that it touches.</summary>
    private const float SeveralCellsSize = 30;

    // ---- what it gives

    [Stored] public string m_editorIcon = "default.png";
    [Stored, Optional("it is named below, or set by whoever places a copy of this spawner")] public Thing? m_spawnObject;

    /// <summary>Names the template when <see cref="m_spawnObject"/> is empty.</summary>
    [Stored] public string m_loadSpawnObject = "";

    /// <summary>When there are any, each creature is one of these.</summary>
    [Stored] public List<Thing> m_variants = [];

    [Stored] public int m_minSpawn = 1, m_maxSpawn = 1;
    [Stored] public float m_randomSpawnRadius = 4, m_scaleMin = 1, m_scaleMax = 1;
    [Stored] public bool m_spawnAtFixedHeight, m_inheritTransform, m_attachSpawnedObjectToParent;
    [Stored] public bool m_overrideVariant;
    [Stored] public int m_overrideVariantValue;

    // ---- when and for whom

    /// <summary>Seconds until the next ones come; a negative time means never.</summary>
    [Stored] public float m_baseRespawnTime = 60;

    [Stored] public SharkType m_minSharkType = SharkType.reef, m_exclusiveSharkType = SharkType.none;
    [Stored] public SharkType[] m_dontSpawnWithShark = [];
    [Stored] public int m_minCredits;

    /// <summary>How likely it exists in a run.</summary>
    [Stored] public float m_randomSpawnPercent = 100;

    [Stored] public PlatformUtils.DeviceType m_minDeviceQuality;

    /// <summary>Once its creatures are gone it stays empty, in later runs too.</summary>
    [Stored] public bool m_permanentDelete;

    [Stored] public bool m_spawnOnlyInGoldrush, m_neverDespawn;
    [Stored] public float m_minLiveEventSessionActiveTime, m_maxLiveEventSessionActiveTime = float.MaxValue;
    [Stored] public DayState m_dayPhase = DayState.AnyTime;

    /// <summary>Share of its zone that must be clean before it gives anything in a clean-up run.</summary>
    [Stored] public float m_rezCleanPercentage;

    // ---- where

    [Stored] public AreaTransitionManager.Area m_area = AreaTransitionManager.Area.MainMap;

    /// <summary>For large ones, or they would appear with their nose in the view.</summary>
    [Stored] public float m_extraBoundsSizeX, m_extraBoundsSizeY;

    /// <summary>An object of the scene that is shown while its creatures are out.</summary>
    [Stored] public string m_worldObjectRelatedName = "";

    // ---- what it changes about its creatures; 0 or less, and -1 for the rewards, leave them as they are

    [Stored] public float m_overrideAttackDamage, m_overrideSeeAttackerDistance, m_overrideWanderRangeX;
    [Stored] public int m_overridePointsForKilling = -1, m_overrideCoinsForKilling = -1, m_overrideGemsForKilling = -1;

    /// <summary>When the whole crew is dead, the boat does not come back either.</summary>
    [Stored] public bool m_destroyWhenAttachedChildrenDead;

    // ---- the run

    /// <summary>Called when one of its creatures has died.</summary>
    public OnSpawnedObjectedKilledDelegate? OnSpawnedObjectedKilledEvent;

    protected Thing m_transform = null!;
    protected State m_state;
    protected readonly FastBounds2D m_bounds = new();
    protected int m_numSpawned, m_numActive, m_numSleeping;
    protected int m_variant = -1;
    private int m_checkID = -1;
    private bool m_keepAlive, m_waitUntilOffScreen;
    private int m_numChildren, m_numChildrenAlive;
    private float m_waitTime;

    /// <summary>From 0 to 100: a place whose chance is lower does not exist in this run.</summary>
    private float? m_lot;

    private bool m_insertIntoMultipleGridCells, m_isUnique;
    private TypeAttributes.TypeID m_spawnType;
    private TypeAttributes? m_attrib;
    private SpawnerOnBreakableWall? m_spawnerOnBreakableWall;
    private AIGenericFishData? m_fishData;
    private Thing? m_worldObjectRelated;
    private CollectableItemToSpawn? m_collectable;
    protected REZManager.REZAreaData? m_rezAreaData;

    public Thing Transform => m_transform;
    public State state { get => m_state; set => m_state = value; }

    /// <summary>It wakes when this comes into view. Larger than the place where its creatures appear.</summary>
    public FastBounds2D bounds => m_bounds;

    /// <summary>How many were out after the last batch, are out now, and are owed.</summary>
    public int numSpawned => m_numSpawned;
    public int numActive => m_numActive;
    public int numSleeping => m_numSleeping;

    /// <summary>Which of several looks its creatures have in this run.</summary>
    public int variant => m_variant;

    /// <summary>Its last batch was what it owed from its sleep, not a new one.</summary>
    public bool IsGivingBack { get; private set; }

    public int checkID { get => m_checkID; set => m_checkID = value; }
    public bool allChildrenDead => m_numChildren >= 1 && m_numChildrenAlive < 1;
    public bool insertIntoMultipleGridCells => m_insertIntoMultipleGridCells;
    public TypeAttributes.TypeID spawnType => m_spawnType;
    [NeverGone] public TypeAttributes? TypeAttributes => m_attrib.OrNone();

    /// <summary>It was refused near the camera, so it must have been out of view once before it may begin.</summary>
    public bool WaitUntilOffScreen { get => m_waitUntilOffScreen; set => m_waitUntilOffScreen = value; }
}
