/*
 * Takes a baby from the choice of a prey to its end. While it wanders, CheckStartAttack asks
 * FindPrey for a target and enters chase, by way of convertGold when the prey can be gilded.
 * UpdateChase then steers at it in each frame, with m_breachState leading through dive and leap
 * for prey in the air. The bite hangs on the clip: CheckStartBiteAttempt starts it, and
 * CheckBiteKill kills the prey or enters stun to hold it. A protector does not bite but hands its
 * target to the shooter.
 */
using Reaction = Edible.BabySharkReaction;

/// <summary>How it chooses prey, chases it, and bites, holds or gilds it.</summary>
public sealed partial class BabyShark
{
    private const float ReachPerMetre = 0.2f, SpeedWhileShaking = 0.3f, SecondsOfHoldUnseen = 0.5f, BloodOfHold = 0.25f, SecondsOfSpell = 0.5f;

    /// <summary>For prey above this height it takes a run-up from this depth, no farther aside than this.</summary>
    private const float OutOfReach = 1, RunUpDepth = -5, RunUpWidth = 5;
    private const int MostFailedLeaps = 2, FramesUntilStuck = 4;

    // ---- choosing

    private void CheckStartAttack()
    {
        if (m_player.IsCloaking || !m_onScreen || FindPrey() is not { } prey) return;
        if (m_convertPreyInGold && prey.CanBeConvertedIntoGold()) SetStateConvertGold(prey); else SetStateChase(prey);
    }

    /// <summary>A later one wins only when it is nearer to both the shark and the baby.</summary>
    private Edible? FindPrey()
    {
        // Measured around the shark, not the baby, and growing with the shark: the stored 8 and a
        // size of 5 give a reach of 8.
        var reach = m_startPursuitDistance * App.sharkStats.sharkSize * ReachPerMetre;
        Physics.Overlap(m_player.position, reach, inReach, GameLogic.layerBitsEdible | 1 << GameLayers.SolidEnemy);
        var (toShark, toBaby) = (float.PositiveInfinity, float.PositiveInfinity);
        Edible? choice = null;
        foreach (var collider in inReach)
        {
            var root = Util.GetRootPrefab(collider.Thing);
            var (a, b) = (Vector3.DistanceSquared(root.Position, m_player.position), Vector3.DistanceSquared(root.Position, position));
            // With one prey at squared distances 9 and 4, another at 4 and 6 loses although it is
            // nearer to the shark, so the order of the list matters. Equality also skips further
            // colliders of the prey already chosen.
            if (a >= toShark || b >= toBaby || root.Get<SpawnedObject>() is not { isOnScreen: true }) continue;
            if (root.Get<Edible>() is { } edible && IsFairGame(edible)) (choice, toShark, toBaby) = (edible, a, b);
        }
        return choice;
    }

    private bool IsFairGame(Edible edible)
    {
        // Enter marks a target with its hunter, so prey that already has a living predator is left
        // alone.
        if (edible.Predator.Alive() || m_isBabySealPet && edible.TypeID == TypeAttributes.TypeID.babySeal) return false;
        if (!(m_isProtector ? MayShoot(edible) : MayBite(edible))) return false;
        return !Physics.Segment(position, edible.position, out var hit) || hit.Collider.Thing.Layer != GameLayers.Default;
    }

    private bool MayShoot(Edible edible) => CanShootThis(edible) && edible.CanBeStunnedByHit() && m_shooter.Alive() && !m_shooter.GetTarget().Alive()
        && (!m_checkCanBeEaten || Surroundings.PlayingShark >= edible.m_minSharkType && edible.CanBeBitten());

    private bool MayBite(Edible edible)
    {
        if (!edible.CanBeBitten()) return false;
        // For prey beyond the chosen shark this line decides alone; the reaction and
        // m_dontAttackTypes are not asked.
        if (Surroundings.ChosenShark < edible.m_minSharkType) return m_overideMainSharkType && CanShootThis(edible);
        return edible.GetBabySharkReaction() != Reaction.none && Array.IndexOf(m_dontAttackTypes, edible.TypeID) < 0;
    }

    // ---- chasing

