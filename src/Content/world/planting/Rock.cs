using SharkTide.Content.bodies;

namespace SharkTide.Content.world.planting;

/// <summary>An upright rock: where something can stand on it, lean on it, or hang from it.</summary>
internal readonly record struct Rock(Mesh Mesh, Matrix4x4 Pose)
{
    public Rock(string prop, Matrix4x4 pose) : this(Bodies.PropMesh(prop), pose) { }

    public Bounds Box => View.BoxOf(Pose, Mesh.Low, Mesh.High);

    /// <summary>How far it reaches this way from its axis. It is rough, and a ledge where its widest point would be hangs beside it.</summary>
    public float Reach(Vector3 axis, Vector3 way)
    {
        var far = 0f;
        for (var k = 0; k < Mesh.Triangles.Length; k += 3)
        {
            var a = Vector3.Transform(Mesh.Points[Mesh.Triangles[k]], Pose);
            var b = Vector3.Transform(Mesh.Points[Mesh.Triangles[k + 1]], Pose) - a;
            var c = Vector3.Transform(Mesh.Points[Mesh.Triangles[k + 2]], Pose) - a;
            var (from, across) = (axis - a, Vector3.Cross(way, c));
            var along = Vector3.Cross(from, b);
            var area = Vector3.Dot(b, across);
            var (v, w) = (Vector3.Dot(from, across) / area, Vector3.Dot(way, along) / area);
            if (v >= 0 && w >= 0 && v + w <= 1) far = MathF.Max(far, Vector3.Dot(c, along) / area);
        }
        return far;
    }

    /// <summary>Its highest point above or below a place; far below everything where there is none.</summary>
    public float TopAt(Vector3 place) => Through(place).Top ?? float.MinValue;

    /// <summary>Where a plumb line through a place would go into it, and where it would come out below.</summary>
    public (float? Top, float? Under) Through(Vector3 place)
    {
        Matrix4x4.Invert(Pose, out var inside);
        // A shelf leans back, and so the line leans in it.
        var plumb = Vector3.TransformNormal(Vector3.UnitY, inside);
        var slope = (plumb / plumb.Y) with { Y = 0 };
        Vector3 Level(Vector3 point) => point - slope * point.Y;
        var (at, top, under) = (Level(Vector3.Transform(place, inside)), float.MinValue, float.MaxValue);
        for (var k = 0; k < Mesh.Triangles.Length; k += 3)
        {
            var a = Level(Mesh.Points[Mesh.Triangles[k]]);
            var (b, c, p) = (Level(Mesh.Points[Mesh.Triangles[k + 1]]) - a, Level(Mesh.Points[Mesh.Triangles[k + 2]]) - a, at - a);
            var area = b.X * c.Z - b.Z * c.X;
            var (v, w) = ((p.X * c.Z - p.Z * c.X) / area, (b.X * p.Z - b.Z * p.X) / area);
            if (!(v >= 0 && w >= 0 && v + w <= 1)) continue;
            var height = a.Y + v * b.Y + w * c.Y;
            (top, under) = (MathF.Max(top, height), MathF.Min(under, height));
        }
        if (top < under) return (null, null);
        var pose = Pose;
        float Seen(float height) => Vector3.Transform(at with { Y = height } + slope * height, pose).Y;
        return (Seen(top), Seen(under));
    }
}
