using QZM;
using static QZM.QZMSharkCameraManager;

/// <summary>A place for a head in an upgrade: a photo with frame, stars, and perhaps the copies that are needed.</summary>
public readonly struct HeadSlot(Image picture)
{
    /// <summary>Tints what is missing, or cannot be used.</summary>
    public static readonly Colour Dim = Colour.Hex("7B97AB");

    private static QZMSharkCameraManager Heads => QZMSharkCameraManager.Instance;

    /// <summary>No stars are shown for 0.</summary>
    public void Show(AllHeadNameCate head, int level, int stars, bool isFilled = true)
    {
        var frame = picture.Thing.FindBelow("Img_Frame")!.Get<Image>()!;
        (picture.Sprite, frame.Sprite) = (Heads.HeadPicture(head), Heads.FramePicture(level));
        picture.Colour = frame.Colour = isFilled ? Colour.White : Dim;
        Put(picture.Thing.FindBelow("Img_Star")!.Get<Image>()!, Heads.StarPicture(isFilled ? stars : 0));
    }

    public void Count(string key, int chosen, int needed) =>
        picture.Thing.FindBelow("Lab_Desc")!.Get<Label>()!.Text = string.Format(Localization.Get(key), chosen, needed);

    public void MoveTo(float x) => picture.Area.Offset = picture.Area.Offset with { X = x };
}
