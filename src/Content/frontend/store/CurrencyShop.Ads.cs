/*
 * Builds the two ad tabs of the currency shop: videos that pay coins or gems, and the ads-free
 * offer with its reward. AddVideos and AddAdsFree each make an area in the same shelf rectangle,
 * fill it, and leave it off, so that the shop can show one at a time. What the shop must change
 * later goes into fields of Popup_IAP_Store, and the buttons call its handlers.
 */
using static SharkTide.Content.frontend.store.OfferParts;
using static SharkTide.Content.frontend.store.StoreParts;

namespace SharkTide.Content.frontend.store;

/// <summary>What stands in the shelf's place on the two tabs for ads.</summary>
internal static partial class CurrencyShop
{
    private static void AddVideos(Thing content, Popup_IAP_Store shop)
    {
        shop.m_areaVideoAds = Ui.Area(content, "Videos", shelf, shelfSize).Thing;
        shop.m_coinsVideoButton = Video(shop.m_areaVideoAds, "LeftPill", -260, Sunny, Icons.Coin, shop.OnButton_WatchVideoCoinsClicked);
        shop.m_gemsVideoButton = Video(shop.m_areaVideoAds, "RightPill", 260, Royal, Icons.Gem, shop.OnButton_WatchVideoGemsClicked);
        shop.m_areaVideoAds.On = false;
    }

    /// <summary>
    /// Gives back the button and not the pill around it, so the shop's two video fields switch or
    /// change the button alone. The label starts blank and is renamed, which lets it be found under
    /// the button by name.
    /// </summary>
    private static Thing Video(Thing area, string name, float x, Skin skin, Sprite reward, Action watch)
    {
        var pill = Ui.Panel(area, skin, new Vector2(x, -10), new Vector2(460, 420), name).Thing;
        Rays(pill, new Vector2(0, 56), 280);
        Ui.Image(pill, reward, new Vector2(0, 56), new Vector2(170));
        var button = Ui.Button(pill, Icons.Play, " ", Skin.Buy, new Vector2(0, -138), new Vector2(360, 100), watch, "BtnWatch").Thing;
        button.GetBelow<Label>(withInactive: true)!.Thing.Name = "TxtWatch";
        return button;
    }

    private static void AddAdsFree(Thing content, Popup_IAP_Store shop)
    {
        var area = shop.m_areaNoAds = Ui.Area(content, "AdsFree", shelf, shelfSize).Thing;
        var left = Ui.Panel(area, Royal, new Vector2(-300, -10), new Vector2(540, 420), "Offer").Thing;
        // The order counts: the first tick belongs to the title line, the second to the rewards
        // line.
        shop.m_ticks = [Benefit(left, 140, "TID_POPUP_NOADS_TITLE"), Benefit(left, 50, "QZM_STORE_NOADS_REWARDS")];
        // Despite the field's name, it holds the info button alone; the left card with its lines
        // and price is not in it.
        shop.m_areaNoAdsLeftSide = Ui.IconButton(left, Icons.Info, Skin.Back, new Vector2(-200, -130), 84, shop.OnButton_InfoAdsFree, "BtnInfo").Thing;
        shop.m_adsFreeButtonPrice = BuyButton(left, new Vector2(50, -130), shop.OnButton_AdsFreeOfferBuy);
        shop.m_areaNoAdsButtonBuy = shop.m_adsFreeButtonPrice.Thing.Parent!;
        // The left card ends at -30 and the reward card begins at 70, so 20 is the middle of the
        // gap. Moving or widening either card means moving the plus.
        shop.m_plus = Ui.Label(area, "+", 84, new Vector2(20, -10), new Vector2(70, 100), Texts.Golden, "Plus").Thing;
        AddAdsFreeReward(Ui.Panel(area, Sunny, new Vector2(320, -10), new Vector2(500, 420), "Reward").Thing, shop);
        area.On = false;
    }

    /// <summary>Gives the tick before the line.</summary>
    private static Thing Benefit(Thing card, float y, string key)
    {
        // The line spans -170 to 230 and the tick -242 to -178, which leaves 8 between them.
        Frames.Text(card, key, 46, new Vector2(30, y), new Vector2(400, 64));
        var tick = Ui.Image(card, Icons.Tick, new Vector2(-210, y), new Vector2(64), "Tick");
        tick.Colour = TickGreen;
        return tick.Thing;
    }

    /// <summary>
    /// Coins and gems have their icons on one spot and their words on another, both made switched
    /// on. The shop has to choose one pair, or they cover each other.
    /// </summary>
    private static void AddAdsFreeReward(Thing card, Popup_IAP_Store shop)
    {
        Rays(card, new Vector2(0, 80), 240);
        shop.m_coinsIcon = Ui.Image(card, Icons.Coin, new Vector2(0, 100), new Vector2(130)).Thing;
        shop.m_gemsIcon = Ui.Image(card, Icons.Gem, new Vector2(0, 100), new Vector2(130)).Thing;
        shop.m_coinsReward = Frames.Text(card, "FE_POPUP_IAP_COINS", 40, new Vector2(0, 6), new Vector2(300, 54)).Thing;
        shop.m_gemsReward = Frames.Text(card, "FE_POPUP_IAP_GEMS", 40, new Vector2(0, 6), new Vector2(300, 54)).Thing;
        shop.m_clockLabel = Line(card, "Clock", 30, new Vector2(0, -48), 440);
        // The button sits in an area of its own size, and the pulse is put on that area, so the
        // button and its text move as one.
        shop.m_areaNoAdsButtonClaim = Ui.Area(card, "Claim", new Vector2(0, -136), new Vector2(340, 104)).Thing;
        var claim = Ui.Button(shop.m_areaNoAdsButtonClaim, " ", Skin.Buy, default, new Vector2(340, 104), shop.OnButton_ClaimReward, "BtnClaim");
        (shop.m_claimAdsFreeButton, shop.m_claimText) = (AsTab(claim), claim.Thing.GetBelow<Label>(withInactive: true)!);
        shop.m_claimButtonAnimator = shop.m_areaNoAdsButtonClaim.Add<Pulse>();
    }
}
