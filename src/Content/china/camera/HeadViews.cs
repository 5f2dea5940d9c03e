using SharkTide.Content.pictures;

namespace SharkTide.Content.china.camera;

/// <summary>Builds a head wherever one is shown. The shark camera has the pictures to put in.</summary>
public static class HeadViews
{
    /// <summary>A square photo with the frame of its level over it.</summary>
    public static (Image Picture, Image Frame) Head(Thing parent, Spot at, float edge, string name = "Img_Head")
    {
        var picture = Ui.Image(parent, HeadPictures.Blank, at, new Vector2(edge), name);
        var frame = Ui.Image(picture.Thing, HeadPictures.Frames[0], default, new Vector2(edge), "Img_Frame");
        (picture.IsTouchable, frame.IsTouchable) = (false, false);
        return (picture, frame);
    }

    /// <summary>A row of stars across the foot of a photo.</summary>
    public static Image Stars(Image picture)
    {
        var size = picture.Area.Width * new Vector2(1.1f, 0.22f);
        var stars = Ui.Image(picture.Thing, HeadPictures.Stars[0], new Vector2(0, -picture.Area.Height * 0.49f), size, "Img_Star");
        stars.IsTouchable = false;
        return stars;
    }
}
