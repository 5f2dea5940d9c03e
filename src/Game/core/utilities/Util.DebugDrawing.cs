/// <summary>Shapes in the plane of play that help to find faults. They are seen in a window only.</summary>
public static partial class Util
{
    private const int Divisions = 32;

    public static void DrawDebugPoint(Vector3 p) => DrawDebugPoint(p, Colour.White, 0.5f);

    public static void DrawDebugPoint(Vector3 p, Colour color, float r)
    {
        Stage.Line(p - Vector3.UnitX * r, p + Vector3.UnitX * r, color);
        Stage.Line(p - Vector3.UnitY * r, p + Vector3.UnitY * r, color);
    }

    public static void DrawDebugLine(Vector3 s, Vector3 e) => DrawDebugLine(s, e, Colour.White);
    public static void DrawDebugLine(Vector3 s, Vector3 e, Colour color) => Stage.Line(s, e, color);

    public static void DrawDebugCircle(Vector3 p, float r) => DrawDebugCircle(p, r, Colour.White, Divisions);
    public static void DrawDebugCircle(Vector3 p, float r, Colour color, int divisions) =>
        DrawDebugEllipse(p, r, r, color, divisions);
    public static void DrawDebugEllipse(Vector3 p, float rx, float ry) => DrawDebugEllipse(p, rx, ry, Colour.White, Divisions);

    public static void DrawDebugEllipse(Vector3 p, float rx, float ry, Colour color, int divisions) =>
        DrawCurve(t => p + new Vector3(MathF.Cos(t * TwoPi) * rx, MathF.Sin(t * TwoPi) * ry, 0), color, divisions);

    private static void DrawCurve(Func<float, Vector3> at, Colour color, int divisions)
    {
        for (var i = 0; i < divisions; i++) Stage.Line(at((float)i / divisions), at((i + 1f) / divisions), color);
    }

    public static void DrawDebugCapsule2D(Vector3 p0, Vector3 p1, float r) =>
        DrawDebugCapsule2D(p0, p1, r, Colour.White, Divisions);

    public static void DrawDebugCapsule2D(Vector3 p0, Vector3 p1, float r, Colour color, int divisions)
    {
        if (p0 == p1) { DrawDebugCircle(p0, r, color, divisions); return; }
        var start = ToAngleRadiansXY(p1 - p0) + Pi / 2;
        Vector3 Around(Vector3 centre, float angle) => centre + new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * r;
        DrawCurve(t => Around(p0, start + t * Pi), color, divisions / 2);
        DrawCurve(t => Around(p1, start + Pi + t * Pi), color, divisions / 2);
        Stage.Line(Around(p0, start), Around(p1, start), color);
        Stage.Line(Around(p0, start + Pi), Around(p1, start + Pi), color);
    }

    public static void DrawDebugBounds2D(Bounds b) => DrawDebugBounds2D(b, Colour.White);
    public static void DrawDebugBounds2D(Bounds b, Colour color) =>
        DrawRectangle(b.Low.X, b.Low.Y, b.High.X, b.High.Y, b.Centre.Z, color);
    public static void DrawDebugBounds2D(FastBounds2D b) => DrawDebugBounds2D(b, Colour.White);
    public static void DrawDebugBounds2D(FastBounds2D b, Colour color) => DrawRectangle(b.x0, b.y0, b.x1, b.y1, 0, color);
    public static void DrawDebugBounds2D(Vector3 origin, float x, float y) => DrawDebugBounds2D(origin, x, y, Colour.White);

    public static void DrawDebugBounds2D(Vector3 origin, float x, float y, Colour color) =>
        DrawRectangle(origin.X - x / 2, origin.Y - y / 2, origin.X + x / 2, origin.Y + y / 2, origin.Z, color);

    private static void DrawRectangle(float x0, float y0, float x1, float y1, float z, Colour color)
    {
        Vector3 a = new(x0, y0, z), b = new(x1, y0, z), c = new(x1, y1, z), d = new(x0, y1, z);
        Stage.Line(a, b, color);
        Stage.Line(b, c, color);
        Stage.Line(c, d, color);
        Stage.Line(d, a, color);
    }

    /// <summary>Its own right in red, up in green, forward in blue.</summary>
    public static void DrawDebugTransform(Thing t, float r)
    {
        Stage.Line(t.Position, t.Position + t.Right * r, new Colour(1, 0, 0));
        Stage.Line(t.Position, t.Position + t.Up * r, new Colour(0, 1, 0));
        Stage.Line(t.Position, t.Position + t.Forward * r, new Colour(0, 0, 1));
    }

    public static void DrawDebug3PointSpline(Vector3 p0, Vector3 p1, Vector3 p2) =>
        DrawDebug3PointSpline(p0, p1, p2, Colour.White, Divisions);

    public static void DrawDebug3PointSpline(Vector3 p0, Vector3 p1, Vector3 p2, Colour color, int divisions) =>
        DrawCurve(t => GetSimpleSplinePoint(p0, p1, p2, t), color, divisions);

    public static void DrawDebugContactPoint(ContactPoint p, float pointRadius, float normalLength)
    {
        DrawDebugPoint(p.Point, Colour.White, pointRadius);
        Stage.Line(p.Point, p.Point + p.Normal * normalLength, new Colour(1, 0.92f, 0.016f));
    }

    public static void DrawDebugCollisionContacts(Contact coll, float pointRadius)
    {
        foreach (var point in coll.Points) DrawDebugContactPoint(point, pointRadius, 1);
    }
}
