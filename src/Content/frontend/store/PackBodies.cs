/*
 * Builds the bodies that a message shows for a pack, and the button and table for raising a shark
 * to its full level. A pack's body starts with Body, which sets the size and adds the component,
 * and then takes shared parts: showcases or a shark card above, Words in the middle, Price with
 * Before and Discount below. The constants for rows and heights keep these parts level from one
 * pack to the next. The components write the empty labels and handle the purchase.
 */
using QZM;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.store.OfferParts;
using static SharkTide.Content.frontend.store.StoreParts;

namespace SharkTide.Content.frontend.store;

/// <summary>What a message shows of a pack: the goods above, a line of words, and the price below.</summary>
internal static class PackBodies
{
    /// <summary>
    /// The Y values are centres measured from the middle of the body, so goods at 116 with a height
    /// of 340 reach from -54 to 286, just inside the upper edge at 290.
    /// </summary>
    private const float Height = 580, GoodsY = 116, GoodsHeight = 340, WordsY = -90, PriceY = -198;

    /// <summary>
    /// Has to run first in a pack's method, since the fields and the buy handler belong to the
    /// component it returns.
    /// </summary>
    private static T Body<T>(Thing root, float width) where T : Component, new()
    {
        root.Add<Area>().Size = new Vector2(width, Height);
        return root.Add<T>();
    }

    private static Label Words(Thing body, float width) => Lines(body, "Description", 36, new Vector2(0, WordsY), new Vector2(width, 64));

    /// <summary>
    /// Besides the button this adds the note 100 below it, so call it once for a body. It returns
    /// the label for the price, not the button.
    /// </summary>
    private static Label Price(Thing body, Action buy)
    {
        Frames.Text(body, "QZM_STORE_SIMULATED", 24, new Vector2(0, PriceY - 100), new Vector2(800, 34), Texts.Small, "Note");
        return BuyButton(body, new Vector2(0, PriceY), buy, new Vector2(340, 100));
    }

    private static Label Before(Thing body) => OldPrice(body, new Vector2(-280, PriceY));
    /// <summary>
    /// The disc begins at 262 - 58 = 204, and the buy button ends at 170, so they stay 34 apart.
    /// </summary>
    private static Label Discount(Thing body) => Disc(body, new Vector2(262, PriceY), 116);

    [Template(PrefabPath.popupIAPPackCoinGem)]
    private static void CoinsAndGems(Thing root)
    {
        var view = Body<IAPPackCoinGem>(root, 960);
        (view.coinImage, view.coins) = Showcase(root, Sunny, new Vector2(-240, GoodsY), new Vector2(380, GoodsHeight), "Coins");
        (view.gemImage, view.gems) = Showcase(root, Royal, new Vector2(240, GoodsY), new Vector2(380, GoodsHeight), "Gems");
        Plus(root, new Vector2(0, GoodsY));
        (view.description, view.price) = (Words(root, 900), Price(root, view.onBuyClick));
    }

    /// <summary>
    /// Builds a single card in a row that is meant for several. Four cards of 274 with gaps of 20
    /// take 1156 of the 1180.
    /// </summary>
    [Template(PrefabPath.popupIAPPackBackItems)]
    private static void Items(Thing root)
    {
        var view = Body<IAPPackBackItems>(root, 1200);
        var row = Ui.Area(root, "Items", new Vector2(0, GoodsY), new Vector2(1180, GoodsHeight)).Thing;
        Ui.Arrange<Row>(row, 20).Align = Side.Centre;
        var card = Ui.Panel(row, Lagoon, default, new Vector2(274, GoodsHeight), "Item").Thing;
        // The view keeps this card's component as itemBack, through which picture, amount and
        // worth can be reached.
        var item = view.itemBack = card.Add<UIGoodsItemBack>();
        Rays(card, new Vector2(0, 52), 226);
        item.itemImage = Ui.Image(card, Icons.Bubble, new Vector2(0, 56), new Vector2(166), "Picture");
        item.amount = Line(card, "Amount", 34, new Vector2(0, -64), 250);
        var plate = Ui.Panel(card, Skin.Pill, new Vector2(0, -124), new Vector2(240, 52), "Worth").Thing;
        Frames.Text(plate, "QZM_STORE_WORTH", 24, new Vector2(-76, 0), new Vector2(70, 36), Texts.Small);
        item.cost = Line(plate, "Cost", 28, new Vector2(34, 0), 148, Texts.Golden);
        (view.description, view.price) = (Words(root, 1140), Price(root, view.onBuyClick));
    }

