public sealed partial class PerformanceProfiler
{
    /// <summary>One column for each frame, in which its buffers lie on each other.</summary>
    public sealed class PerformanceGraph
    {
        /// <summary>
        /// White at one fifth opacity, so that the scene stays visible behind the bars.
        /// </summary>
        private static readonly Colour m_backgroundColor = Colour.White.WithAlpha(0.2f);

        /// <summary>
        /// Each buffer is paired with one bar for each slot. The list order is the stacking order:
        /// the first buffer stands on the floor of the graph.
        /// </summary>
        private readonly List<(SampleBuffer Buffer, Area[] Columns)> m_sampleBuffers = [];
        private readonly Rect m_graphBoundsRect;
        private readonly float m_sampleQuadWidth;
        private readonly Image m_backgroundQuad;

        internal PerformanceGraph(Thing canvas, string id, Rect bounds)
        {
            (m_graphBoundsRect, m_sampleQuadWidth) = (bounds, bounds.Width / SampleBufferLength);
            // The bars become children of this quad, so their offsets count from its lower left
            // corner and not from the canvas.
            m_backgroundQuad = Ui.Image(canvas, null, Side.BottomLeft.At(bounds.X, bounds.Y), new Vector2(bounds.Width, bounds.Height), id);
            (m_backgroundQuad.Colour, m_backgroundQuad.IsTouchable) = (m_backgroundColor, false);
        }

        public double CurrentSampleTime
        {
            get
            {
                var sum = 0.0;
                // Reads the slot of the current frame, so it must run after CommitSamples and
                // before the index moves on. At any other time the slot holds a sum that is a
                // whole round old.
                foreach (var (buffer, _) in m_sampleBuffers) sum += buffer.SampleTimes[CurrentSampleBufferIndex];
                return sum;
            }
        }

        public SampleBuffer AddSampleBuffer(Colour color)
        {
            var columns = new Area[SampleBufferLength];
            for (var i = 0; i < columns.Length; i++)
            {
                var column = Ui.Image(m_backgroundQuad.Thing, null, Side.BottomLeft.At(), Vector2.Zero, "Sample");
                (column.Colour, column.IsTouchable, columns[i]) = (color, false, column.Area);
            }
            // Bars and buffer are both as long as SampleBufferLength, so one index serves both in
            // Draw.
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
                    // A sample of 1/60 s is half of MaxTime and gives half the height, 50 of 100
                    // units. The modulo keeps the slot in range when the ring wraps.
                    var height = (float)buffer.SampleTimes[(i + CurrentSampleBufferIndex) % SampleBufferLength] / MaxTime * m_graphBoundsRect.Height;
                    // Sizes must not be negative, so a negative bar starts at its lower end: with
                    // foot 40 and height -10 it lies at 30 with size 10, and the next buffer goes
                    // on from 30.
                    columns[i].Offset = new Vector2(i * m_sampleQuadWidth, MathF.Min(foot, foot + height));
                    columns[i].Size = new Vector2(m_sampleQuadWidth, MathF.Abs(height));
                    foot += height;
                }
            }
        }
    }

    /// <summary>The seconds of one kind of work in each frame. Spans add up; of nested ones the outermost counts.</summary>
    public sealed class SampleBuffer(Colour color)
    {
        private readonly Colour m_color = color;
        private readonly double[] m_sampleTimes = new double[SampleBufferLength];
        /// <summary>
        /// Began means something only while a span is open. Elapsed gathers the closed spans since
        /// the last commit.
        /// </summary>
        private (double Began, double Elapsed) m_stopwatch;
        private int m_callStack;

        public Colour Color => m_color;
        public double[] SampleTimes => m_sampleTimes;
        /// <summary>
        /// Also true for a count below zero, which an EndSample without its BeginSample leaves
        /// behind.
        /// </summary>
        public bool IsActive => m_callStack != 0;

        /// <summary>
        /// Only the step from 0 to 1 notes the time, so inner spans do not restart the watch.
        /// </summary>
        public void BeginSample() { if (m_callStack++ == 0) m_stopwatch.Began = Clock.Measured; }
        /// <summary>
        /// Only the step from 1 to 0 adds time, so inner spans are not counted twice.
        /// </summary>
        public void EndSample() { if (m_callStack-- == 1) m_stopwatch.Elapsed += Clock.Measured - m_stopwatch.Began; }

        public void CommitSample()
        {
            if (IsActive)
            {
                Debug.LogError("Got a non-zero callStack when committing a sample. Check you call EndSample() as many times as you call "
                    + "BeginSample()! Use DEBUG_CALLS scripting define symbol to debug!");
            }
            // A span still open counts up to this moment and is then forgotten: its late EndSample
            // finds the count at 0 and adds nothing.
            m_sampleTimes[CurrentSampleBufferIndex] = m_stopwatch.Elapsed + (m_callStack > 0 ? Clock.Measured - m_stopwatch.Began : 0);
            (m_callStack, m_stopwatch) = (0, default);
        }
    }
}
