/// <summary>A turret that fires bursts of bolts at where the shark is about to be. The larger the shark, the harder it hits.</summary>
public class LaserShooter : Component
{
    [Record]
    public sealed class ShotStats
    {
        public float m_boltBaseSpeed = 20, m_damage = 30;
        public int m_burstSize = 3;

        /// <summary>Bolts a second within a burst, and seconds between two bursts.</summary>
        public float m_burstRateOfFire = 10, m_burstDelay = 1;
    }

    /// <summary>Seconds; further ahead the shark's way is not guessed.</summary>
    private const float LongestLead = 1;

    /// <summary>Each shot sends a bolt from every one of these.</summary>
    [Stored] public List<Thing> m_shotPoints = [];

    [Stored] public Thing m_transMuzzlePoint = null!;
    [Stored] public BulletSpawner m_bulletSpawner = null!;
    [Stored] public ShotStats m_shotStatsReef = new(), m_shotStatsMako = new(), m_shotStatsHammerhead = new();
    [Stored] public ShotStats m_shotStatsTiger = new(), m_shotStatsGreatWhite = new(), m_shotStatsMegalodon = new();
    [Stored] public float m_attackRangeMax = 50;

    protected float m_shotTimer;
    protected Vector3 m_directionToTarget;
    protected Body? m_aimTargetRigid;
    protected bool m_canAttackTarget = true;
    private ShotStats m_shotStats = new();
    private float m_shotRateTime, m_boltSpeed = 20;
    private int m_numBurstShotsDone;
    private ZELK.Player? m_aimTargetPlayerOptional;

    protected override void SwitchedOn()
    {
        m_aimTargetPlayerOptional = GameLogic.player;
        m_aimTargetRigid = m_aimTargetPlayerOptional.Alive() ? m_aimTargetPlayerOptional.Get<Body>() : null;
    }

    protected override void FirstFrame()
    {
        m_shotStats = Shooting.Against(Surroundings.PlayingShark, m_shotStatsReef, m_shotStatsMako, m_shotStatsHammerhead, m_shotStatsTiger,
            m_shotStatsGreatWhite, m_shotStatsMegalodon);
        (m_shotRateTime, m_boltSpeed) = (1 / m_shotStats.m_burstRateOfFire, m_shotStats.m_boltBaseSpeed);
    }

    protected override void Frame() { if (!App.paused) UpdateStateActive(); }

    /// <summary>A stranded shark gets past it: it may stand in the only way back to the water.</summary>
    protected override void ContactStays(Contact contact)
    {
        if (Steering.SharkIn(contact) is { isBeached: true }) Physics.Ignore(contact.OwnCollider, contact.OtherCollider);
    }

    protected virtual void UpdateStateActive()
    {
        m_shotTimer -= Clock.Delta;
        m_canAttackTarget = CalculateCanAttackTarget();
        if (m_shotTimer <= 0 && m_canAttackTarget && CollisionFree()) FireOneOfBurst();
    }

    protected void FireOneOfBurst()
    {
        FireBolt();
        if (++m_numBurstShotsDone < m_shotStats.m_burstSize) m_shotTimer = m_shotRateTime;
        else (m_shotTimer, m_numBurstShotsDone) = (m_shotStats.m_burstDelay, 0);
    }

    public virtual bool CalculateCanAttackTarget()
    {
        if (!m_aimTargetRigid.Alive()) return false;
        m_directionToTarget = m_aimTargetRigid.Thing.Position - Thing.Position;
        return m_directionToTarget.Length() <= m_attackRangeMax
            && (!m_aimTargetPlayerOptional.Alive() || m_aimTargetPlayerOptional.CanBeAttacked());
    }

    public Vector3 GetInterceptDirection()
    {
        if (!m_aimTargetRigid.Alive()) return Vector3.Zero;
        var way = m_aimTargetRigid.Thing.Position - m_transMuzzlePoint.Position;
        return (way + m_aimTargetRigid.Velocity * MathF.Min(way.Length() / m_boltSpeed, LongestLead)).Unit();
    }

    /// <summary>The share of the shark's velocity that goes this way.</summary>
    public Vector3 GetInheritedPlayerVelocity(Vector3 dir) =>
        m_aimTargetRigid.Alive() ? dir * Vector3.Dot(dir, m_aimTargetRigid.Velocity) : Vector3.Zero;

    /// <summary>Only a body that lies still gives cover.</summary>
    public bool CollisionFree() => !Physics.Ray(Thing.Position, GetInterceptDirection(), out var hit, m_attackRangeMax)
        || hit.Body.OrNone() is not { } body || body == m_aimTargetRigid || body.Velocity != Vector3.Zero;

    protected virtual void FireBolt()
    {
        var way = GetInterceptDirection();
        Surroundings.Play(Sfx.sfx_spaceLaser, m_transMuzzlePoint.Position);
        foreach (var point in m_shotPoints)
        {
            if (m_bulletSpawner.SpawnBullet(point.Position, Shooting.Along(way), null, null) is not { } bolt) continue;
            bolt.Get<EnemyLaserBolt>()?.SetDamage(m_shotStats.m_damage);
            bolt.Velocity = way * m_boltSpeed;
            ParticleManager.EmitBatchedParticle(ParticleManager.ID.laserFlash, point.Position);
        }
    }
}
