namespace ZELK.StatelessBehaviourTree;

/// <summary>A decision that looks at some data and may change it. What fails leaves the data as it was.</summary>
public abstract class SBTNode<T>
{
    public bool Run(ref T data)
    {
        try
        {
            var copy = data;
            if (!RunInternal(ref copy)) return false;
            data = copy;
            return true;
        }
        catch (Exception e)
        {
            ZELKLogger.LogError("BTNode " + this + " failed with exception: " + e);
            return false;
        }
    }

    protected abstract bool RunInternal(ref T data);

    /// <summary>One child after the other, each on what the one before it left.</summary>
    protected static bool RunAll(SBTNode<T>[] children, ref T data)
    {
        foreach (var child in children) if (!child.Run(ref data)) return false;
        return true;
    }
}
