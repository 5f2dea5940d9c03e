/*
 * Builds the invaders' menu and its four popups from code. A method marked with Template gets a
 * root Thing, hangs panels, labels and buttons below it, and, except in the plain info window,
 * stores them in the fields of the component that runs the screen; clicks go to that component's
 * own methods. The menu is put together from Poster, Record and Score, which are public so that
 * other screens can be made of the same pieces. The table of kinds gives the sharks their colours,
 * both for the empty record and for the info window.
 */
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.ModeParts;

namespace SharkTide.Content.frontend;

/// <summary>The posters of the challenges, the record of a season, and the invaders' own screen and windows.</summary>
internal static class InvaderScreens
{
    /// <summary>
    /// The common start of the template paths. It has to stay a constant, because attributes accept
    /// nothing else.
    /// </summary>
    private const string Popups = "UIPrefabs/Popups/Popup_SharkInvaders";
    /// <summary>
    /// The headings of the record and the cells of its rows both take their x from here. That lines
    /// them up only because the list is centred on the board: move the list sideways and the
    /// headings must move too.
    /// </summary>
    private const float RowWidth = 600, WinsX = 70, LossesX = 155, TotalX = 245;

    public static readonly Vector2 PosterButton = new(290, 100);

    /// <summary>
    /// Indexed by the slot of a poster, so slots run from 0 to 2 and a fourth poster needs a fourth
    /// emblem.
    /// </summary>
    private static readonly Sprite[] emblems = [ModePictures.Jaws, ModePictures.Target, ModePictures.Streak];

    /// <summary>A poster on the wall, with room at its top for a title and in its active part for a button.</summary>
    public static T Poster<T>(Thing parent, int slot, Action claim) where T : SuperSharksChallengeView, new()
    {
        // Right above the tabs of the page, or left and right would stray down there.
        var poster = Ui.Panel(parent, Skin.Paper, new Vector2(-762 + 376 * slot, -20), new Vector2(350, 640), "Challenge" + slot).Thing;
        // The type is left to the caller, so a mode can put its own subclass on the same poster;
        // the fields filled below are those of the base class.
        var view = poster.Add<T>();
        Ui.Panel(poster, Card("F0D8A8", "E2BE80", "D0A868").Round, new Vector2(0, 150), new Vector2(190), "Seal");
        Picture(poster, emblems[slot], new Vector2(0, 152), 150);
        view.m_txtTarget = OfferParts.Lines(poster, "Target", 34, new Vector2(0, 0), new Vector2(320, 100));
        view.m_txtTarget.Style = Texts.Dark with { IsBold = true };
        // The bar of ModeParts cannot be moved by the player, so it is fit for showing progress
        // only.
        var bar = Bar(poster, Skin.Green, new Vector2(0, -80), new Vector2(300, 48));
        (view.m_fillProgress = bar.Add<UIFillBarSlider>()).m_slider = bar;
        view.m_txtProgress = Ui.Label(bar.Thing, "", 30, default, new Vector2(280, 44), name: "Progress");
        Picture(poster, Icons.Coin, new Vector2(-70, -155), 84, "Reward");
        view.m_txtRewardAmount = OfferParts.Line(poster, "Amount", 48, new Vector2(60, -155), 160, Texts.Golden).LeftAligned();
        // The active part and the claim part share one place and one size. The claim part starts
        // hidden, and whoever switches one on has to switch the other off, or they cover each
        // other.
        view.m_anchorActive = Ui.Area(poster, "Active", new Vector2(0, -252), PosterButton).Thing;
        view.m_anchorClaim = Ui.Area(poster, "Claim", new Vector2(0, -252), PosterButton).Thing.Hidden();
        // The button hangs below the claim part, so it comes and goes with it.
        Frames.Button(view.m_anchorClaim, "QZM_MOD_CLAIM", Skin.Buy, default, PosterButton, claim, "BtnClaim").IsMain = true;
        return view;
    }

