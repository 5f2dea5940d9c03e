/// <summary>Sits in a boat, fishes, dances or is sick; thrown overboard, he floats until he is eaten.</summary>
public class AIFisherman : AIPerson
{
    private const float m_panicRange = 10, m_panicHeight = 1, Wriggling = 3, Dazed = 0.3f;

    [Stored] public bool m_canEject = true;

    /// <summary>He has clips for a dance, sickness and panic.</summary>
    [Stored] public bool m_hasSpecialIdleAnims;

    [Stored] public float m_ejectSpeedX = 2, m_ejectSpeedY = 7;
    [Stored] public float m_gravityScale = 1, m_buoyancy = 20, m_buoyancyMaxDepth = 2;

    private FishermanAnimControl m_animControl = null!;
    private AttachedChildSpawner? m_restoreSpawner;
    private Thing? m_rod;
    /// <summary>
    /// Whether the stun caught him off his seat. It decides if he floats meanwhile and which state
    /// he returns to.
    /// </summary>
    private bool m_stunnedInWater;

    /// <summary>
    /// Idle is sitting aboard, wander is floating in the sea.
    /// </summary>
    private bool IsCalm => m_state is State.idle or State.wander;

    protected override void Wake()
    {
        m_animControl = Get<FishermanAnimControl>()!;
        m_rod = Thing.FindBelow("rod");
    }

    protected override void FirstFrame()
    {
        // RestoreSpawnedState has to come before the first frame to count. A value other than 0
        // means he was afloat when saved, so he is put back in the water without his rod.
        if (m_restoreSpawner.Alive() && m_restoreSpawner.userInt0 != 0)
        {
            HideRod();
            LeaveBoat();
            Thing.Teleport(m_restoreSpawner.userVector0, Maths.About(Vector3.UnitY, m_restoreSpawner.userFloat0));
            SetStateWander();
        }
        else SetStateIdle();
        m_restoreSpawner = null;
    }

    // ---- out of view and back

    public void RestoreSpawnedState(AttachedChildSpawner spawner) => m_restoreSpawner = spawner;

    public void SaveSpawnedState(AttachedChildSpawner spawner)
    {
        spawner.userInt0 = m_state == State.wander ? 1 : 0;
        if (m_state != State.wander) return;
        // The height is dropped, so he comes back at the surface wherever the waves had him.
        spawner.userVector0 = Thing.Position.WithY(0);
        // The turn about Y is taken from where Thing.Right points: (1, 0, 0) gives 0 degrees and
        // (0, 0, -1) gives 90, ready for Maths.About in FirstFrame.
        spawner.userFloat0 = Util.FixAngleDegrees(MathF.Atan2(-Thing.Right.Z, Thing.Right.X) / Maths.ToRadians);
    }

    // ---- aboard and overboard

    private void SetStateIdle()
    {
        Enter(State.idle);
        m_animControl.PlayIdle();
    }

    private void SetStateWander()
    {
        Enter(State.wander);
        m_animControl.PlaySwim(0);
    }

    /// <summary>
    /// Only one who sits calmly can be thrown; stunned or already overboard he cannot.
    /// </summary>
    public bool CanEject() => m_canEject && m_state == State.idle;

    public void Eject()
    {
        JumpOverboard(m_ejectSpeedX, m_ejectSpeedY);
        HideRod();
        // The fall lasts as long as its clip: UpdateAnimation moves him on to wander when the clip
        // has finished. Buoyancy already works in the meantime.
        Enter(State.fall);
        m_animControl.PlayFall();
    }

    private void HideRod() { if (m_rod.Alive()) m_rod.On = false; }
    private void Float() => Float(m_gravityScale, m_buoyancy, m_buoyancyMaxDepth);

    protected override void Frame()
    {
        if (App.paused) return;
        m_stateTime += Clock.Delta;
        switch (m_state)
        {
            case State.idle: CheckPanic(); break;
            case State.wander or State.fall: Float(); break;
            case State.laserStunned or State.hitStunned or State.frozen or State.medusaStunned or State.ignited:
                UpdateStunned(); break;
            case State.vortexStunned: PullIntoVortex(m_stateTime); break;
        }
        UpdateAnimation();
    }

