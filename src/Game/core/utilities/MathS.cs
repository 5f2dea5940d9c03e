/// <summary>Interpolation with and without limits; transitions go through it.</summary>
public static class MathS
{
    /// <summary>
    /// Beyond 0 to 1 the ends themselves come back: from 10 to 20, a value of 0.25 gives 12.5 and
    /// 1.5 gives 20.
    /// </summary>
    public static float Lerp(float from, float to, float value) => value < 0 ? from : value > 1 ? to : from + (to - from) * value;
    public static float LerpUnclamped(float from, float to, float value) => (1 - value) * from + value * to;

    /// <summary>0 at from, 1 at to, also when from is the larger one.</summary>
    public static float InverseLerp(float from, float to, float value)
    {
        if (from < to) return value < from ? 0 : value > to ? 1 : (value - from) / (to - from);
        // With from above to, the limits change sides: for from 10 and to 0, a value of 8 gives -2
        // / -10 = 0.2, 12 gives 0 and -1 gives 1.
        return value < to ? 1 : value > from ? 0 : (value - from) / (to - from);
    }

    public static float InverseLerpUnclamped(float from, float to, float value) => (value - from) / (to - from);

    public static float SmoothStep(float from, float to, float value) =>
        value < 0 ? from : value > 1 ? to : SmoothStepUnclamped(from, to, value);

    public static float SmoothStepUnclamped(float from, float to, float value)
    {
        // This cubic is level at 0 and 1, so movement starts and ends gently: 0.25 gives 0.15625.
        // Outside that range it turns back, 2 giving -4, so SmoothStep cuts the value off first.
        var s = value * value * (3 - 2 * value);
        return (1 - s) * from + s * to;
    }

    /// <summary>The place of a value between from2 and to2, carried over to from and to.</summary>
    public static float SuperLerp(float from, float to, float from2, float to2, float value) =>
        SuperLerpUnclamped(from, to, from2, to2, Math.Clamp(value, Math.Min(from2, to2), Math.Max(from2, to2)));

    /// <summary>
    /// Needs from2 and to2 to differ, as their distance is the divisor. Carrying 15 from 10..20
    /// over to 0..100 gives 50, and 25 gives 150.
    /// </summary>
    public static float SuperLerpUnclamped(float from, float to, float from2, float to2, float value) =>
        from + (to - from) * (value - from2) / (to2 - from2);

    public static Colour ColorLerp(Colour a, Colour b, float value) => Colour.From(Vector4Lerp(a.AsVector, b.AsVector, value));
    public static Vector2 Vector2Lerp(Vector2 a, Vector2 b, float value) => value < 0 ? a : value > 1 ? b : a + (b - a) * value;
    public static Vector3 Vector3Lerp(Vector3 a, Vector3 b, float value) => value < 0 ? a : value > 1 ? b : a + (b - a) * value;
    public static Vector4 Vector4Lerp(Vector4 a, Vector4 b, float value) => value < 0 ? a : value > 1 ? b : a + (b - a) * value;
    public static Vector3 Vector3LerpUnclamped(Vector3 a, Vector3 b, float value) => a + (b - a) * value;

    public static Vector3 GetMagnitudeAndNormalize(Vector3 value, out float magnitude)
    {
        magnitude = value.Length();
        // A zero vector has no direction; it comes back as zero rather than as 0 / 0.
        return magnitude > 0 ? value / magnitude : Vector3.Zero;
    }
}
