/// <summary>Follows a smooth line through points.</summary>
public class SplineTweenOutput : TransformTweenOutput
{
    private Vector3[] m_points = [];

    /// <summary>Given the points of the way; keeps them with the guides that bend its ends.</summary>
    public Vector3[] Points { get => m_points; set => m_points = PathControlPointGenerator(value); }

    public override void Output(float normalizedTime) => OutputPosition(Interp(m_points, normalizedTime));

    /// <summary>The points with one more at each end: mirrored, or on a closed way taken from the other end.</summary>
    public static Vector3[] PathControlPointGenerator(Vector3[] path)
    {
        var n = path.Length;
        var points = new Vector3[n + 2];
        path.CopyTo(points, 1);
        var isClosed = points[1] == points[n];
        points[0] = isClosed ? points[n - 1] : path[0] + (path[0] - path[1]);
        points[n + 1] = isClosed ? points[2] : path[n - 1] + (path[n - 1] - path[n - 2]);
        return points;
    }

    /// <summary>The place at a time from 0 to 1; outside it the first and the last section go on.</summary>
    public static Vector3 Interp(Vector3[] pts, float t)
    {
        var sections = pts.Length - 3;
        var u = t * sections;
        var i = Math.Clamp((int)MathF.Floor(u), 0, sections - 1);
        u -= i;
        var (a, b, c, d) = (pts[i], pts[i + 1], pts[i + 2], pts[i + 3]);
        return 0.5f * ((-a + 3 * b - 3 * c + d) * (u * u * u) + (2 * a - 5 * b + 4 * c - d) * (u * u) + (-a + c) * u + 2 * b);
    }
}
