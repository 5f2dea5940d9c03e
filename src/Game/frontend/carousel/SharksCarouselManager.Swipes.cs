/// <summary>A quick swipe over the sea brings the next shark.</summary>
public partial class SharksCarouselManager
{
    private const float LongestSwipe = 0.4f, ShortestWay = 50;

    private Vector3 m_touchStart, m_touchLast;
    private float m_touchTime;
    private bool m_startFlag;

    /// <summary>Where the swipes come from; none on consoles.</summary>
    public static TouchControls? m_touchControls { get; private set; }

    private static void TakeTouchControls()
    {
        if (PlatformUtils.Instance.IsConsole || !Deza._Instance._GameInput.Alive()) return;
        m_touchControls = Deza._Instance._GameInput.Get<TouchControls>();
        if (!m_touchControls.Alive()) return;
        m_touchControls.On = true;
        GameInput.CurrentControlMethod = ControlMethod.touch;
    }

    protected override void Frame()
    {
        if (SharkDragEnabled && Deza._FlowManager.State != FlowManager.EState.InGame && !PopupManager.Instance.IsPopupShowing()) MonitorSwipe();
    }

    public void MonitorSwipe() => MonitorSwipeZELK(static () =>
        MenuManager.Instance.CurrentMenuType is not (MenuManager.EMenuType.Menu_PVP or MenuManager.EMenuType.MenuSelectExplorer));

    /// <summary>The test tells whether a menu other than the main one has no use for swipes.</summary>
    public void MonitorSwipeZELK(QZM.BoolVoid isOtherMenu)
    {
        if (MenuManager.Instance.CurrentMenuType != MenuManager.EMenuType.Main && isOtherMenu()) return;
        if (ZELKAnalytics.m_GameLoopCount == 0 || !m_touchControls.Alive()) return;
        m_touchControls.UpdateTouchControls();
        switch (m_touchControls.CurrentTouchState)
        {
            case TouchState.pressed:
                ResetTouch();
                m_startFlag = true;
                break;
            case TouchState.held:
                m_touchLast = m_touchControls.CurrentTouchPos;
                if (m_startFlag) m_touchStart = m_touchLast;
                m_startFlag = false;
                m_touchTime += Clock.Delta;
                break;
            case TouchState.released:
                var way = m_touchLast.X - m_touchStart.X;
                // A finger is followed while the row still glides, or the next swipe would begin where this one did.
                if (!m_isScrolling && m_touchTime < LongestSwipe && MathF.Abs(way) > ShortestWay) StartSharkScroll(way > 0);
                break;
        }
    }

    public void ResetTouch()
    {
        m_touchStart = m_touchLast = Vector3.Zero;
        m_touchTime = 0;
        m_startFlag = false;
    }
}
