/// <summary>
/// Damage over time from several attackers at once: different ones add up, the same one only renews its own.
/// </summary>
public sealed class TimedStackingDamage : Component
{
    private readonly List<DamageOverTimeInfo> m_attackStack = [];
    private float m_damagePerSecond;
    private double m_damageRecalculateTime = -1;

    public struct DamageOverTimeInfo
    {
        public string AttackerId;
        public float DamagePerSecond;
        public double TimeAttackEnds;
    }

    /// <summary>
    /// All running attacks together. It follows from their end times alone, so it holds however long the victim was switched off.
    /// </summary>
    public float DamagePerSecond
    {
        get
        {
            DropFinished();
            return m_damagePerSecond;
        }
    }

    public bool IsUnderAttack
    {
        get
        {
            DropFinished();
            return m_attackStack.Count > 0;
        }
    }

    public void AddAttack(string attacker, float damagePerSecond, float duration)
    {
        var ends = Clock.Now + duration;
        var attack = new DamageOverTimeInfo { AttackerId = attacker, DamagePerSecond = damagePerSecond, TimeAttackEnds = ends };
        var known = -1;
        for (var i = 0; i < m_attackStack.Count && known < 0; i++) if (m_attackStack[i].AttackerId == attacker) known = i;
        if (known >= 0) m_attackStack[known] = attack;
        else m_attackStack.Add(attack);
        m_damageRecalculateTime = -1;
    }

    public void ClearAllAttacks()
    {
        m_attackStack.Clear();
        m_damageRecalculateTime = -1;
    }

    /// <summary>Between two ends nothing changes, so this is seldom more than a comparison.</summary>
    private void DropFinished()
    {
        var now = Clock.Now;
        if (m_damageRecalculateTime >= now) return;
        m_damagePerSecond = 0;
        m_damageRecalculateTime = double.PositiveInfinity;
        for (var i = m_attackStack.Count - 1; i >= 0; i--)
        {
            if (m_attackStack[i].TimeAttackEnds < now) { m_attackStack.RemoveAt(i); continue; }
            m_damagePerSecond += m_attackStack[i].DamagePerSecond;
            m_damageRecalculateTime = Math.Min(m_damageRecalculateTime, m_attackStack[i].TimeAttackEnds);
        }
    }
}
