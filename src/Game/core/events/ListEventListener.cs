namespace ZELK.EventSystem;

/// <summary>
/// Hands every event on to its listeners, in order. A listener added while an event is handed out still gets it, and one
/// that leaves meanwhile makes nobody else miss it.
/// </summary>
public class ListEventListener<T> : IEventListener<T>
{
    /// <summary>Whoever leaves during an event leaves a gap, which is closed when no event is under way.</summary>
    private readonly List<IEventListener<T>?> m_listeners = [];
    private int eventsUnderWay;

    public void AddListener(IEventListener<T> listener)
    {
        if (!m_listeners.Contains(listener)) m_listeners.Add(listener);
    }

    public void RemoveListener(IEventListener<T> listener)
    {
        if (eventsUnderWay == 0) m_listeners.Remove(listener);
        else if (m_listeners.IndexOf(listener) is var place and >= 0) m_listeners[place] = null;
    }

    public void EventFired(T e)
    {
        eventsUnderWay++;
        try
        {
            for (var i = 0; i < m_listeners.Count; i++) m_listeners[i]?.EventFired(e);
        }
        finally
        {
            if (--eventsUnderWay == 0) m_listeners.RemoveAll(static listener => listener == null);
        }
    }
}
