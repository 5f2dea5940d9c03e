namespace ZELK.StatelessBehaviourTree;

/// <summary>Succeeds when all children do, in order.</summary>
public class Sequence<T>(SBTNode<T>[] children) : SBTNode<T>
{
    private readonly SBTNode<T>[] m_children = children;

    protected override bool RunInternal(ref T data) => RunAll(m_children, ref data);
}
