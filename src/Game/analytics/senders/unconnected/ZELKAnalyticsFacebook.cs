/// <summary>A service that this edition is not connected to; it keeps nothing.</summary>
public sealed class ZELKAnalyticsFacebook
{
    public static void Load(ValueMap? data) { }
    public static void LoadRemoteConfiguration(RemoteConfigManager provider) { }
    public static ValueMap Save() => [];
}
