/// <summary>
/// The catalogue of the playable sharks, the player's progress with each, the purse, and what follows from all that
/// for the next run. One lives for the whole process; <see cref="Deza"/> holds it.
/// </summary>
public partial class SharkStats : Component
{
    public const int numPlayerSharkTypes = (int)SharkType.abysvaderEdulved + 1;
    public const int premiumCurrencyToNormalCurrencyRatio = 100;
    public const int defaultNumPowerUpLevels = 8, defaultNumLevelUps = 10, MAX_ATTRIB_LEVELS = 5;
    public const float secondarySharkSizeInherit = 0.08f, secondarySharkVerticalOffset = 0.2f, growthMax = 1;

    private static readonly SharkType[] m_basicTypes =
    [
        SharkType.reef, SharkType.mako, SharkType.hammerhead, SharkType.tiger, SharkType.greatWhite, SharkType.megalodon,
        SharkType.alien, SharkType.mosasaur, SharkType.xeno, SharkType.moby, SharkType.dino, SharkType.ruroru,
        SharkType.vizizader, SharkType.vudivuzed, SharkType.kraken, SharkType.zadirevo,
    ];

    private static readonly SharkType[] m_noveltyTypes =
    [
        SharkType.horror, SharkType.ice, SharkType.robo, SharkType.pyro, SharkType.box, SharkType.narwhal,
        SharkType.ghost, SharkType.sharkeleon, SharkType.wereshark,
    ];

    public static readonly Dictionary<SharkType, SharkType> m_evolvedToBase = new()
    {
        [SharkType.hammerheadEvolved] = SharkType.hammerhead,
        [SharkType.mosasaurEvolved] = SharkType.mosasaur,
        [SharkType.vizizaderEvolved] = SharkType.vizizader,
        [SharkType.tigerEvolved] = SharkType.tiger,
        [SharkType.xenoEvolved] = SharkType.xeno,
        [SharkType.abysvaderEdulved] = SharkType.vudivuzed,
    };

    private static SharkType[]? mSpecialSharkOrder;

    public static int numBasicSharkTypes => m_basicTypes.Length;
    public static int numNoveltySharkTypes => m_noveltyTypes.Length;
    public static int numBasicSharksEvolvedTypes => m_evolvedToBase.Count;

    // ---- what the template says

    /// <summary>The records, in any order.</summary>
    [Stored] public List<Stats> m_catalogue = [];

    /// <summary>Basic sharks and their evolved forms as they are presented, and unlocked one after another.</summary>
    [Stored] public SharkType[] m_basicSharksOrder = [.. m_basicTypes];

    [Stored] public bool m_noveltySharkIsSet = true;

    /// <summary>Percent of full health below which the player is warned.</summary>
    [Stored] public float healthThresholdStarving = 25, healthThresholdCritical = 10;

    [Stored] public string healthStarvingString = "", healthCriticalString = "";
    [Stored] public string[] healthDeadStrings = [];
    [Stored] public float struggleMinAngle = 40, struggleAddAmount = 0.4f, struggleDecayRate = 1;

    /// <summary>One more than the upgrade level that brings a shark to its highest values.</summary>
    [Stored] public int m_numPowerUpLevels = defaultNumPowerUpLevels;

    [Stored] public float m_healthDrainFactorOnStarving = 0.75f, m_healthDrainFactorOnCritical = 0.65f;
    [Stored] public float m_respawnInvincibilityTime = 2, m_goldRushStartMeterAdd = 0.05f, m_goldRushStartMeterCap = 0.5f;

    // A designer's profile for trying things out.
    [Stored] public bool m_useDebugStats;
    [Stored] public SharkType m_debugTestShark;
    [Stored] public float m_debugGrowth;
    [Stored] public int m_debugSpeedLevel, m_debugBiteLevel, m_debugBoostLevel, m_debugCurrency, m_debugPremiumCurrency;

    // ---- the state

    private readonly Stats[] m_allStats = new Stats[numPlayerSharkTypes];
    private SharkType m_currentShark = SharkType.reef, m_lastPlayedBasicShark = SharkType.reef,
        m_lastPlayedNoveltyShark = SharkType.horror;
    private List<string>? m_sharkNames;