    [Template(PrefabPath.popupSharkCoinGem)]
    private static void SharkWithMoney(Thing root)
    {
        var view = Body<IAPPackSharkCoinGem>(root, 1200);
        (view.sharkImage, view.sharkName, view.sharkInfoButton) = SharkCard(root, Water, new Vector2(-350, GoodsY), new Vector2(470, GoodsHeight));
        (view.coinImage, view.coins) = Showcase(root, Sunny, new Vector2(100, GoodsY), new Vector2(270, 290), "Coins");
        (view.gemImage, view.gems) = Showcase(root, Royal, new Vector2(450, GoodsY), new Vector2(270, 290), "Gems");
        // Each plus stands in the middle of a gap: the shark card ends at -115 and the coins begin
        // at -35, which gives -75. The next one lies between 235 and 315, at 275. Move a card and
        // its plus has to follow.
        Plus(root, new Vector2(-75, GoodsY));
        Plus(root, new Vector2(275, GoodsY));
        (view.description, view.oldPrice, view.price) = (Words(root, 1140), Before(root), Price(root, view.onAcceptBuyClick));
    }

    /// <summary>
    /// Has two states, the offer and a tip that there is no product. All of the offer lies below
    /// one Thing, so the view can replace it with the tip by two switches.
    /// </summary>
    [Template(PrefabPath.popupIAPPackShark)]
    private static void Holiday(Thing root)
    {
        var view = Body<Popup_HolidayPack>(root, 1000);
        var content = view.content = Ui.Full(root, "Offer").Thing;
        (view.sharkSprite, view.sharkName, view.sharkInfo) = SharkCard(content, Lagoon, new Vector2(0, GoodsY), new Vector2(940, GoodsHeight));
        var beach = Ui.Image(view.sharkSprite.Thing.Parent!, StorePictures.Beach, default, new Vector2(930, GoodsHeight - 10), "Beach");
        // The beach is added last and would cover the shark and its name, so it is moved behind
        // the other children of the card.
        beach.Thing.SiblingIndex = 0;
        // SharkCard chooses a size for the shark by itself, so this one has to be set afterwards.
        view.sharkSprite.Area.Size = new Vector2(260);
        (view.description, view.oldPrice, view.discount) = (Words(content, 940), Before(content), Discount(content));
        view.price = Price(content, view.OnBuyButtonClick);
        view.noProductTip = Frames.Text(root, "QZM_STORE_NO_PRODUCT", 46, default, new Vector2(900, 80)).Thing;
        view.noProductTip.On = false;
    }

    [Template(PrefabPath.popupIAPShopItem)]
    private static void EventItem(Thing root)
    {
        var view = Body<QZMPopupPackShopItem>(root, 1100);
        (view.iconItem, view.amountItem) = Showcase(root, Royal, new Vector2(-300, 90), new Vector2(440, 390), "Item");
        // The view keeps the component that localizes the text and not the label, here and for the
        // longer text below.
        view.des1 = Frames.Text(root, "LEQZMIAP_EVENTPACK_DES1", 52, new Vector2(240, 226), new Vector2(560, 76), Texts.Golden).Get<UILocalizePro>()!;
        var more = Frames.Text(root, "LEQZMIAP_EVENTPACK_DES2", 36, new Vector2(240, 100), new Vector2(560, 180));
        (more.Wraps, view.des2) = (true, more.Get<UILocalizePro>()!);
        // The timer component goes on the counter itself, so the view reaches the time left
        // through it.
        view.timer = Ui.Counter(root, Icons.Clock, "", new Vector2(240, -52), new Vector2(400, 76), "TimeLeft").Add<QZMTimer>();
        (view.priceOriginal, view.discount, view.price) = (Before(root), Discount(root), Price(root, view.onBuyClick));
    }

