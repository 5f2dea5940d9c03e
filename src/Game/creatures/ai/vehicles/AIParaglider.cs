/// <summary>Somebody who hangs from a parasail behind a boat. He makes his seat and the boat himself.</summary>
public class AIParaglider : AI
{
    /// <summary>
    /// Closer to his goal than SlowStretch he slows in proportion: 1 unit away he flies at 5
    /// instead of 10.
    /// </summary>
    private const float Speed = 10, SlowStretch = 2, TurnRate = 80, GentleTurn = 20, SpeedOutOfVortex = 0.2f;

    /// <summary>How many there are now.</summary>
    public static int m_parasInScene;

    [Stored] public Thing m_seatPrefab = null!;
    [Stored, Optional("he glides by himself")] public Thing? m_boatPrefab;

    /// <summary>The whole width and height of his sway, and how low it reaches when he is towed.</summary>
    [Stored] public float m_wanderRangeX = 20, m_bobbingRangeY = 5, m_minHeightAboveWater = 3;

    [Stored] public float m_wanderRotSpeedX = 40, m_wanderRotSpeedY = 73;

    private Body m_rigidbody = null!;
    private ParagliderEdible m_edible = null!;
    private SpawnedObject? m_spawnedObject;
    private Thing? m_objSeat, m_objBoat;
    /// <summary>
    /// m_isCounted is set once the first frame has raised m_parasInScene, so that Removed takes off
    /// no more than was added.
    /// </summary>
    private bool m_dying, m_laserStunned, m_frozen, m_medusaStunned, m_vortexStunned, m_firstTime = true, m_isCounted;
    private Vector3 m_wanderCentre;

    /// <summary>A bite stops his body before he hears of it.</summary>
    private Vector3 m_lastVelocity;

    private Sway m_sway;
    private float m_laserStunTime, m_frozenTime, m_vortexStunTime;

    /// <summary>
    /// A medusa stun is left out here, so someone under it can still be stunned in the other ways.
    /// </summary>
    private bool IsFit => !m_dying && !m_laserStunned && !m_frozen && !m_vortexStunned;

    protected override void Wake() => (m_rigidbody, m_edible) = (Get<Body>()!, Get<ParagliderEdible>()!);

    protected override void FirstFrame()
    {
        m_parasInScene++;
        (m_isCounted, m_spawnedObject) = (true, Get<SpawnedObject>());
        m_objSeat = Steering.Companion(m_seatPrefab, Thing);
        if (m_boatPrefab.Alive())
        {
            m_objBoat = Steering.Companion(m_boatPrefab, Thing);
            // The boat hangs its rope in its own first frame and needs the seat for it, so the
            // seat is made first and handed over here.
            m_objBoat.Get<AIParagliderBoat>()!.objSeat = m_objSeat;
        }
        // Towed, he swings above a fixed height; alone, above the height where he was placed. With
        // a boat and the default values the centre lies at 3 + 2.5 = 5.5, and he moves between 3
        // and 8.
        var lowest = m_boatPrefab.Alive() ? m_minHeightAboveWater : Thing.Position.Y;
        m_wanderCentre = new Vector3(Thing.Position.X, lowest + m_bobbingRangeY / 2, 0);
        Thing.Teleport(m_wanderCentre);
        // Sway wants radii, so the whole ranges of 20 and 5 become 10 and 2.5.
        m_sway = new Sway(new Vector2(m_wanderRangeX, m_bobbingRangeY) / 2, new Vector2(m_wanderRotSpeedX, m_wanderRotSpeedY));
        m_edible.SetTopAndBottomHeights(m_minHeightAboveWater, m_minHeightAboveWater + m_bobbingRangeY);
    }

    protected override void Frame()
    {
        if (m_dying) return;
        // Done once: the seat is brought to his place and becomes his child, and moves with him
        // until FreeRig lets it go.
        if (m_firstTime && m_objSeat.Alive()) Steering.Carry(Thing, m_objSeat);
        m_firstTime = false;
        if (Steering.RunsOut(ref m_laserStunned, ref m_laserStunTime)) m_edible.OnLaserStunTimeOut();
        if (Steering.RunsOut(ref m_frozen, ref m_frozenTime)) m_edible.OnFrozenTimeOut();
        // Of the stuns this one alone takes the place of drifting. Its time counts up from zero,
        // because the pull grows with it, while the others count down to their end.
        if (m_vortexStunned) Steering.PullIntoVortex(m_rigidbody, ref m_vortexStunTime); else Drift();
        m_lastVelocity = m_rigidbody.Velocity;
        if (Steering.RunsOut(ref m_medusaStunned, ref m_medusaStunTime)) m_edible.OnMedusaStunTimeOut();
    }

