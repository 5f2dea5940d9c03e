/// <summary>Hops on the spot while the shark lies on the beach.</summary>
public sealed class HoveringBounce : Component
{
    /// <summary>Steps add up to the full speed only nearly.</summary>
    private const float Rounding = 0.001f;

    /// <summary>Change of the speed in every frame.</summary>
    [Stored] public float m_bouncingIncrement = -0.08f;
    [Stored] public float m_initialSpeed = 2;
    private float m_currentSpeed;
    private float m_originalPosY;
    private ZELK.Player? m_player;
    private bool m_isHovering;

    protected override void FirstFrame()
    {
        m_player = GameLogic.player;
        m_currentSpeed = m_initialSpeed;
        m_originalPosY = Thing.LocalPosition.Y;
    }

    protected override void Frame()
    {
        if (App.paused || !m_player.Alive()) return;
        if (m_player.isBeached) Hover();
        else if (m_isHovering) SetHeight(m_originalPosY);
        m_isHovering = m_player.isBeached;
    }

    private void Hover()
    {
        SetHeight(Thing.LocalPosition.Y + m_currentSpeed * Clock.Delta);
        m_currentSpeed += m_bouncingIncrement;
        if (m_currentSpeed >= -m_initialSpeed - Rounding) return;
        SetHeight(m_originalPosY);
        m_currentSpeed = m_initialSpeed;
    }

    private void SetHeight(float height) => Thing.LocalPosition = Thing.LocalPosition.WithY(height);
}
