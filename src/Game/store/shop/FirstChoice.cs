/// <summary>The button of a window's body on which keys and gamepad begin, as long as it answers.</summary>
public sealed class FirstChoice : Component
{
    protected override void FirstFrame()
    {
        if (UIJoystickLayer.PlaysWithButtons && Get<Button>() is { CanUse: true }) Interface.Selected = Thing;
    }
}
