using ZELK;

/// <summary>Something a pool can take back and hand out again.</summary>
public interface IPoolable
{
    /// <summary>The object's own counter; the pool advances it in place.</summary>
    ref TinyState State { get; }
}
