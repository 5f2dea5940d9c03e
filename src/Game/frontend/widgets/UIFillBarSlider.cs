/// <summary>A bar that grows longer with the most it can hold: a large shark has a long bar.</summary>
public sealed class UIFillBarSlider : Component
{
    [Stored] public Slider? m_slider;

    /// <summary>Its lengths for nothing and for <see cref="m_maxValue"/>.</summary>
    [Stored] public float m_minWidth = 279, m_maxWidth = 964, m_maxValue = 650;

    public float Value
    {
        get => m_slider.Alive() ? m_slider.Value : 0;
        set { if (m_slider.Alive()) m_slider.Value = value; }
    }

    public void SetMaxValue(float value) { if (m_slider.Alive()) m_slider.Most = value; }

    public void SetSize(float size)
    {
        if (m_slider.OrNone()?.Get<Area>() is { } rect)
            rect.Width = Maths.Lerp(m_minWidth, m_maxWidth, Maths.Clamp01(size / m_maxValue));
    }
}
