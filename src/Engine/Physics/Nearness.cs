/*
 * Measures the gap between two shapes, choosing the method by their kinds. A round shape is
 * treated as its core line: Line finds the nearest points, and the radius is taken off afterwards.
 * Boxes and triangles among themselves go to Jitter's narrow phase through Support, and the second
 * Corners then widens that one gap into several resting points. Both shapes must be given in the
 * same space, and land must come as single triangles, because a whole land form would be read as
 * one triangle.
 */
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace SharkTide.Engine;

/// <summary>How near two shapes are. Land is asked triangle by triangle, see <see cref="LandMesh"/>.</summary>
internal static class Nearness
{
    private const float Tiny = 1e-6f;

    public static Gap Between(in Form a, in Form b)
    {
        if (a.Kind == FormKind.Round) return Round(a, b);
        // The round shape has to come first for Round, so the answer is turned back to keep the
        // normal running from b to a.
        if (b.Kind == FormKind.Round) return Round(b, a).Turned();
        return Corners(a, b);
    }

    private static Gap Round(in Form round, in Form other)
    {
        var gap = Line(round.A, round.B, other, out _);
        // Only the distance changes, as normal and point belong to the other shape. A core 0.8
        // away with radius 1 gives -0.2, an overlap.
        gap.Distance -= round.Radius;
        return gap;
    }

    /// <summary>From a line without thickness to a shape. The share tells where on the line it is nearest.</summary>
    public static Gap Line(Vector3 from, Vector3 to, in Form other, out float share) => other.Kind switch
    {
        FormKind.Round => LineToRound(from, to, other, out share),
        FormKind.Box => LineToBox(from, to, other, out share),
        _ => LineToTriangle(from, to, other, out share),
    };

    private static Gap LineToRound(Vector3 from, Vector3 to, in Form other, out float share)
    {
        LineToLine(from, to, other.A, other.B, out share, out var otherShare);
        var on = other.A + (other.B - other.A) * otherShare;
        var way = from + (to - from) * share - on;
        var length = way.Length();
        if (length > Tiny) way /= length;
        else
        {
            // Crossing cores: apart by their middles, and upwards when even those are one.
            way = ((from + to - other.A - other.B) * 0.5f).Unit();
            if (way == Vector3.Zero) way = Vector3.UnitY;
        }
        // Where the cores cross, length is nearly zero, so the distance comes out as about minus
        // the radius.
        return new Gap { Distance = length - other.Radius, Normal = way, Point = on + way * other.Radius };
    }

    /// <summary>Nearest points of two lines as shares of their lengths; in the middle of what runs side by side.</summary>
    public static void LineToLine(Vector3 p, Vector3 q, Vector3 r, Vector3 s, out float first, out float second)
    {
        Vector3 d = q - p, e = s - r, w = p - r;
        float dd = Vector3.Dot(d, d), ee = Vector3.Dot(e, e), ew = Vector3.Dot(e, w);
        first = second = 0;
        // Tiny is held against squared lengths here, so a line shorter than about 0.001 counts as
        // a point and keeps share 0.
        if (dd <= Tiny)
        {
            if (ee > Tiny) second = Maths.Clamp01(ew / ee);
            return;
        }
        var dw = Vector3.Dot(d, w);
        if (ee <= Tiny)
        {
            first = Maths.Clamp01(-dw / dd);
            return;
        }
        var de = Vector3.Dot(d, e);
        // Equals dd * ee times the squared sine of the angle between the lines. Below a sine of
        // 0.01, roughly 0.6 degrees, they count as parallel, since dividing by so small a number
        // would make the share jump.
        var crossing = dd * ee - de * de;
        if (crossing > 1e-4f * dd * ee) first = Maths.Clamp01((de * ew - dw * ee) / crossing);
        else
        {
            // Projects the ends of the second line onto the first and takes the middle of the
            // shared stretch. With the first from x = 0 to 4 and the second from 2 to 10, a is 0.5
            // and b is 2.5, cut to 1, so first is 0.75, which is x = 3.
            float a = Vector3.Dot(r - p, d) / dd, b = Vector3.Dot(s - p, d) / dd;
            first = (Maths.Clamp01(a) + Maths.Clamp01(b)) * 0.5f;
        }
        second = (de * first + ew) / ee;
        if (second is >= 0 and <= 1) return;
        // The nearest point would lie beyond an end of the second line. Once it is cut to that
        // end, the share on the first line no longer fits and is found anew.
        second = Maths.Clamp01(second);
        first = Maths.Clamp01((de * second - dw) / dd);
    }

