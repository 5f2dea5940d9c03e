using ZELK.LiveEvents;

/// <summary>Shows or hides its object by a setting from the server.</summary>
public partial class RemoteConfigSwitch : Component
{
    public static bool liveEventHasVariable(LiveEvent liveEvent, string targetKey) => false;
}
