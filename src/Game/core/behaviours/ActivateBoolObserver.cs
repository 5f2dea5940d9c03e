/*
 * Mirrors an observed bool in the on state of its object: read once when the component comes on,
 * then followed through the subject's change event.
 */
using TransitionFramework;

/// <summary>Shows its object as long as the observed value is true.</summary>
public sealed class ActivateBoolObserver : MonoObserver<Subject<bool>>
{
    protected override void StartObserving(Subject<bool> subject) => subject.Changed += HandleChanged;

    protected override void StopObserving(Subject<bool> subject) => subject.Changed -= HandleChanged;

    /// <summary>
    /// Without a subject the object goes off again at once.
    /// </summary>
    protected override void SwitchedOn() => Thing.On = Model != null && Model.GetValue();

    protected override void Removed() => Model = null;

    private void HandleChanged(object? sender, Subject<bool>.SubjectChangedEventArgs e)
    {
        if (this.Alive()) Thing.On = e.NewValue;
    }
}
