namespace ZELK;

/// <summary>Poison hurts while it lasts. After an antidote none works for a while.</summary>
internal sealed class Poison(Player shark)
{
    private float m_poisonTime, m_poisonDamageRate, m_poisonInvulnerabilityTimer;

    public float TimeLeft => m_poisonTime;
    public bool IsOn => m_poisonTime > 0;
    public float ProtectedFor => m_poisonInvulnerabilityTimer;

    /// <summary>The worse poison counts. False when that is the old one.</summary>
    public bool Begin(float damageRate, float damageTime)
    {
        if (damageRate * damageTime <= m_poisonDamageRate * m_poisonTime) return false;
        (m_poisonTime, m_poisonDamageRate) = (damageTime, damageRate);
        return true;
    }

    public void End() => m_poisonTime = 0;

    /// <summary>Nothing can poison the shark for so many seconds.</summary>
    public void Protect(float seconds) => m_poisonInvulnerabilityTimer = seconds;

    public void Update()
    {
        if (!IsOn)
        {
            Util.SubClamp(ref m_poisonInvulnerabilityTimer, Clock.Delta, 0);
            return;
        }
        Util.SubClamp(ref m_poisonTime, Clock.Delta, 0);
        shark.healthPower = MathF.Max(shark.healthPower - Clock.Delta * m_poisonDamageRate, 0);
        if (m_poisonDamageRate > 0) shark.RememberHazard();
    }
}
