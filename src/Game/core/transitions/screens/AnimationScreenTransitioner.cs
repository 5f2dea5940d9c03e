/*
 * Supplies the two transitions that ScreenTransitioner asks for, each playing a clip on the shared
 * animationController. ScreenTransitioner then adds the handlers that turn the object on and off.
 */
using static TransitionFramework.TimeBasedTransition;

namespace TransitionFramework;

/// <summary>Shows and hides by clips, each forwards or backwards.</summary>
[Unplaced("menus and windows open in ways of their own")]
public class AnimationScreenTransitioner : ScreenTransitioner
{
    [Stored] public ClipPlayer animationController = null!;
    [Stored] public Clip showClip = null!;
    [Stored] public Clip hideClip = null!;
    [Stored] public bool reverseShowClip;
    [Stored] public bool reverseHideClip;

    protected override Transition CreateShowTransition(bool instant) => Animate(showClip, instant, reverseShowClip);

    protected override Transition CreateHideTransition(bool instant) => Animate(hideClip, instant, reverseHideClip);

    /// <summary>
    /// The duration is 1 whatever the length of the clip, or 0 when instant. One clip can serve
    /// both ways: set it as showClip and hideClip and turn on reverseHideClip.
    /// </summary>
    private TweenTransition Animate(Clip clip, bool instant, bool reverse) => TweenFactory.Animate(Thing, animationController, clip,
        duration: instant ? 0 : 1, playbackMode: reverse ? PlaybackMode.Reverse : PlaybackMode.Once);
}
