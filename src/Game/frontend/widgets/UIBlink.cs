/// <summary>Lets a label pulse in a bright colour for a while.</summary>
public class UIBlink : Component
{
    [Stored] public Vector3 m_from = Vector3.One, m_to = new(1.5f);

    /// <summary>Seconds of growing, and of shrinking.</summary>
    [Stored] public float m_stateDuration = 0.1f;

    [Stored] public Colour m_normalColor = Colour.White, m_blinkColor = new(1, 235 / 255f, 4 / 255f);

    private float m_blinkDuration = 2, m_stateTime, m_blinkTime;
    private bool m_up = true, m_isBlinking;
    private Label? m_text;

    protected override void Wake() => m_text = Get<Label>();

    /// <summary>Begins, or goes on for so many seconds more.</summary>
    public void Blink(float duration)
    {
        // While it blinks, the time is added to the total and the count runs on: Blink(2), then
        // Blink(3) one second later, ends five seconds after the first call. The pulse itself
        // isn't restarted.
        if (m_isBlinking) { m_blinkDuration += duration; return; }
        m_blinkDuration = duration;
        m_blinkTime = 0;
        m_stateTime = 0;
        m_up = m_isBlinking = true;
        if (m_text.Alive()) m_text.Colour = m_blinkColor;
    }

    protected override void Frame()
    {
        if (!m_isBlinking) return;
        m_stateTime += Clock.Delta;
        var share = m_stateTime / m_stateDuration;
        Thing.LocalScale = m_up ? Maths.Lerp(m_from, m_to, share) : Maths.Lerp(m_to, m_from, share);
        // Time beyond the phase is dropped, so each phase lasts whole frames: with 0.1 s and
        // frames of 0.03 s it turns after the fourth, at 0.12 s.
        if (m_stateTime >= m_stateDuration) (m_stateTime, m_up) = (0, !m_up);
        m_blinkTime += Clock.Delta;
        if (m_blinkTime > m_blinkDuration) Stop();
    }

    /// <summary>
    /// Comes last in the frame, so the plain scale of one replaces the pulsed scale just set,
    /// whatever m_from is.
    /// </summary>
    private void Stop()
    {
        m_isBlinking = false;
        Thing.LocalScale = Vector3.One;
        if (m_text.Alive()) m_text.Colour = m_normalColor;
    }
}
