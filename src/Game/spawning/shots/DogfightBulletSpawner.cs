/// <summary>The gun of a plane.</summary>
public sealed class DogfightBulletSpawner : BulletSpawner
{
    [Stored] public Body m_bulletPrefab = null!;

    public override Body? SpawnBullet(Vector3 position, Quaternion rotation, Collider? mainCollider, Collider? propellerDamageCollider)
    {
        var bullet = Templates.Make(m_bulletPrefab.Thing, position, rotation);
        // Without a collider there is nothing to ignore, but the body is still handed back, and
        // may be null.
        if (bullet.Get<Collider>() is not { } own) return bullet.Get<Body>();
        // Either collider may be null; LaserShooter passes none, and then its bolts ignore nothing
        // here.
        if (mainCollider.Alive()) Physics.Ignore(own, mainCollider);
        if (propellerDamageCollider.Alive()) Physics.Ignore(own, propellerDamageCollider);
        return bullet.Get<Body>();
    }
}
