/// <summary>What the player steers with.</summary>
public enum ControlMethod { tilt, touch, joystick, mouse, keyboard, webgl }

public enum TouchState { none, pressed, held, released }

public enum TouchControlsType { leash, dpad }

/// <summary>Turns whatever the player holds into one direction to swim and one button. One lives for the whole process.</summary>
[FrameOrder(-90)]
public sealed partial class GameInput : Component
{
    private const int m_maxTouches = 2;

    private static ControlMethod m_currentControlMethod = ControlMethod.touch;
    private static Vector2[] m_touchPosition = new Vector2[m_maxTouches];
    private static int m_touchID;

    [Stored] public float m_defaultTiltSensitivity = 0.5f, m_tiltSensitivityScaleMin = 8, m_tiltSensitivityScaleMax = 16;

    /// <summary>Held more upright than this, a device cannot be calibrated.</summary>
    [Stored] public float m_dodgyCalibratePosition = 0.475f;
    [Stored] public float m_tiltFilter = 0.1f;

    private float m_tiltX, m_tiltY, m_tiltSensitivity = 0.5f, m_mouseSpeedDampen;

    [Registers]
    private static void NameButtons()
    {
        Input.AddButton("Power", Key.E, Key.GamepadR1);
        Input.AddButton("Map", Key.M, Key.GamepadNorth);
        Input.AddButton("Missions", Key.Q, Key.GamepadWest);
        Input.AddButton("ZoomIn", Key.PageUp, Key.Equal, Key.PadPlus);
        Input.AddButton("ZoomOut", Key.PageDown, Key.Minus, Key.PadMinus);
    }

    public static ControlMethod CurrentControlMethod { get => m_currentControlMethod; set => m_currentControlMethod = value; }

    /// <summary>
    /// At each launch of a run: the pad when there is one, else mouse and keys together. The menu, and a pad that is gone, would
    /// leave another method behind.
    /// </summary>
    public static void ChooseControlMethod() => CurrentControlMethod =
        ZELKControllerMapper.Instance is { } pads && pads.HasJoypadConnected() ? ControlMethod.joystick : ControlMethod.webgl;

    /// <summary>Canvas units from the lower left corner, for two fingers.</summary>
    public static Vector2[] touchPosition => m_touchPosition;

    /// <summary>The finger that was last reported.</summary>
    public static int touchID => m_touchID;

    public TouchControlsType touchControlsType { get; set; }

    /// <summary>Where to swim, at most 1 long.</summary>
    public float tiltX => m_tiltX;
    public float tiltY => m_tiltY;

    public float tiltSensitivity { get => m_tiltSensitivity; set { if (value is >= 0 and <= 1) m_tiltSensitivity = value; } }

    /// <summary>0 with the pointer in the middle, 1 further out.</summary>
    public float mouseSpeedDampen => m_mouseSpeedDampen;

    protected override void Wake()
    {
        SetDefaults();
        CalibrateTilt();
    }

    public void SetDefaults()
    {
        m_tiltX = m_tiltY = 0;
        isTiltAvailable = true;
        isUsingGyroscope = false;
        tiltSensitivity = m_defaultTiltSensitivity;
        m_tiltRaw = m_tiltCalibrated = m_tiltInverseCalibrated = m_tiltCorrected = Matrix4x4.Identity;
    }

    protected override void Frame()
    {
        ReadTilt();
        if (CurrentControlMethod == ControlMethod.joystick && IsSeaPressed()) CurrentControlMethod = ControlMethod.webgl;
        if (CurrentControlMethod is ControlMethod.joystick or ControlMethod.keyboard or ControlMethod.webgl) ReadStick();
        else if (CurrentControlMethod == ControlMethod.mouse) ReadMouse();
    }

    private void ReadStick()
    {
        if (ZELKControllerMapper.Instance is not { } pad) { m_tiltX = m_tiltY = 0; return; }
        var way = new Vector2(Answer(pad, "AXIS_LEFT_STICK_HORZ"), Answer(pad, "AXIS_LEFT_STICK_VERT"));
        if (PlatformUtils.Instance.IsConsole) way += new Vector2(pad.GetAxis("AXIS_DPAD_HORZ"), pad.GetAxisInverted("AXIS_DPAD_VERT"));
        SetWay(way);
        var isHeld = pad.GetAxisRaw("AXIS_LEFT_STICK_HORZ") != 0 || pad.GetAxisRaw("AXIS_LEFT_STICK_VERT") != 0;
        if (CurrentControlMethod == ControlMethod.webgl && isHeld && pad.HasJoypadConnected()) TakeOverFromMouse();
    }

