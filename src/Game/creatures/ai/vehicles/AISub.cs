/// <summary>
/// A submarine: it patrols, keeps its distance from a shark that it sees, and fires a burst. Only its stern is weak.
/// </summary>
public partial class AISub : AI
{
    /// <summary>It steers to no point above this height.</summary>
    private const float HighestTarget = -4;

    private const float MostTurned = 0.1f, WeakPointRadius = 5, HardHitShare = 0.25f;

    [Stored] public Thing m_destroyedPrefab = null!;
    [Stored, Optional("it fires bolts")] public Thing? m_torpedoPrefab;
    [Stored] public int m_pointsForKilling, m_healthForKilling;
    [Stored] public float m_movementSpeed = 10, m_wanderRange = 30, m_veryCloseDisntance = 0.001f;

    /// <summary>It sees far only within so many degrees of its bow.</summary>
    [Stored] public float m_seePlayerFarRange = 20, m_seePlayerFarAngle = 45, m_seePlayerNearRange = 10;

    [Stored] public float m_playerFollowDistance = 10, m_chaseTimeout = 10, m_chaseLockTime = 3;
    [Stored] public float m_rateOfFire = 1.5f, m_shootPlayerAngle = 10, m_torpedoSpeed = 25, m_torpedoDamage = 30;
    [Stored] public int m_shotBurstSize = 3;

    protected Thing m_muzzlePoint = null!;
    /// <summary>
    /// The timer runs down to 0, when a shot is allowed; the time is what it is set to after one.
    /// </summary>
    protected float m_fireWaitTimer, m_fireWaitTime = 1;
    protected int m_numBurstShotsFired;

    /// <summary>For its engine and its alarm: a shot or a blow from here would end them.</summary>
    private SoundSource? m_audio;
    private SubMovementControl m_movementControl = null!;
    private Thing m_damagePoint = null!;
    private MeshView[] m_lights = [];
    private Colour[] m_lightBaseColors = [];
    private float[] m_lightBrightness = [], m_lightDestBrightness = [];
    private Vector3 m_homePos, m_targetPos;
    private Collider? m_targetObj;
    private Body? m_cachedTargetRigidbody;
    private float m_stateTime, m_seePlayerFarDot, m_shootPlayerDot, m_noChaseTimer;
    private bool m_isBlowingUp;

    protected override void FirstFrame()
    {
        (m_movementControl, m_audio) = (Get<SubMovementControl>()!, Get<SoundSource>());
        (m_muzzlePoint, m_damagePoint) = (Thing.Child("muzzle_point")!, Thing.Child("damage_point")!);
        (m_movementControl.VeryCloseDist, m_movementControl.movementSpeed) = (m_veryCloseDisntance, m_movementSpeed);
        FindLights();
        // The angles are kept as cosines, to be compared with the dot product of two unit vectors:
        // 45 degrees gives about 0.707, and a larger product means a smaller angle.
        m_seePlayerFarDot = MathF.Cos(m_seePlayerFarAngle * Maths.ToRadians);
        m_shootPlayerDot = MathF.Cos(m_shootPlayerAngle * Maths.ToRadians);
        (m_fireWaitTime, m_homePos) = (1 / m_rateOfFire, Thing.Position);
        // Picks a patrol point at once, so the home position and the movement control must be set
        // by now.
        SetStateWander();
        Spawner.CheckOverrideAttackDamage(Thing, ref m_torpedoDamage);
    }

    protected override void Frame()
    {
        if (App.paused) return;
        m_stateTime += Clock.Delta;
        // Both waits run down in either state, so a change of state does not shorten or stretch
        // them.
        m_fireWaitTimer = MathF.Max(m_fireWaitTimer - Clock.Delta, 0);
        m_noChaseTimer = MathF.Max(m_noChaseTimer - Clock.Delta, 0);
        UpdateLights();
        if (m_state == State.chase) UpdateChase();
        else if (m_state == State.wander) UpdateWander();
    }

    // ---- on patrol

