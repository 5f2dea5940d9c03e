/// <summary>Makes the shark untouchable for a moment. It does not yet.</summary>
public sealed class InvulnerableTimer : Component
{
    [Stored] public View? m_renderer;
    [Stored] public float m_maxTime = 2;
    [Stored] public bool m_useBlink;

    public void StartInvulnerability() { }
}