    private void SetStateChase(Edible target)
    {
        Enter(State.chase, target);
        m_movementControl.movementSpeed = m_baseSpeed * m_chaseSpeedScale;
        BeginChase(target.position);
        // Counts chases, not seconds, and only for a protector with sounds. TryStart sets the
        // count one short, so the first chase is heard and, with 5 to wait, every fifth after it.
        if (!m_isProtector || !HasSounds(m_chasingSound) || ++m_chasingSoundTimes < m_chasingSoundTimesToWait) return;
        Surroundings.Play(Dice.Pick(m_chasingSound), position);
        m_chasingSoundTimes = 0;
    }

    private void BeginChase(Vector3 point)
    {
        m_breachState = point.Y > OutOfReach ? BreachState.goingDown : BreachState.none;
        m_numFailedBreachAttempts = m_stuckAtSurfaceFrames = 0;
    }

    private void UpdateChase()
    {
        if (TryTelportCloser()) return;
        if (m_chaseTarget.OrNone() is not { } prey || !prey.CanBeBitten() || m_player.IsCloaking)
        {
            SetStateWanderSafe(0);
            return;
        }
        UpdateChaseTarget(prey.position);
        // UpdateChaseTarget may have given up the leap and entered another state, in which this
        // prey is no longer the target.
        if (m_state != State.chase) return;
        if (m_isProtector && m_shooter.Alive() && Vector3.Distance(position, prey.position) <= m_shootDistance) m_shooter.SetTarget(prey.Thing);
        if (m_animControl.state != AnimControl.State.attack && (m_stateTime > m_chaseTimeout || m_player.isDead)) SetStateWander(0);
    }

    private void UpdateChaseTarget(Vector3 point)
    {
        var isShaking = m_animControl.state == AnimControl.State.shake;
        if (isShaking || m_stateTime > m_chaseInitialSlowBlendTime) m_movementControl.smoothVelocityChange = false;
        if (isShaking)
        {
            (m_movementControl.movementSpeed, m_breachState) = (m_baseSpeed * SpeedWhileShaking, BreachState.none);
            Steer((position + velocity * 10).WithZ(m_homeZ));
            return;
        }
        // The mouth is to get there, not the middle. Whoever only races along keeps beside the shark's head.
        var races = m_state == State.chasePlayer;
        // Under water the aim is shifted by the way from mouth to body: with the mouth 2 ahead and
        // the prey at X 10, the body steers for 8.
        var aim = (point.Y <= 0 ? point + position - mouthPoint.Position : point).WithZ(races ? m_homeZ : App.sharkStats.babySharkAttackZ);
        switch (m_breachState)
        {
            case BreachState.attacking when GivesUpLeaping(point): return;
            case BreachState.goingDown: TakeRunUp(point, ref aim); break;
            case BreachState.none: NoticeBeingStuck(aim); break;
        }
        if (races) SteerApart(aim); else Steer(aim);
    }

    private bool GivesUpLeaping(Vector3 point)
    {
        // Only falling above the surface counts as a failed leap. The first failure sends the baby
        // down for another run-up; the second, or prey off screen, ends the chase. The count is
        // reset by BeginChase.
        if (position.Y <= 0 || velocity.Y >= 0) return false;
        var givesUp = ++m_numFailedBreachAttempts >= MostFailedLeaps || !IsOnScreen(point);
        m_breachState = givesUp ? BreachState.none : BreachState.goingDown;
        if (givesUp) SetStateWanderSafe(m_attackDisableTime);
        return givesUp;
    }

    private void TakeRunUp(Vector3 point, ref Vector3 aim)
    {
        var mouth = mouthPoint.Position;
        // The leap starts with the mouth between -5.5 and -4.5 and at most 5 aside of the prey.
        // Until then only the height of the aim is replaced, so the baby closes in while it dives.
        if (MathF.Abs(point.X - mouth.X) <= RunUpWidth && MathF.Abs(mouth.Y - RunUpDepth) <= 0.5f) m_breachState = BreachState.attacking;
        else aim.Y = RunUpDepth;
    }

    private void NoticeBeingStuck(Vector3 aim)
    {
        // Just under the surface, hardly rising, with the Right axis more than about 53 degrees
        // up. Four such frames in a row force a new run-up; a single other frame starts the count
        // again.
        var isStuck = position.Y is > -0.5f and <= 0 && aim.Y > 0 && velocity.Y is > 0 and < 1 && Thing.Right.Unit().Y > 0.8f;
        m_stuckAtSurfaceFrames = isStuck ? m_stuckAtSurfaceFrames + 1 : 0;
        if (m_stuckAtSurfaceFrames >= FramesUntilStuck) m_breachState = BreachState.goingDown;
    }

