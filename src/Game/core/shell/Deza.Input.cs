public sealed partial class Deza
{
    private const int FramesWithoutBack = 5, FramesWithoutClicks = 7;

    private static int mBackButtonCount, mButtonClickCount;

    /// <summary>True for the first who asks after a press of "back"; nobody else sees this press.</summary>
    public static bool IsBackButtonPressed()
    {
        if (mBackButtonCount != 0) return false;
        var isPressed = Input.IsDown("Cancel")
            || ZELKControllerMapper.Instance is { } mapper && mapper.HasJoypadConnected()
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