    private static Gap LineToBox(Vector3 from, Vector3 to, in Form box, out float share)
    {
        // Works in the box's own space, where clamping to the half size gives the nearest point;
        // normal and point are turned back at the end.
        var back = Quaternion.Conjugate(box.Turn);
        Vector3 p = Vector3.Transform(from - box.A, back), half = box.B;
        share = 0;
        var at = p;
        if (from != to)
        {
            var d = Vector3.Transform(to - box.A, back) - p;
            share = NearestShare(p, d, half);
            at = p + d * share;
        }
        var on = Vector3.Clamp(at, -half, half);
        var way = at - on;
        var length = way.Length();
        if (length > Tiny) way /= length;
        else
        {
            // Inside: out through the nearest side.
            var room = half - Vector3.Abs(at);
            if (room.X <= room.Y && room.X <= room.Z) { way = new Vector3(at.X < 0 ? -1 : 1, 0, 0); length = -room.X; }
            else if (room.Y <= room.Z) { way = new Vector3(0, at.Y < 0 ? -1 : 1, 0); length = -room.Y; }
            else { way = new Vector3(0, 0, at.Z < 0 ? -1 : 1); length = -room.Z; }
            // The length is negative here, so this moves outwards onto the side. With half size 2
            // and at.X = 1.5, length is -0.5 and the point lands on X = 2.
            on = at - way * length;
        }
        return new Gap
        {
            Distance = length,
            Normal = Vector3.Transform(way, box.Turn),
            Point = box.A + Vector3.Transform(on, box.Turn),
        };
    }

    /// <summary>
    /// The squared distance from a line to a box falls and then rises: halving finds the turning point. Where the line
    /// runs inside, it is the middle of that stretch.
    /// </summary>
    private static float NearestShare(Vector3 p, Vector3 d, Vector3 half)
    {
        // One search ends where the distance stops falling clearly, the other where it starts
        // rising clearly, and their mean is the middle of a flat stretch. A line from x = -4 to 4
        // through a box of half size 2 gives about 0.25 and 0.75, so 0.5. Scaling by the squared
        // length makes the tolerance relative to the line.
        var flat = 1e-5f * d.LengthSquared();
        var share = (WhereRises(p, d, half, -flat) + WhereRises(p, d, half, flat)) * 0.5f;
        // Halving only comes close to 0 and 1, so shares near an end are set exactly onto it.
        return share < 1e-3f ? 0 : share > 0.999f ? 1 : share;
    }

    private static float WhereRises(Vector3 p, Vector3 d, Vector3 half, float than)
    {
        float low = 0, high = 1;
        for (var i = 0; i < 14; i++)
        {
            var middle = (low + high) * 0.5f;
            var at = p + d * middle;
            // The dot product is half the slope of the squared distance. It does not fall along
            // the line, which is what lets halving work; 14 rounds narrow the share to 1/16384.
            if (Vector3.Dot(at - Vector3.Clamp(at, -half, half), d) > than) high = middle; else low = middle;
        }
        return (low + high) * 0.5f;
    }

