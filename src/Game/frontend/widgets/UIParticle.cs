/// <summary>One particle on the canvas: it flies straight on, and switches itself off at the end of its life.</summary>
public sealed class UIParticle : Component
{
    public float m_lifeTime, m_speed, m_size = 1;
    public Vector3 m_direction;
    public bool m_speedOverTime, m_sizeOverTime;

    /// <summary>Factors over its life from 0 to 1.</summary>
    public Curve m_speedCurve = null!, m_sizeCurve = null!;
    public Image m_image = null!;

    private float m_currentTime;

    public void Play()
    {
        m_currentTime = 0;
        Thing.LocalScale = new Vector3(m_sizeOverTime ? m_size * m_sizeCurve.At(0) : m_size);
        Thing.On = true;
    }

    protected override void Frame()
    {
        m_currentTime += Clock.Delta;
        if (m_currentTime >= m_lifeTime)
        {
            Thing.On = false;
            return;
        }
        var age = m_currentTime / m_lifeTime;
        Thing.Position += m_direction * (Clock.Delta * m_speed * (m_speedOverTime ? m_speedCurve.At(age) : 1));
        Thing.LocalPosition = Thing.LocalPosition.XY0();
        if (m_sizeOverTime) Thing.LocalScale = new Vector3(m_sizeCurve.At(age) * m_size);
    }
}