    // ---- all upgrades at once

    [Template(PrefabPath.oneKeyFullButton)]
    private static void FullUpgradeButton(Thing root)
    {
        var size = root.Add<Area>().Size = new Vector2(264, 110);
        var full = root.Add<OneKeyFullButton>();
        var button = Ui.Button(root, "", MenuEntries.Violet, default, size, full.onClick, "BtnFull");
        button.IsCostly = true;
        // Copies the button's size and replaces both values, which gives 228 by 50. The words
        // stand above the middle so that the price has room below.
        Frames.Text(button.Thing, "FE_UPGRADE_GET_MAX_LEVEL", 40, new Vector2(0, 24), size with { X = size.X - 36, Y = 50 }, MenuEntries.Violet.Text);
        full.price = Line(button.Thing, "Price", 36, new Vector2(0, -20), size.X - 60, Texts.Golden);
    }

    [Template("prefabs/Popup_QZMSharkUpgrade")]
    private static void FullUpgrade(Thing root)
    {
        // The three rows are 98 high and 110 apart, which leaves 12 between them, and the price
        // follows below.
        root.Add<Area>().Size = new Vector2(1100, 470);
        var view = root.Add<Popup_QZMSharkUpgrade>();
        (view.bite, view.biteR) = Upgrade(root, 186, "FE_UPGRADE_BITE", UpgradePopup.Jaws);
        (view.speed, view.speedR) = Upgrade(root, 76, "FE_UPGRADE_SPEED", Icons.Fin);
        (view.boost, view.boostR) = Upgrade(root, -34, "FE_UPGRADE_BOOST", Icons.Bolt);
        view.priceLabel = Line(root, "Price", 80, new Vector2(0, -140), 400, Texts.Golden);
        Frames.Text(root, "QZM_STORE_SIMULATED", 24, new Vector2(0, -210), new Vector2(800, 34), Texts.Small, "Note");
    }

    /// <summary>
    /// Makes one row that compares the levels now with the levels after the purchase. The first
    /// well ends at 72 and the second begins at 164, so the arrow at 118 is right between them.
    /// </summary>
    private static (QZMEvolveAttribute Now, QZMEvolveAttribute Then) Upgrade(Thing body, float y, string key, Sprite icon)
    {
        var row = Ui.Panel(body, Water, new Vector2(0, y), new Vector2(1060, 98), key).Thing;
        Ui.Image(row, icon, new Vector2(-470, 0), new Vector2(70), "Sign");
        Frames.Text(row, key, 40, new Vector2(-350, 0), new Vector2(140, 56));
        Ui.Image(row, Icons.Right, new Vector2(118, 0), new Vector2(60), "Arrow");
        return (Levels(row, -98, Colour.Hex("7FFFD5")), Levels(row, 334, Colour.Hex("FFD23C")));
    }

    /// <summary>
    /// Makes a well with one segment for each level and returns the component that holds them. The
    /// caller's colour is the one thing in which the two wells of a row differ besides their place.
    /// </summary>
    private static QZMEvolveAttribute Levels(Thing row, float x, Colour reached)
    {
        var well = Ui.Panel(row, Skin.Pill, new Vector2(x, 0), new Vector2(340, 58), "Levels").Thing;
        var bar = well.Add<QZMEvolveAttribute>();
        bar.h = reached;
        bar.d = Colour.Hex("35608A");
        bar.segments = new Image[OneKeyFullLocalStoreProduct.FullLevel];
        // The 2 is the middle index of five segments, which stand at -124, -62, 0, 62 and 124 and
        // take 304 of the 340. The number of segments comes from FullLevel, so if that changes,
        // the 2 and the step of 62 have to be worked out again.
        for (var i = 0; i < bar.segments.Length; i++) bar.segments[i] = Ui.Panel(well, Skin.Knob, new Vector2((i - 2) * 62, 0), new Vector2(56, 36), "Level");
        return bar;
    }
}
