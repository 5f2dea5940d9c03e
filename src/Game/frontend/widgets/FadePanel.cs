/// <summary>
/// Covers the screen with a colour, or uncovers it. It stands on a picture of the canvas or on a body of the scene. Keep it
/// off until it fades: without a fade it is black.
/// </summary>
public sealed class FadePanel : Component
{
    /// <summary>A fade without a time is over with the next frame.</summary>
    private const float AtOnce = 9999;

    private Graphic? graphic;
    private View? m_renderer;
    private float m_blend = 1, m_rate = 1;
    private Colour m_col0 = Colour.Black, m_col1 = Colour.Black;

    public bool IsFading() => m_blend < 1;

    protected override void Wake()
    {
        graphic = Get<Graphic>();
        m_renderer = Get<View>();
        Show(Colour.Clear);
    }

    public void Fade(Colour from, Colour to, float time)
    {
        Thing.On = true;
        m_col0 = from;
        m_col1 = to;
        m_rate = time > 0 ? 1 / time : AtOnce;
        m_blend = 0;
        Show(from);
    }

    /// <summary>From the colour to the picture behind it.</summary>
    public void FadeIn(float time, Colour colour) => Fade(colour, colour.WithAlpha(0), time);
    public void FadeIn(float time) => FadeIn(time, Colour.Black);

    /// <summary>From the picture to the colour.</summary>
    public void FadeOut(float time, Colour colour) => Fade(colour.WithAlpha(0), colour, time);
    public void FadeOut(float time) => FadeOut(time, Colour.Black);

    protected override void Frame()
    {
        if (App.paused) return;
        m_blend = MathF.Min(m_blend + Clock.Delta * m_rate, 1);
        var colour = Colour.Lerp(m_col0, m_col1, m_blend);
        Show(colour);
        if (colour.A == 0 && m_blend >= 1) Thing.On = false;
    }

    private void Show(Colour colour)
    {
        if (graphic.Alive()) graphic.Colour = colour;
        if (m_renderer.Alive()) m_renderer.OwnMaterial.Set("_Color", colour);
    }
}
