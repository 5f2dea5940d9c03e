namespace QZM;

/// <summary>Hides its object on channels that allow no customer service by telephone.</summary>
public sealed class DisableViaSymbol : Component
{
    protected override void SwitchedOn() { if (ChannelFeatureManager.isActive(ChannelFeature.noTelCS)) Thing.On = false; }
}
