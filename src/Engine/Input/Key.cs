namespace SharkTide.Engine;

/// <summary>
/// Everything that can be pressed: keys of the keyboard, buttons of the mouse and of a gamepad.
/// Keyboard keys have the numbers that the window reports.
/// </summary>
public enum Key
{
    None = 0,
    Space = 32, Apostrophe = 39, Comma = 44, Minus = 45, Period = 46, Slash = 47,
    Digit0 = 48, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Semicolon = 59, Equal = 61,
    A = 65, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    LeftBracket = 91, Backslash = 92, RightBracket = 93, Grave = 96,
    Escape = 256, Enter, Tab, Backspace, Insert, Delete, Right, Left, Down, Up, PageUp, PageDown, Home, End,
    F1 = 290, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Pad0 = 320, Pad1, Pad2, Pad3, Pad4, Pad5, Pad6, Pad7, Pad8, Pad9, PadPeriod, PadDivide, PadTimes, PadMinus, PadPlus, PadEnter,
    LeftShift = 340, LeftControl, LeftAlt, LeftSuper, RightShift, RightControl, RightAlt, RightSuper,

    MouseLeft = 400, MouseRight, MouseMiddle,

    // A gamepad, by place: south is the lowest of the four buttons on the right.
    GamepadSouth = 410, GamepadEast, GamepadWest, GamepadNorth, GamepadL1, GamepadR1, GamepadL2, GamepadR2,
    GamepadSelect, GamepadStart, GamepadUp, GamepadRight, GamepadDown, GamepadLeft, GamepadLeftStick, GamepadRightStick,

    Count = 430,
}

/// <summary>The sticks and triggers of a gamepad; up and right are positive.</summary>
public enum Stick { None = -1, LeftX, LeftY, RightX, RightY, TriggerL, TriggerR, Count }
