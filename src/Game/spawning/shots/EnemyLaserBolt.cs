/// <summary>A bolt of light that ends on the first land or shark near it, and hurts only the shark.</summary>
public sealed class EnemyLaserBolt : Component
{
    private const float Reach = 2;

    /// <summary>
    /// Shared by all bolts and overwritten by each search, so its content counts only within one
    /// Frame. It has room for three colliders.
    /// </summary>
    [Cache] private static readonly Collider[] HitColliderBuffer = new Collider[3];

    private float m_damage;

    /// <summary>
    /// The shooter has to set this after each spawn, as despawned bolts go back to a pool.
    /// </summary>
    public void SetDamage(float damage) => m_damage = damage;

    public void DespawnSelf() => Poolers.Instance.OrNone()?.EnemyLaserPooler.DespawnObject(Get<PooledObject>());

    protected override void Frame()
    {
        if (App.paused) return;
        var found = Physics.Overlap(Thing.Position, Reach, HitColliderBuffer, GameLogic.layerBitsPlayerGeometry);
        if (found == 0) return;
        // Land is found by the same search, so finding no shark is normal: the bolt then ends
        // without hurting anyone.
        if (SharkAmong(found) is { } shark) Shooting.Hit(shark, m_damage, null, ZELK.Player.DamageBlood.medium);
        ParticleManager.EmitBatchedParticle(Util.RandBool() ? ParticleManager.ID.laserFlash : ParticleManager.ID.laserHit, Thing.Position);
        DespawnSelf();
    }

    private static ZELK.Player? SharkAmong(int found)
    {
        // Stops at found, because later entries may be left over from another bolt. The root is
        // asked, since a collider may sit on a part of the shark.
        for (var i = 0; i < found; i++) if (Util.GetRootPrefab(HitColliderBuffer[i].Thing).Get<ZELK.Player>() is { } shark) return shark;
        return null;
    }
}
