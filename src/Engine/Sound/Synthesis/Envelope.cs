namespace SharkTide.Engine.Synthesis;

/// <summary>How a layer swells and dies: seconds of rise, seconds held, and the time in which it falls to a third.</summary>
public readonly record struct Envelope(float Attack, float Decay, float Hold = 0)
{
    public float At(float time)
    {
        if (time < Attack) return time / Attack;
        var since = time - Attack - Hold;
        return since <= 0 ? 1 : MathF.Exp(-since / Decay);
    }

    /// <summary>Rises and falls like a hill over the given time.</summary>
    public static float Hill(float part) => part is <= 0 or >= 1 ? 0 : MathF.Sin(part * MathF.PI);
}

/// <summary>A value that moves through given points, in straight lines; its ends hold.</summary>
public sealed class Course(params (float time, float value)[] points)
{
    public float At(float time)
    {
        if (time <= points[0].time) return points[0].value;
        for (var i = 1; i < points.Length; i++)
        {
            if (time > points[i].time) continue;
            var (a, b) = (points[i - 1], points[i]);
            return a.value + (b.value - a.value) * (time - a.time) / Math.Max(1e-6f, b.time - a.time);
        }
        return points[^1].value;
    }

    public static implicit operator Course(float steady) => new((0, steady));
}
