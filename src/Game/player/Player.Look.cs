using Style = ScreenMessage.EPresetStyle;

namespace ZELK;

/// <summary>The colours that tell how the shark is, and what the screen says about it.</summary>
public partial class Player
{
    private static readonly Colour tintOfIce = new(0, 0, 1), tintOfAntidote = new(0, 1, 1), tintOfHunger = new(1, 0, 0);

    private readonly Tint tint = new();

    /// <summary>Its own body, without what it wears and what shines round it.</summary>
    public IReadOnlyList<View> BodyViews => m_modelRenderers;

    // ---- words

    private static void SayPlainly(Style style, string key)
    {
        if (GameLogic.Messages.OrNone() is { } messages) messages.Say(style, key, messages.m_defaultColor, messages.m_defaultMaterial);
    }

    private static void SayAlarmed(Style style, string key)
    {
        if (GameLogic.Messages.OrNone() is { } messages) messages.Say(style, key, messages.m_dangerColor, messages.m_dangerMaterial);
    }

    /// <summary>In the colours of the sea.</summary>
    private static void SayWet(Style style, string key)
    {
        if (GameLogic.Messages.OrNone() is { } messages) messages.Say(style, key, messages.m_waterColor, messages.m_waterMaterial);
    }

    /// <summary>In the colours of what multiplies points.</summary>
    private static void SayProudly(Style style, string key)
    {
        if (GameLogic.Messages.OrNone() is { } messages) messages.Say(style, key, messages.m_multiplierColor, messages.m_multiplierMaterial);
    }

    // ---- tint

    /// <summary>Two pulses a second, between half and full.</summary>
    private static float Pulse(float seconds) => (MathF.Sin(MathF.Tau * (2 * seconds - MathF.Floor(2 * seconds))) + 3) / 4;

    private void UpdateTint()
    {
        if (frost.IsOn) tint.Set(Pulse(frost.TimeLeft), tintOfIce);
        else if (poison.IsOn) tint.Set(Pulse(poison.TimeLeft), tintOfPoison);
        else if (poison.ProtectedFor > 0) tint.Set(Pulse(poison.ProtectedFor), tintOfAntidote);
        else if (m_healthPower != 0 && m_healthPower < StarvingHealth) tint.Set(Pulse((float)(Clock.Now % 1)), tintOfHunger);
        else tint.Fade();
        tint.Show(m_modelRenderers, m_cachedAccessories);
    }

    // ---- water

    private void UpdateWaterEffects()
    {
        var isCarried = m_movementControl.Alive() && m_movementControl.waterCurrentVelocity != Vector3.Zero;
        if (isCarried == m_WaterCurrentFlipFlop) return;
        m_WaterCurrentFlipFlop = isCarried;
        if (isCarried && !isDead) SayWet(Style.Info, "IG_TEXTPULSE_UNDERWATER");
    }
}
