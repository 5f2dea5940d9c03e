/*
 * Tests a ray against a single shape and gives the distance to the point of entry and, for whole
 * shapes, the normal there. Hits picks the routine by the form's kind; RayAll first uses Slabs on
 * a collider's limits to leave out those the ray misses. The length passed by reference is the
 * farthest distance allowed, and a hit shortens it, so tests that share one length end with the
 * nearest. Directions must have unit length, or the round shapes give wrong distances.
 */
namespace SharkTide.Engine;

/// <summary>Where a ray enters a shape. One that begins inside does not enter it.</summary>
internal static class Rays
{
    public static bool Hits(in Form form, Vector3 from, Vector3 direction, ref float length, out Vector3 normal)
    {
        switch (form.Kind)
        {
            case FormKind.Round:
                return Round(form, from, direction, ref length, out normal);
            case FormKind.Box:
                return Box(form, from, direction, ref length, out normal);
            default:
                // Land is asked in its own space. Turning and shifting keep distances, so length
                // needs no conversion and only the normal is turned back.
                var back = Quaternion.Conjugate(form.Turn);
                var hit = form.Land!.Ray(Vector3.Transform(from - form.A, back), Vector3.Transform(direction, back), ref length, out normal);
                if (hit) normal = Vector3.Transform(normal, form.Turn);
                return hit;
        }
    }

    public static bool Slabs(Vector3 from, Vector3 inverse, Vector3 low, Vector3 high, float length)
    {
        // Starting near at 0 lets a ray that begins inside the box pass, unlike in Box.
        float near = 0, far = length;
        for (var i = 0; i < 3; i++)
        {
            // Without this, a start exactly on a slab's plane would give 0 times infinity, which
            // is no number.
            if (float.IsInfinity(inverse[i]))
            {
                if (from[i] < low[i] || from[i] > high[i]) return false;
                continue;
            }
            float a = (low[i] - from[i]) * inverse[i], b = (high[i] - from[i]) * inverse[i];
            near = MathF.Max(near, MathF.Min(a, b));
            far = MathF.Min(far, MathF.Max(a, b));
        }
        return near <= far;
    }

    public static bool Triangle(Vector3 from, Vector3 direction, in Form t, ref float length)
    {
        Vector3 e1 = t.B - t.A, e2 = t.C - t.A;
        var p = Vector3.Cross(direction, e2);
        var facing = Vector3.Dot(e1, p);
        // Negative: the ray looks at the back.
        if (facing > -1e-9f) return false;
        var way = from - t.A;
        // u and v are the shares of e1 and e2 at the point where the ray cuts the plane; inside
        // the triangle neither is negative and their sum is at most 1.
        var u = Vector3.Dot(way, p) / facing;
        if (u is < 0 or > 1) return false;
        var q = Vector3.Cross(way, e1);
        var v = Vector3.Dot(direction, q) / facing;
        if (v < 0 || u + v > 1) return false;
        var distance = Vector3.Dot(e2, q) / facing;
        if (distance < 0 || distance > length) return false;
        length = distance;
        return true;
    }

    private static bool Box(in Form box, Vector3 from, Vector3 direction, ref float length, out Vector3 normal)
    {
        normal = default;
        var back = Quaternion.Conjugate(box.Turn);
        Vector3 p = Vector3.Transform(from - box.A, back), d = Vector3.Transform(direction, back), half = box.B;
        // near may go below 0 here, which is how a start inside, or a box behind the ray, is told
        // apart and refused below.
        float near = float.MinValue, far = length;
        var side = Vector3.Zero;
        for (var i = 0; i < 3; i++)
        {
            if (MathF.Abs(d[i]) < 1e-9f)
            {
                if (MathF.Abs(p[i]) > half[i]) return false;
                continue;
            }
            // With half 1, p -3 and d 1 on an axis, enter is 2 and leave is 4; the latest enter
            // names the side that was hit.
            float enter = (-half[i] * MathF.Sign(d[i]) - p[i]) / d[i], leave = (half[i] * MathF.Sign(d[i]) - p[i]) / d[i];
            if (enter > near)
            {
                near = enter;
                side = Vector3.Zero;
                side[i] = -MathF.Sign(d[i]);
            }
            far = MathF.Min(far, leave);
        }
        if (near < 0 || near > far) return false;
        length = near;
        normal = Vector3.Transform(side, box.Turn);
        return true;
    }

    private static bool Round(in Form round, Vector3 from, Vector3 direction, ref float length, out Vector3 normal)
    {
        normal = default;
        // A start inside a capsule but outside its end balls would otherwise hit one of those from
        // within.
        if (Nearness.Line(from, from, round, out _).Distance <= 0) return false;
        var best = length;
        var hit = Ball(round.A, round.Radius, from, direction, ref best);
        if (round.A != round.B)
        {
            hit |= Ball(round.B, round.Radius, from, direction, ref best);
            hit |= Tube(round, from, direction, ref best);
        }
        if (!hit) return false;
        length = best;
        normal = Nearness.Line(from + direction * best, from + direction * best, round, out _).Normal;
        return true;
    }

    private static bool Ball(Vector3 centre, float radius, Vector3 from, Vector3 direction, ref float length)
    {
        var way = from - centre;
        // For a ball of radius 1 at distance 3 straight ahead, b is -3, c is 8 and root is 1, so
        // the distance is 2.
        float b = Vector3.Dot(way, direction), c = Vector3.Dot(way, way) - radius * radius, root = b * b - c;
        if (root < 0) return false;
        var distance = -b - MathF.Sqrt(root);
        if (distance < 0 || distance > length) return false;
        length = distance;
        return true;
    }

    /// <summary>The side wall between the two round ends.</summary>
    private static bool Tube(in Form round, Vector3 from, Vector3 direction, ref float length)
    {
        Vector3 axis = round.B - round.A, way = from - round.A;
        float aa = Vector3.Dot(axis, axis), ad = Vector3.Dot(axis, direction), aw = Vector3.Dot(axis, way);
        // Everything is scaled by the axis' squared length, which saves a root. Near 0 the ray
        // runs along the axis, and only the end balls can be entered.
        var a = aa - ad * ad;
        if (a < 1e-9f * aa) return false;
        var b = aa * Vector3.Dot(way, direction) - aw * ad;
        var c = aa * Vector3.Dot(way, way) - aw * aw - round.Radius * round.Radius * aa;
        var root = b * b - a * c;
        if (root < 0) return false;
        var distance = (-b - MathF.Sqrt(root)) / a;
        // Runs from 0 at A to aa at B; a point beyond either is left to the end balls.
        var along = aw + distance * ad;
        if (distance < 0 || distance > length || along < 0 || along > aa) return false;
        length = distance;
        return true;
    }
}
