/// <summary>Stands on the place from which a volcano comes, and says how that one behaves. Times are seconds.</summary>
public sealed class VolcanoData : Component
{
    /// <summary>It erupts by the clock, and not when the shark comes near.</summary>
    [Stored] public bool m_isTimed;
    [Stored] public float m_eruptionIntervalLower, m_eruptionIntervalUpper, m_eruptionDurationLower, m_eruptionDurationUpper;

    /// <summary>Burn damage a second; further sparks only renew the burn.</summary>
    [Stored] public float m_eruptionDamageValue;
    [Stored] public float m_igniteDurationSeconds = 2, m_eruptionTriggerDistance;
    [Stored] public bool m_isUpsideDown;

    /// <summary>So long before an eruption ends the smoke comes back.</summary>
    [Stored] public float m_preWarmOnSplutter = 1;
}
