/*
 * Builds the carousel of promotions, the panel that shows one promotion, and the dot that marks a
 * page. Build makes a clipped window with an empty strip and an empty row for dots, and gives the
 * carousel the dot template to fill that row with. Panel lays out five reward cells in alternative
 * arrangements, and Reward and AddWords fill a cell. Window and panel share the same size, so one
 * panel fills the view exactly.
 */
using static SharkTide.Content.frontend.store.OfferParts;

namespace SharkTide.Content.frontend.store;

/// <summary>The carousel of promotions, the panel of one, and a dot. A host puts the panels into the carousel's strip.</summary>
internal static class OffersCarousel
{
    /// <summary>
    /// Public so that a host can ask for the carousel and its panels by path; the dot's path stays
    /// private because Build fetches that template itself.
    /// </summary>
    public const string Path = "UIPrefabs/Nested/Nested_OffersCarousel", PanelPath = "UIPrefabs/Nested/Nested_OfferPanel";

    private const string DotPath = "UIPrefabs/Nested/Nested_OfferDot";

    private static readonly Vector2 size = new(1200, 620);

    [Template(Path)]
    private static void Build(Thing root)
    {
        root.Add<Area>().Size = size;
        var carousel = root.Add<OffersPanelIAPShop>();
        var window = Ui.Area(root, "Window", default, size).Thing;
        // The mask cuts off what reaches beyond the window, so the panels to either side of the
        // current one stay unseen. The strip has to be a child of the window for this, and the
        // dots, which lie below it, must not be.
        window.Add<Mask>();
        window.Add<EmptyGraphic>();
        carousel.m_content = Ui.Area(window, "Strip", default, size);
        // Panels follow each other from the left without a gap, so one step of the strip is one
        // panel width of 1200. A gap here would shift each further panel out of the window.
        Ui.Arrange<Row>(carousel.m_content.Thing, 0).Align = Side.Left;
        carousel.m_dotsContainer = Ui.Area(root, "Dots", new Vector2(0, -size.Y / 2 - 14), new Vector2(size.X, 32)).Thing;
        Ui.Arrange<Row>(carousel.m_dotsContainer, 18).Align = Side.Centre;
        (carousel.m_dotInstance, carousel.m_loop) = (Templates.Get(DotPath), true);
    }

    /// <summary>
    /// Holds both states at once, with the active one later and larger, so it covers the idle one
    /// while it is on.
    /// </summary>
    [Template(DotPath)]
    private static void Dot(Thing root)
    {
        root.Add<Area>().Size = new Vector2(32);
        Ui.Panel(root, Skin.Cannot.Round, default, new Vector2(26), "Dot_idle");
        Ui.Panel(root, Skin.Go.Round, default, new Vector2(36), "Dot_active");
    }

    /// <summary>
    /// Prepares the arrangements a promotion can have: XL alone, or LargeLeft with a column beside
    /// it. LargeLeft and the column are 560 wide with 20 between them, which together make the 1140
    /// of XL.
    /// </summary>
    [Template(PanelPath)]
    private static void Panel(Thing root)
    {
        root.Add<Area>().Size = size;
        root.Add<Group>();
        var panel = root.Add<OffersPanelView>();
        panel.m_rewardXL = Reward(root, "XL", default, new Vector2(1140, 570), Royal);
        panel.m_rewardLargeLeft = Reward(root, "LargeLeft", new Vector2(-290, 0), new Vector2(560, 570), Royal);
        var others = Ui.Area(root, "Others", new Vector2(290, 0), new Vector2(560, 570)).Thing;
        // The column holds either Big with 570, or Small above Medium, which with the gap make 180
        // + 15 + 375 = 570. Both ways end level with the cell on the left.
        Ui.Arrange<Column>(others, 15).Align = Side.Centre;
        panel.m_rewardBig = Reward(others, "Big", default, new Vector2(560, 570), Water);
        panel.m_rewardSmall = Reward(others, "Small", default, new Vector2(560, 180), Water);
        panel.m_rewardMedium = Reward(others, "Medium", default, new Vector2(560, 375), Water);
        // Reward returns its cells turned off, so one is turned on here to give the panel a
        // starting state.
        panel.m_rewardXL.Thing.On = true;
        panel.m_discountLabel = Badge(root, new Vector2(-486, 204));
        panel.m_discountLabel.Thing.Parent!.On = false;
        AddOutcomes(panel, root);
    }

