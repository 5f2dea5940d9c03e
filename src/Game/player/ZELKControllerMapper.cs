/// <summary>The gamepad by the names that menus use for its buttons.</summary>
public sealed partial class ZELKControllerMapper : Component
{
    private static ZELKControllerMapper? m_instance;

    /// <summary>There once the game's input has started.</summary>
    public static ZELKControllerMapper? Instance => m_instance.OrNone();

    protected override void Wake() => m_instance = this;

    public bool HasJoypadConnected() => Input.JoystickNames.Count > 0;

    public bool GetButtonDown(string button) => button switch
    {
        "BUTTON_START" => Input.IsDown("Pause"),
        "BUTTON_BACK" => Input.IsDown("Select"),
        "BUTTON_B" => Input.IsDown("Back"),
        _ => false,
    };
}
