/*
 * Returns true for whatever data it gets, and leaves it untouched.
 */
namespace ZELK.StatelessBehaviourTree;

/// <summary>Always succeeds.</summary>
public class SuccessNode<T> : SBTNode<T>
{
    protected override bool RunInternal(ref T data) => true;
}
