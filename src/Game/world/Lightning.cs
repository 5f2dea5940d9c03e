/// <summary>A bolt between two points. Not available yet.</summary>
public class Lightning : Component
{
    public float m_startW, m_endW, m_vibrato;

    public void SetStartTransform(Thing start) { }
    public void SetTarget(Thing target) { }
}
