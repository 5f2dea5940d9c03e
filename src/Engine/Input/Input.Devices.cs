using System.Text;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>
/// What the devices say. The window asks them with every picture; a script or a test sets the same values instead.
/// </summary>
public static partial class Input
{
    private const float DeadZone = 0.15f;

    /// <summary>The library says that they are down for as long as their light is on.</summary>
    private const Key CapsLock = (Key)280, NumLock = (Key)282;

    private struct Finger { public bool Held, Pressed; public Vector2 Position; }

    private static bool[] rawHeld = new bool[(int)Key.Count];
    private static bool[] rawPressed = new bool[(int)Key.Count];
    private static Finger[] fingers = new Finger[MostFingers];
    private static float[] sticks = new float[(int)Stick.Count];
    private static Vector2 rawPointer;
    private static float rawWheel;
    private static StringBuilder rawTyped = new();
    private static List<string> joystickNames = [];
    private static int samples;
    private static string clipboard = "";

    /// <summary>While this is true the real devices are not read.</summary>
    public static bool IsScripted { get; set; }

    public static void Set(Key key, bool isHeld)
    {
        if (isHeld && !rawHeld[(int)key]) Press(key);
        rawHeld[(int)key] = isHeld;
    }

    /// <summary>Presses or lets go the first key that stands for a logical button, such as "Action".</summary>
    public static void Set(string button, bool isHeld)
    {
        if (!buttons.TryGetValue(button, out var keys)) throw new ArgumentException($"There is no button '{button}'");
        Set(keys[0], isHeld);
    }

    public static void Set(Stick stick, float value) => sticks[(int)stick] = Math.Clamp(value, -1, 1);

    /// <summary>Where the mouse is by now. <see cref="Pointer"/> tells where it was when the frame began.</summary>
    internal static Vector2 LatestPointer => rawPointer;

    /// <summary>Moves the mouse, in canvas units from the lower left corner.</summary>
    public static void SetPointer(Vector2 position) => rawPointer = position;

    /// <summary>Puts a further finger (1 to 4) on the screen, moves it or lifts it.</summary>
    public static void SetFinger(int finger, bool isHeld, Vector2 position)
    {
        if (finger == 0) { SetPointer(position); Set(Key.MouseLeft, isHeld); return; }
        ref var it = ref fingers[finger];
        it.Pressed |= isHeld && !it.Held;
        (it.Held, it.Position) = (isHeld, position);
    }

    public static void TurnWheel(float notches) => rawWheel += notches;

    public static void Type(string text) => rawTyped.Append(text);

    /// <summary>The text that was copied and can be pasted. Scripts and tests have one of their own.</summary>
    public static string Clipboard
    {
        get => Window.IsOpen && !IsScripted ? Raylib.GetClipboardText_() ?? "" : clipboard;
        set
        {
            clipboard = value;
            if (Window.IsOpen && !IsScripted) Raylib.SetClipboardText(value);
        }
    }

    /// <summary>Reads the real devices; called after each picture, when the window has gathered its events.</summary>
    internal static void Sample()
    {
        if (IsScripted) return;
        SampleKeys();
        SampleMouse();
        SampleGamepad();
    }

