public partial class AISwimmer
{
    /// <summary>
    /// EvadeStep is added to the present x in each frame, so a fleeing swimmer does not reach its
    /// goal. ShortestFlight keeps the division in ThrowProjectile finite when the shark is straight
    /// above or below.
    /// </summary>
    private const float AtGoal = 0.1f, EvadeStep = 10, FacingCamera = 90, ShortestFlight = 0.1f;
    private const int PanicPose = 2;

    private static readonly Sfx[] penguinCalls =
        [Sfx.sfx_penguinIdle1, Sfx.sfx_penguinIdle2, Sfx.sfx_penguinIdle3, Sfx.sfx_penguinIdle4];

    private bool IsDancer => m_isVudiz || m_isCrooner;
    private bool IsPrankster => m_isSharkMan || m_isElf;

    /// <summary>
    /// Asks for the clip state too, so turning or standing does not count as strolling.
    /// </summary>
    private bool IsStrolling => m_isBeachBystander && m_state == State.wander && m_mode == Mode.walk
        && m_animControl.state == AnimControl.State.swim;

    // ---- to and fro

    private void SetStateWander()
    {
        // Must come before Enter, which overwrites m_state. The calm follows a flight only, not a
        // stun or a rest.
        if (m_state == State.evade) m_evadeDisableTimer = m_evadeLockTime;
        Enter(State.wander);
        m_targetObject = null;
        m_animControl.panic = false;
        m_walkTimer = 0;
        m_idleWaitTime = Util.RandRange(m_idleOffTimeMin, m_idleOffTimeMax);
    }

    private void UpdateWander()
    {
        UpdateMode();
        // With a home at 50 and a range of 20 it goes to and fro between 30 and 70.
        var goal = m_homePos.X + (m_wanderDirRight ? m_wanderRangeX : -m_wanderRangeX);
        m_movementControl.MoveTowardsXPos(goal);
        // A turn left pending by TriggerEntered is made here at once and cleared, wherever the
        // goal is.
        if (MathF.Abs(goal - X) < AtGoal || m_hasToTurn) (m_hasToTurn, m_wanderDirRight) = (false, !m_wanderDirRight);
        CheckIdle();
        if (GameLogic.player is not { } shark) return;
        CheckShoot(shark);
        CheckEvade(shark);
    }

    // ---- standing about

    private void CheckIdle()
    {
        // The walk timer grows while strolling only, because && stops before the addition
        // otherwise. SetStateWander sets it back to zero.
        if (IsDancer && m_mode == Mode.walk) CheckDance();
        else if (IsStrolling && (m_walkTimer += Clock.Delta) > m_idleWaitTime) SetStateIdle(panicIdle: false);
    }

    private void CheckDance()
    {
        m_currentIdleTimer += Clock.Delta;
        if (m_currentIdleTimer < m_maxIdleTimer) return;
        m_currentIdleTimer = 0;
        // With 5 seconds and a chance of 0.2, a dance begins after about 25 seconds of walking on
        // average. The timer starts again whether or not he dances.
        if (Util.Rand01() > m_idleProbability) return;
        SetStateIdle(panicIdle: false);
        // Must follow SetStateIdle, whose clip it replaces. UpdateIdle does not call UpdateMode,
        // so the dance lasts until the wait is over.
        SetMode(Mode.dance);
    }

    private void SetStateIdle(bool panicIdle)
    {
        m_movementControl.SnapStop();
        Enter(State.idle);
        m_idleRot = IsDancer ? FacingCamera : Util.RandAngleDegrees();
        if (m_canSwim) m_animControl.PlayBeachIdle(panicIdle ? PanicPose : Util.RandRange(0, 1));
        else m_animControl.PlayIdle();
        m_idleWaitTime = panicIdle && IsPrankster ? 1 : Util.RandRange(m_idleOnTimeMin, m_idleOnTimeMax);
        if (panicIdle) return;
        if (m_isSharkMan) Surroundings.Play(Sfx.sfx_SharkManLaugh, Thing.Position);
        if (m_isElf) Say(Sfx.sfx_SharkManLaugh);
    }

    private void UpdateIdle()
    {
        m_movementControl.SnapStop();
        m_movementControl.RotateToYawAngle(m_idleRot);
        if (m_isElf) Say(Sfx.sfx_SharkManLaugh);
        if (m_isPenguin) PlayPenguinIdleSound();
        if (m_stateTime <= m_idleWaitTime) return;
        // Ends dance or prayer without starting a clip, so playingPanicIdle below still tells of
        // the pose just held. The next UpdateMode then finds a mode that differs and starts the
        // right clip.
        SetMode(Mode.none);
        if (!m_animControl.playingPanicIdle) { SetStateWander(); return; }
        // Without a shark the target is null, and the next UpdateEvade goes back to wandering.
        SetStateEvade(Shark);
        UpdateMode();
    }

    /// <summary>
    /// Rolled in each frame, so about one frame in a hundred starts a call.
    /// </summary>
    private void PlayPenguinIdleSound() { if (Util.Rand01() > 0.99f) Say(Dice.Pick(penguinCalls)); }
    private void Say(Sfx sound) => Surroundings.Play(sound, Get<SoundSource>());

