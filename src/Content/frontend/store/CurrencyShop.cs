/*
 * Builds the coin and gem shop: the popup with its two shelves, the tile of one pack, an overlay
 * with the starter banner, the payment and top-up windows and the restore button. The methods
 * marked with Template fill the root they are given and put the parts into the fields of a
 * component, such as Popup_IAP_Store or UIIAPInfoView, whose handlers the buttons call. So a
 * component has to be added before its handlers can be passed on. Order also decides what covers
 * what, because a later sibling is drawn over an earlier one. Shelf and Tile share TileWidth and
 * ShelfHeight and have to change together.
 */
using static SharkTide.Content.frontend.store.OfferParts;
using static SharkTide.Content.frontend.store.StoreParts;

namespace SharkTide.Content.frontend.store;

/// <summary>The shop for coins and gems: tabs on the left, a shelf of packs beside them, a banner and a note below.</summary>
internal static partial class CurrencyShop
{
    /// <summary>
    /// BelowPurse moves the whole stage down, while the other three decide how large the shelf is
    /// and how its tiles fit.
    /// </summary>
    private const float TileWidth = 224, ShelfHeight = 490, RoomForRing = 16, BelowPurse = 26;

    /// <summary>All that is sold: nobody has to look for the cheapest pack.</summary>
    private const int TilesInView = 6;

    /// <summary>
    /// Six tiles of 224 and a margin of 16 at both ends make 6 * 224 + 2 * 16 = 1376. Positions are
    /// centres, so with its centre at 96 the shelf reaches from -592 to 784, which leaves the left
    /// of the popup to the tabs.
    /// </summary>
    private static readonly Vector2 shelf = new(96, 92), shelfSize = new(TilesInView * TileWidth + 2 * RoomForRing, ShelfHeight);

    /// <summary>
    /// Both shelves are built in full and stay referenced by the shop, so changing tabs needs no
    /// rebuilding. They fill the same rectangle and neither is turned off here, so the shop has to
    /// choose which one is seen.
    /// </summary>
    [Template("UIPrefabs/Popups/Popup_IAP_Store")]
    private static void Build(Thing root)
    {
        var (shop, content) = Frames.Popup<Popup_IAP_Store>(root, "FE_POPUP_IAP_TITLE", new Vector2(1680, 830));
        Frames.ShortenRibbon(root);
        // Its close button would stand half behind the purse.
        var stage = root.FindBelow("Stage")!;
        stage.Get<Area>()!.Offset = new Vector2(0, -BelowPurse);
        (shop.m_showCurrencyBar, shop.m_popupOpeningAnim) = (true, stage.Add<PopupBounce>());
        (shop.m_coinsScroll, shop.m_coinsTween) = Shelf(content, "Coins");
        (shop.m_gemsScroll, shop.m_gemsTween) = Shelf(content, "Gems");
        (shop.m_areaIapCoins, shop.m_IAPCoinsContainer) = (shop.m_coinsScroll.Thing, shop.m_coinsScroll.Content!.Thing);
        (shop.m_areaIapGems, shop.m_IAPGemsContainer) = (shop.m_gemsScroll.Thing, shop.m_gemsScroll.Content!.Thing);
        shop.m_arrowLeft = Arrow(content, Icons.Left, -1, shop.OnButton_ArrowLeft);
        shop.m_arrowRight = Arrow(content, Icons.Right, 1, shop.OnButton_ArrowRight);
        // Starts empty and is written by the shop. Its centre at 343 is close to the shelf's upper
        // edge, which is at 92 + 245 = 337.
        shop.m_missing = Ui.Label(content, "", 35, new Vector2(shelf.X, 343), new Vector2(shelfSize.X, 48), Texts.Golden, "Missing");
        AddTabs(Ui.Full(content, "Tabs").Thing, shop);
        AddVideos(content, shop);
        AddAdsFree(content, shop);
        // The wheel hangs from the parent of the content, so turning the content off does not take
        // the wheel with it.
        Wheel(content.Parent!, default, 160, "Spinner");
    }

    /// <summary>
    /// Returns the scroll view together with the tween that slides its strip. Kind, easing and time
    /// are set here but not the two ends, since they depend on how far the strip has to go; set
    /// them before playing it.
    /// </summary>
    private static (ScrollView, Tween) Shelf(Thing content, string name)
    {
        var scroll = Ui.Scroll(content, shelf, shelfSize, spacing: 0, isHorizontal: true, name);
        // Counts on Ui.Scroll having put a Row on a horizontal strip. The padding is the same
        // RoomForRing that widens shelfSize, and with a spacing of 0 six tiles fill the view
        // exactly; change one of these and a tile is cut at the edge.
        scroll.Content!.Get<Row>()!.Padding(RoomForRing, 0, RoomForRing, 0);
        // The tween sits on the strip and not on the scroll view, so the packs move while the
        // window around them stays.
        var glide = scroll.Content.Thing.Add<Tween>();
        glide.m_tweentype = Tween.TweenType.AnchoredPostion;
        glide.m_tweenEffect = Tween.TweenEffect.Decelerate;
        glide.m_tweenDuration = 0.25f;
        return (scroll, glide);
    }

