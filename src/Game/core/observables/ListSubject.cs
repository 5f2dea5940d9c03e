/// <summary>A list that tells before an item comes or goes by Add, Insert or Remove.</summary>
public class ListSubject<T> : IList<T>
{
    public sealed class ListChangedEventArgs(T item) : EventArgs
    {
        public T Item { get; } = item;
    }

    private readonly List<T> m_list = [];

    /// <summary>
    /// Both are raised on the caller's thread before the list changes: during ItemAdded the list
    /// does not yet hold the new entry, and a handler that throws keeps the change from happening.
    /// </summary>
    public event EventHandler<ListChangedEventArgs>? ItemAdded, ItemRemoved;

    /// <summary>
    /// Assigning replaces the item without raising either event; the same holds for RemoveAt and
    /// Clear.
    /// </summary>
    public virtual T this[int index] { get => m_list[index]; set => m_list[index] = value; }

    public virtual int IndexOf(T item) => m_list.IndexOf(item);

    public virtual void Insert(int index, T item)
    {
        ItemAdded?.Invoke(this, new ListChangedEventArgs(item));
        m_list.Insert(index, item);
    }

    public virtual void RemoveAt(int index) => m_list.RemoveAt(index);
    public virtual int Count => m_list.Count;
    public virtual bool IsReadOnly => false;

    public virtual void Add(T item)
    {
        ItemAdded?.Invoke(this, new ListChangedEventArgs(item));
        m_list.Add(item);
    }

    public virtual void Clear() => m_list.Clear();
    public virtual bool Contains(T item) => m_list.Contains(item);
    public virtual void CopyTo(T[] array, int arrayIndex) => m_list.CopyTo(array, arrayIndex);

    public virtual bool Remove(T item)
    {
        // Carries the argument as it was passed, before the list is searched; whether an item was
        // found is told only by the return value.
        ItemRemoved?.Invoke(this, new ListChangedEventArgs(item));
        return m_list.Remove(item);
    }

    public virtual IEnumerator<T> GetEnumerator() => m_list.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
