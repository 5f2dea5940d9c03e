/// <summary>Lets the shark roll over land. It stays folded so far.</summary>
public sealed class SkateBoard : Component
{
    public bool inUse { get; private set; }

    /// <summary>The push of the slope it rolls on.</summary>
    public Vector3 angularMomentum { get; set; }

    public void PerformTrick() { }
}
