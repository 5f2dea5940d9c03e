/*
 * Builds the missions window: on the left a card with the shark and its stars, beside it a masked
 * list of mission tickets with arrows and dots for paging. Build lays out the window and calls
 * AddShark, Ticket and AddPager, which fill the fields of Popup_MissionsView, MissionInfoView and
 * MissionScroll. Ticket and the dot are made once as patterns inside the containers where their
 * copies belong. The numbers in the layout hang together through rowSize, Gap and Rows.
 */
using SharkTide.Content.pictures;

namespace SharkTide.Content.frontend;

/// <summary>The shark with the stars that it has earned, and beside it its missions as tickets, three at a time.</summary>
internal static class MissionsPopup
{
    private const float Gap = 16, ListX = 150, PagerX = 690, CardX = -555;
    /// <summary>
    /// How many tickets the window shows at once; its height follows from this.
    /// </summary>
    private const int Rows = 3;

    private static readonly Vector2 rowSize = new(990, 190);
    /// <summary>
    /// Neither style has a look of its own beyond the weight, so the tickets can colour their texts
    /// by the state of the mission.
    /// </summary>
    private static readonly TextStyle thin = Texts.Unstyled, bold = Texts.Unstyled with { Name = "Ticket", IsBold = true };

    private static readonly Skin stub = new() { Top = Colour.Hex("FFEFC2"), Bottom = Colour.Hex("F6D58A"), RimWidth = 0, Radius = 24, Shadow = 0 };
    private static readonly Skin medal = new() { Top = Colour.White, Bottom = Colour.Hex("D4ECFA"), RimWidth = 0, Radius = 200, Shadow = 0.2f };
    private static readonly Skin lagoon = new() { Top = Colour.Hex("6FE0F4"), Bottom = Colour.Hex("1C6FC0"), RimWidth = 5, Radius = 30 };

    [Template("UIPrefabs/Popups/Popup_MissionsView")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_MissionsView>(root, "FE_MENU_MISSIONS", new Vector2(1600, 800));
        Frames.ShortenRibbon(root);
        AddShark(popup, content);
        // Each row counts with one gap, so the window is 3 * (190 + 16) = 618 high and always ends
        // between two tickets.
        var window = Ui.Area(content, "Pages", new Vector2(ListX, 0), new Vector2(rowSize.X + Gap, Rows * (rowSize.Y + Gap))).Thing;
        window.Add<Image>().Colour = Colour.Clear;
        window.Add<Mask>();
        // Pinned to the top, so that the first ticket is seen first and the list grows downwards.
        var rows = Ui.Area(window, "Rows", Side.Top.At(0, 0), window.Get<Area>()!.Size);
        rows.Add<Afloat>().IsWithinParent = true;
        Ui.Arrange<Column>(rows.Thing, Gap).Padding(0, 0, 0, Gap / 4).Align = Side.Top;
        (popup.m_missionsContainer, popup.m_missionInfoPrefab) = (rows.Thing, Ticket(rows.Thing));
        var scroll = window.Add<MissionScroll>();
        (scroll.m_scrollContent, scroll.m_dragDirection) = (rows, MissionScroll.EDragDirection.Vertical);
        AddPager(scroll, content);
        Frames.Text(content, "FE_MISSIONS_IN_ONE_RUN", 28, new Vector2(ListX, -320), new Vector2(rowSize.X, 36), name: "Rule");
    }

    private static void AddShark(Popup_MissionsView popup, Thing content)
    {
        var card = Ui.Panel(content, lagoon, new Vector2(CardX, 0), new Vector2(380, 606), "Shark").Thing;
        popup.m_portrait = Ui.Image(card, null, new Vector2(0, 160), new Vector2(340, 250), "Portrait");
        popup.m_portrait.KeepsShape = true;
        popup.m_sharkTitle = Ui.Label(card, "", 44, new Vector2(0, 10), new Vector2(350, 64), Texts.Headline, "SharkTitle");
        popup.m_sharkTitle.Fits = true;
        // One place per mission. All but the last are stars, and the last is the crown, so the
        // loop stops one short and the array must not be empty.
        popup.m_stars = new Image[MissionAchievementsManager.maxMissionsPerShark];
        for (var i = 0; i < popup.m_stars.Length - 1; i++)
        {
            popup.m_stars[i] = Socket(card, Icons.Star, new Vector2((i % 4 - 1.5f) * 80, -72 - i / 4 * 76), 68);
        }
        popup.m_stars[^1] = Socket(card, Icons.Crown, new Vector2(0, -238), 96);
        popup.m_achievementButton = AchievementButton(card, popup);
    }

    /// <summary>A dark shape that a bright one fills when it is earned.</summary>
    private static Image Socket(Thing card, Sprite shape, Vector2 at, float size)
    {
        // The dark shape stays for good. Only the bright one on top of it is returned, so
        // switching that off shows the empty socket again.
        var socket = Ui.Image(card, shape, at, new Vector2(size), "Socket");
        socket.Colour = Colour.Hex("0A2F6090");
        return Ui.Image(card, shape, at, new Vector2(size), "Earned");
    }