    // ---- biting

    private void CheckStartBiteAttempt()
    {
        if (m_isProtector || m_player.isDead || m_chaseTarget.OrNone() is not { } prey || !prey.CanBeBitten()) return;
        if (prey.Get<Collider>() is not { } flesh || Vector3.Dot(velocity, prey.position - position) <= 0) return;
        var size = flesh.WorldBounds.Extents;
        if ((prey.position - mouthPoint.Position).XY().Length() < MathF.Max(size.X, size.Y) + m_biteRadius) m_animControl.PlayAttack();
    }

    private void CheckBiteKill()
    {
        if (m_player.isDead || m_chaseTarget.OrNone() is not { } prey || !prey.CanBeBitten() || prey.Get<Collider>() is not { } flesh) return;
        var body = flesh.WorldBounds;
        // The box is moved to the prey's depth, so only X and Y decide. At a quarter of the radius
        // it asks for closer contact than the start of the bite did.
        if (!Bounds.Around(mouthPoint.Position.WithZ(body.Centre.Z), new Vector3(m_biteRadius / 4)).Overlaps(body)) return;
        if (prey.GetBabySharkReaction() != Reaction.stun) Kill(prey);
        else if (!prey.IsLaserStunned) SetStateStun(prey);
    }

    private void Kill(Edible prey)
    {
        var kills = new KillAccumulator(mouthPoint.Position, 0, true);
        // OnBitten stands first because it is the bite itself; behind the sound tests it would be
        // skipped during the cooldown.
        if (prey.OnBitten(m_eater, Edible.KillStyle.instagibs, kills) && HasSounds(m_sfxOnBitten) && Clock.Now > m_sfxOnBittenCooldownTime)
        {
            Surroundings.Play(Dice.Pick(m_sfxOnBitten), position);
            m_sfxOnBittenCooldownTime = Clock.Now + Dice.Between(m_sfxOnBittenCooldownMin, m_sfxOnBittenCooldownMax);
        }
        if (kills.ProcessKills(true)) m_player.OnAttackOther();
    }

    // ---- holding what is too large to eat

    private void SetStateStun(Edible victim)
    {
        Enter(State.stun, victim);
        victim.OnStun(m_eater);
        m_animControl.PlayShake();
        m_movementControl.m_rotateToMovementDirection = false;
        if (m_eater.Alive()) m_eater.forcedShaking = true;
    }

    private void UpdateStun()
    {
        if (!m_eater.Alive()) return;
        if (m_chaseTarget.OrNone() is not { } victim) SetStateWanderSafe(0);
        else if (m_stateTime > (m_onScreen ? m_stunTimeout : SecondsOfHoldUnseen) || m_player.isDead) SetStateWanderSafe(m_attackDisableTime);
        else
        {
            Steer((victim.position + position - mouthPoint.Position).WithZ(position.Z));
            m_eater.LitresOfBloodToEmit = BloodOfHold;
        }
    }

    private void StopStun()
    {
        // Enter calls this before it replaces m_chaseTarget, so the field still names the victim
        // to release.
        if (m_chaseTarget.Alive() && !m_chaseTarget.isDying) m_chaseTarget.OnStunEscape(m_eater);
        if (m_eater.Alive()) m_eater.forcedShaking = false;
        m_movementControl.m_rotateToMovementDirection = true;
        PlaySwim();
    }

    // ---- turning prey to gold first

    private void SetStateConvertGold(Edible target)
    {
        Enter(State.convertGold, target);
        m_animControl.PlayShoot();
        StartRoutine(FinishAnimConvertGold(target));
    }

    private IEnumerator FinishAnimConvertGold(Edible target)
    {
        yield return Wait.Seconds(SecondsOfSpell);
        PlaySwim();
        // The prey may have gone during the half second of waiting. UpdateState does nothing in
        // convertGold, so the routine itself has to lead out of it.
        if (!target.Alive())
        {
            SetStateWander(0);
            yield break;
        }
        if (m_shooter.Alive()) m_shooter.ShootToTarget(target.Thing);
        SetStateChase(target);
    }
}
