/*
 * Hangs its object on the game camera and plays one tween: a second to grow and move into view, a
 * second of rest, half a second to shrink to nothing and move away. Wake turns the two places from
 * shares of the picture into positions local to the camera, and FirstFrame uses these as the
 * targets.
 */
using TransitionFramework;

/// <summary>Comes up in front of the camera, stays for a moment and leaves.</summary>
public sealed class ObjectPresenter : Component
{
    /// <summary>Shares of the picture across and up, and the distance from the camera.</summary>
    [Stored] private Vector3 m_showViewportPosition = new(0.5f, 0.5f, 10);
    /// <summary>
    /// A share of -0.5 lies half a picture height below the lower edge.
    /// </summary>
    [Stored] private Vector3 m_hideViewportPosition = new(0.5f, -0.5f, 10);
    [Stored] public Vector3 m_showLocalScale = Vector3.One;
    private Vector3 m_showLocalPosition;
    private Vector3 m_hideLocalPosition;
    private Camera? m_cachedCamera;

    public Vector3 ShowViewportPosition
    {
        get => m_showViewportPosition;
        // Converted at once with the cached camera. A place set after FirstFrame does not reach
        // the tween, which took its targets as values.
        set { m_showViewportPosition = value; m_showLocalPosition = BesideCamera(value); }
    }

    public Vector3 HideViewportPosition
    {
        get => m_hideViewportPosition;
        set { m_hideViewportPosition = value; m_hideLocalPosition = BesideCamera(value); }
    }

    protected override void Wake()
    {
        var camera = GameLogic.gameCamera;
        m_cachedCamera = camera.Alive() ? camera.NorvCamera : null;
        // Not idle: the setters work out the local positions, and need the camera cached just
        // before.
        ShowViewportPosition = m_showViewportPosition;
        HideViewportPosition = m_hideViewportPosition;
    }

    protected override void FirstFrame()
    {
        if (!m_cachedCamera.Alive()) return;
        // The targets are local to the camera, so it must be the parent before the tween begins.
        Thing.Parent = m_cachedCamera.Thing;
        var clock = TweenFactory.GetClockByName("FixedUpdate");
        new SerialTransition(
            Go(clock, m_showLocalScale, m_showLocalPosition, 1, "EaseOut"),
            TweenFactory.Wait(clock, 1),
            Go(clock, Vector3.Zero, m_hideLocalPosition, 0.5f, "EaseIn")).Begin();
    }

    private ParallelTransition Go(TweenClock clock, Vector3 scale, Vector3 place, float seconds, string easer)
    {
        var ease = TweenFactory.GetEaserByName(easer);
        return new ParallelTransition(
            TweenFactory.ScaleTo(Thing, scale, clock, seconds, ease, isLocal: true),
            TweenFactory.MoveTo(Thing, place, clock, seconds, ease, isLocal: true));
    }

    private Vector3 BesideCamera(Vector3 share) =>
        m_cachedCamera.Alive() ? m_cachedCamera.Thing.PointToLocal(m_cachedCamera.ViewToWorld(share)) : Vector3.Zero;
}
