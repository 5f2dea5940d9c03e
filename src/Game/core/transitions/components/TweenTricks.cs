/*
 * Starts an endlessly cycling tween on the first frame and serves as its helper: the tween reads
 * GetStartValue when it begins, then feeds Output numbers towards 1.
 */
using TransitionFramework;

/// <summary>Bobs up and down along a curve, a second a round.</summary>
public class TweenTricks : Component, FloatTweenOutput.IFloatTweenOutputHelper
{
    [Stored] public Curve m_localYPositionCurve = Curve.Constant(0);
    private float m_currentTweenValue;

    protected override void FirstFrame() => TweenFactory.ValueTo(
        Thing, 1, this, null, 1, TweenFactory.GetEaserByName("Linear"), TimeBasedTransition.PlaybackMode.Cycle).Begin();

    public float GetStartValue() => m_currentTweenValue;

    public void Output(float value)
    {
        m_currentTweenValue = value;
        // Writes X and Z as 0, so the object is held at its parent's origin on those axes.
        Thing.LocalPosition = new Vector3(0, m_localYPositionCurve.At(value), 0);
    }
}
