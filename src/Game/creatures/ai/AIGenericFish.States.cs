/*
 * Carries the fish from one state to another. Each SetState method goes through Enter, which
 * switches m_state, restarts m_stateTime and ends the stun left behind; only then are speed,
 * target and durations set for the new state. The update methods read these values frame by frame,
 * and most timed states end in SetStateWander. BecomeCalm and BecomeHeld are the shared beginnings
 * of the states in which the fish is helpless.
 */
using ZELK.MissionSystem;

public partial class AIGenericFish
{
    private const float SpeedOfSuction = 10, SpeedWhenLaserStunned = 8;

    /// <summary>Whatever begins, the stun before it is over, and so is what it did to the creature.</summary>
    private void Enter(State next)
    {
        var before = m_state;
        m_state = next;
        m_stateTime = 0;
        // Entering the same state again only restarts its time: a second freeze prolongs the first
        // without a time-out in between. Death skips the clean-up as well.
        if (before == next || next == State.die) return;
        // These are the states whose handlers change the clip rate. The test for m_animControl
        // applies to all of them, not just to the last.
        if (before is State.stunned or State.laserStunned or State.frozen or State.medusaStunned or State.ignited && m_animControl.Alive())
        {
            m_animControl!.SetLocalRateScale(1);
        }
        // The Edible is told however the stun ends, not only when its time runs out: a frozen fish
        // hit by the laser still gets OnFrozenTimeOut. By then m_state is already the new one, but
        // its speed and target are not yet set.
        if (before is not (State.laserStunned or State.frozen or State.medusaStunned) || Get<Edible>() is not { } edible) return;
        if (before == State.laserStunned) edible.OnLaserStunTimeOut();
        else if (before == State.frozen) edible.OnFrozenTimeOut();
        else edible.OnMedusaStunTimeOut();
    }

    /// <summary>Neither hunts nor flees any more.</summary>
    private void ForgetOthers()
    {
        m_targetObject = null;
        m_beingChased = false;
        if (m_shoalObject.Alive()) m_shoalObject.avoidObject = null;
    }

    private void BecomeCalm(State next)
    {
        Enter(next);
        // No lock time remains, so after the stun it can react to others as soon as it wanders.
        m_evadeDisableTimer = 0;
        ForgetOthers();
    }

    private void BecomeHeld(State next)
    {
        BecomeCalm(next);
        // The place where it was caught: Wobble circles round it and UpdateHitStunned holds the
        // fish there.
        m_stunPos = m_stunDestPos = Thing.Position;
    }

    protected void SetSpeed(float speed) { if (m_movementControl.Alive()) m_movementControl.movementSpeed = speed; }

    public virtual void SetStateIdle() => Enter(State.idle);

    public virtual void SetStateWander()
    {
        // This and the mission event must come before Enter, as both depend on the state being
        // left. The lock time keeps the fish from resuming at once the hunt or flight it has just
        // ended.
        if (m_state is State.chase or State.evade) m_evadeDisableTimer = m_evadeLockTime;
        if (m_state == State.chase && m_isAnEncounter && GameLogic.player is { IsVudivuzed: true, isDead: false })
        {
            MissionEventManager.Instance.EventFired(new ScapeEncounterMissionEvent());
        }
        Enter(State.wander);
        ForgetOthers();
        SetSpeed(m_wanderSpeed);
        UpdateAbility(false);
        // From now on the player is ignored, and IsEnemyAttacker is false as well.
        if (Surroundings.Area == AreaTransitionManager.Area.Hyperspace) m_playerReaction = PlayerReaction.ignore;
    }

    public virtual void SetStateLure(Thing? target)
    {
        Enter(State.lure);
        // Half the shark's speed, so a lured fish cannot outrun it: 12 gives 6.
        SetSpeed((App.sharkStats.Alive() ? App.sharkStats.sharkSpeed : m_moveSpeedEvade) * 0.5f);
        m_targetObject = target;
    }

    public void SetStateChase(Thing? target, bool isPlayer)
    {
        Enter(State.chase);
        // Also lowers a lunge speed left from before, so that TryAttack can start a new lunge.
        SetSpeed(m_moveSpeedEvade);
        m_targetObject = target;
        m_targetIsPlayer = isPlayer;
        m_isAnEncounter |= m_isEnemyVudivuzed;
    }

    public virtual void SetStateEvade(Thing? target, bool isTargetChasingUs)
    {
        Enter(State.evade);
        SetSpeed(m_moveSpeedEvade);
        m_targetObject = target;
        m_beingChased = isTargetChasingUs;
        // Lets the shoal steer away from the same danger; ForgetOthers takes it back.
        if (m_shoalObject.Alive()) m_shoalObject.avoidObject = target;
    }

