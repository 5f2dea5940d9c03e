/// <summary>A pool of scene objects.</summary>
public class MonoPooler : Component
{
    /// <summary>Free objects may have been removed with their scene; so many are passed over before giving up.</summary>
    private const int MostTries = 100;

    public readonly Pooler<PooledObject> Pooler = new();

    public Func<PooledObject>? CreateFunc { get => Pooler.CreateFunc; set => Pooler.CreateFunc = value; }
    public Action<PooledObject>? DestroyFunc { get => Pooler.DestroyFunc; set => Pooler.DestroyFunc = value; }

    /// <summary>A free or a new object, active at this place; null when none could be had.</summary>
    public virtual PooledObject? SpawnObject(Vector3 position, Quaternion rotation)
    {
        var spawned = Pooler.SpawnObject();
        for (var tries = 1; !spawned.Alive() && tries < MostTries; tries++) spawned = Pooler.SpawnObject();
        if (!spawned.Alive()) return null;
        // At once: a fading corpse that was recycled must not remove itself in its new life.
        spawned.Get<AutoDeleter>()?.RemoveNow();
        spawned.Thing.Teleport(position, rotation);
        spawned.Thing.On = true;
        return spawned;
    }

    public void DespawnObject(PooledObject? toPool)
    {
        if (!toPool.Alive() || !toPool.Thing.Alive()) return;
        toPool.Thing.On = false;
        Pooler.DespawnObject(toPool);
    }

    public void ClearPooler() => Pooler.ClearEntirePool();

    protected override void Removed() => ClearPooler();
}
