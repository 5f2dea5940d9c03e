namespace ZELK.StatelessBehaviourTree;

/// <summary>Runs its children in order, a number of times or until one fails. It succeeds when all passes did.</summary>
public class Repeater<T>(int numTimes, SBTNode<T>[] children) : SBTNode<T>
{
    private readonly int m_numTimes = numTimes;
    private readonly SBTNode<T>[] m_children = children;

    protected override bool RunInternal(ref T data)
    {
        if (m_children.Length == 0) return false;
        for (var pass = 0; pass < m_numTimes; pass++) if (!Repeat(ref data)) return false;
        return true;
    }

    private bool Repeat(ref T data) => RunAll(m_children, ref data);
}
