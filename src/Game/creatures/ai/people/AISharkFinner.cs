/// <summary>Stands on a finning boat with a chopper, and hacks at a shark that leaps within his reach.</summary>
public class AISharkFinner : AIPerson
{
    private const float m_panicRange = 10, m_panicHeight = 1;
    /// <summary>
    /// LookAhead is in seconds, ChopLandsAt is a fraction of the attack clip, TurnRate is in
    /// degrees a second, and Dazed is a clip rate.
    /// </summary>
    private const float LookAhead = 0.25f, ChopLandsAt = 0.5f, JoltTime = 1, TurnRate = 400, Dazed = 0.2f;

    [Stored] public float m_scale = 1;

    /// <summary>His reach, in lengths of the shark.</summary>
    [Stored] public float m_attackRangeScale = 1.2f;

    /// <summary>
    /// After each attack clip he pauses for a random time between the first two values, in seconds,
    /// before CheckAttack lets him strike again.
    /// </summary>
    [Stored] public float m_noAttackTimeMin = 0.2f, m_noAttackTimeMax = 0.25f, m_playerDamage = 20, m_joltSpeed = 2;

    /// <summary>For so long his death alarms his mates.</summary>
    [Stored] public float m_sharkAlarmTime = 2;

    private SharkFinnerAnimControl m_animControl = null!;
    private Thing? m_damageTransform, m_chopperTransform;
    private AISharkFinningBoat? m_parentBoat;
    private float m_baseRot, m_noAttackTime;
    /// <summary>
    /// Allows one hit per chop: CheckAttack clears it as the clip starts, and TriggerStays sets it
    /// when the blow lands.
    /// </summary>
    private bool m_doneAttackDamage;

    /// <summary>
    /// Asks the clip, not m_state: during an attack m_state is still idle while this is false.
    /// </summary>
    private bool StandsAbout => m_animControl.state == AnimControl.State.idle;
    private Vector3 Blade => m_chopperTransform.Alive() ? m_chopperTransform.Position : Thing.Position;

    private float Yaw
    {
        get
        {
            // A turn by a about the y axis takes (1, 0, 0) to (cos a, 0, -sin a), so z is negated
            // to get a back. At 90 degrees the vector is (0, 0, -1), and Atan2(1, 0) gives 90.
            var right = Vector3.Transform(Vector3.UnitX, Thing.LocalRotation);
            return Util.FixAngleDegrees(MathF.Atan2(-right.Z, right.X) / Maths.ToRadians);
        }
    }

    protected override void Wake()
    {
        Util.SetLocalScale(Thing, m_scale);
        m_animControl = Get<SharkFinnerAnimControl>()!;
    }

    protected override void FirstFrame()
    {
        m_damageTransform = Thing.FindBelow("DamageCollision");
        m_chopperTransform = Thing.FindBelow("Bip002 R Finger0Nub");
        // Read before Turn first changes the rotation, since this is the heading he goes back to
        // when calm.
        m_baseRot = Yaw;
        m_parentBoat = Thing.Root.Get<AISharkFinningBoat>();
        SetStateIdle();
    }

    private void SetStateIdle()
    {
        Enter(State.idle);
        m_animControl.PlayIdleNormal();
    }

    protected override void Frame()
    {
        if (App.paused) return;
        m_stateTime += Clock.Delta;
        m_noAttackTime = MathF.Max(m_noAttackTime - Clock.Delta, 0);
        // The stuns, the vortex and the fight exclude each other, so he neither turns nor strikes
        // while stunned. In State.die none of the branches runs.
        if (m_state is State.laserStunned or State.hitStunned or State.frozen or State.medusaStunned) UpdateStunned();
        else if (m_state == State.vortexStunned) PullIntoVortex(m_stateTime);
        else if (m_state == State.idle && GameLogic.player is { } shark)
        {
            CheckAlert(shark);
            CheckAttack(shark);
            Turn(shark);
        }
        // Passes once the attack clip has ended or wrapped round. Going back to the alert idle
        // makes StandsAbout true again, and the pause set below keeps the next chop from following
        // at once.
        if (m_animControl.state != AnimControl.State.attack || !m_animControl.isFinished && !m_animControl.loopedThisFrame)
        {
            return;
        }
        m_animControl.PlayIdleAlert(playTransition: false);
        m_noAttackTime = Util.RandRange(m_noAttackTimeMin, m_noAttackTimeMax);
    }

