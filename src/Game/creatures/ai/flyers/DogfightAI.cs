/// <summary>A flyer that gains height behind the shark, then dives at its tail and fires.</summary>
public class DogfightAI : AICollisionBasedEntity
{
    /// <summary>
    /// PrepareChase aims at a point farther behind the shark and higher up; Chase aims close behind
    /// it. ChooseState flips between them as each point is reached.
    /// </summary>
    public enum EState { Chase, PrepareChase }

    private const float IdleLead = 5, TargetDamping = 5, AttackClipTime = 1, BreakOffAfterBite = 0.25f;

    [Stored] public EState m_currentState = EState.PrepareChase;
    [Stored] public float m_speed = 10, m_chaseDistance = 5, m_minAltitude = 10, m_maxAltitude = 95;

    /// <summary>The share of its heading that survives a frame: usually, and when it dives as low as the height given.</summary>
    [Stored] public float m_turnResistance = 0.75f, m_emergencyTurnResistance = 0.25f, m_emergencyAltitude = 5;

    [Stored] public float m_bulletsPerSecond = 3, m_bulletSpeed = 10, m_bulletFireConeAngle = 5, m_fireAlignmentFactor = 0.9f;
    [Stored] public float m_endChaseDistance = 3, m_endPrepareChaseDistance = 3;
    [Stored] public float m_prepareChaseExtraDistance = 20, m_prepareChaseExtraHeight = 20;
    [Stored] public MovementControl m_movementControl = null!;
    [Stored, Optional("it has no gun")] public Thing? m_bulletSpawnPoint;
    [Stored, Optional("it has no gun")] public BulletSpawner? m_bulletSpawner;
    [Stored, Optional("touching it does not hurt")] public Collider? m_propellerDamageCollider;
    [Stored] public float m_propellerDamage = 10;
    [Stored] public ZELK.Player.DamageBlood m_propellerBlood = ZELK.Player.DamageBlood.small;

    /// <summary>Where the model has its nose.</summary>
    [Stored] public Vector3 m_forwardDirection = Vector3.UnitZ;

    [Stored] public bool m_rotateToVelocity = true;
    [Stored, Optional("it is a machine")] public AnimControl? m_animControl;

