/// <summary>Presents one model and makes itself known to it.</summary>
public class MonoView<T> : Component
{
    private T? m_model;

    public T? Model
    {
        get => m_model;
        // The old model is let go while Model still returns it. The new one is stored and knows
        // its view before StartObserving runs, so overrides can rely on both.
        set
        {
            if (m_model != null)
            {
                if (m_model is IModel<T> old) old.View = null;
                StopObserving(m_model);
            }
            m_model = value;
            if (value == null) return;
            if (value is IModel<T> model) model.View = this;
            StartObserving(value);
        }
    }

    protected virtual void StartObserving(T subject) { }
    protected virtual void StopObserving(T subject) { }
}
