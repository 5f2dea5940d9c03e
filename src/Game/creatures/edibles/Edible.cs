/// <summary>
/// Can be eaten. It knows what it is worth and who is large enough for it, what has been done to it (stunned, frozen, set on fire
/// ...) and how it dies. Every kill in the game goes through <see cref="OnBitten"/>.
/// </summary>
public partial class Edible : EdibleBase
{
    /// <summary>Counted for records and missions; whoever kills says it before.</summary>
    public enum DeathCause
    {
        Eaten, BlownUp, Meteor, SelfDestruct, Skewered, AtomicBreath, Stomped, VoidMouth, Drilled, Whip, Saw, HornBlade,
        RaysOfExtintion, HeartBeat, Poisoned,
    }

    /// <summary>Drawn into the mouth, gone at once, or burst.</summary>
    public enum KillStyle { normal, instakill, instagibs }

    /// <summary>What a tusk does to it. Some can only be hit by a tusk that was fired.</summary>
    public enum ImpaleBehaviour { impale, kill, stick, firedImpaleOnly }

    /// <summary>Which end goes first.</summary>
    public enum RotateToMouthType { no, swallowTail, swallowHead, swallowClosest, swallowSideways }

    public enum GibSpawnType { none, small, medium, large }
    public enum BabySharkReaction { none, stun, eat }

    // ---- what it is worth

    private bool m_initialized;

    /// <summary>An accepted bite has paid: nothing pays again for this life.</summary>
    private bool m_wasPaid;

    private bool m_isGone;
    [Stored] public int m_pointsForKilling, m_healthForKilling, m_boostForKilling, m_coinsForKilling;

    /// <summary>From 0 to 1: how likely this one carries its coins.</summary>
    [Stored] public float m_chanceOfCoinsFactor;

    [Stored] public int m_gemsForKilling;
    [Stored] public float m_chanceOfGemsFactor;

    /// <summary>Also says how large it bursts.</summary>
    [Stored] public float m_growthForKilling;

    /// <summary>How often a weak and a strong mouth must shake it.</summary>
    [Stored] public int m_playerShakesMinPower = 4, m_playerShakesMaxPower = 1;
    [Stored] public float m_playerShakeSpeedModifier = 0.5f;

    // ---- how it is eaten, and by whom

    [Stored] public bool m_canBeSwallowed = true;
    [Stored] public RotateToMouthType m_rotateToAttackerMouth;
    [Stored, Optional("small prey is swallowed whole")] public Thing? m_corpsePrefab;
    [Stored] public bool m_forceShowCorpse, m_useSwallowShader, m_fadeOut;
    [Stored] public GibSpawnType m_gibSpawn;
    [Stored] public SharkType m_minSharkType = SharkType.reef;
    [Stored] public SharkType m_minBabySharkKill = SharkType.none, m_minBabySharkStun = SharkType.none;
    [Stored] public bool m_allowLaserStun = true, m_allowFreeze = true, m_allowMedusaStunned = true;
    [Stored] public bool m_allowVortexStun = true, m_allowIgnite = true;

    /// <summary>For a shark that is too small it is as good as not there.</summary>
    [Stored] public bool m_playerIgnoresIfCantEat;

    [Stored] public bool m_alwaysMegaBreach, m_noBloodOrGibs, m_brightLaserTint;
    [Stored] public bool m_bigLaserStunParticle = true, m_activatesAlienMouth = true;

    // ---- its own parts, and what this one carries

    private AI? m_ai;
    private SpawnedObject? m_spawnedObject;
    private WeresharkController? m_wereshark;
    private int m_cash, m_gems;
    private Material?[]? m_originalMaterials;
    private bool m_isGoldRushSet, m_isGold;
    private float m_coinChanceOriginal, m_gemsChanceOriginal;
    private bool m_useMinSharkType = true;

    // ---- what has been done to it

    private bool m_laserStunned, m_frozenStunned, m_medusaStunned, m_ignited, m_vortexStunned, m_isVoidMouth, m_hitStunned;
    private float m_hitStunTime;
    private bool m_usingCustomMaterial;

    // By then a creature's mind has ended the state, or nobody will.
    private double m_laserStunEnds, m_medusaStunEnds, m_freezeEnds;
    private AttachedParticleEmitter? m_flames;
    private Emitter? m_poisonCloud;
    private bool m_diedWhileLaserStunned, m_diedWhileFrozenStunned, m_diedWhileIgnited, m_despawnedWhileIgnited;

    /// <summary>Shots do nothing to it.</summary>
    [Stored] public bool m_projectileHitImmunity;

    /// <summary>Eating it gives more time in a timed part of the world.</summary>
    [Stored] public AreaTransitionManager.Area m_areaTransitionDestination;
    [Stored] public float m_areaTransitionTimeBonus;
    [Stored] public bool m_areaTransitionOffsetY = true;

    protected Thing? m_iceCubeChild;

    /// <summary>The middle of its body, for the ice, where that is not its own place.</summary>
    [Stored] public Vector3 m_iceOffset;
    [Stored] public bool m_canSwitchToShinyMaterial = true;
    private bool m_killOnFreeze, m_killOnMedusaStun, m_diesUnbitten;
    [Stored] public bool m_dontAttachToEater;
    private float m_morphProgress;

    // ---- who it is

    [Stored] public TypeAttributes.TypeID m_typeID;
    private TypeAttributes? m_attributes;
    private ObjectStrings? m_objectStrings;
    [Stored] public ImpaleBehaviour m_theImpaleBehaviour;

    /// <summary>A lure draws these.</summary>
    private static readonly TypeAttributes.Species[] largeEnemiesList =
    [
        TypeAttributes.Species.fish, TypeAttributes.Species.shark, TypeAttributes.Species.human,
        TypeAttributes.Species.sharkInvader, TypeAttributes.Species.crab,
    ];

    private float m_poisonedTime;
    [Stored] public float m_poisonedMaxTime = 2;
    private bool m_isPoisoned;
    private float m_poisonedBlinkTime;
    private bool m_blinkup = true;

    public AIGenericFish? AIGenericFish { get; set; }

    /// <summary>Pays double, whatever its state.</summary>
    public bool DoublePoints { get; set; }

    public int cash => m_cash;

    /// <summary>Only sharks that are large enough may eat it.</summary>
    public bool useMinSharkType { get => m_useMinSharkType; set => m_useMinSharkType = value; }

    public int pointsForKilling => m_pointsForKilling;
    public bool diedWhileLaserStunned => m_diedWhileLaserStunned;
    public bool diedWhileFrozenStunned => m_diedWhileFrozenStunned;
    public ImpaleBehaviour TheImpaleBehaviour => m_theImpaleBehaviour;
    public DeathCause CauseOfDeath { get; set; }

    /// <summary>The baby shark that is after it.</summary>
    public BabyShark? Predator { get; set; }

    public bool IsGolden => m_isGold;
    public ObjectStrings? ObjectStrings => m_objectStrings.OrNone() ?? (m_objectStrings = Get<ObjectStrings>());
    public TypeAttributes? TypeAttributes => m_attributes.OrNone() ?? (m_attributes = Get<TypeAttributes>());

    public TypeAttributes.TypeID TypeID
    {
        get
        {
            if (m_typeID != 0) return m_typeID;
            var attributes = TypeAttributes;
            if (attributes.Alive()) return m_typeID = attributes.ID;
            Log.Error("TypeID is unassigned!", this);
            return 0;
        }
        set => m_typeID = value;
    }
}