    /// <summary>For the pointer alone: keys and gamepad move the shelf by going from pack to pack.</summary>
    private static Thing Arrow(Thing content, Sprite icon, int side, Action slide)
    {
        // The sign of side picks both the place and the name. Half the shelf and 4 more give 688 +
        // 4 = 692, so the arrows stand at 96 - 692 = -596 and 96 + 692 = 788.
        var arrow = Ui.IconButton(content, icon, Skin.Go, shelf + new Vector2(side * (shelfSize.X / 2 + 4), 0), 84, slide, side < 0 ? "Left" : "Right");
        arrow.Navigation = Navigation.None;
        return arrow.Thing;
    }

    /// <summary>
    /// Two large tabs with captions stand above two small ones that have a picture alone. The small
    /// ones are 42 to either side of the large tabs' centre at -686, so the pair stays centred
    /// below them.
    /// </summary>
    private static void AddTabs(Thing tabs, Popup_IAP_Store shop)
    {
        shop.m_tabCoinsButtonAddon = Tab(tabs, Icons.Coin, "FE_POPUP_IAP_COINS", new Vector2(-686, 200), shop.OnButton_TabCoins, "TabCoins");
        shop.m_tabGemsButtonAddon = Tab(tabs, Icons.Gem, "FE_POPUP_IAP_GEMS", new Vector2(-686, 10), shop.OnButton_TabGems, "TabGems");
        shop.m_tabVideoAdsButtonAddon = AsTab(Ui.IconButton(tabs, Icons.Play, Skin.Back, new Vector2(-728, -122), 66, shop.OnButton_TabVideoAds, "TabVideos"));
        shop.m_tabNoAdsButtonAddon = AsTab(Ui.IconButton(tabs, Icons.Crown, Skin.Back, new Vector2(-644, -122), 66, shop.OnButton_TabNoAds, "TabNoAds"));
    }

    private static ButtonAddOns Tab(Thing tabs, Sprite icon, string key, Vector2 at, Action show, string name)
    {
        // The shop says how large a tab is.
        var button = Ui.Button(tabs, "", Skin.Back, at, new Vector2(146, 150), show, name);
        (button.Moves, button.ComesLast) = (false, true);
        // The picture lies over the button and must not catch the pointer, or a press on it would
        // not reach the tab.
        Ui.Image(button.Thing, icon, new Vector2(0, 24), new Vector2(76), "Sign").IsTouchable = false;
        Frames.Text(button.Thing, key, 34, new Vector2(0, -38), new Vector2(124, 46), Skin.Back.Text, "Caption");
        return AsTab(button);
    }

    /// <summary>
    /// Gives large and small tabs the same two components and returns the ButtonAddOns, which is
    /// what the shop's tab fields hold.
    /// </summary>
    private static ButtonAddOns AsTab(Button button)
    {
        button.Add<UIColorFX>();
        return button.Add<ButtonAddOns>();
    }

    /// <summary>
    /// Makes the tile of one pack. The root takes the full TileWidth, and the card is 28 narrower,
    /// so neighbouring cards stay 28 apart although the shelf's row has no spacing.
    /// </summary>
    [Template(Popup_IAP_Store.TilePath)]
    private static void Tile(Thing root)
    {
        root.Add<Area>().Size = new Vector2(TileWidth, ShelfHeight);
        var tile = root.Add<UIIAPInfoView>();
        tile.m_button = Ui.Button(root, "", Water, new Vector2(0, -4), new Vector2(TileWidth - 28, 420), tile.OnButton_Buy, "Card");
        tile.m_button.IsCostly = true;
        var card = tile.m_button.Thing;
        Rays(card, new Vector2(0, 6), 200);
        // This picture and the small sign below both begin as a coin, so a pack of gems needs both
        // of them changed.
        tile.m_currencyIcon = Ui.Image(card, Icons.Coin, new Vector2(0, 16), new Vector2(176), "Pile");
        tile.m_amountIcon = Ui.Image(card, Icons.Coin, new Vector2(-65, 146), new Vector2(34), "Sign");
        tile.m_amountLabel = Line(card, "Amount", 36, new Vector2(18, 146), 124, Texts.Golden);
        AddPrice(Ui.Panel(card, Skin.Buy, new Vector2(0, -148), new Vector2(178, 88), "Plate").Thing, tile);
        tile.m_discountLabel = Disc(card, new Vector2(45, -50), 100, "Bonus");
        // Disc returns the label, and the label's parent is the disc itself. Keeping the parent
        // lets one switch hide the disc and its words together.
        tile.m_priceDiscount = tile.m_discountLabel.Thing.Parent!;
        // Sits across the card's upper edge: the card ends 210 above its centre, and this plate
        // reaches from 173 to 223. The 13 that stick out still fit into the height of the tile.
        tile.m_bestValue = Ui.Panel(card, Skin.Go, new Vector2(0, 198), new Vector2(170, 50), "BestValue").Thing;
        Line(tile.m_bestValue, "Words", 30, new Vector2(0, 4), 148, Skin.Go.Text);
        tile.m_shineAnimator = tile.m_bestValue.Add<Pulse>();
    }

