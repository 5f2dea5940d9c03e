/*
 * Holds a stack of spare items: Unpool takes from its end and builds a new item only when none is
 * waiting, and Pool puts one back. Items that are handed out are not tracked, so the capacities
 * count only what is waiting here.
 */
namespace QZM;

/// <summary>Keeps things that are not in use, to hand them out again: the last one put back comes first.</summary>
public sealed class QZMPoolFactory<T>
{
    private readonly Func<T> m_constructAction;
    private readonly Action<T> m_destroyAction;
    private readonly List<T> m_pooledItems;

    public QZMPoolFactory(Func<T> constructAction, Action<T> destroyAction, int initialAllocation)
    {
        m_constructAction = constructAction;
        m_destroyAction = destroyAction;
        m_pooledItems = new List<T>(initialAllocation);
        GrowTo(initialAllocation);
    }

    public T Unpool()
    {
        if (m_pooledItems.Count == 0) return m_constructAction();
        var item = m_pooledItems[^1];
        m_pooledItems.RemoveAt(m_pooledItems.Count - 1);
        return item;
    }

    /// <summary>
    /// Put an item back only once and then let go of it, since duplicates are not looked for.
    /// </summary>
    public void Pool(T item) => m_pooledItems.Add(item);

    public void GrowTo(int capacity) { while (m_pooledItems.Count < capacity) m_pooledItems.Add(m_constructAction()); }

    /// <summary>
    /// With 5 items waiting, a capacity of 2 destroys the last 3; a negative one counts as 0.
    /// </summary>
    public void ShrinkTo(int capacity)
    {
        while (m_pooledItems.Count > Math.Max(0, capacity)) m_destroyAction(Unpool());
        m_pooledItems.TrimExcess();
    }
}
