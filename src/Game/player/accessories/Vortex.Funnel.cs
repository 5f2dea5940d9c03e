/// <summary>What is seen of a vortex: a spinning main part, and rings that slide to and fro along its outline.</summary>
public partial class Vortex
{
    /// <summary>How far a ring strays from the axis, how much faster it spins than the one before, and its slides a second.</summary>
    private const float RingWobble = 1.5f, RingSpeedUp = 1.13f, RingSlides = 0.6f;

    private void TakeRings(Thing effect)
    {
        m_transMainBit = effect.Child(m_mainBitName);
        m_transRings = Array.ConvertAll(m_ringNames, name => effect.Child(name)!);
        m_ringRot = Array.ConvertAll(m_ringNames, static _ => Dice.Between(0, 360) % 360);
        m_ringOffset = Array.ConvertAll(m_ringNames, static _ => new Vector3(0, Dice.Between(-1, 1), Dice.Between(-1, 1)) * RingWobble);
        m_ringPosPhase = new float[m_transRings.Length];
        for (var i = 1; i < m_ringPosPhase.Length; i++) m_ringPosPhase[i] = i / (m_ringPosPhase.Length - 1f);
        m_renderers = effect.GetAllBelow<View>(withInactive: true);
    }

    /// <summary>The outline, from the mouth at 0 to the rim at 1.</summary>
    public Vector3 GetSplinePoint(float t) => Util.GetSimpleSplinePoint(m_splinePoint0, m_splinePoint1, m_splinePoint2, t);

    public void SetEffectAlpha(float a) { foreach (var view in m_renderers) view.OwnMaterial.Set("_TintColor", new Colour(a, a, a)); }

    public void EnableRenderers(bool on) { if (m_effectRootTrans.Alive()) m_effectRootTrans.On = on; }

    private void UpdateVisualEffect()
    {
        if (m_transMainBit.Alive()) m_transMainBit.LocalAngles = new Vector3(m_mainRot, 0, 0);
        m_mainRot = (m_mainRot + Clock.Delta * m_spinRateMain) % 360;
        for (var i = 0; i < m_transRings.Length; i++) MoveRing(i);
        if (m_state is not (State.fadingIn or State.fadingOut)) return;
        var (goal, then) = m_state == State.fadingIn ? (1, State.on) : (0, State.off);
        m_fadeAlpha = Maths.MoveTowards(m_fadeAlpha, goal, Clock.Delta);
        SetEffectAlpha(m_fadeAlpha);
        if (m_fadeAlpha == goal) m_state = then;
        EnableRenderers(m_state != State.off);
    }

    private void MoveRing(int i)
    {
        var ring = m_transRings[i];
        ring.LocalAngles = new Vector3(m_ringRot[i], 0, 0);
        m_ringRot[i] = (m_ringRot[i] + Clock.Delta * m_spinRateRings * MathF.Pow(RingSpeedUp, i)) % 360;
        var t = (MathF.Sin(MathF.Tau * m_ringPosPhase[i]) + 1) / 2;
        var outline = GetSplinePoint(t);
        var width = outline.Y * m_ringHeightScaler * m_outerRingExtraScale;
        ring.LocalPosition = new Vector3(outline.X, 0, 0) + m_ringOffset[i] * t;
        ring.LocalScale = new Vector3(1, width, width);
        m_ringPosPhase[i] = (m_ringPosPhase[i] + Clock.Delta * RingSlides) % 1;
    }

    /// <summary>In a turn the model swings round before the body follows.</summary>
    protected void UpdateEffectRotation()
    {
        if (m_shopDemo || !m_effectRootTrans.Alive()) return;
        if (GameLogic.player is { animControl.rootBone: { } root }) m_effectRootTrans.Rotation = root.Rotation;
    }
}
