/// <summary>How it keeps near its shark: circling, racing along, and coming back.</summary>
public sealed partial class BabyShark
{
    /// <summary>Room for a giant that turns on the spot, and for the nose of one that swims.</summary>
    private const float RadiusAroundGiant = 5, LeadOfOrbit = 3;

    /// <summary>An aim that has fallen so far behind the shark begins to give way to a new one, and then is given up.</summary>
    private const float AimFades = 7, AimIsLost = 12;
    /// <summary>So many lengths aside.</summary>
    private const float Bypass = 2;

    /// <summary>Room for the girth of the shark, as a share of its length.</summary>
    private const float RoomForShark = 0.2f;

    private const float SlowestFlight = 40, SecondsUntilGhost = 2, TeleportStep = 4, TeleportRoom = 3;

    private void Steer(Vector3 point) => m_movementControl.MoveTowardsPoint(point, false, false);

    /// <summary>Towards a point, but past the other babies and not through them.</summary>
    private void SteerApart(Vector3 point)
    {
        var room = App.sharkStats.babySharkSize;
        foreach (var other in GameLogic.babySharks ?? [])
        {
            if (other == this || !other.Alive()) continue;
            // The way runs from the other baby to this one, so a neighbour closer than one length
            // pushes the aim away by two, and several pushes add up. With a size of 1.5, one
            // neighbour moves it 3 units.
            var way = position - other.position;
            if (way.Length() < room) point += way.XY0().Unit() * (Bypass * room);
        }
        Steer(point);
    }

    // ---- circling

    private void SetStateWander(float noAttackTime)
    {
        Enter(State.wander);
        (m_wanderLocalPhase, m_noAttackTimer) = (Util.RandAngleDegrees(), noAttackTime);
        // Picked before the blended values are copied, so a new circle starts at its own radius
        // and speed and does not ease over from the last one.
        PickRandomWanderStats();
        (m_blendedWanderLocalRadius, m_blendedWanderRotSpeed) = (m_wanderLocalRadius, m_wanderRotSpeed);
        // Its own place counts as an aim already reached, so near its home depth WanderPoint takes
        // a fresh point of the orbit at once.
        m_wanderTarget = position.WithZ(m_homeZ);
        // Also after a way back that a teleport cut short.
        m_collider.On = true;
    }

    private void SetStateWanderSafe(float noAttackTime)
    {
        if (m_onScreen) SetStateWander(noAttackTime); else SetStateRecover();
    }

    private void PickRandomWanderStats()
    {
        m_wanderLocalRadius = Dice.Between(1, 3);
        // Degrees a second, either way round: a full circle takes 3.6 to 7.2 seconds. The blended
        // speed follows by 50 a second, so going from 100 to -100 would need 4 seconds.
        m_wanderRotSpeed = Dice.Between(50, 100) * (Util.RandBool() ? 1 : -1);
        m_wanderSwitchTimer = Dice.Between(2, 4);
    }

    private void UpdateWander()
    {
        if (TryTelportCloser()) return;
        var dt = Clock.Delta;
        m_blendedWanderLocalRadius = CheckAvoidPlayerIntersection() ? RadiusAroundGiant
            : Maths.MoveTowards(m_blendedWanderLocalRadius, m_wanderLocalRadius, dt);
        m_blendedWanderRotSpeed = Maths.MoveTowards(m_blendedWanderRotSpeed, m_wanderRotSpeed, 50 * dt);
        var anchor = Anchor();
        var point = CheckFixWanderPosCollision(anchor, WanderPoint(anchor)).WithZ(m_homeZ);
        m_wanderLocalPhase = Maths.Repeat(m_wanderLocalPhase + dt * m_blendedWanderRotSpeed, 360);
        AdaptSpeed(point);
        SteerApart(point);
        m_wanderSwitchTimer -= dt;
        if (m_wanderSwitchTimer <= 0) PickRandomWanderStats();
        if (m_noAttackTimer == 0 && !m_player.isDead) CheckStartAttack();
        // Tested even when a chase has just begun above: too far from the shark the way back wins,
        // and Enter takes the mark off the prey again.
        if (Vector3.Distance(position, m_player.position) > m_maxDistanceToPlayer) SetStateRecover();
    }

