/*
 * Tries the children in order and stops at the first whose result also passes the validator; with
 * no children, or none accepted, it fails.
 */
namespace ZELK.StatelessBehaviourTree;

/// <summary>Takes the outcome of the first child that the validator accepts.</summary>
public class FirstValidatedSelector<T>(SBTNode<T> validator, SBTNode<T>[] children) : SBTNode<T>
{
    private readonly SBTNode<T> m_validator = validator;
    private readonly SBTNode<T>[] m_children = children;

    protected override bool RunInternal(ref T data)
    {
        foreach (var child in m_children)
        {
            // Each child starts from the incoming data, not from a rejected outcome.
            var outcome = data;
            if (!child.Run(ref outcome) || !m_validator.Run(ref outcome)) continue;
            data = outcome;
            return true;
        }
        return false;
    }
}
