namespace SharkTide.Driver;

/// <summary>
/// What a picture costs at five ordinary places, displays and all, in processor time of all threads: without a graphics card the
/// driver paints with several, and other work on the machine does not count.
/// </summary>
internal static class Pictures
{
    public const string Name = "pictures";
    private const int Count = 40, FramesToSettle = 45, FramesOfResults = 300;

    private static readonly (string Name, float X, float Y)[] places =
        [("harbour", 110, -4), ("reef", 0, -18), ("west floor", -320, -45), ("surface", 60, -3), ("canyon", 520, -120)];

    public static void Run(Action<int> play)
    {
        while (!Stage.IsWarm) Window.Draw(1);
        foreach (var (name, x, y) in places)
        {
            GameCommands.Go(new Vector3(x, y, 0));
            play(FramesToSettle);
            GameCommands.Go(new Vector3(x, y, 0));
            Measure(name, play);
        }
    }

    /// <summary>The window at the end of the run, with all that it had to tell.</summary>
    public static void Finish(Action<int> play)
    {
        GameLogic.OnPlayerDeath();
        while (GameCommands.State != "ResultsScreen") play(1);
        play(FramesOfResults);
        Measure("results", play);
    }

    private static void Measure(string name, Action<int> play)
    {
        // In turns, so that whatever else keeps the machine busy weighs on both alike.
        var spare = World.FindAll<RunTimeWorldSplitter>().FindAll(static part => !part.low);
        var (whole, plain) = (new double[Count], new double[Count]);
        for (var i = -5; i < Count; i++)
        {
            play(1);
            foreach (var (costs, isWhole) in ((double[], bool)[])[(plain, false), (whole, true)])
            {
                foreach (var part in spare) part.Thing.On = isWhole;
                var start = Environment.CpuUsage.TotalTime;
                Window.Draw(1);
                if (i >= 0) costs[i] = (Environment.CpuUsage.TotalTime - start).TotalMilliseconds;
            }
        }
        Array.Sort(whole);
        Array.Sort(plain);
        var measured = Stage.Measure(10);
        Console.WriteLine($"{name,-10} {whole[Count / 2],7:0.0} ms of processor time a picture, {plain[Count / 2]:0.0} without the scenery that a weak "
            + $"computer lacks; drawing {measured.Triangles} triangles is {measured.Ratio:0.00} times a bare loop");
    }
}
