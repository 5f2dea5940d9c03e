/*
 * Fits two sharks with abilities of the dash kind, and one of them with a skin that shows its
 * health. Both methods marked for zadirevo add their own component to the same root, and neither
 * uses what the other sets up.
 */
using Kind = ZELK.Player.SpecialAbility;

namespace SharkTide.Content.player.powers;

/// <summary>The sharks whose boost turns the body itself into a weapon.</summary>
internal static class DashPowers
{
    [PowerOf(SharkType.zadirevo)]
    private static void HornBlade(SharkBuilder shark)
    {
        var dash = shark.Ability(Kind.Dash, shark.Root.Add<ZadirevoDashAbility>());
        (dash.m_sfx, dash.m_audioSource) = (Sfx.sfx_zadirevo_hornblade, shark.Voice(Powers.ToolVoice));
        dash.m_locId = "IG_TEXTPULSE_SHARKNAME_HORNBLADE";
        // Shares of the body's length keep both bursts at the horn at every size: a length of 5
        // puts them 3.1 ahead and 0.4 up.
        var horn = new Vector3(0.62f, 0.08f, 0) * shark.Length;
        dash.m_dashParticle = shark.Effect("dashStart", horn);
        dash.m_shineParticle = shark.Effect("dashShine", horn);
        dash.m_fastParticle = shark.Effect("dashStreaks");
    }

    /// <summary>Its back is blue, yellow or red, as its health is.</summary>
    [PowerOf(SharkType.zadirevo)]
    private static void HealthColour(SharkBuilder shark)
    {
        // Copied first, so that these mask colours stay off whatever else uses the material.
        shark.Skin.Material = shark.Skin.Material!.OwnCopy().Keyword("COLOUR_MASK")
            .Set("_ColorG", Colour.Hex("CDEFF2")).Set("_ColorB", Colour.Hex("17496C"));
        var glow = shark.Root.Add<Luminiscence>();
        glow.m_renderer = shark.Skin;
        glow.m_colorHigh = Colour.Hex("2478B8");
        glow.m_colorMedium = Colour.Hex("F0B020");
        glow.m_colorLow = Colour.Hex("E8302A");
    }

    [PowerOf(SharkType.mosasaurEvolved)]
    private static void SteelScales(SharkBuilder shark) =>
        shark.Ability(Kind.Dash, shark.Root.Add<SteelScalesAbility>()).m_twirlVFX = shark.Effect("steelTwirl");
}