    /// <summary>
    /// Adds the stamp for a purchase and a message after the cells, so they lie over the rewards.
    /// Both start hidden.
    /// </summary>
    private static void AddOutcomes(OffersPanelView panel, Thing root)
    {
        var bought = panel.m_PurchasedInfoGO = Ui.Panel(root, Skin.Buy, default, new Vector2(620, 150), "Purchased").Thing;
        bought.LocalAngles = new Vector3(0, 0, 8);
        Frames.Text(bought, "FE_STORE_PURCHASED", 80, new Vector2(0, 5), new Vector2(560, 110), Skin.Buy.Text);
        panel.m_messageLabel = Lines(root, "Message", 48, default, new Vector2(1000, 200));
        bought.On = panel.m_messageLabel.Thing.On = false;
    }

    /// <summary>A low cell has its words beside the picture, a high one below it.</summary>
    private static NewsPromotionItemRewardView Reward(Thing parent, string name, Vector2 at, Vector2 room, Skin skin)
    {
        var cell = Ui.Panel(parent, skin, at, room, name).Thing;
        var view = cell.Add<NewsPromotionItemRewardView>();
        // Of the five cells, just Small with its 180 falls below this limit.
        var isLow = room.Y < 200;
        // A high cell's picture grows with the cell: 570 gives 570 * 0.9 - 150 = 363, and 375
        // gives 187.5. A low cell has a fixed 140, since the formula would leave it a mere 12.
        var (picture, side) = isLow ? (new Vector2(-180, 0), 140) : (new Vector2(0, 66), room.Y * 0.9f - 150);
        Rays(cell, picture, side * 1.15f);
        view.m_itemSprite = Ui.Image(cell, Icons.Gift, picture, new Vector2(side), "Picture");
        // In a high cell the words are 166 high and centred 92 above the lower edge, so they keep
        // a margin of 9 there whatever the height.
        AddWords(view, isLow ? new Vector2(52, 0) : new Vector2(0, 92 - room.Y / 2), isLow ? 290 : 500);
        view.m_buttonInfo = Ui.IconButton(cell, Icons.Info, Skin.Back, Side.TopRight.At(-14, -14), 64, view.OnButton_Info, "BtnInfo").Thing;
        // Off until the view needs it, because the cells of different arrangements overlap.
        cell.On = false;
        return view;
    }

    /// <summary>At most three of these lines show at once, and they close ranks.</summary>
    private static void AddWords(NewsPromotionItemRewardView view, Vector2 at, float width)
    {
        // The column closes the gap when a line is turned off. Name, quantity and worth take 59.4
        // + 64.8 + 46, less two overlaps of 4, which is 162.2 of the 166.
        var words = Ui.Area(view.Thing, "Words", at, new Vector2(width, 166)).Thing;
        Ui.Arrange<Column>(words, -4).Align = Side.Centre;
        view.m_itemNameLabel = Line(words, "Name", 44, default, width);
        view.m_itemQuantityLabel = Line(words, "Quantity", 48, default, width, Texts.Golden);
        view.m_currencyLabel = Line(words, "Currency", 40, default, width);
        (view.m_coinsLabelColor, view.m_gemsLabelColor) = (Colour.Hex("FFE27A"), Colour.Hex("B8F6FF"));
        var worth = view.m_discountPrice = Ui.Panel(words, Skin.Pill, default, new Vector2(270, 46), "Worth").Thing;
        Frames.Text(worth, "FE_PROMO_WORTH", 26, new Vector2(-84, 0), new Vector2(80, 38));
        // Coin and gem share one place before the price, so one of them has to be turned off for
        // the currency at hand.
        view.m_coinDiscount = Ui.Image(worth, Icons.Coin, new Vector2(-22, 0), new Vector2(36), "Coin").Thing;
        view.m_gemDiscount = Ui.Image(worth, Icons.Gem, new Vector2(-22, 0), new Vector2(36), "Gem").Thing;
        view.m_discountLabel = Line(worth, "Price", 30, new Vector2(60, 0), 120);
    }
}
