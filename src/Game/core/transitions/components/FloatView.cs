/*
 * Turns the changes of an observed number into tweens of the value shown. The initial value is
 * taken over directly; a later one adds a transition to the event's list, which is not begun here.
 * The tween gets this view as its helper, and values that reach Output are stored by
 * HandleFloatUpdate.
 */
namespace TransitionFramework;

/// <summary>Follows an observed number smoothly. Derived views show it.</summary>
[Unplaced("the display's bars follow their values themselves")]
public class FloatView : MonoView<Subject<float>>, FloatTweenOutput.IFloatTweenOutputHelper
{
    /// <summary>Falls at once and rises slowly.</summary>
    [Stored] public bool instantWhenDecreasing;
    [Stored] public float tweenDuration;
    [Stored] public string easeType = "Linear";
    private float m_currentValue;

    public float TweenDuration { get => tweenDuration; set => tweenDuration = value; }
    public string EaseType { get => easeType; set => easeType = value; }

    protected override void StartObserving(Subject<float> subject) => subject.Changed += HandleChanged;

    protected override void StopObserving(Subject<float> subject) => subject.Changed -= HandleChanged;

    public virtual float GetStartValue() => m_currentValue;

    public virtual void Output(float value) => HandleFloatUpdate(value);

    protected virtual Transition CreateUpdateTransition(float oldValue, float newValue)
    {
        // oldValue is the number shown, not the subject's: while rising to 10 and shown at 4, a
        // drop to 6 is still a rise and takes tweenDuration.
        var duration = instantWhenDecreasing && oldValue > newValue ? 0 : tweenDuration;
        return TweenFactory.ValueTo(Thing, newValue, this, null, duration, TweenFactory.GetEaserByName(easeType));
    }

    /// <summary>
    /// An override has to call this one, or the next change is measured from a stale value.
    /// </summary>
    protected virtual void HandleFloatUpdate(float value) => m_currentValue = value;

    private void HandleChanged(object? sender, Subject<float>.SubjectChangedEventArgs e)
    {
        if (e.Initialising) HandleFloatUpdate(e.NewValue);
        else if (e.NewValue != e.OldValue) e.Transitions.Add(CreateUpdateTransition(m_currentValue, e.NewValue));
    }
}
