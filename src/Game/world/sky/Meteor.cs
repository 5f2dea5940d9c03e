/*
 * Moves a burning rock from the air into the water and decides what its hits do. SwitchedOn notes
 * the starting height, and Frame compares heights to catch the moment it crosses the surface at Y
 * 0, where speed, spin and fire change. ContactBegan then takes one of two ways by
 * m_DamageToPlayer: hurt the shark, or kill what was hit in the shark's name. Every ending goes
 * through Despawn, which gives the object back to its pool or removes it.
 */
namespace ZELK;

/// <summary>A burning rock from the sky. The shark's own ones feed it with what they hit; those of the volcano hurt it.</summary>
public sealed class Meteor : Component
{
    private const float SpeedInWater = 0.3f, SpinInWater = 0.6f, SlowestFall = -1;

    /// <summary>As good as none; a body must have some.</summary>
    private const float NoMass = 0.0001f;

    [Stored] public Body m_rigid = null!;
    [Stored] public AttachedParticleEmitter m_fireEmitter = null!;
    [Stored] public float m_damage = 3;
    [Stored] private bool m_DamageToPlayer;

    private float m_previousY;

    /// <summary>
    /// Whoever launches the meteor may set this; without a living pool Despawn removes the object
    /// for good.
    /// </summary>
    public MonoPooler? Pooler { get; set; }
    public bool DamegeToPlayer { get => m_DamageToPlayer; set => m_DamageToPlayer = value; }

    protected override void Wake() => m_fireEmitter.ParticlesToEmit = ParticleManager.ID.ignited;

    /// <summary>
    /// With next to no mass, its hits hardly push a shark that fire cannot harm.
    /// </summary>
    protected override void FirstFrame() { if (GameLogic.player is { FireImmunity: true }) m_rigid.Mass = NoMass; }

    protected override void SwitchedOn()
    {
        // Set at each switching on, so that a meteor from the pool is not compared with the height
        // where it last ended.
        m_previousY = Thing.Position.Y;
        SetUnderWater(m_previousY < 0);
    }

    private void SetUnderWater(bool isUnder)
    {
        if (isUnder)
        {
            m_rigid.Velocity *= SpeedInWater;
            m_rigid.AngularVelocity *= SpinInWater;
            m_fireEmitter.EmissionRate = 0;
        }
        else if (PlatformUtils.Instance.deviceType > PlatformUtils.DeviceType.low) m_fireEmitter.EmissionRate = 1;
    }

    protected override void Frame()
    {
        var y = Thing.Position.Y;
        // The slowdown belongs to the crossing alone; applied in each frame under water it would
        // soon stop the rock.
        if (m_previousY > 0 && y < 0) SetUnderWater(true);
        else if (m_previousY <= 0 && y > 0) SetUnderWater(false);
        // One that begins below the surface never comes through it.
        else if (y < 0) m_fireEmitter.EmissionRate = 0;
        // Also ends a rock that lies still or bounces up, so it needs downward speed before its
        // first Frame. One entering the water at 3 is slowed to 0.9 and explodes at once.
        if (m_rigid.Velocity.Y > SlowestFall) Despawn();
        m_previousY = y;
    }

    protected override void ContactBegan(Contact contact)
    {
        // Despawning may have switched the object off while further contacts still arrive; those
        // are ignored.
        if (!Thing.On || GameLogic.player is not { } shark) return;
        var other = contact.OtherCollider.Thing;
        if (!m_DamageToPlayer)
        {
            // The meteor flies on through prey, cages and other meteors; anything else ends it.
            if (!Eat(other, shark) && !other.Has<Meteor>()) Despawn();
        }
        else if (shark.FireImmunity)
        {
            if (contact.Other == shark.Thing) shark.FlashFireShield();
        }
        else if (other.Tag == "Player") shark.OnAttackDamage(m_damage, Thing, Player.DamageBlood.none, true);
    }

    private bool Eat(Thing other, Player shark)
    {
        if ((other.Get<Edible>() ?? other.Root.Get<Edible>()) is { } edible)
        {
            // Counts as eaten, so the meteor neither kills it twice nor explodes on it.
            if (edible.isDying) return true;
            var kills = new KillAccumulator(Thing.Position, 0, false);
            // Set before the bite, so the cause is in place when the death is dealt with.
            edible.CauseOfDeath = Edible.DeathCause.Meteor;
            edible.OnBitten(shark.eater, Edible.KillStyle.instagibs, kills);
            kills.ProcessKills(true);
            return true;
        }
        if (other.Get<SharkCage>() is not { } cage) return false;
        cage.RequestExplode(false);
        return true;
    }

    private void Despawn()
    {
        ParticleManager.EmitMineExplosion(Thing.Position);
        App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_explosion, Thing.Position);
        if (Pooler.Alive()) Pooler.DespawnObject(Thing.GetOrAdd<PooledObject>()); else Thing.Remove();
    }
}
