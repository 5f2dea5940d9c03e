namespace SharkTide.Engine;

/// <summary>One point of a touch. The normal points from the other collider towards the receiver.</summary>
public readonly record struct ContactPoint(Vector3 Point, Vector3 Normal);

/// <summary>
/// A touch of two colliders, as the receiver sees it. The same object is brought up to date as long as they touch, and serves
/// another touch afterwards.
/// </summary>
public sealed class Contact
{
    private readonly ContactPoint[] points = new ContactPoint[4];

    public ReadOnlySpan<ContactPoint> Points => points.AsSpan(0, Count);
    public int Count { get; private set; }

    /// <summary>The first point, which is the deepest.</summary>
    public Vector3 Point => points[0].Point;

    /// <summary>Normal of the first point, from the other collider towards the receiver.</summary>
    public Vector3 Normal => points[0].Normal;

    /// <summary>Velocity of the other one minus the own one, before the touch changed them.</summary>
    public Vector3 RelativeVelocity { get; private set; }

    public Collider OwnCollider { get; private set; } = null!;
    public Collider OtherCollider { get; private set; } = null!;

    /// <summary>The other one's body; null for scenery.</summary>
    public Body? OtherBody { get; private set; }

    /// <summary>The object that owns the other body; the collider's own object for scenery.</summary>
    public Thing Other { get; private set; } = null!;

    internal void Forget()
    {
        OwnCollider = null!;
        OtherCollider = null!;
        OtherBody = null;
        Other = null!;
    }

    internal void Fill(Pair pair, bool isFirst)
    {
        (OwnCollider, OtherCollider) = isFirst ? (pair.First, pair.Second) : (pair.Second, pair.First);
        OtherBody = OtherCollider.owner;
        Other = OtherBody is { } body ? body.Thing : OtherCollider.Thing;
        RelativeVelocity = (pair.SecondVelocity - pair.FirstVelocity) * (isFirst ? 1 : -1);
        Count = Math.Min(points.Length, pair.Points.Count);
        for (var i = 0; i < Count; i++)
        {
            var gap = pair.Points[i];
            points[i] = new ContactPoint(gap.Point, isFirst ? gap.Normal : -gap.Normal);
        }
    }
}
