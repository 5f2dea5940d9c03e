/// <summary>The charge of a worn vortex, and the lights on its collar that show it.</summary>
public partial class Vortex
{
    private void FindLights()
    {
        // Names count from 1 and indices from 0, so index 0 holds "vortex_collar_additive1". A
        // light that isn't found leaves a null, which SetLight passes over.
        m_lightObjects = new Thing?[m_numLights];
        for (var i = 0; i < m_numLights; i++) m_lightObjects[i] = Thing.FindBelow("vortex_collar_additive" + (i + 1));
        SetLights(0);
    }

    private void UpdateChargeLevel()
    {
        // The level is compared first so that a vortex on display lights its collar once, not
        // every frame.
        if (m_shopDemo && m_lightLevel != m_numLightSections) SetLights(m_numLightSections);
        if (m_shopDemo || m_dead || m_activatedByShark) return;
        ShowCharge();
        if (m_activated) Spend();
        else if (m_ready) m_flashTimer = (m_flashTimer + Clock.Delta * m_flashRate) % 1;
        else Charge();
    }

    private void ShowCharge()
    {
        // Once ready, the collar is dark for the first half of each flash cycle; at the default
        // rate of 6 it blinks six times a second until it is fired.
        var isDark = m_ready && !m_activated && m_flashTimer < 0.5f;
        // The cast rounds down: a charge of 0.5 gives 2.5, so 2 of the 5 sections are lit, and the
        // last one waits for a full charge.
        var sections = isDark ? 0 : Math.Clamp((int)(m_chargeLevel * m_numLightSections), 0, m_numLightSections);
        if (sections == m_lightLevel) return;
        SetLights(sections);
        // Dark and full are left out, or the blinking of a ready vortex would beep at each flash;
        // Charge plays the beep for full itself.
        if (sections is > 0 and < m_numLightSections) App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_VortexBeep, Thing.Position);
    }

    private void Spend()
    {
        m_activeTimer += Clock.Delta;
        if (m_activeTimer < m_activeTime) return;
        m_chargeLevel = 0;
        // Clearing m_pressReady as well means that a boost still held must be let go before it can
        // fire the next charge.
        m_ready = m_activated = m_pressReady = false;
        RequestDisable();
        m_audioActivated.OrNone()?.Stop();
    }

    private void Charge()
    {
        m_chargeLevel += Clock.Delta * m_chargeUpRate;
        if (m_chargeLevel < 1) return;
        m_chargeLevel = 1;
        m_ready = true;
        // Spend counts up from here, so the timer has to be back at 0 before the vortex can be
        // fired again.
        m_activeTimer = 0;
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_VortexCharge, m_audioReady);
        App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_VortexBeep, Thing.Position);
    }

    public void SetLights(int num)
    {
        m_lightLevel = num;
        for (var section = 1; section <= m_numLightSections; section++) SetLightSection(section, section <= num);
    }

    /// <summary>The first section is the light at the bottom; the others climb both sides of the collar.</summary>
    public void SetLightSection(int section, bool on)
    {
        // With 5 sections the bottom is index 4: section 1 sets it twice, section 2 sets 3 and 5,
        // and section 5 sets 0 and 8. With the default 8 lights there is no index 8, which the
        // length check in SetLight allows for.
        const int bottom = m_numLightSections - 1;
        SetLight(bottom - (section - 1), on);
        SetLight(bottom + (section - 1), on);
    }

    private void SetLight(int i, bool on) { if (i < m_lightObjects.Length && m_lightObjects[i].OrNone() is { } light) light.On = on; }
}