    private static Thing AchievementButton(Thing card, Popup_MissionsView popup)
    {
        var button = Ui.Button(card, "", Skin.Buy, new Vector2(128, -242), new Vector2(92), popup.OnButtonViewAchievementsClicked, "BtnAchievements").Thing;
        // The view wants one image per service, so three separate ones with the same picture lie
        // on the same spot.
        Image Cup() => Ui.Image(button, MenuIcons.Trophy, new Vector2(0, 4), new Vector2(60), "Service");
        var view = button.Add<AchievementButtonView>();
        (view.m_GoogleIconImage, view.m_AppleIconImage, view.m_AmazonIconImage) = (Cup(), Cup(), Cup());
        // Hidden until the popup decides that there is something to open.
        button.On = false;
        return button;
    }

    /// <summary>Up and down turn the pages, so the arrows are for the mouse alone.</summary>
    private static void AddPager(MissionScroll scroll, Thing content)
    {
        scroll.m_arrowUp = Ui.IconButton(content, Icons.Up, Skin.Back, new Vector2(PagerX + 14, 170), 84, scroll.SelectPreviousItem, "BtnUp");
        scroll.m_arrowDown = Ui.IconButton(content, Icons.Down, Skin.Back, new Vector2(PagerX + 14, -170), 84, scroll.SelectNextItem, "BtnDown");
        scroll.m_arrowUp.Navigation = scroll.m_arrowDown.Navigation = Navigation.None;
        scroll.m_dotsContainer = Ui.Panel(content, lagoon, new Vector2(PagerX + 14, 0), new Vector2(60, 190), "Dots").Thing;
        // The dots are spaced by the column, so their number can vary without any placing by hand.
        Ui.Arrange<Column>(scroll.m_dotsContainer, 22).Align = Side.Centre;
        scroll.m_dotPrefab = Ui.Panel(scroll.m_dotsContainer, medal, default, new Vector2(28), "Dot");
    }

    /// <summary>
    /// Makes the pattern of a mission ticket: medal on the left, name and description in the
    /// middle, reward on the right. Everything that depends on the mission is left to the view.
    /// </summary>
    private static MissionInfoView Ticket(Thing rows)
    {
        var ticket = Ui.Panel(rows, Skin.Paper, default, rowSize, "Mission").Thing;
        var view = ticket.Add<MissionInfoView>();
        (view.m_missionColorLocked, view.m_missionColorInProgress) = (Colour.Hex("85755C"), Colour.Hex("16406E"));
        (view.m_missionColorSuper, view.m_missionColorFinished) = (Colour.Hex("7A26B8"), Colour.Hex("1E7A30"));
        AddMedal(view, ticket);
        view.m_title = Words(ticket, 48, Side.Left.At(182, 46), new Vector2(590, 64), bold, "Name");
        view.m_description = Words(ticket, 33, Side.Left.At(182, -34), new Vector2(590, 96), thin, "Description");
        view.m_description.Wraps = true;
        var reward = Ui.Panel(ticket, stub, Side.Right.At(-18, 0), new Vector2(184, 156), "Reward").Thing;
        view.m_rewardTitle = Frames.Text(reward, "FE_STATS_MISSIONS_REWARD", 26, new Vector2(0, 55), new Vector2(160, 36), thin);
        // Coin and gem share one spot, so only one of them may be on.
        view.m_coin = Ui.Image(reward, Icons.Coin, new Vector2(0, 6), new Vector2(60), "Coin").Thing;
        view.m_gem = Ui.Image(reward, Icons.Gem, new Vector2(0, 6), new Vector2(60), "Gem").Thing;
        view.m_rewardAmount = Ui.Label(reward, "", 40, new Vector2(0, -50), new Vector2(170, 52), bold, "Amount");
        return view;
    }

    private static void AddMedal(MissionInfoView view, Thing ticket)
    {
        // Built from the back to the front: a blue disc, a green one that fills clockwise, and a
        // smaller face over both. What remains visible is a ring (142 - 112) / 2 = 15 wide that
        // shows the progress.
        var rim = Ui.Panel(ticket, medal, Side.Left.At(22, 0), new Vector2(142), "Medal");
        rim.Colour = Colour.Hex("2C6CA8");
        view.m_ring = Ui.Panel(rim.Thing, medal, default, new Vector2(142), "Ring");
        (view.m_ring.Colour, view.m_ring.Filling) = (Colour.Hex("6CE048"), Filling.Clockwise);
        Ui.Panel(rim.Thing, medal, default, new Vector2(112), "Face");
        view.m_emblem = Ui.Image(rim.Thing, Icons.Fin, default, new Vector2(80), "Emblem");
        view.m_percentage = Ui.Label(rim.Thing, "", 38, default, new Vector2(110, 54), bold, "Percentage");
        // At 116 it is slightly larger than the face of 112, so a finished mission hides emblem
        // and percentage without their being switched off.
        view.m_tick = Ui.Panel(rim.Thing, Skin.Buy.Round, default, new Vector2(116), "Tick").Thing;
        Ui.Image(view.m_tick, Icons.Tick, new Vector2(0, 4), new Vector2(76));
    }

    /// <summary>
    /// A label that shrinks to fit but not below 24, so that long translations remain readable.
    /// </summary>
    private static Label Words(Thing ticket, float textSize, Spot at, Vector2 size, TextStyle style, string name)
    {
        var label = Ui.Label(ticket, "", textSize, at, size, style, name);
        label.Align = Side.Left;
        label.Fits = true;
        label.LeastSize = 24;
        return label;
    }
}
