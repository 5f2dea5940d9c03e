public partial class AISwimmer
{
    protected override void OnLeft(State before) => m_animControl.SetGlobalRateScale(1);

    /// <summary>A stun may come before the first frame, which would end it.</summary>
    private void Hold(State state, float time, float clipRate)
    {
        HACKStart();
        // Enter may reset the clip rate through OnLeft, so the rate is set last. Starting with the
        // goal at its own place makes Jitter choose a new one on its first pass.
        Enter(state, time);
        m_stunPosX = m_stunDestPosX = X;
        m_animControl.SetGlobalRateScale(clipRate);
    }

    public override void OnStun(Eater? eater)
    {
        // The time of 0 is not a limit here: UpdateState does not test IsStunOver for
        // State.stunned, which lasts until another call changes the state, such as OnStunEscape.
        Hold(State.stunned, 0, 1);
        m_evadeDisableTimer = 0;
        m_walkTimer = 0;
        m_targetObject = null;
        m_animControl.panic = true;
        SplashAtOnce();
        UpdateMode();
    }

    public override void OnStunEscape(Eater? eater) => SetStateEvade(Shark);
    public override void OnLaserStun(float stunTime) => Hold(State.laserStunned, stunTime, 2);

    public override void OnStunByHit(float stunTime)
    {
        Hold(State.hitStunned, stunTime, 0);
        // UpdateTimedStun puts it back here in each frame, so nothing can push it along while the
        // blow lasts.
        m_hitStunPosition = Thing.Position;
        m_movementControl.SnapStop();
    }

    public override void OnFreeze(float freezeTime)
    {
        Hold(State.frozen, freezeTime, 0);
        m_movementControl.SnapStop();
    }

    public override void OnMedusaStun(float stunTime)
    {
        Hold(State.medusaStunned, m_medusaStunTime = stunTime, 0);
        m_movementControl.SnapStop();
    }

    private void UpdateTimedStun()
    {
        // Through Enter this also tells the Edible that a laser, frost or medusa stun has ended.
        if (IsStunOver) { SetStateWander(); return; }
        if (m_state is State.frozen or State.hitStunned) UpdateMode(); else Jitter(0.25f, 1);
        if (m_state == State.hitStunned) Thing.Position = m_hitStunPosition;
        if (m_state == State.laserStunned) SplashInWater();
    }

    /// <summary>Makes for one goal after the other, round the place where it was hit.</summary>
    private void Jitter(float closeEnough, float reach)
    {
        UpdateMode();
        // Goals are drawn round the place of the hit, not round the last goal, so it does not
        // drift off. Hit at 12 with a reach of 1, it stays between goals of 11 and 13.
        if (MathF.Abs(m_stunDestPosX - X) < closeEnough) m_stunDestPosX = m_stunPosX + Util.RandRange(-reach, reach);
        m_movementControl.MoveTowardsXPos(m_stunDestPosX);
    }

    private void SplashInWater() { if (m_mode is Mode.swim or Mode.wade) SplashNowAndThen(); }

    public override void OnVortexStun()
    {
        Hold(State.vortexStunned, 0, 1);
        // Comes after Hold, which sets the clock to zero; before it the speed would follow from
        // the time spent in the state just left.
        m_movementControl.movementSpeed = SuctionSpeed;
        LeavePlaneOfPlay();
        m_movementControl.OnVortexStun();
        m_animControl.PlayDie(false);
    }

    private void UpdateVortexStunned()
    {
        // Set anew in each frame, because Frame ends with UpdateMovementSpeed, which puts the
        // speed of the mode in its place.
        m_movementControl.movementSpeed = SuctionSpeed;
        m_movementControl.MoveTowardsPoint(SuctionPoint(m_randomizer), true, false);
    }

    public override void OnLured(Thing? target, bool on)
    {
        if (!on) { SetStateWander(); return; }
        Hold(State.lure, 0, 1);
        m_targetObject = target;
        if (App.sharkStats.Alive()) m_movementControl.movementSpeed = App.sharkStats.sharkSpeed / 2;
    }

    private void UpdateLure()
    {
        UpdateMode();
        if (m_targetObject.Alive()) m_movementControl.MoveTowardsPoint(m_targetObject.Position, true, false);
    }

    /// <summary>People vanish in the bite, and a voice of their own would go with them.</summary>
    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        // Enters directly rather than through Hold, as no stun is to be timed. UpdateState has no
        // case for State.die, so it makes no further move of its own.
        Enter(State.die);
        m_targetObject = null;
        if (m_isPenguin) PlayPenguinDeathSound();
        if (m_isEskimoMan) PlayEskimoMaleDeathSound();
        if (m_isCrooner) Surroundings.Play(Sfx.sfx_crooner_yeah, Thing.Position);
    }

    private void PlayPenguinDeathSound() => Cry(Sfx.sfx_penguinDie1, Sfx.sfx_penguinDie2);

    private void PlayEskimoMaleDeathSound() => Cry(Sfx.sfx_MaleScream1, Sfx.sfx_MaleScream2);

    /// <summary>At its place: a source of its own would vanish with it in the bite.</summary>
    private void Cry(Sfx one, Sfx other) => Surroundings.Play(Util.RandBool() ? one : other, Thing.Position);
}
