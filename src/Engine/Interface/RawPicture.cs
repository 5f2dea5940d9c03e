namespace SharkTide.Engine;

/// <summary>Shows a whole picture, or a part of it: a photo, or what a camera draws on its surface.</summary>
public sealed class RawPicture : Graphic, IWish
{
    [Stored] public Picture? Picture;

    /// <summary>The part that is shown, from 0 to 1, counted from the lower left corner.</summary>
    [Stored] public Rect Part = new(0, 0, 1, 1);

    float IWish.WishWidth => Picture?.Width ?? 0;
    float IWish.WishHeight(float width) => Picture?.Height ?? 0;

    internal override void Draw(Brush brush)
    {
        var to = Area.Local;
        if (Picture == null || !brush.Sees(to)) return;
        var ink = brush.Ink(Colour);
        // Cameras leave colours with their alpha multiplied in; painted pictures do not.
        brush.Draw(Picture.Texture, !Picture.IsSurface, to, new Vector4(Part.X, 1 - Part.Y - Part.Height, Part.X + Part.Width, 1 - Part.Y), ink, ink);
    }
}
