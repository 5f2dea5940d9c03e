/// <summary>A place where creatures or things appear.</summary>
public partial class Spawner : Component
{
    public int numActive, numSleeping, numSpawned;

    /// <summary>What its creatures pay instead of their own; -1 is their own.</summary>
    [Stored] public int m_overridePointsForKilling = -1, m_overrideCoinsForKilling = -1, m_overrideGemsForKilling = -1;

    /// <summary>Which of several looks or items it gives.</summary>
    public int variant = -1;

    public static void CheckOverrideAttackDamage(Thing obj, ref float damage) { }
    public static void CheckOverrideSeeAttackerDistance(Thing obj, ref float distance) { }
    public static void CheckOverrideWanderRangeX(Thing obj, ref float rangeX) { }
}
