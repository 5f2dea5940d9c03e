using ID = ParticleManager.ID;
using Sfx = SoundPlayer.SoundEffect;
using Style = ScreenMessage.EPresetStyle;

namespace ZELK;

/// <summary>Ice, poison, fire and shocks: harm that goes on after the touch.</summary>
public partial class Player
{
    private const float RateOfFlames = 10;

    /// <summary>Sharks up to this one lose health by shocks; larger ones only slow down.</summary>
    private static readonly SharkType[] hurtByShocks =
        [SharkType.none, SharkType.reef, SharkType.mako, SharkType.hammerhead, SharkType.tiger, SharkType.greatWhite];

    // ---- ice

    private readonly Frost frost;

    /// <summary>True when the touch took effect.</summary>
    public bool OnIceTouch(float damageRate, float damageTime, Colour damageTint, Thing? go, bool freezePlayer, string sender)
    {
        if (IceImmunity && sender == "EnemySharkIce") return false;
        if (IsGodMode) return true;
        if (isInvincible || m_isRobo || canFreeze || IsGoldRushAndInvencible || isDead) return false;
        if (IsPyro) damageRate *= 2;
        OnAttackDamage(0, frost.IsOn ? null : go, DamageBlood.none, true);
        PlayHere(Sfx.sfx_IceFrozen);
        if (frost.Begin(damageRate, damageTime)) tint.Set(1, damageTint);
        ParticleManager.EmitBatchedParticle(ID.icicles, position);
        if (freezePlayer) frost.Enclose();
        return true;
    }

    internal void PlayHere(Sfx sound) { if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(sound, position); }

    // ---- poison

    private readonly Poison poison;
    private readonly Antidote antidote;

    /// <summary>True when the touch took effect; an antidote prevents that.</summary>
    public bool OnPoisonTouch(float damageRate, float damageTime, Colour damageTint, Thing? go)
    {
        if (IsGodMode) return true;
        if (isDead || isInvincible || IsGoldRushAndInvencible || m_isRobo || poison.ProtectedFor > 0) return false;
        if (antidote.Use())
        {
            StopPoisoning(invincible: true);
            return false;
        }
        Missions.FirePlayerPoisonedEvent();
        OnAttackDamage(0, poison.IsOn ? null : go, DamageBlood.none, true);
        if (poison.Begin(damageRate, damageTime)) tint.Set(1, damageTint);
        return true;
    }

    internal static void SayWhatIsLeft(string key, Inventory.Item item)
    {
        if (Messages.OrNone() is not { } messages) return;
        messages.ShowAtOnce(Style.Info, string.Format(Localization.CurrentCultureInfo, Localization.Get(key), item.quantity),
            messages.m_defaultColor, messages.m_defaultMaterial);
    }

    public void StopPoisoning(bool invincible)
    {
        poison.End();
        if (invincible) poison.Protect(m_poisonInvulnerabilityDuration);
    }

    // ---- fire and shocks: each attacker adds to them

    public void TryIgniteForSeconds(string attacker, float damagePerSecond, float igniteTimeSeconds)
    {
        if (FireImmunity && (attacker != "Volcano" || m_hasFullFireImmunity))
        {
            FlashFireShield();
            return;
        }
        if (IsGoldRush) return;
        var wasBurning = m_igniteStackingDamage.IsUnderAttack;
        m_igniteStackingDamage.AddAttack(attacker, damagePerSecond, igniteTimeSeconds);
        if (wasBurning) return;
        SayAlarmed(Style.Info, Util.RandBool() ? "IG_TEXTPULSE_ATK_PYRO_3" : "IG_TEXTPULSE_ATK_PYRO_4");
        if (m_ignitedEmitter.Alive()) return;
        m_ignitedEmitter = Add<AttachedParticleEmitter>();
        m_ignitedEmitter.ParticleWorldOffset = new Vector3(0, 0, -3);
        m_ignitedEmitter.ParticlesToEmit = ID.ignited;
        m_ignitedEmitter.DistanceToSecondRatio = 15;
    }

    public void TryShockForSeconds(string attacker, float shockDamageRate, float shockDuration)
    {
        if (ElectricityImmunity) shield.FlashByMoon();
        if (ElectricityImmunity || canShock || m_sharkType is SharkType.horror or SharkType.xeno) return;
        var wasShocked = ShockStackingDamage.IsUnderAttack;
        ShockStackingDamage.AddAttack(attacker, shockDamageRate, shockDuration);
        if (wasShocked || m_shockedEmitter.Alive()) return;
        m_shockedEmitter = ParticleManager.SpawnAttached(ID.laserStunBlue, Thing, float.PositiveInfinity);
        if (!m_shockedEmitter.Alive() || !App.sharkStats.Alive()) return;
        m_shockedEmitter.StartSize = 0.4f * App.sharkStats.CurrentStats.actualModelSizeMetres;
    }

    private void UpdateTimedStackingDamage()
    {
        if (m_ignitedEmitter.Alive())
        {
            var burning = m_igniteStackingDamage.DamagePerSecond;
            if (m_flames.Alive()) m_flames.Emits = burning > 0;
            m_ignitedEmitter.EmissionRate = burning > 0 ? RateOfFlames : 0;
            if (burning > 0) OnAttackDamage(burning * Clock.Delta, null, DamageBlood.none, true);
        }
        if (!m_shockedEmitter.Alive()) return;
        var shock = ShockStackingDamage.DamagePerSecond;
        SetRunning(m_shockedEmitter, shock > 0);
        if (shock <= 0 || Array.IndexOf(hurtByShocks, m_sharkType) < 0) return;
        OnAttackDamage(shock * Clock.Delta, null, DamageBlood.none, true);
    }
}