    /// <summary>
    /// One row for each kind that is shown. Back also yields the darker spine and fin tips in
    /// Shark, and Size is the size of the picture in the info window alone, where a bigger shark
    /// looks more dangerous.
    /// </summary>
    private static readonly (SharkInvadersManager.AI Kind, SharkType Shark, string Back, string Belly, float Size)[] kinds =
    [
        (SharkInvadersManager.AI.Runaway, SharkType.reef, "#26DFA2", "#D8FFF0", 170),
        (SharkInvadersManager.AI.Assassin, SharkType.tiger, "#7A48FF", "#E2D8FF", 210),
        (SharkInvadersManager.AI.Destroyer, SharkType.megalodon, "#F02830", "#FFD8D0", 250),
    ];

    /// <summary>
    /// Draws the shark of a kind by taking the usual look of its species and replacing four colours
    /// in a copy. A kind without a row in the table would be found as an empty tuple without
    /// colours, so add the row before asking for the picture.
    /// </summary>
    private static Sprite Shark(SharkInvadersManager.AI kind)
    {
        var (_, shark, back, belly, _) = Array.Find(kinds, one => one.Kind == kind);
        // The kind is part of the picture's name, which keeps an invader apart from the ordinary
        // shark of the same species.
        return SharkPictures.Picture("invader " + kind, shark, SharkLooks.Get(shark.ToString()) with
        {
            Back = Colour.Hex(back),
            Spine = Colour.Hex(back) * 0.6f,
            Belly = Colour.Hex(belly),
            FinTips = Colour.Hex(back) * 0.5f,
        });
    }

    /// <summary>The list of everybody who was fought, with room at its upper right for the score.</summary>
    public static (ScrollView List, Thing Row, Label Empty) Record(Thing parent)
    {
        var board = Ui.Panel(parent, Glass, new Vector2(585, -20), new Vector2(650, 640), "Record").Thing;
        Frames.Text(board, "TID_PVP_RECORD", 40, new Vector2(-160, 272), new Vector2(270, 56), Texts.Golden).LeftAligned();
        foreach (var (key, x) in ((string, float)[])[("TID_PVP_WINS", WinsX), ("TID_PVP_LOSSES", LossesX), ("TID_PVP_TOTAL", TotalX)])
        {
            Frames.Text(board, key, 28, new Vector2(x, 266), new Vector2(84, 40));
        }
        // The list is 20 wider than a row, which leaves 10 free on both sides.
        var list = Ui.Scroll(board, new Vector2(0, -34), new Vector2(RowWidth + 20, 536), 8);
        // The rays and the shark hang below this label, so switching the label off takes the whole
        // empty state away. Their places count from the label: the shark at 222 stands at -176 +
        // 222 = 46 on the board.
        var empty = Frames.Text(board, "TID_PVP_RECORD_EMPTY", 34, new Vector2(0, -176), new Vector2(560, 120), Texts.Small);
        OfferParts.Rays(empty.Thing, new Vector2(0, 216), 390);
        Picture(empty.Thing, Shark(SharkInvadersManager.AI.Destroyer), new Vector2(0, 222), 350);
        return (list, Row(board), empty);
    }

    /// <summary>
    /// Makes the one row that serves as a pattern for the entries. It is handed back switched off
    /// and hangs on the board, not in the list, so it takes no room among the entries.
    /// </summary>
    private static Thing Row(Thing board)
    {
        var back = Ui.Panel(board, Blank, default, new Vector2(RowWidth, 80), "Entry");
        var (row, entry) = (back.Thing, back.Add<SuperSharksEntry>());
        // The plate is nearly white because the two colours below are meant to tint it; a coloured
        // skin would distort them.
        entry.m_bgImage = back;
        entry.m_nonPlayerColor = Colour.Hex("7A3058");
        entry.m_myPlayerColor = Colour.Hex("2387E2");
        // Keys scroll the list by going from row to row.
        var line = row.Add<Button>();
        (line.Moves, line.ComesLast) = (false, true);
        entry.m_positionLabel = OfferParts.Line(row, "Position", 32, new Vector2(-268, 0), 50, Texts.Golden);
        entry.m_avatarImage = Picture(row, Icons.Fin, new Vector2(-202, 0), 70, "Avatar");
        entry.m_nameLabel = OfferParts.Line(row, "Name", 32, new Vector2(-62, 0), 190).LeftAligned();
        entry.m_userWins = OfferParts.Line(row, "Wins", 32, new Vector2(WinsX, 0), 80);
        entry.m_userLose = OfferParts.Line(row, "Losses", 32, new Vector2(LossesX, 0), 80);
        entry.m_userTotal = OfferParts.Line(row, "Total", 36, new Vector2(TotalX, 0), 90, Texts.Golden);
        (entry.m_userWins.Colour, entry.m_userLose.Colour) = (OfferParts.TickGreen, Colour.Hex("FFA898"));
        return row.Hidden();
    }

