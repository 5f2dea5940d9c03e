public partial class AIGiantCrab
{
    private const string AttackWeakPoint = "IG_TEXTPULSE_ATTACK_WEAK";
    private const float SizeWhenDown = 0.7f;

    /// <summary>
    /// m_targetX is shared by strolling and running away, so each sets it on entry.
    /// </summary>
    private float m_targetX, m_pauseTimer, m_attackWaitTimer;
    private int m_numAttacksAttempted;
    private bool m_hitPlayer, m_isPlayingAttackAnim, m_isPlayingHitReactAnim;
    private bool m_isAboutToDie, m_waitingForDeathBlow, m_downToLastHit, m_restoreDeathFrame;

    /// <summary>
    /// Applies to strolls and chases; running away has its own fixed speed.
    /// </summary>
    private float Haste => m_downToLastHit ? m_speedScaleOnLastHit : 1;

    private void Enter(BossState next)
    {
        (m_bossState, m_stateTime) = (next, 0);
        // Nobody is sent at a weak point that has closed, or has just been hit for the last time.
        if (GameLogic.Messages.OrNone() is { } messages) messages.TakeBack(Localization.Get(AttackWeakPoint));
    }

    private static void Announce(string key) => Surroundings.Announce(ScreenMessage.EPresetStyle.InfoBlink, Localization.Get(key));

    // ---- strolling

    private void SetStateMuckAbout()
    {
        Enter(BossState.muckAbout);
        m_pauseTimer = 0;
        m_animControl.PlayWalkRight();
        SetNewMuckAboutTarget();
    }

    private void SetNewMuckAboutTarget()
    {
        // One toss decides both distance and speed: at scale 1 a dash covers 10 to 14 at 32 to 48,
        // a walk 14 to 40 at 10 to 20.
        var dashes = Util.RandBool();
        var distance = dashes
            ? Util.RandRange(m_muckAboutDistanceMin, m_muckAboutFastDistance) : Util.RandRange(m_muckAboutFastDistance, m_muckAboutDistanceMax);
        var x = Thing.Position.X;
        // A second toss picks the side, and the other side is taken if the distance does not fit.
        // In an arena from 0 to 100, a stroll of 20 from 90 goes left to 70 whichever way the toss
        // falls.
        var goesRight = Util.RandBool() ? x + distance <= m_arenaRight : x - distance < m_arenaLeft;
        m_targetX = goesRight ? x + distance : x - distance;
        m_movementControl.movementSpeed = Haste * (dashes
            ? Util.RandRange(m_speedMuckAboutFastMin, m_speedMuckAboutFastMax)
            : Util.RandRange(m_speedMuckAboutNormalMin, m_speedMuckAboutNormalMax));
    }

    private void UpdateMuckAbout()
    {
        // During a pause no other change of state is looked at, though m_stateTime runs on.
        if (m_pauseTimer > 0) { Pause(); return; }
        m_movementControl.MoveTowardsPointX(m_targetX);
        // The order matters: arriving comes before the times, and running away, due at 10 seconds,
        // before the attack allowed from 2. m_stateTime counts from the start of the state, not of
        // the single stroll.
        if (m_movementControl.atTargetPoint) m_pauseTimer = Util.RandRange(m_muckAboutPauseTimeMin, m_muckAboutPauseTimeMax);
        else if (m_stateTime >= m_muckAboutGoToRunAwayTime) SetStateRunAway();
        else if (m_stateTime >= m_muckAboutNoAttackTime) CheckGoToAttack();
    }

    private void Pause()
    {
        // Its own place as the goal keeps it standing.
        m_movementControl.MoveTowardsPointX(Thing.Position.X);
        // Stops at exactly 0, which the next line tests for.
        m_pauseTimer = MathF.Max(0, m_pauseTimer - Clock.Delta);
        if (m_pauseTimer == 0) SetNewMuckAboutTarget();
    }

    private void CheckGoToAttack() { if (IsSharkWithin(m_seeVictimRange)) SetStateAttack(); }

    // ---- a series of blows

    private void SetStateAttack()
    {
        Enter(BossState.attack);
        m_hitPlayer = m_isPlayingAttackAnim = false;
        m_numAttacksAttempted = 0;
        // The first blow waits longer than those that follow, 1 second against 0.25 by default.
        m_attackWaitTimer = m_attackTimeFirst;
    }

    private void UpdateAttack()
    {
        if (GameLogic.player is not { } shark) { SetStateMuckAbout(); return; }
        m_attackWaitTimer = MathF.Max(0, m_attackWaitTimer - Clock.Delta);
        // The goal is held inside the arena, so a shark that leaves is followed only to the edge.
        Chase(MathF.Min(MathF.Max(shark.position.X, m_arenaLeft), m_arenaRight));
        if (m_attackWaitTimer == 0 && !m_isPlayingAttackAnim && IsSharkWithin(m_attackVictimRange)) Swing(shark.position.X);
        if (m_isPlayingAttackAnim)
        {
            // UpdateAnimation has run earlier in the frame and has put a finished attack clip back
            // to walking. Any other clip therefore means that the blow is over, and only then is
            // it counted; PlayAttackOneTwo counts as one.
            if (m_animControl.state == AnimControl.State.attack) return;
            (m_isPlayingAttackAnim, m_attackWaitTimer) = (false, m_attackTimeAfterAttack);
            m_numAttacksAttempted++;
        }
        var isOver = m_numAttacksAttempted >= m_maxAttackAttempts;
        // Reached only between blows. Three blows without a hit open the weak point; a series with
        // a hit, or one that takes longer than m_attackStateMaxTime, ends in a stroll.
        if (isOver && !m_hitPlayer) SetStateVulnerable();
        else if (isOver || m_stateTime > m_attackStateMaxTime) SetStateMuckAbout();
    }

    private void Chase(float x)
    {
        var speed = MathF.Abs(x - Thing.Position.X) > m_attackChaseFastDist ? m_speedAttackChaseFast : m_speedAttackChase;
        // With two of three blows done it rushes in at the last one's speed, however near the
        // shark is.
        if (m_numAttacksAttempted + 1 == m_maxAttackAttempts) speed = m_speedAttackChaseLastOne;
        // Stands still while it strikes.
        m_movementControl.movementSpeed = m_isPlayingAttackAnim ? 0 : speed * Haste;
        m_movementControl.MoveTowardsPointX(x);
    }

    private void Swing(float sharkX)
    {
        // Half of the blows use both claws; the rest use the claw on the shark's side, the left
        // one if both are at the same X.
        if (Util.RandBool()) m_animControl.PlayAttackOneTwo();
        else if (Thing.Position.X >= sharkX) m_animControl.PlayAttackLeftSlow();
        else m_animControl.PlayAttackRightFast();
        m_isPlayingAttackAnim = true;
        Surroundings.Play(Sfx.sfx_GiantCrabAttackSwipe, Thing.Position);
    }

    // ---- out of breath

    private void SetStateVulnerable()
    {
        Enter(BossState.vulnerable);
        m_animControl.PlayVulnerable();
        (m_movementControl.movementSpeed, m_rigidbody.Velocity) = (0, Vector3.Zero);
        (m_isPlayingHitReactAnim, m_weakPointWibblePhase) = (false, 0);
        // Must follow Enter, which takes this very message back.
        Announce(AttackWeakPoint);
    }

    private void UpdateVulnerable()
    {
        if (!m_isPlayingHitReactAnim)
        {
            // The weaker it is, the shorter the chance: 3 seconds at full health, 2.25 at half and
            // 1.5 at none. Once it has been hit this limit no longer applies.
            var open = Maths.Lerp(m_vulnerableStateTimeEnd, m_vulnerableStateTimeStart, Maths.Clamp01(m_health));
            if (m_stateTime > open) SetStateMuckAbout();
            return;
        }
        // The hit clip is over when UpdateAnimation has put the crab back to walking.
        if (m_animControl.state == AnimControl.State.hitReact) return;
        m_isPlayingHitReactAnim = false;
        if (!m_isAboutToDie) { SetStateRunAway(); return; }
        SetStateNearlyDead();
        // Saved at once, so that a crab that leaves from here on comes back in this place.
        SaveDeathTransform();
    }

    private void SetStateRunAway()
    {
        Enter(BossState.runAway);
        m_targetX = Util.RandBool() ? m_arenaLeft : m_arenaRight;
        m_animControl.PlayWalkRight();
        m_movementControl.movementSpeed = m_runAwaySpeed;
    }

    private void UpdateRunAway()
    {
        m_movementControl.MoveTowardsPointX(m_targetX);
        // Runs from one end of the arena to the other until the time is up.
        if (m_movementControl.atTargetPoint) m_targetX = m_targetX == m_arenaLeft ? m_arenaRight : m_arenaLeft;
        if (m_stateTime > m_runAwayStateMaxTime) SetStateMuckAbout();
    }

    // ---- gone down

    private void SetStateNearlyDead()
    {
        Enter(BossState.nearlyDead);
        m_animControl.PlayDie(false);
        m_isPlayingAttackAnim = m_isPlayingHitReactAnim = m_waitingForDeathBlow = false;
        m_movementControl.movementSpeed = m_weakPointWibblePhase = 0;
        Surroundings.Play(Sfx.sfx_crabgiant_death, Thing.Position);
        var ball = Get<SphereCollider>()!;
        // Shrinks the ball but keeps its lowest point: radius 2 becomes 1.4 with the centre at
        // -0.6, and the bottom stays at -2. Both values are worked out before either is assigned,
        // so the centre still sees the old radius.
        var radius = ball.Radius * SizeWhenDown;
        (ball.Centre, ball.Radius) = (new Vector3(0, radius - ball.Radius, 0), radius);
        // After the change, so that the movement control takes the new radius.
        m_movementControl.RefreshCollisionRadius();
    }

    private void UpdateNearlyDead()
    {
        // Only in the first update after a return, so that the crab lies there already and does
        // not fall again.
        if (m_restoreDeathFrame) m_animControl.PlayDieLastFrame();
        m_restoreDeathFrame = false;
        // Saved each frame, since the body may still move after it has gone down.
        SaveDeathTransform();
        if (m_waitingForDeathBlow || m_stateTime <= m_finalWeakPointAppearTime) return;
        // Opens the weak point through ShouldShowWeakPoint and keeps the message from being
        // repeated.
        m_waitingForDeathBlow = true;
        Announce(AttackWeakPoint);
    }

    private void SaveDeathTransform()
    {
        if (m_spawnerData.Alive()) (m_spawnerData.deathPos, m_spawnerData.deathRot) = (Thing.Position, Thing.Rotation);
    }

    /// <summary>One that left before it had gone down has no pose, and goes down where it comes back.</summary>
    private void RestoreStateNearlyDead()
    {
        // A zero position stands for no saved pose.
        if (m_spawnerData!.deathPos != Vector3.Zero) Thing.Teleport(m_spawnerData.deathPos, m_spawnerData.deathRot);
        SetStateNearlyDead();
        // Set after SetStateNearlyDead, which starts the die clip; the next update jumps to its
        // last frame.
        m_restoreDeathFrame = true;
    }
}