    /// <summary>
    /// Puts two ways to pay on the same plate: a price as text, and a gem with a number. They
    /// overlap, and both are on when this returns, so the tile's view has to hide one. ForGems
    /// groups picture and number so that one switch is enough.
    /// </summary>
    private static void AddPrice(Thing plate, UIIAPInfoView tile)
    {
        tile.m_priceLabel = Line(plate, "Price", 48, new Vector2(0, 5), 168, Skin.Buy.Text);
        tile.m_gemsCost = Ui.Full(plate, "ForGems").Thing;
        Ui.Image(tile.m_gemsCost, Icons.Gem, new Vector2(-58, 5), new Vector2(46));
        tile.m_gemCostLabel = Line(tile.m_gemsCost, "Gems", 42, new Vector2(24, 5), 110, Skin.Buy.Text);
    }

    /// <summary>
    /// Stretches over whatever holds it and places the tip and the banner near the bottom. The tip
    /// is handed over as a Thing, so its owner can show or hide it but does not get the label.
    /// </summary>
    [Template("prefabs/PopupIAP")]
    private static void Overlay(Thing root)
    {
        root.Add<Area>().Stretch();
        root.Add<QZM.PopupIAP>().tip = Frames.Text(root, "QZM_STORE_SIMULATED", 28, new Vector2(0, -322), new Vector2(1400, 40), Texts.Small, "Tip").Thing;
        StarterBanner(Ui.Area(root, "StarterPack", new Vector2(0, -230), new Vector2(1520, 128)).Thing);
    }

    /// <summary>
    /// Lays out the banner from left to right within its 1520: shark, name and term, coins,
    /// description, discount, old price and buy button. The places are fixed numbers, so a wider
    /// part has to be checked against its neighbours; the buy button, for one, covers 518 to 738 of
    /// the 760 on the right.
    /// </summary>
    private static void StarterBanner(Thing banner)
    {
        var white = new Skin { Top = Colour.White, Bottom = Colour.Hex("D8E4EE"), RimWidth = 0, Radius = 30 };
        var pack = banner.Add<QZM.IAPPackStarterItem>();
        // The product this banner stands for; the name, description and prices below are empty
        // labels for the pack to write.
        pack.pid = StoreIds.Starter;
        pack.bg = Ui.Panel(banner, white, default, banner.Get<Area>()!.Size, "Ground");
        Ui.Panel(pack.bg.Thing, white, new Vector2(-430, 0), new Vector2(636, 108), "Trim");
        Ui.Image(banner, PackButtons.PictureOf(SharkType.mako), new Vector2(-650, 4), new Vector2(136), "Shark");
        pack.packName = Line(banner, "Name", 46, new Vector2(-350, 20), 420, Texts.Golden);
        banner.Add<QZM.PopupStarterPack>().timer = Frames.Text(banner, "QZM_STORE_STARTER_TERM", 26, new Vector2(-350, -30),
            new Vector2(420, 36), name: "Term");
        Ui.Image(banner, Icons.Coin, new Vector2(-56, 0), new Vector2(64), "Coins");
        pack.description = Line(banner, "Description", 36, new Vector2(126, 0), 290);
        pack.discount = Disc(banner, new Vector2(336, 0), 96);
        pack.originalPrice = OldPrice(banner, new Vector2(450, 0), 36);
        pack.price = BuyButton(banner, new Vector2(628, 0), pack.onBuyClick, new Vector2(220, 92));
        // Both labels are children of what they are written on, so the effect goes on the parents,
        // the buy button and the disc, and not on the words.
        foreach (var label in (Label[])[pack.price, pack.discount]) label.Thing.Parent!.Add<UIColorFX>();
    }

