/// <summary>Rotations as logarithms and curves, and the nearest point of a line.</summary>
public static partial class MathUtils
{
    private const float Small = 0.0001f;

    public static float GetQuatLength(Quaternion q) => q.Length();
    public static Quaternion GetQuatConjugate(Quaternion q) => Quaternion.Conjugate(q);

    /// <summary>
    /// Expects a unit quaternion, whose W is the cosine of half the turn. The result is the axis
    /// scaled by that half angle: a quarter turn about X gives an X of about 0.785.
    /// </summary>
    public static Quaternion GetQuatLog(Quaternion q)
    {
        // Rounding can push W just past 1, where Acos would give NaN.
        if (MathF.Abs(q.W) >= 1) return q with { W = 0 };
        var angle = MathF.Acos(q.W);
        var sin = MathF.Sin(angle);
        return (MathF.Abs(sin) > Small ? q * (angle / sin) : q) with { W = 0 };
    }

    public static Quaternion GetQuatExp(Quaternion q)
    {
        var angle = MathF.Sqrt(q.X * q.X + q.Y * q.Y + q.Z * q.Z);
        var sin = MathF.Sin(angle);
        // At angle 0 the quotient would be 0 / 0; leaving it out there gives the identity, with W
        // = 1.
        return (MathF.Abs(sin) > Small ? q * (sin / angle) : q) with { W = MathF.Cos(angle) };
    }

    /// <summary>Along the arc as given, without taking the shorter way: curves through several rotations need it so.</summary>
    public static Quaternion Slerp(Quaternion p, Quaternion q, float t)
    {
        var cos = Quaternion.Dot(p, q);
        if (cos + 1 > 0.00001f)
        {
            // For nearly equal rotations sin comes close to 0 and cannot serve as a divisor, so a
            // straight blend is used.
            if (1 - cos <= 0.00001f) return p * (1 - t) + q * t;
            var omega = MathF.Acos(cos);
            var sin = MathF.Sin(omega);
            return p * (MathF.Sin((1 - t) * omega) / sin) + q * (MathF.Sin(t * omega) / sin);
        }
        // Opposite rotations: go through one at a right angle to both.
        var e = MathF.Sin((1 - t) * MathF.PI / 2);
        var f = MathF.Sin(t * MathF.PI / 2);
        return new Quaternion(e * p.X - f * p.Y, e * p.Y + f * p.X, e * p.Z - f * p.W, p.Z);
    }

    /// <summary>
    /// The outer weight is 0 at both ends and 0.5 in the middle, so the curve meets q0 and q1 while
    /// a0 and a1 only bend it.
    /// </summary>
    public static Quaternion GetQuatSquad(float t, Quaternion q0, Quaternion q1, Quaternion a0, Quaternion a1) =>
        Slerp(Slerp(q0, q1, t), Slerp(a0, a1, t), 2 * t * (1 - t));

    public static Quaternion GetSquadIntermediate(Quaternion q0, Quaternion q1, Quaternion q2)
    {
        var back = GetQuatConjugate(q1);
        // Neighbours equally far from q1 on opposite sides have logarithms that cancel, which
        // leaves q1 itself.
        return q1 * GetQuatExp((GetQuatLog(back * q0) + GetQuatLog(back * q2)) * -0.25f);
    }

    /// <summary>Speeds up until k1, runs evenly until k2, slows down until 1.</summary>
    public static float Ease(float t, float k1, float k2)
    {
        const float half = MathF.PI / 2, share = 2 / MathF.PI;
        // The distance covered at a top speed of 1; dividing by it makes the curve end at 1. For
        // k1 0.25 and k2 0.75 it is about 0.818, and t = 0.25 gives 0.159 / 0.818, about 0.194.
        var whole = k1 * share + k2 - k1 + (1 - k2) * share;
        if (t < k1) return k1 * share * (MathF.Sin(t / k1 * half - half) + 1) / whole;
        if (t < k2) return (k1 * share + t - k1) / whole;
        return (k1 * share + k2 - k1 + (1 - k2) * share * MathF.Sin((t - k2) / (1 - k2) * half)) / whole;
    }

    public static Vector2 GetClosestPointOnLineSegment(Vector2 a, Vector2 b, Vector2 point)
    {
        var way = b - a;
        var length = way.LengthSquared();
        // The foot of the perpendicular as a share of the segment: for a (0, 0), b (10, 0) and
        // point (3, 4) it is 30 / 100 = 0.3. A segment without length gives a.
        var u = length > 0 ? Vector2.Dot(point - a, way) / length : 0;
        return u < 0 ? a : u > 1 ? b : a + way * u;
    }

    public static float SafeDivide(float a, float b) => b == 0 ? 0 : a / b;
}
