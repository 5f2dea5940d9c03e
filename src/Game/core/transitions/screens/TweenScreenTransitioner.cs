/*
 * Holds the durations and easer names from which subclasses such as TintScreenTransitioner build
 * their show and hide transitions. ShowEaser and HideEaser look the name up in TweenFactory at
 * each read, so a changed name takes effect with the next transition built.
 */
namespace TransitionFramework;

/// <summary>A screen transitioner that moves something, with times and easers of its own for both ways.</summary>
public abstract class TweenScreenTransitioner : ScreenTransitioner
{
    [Stored] public float showDuration = 0.5f;
    [Stored] public float hideDuration = 0.5f;
    [Stored] public string showEaseType = "Linear";
    [Stored] public string hideEaseType = "Linear";

    public float ShowDuration { get => showDuration; set => showDuration = value; }
    public float HideDuration { get => hideDuration; set => hideDuration = value; }
    public string ShowEaseType { get => showEaseType; set => showEaseType = value; }
    public string HideEaseType { get => hideEaseType; set => hideEaseType = value; }

    protected TweenEaser ShowEaser => TweenFactory.GetEaserByName(showEaseType);
    protected TweenEaser HideEaser => TweenFactory.GetEaserByName(hideEaseType);
}
