/// <summary>
/// Moves whatever swims, flies or walks. Its owner asks for a motion once a frame; the speed that comes of it is written to the
/// body in the next physics step, once a frame. The sea's surface is y = 0.
/// </summary>
[FrameOrder(-40)]
public partial class MovementControl : Component
{
    /// <summary>What happens above the surface: nothing, a fall, or it never gets there.</summary>
    public enum AboveWaterMovement { free, fall, disallow }

    protected const float m_defaultMovementSpeed = 5, m_defaultSlowDistance = 0.5f, m_defaultBounceScale = 0.9f;
    protected const float NormalGravityScale = 3, m_collReactBlendRate = 4;

    /// <summary>Half of the longest shark and the displays still fit between it and the upper edge of the highest picture.</summary>
    protected const float FlightCeiling = GameCamera.Ceiling - 8;

    // Speed changes by so much a second: heavily in the air, at once in the water.
    protected const float RateInAir = 32, RateInWater = 256, DampingRange = 8, LeastDamping = 0.125f;
    private const float ChangeOfMind = 120, RightRound = 165;
    private const float CeilingBegins = FlightCeiling - 10, LockEnds = -1.5f, AtTargetFrame = 1f / 30;

    protected Thing m_transform = null!;
    protected Body? m_rigidbody;
    protected AnimControl? m_animControl;
    protected AI? m_ai;
    protected SpawnedObject? m_spawnedObject;

    [Stored] public bool m_rotateToMovementDirection = true, m_alwaysFacingRight, m_rotateFlat, m_rotateLimitedAtLowSpeed = true;

    /// <summary>Degrees a second.</summary>
    [Stored] public float m_rotBlendSpeed = 500;

    [Stored] public AboveWaterMovement m_aboveWaterMovement = AboveWaterMovement.fall;

    /// <summary>Fallen back into the water: it must dive before it can leap again.</summary>
    public bool m_breachLock;

    [Stored] public float m_waterCurrentInfluence = 1;
    [Stored] public bool m_bounceOffCollision = true, m_collReactAffectRotation = true;
    [Stored] public float m_breachSpeedClampMargin = 3, m_breachSpeedClampTop = 15;

    /// <summary>The fastest rise where the sky begins to hold back; none at the ceiling.</summary>
    [Stored] public float m_breachSpeedClampSurface = 60;

    /// <summary>Out of view it goes straight on, or not at all.</summary>
    [Stored] public bool m_cheapMovementOffScreen = true, m_noPhysicsOffScreen;

    [Stored] public bool m_eatThroughObstructions;
    [Stored, Varies("whoever leads the body sets it anew")] public float m_movementSpeed = m_defaultMovementSpeed;
    [Stored] public float m_movementSpeedScaleModifier = 1, m_movementSpeedScalerWolf = 0.5f;
    [Stored] public float m_slowDistance = m_defaultSlowDistance;

    protected bool m_requestStartTurn;
    protected AnimControl.TurnType m_requestTurnType;
    protected bool m_atTargetPoint;
    [Stored] public bool m_smoothVelocityChange;
    [Stored] public float m_veryCloseDist = 0.001f;

    protected Vector3 m_setMovementVelocity, m_setAngularVelocity;
    protected bool m_canBreach, m_wasAboveWater;
    protected Vector3 m_waterCurrentVelocity;
    protected bool m_isBabyShark;

    // A bounce or a push from outside, and how much of it is left.
    protected Vector3 m_collReactVel;
    protected float m_collReactBlend;

    protected bool canApplyUpdate = true;

    [NeverGone] public AnimControl? animControl { get => m_animControl.OrNone(); set => m_animControl = value; }
    public float movementSpeed { get => m_movementSpeed; set => m_movementSpeed = value; }
    public float movementSpeedScaleModifier { get => m_movementSpeedScaleModifier; set => m_movementSpeedScaleModifier = value; }
    public float slowDistance { get => m_slowDistance; set => m_slowDistance = value; }
    public bool requestStartTurn => m_requestStartTurn;
    public AnimControl.TurnType requestTurnType => m_requestTurnType;
    public bool atTargetPoint => m_atTargetPoint;
    public bool smoothVelocityChange { get => m_smoothVelocityChange; set => m_smoothVelocityChange = value; }
    public Vector3 waterCurrentVelocity => m_waterCurrentVelocity;
    public float VeryCloseDist { get => m_veryCloseDist; set => m_veryCloseDist = value; }

