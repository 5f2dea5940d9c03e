/// <summary>
/// Whoever lives at the water line: bathers, people on the beach, penguins. It moves along x alone, and swims, wades or walks
/// by the depth of the water below it.
/// </summary>
public partial class AISwimmer : AIPerson
{
    /// <summary>
    /// ModeAt chooses among swim, wade and walk. Dance and pray are set by hand during idle, and
    /// none forces the next UpdateMode to choose anew.
    /// </summary>
    public enum Mode { none = -1, swim, wade, walk, dance, pray }
    public enum PlayerReaction { ignore, avoid, attack }

    private const float m_groundScanDepth = 20, m_wadeDepth = 1, m_walkDepth = 0.3f, m_stunMoveSpeed = 1;
    /// <summary>
    /// Off is the time strolled before a rest, on the length of the rest, both in seconds.
    /// </summary>
    private const float m_idleOffTimeMin = 2, m_idleOffTimeMax = 4, m_idleOnTimeMin = 3, m_idleOnTimeMax = 4;

    [Stored] public bool m_isBeachBystander, m_isSharkMan, m_isElf, m_isPenguin, m_isEskimoMan, m_isVudiz, m_isCrooner;

    /// <summary>Half the stretch on which it roams.</summary>
    [Stored] public float m_wanderRangeX = 20;

    /// <summary>
    /// The usual speed lies between the first two and is drawn once in HACKStart; the third holds
    /// for each flight.
    /// </summary>
    [Stored] public float m_swimSpeedMin = 2, m_swimSpeedMax = 4, m_swimEvadeSpeed = 8;
    [Stored] public float m_wadeSpeedMin = 1.5f, m_wadeSpeedMax = 3, m_wadeEvadeSpeed = 6;
    [Stored] public float m_walkSpeedMin = 3, m_walkSpeedMax = 5, m_walkEvadeSpeed = 9;
    [Stored] public PlayerReaction m_playerReaction = PlayerReaction.avoid;

    /// <summary>How far it sees the shark; the height only counts while that is under water.</summary>
    [Stored] public float m_seeAttackerDistanceX = 5, m_seeAttackerDistanceY = 1;

    /// <summary>Seconds of a flight, and of calm after it.</summary>
    [Stored] public float m_evadeTimeout = 4, m_evadeLockTime = 2;

    /// <summary>Where snowballs leave, the one that is held, and the one that flies.</summary>
    [Stored, Optional("who throws nothing")] public Thing? m_attackTransform, m_attackDummy, m_attackProjectilePrefab;

    [Stored] public float m_attackCoolDownTime = 2, m_attackProjectileSpeed = 15, m_attackDamage = 5;

    /// <summary>Who cannot turns back at the shore.</summary>
    [Stored] public bool m_canSwim = true;

    /// <summary>Dancers think of a dance every so many seconds, and begin one with this chance.</summary>
    [Stored] public float m_maxIdleTimer = 5, m_idleProbability = 0.2f;

    private SwimmerAnimControl m_animControl = null!;
    private SwimmerMovementControl m_movementControl = null!;
    private SkinnedView? m_mainRenderer;
    private Emitter? m_splashEmitter;
    private Thing? m_targetObject;
    private Mode m_mode = Mode.none;
    private Vector3 m_homePos, m_hitStunPosition;
    /// <summary>
    /// m_hasToTurn is a turn put off until it wanders again. m_HACKFirstTime stays true until the
    /// first frame or the first stun, whichever comes sooner.
    /// </summary>
    private bool m_wanderDirRight, m_hasToTurn, m_HACKFirstTime = true;
    private float m_fixedY, m_randomizer, m_swimSpeed, m_wadeSpeed, m_walkSpeed;
    private float m_evadeDisableTimer, m_attackTime, m_walkTimer, m_idleWaitTime, m_currentIdleTimer, m_idleRot;
    private float m_stunPosX, m_stunDestPosX;

    public Mode mode => m_mode;

    /// <summary>The height at which the water or the ground holds it.</summary>
    public float fixedY => m_fixedY;

    private float X => Thing.Position.X;

    protected override void Wake()
    {
        m_animControl = Get<SwimmerAnimControl>()!;
        m_movementControl = Get<SwimmerMovementControl>()!;
    }

