/// <summary>Small formulas that creatures, camera, menus and offers share. Angles turn counter-clockwise in the plane of play.</summary>
public static partial class Util
{
    private const float TwoPi = 6.2831855f, Pi = 3.1415927f, ToDegrees = 57.29578f, ToRadians = 0.017453292f;

    // ---- angles

    /// <summary>Into 0 (included) to 360 (excluded).</summary>
    public static float FixAngleDegrees(float ang) => Wrap(ang, 0, 360);

    public static float FixAngleRadians(float ang) => Wrap(ang, 0, TwoPi);

    /// <summary>Into -180 (included) to 180 (excluded).</summary>
    public static float FixAnglePlusMinusDegrees(float ang) => Wrap(ang, -180, 360);

    public static float FixAnglePlusMinusRadians(float ang) => Wrap(ang, -Pi, TwoPi);

    private static float Wrap(float angle, float low, float turn)
    {
        if (float.IsInfinity(angle)) return 0;
        // Single steps keep full precision for the angles of play; beyond that they would never end.
        if (MathF.Abs(angle) > turn * 64) angle %= turn;
        while (angle < low) angle += turn;
        while (angle >= low + turn) angle -= turn;
        return angle;
    }

    public static float ToAngleDegrees(Vector2 v) => ToAngleRadians(v) * ToDegrees;
    public static float ToAngleDegreesXY(Vector3 v) => ToAngleRadiansXY(v) * ToDegrees;
    public static float ToAngleRadians(Vector2 v) => MathF.Atan2(v.Y, v.X);
    public static float ToAngleRadiansXY(Vector3 v) => MathF.Atan2(v.Y, v.X);

