/*
 * Builds three separate screens, each from its own template method: Search, Equip and Result. Each
 * method stretches the root, adds the menu component, then creates the widgets and stores in the
 * menu's fields those that must change later. What belongs to a later moment, such as the clash or
 * the outcome, is built at once but switched off, so the menu has to show it and not create it.
 * Search and Result share the corners, the cards and Greet, which gives a thing its sound and
 * sparks. No state is kept here between the screens.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.duels.DuelWidgets;

namespace SharkTide.Content.china.duels;

/// <summary>The three screens around a duel's run: the search, the last purchases, and the outcome.</summary>
internal static class MatchScreens
{
    private const int RadarDots = 6;

    private static readonly Vector2 cardSize = new(580, 116);

    // ---- the search

    [Template("UIPrefabs/Menus/Menu_PVPProcess")]
    private static void Search(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<Menu_PVPProcess>();
        root.Add<QZMPVPMatching>();
        (menu.m_matchComplete, menu.m_ImageVSLeftBlue, menu.m_ImageVSRightRed) = Arena(root, 1);
        // The delay can be set after Greet returns because Flourish reads it in its first frame,
        // not when it is added. Clash hangs under m_matchComplete, which is switched off next, so
        // its sound and 22 sparks wait for the match to be shown.
        Greet(Ui.Area(menu.m_matchComplete, "Clash").Thing, Sfx.sfx_TailStrike, 22).Delay = 0.45f;
        menu.m_matchComplete.On = false;
        (menu.sharkMe, menu.sharkOp) = (Corner(root, isOwn: true), Corner(root, isOwn: false));
        menu.profileMe = Card(root, new Vector2(-Aside, 400), cardSize, isOwn: true);
        menu.profileOp = Card(root, new Vector2(Aside, 400), cardSize, isOwn: false);
        var search = menu.m_pvpCenter = Ui.Area(root, "Searching").Thing;
        Radar(search, new Vector2(Aside, 20));
        Frames.Text(search, "QZM_PVP_SEARCHING", 52, new Vector2(20, 70), new Vector2(380, 76), Texts.Headline);
        menu.countdownRealtime = Ui.Counter(search, Icons.Clock, "", new Vector2(20, -20), new Vector2(230, 72)).Add<QZMCountdownRealtime>();
        AddStake(root, menu);
        ComputerNote(root, Side.Bottom.At(0, 24));
    }

    private static void Radar(Thing parent, Spot at)
    {
        var dish = Ui.Image(parent, DuelPictures.RadarDish, at, name: "Radar").Thing;
        Ui.Image(dish, DuelPictures.RadarBeam, name: "Image_Up");
        // The dots all start at the same spot in the middle of the dish. None of the fields set
        // below point at the beam or the dots, so check how QZMRadar finds them before renaming or
        // moving these children.
        var dots = Ui.Area(dish, "Dots").Thing;
        for (var i = 0; i < RadarDots; i++) Ui.Image(dots, Icons.Fin, default, new Vector2(46), "Dot");
        var radar = dish.Add<QZMRadar>();
        radar.speed = 120;
        radar.offsetDegrees = -6;
        radar.dotDuration = 1.5f;
        radar.rangeR = new Vector2(60, 170);
        radar.rangeA = new Vector2(-12, 12);
        radar.intervalFindDot = new Vector2(0.4f, 0.9f);
    }

    /// <summary>
    /// The gem icon copies the offset and size of the coin icon, so the two lie exactly on each
    /// other beside one shared amount. The menu gets both as separate things and can show the one
    /// that fits the wager.
    /// </summary>
    private static void AddStake(Thing root, Menu_PVPProcess menu)
    {
        var plate = Ui.Panel(root, Skin.Panel, new Vector2(0, -380), new Vector2(760, 124), "Stake").Thing;
        Frames.Text(plate, "QZM_PVP_PRIZE", 44, new Vector2(-226, 2), new Vector2(240, 64));
        (var coin, menu.m_textRewardAmount) = Amount(plate, Icons.Coin, new Vector2(-50, 2), 72, 170, Texts.Golden);
        (menu.m_imageCoinsIcon, menu.m_imageGemsIcon) = (coin.Thing, Ui.Image(plate, Icons.Gem, coin.Area.Offset, coin.Area.Size).Thing);
        Frames.Text(plate, "QZM_PVP_EITHER_WAY", 30, new Vector2(258, 31), new Vector2(190, 42), Texts.Small);
        menu.m_textPointRewardAmount = Amount(plate, EditionPictures.Pearl, new Vector2(210, -20), 60, 100).Amount;
    }

    /// <summary>
    /// Sparks go on the same thing as the Flourish, which looks for them there when it plays. With
    /// a count of 0 none are added, and the appearance is greeted by the sound alone.
    /// </summary>
    private static Flourish Greet(Thing thing, Sfx sound, int sparks)
    {
        if (sparks > 0) thing.Add<Sparks>().m_count = sparks;
        var flourish = thing.Add<Flourish>();
        flourish.Sound = sound;
        return flourish;
    }

    // ---- before the run

    [Template("UIPrefabs/Menus/PVPEquip")]
    private static void Equip(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<PVPEquip>();
        menu.sharkLoader = root.Add<SharkLoader>();
        root.Add<BehindSharks>().Part = Halo.Add(root, default, 1250, Colour.Hex("B8F4FF")).Thing;
        Frames.Text(root, "QZM_PVP_EQUIP_TITLE", 84, new Vector2(-560, 452), new Vector2(700, 116), Texts.Headline, "Title").Align = Side.Left;
        // The width of 24 is no more than the 12 units left of the content and as many right of
        // it, since the content starts with no size. The tiles' container is given to both the
        // crate and the menu, and the two must keep sharing it.
        var crate = Ui.Panel(root, Skin.Panel, Side.BottomLeft.At(30, 30), new Vector2(24, 500), "Supplies").Thing;
        crate.LocalScale = new Vector3(0.8f);
        Frames.Text(crate, "QZM_PVP_SUPPLIES", 42, Side.Top.At(0, -16), new Vector2(290, 60), Texts.Golden);
        crate.Add<SupplyCrate>().Tiles = menu.scrollViewContent = Ui.Area(crate, "Content", Side.Left.At(12, -40), Vector2.Zero).Thing;
        // Below the shark's young, who swim ahead of it.
        var watch = Ui.Image(root, DuelPictures.Stopwatch, new Vector2(690, -318), new Vector2(420), "Stopwatch").Thing;
        // The scale shrinks the children too: the picture of 420 shows at about 239, and the
        // countdown's text of 76 at about 43.
        watch.LocalScale = new Vector3(0.57f);
        var seconds = Ui.Label(watch, "", 76, new Vector2(0, -24), new Vector2(220, 110), Texts.Alarm, "Countdown");
        seconds.Fits = true;
        menu.countdownRealtime = seconds.Add<QZMCountdownRealtime>();
        Frames.Text(watch, "QZM_PVP_AUTO_START", 54, new Vector2(0, -256), new Vector2(680, 76));
        var play = Frames.Button(root, "QZM_PVP_START", Skin.Go, new Vector2(0, -370), new Vector2(520, 172), menu.onButtonPlay, "BtnPlay");
        (menu.playButton, play.IsMain) = (play.Thing, true);
    }

    // ---- the outcome

    [Template("UIPrefabs/Menus/Menu_PVPResult")]
    private static void Result(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<Menu_PVPResult>();
        menu.bgUnderShark = Arena(root, 0.75f).Root;
        (menu.sharkMe, menu.sharkOp) = (Corner(root, isOwn: true), Corner(root, isOwn: false));
        menu.m_ProfileMe = WithBadges(Card(root, new Vector2(-590, 310), cardSize, isOwn: true));
        menu.m_ProfileOp = WithBadges(Card(root, new Vector2(590, 310), cardSize, isOwn: false));
        menu.m_WaitingOp = Ui.Panel(root, Skin.Panel, new Vector2(0, -240), new Vector2(1040, 130), "Waiting").Thing;
        Ui.Image(menu.m_WaitingOp, Icons.Clock, Side.Left.At(30, 0), new Vector2(84));
        Frames.Text(menu.m_WaitingOp, "QZM_PVP_WAITING_LONG", 36, new Vector2(50, 2), new Vector2(870, 110)).Wraps = true;
        AddOutcome(menu.m_HideRootIfWaitingOp = Ui.Area(root, "Outcome").Thing, menu);
        // The screen opens in its waiting state, with the panel on and the outcome off. The
        // buttons below hang on the root and not on the outcome, so they are there in both states.
        menu.m_HideRootIfWaitingOp.On = false;
        Frames.Button(root, "QZM_PVP_AGAIN", Skin.Go, new Vector2(0, -410), new Vector2(440, 144), menu.OnClickMatchAgain, "BtnAgain").IsMain = true;
        Ui.IconButton(root, Icons.Plus, Skin.Buy, Side.TopLeft.At(492, -52), 68, menu.OnGetPointClick, "BtnGetPoints");
    }

    private static void AddOutcome(Thing outcome, Menu_PVPResult menu)
    {
        menu.m_ResultImageVictory = Banner(outcome, DuelPictures.Victory, "QZM_PVP_VICTORY", Skin.Go.Text, Sfx.sfx_HighScore);
        menu.m_ResultImageDraw = Banner(outcome, DuelPictures.Draw, "QZM_PVP_DRAW", Texts.Plain, Sfx.sfx_SurvivalBonus);
        menu.m_ResultImageDefeat = Banner(outcome, DuelPictures.Defeat, "QZM_PVP_DEFEAT", Texts.Plain, Sfx.sfx_object_fall);
        (menu.m_ScoreMe, menu.m_ScoreOp) = (Score(outcome, -Aside), Score(outcome, Aside));
        // The crown stands on the player's side and the bones on the opponent's, each just outside
        // the score plate. A plate reaches 200 from its centre and an icon begins at 250 - 65 =
        // 185, so they overlap by 15.
        menu.m_ResultIconVictory = Ui.Image(outcome, Icons.Crown, new Vector2(-Aside - 250, -232), new Vector2(130), "Winner").Thing;
        menu.m_ResultIconDefeat = Ui.Image(outcome, DuelPictures.Bones, new Vector2(Aside + 250, -232), new Vector2(130), "Loser").Thing;
        menu.qzmCurrencyMe = EditionWidgets.Winnings(outcome, new Vector2(-Aside, -404));
        menu.qzmCurrencyOp = EditionWidgets.Winnings(outcome, new Vector2(Aside, -404));
    }

    /// <summary>
    /// The three banners share one place, and each is turned off once built, so its sound and
    /// spring wait until the menu shows it. Victory is recognised by its ribbon and alone gets the
    /// halo, added first to lie behind the ribbon, and the 26 sparks.
    /// </summary>
    private static Thing Banner(Thing outcome, Sprite ribbon, string key, TextStyle style, Sfx sound)
    {
        var banner = Ui.Area(outcome, ribbon.Name, new Vector2(0, 296), ribbon.Size).Thing;
        var isVictory = ribbon == DuelPictures.Victory;
        if (isVictory) Halo.Add(banner, default, 620, Colour.Hex("FFE27A"));
        Ui.Image(banner, ribbon);
        Frames.Text(banner, key, 86, new Vector2(0, 24), new Vector2(360, 116), style);
        Spring(banner, 2.2f, playsAtOnce: true);
        Greet(banner, sound, isVictory ? 26 : 0);
        banner.On = false;
        return banner;
    }

    private static Label Score(Thing outcome, float x)
    {
        var plate = Ui.Panel(outcome, Skin.Pill, new Vector2(x, -240), new Vector2(400, 104), "Score").Thing;
        var score = Ui.Label(plate, "", 76, new Vector2(0, 2), new Vector2(340, 96), Texts.Plain);
        score.Fits = true;
        return score;
    }
}
