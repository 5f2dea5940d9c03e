/// <summary>A ticket that pops up before the camera, slides to the lower left corner and tears.</summary>
public sealed class TicketAnimation : Component
{
    private const string Tear = "ticketAnimation";
    private const float Corner = 128;

    public enum EState { scaleUp, goBottomLeft, tear }

    private readonly Vector3 m_scaleFrom = Vector3.Zero, m_scaleTo = Vector3.One;
    private readonly float m_scaleDuration = 0.3f, m_goDuration = 0.5f;
    private EState m_state;
    /// <summary>
    /// Seconds spent in the present state; ScaleUp sets it back to 0, so the slide starts at
    /// m_origin whatever the growing overshot.
    /// </summary>
    private float m_currentTimer;
    private Vector3 m_origin, m_dest;
    private Camera? m_camera;
    private StateAnimator? m_animator;

    protected override void FirstFrame()
    {
        m_animator = Get<StateAnimator>();
        // Holds the clip still until GoToCorner sets the speed to 1 and enters the tear.
        if (m_animator.Alive()) m_animator.Speed = 0;
        Thing.LocalScale = m_scaleFrom;
        m_camera = GameLogic.gameCamera?.NorvCamera ?? World.FindByTag("MainCamera")?.Get<Camera>();
        if (!m_camera.Alive()) return;
        Thing.Parent = m_camera.Thing;
        // Read after the parent is set, so it lies in the camera's space like m_dest, and the
        // slide follows a camera that moves.
        m_origin = Thing.LocalPosition;
    }

    protected override void Frame()
    {
        if (App.paused || !m_camera.Alive()) return;
        m_currentTimer += Clock.Delta;
        if (m_state == EState.scaleUp) ScaleUp();
        else if (m_state == EState.goBottomLeft) GoToCorner();
    }

    private void ScaleUp()
    {
        Thing.LocalScale = Maths.Lerp(m_scaleFrom, m_scaleTo, m_currentTimer / m_scaleDuration);
        if (m_currentTimer < m_scaleDuration) return;
        m_currentTimer = 0;
        m_state = EState.goBottomLeft;
        // The corner is taken at the ticket's own depth, so the ticket keeps its distance from the
        // camera and doesn't seem to grow or shrink on the way.
        var depth = m_camera!.WorldToScreen(Thing.Position).Z;
        m_dest = m_camera.Thing.PointToLocal(m_camera.ScreenToWorld(new Vector3(Corner, Corner, depth)));
    }

    private void GoToCorner()
    {
        Thing.LocalPosition = Maths.Lerp(m_origin, m_dest, m_currentTimer / m_goDuration);
        if (m_currentTimer < m_goDuration) return;
        // Frame has no step for this state, so the ticket rests in the corner while the clip
        // plays.
        m_state = EState.tear;
        // Without an animator no clip would end and call FinishAnimation, so the ticket is removed
        // here.
        if (!m_animator.Alive()) { FinishAnimation(); return; }
        m_animator.Speed = 1;
        m_animator.Enter(Tear);
    }

    /// <summary>Called when the clip ends.</summary>
    public void FinishAnimation() => Thing.Remove();
}
