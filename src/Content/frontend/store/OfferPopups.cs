/*
 * Builds three popups and one nested panel: a discount on a shark as popup and as panel, a pack of
 * three or four items, and an incoming gift. Each method adds its component, fills that
 * component's fields with pictures and empty labels, and connects the buttons to its handlers.
 * Where a window has several looks, they are built on top of each other and the extra ones are
 * turned off, so the component only switches parts and writes texts.
 */
using static SharkTide.Content.frontend.store.OfferParts;

namespace SharkTide.Content.frontend.store;

/// <summary>The windows of a cheaper shark, of a pack, and of a gift that came by a code.</summary>
internal static class OfferPopups
{
    private static readonly Vector2 buttonSize = new(420, 120);

    /// <summary>
    /// Carries a normal and an evolved look in the same frame. Glow, rays and badge exist for both,
    /// and the picture, percentage and texts are shared.
    /// </summary>
    [Template("UIPrefabs/Popups/Popup_SharkDiscountInfo")]
    private static void Discount(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_SharkDiscountInfo>(root, "FE_SCREEN_SharkDiscountInfo", new Vector2(1200, 720));
        var picture = Ui.Panel(content, Water, new Vector2(-290, 0), new Vector2(480), "Picture").Thing;
        // Has the full size of the picture's panel and comes after it, so when turned on it hides
        // the water ground.
        popup.m_evolveGlow = Ui.Panel(picture, Royal, default, new Vector2(480), "EvolveGlow").Thing;
        (popup.m_normalRays, popup.m_evolvedRays) = (Rays(picture, default, 460), Rays(picture, default, 470, "EvolvedRays"));
        popup.m_evolvedRays.Get<Image>()!.Colour = Colour.Hex("FFE27A");
        popup.m_sharkImage = Ui.Image(picture, Icons.Fin, default, new Vector2(400), "Shark");
        // Both badges get the same corner and size. The percentage is added after them as their
        // sibling, so it stays readable on whichever badge is on and does not vanish with either.
        var (corner, disc) = (new Vector2(190, 186), new Vector2(180));
        popup.m_normalDiscountBg = Ui.Panel(picture, Skin.Danger.Round, corner, disc, "NormalBadge").Thing;
        popup.m_evovleDiscountBg = Ui.Panel(picture, Skin.Go.Round, corner, disc, "EvolvedBadge").Thing;
        popup.m_discountLabel = Line(picture, "Percentage", 58, corner + new Vector2(0, 5), 156, Skin.Danger.Text);
        popup.m_sharkNameLabel = Line(content, "Name", 72, new Vector2(280, 180), 480, Texts.Headline);
        popup.m_messageLabel = Lines(content, "Message", 42, new Vector2(270, 10), new Vector2(500, 220));
        popup.m_showDefaultButtonForConsole = Frames.Button(content, "FE_POPUP_SHARKDISCOUNT_GO", Skin.Go, new Vector2(270, -184), buttonSize,
            popup.OnAcceptClicked).Thing;
        // The normal look is what a fresh popup shows. For the evolved look these three go on, and
        // the normal rays and badge should go off.
        popup.m_evolveGlow.On = popup.m_evolvedRays.On = popup.m_evovleDiscountBg.On = false;
    }

    /// <summary>
    /// The same offer as a panel of fixed size to be put into another window, with a timer and
    /// without the evolved look.
    /// </summary>
    [Template("UIPrefabs/Nested/Nested_SharkDiscountIAPShop")]
    private static void DiscountPanel(Thing root)
    {
        root.Add<Area>().Size = new Vector2(900, 380);
        var panel = root.Add<SharkDiscountIAPShop>();
        Ui.Panel(root, Water, default, new Vector2(900, 380));
        Rays(root, new Vector2(-250, 0), 360);
        panel.m_sharkImage = Ui.Image(root, Icons.Fin, new Vector2(-250, 0), new Vector2(320), "Shark");
        panel.m_percentage = Badge(root, new Vector2(-80, 110));
        panel.m_sharkName = Line(root, "Name", 64, new Vector2(210, 110), 400, Texts.Headline);
        panel.m_timer = Line(root, "Timer", 40, new Vector2(210, 20), 400);
        Frames.Button(root, "FE_POPUP_SHARKDISCOUNT_GO", Skin.Go, new Vector2(210, -96), new Vector2(360, 110), panel.OnButton_GoForIt);
    }

