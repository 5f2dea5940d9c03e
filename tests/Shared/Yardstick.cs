using System.Diagnostics;

namespace SharkTide.Testing;

/// <summary>Work of a fixed size, by which every machine measures itself: half a million steps of a turning body.</summary>
public static class Yardstick
{
    /// <summary>How many yardsticks this work takes. The best of some turns each, so what else the machine is busy with weighs on both or on neither.</summary>
    public static double Measure(Action work, int turns = 20)
    {
        var (best, yardstick) = (double.MaxValue, double.MaxValue);
        for (var turn = 0; turn < turns; turn++)
        {
            best = Math.Min(best, Seconds(work));
            yardstick = Math.Min(yardstick, Seconds(Reckon));
        }
        return best / yardstick;
    }

    private static double Seconds(Action act)
    {
        var from = Stopwatch.GetTimestamp();
        act();
        return Stopwatch.GetElapsedTime(from).TotalSeconds;
    }

    private static void Reckon()
    {
        var (turn, way) = (Quaternion.CreateFromYawPitchRoll(0.1f, 0.2f, 0.3f), Vector3.UnitX);
        for (var i = 0; i < 500_000; i++) way = Vector3.Normalize(Vector3.Transform(way, turn) + Vector3.UnitY * 0.1f);
        Assert.InRange(way.Length(), 0.99f, 1.01f);
    }
}
