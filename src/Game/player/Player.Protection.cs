using TransitionFramework;

namespace ZELK;

/// <summary>What the shark is safe from, and the shield that shows it.</summary>
public partial class Player
{
    private const string ColourOfFire = "FF8300FF", ColourOfShieldOff = "FF830000", ColourOfMoon = "9DFDFFFF";
    private const float MoonShieldSeconds = 10, ShieldSize = 1.5f;

    private bool isShieldFlashing;

    public bool FireImmunity => Effects.m_fireImmunity || m_sharkType == SharkType.pyro || FireImmunityByTime
        || m_hasFullFireImmunity || MoonShieldActive;
    public bool IceImmunity => Effects.m_iceImmunity;
    public bool ElectricityImmunity => Effects.m_electricityImmunity || MoonShieldActive;
    public bool ExplosionImmunity => Effects.m_explosionImmunity || MoonShieldActive;
    public bool RoboMineImmunity => Effects.m_roboMineImmunity || MoonShieldActive;
    public bool ProjectileImmunity => Effects.m_projectileImmunity || MoonShieldActive;
    public bool BeachAndDeepWaterImmunity => Effects.m_deepAndBeachImmunity;

    // ---- the bubble

    /// <summary>A bubble around the body that swims along with the neck.</summary>
    public void InstantiateFireShield()
    {
        if (fireShieldInstance.Alive()) return;
        fireShieldInstance = Templates.Make("GamePrefabs/Effects/Shield", under: Thing);
        if (!fireShieldInstance.Alive()) return;
        fireShieldScreenTransitioner = fireShieldInstance.Get<ScreenTransitioner>();
        if (m_cachedCollider is CapsuleCollider body && body.Alive())
        {
            fireShieldInstance.LocalPosition = body.Centre;
            fireShieldInstance.LocalScale = ShieldSize * new Vector3(2 * body.Radius, body.Height, 2 * body.Radius);
        }
        // The bubble stands upright; along the body it lies down.
        fireShieldInstance.LocalRotation = Maths.About(Vector3.UnitZ, -90);
        FixChild(fireShieldInstance, m_shakePointParentName);
    }

    public void EnableShield(bool value) => EnableShield(value, value ? ColourOfFire : ColourOfShieldOff);

    /// <summary>Shows it for as long as a protection lasts.</summary>
    public void EnableShield(bool value, string color)
    {
        if (!fireShieldInstance.Alive())
        {
            if (!value) return;
            InstantiateFireShield();
            if (fireShieldScreenTransitioner is TintScreenTransitioner fade) fade.HideOnStart = false;
        }
        if (!fireShieldInstance.Alive()) return;
        fireShieldInstance.On = value;
        if (fireShieldScreenTransitioner.Alive()) fireShieldScreenTransitioner.Showing = value;
        ColourShield(color);
    }

    private void ColourShield(string color)
    {
        var tone = ZELKUtilities.HexToColor(color);
        if (fireShieldScreenTransitioner is TintScreenTransitioner fade)
        {
            (fade.showColor, fade.hideColor) = (tone, tone.WithAlpha(0));
        }
        if (fireShieldInstance.Alive() && fireShieldInstance.Get<View>() is { } bubble) bubble.OwnMaterial.Set("_Color", tone);
    }

    /// <summary>Something was kept off: the bubble shines up for a moment. That also gives away a shark that hides.</summary>
    public void FlashFireShield()
    {
        if (!fireShieldScreenTransitioner.Alive() && (FireImmunityByTime || m_hasFullFireImmunity)) InstantiateFireShield();
        if (FlashShield(ColourOfFire) && CloakingDev.Alive()) CloakingDev.DisableDevice();
    }

    private void FlashElectricityShield()
    {
        if (!fireShieldInstance.Alive() || !fireShieldInstance.On) EnableShield(true, ColourOfMoon);
        FlashShield(ColourOfMoon);
    }

    private bool FlashShield(string color)
    {
        if (!fireShieldScreenTransitioner.Alive() || isShieldFlashing || IsShieldSteady) return false;
        var bubble = fireShieldScreenTransitioner;
        isShieldFlashing = true;
        // The end of a lasting protection has switched it off.
        bubble.Thing.On = true;
        bubble.Showing = false;
        ColourShield(color);
        var show = bubble.GetShowTransition(false);
        show.Finished += (_, _) =>
        {
            isShieldFlashing = false;
            if (bubble.Alive() && !IsShieldSteady) bubble.GetHideTransition(false).Begin();
        };
        show.Begin();
        return true;
    }

    /// <summary>It shows that a protection lasts, not only that a blow was kept off.</summary>
    private bool IsShieldSteady => MoonShieldActive || m_fireImmunityFromTotem && FireImmunityByTime;

    // ---- protection for a time

    public void ActivateMoonShield()
    {
        m_moonShieldTime = MoonShieldSeconds;
        EnableShield(true, ColourOfMoon);
    }

    private void UpdateFireImmunityByTime()
    {
        if (m_fireImmunityTime <= 0) return;
        m_fireImmunityTime -= Clock.Delta;
        if (m_fireImmunityTime > 0 || !m_fireImmunityFromTotem) return;
        m_fireImmunityFromTotem = false;
        EnableShield(false);
    }

    private void UpdateElectricityImmunityByTime()
    {
        if (m_moonShieldTime <= 0) return;
        m_moonShieldTime -= Clock.Delta;
        if (m_moonShieldTime <= 0) EnableShield(false);
    }

    // ---- items

    /// <summary>Who eats torpedoes needs none.</summary>
    public bool HasFlakJacket() => !isTorpedoEater && m_itemFlakJacket is { quantity: not 0 };

    /// <summary>A mine has gone off beside the shark.</summary>
    public void UseFlakJacket()
    {
        if (isDead || isInvincible || IsGoldRush || m_itemFlakJacket is not { quantity: > 0 } jacket) return;
        jacket.quantity--;
        SayWhatIsLeft("INGAME_USED_FLAK_PROTECTION", jacket);
        ZELKAnalytics.ReportConsumableUsed("FlakJacket");
        m_flakFlashingTimer = m_flakFlashingTime;
    }

    private void BlinkFlakJacket()
    {
        if (!m_objFlakJacket.Alive()) return;
        ShowFlakJacket(m_objFlakJacket, m_flakFlashPhase > 0.5f);
        m_flakFlashPhase += Clock.Delta * m_flakFlashRate;
        if (m_flakFlashPhase > 1) m_flakFlashPhase = 0;
        m_flakFlashingTimer -= Clock.Delta;
        if (m_flakFlashingTimer > 0) return;
        m_flakFlashingTimer = 0;
        ShowFlakJacket(m_objFlakJacket, m_itemFlakJacket is { quantity: > 0 });
    }

    private static void ShowFlakJacket(Thing jacket, bool show)
    {
        if (jacket.On != show) ZELKUtilities.PurposefullySetActiveRecursively(jacket, show);
    }

    /// <summary>With it the giant crab feels every blow twice.</summary>
    public bool HasCrabFork()
    {
        if (m_itemCrabFork is not { } fork) return false;
        return fork.isEquipped[fork.m_shopItem is { IsEquipable: true } ? (int)m_sharkType : 0];
    }
}
