/*
 * Builds the template of the photo menu: a frame in the middle, shade around it, and beside it a
 * column of buttons whose clicks go to UIMenu_Photo. The helpers hand what they make to the menu's
 * fields, and later ones read those fields, so the frame and the share background must exist
 * before whatever hangs on them. At the end everything that belongs to a taken picture is switched
 * off, and each shark gets a place where it fills the frame.
 */
using SharkTide.Content.frontend;

namespace SharkTide.Content.menu;

/// <summary>The viewfinder. All buttons stand outside its frame, or they would be in the picture.</summary>
internal static class PhotoMenu
{
    /// <summary>Share of the frame's width that a shark fills.</summary>
    private const float Share = 0.7f;

    /// <summary>
    /// ButtonsAt counts from the middle. The frame ends at 650 and its paper at 678, while the
    /// widest button, 200 across, begins at 715; a wider frame or button has to keep that gap.
    /// </summary>
    private const float Border = 14, ButtonsAt = 815;

    private static readonly Vector2 frameSize = new(1300, 800);
    private static readonly Vector2[] corners = [Side.TopLeft, Side.TopRight, Side.BottomLeft, Side.BottomRight];

    [Template("UIPrefabs/Menus/Menu_photo")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<UIMenu_Photo>();
        AddShade(root);
        menu.m_photoFrame = Ui.Area(root, "PhotoFrame", default, frameSize);
        AddRange(menu, menu.m_photoFrame.Thing);
        AddMarks(menu, menu.m_photoFrame.Thing);
        menu.m_shareBackground = Ui.Veil(root, name: "ShareBackground").Thing;
        // Larger than the picture by 56 each way, so a rim of 28 shows on every side.
        Ui.Image(menu.m_shareBackground, null, default, frameSize + new Vector2(4 * Border), "Paper");
        menu.m_raw = Ui.Area(root, "Picture", default, frameSize).Thing.Add<RawPicture>();
        AddButtons(menu, root);
        AddRewardedShare(menu, root);
        // Has to come after the helpers, which fill these fields. The rewarded share button needs
        // no entry, since it lies under the share background and goes off with it.
        menu.m_logo.On = menu.m_shareBackground.On = menu.m_raw.Thing.On = menu.m_shareButton.On = menu.m_removeButton.On = false;
        // InTheMiddle wants a share of the whole picture, not of the frame: on an interface 1920
        // wide, 0.7 * 1300 / 1920 gives about 0.47.
        for (var shark = SharkType.reef; (int)shark < SharkStats.numPlayerSharkTypes; shark++)
            menu.m_sharkPhotoPos.SetPosition(shark, MenuStage.InTheMiddle(shark, Share * frameSize.X / Interface.Size.X));
    }

    /// <summary>What will not be in the picture is darker.</summary>
    private static void AddShade(Thing root)
    {
        var margin = (Interface.Size - frameSize) / 2;
        foreach (var side in (Vector2[])[Side.Left, Side.Right, Side.Top, Side.Bottom])
        {
            // The left and right strips take the full height, those above and below only the
            // frame's width. Overlapping corners would come out darker, as the shade is
            // translucent.
            var size = side.Y == 0.5f ? Interface.Size with { X = margin.X } : new Vector2(frameSize.X, margin.Y);
            Ui.Image(root, null, side.At(), size, "Shade").Colour = new Colour(0.01f, 0.07f, 0.16f, 0.55f);
        }
    }

    private static void AddRange(UIMenu_Photo menu, Thing frame)
    {
        menu.m_range = Ui.Full(frame, "Range").Thing;
        foreach (var corner in corners)
        {
            // Two bars on the same corner, one lying and one standing, make an angle.
            Ui.Image(menu.m_range, null, corner.At(), new Vector2(120, Border), "Corner");
            Ui.Image(menu.m_range, null, corner.At(), new Vector2(Border, 120), "Corner");
        }
        // Below the frame's lower edge, and so outside the picture. The logo that follows hangs on
        // the frame itself and not on the range, so each can be switched without the other.
        Frames.Text(menu.m_range, "FE_PHOTO_HINT", 46, Side.Bottom.At(0, -100), new Vector2(1000, 64));
        var logo = Ui.Image(frame, null, Side.BottomRight.At(-24, 16), new Vector2(250, 129), "Logo");
        logo.KeepsShape = true;
        logo.Thing.Add<UIImageLocalizer>().m_imageName = "Logo";
        menu.m_logo = logo.Thing;
    }

    private static void AddMarks(UIMenu_Photo menu, Thing frame)
    {
        // These places count from the middle of the frame, which reaches 650 aside and 400 up and
        // down; all of them lie within it.
        menu.m_primaryBabyPos = Ui.Area(frame, "PrimaryBabyPos", new Vector2(30, -290));
        menu.m_secBabyPos = Array.ConvertAll<Vector2, Area>([new(-420, 260), new(420, 270), new(-400, -260), new(60, 310)],
            at => Ui.Area(frame, "SecondaryBabyPos", at));
    }

    private static void AddButtons(UIMenu_Photo menu, Thing root)
    {
        Ui.IconButton(root, Icons.Return, Skin.Back, Side.TopLeft.At(50, -50), 120, menu.OnButton_Back, "BackButton");
        Ui.IconButton(root, Icons.Gear, Skin.Back, Side.TopRight.At(-50, -50), 120, menu.OnButton_Options, "BtnOptions");
        // The column shares one x. This button reaches 100 up and down and its neighbours begin at
        // 140, which leaves 40 between them.
        menu.m_photoButton = Ui.IconButton(root, Icons.Camera, Skin.Go, new Vector2(ButtonsAt, 0), 200, menu.OnButton_Photo, "BtnPhoto").Thing;
        menu.m_removeButton =
            Ui.IconButton(root, Icons.Cross, Skin.Danger, new Vector2(ButtonsAt, -220), 160, menu.OnButton_Remove, "BtnRemove").Thing;
        menu.m_shareButton = Ui.IconButton(root, Icons.Up, Skin.Buy, new Vector2(ButtonsAt, 220), 160, menu.OnButton_Share, "BtnShare").Thing;
    }

    /// <summary>The edition's own share button comes and goes with the picture, in the place of the one that it hides.</summary>
    private static void AddRewardedShare(UIMenu_Photo menu, Thing root)
    {
        var share = root.Add<QZM.WXShare>();
        share.photoFrame = menu.m_photoFrame;
        var button = Ui.Button(menu.m_shareBackground, "", Skin.Buy.Round, new Vector2(ButtonsAt, 220), new Vector2(160),
            share.OnButton_Share, "BtnRewardedShare");
        // Not touchable, so that a press on the picture reaches the button beneath; half the lip's
        // height puts it in the middle of the visible face.
        Ui.Image(button.Thing, pictures.EditionPictures.Share, new Vector2(0, Skin.Buy.LipHeight / 2), new Vector2(96)).IsTouchable = false;
    }
}
