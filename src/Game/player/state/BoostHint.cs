namespace ZELK;

/// <summary>Who has not boosted for a while is told that one can.</summary>
internal sealed class BoostHint
{
    private const float m_boostedTimeLimit = 28;

    private string m_firstBoostMessage = "";
    private bool m_hasBoosted;
    private float m_boostedTimer;

    public void Prepare() => m_firstBoostMessage = Localization.Get("INGAME_FIRST_BOOST");

    /// <summary>It has found out by itself.</summary>
    public void Learn() => m_hasBoosted = true;

    public void Update()
    {
        if (m_hasBoosted) return;
        m_boostedTimer += Clock.Delta;
        if (m_boostedTimer <= m_boostedTimeLimit || PlatformUtils.Instance.IsConsole) return;
        m_boostedTimer = 0;
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.ShowMessage(ScreenMessage.EPresetStyle.Info, m_firstBoostMessage, messages.m_defaultColor, messages.m_defaultMaterial);
    }
}
