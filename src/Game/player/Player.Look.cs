using Style = ScreenMessage.EPresetStyle;

namespace ZELK;

/// <summary>The colours that tell how the shark is, and what the screen says about it.</summary>
public partial class Player
{
    private static readonly Colour tintOfIce = new(0, 0, 1), tintOfAntidote = new(0, 1, 1), tintOfHunger = new(1, 0, 0);

    private const float TintFadesPerSecond = 2;

    // ---- words

    private static ScreenMessage? Messages => GameLogic.Messages.OrNone();

    private static void SayPlainly(Style style, string key)
    {
        if (Messages.OrNone() is { } messages) messages.Say(style, key, messages.m_defaultColor, messages.m_defaultMaterial);
    }

    private static void SayAlarmed(Style style, string key)
    {
        if (Messages.OrNone() is { } messages) messages.Say(style, key, messages.m_dangerColor, messages.m_dangerMaterial);
    }

    /// <summary>In the colours of the sea.</summary>
    private static void SayWet(Style style, string key)
    {
        if (Messages.OrNone() is { } messages) messages.Say(style, key, messages.m_waterColor, messages.m_waterMaterial);
    }

    /// <summary>In the colours of what multiplies points.</summary>
    private static void SayProudly(Style style, string key)
    {
        if (Messages.OrNone() is { } messages) messages.Say(style, key, messages.m_multiplierColor, messages.m_multiplierMaterial);
    }

    // ---- tint

    /// <summary>Two pulses a second, between half and full.</summary>
    private static float Pulse(float seconds) => (MathF.Sin(MathF.Tau * (2 * seconds - MathF.Floor(2 * seconds))) + 3) / 4;

    private void UpdateTint()
    {
        if (frost.IsOn) Glow(Pulse(frost.TimeLeft), tintOfIce);
        else if (poison.IsOn) m_damageTintBlend = Pulse(poison.TimeLeft);
        else if (poison.ProtectedFor > 0) Glow(Pulse(poison.ProtectedFor), tintOfAntidote);
        else if (m_healthPower != 0 && m_healthPower < StarvingHealth) Glow(Pulse((float)(Clock.Now % 1)), tintOfHunger);
        else m_damageTintBlend = MathF.Max(m_damageTintBlend - TintFadesPerSecond * Clock.RealDelta, 0);
        ShowTint();
        DyeAccessories();
    }

    private void Glow(float blend, Colour tint) => (m_damageTintBlend, m_damageTint) = (blend, tint);

    private void ShowTint()
    {
        // What is black cannot be blended in: it darkens instead.
        var darkens = m_damageTint is { R: 0, G: 0, B: 0 };
        foreach (var view in m_modelRenderers)
        {
            if (!view.Alive()) continue;
            var skin = view.OwnMaterial;
            if (skin.HasKeyword("TINT_ON") != (m_damageTintBlend != 0)) skin.Keyword("TINT_ON", m_damageTintBlend != 0);
            if (m_damageTintBlend == 0) continue;
            skin.Set("_Tint", darkens ? Colour.White : m_damageTint);
            skin.Set("_TintIntensity", darkens ? -m_damageTintBlend : m_damageTintBlend);
        }
    }

    /// <summary>What the shark wears shows what it shows.</summary>
    private void DyeAccessories()
    {
        if (m_cachedAccessories.Count == 0) return;
        for (var i = m_modelRenderers.Count - 1; i >= 0; i--)
        {
            if (!m_modelRenderers[i].Alive()) continue;
            var skin = m_modelRenderers[i].OwnMaterial;
            if (!skin.Has("_Tint") || !skin.Has("_TintIntensity")) continue;
            var colour = skin.GetColour("_Tint");
            var blend = skin.HasKeyword("TINT_ON") ? skin.GetNumber("_TintIntensity") : 0;
            foreach (var item in m_cachedAccessories) if (item.Alive() && item.m_canTint) item.SetTint(colour, blend);
            return;
        }
    }

    // ---- water

    private void UpdateWaterEffects()
    {
        var isCarried = m_movementControl.Alive() && m_movementControl.waterCurrentVelocity != Vector3.Zero;
        if (isCarried == m_WaterCurrentFlipFlop) return;
        m_WaterCurrentFlipFlop = isCarried;
        if (isCarried) SayWet(Style.Info, "IG_TEXTPULSE_UNDERWATER");
    }
}