    private void SetStateWander()
    {
        // After a chase it looks for no shark for 3 seconds. Without this it would take up the
        // same chase in the next frame. The old state must be read before it is overwritten.
        if (m_state == State.chase) m_noChaseTimer = m_chaseLockTime;
        m_state = State.wander;
        m_stateTime = 0;
        m_targetObj = null;
        m_movementControl.useAimingDirection = false;
        PickPatrolPoint();
        Surroundings.Play(Sfx.sfx_sub_loop, m_audio);
    }

    private void PickPatrolPoint() => SetTarget(m_homePos + Util.RandInsideUnitCircle() * m_wanderRange);

    /// <summary>
    /// Both patrol and chase set their goals through here, so a shark near the surface does not
    /// draw the submarine up: a goal at height 2 becomes -4.
    /// </summary>
    private void SetTarget(Vector3 point) => m_targetPos = point.WithY(MathF.Min(point.Y, HighestTarget));

    private void UpdateWander()
    {
        m_movementControl.MoveTowardsPoint(m_targetPos, false, false);
        if (m_movementControl.atTargetPoint) PickPatrolPoint();
        // The lock is looked at after the steering, so it goes on patrolling while it may not
        // hunt.
        if (m_noChaseTimer > 0 || GameLogic.player is not { } shark) return;
        if (Sees(shark.position - Thing.Position) && shark.CanBeAttacked()) SetStateChase(shark);
    }

    /// <summary>
    /// Within 10 units it sees all round. Up to 20 the shark must also be less than 45 degrees off
    /// the bow, which is the thing's right side. Squared lengths are compared with squared ranges.
    /// </summary>
    private bool Sees(Vector3 way) => way.LengthSquared() < m_seePlayerNearRange * m_seePlayerNearRange
        || way.LengthSquared() < m_seePlayerFarRange * m_seePlayerFarRange
            && Vector3.Dot(way.Unit(), Thing.Right) > m_seePlayerFarDot;

    // ---- on the hunt

    private void SetStateChase(ZELK.Player shark)
    {
        m_state = State.chase;
        m_stateTime = 0;
        // Each chase has a burst of its own; a count left from the last one would end this one at
        // once.
        m_numBurstShotsFired = 0;
        (m_targetObj, m_cachedTargetRigidbody) = (shark.CachedCollider, shark.Get<Body>());
        // From now on the bow follows aimingDirection, whichever way the hull moves.
        m_movementControl.useAimingDirection = true;
        m_movementControl.aimingDirection = (shark.position - Thing.Position).Unit();
        Surroundings.Play(Sfx.sfx_SubAlarm, m_audio);
    }

    private void UpdateChase()
    {
        if (!m_targetObj.Alive()) { SetStateWander(); return; }
        var centre = m_targetObj.WorldBounds.Centre;
        var way = m_movementControl.aimingDirection = (centre - Thing.Position).Unit();
        // The goal lies 10 units short of the shark on the line between them. With the shark 30
        // ahead it moves up by 20; with the shark 4 ahead the goal is 6 behind it, and it backs
        // away with its bow still on the shark.
        SetTarget(centre - way * m_playerFollowDistance);
        m_movementControl.MoveTowardsPoint(m_targetPos, false, false);
        CheckFireTorpedo();
        // Ends after a full burst or after 10 seconds, whether or not it got a shot in. The wander
        // state then sets the lock.
        if (m_numBurstShotsFired >= m_shotBurstSize || m_stateTime >= m_chaseTimeout) SetStateWander();
    }

