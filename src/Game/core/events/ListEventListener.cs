namespace ZELK.EventSystem;

/// <summary>
/// Hands every event on to its listeners, in order. A listener added while an event is handed out still gets it; one
/// that is removed makes the next one miss it, so remove listeners between events.
/// </summary>
public class ListEventListener<T> : IEventListener<T>
{
    private readonly List<IEventListener<T>> m_listeners = [];

    public void AddListener(IEventListener<T> listener)
    {
        if (!m_listeners.Contains(listener)) m_listeners.Add(listener);
    }

    public void RemoveListener(IEventListener<T> listener) => m_listeners.Remove(listener);

    public void EventFired(T e)
    {
        for (var i = 0; i < m_listeners.Count; i++) m_listeners[i].EventFired(e);
    }
}
