/// <summary>A pool that makes its objects from a template, and takes them back by itself once they are off screen.</summary>
public class PrefabTimedMonoPooler : MonoPooler
{
    /// <summary>An object lives at least this long, in seconds.</summary>
    [Stored] public float m_minDespawnTimeSeconds = 1;

    /// <summary>Seconds until an object that is still in view is looked at again.</summary>
    [Stored] public float m_visibilityCheckCycleSeconds = 0.5f;

    [Stored] public Thing? m_pooledPrefab;

    protected override void Wake()
    {
        CreateFunc += () => Templates.Make(m_pooledPrefab!).GetOrAdd<PooledObject>();
        DestroyFunc += static pooled => { if (pooled.Alive()) pooled.Thing.Remove(); };
    }

    public override PooledObject? SpawnObject(Vector3 position, Quaternion rotation)
    {
        if (!m_pooledPrefab.Alive())
        {
            ZELK.ZELKLogger.LogError("There is no template to fill the pool " + Thing.Name, Thing);
            return null;
        }
        var spawned = base.SpawnObject(position, rotation);
        if (spawned.Alive()) StartRoutine(ReturnWhenOutOfView(spawned));
        return spawned;
    }

    public void ClearEntirePool()
    {
        StopRoutines();
        Pooler.ClearEntirePool();
    }

    private IEnumerator ReturnWhenOutOfView(PooledObject spawned)
    {
        var life = spawned.State;
        yield return Wait.Seconds(m_minDespawnTimeSeconds);
        while (spawned.Alive() && spawned.State.IsInState(life))
        {
            if (!GameLogic.gameCamera.Alive() || !GameLogic.gameCamera.IsOnScreen2D(spawned.Thing.Position))
            {
                // It stays active and goes on moving out there until it is needed again.
                Pooler.DespawnObject(spawned);
                yield break;
            }
            yield return Wait.Seconds(m_visibilityCheckCycleSeconds);
        }
    }
}