    /// <summary>Only now it stands where its place has put it.</summary>
    private void HACKStart()
    {
        if (!m_HACKFirstTime) return;
        m_HACKFirstTime = false;
        m_mainRenderer = Thing.GetBelow<SkinnedView>();
        m_randomizer = Util.Rand01();
        // One random number serves all three, so a fast swimmer is also a fast walker: 0.5 gives 3
        // in the water, 2.25 wading and 4 on land with the values above.
        m_swimSpeed = Maths.Lerp(m_swimSpeedMin, m_swimSpeedMax, m_randomizer);
        m_wadeSpeed = Maths.Lerp(m_wadeSpeedMin, m_wadeSpeedMax, m_randomizer);
        m_walkSpeed = Maths.Lerp(m_walkSpeedMin, m_walkSpeedMax, m_randomizer);
        m_splashEmitter = ParticleManager.SpawnAttached(ParticleManager.ID.swimmerSplash, Thing, Emitter.InfiniteLife);
        // Both overrides must be in before SetStateWander, after which the range and the distance
        // are in use.
        Spawner.CheckOverrideWanderRangeX(Thing, ref m_wanderRangeX);
        Spawner.CheckOverrideSeeAttackerDistance(Thing, ref m_seeAttackerDistanceX);
        InitModeAndSnapIntoPosition();
        // Read after the snap, so that it is the place where it really stands.
        m_homePos = Thing.Position;
        m_wanderDirRight = Util.RandBool();
        SetStateWander();
    }

    private void InitModeAndSnapIntoPosition()
    {
        // Nobody starts below the surface at 0. The height is set before UpdateMode, which looks
        // for the ground from there and may change m_fixedY; the teleport below then uses the
        // result.
        m_fixedY = MathF.Max(Thing.Position.Y, 0);
        Util.SetPosY(Thing, m_fixedY);
        UpdateMode();
        m_animControl.RandomizeFrame();
        Thing.Teleport(Thing.Position.WithY(m_fixedY));
    }

    protected override void Frame()
    {
        if (App.paused) return;
        HACKStart();
        UpdateTimers();
        UpdateState();
        m_animControl.UpdatePanic();
        // Follows UpdateState, so that a flight or stun begun in this frame already has its speed.
        UpdateMovementSpeed();
        // The vortex pulls it freely through space, and holding its height would work against
        // that.
        if (m_state is State.die or State.vortexStunned) return;
        m_movementControl.MoveTowardsYPos(m_fixedY, m_animControl.GetGroundOrWaterHeightBlend() < 1);
    }

    private void UpdateTimers()
    {
        m_stateTime += Clock.Delta;
        m_evadeDisableTimer = MathF.Max(m_evadeDisableTimer - Clock.Delta, 0);
        // The ball comes back into the hand in the one frame in which the time runs out; after
        // that the first test fails.
        if (m_attackTime > 0 && (m_attackTime -= Clock.Delta) <= 0) ShowSnowball(true);
    }

    private void UpdateState()
    {
        switch (m_state)
        {
            case State.idle: UpdateIdle(); break;
            case State.wander: UpdateWander(); break;
            case State.evade: UpdateEvade(); break;
            case State.shoot: UpdateShoot(); break;
            case State.stunned: Jitter(0.5f, 2); SplashInWater(); break;
            case State.laserStunned or State.hitStunned or State.frozen or State.medusaStunned: UpdateTimedStun(); break;
            case State.vortexStunned: UpdateVortexStunned(); break;
            case State.lure: UpdateLure(); break;
        }
    }

    // ---- swimming, wading, walking

    private void UpdateMode()
    {
        var ground = GameLogic.GetGroundHeight(Thing.Position, m_groundScanDepth);
        // Water stands at 0, so the depth is the ground's height negated. Ground at -2 means
        // swimming, at -0.5 wading, or walking for those without a wading clip, and at -0.1
        // walking.
        var wanted = ModeAt(-ground);
        var mayChange = !m_animControl.isInTransition && m_animControl.state != AnimControl.State.turn;
        // A change that comes during a turn or transition is not lost: the modes still differ on
        // the next call. The second test restarts the clip when the mode is right but some other
        // clip is showing.
        if (mayChange && (wanted != m_mode || !m_animControl.showsWayOfMoving)) SetMode(wanted);
        UpdateFixedY(ground);
    }