    /// <summary>A sign to wait, which turns by itself.</summary>
    private static Thing Wheel(Thing parent, Spot at, float size, string name)
    {
        var wheel = Ui.Image(parent, Icons.Wait, at, new Vector2(size), name).Thing;
        // Swing sets up a tween that goes to and fro, so the easing and the time are replaced
        // afterwards. A full turn ends at the angle where it began, so the endless loop shows no
        // jump; any other angle would.
        var turn = Swing(wheel, Tween.TweenType.Rotation, Vector3.Zero, new Vector3(0, 0, -360));
        turn.m_tweenEffect = Tween.TweenEffect.Lineal;
        turn.m_tweenDuration = 1.2f;
        // Nobody is handed the tween, so it has to start by itself.
        turn.m_playOnAwake = true;
        return wheel;
    }

    // ---- the two small windows

    [Template("UIPrefabs/Popups/Popup_IAP_InProgress")]
    private static void InProgress(Thing root)
    {
        // The window has no close button, so the player has none to dismiss it with while a
        // payment is under way.
        var (popup, content) = Frames.Popup<Popup_IAP_InProgress>(root, "QZM_STORE_PAYING_TITLE", new Vector2(980, 440), hasClose: false);
        popup.m_waitingSign = Wheel(content, new Vector2(-310, 0), 140, "Waiting");
        // The cross has the same place as the wheel and starts turned off. Whoever shows it should
        // hide the wheel, or the two lie on each other.
        var failed = Ui.Image(content, Icons.Cross, new Vector2(-310, 0), new Vector2(130), "Icon");
        (failed.Colour, failed.Thing.On) = (Colour.Hex("FF6A5A"), false);
        popup.m_actionLabel = Frames.Text(content, "QZM_STORE_PAYING", 54, new Vector2(90, 50), new Vector2(620, 76), name: "Action");
        popup.m_messageLabel = Frames.Text(content, "QZM_STORE_SIMULATED", 32, new Vector2(90, -46), new Vector2(620, 100), Texts.Small, "Message");
        popup.m_messageLabel.Wraps = true;
    }

    /// <summary>
    /// Offers one pack on the left, with a button to buy it and one to the full shop on the right.
    /// Coin and gem pictures come in pairs at the same spot, both on the card and on the shop
    /// button, so the popup has to leave one of each pair on.
    /// </summary>
    [Template("UIPrefabs/Popups/Popup_IAP_TopUp")]
    private static void TopUp(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_IAP_TopUp>(root, "FE_POPUP_IAP_TITLE", new Vector2(1100, 740));
        popup.m_showCurrencyBar = true;
        FrameReef.Clear(root);
        // One word of it is green or yellow, and wants a dark ground.
        Ui.Panel(content, Skin.Well, new Vector2(0, 244), new Vector2(880, 84), "Band");
        popup.m_TxtMessage = Lines(content, "Message", 42, new Vector2(0, 244), new Vector2(860, 80));
        (popup.m_iapPackImage, popup.m_iapPackAmount) = Showcase(content, Water, new Vector2(-240, -40), new Vector2(400, 430), "Pack");
        // The picture's parent is the card made by Showcase, so the two signs below are placed
        // from the card's centre and move with it.
        var card = popup.m_iapPackImage.Thing.Parent!;
        popup.m_iapPackAmountCoin = Ui.Image(card, Icons.Coin, new Vector2(-136, -167), new Vector2(56)).Thing;
        popup.m_iapPackAmountGem = Ui.Image(card, Icons.Gem, new Vector2(-136, -167), new Vector2(56)).Thing;
        popup.m_iapPackPrice = BuyButton(content, new Vector2(240, 50), popup.OnButton_PurchaseIapPack, new Vector2(400, 140));
        var more = Frames.Button(content, "QZM_STORE_MORE", Skin.Back, new Vector2(240, -130), new Vector2(400, 110),
            popup.OnButton_OpenIapShop, "BtnShop").Thing;
        // The default button is the way to the shop, not the purchase, so confirming at once does
        // not start a payment.
        popup.m_showDefaultButtonForConsole = more;
        Frames.AlignRow(more, 24);
        Frames.Text(content, "QZM_STORE_SIMULATED", 24, new Vector2(0, -288), new Vector2(900, 34), Texts.Small, "Note");
        popup.m_coinsShopIcon = Ui.Image(more, Icons.Coin, new Vector2(-134, 5), new Vector2(64)).Thing;
        popup.m_gemsShopIcon = Ui.Image(more, Icons.Gem, new Vector2(-134, 5), new Vector2(64)).Thing;
    }

    [Template("prefabs/BtnRestore")]
    private static void Restore(Thing root)
    {
        // The assignment passes its value on, so the button gets exactly the size of the root.
        var size = root.Add<Area>().Size = new Vector2(280, 92);
        Frames.Button(root, "QZM_STORE_RESTORE", Skin.Back, default, size, root.Add<QZM.BtnRestore>().onClick);
    }
}