    /// <summary>
    /// True for a mega shark no faster than 0.01 whose Right axis points at least 30 degrees out of
    /// the picture plane, the sine of which is 0.5.
    /// </summary>
    private bool CheckAvoidPlayerIntersection() =>
        m_player.IsMegaShark && m_player.velocity.LengthSquared() <= 0.0001f && MathF.Abs(m_player.Thing.Right.Unit().Z) >= 0.5f;

    private Vector3 Anchor()
    {
        // A baby bound to the water circles where the shark was last under water, so a leap does
        // not draw it into the air.
        if (!MovesFreelyInAir) return m_player.LastUnderwaterPosition;
        return m_player.position + new Vector3(0, m_player.position.Y > -1 ? 2 : 0, 0);
    }

    private Vector3 PointOfOrbit(Vector3 anchor)
    {
        var (sin, cos) = MathF.SinCos(m_wanderLocalPhase * Maths.ToRadians);
        // In the shark's own plane it must keep out of the body.
        var radius = m_blendedWanderLocalRadius + (m_forceZeroZ ? App.sharkStats.sharkSize / 2 : 0);
        var offset = new Vector3(cos, sin, 0) * radius;
        // Folds the rear half of the circle to the front, so the baby swims ahead of a moving
        // shark: an X of -2 becomes 5 when the shark faces right and -5 when it faces left.
        if (m_player.isMoving()) offset.X = (MathF.Abs(offset.X) + LeadOfOrbit) * (m_player.Thing.Right.X > 0 ? 1 : -1);
        var point = anchor + offset + m_player.velocity * m_wanderScanAheadTime;
        if (anchor.Y < 0 && point.Y > 0) point.Y = -point.Y;
        return point.WithZ(m_homeZ);
    }

    private Vector3 WanderPoint(Vector3 anchor)
    {
        var wanted = PointOfOrbit(anchor);
        // An aim is kept until the baby is within 1 of it or it lies too far behind. In between it
        // blends: with a radius of 2 and an aim 11.5 from the anchor, behind is 9.5 and the result
        // lies halfway to the new point. The blend itself is not stored.
        var behind = Vector3.Distance(anchor, m_wanderTarget) - m_blendedWanderLocalRadius;
        if (Vector3.Distance(position, m_wanderTarget) <= 1 || behind > AimIsLost) return m_wanderTarget = wanted;
        return Maths.Lerp(m_wanderTarget, wanted, Maths.Clamp01((behind - AimFades) / (AimIsLost - AimFades)));
    }

    /// <summary>A point behind land is moved before it.</summary>
    private Vector3 CheckFixWanderPosCollision(Vector3 anchor, Vector3 point)
    {
        var (way, size) = (point - anchor, App.sharkStats.babySharkSize);
        // The ray reaches one baby's size past the point. A hit at 4 with a size of 1 puts the aim
        // 3 from the anchor, and storing it keeps later frames from steering at the place behind
        // land.
        if (way.Length() <= 0.1f || !Physics.Ray(anchor, way.Unit(), out var hit, way.Length() + size, GameLogic.layerBitsSolid)) return point;
        return m_wanderTarget = (anchor + way.Unit() * MathF.Max(hit.Distance - size, 0)).WithZ(m_homeZ);
    }

    private void AdaptSpeed(Vector3 point)
    {
        var (speed, ofShark) = (m_movementControl.movementSpeed, m_player.velocity.Length());
        if (point.Y > 0 && MovesFreelyInAir)
        {
            m_movementControl.movementSpeed = Maths.Lerp(speed, MathF.Max(SlowestFlight, 2 * ofShark), Clock.Delta);
            return;
        }
        var distance = Vector3.Distance(position, point);
        // With a base of 10 the wanted speed is 5 on the point, 8.5 at 1.5 away and 12 at 3, but
        // never less than the shark's own, or the baby would drop behind.
        var wanted = MathF.Max(m_baseSpeed * Util.Remap(distance, 0, 3, m_wanderSpeedScaleClose, m_wanderSpeedScale), ofShark);
        var step = Clock.Delta * m_baseSpeed * 0.3f * Util.Remap(distance, 9, 12, 1, 2);
        m_movementControl.smoothVelocityChange = distance < 10 || m_player.isBeached;
        m_movementControl.movementSpeed = Util.MoveTowardsWithDamping(speed, wanted, step, 1, 0.125f);
    }

