namespace TransitionFramework;

/// <summary>Nothing to do: finishes within its beginning.</summary>
public class NullTransition : Transition
{
    protected override void OnBegan()
    {
        base.OnBegan();
        Finish();
    }
}