    /// <summary>Wherever he stands on deck, he hits in the plane of play.</summary>
    protected override void AfterFrame()
    {
        if (m_damageTransform.Alive() && m_damageTransform.Parent is { } holder)
        {
            // Taken afresh from the holder's position, so x and y follow the holder while z is
            // flattened.
            m_damageTransform.Position = holder.Position.XY0();
        }
    }

    // ---- the fight

    private void CheckAlert(ZELK.Player shark)
    {
        if (!StandsAbout) return;
        var isNear = Vector3.DistanceSquared(shark.position, Thing.Position) < m_panicRange * m_panicRange;
        // Close by, the shark's height alone decides: at 5 units away and a height of 0.5 he calms
        // down even while the boat's alarm is on. Beyond 10 units the alarm decides, and without a
        // living boat he stays calm.
        var isWanted = isNear ? shark.position.Y > m_panicHeight : m_parentBoat.Alive() && m_parentBoat.sharkAlarm;
        // Clips start on a change only; otherwise the idle would begin anew in each frame.
        if (isWanted == m_animControl.alertMode) return;
        if (isWanted) m_animControl.PlayIdleAlert(playTransition: true); else m_animControl.PlayIdleNormal();
    }

    private void CheckAttack(ZELK.Player shark)
    {
        if (!StandsAbout || !m_animControl.alertMode || m_noAttackTime > 0 || !shark.CanBeAttacked()) return;
        // Aims at where the shark will be in a quarter of a second: at 8 units a second that is 2
        // units further on. A shark without a body counts as standing still.
        var soon = shark.position + (shark.Get<Body>()?.Velocity ?? default) * LookAhead;
        if (Vector3.Distance(soon, Thing.Position) >= App.sharkStats.sharkSize * m_attackRangeScale) return;
        m_doneAttackDamage = false;
        m_animControl.PlayAttack();
    }

    /// <summary>Left and right are the sea's, also on a boat that has turned round.</summary>
    private void Turn(ZELK.Player shark)
    {
        var way = new Vector3(shark.position.X >= Thing.Position.X ? 1 : -1, 0, 0);
        // LocalRotation is relative to the deck, so the side has to be turned into the deck's
        // terms. With the deck's right at (-1, 0, 0) and the shark at greater x, the dot product
        // is -1 and he takes 180 degrees locally, which faces the shark in the world.
        var isAhead = Vector3.Dot(way, Thing.Parent is { } deck ? deck.Right : Vector3.UnitX) >= 0;
        // During a chop StandsAbout is false, so he goes on following the shark until the clip is
        // over.
        var wanted = StandsAbout && !m_animControl.alertMode ? m_baseRot : isAhead ? 0 : 180;
        Thing.LocalRotation = Maths.About(Vector3.UnitY,
            Util.MoveTowardsAngleDegreesWithDamping(Yaw, wanted, TurnRate * Clock.Delta, 10, 0.125f));
    }

