/*
 * Runs one baby as a state machine and holds the fields that its following and hunting share. Wake
 * gathers the components, but the baby stays in state none until TryStart finds the shark ready
 * and copies its speed and bite. From then on Frame refreshes the screen flag and the timers, lets
 * the current clip act, updates the state and last looks for a boost. States change through the
 * SetState methods, which call Enter to release the old target and mark the new one. ContactStays
 * breaks off circling or chasing when the baby keeps touching something.
 */
using TypeID = TypeAttributes.TypeID;

/// <summary>
/// A small companion. It circles the player's shark, hunts what comes near and pays the player for it, races along in a boost,
/// and finds its way back when it is left behind.
/// </summary>
public sealed partial class BabyShark : Component
{
    /// <summary>
    /// The state is none until TryStart succeeds. convertGold has no update of its own; a routine
    /// leads on from it.
    /// </summary>
    public enum State { none, wander, chase, stun, recover, beachAvoid, chasePlayer, convertGold }

    /// <summary>For prey in the air it dives first, then leaps.</summary>
    public enum BreachState { none, goingDown, attacking }

    private const float BossCamBegins = 20, BossCamEnds = 15;

    /// <summary>Seconds: the longest chase, and the longest hold of a victim.</summary>
    [Stored] public float m_chaseTimeout = 5, m_stunTimeout = 5;

    /// <summary>Factors of the shark's speed.</summary>
    [Stored] public float m_wanderSpeedScale = 1.2f, m_wanderSpeedScaleClose = 0.5f, m_chaseSpeedScale = 1.5f;

    /// <summary>Seconds: of peace after a failure, of gentle steering in a chase, and by which it swims ahead of the shark.</summary>
    [Stored] public float m_attackDisableTime = 2, m_chaseInitialSlowBlendTime = 0.5f, m_wanderScanAheadTime = 1;
    [Stored] public string m_shakePointParentName = "CATRigHub002Bone003";

    /// <summary>It eats the listed types even where its shark cannot.</summary>
    [Stored] public bool m_overideMainSharkType;
    /// <summary>
    /// m_eatebleTypes limits what CanShootThis allows and, with m_overideMainSharkType, widens what
    /// the baby may bite. Left empty, it allows nothing in either case.
    /// </summary>
    [Stored] public TypeID[] m_eatebleTypes = [], m_dontAttackTypes = [];

    [Stored] public Sfx[] m_sfxOnBitten = [], m_chasingSound = [];
    [Stored] public float m_sfxOnBittenCooldownMin = 1, m_sfxOnBittenCooldownMax = 2, m_chasingSoundTimesToWait = 5;

    /// <summary>It shoots instead of biting; with the second, only at what its shark could eat.</summary>
    [Stored] public bool m_isProtector, m_checkCanBeEaten;
    [Stored] public bool m_forceZeroZ, m_convertPreyInGold;
    [Stored] public float m_shootDistance = 4, m_startPursuitDistance = 8, m_maxDistanceToPlayer = 16;

    /// <summary>Its prey goes up in smoke.</summary>
    [Stored] public bool m_smokeWhenKill;

    private readonly List<Collider> inReach = [];
    private readonly FastBounds2D room = new();
    private Body m_rigidbody = null!;
    private Collider m_collider = null!;
    private MovementControl m_movementControl = null!;
    private AnimControl m_animControl = null!;
    private Eater? m_eater;
    private AIShooter? m_shooter;
    private TriggerBossCam m_triggerBossCam = null!;
    private Thing? m_mouthPoint;
    private ZELK.Player m_player = null!;
    /// <summary>
    /// Written by Enter alone, together with the Predator mark on the prey, so that the two agree.
    /// </summary>
    private Edible? m_chaseTarget;

    private State m_state;
    private BreachState m_breachState;
    private float m_homeZ, m_baseSpeed = 10, m_biteRadius = 1, m_stateTime, m_noAttackTimer, m_chasingSoundTimes;
    private float m_wanderLocalRadius, m_wanderLocalPhase, m_wanderRotSpeed = 150, m_wanderSwitchTimer;
    private float m_blendedWanderLocalRadius, m_blendedWanderRotSpeed;
    private double m_sfxOnBittenCooldownTime;
    private int m_numFailedBreachAttempts, m_stuckAtSurfaceFrames;
    private Vector3 m_wanderTarget, m_lastGoodPosition, m_targetPlayerPos;
    private bool m_onScreen = true, m_canFly, m_flies, m_isBabySealPet;

