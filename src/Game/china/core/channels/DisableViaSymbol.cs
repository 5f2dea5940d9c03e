namespace QZM;

/// <summary>Hides its object on channels that allow no customer service by telephone.</summary>
[Unplaced("no channel here has a customer service by telephone")]
public sealed class DisableViaSymbol : Component
{
    protected override void SwitchedOn() { if (ChannelFeatureManager.isActive(ChannelFeature.noTelCS)) Thing.On = false; }
}
