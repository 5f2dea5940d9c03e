/// <summary>The shark's colour tells its health.</summary>
public sealed class Luminiscence : Component
{
    private const int High = 0, Medium = 1, Low = 2;
    private const float LowUpTo = 0.25f, MediumUpTo = 0.5f;

    [Stored] public Colour m_colorHigh = new(0, 0, 1), m_colorMedium = new(1, 0.9215686f, 0.0156863f), m_colorLow = new(1, 0, 0);
    [Stored] public View m_renderer = null!;
    [Stored] public float m_transitionTime = 0.3f;
    private ZELK.Player m_player = null!;
    /// <summary>
    /// Starts at 0, which is High, and so agrees with the colour that Wake shows.
    /// </summary>
    private int m_state;
    private bool m_isInTransition;
    private Colour m_currentColor, m_newColor;
    private float m_currentTime;

    protected override void Wake()
    {
        m_player = Get<ZELK.Player>()!;
        Show(m_currentColor = m_colorHigh);
    }

    protected override void Frame()
    {
        if (App.paused) return;
        var share = m_player.healthPower / m_player.healthPowerMax;
        // The limits belong to the lower level: a share of exactly 0.25 is Low and 0.5 is Medium,
        // while 0.51 is High.
        var level = share <= LowUpTo ? Low : share <= MediumUpTo ? Medium : High;
        if (level != m_state) BlendTo(level);
        // Once a blend has ended, the material is left alone until the level changes again.
        if (!m_isInTransition) return;
        m_currentTime += Clock.Delta;
        Show(Colour.Lerp(m_currentColor, m_newColor, Maths.Clamp01(m_currentTime / m_transitionTime)));
        if (m_currentTime >= m_transitionTime) (m_currentColor, m_isInTransition) = (m_newColor, false);
    }

    private void BlendTo(int level)
    {
        // A level that changes in mid-blend starts the new blend from the colour the old one was
        // heading for. Otherwise m_currentColor already holds the colour shown.
        if (m_isInTransition) m_currentColor = m_newColor;
        m_newColor = level == Low ? m_colorLow : level == Medium ? m_colorMedium : m_colorHigh;
        m_state = level;
        m_isInTransition = true;
        m_currentTime = 0;
    }

    private void Show(Colour colour) => m_renderer.OwnMaterial.Set("_ColorR", colour);
}
