/*
 * Samples a frame rate in a routine run by m_host and keeps the slow moments in a fixed array
 * until they are taken as text. After StartHeatmap the loop waits for the cooldown, then checks
 * once a tick until the rate is low enough, and stores one point. StopAndGetHeatmap ends this and
 * resets the count, so the object can start again. Every start and stop changes m_currentRunLoop,
 * by which an older loop knows that it is over.
 */
using System.Linq;
using ZELK;

/// <summary>Notes the frame rate and a place now and then, whenever the rate is at or below a threshold.</summary>
public sealed class Heatmap(Component m_host, int maxDataPoints, float m_dataTriggerThreshold, float m_tickIntervalSeconds,
    float m_saveCooldownSeconds, Func<float> m_getFpsFunc, Func<Vector2> m_getPositionFunc)
{
    public readonly record struct Point(byte DataPoint, short PosX, short PosY);

    private readonly Point[] m_data = new Point[maxDataPoints];
    private TinyState m_currentRunLoop;

    public int MaxDataPoints => m_data.Length;
    public int NumDataPoints { get; private set; }
    public bool IsRunning { get; private set; }

    public void StartHeatmap()
    {
        if (IsRunning) return;
        IsRunning = true;
        m_currentRunLoop.ChangeState();
        m_host.StartRoutine(Sampling(m_currentRunLoop));
    }

    /// <summary>"31,-120,45|58,300,-12": rate, x and y of each point. None when it was not running, or has no point.</summary>
    public string? StopAndGetHeatmap()
    {
        if (!IsRunning) return null;
        IsRunning = false;
        m_currentRunLoop.ChangeState();
        if (NumDataPoints == 0) return null;
        var points = m_data[..NumDataPoints];
        NumDataPoints = 0;
        return string.Join('|', points.Select(static point => FormattableString.Invariant($"{point.DataPoint},{point.PosX},{point.PosY}")));
    }

    private IEnumerator Sampling(TinyState generation)
    {
        // A full array ends the loop but leaves IsRunning true, so the points can still be
        // fetched.
        while (NumDataPoints < MaxDataPoints)
        {
            yield return Wait.Seconds(m_saveCooldownSeconds);
            float rate;
            do
            {
                yield return Wait.Seconds(m_tickIntervalSeconds);
                // Checked after the wait, since a stop or a new start may have come meanwhile; an
                // old loop must not write into a newer run's points.
                if (!m_currentRunLoop.IsInState(generation)) yield break;
                rate = m_getFpsFunc();
            }
            while (rate > m_dataTriggerThreshold);
            var place = m_getPositionFunc();
            // Fractions are cut off, and rates above 255 are stored as 255: 31.7 at x -120.9
            // becomes 31 and -120.
            m_data[NumDataPoints++] = new Point((byte)Math.Min(rate, byte.MaxValue), (short)(int)place.X, (short)(int)place.Y);
        }
    }
}
