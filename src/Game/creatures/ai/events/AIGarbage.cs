/// <summary>A piece of litter. It bobs and turns on the spot; no mouth takes it, only the vortex.</summary>
public class AIGarbage : AI
{
    private const float CollectedWithin = 1.5f;

    /// <summary>
    /// Also set by OnVortexStun, because PhysicsStep would otherwise put the piece back on its spot
    /// against the suction. It stays set afterwards, so a piece that is let go does not jump back
    /// to m_startPos.
    /// </summary>
    [Stored] public bool m_disableBob;
    [Stored] public float m_bobbingRange = 1;

    /// <summary>Degrees a second.</summary>
    [Stored] public float m_bobbingRateMin = 100, m_bobbingRateMax = 130, m_rotSpeedMin = 40, m_rotSpeedMax = 80;

    /// <summary>A piece that the vortex has not swallowed by then is let go.</summary>
    [Stored] public float m_timeToResetVortexEffect = 3;

    private Body m_rigidBody = null!;
    private Edible m_edible = null!;
    private Vector3 m_startPos, m_bobbingPos;
    private float m_bobbingRate, m_bobbingPhase, m_rotAngle, m_rotSpeed, m_vortexStateTime;
    private bool m_dead, m_inVortex;

    protected override void Wake() => (m_rigidBody, m_edible) = (Get<Body>()!, Get<Edible>()!);

    protected override void FirstFrame()
    {
        m_state = State.idle;
        // Only Y of m_bobbingPos changes later, so X and Z hold the piece to where it was placed.
        m_startPos = m_bobbingPos = Thing.Position;
        m_bobbingRate = Util.RandRange(m_bobbingRateMin, m_bobbingRateMax);
        (m_bobbingPhase, m_rotAngle) = (Util.RandRange(0f, 360f), Util.RandRange(0f, 360f));
        m_rotSpeed = Util.RandRange(m_rotSpeedMin, m_rotSpeedMax) * (Util.RandBool() ? -1 : 1);
    }

    public override bool CanBeBitten() => false;
    public override bool CanBeLured() => false;
    public override bool CanBeVortexStunned() => !m_dead && !m_inVortex && base.CanBeVortexStunned();
    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator) => m_dead = true;
    public override void OnVortexStun()
    {
        m_inVortex = true;
        m_vortexStateTime = 0;
        m_disableBob = true;
    }

    protected override void Frame()
    {
        if (App.paused || m_dead) return;
        // The vortex can show itself in the edible's flag or in the layer alone, so both are
        // looked at.
        if (!m_inVortex && (m_edible.IsVortexStunned || Thing.Layer == GameLayers.PassableEnemy)) OnVortexStun();
        if (m_inVortex) { UpdateVortexMovement(); return; }
        m_bobbingPhase = Util.FixAngleDegrees(m_bobbingPhase + m_bobbingRate * Clock.Delta);
        // Starting at height -10 with a range of 1, the piece moves between -11 and -9; a phase of
        // 90 degrees puts it at -9. At 100 to 130 degrees a second, one round takes about 2.8 to
        // 3.6 seconds.
        m_bobbingPos.Y = m_startPos.Y + m_bobbingRange * MathF.Sin(m_bobbingPhase * Maths.ToRadians);
        m_rotAngle = Util.FixAngleDegrees(m_rotAngle + m_rotSpeed * Clock.Delta);
    }

    protected override void PhysicsStep()
    {
        // Frame works out the pose and the physics step applies it, unless the piece is dead or in
        // the vortex.
        if (!m_dead && !m_disableBob) (Thing.Position, Thing.Rotation) = (m_bobbingPos, Maths.About(Vector3.UnitY, m_rotAngle));
    }

    private void UpdateVortexMovement()
    {
        Suction.Pull(m_rigidBody, m_vortexStateTime);
        m_vortexStateTime += Clock.Delta;
        if (GameLogic.player is { vortex: { } vortex } shark
            && Vector3.Distance(vortex.suckPoint.Position, Thing.Position) < CollectedWithin)
        {
            var kills = new KillAccumulator(Thing.Position, 0, false);
            // The edible decides whether the piece is really taken. If it says no, m_dead stays
            // false and the next frame tries again. The kills are processed after the bite, once
            // it has had the chance to add to them.
            m_dead = m_edible.OnBitten(shark.eater, Edible.KillStyle.instakill, kills);
            kills.ProcessKills(true);
        }
        if (m_vortexStateTime < m_timeToResetVortexEffect) return;
        // Flag and layer must both be put back, since Frame tests both and would otherwise send
        // the piece straight into the vortex again.
        m_edible.ResetVortexStun();
        (Thing.Layer, m_inVortex) = (GameLayers.Garbage, false);
    }
}