    private static void SampleKeys()
    {
        // The list has all presses in their order, also those that were over before the picture was.
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            if (key < rawPressed.Length && !rawHeld[key] && !InputMethod.Hears((Key)key)) Press((Key)key);
            isShortcutPressed |= key == (int)Key.F11 || key == (int)Key.Enter && IsWith(Key.LeftAlt, Key.RightAlt);
        }
        for (var key = Key.Space; key <= Key.RightSuper; key++)
        {
            if (key is CapsLock or NumLock || !rawHeld[(int)key] && InputMethod.Hears(key)) continue;
            rawHeld[(int)key] = Raylib.IsKeyDown((KeyboardKey)key);
        }
        for (var sign = Raylib.GetCharPressed(); sign != 0; sign = Raylib.GetCharPressed())
        {
            if (!InputMethod.IsConnected && Rune.TryCreate(sign, out var rune)) rawTyped.Append(rune.ToString());
        }
        InputMethod.Read(rawTyped, static key => Set(key, true));
    }

    private static bool isShortcutPressed;

    /// <summary>F11 or Alt and Enter, which are for the window. Tells of each press once, however short it was.</summary>
    internal static bool TakeShortcut()
    {
        var isPressed = isShortcutPressed;
        isShortcutPressed = false;
        return isPressed;
    }

    private static void SampleMouse()
    {
        var wasIdle = IsMouseIdle;
        Set(Key.MouseLeft, Raylib.IsMouseButtonDown(MouseButton.Left));
        Set(Key.MouseRight, Raylib.IsMouseButtonDown(MouseButton.Right));
        Set(Key.MouseMiddle, Raylib.IsMouseButtonDown(MouseButton.Middle));
        if (wasIdle && IsMouseIdle && HasClicked()) rawPressed[(int)Key.MouseLeft] = true;
        WaitForClick();
        rawWheel += Raylib.GetMouseWheelMove();
        var size = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        rawPointer = ToCanvas(Raylib.GetMousePosition(), size);
    }

    private static bool IsMouseIdle => !rawHeld[(int)Key.MouseLeft] && !rawHeld[(int)Key.MouseRight] && !rawHeld[(int)Key.MouseMiddle];

    // The window only tells which buttons are down now. A tap on a touch pad or a screen is over before it is asked, but its recogniser of
    // gestures hears of every press: a gesture that nobody makes is gone after one. It does not say which button it was.

    private const Gesture Waiting = Gesture.PinchIn;
    private const uint EventOfGesture = 17;

    private static bool isWaiting;

    private static bool HasClicked() => isWaiting && Raylib.GetGestureDetected() != Waiting;

    private static unsafe void WaitForClick()
    {
        var gesture = new AutomationEvent { Type = EventOfGesture };
        gesture.Params[0] = (int)Waiting;
        Raylib.PlayAutomationEvent(gesture);
        isWaiting = Raylib.GetGestureDetected() == Waiting;
    }

    /// <summary>The canvas keeps its shape in any window: bars fill the rest, and the pointer may be on them.</summary>
    public static Vector2 ToCanvas(Vector2 pixel, Vector2 window)
    {
        var scale = MathF.Min(window.X / 1920, window.Y / 1080);
        if (scale <= 0) return Vector2.Zero;
        var fromCentre = (pixel - window / 2) / scale;
        return new Vector2(960 + fromCentre.X, 540 - fromCentre.Y);
    }

    private static void SampleGamepad()
    {
        if (samples++ % 60 == 0) FindGamepads();
        if (gamepad < 0) return;
        for (var i = 0; i < padButtons.Length; i++) Set(Key.GamepadSouth + i, Raylib.IsGamepadButtonDown(gamepad, padButtons[i]));
        Set(Stick.LeftX, PastDeadZone(Raylib.GetGamepadAxisMovement(gamepad, GamepadAxis.LeftX)));
        Set(Stick.LeftY, -PastDeadZone(Raylib.GetGamepadAxisMovement(gamepad, GamepadAxis.LeftY)));
        Set(Stick.RightX, PastDeadZone(Raylib.GetGamepadAxisMovement(gamepad, GamepadAxis.RightX)));
        Set(Stick.RightY, -PastDeadZone(Raylib.GetGamepadAxisMovement(gamepad, GamepadAxis.RightY)));
        // Triggers rest at -1.
        Set(Stick.TriggerL, PastDeadZone((Raylib.GetGamepadAxisMovement(gamepad, GamepadAxis.LeftTrigger) + 1) / 2));
        Set(Stick.TriggerR, PastDeadZone((Raylib.GetGamepadAxisMovement(gamepad, GamepadAxis.RightTrigger) + 1) / 2));
    }

    private static int gamepad = -1;

    // In the order of Key.GamepadSouth and those after it.
    private static readonly GamepadButton[] padButtons =
    [
        GamepadButton.RightFaceDown, GamepadButton.RightFaceRight, GamepadButton.RightFaceLeft, GamepadButton.RightFaceUp,
        GamepadButton.LeftTrigger1, GamepadButton.RightTrigger1, GamepadButton.LeftTrigger2, GamepadButton.RightTrigger2,
        GamepadButton.MiddleLeft, GamepadButton.MiddleRight,
        GamepadButton.LeftFaceUp, GamepadButton.LeftFaceRight, GamepadButton.LeftFaceDown, GamepadButton.LeftFaceLeft,
        GamepadButton.LeftThumb, GamepadButton.RightThumb,
    ];

    private static void FindGamepads()
    {
        var had = gamepad >= 0;
        gamepad = -1;
        joystickNames.Clear();
        for (var i = 0; i < 4; i++)
        {
            if (!Raylib.IsGamepadAvailable(i)) continue;
            if (gamepad < 0) gamepad = i;
            var name = Raylib.GetGamepadName_(i);
            joystickNames.Add(string.IsNullOrWhiteSpace(name) ? "Gamepad" : name);
        }
        if (!had || gamepad >= 0) return;
        Array.Clear(sticks);
        for (var key = Key.GamepadSouth; key <= Key.GamepadRightStick; key++) Set(key, false);
    }

    private static float PastDeadZone(float value) =>
        MathF.Abs(value) < DeadZone ? 0 : (value - MathF.Sign(value) * DeadZone) / (1 - DeadZone);
}
