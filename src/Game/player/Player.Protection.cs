namespace ZELK;

/// <summary>What the shark is safe from, and the shield that shows it.</summary>
public partial class Player
{
    private readonly Shield shield;
    private readonly FlakJacket flakJacket = new();

    public float FireImmunityTime { get => shield.FireproofTime; set => shield.FireproofTime = value; }
    public bool m_fireImmunityFromTotem { get => shield.IsFromTotem; set => shield.IsFromTotem = value; }
    public bool FireImmunityByTime => shield.IsFireproof;
    public bool SetFireImmune { set => m_hasFullFireImmunity = value; }
    public bool MoonShieldActive => shield.HasMoon;

    public bool FireImmunity => Effects.m_fireImmunity || m_sharkType == SharkType.pyro || FireImmunityByTime
        || m_hasFullFireImmunity || MoonShieldActive;
    public bool IceImmunity => Effects.m_iceImmunity;
    public bool ElectricityImmunity => Effects.m_electricityImmunity || MoonShieldActive;
    public bool ExplosionImmunity => Effects.m_explosionImmunity || MoonShieldActive;
    public bool RoboMineImmunity => Effects.m_roboMineImmunity || MoonShieldActive;
    public bool ProjectileImmunity => Effects.m_projectileImmunity || MoonShieldActive;
    public bool BeachAndDeepWaterImmunity => Effects.m_deepAndBeachImmunity;

    // ---- the bubble that shows it

    public void InstantiateFireShield() => shield.Make();
    public void EnableShield(bool value) => shield.Show(value, value ? Shield.ColourOfFire : Shield.ColourOfShieldOff);
    public void EnableShield(bool value, string color) => shield.Show(value, color);
    public void ActivateMoonShield() => shield.CallMoon();

    /// <summary>Something was kept off: the bubble shines up for a moment. That also gives away a shark that hides.</summary>
    public void FlashFireShield()
    {
        if (FireImmunityByTime || m_hasFullFireImmunity) shield.Make();
        if (!shield.Flash(Shield.ColourOfFire)) return;
        SayPlainly(ScreenMessage.EPresetStyle.Info, "IG_SHIELD_HELD");
        if (CloakingDev.Alive()) CloakingDev.DisableDevice();
    }

    // ---- items

    /// <summary>Who eats torpedoes needs none.</summary>
    public bool HasFlakJacket() => !isTorpedoEater && flakJacket.IsOwned;

    /// <summary>A mine has gone off beside the shark.</summary>
    public void UseFlakJacket() { if (!isDead && !isInvincible && !IsGoldRush) flakJacket.Use(); }

    /// <summary>With it the giant crab feels every blow twice.</summary>
    public bool HasCrabFork()
    {
        if (m_itemCrabFork is not { } fork) return false;
        return fork.isEquipped[fork.m_shopItem is { IsEquipable: true } ? (int)m_sharkType : 0];
    }
}
