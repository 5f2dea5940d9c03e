namespace SharkTide.Engine;

/// <summary>
/// Not every press is meant for the game: a gamepad is also heard while the player is at another program, the click that brings him back
/// is meant for the window, and what is pressed together with Alt for the system, as is Space with Control: it switches the input method.
/// </summary>
public static partial class Input
{
    /// <summary>A window gets the focus a little before the click that has given it.</summary>
    private const int FramesOfReturn = 6;

    private static bool[] isForOthers = new bool[(int)Key.Count];
    private static int framesHere = FramesOfReturn;

    /// <summary>Whether it is pressed together with Alt is known at once: until the next frame both may have been let go.</summary>
    private static void Press(Key key)
    {
        rawPressed[(int)key] = true;
        if (key is >= Key.MouseLeft or Key.LeftAlt or Key.RightAlt) return;
        isForOthers[(int)key] = IsWith(Key.LeftAlt, Key.RightAlt) || key == Key.Space && IsWith(Key.LeftControl, Key.RightControl);
    }

    private static bool IsWith(Key left, Key right) =>
        rawHeld[(int)left] || rawPressed[(int)left] || rawHeld[(int)right] || rawPressed[(int)right];

    /// <summary>Such a press is not heard until it is let go.</summary>
    private static void LeaveToOthers(Key key)
    {
        ref var isLeft = ref isForOthers[(int)key];
        var isPressed = rawHeld[(int)key] || rawPressed[(int)key];
        isLeft = isPressed && (isLeft || IsMeantForOthers(key, isNew: !held[(int)key]));
        if (isLeft) rawPressed[(int)key] = false;
    }

    private static bool IsMeantForOthers(Key key, bool isNew) => key switch
    {
        >= Key.GamepadSouth => !Window.HasFocus,
        >= Key.MouseLeft => isNew && framesHere < FramesOfReturn,
        _ => false,
    };

    private static float Tilted(Stick stick) => Window.HasFocus ? sticks[(int)stick] : 0;
}
