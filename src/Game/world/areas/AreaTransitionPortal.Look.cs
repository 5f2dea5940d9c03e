/*
 * Blends the look of a portal between closed and open. RememberOpenLook stores the full rates and
 * spins once, and Output multiplies them by an amount from 0 to 1. UpdatePortalFxState starts the
 * tween that drives Output, so m_portalOpen must be up to date before it is called.
 */
using TransitionFramework;

/// <summary>An open portal whirls and shines; a closed one comes to rest and fades.</summary>
public partial class AreaTransitionPortal
{
    private void RememberOpenLook()
    {
        // Has to run before the first Output, which would otherwise scale by zeros and empty
        // arrays.
        m_initialParticlesEmissionRate = m_bubbleParticles.Rate ?? m_bubbleParticles.Preset!.Rate;
        m_initialBubbleSpinAmount = m_bubblesSpinner.SpinAmount;
        m_initialPortalSpinAmounts = Array.ConvertAll(m_portalSpinners, static ring => ring.SpinAmount);
        m_portalSpinnerRenderers = Array.ConvertAll(m_portalSpinners, static ring => ring.Get<View>());
        m_bubbleParticles.Emits = false;
        // Each one is queued one step later than the one before: the first keeps its place, the
        // third moves by 2.
        for (var i = 0; i < m_renderersToOffset.Length; i++) m_renderersToOffset[i].OwnMaterial.Queue += i;
    }

    public void UpdatePortalFxState()
    {
        triggerBossCam.On = m_portalOpen;
        // The tween starts from GetStartValue, so a portal that changes its mind halfway goes on
        // from there without a jump.
        TweenFactory.ValueTo(Thing, m_portalOpen ? 1 : 0, this, duration: SecondsToOpen).Begin();
        for (var i = 0; i < m_cooldownIndicators.Length; i++) Light(i, m_portalOpen);
    }

    protected void Light(int indicator, bool isLit) =>
        m_cooldownIndicators[indicator].Material = isLit ? m_cooldownIndicatorOnMaterial : m_cooldownIndicatorOffMaterial;

    public virtual float GetStartValue() => m_portalAnimationAmount;

    /// <summary>From 0, closed, to 1, open.</summary>
    public virtual void Output(float value)
    {
        m_portalAnimationAmount = value;
        (m_bubbleParticles.Emits, m_bubbleParticles.Rate) = (value > 0, m_initialParticlesEmissionRate * value);
        m_bubblesSpinner.SpinAmount = m_initialBubbleSpinAmount * value;
        for (var i = 0; i < m_portalSpinners.Length; i++)
        {
            m_portalSpinners[i].SpinAmount = m_initialPortalSpinAmounts[i] * value;
            if (m_portalSpinnerRenderers[i].OrNone() is { } ring) ring.OwnMaterial.Set("_Alpha", value * OpenAlpha);
        }
        m_portalWormhole.OwnMaterial.Set("_Alpha", value * OpenAlpha);
    }
}
