/// <summary>Reacts to one model, which does not know of it.</summary>
public abstract class MonoObserver<T> : Component
{
    private T? m_model;

    public T? Model
    {
        get => m_model;
        set
        {
            if (m_model != null) StopObserving(m_model);
            m_model = value;
            if (value != null) StartObserving(value);
        }
    }

    protected abstract void StartObserving(T subject);
    protected abstract void StopObserving(T subject);
}
