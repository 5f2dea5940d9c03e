/*
 * Builds the camera's tab, where three prints on a cord lead to the upgrade screen, the album and
 * the card. Build makes the tab component and calls Print for each place, which draws the paper,
 * the title, the button and something to fill the empty photo. Photo then lays the head's picture
 * over that filling and adds the bonus, and the results go into the tab's fields. Photo therefore
 * has to follow the Print whose object it is given.
 */
using SharkTide.Content.frontend;
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.camera.CameraParts;

namespace SharkTide.Content.china.camera;

/// <summary>The camera's tab in the sharks' home: three prints that hang on a cord to dry.</summary>
public static class SharkCameraTab
{
    /// <summary>
    /// PhotoY and PhotoEdge serve both the dark well and the photo, which keeps one exactly over
    /// the other. Prints 440 wide and 540 apart leave 100 between them.
    /// </summary>
    private const float Apart = 540, CordY = 378, PhotoY = 84, PhotoEdge = 280;

    private static readonly Vector2 printSize = new(440, 650);

    /// <summary>The tab fills its parent, and so do the screens that it opens there.</summary>
    public static QZMMI_SH_SharkCamera Build(Thing parent)
    {
        var tab = Ui.Full(parent, "SharkCamera").Thing.Add<QZMMI_SH_SharkCamera>();
        // The component sits one level above the root, so the prints can be hidden through m_root
        // without switching the tab itself off.
        var root = tab.m_root = Ui.Full(tab.Thing, "Root").Thing;
        // The cord goes in first, so that prints and pegs hang in front of it.
        Decor(root, CameraLooks.Cord, new Vector2(0, CordY - 18), new Vector2(1920, 64));

        var print = Print(root, -1, "QZM_HOME_PHOTO_TITLE01", "QZM_HOME_PHOTO_BTN01", tab.OnButton_UpgradeHeads, Developing);
        (tab.m_UpImgSprite3D, tab.m_UpImgSprite3DFrame, tab.m_UpLabProperty) = Photo(print);
        // The stars are a child of the picture and take their size from it, so Photo has to come
        // first.
        tab.m_UpImgStar = HeadViews.Stars(tab.m_UpImgSprite3D);
        tab.m_UpLabCanUpgrade = Blank(print, 28, new Vector2(0, -179), new Vector2(400, 40), CameraLooks.Ink);

        print = Print(root, 0, "QZM_HOME_PHOTO_TITLE02", "QZM_HOME_PHOTO_BTN02", tab.OnButton_ShowHeads, Collected);
        (tab.m_ShowImgSprite3D, tab.m_ShowImgSprite3DFrame, tab.m_ShowLabProperty) = Photo(print);
        tab.m_ShowImgStar = HeadViews.Stars(tab.m_ShowImgSprite3D);
        // This line is the same for every player and needs no field; the other two prints have
        // labels that the tab fills.
        Frames.Text(print, "QZM_HOME_PHOTO_TIP03", 28, new Vector2(0, -179), new Vector2(400, 40), CameraLooks.Ink);

        print = Print(root, 1, "QZM_HOME_PHOTO_TITLE03", "QZM_HOME_PHOTO_BTN03", tab.OnButton_SetHeads,
            static well => Decor(well, CameraLooks.Camera, default, new Vector2(170)));
        (tab.m_SetImgSprite3D, tab.m_SetImgSprite3DFrame, tab.m_SetLabProperty) = Photo(print);
        tab.m_SetLabName = Name(print, 32, new Vector2(0, -179), new Vector2(400, 44));
        return tab;
    }

    /// <summary>
    /// The place is -1, 0 or 1 and gives the position and the tilt. The left print stands at x
    /// -540, y 12, turned by -1.8 degrees; the middle one hangs upright and 10 lower.
    /// </summary>
    private static Thing Print(Thing root, int place, string titleKey, string buttonKey, Action open, Action<Thing> blank)
    {
        var print = Decor(root, CameraLooks.Print, new Vector2(place * Apart, place == 0 ? 2 : 12), printSize, "Print").Thing;
        print.LocalAngles = new Vector3(0, 0, place * 1.8f);
        // The peg is a child of the print and so tilts with it.
        Decor(print, CameraLooks.Peg, new Vector2(0, printSize.Y / 2 + 12), new Vector2(70));
        Frames.Text(print, titleKey, 44, new Vector2(0, 270), new Vector2(380, 58), CameraLooks.Ink);
        // The well is 4 smaller than the photo, so that no edge of it shows around the picture.
        var well = Decor(print, CameraLooks.Undeveloped, new Vector2(0, PhotoY), new Vector2(PhotoEdge - 4));
        blank(well.Thing);
        Frames.Button(print, buttonKey, Skin.Go, new Vector2(0, -266), new Vector2(340, 88), open);
        return print;
    }

    /// <summary>A picture that comes out of its bath under a red lamp.</summary>
    private static void Developing(Thing well)
    {
        Decor(well, CameraLooks.Tray, default, new Vector2(PhotoEdge - 4));
        Decor(well, CameraLooks.Light, new Vector2(0, 60), new Vector2(250)).Colour = Colour.Hex("FF4030B0");
        Decor(well, SharkPictures.Portrait(SharkType.greatWhite), new Vector2(0, -34), new Vector2(200)).Colour = Colour.Hex("FF8468");
        Decor(well, CameraLooks.Lamp, new Vector2(0, 92), new Vector2(84));
    }

    /// <summary>Photos, one over the other.</summary>
    private static void Collected(Thing well)
    {
        // The later photo lies on top, so the hammerhead covers part of the mako.
        foreach (var (shark, at, turn) in ((SharkType, Vector2, float)[])[(SharkType.mako, new(-34, 34), 9), (SharkType.hammerhead, new(34, -30), -7)])
        {
            var photo = Decor(well, CameraLooks.Print, at, new Vector2(176, 180), "Photo").Thing;
            photo.LocalAngles = new Vector3(0, 0, turn);
            Decor(photo, OfferParts.Water, new Vector2(0, 8), new Vector2(156, 142));
            Decor(photo, SharkPictures.Portrait(shark), new Vector2(0, 8), new Vector2(136));
        }
    }

    private static (Image Picture, Image Frame, Label Bonus) Photo(Thing print)
    {
        var (picture, frame) = HeadViews.Head(print, new Vector2(0, PhotoY), PhotoEdge);
        return (picture, frame, Bonus(print, new Vector2(0, -124), new Vector2(340, 58)));
    }
}
