namespace TransitionFramework;

/// <summary>All children at once; over when the last one is.</summary>
public class ParallelTransition(params Transition[] transitions) : CompositeTransition(transitions)
{
    private int m_transitionsRemaining;

    protected override void OnBegan()
    {
        base.OnBegan();
        // Before any child begins: some finish within their beginning.
        m_transitionsRemaining = m_transitions.Length;
        if (m_transitionsRemaining == 0) { Finish(); return; }
        foreach (var child in m_transitions) BeginChild(child);
    }

    protected override void OnInterrupted()
    {
        base.OnInterrupted();
        foreach (var child in m_transitions) InterruptChild(child);
    }

    protected override void ChildFinished()
    {
        if (--m_transitionsRemaining == 0) Finish();
    }
}
