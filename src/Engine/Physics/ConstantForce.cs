namespace SharkTide.Engine;

/// <summary>Pushes the body of its object in every physics step while it is on.</summary>
public sealed class ConstantForce : Component
{
    /// <summary>In the world's directions.</summary>
    [Stored] public Vector3 Force;

    protected internal override void SwitchedOn() => Physics.Add(this);
    protected internal override void SwitchedOff() => Physics.Take(this);
}
