/// <summary>The button of a window's body on which keys and gamepad begin, as long as it answers.</summary>
public sealed class FirstChoice : Component
{
    protected override void FirstFrame()
    {
        if (Get<Button>() is { CanUse: true }) UIJoystickLayer.BeginAt(Thing);
    }
}
