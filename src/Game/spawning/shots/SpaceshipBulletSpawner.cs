/// <summary>The laser of a spaceship or turret. Its bolts come from a pool.</summary>
public sealed class SpaceshipBulletSpawner : BulletSpawner
{
    [Stored] public float m_laserBoltDamage = 10;

    public override Body? SpawnBullet(Vector3 position, Quaternion rotation, Collider? mainCollider, Collider? propellerDamageCollider)
    {
        if (Poolers.Instance.OrNone()?.EnemyLaserPooler.SpawnObject(position, rotation) is not { } bolt) return null;
        bolt.Get<EnemyLaserBolt>()?.SetDamage(m_laserBoltDamage);
        return bolt.Get<Body>();
    }
}
