/*
 * Fades a material between hideColor and showColor by tweening one number, 0 for hidden and 1 for
 * shown. Both transitions hand this object to the tween as its helper, with GetStartValue for the
 * start and Output for each new number. Output remembers the last number, so a fade turned round
 * at 0.4 starts from 0.4.
 */
using TransitionFramework;

/// <summary>Fades the colour of its material. It takes its time even for an instant show or hide.</summary>
public class TintScreenTransitioner : TweenScreenTransitioner, FloatTweenOutput.IFloatTweenOutputHelper
{
    [Stored] public Colour hideColor = new(0, 0, 0, 0);
    [Stored] public Colour showColor = Colour.White;
    private Material? m_cachedMaterial;
    private float m_currentTweenValue;

    protected override void Wake() => m_cachedMaterial = Get<View>()?.OwnMaterial;

    protected override Transition CreateShowTransition(bool instant) =>
        TweenFactory.ValueTo(Thing, 1, this, null, showDuration, ShowEaser);

    protected override Transition CreateHideTransition(bool instant) =>
        TweenFactory.ValueTo(Thing, 0, this, null, hideDuration, HideEaser);

    public float GetStartValue() => m_currentTweenValue;

    public void Output(float value)
    {
        m_currentTweenValue = value;
        m_cachedMaterial?.Set("_Color", Colour.Lerp(hideColor, showColor, value));
    }
}
