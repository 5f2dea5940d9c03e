/*
 * Turns touches, keys, wheel and gamepad into the position and view size of the map's camera.
 * FirstFrame opens at the widest zoom, picks the limits for the screen's shape and fills the table
 * of gesture changes. Those callbacks store where a drag or pinch began, and DoGesture then pans
 * or zooms against these stored starts. Frame, Pan and ZoomInOut each end in CheckBounds, because
 * the room to move depends on the zoom. Markers and pins on the map reach the camera through
 * m_instance.
 */
using static GestureController.GestureState;

/// <summary>Moves and zooms the map by fingers, mouse, keys or gamepad, and keeps the view over the sea.</summary>
[FrameOrder(-10)]
public sealed class MapCameraController : GestureController
{
    public enum Aspect { e16_9, e16_10, e3_2, e4_3, e5_4 }

    /// <summary>Sizes are half the height of the view.</summary>
    public const float m_minOrthoSize = 30, m_maxOrthoSize = 175, m_defaultOrthoSize = 60, m_zoomIncrementSize = 15;

    /// <summary>Two fingers that are no further apart have no distance to compare with.</summary>
    private const float LeastPinch = 1;

    /// <summary>
    /// The closer the zoom, the more room: the camera's height may vary by 122 units at the widest
    /// and by 459 at the closest.
    /// </summary>
    private const float TopAtWidest = -33, BottomAtWidest = -155, TopAtClosest = 90, BottomAtClosest = -369;

    /// <summary>For each shape of screen: how far west and east the camera may go at the widest and at the closest zoom.</summary>
    private static readonly (float Ratio, Vector2 Widest, Vector2 Closest)[] m_camExtents =
    [
        (1.7777778f, new(-618, 1047), new(-875.9f, 1306)), (1.6f, new(-644, 1079), new(-881, 1311)),
        (1.5f, new(-664, 1095), new(-884, 1314)), (1.3333334f, new(-692, 1127), new(-888, 1318)),
        (1.25f, new(-711, 1133), new(-891, 1321)),
    ];

    private static MapCameraController? instance;

    /// <summary>Units a frame while a key or the stick moves it.</summary>
    [Stored] public float m_controllerCameraSpeed = 5;

    /// <summary>
    /// One place for each finger, so that Pan can reckon from the start of the drag instead of
    /// adding up small steps.
    /// </summary>
    private readonly Vector3[] m_cameraPosAtFirstTouch = new Vector3[m_maxTouches];
    private Camera m_cachedCamera = null!;
    private MapGridRetiler? m_mapGridRetiler;
    private float m_zoomStartDistance, m_zoomStartOrthoSize = m_defaultOrthoSize;
    private Aspect m_aspect = Aspect.e3_2;

    /// <summary>That of the open map.</summary>
    [NeverGone] public static MapCameraController? m_instance => instance.OrNone();

    /// <summary>
    /// The camera keeps the full height, so this halves it and Zoom doubles it: a size of 60 is a
    /// height of 120.
    /// </summary>
    public float Size => m_cachedCamera.Height / 2;

    protected override void Wake() => (instance, m_cachedCamera) = (this, Get<Camera>()!);

    protected override void FirstFrame()
    {
        Reset();
        m_cachedCamera.Height = 2 * (m_zoomStartOrthoSize = m_maxOrthoSize);
        m_mapGridRetiler = Get<MapGridRetiler>();
        // Height and aspect both have to be set before CheckBounds, which derives the limits from
        // them.
        m_aspect = NearestAspect(m_cachedCamera.Aspect);
        SetupCallbacks();
        CheckBounds();
        Thing.MarkTeleported();
    }

    /// <summary>
    /// The index becomes the Aspect, so the table and the enum must keep the same order. A ratio of
    /// 1.7 is 0.08 from 16:9 and 0.1 from 16:10, and gives e16_9; a tie keeps the earlier entry.
    /// </summary>
    public static Aspect NearestAspect(float ratio)
    {
        var best = 0;
        for (var i = 1; i < m_camExtents.Length; i++)
        {
            if (MathF.Abs(m_camExtents[i].Ratio - ratio) < MathF.Abs(m_camExtents[best].Ratio - ratio)) best = i;
        }
        return (Aspect)best;
    }

    public float OrthographicInterp(float valAtMinOrtho, float valAtMaxOrtho) => float.Lerp(valAtMinOrtho, valAtMaxOrtho, ZoomShare);
    public Vector3 OrthographicInterp(Vector3 valAtMinOrtho, Vector3 valAtMaxOrtho) => Vector3.Lerp(valAtMinOrtho, valAtMaxOrtho, ZoomShare);

    /// <summary>
    /// 0 at size 30, 0.5 at 102.5 and 1 at 175. Zoom clamps the size, which keeps the share within
    /// that range.
    /// </summary>
    private float ZoomShare => (Size - m_minOrthoSize) / (m_maxOrthoSize - m_minOrthoSize);

    /// <summary>
    /// At 16:9 and size 102.5, halfway between the limits, X may run from -746.95 to 1176.5 and Y
    /// from -262 to 28.5.
    /// </summary>
    public void CheckBounds()
    {
        var (_, widest, closest) = m_camExtents[(int)m_aspect];
        var (sides, at) = (Vector2.Lerp(closest, widest, ZoomShare), Thing.Position);
        var (bottom, top) = (OrthographicInterp(BottomAtClosest, BottomAtWidest), OrthographicInterp(TopAtClosest, TopAtWidest));
        Thing.Position = new Vector3(Math.Clamp(at.X, sides.X, sides.Y), Math.Clamp(at.Y, bottom, top), at.Z);
    }

