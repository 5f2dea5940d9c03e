/// <summary>Milestones that were reported to an advertising network. None is connected.</summary>
public static partial class ZELKAnalyticsAppsFlyer
{
    private static ValueMap kept = [];

    /// <summary>Its part of the save, which nothing here changes yet.</summary>
    public static void Load(ValueMap data) => kept = data;
    public static ValueMap Save() => kept;
}
