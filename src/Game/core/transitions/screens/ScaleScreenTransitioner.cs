/*
 * Tweens the local scale to showScale or hideScale. A show sets no starting scale, so it grows
 * from whatever scale the object has then.
 */
namespace TransitionFramework;

/// <summary>Grows in and shrinks away.</summary>
[Unplaced("menus and windows open in ways of their own")]
public class ScaleScreenTransitioner : TweenScreenTransitioner
{
    [Stored] public Vector3 showScale = Vector3.One;
    /// <summary>
    /// Zero unless set, so a hide shrinks the object to nothing.
    /// </summary>
    [Stored] public Vector3 hideScale;

    protected override Transition CreateShowTransition(bool instant) =>
        TweenFactory.ScaleTo(Thing, showScale, null, instant ? 0 : showDuration, ShowEaser, isLocal: true);

    protected override Transition CreateHideTransition(bool instant) =>
        TweenFactory.ScaleTo(Thing, hideScale, null, instant ? 0 : hideDuration, HideEaser, isLocal: true);
}
