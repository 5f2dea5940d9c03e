namespace ZELK;

/// <summary>Who has not boosted for a while is told that one can.</summary>
internal sealed class BoostHint
{
    private const float m_boostedTimeLimit = 28;

    private bool m_hasBoosted;
    private float m_boostedTimer;

    /// <summary>It has found out by itself.</summary>
    public void Learn() => m_hasBoosted = true;

    public void Update()
    {
        if (m_hasBoosted) return;
        m_boostedTimer += Clock.Delta;
        if (m_boostedTimer <= m_boostedTimeLimit || PlatformUtils.Instance.IsConsole) return;
        m_boostedTimer = 0;
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        var text = Localization.Get(Input.JoystickNames.Count > 0 ? "INGAME_FIRST_BOOST_GAMEPAD" : "INGAME_FIRST_BOOST");
        messages.ShowMessage(ScreenMessage.EPresetStyle.Info, text, messages.m_defaultColor, messages.m_defaultMaterial);
    }
}