    private static Gap LineToTriangle(Vector3 from, Vector3 to, in Form t, out float share)
    {
        share = 0;
        var best = PointToTriangle(from, t, out var on);
        var normal = Front(t);
        var at = from;
        if (from != to)
        {
            float a = Vector3.Dot(from - t.A, normal), b = Vector3.Dot(to - t.A, normal);
            // The ends lie on opposite sides of the plane and the crossing point is within the
            // triangle. An end exactly on the plane gives a product of 0 and is handled below as a
            // touch.
            if (a * b < 0 && Contains(t, normal, from + (to - from) * (a / (a - b))))
            {
                // The line goes through: its back end has to come out at the front.
                share = a < b ? 0 : 1;
                // The end behind the front decides. With a = 3 and b = -1 the depth is -1, the
                // share 1, and the point is that end lifted by 1 onto the plane.
                var depth = MathF.Min(a, b);
                return new Gap { Distance = depth, Normal = normal, Point = (a < b ? from : to) - normal * depth };
            }
            var other = PointToTriangle(to, t, out var otherOn);
            // A line that does not pass through is nearest at one of its ends or along an edge, so
            // these candidates compete by squared distance.
            if (other < best) { best = other; on = otherOn; share = 1; at = to; }
            Edge(from, to, t.A, t.B, ref best, ref on, ref at, ref share);
            Edge(from, to, t.B, t.C, ref best, ref on, ref at, ref share);
            Edge(from, to, t.C, t.A, ref best, ref on, ref at, ref share);
        }
        var length = MathF.Sqrt(best);
        // Without a crossing the normal points towards the line on whichever side it is, and the
        // distance is not negative. Front only steps in when the two points coincide.
        return new Gap { Distance = length, Normal = length > Tiny ? (at - on) / length : normal, Point = on };
    }

    private static void Edge(Vector3 from, Vector3 to, Vector3 a, Vector3 b, ref float best, ref Vector3 on, ref Vector3 at, ref float share)
    {
        LineToLine(from, to, a, b, out var first, out var second);
        Vector3 onLine = from + (to - from) * first, onEdge = a + (b - a) * second;
        var distance = Vector3.DistanceSquared(onLine, onEdge);
        // An edge must win by more than Tiny, so in a near tie the earlier candidate keeps its
        // share.
        if (distance >= best - Tiny) return;
        best = distance;
        on = onEdge;
        at = onLine;
        share = first;
    }

    /// <summary>The side that looks at whoever sees the corners run anticlockwise.</summary>
    public static Vector3 Front(in Form t) => Vector3.Cross(t.C - t.A, t.B - t.A).Unit();

    /// <summary>
    /// Front is the cross product of the sides in reverse order, so points inside give values of
    /// zero or less. Points on an edge count as inside.
    /// </summary>
    private static bool Contains(in Form t, Vector3 normal, Vector3 p) =>
        Vector3.Dot(Vector3.Cross(t.B - t.A, p - t.A), normal) <= 0
        && Vector3.Dot(Vector3.Cross(t.C - t.B, p - t.B), normal) <= 0
        && Vector3.Dot(Vector3.Cross(t.A - t.C, p - t.C), normal) <= 0;

    /// <summary>Squared distance, and the nearest point of the triangle.</summary>
    private static float PointToTriangle(Vector3 p, in Form t, out Vector3 on)
    {
        on = NearestOnTriangle(p, t.A, t.B, t.C);
        return Vector3.DistanceSquared(p, on);
    }

    /// <summary>
    /// Tests corners and edges by which region p falls into, and only then the face. The order
    /// matters, as later tests rely on earlier ones having failed. For a = (0,0), b = (4,0), c =
    /// (0,4) and p = (1,1), va, vb and vc are 128, 64 and 64, so both sides get a weight of 0.25
    /// and the result is p itself.
    /// </summary>
    private static Vector3 NearestOnTriangle(Vector3 p, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a, ap = p - a;
        float d1 = Vector3.Dot(ab, ap), d2 = Vector3.Dot(ac, ap);
        if (d1 <= 0 && d2 <= 0) return a;
        var bp = p - b;
        float d3 = Vector3.Dot(ab, bp), d4 = Vector3.Dot(ac, bp);
        if (d3 >= 0 && d4 <= d3) return b;
        var vc = d1 * d4 - d3 * d2;
        if (vc <= 0 && d1 >= 0 && d3 <= 0) return a + ab * (d1 / (d1 - d3));
        var cp = p - c;
        float d5 = Vector3.Dot(ab, cp), d6 = Vector3.Dot(ac, cp);
        if (d6 >= 0 && d5 <= d6) return c;
        var vb = d5 * d2 - d1 * d6;
        if (vb <= 0 && d2 >= 0 && d6 <= 0) return a + ac * (d2 / (d2 - d6));
        var va = d3 * d6 - d5 * d4;
        if (va <= 0 && d4 - d3 >= 0 && d5 - d6 >= 0) return b + (c - b) * ((d4 - d3) / (d4 - d3 + d5 - d6));
        var sum = va + vb + vc;
        return sum == 0 ? a : a + ab * (vb / sum) + ac * (vc / sum);
    }