    private void CheckPanic()
    {
        if (m_animControl.state != AnimControl.State.idle || !m_hasSpecialIdleAnims || m_animControl.playingPanic) return;
        // The shark has to be more than 1 above the water, so one that passes below the boat does
        // not scare him.
        if (Shark.OrNone() is not { } shark || shark.Position.Y <= m_panicHeight) return;
        // Squared distances are compared, 100 for the range of 10, which saves a square root.
        if (Vector3.DistanceSquared(shark.Position, Thing.Position) < m_panicRange * m_panicRange) m_animControl.PlayPanic();
    }

    private void UpdateAnimation()
    {
        var clips = m_animControl;
        // Bent over the rail he would push it through the hull.
        if (m_state == State.idle && m_rod.Alive()) m_rod.On = !clips.playingThrowUp;
        if (clips is { state: AnimControl.State.fall, isFinished: true }) SetStateWander();
        // Goes on only when the current clip has ended or come round again, so that no clip is cut
        // short.
        if (clips.state != AnimControl.State.idle || !m_hasSpecialIdleAnims || !clips.isFinished && !clips.loopedThisFrame)
        {
            return;
        }
        // Each special clip is followed by plain idling, and each round of idling by a toss
        // between dance and sickness, so two special clips never follow each other from here.
        if (clips.playingDance || clips.playingThrowUp || clips.playingPanic) clips.PlayIdle();
        else if (Util.RandBool()) clips.PlayDance();
        else clips.PlayThrowUp();
    }

    // ---- what is done to him

    public override bool CanBeLaserStunned() => IsCalm;
    public override bool CanBeFrozen() => IsCalm;
    public override bool CanBeLured() => false;

    protected override void OnLeft(State before) => m_animControl.SetLocalRateScale(1);

    private void Stun(State state, float time)
    {
        // Has to run before Enter, while m_state still tells where he is. If he is stunned again
        // during a stun, the earlier answer stands, because a stunned state says nothing about
        // boat or water.
        if (IsCalm || m_state == State.fall) m_stunnedInWater = m_state != State.idle;
        Enter(state, time);
    }

    private void Wriggle()
    {
        // One who cannot be thrown out has to stay seated, so he panics there; the others make
        // swimming movements at three times the rate.
        if (!m_canEject) { m_animControl.PlayPanic(); return; }
        m_animControl.PlaySwim(0);
        m_animControl.SetLocalRateScale(Wriggling);
    }

    private void UpdateStunned()
    {
        if (m_stunnedInWater) Float();
        else if (m_state is State.laserStunned or State.ignited && !m_canEject && !m_animControl.playingPanic)
        {
            // Starts the panic clip again whenever it has given way to another, for as long as the
            // laser or the fire holds him.
            m_animControl.PlayPanic();
        }
        // Fire has no timed end here, so an ignited man never gets back to idle or wander by this
        // path.
        if (m_state == State.ignited || !IsStunOver) return;
        // Only a hit reports its end, and it does so before the state is left.
        if (m_state == State.hitStunned) ReportEndOfBlow();
        if (m_stunnedInWater) SetStateWander(); else SetStateIdle();
    }

    public override void OnLaserStun(float stunTime) { Stun(State.laserStunned, stunTime); Wriggle(); }
    public override void OnIgnite(float igniteTime, KillAccumulator? killAccumulator) { Stun(State.ignited, 0); Wriggle(); }
    public override void OnFreeze(float freezeTime) { Stun(State.frozen, freezeTime); m_animControl.SetLocalRateScale(0); }

    public override void OnMedusaStun(float stunTime)
    {
        // The time is kept in m_medusaStunTime as well as handed to Stun.
        Stun(State.medusaStunned, m_medusaStunTime = stunTime);
        m_animControl.SetLocalRateScale(0);
    }

    public override void OnStunByHit(float stunTime)
    {
        Stun(State.hitStunned, stunTime);
        if (m_canEject) m_animControl.PlaySwim(0); else m_animControl.PlayIdle();
        // The rate is set after Stun, because OnLeft puts it back to 1 when a state is left. At
        // 0.3 he moves as if dazed.
        m_animControl.SetLocalRateScale(Dazed);
    }

    public override void OnVortexStun()
    {
        Enter(State.vortexStunned);
        LeaveBoat();
        LeavePlaneOfPlay();
        HideRod();
        m_animControl.PlayDie(false);
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        Enter(State.die);
        HideRod();
    }
}