    /// <summary>A number with its name before it, on a dark pill.</summary>
    public static Label Score(Thing parent, Sprite icon, string key, Spot at)
    {
        // The counter gives back only the label of the number. The pill is that label's parent,
        // and the name has to go there to stand beside the number, 72 from the left so that the
        // icon stays free.
        var amount = Ui.Counter(parent, icon, "0", at, new Vector2(360, 64), key);
        Frames.Text(amount.Thing.Parent!, key, 30, Side.Left.At(72), new Vector2(170, 44), Texts.Small).LeftAligned();
        return amount;
    }

    [Template("UIPrefabs/Menus/Menu_sharkInvaders")]
    private static void OwnMenu(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<UIMenu_SharkInvaders>();
        // Added before everything else that is seen, because later children are drawn over earlier
        // ones.
        Ui.Image(root, ModeBackdrops.Hunt, default, Interface.Size, "Backdrop");
        Ui.IconButton(root, Icons.Return, Skin.Back, Side.TopLeft.At(36, -30), 116, menu.OnButton_Close, "BtnClose");
        menu.m_sessionEndsAtLabel = OfferParts.Line(root, "Ends", 52, Side.TopLeft.At(190, -50), 800, Texts.Headline).LeftAligned();
        menu.m_killsAmountLabel = Score(root, ModePictures.Invader, "QZM_MOD_SCORE", new Vector2(730, 350));
        // The order counts: entry i claims the challenge whose poster stands in slot i and bears
        // emblem i.
        Action[] claims = [menu.OnButton_ClaimChallenge1, menu.OnButton_ClaimChallenge2, menu.OnButton_ClaimChallenge3];
        menu.m_challengesView = new SuperSharksChallengeView[claims.Length];
        // Slots are 376 apart and posters 350 wide, so they stand at -762, -386 and -10 with gaps
        // of 26. The last one ends at 165, and the record begins at 260.
        for (var i = 0; i < claims.Length; i++) menu.m_challengesView[i] = Poster<SuperSharksChallengeView>(root, i, claims[i]);
        (menu.m_killsScrollView, menu.m_killsEntryTemplateGO, menu.m_noEntriesLabel) = Record(root);
        (menu.m_killsScrollContent, menu.m_killsContentGO) = (menu.m_killsScrollView.Content!, menu.m_killsScrollView.Content!.Thing);
        Frames.Button(root, "TID_PVP_INFO_TITLE", Skin.Back, new Vector2(-345, -440), new Vector2(440, 110), menu.OnButton_ChallengesInfo);
        Frames.Button(root, "TID_PVP_SEASON_REWARDS", Skin.Back, new Vector2(585, -440), new Vector2(440, 110), menu.OnButton_SeasonInfo);
    }

    /// <summary>
    /// Shows one card for each row of the table. No field is filled here: the texts come from their
    /// keys alone.
    /// </summary>
    [Template(Popups + "ChallengesInfo")]
    private static void Info(Thing root)
    {
        var (_, content) = Frames.Popup<UIPopup>(root, "TID_PVP_INFO_TITLE", new Vector2(1360, 760));
        foreach (var (kind, _, _, _, size) in kinds)
        {
            // The place comes from the number of the enum member, not from the order of the table:
            // 0, 1 and 2 stand at -410, 0 and 410. Renumbering the enum moves the cards.
            var card = Ui.Panel(content, OfferParts.Water, new Vector2(410 * ((int)kind - 1), 84), new Vector2(385, 390), kind.ToString()).Thing;
            Picture(card, Shark(kind), new Vector2(0, 70), size);
            // The name of the enum member is part of both text keys, so renaming a member also
            // means renaming its texts.
            Frames.Text(card, "TID_PVP_KIND_" + kind, 44, new Vector2(0, -76), new Vector2(340, 60), Texts.Golden);
            Frames.Text(card, $"TID_PVP_KIND_{kind}_DESC", 28, new Vector2(0, -142), new Vector2(360, 72)).Wraps = true;
        }
        Frames.Text(content, "TID_PVP_INFO_DESC", 34, new Vector2(0, -205), new Vector2(1200, 140), Texts.Small).Wraps = true;
    }