    [Template("UIPrefabs/Popups/Popup_DiscoveryPack")]
    private static void Pack(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_DiscoveryPack>(root, "FE_SCREEN_DiscoveryPack", new Vector2(1400, 820));
        // Empty until the popup writes it, like the labels inside the pills.
        popup.m_descriptionLabel = Lines(content, "Description", 40, new Vector2(0, 272), new Vector2(1220, 90));
        (popup.m_panel3Pills, popup.m_panel4Pills) = (Pills(content, 3, 370), Pills(content, 4, 290));
        // Both rows have the same centre, so just one may be on; the row of three is the one to
        // begin with.
        popup.m_panel4Pills.On = false;
        // The button's own label serves as the price label and is looked up below the button, so
        // the question marks stand there until a price is written.
        var buy = Ui.Button(content, "???", Skin.Buy, new Vector2(0, -262), buttonSize, popup.OnButton_AcceptClicked, "BtnBuy");
        buy.IsCostly = true;
        (popup.m_priceLabel, popup.m_showDefaultButtonForConsole) = (buy.Thing.GetBelow<Label>(withInactive: true)!, buy.Thing);
    }

    /// <summary>
    /// Makes a row of count equal cards, each with its own DiscoveryPackView. The caller has to
    /// choose a width that fits into 1260: three of 370 take 1158 with their gaps, four of 290 take
    /// 1232.
    /// </summary>
    private static Thing Pills(Thing content, int count, float width)
    {
        var row = Ui.Area(content, $"Panel{count}Pills", new Vector2(0, 16), new Vector2(1260, 390)).Thing;
        for (var i = 0; i < count; i++)
        {
            // Centres the row around 0 with gaps of 24. Three cards of 370 stand at -394, 0 and
            // 394, four of 290 at -471, -157, 157 and 471. The division must stay a fractional
            // one: with whole numbers 3 / 2 would be 1, and four cards would sit too far right.
            var pill = Ui.Panel(row, Water, new Vector2((i - (count - 1) / 2f) * (width + 24), 0), new Vector2(width, 390), "Pill").Thing;
            var view = pill.Add<DiscoveryPackView>();
            Rays(pill, new Vector2(0, 20), 270);
            view.m_shopItemSprite = Ui.Image(pill, Icons.Bubble, new Vector2(0, 20), new Vector2(200), "Item");
            view.m_shopItemNameLabel = Line(pill, "Name", 40, new Vector2(0, 154), width - 30);
            view.m_shopItemPropertyLabel = Lines(pill, "Effect", 32, new Vector2(0, -134), new Vector2(width - 30, 92));
        }
        return row;
    }

    /// <summary>
    /// Shows one gift in a box. The box has a view of its own, which the popup reaches through
    /// m_rewardBox.
    /// </summary>
    [Template("UIPrefabs/Popups/Popup_IncomingReward")]
    private static void Gift(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_IncomingReward>(root, "FE_POPUP_INCOMINGREWARDS_TITLE", new Vector2(1000, 800));
        popup.m_description = Lines(content, "Description", 42, new Vector2(0, 258), new Vector2(840, 90));
        var box = Ui.Panel(content, Water, new Vector2(0, 14), new Vector2(440, 370), "Reward").Thing;
        var view = popup.m_rewardBox = box.Add<IncomingRewardView>();
        var middle = Ui.Area(box, "Middle", new Vector2(0, 36), new Vector2(250)).Thing;
        Rays(middle, default, 290);
        view.m_ImgReward = Ui.Image(middle, Icons.Gift, new Vector2(0, -30), new Vector2(240), "Picture");
        view.m_currencyReward = Ui.Image(box, Icons.Coin, new Vector2(-130, -130), new Vector2(68), "Currency");
        view.m_txtReward = Line(box, "Amount", 62, new Vector2(10, -130), 200);
        var tick = Ui.Image(box, Icons.Tick, new Vector2(130, 70), new Vector2(190), "Tick");
        (tick.Colour, view.m_tick) = (TickGreen, tick.Thing);
        // A gift starts as not collected and without a currency sign; the view turns these on when
        // they apply.
        view.m_tick.On = view.m_currencyReward.Thing.On = false;
        popup.m_collectButton = Frames.Button(content, "FE_POPUP_DAILYRWD_CLAIM", Skin.Buy, new Vector2(0, -252), buttonSize,
            popup.OnButton_Collect).Thing;
    }
}
