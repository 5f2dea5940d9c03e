namespace TransitionFramework;

/// <summary>An event whose handlers may add what shall be seen of it.</summary>
public class TransitionListEventArgs : EventArgs
{
    public List<Transition> Transitions { get; } = [];

    /// <summary>All that was added, as one transition that nobody has begun yet.</summary>
    public Transition CreatePriorityTransition() => TweenFactory.PriorityTransition(Transitions.ToArray());
}