    private Mode ModeAt(float depth) => depth >= m_wadeDepth ? Mode.swim
        : depth >= m_walkDepth && m_animControl.IsAnimAvailable(AnimControl.AnimID.wade) ? Mode.wade : Mode.walk;

    private void SetMode(Mode newMode)
    {
        switch (newMode)
        {
            case Mode.swim: m_animControl.PlaySwim(0); break;
            case Mode.wade: m_animControl.PlayWade(); break;
            case Mode.walk: m_animControl.PlayWalk(); break;
            case Mode.dance: m_animControl.PlayIdle(); break;
            case Mode.pray: m_animControl.PlayShake(); break;
        }
        // Splashes run while swimming only. Mode.none leaves the emitter and the clip as they are.
        if (newMode != Mode.none) Surroundings.Run(m_splashEmitter, newMode == Mode.swim);
        m_mode = newMode;
        UpdateMovementSpeed();
    }

    /// <summary>Without ground below it keeps the height it had.</summary>
    private void UpdateFixedY(float ground)
    {
        var blend = m_animControl.GetGroundOrWaterHeightBlend();
        if (blend == 1) m_fixedY = 0;
        else if (blend != 0) m_fixedY -= Math.Clamp(m_fixedY, -Clock.Delta, Clock.Delta);
        else if (float.IsFinite(ground) && m_mainRenderer.Alive())
        {
            // Adds the distance from its lowest visible point to its origin, so the feet touch the
            // ground and not the origin. With ground at 0.2, origin at 1 and lowest point at 0.1,
            // the result is 1.1.
            m_fixedY = ground + Thing.Position.Y - m_mainRenderer.Bounds.Low.Y;
        }
    }

    private void UpdateMovementSpeed()
    {
        var flees = m_state == State.evade;
        // These two stuns come before the mode, so it thrashes at the same speed on land and in
        // water. Dance, pray and none give 0.
        m_movementControl.movementSpeed = m_state is State.stunned or State.laserStunned ? m_stunMoveSpeed : m_mode switch
        {
            Mode.walk => flees ? m_walkEvadeSpeed : m_walkSpeed,
            Mode.wade => flees ? m_wadeEvadeSpeed : m_wadeSpeed,
            Mode.swim => flees ? m_swimEvadeSpeed : m_swimSpeed,
            _ => 0,
        };
    }

    // ---- what it runs into

    protected override void ContactBegan(Contact contact)
    {
        // A touch before its start means that it was placed against something, so it is taken away
        // before it has a home or a mode.
        if (m_HACKFirstTime) { SpawnerManager.KillObject(Thing, onlyCulled: true); return; }
        var layer = contact.OtherCollider.Thing.Layer;
        if (m_state is State.die or State.vortexStunned) return;
        if (layer != GameLayers.SolidEnemy && !(layer == GameLayers.Default && IsWall(contact))) return;
        // Turns away from the first point of contact: touched on the left, it goes right. The
        // change of state below also ends a flight or a stun.
        m_wanderDirRight = contact.Points[0].Point.X < X;
        SetStateWander();
    }

    private static bool IsWall(Contact contact)
    {
        // The normal of a wall lies mostly along x. A slope with the normal (0.6, 0.8) counts as
        // ground, one with (0.8, 0.6) as a wall.
        const float steep = 0.7f;
        foreach (var touch in contact.Points) if (MathF.Abs(touch.Normal.X) > steep) return true;
        return false;
    }

    protected override void TriggerEntered(Collider other)
    {
        var isShore = !m_canSwim && other.Thing.Tag == "Shore";
        if (m_state == State.wander && (isShore || m_isVudiz && other.Thing.Tag == "VudizTrigger"))
        {
            m_wanderDirRight = !m_wanderDirRight;
        }
        // From here on it concerns a walking fugitive who cannot swim and has run to the shore: he
        // stops and stands there instead of going on into the water.
        if (!isShore || m_state != State.evade || m_mode != Mode.walk) return;
        // The turn must lead away from the water, whichever way it strolled before it ran.
        if (m_targetObject.Alive()) m_wanderDirRight = X > m_targetObject.Position.X;
        SetStateIdle(panicIdle: false);
        SetMode(Mode.dance);
        // UpdateWander flips the direction once the rest is over. With the shark at 30 and him at
        // 20 he ran left, so the direction is set to left above and the flip sends him right.
        m_hasToTurn = true;
    }
}
