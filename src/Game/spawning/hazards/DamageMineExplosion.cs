/*
 * Turns each collider that enters the growing trigger of the base class into harm. SharkToHurt and
 * m_damageEdibles, both settled by Configure, decide who is hit, so one blast can spare the shark,
 * the creatures or both. Kills gather in m_killAccumulator, which the base class scores as one
 * batch.
 */
using ZELK;

/// <summary>The blast that hurts and throws the shark, kills creatures, and sets off mines and shots.</summary>
public sealed class DamageMineExplosion : MineExplosion
{
    /// <summary>In the very middle.</summary>
    [Stored] public float m_damageAmount = 10;

    [Stored] public Player.DamageBlood m_damageBlood;
    [Stored] public bool m_doublePoints;

    protected override void TriggerEntered(Collider other)
    {
        if (SharkToHurt(other) is { IsGoldRushAndInvencible: false } shark) Hurt(shark);
        if (!m_damageEdibles) return;
        GameLogic.player?.RemoteKillGameObject(other.Thing, m_killAccumulator, m_doublePoints, m_deathCause);
        other.Get<AIMine>()?.Explode(m_damagePlayer, m_damageEdibles);
        other.Get<Projectile>()?.Explode(m_damagePlayer, m_damageEdibles);
    }

    private void Hurt(Player shark)
    {
        if (shark.ExplosionImmunity || shark.RoboMineImmunity && Get<TypeAttributes>() is { ID: TypeAttributes.TypeID.robomissile })
        {
            shark.FlashFireShield();
            return;
        }
        // With MaxScale 10 and the shark 4 away, factor is 0.6: 6 damage at the default, and a
        // jolt of 6, or of 3 without damage under a flak jacket.
        GetPlayerDamageInfo(out var factor, out var direction);
        var jolt = direction * (factor * m_mineExplosionData.MaxScale);
        if (shark.HasFlakJacket())
        {
            shark.UseFlakJacket();
            jolt /= 2;
        }
        else shark.OnAttackDamage(factor * m_damageAmount, Thing, m_damageBlood, true);
        shark.ApplyJolt(jolt, 1);
    }
}
