/*
 * Ties the end of child transitions to their group. A derived group starts children through
 * BeginChild and decides in ChildFinished what follows, while an interrupted child interrupts the
 * whole group. Both handlers are detached when a child ends, and InterruptChild detaches them
 * before it ends a child itself.
 */
namespace TransitionFramework;

/// <summary>What the serial and the parallel group share: children whose end they listen to.</summary>
public abstract class CompositeTransition : Transition
{
    protected readonly Transition[] m_transitions;
    private readonly EventHandler<TransitionEventArgs> childFinished, childInterrupted;

    protected CompositeTransition(Transition[] transitions)
    {
        m_transitions = transitions;
        childFinished = (child, _) => { Leave((Transition)child!); ChildFinished(); };
        childInterrupted = (child, _) =>
        {
            if (InterruptBehaviour != InterruptBehaviourType.Interrupt) return;
            Leave((Transition)child!);
            Interrupt();
        };
        foreach (var child in transitions)
        {
            if (child.Parent != null)
            {
                Debug.LogWarning("You have already added this Transition to another composite transition: " + child.Parent);
            }
            child.Parent = this;
        }
    }

    public InterruptBehaviourType InterruptBehaviour { get; set; } = InterruptBehaviourType.Interrupt;

    public Transition[] Transitions => m_transitions;

    protected abstract void ChildFinished();

    protected void BeginChild(Transition child)
    {
        // Listening must come before Begin: a NullTransition finishes inside it, and the group
        // would otherwise never hear of that.
        child.Interrupted += childInterrupted;
        child.Finished += childFinished;
        child.Begin();
    }

    /// <summary>Ends a child that still runs, without hearing of it.</summary>
    protected void InterruptChild(Transition child)
    {
        if (child.IsInterrupted || child.IsFinished) return;
        // Without this the child's Interrupted event would come back as another Interrupt of the
        // group.
        Leave(child);
        child.Interrupt();
    }

    private void Leave(Transition child)
    {
        child.Interrupted -= childInterrupted;
        child.Finished -= childFinished;
    }
}