    public void SetStateDie()
    {
        Enter(State.die);
        m_targetObject = null;
    }

    /// <summary>Held in somebody's mouth.</summary>
    public void SetStateStunned()
    {
        BecomeHeld(State.stunned);
        SetSpeed(m_stunMoveSpeed);
    }

    public void SetStateLaserStunned(float stunTime)
    {
        BecomeHeld(State.laserStunned);
        SetSpeed(SpeedWhenLaserStunned);
        m_laserStunTime = stunTime;
        DisableAbilities();
    }

    /// <summary>Turns belly up.</summary>
    public void SetStateHitStunned(float stunTime)
    {
        BecomeHeld(State.hitStunned);
        // A clip that goes on turning the body would fight with the stun.
        if (ClipNow == AnimControl.State.turn) m_animControl!.BreakOffTurn();
        SetSpeed(0);
        // Start and goal of the roll in UpdateHitStunned; the start is the pose at the moment of
        // the blow.
        m_stunStartRotation = Thing.Rotation;
        m_stunRotation = Maths.FromAngles(180, 0, 0);
        m_hitStunTime = stunTime;
        DisableAbilities();
    }

    public void SetStateVortexStunned()
    {
        // Without a mover nothing could draw it in, so the state is not entered at all.
        if (!m_movementControl.Alive()) return;
        Enter(State.vortexStunned);
        ForgetOthers();
        SetSpeed(SpeedOfSuction);
        // Clears the Z lock alone, so that the suction can pull it out of the plane of play while
        // other locks stay.
        if (m_rigidbody.Alive()) m_rigidbody.FreezePosition &= ~Axes.Z;
        m_vortexRandomizer = Util.Rand01();
        if (m_animControl.Alive()) m_animControl.PlaySwim(0);
    }

    public void SetStateFrozen(float freezeTime)
    {
        BecomeHeld(State.frozen);
        SetSpeed(0);
        m_frozenTime = freezeTime;
        DisableAbilities();
    }

    public void SetStateMedusaStunned(float stunTime)
    {
        BecomeHeld(State.medusaStunned);
        SetSpeed(0);
        m_medusaStunTime = stunTime;
        DisableAbilities();
    }

    public void SetStateIgnited(float igniteTime)
    {
        BecomeCalm(State.ignited);
        SetSpeed(m_lungeAttackSpeed);
        // Zero makes the first UpdateIgnited draw a goal at once.
        m_igniteChangeTime = 0;
        DisableAbilities();
    }

    /// <summary>The shark is dead: whoever killed it has nothing more to do here.</summary>
    public void LeaveScreenAndDie()
    {
        // Only attackers leave; for harmless fish the call does nothing.
        if (!IsEnemyAttacker()) return;
        m_outofScreenPoint = FindWayOut();
        Enter(State.goOutOftheScreen);
        SetSpeed(m_moveSpeedEvade * 4);
        // It is gone soon enough: the player wants to see who it was.
        if (m_movementControl.Alive()) m_movementControl.smoothVelocityChange = true;
    }

    /// <summary>Some direction in which it gets out of sight, or as far as it can see.</summary>
    private Vector3 FindWayOut()
    {
        const float far = 100;
        var from = Thing.Position;
        var ahead = Thing.Right.XY0().Unit();
        // Starts in a random direction and tries the full circle in steps of one degree, so that
        // not all leave the same way. The first direction with nothing in its path for 100 units
        // is taken.
        var first = Util.RandRange(0, 359);
        for (var i = 0; i < 360; i++)
        {
            var way = Util.RotateXYDegrees(ahead, first + i);
            if (!Physics.Ray(from, way, out var hit, far, GameLogic.layerBitDefault, triggers: false)) return from + way * far;
            if (IsOnScreen(hit.Point)) return hit.Point;
        }
        return from + ahead * far;
    }

    private static bool IsOnScreen(Vector3 point) => GameLogic.gameCamera is { } camera && camera.IsOnScreen3D(point);

    private void UpdateAbility(bool turnOn) { if (m_ability.Alive()) m_ability.SetAbility(turnOn); }

    private void DisableAbilities()
    {
        // A creature with an ability cycle has that restarted; only without one is m_ability
        // switched off directly.
        if (Thing.GetBelow<ZELK.AbilityControlAI>() is { } cycle) cycle.RestartCycle(10);
        else UpdateAbility(false);
    }
}
