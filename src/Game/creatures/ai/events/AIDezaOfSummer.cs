/// <summary>The boss of the summer: he drifts on his float, goes for a shark near the surface, and can only be eaten from above.</summary>
public class AIDezaOfSummer : AI
{
    /// <summary>He snaps at where he will be after so many seconds.</summary>
    private const float BiteLead = 0.5f;

    [Stored] public float m_wanderRangeX = 20, m_movementSpeed = 5, m_playerAttackDamage = 20, m_joltSpeed = 10;
    [Stored] public float m_chaseDistNear = 2, m_chaseDistFar = 15, m_chaseDepthMax = 2;
    [Stored] public float m_yehawIntervalLow = 1, m_yehawIntervalHigh = 3;

    private Body m_rigidbody = null!;
    private DezaOfSummerMovementControl m_movementControl = null!;
    private AnimControl m_animControl = null!;
    private Thing m_solidCollisionObj = null!, m_mouthCollisionObj = null!;
    private SoundSource? m_yeehawAudio;
    /// <summary>
    /// The two wander points are world X values, the ends of his beat. Steering may shift them on
    /// contact.
    /// </summary>
    private float m_wanderPointLeft, m_wanderPointRight, m_biteRadius, m_yehawTimer;
    /// <summary>
    /// The laser and frozen times count down to zero, while m_vortexStunTime counts up from zero,
    /// since Suction.Pull wants to know how long the pull has lasted.
    /// </summary>
    private float m_laserStunTime, m_frozenTime, m_vortexStunTime;
    private bool m_wanderDirRight, m_mouthTouchingPlayer;
    private bool m_dying, m_laserStunned, m_frozen, m_medusaStunned, m_vortexStunned;

    /// <summary>
    /// A vortex stun is left out on purpose: held, he still goes through Drive with a speed of zero
    /// and lies still, but in a vortex Drive must not run at all.
    /// </summary>
    private bool IsHeld => m_laserStunned || m_frozen || m_medusaStunned;

    protected override void FirstFrame()
    {
        m_rigidbody = Get<Body>()!;
        m_movementControl = Get<DezaOfSummerMovementControl>()!;
        m_animControl = Get<AnimControl>()!;
        m_yeehawAudio = Get<SoundSource>();
        // He is put at height 0 first, and his beat is then laid out around that place.
        Thing.Teleport(Thing.Position.WithY(0));
        (m_state, m_wanderDirRight) = (State.wander, Util.RandBool());
        (m_wanderPointLeft, m_wanderPointRight) = (Thing.Position.X - m_wanderRangeX, Thing.Position.X + m_wanderRangeX);
        (m_solidCollisionObj, m_mouthCollisionObj) = (Thing.Child("SolidCollision")!, Thing.Child("MouthCollision")!);
        // The collider's radius does not include his scale, so it is multiplied in here once. A
        // change of scale after the first frame would not reach m_biteRadius.
        m_biteRadius = m_mouthCollisionObj.Get<SphereCollider>()!.Radius * Thing.LocalScale.X;
        if (GameLogic.player is { IsMegaShark: true }) m_solidCollisionObj.Layer = GameLayers.SolidEdible;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        // The flags are read again for each step, because UpdateStuns can clear them in between.
        // In the frame in which a stun ends he makes no sound yet, but he already bites and
        // drives.
        if (!m_dying && !IsHeld) UpdateFX();
        UpdateStuns();
        if (!m_dying && !IsHeld && !m_vortexStunned) UpdateBiting();
        // Reset in each unpaused frame, so the height of a chase lasts just as long as Drive keeps
        // setting it, and it also falls away when he is dying or in a vortex.
        m_movementControl.extraHeight = 0;
        if (!m_dying && !m_vortexStunned) Drive();
    }

