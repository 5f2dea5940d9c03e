using System.Buffers;

namespace TransitionFramework;

/// <summary>
/// A value that tells of its changes. Handlers may add transitions to a change; whoever sets the value begins them.
/// </summary>
public class Subject<T>(T initialValue) : IModel<Subject<T>>
{
    /// <summary>A list, because every creature follows the area: an event would copy all handlers whenever one leaves.</summary>
    private readonly List<EventHandler<SubjectChangedEventArgs>> ChangedInternal = [];

    private T m_value = initialValue;
    private SubjectChangedEventArgs? spareArgs;

    public sealed class SubjectChangedEventArgs(T oldValue, T newValue, bool initialising) : TransitionListEventArgs
    {
        public T OldValue { get; set; } = oldValue;
        public T NewValue { get; set; } = newValue;

        /// <summary>Nothing changed: the handler learns where things stand.</summary>
        public bool Initialising { get; set; } = initialising;
    }

    /// <summary>A new handler is called at once with the present value, and what it adds is begun. It must not keep the arguments.</summary>
    public event EventHandler<SubjectChangedEventArgs> Changed
    {
        add
        {
            ChangedInternal.Add(value);
            var args = Borrow(m_value, true);
            value(this, args);
            BeginWhatWasAdded(args);
        }
        remove
        {
            var at = ChangedInternal.LastIndexOf(value);
            if (at >= 0) ChangedInternal.RemoveAt(at);
        }
    }

    public bool HasChangedListener => ChangedInternal.Count > 0;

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
        var args = Borrow(oldValue, false);
        OnChanged(args);
        BeginWhatWasAdded(args);
    }

    private SubjectChangedEventArgs Borrow(T oldValue, bool initialising)
    {
        var args = spareArgs ?? new SubjectChangedEventArgs(oldValue, m_value, initialising);
        args.OldValue = oldValue;
        args.NewValue = m_value;
        args.Initialising = initialising;
        spareArgs = null;
        return args;
    }

    private void BeginWhatWasAdded(SubjectChangedEventArgs args)
    {
        if (args.Transitions.Count > 0) args.CreatePriorityTransition().Begin();
        else spareArgs = args;
    }

    /// <summary>Tells those who listen now, whoever comes or goes meanwhile.</summary>
    protected void OnChanged(SubjectChangedEventArgs args)
    {
        var pool = ArrayPool<EventHandler<SubjectChangedEventArgs>>.Shared;
        var count = ChangedInternal.Count;
        var handlers = pool.Rent(count);
        ChangedInternal.CopyTo(handlers);
        for (var i = 0; i < count; i++) handlers[i](this, args);
        pool.Return(handlers, clearArray: true);
    }
}
