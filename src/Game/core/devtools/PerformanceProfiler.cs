/// <summary>Bar graphs of where the last hundred frames went, in the lower left corner. No scene of the game holds one.</summary>
[Unplaced("a tool for developers")]
public sealed partial class PerformanceProfiler : Wexel.MonoSingleton<PerformanceProfiler>
{
    public const int SampleBufferLength = 100;

    /// <summary>Canvas units.</summary>
    public const float GraphPixelMargin = 10, GraphPixelHeight = 100;

    /// <summary>The seconds that fill a graph.</summary>
    public const float MaxTime = 1f / 30;

    /// <summary>
    /// Static because all buffers share one ring position. It runs from 0 to 99 and moves only in
    /// CommitAtEndOfFrame.
    /// </summary>
    private static int s_currentSampleBufferIndex;

    /// <summary>
    /// The dictionary finds a graph by its id, while the list keeps the order of creation for
    /// placing and drawing.
    /// </summary>
    private readonly Dictionary<string, PerformanceGraph> m_performanceGraphsLookup = [];
    private readonly List<PerformanceGraph> m_performanceGraphs = [];
    /// <summary>
    /// These two are not timed with BeginSample and EndSample; CommitAtEndOfFrame writes straight
    /// into their slots.
    /// </summary>
    private SampleBuffer m_otherSampleBuffer = null!, m_selfRenderSampleBuffer = null!;
    private Thing canvas = null!;
    /// <summary>
    /// The sum of all graphs at the last commit, which the next one takes from Clock.Delta.
    /// </summary>
    private double m_previousTotalTime;

    public bool Enabled { get; set; }

    /// <summary>The slot of this frame in every buffer.</summary>
    public static int CurrentSampleBufferIndex => s_currentSampleBufferIndex;

    protected override void Wake()
    {
        base.Wake();
        canvas = DevUi.Canvas(Thing, "Graphs");
        m_otherSampleBuffer = GetPerformanceGraph("Other").AddSampleBuffer(Util.HexToColor("9900FF", 200));
        m_selfRenderSampleBuffer = GetPerformanceGraph("Render").AddSampleBuffer(Util.HexToColor("AAAAAA", 200));
        Thing.Add<ScriptEventProfilerPre>();
        Thing.Add<ScriptEventProfilerPost>();
    }

    /// <summary>A new graph stands to the right of those there are.</summary>
    public PerformanceGraph GetPerformanceGraph(string id)
    {
        if (m_performanceGraphsLookup.TryGetValue(id, out var graph)) return graph;
        // With a margin of 10 and a width of 100, the graphs begin at 10, 120, 230 and so on.
        var left = GraphPixelMargin + (GraphPixelMargin + GraphPixelHeight) * m_performanceGraphs.Count;
        m_performanceGraphs.Add(graph = new PerformanceGraph(canvas, id, new Rect(left, GraphPixelMargin, GraphPixelHeight, GraphPixelHeight)));
        return m_performanceGraphsLookup[id] = graph;
    }

    protected override void AfterFrame()
    {
        canvas.On = Enabled;
        // While the profiler is off nothing is committed and the ring stands still.
        if (Enabled) StartRoutine(CommitAtEndOfFrame());
    }

    private IEnumerator CommitAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        // The index is kept because the shared one moves on before the last two writes, which
        // still belong to this frame.
        var (began, index, total) = (Clock.Measured, CurrentSampleBufferIndex, 0.0);
        foreach (var graph in m_performanceGraphs)
        {
            graph.CommitSamples();
            total += graph.CurrentSampleTime;
            graph.Draw();
        }
        s_currentSampleBufferIndex = (index + 1) % SampleBufferLength;
        // Must follow CommitSamples, which writes this slot too. With a delta of 0.020 and 0.015
        // measured before, 0.005 is left as other work. The bar shows it from the next draw on.
        m_otherSampleBuffer.SampleTimes[index] = Clock.Delta - m_previousTotalTime;
        m_previousTotalTime = total;
        // Comes last, so that it covers the committing and drawing of all graphs.
        m_selfRenderSampleBuffer.SampleTimes[index] = Clock.Measured - began;
    }
}
