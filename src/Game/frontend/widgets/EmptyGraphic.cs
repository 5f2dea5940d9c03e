/// <summary>Unseen, but the pointer stops at it.</summary>
public sealed class EmptyGraphic : Component
{
    protected override void Wake()
    {
        var image = Thing.GetOrAdd<Image>();
        (image.Colour, image.IsTouchable) = (Colour.Clear, true);
    }
}
