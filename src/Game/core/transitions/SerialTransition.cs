/*
 * Runs its children in array order: BeginNext starts one, its end comes back through
 * ChildFinished, and the group finishes once the index has passed the last, or within its
 * beginning if there are no children.
 */
namespace TransitionFramework;

/// <summary>One child after the other.</summary>
public class SerialTransition(params Transition[] transitions) : CompositeTransition(transitions)
{
    private int m_currentTransitionIndex;
    private Transition? m_currentTransition;

    protected override void OnBegan()
    {
        base.OnBegan();
        m_currentTransitionIndex = 0;
        BeginNext();
    }

    protected override void OnInterrupted()
    {
        base.OnInterrupted();
        if (m_currentTransition != null) InterruptChild(m_currentTransition);
    }

    protected override void ChildFinished()
    {
        m_currentTransition = null;
        BeginNext();
    }

    private void BeginNext()
    {
        if (m_currentTransitionIndex >= m_transitions.Length) { Finish(); return; }
        // The index moves on before the child begins, as a child that finishes at once re-enters
        // BeginNext from inside BeginChild.
        m_currentTransition = m_transitions[m_currentTransitionIndex++];
        BeginChild(m_currentTransition);
    }
}
