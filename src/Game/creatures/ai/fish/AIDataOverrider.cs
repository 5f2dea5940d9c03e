/// <summary>How one kind of invader differs from the shark whose body it has.</summary>
[Record]
public sealed class AIDataOverrider
{
    public SharkInvadersManager.AI m_AIType;

    /// <summary>Factors on its sight, on its speed in a hunt or flight, and on its bite.</summary>
    public float m_seeAttackerDistance = 1, m_seeVictimDistance = 1, m_enemyAttackOrEvadeSpeed = 1, m_playerAttackDamage = 1;

    /// <summary>These take the place of its own values.</summary>
    public float m_enemyAttackOrEvadeDuration = 4, m_enemyAtatckOrEvadeCooldown = 2, m_damageReceivedMultiplier = 1;

    public int m_attackAngleToTarget = 90;

    /// <summary>Before the invader's first frame.</summary>
    public void ApplyTo(AIEnemyPlayers invader)
    {
        invader.m_seeAttackerDistance *= m_seeAttackerDistance;
        invader.m_seeVictimDistance *= m_seeVictimDistance;
        invader.m_moveSpeedEvade *= m_enemyAttackOrEvadeSpeed;
        invader.m_playerAttackDamage *= m_playerAttackDamage;
        (invader.m_evadeTimeout, invader.m_evadeLockTime) = (m_enemyAttackOrEvadeDuration, m_enemyAtatckOrEvadeCooldown);
        (invader.DamageReceivedMultiplier, invader.m_attackAngleToTarget) = (m_damageReceivedMultiplier, m_attackAngleToTarget);
    }
}
