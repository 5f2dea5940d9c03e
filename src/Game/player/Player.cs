namespace ZELK;

/// <summary>
/// The player's shark during a run, and the order in which a frame works on it. Each subject (boost, health, death, bites ...) has a
/// file of its own. What has a course of its own, such as a poisoning or a gold rush, lies in <c>state</c>: only it knows how far it is.
/// </summary>
[FrameOrder(-50)]
public partial class Player : Component
{
    public enum DeathState { alive, animating, waiting, gameOver }
    public enum CinematicState { none, portalEnter, portalExit }
    public enum DamageBlood { none, small, medium, large }
    public enum SpecialAbility { none, shock, freeze, missile, alienMouth, flamethrowerMouth, narwhal, blowhole, crossWalls, Dash }

    /// <summary>What the action input does.</summary>
    public enum TapAction { boost, fire, specialOnly }

    private const float m_bitePredictMaxEnemySpeed = 20;
    private const float m_biteRadiusVortexScaleModifier = 2, m_bitePowerVortexAddModifier = 0.5f;
    private const float m_deathSinkSpeed = 3;
    private const float m_laserHatDrain = 10;
    public const float m_crabForkDamageMultiplier = 2;

    // ---- the shark's own parts

    private Thing m_transform = null!;
    private Body? m_rigidbody;
    private EelPartFollow? m_snakeMovement;
    private AnimControl? m_animControl;
    private PlayerMovementControl? m_movementControl;
    private Eater? m_eater;
    private readonly List<View> m_modelRenderers = [];
    private Collider? m_cachedCollider;
    private Thing? m_mouthPoint, m_swallowPoint, m_shakePoint, m_centerOfMass;

    /// <summary>Bones that carry what follows the neck (shake point, shield, boost trail) and the tail (worn trails).</summary>
    [Stored] public string m_shakePointParentName = "CATRigHub002Bone003", m_tailPoint = "CATRigHub002";

    private SoundSource? m_audioSourceMouth, m_audioSourceDanger;
    private ParticleView? m_LevelUpParticles;
    private readonly Vector3 m_levelUpParticleRotation = new(270, 0, 0);

    /// <summary>Dust and fire at the feet of walking sharks, by the number of the foot.</summary>
    [Stored] public ParticleView[] m_fx_stepdust = [];
    [Stored, Optional("only the evolved vizizader leaves burning steps")] public FireTrailController? m_fx_fireTrail;
    [Stored] public Thing[] m_stepPos = [];

    /// <summary>They stay on the skin, while those of the burning emitter lie in its wake.</summary>
    [Stored] public ParticleView m_flames = null!;

    // ---- what the catalogue and the template say

    private float m_healthPowerMax = 100, m_healthPower = 100;
    private float m_healthDrainPerSecond = 3, m_healthDrainPerSecondGhoulRush = 13;
    [Stored] public float m_healthDrainBeachedModifier = 2.5f;
    private float m_baseSpeed = 10;
    [Stored] public float m_speedModifier = 1, m_boostingSpeedModifier = 2;
    [Stored] public float m_boostingJetPackSpeedModifier = 3, m_boostingJetPackUnderWaterSpeedModifier = 2.3f, m_boostingJetPackConsumptionModifier = 1;
    private float m_sharkDamage, m_bitePower = 0.5f, m_biteRadius;
    [Stored] public float m_biteRadiusFraction = 0.4f, m_bitePredictTime = 0.25f, m_biteRadiusBoostModifier = 1;
    [Stored] public float m_shakeTimeScaleAtMinPower = 1, m_shakeTimeScaleAtMaxPower = 0.5f, m_biteAnimationSpeed = 1;
    [Stored] public float m_incomingDamageScale = 1, m_poisonInvulnerabilityDuration = 5;
    [Stored] public bool m_canBePoisoned = true, m_unstoppable;
    [Stored] public float m_shockedSpeedMultiplier = 0.5f, m_noDamageTextProbability = 0.2f;
    [Stored] public float m_jetPackFallDamageSpeed = 20, m_jetPackFallDamage = 20;
    [Stored] public float m_easyStartDuration = 30, m_easyStartHealthDrainMultiplier = 0.5f, m_easyStartDamageMultiplier = 0.5f;
    [Stored] public float m_highAltitudeZoomOut = 50, m_cameraZoom = 1;