    protected float Height => m_transform.Position.Y;
    protected bool IsAirborne => m_aboveWaterMovement == AboveWaterMovement.fall && Height > 0;

    /// <summary>A body that can be pushed; a kinematic one is moved by somebody else.</summary>
    protected bool HasFreeBody([NotNullWhen(true)] out Body? body)
    {
        body = m_rigidbody;
        return body.Alive() && !body.Kinematic;
    }

    protected override void Wake()
    {
        m_transform = Thing;
        m_rigidbody = Thing.GetBelow<Body>(withInactive: true);
    }

    protected override void FirstFrame()
    {
        m_animControl = Get<AnimControl>();
        m_isBabyShark = Thing.Has<BabyShark>();
        m_ai = Get<AI>();
        m_spawnedObject = Get<SpawnedObject>();
        BeginAtSurface();
        // Without a place of its own there is nobody who could put its physics to sleep.
        if (m_noPhysicsOffScreen && m_spawnedObject.Alive()) m_spawnedObject.physicsCull = true;
    }

    protected void BeginAtSurface()
    {
        m_canBreach = m_aboveWaterMovement != AboveWaterMovement.disallow;
        m_wasAboveWater = Height > 0;
    }

    protected override void Frame()
    {
        if (!App.paused) FollowSurface();
    }

    /// <summary>Notices the fall back into the water, and lets a bounce fade.</summary>
    protected void FollowSurface()
    {
        var y = Height;
        if (m_wasAboveWater && y <= 0) m_breachLock = true;
        m_wasAboveWater = y > 0;
        m_canBreach = m_aboveWaterMovement != AboveWaterMovement.disallow && !m_breachLock;
        m_collReactBlend = MathF.Max(m_collReactBlend - m_collReactBlendRate * Clock.StepSeconds, 0);
        canApplyUpdate = true;
    }

    protected override void PhysicsStep() => ApplyPending();

    /// <summary>Writes what the last frame decided to the body, if that has not happened yet.</summary>
    public void ApplyPending()
    {
        if (!canApplyUpdate) return;
        ApplyUpdate();
        canApplyUpdate = false;
    }

    public virtual void ApplyUpdate()
    {
        if (!HasFreeBody(out var body)) return;
        body.Velocity = m_setMovementVelocity;
        if (!m_alwaysFacingRight) body.AngularVelocity = m_setAngularVelocity;
        m_waterCurrentVelocity = Vector3.Zero;
    }

    // ---- what an owner asks for

    public virtual void MoveTowardsPoint(Vector3 targetPos, bool snapVelocity, bool reverse)
    {
        var way = targetPos - m_transform.Position;
        if (m_spawnedObject.Alive() && !m_spawnedObject.isOnScreen)
        {
            if (m_noPhysicsOffScreen) return;
            if (m_cheapMovementOffScreen)
            {
                m_setMovementVelocity = way.Unit() * m_movementSpeed;
                m_setAngularVelocity = Vector3.Zero;
                return;
            }
        }
        var speed = m_movementSpeed * m_movementSpeedScaleModifier * PaceOfWorld();
        MoveTowardsVelocity(VelocityTo(way, speed), snapVelocity, reverse);
    }

    /// <summary>In the wolf's gold rush everything around it is slow.</summary>
    private float PaceOfWorld()
    {
        var pace = GameLogic.player is { IsWolf: true, IsGoldRush: true } ? m_movementSpeedScalerWolf : 1;
        if (m_animControl.Alive()) m_animControl.SetGlobalRateScale(pace);
        return pace;
    }

    private Vector3 VelocityTo(Vector3 way, float speed)
    {
        var distance = way.Length();
        m_atTargetPoint = distance <= m_veryCloseDist;
        if (m_atTargetPoint) return way;
        if (distance < m_slowDistance) speed *= distance / m_slowDistance;
        m_atTargetPoint = distance < speed * AtTargetFrame;
        return m_atTargetPoint ? way / AtTargetFrame : way * (speed / distance);
    }