    protected override void TriggerStays(Collider other)
    {
        if (other.Thing.Layer != GameLayers.Player || m_doneAttackDamage || m_animControl.state != AnimControl.State.attack)
        {
            return;
        }
        // Touches in the first half of the clip return before the flag is set, so they don't use
        // up the blow: a shark still in the trigger after the midpoint is hit then.
        if (m_animControl.GetCurrentAnimNormalizedTime() <= ChopLandsAt || GameLogic.player is not { } shark) return;
        m_doneAttackDamage = true;
        shark.OnAttackDamage(m_playerDamage, Thing, ZELK.Player.DamageBlood.small, true);
        ParticleManager.EmitBatchedParticle(ParticleManager.ID.bloodCloud, Blade);
        // Pushes the shark away from him, to the right if both have the same x.
        shark.ApplyJolt(new Vector3(shark.position.X < Thing.Position.X ? -m_joltSpeed : m_joltSpeed, 0, 0), JoltTime);
        Surroundings.Play(Sfx.sfx_KnifeImpactFlesh, Thing.Position);
    }

    public void OnAnimEvent(AnimControl.AnimEventData data)
    {
        if (data.animEvent == AnimControl.AnimEvent.miscFX)
        {
            ParticleManager.EmitBatchedParticle(ParticleManager.ID.bloodCloud, Blade);
        }
        // The number is a sound for sound events only. Values outside the enum's range are
        // dropped, and so is the knife on wood.
        var sound = (Sfx)(int)data.userData;
        if (data.animEvent != AnimControl.AnimEvent.sound || sound is < 0 or >= Sfx.sfx_Num or Sfx.sfx_KnifeImpactWood) return;
        Surroundings.Play(sound, Thing.Position);
    }

    // ---- what is done to him

    public override bool CanBeLaserStunned() => m_state == State.idle;
    /// <summary>
    /// Stunned, sucked in or dying he answers no, so a caller that asks first does not replace one
    /// stun with another.
    /// </summary>
    public override bool CanBeFrozen() => m_state == State.idle;
    public override bool CanBeLured() => false;

    /// <summary>
    /// Undoes the rate 0 of frost and medusa and the slow rate of a blow. Enter calls this, so a
    /// new stun must set its own rate after Enter, or it would be reset to 1.
    /// </summary>
    protected override void OnLeft(State before) => m_animControl.SetLocalRateScale(1);

    private void UpdateStunned()
    {
        // The missing loop is tested for both stuns. After a blow, which starts with the idle
        // clip, this brings in the panic loop on the next frame.
        if (m_state is State.laserStunned or State.hitStunned && !m_animControl.playingPanicLoop) m_animControl.PlayPanicLoop();
        if (!IsStunOver) return;
        // Enter reports the end of laser, frost and medusa stuns, but not of a blow. It must come
        // before SetStateIdle, which overwrites m_state.
        if (m_state == State.hitStunned) ReportEndOfBlow();
        SetStateIdle();
    }

    public override void OnLaserStun(float stunTime) { Enter(State.laserStunned, stunTime); m_animControl.PlayPanicLoop(); }
    public override void OnFreeze(float freezeTime) { Enter(State.frozen, freezeTime); m_animControl.SetLocalRateScale(0); }

    public override void OnMedusaStun(float stunTime)
    {
        Enter(State.medusaStunned, m_medusaStunTime = stunTime);
        m_animControl.SetLocalRateScale(0);
    }

    public override void OnStunByHit(float stunTime)
    {
        Enter(State.hitStunned, stunTime);
        m_animControl.SetLocalRateScale(Dazed);
        m_animControl.PlayIdle();
    }

    public override void OnVortexStun()
    {
        // No stun time is needed, as Frame does not test IsStunOver in this state. Entering also
        // sets the clock to zero, from which PullIntoVortex works out its speed: 10 at first, 100
        // after a second.
        Enter(State.vortexStunned);
        LeaveBoat();
        LeavePlaneOfPlay();
        m_animControl.PlayDie(false);
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        Enter(State.die);
        m_animControl.PlayDie(false);
        // CheckAlert of the mates reads this alarm, so those far from the shark become alert too.
        if (m_parentBoat.Alive()) m_parentBoat.SetSharkAlarm(m_sharkAlarmTime);
    }
}
