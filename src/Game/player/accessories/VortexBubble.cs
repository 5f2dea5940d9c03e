/// <summary>A bubble that swirls through the funnel of the shark's vortex, again and again.</summary>
public sealed class VortexBubble : Component
{
    private const float m_rotRateMin = 0.6f, m_rotRateMax = 2, m_moveRateMin = 0.8f, m_moveRateMax = 1.6f;
    private const float m_radiusScale = 1.4f, m_fixedAlphaScale = 0.5f;
    private const float Scatter = 5, Smallest = 0.2f, Largest = 0.5f, Thickness = 0.01f;

    private View m_renderer = null!;
    private Vortex? m_vortex;
    private float m_rotPhase, m_movePhase, m_rotRate, m_moveRate;

    protected override void FirstFrame()
    {
        (m_renderer, m_vortex) = (Get<View>()!, GameLogic.player?.vortex);
        var size = Dice.Between(Smallest, Largest) / App.sharkStats.sharkScale;
        // This place lasts only until Frame first finds the bubble visible and the vortex alive,
        // and puts it on the outline.
        Thing.LocalPosition = Dice.InsideSphere() * Scatter;
        Thing.LocalScale = new Vector3(size, size, Thickness);
        // A random start spreads the bubbles along the funnel, so that they don't travel in one
        // clump.
        m_movePhase = Dice.Value;
        ChooseWay();
    }

    /// <summary>
    /// Picks a new angle and new rates but leaves m_movePhase alone, so the place along the funnel
    /// is kept.
    /// </summary>
    private void ChooseWay()
    {
        m_rotPhase = Dice.Value;
        m_rotRate = Dice.Between(m_rotRateMin, m_rotRateMax);
        m_moveRate = Dice.Between(m_moveRateMin, m_moveRateMax);
    }

    protected override void Frame()
    {
        // Above a height of 0 the bubble is hidden and both phases stand still; it goes on from
        // the same phases once it is back at 0 or below.
        m_renderer.Visible = Thing.Position.Y <= 0;
        if (!m_renderer.Visible || !m_vortex.Alive()) return;
        // The phase is turned round because the outline runs from mouth to rim: phase 0 is at the
        // rim, and a growing phase carries the bubble in towards the mouth.
        var outline = m_vortex.GetSplinePoint(1 - m_movePhase);
        var (sin, cos) = MathF.SinCos(MathF.Tau * m_rotPhase);
        Thing.LocalPosition = new Vector3(outline.X, sin * outline.Y * m_radiusScale, cos * outline.Y * m_radiusScale);
        m_rotPhase = (m_rotPhase + Clock.Delta * m_rotRate) % 1;
        m_movePhase += Clock.Delta * m_moveRate;
        if (m_movePhase >= 1) ChooseWay();
        m_movePhase = (m_movePhase + Clock.Delta * m_moveRate) % 1;
        m_renderer.OwnMaterial.Set("_TintColor", Colour.White.WithAlpha(m_vortex.fadeAlpha * m_fixedAlphaScale));
    }

    /// <summary>
    /// Undoes each frame the turn taken over from the parent, so the thin disc keeps facing the
    /// same way however the funnel rolls.
    /// </summary>
    protected override void AfterFrame() => Thing.Rotation = Quaternion.Identity;
}