    private void Drift()
    {
        // He follows the boat across but not in height, so the bobbing range stays where
        // FirstFrame put it.
        if (m_objBoat.Alive()) m_wanderCentre.X = m_objBoat.Position.X;
        var velocity = m_rigidbody.Velocity =
            Steering.Arrive(m_wanderCentre + m_sway.Next() - Thing.Position, Speed, SlowStretch);
        // The heading to reach is 0 when he moves right and 180 otherwise, standing still
        // included.
        var toTurn = MathF.Abs(Maths.DeltaAngle(Thing.WorldAngles.Y, velocity.X > 0 ? 0 : 180));
        // He turns at the full 80 degrees a second until 20 degrees are left, then ever more
        // slowly: with 5 left it is 20 a second. That keeps him from swinging far past his
        // heading. The body wants radians.
        m_rigidbody.AngularVelocity = Vector3.UnitY * (MathF.Min(toTurn / GentleTurn, 1) * TurnRate * Maths.ToRadians);
    }

    // ---- what is done to him

    public override bool CanBeLaserStunned() => IsFit;
    public override bool CanBeFrozen() => IsFit;
    public override bool CanBeVortexStunned() => IsFit;
    public override bool CanBeLured() => false;
    public override void OnLaserStun(float stunTime) => (m_laserStunned, m_laserStunTime) = (true, stunTime);
    /// <summary>
    /// A new freeze replaces what is left of the last one; the times are not added up.
    /// </summary>
    public override void OnFreeze(float freezeTime) => (m_frozen, m_frozenTime) = (true, freezeTime);
    public override void OnMedusaStun(float stunTime) => (m_medusaStunned, m_medusaStunTime) = (true, stunTime);

    public override void OnVortexStun()
    {
        m_vortexStunned = true;
        m_vortexStunTime = 0;
        m_rigidbody.Kinematic = false;
        // The lock on depth has to go, or the pull could not draw him out of the plane.
        Steering.LeavePlaneOfPlay(m_rigidbody);
    }

    /// <summary>
    /// Goes by way of the edible, as a bite without an eater, and does not free the rig by itself.
    /// </summary>
    public void OnSelfDestruct(KillAccumulator? killAccumulator) =>
        m_edible.OnBitten(null, Edible.KillStyle.instagibs, killAccumulator);

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator) => FreeRig();

    /// <summary>The seat falls, the boat stops, and both are on their own from now on.</summary>
    private void FreeRig()
    {
        // Both a bite and his removal lead here, and the rig may be let go just once.
        if (m_dying) return;
        // Must be worked out before the vortex flag is cleared below. Out of the vortex the seat
        // keeps a fifth of the speed: 50 becomes 10.
        var velocity = m_lastVelocity * (m_vortexStunned ? SpeedOutOfVortex : 1);
        m_dying = true;
        m_laserStunned = m_vortexStunned = false;
        if (m_objSeat.Alive())
        {
            m_objSeat.Parent = null;
            // Companion switched this link off while he owned the seat. From here on the seat has
            // to see to its own removal.
            m_objSeat.Get<SpawnedObject>()!.On = m_objSeat.Get<AutoDeleter>()!.On = true;
            if (m_objSeat.Get<Body>() is { } body) (body.Kinematic, body.Velocity) = (false, velocity);
        }
        if (!m_objBoat.Alive()) return;
        m_objBoat.Get<SpawnedObject>()!.On = true;
        m_objBoat.Get<AIParagliderBoat>()!.OnBlokeDied();
    }

    protected override void Removed()
    {
        // One who goes before his first frame was not counted, and must not lower the number.
        if (m_isCounted) m_parasInScene = Math.Max(m_parasInScene - 1, 0);
        if (World.IsUnloading || m_dying) return;
        // When he is culled the seat and the boat go with him. Removed in another way, he leaves
        // them behind as if he had been bitten.
        if (m_spawnedObject is not { beingCulled: true }) { FreeRig(); return; }
        SpawnerManager.KillObject(m_objSeat, true);
        SpawnerManager.KillObject(m_objBoat, true);
    }
}
