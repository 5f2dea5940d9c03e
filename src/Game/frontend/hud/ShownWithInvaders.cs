/// <summary>Its object is there only in runs that have invaders.</summary>
public sealed class ShownWithInvaders : Component
{
    protected override void FirstFrame() => Thing.On = SharkInvadersManager.Instance.IsAvailable();
}
