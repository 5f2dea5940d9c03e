namespace ZELK;

/// <summary>What the sprint uses up, and what fills again without it. The display follows each change.</summary>
internal sealed class BoostTank
{
    public const float m_boostPowerMax = 100;
    private const float m_boostFillPerSecond = 20;

    private float m_boostPower, m_boostDrainPerSecond = 30, m_boostDrainFillRateMultiplier = 1;

    public float Power
    {
        get => m_boostPower;
        set
        {
            m_boostPower = value;
            if (UIHudManager.Instance is { } hud) hud.SetBoostTime(value);
        }
    }

    /// <summary>Worn things make it last longer.</summary>
    public bool HasBonus => m_boostDrainFillRateMultiplier < 1;

    public void SetBonus(float factor) => m_boostDrainFillRateMultiplier = 1 / factor;
    public void SetDrain(float perSecond) => m_boostDrainPerSecond = perSecond;

    public void Fill()
    {
        if (m_boostPower >= m_boostPowerMax) return;
        Power = MathF.Min(m_boostPower + Clock.Delta * m_boostDrainFillRateMultiplier * m_boostFillPerSecond, m_boostPowerMax);
    }

    public void Drain(float greed) => Power = m_boostPower - Clock.Delta * (m_boostDrainFillRateMultiplier * m_boostDrainPerSecond * greed);
}
