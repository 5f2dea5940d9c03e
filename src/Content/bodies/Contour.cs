namespace SharkTide.Content.bodies;

/// <summary>Smooth curves for the outlines of bodies.</summary>
public static class Contour
{
    /// <summary>Passes through all points in order of their first number, without corners and without overshooting.</summary>
    public static Curve Through(params (float at, float value)[] points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var slope = 0f;
            if (i > 0 && i < points.Length - 1)
            {
                var (a, b, c) = (points[i - 1], points[i], points[i + 1]);
                var before = (b.value - a.value) / (b.at - a.at);
                var after = (c.value - b.value) / (c.at - b.at);
                // Harmonic mean: flat at hills and valleys, never steeper than its surroundings.
                slope = before * after <= 0 ? 0 : 2 * before * after / (before + after);
            }
            else if (points.Length > 1)
            {
                var (a, b) = i == 0 ? (points[0], points[1]) : (points[^2], points[^1]);
                slope = (b.value - a.value) / (b.at - a.at);
            }
            keys[i] = new CurveKey(points[i].at, points[i].value, slope, slope);
        }
        return new Curve(keys);
    }

    /// <summary>1 in the middle, 0 at a distance and beyond.</summary>
    public static float Bump(float at, float middle, float reach)
    {
        var t = 1 - MathF.Abs(at - middle) / reach;
        return t <= 0 ? 0 : t * t * (3 - 2 * t);
    }

    /// <summary>A place on an upright circle round 0, from the right (0) on towards the player (0.25) and round (1).</summary>
    public static Vector3 Round(float turn, float radius, float height) =>
        new(MathF.Cos(turn * MathF.Tau) * radius, height, -MathF.Sin(turn * MathF.Tau) * radius);

    /// <summary>The same from the front (0) on to the left (0.25).</summary>
    public static Vector3 RoundFromFront(float turn, float radius, float height) =>
        new(-MathF.Sin(turn * MathF.Tau) * radius, height, -MathF.Cos(turn * MathF.Tau) * radius);

    /// <summary>A repeatable number from 0 to 1 for a place in a pattern.</summary>
    public static float Noise(int i)
    {
        var h = (uint)i * 747796405u + 2891336453u;
        h = ((h >> (int)((h >> 28) + 4)) ^ h) * 277803737u;
        return ((h >> 22) ^ h) / (float)uint.MaxValue;
    }
}
