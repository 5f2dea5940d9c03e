/// <summary>Plays a clip when the shark comes by, and then not again for a while.</summary>
public sealed class AnimationTrigger : Component
{
    public Action? OnTriggerAction;

    [Stored] public string m_clipName = "";

    /// <summary>Seconds from the end of the clip until it can be played again.</summary>
    [Stored] public float m_timeToTrigger = 60;
    private float m_currentTime;
    private bool m_canTrigger;
    private bool m_animationPlaying;
    private ClipPlayer? m_anim;

    public bool IsActivated => m_canTrigger;

    protected override void FirstFrame() => m_anim = Thing.GetBelow<ClipPlayer>();

    protected override void Frame()
    {
        if (m_animationPlaying && !(m_anim.Alive() && m_anim.IsPlaying)) m_animationPlaying = false;
        if (m_canTrigger || m_animationPlaying) return;
        m_currentTime -= Clock.Delta;
        if (m_currentTime > 0) return;
        m_canTrigger = true;
        m_currentTime = m_timeToTrigger;
    }

    protected override void TriggerEntered(Collider other)
    {
        if (!m_canTrigger || other.Thing.Tag != "Player" || m_clipName == "" || !m_anim.Alive()) return;
        m_anim.Play(m_clipName);
        m_canTrigger = false;
        m_animationPlaying = true;
        OnTriggerAction?.Invoke();
    }
}