    /// <summary>
    /// Takes any size and clamps it; the grid gets the clamped one. Callers check the bounds
    /// afterwards.
    /// </summary>
    private void Zoom(float size)
    {
        m_cachedCamera.Height = 2 * Math.Clamp(size, m_minOrthoSize, m_maxOrthoSize);
        if (m_mapGridRetiler.Alive() && m_mapGridRetiler.On) m_mapGridRetiler.RetileAtZoom(Size);
    }

    /// <summary>What the pointer shows stays under it.</summary>
    private void ZoomAt(Vector2 pointer, float size)
    {
        // Must be read before the zoom, as the same pixel shows another point afterwards; the
        // camera then moves by the difference.
        var place = OnMap(pointer);
        Zoom(size);
        Thing.Position += (place - OnMap(pointer)).XY0();
    }

    // ---- keys, wheel and gamepad

    protected override void Frame()
    {
        base.Frame();
        if (ZELKControllerMapper.Instance is not { } pad) return;
        // Way answers 1 for its first direction, here left, while X grows to the right. A stick at
        // 0.4 goes in as -0.4, comes out as -1 and moves the camera by +1.
        var across = -Way("Button5", "Button6", "DPadLeft", "DPadRight", -pad.GetAxisRaw("AXIS_LEFT_STICK_HORZ"));
        var up = Way("Button7", "Button8", "DPadUp", "DPadDown", pad.GetAxisRaw("AXIS_LEFT_STICK_VERT"));
        Thing.Position += new Vector3(across, up, 0) * m_controllerCameraSpeed;
        if (pad.GetButtonDown("BUTTON_L1") || Input.IsDown("ZoomIn")) Zoom(Size - m_zoomIncrementSize);
        if (pad.GetButtonDown("BUTTON_R1") || Input.IsDown("ZoomOut")) Zoom(Size + m_zoomIncrementSize);
        if (Input.Wheel != 0) ZoomAt(Input.Pointer, Size - Input.Wheel);
        CheckBounds();
    }

    /// <summary>
    /// Gives a direction without strength, so a slight tilt moves as fast as a full one. Forth wins
    /// when both are held.
    /// </summary>
    private static int Way(string forth, string back, string crossForth, string crossBack, float axis) =>
        Input.IsHeld(forth) || Input.IsHeld(crossForth) || axis > 0 ? 1 : Input.IsHeld(back) || Input.IsHeld(crossBack) || axis < 0 ? -1 : 0;

    // ---- fingers

    protected override bool ShouldDetectTouches() => true;

    protected override void DoGesture(GestureState state)
    {
        if (state == finger1and2down) ZoomInOut();
        else if (state != none) Pan(state == finger1down ? 0 : 1);
    }

    public void Reset() => Array.Clear(m_cameraPosAtFirstTouch);

    public void SetupCallbacks()
    {
        for (var from = (int)none; from < (int)finger1and2down; from++)
        {
            m_gestureChangeEvent[from, (int)finger1down] = () => Anchor(0);
            m_gestureChangeEvent[from, (int)finger2down] = () => Anchor(1);
            m_gestureChangeEvent[from, (int)finger1and2down] = SetupZoom;
        }
        // After a pinch the touch's start must be renewed too, or the map would jump by the way
        // the finger went while pinching.
        m_gestureChangeEvent[(int)finger1and2down, (int)finger1down] = () => DragOn(0);
        m_gestureChangeEvent[(int)finger1and2down, (int)finger2down] = () => DragOn(1);
    }

    private void Anchor(int finger) => m_cameraPosAtFirstTouch[finger] = Thing.Position;

    /// <summary>The finger that stays after a pinch begins a new drag where it is.</summary>
    private void DragOn(int finger)
    {
        Anchor(finger);
        m_initialTouchPos[finger] = GameInput.touchPosition[finger];
    }

    public void Pan(int fingerId)
    {
        // Both points are converted with the same camera, so its own position cancels out. A drag
        // of 20 units to the right puts the camera 20 left of its anchor.
        var drag = OnMap(m_currentTouchPos[fingerId]) - OnMap(m_initialTouchPos[fingerId]);
        Thing.Position = m_cameraPosAtFirstTouch[fingerId] - drag.XY0();
        CheckBounds();
    }

    /// <summary>
    /// The depth reaches the plane at Z 0: a camera at Z -10 asks for 10.
    /// </summary>
    private Vector3 OnMap(Vector2 screen) => m_cachedCamera.ScreenToWorld(new Vector3(screen, -Thing.Position.Z));

    private float FingerDistance => Vector2.Distance(m_currentTouchPos[0], m_currentTouchPos[1]);

    public void SetupZoom() => (m_zoomStartDistance, m_zoomStartOrthoSize) = (FingerDistance, Size);

    public void ZoomInOut()
    {
        // A pinch that began with the fingers together takes its start anew until they are apart.
        if (m_zoomStartDistance <= LeastPinch)
        {
            SetupZoom();
            return;
        }
        // From 100 apart at size 60, spreading to 200 gives 30 and closing to 50 gives 120. The
        // floor prevents a division by zero.
        Zoom(m_zoomStartOrthoSize * m_zoomStartDistance / MathF.Max(FingerDistance, LeastPinch));
        CheckBounds();
    }
}
