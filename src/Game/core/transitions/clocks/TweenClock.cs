/// <summary>Hands out elapsed time to whatever runs on it.</summary>
public abstract class TweenClock : Component
{
    [Stored] private string m_name = "";
    [Stored] private float m_timeScale = 1;

    private readonly List<Action<float>> m_tickListeners = [];
    private readonly List<Action<float>> m_tickListenersToRemove = [];
    private readonly List<Action<float>> m_tickListenersToAdd = [];
    private bool iterating;

    /// <summary>The name by which the tween factory finds it.</summary>
    public string Name { get => m_name; set => m_name = value; }

    /// <summary>2 makes everything on this clock twice as fast.</summary>
    public float TimeScale { get => m_timeScale; set => m_timeScale = value; }

    /// <summary>Seconds since the clock began, without its time scale.</summary>
    public float CurrentTime { get; private set; }

    /// <summary>Gets the scaled seconds. Who joins during a tick gets that tick too, who leaves gets no more.</summary>
    public event Action<float> Ticked
    {
        add => (iterating ? m_tickListenersToAdd : m_tickListeners).Add(value);
        remove
        {
            if (!m_tickListeners.Contains(value) && !m_tickListenersToAdd.Contains(value))
            {
                Debug.LogWarning("Trying to remove a listener that's not in the list.");
            }
            else if (iterating) m_tickListenersToRemove.Add(value);
            else m_tickListeners.Remove(value);
        }
    }

    public void OnTick(float deltaTime)
    {
        iterating = true;
        CurrentTime += deltaTime;
        var count = m_tickListeners.Count;
        for (var i = 0; i < count; i++)
        {
            // One that fails must not hold up the others.
            try { m_tickListeners[i](m_timeScale * deltaTime); }
            catch (Exception e) { Log.Exception(e, this); }
            MergeAdded(ref count);
            MergeRemoved(ref count, ref i);
        }
        iterating = false;
    }

    private void MergeAdded(ref int count)
    {
        if (m_tickListenersToAdd.Count == 0) return;
        m_tickListeners.AddRange(m_tickListenersToAdd);
        count += m_tickListenersToAdd.Count;
        m_tickListenersToAdd.Clear();
    }

    private void MergeRemoved(ref int count, ref int current)
    {
        if (m_tickListenersToRemove.Count == 0) return;
        foreach (var listener in m_tickListenersToRemove)
        {
            var at = m_tickListeners.IndexOf(listener);
            if (at < 0)
            {
                Debug.LogWarning("Trying to remove a listener that's not in the list (while iterating)");
                continue;
            }
            m_tickListeners.RemoveAt(at);
            count--;
            if (at <= current) current--;
        }
        m_tickListenersToRemove.Clear();
    }
}
