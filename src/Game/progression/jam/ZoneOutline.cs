/// <summary>A polygon in the plane of play, measured from its object.</summary>
public sealed class ZoneOutline : Component
{
    [Stored] public Vector2[] points = [];

    /// <summary>Inside is where a ray to the right crosses an odd number of edges.</summary>
    public bool Contains(Vector2 worldPoint)
    {
        var (at, isInside) = (worldPoint - Thing.Position.XY(), false);
        for (int i = 0, before = points.Length - 1; i < points.Length; before = i++)
        {
            var (a, b) = (points[i], points[before]);
            if (a.Y > at.Y != b.Y > at.Y && at.X < float.Lerp(a.X, b.X, (at.Y - a.Y) / (b.Y - a.Y))) isInside = !isInside;
        }
        return isInside;
    }
}
