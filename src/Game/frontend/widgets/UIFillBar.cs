/// <summary>Shows a value as the filled part of an image. It can be as wide as its maximum is large.</summary>
public sealed class UIFillBar : Component
{
    [Stored] public Image? m_fill, m_background;

    /// <summary>How much larger the frame is than the filling.</summary>
    [Stored] public float m_bgOffsetX = 13, m_bgOffsetY;
    [Stored] public float m_maxWidth = 1780, m_maxValue;

    private float m_currentValue, m_minWidthFill;

    protected override void Wake() { if (m_fill.Alive()) m_minWidthFill = m_fill.Area.Width; }

    public float Value
    {
        get => m_currentValue;
        set
        {
            m_currentValue = value;
            SetFill(m_maxValue > 0 ? value / m_maxValue : 0);
        }
    }

    /// <summary>Shows with the next value.</summary>
    public float MaxValue { set => m_maxValue = value; }

    public void SetFill(float fraction) { if (m_fill.Alive()) m_fill.Filled = Maths.Clamp01(fraction); }

    public void CalculateWidth() => SetBarSize(Math.Clamp(m_maxValue, Math.Min(m_minWidthFill, m_maxWidth), m_maxWidth));

    public void SetBarSize(float size)
    {
        if (m_fill.Alive()) m_fill.Area.Width = size;
        if (m_background.Alive()) m_background.Area.Size = new Vector2(size + m_bgOffsetX, m_background.Area.Height + m_bgOffsetY);
    }
}
