namespace SharkTide.Engine;

/// <summary>
/// Mouse, keys and gamepad, as the game sees them in this frame. Positions are canvas units (1920x1080) from the lower
/// left corner. Devices are sampled with every picture; a press is kept until one frame has seen it, however short it was.
/// </summary>
public static partial class Input
{
    /// <summary>How much <see cref="Wheel"/> changes for one notch of the mouse wheel.</summary>
    public const float WheelNotch = 10;

    private const int MostFingers = 5;

    private static bool[] held = new bool[(int)Key.Count];
    private static bool[] down = new bool[(int)Key.Count];
    private static bool[] up = new bool[(int)Key.Count];
    private static List<Touch> touches = new(MostFingers);
    private static string typed = "";
    private static bool isKeyboardTaken, isAllTaken;

    /// <summary>Where the mouse (or the first finger) is.</summary>
    public static Vector2 Pointer { get; private set; }

    /// <summary>Turned away from the player is positive, 10 for each notch.</summary>
    public static float Wheel { get; private set; }

    /// <summary>Fingers on the screen in the order in which they came, with those lifted in this frame.</summary>
    public static IReadOnlyList<Touch> Touches => isAllTaken ? [] : touches;

    /// <summary>Gravity in the axes of the device: a desktop lies flat.</summary>
    public static Vector3 Tilt => new(0, 0, -1);

    /// <summary>Characters typed since the last frame.</summary>
    public static string Typed => isKeyboardTaken ? "" : typed;

    /// <summary>Names of the attached gamepads; never an empty one.</summary>
    public static IReadOnlyList<string> JoystickNames => joystickNames;

    /// <summary>For scripts and tests: plugs a gamepad in, or pulls it out.</summary>
    public static void SetGamepad(bool isAttached) => joystickNames = isAttached ? ["Gamepad"] : [];

    public static bool IsHeld(Key key) => held[(int)key] && !IsTaken(key);
    public static bool IsDown(Key key) => down[(int)key] && !IsTaken(key);
    public static bool IsUp(Key key) => up[(int)key] && !IsTaken(key);

    /// <summary>For the rest of this frame nobody sees the keyboard, but for Escape: a text field has had it.</summary>
    internal static void TakeKeyboard() => isKeyboardTaken = true;

    /// <summary>For the rest of this frame all devices seem idle.</summary>
    internal static void TakeAll()
    {
        isKeyboardTaken = isAllTaken = true;
        Wheel = 0;
    }

    private static bool IsTaken(Key key) => isAllTaken || isKeyboardTaken && key < Key.MouseLeft && key != Key.Escape;

    /// <summary>True while anything is pressed, touched, typed or turned.</summary>
    public static bool IsAnyUsed { get; private set; }

    /// <summary>Takes what the devices did since the last frame; once, at the start of a frame.</summary>
    internal static void Poll()
    {
        IsAnyUsed = isKeyboardTaken = isAllTaken = false;
        framesHere = Window.HasFocus ? Math.Min(framesHere + 1, FramesOfReturn) : 0;
        for (var key = 0; key < held.Length; key++) PollKey(key);
        var moved = rawPointer - Pointer;
        IsAnyUsed |= moved != Vector2.Zero || rawWheel != 0;
        Pointer = rawPointer;
        Wheel = rawWheel * WheelNotch;
        rawWheel = 0;
        typed = rawTyped.Length == 0 ? "" : rawTyped.ToString();
        rawTyped.Clear();
        PollFingers();
        AdvanceAxes();
    }

    /// <summary>
    /// A key that was pressed and let go between two frames is down in the next one and up in the one after it.
    /// </summary>
    private static void PollKey(int key)
    {
        down[key] = up[key] = false;
        LeaveToOthers((Key)key);
        var isHeld = rawHeld[key] && !isForOthers[key];
        if (!held[key])
        {
            if (!isHeld && !rawPressed[key]) return;
            held[key] = down[key] = true;
            rawPressed[key] = false;
        }
        else if (!isHeld || rawPressed[key])
        {
            held[key] = false;
            up[key] = true;
        }
        IsAnyUsed = true;
    }

    private static void PollFingers()
    {
        for (var i = touches.Count - 1; i >= 0; i--) if (touches[i].Phase >= TouchPhase.Ended) touches.RemoveAt(i);
        var mouse = (int)Key.MouseLeft;
        PollFinger(0, down[mouse], held[mouse], Pointer);
        for (var i = 1; i < MostFingers; i++)
        {
            ref var finger = ref fingers[i];
            var isNew = PlaceOf(i) < 0 && (finger.Held || finger.Pressed);
            PollFinger(i, isNew, isNew || finger.Held, finger.Position);
            if (isNew) finger.Pressed = false;
        }
    }

    private static void PollFinger(int finger, bool began, bool isHeld, Vector2 position)
    {
        var at = PlaceOf(finger);
        if (began && at < 0) touches.Add(new Touch(finger, TouchPhase.Began, position, Vector2.Zero));
        if (at < 0) return;
        var moved = position - touches[at].Position;
        var phase = !isHeld ? TouchPhase.Ended : moved != Vector2.Zero ? TouchPhase.Moved : TouchPhase.Stationary;
        touches[at] = new Touch(finger, phase, position, moved);
    }

    private static int PlaceOf(int finger)
    {
        for (var i = 0; i < touches.Count; i++) if (touches[i].Finger == finger) return i;
        return -1;
    }

    internal static void Reset()
    {
        foreach (var keys in new[] { held, down, up, rawHeld, rawPressed, isForOthers }) Array.Clear(keys);
        framesHere = FramesOfReturn;
        Array.Clear(fingers);
        Array.Clear(sticks);
        touches.Clear();
        joystickNames.Clear();
        rawTyped.Clear();
        typed = clipboard = "";
        Pointer = rawPointer = Vector2.Zero;
        Wheel = rawWheel = 0;
        IsScripted = IsAnyUsed = isKeyboardTaken = isAllTaken = false;
        foreach (var axis in axes.Values) axis.Value = axis.Raw = 0;
    }
}