    /// <summary>What is eaten below this height pays more; 0 is off.</summary>
    [Stored] public float m_nocturnHunterDepth;
    [Stored] public int m_nocturnHunterMultiplier = 10;

    [Stored] public bool m_hasFastSwim, m_useStomp;
    [Stored] public Thing? m_iceCubePrefab;

    /// <summary>Their attacks count as bites of a large enemy.</summary>
    [Stored]
    public List<TypeAttributes.Species> largeEnemiesList =
        [TypeAttributes.Species.fish, TypeAttributes.Species.shark, TypeAttributes.Species.human, TypeAttributes.Species.sharkInvader];

    [Stored] public bool isTorpedoEater, IsSailFishEater;
    [Stored] public SpecialAbility m_specialAbility;
    [Stored] public TapAction m_tapAction;

    /// <summary>Nothing changes the shark's health.</summary>
    [Stored] public bool IsGodMode;

    // ---- health, damage, status

    private bool m_isHealthCritic;
    private int m_notAttackableStack;
    private bool m_hasFullFireImmunity;

    // ---- tint and looks

    private readonly Colour m_defaultDamageTint = new(1, 0.1f, 0.1f);
    private bool m_canTintWater;
    private Colour m_SurfaceWaterColor = new(0.5f, 0.5f, 0.5f), m_DeepWaterColor = new(0.5f, 0.5f, 0.5f);
    private bool m_WaterCurrentFlipFlop;

    // ---- boost

    private bool m_isBoosting;
    private int m_boostTouchID;
    [Varies("with jets on its back it shows how fast the shark swims")] private Emitter? m_boostEmitter;
    private bool isLocked;

    // ---- growth, gold rush, easy start

    private float m_growth;
    private bool m_growthChanged;

    /// <summary>This shark's gold rush is a ghoul rush.</summary>
    [Stored] public bool m_isInvencibleGhost;

    private float m_easyStartTimer;

    // ---- movement, beaching, collisions

    private bool m_sharkCanMove = true, standsByItself, stoodStill;
    private bool m_isTouchingWorldBounds;
    private Vector3 m_preCollisionVelocity;
    private bool m_isFallingFromSky = true;

    // ---- identity and abilities

    private SharkType m_sharkType = SharkType.none;
    private bool m_isRobo;
    [Stored, Optional("the boost of most sharks is only a boost")] public AbilityControl? m_ability;
    private ChangeAbility? m_changeAbility;
    private CloakingAbility? m_cloakingAbility;
    private WeresharkController? m_weresharkController;
    private MindControl? m_mindControl;
    private RaysOfExtintion? m_raysOfExtintion;
    private AtomicBreathAbility? AtomicBreath;
    private HeartBeatAbility? m_heartBeatAbility;
    private GhostSharkAbility? m_ghostSharkAbility;
    private HeadShield? m_headShield;
    private SonicScreamAbility? m_sonicScreamAbility;
    private FearRoar? m_roarAbility;
    private ToxicCloud? m_toxicCloudAbility;
    private Inferno? m_inferno;
    private DashAbility? m_dashAbility;

    // ---- what it wears and carries

    private readonly List<Accessory> m_cachedAccessories = [];
    private Inventory.Item? m_itemCrabFork;
    private bool m_hasLaserHat;
    private JetPack? m_jetPack;
    private Vortex? m_vortex, m_sharkVortex;
    private SkateBoard? m_objSkateboard;
    private SpikeMail? m_spikeMail;
    private DonutFloat? m_donutFloat;

