/*
 * Runs a shock in ticks, about fifteen a second, around the body it sits on. SetAbility switches
 * it and its sparks. At each tick Frame checks that it can still be used, gathers the colliders
 * within GetShockRadius, and passes their root things to ShockPlayer or Stun, depending on whom it
 * attacks. If one of them was hit, the sound follows.
 */
namespace ZELK;

/// <summary>While it is on, a shock stuns the prey all around; that of an enemy shocks the player's shark.</summary>
public sealed class ShockAbility : ElementalAbility
{
    private const float SecondsBetweenTicks = 1 / 15f, StunSeconds = 3, SizeOfSparks = 0.6f;

    [Stored] public float m_shockRadius = 2;
    [Stored] public SoundSource m_sfx = null!;
    [Stored] public bool m_multiplyShockRadiusByPlayerSize;
    [Stored] public float m_playerShockTime = 10, m_playerShockDamageRate = 8;
    private Emitter? m_particleSystemEmitter;

    /// <summary>The game time of the next tick.</summary>
    private double m_shockCooldown;

    private readonly List<Collider> inReach = [];

    protected override void Wake()
    {
        base.Wake();
        On = false;
    }

    public bool IsCurrentlyShocking() => On;

    /// <summary>
    /// Scaling is measured against a shark of size 2: with a radius of 2, size 2 gives 2 and size 3
    /// gives 3. Without living shark stats the plain radius holds.
    /// </summary>
    public float GetShockRadius() =>
        m_multiplyShockRadiusByPlayerSize && App.sharkStats.Alive() ? m_shockRadius * App.sharkStats.sharkSize / 2 : m_shockRadius;

    public override bool SetAbility(bool turnOn)
    {
        // Asking for it while it can't be used counts as asking for off, so a running shock is
        // then switched off. Outside the game neither request does anything.
        if (!Surroundings.IsInGame || (turnOn && CanBeUsed) == On) return false;
        On = !On;
        // The sparks are paused and resumed, not made anew; another emitter is spawned only if the
        // last one is gone.
        if (m_particleSystemEmitter.Alive()) { if (On) m_particleSystemEmitter.UnPause(); else m_particleSystemEmitter.Pause(); }
        else if (On) m_particleSystemEmitter = ParticleManager.SpawnAttached(ParticleManager.ID.laserStunBlueLarge, Thing, Emitter.InfiniteLife);
        return true;
    }

    protected override void Frame()
    {
        if (App.paused || Clock.Now < m_shockCooldown) return;
        if (!CanBeUsed)
        {
            SetAbility(false);
            return;
        }
        m_shockCooldown = Clock.Now + SecondsBetweenTicks;
        var radius = GetShockRadius();
        if (m_particleSystemEmitter.Alive()) m_particleSystemEmitter.StartSize = SizeOfSparks * radius;
        Physics.Overlap(Thing.Position, radius, inReach, m_attacksPlayer ? GameLogic.layerBitPlayer : GameLogic.layerBitsEdible);
        var hasHit = false;
        foreach (var collider in inReach)
        {
            var victim = Util.GetRootPrefab(collider.Thing);
            // The |= doesn't short-circuit, so victims after the first hit are still shocked.
            hasHit |= m_attacksPlayer ? ShockPlayer(victim) : Stun(victim);
        }
        if (!hasHit) return;
        if (m_sfx.IsPlaying) m_sfx.Play();
        else App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_LaserStun, m_sfx);
    }

    private bool ShockPlayer(Thing victim)
    {
        if (victim.Get<Player>() is not { } shark) return false;
        // Read before the new shock, so that the message comes only when the shark goes from
        // unshocked to shocked.
        var wasShocked = shark.ShockStackingDamage.IsUnderAttack;
        shark.TryShockForSeconds("EnemyHorrorShock", m_playerShockDamageRate, m_playerShockTime);
        // A shark that is immune would be told so fifteen times a second.
        if (wasShocked || !shark.ShockStackingDamage.IsUnderAttack) return true;
        Powers.Say(ScreenMessage.EPresetStyle.Info, Util.RandBool() ? "IG_TEXTPULSE_ATK_ELECTRO_3" : "IG_TEXTPULSE_ATK_ELECTRO_4", isDanger: true);
        return true;
    }

    private static bool Stun(Thing victim)
    {
        if (victim.Get<Edible>() is not { } edible || !edible.CanBeLaserStunned(false)) return false;
        edible.OnLaserStun(StunSeconds, electricShark: true);
        return true;
    }
}
