namespace ZELK.StatelessBehaviourTree;

/// <summary>Succeeds when its condition holds for the data.</summary>
public class Conditional<T>(Func<T, bool> condition) : SBTNode<T>
{
    private readonly Func<T, bool> m_condition = condition;

    protected override bool RunInternal(ref T data) => m_condition(data);
}
