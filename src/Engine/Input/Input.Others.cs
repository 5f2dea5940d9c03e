namespace SharkTide.Engine;

/// <summary>
/// Not every press is meant for the game: a gamepad is also heard while the player is at another program, the click that brings him back
/// is meant for the window, and what is pressed together with Alt for the system.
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
        if (key is < Key.MouseLeft and not (Key.LeftAlt or Key.RightAlt)) isForOthers[(int)key] = IsWithAlt;
    }

    private static bool IsWithAlt =>
        rawHeld[(int)Key.LeftAlt] || rawPressed[(int)Key.LeftAlt] || rawHeld[(int)Key.RightAlt] || rawPressed[(int)Key.RightAlt];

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
