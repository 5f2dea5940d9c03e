/// <summary>Fades its graphic out and back, in slow motion too, but not while the game is paused.</summary>
public sealed class AlphaPingPong : Component
{
    [Stored] public float m_from = 1;
    [Stored] public float m_to;

    /// <summary>Seconds for the way out and back.</summary>
    [Stored] public float m_totalDuration;
    private float m_time;
    private float m_incrementFactor = 1;
    private Graphic? m_widget;

    protected override void Wake() => m_widget = Get<Graphic>();

    protected override void Frame()
    {
        if (App.paused || !m_widget.Alive() || m_totalDuration <= 0) return;
        var half = m_totalDuration / 2;
        m_time += Clock.RealDelta * m_incrementFactor;
        if (m_time >= half || m_time <= 0)
        {
            m_time = Math.Clamp(m_time, 0, half);
            m_incrementFactor = -m_incrementFactor;
        }
        m_widget.Alpha = m_from + (m_to - m_from) * m_time / half;
    }
}