    [Template(Popups + "Config")]
    private static void Config(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_SharkInvadersConfig>(root, "FE_OPTIONS_INVADERS", new Vector2(900, 620));
        Picture(content, ModePictures.Invader, new Vector2(0, 130), 160);
        (popup.m_sharkInvadersON, popup.m_sharkInvadersOFF) = PausePopup.Switch(content, new Vector2(0, -70), new Vector2(740, 120), "TID_PVP_CONFIG_DESC",
            Icons.Fin, Icons.Fin, popup.OnButton_Switch, "BtnSwitch");
        // The switch gives back only its two marks, so the Thing that holds them is reached
        // through the parent of one.
        popup.m_showDefaultButtonForConsole = popup.m_sharkInvadersON.Parent!;
    }

    [Template(Popups + "SeasonOver")]
    private static void SeasonOver(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_SharkInvadersSeasonOver>(root, "TID_PVP_SEASON_END_POPUP_TITLE", new Vector2(1200, 700));
        popup.m_showCurrencyBar = true;
        popup.m_txtMessage = OfferParts.Lines(content, "Message", 44, Side.Left.At(46, 60), new Vector2(600, 300));
        // The area of the same label, so moving or resizing it moves the message itself.
        popup.m_rectTransMessage = popup.m_txtMessage.Area;
        // Tier, band, coin and amount all hang below this panel, so the whole prize can be shown
        // or hidden through one field.
        var prize = popup.m_rootReward = Ui.Panel(content, OfferParts.Royal, new Vector2(330, 50), new Vector2(360, 400), "Reward").Thing;
        popup.m_txtTierTittle = OfferParts.Line(prize, "Tier", 44, new Vector2(0, 150), 320, Texts.Golden);
        popup.m_txtTierMessage = OfferParts.Line(prize, "Band", 30, new Vector2(0, 98), 320);
        Picture(prize, Icons.Coin, new Vector2(0, -14), 150);
        popup.m_txtRewardAmount = OfferParts.Line(prize, "Amount", 56, new Vector2(0, -140), 320);
        popup.m_showDefaultButtonForConsole = Frames.Button(content, "TID_PVP_SEASON_REWARDS", Skin.Back, new Vector2(0, -212),
            new Vector2(400, 100), popup.OnButton_SeasonInfo).Thing;
    }

    [Template(Popups + "SeasonReward")]
    private static void SeasonReward(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_SharkInvadersSeasonReward>(root, "TID_PVP_SEASON_REWARDS", new Vector2(1460, 640));
        popup.m_messageLabel = OfferParts.Line(content, "Message", 38, new Vector2(0, 190), 1280, Texts.Small);
        // The length decides how many cards are made, but the 2 in the placing below is the middle
        // index of five and has to change along with it.
        popup.m_Prizes = new SuperSharksPrizeView[5];
        for (var i = 0; i < popup.m_Prizes.Length; i++)
        {
            // Index 0 stands at 264 * -2 = -528, index 2 in the middle and index 4 at 528. Cards
            // 246 wide leave gaps of 18.
            var card = Ui.Panel(content, OfferParts.Water, new Vector2(264 * (i - 2), -46), new Vector2(246, 350), "Prize").Thing;
            var view = popup.m_Prizes[i] = card.Add<SuperSharksPrizeView>();
            view.m_topXLabel = OfferParts.Line(card, "Band", 30, new Vector2(0, 130), 226);
            view.m_rewardSprite = Picture(card, Icons.Coin, default, 170);
            view.m_rewardLabel = OfferParts.Line(card, "Amount", 44, new Vector2(0, -126), 226, Texts.Golden);
        }
    }
}