    /// <summary>With a pad plugged in, whoever was used last steers: the mouse since it was pressed in the sea, or the stick again.</summary>
    private void TakeOverFromMouse()
    {
        CurrentControlMethod = ControlMethod.joystick;
        foreach (var touch in Thing.GetAll<TouchControls>()) touch.ReleaseTouch(true);
    }

    private static bool IsSeaPressed()
    {
        foreach (var touch in Input.Touches) if (touch.Phase == TouchPhase.Began && !IsOverButton(touch.Position)) return true;
        return false;
    }

    /// <summary>A key counts fully at once, and only its release is softened. A stick is as it is.</summary>
    private static float Answer(ZELKControllerMapper pad, string axis) => pad.GetAxisRaw(axis) is var now and not 0 ? now : pad.GetAxis(axis);

    private void ReadMouse()
    {
        var half = new Vector2((int)(Interface.Size.X / 2), (int)(Interface.Size.Y / 2));
        var way = Input.Pointer - half;
        m_mouseSpeedDampen = Maths.Clamp01(way.Length() / (Interface.Size.Y * 0.09f));
        SetWay(way / half * 90);
    }

    private void SetWay(Vector2 way)
    {
        if (way.Length() > 1) way = way.Unit();
        (m_tiltX, m_tiltY) = (way.X, way.Y);
    }

    // ---- touches

    /// <summary>The state of the finger at that place of the list. One that lands on a button never steers.</summary>
    public static TouchState CheckTouchState(int id)
    {
        var touches = Input.Touches;
        if (id < 0 || id >= touches.Count || id >= m_maxTouches) return TouchState.none;
        var touch = touches[id];
        if (touch.Phase == TouchPhase.Cancelled || touch.Phase == TouchPhase.Began && IsOverButton(touch.Position)) return TouchState.none;
        m_touchPosition[id] = touch.Position;
        m_touchID = id;
        return touch.Phase switch
        {
            TouchPhase.Began => TouchState.pressed,
            TouchPhase.Ended => TouchState.released,
            _ => TouchState.held,
        };
    }

    /// <summary>The tap that boosts or shoots. A button counts while it is held.</summary>
    public bool GetTapPosition()
    {
        if (UsesButtons) { m_touchID = 0; return IsButtonHeld(); }
        var first = FirstFinger();
        var isTapped = false;
        foreach (var touch in Input.Touches)
        {
            var counts = touch.Phase == TouchPhase.Began || touch.Phase == TouchPhase.Stationary && CurrentControlMethod == ControlMethod.tilt;
            if (!counts || IsOverButton(touch.Position)) continue;
            m_touchPosition[0] = touch.Position;
            m_touchID = touch.Finger - first;
            isTapped = true;
        }
        return isTapped;
    }

    /// <summary>The finger that began a boost is still down.</summary>
    public bool GetTouchPositionForID(int id)
    {
        if (id is < 0 or >= m_maxTouches) return false;
        if (UsesButtons) return IsButtonHeld();
        var first = FirstFinger();
        var isDown = false;
        foreach (var touch in Input.Touches)
        {
            if (touch.Finger - first != id || touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled) continue;
            m_touchPosition[id] = touch.Position;
            isDown = true;
        }
        return isDown;
    }

    private static bool UsesButtons => CurrentControlMethod is not (ControlMethod.touch or ControlMethod.tilt);

    private static bool IsButtonHeld()
    {
        Array.Clear(m_touchPosition);
        return ZELKControllerMapper.Instance is { } pad && pad.GetButton("BUTTON_A");
    }

    private static int FirstFinger()
    {
        var first = int.MaxValue;
        foreach (var touch in Input.Touches) first = Math.Min(first, touch.Finger);
        return first;
    }

    internal static bool IsOverButton(Vector2 place) => Interface.At(place).Alive();
}