    // ---- the robot shark

    [Stored, Varies("they count the missiles")] public Thing[] m_roboMinesIndicators = [];
    [Stored] public Material[] m_roboMinesIndicatorsMaterials = [];
    [Stored] public int m_roboMinesMaxCanEat = 3, m_roboMinesProjectilesPerMineEaten = 10;
    [Stored, Optional("only the robot shoots")] public Thing? m_roboMissilePrefab;
    [Stored, Optional("only the robot has one")] public Thing? m_robosharkPropellor;
    [Stored] public float m_roboMissileSpeed = 25, m_roboMissileDamage = 30;
    private bool m_controllerIsPressedForward;

    /// <summary>The shark, or a baby of it, has killed with a bite.</summary>
    public event Action? AttackOther;

    /// <summary>A hit passed every protection.</summary>
    public event Action? DamageDone;

    public Player()
    {
        launcher = new MissileLauncher(this);
        secondMouth = new SecondMouth(this);
        rush = new GoldRush(this);
        shield = new Shield(this);
        antidote = new Antidote(this);
        burning = new Burning(this);
        shocks = new Shocks(this);
        frost = new Frost(this);
        poison = new Poison(this);
        doorSwim = new DoorSwim(this);
        footing = new Footing(this);
        jetMomentum = new JetMomentum(this);
        dying = new Dying(this);
        suspects = new Suspects(this);
        rescueBlink = new RescueBlink(this);
        struggle = new Struggle(this);
        logbook = new Logbook(this);
        wayOut = new WayOut(this);
        greatLeap = new GreatLeap(this);
        trails = new Trails(this);
        drops = new Drops(this);
    }

    /// <summary>Later steps read what earlier ones left: hunger before movement, movement before animation, death after both.</summary>
    protected override void Frame()
    {
        if (App.paused)
        {
            if (m_touchControls.Alive()) m_touchControls.ReleaseTouch(false);
            return;
        }
        if (SteersByTouch && deathState == DeathState.alive && m_touchControls.Alive()) m_touchControls.UpdateTouchControls();
        UpdateInstantGrowthChange();
        UpdateBoost();
        if (m_isRobo) launcher.UpdateLamps();
        launcher.UpdateTrigger();
        burning.Update();
        shocks.Update();
        UpdateHealth();
        UpdateBeaching();
        UpdateMovementControl();
        UpdateCinematicBehaviour();
        UpdateWaterEffects();
        UpdateAnimation();
        UpdateMegaBreach();
        UpdateTint();
        antidote.Update();
        UpdateSpecialAbility();
        UpdateDeath();
        if (m_easyStartTimer < m_easyStartDuration) m_easyStartTimer += Clock.Delta;
        rush.Update();
        shield.Update();
        wayOut.Update();
    }

    protected override void PhysicsStep()
    {
        // What the shark wants to do counts as its speed before a collision, so it must be written first.
        if (m_movementControl.Alive() && m_movementControl.On) m_movementControl.ApplyPending();
        m_isTouchingWorldBounds = false;
        m_preCollisionVelocity = velocity;
        footing.BeginStep();
    }

    private static bool SteersByTouch => GameInput.CurrentControlMethod is ControlMethod.touch or ControlMethod.webgl;

    internal bool CanWalk => m_movementControl.Alive() && m_movementControl.m_canWalk;

    /// <summary>Hangs a part below the model's bone of that name.</summary>
    public void FixChild(Thing? t, string parentName)
    {
        if (t.Alive() && Thing.FindBelow(parentName) is { } parent) t.Parent = parent;
    }

    /// <summary>The run begins here and now.</summary>
    public void OnLiveEventStart() => logbook.BeginRun();

    public virtual void OnAttackOther() => AttackOther?.Invoke();
    public void OnDamageDone() => DamageDone?.Invoke();
}