    /// <summary>The movement of one frame. Snapping jumps to the wanted speed; in reverse it swims backwards.</summary>
    public virtual void MoveTowardsVelocity(Vector3 desiredVelocity, bool snap, bool reverse)
    {
        if (!HasFreeBody(out var body)) return;
        var desired = desiredVelocity + m_waterCurrentVelocity;
        var facing = desired;
        var v = body.Velocity;
        var before = v;
        var airborne = IsAirborne;
        if (airborne)
        {
            var gravity = m_isBabyShark && GameLogic.player is { } shark ? NormalGravityScale * shark.GravityScale : NormalGravityScale;
            v += Physics.Gravity * (gravity * Clock.Delta);
            desired.Y = v.Y;
        }
        var keepsFacing = m_collReactBlend > 0 && !m_collReactAffectRotation;
        keepsFacing |= HoldBelowSurface(before.Y, ref desired);
        if (snap) v = desired;
        else Approach(ref v, desired, airborne || m_smoothVelocityChange ? RateInAir : RateInWater);
        var blend = JoltShare;
        if (blend > 0 && m_collReactAffectRotation) v = Maths.Lerp(m_setMovementVelocity, m_collReactVel, blend);
        if (m_isBabyShark) KeepBelowCeiling(ref v);
        m_setMovementVelocity = v;
        UpdateRotation(keepsFacing, facing, v, reverse, snap);
        if (blend > 0 && !m_collReactAffectRotation) m_setMovementVelocity = Maths.Lerp(m_setMovementVelocity, m_collReactVel, blend);
    }

    /// <summary>A push counts fully for a while, then fades.</summary>
    protected float JoltShare => 2 * MathF.Min(m_collReactBlend, 0.5f);

    /// <summary>
    /// Whoever fell back into the water cannot shoot out again before it has been down, or has turned down. True while that holds.
    /// </summary>
    protected bool HoldBelowSurface(float speedUp, ref Vector3 desired)
    {
        if (!m_breachLock) return false;
        var y = Height;
        if (y < LockEnds || desired.Y <= 0)
        {
            m_breachLock = false;
            return false;
        }
        var depth = Maths.Clamp01(-y);
        desired.Y = speedUp < 0 ? Maths.Lerp(speedUp, desired.Y, depth) : depth;
        return true;
    }

    /// <summary>Each axis for itself, gently near the wanted speed.</summary>
    protected static void Approach(ref Vector3 v, Vector3 desired, float rate)
    {
        var step = Clock.StepSeconds * rate;
        if (desired.Z == v.Z) Util.MoveTowardsVector3XYWithDamping(ref v, desired, step, DampingRange, LeastDamping);
        else Util.MoveTowardsVector3WithDamping(ref v, desired, step, DampingRange, LeastDamping);
    }

    protected void KeepBelowCeiling(ref Vector3 v)
    {
        var y = Height;
        if (y <= CeilingBegins || v.Y <= 0) return;
        var room = Maths.Clamp01((FlightCeiling - y) / (FlightCeiling - CeilingBegins));
        v.Y = MathF.Min(v.Y, m_breachSpeedClampSurface * room);
    }

    // ---- which way it faces

    public virtual void UpdateRotation(bool useFixVel, Vector3 fixVel, Vector3 vel, bool reverse, bool snap)
    {
        if (!m_rotateToMovementDirection) return;
        var direction = useFixVel ? fixVel : vel;
        RotateToPointInDirection(reverse ? -direction : direction, snap);
    }

    /// <summary>After a movement: it goes that way without turning there.</summary>
    public void KeepPose() => m_setAngularVelocity = Vector3.Zero;

    public virtual void RotateToPointInDirection(Vector3 dir, bool snap)
    {
        if (dir.LengthSquared() < 0.01f)
        {
            m_setAngularVelocity = Vector3.Zero;
            return;
        }
        var speed = m_setMovementVelocity.Length();
        var heading = Util.ToAngleDegreesXY(dir);
        var roll = !m_rotateFlat ? heading : MathF.Abs(heading) > 90 ? 180 : 0;
        var rate = m_rotBlendSpeed * (IsAirborne ? 0.2f : 1);
        if (m_rotateLimitedAtLowSpeed) rate *= Maths.Clamp01(speed - 1);
        var angle = TurnTowards(WithTurnClip(Pose(heading, roll)), rate, speed);
        CheckRequestTurnAnim(speed, heading, angle);
    }

