using System.Collections.Concurrent;
using System.Linq;
using System.Runtime.InteropServices;

namespace SharkTide.Content.world;

/// <summary>
/// Rock as it is drawn: nobody sees a place that lies inside it. Its triangles are sorted by where they are in the picture, so that each question meets
/// a handful.
/// </summary>
public sealed class SolidRock
{
    private const float Cell = 2;

    /// <summary>Front faces turn anticlockwise for the player. What is seen from its edge hides nothing.</summary>
    private const float Edgewise = 1e-6f;

    [Cache] private static readonly ConcurrentDictionary<string, Lazy<SolidRock>> lands = new();

    /// <summary>Ground of which the water hides more than this: before it one would take whatever stands on it to float.</summary>
    private const float Lost = 0.3f;

    /// <summary>A corner, the ways from there to the other two, and the box of all three, by which most triangles are passed over.</summary>
    private readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C, Vector3 Low, Vector3 High)
    {
        public bool IsBeside(float x, float y) => x < Low.X || x > High.X || y < Low.Y || y > High.Y;
    }

    private readonly List<Triangle> triangles = [];
    private readonly HashSet<int> lost = [];
    private readonly Dictionary<(int, int), List<int>> cells = new();

    /// <summary>All ground of an area, which never changes.</summary>
    public static SolidRock LandOf(string area) => lands.GetOrAdd(area, static a => new(() =>
    {
        var (rock, surfaces) = (new SolidRock(), LandScenes.Surfaces(a).ToList());
        rock.triangles.Capacity = surfaces.Sum(static mesh => mesh.TriangleCount);
        foreach (var mesh in surfaces) rock.Add(mesh, Matrix4x4.Identity, mesh.SecondCoordinates);
        return rock;
    })).Value;

    /// <summary>Once an area is planted nobody asks for its ground any more, which is as large as all the rest of it.</summary>
    public static void Forget(string area) => lands.TryRemove(area, out _);

    /// <param name="mesh">Its triangles.</param>
    /// <param name="pose">Where it stands.</param>
    /// <param name="hidden">For each corner how much of it is lost in the water; may be empty.</param>
    public void Add(Mesh mesh, in Matrix4x4 pose, ReadOnlySpan<Vector2> hidden = default)
    {
        var points = new Vector3[mesh.Points.Length];
        for (var i = 0; i < points.Length; i++) points[i] = Vector3.Transform(mesh.Points[i], pose);
        for (var k = 0; k < mesh.Triangles.Length; k += 3)
        {
            var (a, b, c) = (points[mesh.Triangles[k]], points[mesh.Triangles[k + 1]], points[mesh.Triangles[k + 2]]);
            var (low, high) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
            var (from, to) = (CellOf(low), CellOf(high));
            for (var x = from.X; x <= to.X; x++)
                for (var y = from.Y; y <= to.Y; y++)
                {
                    ref var cell = ref CollectionsMarshal.GetValueRefOrAddDefault(cells, (x, y), out _);
                    (cell ??= []).Add(triangles.Count);
                }
            if (hidden.Length > 0
                && (hidden[mesh.Triangles[k]] + hidden[mesh.Triangles[k + 1]] + hidden[mesh.Triangles[k + 2]]).X > 3 * Lost) lost.Add(triangles.Count);
            triangles.Add(new Triangle(a, b - a, c - a, low, high));
        }
    }

    /// <summary>Whether the last surface on the way from the player to a place leads into the rock, not out of it.</summary>
    public bool Holds(Vector3 at)
    {
        if (!cells.TryGetValue(CellOf(at), out var near)) return false;
        var (last, isInside) = (float.MinValue, false);
        var all = CollectionsMarshal.AsSpan(triangles);
        foreach (var i in CollectionsMarshal.AsSpan(near))
        {
            ref readonly var triangle = ref all[i];
            if (triangle.IsBeside(at.X, at.Y) || triangle.Low.Z >= at.Z || triangle.High.Z < last) continue;
            var (a, b, c) = (triangle.A, triangle.B, triangle.C);
            var (x, y, area) = (at.X - a.X, at.Y - a.Y, b.X * c.Y - b.Y * c.X);
            if (MathF.Abs(area) < Edgewise) continue;
            var (v, w) = ((x * c.Y - y * c.X) / area, (b.X * y - b.Y * x) / area);
            if (v < 0 || w < 0 || v + w > 1) continue;
            var z = a.Z + v * b.Z + w * c.Z;
            if (z < at.Z && z > last) (last, isInside) = (z, area > 0);
        }
        return isInside;
    }

    /// <summary>The first ground that the player sees behind a place in the plane of play: where it is, where it faces, and whether the water hides it.</summary>
    public (Vector3 At, Vector3 Facing, bool IsLost)? Behind(Vector2 place)
    {
        if (!cells.TryGetValue(CellOf(place.XY0()), out var near)) return null;
        (Vector3 At, Vector3 Facing, bool IsLost)? found = null;
        var all = CollectionsMarshal.AsSpan(triangles);
        foreach (var i in CollectionsMarshal.AsSpan(near))
        {
            ref readonly var triangle = ref all[i];
            if (triangle.IsBeside(place.X, place.Y)) continue;
            var (a, b, c) = (triangle.A, triangle.B, triangle.C);
            var (x, y, area) = (place.X - a.X, place.Y - a.Y, b.X * c.Y - b.Y * c.X);
            if (area < Edgewise) continue;
            var (v, w) = ((x * c.Y - y * c.X) / area, (b.X * y - b.Y * x) / area);
            if (v < 0 || w < 0 || v + w > 1) continue;
            var z = a.Z + v * b.Z + w * c.Z;
            if (found is not { } other || z < other.At.Z) found = (new Vector3(place, z), Vector3.Cross(c, b).Unit(), lost.Contains(i));
        }
        return found;
    }

    /// <summary>The height of the first ground straight below a place, down to another height.</summary>
    public float? Below(Vector3 at, float low)
    {
        float? found = null;
        var all = CollectionsMarshal.AsSpan(triangles);
        var ((x, high), end) = (CellOf(at), CellOf(at with { Y = low }).Y);
        for (var y = high; y >= end; y--)
        {
            if (!cells.TryGetValue((x, y), out var near)) continue;
            foreach (var i in CollectionsMarshal.AsSpan(near))
            {
                ref readonly var triangle = ref all[i];
                if (at.X < triangle.Low.X || at.X > triangle.High.X || at.Z < triangle.Low.Z || at.Z > triangle.High.Z) continue;
                var (a, b, c) = (triangle.A, triangle.B, triangle.C);
                var (aside, back, area) = (at.X - a.X, at.Z - a.Z, b.X * c.Z - b.Z * c.X);
                if (MathF.Abs(area) < Edgewise) continue;
                var (v, w) = ((aside * c.Z - back * c.X) / area, (b.X * back - b.Z * aside) / area);
                if (v < 0 || w < 0 || v + w > 1 || Vector3.Cross(c, b).Y <= 0) continue;
                var height = a.Y + v * b.Y + w * c.Y;
                if (height <= at.Y && height >= low && !(height <= found)) found = height;
            }
        }
        return found;
    }

    private static (int X, int Y) CellOf(Vector3 at) => ((int)MathF.Floor(at.X / Cell), (int)MathF.Floor(at.Y / Cell));

    /// <summary>Where the nearest surface faces, if there is one so near, and whether it is lost in the water.</summary>
    public (Vector3 Facing, float Away, bool IsLost)? Nearest(Vector3 at, float within)
    {
        var (from, to) = (CellOf(at - new Vector3(within)), CellOf(at + new Vector3(within)));
        var found = -1;
        var all = CollectionsMarshal.AsSpan(triangles);
        for (var x = from.X; x <= to.X; x++)
            for (var y = from.Y; y <= to.Y; y++)
            {
                if (!cells.TryGetValue((x, y), out var near)) continue;
                foreach (var i in CollectionsMarshal.AsSpan(near))
                {
                    ref readonly var triangle = ref all[i];
                    if (Vector3.DistanceSquared(at, Vector3.Clamp(at, triangle.Low, triangle.High)) > within * within) continue;
                    var away = Vector3.Distance(at, triangle.A + NearestOn(triangle.B, triangle.C, at - triangle.A));
                    if (away < within) (found, within) = (i, away);
                }
            }
        if (found < 0) return null;
        // The front of the land turns anticlockwise in a space whose z goes away from the eye.
        return (Vector3.Cross(all[found].C, all[found].B).Unit(), within, lost.Contains(found));
    }

    /// <summary>On a triangle with a corner at 0.</summary>
    private static Vector3 NearestOn(Vector3 b, Vector3 c, Vector3 p)
    {
        var (bb, bc, cc, pb, pc) = (b.LengthSquared(), Vector3.Dot(b, c), c.LengthSquared(), Vector3.Dot(p, b), Vector3.Dot(p, c));
        var area = MathF.Max(bb * cc - bc * bc, 1e-9f);
        var (v, w) = ((cc * pb - bc * pc) / area, (bb * pc - bc * pb) / area);
        if (v >= 0 && w >= 0 && v + w <= 1) return b * v + c * w;
        Vector3 On(Vector3 from, Vector3 way) => from + way * Math.Clamp(Vector3.Dot(p - from, way) / MathF.Max(way.LengthSquared(), 1e-9f), 0, 1);
        var (first, second, third) = (On(Vector3.Zero, b), On(Vector3.Zero, c), On(b, c - b));
        if (Vector3.DistanceSquared(second, p) < Vector3.DistanceSquared(first, p)) first = second;
        return Vector3.DistanceSquared(third, p) < Vector3.DistanceSquared(first, p) ? third : first;
    }
}
