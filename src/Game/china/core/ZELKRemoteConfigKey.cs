namespace QZM;

/// <summary>Names of settings that a live event may carry.</summary>
public static partial class ZELKRemoteConfigKey
{
    public const string switchKeySpawnHeartNationalDay = "QZMHeartNationalDay", switchKeySpawnEnemySharkZombie = "QZMEnemySharkZombie";
}
