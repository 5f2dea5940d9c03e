using ZELK;

/// <summary>Measures how many pictures a second a run reaches, and where.</summary>
public sealed class AnalyticsFPSHeatmapRunner : Component
{
    private const int MostPoints = 80;
    private const float SecondsToSettle = 2, TickSeconds = 2, CooldownSeconds = 20, UnmeasuredRate = 30, Unknown = -1;

    private readonly RollingAverage m_rollingAverage = new();
    private Heatmap? m_heatmap;

    /// <summary>-1 until the measuring begins.</summary>
    public float Min { get; set; } = Unknown;

    public float Max { get; set; } = Unknown;

    public float GetAverage() => m_rollingAverage.NumSamples == 0 ? Unknown : (float)m_rollingAverage.GetAverage();
    public float GetFps() => Clock.PictureSeconds > 0 ? 1 / Clock.PictureSeconds : UnmeasuredRate;
    public Vector2 GetPlayerPosition() => GameLogic.player is { } shark ? new Vector2(shark.position.X, shark.position.Y) : default;

    /// <summary>Ends the measuring, and gives the heatmap's text; none without points.</summary>
    public string? StopAndGetHeatmap()
    {
        On = false;
        return m_heatmap?.StopAndGetHeatmap();
    }

    protected override void Wake() =>
        m_heatmap = new Heatmap(this, MostPoints, float.MaxValue, TickSeconds, CooldownSeconds, GetFps, GetPlayerPosition);

    protected override void FirstFrame() => StartRoutine(Begin());

    protected override void Frame() => Sample();

    /// <summary>The first pictures of a run are slow from loading.</summary>
    private IEnumerator Begin()
    {
        On = false;
        yield return Wait.Seconds(SecondsToSettle);
        m_heatmap!.StartHeatmap();
        (Min, Max) = (float.MaxValue, 0);
        Sample();
        On = true;
    }

    private void Sample()
    {
        var rate = GetFps();
        (Min, Max) = (Math.Min(rate, Min), Math.Max(rate, Max));
        m_rollingAverage.AddSample(rate);
    }
}