    public bool[] PumpkinsCollected { get; set; } = new bool[15];
    public int SharkOfLibertyPieces { get; set; }
    public bool CoinMultiplierEnabled { get; set; }

    // ---- lookups

    /// <summary>The record of a shark; there is none for <see cref="SharkType.none"/>.</summary>
    public Stats? GetStats(SharkType shark) => GetStats((int)shark);

    public Stats? GetStats(int shark) => shark >= 0 && shark < m_allStats.Length ? m_allStats[shark] : null;

    public Stats[] AllStats => m_allStats;

    /// <summary>The record of the selected shark.</summary>
    public Stats CurrentStats => m_allStats[(int)m_currentShark];

    /// <summary>By its exact name; <see cref="SharkType.none"/> for any other text.</summary>
    public static SharkType ParseSharkType(string? text) =>
        Enum.TryParse<SharkType>(text, out var shark) && Enum.IsDefined(shark) && shark.ToString() == text ? shark : SharkType.none;

    /// <summary>All names, "none" too.</summary>
    public List<string> GetSharkNames() => m_sharkNames ??= [.. Enum.GetNames<SharkType>()];

    public static IReadOnlyList<SharkType> basicTypes => m_basicTypes;
    public static IReadOnlyList<SharkType> noveltyTypes => m_noveltyTypes;
    public static SharkType[] GetSpecialSharksOrder() => mSpecialSharkOrder ?? m_noveltyTypes;

    public static bool IsNoveltyShark(SharkType shark) => Array.IndexOf(m_noveltyTypes, shark) >= 0;

    /// <summary>Everything that is no novelty shark, evolved forms too.</summary>
    public static bool IsBasicShark(SharkType shark) => !IsNoveltyShark(shark);

    public static bool IsEvolvedShark(SharkType shark) => m_evolvedToBase.ContainsKey(shark);
    public static SharkType GetBasicSharkFromEvolved(SharkType shark) => m_evolvedToBase.GetValueOrDefault(shark, shark);
    public static int GetBasicIndex(SharkType shark) => Array.IndexOf(m_basicTypes, GetBasicSharkFromEvolved(shark));
    public static int GetNoveltyIndex(SharkType shark) => Array.IndexOf(m_noveltyTypes, shark);
    public static int indexOfBasicSharksOrder(SharkType shark) =>
        Array.IndexOf(Deza._Instance._SharkStats.m_basicSharksOrder, shark);
    public static int indexOfSpecialSharksOrder(SharkType shark) => Array.IndexOf(GetSpecialSharksOrder(), shark);

    public bool IsCurrentNoveltyShark() => IsNoveltyShark(m_currentShark);
    public bool IsCurrentBasicShark() => IsBasicShark(m_currentShark);

    // ---- selection

    /// <summary>The selected shark. A shark without a record cannot be selected.</summary>
    public SharkType currentShark
    {
        get => m_currentShark;
        set { if (GetStats(value) != null) m_currentShark = value; }
    }

    /// <summary>A number that names no shark, as a damaged save may hold, counts as the reef shark.</summary>
    public SharkType lastPlayedBasicShark
    {
        get => m_lastPlayedBasicShark;
        set => m_lastPlayedBasicShark = GetStats(value) != null ? value : SharkType.reef;
    }

    public SharkType lastPlayedNoveltyShark
    {
        get => m_lastPlayedNoveltyShark;
        set => m_lastPlayedNoveltyShark = !m_noveltySharkIsSet ? m_noveltyTypes[^1] : IsNoveltyShark(value) ? value : m_noveltyTypes[0];
    }

    public void UpdateLastPlayedShark()
    {
        if (IsCurrentNoveltyShark()) m_lastPlayedNoveltyShark = m_currentShark;
        else m_lastPlayedBasicShark = m_currentShark;
    }

    /// <summary>What the player calls himself, or a general word for a player.</summary>
    public static string GetPlayerName()
    {
        var name = SocialPlatform.InstanceForFeatures.GetUserName();
        return string.IsNullOrEmpty(name) ? string.Format(Localization.Get("FE_GAMESPARKS_GENERIC_PLAYER"), "") : name;
    }
}
