/*
 * Builds the screen where heads are upgraded, with a strip of film below and a changing area
 * above. Darkroom lays the room and the film first and the strip over them, then has Filters,
 * Chooser and Tray fill areas of their own and store the parts in the screen's fields. The filters
 * are on at the start, while the chooser and the tray wait switched off. Clicks go straight to the
 * screen's handlers, and the chooser sends its named conditions and its star numbers through the
 * same one.
 */
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;
using static QZMSharkCamera_UpgradeHeads;
using static SharkTide.Content.china.camera.CameraParts;

namespace SharkTide.Content.china.camera;

/// <summary>The darkroom: a red lamp, a tray in which a head is raised, and the player's copies on a strip of film.</summary>
internal static partial class HeadScreens
{
    /// <summary>
    /// The film, the strip, the empty note and the chooser share this height, so they stay in line
    /// when it changes.
    /// </summary>
    private const float FilmY = -236;

    [Template(QZMSharkCamera_UpgradeHeads.PATH)]
    private static void Darkroom(Thing root)
    {
        var screen = root.Add<QZMSharkCamera_UpgradeHeads>();
        screen.m_btnClose = Room(root, "QZM_HOME_PHOTO_TITLE01", "2A0F18", "E03C2CA0");
        Decor(root, CameraLooks.Lamp, new Vector2(0, 478), new Vector2(130));
        Film(root);
        // The margin widens the mask by 22 on each side, to 1664, while the strip itself stays
        // 1620 wide.
        screen.m_objScrollView = Strip(screen, FilmY, height: 540, margin: 22);
        screen.m_objNoItemToShow = Emptiness(root, "QZM_HOME_PHOTO_TIP16", FilmY, Texts.Plain);
        // The negatives are children of the note, so they come and go with it.
        AddNegatives(screen.m_objNoItemToShow);
        // The assignment inside the call fills the screen's field and hands the same area on to be
        // filled; the next lines do likewise.
        Filters(screen, screen.m_rootShowHead = Ui.Area(root, "Root_ShowHead", new Vector2(0, 240)).Thing);
        Chooser(screen, screen.m_objSelectStat = Ui.Area(root, "Chooser", new Vector2(0, FilmY)).Thing);
        Tray(screen, screen.m_rootUpgradeHead = Ui.Area(root, "Root_UpgradeHead", new Vector2(-80, 240)).Thing);
        // This has to follow Tray, which is what sets m_objUpgradeReturn. That button is switched
        // by itself, apart from its own parent m_rootUpgradeHead.
        screen.m_objSelectStat.On = screen.m_rootUpgradeHead.On = screen.m_objUpgradeReturn.On = false;
    }

    /// <summary>What an empty film waits for, on both sides of the words that say so.</summary>
    private static void AddNegatives(Thing empty)
    {
        foreach (var (shark, x) in ((SharkType, float)[])[(SharkType.hammerhead, -640), (SharkType.reef, -390), (SharkType.greatWhite, 390), (SharkType.tiger, 640)])
        {
            var field = Decor(empty, CameraLooks.Tray, new Vector2(x, 0), new Vector2(230, 380), "Negative").Thing;
            Decor(field, SharkPictures.Portrait(shark), default, new Vector2(200), "FF9A6AA0");
        }
    }

    private static void Film(Thing root)
    {
        var film = Decor(root, (Sprite?)null, new Vector2(0, FilmY), new Vector2(1920, 580), "14100F", "Film").Thing;
        Decor(film, (Sprite?)null, default, new Vector2(1920, 492), "3A2820", "Emulsion");
        // Holes 64 apart from -15 to 15 span -960 to 960, the whole width of the film. At y 268
        // they sit midway in the bare edge, between the emulsion's end at 246 and the film's at
        // 290.
        for (var hole = -15; hole <= 15; hole++)
        {
            foreach (var y in (float[])[-268, 268]) Decor(film, (Sprite?)null, new Vector2(hole * 64, y), new Vector2(30, 22), "B8705A", "Hole");
        }
        // The film runs out of one cartridge and into another.
        foreach (var x in (float[])[-884, 884]) Decor(film, CameraLooks.Cartridge, new Vector2(x, 18), CameraLooks.Cartridge.Size);
    }

    private static void Filters(QZMSharkCamera_UpgradeHeads screen, Thing top)
    {
        var size = new Vector2(340, 110);
        Frames.Text(top, "QZM_HOME_PHOTO_TIP15", 52, new Vector2(0, 80), new Vector2(1400, 76));
        screen.m_tranBtnShowAll = Tab(top, "QZM_HOME_PHOTO_BTN06", new Vector2(-190, -70), size, screen.OnButton_ShowAllHead).Thing;
        screen.m_tranBtnShowAll.Get<Button>()!.IsMain = true;
        var filter = screen.m_tranBtnSelectShow = Tab(top, "QZM_HOME_PHOTO_BTN07", new Vector2(190, -70), size, screen.OnButton_SelectHeadToShow).Thing;
        // Tab gave this button a fixed caption; it goes at once, because the label and the star
        // count below take its place.
        filter.FindBelow("Caption")!.RemoveNow();
        screen.m_labSelect = Blank(filter, 48, new Vector2(0, 7), size - new Vector2(36, 24));
        (screen.m_labSelectStarNum, screen.m_tranImgSelectStarNum) = StarCount(filter, "");
    }

