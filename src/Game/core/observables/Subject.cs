namespace TransitionFramework;

/// <summary>
/// A value that tells of its changes. Handlers may add transitions to a change; whoever sets the value begins them.
/// </summary>
public class Subject<T>(T initialValue) : IModel<Subject<T>>
{
    private T m_value = initialValue;
    private EventHandler<SubjectChangedEventArgs>? ChangedInternal;
    private SubjectChangedEventArgs? spareArgs;

    public sealed class SubjectChangedEventArgs(T oldValue, T newValue, bool initialising) : TransitionListEventArgs
    {
        public T OldValue { get; set; } = oldValue;
        public T NewValue { get; set; } = newValue;

        /// <summary>Nothing changed: the handler learns where things stand.</summary>
        public bool Initialising { get; set; } = initialising;
    }

    /// <summary>A new handler is called at once with the present value, and what it adds is begun.</summary>
    public event EventHandler<SubjectChangedEventArgs> Changed
    {
        add
        {
            ChangedInternal += value;
            var args = new SubjectChangedEventArgs(m_value, m_value, true);
            value(this, args);
            args.CreatePriorityTransition().Begin();
        }
        remove => ChangedInternal -= value;
    }

    public bool HasChangedListener => ChangedInternal != null;

    public virtual MonoView<Subject<T>>? View { get; set; }

    public virtual string ViewResourcePath => throw new NotImplementedException();

    public T GetValue() => m_value;

    public static implicit operator T(Subject<T> subject) => subject.m_value;

    /// <summary>Tells all handlers, also of the same value again. The result still has to be begun.</summary>
    public Transition SetValue(T newValue, bool initialising = false)
    {
        var args = new SubjectChangedEventArgs(m_value, newValue, initialising);
        m_value = newValue;
        OnChanged(args);
        return args.CreatePriorityTransition();
    }

    /// <summary>Sets the value and begins what the handlers add. It makes no garbage, so they must not keep the arguments.</summary>
    public void Change(T newValue)
    {
        var oldValue = m_value;
        m_value = newValue;
        if (!HasChangedListener) return;
        var args = spareArgs ?? new SubjectChangedEventArgs(oldValue, newValue, false);
        (args.OldValue, args.NewValue, spareArgs) = (oldValue, newValue, null);
        OnChanged(args);
        if (args.Transitions.Count > 0) args.CreatePriorityTransition().Begin();
        else spareArgs = args;
    }

    protected void OnChanged(SubjectChangedEventArgs args) => ChangedInternal?.Invoke(this, args);
}
