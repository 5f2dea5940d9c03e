namespace SharkTide.Engine;

/// <summary>Small helpers that the game uses everywhere. Interpolation clamps, and normalising zero gives zero.</summary>
public static class Maths
{
    public const float ToRadians = MathF.PI / 180, ToDegrees = 180 / MathF.PI;

    public static float Clamp01(float v) => v < 0 ? 0 : v > 1 ? 1 : v;
    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);
    public static float LerpFree(float a, float b, float t) => a + (b - a) * t;
    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => a + (b - a) * Clamp01(t);
    public static Vector3 Lerp(Vector3 a, Vector3 b, float t) => a + (b - a) * Clamp01(t);

    /// <summary>Where v lies between a and b, 0 to 1; 0 when they are equal.</summary>
    public static float Between(float a, float b, float v) => a == b ? 0 : Clamp01((v - a) / (b - a));

    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        var way = to - from;
        var length = way.Length();
        return length <= step || length < 1e-6f ? to : from + way / length * step;
    }

    public static Vector3 Unit(this Vector3 v) { var l = v.Length(); return l > 1e-6f ? v / l : Vector3.Zero; }
    public static Vector2 Unit(this Vector2 v) { var l = v.Length(); return l > 1e-6f ? v / l : Vector2.Zero; }
    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);
    public static Vector3 XY0(this Vector3 v) => new(v.X, v.Y, 0);
    public static Vector3 XY0(this Vector2 v) => new(v.X, v.Y, 0);
    public static Vector3 WithX(this Vector3 v, float x) => v with { X = x };
    public static Vector3 WithY(this Vector3 v, float y) => v with { Y = y };
    public static Vector3 WithZ(this Vector3 v, float z) => v with { Z = z };
    public static bool IsFinite(this Vector3 v) => float.IsFinite(v.X) && float.IsFinite(v.Y) && float.IsFinite(v.Z);

    /// <summary>The smallest turn from a to b, in degrees, -180 to 180.</summary>
    public static float DeltaAngle(float a, float b)
    {
        var d = Repeat(b - a, 360);
        return d > 180 ? d - 360 : d;
    }

    public static float Repeat(float v, float length) => v - MathF.Floor(v / length) * length;
    public static float PingPong(float v, float length) => length - MathF.Abs(Repeat(v, length * 2) - length);

    public static float SmoothStep(float a, float b, float t) { t = Clamp01(t); return a + (b - a) * t * t * (3 - 2 * t); }

    public static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis.Unit(), degrees * ToRadians);

    /// <summary>The rotation of these degrees, applied about z, then x, then y.</summary>
    public static Quaternion FromAngles(Vector3 degrees) => Quaternion.Normalize(
        About(Vector3.UnitY, degrees.Y) * About(Vector3.UnitX, degrees.X) * About(Vector3.UnitZ, degrees.Z));

    public static Quaternion FromAngles(float x, float y, float z) => FromAngles(new Vector3(x, y, z));

    /// <summary>Degrees 0 to 360 which, given to <see cref="FromAngles(Vector3)"/>, make the same rotation.</summary>
    public static Vector3 Angles(Quaternion q)
    {
        // Rotation = Y * X * Z; read back from the rotated axes.
        var forward = Vector3.Transform(Vector3.UnitZ, q);
        var x = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));
        float y, z;
        if (MathF.Abs(forward.Y) < 0.99999f)
        {
            y = MathF.Atan2(forward.X, forward.Z);
            z = MathF.Atan2(Vector3.Transform(Vector3.UnitX, q).Y, Vector3.Transform(Vector3.UnitY, q).Y);
        }
        else
        {
            var right = Vector3.Transform(Vector3.UnitX, q);
            y = MathF.Atan2(-right.Z, right.X);
            z = 0;
        }
        return new Vector3(Repeat(x * ToDegrees, 360), Repeat(y * ToDegrees, 360), Repeat(z * ToDegrees, 360));
    }

    /// <summary>Turns +z towards a direction, with +y as near to up as it gets.</summary>
    public static Quaternion Look(Vector3 forward, Vector3? up = null)
    {
        var z = forward.Unit();
        if (z == Vector3.Zero) return Quaternion.Identity;
        var x = Vector3.Cross(up ?? Vector3.UnitY, z).Unit();
        if (x == Vector3.Zero) x = Vector3.Cross(Vector3.UnitX, z).Unit();
        var y = Vector3.Cross(z, x);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)));
    }

    /// <summary>The shortest rotation that brings one direction to the other.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        from = from.Unit();
        to = to.Unit();
        var dot = Vector3.Dot(from, to);
        if (dot < -0.99999f)
        {
            var axis = Vector3.Cross(Vector3.UnitX, from);
            return About(axis.LengthSquared() < 1e-6f ? Vector3.UnitY : axis, 180);
        }
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + dot));
    }

    public static float AngleBetween(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-12f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * ToDegrees;
    }

    /// <summary>Degrees from one pose to another, by the shorter way.</summary>
    public static float AngleBetween(Quaternion a, Quaternion b) => 2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(a, b)))) * ToDegrees;

    public static Quaternion Slerp(Quaternion a, Quaternion b, float t) => Quaternion.Slerp(a, b, Clamp01(t));
}
