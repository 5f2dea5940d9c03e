/// <summary>An ordinary crab: it paces its stretch of floor or ceiling, and pinches a shark that comes close.</summary>
public class AICrab : AIClawed
{
    /// <summary>
    /// Rolled once a frame, not once a second: at 60 frames a second a burning crab turns like this
    /// about every 17 seconds.
    /// </summary>
    private const float ChanceOfPanicTurn = 0.001f;

    /// <summary>
    /// The range counts to either side of home: with home at 100 and a range of 5 it paces between
    /// 95 and 105.
    /// </summary>
    [Stored] public float m_wanderRangeX = 5, m_speedMin = 5, m_speedMax = 10;
    [Stored] public bool m_canAttack = true;

    private bool m_wanderDirRight, m_playingAttackAnim;

    /// <summary>How long the present stun lasts, and where it holds the crab.</summary>
    private float m_stunTime, m_stunPosX;

    private Thing? m_targetObj;

    private float WanderGoal => m_homeX + (m_wanderDirRight ? m_wanderRangeX : -m_wanderRangeX);

    protected override void FirstFrame()
    {
        // Must come first: the lines below need m_movementControl, and WanderGoal needs m_homeX.
        base.FirstFrame();
        m_wanderDirRight = Util.RandBool();
        m_movementControl.movementSpeed = Util.RandRange(m_speedMin, m_speedMax);
        SetStateWander();
    }

    protected override void Frame()
    {
        if (App.paused) return;
        m_stateTime += Clock.Delta;
        // Runs before the state's update, because UpdateWander reads the m_playingAttackAnim that
        // it sets. A crab in the die state has no case below and is no longer steered.
        UpdateAnimation();
        switch (m_state)
        {
            case State.wander: UpdateWander(); break;
            case State.laserStunned or State.frozen or State.medusaStunned: UpdateStunned(); break;
            case State.ignited: UpdateIgnited(); break;
            case State.vortexStunned: UpdateVortexStunned(); break;
            case State.lure: UpdateLure(); break;
        }
    }

    private void UpdateAnimation()
    {
        // Taken before the walk is started again, so the flag still holds in the frame in which
        // the clip ends, and the next pinch waits at least one frame.
        m_playingAttackAnim = m_animControl.state == AnimControl.State.attack;
        if (m_playingAttackAnim && m_animControl.isFinished) m_animControl.PlayWalkRight();
        else if (m_animControl.state == AnimControl.State.swim) m_animControl.UpdateWalkAnim(WalkSpeed);
    }

    // ---- walking and pinching

    private void UpdateWander()
    {
        var (x, goal) = (Thing.Position.X, WanderGoal);
        m_movementControl.MoveTowardsPointX(goal);
        // Having passed the goal counts as having reached it, so a step that overshoots still
        // turns the crab round.
        if ((m_wanderDirRight ? x >= goal : x <= goal) || m_movementControl.atTargetPoint) TurnBack();
        if (!m_playingAttackAnim) CheckAttack();
    }

    private void TurnBack() => m_wanderDirRight = !m_wanderDirRight;

    /// <summary>
    /// Only starts the clip. The damage comes from the clip's own event, so a shark that has moved
    /// out of the claw's reach by then is not hurt.
    /// </summary>
    private void CheckAttack()
    {
        if (m_canAttack && GameLogic.player is { } shark && shark.CanBeAttacked() && IsSharkWithin(m_seeVictimRange))
        {
            m_animControl.PlayAttack();
        }
    }

    public void OnAnimEvent(AnimControl.AnimEventData data)
    {
        if (data.animEvent == AnimControl.AnimEvent.damage) CheckInflictAttackDamage(data.userData == 1);
    }

    private void CheckInflictAttackDamage(bool rightHand)
    {
        if (!TouchesShark(ClawPosition(rightHand))) return;
        // There is a player here, since TouchesShark is false without one.
        var shark = GameLogic.player!;
        shark.OnAttackDamage(m_attackDamage, Thing, ZELK.Player.DamageBlood.small, true);
        shark.ApplyJolt((shark.position - Thing.Position).Unit() * m_damagePlayerJoltSpeed, 1);
    }

    private void UpdateIgnited()
    {
        if (Util.Rand01() < ChanceOfPanicTurn) TurnBack();
        UpdateWander();
    }

