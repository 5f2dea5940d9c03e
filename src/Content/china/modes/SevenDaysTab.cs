/*
 * Builds the tab of the seven-step challenge and, as a template of its own, the content of its
 * rules window. The tab fills a QZMMenu_SevenDChallenge and leaves the road to RoadBoard, adding
 * the bar, the labels and the play button around it. RoadBoard.AddPanel comes last, so that its
 * window covers everything else.
 */
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.ModeParts;

namespace SharkTide.Content.china.modes;

/// <summary>The tab of the clean-up: its road leads from a grey sea into a living one.</summary>
internal static class SevenDaysTab
{
    /// <summary>
    /// Seven steps 222 apart end at 792; with cards 204 wide the last reaches 894, inside the
    /// board's half width of 930.
    /// </summary>
    private static readonly RoadBoard.Look look =
        new(7, -540, 222, Card("6CE0D4", "178C9C"), Card("4C8CE8", "1C3C98", "FFE08C"), ModePictures.Bottle, HasLinks: true);

    [Template(QZMMenu_SevenDChallenge.PATH)]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<QZMMenu_SevenDChallenge>();
        ModePage.Backdrop(root, ModeBackdrops.CleanUp);
        menu.m_closeBtnObj = ModePage.CloseButton(root, null).Thing;
        // It has the place, size and icon of the close button, so that one can stand in for the
        // other; only the gift and the caption differ.
        menu.m_takeFirst = Ui.IconButton(root, Icons.Return, Skin.Back, Side.TopLeft.At(36, -30), 116, menu.OnBtnTakeFirst, "BtnTakeFirst").Thing;
        Picture(menu.m_takeFirst, Icons.Gift, Side.BottomRight.At(16, -6), 64);
        Frames.Text(menu.m_takeFirst, "QZM_MOD_TAKE_FIRST", 32, Side.Bottom.At(0, -40), new Vector2(150, 44));
        ModePage.Title(root).Add<UILocalizePro>().key = "QZM_MOD_TITLE02";
        ModePage.InfoButton(root, menu.ShowChallengeInfo);
        menu.m_Lab_CountDownTime = ModePage.Clock(root);
        // This takes the Area of the label's direct parent, so a change to the nesting in
        // ModePage.Clock also changes what the menu holds here.
        menu.m_tranRootTime = menu.m_Lab_CountDownTime.Thing.Parent!.Get<Area>()!;
        // The board is ignored and the bar goes on the root at 334, above the board's upper edge
        // at 20 + 265 = 285. The links between the steps mark the track instead.
        var road = menu.m_road = RoadBoard.Build(root, look, _ => Bar(root, Skin.Green, new Vector2(530, 334), new Vector2(790, 56)));
        Picture(road.m_progresbar.Thing, ModePictures.Bottle, Side.Left.At(-36), 84);
        Frames.Text(road.m_progresbar.Thing, "QZM_MOD_GARBAGE", 36, Side.Left.At(-310), new Vector2(260, 52)).Align = Side.Right;
        road.m_labProgress = Ui.Label(road.m_progresbar.Thing, "", 34, default, new Vector2(400, 48), name: "Progress");
        Picture(root, ModePictures.TrashKing, new Vector2(-860, RoadBoard.FootY), 116);
        Frames.Text(root, "QZM_MOD_SLOGAN", 42, new Vector2(-390, RoadBoard.FootY), new Vector2(790, 110)).LeftAligned().Wraps = true;
        menu.m_btnPlay = RoadBoard.AddPlay(root, "QZM_MOD_CLEAN", menu.OnBtnREZStartClick);
        RoadBoard.AddPanel(root, road);
    }

    [Template(Popup_Additive_SDCMessage.prefabPath)]
    private static void Info(Thing root)
    {
        root.Add<Area>().Size = new Vector2(1160, 480);
        Gauge(root, new Vector2(-490, -44), Popup_Additive_SDCMessage.ArrowLow, Popup_Additive_SDCMessage.ArrowHigh);
        Rules(root, new Vector2(120, 140), 880,
            (ModePictures.Bottle, "QZM_MOD_RULES_1"), (Icons.Bolt, "QZM_MOD_RULES_2"), (Icons.Clock, "QZM_MOD_RULES_3"));
    }
}
