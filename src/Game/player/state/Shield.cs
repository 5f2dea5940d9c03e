using TransitionFramework;

namespace ZELK;

/// <summary>Protection that lasts for a while, and the bubble around the body that shows it, or shines up when a blow was kept off.</summary>
internal sealed class Shield(Player shark)
{
    public const string ColourOfFire = "FF8300FF", ColourOfShieldOff = "FF830000", ColourOfMoon = "9DFDFFFF";
    private const float MoonShieldSeconds = 10, ShieldSize = 1.5f;

    private float m_fireImmunityTime, m_moonShieldTime;
    private bool m_fireImmunityFromTotem;

    private Thing? place, fireShieldInstance;
    private ScreenTransitioner? fireShieldScreenTransitioner;
    private Transition? fade;
    private string shown = ColourOfShieldOff;
    private bool isShieldFlashing;

    /// <summary>Seconds for which fire does no harm.</summary>
    public float FireproofTime { get => m_fireImmunityTime; set => m_fireImmunityTime = value; }

    /// <summary>The bubble shows for as long as fire does no harm.</summary>
    public bool IsFromTotem { get => m_fireImmunityFromTotem; set => m_fireImmunityFromTotem = value; }

    public bool IsFireproof => m_fireImmunityTime > 0;
    public bool HasMoon => m_moonShieldTime > 0;

    /// <summary>It shows that a protection lasts, not only that a blow was kept off.</summary>
    private bool IsSteady => HasMoon || m_fireImmunityFromTotem && IsFireproof;

    // ---- for a time

    public void CallMoon()
    {
        m_moonShieldTime = MoonShieldSeconds;
        ShowProtection();
    }

    public void Update()
    {
        Util.SubClamp(ref m_fireImmunityTime, Clock.Delta, 0);
        Util.SubClamp(ref m_moonShieldTime, Clock.Delta, 0);
        if (!IsFireproof) m_fireImmunityFromTotem = false;
        ShowProtection();
    }

    /// <summary>The moon outshines the totem. Whichever ends first leaves the bubble to the other.</summary>
    private void ShowProtection()
    {
        var colour = HasMoon ? ColourOfMoon : IsSteady ? ColourOfFire : ColourOfShieldOff;
        if (colour == shown) return;
        shown = colour;
        Show(IsSteady, colour);
    }

    // ---- the bubble

    /// <summary>
    /// It swims along with the neck. Where it stands there is found as the run begins, while the body lies straight:
    /// one that first shines in the middle of a bite would stay askew.
    /// </summary>
    public void FindPlace()
    {
        // The bubble stands upright; along the body it lies down.
        place = new Thing("ShieldPlace", shark.Thing) { LocalRotation = Maths.About(Vector3.UnitZ, -90) };
        if (shark.CachedCollider is CapsuleCollider body)
        {
            place.LocalPosition = body.Centre;
            place.LocalScale = ShieldSize * new Vector3(2 * body.Radius, body.Height, 2 * body.Radius);
        }
        shark.FixChild(place, shark.m_shakePointParentName);
    }

    public void Make()
    {
        if (fireShieldInstance.Alive() || !place.Alive()) return;
        fireShieldInstance = Templates.Make("GamePrefabs/Effects/Shield", under: place.Parent);
        if (!fireShieldInstance.Alive()) return;
        // Left to hide itself it would fade, and take along the light of a protection that comes in this moment.
        fireShieldInstance.On = false;
        fireShieldScreenTransitioner = fireShieldInstance.Get<ScreenTransitioner>();
        if (fireShieldScreenTransitioner.Alive()) fireShieldScreenTransitioner.HideOnStart = false;
        (fireShieldInstance.LocalPosition, fireShieldInstance.LocalRotation) = (place.LocalPosition, place.LocalRotation);
        fireShieldInstance.LocalScale = place.LocalScale;
    }

    /// <summary>Shows it for as long as a protection lasts.</summary>
    public void Show(bool on, string colour)
    {
        if (on) Make();
        if (!fireShieldInstance.Alive()) return;
        // A flash that still fades would take the bubble with it.
        if (fade is { IsFinished: false }) fade.Interrupt();
        (fade, isShieldFlashing) = (null, false);
        fireShieldInstance.On = on;
        if (fireShieldScreenTransitioner.Alive()) fireShieldScreenTransitioner.Showing = on;
        Dye(colour);
    }

    private void Dye(string colour)
    {
        var tone = ZELKUtilities.HexToColor(colour);
        if (fireShieldScreenTransitioner is TintScreenTransitioner tint)
        {
            (tint.showColor, tint.hideColor) = (tone, tone.WithAlpha(0));
        }
        if (fireShieldInstance.Alive() && fireShieldInstance.Get<View>() is { } bubble) bubble.OwnMaterial.Set("_Color", tone);
    }

    public void FlashByMoon()
    {
        if (!fireShieldInstance.Alive() || !fireShieldInstance.On) Show(true, ColourOfMoon);
        Flash(ColourOfMoon);
    }

    /// <summary>For a moment, unless it shines already.</summary>
    public bool Flash(string colour)
    {
        if (!fireShieldScreenTransitioner.Alive() || isShieldFlashing || IsSteady) return false;
        var bubble = fireShieldScreenTransitioner;
        isShieldFlashing = true;
        // The end of a lasting protection has switched it off.
        bubble.Thing.On = true;
        bubble.Showing = false;
        Dye(colour);
        var show = bubble.GetShowTransition(false);
        show.Finished += (_, _) =>
        {
            isShieldFlashing = false;
            if (bubble.Alive() && !IsSteady) (fade = bubble.GetHideTransition(false)).Begin();
        };
        (fade = show).Begin();
        return true;
    }
}
