/*
 * Builds the whole menu of the invaders' season below one root and stores its parts in
 * QZMMenu_HegemonyRoad. The tasks and the road each get a full-size panel of their own, and the
 * title, clock and buttons above them are shared. The windows for collecting, for packs of honor
 * and for the rules come after these, so that they lie on top. AddRoad must run before
 * RoadBoard.AddPanel, because it sets the road which that call fills further.
 */
using SharkTide.Content.frontend;
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.ModeParts;

namespace SharkTide.Content.china.modes;

/// <summary>The two tabs of an invaders' season: wanted posters in red water, and the road of honor in a sunken hall.</summary>
internal static class RulersMenu
{
    /// <summary>
    /// Both the look and the progress bar are measured from these two numbers, which keeps the bar
    /// in line with the steps.
    /// </summary>
    private const float FirstStep = -380, Apart = 290;

    /// <summary>
    /// There are no links between the steps, since the progress bar itself runs along the track.
    /// The paid skin is used again for the largest pack of honor.
    /// </summary>
    private static readonly RoadBoard.Look look =
        new(5, FirstStep, Apart, Card("8C9CF8", "4448B8"), Card("E8588C", "8C1850", "FFE08C"), ModePictures.Medal, HasLinks: false);

    private static readonly string[] packNames = ["QZM_MOD_HONORPACK01", "QZM_MOD_HONORPACK02", "QZM_MOD_HONORPACK03"];
    private static readonly Vector2 packButton = new(320, 100);

    [Template("UIPrefabs/Menus/Menu_HegemonyRoad")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<QZMMenu_HegemonyRoad>();
        var content = Ui.Full(root, "Content").Thing;
        // The panel is stored in the menu and handed on in one expression, so the field is already
        // set while AddTasks fills the panel.
        AddTasks(menu.m_rootOverlordTask = Ui.Full(content, "OverlordTask").Thing, menu);
        AddRoad(menu.m_rootOverlordRoad = Ui.Full(content, "OverlordRoad").Thing, menu);
        (menu.m_btnClose, menu.m_btnTopInfo) = (ModePage.CloseButton(content, menu.OnButton_Close), ModePage.InfoButton(content, menu.OnButton_TopInfo));
        (menu.m_labTitle, menu.m_labSessionEnds) = (ModePage.Title(content), ModePage.Clock(content));
        menu.m_killsAmountLabel = InvaderScreens.Score(content, ModePictures.Invader, "QZM_MOD_SCORE", new Vector2(730, 346));
        RoadBoard.AddPanel(content, menu.m_road);
        AddHonorPanel(content, menu);
        (menu.m_popupRoad, var rules, _) = ModePage.Panel(content, "HonorDetail", "QZM_MOD_HONOR_TITLE", new Vector2(1200, 640), menu.OnButton_PopupRoadClose);
        Rules(rules, new Vector2(0, 140), 1020, (ModePictures.Invader, "QZM_MOD_HONOR_1"), (ModePictures.Medal, "QZM_MOD_HONOR_2"),
            (Icons.Clock, "QZM_MOD_HONOR_3"));
    }

    private static void AddTasks(Thing panel, QZMMenu_HegemonyRoad menu)
    {
        ModePage.Backdrop(panel, ModeBackdrops.Hunt);
        // The length of this array decides how many posters are made. The three play buttons below
        // are reached by fixed index, so it must not become shorter than three.
        Action[] claims = [menu.OnButton_ClaimChallenge1, menu.OnButton_ClaimChallenge2, menu.OnButton_ClaimChallenge3];
        var views = menu.m_challengesView = new QZMMI_OverlordTaskView[claims.Length];
        for (var i = 0; i < claims.Length; i++) views[i] = Task(panel, menu, i, claims[i]);
        menu.m_cfLeftPlay = views[0].m_btnPlay.Add<UIColorFX>();
        menu.m_cfCenterPlay = views[1].m_btnPlay.Add<UIColorFX>();
        menu.m_cfRightPlay = views[2].m_btnPlay.Add<UIColorFX>();
        (var list, menu.m_killsEntryTemplateGO, menu.m_noEntriesLabel) = InvaderScreens.Record(panel);
        menu.m_killsContentGO = list.Content!.Thing;
    }