    private void UpdateFX()
    {
        // The timer starts at zero, so the first cry comes in the first frame that gets here, and
        // a random pause follows each one.
        if ((m_yehawTimer -= Clock.Delta) > 0) return;
        m_yehawTimer = Util.RandRange(m_yehawIntervalLow, m_yehawIntervalHigh);
        Surroundings.Play(Sfx.sfx_DezaOfSummerWoop1, m_yeehawAudio);
    }

    private void UpdateStuns()
    {
        // A laser stun does not stop his animation, so nothing has to be set going again here,
        // unlike after the two stuns below.
        if (StunClock.Ends(ref m_laserStunned, ref m_laserStunTime)) Get<Edible>()?.OnLaserStunTimeOut();
        if (StunClock.Ends(ref m_frozen, ref m_frozenTime)) ComeToLife()?.OnFrozenTimeOut();
        if (StunClock.Ends(ref m_medusaStunned, ref m_medusaStunTime)) ComeToLife()?.OnMedusaStunTimeOut();
        if (!m_vortexStunned) return;
        // The pull gets the time before this frame is added, so it begins at exactly 0.
        Suction.Pull(m_rigidbody, m_vortexStunTime);
        m_vortexStunTime += Clock.Delta;
    }

    /// <summary>
    /// Undoes the rate of 0 that OnFreeze and OnMedusaStun set, then hands back the edible so that
    /// the caller can tell it which stun is over.
    /// </summary>
    private Edible? ComeToLife()
    {
        m_animControl.SetLocalRateScale(1);
        return Get<Edible>();
    }

    // ---- driving

    private void Drive()
    {
        var own = Thing.Position;
        // He turns at an end only while heading for it, so being beyond it does not make him flip
        // in each frame. Started at X 100 with a range of 20, he turns left at 120 or more, and at
        // 119.9 he simply keeps going left until 80.
        if (m_wanderDirRight ? own.X >= m_wanderPointRight : own.X <= m_wanderPointLeft) m_wanderDirRight = !m_wanderDirRight;
        if (GameLogic.player is { } shark && shark.position.Y > -m_chaseDepthMax)
        {
            var way = shark.position - own;
            // Only the distance along X counts. Closer than m_chaseDistNear he keeps his heading,
            // or he would flip from side to side right above the shark. With the shark 6 to the
            // left and 1 below, he turns left and gets an extraHeight of -1. This comes after the
            // turn at the ends of the beat, so a chase can lead him past them; he turns back once
            // it is over.
            var isNear = MathF.Abs(way.X) > m_chaseDistNear && MathF.Abs(way.X) < m_chaseDistFar;
            if (isNear) (m_wanderDirRight, m_movementControl.extraHeight) = (way.X > 0, way.Y);
        }
        m_movementControl.MoveTowardsVelocityX(IsHeld ? 0 : m_wanderDirRight ? m_movementSpeed : -m_movementSpeed);
        if (IsHeld) m_movementControl.LieStill();
    }

    /// <summary>
    /// Heading and both ends go in by reference, so that giving way can turn him round and move his
    /// beat as well.
    /// </summary>
    protected override void ContactBegan(Contact contact) =>
        Steering.GiveWay(Thing, contact, ref m_wanderDirRight, ref m_wanderPointLeft, ref m_wanderPointRight);

    // ---- biting

    protected override void PhysicsStep() => m_mouthTouchingPlayer = false;

    /// <summary>
    /// Or-ed in, because several colliders can report in one step and a later one that is not the
    /// shark must not wipe out the touch.
    /// </summary>
    protected override void TriggerStays(Collider other) =>
        m_mouthTouchingPlayer |= GameLogic.player is { } shark && other.Thing == shark.Thing;

