/// <summary>
/// Damage over time from several attackers at once: different ones add up, the same one only renews its own.
/// </summary>
public sealed class TimedStackingDamage : Component
{
    /// <summary>
    /// Holds at most one entry per attacker, since AddAttack replaces a known one.
    /// </summary>
    private readonly List<DamageOverTimeInfo> m_attackStack = [];

    public struct DamageOverTimeInfo
    {
        public string AttackerId;
        public float DamagePerSecond;
        public double TimeAttackEnds;
    }

    /// <summary>All running attacks together.</summary>
    public float DamagePerSecond { get; private set; }

    public bool IsUnderAttack => m_attackStack.Count > 0;

    public void AddAttack(string attacker, float damagePerSecond, float duration)
    {
        var attack = new DamageOverTimeInfo { AttackerId = attacker, DamagePerSecond = damagePerSecond, TimeAttackEnds = Clock.Now + duration };
        var known = m_attackStack.FindIndex(a => a.AttackerId == attacker);
        // Rate and end are both replaced: 5 for 3 seconds at time 10 ends at 13; repeated at 12 it
        // ends at 15, still at 5.
        if (known >= 0) { m_attackStack[known] = attack; return; }
        m_attackStack.Add(attack);
        // Only the first entry starts the routine; later ones are picked up by its next pass.
        if (m_attackStack.Count == 1) StartRoutine(CR_AttackOverTime());
    }

    /// <summary>
    /// IsUnderAttack turns false at once, DamagePerSecond only when the routine next runs.
    /// </summary>
    public void ClearAllAttacks() => m_attackStack.Clear();

    private IEnumerator CR_AttackOverTime()
    {
        while (true)
        {
            var total = 0f;
            // Runs backwards so that RemoveAt does not make it skip an entry.
            for (var i = m_attackStack.Count - 1; i >= 0; i--)
            {
                if (m_attackStack[i].TimeAttackEnds < Clock.Now) m_attackStack.RemoveAt(i);
                else total += m_attackStack[i].DamagePerSecond;
            }
            // Set before the exit below, so the total drops to 0 when the last attack ends.
            DamagePerSecond = total;
            if (m_attackStack.Count == 0) yield break;
            yield return null;
        }
    }
}
