/// <summary>Milestones that were reported to an advertising network. None is connected.</summary>
public static partial class ZELKAnalyticsAppsFlyer
{
    private static JsonNode kept = [];

    /// <summary>Its part of the save, which nothing here changes yet.</summary>
    public static void Load(JsonNode data) => kept = data;
    public static JsonNode Save() => kept;
}
