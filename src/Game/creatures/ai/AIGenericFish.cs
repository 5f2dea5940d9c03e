/// <summary>
/// Whatever swims like a fish: it roams round its home, hunts what is smaller, flees from what is larger, and attacks or fears
/// the player's shark.
/// </summary>
public partial class AIGenericFish : AI
{
    /// <summary>How it meets the player's shark.</summary>
    public enum PlayerReaction { ignore, avoid, attack, attackFromBehind }

    /// <summary>Higher ones eat lower ones.</summary>
    public enum FoodChainPosition { ignore, low, medium, high }

    /// <summary>What a spell over the fish changes, and gives back.</summary>
    public record struct SAIData(PlayerReaction playerReaction, float seeVictimDistance, float evadeLockTime);

    protected const string m_alienMouthAnimNameAttack = "mouth attack";
    protected const float m_eatingSpeedModifier = 0.5f, m_stunMoveSpeed = 2;

    // ---- its own parts

    protected Body? m_rigidbody;
    protected AnimControl? m_animControl;
    protected MovementControl? m_movementControl;
    protected ShoalObject? m_shoalObject;
    protected Eater? m_eater;
    private SAIData m_enemyOriginalData;

    // ---- what kind of fish it is

    /// <summary>Half the size of the figure in which it roams.</summary>
    [Stored] public float m_wanderRangeX = 20, m_wanderRangeY = 10;
    [Stored] public float m_moveSpeedMin = 5, m_moveSpeedMax = 8, m_moveSpeedEvade = 12;
    [Stored] public PlayerReaction m_playerReaction = PlayerReaction.avoid;
    [Stored] public FoodChainPosition m_foodChainPosition;
    [Stored] public float m_seeAttackerDistance = 5, m_seeVictimDistance = 10;
    [Stored] public float m_attackDistance = 2;

    /// <summary>How far it stays off while it attacks, as a share of the shark's size.</summary>
    [Stored] public float m_attackClampDistanceFraction = 0.25f;

    /// <summary>Degrees to either side in which it sees prey.</summary>
    [Stored] public float m_attackAngleToTarget = 90;

    [Stored] public bool m_lungeAttack;

    /// <summary>
    /// Keep it different from every other speed of the fish: while it moves at just this speed, nothing can bite it.
    /// </summary>
    [Stored] public float m_lungeAttackSpeed = 40;
    [Stored] public float m_lungeAttackDistance = 6;

    /// <summary>The longest chase or flight, and the pause after it.</summary>
    [Stored] public float m_evadeTimeout = 2, m_evadeLockTime = 2;

    /// <summary>The part of the model that bites, and how far it reaches.</summary>
    [Stored] public string m_damagePointName = "";
    [Stored] public float m_damagePointRadius = 0.5f, m_playerAttackDamage = 10;
    [Stored] public bool m_attackBackwards;

    /// <summary>The bite lands on an event of the clip instead of at its end.</summary>
    [Stored] public bool m_damageOnAnimEvents;
    [Stored] public ZELK.Player.DamageBlood m_damageBlood = ZELK.Player.DamageBlood.small;
    [Stored] public float m_damagePlayerJoltSpeed = 1;
    [Stored] public bool m_isEnemyAlienShark, m_isEnemyIceShark;
    [Stored, Optional("only enemy sharks have a power")] public ZELK.AbilityControl? m_ability;
    [Stored] public bool m_disableMovement;

    // ---- what it is at

    protected Vector3 m_homePos;
    protected float m_wanderPhaseX, m_wanderPhaseY, m_wanderSpeed;
    protected float m_stateTime, m_evadeDisableTimer;
    protected Thing? m_targetObject;
    protected bool m_targetIsPlayer, m_beingChased;
    protected bool m_runningHome;
    protected float m_runningHomeBlend;
    protected float m_attackClampDistance, m_minAttackDot;
    protected Thing? m_damagePoint;
    protected bool m_isBG;
    private View? m_fadeRenderer;
    protected Vector3 m_stunPos, m_stunDestPos;
    private Quaternion m_stunRotation = Quaternion.Identity, m_stunStartRotation = Quaternion.Identity;
    private Vector3 m_igniteDestPos;
    protected float m_laserStunTime = 3, m_hitStunTime = 3, m_frozenTime = 10;
    private float m_igniteChangeTime, m_vortexRandomizer;
    private ClipPlayer? m_alienMouthAnim;
    [Stored] public float m_veryCloseDisntance = 0.001f;
    private bool m_isAnEncounter, m_isEnemyVudivuzed;
    private Vector3 m_outofScreenPoint;
}
