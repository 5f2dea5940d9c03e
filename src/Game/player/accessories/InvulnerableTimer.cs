/// <summary>Makes the shark untouchable for a moment, for example after it went through a wall.</summary>
public sealed class InvulnerableTimer : Component
{
    private const float BLINK_TIME = 0.1f;

    [Stored] public View? m_renderer;
    [Stored] public float m_maxTime = 2;
    [Stored] public bool m_useBlink;
    private float m_currentTime, m_blinkTimer;
    private ZELK.Player m_player = null!;

    protected override void FirstFrame()
    {
        m_player = Get<ZELK.Player>()!;
        // Off until it is needed. If StartInvulnerability ran before this first frame, the time is
        // above 0 already and the component must stay on to count it down.
        On = m_currentTime > 0;
    }

    public void StartInvulnerability()
    {
        if (m_maxTime <= 0) return;
        if (!m_player.Alive()) m_player = Get<ZELK.Player>()!;
        // The time is set, not added: a new start with 0.5 of 2 seconds left gives 2, not 2.5.
        m_currentTime = m_maxTime;
        On = true;
        m_player.IsGodMode = true;
        if (!Blinks) return;
        m_renderer!.Visible = false;
        m_blinkTimer = BLINK_TIME;
    }

    private bool Blinks => m_useBlink && m_renderer.Alive();

    protected override void Frame()
    {
        if (Blinks) Blink(m_renderer!);
        m_currentTime -= Clock.Delta;
        if (m_currentTime > 0) return;
        On = false;
        m_player.IsGodMode = false;
        // The last blink may have left the view hidden, so it is shown whatever the phase.
        if (Blinks) m_renderer!.Visible = true;
    }

    private void Blink(View view)
    {
        m_blinkTimer -= Clock.Delta;
        if (m_blinkTimer > 0) return;
        m_blinkTimer = BLINK_TIME;
        view.Visible = !view.Visible;
    }
}
