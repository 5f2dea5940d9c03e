namespace SharkTide.Engine;

/// <summary>Pushes the body of its object in every physics step while it is on.</summary>
public sealed class ConstantForce : Component
{
    /// <summary>In the world's directions.</summary>
    [Stored] public Vector3 Force;
}