    public State state => m_state;
    public Vector3 position => Thing.Position;
    public Vector3 velocity => m_rigidbody.Velocity;
    public Thing mouthPoint => m_mouthPoint.OrNone() ?? Thing;
    [NeverGone] public Eater? Eater => m_eater.OrNone();
    public bool IsProtector => m_isProtector;

    /// <summary>
    /// Such a baby does not enter recover or beachAvoid: the methods that would start them choose
    /// wander instead.
    /// </summary>
    private bool MovesFreelyInAir => m_movementControl.m_aboveWaterMovement == MovementControl.AboveWaterMovement.free;

    public bool CanShoot() => m_state is State.wander or State.chase or State.recover;
    public bool CanProtectorShoot() => m_state == State.chase;
    public bool CanShootThis(Edible? edible) => edible.Alive() && Array.IndexOf(m_eatebleTypes, edible.TypeID) >= 0;

    protected override void Wake()
    {
        m_rigidbody = Get<Body>()!;
        m_collider = Get<Collider>()!;
        m_eater = Get<Eater>();
        (m_movementControl, m_animControl) = (Get<MovementControl>()!, Get<AnimControl>()!);
        // For any other baby m_shooter stays null, so each use has to test it.
        if (m_isProtector || m_convertPreyInGold) m_shooter = Get<AIShooter>();
        m_triggerBossCam = Add<TriggerBossCam>();
        m_triggerBossCam.StartDistance = BossCamBegins;
        m_triggerBossCam.EndDistance = BossCamEnds;
        m_triggerBossCam.On = false;
        m_isBabySealPet = Thing.Name.Contains("BabySeal");
    }

    /// <summary>It is in the sea before its shark is launched, and has to wait for that one's speed and bite.</summary>
    private bool TryStart()
    {
        // Until the shark has a bite radius, is active and has a living eater, the answer is
        // false, and Frame asks again the next time.
        if (GameLogic.player is not { biteRadius: > 0 } shark || !shark.Thing.IsActive || !shark.eater.Alive()) return false;
        m_player = shark;
        FindMouth();
        if (m_forceZeroZ)
        {
            // The move to Z 0 has to come before m_homeZ is read below, since that is the depth
            // the baby steers back to from then on.
            Thing.Teleport(position.XY0());
            m_rigidbody.FreezePosition |= Axes.Z;
        }
        (m_homeZ, m_lastGoodPosition) = (position.Z, position);
        m_movementControl.movementSpeed = m_baseSpeed = shark.baseSpeed;
        m_biteRadius = shark.biteRadius * App.sharkStats.babyRelativeSize;
        if (Thing.GetBelow<TrailView>() is { } trail) trail.StartWidth *= Thing.LocalScale.X;
        m_canFly = m_animControl.IsAnimAvailable(AnimControl.AnimID.fly);
        m_chasingSoundTimes = m_chasingSoundTimesToWait - 1;
        // Comes last: it sets an aim with m_homeZ, and by leaving none it keeps TryStart from
        // running again.
        SetStateWander(0);
        return true;
    }

    private void FindMouth()
    {
        m_mouthPoint = Thing.FindBelow("MouthPoint");
        var shake = Thing.FindBelow("ShakePoint");
        if (shake.Alive()) FixChild(shake, m_shakePointParentName);
        if (!m_eater.Alive()) return;
        m_eater.Init(m_mouthPoint, Thing.FindBelow("SwallowPoint"), shake, true, true, null, m_overideMainSharkType ? [.. m_eatebleTypes] : null);
    }

    public void FixChild(Thing t, string parentName) { if (Thing.FindBelow(parentName) is { } parent) t.Parent = parent; }

    protected override void Frame()
    {
        // TryStart is what sets m_player, so the test for a living shark has to stand behind it.
        if (App.paused || m_state == State.none && !TryStart() || !m_player.Alive()) return;
        m_onScreen = IsOnScreen(position);
        m_triggerBossCam.On = m_state == State.stun;
        m_noAttackTimer = MathF.Max(m_noAttackTimer - Clock.Delta, 0);
        m_stateTime += Clock.Delta;
        // The clip comes before the state: a bite that catches large prey enters stun here, and
        // UpdateState already holds the victim in the same frame.
        ReactToAnimation();
        // Not updated while the baby is on its way back, so it remains a fixed goal for
        // UpdateBeachAvoid.
        if (m_state is not (State.recover or State.beachAvoid) && position.Y < 0) m_lastGoodPosition = position;
        UpdateState();
        // A boost overrides every other state, even stun, whose victim Enter then lets go.
        if (m_state != State.chasePlayer && m_player.isBoosting) SetStateChasePlayer();
    }

