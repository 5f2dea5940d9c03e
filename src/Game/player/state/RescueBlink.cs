namespace ZELK;

/// <summary>A shark that has come back to life blinks for a moment, and nobody can hurt it.</summary>
internal sealed class RescueBlink(Player shark)
{
    private const float m_deathFlashRate = 10;

    private float m_deathFlashingTimer, m_deathFlashPhase;

    public bool IsOn => m_deathFlashingTimer > 0;

    public void Begin(float seconds) => m_deathFlashingTimer = seconds;

    public void Update(List<View> body)
    {
        if (!IsOn) return;
        Show(body, m_deathFlashPhase > 0.5f);
        m_deathFlashPhase += Clock.Delta * m_deathFlashRate;
        if (m_deathFlashPhase > 1) m_deathFlashPhase = 0;
        m_deathFlashingTimer -= Clock.Delta;
        if (IsOn) return;
        m_deathFlashingTimer = 0;
        Show(body, true);
    }

    /// <summary>While something else moves the shark nobody counts its blinks, and it must not stay out of sight.</summary>
    public void Rest(List<View> body) { if (IsOn) Show(body, true); }

    private void Show(List<View> body, bool on)
    {
        if (body.Count == 0 || !body[0].Alive() || body[0].Visible == on) return;
        foreach (var view in Util.GetModelRenderers(shark.Thing) ?? []) view.Visible = on;
    }
}
