namespace QZM;

/// <summary>Hides its object: it belongs to a platform that this build does not run on.</summary>
public sealed class QZMDisableGBOnAndroid : Component
{
    protected override void SwitchedOn() => Thing.On = false;
}