    private static bool IsOnScreen(Vector3 point) => GameLogic.gameCamera?.IsOnScreen2D(point) ?? true;

    private void UpdateState()
    {
        switch (m_state)
        {
            case State.wander: UpdateWander(); break;
            case State.chase: UpdateChase(); break;
            case State.stun: UpdateStun(); break;
            case State.recover: UpdateRecover(); break;
            case State.beachAvoid: UpdateBeachAvoid(); break;
            case State.chasePlayer: UpdateChasePlayer(); break;
        }
    }

    /// <summary>Every change of state passes here, so that no victim stays held or marked by a baby that does something else.</summary>
    private void Enter(State state, Edible? target = null)
    {
        if (m_state == State.stun) StopStun();
        // Only its own mark is taken off; that of another hunter stays.
        if (m_chaseTarget.Alive() && m_chaseTarget.Predator == this) m_chaseTarget.Predator = null;
        m_state = state;
        m_stateTime = 0;
        m_chaseTarget = target;
        if (target.Alive()) target.Predator = this;
        m_movementControl.smoothVelocityChange = state != State.stun;
    }

    // ---- clips

    private void ReactToAnimation()
    {
        switch (m_animControl.state)
        {
            case AnimControl.State.swim or AnimControl.State.beached:
                // Compares the clip in use with the side of the surface the baby is on, so the
                // change between swimming and flying is made once at each crossing.
                if (m_canFly && m_flies != position.Y > 0) PlaySwim();
                if (m_state == State.chase) CheckStartBiteAttempt();
                break;
            case AnimControl.State.attack:
                if (m_animControl.isFinished) PlaySwim();
                // Asked in each frame of the clip, the last included, so the bite lands at
                // whichever moment the mouth meets the prey.
                if (!m_isProtector) CheckBiteKill();
                break;
            case AnimControl.State.shake when m_eater.OrNone() is { isShaking: false }:
                PlaySwim();
                break;
            // A shooter whose target went away during the wind-up would leave it in that pose.
            case AnimControl.State.shoot when m_animControl.isFinished && m_state != State.convertGold:
                PlaySwim();
                break;
            case AnimControl.State.turn when m_animControl.isFinished:
                FinishTurn();
                break;
        }
    }

    private void PlaySwim()
    {
        m_flies = m_canFly && position.Y > 0;
        if (m_flies) m_animControl.PlayFly(); else m_animControl.PlaySwim(0);
    }

    public void CheckStartTurnAnim()
    {
        // A turn starts only from the swim clip, so it does not cut off a bite, a shake or a shot.
        if (m_movementControl.requestStartTurn && m_animControl.state == AnimControl.State.swim) m_animControl.PlayTurn(m_movementControl.requestTurnType);
    }

    private void FinishTurn()
    {
        var turn = m_animControl.EndTurn();
        m_movementControl.FixRotAtEndOfTurnAnim(ref turn);
        PlaySwim();
    }

    private static bool HasSounds(Sfx[] sounds) => sounds.Length > 0 && sounds[0] != Sfx.sfx_Illegal;

    protected override void ContactStays(Contact contact)
    {
        // Touching something matters only while circling or chasing, and not while the eater is
        // shaking its prey. Without a living eater it has no effect either.
        if (m_state is not (State.wander or State.chase) || m_eater.OrNone() is not { isShaking: false }) return;
        // Above the surface it heads for the last water it was in; below, it swims home through
        // the obstacle.
        if (position.Y > 0) SetStateBeachAvoid(); else SetStateRecover();
    }

    protected override void Removed()
    {
        // Removal does not pass through Enter, so a held victim has to be let go here.
        if (m_state == State.stun && m_chaseTarget.Alive() && !m_chaseTarget.isDying) m_chaseTarget.OnStunEscape(m_eater);
        if (!m_player.Alive() || !Surroundings.IsInGame) return;
        foreach (var recruiter in m_player.Thing.GetAllBelow<EnemyRecruitment>(withInactive: true)) recruiter.BabyKilled(this);
    }
}