    /// <summary>
    /// A bite has two halves. While he swims, a look ahead may start the attack clip; when that
    /// clip has run out, it hurts only if the mouth is touching the shark at that moment, so the
    /// shark can still get away in between.
    /// </summary>
    private void UpdateBiting()
    {
        if (GameLogic.player is not { } shark) return;
        if (m_animControl.state == AnimControl.State.swim) CheckStartBiteAttempt(shark);
        if (m_animControl.state != AnimControl.State.attack || !m_animControl.isFinished) return;
        // Back to swimming before the touch is tested, so that a miss ends the attack too and the
        // next one can start.
        m_animControl.PlaySwim(0);
        if (!m_mouthTouchingPlayer) return;
        shark.OnAttackDamage(m_playerAttackDamage, Thing, ZELK.Player.DamageBlood.large, true);
        shark.ApplyJolt((shark.position - Thing.Position).Unit() * m_joltSpeed, 1);
        Surroundings.Play(Sfx.sfx_chop_1, Thing.Position);
    }

    private void CheckStartBiteAttempt(ZELK.Player shark)
    {
        // At a speed of 5 the sphere lies 2.5 ahead of the mouth. Only the speed along X is used;
        // his rise and fall are not foreseen.
        var jaws = m_mouthCollisionObj.Position + Vector3.UnitX * m_rigidbody.Velocity.X * BiteLead;
        if (shark.CanBeAttacked() && Physics.Touches(jaws, m_biteRadius, GameLogic.layerBitPlayer)) m_animControl.PlayAttack();
    }

    // ---- what happens to him

    public override bool CanBeLaserStunned() => !m_dying && !m_laserStunned && !m_frozen && !m_vortexStunned;
    /// <summary>
    /// Freezing and the vortex share the laser's test, so whichever of the three holds him rules
    /// out the others until it is over. A Medusa stun is not part of that test.
    /// </summary>
    public override bool CanBeFrozen() => CanBeLaserStunned();
    public override bool CanBeVortexStunned() => CanBeLaserStunned();
    public override bool CanBeLured() => false;

    public override void OnLaserStun(float stunTime) => (m_laserStunned, m_laserStunTime) = (true, stunTime);
    /// <summary>
    /// Runs on the laser's flag and clock, so it also ends with OnLaserStunTimeOut.
    /// </summary>
    public override void OnStunByHit(float stunTime) => OnLaserStun(stunTime);

    public override void OnFreeze(float freezeTime)
    {
        (m_frozen, m_frozenTime) = (true, freezeTime);
        m_animControl.SetLocalRateScale(0);
    }

    public override void OnMedusaStun(float stunTime)
    {
        (m_medusaStunned, m_medusaStunTime) = (true, stunTime);
        m_animControl.SetLocalRateScale(0);
    }

    public override void OnVortexStun()
    {
        m_vortexStunned = true;
        m_vortexStunTime = 0;
        // The movement control would work against the suction, so it is switched off. Freeing Z
        // lets the body be drawn out of the plane of play, while locks on the other axes stay as
        // they were.
        m_movementControl.On = false;
        m_rigidbody.FreezePosition &= ~Axes.Z;
    }

    public override void OnFailedBite(Eater? eater, bool showNeedBiggerSharkHud)
    {
        if (!showNeedBiggerSharkHud || GameLogic.Messages.OrNone() is not { } messages) return;
        messages.SayBeside(Thing, "IG_TEXTPULSE_PLAYER_FAILED_BITE");
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        // With the colliders off, the dying body neither blocks nor touches the shark, and
        // clearing the vortex flag stops UpdateStuns from pulling at it.
        m_solidCollisionObj.On = m_mouthCollisionObj.On = m_vortexStunned = false;
        m_dying = true;
        Surroundings.Play(Sfx.sfx_DezaOfSummerDie, Thing.Position);
    }

    /// <summary>A blast that did not go through his edible must not leave him half dead.</summary>
    public void OnSelfDestruct(KillAccumulator? killAccumulator)
    {
        (m_dying, m_laserStunned) = (true, false);
        // There is no eater, as nobody bit him. The flags are set before this call, so even
        // without an edible he stops driving and biting.
        Get<Edible>()?.OnBitten(null, Edible.KillStyle.instagibs, killAccumulator);
    }
}
