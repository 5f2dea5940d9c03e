using ZELK;

/// <summary>Marks a scene object that comes from a pool, and counts its lives.</summary>
public class PooledObject : Component, IPoolable
{
    private TinyState state;

    public virtual ref TinyState State => ref state;
}
