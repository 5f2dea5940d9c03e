/// <summary>Rolls the content of a scroll view upwards, waits at its end, and begins again.</summary>
public sealed class Menu_Credits : UIMenu
{
    /// <summary>
    /// The gain is added once a frame, whatever the frame's length: with m_speed at 20 the speed
    /// goes 3, 6, 9, 12, 15, 18, 20.
    /// </summary>
    private const float SpeedGainOfAFrame = 3, NearTheEnd = 0.01f;

    /// <summary>Canvas units a second.</summary>
    [Stored] public float m_speed = 20;

    /// <summary>Seconds before the roll, and at its end.</summary>
    [Stored] public float m_startDelay = 1;

    private Area m_rect = null!, m_viewPortTransform = null!;
    private ScrollView m_scrollRect = null!;
    private Vector2 m_origin;
    private float m_currentSpeed, m_startTimer;
    private bool m_scrollReachedEnd;

    protected override void FirstFrame()
    {
        Write(Thing.GetBelow<SetTextFileToLabel>()?.m_labelText, Localization.Get("FE_CREDITS_ROLL"));
        StartZELK();
    }

    private void StartZELK()
    {
        m_rect = Get<Area>()!;
        m_viewPortTransform = Thing.Parent!.Get<Area>()!;
        m_scrollRect = Thing.GetAbove<ScrollView>()!;
        m_origin = m_rect.Offset;
    }

    protected override void Frame()
    {
        m_rect.Offset += new Vector2(0, m_currentSpeed * Clock.Delta);
        // Runs once a round, as the flag stays set until the jump back. Zeroing the timer makes
        // the delay below run again, now as the wait at the end.
        if (m_scrollRect.Part.Y <= NearTheEnd && !m_scrollReachedEnd) (m_scrollReachedEnd, m_currentSpeed, m_startTimer) = (true, 0, 0);
        // The lower stop: with a viewport 600 high, an offset of -650 becomes -600.
        if (m_rect.Offset.Y < -m_viewPortTransform.Height)
        {
            m_rect.Offset = m_rect.Offset with { Y = -m_viewPortTransform.Height };
            m_scrollRect.Velocity = Vector2.Zero;
        }
        // One branch a frame: the delay, then the return if the end was reached, else the gain in
        // speed. The return zeroes the timer, so the next roll waits too.
        if (m_startTimer < m_startDelay) m_startTimer += Clock.Delta;
        else if (m_scrollReachedEnd) (m_scrollReachedEnd, m_rect.Offset, m_startTimer) = (false, m_origin, 0);
        else if (m_currentSpeed < m_speed) m_currentSpeed = MathF.Min(m_speed, m_currentSpeed + SpeedGainOfAFrame);
    }
}
