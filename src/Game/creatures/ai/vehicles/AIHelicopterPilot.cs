/// <summary>Flies a helicopter, which he makes and carries: he shadows the shark, and backs away when it leaps.</summary>
public class AIHelicopterPilot : AI
{
    [Stored] public Thing m_heliPrefab = null!;

    /// <summary>The whole width and height of his sway, and its degrees a second.</summary>
    [Stored] public float m_wanderRangeX = 20, m_bobbingRangeY = 5, m_wanderRotSpeedX = 40, m_wanderRotSpeedY = 73;

    [Stored] public float m_chaseSpeed = 100, m_evadeRadius = 15, m_evadeStrengh = 5;

    /// <summary>A small model, which is nimbler.</summary>
    [Stored] public bool m_isRCPilot;

    private Body m_rigidbody = null!;
    private AIHelicopter? m_heliObject;
    private SpawnedObject? m_spawnedObject;
    private bool m_dying, m_laserStunned, m_vortexStunned, m_firstTime = true;
    private Vector3 m_wanderCentre, m_evadeDelta;
    private Sway m_sway;
    private float m_laserStunTime, m_vortexStunTime;

    /// <summary>Kept here, because angles that are read back jump from 0 to 360.</summary>
    private Vector3 m_attitude;

    private bool IsFit => !m_dying && !m_laserStunned && !m_vortexStunned;

    protected override void Wake() => (m_eatThroughObstructions, m_rigidbody) = (true, Get<Body>()!);

    protected override void FirstFrame()
    {
        (m_heliObject, m_spawnedObject) = (Steering.Companion(m_heliPrefab, Thing).Get<AIHelicopter>(), Get<SpawnedObject>());
        m_wanderCentre = Thing.Position.XY0() + Vector3.UnitY * (m_bobbingRangeY / 2);
        Thing.Teleport(m_wanderCentre);
        m_sway = new Sway(new Vector2(m_wanderRangeX, m_bobbingRangeY) / 2, new Vector2(m_wanderRotSpeedX, m_wanderRotSpeedY));
    }

    protected override void Frame()
    {
        if (App.paused || m_dying) return;
        if (m_firstTime && m_heliObject.Alive()) Steering.Carry(Thing, m_heliObject.Thing);
        m_firstTime = false;
        if (Steering.RunsOut(ref m_laserStunned, ref m_laserStunTime)) Get<Edible>()?.OnLaserStunTimeOut();
        if (m_vortexStunned) Steering.PullIntoVortex(m_rigidbody, ref m_vortexStunTime); else Fly();
    }

    private void Fly()
    {
        if (GameLogic.player is { } shark) Shadow(shark.position);
        var (stretch, dip, agility) = m_isRCPilot ? (1.5f, 0.1f, 5) : (2, 0.35f, 1);
        var way = m_wanderCentre + m_sway.Next() + m_evadeDelta - Thing.Position;
        var speedX = (m_rigidbody.Velocity = Steering.Arrive(way, m_chaseSpeed, stretch)).X;
        m_attitude = Steering.Slerp(m_attitude, new Vector3(speedX * speedX * dip, speedX > 0 ? 90 : 270, 0), Clock.Delta * agility);
        Thing.WorldAngles = m_attitude;
    }

    private void Shadow(Vector3 shark)
    {
        var at = Thing.Position;
        m_wanderCentre.X = Maths.Lerp(m_wanderCentre.X, shark.X, Clock.Delta);
        var isThreatened = shark.Y > 0 && Vector3.Distance(at, shark) < m_evadeRadius;
        var away = isThreatened ? new Vector3(MathF.Sign(at.X - shark.X), 1, 0) * m_evadeStrengh : Vector3.Zero;
        m_evadeDelta = Maths.Lerp(m_evadeDelta, away, Clock.Delta);
    }

    public override bool CanBeLaserStunned() => IsFit;
    public override bool CanBeVortexStunned() => IsFit;
    public override bool CanBeLured() => false;
    public override void OnLaserStun(float stunTime) => (m_laserStunned, m_laserStunTime) = (true, stunTime);

    public override void OnVortexStun()
    {
        m_vortexStunned = true;
        m_vortexStunTime = 0;
        m_rigidbody.Kinematic = false;
        Steering.LeavePlaneOfPlay(m_rigidbody);
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator) => Destroy();

    public void Destroy()
    {
        if (m_dying) return;
        m_dying = true;
        m_laserStunned = m_vortexStunned = false;
        if (m_heliObject.Alive()) (m_heliObject.Thing.Parent, m_heliObject.state) = (null, AIHelicopter.heliState.exploding);
        // He is gone in the same bite, and a source of his own would fall silent with him.
        if (!m_isRCPilot) Surroundings.Play(Sfx.sfx_SantaDeath, Thing.Position);
        ZELKAnalytics.ReportEnemyKilled("Heli", ZELKAnalytics.Boss.Helicopter);
    }

    protected override void Removed()
    {
        if (World.IsUnloading || m_dying || !m_heliObject.Alive()) return;
        SpawnerManager.KillObject(m_heliObject.Thing, m_spawnedObject is { beingCulled: true });
    }
}
