namespace SharkTide.Driver;

/// <summary>
/// What a picture costs at five ordinary places, displays and all, in processor time of all threads: without a graphics card the
/// driver paints with several, and other work on the machine does not count.
/// </summary>
internal static class Pictures
{
    public const string Name = "pictures";
    private const int Count = 40, FramesToSettle = 45;

    private static readonly (string Name, float X, float Y)[] places =
        [("harbour", 200, -15), ("reef", 0, -18), ("west floor", -320, -45), ("surface", 60, -3), ("canyon", 520, -120)];

    public static void Run(Action<int> play)
    {
        foreach (var (name, x, y) in places)
        {
            GameCommands.Go(new Vector3(x, y, 0));
            play(FramesToSettle);
            GameCommands.Go(new Vector3(x, y, 0));
            var costs = new double[Count];
            for (var i = -5; i < Count; i++)
            {
                play(1);
                var start = Environment.CpuUsage.TotalTime;
                Window.Draw(1);
                if (i >= 0) costs[i] = (Environment.CpuUsage.TotalTime - start).TotalMilliseconds;
            }
            Array.Sort(costs);
            Console.WriteLine($"{name,-10} {costs[Count / 2],7:0.0} ms of processor time a picture; drawing is {Stage.Measure(10).Ratio:0.00} times a bare loop");
        }
    }
}
