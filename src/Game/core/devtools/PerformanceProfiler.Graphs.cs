public sealed partial class PerformanceProfiler
{
    /// <summary>One column for each frame, in which its buffers lie on each other.</summary>
    public sealed class PerformanceGraph(Thing ground)
    {
        private const float ColumnWidth = GraphPixelHeight / SampleBufferLength;

        private readonly List<(SampleBuffer Buffer, Area[] Columns)> m_sampleBuffers = [];

        public double CurrentSampleTime
        {
            get
            {
                var sum = 0.0;
                foreach (var (buffer, _) in m_sampleBuffers) sum += buffer.SampleTimes[CurrentSampleBufferIndex];
                return sum;
            }
        }

        public SampleBuffer AddSampleBuffer(Colour color)
        {
            var columns = new Area[SampleBufferLength];
            for (var i = 0; i < columns.Length; i++)
            {
                var column = Ui.Image(ground, null, Side.BottomLeft.At(), Vector2.Zero, "Sample");
                (column.Colour, column.IsTouchable, columns[i]) = (color, false, column.Area);
            }
            m_sampleBuffers.Add((new SampleBuffer(color), columns));
            return m_sampleBuffers[^1].Buffer;
        }

        public void CommitSamples() { foreach (var (buffer, _) in m_sampleBuffers) buffer.CommitSample(); }

        /// <summary>A long frame rises above the graph, and a negative sample hangs below it.</summary>
        internal void Draw()
        {
            for (var i = 0; i < SampleBufferLength; i++)
            {
                var foot = 0f;
                foreach (var (buffer, columns) in m_sampleBuffers)
                {
                    var height = (float)buffer.SampleTimes[(i + CurrentSampleBufferIndex) % SampleBufferLength] / MaxTime * GraphPixelHeight;
                    columns[i].Offset = new Vector2(i * ColumnWidth, MathF.Min(foot, foot + height));
                    columns[i].Size = new Vector2(ColumnWidth, MathF.Abs(height));
                    foot += height;
                }
            }
        }
    }

    /// <summary>The seconds of one kind of work in each frame. Spans add up; of nested ones the outermost counts.</summary>
    public sealed class SampleBuffer(Colour color)
    {
        private int m_callStack;
        private double began, elapsed;

        public Colour Color => color;
        public double[] SampleTimes { get; } = new double[SampleBufferLength];
        public bool IsActive => m_callStack != 0;

        public void BeginSample() { if (m_callStack++ == 0) began = Clock.Measured; }
        public void EndSample() { if (m_callStack-- == 1) elapsed += Clock.Measured - began; }

        public void CommitSample()
        {
            if (IsActive)
            {
                Debug.LogError("Got a non-zero callStack when committing a sample. Check you call EndSample() as many times as you call "
                    + "BeginSample()! Use DEBUG_CALLS scripting define symbol to debug!");
            }
            SampleTimes[CurrentSampleBufferIndex] = m_callStack > 0 ? elapsed + Clock.Measured - began : elapsed;
            (m_callStack, elapsed) = (0, 0);
        }
    }
}