    /// <summary>The nose along the heading, and the back up: heading left is the same body rolled over.</summary>
    protected static Quaternion Pose(float heading, float roll) => Maths.About(Vector3.UnitZ, heading) * Maths.About(Vector3.UnitX, roll);

    protected bool IsTurnedByClip => m_animControl.Alive() && m_animControl.state == AnimControl.State.turn;

    /// <summary>While a clip flips the model, physics must aim at the other side.</summary>
    protected Quaternion WithTurnClip(Quaternion target)
    {
        if (!IsTurnedByClip) return target;
        var axis = m_animControl!.turnType == AnimControl.TurnType.vertical ? Vector3.UnitZ : Vector3.UnitY;
        return target * Maths.About(axis, 180);
    }

    /// <summary>Sets the turning at so many degrees a second, gently over the last ones; tells how many are left.</summary>
    protected float TurnTowards(Quaternion target, float degreesPerSecond, float speed)
    {
        const float gentle = 20;
        m_setAngularVelocity = Util.GetAngularVelocityForRotationBlend(m_transform.Rotation, target, degreesPerSecond, gentle);
        if (speed == 0) m_setAngularVelocity = Vector3.Zero;
        var left = AngleBetween(m_transform.Rotation, target);
        turnsBack = left > ChangeOfMind && IsTurnedByClip;
        // Right round is as far on either side: the face passes on the viewer's, and not the tail.
        if (left > RightRound && Vector3.Cross(m_setAngularVelocity, m_transform.Right).Z > 0) m_setAngularVelocity = -m_setAngularVelocity;
        return left;
    }

    protected static float AngleBetween(Quaternion a, Quaternion b) => Maths.AngleBetween(a, b);

    /// <summary>A clip turns the body, and its owner has changed his mind in the middle of it.</summary>
    public bool turnsBack { get; private set; }

    /// <summary>From now on a clip turns the model, and the body stands still.</summary>
    public void LeaveTurnToClip() => m_setAngularVelocity = Vector3.Zero;

    /// <summary>Whether a clip should turn the body; kinds of creatures that have such clips decide it.</summary>
    public virtual void CheckRequestTurnAnim(float linearSpeed, float desiredPitch, float deltaAng) => m_requestStartTurn = false;

    public void FixRotAtEndOfTurnAnim(ref Quaternion qFix) => m_requestStartTurn = false;

    // ---- pushes from outside

    protected override void ContactStays(Contact contact) => CheckBounce(contact);

    protected void CheckBounce(Contact contact)
    {
        if (m_bounceOffCollision && contact.Other.Layer is GameLayers.Default or GameLayers.SolidEnemy) CheckJoltCollision(contact);
    }

    /// <summary>Bounces off, but not off a floor near the surface: there one beaches.</summary>
    public virtual void CheckJoltCollision(Contact collInfo)
    {
        var normal = Vector3.Zero;
        foreach (var touch in collInfo.Points)
        {
            if (touch.Point.Y < -2 || touch.Normal.Y <= 0.5f) normal += touch.Normal.XY0();
        }
        if (normal == Vector3.Zero) return;
        normal = normal.Unit();
        var away = Vector3.Reflect(-collInfo.RelativeVelocity, normal);
        if (Vector3.Dot(away, normal) <= 0) return;
        m_collReactVel = away * m_defaultBounceScale;
        m_collReactBlend = 1;
        if (m_ai.Alive()) m_ai.OnCollReactBounce();
    }

    public void ApplyJolt(Vector3 joltVel, float joltTime)
    {
        m_collReactVel = joltVel;
        m_collReactBlend = joltTime;
    }

    /// <summary>A current tells this in each step in which it carries the body.</summary>
    public void OnWaterCurrentVelocityDetected(Vector3 vel)
    {
        m_waterCurrentVelocity = vel * m_waterCurrentInfluence;
        FeelCurrent();
    }

    protected virtual void FeelCurrent() { }
}
