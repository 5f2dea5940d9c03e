/*
 * Evaluates a value over time by cubic Hermite pieces between neighbouring keys. At scans the keys
 * in the order given, so they must come sorted by rising time.
 */
namespace SharkTide.Engine;

/// <summary>A key of a curve: time, value, and the slopes before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

/// <summary>A smooth line through keys, held at its ends.</summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    public Curve(params CurveKey[] keys) => this.keys = keys;

    /// <summary>Straight lines through the points.</summary>
    public static Curve Straight(params (float time, float value)[] points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            // Zero beyond the ends and between equal times, which would divide by zero. Points (0,
            // 0) and (2, 4) give slope 2.
            float Slope(int a, int b) => a < 0 || b >= points.Length || points[b].time == points[a].time
                ? 0 : (points[b].value - points[a].value) / (points[b].time - points[a].time);
            keys[i] = new CurveKey(points[i].time, points[i].value, Slope(i - 1, i), Slope(i, i + 1));
        }
        return new Curve(keys);
    }

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            // Moving on at equality keeps d above zero, even where two keys share a time.
            if (time >= keys[i].Time) continue;
            var (a, b) = (keys[i - 1], keys[i]);
            var d = b.Time - a.Time;
            var t = (time - a.Time) / d;
            var (t2, t3) = (t * t, t * t * t);
            // Slopes are per unit of time, so d scales them. For the points (0, 0) and (2, 4),
            // time 1 gives 0 + 0.5 + 2 - 0.5 = 2.
            return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * d * a.Out
                + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * d * b.In;
        }
        return keys[^1].Value;
    }
}
