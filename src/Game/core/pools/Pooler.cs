/// <summary>Free objects, the last returned on top. Those handed out are not listed anywhere.</summary>
public class Pooler<T> where T : class, IPoolable
{
    private readonly Stack<T> m_pooledObjects = new();

    public Func<T>? CreateFunc;
    public Action<T>? DestroyFunc;

    public int FreeCount => m_pooledObjects.Count;

    public T SpawnObject() => m_pooledObjects.Count > 0 ? m_pooledObjects.Pop() : CreateFunc!();

    /// <summary>Takes an object back. Its new generation ends what still waits on the old one.</summary>
    public void DespawnObject(T toPool)
    {
        toPool.State.ChangeState();
        if (!m_pooledObjects.Contains(toPool)) m_pooledObjects.Push(toPool);
    }

    public void ClearSomeOfPool(int numToDestroy)
    {
        for (var i = Math.Min(numToDestroy, m_pooledObjects.Count); i > 0; i--) DestroyFunc?.Invoke(m_pooledObjects.Pop());
    }

    public void ClearEntirePool() => ClearSomeOfPool(m_pooledObjects.Count);
}
