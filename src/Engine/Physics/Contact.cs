namespace SharkTide.Engine;

/// <summary>One point of a touch. The normal points from the other collider towards the receiver.</summary>
public readonly record struct ContactPoint(Vector3 Point, Vector3 Normal);

/// <summary>A touch of two colliders, as the receiver sees it. It stays up to date as long as they touch.</summary>
public sealed class Contact
{
    internal ContactPoint[] points = [];

    public ReadOnlySpan<ContactPoint> Points => points.AsSpan(0, Count);
    public int Count { get; internal set; }

    /// <summary>The first point.</summary>
    public Vector3 Point => Count > 0 ? points[0].Point : Other.Position;

    /// <summary>Normal of the first point, from the other collider towards the receiver.</summary>
    public Vector3 Normal => Count > 0 ? points[0].Normal : Vector3.Zero;

    /// <summary>Velocity of the other one minus the own one, before the touch changed them.</summary>
    public Vector3 RelativeVelocity { get; internal set; }

    public Collider OwnCollider { get; internal set; } = null!;
    public Collider OtherCollider { get; internal set; } = null!;

    /// <summary>The other one's body; null for scenery.</summary>
    public Body? OtherBody { get; internal set; }

    /// <summary>The object that owns the other body; the collider's own object for scenery.</summary>
    public Thing Other { get; internal set; } = null!;
}