    /// <summary>
    /// The goal is still the end of its stretch, but it turns as soon as it has passed the target,
    /// and so paces to and fro across it. Going right at 12 with the target at 10, it is 2 beyond
    /// and turns. Without a live target the difference is 0, which counts as passed in both
    /// directions.
    /// </summary>
    private void UpdateLure()
    {
        m_movementControl.MoveTowardsPointX(WanderGoal);
        var beyond = m_targetObj.Alive() ? Thing.Position.X - m_targetObj.Position.X : 0;
        if ((m_wanderDirRight ? beyond >= 0 : beyond <= 0) || m_movementControl.atTargetPoint) TurnBack();
    }

    protected override void ContactStays(Contact contact)
    {
        // Only contacts on the default layer count. In a fall or in the vortex the crab does not
        // walk, so there is no slope to follow and no reason to turn.
        if (contact.Other.Layer != GameLayers.Default || IsFalling || m_state == State.vortexStunned) return;
        var (isSteep, opposes) = (false, false);
        foreach (var point in contact.Points)
        {
            isSteep |= IsTooSteep(point.Normal);
            // The comparison with 0 is made first: walking right, a wall ahead has a normal that
            // points left, with X below 0, and opposes the crab.
            opposes |= m_wanderDirRight == point.Normal.X < 0;
        }
        // Once it has turned, the same wall no longer opposes it, so it does not turn back at the
        // next contact. A steep point behind it lands in FollowGentleSlope, which ignores it.
        if (isSteep && opposes) TurnBack(); else FollowGentleSlope(contact);
    }

    // ---- what happens to it

    private void Enter(State next) => (m_state, m_stateTime) = (next, 0);
    private void SetStateWander() => Enter(State.wander);

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator) => Enter(State.die);
    public override void OnLaserStun(float stunTime) => Hold(State.laserStunned, stunTime);
    public override void OnStunByHit(float stunTime) => Hold(State.laserStunned, stunTime);
    public override void OnFreeze(float freezeTime) => Hold(State.frozen, freezeTime);
    /// <summary>
    /// The assignment keeps the time in the inherited field and passes the same value on.
    /// </summary>
    public override void OnMedusaStun(float stunTime) => Hold(State.medusaStunned, m_medusaStunTime = stunTime);

    /// <summary>
    /// A new stun replaces the one that runs, even if it is shorter: a stun of 3 seconds that comes
    /// 1 second into a freeze of 10 ends the whole after 3 more.
    /// </summary>
    private void Hold(State stun, float seconds)
    {
        Enter(stun);
        (m_stunTime, m_stunPosX) = (seconds, Thing.Position.X);
        // Cuts off a pinch under way, so that a held crab does not go on with its attack.
        if (m_animControl is { state: AnimControl.State.attack }) m_animControl.PlayWalkRight();
    }

    private void UpdateStunned()
    {
        // Steers to the spot where it was caught, so that a crab pushed aside goes back there.
        m_movementControl.MoveTowardsPointX(m_stunPosX);
        if (m_stateTime <= m_stunTime) return;
        // Kept because SetStateWander overwrites m_state, and the old state decides which timeout
        // the Edible hears of. A stun by a hit uses laserStunned too and ends the same way.
        var stun = m_state;
        SetStateWander();
        if (Get<Edible>() is not { } edible) return;
        if (stun == State.laserStunned) edible.OnLaserStunTimeOut();
        else if (stun == State.frozen) edible.OnFrozenTimeOut();
        else edible.OnMedusaStunTimeOut();
    }

    public override void OnIgnite(float igniteTime, KillAccumulator? killAccumulator)
    {
        m_state = State.ignited;
        // Twice a fresh roll: with limits of 5 and 10 it runs at 10 to 20.
        m_movementControl.movementSpeed = 2 * Util.RandRange(m_speedMin, m_speedMax);
    }

    public override void OnLured(Thing? target, bool on)
    {
        Enter(on ? State.lure : State.wander);
        m_targetObj = target;
    }

    public override void OnVortexStun()
    {
        m_movementControl.OnVortexStun();
        // Sets m_stateTime to 0, from which UpdateVortexStunned works out both the speed and the
        // place in the suction.
        Enter(State.vortexStunned);
        m_movementControl.movementSpeed = Suction.FirstSpeed;
        // Clears only the lock on Z, because the suction may also draw the crab in depth; the
        // other locks stay.
        m_rigidbody.FreezePosition &= ~Axes.Z;
        m_animControl.PlayDie(false);
    }

    private void UpdateVortexStunned()
    {
        // Without a player or a vortex it gets no new target this frame, but stays in the state.
        if (GameLogic.player is not { vortex: { } vortex }) return;
        m_movementControl.movementSpeed = Suction.SpeedAfter(m_stateTime);
        m_movementControl.MoveTowardsPoint(vortex.GetSuctionPos(m_stateTime, 0, 0, Suction.TimeScale), true, false);
    }
}
