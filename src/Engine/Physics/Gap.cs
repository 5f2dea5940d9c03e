namespace SharkTide.Engine;

/// <summary>
/// Where two shapes are nearest: the distance between their surfaces (negative when they overlap), the normal from the
/// second to the first, and the point on the second.
/// </summary>
internal struct Gap
{
    public float Distance;
    public Vector3 Normal, Point;

    /// <summary>The same gap with the two shapes exchanged.</summary>
    public readonly Gap Turned() => new() { Distance = Distance, Normal = -Normal, Point = Point + Normal * Distance };
}
