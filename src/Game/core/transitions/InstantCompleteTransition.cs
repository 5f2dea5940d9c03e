namespace TransitionFramework;

/// <summary>Begins another transition and does not wait for it.</summary>
public class InstantCompleteTransition : Transition
{
    private readonly Transition m_transition;

    public InstantCompleteTransition(Transition transition)
    {
        m_transition = transition;
        transition.Parent = this;
    }

    protected override void OnBegan()
    {
        base.OnBegan();
        m_transition.Begin();
        Finish();
    }
}
