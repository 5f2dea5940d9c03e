/// <summary>Turns reports into the studio's telemetry. Not available yet: it hears every report and keeps none.</summary>
public sealed partial class ZELKAnalyticsVYN : ZELKAnalyticsEventSender
{
    public static void sendEvent(string eventID, ValueMap optParams) { }
    public static void SetSocialPlatformPlayerID(string playerID) { }
    public static void writeUnsentEventsToCache() { }
}
