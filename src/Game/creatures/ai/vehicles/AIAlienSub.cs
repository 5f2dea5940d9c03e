/// <summary>The aliens' submarine: it fires bolts, and any touch of the shark is its end.</summary>
public class AIAlienSub : AISub
{
    /// <summary>Of these only the damage counts; speed and rhythm are the submarine's.</summary>
    [Record]
    public sealed class ShotStats
    {
        public float m_boltBaseSpeed = 20, m_burstRateOfFire = 10, m_burstDelay = 1, m_damage = 30;
        public int m_burstSize = 3;
    }

    [Stored] public BulletSpawner m_bulletSpawner = null!;
    [Stored] public ShotStats m_shotStatsReef = new(), m_shotStatsMako = new(), m_shotStatsHammerhead = new();
    [Stored] public ShotStats m_shotStatsTiger = new(), m_shotStatsGreatWhite = new(), m_shotStatsMegalodon = new();

    private ShotStats m_shotStats = null!;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        m_shotStats = Shooting.Against(Surroundings.PlayingShark, m_shotStatsReef, m_shotStatsMako, m_shotStatsHammerhead, m_shotStatsTiger,
            m_shotStatsGreatWhite, m_shotStatsMegalodon);
    }

    protected override void FireTorpedo(Vector3 pointDir)
    {
        m_fireWaitTimer = m_fireWaitTime;
        if (m_bulletSpawner.SpawnBullet(m_muzzlePoint.Position, Shooting.Along(pointDir), null, null) is { } bolt)
        {
            bolt.Get<EnemyLaserBolt>()?.SetDamage(m_shotStats.m_damage);
            bolt.Velocity = pointDir * m_torpedoSpeed;
        }
        ParticleManager.EmitBatchedParticle(ParticleManager.ID.laserFlash, m_muzzlePoint.Position);
        m_numBurstShotsFired++;
        Surroundings.Play(Sfx.sfx_SubShot, Thing.Position);
    }

    protected override void ContactBegan(Contact contact)
    {
        if (Steering.SharkIn(contact) == null) return;
        BlowUp();
        Surroundings.Play(Steering.Clank, Thing.Position);
    }
}
