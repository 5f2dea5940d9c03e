/// <summary>What a place changes about the creatures that it gives.</summary>
public partial class Spawner
{
    public static void CheckOverrideAttackDamage(Thing obj, ref float damage) => Override(ref damage, Of(obj)?.m_overrideAttackDamage);

    public static void CheckOverrideSeeAttackerDistance(Thing obj, ref float distance) =>
        Override(ref distance, Of(obj)?.m_overrideSeeAttackerDistance);

    public static void CheckOverrideWanderRangeX(Thing obj, ref float rangeX) => Override(ref rangeX, Of(obj)?.m_overrideWanderRangeX);

    /// <summary>
    /// Null for a thing without a SpawnedObject or a spawner; Override then keeps the caller's
    /// value.
    /// </summary>
    private static Spawner? Of(Thing obj) => obj.Get<SpawnedObject>()?.spawner;

    /// <summary>
    /// Null &gt; 0 is false, so only a positive override counts: 0 keeps a damage of 10, 25
    /// replaces it.
    /// </summary>
    private static void Override(ref float value, float? by) { if (by > 0) value = by.Value; }
}