    // ---- boxes against boxes and triangles

    internal readonly struct Support(Form form) : ISupportMappable
    {
        /// <summary>
        /// For a box this is the half size, at least 0.001 a side so that a flat one keeps some
        /// thickness. For a triangle it is a corner relative to Middle, because Middle is handed to
        /// Jitter as the position.
        /// </summary>
        private readonly Vector3 a = form.Kind == FormKind.Box ? Vector3.Max(form.B, new Vector3(0.001f)) : form.A - form.Middle;
        private readonly Vector3 b = form.B - form.Middle, c = form.C - form.Middle;
        private readonly bool isBox = form.Kind == FormKind.Box;

        /// <summary>
        /// Returns the corner farthest along the direction, in the shape's own space.
        /// </summary>
        public void SupportMap(in JVector direction, out JVector result)
        {
            var d = new Vector3(direction.X, direction.Y, direction.Z);
            if (isBox)
            {
                result = new JVector(d.X < 0 ? -a.X : a.X, d.Y < 0 ? -a.Y : a.Y, d.Z < 0 ? -a.Z : a.Z);
                return;
            }
            float x = Vector3.Dot(d, a), y = Vector3.Dot(d, b), z = Vector3.Dot(d, c);
            result = x >= y && x >= z ? a : y >= z ? b : c;
        }

        public void GetCenter(out JVector point) => point = JVector.Zero;
    }

    /// <summary>
    /// Triangle corners already carry their turn, so only boxes pass one on.
    /// </summary>
    private static JQuaternion TurnOf(in Form form) => form.Kind == FormKind.Box ? form.Turn : JQuaternion.Identity;

    private static Gap Corners(in Form a, in Form b)
    {
        NarrowPhase.Collision(new Support(a), new Support(b), TurnOf(a), TurnOf(b), a.Middle, b.Middle,
            out _, out var onB, out var normal, out var depth);
        // Depth and normal change sign to fit Gap, where overlap is negative and the normal runs
        // from the second shape to the first.
        return new Gap { Distance = -depth, Normal = -(Vector3)normal, Point = onB };
    }

    /// <summary>All points in which two cornered shapes rest on each other, for a gap already found.</summary>
    public static void Corners(in Form a, in Form b, in Gap gap, List<Gap> into)
    {
        var manifold = new CollisionManifold();
        // The gap must come from the same two shapes in the same order, since the point on the
        // first is rebuilt from it and the normal is negated back to Jitter's direction.
        Vector3 onA = gap.Point + gap.Normal * gap.Distance, normal = gap.Normal;
        manifold.BuildManifold(new Support(a), new Support(b), TurnOf(a), TurnOf(b), a.Middle, b.Middle, onA, gap.Point, -normal);
        // The gap itself stands in for an empty manifold, so at least one point is added. The list
        // is not cleared here.
        if (manifold.Count == 0) into.Add(gap);
        for (var i = 0; i < manifold.Count; i++)
        {
            Vector3 first = manifold.ManifoldA[i], second = manifold.ManifoldB[i];
            // Each point gets its own depth along the shared normal, so a tilted box can press
            // deeper at one corner than at another.
            into.Add(new Gap { Distance = Vector3.Dot(first - second, normal), Normal = normal, Point = second });
        }
    }
}
