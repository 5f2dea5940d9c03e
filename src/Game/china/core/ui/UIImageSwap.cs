/*
 * Listens to the four events of the button on the same object and sets the image's sprite to
 * match. It subscribes when switched on and unsubscribes when switched off, so handlers do not
 * pile up.
 */
namespace QZM;

/// <summary>Gives an image another picture for each state of the <see cref="UIButton"/> beside it.</summary>
[Unplaced("buttons show by themselves that they are pressed")]
public sealed class UIImageSwap : Component
{
    [Stored] public Image image = null!;
    [Stored] public Sprite? highlightedSprite, pressedSprite, disabledSprite;

    private Sprite? normal;
    private UIButton? btn;

    /// <summary>
    /// The picture found at waking becomes the one for the normal state, so it must be in place by
    /// then.
    /// </summary>
    protected override void Wake() => (normal, btn) = (image.Sprite, Get<UIButton>());

    protected override void SwitchedOn()
    {
        if (!btn.Alive()) return;
        btn.OnNormal += Normal;
        btn.OnHighlighted += Highlighted;
        btn.OnPressed += Pressed;
        btn.OnDisabled += Disabled;
    }

    protected override void SwitchedOff()
    {
        if (!btn.Alive()) return;
        btn.OnNormal -= Normal;
        btn.OnHighlighted -= Highlighted;
        btn.OnPressed -= Pressed;
        btn.OnDisabled -= Disabled;
    }

    private void Normal(bool instant) => Swap(normal);
    private void Highlighted(bool instant) => Swap(highlightedSprite);
    private void Pressed(bool instant) => Swap(pressedSprite);
    private void Disabled(bool instant) => Swap(disabledSprite);

    /// <summary>
    /// Skips a sprite that is already shown. A state without a sprite of its own sets null, not the
    /// normal picture.
    /// </summary>
    private void Swap(Sprite? sprite) { if (image.Alive() && image.Sprite != sprite) image.Sprite = sprite; }
}
