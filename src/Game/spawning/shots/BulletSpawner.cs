/// <summary>Gives a shooter small shots of one kind.</summary>
public abstract class BulletSpawner : Component
{
    /// <summary>The body of a new shot, whose velocity the shooter sets; it does not hit the shooter's two colliders.</summary>
    public abstract Body? SpawnBullet(Vector3 position, Quaternion rotation, Collider? mainCollider, Collider? propellerDamageCollider);
}