    private static QZMMI_OverlordTaskView Task(Thing panel, QZMMenu_HegemonyRoad menu, int slot, Action claim)
    {
        var view = InvaderScreens.Poster<QZMMI_OverlordTaskView>(panel, slot, claim);
        var ribbon = Ui.Panel(view.Thing, Skin.Danger, Side.Top.At(0, 18), new Vector2(290, 80), "Band").Thing;
        view.m_labTitle = OfferParts.Line(ribbon, "Name", 42, new Vector2(0, 4), 250, Skin.Danger.Text);
        // The poster has to bring a direct child named "Reward" with an Image on it; renaming it
        // there leaves this field null.
        view.m_imgReward = view.Thing.Child("Reward")!.Get<Image>()!;
        // The button hangs below the active anchor, so it appears and disappears with that part of
        // the poster. The slot it passes on counts from 0.
        view.m_btnPlay = Frames.Button(view.m_anchorActive, "QZM_MOD_BTN01", Skin.Go, default, InvaderScreens.PosterButton,
            () => menu.OnBtnRoadTaskStartClick(slot), "BtnPlay");
        view.m_btnPlay.LeadsAway = true;
        return view;
    }

    private static void AddRoad(Thing panel, QZMMenu_HegemonyRoad menu)
    {
        ModePage.Backdrop(panel, ModeBackdrops.Hall);
        // The bar begins one step before the first and ends at the last, so that it stands at a step when that is reached.
        var length = Apart * look.Steps;
        // With five steps 290 apart the length is 1450 and the centre -380 - 290 + 725 = 55, so
        // the bar runs from -670 to 780. A fifth of it ends at -380, the first step, and the full
        // bar at 780, the last.
        var road = menu.m_road = RoadBoard.Build(panel, look,
            board => Bar(board, Skin.Gold, new Vector2(FirstStep - Apart + length / 2, 0), new Vector2(length, 34)));
        road.m_type = REZManager.SDCRewardType.Invader;
        // The counter hangs on the panel and not on the board, so it needs TrackY to stand level
        // with the track. Its right edge, -786 + 114 = -672, stops just before the bar.
        road.m_labProgress = Ui.Counter(panel, ModePictures.Medal, "", new Vector2(-786, RoadBoard.TrackY), new Vector2(228, 54), "Honor");
        menu.m_buyAmountLabel = InvaderScreens.Score(panel, ModePictures.Medal, "QZM_MOD_EXTRA_HONOR", new Vector2(340, 346));
        menu.m_btnOpenHonor = Frames.Button(panel, ModePictures.Medal, "QZM_MOD_GET_HONOR", Skin.Back, new Vector2(-720, RoadBoard.FootY),
            new Vector2(420, 108), menu.OnButton_OpenGetHonor, "BtnOpenHonor");
        menu.m_objGetHonorHint = Badge(menu.m_btnOpenHonor.Thing, Side.TopRight.At(8, 10), "Hint");
        RoadBoard.AddPlay(panel, "QZM_MOD_HUNT", menu.OnBtnInvaderStartClick);
    }

    // ---- the packs of honor

