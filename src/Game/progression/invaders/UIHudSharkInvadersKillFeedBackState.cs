/// <summary>Shows the banner while its animator is in the state that plays it, and tells the banner so.</summary>
public sealed class UIHudSharkInvadersKillFeedBackState : Component
{
    public const string Playing = "Win";

    [Stored] public UIHudSharkInvaders m_banner = null!;
    [Stored] public Thing m_face = null!;

    protected override void Frame()
    {
        m_face.On = m_banner.m_animator.State == Playing;
        m_banner.SetFeedBackPlaying(m_face.On);
    }
}
