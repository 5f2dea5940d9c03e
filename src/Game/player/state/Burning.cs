/*
 * Keeps the burns of several attackers in one TimedStackingDamage and turns their sum into flames
 * and damage. Prepare must run before anything else, since the other members use the component it
 * adds. Begin adds an attack, and Update then hurts the shark for as long as the sum is above
 * zero.
 */
namespace ZELK;

/// <summary>Fire on the skin: whoever sets the shark alight adds to it.</summary>
internal sealed class Burning(Player shark)
{
    private const float RateOfFlames = 10;

    private TimedStackingDamage m_igniteStackingDamage = null!;
    private AttachedParticleEmitter? m_ignitedEmitter;

    public bool IsOn => m_igniteStackingDamage.IsUnderAttack;

    public void Prepare() => m_igniteStackingDamage = shark.Thing.Add<TimedStackingDamage>();
    public void End() => m_igniteStackingDamage.ClearAllAttacks();

    /// <summary>False when it burnt already.</summary>
    public bool Begin(string attacker, float damagePerSecond, float seconds)
    {
        var wasBurning = m_igniteStackingDamage.IsUnderAttack;
        m_igniteStackingDamage.AddAttack(attacker, damagePerSecond, seconds);
        if (wasBurning) return false;
        // The emitter outlives a fire, as Update only sets its rate to 0; the next fire uses it
        // again.
        if (m_ignitedEmitter.Alive()) return true;
        m_ignitedEmitter = shark.Thing.Add<AttachedParticleEmitter>();
        m_ignitedEmitter.ParticleWorldOffset = new Vector3(0, 0, -3);
        m_ignitedEmitter.ParticlesToEmit = ParticleManager.ID.ignited;
        m_ignitedEmitter.DistanceToSecondRatio = 15;
        return true;
    }

    public void Update()
    {
        if (!m_ignitedEmitter.Alive()) return;
        var burning = m_igniteStackingDamage.DamagePerSecond;
        if (shark.m_flames.Alive()) shark.m_flames.Emits = burning > 0;
        m_ignitedEmitter.EmissionRate = burning > 0 ? RateOfFlames : 0;
        // The rate becomes damage for this step: 10 a second at a step of 0.02 takes 0.2.
        if (burning > 0) shark.OnAttackDamage(burning * Clock.Delta, null, Player.DamageBlood.none, true);
    }
}
