/*
 * Drives the emission of a set of skinned bodies from two sources: a blink that swings between a
 * lowest and a highest intensity, and steady lights that other components register through Shine.
 * Frame works out the blink, and Write puts the greater of blink and steady light on the
 * materials. So the end of a blink leaves the steady light standing.
 */
namespace ZELK;

/// <summary>Lets bodies glow on and off.</summary>
public sealed class EmissionFading : Component
{
    public enum EGlowState { GlowUp = 0, GlowDown = 1, NumStates = 2 }

    private const string Emission = "_EmissionIntensity";

    [Stored] public SkinnedView[] m_renderer = [];
    [Stored] public float m_minIntensity;
    [Stored] public float m_maxIntensity = 1;

    /// <summary>Seconds from dark to bright.</summary>
    [Stored] public float m_fadeMaxTime = 0.2f;
    private float m_fadeCurrentTime;
    private float m_currentIntensity;
    private EGlowState m_state;
    private bool m_blink;
    private readonly Dictionary<Component, float> m_steadyLights = [];
    private float m_steadyIntensity;

    public bool Blink
    {
        get => m_blink;
        set
        {
            m_blink = value;
            // A 0 lets only the steady light through. Phase and direction are kept, so a later
            // blink goes on from there.
            if (!value) Write(0);
        }
    }

    /// <summary>A light that lasts until the same power sets it to 0. Of all lights the brightest is seen.</summary>
    public void Shine(Component power, float intensity)
    {
        m_steadyLights[power] = intensity;
        m_steadyIntensity = 0;
        // Searched anew because a light may have been lowered: of 0.3 and 0.8, setting the second
        // to 0 must bring the maximum down to 0.3.
        foreach (var light in m_steadyLights.Values) m_steadyIntensity = MathF.Max(m_steadyIntensity, light);
        Write(m_blink ? m_currentIntensity : 0);
    }

    protected override void FirstFrame()
    {
        m_currentIntensity = m_minIntensity;
        Write(0);
    }

    protected override void Frame()
    {
        if (!m_blink || m_renderer.Length == 0) return;
        var (from, to) = m_state == EGlowState.GlowUp ? (m_minIntensity, m_maxIntensity) : (m_maxIntensity, m_minIntensity);
        // A fade time of 0 would divide by zero, so it jumps to the end value.
        m_currentIntensity = m_fadeMaxTime > 0 ? Maths.Lerp(from, to, m_fadeCurrentTime / m_fadeMaxTime) : to;
        m_fadeCurrentTime += Clock.Delta;
        // One frame more, so that the full value is seen.
        if (m_fadeCurrentTime >= m_fadeMaxTime + Clock.Delta)
        {
            m_fadeCurrentTime = 0;
            m_state = m_state == EGlowState.GlowUp ? EGlowState.GlowDown : EGlowState.GlowUp;
        }
        Write(m_currentIntensity);
    }

    private void Write(float intensity)
    {
        foreach (var body in m_renderer) if (body.Alive() && body.Materials.Length > 0) body.OwnMaterial.Set(Emission, MathF.Max(intensity, m_steadyIntensity));
    }
}
