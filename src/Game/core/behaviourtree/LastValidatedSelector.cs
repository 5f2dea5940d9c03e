namespace ZELK.StatelessBehaviourTree;

/// <summary>Tries all children and takes the outcome of the last one that the validator accepts.</summary>
public class LastValidatedSelector<T>(SBTNode<T> validator, SBTNode<T>[] children) : SBTNode<T>
{
    private readonly SBTNode<T> m_validator = validator;
    private readonly SBTNode<T>[] m_children = children;

    protected override bool RunInternal(ref T data)
    {
        var (incoming, accepted) = (data, false);
        foreach (var child in m_children)
        {
            var outcome = incoming;
            if (!child.Run(ref outcome) || !m_validator.Run(ref outcome)) continue;
            data = outcome;
            accepted = true;
        }
        return accepted;
    }
}
