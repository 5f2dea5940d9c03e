public enum ControlMethod { tilt, touch, joystick, mouse, keyboard, webgl }

/// <summary>What the player steers with.</summary>
public sealed partial class GameInput : Component
{
    public static ControlMethod CurrentControlMethod { get; set; } = ControlMethod.touch;
}