    /// <summary>
    /// All three are worked out anew during Frame: m_targetDelta points at the target itself, while
    /// m_desiredDirection is the steered course. CheckFire compares the two, so it has to run after
    /// Steer.
    /// </summary>
    private Vector3 m_targetDelta, m_dampedTargetMoveDirection, m_desiredDirection;
    /// <summary>
    /// The clock time from which the next shot is allowed, not a length of time.
    /// </summary>
    private double m_bulletFireCooldownTime;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        (m_bulletFireCooldownTime, m_movementControl.m_aboveWaterMovement) = (Clock.Now, MovementControl.AboveWaterMovement.free);
        if (m_animControl.Alive()) m_animControl.PlaySwim(0);
    }

    protected override void Frame()
    {
        if (App.paused || m_edible.isDying || GameLogic.player is not { } shark) return;
        var hasTarget = shark.CanBeAttacked();
        // When the shark cannot be attacked, an imaginary target five units to the left stands in,
        // so the same steering runs on without a special case; only CheckFire is left out.
        var velocity = hasTarget ? shark.velocity : -Vector3.UnitX * IdleLead;
        var target = hasTarget ? shark.position : Thing.Position + velocity;
        m_targetDelta = (target - Thing.Position).Unit();
        var way = AimPoint(target) - Thing.Position;
        // The aim point was taken with the state as it stood, so a change made here moves the aim
        // only from the next frame on.
        ChooseState(way.Length(), shark.isDead);
        Steer(way.Unit());
        // A motionless shark has no direction, so the last one is kept and the aim point stays
        // behind its tail.
        if (velocity != Vector3.Zero)
        {
            // At 60 frames a second the share is about 0.083, so a sudden turn of the shark swings
            // the aim point round gradually.
            m_dampedTargetMoveDirection = Maths.Lerp(m_dampedTargetMoveDirection, velocity.Unit(), Clock.Delta * TargetDamping);
        }
        if (hasTarget) CheckFire();
    }

    private Vector3 AimPoint(Vector3 target)
    {
        var (further, higher) = m_currentState == EState.PrepareChase ? (m_prepareChaseExtraDistance,
            m_prepareChaseExtraHeight) : (0, 0);
        // With the shark at (0, 0) heading right and the default distances, PrepareChase aims at
        // (-25, 20). Chase gives (-5, 0), which the clamp lifts to a height of 10.
        var point = target - m_dampedTargetMoveDirection * (m_chaseDistance + further);
        return point.WithY(Math.Clamp(point.Y + higher, m_minAltitude, m_maxAltitude));
    }

    private void ChooseState(float distance, bool isSharkDead)
    {
        if (m_currentState == EState.Chase)
        {
            // The dive ends within 3 units of the near point, or at once when the shark is dead; a
            // dead shark also bars the way back into Chase.
            if (isSharkDead || distance < m_endChaseDistance) m_currentState = EState.PrepareChase;
        }
        else if (!isSharkDead && distance < m_endPrepareChaseDistance) m_currentState = EState.Chase;
    }

    private void Steer(Vector3 wanted)
    {
        var heading = m_cachedRigidbody!.Velocity.Unit();
        // Level flight makes this 0 at any height, which leaves the usual resistance of 0.75. The
        // steeper the dive near the ground, the less of the old heading is kept, and the sooner it
        // pulls out.
        var danger = Maths.Between(m_minAltitude, m_emergencyAltitude, Thing.Position.Y) * -heading.Y;
        // At a standstill there is no heading to keep, so it turns to the wanted direction at
        // once.
        var resistance = heading == Vector3.Zero ? 0 : Maths.Lerp(m_turnResistance, m_emergencyTurnResistance, danger);
        m_desiredDirection = Steering.Slerp(wanted, heading, resistance);
        m_movementControl.MoveTowardsVelocity((m_desiredDirection * m_speed).XY0(), true, false);
        if (m_rotateToVelocity) Thing.Rotation = Maths.FromTo(m_forwardDirection, m_desiredDirection);
    }

    private void CheckFire()
    {
        if (!m_bulletSpawner.Alive() || !m_bulletSpawnPoint.Alive() || Clock.Now <= m_bulletFireCooldownTime) return;
        // For unit vectors a dot product of 0.9 is an angle of about 26 degrees, so it fires only
        // when its course points roughly at the target.
        if (Vector3.Dot(m_desiredDirection, m_targetDelta) <= m_fireAlignmentFactor) return;
        m_bulletFireCooldownTime = Clock.Now + 1 / m_bulletsPerSecond;
        var way = Util.RotateXYDegrees(m_targetDelta, Util.RandRange(-m_bulletFireConeAngle, m_bulletFireConeAngle));
        var bullet = m_bulletSpawner.SpawnBullet(m_bulletSpawnPoint.Position, Shooting.Along(way), m_mainCollider,
            m_propellerDamageCollider);
        // The craft's own speed is added, 10 + 10 by default, so that it does not catch up with
        // its bullets.
        if (bullet.Alive()) bullet.Velocity = way * (m_speed + m_bulletSpeed);
        if (m_animControl.Alive()) StartRoutine(ShowAttack(m_animControl));
    }

    private static IEnumerator ShowAttack(AnimControl clips)
    {
        clips.PlayAttack();
        yield return Wait.Seconds(AttackClipTime);
        clips.PlaySwim(0);
    }

    protected override void PhysicsStep() { if (Thing.Position.Z != 0) Util.SetPosZ(Thing, 0); }

    protected override void ContactBegan(Contact contact)
    {
        // Touching the shark with any collider but the propeller does no harm here.
        if (contact.Other.Tag != "Player" || contact.OwnCollider != m_propellerDamageCollider) return;
        GameLogic.player?.OnAttackDamage(m_propellerDamage, Thing, m_propellerBlood, true);
    }

    /// <summary>A fish's mind on the same object has landed a bite.</summary>
    public void BitTarget() => StartRoutine(BreakOff());

    private IEnumerator BreakOff()
    {
        // It stays on course for a quarter of a second after the bite before it turns away to
        // climb.
        yield return Wait.Seconds(BreakOffAfterBite);
        m_currentState = EState.PrepareChase;
    }
}