    private static void AddHonorPanel(Thing parent, QZMMenu_HegemonyRoad menu)
    {
        (menu.m_rootGetHonor, var content, _) = ModePage.Panel(parent, "GetHonor", "QZM_MOD_GET_HONOR", new Vector2(1400, 800), menu.OnButton_CloseGetHonor);
        (menu.m_leftUIFXShow, menu.m_objLeftGeted, menu.m_btnFreeHonor) = Pack(content, menu, 0, OfferParts.Water);
        (menu.m_CenterUIFXShow, menu.m_objCenterGeted, menu.m_btnSmallIap) = Pack(content, menu, 1, OfferParts.Royal);
        (menu.m_RightUIFXShow, menu.m_objRightGeted, menu.m_btnBigIap) = Pack(content, menu, 2, look.Paid);
        Badge(menu.m_btnFreeHonor.Thing, Side.TopRight.At(8, 10), "Hint");
        OfferParts.Line(menu.m_btnFreeHonor.Thing, "Lab_Free", 46, new Vector2(0, 4), 270, Skin.Buy.Text);
        AddPrices(menu.m_btnSmallIap.Thing);
        AddPrices(menu.m_btnBigIap.Thing);
        Frames.Text(content, "QZM_MOD_HONORPACK_TIP", 30, new Vector2(0, -296), new Vector2(1000, 44), Texts.Small);
    }

    /// <summary>
    /// The index from 0 to 2 picks the name, the place, the number of medals and the amounts, so
    /// the name list and both reward lists of the menu need an entry for each pack.
    /// </summary>
    private static (UIColorFX Picture, Thing Taken, Button Button) Pack(Thing content, QZMMenu_HegemonyRoad menu, int index, Skin skin)
    {
        // Index 0, 1 and 2 give x = -420, 0 and 420; cards 390 wide leave gaps of 30.
        var at = new Vector2(420 * (index - 1), 26);
        var card = Ui.Panel(content, skin, at, new Vector2(390, 570), "Pack" + index).Thing;
        Frames.Text(card, packNames[index], 44, new Vector2(0, 236), new Vector2(340, 60), Texts.Golden);
        OfferParts.Rays(card, new Vector2(0, 84), 260);
        // One medal more per pack, centred as a group: index 0 puts one at 0, index 1 two at -42
        // and 42, index 2 three at -84, 0 and 84. Dividing by 2f keeps the half step that whole
        // numbers would lose.
        for (var i = 0; i <= index; i++) Picture(card, ModePictures.Medal, new Vector2(84 * (i - index / 2f), 90), 170);
        Ui.Counter(card, ModePictures.Medal, "+" + QZMMenu_HegemonyRoad.m_getAdditiveHonors[index], new Vector2(-86, -100), new Vector2(156, 60));
        Ui.Counter(card, Icons.Gem, "+" + QZMMenu_HegemonyRoad.m_getHonorGems[index], new Vector2(92, -100), new Vector2(156, 60));
        // The button and the tick are children of the content, not of the card, so they stay
        // outside the thing that carries the card's colour effect.
        var button = Ui.Button(content, "", Skin.Buy, at + new Vector2(0, -210), packButton, () => menu.OnButton_GetHonor(index), "BtnPack" + index);
        // The first one is a gift.
        button.IsCostly = index > 0;
        button.Add<UIColorFX>();
        return (card.Add<UIColorFX>(), Tick(content, at + new Vector2(50, 60), 170), button);
    }

    /// <summary>The menu knows them by their order: the price, the usual price, and what stands there afterwards.</summary>
    private static void AddPrices(Thing button)
    {
        OfferParts.Line(button, "Price", 52, new Vector2(50, 4), 150, Skin.Buy.Text);
        var usual = OfferParts.Line(button, "UsualPrice", 32, new Vector2(-78, 2), 100, Skin.Buy.Text);
        // The stroke is a child of the usual price, so it goes wherever that label goes and does
        // not disturb the order of the button's own children.
        var stroke = Ui.Image(usual.Thing, null, default, new Vector2(80, 4), "Stroke");
        stroke.Colour = Colour.Hex("E2382F");
        // Touches on the stroke are left to the button beneath it.
        stroke.IsTouchable = false;
        stroke.Thing.LocalAngles = new Vector3(0, 0, 10);
        Frames.Text(button, "QZM_MOD_HONORPACK01_BTN03", 46, new Vector2(0, 4), new Vector2(270, 62), Skin.Buy.Text).Thing.Hidden();
    }
}
