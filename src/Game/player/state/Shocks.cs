namespace ZELK;

/// <summary>Electricity around the body: it slows every shark down, and hurts the small ones.</summary>
internal sealed class Shocks(Player shark)
{
    /// <summary>Sharks up to this one lose health by shocks; larger ones only slow down.</summary>
    private static readonly SharkType[] hurtByShocks =
        [SharkType.none, SharkType.reef, SharkType.mako, SharkType.hammerhead, SharkType.tiger, SharkType.greatWhite];

    private Emitter? m_shockedEmitter;

    /// <summary>Each attacker adds to it.</summary>
    public TimedStackingDamage Damage { get; set; } = null!;

    public void Begin(string attacker, float damageRate, float seconds)
    {
        var wasShocked = Damage.IsUnderAttack;
        Damage.AddAttack(attacker, damageRate, seconds);
        if (wasShocked || m_shockedEmitter.Alive()) return;
        m_shockedEmitter = ParticleManager.SpawnAttached(ParticleManager.ID.laserStunBlue, shark.Thing, float.PositiveInfinity);
        if (!m_shockedEmitter.Alive() || !App.sharkStats.Alive()) return;
        m_shockedEmitter.StartSize = 0.4f * App.sharkStats.CurrentStats.actualModelSizeMetres;
    }

    public void Update()
    {
        if (!m_shockedEmitter.Alive()) return;
        var shock = Damage.DamagePerSecond;
        Player.SetRunning(m_shockedEmitter, shock > 0);
        if (shock <= 0 || Array.IndexOf(hurtByShocks, shark.SharkType) < 0) return;
        shark.OnAttackDamage(shock * Clock.Delta, null, Player.DamageBlood.none, true);
    }
}
