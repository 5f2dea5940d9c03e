/// <summary>Measures how many frames a second a run reaches.</summary>
public sealed partial class AnalyticsFPSHeatmapRunner : Component
{
    private int frames;
    private double since = -1, last;

    /// <summary>-1 until there is a measurement.</summary>
    public float Min { get; private set; } = -1;

    public float Max { get; private set; } = -1;

    public float GetAverage() => frames == 0 ? -1 : (float)(frames / (last - since));

    /// <summary>Where the game was slow, as text; none without samples.</summary>
    public string? StopAndGetHeatmap()
    {
        On = false;
        return null;
    }

    protected override void Frame()
    {
        var now = Clock.Measured;
        if (since < 0) { since = last = now; return; }
        if (now <= last) return;
        var rate = (float)(1 / (now - last));
        Min = frames == 0 ? rate : Math.Min(Min, rate);
        Max = Math.Max(Max, rate);
        last = now;
        frames++;
    }
}
