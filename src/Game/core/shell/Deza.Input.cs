public sealed partial class Deza
{
    private const int FramesWithoutBack = 5, FramesWithoutClicks = 7, FramesASecond = 30;

    /// <summary>Long pictures count for up to so many frames.</summary>
    private const int MostFramesInPicture = 3;

    private static int mBackButtonCount, mButtonClickCount;

    /// <summary>
    /// On a slow machine the wait after a click would last for seconds. It still takes three pictures: a double click may lie in one.
    /// </summary>
    private static int FramesInThisPicture => Math.Clamp((int)MathF.Round(Clock.RealDelta * FramesASecond), 1, MostFramesInPicture);

    /// <summary>True for the first who asks after a press of "back"; nobody else sees this press.</summary>
    public static bool IsBackButtonPressed()
    {
        if (mBackButtonCount != 0) return false;
        var isPressed = Input.IsDown("Cancel")
            || ZELKControllerMapper.Instance.OrNone() is { } mapper && mapper.HasJoypadConnected()
                && mapper.GetButtonDown("BUTTON_START");
        if (isPressed) mBackButtonCount = FramesWithoutBack;
        return isPressed;
    }

    /// <summary>Every button asks first: clicks that follow too quickly do not count, and prolong the wait.</summary>
    public static bool ShouldIgnoreButtonClick()
    {
        if (mButtonClickCount++ != 0) return true;
        mButtonClickCount = FramesWithoutClicks;
        return false;
    }

    public static bool IsButtonClickInProcess() => mButtonClickCount != 0;
}
