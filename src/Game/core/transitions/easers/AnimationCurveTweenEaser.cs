/// <summary>Follows a curve.</summary>
public class AnimationCurveTweenEaser : TweenEaser
{
    [Stored] private Curve m_animationCurve = Curve.Straight((0, 0), (1, 1));

    public Curve AnimationCurve { get => m_animationCurve; set => m_animationCurve = value; }

    /// <summary>
    /// With the default curve 0.25 gives 0.25, the same as LinearTweenEaser.
    /// </summary>
    public override float Ease(float normalizedTime) => m_animationCurve.At(normalizedTime);
}
