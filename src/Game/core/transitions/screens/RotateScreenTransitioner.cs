/*
 * Wake notes the resting angles, and a show turns to them while a hide turns away from them by
 * hideEndOffset. Wake must come before either.
 */
namespace TransitionFramework;

/// <summary>Turns in and turns away.</summary>
[Unplaced("menus and windows open in ways of their own")]
public class RotateScreenTransitioner : TweenScreenTransitioner
{
    /// <summary>Degrees.</summary>
    [Stored] public Vector3 showStartOffset;
    [Stored] public Vector3 hideEndOffset;
    private Vector3 m_initialRotation;
    private Thing? m_cachedTransform;

    protected override void Wake()
    {
        m_cachedTransform = Thing;
        m_initialRotation = Thing.LocalAngles;
    }

    protected override Transition CreateShowTransition(bool instant)
    {
        // Set as soon as the show is asked for, so the object is already turned away if the
        // transition has to wait.
        m_cachedTransform!.LocalAngles = m_initialRotation + showStartOffset;
        var shown = Maths.FromAngles(m_initialRotation);
        return TweenFactory.RotateTo(Thing, shown, null, instant ? 0 : showDuration, ShowEaser, isLocal: true);
    }

    protected override Transition CreateHideTransition(bool instant)
    {
        // The summed angles become a single rotation, so whole turns are lost: an offset of 360
        // degrees ends where it rests.
        var hidden = Maths.FromAngles(m_initialRotation + hideEndOffset);
        return TweenFactory.RotateTo(Thing, hidden, null, instant ? 0 : hideDuration, HideEaser, isLocal: true);
    }
}