    /// <summary>
    /// Number and star together stand for a count of stars. The filter button keeps both so that
    /// the screen can change them, while the chooser ignores what is returned.
    /// </summary>
    private static (Label Number, Thing Star) StarCount(Thing button, string number) =>
        (Ui.Label(button, number, 54, new Vector2(-34, 7), new Vector2(60, 70)), Decor(button, Icons.Star, new Vector2(30, 7), new Vector2(64)).Thing);

    private static void Chooser(QZMSharkCamera_UpgradeHeads screen, Thing chooser)
    {
        // The handler gets only an int, so the named conditions have to keep values other than 1
        // to 7, which mean stars.
        void Choice(HeadSelectStat filter, string key, float x) => Frames.Button(chooser, key, Skin.Back, new Vector2(x, 90), new Vector2(420, 124),
            () => screen.OnButton_ChooseConditionShowHead((int)filter), "Btn_" + filter);
        Choice(HeadSelectStat.canUp, "QZM_HOME_PHOTO_BTN09", -460);
        Choice(HeadSelectStat.cant, "QZM_HOME_PHOTO_BTN10", 0);
        Choice(HeadSelectStat.material, "QZM_HOME_PHOTO_BTN11", 460);
        // Star 4 is in the middle: 1 stands at (1 - 4) * 222 = -666 and 7 at 666, with 22 free
        // between buttons. The loop variable is new in each round, so every button sends its own
        // number.
        foreach (var stars in (int[])[1, 2, 3, 4, 5, 6, 7])
        {
            var button = Ui.Button(chooser, "", Skin.Back, new Vector2((stars - 4) * 222, -90), new Vector2(200, 124),
                () => screen.OnButton_ChooseConditionShowHead(stars), "Btn_" + (HeadSelectStat)stars);
            StarCount(button.Thing, $"{stars}");
        }
    }

    private static void Tray(QZMSharkCamera_UpgradeHeads screen, Thing top)
    {
        Decor(top, CameraLooks.Tray, new Vector2(40, 0), new Vector2(1120, 320), "Tray");
        screen.m_imgChoose = TraySlot(top, "Img_Choose", "QZM_HOME_PHOTO_TIP36", -350);
        screen.m_imgSelfItem = TraySlot(top, "Img_SelfItem", "QZM_HOME_PHOTO_TIP37", -62.14f, screen.OnButton_CancelChooseSelfItem);
        screen.m_imgOtherItem = TraySlot(top, "Img_OtherItem", "QZM_HOME_PHOTO_TIP38", 127.74f, screen.OnButton_CancelChooseOtherItem);
        screen.m_imgTargetItem = Slot(top, "Img_TargetItem", new Vector2(440, -18), 200, hasCount: false);
        Frames.Text(top, "QZM_HOME_PHOTO_TIP39", 28, new Vector2(440, 118), new Vector2(200, 38));
        // The plus stands midway between the chosen head at -350 and the first material at about
        // -62.
        Decor(top, Icons.Plus, new Vector2(-206, 6), new Vector2(80));
        Decor(top, CameraLooks.Arrow, new Vector2(270, 6), new Vector2(84));

        (var button, screen.m_labUpgradeCost, screen.m_ObjUpCoin, screen.m_ObjUpGem) = PriceButton(top, new Vector2(800, 0), "Btn_ToUpgrade");
        screen.m_fxBtnUpgrade = button.Thing.Add<UIColorFX>();
        screen.m_objUpgradeReturn = Frames.Button(top, Icons.Left, "QZM_HOME_PHOTO_BTN17", Skin.Back, new Vector2(-680, 0), new Vector2(250, 104),
            screen.OnButton_ReturnFromUpgrade).Thing;
    }

    /// <summary>
    /// A slot with a drop action can be tapped to take its head out again; without one it only
    /// shows a picture.
    /// </summary>
    private static Image TraySlot(Thing top, string name, string key, float x, Action? drop = null)
    {
        var slot = Slot(top, name, new Vector2(x, 6), 156);
        Frames.Text(slot.Thing, key, 28, new Vector2(0, 112), new Vector2(180, 38));
        if (drop == null) return slot;
        // The image has to take touches, or the button added to it would get no clicks.
        slot.IsTouchable = true;
        slot.Thing.Add<Button>().Clicked += drop;
        return slot;
    }
}
