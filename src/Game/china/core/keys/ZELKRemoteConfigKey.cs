namespace QZM;

/// <summary>Names of settings that a live event may carry.</summary>
public static class ZELKRemoteConfigKey
{
    public const string qzm = "QZM", tip = "QZM.tip", iap = "QZM.iap";
    public const string info1 = "QZM.info1", info2 = "QZM.info2", info3 = "QZM.info3", info4 = "QZM.info4";

    /// <summary>Switches that turn on what spawns only in a season.</summary>
    public const string switchKeySpawnMooncake = "QZMMooncake", switchKeySpawnHeartNationalDay = "QZMHeartNationalDay",
        switchKeySpawnEnemySharkZombie = "QZMEnemySharkZombie";
}