    // ---- coming back, through whatever is in the way

    private void SetStateRecover()
    {
        if (MovesFreelyInAir)
        {
            SetStateWander(3);
            return;
        }
        Enter(State.recover);
        // Enter does not touch the collider. SetStateWander switches it on again, and
        // UpdateChasePlayer sets it in each frame.
        m_collider.On = false;
    }

    private void UpdateRecover()
    {
        if (TryTelportCloser()) return;
        var home = m_player.LastUnderwaterPosition.WithZ(m_homeZ);
        m_movementControl.smoothVelocityChange = m_onScreen;
        Steer(home);
        m_movementControl.movementSpeed = Util.MoveTowardsWithDamping(m_movementControl.movementSpeed, 2.5f * m_baseSpeed,
            Clock.Delta * 0.1f * m_baseSpeed, 0.5f, 0.125f);
        var left = Vector3.Abs(home - position);
        // Arrival is a box: with a base of 10, within 9 in both X and Y. The depth must match to
        // 0.1, so the collider returns only in the baby's own plane.
        if (MathF.Max(left.X, left.Y) > 0.9f * m_baseSpeed || left.Z > 0.1f) return;
        SetStateWander(m_attackDisableTime);
        m_movementControl.movementSpeed = m_baseSpeed;
    }

    private void SetStateBeachAvoid()
    {
        if (MovesFreelyInAir) SetStateWander(1); else Enter(State.beachAvoid);
    }

    private void UpdateBeachAvoid()
    {
        var water = m_lastGoodPosition.WithZ(m_homeZ);
        Steer(water);
        if (Vector3.DistanceSquared(position, water) <= 1) SetStateWander(0);
        else if (m_stateTime > SecondsUntilGhost) m_collider.On = false;
    }

    /// <summary>Left far behind, it is put at the edge of the picture.</summary>
    private bool TryTelportCloser()
    {
        if (m_player.isBeached || m_player.position.Y > 0 || GameCamera.keepAliveWorldBoundsFast?.Contains(position) != false) return false;
        // The search goes from the shark towards the baby, so it reappears on the side where it
        // was lost.
        var step = (position - m_player.position).Unit() * TeleportStep;
        // A step without X or Y would never carry the box out of the screen, and the loop below
        // would not end.
        if (step.XY() == Vector2.Zero || GameCamera.screenWorldBoundsFast is not { } screen) return false;
        var point = m_player.position;
        do
        {
            point += step;
            room.Set(point.X, point.Y, TeleportRoom, TeleportRoom);
        }
        while (screen.Contains(room));
        Thing.Teleport(point);
        SetStateWander(0);
        return true;
    }

    // ---- racing along

    private void SetStateChasePlayer()
    {
        if (TryTelportCloser()) return;
        Enter(State.chasePlayer);
        BeginChase(m_player.position);
        static float Side() => Dice.Int(0, 3) * Dice.Value < 0.5f ? 1 : -1;
        m_targetPlayerPos = new Vector3(Dice.Int(3, 6), Side() * (1 + App.sharkStats.sharkSize * RoomForShark), Side());
        PlaySwim();
    }

    private void UpdateChasePlayer()
    {
        // The sign turns the whole offset, so when the shark faces left, a place above it becomes
        // one below.
        var point = m_player.position + m_targetPlayerPos * MathF.Sign(m_player.Thing.Right.X);
        m_movementControl.movementSpeed = m_player.GetSpeed() * (Vector3.Distance(position, point) > 1 ? 1.5f : 1);
        m_collider.On = m_onScreen;
        UpdateChaseTarget(point);
        if (m_player.isBoosting) return;
        SetStateWanderSafe(0);
        m_collider.On = true;
    }
}