    public static Vector2 RotateRadians(Vector2 v, float ang)
    {
        var (sin, cos) = MathF.SinCos(ang);
        return new Vector2(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
    }

    public static Vector2 RotateDegrees(Vector2 v, float ang) => RotateRadians(v, ang * ToRadians);
    public static Vector3 RotateXYRadians(Vector3 v, float ang) => RotateRadians(v.XY(), ang).XY0();
    public static Vector3 RotateXYDegrees(Vector3 v, float ang) => RotateXYRadians(v, ang * ToRadians);
    public static Vector3 NormalizedXY(Vector3 v) => v.XY0().Unit();

    /// <summary>
    /// Angular velocity (radians a second) that turns one rotation into the other at so many degrees a second,
    /// slower in proportion within the damping range (degrees).
    /// </summary>
    public static Vector3 GetAngularVelocityForRotationBlend(Quaternion from, Quaternion to, float rotSpeed, float dampingRange)
    {
        var turn = to * Quaternion.Inverse(from);
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        var angle = FixAnglePlusMinusDegrees(2 * MathF.Atan2(axis.Length(), turn.W) * ToDegrees);
        if (angle == 0) return Vector3.Zero;
        var size = MathF.Abs(angle);
        if (dampingRange > 0 && dampingRange > size) rotSpeed *= size / dampingRange;
        return axis.Unit() * (MathF.Sign(angle) * rotSpeed * ToRadians);
    }

    // ---- approaching a target

    /// <summary>Steps towards a target without passing it; within the damping range the step shrinks, but not below its share.</summary>
    public static float MoveTowardsWithDamping(float from, float to, float step, float dampingRange, float maxDampingScale)
    {
        var distance = MathF.Abs(to - from);
        if (dampingRange > distance) step *= Math.Min(1, Math.Max(maxDampingScale, distance / dampingRange));
        if (from < to) return MathF.Min(from + step, to);
        return from > to ? MathF.Max(from - step, to) : from;
    }

    public static float MoveTowardsAngleDegreesWithDamping(float from, float to, float step, float dampingRange,
        float maxDampingScale) =>
        FixAngleDegrees(from + MoveTowardsWithDamping(0, FixAnglePlusMinusDegrees(to - from), step, dampingRange, maxDampingScale));

    public static float MoveTowardsAngleRadiansWithDamping(float from, float to, float step, float dampingRange,
        float maxDampingScale) =>
        FixAngleRadians(from + MoveTowardsWithDamping(0, FixAnglePlusMinusRadians(to - from), step, dampingRange, maxDampingScale));

    public static void MoveTowardsVector2WithDamping(ref Vector2 v, in Vector2 target, float step, float dampingRange, float maxDampingScale)
    {
        v.X = MoveTowardsWithDamping(v.X, target.X, step, dampingRange, maxDampingScale);
        v.Y = MoveTowardsWithDamping(v.Y, target.Y, step, dampingRange, maxDampingScale);
    }

    public static void MoveTowardsVector3XYWithDamping(ref Vector3 v, in Vector3 target, float step, float dampingRange, float maxDampingScale)
    {
        v.X = MoveTowardsWithDamping(v.X, target.X, step, dampingRange, maxDampingScale);
        v.Y = MoveTowardsWithDamping(v.Y, target.Y, step, dampingRange, maxDampingScale);
    }

    public static void MoveTowardsVector3WithDamping(ref Vector3 v, in Vector3 target, float step, float dampingRange, float maxDampingScale)
    {
        MoveTowardsVector3XYWithDamping(ref v, target, step, dampingRange, maxDampingScale);
        v.Z = MoveTowardsWithDamping(v.Z, target.Z, step, dampingRange, maxDampingScale);
    }

    /// <summary>Each axis for itself moves by at most the step.</summary>
    public static void MoveTowardsVector3(ref Vector3 v, in Vector3 target, float step)
    {
        MoveTowardsVector3XY(ref v, target, step);
        v.Z = Maths.MoveTowards(v.Z, target.Z, step);
    }

    public static void MoveTowardsVector3XY(ref Vector3 v, in Vector3 target, float step)
    {
        v.X = Maths.MoveTowards(v.X, target.X, step);
        v.Y = Maths.MoveTowards(v.Y, target.Y, step);
    }

    // ---- smoothing and scaling

    public static void FilterValue(ref float value, ref float oldValue, float filter) =>
        value = oldValue = value * filter + oldValue * (1 - filter);

    public static void FilterVector3(ref Vector3 vec, ref Vector3 oldVec, float filter) =>
        vec = oldVec = vec * filter + oldVec * (1 - filter);

    public static void FilterVector3XY(ref Vector3 vec, ref Vector3 oldVec, float filter) =>
        vec = oldVec = (vec * filter + oldVec * (1 - filter)).WithZ(vec.Z);

    /// <summary>Where a value lies in one range, carried over to another; held at both ends.</summary>
    public static float Remap(float value, float in0, float in1, float out0, float out1) =>
        Maths.Lerp(out0, out1, (value - in0) / (in1 - in0));

    public static Vector3 RemapToVector3(float value, float in0, float in1, Vector3 out0, Vector3 out1) =>
        Maths.Lerp(out0, out1, (value - in0) / (in1 - in0));

    public static Vector3 RemapToVector3XY(float value, float in0, float in1, Vector3 out0, Vector3 out1) =>
        RemapToVector3(value, in0, in1, out0, out1).WithZ(out0.Z);

    /// <summary>Subtracts, not below a floor; true when the floor was reached.</summary>
    public static bool SubClamp(ref float f, float subVal, float clampVal)
    {
        f -= subVal;
        if (f > clampVal) return false;
        f = clampVal;
        return true;
    }

    /// <summary>Adds, not above a ceiling; true when the ceiling was reached.</summary>
    public static bool AddClamp(ref float f, float addVal, float clampVal)
    {
        f += addVal;
        if (f < clampVal) return false;
        f = clampVal;
        return true;
    }

    /// <summary>A bonus in percent as a factor: 25 gives 1.25.</summary>
    public static float ScaleFromPerc(float f) => 1 + f * 0.01f;

    public static float ScaleFromPercClamped(float f) => 1 + Math.Clamp(f * 0.01f, -1, 1);

    // ---- aiming

    /// <summary>1 when something moves straight at the target, -1 when straight away from it.</summary>
    public static float DotFacingPoint(Vector3 objectPos, Vector3 objectVel, Vector3 targetPos) =>
        Vector3.Dot((targetPos - objectPos).Unit(), objectVel.Unit());

    /// <summary>Where to shoot: near targets are led more than far ones. On top of the target it aims to the right.</summary>
    public static Vector3 GetInterceptDirectionXY(Vector3 from, float speed, Vector3 destPos, Vector3 destVel)
    {
        var direction = NormalizedXY(GetInterceptPositionXY(from, speed, destPos, destVel) - from);
        return direction == Vector3.Zero ? Vector3.UnitX : direction;
    }

    public static Vector3 GetInterceptPositionXY(Vector3 from, float speed, Vector3 destPos, Vector3 destVel)
    {
        var distance = (destPos - from).XY0().Length();
        return distance > 0 ? destPos.XY0() + destVel.XY0() * (1 / distance) : destPos.XY0();
    }

    /// <summary>A curve from p0 to p2 that passes p1 half-way.</summary>
    public static Vector3 GetSimpleSplinePoint(Vector3 p0, Vector3 p1, Vector3 p2, float t)
    {
        var control = 2 * p1 - (p0 + p2) / 2;
        return Maths.Lerp(Maths.Lerp(p0, control, t), Maths.Lerp(control, p2, t), t);
    }

    // ---- random

    /// <summary>A whole number from rmin to rmax, both included.</summary>
    public static int RandRange(int rmin, int rmax) => rmin == rmax ? rmin : Dice.Int(rmin, rmax + 1);

    public static float RandRange(float rmin, float rmax) => rmin == rmax ? rmin : Dice.Between(rmin, rmax);
    public static float Rand01() => Dice.Value;
    public static float RandMinus1To1() => Dice.Between(-1, 1);
    public static float RandAngleDegrees() => Dice.Between(0, 360) is var a && a >= 360 ? 0 : a;
    public static float RandAngleRadians() => Dice.Between(0, TwoPi) is var a && a >= TwoPi ? 0 : a;
    public static bool RandBool() => Dice.Value < 0.5f;
    public static Vector3 RandInsideUnitCircle() => Dice.InsideCircle().XY0();
    public static Vector3 RandOnUnitCircle() => RandInsideUnitCircle().Unit();
}
