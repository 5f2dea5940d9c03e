/*
 * Wake notes the resting place, and both ways are reckoned from it rather than from the current
 * position, so repeated shows and hides do not drift. Wake must have run before a transition is
 * asked for.
 */
namespace TransitionFramework;

/// <summary>Comes in from one side and leaves to another.</summary>
[Unplaced("menus and windows open in ways of their own")]
public class MoveScreenTransitioner : TweenScreenTransitioner
{
    [Stored] public Vector3 showStartOffset;
    [Stored] public Vector3 hideEndOffset;
    private Vector3 m_initialPosition;
    private Thing? m_cachedTransform;

    public Thing CachedTransform => m_cachedTransform!;

    protected override void Wake()
    {
        m_cachedTransform = Thing;
        m_initialPosition = Thing.LocalPosition;
    }

    protected override Transition CreateShowTransition(bool instant)
    {
        // Jumps when the transition is made, not when it begins. With a rest at X 100 and an
        // offset of -300, it starts at -200 and moves to 100.
        CachedTransform.LocalPosition = m_initialPosition + showStartOffset;
        return TweenFactory.MoveTo(Thing, m_initialPosition, null, instant ? 0 : showDuration, ShowEaser, isLocal: true);
    }

    protected override Transition CreateHideTransition(bool instant) =>
        TweenFactory.MoveTo(Thing, m_initialPosition + hideEndOffset, null, instant ? 0 : hideDuration, HideEaser, isLocal: true);
}
