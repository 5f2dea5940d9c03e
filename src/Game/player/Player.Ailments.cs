using ID = ParticleManager.ID;
using Style = ScreenMessage.EPresetStyle;

namespace ZELK;

/// <summary>Ice, poison, fire and shocks: harm that goes on after the touch.</summary>
public partial class Player
{
    // ---- ice

    private readonly Frost frost;

    /// <summary>True when the touch took effect.</summary>
    public bool OnIceTouch(float damageRate, float damageTime, Colour damageTint, Thing? go, bool freezePlayer, string sender)
    {
        if (IceImmunity && sender == "EnemySharkIce")
        {
            shield.FlashByMoon();
            return false;
        }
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

    /// <summary>Only for a shark that nothing can hurt now: a ghoul is hurt in its rush, and freezes in it.</summary>
    internal void StopFrost() { if (frost.IsOn && IsGoldRushAndInvencible) frost.End(); }

    internal void PlayHere(Sfx sound) { if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(sound, position); }

    // ---- poison

    private readonly Poison poison;
    private readonly Antidote antidote;

    /// <summary>Of the poison that is at work: frost may colour the shark meanwhile.</summary>
    private Colour tintOfPoison;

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
        if (poison.Begin(damageRate, damageTime)) tint.Set(1, tintOfPoison = damageTint);
        return true;
    }

    internal static void SayWhatIsLeft(string key, Inventory.Item item)
    {
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.ShowAtOnce(Style.Info, string.Format(Localization.CurrentCultureInfo, Localization.Get(key), item.quantity),
            messages.m_defaultColor, messages.m_defaultMaterial);
    }

    public void StopPoisoning(bool invincible)
    {
        poison.End();
        if (invincible) poison.Protect(m_poisonInvulnerabilityDuration);
    }

    // ---- fire and shocks: each attacker adds to them

    private readonly Burning burning;
    private readonly Shocks shocks;

    public TimedStackingDamage ShockStackingDamage { get => shocks.Damage; set => shocks.Damage = value; }

    public void TryIgniteForSeconds(string attacker, float damagePerSecond, float igniteTimeSeconds)
    {
        if (FireImmunity && (attacker != "Volcano" || m_hasFullFireImmunity))
        {
            FlashFireShield();
            return;
        }
        if (IsGoldRush) return;
        if (!burning.Begin(attacker, damagePerSecond, igniteTimeSeconds)) return;
        SayAlarmed(Style.Info, Util.RandBool() ? "IG_TEXTPULSE_ATK_PYRO_3" : "IG_TEXTPULSE_ATK_PYRO_4");
    }

    public void TryShockForSeconds(string attacker, float shockDamageRate, float shockDuration)
    {
        if (ElectricityImmunity) shield.FlashByMoon();
        if (ElectricityImmunity || canShock || m_sharkType is SharkType.horror or SharkType.xeno) return;
        shocks.Begin(attacker, shockDamageRate, shockDuration);
    }
}
