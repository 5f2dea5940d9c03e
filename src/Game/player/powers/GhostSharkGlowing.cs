/*
 * Fades the rim light of a set of renderers up and down between two intensities. Switching the
 * component on or off toggles the shader feature, while Frame moves the intensity along and swaps
 * the direction at each end. Both write to each renderer's OwnMaterial and pass over renderers
 * that are gone.
 */
namespace ZELK;

/// <summary>The rim of a ghostly body pulses while this is on.</summary>
public sealed class GhostSharkGlowing : Component
{
    public enum EGlowState { GlowUp = 0, GlowDown = 1, NumStates = 2 }

    [Stored] public SkinnedView[] m_renderer = [];
    private CrossWallsAbility? m_crossWallAbility;
    [Stored] public float m_minIntensity = 1.33f, m_maxIntensity = 5;

    /// <summary>Seconds from dim to bright.</summary>
    [Stored] public float m_glowMaxTime = 0.2f;
    private float m_glowCurrentTime, m_currentIntensity;
    private EGlowState m_state;

    protected override void FirstFrame()
    {
        // May be missing; Frame then pulses without a break.
        m_crossWallAbility = Get<CrossWallsAbility>();
        SetFresnelActive(true);
        SetFresnelIntensity(m_minIntensity);
    }

    protected override void SwitchedOn() => SetFresnelActive(true);
    protected override void SwitchedOff() => SetFresnelActive(false);

    public void SetFresnelActive(bool value)
    {
        foreach (var body in m_renderer) if (body.Alive()) body.OwnMaterial.Set("_EnableFresnel", value ? 1 : 0).Keyword("FRESNEL_ON", value);
    }

    public void SetFresnelIntensity(float value)
    {
        foreach (var body in m_renderer) if (body.Alive()) body.OwnMaterial.Set("_FresnelIntensity", value);
    }

    protected override void Frame()
    {
        // The timer stands still as well while the shark crosses a wall, so the pulse later goes
        // on from where it stopped.
        if (m_crossWallAbility.Alive() && m_crossWallAbility.IsCrossing) return;
        var (from, to) = m_state == EGlowState.GlowUp ? (m_minIntensity, m_maxIntensity) : (m_maxIntensity, m_minIntensity);
        // Uses the time before this frame is added, so each phase starts exactly at its first
        // value. By default, 0.1 seconds into the rise gives the middle, about 3.17.
        m_currentIntensity = Maths.Lerp(from, to, m_glowCurrentTime / m_glowMaxTime);
        m_glowCurrentTime += Clock.Delta;
        // One frame more, so that the full value is seen.
        if (m_glowCurrentTime >= m_glowMaxTime + Clock.Delta)
        {
            m_glowCurrentTime = 0;
            m_state = m_state == EGlowState.GlowUp ? EGlowState.GlowDown : EGlowState.GlowUp;
        }
        SetFresnelIntensity(m_currentIntensity);
    }
}
