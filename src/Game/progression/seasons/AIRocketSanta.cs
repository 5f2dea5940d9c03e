/// <summary>Rides a rocket, which he makes and carries: he hovers over the shark, laughs, and dodges when it leaps. His nose is his z axis.</summary>
public sealed class AIRocketSanta : AI
{
    private const float SlowsWithin = 2, TurnSpeed = 180, TurnSlowsWithin = 20;

    /// <summary>How many there are now.</summary>
    public static int m_santasInScene;

    [Stored] public Thing m_rocketPrefab = null!;

    /// <summary>The whole width and height of his sway, and its degrees a second.</summary>
    [Stored] public float m_wanderRangeX = 20, m_bobbingRangeY = 5, m_wanderRotSpeedX = 40, m_wanderRotSpeedY = 73;

    [Stored] public float m_minHeightAboveWater = 3, m_chaseSpeed = 100, m_evadeRadius = 15, m_evadeStrengh = 5;

    private Body m_rigidbody = null!;
    private SoundSource voice = null!;
    private Thing? m_rocketObject;
    private SpawnedObject? spawned;
    /// <summary>
    /// isCounted is set in the first frame, so that one removed before it does not lower a count he
    /// never raised.
    /// </summary>
    private bool m_dying, m_laserStunned, m_vortexStunned, m_firstTime = true, isCounted;
    private float m_wanderCentreX, m_wanderCentreY, m_laserStunTime, m_vortexStunTime;
    private Sway sway;
    private Vector3 m_evadeDelta;

    /// <summary>
    /// Either stun rules out the other, and a dying Santa takes neither.
    /// </summary>
    private bool IsFit => !m_dying && !m_laserStunned && !m_vortexStunned;

    protected override void Wake() => (m_rigidbody, voice) = (Get<Body>()!, Get<SoundSource>()!);

    protected override void FirstFrame()
    {
        (m_santasInScene, isCounted) = (m_santasInScene + 1, true);
        (m_rocketObject, spawned) = (Steering.Companion(m_rocketPrefab, Thing), Get<SpawnedObject>());
        (m_wanderCentreX, m_wanderCentreY) = (Thing.Position.X, m_minHeightAboveWater + m_bobbingRangeY / 2);
        // The centre lies in the middle of the band of heights: 3 + 5 / 2 = 5.5, with a sway of
        // 2.5 to each side, gives 3 to 8. The edible gets the same two limits.
        Thing.Teleport(new Vector3(m_wanderCentreX, m_wanderCentreY, 0));
        sway = new Sway(new Vector2(m_wanderRangeX, m_bobbingRangeY) / 2, new Vector2(m_wanderRotSpeedX, m_wanderRotSpeedY));
        Get<RocketSantaEdible>()!.SetTopAndBottomHeights(m_minHeightAboveWater, m_minHeightAboveWater + m_bobbingRangeY);
    }

    protected override void Frame()
    {
        if (App.paused) return;
        // Done once, in the first frame that is not paused, and before the check for dying.
        if (m_firstTime && m_rocketObject.Alive()) Steering.Carry(Thing, m_rocketObject);
        m_firstTime = false;
        if (m_dying) return;
        if (Steering.RunsOut(ref m_laserStunned, ref m_laserStunTime)) Get<Edible>()?.OnLaserStunTimeOut();
        // Fly sets the velocity anew in every frame, so it must not run while the vortex pulls or
        // the laser holds him.
        if (m_vortexStunned) Steering.PullIntoVortex(m_rigidbody, ref m_vortexStunTime);
        else if (!m_laserStunned) Fly();
        if (!voice.IsPlaying) Surroundings.Play(Sfx.sfx_SantaLaugh1, voice);
    }

    private void Fly()
    {
        // Without a player the centre and the dodge keep their last values, and he goes on swaying
        // there.
        if (GameLogic.player is { } shark) Shadow(shark.position);
        // Three parts make the target: the centre that trails the shark, the sway around it and
        // the dodge.
        var target = new Vector3(m_wanderCentreX, m_wanderCentreY, 0) + sway.Next() + m_evadeDelta;
        var velocity = m_rigidbody.Velocity = Steering.Arrive(target - Thing.Position, m_chaseSpeed, SlowsWithin);
        // Measured from the z axis towards x: facing right is 90, facing left is -90.
        var heading = MathF.Atan2(Thing.Forward.X, Thing.Forward.Z) * Maths.ToDegrees;
        var off = MathF.Abs(Util.FixAnglePlusMinusDegrees((velocity.X > 0 ? 90 : -90) - heading));
        // He turns at full speed until 20 degrees are left, then slower in proportion: 10 degrees
        // off gives 10 / 20 * 180 = 90 degrees a second.
        m_rigidbody.AngularVelocity = Vector3.UnitY * (MathF.Min(off / TurnSlowsWithin, 1) * TurnSpeed * Maths.ToRadians);
    }

    private void Shadow(Vector3 shark)
    {
        var at = Thing.Position;
        // Closes a share of the gap equal to the frame's seconds: with 10 units to go and a frame
        // of 0.02, he moves 0.2.
        m_wanderCentreX = Maths.Lerp(m_wanderCentreX, shark.X, Clock.Delta);
        // Only a shark above the surface, y = 0, is a threat; one that swims close beneath him is
        // not.
        var isThreatened = shark.Y > 0 && Vector3.Distance(at, shark) < m_evadeRadius;
        // Up and away from the shark's side. Straight above it the sign is 0, so he only rises.
        var away = isThreatened ? new Vector3(MathF.Sign(at.X - shark.X), 1, 0) * m_evadeStrengh : Vector3.Zero;
        m_evadeDelta = Maths.Lerp(m_evadeDelta, away, Clock.Delta);
    }

    public override bool CanBeLaserStunned() => IsFit;
    public override bool CanBeVortexStunned() => IsFit;
    public override bool CanBeLandingStunned() => false;

    public override void OnLaserStun(float stunTime)
    {
        (m_laserStunned, m_laserStunTime) = (true, stunTime);
        // Nothing brakes him in the air: he would sail on, into the sea or out of the sky.
        m_rigidbody.Velocity = m_rigidbody.AngularVelocity = Vector3.Zero;
    }

    public override void OnVortexStun()
    {
        m_vortexStunned = true;
        // This timer starts from zero, while the laser's is given its length.
        m_vortexStunTime = 0;
        m_rigidbody.Kinematic = false;
        Steering.LeavePlaneOfPlay(m_rigidbody);
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        // A second bite must not report the kill or blow up the rocket again.
        if (m_dying) return;
        m_dying = true;
        m_laserStunned = m_vortexStunned = false;
        if (m_rocketObject.Alive())
        {
            // Let go first: the setter of the state makes the rocket explode and remove itself
            // within the next statement.
            m_rocketObject.Parent = null;
            m_rocketObject.Get<AIRocketSanta_Rocket>()!.state = AIRocketSanta_Rocket.rocketState.exploding;
        }
        // He is gone in the same bite, and his own voice would fall silent with him.
        Surroundings.Play(Sfx.sfx_SantaDeath, Thing.Position);
        ZELKAnalytics.ReportEnemyKilled("Santa", ZELKAnalytics.Boss.BadSanta);
    }

    protected override void Removed()
    {
        if (isCounted) m_santasInScene--;
        // After a bite the rocket has already been dealt with. Otherwise it goes with him, and is
        // told whether he was culled.
        if (World.IsUnloading || m_dying || !m_rocketObject.Alive()) return;
        SpawnerManager.KillObject(m_rocketObject, spawned is { beingCulled: true });
    }
}
