namespace SharkTide.Engine;

/// <summary>A box along the world's axes.</summary>
public readonly record struct Bounds(Vector3 Low, Vector3 High)
{
    public Vector3 Centre => (Low + High) * 0.5f;
    public Vector3 Size => High - Low;

    /// <summary>Half the size.</summary>
    public Vector3 Extents => (High - Low) * 0.5f;

    public static Bounds Around(Vector3 centre, Vector3 extents) => new(centre - extents, centre + extents);

    public Bounds With(Bounds other) => new(Vector3.Min(Low, other.Low), Vector3.Max(High, other.High));
    public Bounds With(Vector3 point) => new(Vector3.Min(Low, point), Vector3.Max(High, point));
    public Bounds Grown(float by) => new(Low - new Vector3(by), High + new Vector3(by));

    /// <summary>Touching boxes overlap.</summary>
    public bool Overlaps(in Bounds other) =>
        Low.X <= other.High.X && High.X >= other.Low.X && Low.Y <= other.High.Y && High.Y >= other.Low.Y
        && Low.Z <= other.High.Z && High.Z >= other.Low.Z;

    public bool Contains(Vector3 point) => Nearest(point) == point;

    /// <summary>The point of the box that is nearest to this one; the point itself when it lies inside.</summary>
    public Vector3 Nearest(Vector3 point) => Vector3.Min(Vector3.Max(point, Low), High);

    public float DistanceSquared(Vector3 point) => Vector3.DistanceSquared(Nearest(point), point);
}
