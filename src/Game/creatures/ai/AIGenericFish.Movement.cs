public partial class AIGenericFish
{
    private const float WaterLine = -2, BackgroundWaterLine = -15;

    protected override void FirstFrame()
    {
        // A creature may lack some of these parts, so the code asks Alive before it uses them.
        m_rigidbody = Get<Body>();
        m_animControl = Get<AnimControl>();
        m_movementControl = Get<MovementControl>();
        m_shoalObject = Get<ShoalObject>();
        if (m_movementControl.Alive()) m_movementControl.VeryCloseDist = m_veryCloseDisntance;
        m_eater = Get<Eater>();
        if (m_eater.Alive())
        {
            var mouth = Thing.FindBelow("MouthPoint");
            m_eater.Init(mouth, Thing.Child("SwallowPoint") ?? Thing.FindBelow("SwallowPoint"), mouth, false, false, null, null);
        }
        if (m_isEnemyAlienShark) AttachAlienMouth();
        if (m_damagePointName != "") m_damagePoint = Thing.FindBelow(m_damagePointName);
        // Must come before SetStateWander, which takes its speed from the m_wanderSpeed drawn
        // here.
        BeginAtHome();
        SetStateWander();
        if (m_homePos.Z > 1) MoveToBackground();
        if (Surroundings.Area == AreaTransitionManager.Area.Hyperspace)
        {
            // Both the mover and this behaviour are switched off, so in hyperspace the fish is
            // left in the wander state just entered.
            if (m_movementControl.Alive()) m_movementControl.On = false;
            On = false;
        }
        m_isEnemyVudivuzed = Get<TypeAttributes>() is { ID: TypeAttributes.TypeID.enemySharkVudivuzed };
    }

    private void AttachAlienMouth()
    {
        // Without this child m_alienMouthAnim stays empty, and TryAttack leaves the mouth's clip
        // out.
        if (Thing.Child("alien-shark-mouth") is not { } mouth) return;
        if (Thing.FindBelow("CATRigHub002Bone002") is { } jaw) mouth.Parent = jaw;
        m_alienMouthAnim = mouth.Get<ClipPlayer>();
    }

    private void BeginAtHome()
    {
        m_homePos = Thing.Position;
        // Random phases start fish with the same home at different points of their winding.
        m_wanderPhaseX = Util.RandAngleRadians();
        m_wanderPhaseY = Util.RandAngleRadians();
        m_wanderSpeed = Util.RandRange(m_moveSpeedMin, m_moveSpeedMax);
        // The attack angle as a cosine, to be compared with dot products: 60 degrees gives 0.5,
        // and a narrower angle gives a higher bar.
        m_minAttackDot = MathF.Cos(m_attackAngleToTarget * Maths.ToRadians);
        m_attackClampDistance = SizeOfShark * m_attackClampDistanceFraction;
        Spawner.CheckOverrideAttackDamage(Thing, ref m_playerAttackDamage);
        Spawner.CheckOverrideSeeAttackerDistance(Thing, ref m_seeAttackerDistance);
        Spawner.CheckOverrideWanderRangeX(Thing, ref m_wanderRangeX);
    }

    protected static float SizeOfShark => App.sharkStats.Alive() ? App.sharkStats.sharkSize : 1;

    /// <summary>Far behind the play it is a shape in the haze.</summary>
    private void MoveToBackground()
    {
        m_isBG = true;
        m_fadeRenderer = Util.GetModelRenderers(Thing)?[0];
        if (m_fadeRenderer.Alive() && GameCamera.BackgroundFishMaterial is { } haze) m_fadeRenderer.Material = haze;
        // Sets the scale outright instead of multiplying it; a creature with no renderer at all is
        // enlarged too.
        if (m_fadeRenderer is not SkinnedView) Thing.LocalScale = new Vector3(1.5f);
    }

    protected override void Frame()
    {
        if (App.paused) return;
        // Counted before the state runs, so each handler sees a time that includes this frame.
        // Enter sets it back to 0.
        m_stateTime += Clock.Delta;
        m_evadeDisableTimer = MathF.Max(0, m_evadeDisableTimer - Clock.Delta);
        // A dying fish has no case here: it no longer steers or looks round.
        switch (m_state)
        {
            case State.idle: UpdateIdle(); break;
            case State.wander: UpdateWander(); break;
            case State.chase: UpdateChase(); break;
            case State.evade: UpdateEvade(); break;
            case State.stunned: Wobble(0.5f, 2); break;
            case State.laserStunned: UpdateLaserStunned(); break;
            case State.hitStunned: UpdateHitStunned(); break;
            case State.frozen: UpdateFrozen(); break;
            case State.vortexStunned: UpdateVortexStunned(); break;
            case State.ignited: UpdateIgnited(); break;
            case State.lure: UpdateLure(); break;
            case State.medusaStunned: UpdateMedusaStunned(); break;
            case State.goOutOftheScreen: UpdateGoOutOfScreen(); break;
        }
        // Comes after the state's own step, so that EndAttack judges by the state the frame has
        // ended in.
        UpdateAnimation();
    }

    // ---- steering

    protected void MoveTowardsPoint(Vector3 desiredPos, bool snapVelocity = false, bool reverse = false)
    {
        if (!m_disableMovement && m_movementControl.Alive())
        {
            m_movementControl.MoveTowardsPoint(desiredPos, snapVelocity, reverse);
        }
    }

    /// <summary>Up or down, and stiff: it lies as it lay when it was caught.</summary>
    private void Drift(float upwards)
    {
        if (!m_movementControl.Alive()) return;
        m_movementControl.MoveTowardsVelocity(new Vector3(0, upwards, 0), false, false);
        m_movementControl.KeepPose();
    }

    /// <summary>Whoever wants above the water line goes as far below it.</summary>
    protected void ClampToWaterLine(ref Vector3 pos)
    {
        // Mirrors the height at the line: with the line at -2, a wish for 3 becomes -7. The fish
        // thus turns down instead of pressing against the surface.
        var line = m_isBG ? BackgroundWaterLine : WaterLine;
        if (pos.Y > line) pos.Y = 2 * line - pos.Y;
    }

    // ---- calm

    protected virtual void UpdateIdle() { }

    protected virtual void UpdateWander()
    {
        // Home counts as reached within 10 units, as the distance is squared.
        if (m_runningHome && Vector3.DistanceSquared(Thing.Position, m_homePos) <= 100) m_runningHome = false;
        // Roam is called only without a shoal, so the phases of a shoal fish stand still.
        var target = m_shoalObject.Alive() ? m_shoalObject.shoalPos : Roam();
        if (m_runningHomeBlend > 0)
        {
            target = Maths.Lerp(target, m_homePos, m_runningHomeBlend);
            // The blend stays at 1, straight for home, until home is reached. Then it falls by 0.2
            // a second, so the usual path takes over within five seconds without a jerk.
            if (!m_runningHome) m_runningHomeBlend = MathF.Max(0, m_runningHomeBlend - 0.2f * Clock.Delta);
        }
        if (m_movementControl is { m_aboveWaterMovement: not MovementControl.AboveWaterMovement.free })
        {
            ClampToWaterLine(ref target);
        }
        MoveTowardsPoint(target);
        // Comes last because it may change the state; the new state begins to steer in the next
        // frame.
        CheckEvadeOrAttack();
    }

    /// <summary>A winding round about its home, at about its own speed.</summary>
    private Vector3 Roam()
    {
        // Each axis has its own phase and range, so the path is a changing loop and no fixed
        // ellipse. A range of 0 keeps that axis at home.
        var (x, y) = (m_wanderRangeX * MathF.Cos(m_wanderPhaseX), m_wanderRangeY * MathF.Sin(m_wanderPhaseY));
        var place = m_homePos + new Vector3(x, y, 0);
        AdvanceWanderPhases();
        return place;
    }

    protected void AdvanceWanderPhases()
    {
        var way = Clock.Delta * m_wanderSpeed;
        // Distance divided by range gives an angle: at speed 5 and range 10 the phase grows by 0.5
        // radians a second, so a wide range is not swum faster. A range of 0 is skipped, as it
        // would divide by zero.
        if (m_wanderRangeX > 0) m_wanderPhaseX = Util.FixAngleRadians(m_wanderPhaseX + way / m_wanderRangeX);
        if (m_wanderRangeY > 0) m_wanderPhaseY = Util.FixAngleRadians(m_wanderPhaseY + way / m_wanderRangeY);
    }

    protected virtual void UpdateLure() { if (m_targetObject.Alive()) MoveTowardsPoint(m_targetObject.Position); }

    // ---- hunting and fleeing

    protected virtual void UpdateChase()
    {
        if (!m_targetObject.Alive()) { SetStateWander(); return; }
        UpdateAbility(true);
        // Measured anew in each frame of the chase, so that the gap follows the shark's size.
        m_attackClampDistance = SizeOfShark * m_attackClampDistanceFraction;
        var (own, target) = (Thing.Position, m_targetObject.Position);
        var way = target - own;
        var lunges = m_lungeAttack && way.Length() < m_lungeAttackDistance;
        // Noted before moving, because TryAttack has to know whether a bite was already running
        // then.
        var clip = ClipNow;
        var backwards = m_attackBackwards && clip != AnimControl.State.attack && !lunges;
        var wanted = target;
        // Just short of the shark, or tail first.
        if (backwards) wanted = own - (wanted - own);
        else if (m_targetIsPlayer) wanted -= way.Unit() * m_attackClampDistance;
        ClampToWaterLine(ref wanted);
        // Hunting takes place in the plane of play, so depth is dropped.
        MoveTowardsPoint(wanted.WithZ(0), lunges, lunges && m_attackBackwards);
        // After m_evadeTimeout no new bite begins and the chase is given up. A bite still running
        // may finish, and EndAttack then ends the chase.
        if (ClipNow == AnimControl.State.swim && m_stateTime <= m_evadeTimeout) TryAttack(m_targetObject, clip);
        if (m_stateTime > m_evadeTimeout && ClipNow != AnimControl.State.attack) SetStateWander();
    }

    protected AnimControl.State ClipNow => m_animControl.Alive() ? m_animControl.state : AnimControl.State.none;

    private void TryAttack(Thing target, AnimControl.State clipBefore)
    {
        var distance = Vector3.DistanceSquared(target.Position, Thing.Position);
        var mover = m_movementControl;
        // The speed doubles as the sign of a lunge: once it is set this branch is passed over, so
        // OnStartLungeAttack is called once per lunge. CanBeBitten reads the same sign.
        if (m_lungeAttack && distance < m_lungeAttackDistance * m_lungeAttackDistance && mover.Alive()
            && mover.movementSpeed != m_lungeAttackSpeed)
        {
            mover.movementSpeed = m_lungeAttackSpeed;
            OnStartLungeAttack();
        }
        // Having arrived is enough to bite, because the gap kept from the player may be wider than
        // m_attackDistance.
        var isThere = mover.Alive() && mover.atTargetPoint && clipBefore != AnimControl.State.attack;
        if (!isThere && distance >= m_attackDistance * m_attackDistance || !m_animControl.Alive()) return;
        if (m_animControl.IsAnimAvailable(AnimControl.AnimID.attack)) m_animControl.PlayAttack();
        if (m_isEnemyAlienShark && m_alienMouthAnim.Alive()) m_alienMouthAnim.Play(m_alienMouthAnimNameAttack);
    }

    protected virtual void UpdateEvade()
    {
        if (!m_targetObject.Alive() || m_targetIsPlayer && GameLogic.player is { IsCloaking: true }) { SetStateWander(); return; }
        var own = Thing.Position;
        // A shoal fish flees with its shoal, unless it is itself the one being chased. Otherwise
        // it heads for the mirrored point: from 4, with the hunter at 6, it makes for 2.
        var wanted = m_shoalObject.Alive() && !m_beingChased ? m_shoalObject.shoalPos : own - (m_targetObject.Position - own);
        ClampToWaterLine(ref wanted);
        if (this is AIEnemyPlayers) wanted.Z = 0;
        MoveTowardsPoint(wanted);
        if (m_stateTime > m_evadeTimeout) SetStateWander();
    }

    private void UpdateGoOutOfScreen()
    {
        MoveTowardsPoint(m_outofScreenPoint);
        var own = Thing.Position;
        // Without a camera nothing counts as on screen, so the creature goes at once.
        if (!IsOnScreen(own)) { SpawnerManager.KillObject(Thing, false); return; }
        // It has arrived and is still in sight, so it stays and wanders. Enter has then reset the
        // time, which keeps the limit below from striking.
        if (Vector3.DistanceSquared(own, m_outofScreenPoint) < 1) SetStateWander();
        // Twice as fast as other states age: who does not get away soon vanishes.
        m_stateTime += Clock.Delta;
        // Time counts double here, so the limit is reached after 1.25 seconds.
        if (m_stateTime > 2.5f) SpawnerManager.KillObject(Thing, false);
    }

    // ---- stunned, frozen, burning

    private void Wobble(float nearness, float radius)
    {
        // Swims from one random spot to the next, all chosen round m_stunPos, so it cannot stray.
        // BecomeHeld puts the first goal at its own place, so a new spot is drawn on the first
        // step.
        if (Vector3.DistanceSquared(Thing.Position, m_stunDestPos) < nearness * nearness)
        {
            m_stunDestPos = m_stunPos + Util.RandInsideUnitCircle() * radius;
        }
        MoveTowardsPoint(m_stunDestPos);
    }

    private void UpdateLaserStunned()
    {
        Wobble(0.25f, 0.5f);
        if (m_stateTime > m_laserStunTime) SetStateWander();
    }

    private void UpdateHitStunned()
    {
        // Pinned afresh each frame, and its velocity cleared, so that pushes do not carry it off.
        // The roll is complete after half a second, since the time is doubled.
        Thing.Position = m_stunPos;
        Thing.Rotation = Maths.Slerp(m_stunStartRotation, m_stunRotation, 2 * m_stateTime);
        if (m_rigidbody.Alive()) m_rigidbody.Velocity = Vector3.Zero;
        if (m_stateTime > m_hitStunTime) SetStateWander();
    }

    /// <summary>Ice comes up to the surface and stays there.</summary>
    private void UpdateFrozen()
    {
        // Sinks at 5 from a height of 2 upwards, rests between 0 and 2, and rises at 2 from below.
        // The band of rest keeps it from bobbing about a single height.
        Drift(Thing.Position.Y switch { >= 2 => -5, >= 0 => 0, _ => 2 });
        if (m_stateTime > m_frozenTime) SetStateWander();
    }

    private void UpdateVortexStunned()
    {
        // This state has no time limit of its own; it lasts until another one is entered.
        if (GameLogic.player is not { vortex: { } vortex }) return;
        // The pull grows from SpeedOfSuction to 100 during the first second.
        SetSpeed(Util.Remap(m_stateTime, 0, 1, SpeedOfSuction, 100));
        MoveTowardsPoint(vortex.GetSuctionPos(m_stateTime, m_vortexRandomizer, 1, 1), snapVelocity: true);
    }

    private void UpdateIgnited()
    {
        // A new goal is drawn on arrival or when the time for the old one is up. Each draw moves
        // the limit on by 0.2 seconds. The goal lies round the present place and not round a fixed
        // one, so the fish darts about freely.
        if (m_stateTime > m_igniteChangeTime || Vector3.DistanceSquared(Thing.Position, m_igniteDestPos) < 1)
        {
            m_igniteChangeTime += 0.2f;
            m_igniteDestPos = Thing.Position + Util.RandInsideUnitCircle() * 4;
        }
        MoveTowardsPoint(m_igniteDestPos);
    }

    protected virtual void UpdateMedusaStunned()
    {
        Drift(-5);
        if (m_stateTime > m_medusaStunTime) SetStateWander();
    }
}