    // ---- fleeing

    private bool IsNear(Vector3 shark) => MathF.Abs(shark.X - X) <= m_seeAttackerDistanceX;
    /// <summary>
    /// For a swimmer at 0 and a distance of 1, a shark at -3 is too deep and one at -0.5 is not.
    /// Above water no height is too much.
    /// </summary>
    private bool IsTooDeep(Vector3 shark) => shark.Y < 0 && MathF.Abs(shark.Y - Thing.Position.Y) > m_seeAttackerDistanceY;

    private void CheckEvade(ZELK.Player shark)
    {
        if (m_evadeDisableTimer > 0 || m_animControl.state is not (AnimControl.State.turn or AnimControl.State.swim)) return;
        if (shark.IsCloaking || m_playerReaction != PlayerReaction.avoid || !IsNear(shark.position)) return;
        // The order matters: this one flees from a shark under water at any depth, so it is asked
        // before IsTooDeep, and prays when the shark is in the air. Walking bystanders first
        // freeze in a panic pose, and UpdateIdle turns that into flight.
        if (m_isVudiz && shark.position.Y < 0) SetStateEvade(shark.Thing);
        else if (IsTooDeep(shark.position)) return;
        else if (m_isVudiz) { SetStateIdle(panicIdle: true); SetMode(Mode.pray); }
        else if (m_isBeachBystander && m_mode == Mode.walk && !IsPrankster) SetStateIdle(panicIdle: true);
        else SetStateEvade(shark.Thing);
    }

    private void SetStateEvade(Thing? threat)
    {
        Enter(State.evade);
        m_targetObject = threat;
        m_animControl.panic = true;
        if (m_isElf) Say(Sfx.sfx_beachbystander_male_aarrgh);
    }

    private void UpdateEvade()
    {
        UpdateMode();
        // Cloaking ends a flight at once, and through SetStateWander starts the calm as a timeout
        // does.
        if (!m_targetObject.Alive() || GameLogic.player is { IsCloaking: true }) { SetStateWander(); return; }
        m_movementControl.MoveTowardsXPos(X + (X > m_targetObject.Position.X ? EvadeStep : -EvadeStep));
        if (m_stateTime > m_evadeTimeout) SetStateWander();
    }

    // ---- snowballs

    private void CheckShoot(ZELK.Player shark)
    {
        if (m_playerReaction != PlayerReaction.attack || m_attackTime > 0 || !IsStrolling) return;
        if (!shark.IsCloaking && IsNear(shark.position) && !IsTooDeep(shark.position)) SetStateShoot(shark.Thing);
    }

    private void SetStateShoot(Thing target)
    {
        Enter(State.shoot);
        m_targetObject = target;
        m_animControl.panic = false;
        m_animControl.PlayShoot();
        // Runs from the start of the clip. The ball itself leaves on the clip's shoot event, and
        // UpdateTimers shows a new one in the hand when this time is up.
        m_attackTime = m_attackCoolDownTime;
    }

    private void UpdateShoot()
    {
        m_movementControl.SnapStop();
        if (m_targetObject.Alive()) m_movementControl.RotateToLeftRightDir(m_targetObject.Position.X >= X);
        if (m_animControl.state != AnimControl.State.shoot || !m_animControl.isFinished) return;
        SetStateWander();
        // The mode has not changed while shooting, so it is set again to replace the finished clip
        // with that of moving.
        SetMode(m_mode);
    }

    public void OnAnimEvent(AnimControl.AnimEventData data) { if (data.animEvent == AnimControl.AnimEvent.shoot) ThrowProjectile(); }

    /// <summary>A lob that comes down where the shark is now.</summary>
    private void ThrowProjectile()
    {
        ShowSnowball(false);
        if (!m_attackTransform.Alive() || !m_attackProjectilePrefab.Alive() || GameLogic.player is not { } shark) return;
        var from = m_attackTransform.Position.XY0();
        var way = shark.position - from;
        var ball = SpawnerManager.Spawn(m_attackProjectilePrefab, null, from,
            Maths.About(Vector3.UnitZ, Util.ToAngleDegreesXY(way)), 1, -1);
        var time = MathF.Max(ShortestFlight, MathF.Abs(way.X) / m_attackProjectileSpeed);
        // Solves way.Y = v * t + g * t * t / 2 for v. With a way of (6, 2), a speed of 15 and a
        // gravity of -10, t is 0.4 and v is (2 + 0.8) / 0.4 = 7.
        var velocity = new Vector3(way.X < 0 ? -m_attackProjectileSpeed : m_attackProjectileSpeed,
            (way.Y - 0.5f * Physics.Gravity.Y * time * time) / time, 0);
        ball.Get<Projectile>()?.Init(velocity, m_attackDamage, false);
        Surroundings.Play(Sfx.sfx_lobSnowball, Thing.Position);
    }

    private void ShowSnowball(bool shown) { if (m_attackDummy.Alive() && m_attackDummy.Get<View>() is { } view) view.On = shown; }
}