    protected virtual void CheckFireTorpedo()
    {
        // The last test holds fire while the hull is turning: a sideways share above 0.1 means the
        // bow is more than about 6 degrees out of the plane.
        if (m_fireWaitTimer > 0 || !m_targetObj.Alive() || MathF.Abs(Thing.Right.Z) > MostTurned) return;
        // It does not shoot at the player from outside the picture.
        if (GameLogic.gameCamera is not { } camera || !camera.IsOnScreen2D(Thing.Position)) return;
        var centre = m_targetObj.WorldBounds.Centre;
        // A target without a living body is aimed at as if it stood still.
        var velocity = m_cachedTargetRigidbody.Alive() ? m_cachedTargetRigidbody.Velocity : Vector3.Zero;
        var lead = Steering.Lead(m_muzzlePoint, m_torpedoSpeed, centre, velocity);
        // The shot is held back when its lead is more than 10 degrees off the straight way to the
        // shark, as with one that crosses fast.
        if (Vector3.Dot(lead, (centre - Thing.Position).Unit().XY0()) > m_shootPlayerDot) FireTorpedo(lead);
    }

    /// <summary>
    /// UpdateChase relies on the count and CheckFireTorpedo on the timer, so an override has to
    /// keep both up to date.
    /// </summary>
    protected virtual void FireTorpedo(Vector3 pointDir)
    {
        m_fireWaitTimer = m_fireWaitTime;
        var torpedo = SpawnerManager.Spawn(m_torpedoPrefab!, null, m_muzzlePoint.Position, Shooting.Along(pointDir), 1, -1);
        // The torpedo starts at the muzzle and would otherwise strike the hull it leaves.
        Physics.Ignore(torpedo.Get<Collider>()!, Get<Collider>()!);
        torpedo.Get<Projectile>()!.Init(pointDir * m_torpedoSpeed, m_torpedoDamage, false);
        m_numBurstShotsFired++;
        Surroundings.Play(Sfx.sfx_SubShot, Thing.Position);
    }

    // ---- rammed

    protected override void ContactBegan(Contact contact)
    {
        var shark = Steering.SharkIn(contact);
        // Such a shark wrecks it wherever it touches; the weak point does not matter then.
        if (shark is { isBoosting: true, Unstoppable: true }) BlowUp();
        else if (IsHardHit(contact, shark))
        {
            foreach (var touch in contact.Points)
            {
                // A hard hit counts if one of its points is within 5 units of the damage point.
                // Several may be, but BlowUp works once. Elsewhere the hull just clanks.
                if (Vector3.DistanceSquared(touch.Point, m_damagePoint.Position) < WeakPointRadius * WeakPointRadius) BlowUp();
            }
            Surroundings.Play(Steering.Clank, Thing.Position);
        }
        else if (m_state == State.wander) PickPatrolPoint();
    }

    /// <summary>The hull has stopped the shark by now, so its speed before the touch counts.</summary>
    private static bool IsHardHit(Contact contact, ZELK.Player? shark) => shark.Alive()
        ? (shark.isBoosting || shark.isRobo) && shark.preCollisionVelocity.Length() > HardHitShare * shark.baseSpeed
        : contact.Other.Tag == "Impaler" && contact.OtherBody is { Kinematic: false };

    protected override void ContactStays(Contact contact)
    {
        // The alien mouth needs no speed and no weak point; lasting contact with it is enough.
        if (GameLogic.player is not { } shark || contact.OtherCollider.Thing != shark.alienMouthObject) return;
        BlowUp();
        Surroundings.Play(Steering.Clank, Thing.Position);
    }

    /// <summary>
    /// The accumulator is not used, since Pay makes one of its own.
    /// </summary>
    public void OnSelfDestruct(KillAccumulator? killAccumulator) => BlowUp();

    public void BlowUp()
    {
        if (m_isBlowingUp || !this.Alive()) return;
        // Set before the rest, so that another hit in the same frame brings no second wreck and no
        // second reward.
        m_isBlowingUp = true;
        Surroundings.Play(Sfx.sfx_sub_smash, Thing.Position);
        SpawnerManager.Spawn(m_destroyedPrefab, null, Thing.Position, Thing.Rotation, Thing.LocalScale.X, -1);
        // The player is paid whatever the cause was, if there is one at the time.
        if (GameLogic.player is { } shark)
        {
            Wrecking.Pay(shark, Thing, shark.position, m_pointsForKilling, m_healthForKilling);
        }
        // Comes last, because the wreck and the reward still need its place.
        SpawnerManager.KillObject(Thing, false);
    }
}
