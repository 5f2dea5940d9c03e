namespace SharkTide.Engine;

/// <summary>Hangs the body of its object on another body, or on a point of the world, so that it swings about one axis.</summary>
public sealed class Hinge : Component
{
    /// <summary>The body it hangs on; none: the place in the world where the hinge was switched on.</summary>
    [Stored] public Body? Other;

    /// <summary>The pivot, in this object's own space.</summary>
    [Stored] public Vector3 Anchor;

    /// <summary>The direction it turns about, in this object's own space.</summary>
    [Stored] public Vector3 Axis = Vector3.UnitZ;
}
