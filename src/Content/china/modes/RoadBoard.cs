/*
 * Builds the reward road that both kinds of season share, with a Look supplying the number of
 * steps, the spacing and the colours. Build creates the board and the RewardRoad, asks the caller
 * for the progress bar, and then adds the pass and one view per step, filling the fields of the
 * road as it goes. AddPanel later fills the remaining fields with the window that pays out
 * rewards. It needs the road from Build, and has to run after the rest of the screen so that the
 * window covers it.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.ModeParts;

namespace SharkTide.Content.china.modes;

/// <summary>A road as a board: the paid rewards in a row above the track, the free ones below, and the panel that pays them.</summary>
internal static class RoadBoard
{
    /// <summary>The height of the track on the screen, and that of the buttons below the board.</summary>
    public const float TrackY = 20, FootY = -312;

    /// <summary>
    /// Cards of height 206 centred 140 from the middle reach from 37 to 243, which leaves 22 to the
    /// edge of the board (530 / 2 = 265) and a lane of 74 between the rows for the track, whose
    /// plates are 54 high.
    /// </summary>
    private const float RowY = 140, CardHeight = 206, HeadX = -790;

    /// <summary>How one road differs from the other.</summary>
    public sealed record Look(int Steps, float FirstX, float Apart, Skin Free, Skin Paid, Sprite Token, bool HasLinks);

    /// <summary>The bar and its label are left to the caller, and so is <see cref="AddPanel"/>, which must come last.</summary>
    public static RewardRoad Build(Thing parent, Look look, Func<Thing, Slider> addBar)
    {
        var board = Ui.Panel(parent, Glass, new Vector2(0, TrackY), new Vector2(1860, 530), "Board").Thing;
        var road = parent.Add<RewardRoad>();
        // The bar is made before the steps, so that a bar placed on the board lies beneath their
        // plates. The caller may ignore the board and put the bar elsewhere.
        road.m_progresbar = addBar(board);
        AddPass(board, road, look);
        var free = Ui.Panel(board, look.Free, new Vector2(HeadX, -RowY), new Vector2(236, CardHeight), "Free").Thing;
        Picture(free, Icons.Gift, new Vector2(0, 26), 110);
        Frames.Text(free, "QZM_MOD_FREE", 36, new Vector2(0, -62), new Vector2(210, 50));
        road.m_rewardsView = new QZMMI_SDCReward[look.Steps];
        for (var i = 0; i < look.Steps; i++) road.m_rewardsView[i] = Step(board, road, look, i);
        road.m_buttonCollect = Ui.Button(parent, "QZM_MOD_BTN07", Skin.Buy, new Vector2(200, FootY), new Vector2(380, 108),
            road.OnButton_Collect, "BtnCollect");
        // The label is taken as the first child of the button. It is emptied at once, so the key
        // given above does not stay as its text.
        road.m_lab_collect = road.m_buttonCollect.Thing.Children[0].Get<Label>()!;
        road.m_lab_collect.Text = "";
        return road;
    }

    public static Button AddPlay(Thing parent, string key, Action handler)
    {
        var play = Frames.Button(parent, Icons.Play, key, Skin.Go, new Vector2(676, FootY), new Vector2(480, 120), handler, "BtnPlay");
        play.IsMain = play.LeadsAway = true;
        return play;
    }

    /// <summary>The road moves its fourth child and hides the fifth once the pass is bought.</summary>
    private static void AddPass(Thing board, RewardRoad road, Look look)
    {
        var size = new Vector2(236, CardHeight);
        // The order of the calls below is part of the contract with the road: plate, rays,
        // picture, text, button. The fourth is the text that moves and the fifth the button that
        // disappears, so a new piece must not be inserted before them.
        var block = road.m_RootIap = Ui.Area(board, "Pass", new Vector2(HeadX, RowY), size).Thing;
        Ui.Panel(block, look.Paid, default, size, "Plate");
        OfferParts.Rays(block, new Vector2(0, 30), 140);
        Picture(block, ModePictures.Pass, new Vector2(0, 63), 74);
        // The ring around the chosen button stays below it.
        Frames.Text(block, "QZM_MOD_PASS", 32, new Vector2(0, 14), new Vector2(216, 44), Texts.Golden);
        road.m_btnIapBuyBase = Ui.Button(block, "¥", Skin.Buy, new Vector2(0, -62), new Vector2(196, 60), road.OnButton_IapBuy, "BtnBuyPass");
        road.m_btnIapBuyBase.IsCostly = true;
        road.m_labIapPrice = road.m_btnIapBuyBase.Thing.Children[0].Get<Label>()!;
    }

    private static QZMMI_SDCReward Step(Thing board, RewardRoad road, Look look, int index)
    {
        // The width leaves 18 between cards but stops at 250: a spacing of 222 gives 204, while
        // 290 would give 272 and is cut to 250.
        var size = new Vector2(MathF.Min(look.Apart - 18, 250), CardHeight);
        // With FirstX -540 and Apart 222, step 0 stands at -540 and step 6 at 792.
        var step = Ui.Area(board, "Step" + index, new Vector2(look.FirstX + look.Apart * index, 0), size).Thing;
        var view = step.Add<QZMMI_SDCReward>();
        var (top, bottom) = (Ui.Area(step, "Paid", new Vector2(0, RowY), size).Thing, Ui.Area(step, "Free", new Vector2(0, -RowY), size).Thing);
        (view.m_parentTopBG, view.m_iapRays, view.m_iapIcon, view.m_iapName, view.m_grayFX2, view.m_tick1) = Reward(top, look.Paid, size);
        (view.m_parentBottomBG, view.m_glow, view.m_rewardIcon, view.m_rewarName, view.m_grayFX, view.m_tick) = Reward(bottom, look.Free, size);
        view.m_objLock = Picture(top, Icons.Lock, Side.TopRight.At(-8, -8), 50, "Lock").Thing;
        // The lambda captures the parameter of this call, not the loop variable of Build, so each
        // button asks for its own step.
        view.m_infoButton = Ui.IconButton(bottom, Icons.Info, Skin.Back, Side.TopRight.At(6, 6), 60, () => road.ShowItemInfo(index), "BtnInfo").Thing;
        view.m_parentCenterBG = Ui.Area(step, "Track").Thing;
        // Two faces lie on the same spot: the plain one at the bottom and the green one hidden
        // above it. Showing the second is enough to mark the step, and their order must stay as it
        // is.
        Milestone(view.m_parentCenterBG, look, Skin.Pill, Colour.Hex("FFFFFF30"));
        Milestone(view.m_parentCenterBG, look, Skin.GreenPill, Colour.Hex("7BDE5C")).Hidden();
        Picture(step, look.Token, new Vector2(-52, 0), 56);
        view.m_collectablesAmountLabel = OfferParts.Line(step, "Threshold", 32, new Vector2(14, 0), 84);
        return view;
    }

    private static Thing Milestone(Thing track, Look look, Skin skin, Colour link)
    {
        const float width = 136;
        var face = Ui.Area(track, "Face").Thing;
        // The link fills the space to the previous plate exactly. With Apart 222 it is 86 wide and
        // centred at -111, so it runs from -154, the right edge of the previous plate, to -68, the
        // left edge of this one.
        if (look.HasLinks) Ui.Image(face, null, new Vector2(-look.Apart / 2, 0), new Vector2(look.Apart - width, 12), "Link").Colour = link;
        Ui.Panel(face, skin, default, new Vector2(width, 54), "Plate");
        return face;
    }

    private static (Thing Faces, Thing Rays, Image Icon, Label Name, UIColorFX Grey, Thing Tick) Reward(Thing card, Skin skin, Vector2 size)
    {
        // The colour effect sits on this thing, which holds the faces, rays and picture. The name
        // and the tick hang on the card itself, outside of it.
        var fading = Ui.Full(card, "Fading").Thing;
        var faces = Ui.Full(fading, "Faces").Thing;
        Ui.Panel(faces, skin, default, size, "Plain");
        Ui.Panel(faces, Lit, default, size, "Lit").Thing.Hidden();
        var rays = OfferParts.Rays(fading, new Vector2(0, 10), 180).Hidden();
        var icon = Picture(fading, Icons.Gift, new Vector2(0, 24), 132, "Reward");
        var name = OfferParts.Line(card, "Name", 34, new Vector2(0, -68), size.X - 16);
        return (faces, rays, icon, name, fading.Add<UIColorFX>(), Tick(card, new Vector2(36, 10), 104));
    }

    // ---- the panel

    public static void AddPanel(Thing parent, RewardRoad road)
    {
        (road.m_rootCollect, var content, road.m_btnCollectClose) =
            ModePage.Panel(parent, "Collect", "QZM_MOD_BTN07", new Vector2(1500, 800), road.OnButton_CollectClose);
        // Panel puts this component on the title, so it is found only after that call.
        road.m_panelTitle = road.m_rootCollect.FindBelow("Title")!.Get<UILocalizePro>()!;
        (road.m_labLeftTitle, road.m_scrollLeft) = List(content, -348, OfferParts.Water);
        (road.m_labRightTitle, road.m_scrollRight) = List(content, 343, OfferParts.Royal);
        // The parent of the entries is the card that List made around them, so the group takes in
        // the heading and the background too, not just the rewards.
        road.m_paidSide = road.m_scrollRight.Parent!.Add<Group>();
        road.m_objAllColledted = Frames.Text(content, "QZM_MOD_ALL_COLLECTED", 44, new Vector2(-348, 50), new Vector2(560, 70)).Thing;
        road.m_objRightIcon = Picture(content, ModePictures.Pass, new Vector2(80, 268), 84, "PassIcon").Thing;
        road.m_objOnlyNotBuy = Picture(content, Icons.Lock, new Vector2(80, 268), 64, "Locked").Thing;
        road.m_objBottomTip = Frames.Text(content, "QZM_MOD_PASS_TIP", 30, new Vector2(0, -178), new Vector2(1200, 44), Texts.Small).Thing;
        var size = new Vector2(520, 108);
        // This button and the purchase button below share one centre, as do the pass picture and
        // the lock above. The road holds all four, so that it can choose between them.
        road.m_btnCollectGet = Frames.Button(content, "QZM_MOD_CLAIM", Skin.Go, new Vector2(0, -258), size, road.OnButton_CollectGet, "BtnGet");
        road.m_btnIapBuy = Ui.Button(content, "¥", Skin.Back, new Vector2(0, -258), new Vector2(400, 80), road.OnButton_IapBuy, "BtnBuy");
        road.m_btnIapBuy.IsCostly = true;
        road.m_labBuyPrice = road.m_btnIapBuy.Thing.Children[0].Get<Label>()!;
        // A hidden pattern for one reward; its width of 152 is what the rows of List are measured
        // for.
        var item = road.m_rootItem = Ui.Area(content, "Item", default, new Vector2(152, 200)).Thing.Hidden();
        Picture(item, Icons.Gift, new Vector2(0, 26), 140, "Picture");
        OfferParts.Line(item, "Name", 32, new Vector2(0, -74), 152);
    }

    /// <summary>Coins, gems and two items are the most that a track holds, and they fit side by side.</summary>
    private static (Label Title, Thing Entries) List(Thing content, float x, Skin skin)
    {
        var card = Ui.Panel(content, skin, new Vector2(x, 85), new Vector2(660, 460), "List").Thing;
        var entries = Ui.Area(card, "Entries", new Vector2(0, -30), new Vector2(640, 220)).Thing;
        // Four items of 152 with three gaps of 6 take 626 of the 640 available; a fifth would not
        // fit.
        Ui.Arrange<Row>(entries, 6).Align = Side.Centre;
        return (OfferParts.Line(card, "Heading", 42, new Vector2(0, 182), 420, Texts.Golden), entries);
    }
}
