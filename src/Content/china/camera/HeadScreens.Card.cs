/*
 * Builds the screen on which the player picks the photo and the bonus of his card. The upper part
 * holds two tabs, the card and the button that saves and returns; the lower part is made with the
 * Book, Strip and Bookmarks that the class shares. Room goes first, since it stretches the root
 * and lays the wall under the rest. Seven bookmarks are asked for, so the ribbons run from seven
 * stars to one and the material gets none.
 */
using SharkTide.Content.frontend;
using static SharkTide.Content.china.camera.CameraParts;

namespace SharkTide.Content.china.camera;

/// <summary>The player's card over a page of the album, from which he takes its photo and its bonus.</summary>
internal static partial class HeadScreens
{
    [Template(QZMSharkCamera_SetHead.PATH)]
    private static void OwnCard(Thing root)
    {
        var screen = root.Add<QZMSharkCamera_SetHead>();
        screen.m_btnClose = Room(root, "QZM_HOME_PHOTO_TITLE03", "123F54", "3FA0B480");
        Book(root, y: -216, height: 560);
        screen.m_objScrollView = Strip(screen, y: -232, height: 516);
        (screen.m_parentBookmark, screen.m_bookmarks) = Bookmarks(root, 7, 516);
        screen.m_labShowInfo = Blank(root, 48, new Vector2(0, -220), new Vector2(1400, 80), CameraLooks.Ink, "Lab_ShowInfo");

        var top = screen.m_objTopContent = Ui.Area(root, "Top", new Vector2(0, 262)).Thing;
        var tabSize = new Vector2(270, 104);
        // Takes the tab's first child as its face, so it depends on Tab putting a child with an
        // Image there first.
        static Image Face(Button tab) => tab.Thing.Children[0].Get<Image>()!;
        screen.m_imgChooseHead = Face(Tab(top, "QZM_HOME_PHOTO_BTN12", new Vector2(-700, 58), tabSize, screen.OnButton_ChooseHead));
        screen.m_imgChooseProperty = Face(Tab(top, "QZM_HOME_PHOTO_BTN13", new Vector2(-700, -66), tabSize, screen.OnButton_ChooseProperty));
        Card(screen, Decor(top, CameraLooks.Card, new Vector2(-40, 0), new Vector2(940, 290), "Card").Thing);
        Frames.Button(top, "QZM_HOME_PHOTO_BTN14", Skin.Go, new Vector2(680, 0), new Vector2(380, 130), screen.OnButton_SaveReturn);
    }

    private static void Card(QZMSharkCamera_SetHead screen, Thing card)
    {
        var (photoAt, bonusAt) = (new Vector2(-315, 0), new Vector2(140, -42));
        // The glow goes in before the photo and is 256 wide against 216, so 20 of it shows on each
        // side.
        screen.m_imgHeadRay = Decor(card, CameraLooks.Glow, photoAt, new Vector2(256), "Img_HeadRay");
        (screen.m_imgHead3D, screen.m_imgHead3DFrame) = HeadViews.Head(card, photoAt, 216);
        screen.m_labUserName = Name(card, 44, new Vector2(85, 76), new Vector2(450, 76));
        screen.m_labUserName.Align = Side.Left;
        Decor(card, (Sprite?)null, new Vector2(85, 32), new Vector2(450, 4), "8FB4CC", "Line");
        Ui.IconButton(card, CameraLooks.Pencil, Skin.Back, new Vector2(378, 74), 96, screen.OnButton_ChangeName, "Btn_ChangeName");
        // The bonus has 12 of light around it in the same way: 584 by 102 behind 560 by 78.
        screen.m_imgProertyRay = Decor(card, CameraLooks.Glow, bonusAt, new Vector2(584, 102), "Img_PropertyRay");
        screen.m_labProperty = Bonus(card, bonusAt, new Vector2(560, 78));
        Frames.Text(card, "QZM_HOME_PHOTO_TIP10", 26, new Vector2(140, -116), new Vector2(560, 36), Texts.Dark);
    }
}
