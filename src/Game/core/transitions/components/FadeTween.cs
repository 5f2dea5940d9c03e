/// <summary>Fades its graphic out and in without end. Made for passes of one second.</summary>
[Unplaced("AlphaPingPong fades in slow motion too")]
public class FadeTween : Component
{
    [Stored] public float m_delay;
    [Stored] public float m_duration;
    [Stored] public float m_timer;
    [Stored] public bool m_reverse;
    private Graphic? m_view;

    protected override void Wake() => m_view = Get<Graphic>();

    protected override void Frame()
    {
        m_delay -= Clock.Delta;
        // The delay goes on falling below 0, so the wait comes only before the first pass.
        if (m_delay > 0) return;
        m_timer += Clock.Delta;
        var left = m_duration - m_timer;
        // With a duration of 1 and the timer at 0.25 the alpha is 0.75, or 0.25 in reverse.
        if (m_view.Alive()) m_view.Alpha = m_reverse ? 1 - left : left;
        if (m_timer < m_duration) return;
        m_timer = 0;
        m_reverse = !m_reverse;
    }
}
