/*
 * Builds the window for one shark and hands its pieces to Popup_SharkInfo through that class's
 * fields. Build makes the frame first, then two cards at the same place, one for basic sharks and
 * one for lab sharks, then the accept button, the prices and the signs of a shark's form. AddForm
 * hangs things on what Card has already stored in the popup, so the cards must come before it.
 * Pictures and texts that depend on the shark start empty here, and clicks go straight to the
 * popup's own handlers.
 */
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using Panel = Popup_SharkInfo.InfoPanel;

namespace SharkTide.Content.frontend;

/// <summary>The card of a shark, with its prices when it is for sale.</summary>
internal static class SharkInfoPopup
{
    /// <summary>The middle of all that stands beside the picture, which is as high as the window.</summary>
    private const float TextsAt = 252;

    /// <summary>
    /// Just the frame takes its measure from this. The offsets below are fixed numbers, so a new
    /// size does not move or stretch what stands inside.
    /// </summary>
    private static readonly Vector2 size = new(1340, 796);

    [Template("UIPrefabs/Popups/Popup_SharkInfo")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_SharkInfo>(root, "FE_POPUP_SHARKINFO", size);
        popup.m_showCurrencyBar = true;
        (popup.m_panelBasicSharks, popup.m_infoPanel) = Card(content, "Basic", isLab: false);
        (popup.m_panelSpecialSharks, popup.m_infoPanelSpecial) = Card(content, "Lab", isLab: true);
        // ShortButtonsAt is taken off here and added again by the children, so they land at (252,
        // -218) plus their own shift whatever that constant is: the accept button at (252, -240),
        // the prices at (252, -192). Change one half and the other must follow.
        var buttons = Ui.Area(content, "Buttons", new Vector2(TextsAt, -218) - Popup_SharkInfo.ShortButtonsAt).Thing;
        // With no tick box below it, this one stands lower than the prices.
        popup.m_okButton = Frames.Button(Ui.Area(buttons, "Done", new Vector2(0, -22)).Thing, "FE_POPUP_DONE", Skin.Go,
            Popup_SharkInfo.ShortButtonsAt, new Vector2(340, 124), popup.OnAcceptClicked, "BtnOk").Thing;
        AddPrices(popup, content, buttons);
        // Must follow the basic card: it looks up the parents of m_sharkImage and m_eat0, and Card
        // does not fill m_eat0 for the lab card.
        AddForm(popup, content);
    }

    /// <summary>A medal on the picture's corner; an evolved form has a violet one, and light around it.</summary>
    private static void AddForm(Popup_SharkInfo popup, Thing content)
    {
        // Both medals and the small icon share this corner. The icon is made after them, so it is
        // drawn over whichever medal is shown.
        var corner = new Vector2(-574, 288);
        popup.m_normalIcon = Ui.Panel(content, Skin.Back.Round, corner, new Vector2(112), "Normal").Thing;
        popup.m_evolvedIcon = Ui.Panel(content, MenuEntries.Violet.Round, corner, new Vector2(112), "Evolved").Thing;
        Ui.Image(popup.m_evolvedIcon, MenuIcons.Evolve, new Vector2(66, 8), new Vector2(56));
        popup.m_cornerIcon = Ui.Image(content, null, corner + new Vector2(0, 4), new Vector2(80), "Corner");
        var glow = Ui.Image(popup.m_infoPanel.m_sharkImage!.Thing.Parent!, ItemTile.Rays, new Vector2(0, 44), new Vector2(480, 600), "Glow");
        popup.m_evolveGlow = glow.Thing;
        glow.Colour = Colour.Hex("C060FF");
        // Puts the light right after the first child, so that siblings with a higher index are
        // drawn over it.
        glow.Thing.SiblingIndex = 1;
        // Fits to the right of the second prey: that picture ends at 110 + 84 = 194, this text
        // runs from 202 to 342, and the well ends at 352.
        popup.m_textAndMore = Frames.Text(popup.m_infoPanel.m_eat0!.Thing.Parent!, "FE_SHARKINFO_AND_MORE", 32, new Vector2(272, 0),
            new Vector2(140, 50), Texts.Dark).Thing;
    }

    private static void AddPrices(Popup_SharkInfo popup, Thing content, Thing buttons)
    {
        var area = popup.m_buyArea = Ui.Area(buttons, "Buy", Popup_SharkInfo.ShortButtonsAt + new Vector2(0, 26), new Vector2(900, 150)).Thing;
        (var coins, popup.m_coinsLabel) = MainMenu.Price(area, Icons.Coin, -212, popup.OnButton_BuyWithCoins, "BtnCoins");
        (var gems, popup.m_gemsLabel) = MainMenu.Price(area, Icons.Gem, 212, popup.OnButton_BuyWithGems, "BtnGems");
        (popup.m_coinsButton, popup.m_gemsButton) = (coins.Get<ButtonAddOns>(), gems.Get<ButtonAddOns>());
        (popup.m_discountViewCoins, popup.m_discountViewGems) = (Discount(coins, -1), Discount(gems, 1));
        // The one price of an evolved form stands in the middle.
        Ui.Arrange<Row>(area, 32);
        // The menu's buttons at their full size would leave no room for discounts beside them.
        area.LocalScale = new Vector3(0.75f);

        // Hangs on the content and not on the buttons' area, so hiding or moving that area leaves
        // it where it is.
        var box = popup.m_dontAskAgainBox = Ui.Area(content, "DontAskAgain", new Vector2(TextsAt, -296), new Vector2(620, 60)).Thing;
        var touch = box.Add<Image>();
        // The image cannot be seen but still takes touches, which makes the whole row pressable
        // and not just the small box.
        touch.Colour = Colour.Clear;
        var button = box.Add<Button>();
        button.Clicked += popup.OnCheckBox_Clicked;
        var tickBox = Ui.Panel(box, Skin.Box, Side.Left.At(), new Vector2(56), "Box");
        tickBox.IsTouchable = false;
        var tick = Ui.Image(tickBox.Thing, Icons.Tick, default, new Vector2(52), "Tick");
        tick.IsTouchable = false;
        // The popup gets the tick without its box, so that the empty box can stay when the tick is
        // hidden.
        popup.m_checkBoxTick = tick.Thing;
        var text = Frames.Text(box, "FE_SHARKINFO_DONT_ASK", 36, Side.Left.At(74), new Vector2(540, 50));
        text.Align = Side.Left;
    }

    /// <summary>
    /// The side is -1 or 1 and puts the badge on the outer side of its price. As a child of the
    /// price it moves and shrinks with it: 240 becomes 180 at the area's scale of 0.75.
    /// </summary>
    private static SharkDiscountView Discount(Button price, int side) => MenuEntries.DiscountBadge(price.Thing, new Vector2(side * 240, 14));

    /// <summary>
    /// Returns the card's Thing, for showing or hiding it whole, and the panel with its parts.
    /// Depending on isLab either the power or the prey fields are filled; the others stay as the
    /// new Panel had them.
    /// </summary>
    private static (Thing, Panel) Card(Thing content, string name, bool isLab)
    {
        // The same trick as with the buttons: holder and card add up to (0, 102), while the card's
        // own offset is exactly ShortCardAt.
        var holder = Ui.Area(content, name + "Holder", new Vector2(0, 102) - Popup_SharkInfo.ShortCardAt).Thing;
        var card = Ui.Area(holder, name, Popup_SharkInfo.ShortCardAt, new Vector2(1220, 430)).Thing;
        var panel = new Panel();
        (panel.m_sharkImage, panel.m_sharkName) = Frames.Portrait(card, new Vector2(-372, -98), new Vector2(488, 626));
        panel.m_description = Ui.Label(card, "", 36, new Vector2(TextsAt, 156), new Vector2(700, 112), Texts.Plain, "Description");
        panel.m_description.Wraps = panel.m_description.Fits = true;
        panel.m_description.Align = Side.Left;
        // Three wells 224 wide, 240 apart, leave gaps of 16 and reach from -100 to 604. That is
        // 704 in all, the width of the well below them, so change these numbers together.
        panel.m_depthValue = Value(card, Icons.Drop, "FE_SHARKINFO_DEPTH", TextsAt - 240);
        panel.m_sizeValue = Value(card, Icons.Fin, "FE_SHARKINFO_SIZE", TextsAt);
        panel.m_healthValue = Value(card, Icons.Heart, "FE_SHARKINFO_HEALTH", TextsAt + 240);
        if (isLab) AddPower(card, panel); else AddPrey(card, panel);
        return (card, panel);
    }

    /// <summary>
    /// The key serves both as the caption's text and as the well's name. What is returned is the
    /// empty label for the number, which shrinks to fit its 200 by 70.
    /// </summary>
    private static Label Value(Thing card, Sprite icon, string key, float x)
    {
        var well = Ui.Panel(card, Skin.Well, new Vector2(x, 30), new Vector2(224, 128), key).Thing;
        Ui.Image(well, icon, new Vector2(-62, 30), new Vector2(52));
        Frames.Text(well, key, 34, new Vector2(30, 30), new Vector2(110, 46), Texts.Small);
        var value = Ui.Label(well, "", 58, new Vector2(0, -27), new Vector2(200, 70), Texts.Golden, "Value");
        value.Fits = true;
        return value;
    }

    private static void AddPrey(Thing card, Panel panel)
    {
        var well = Ui.Panel(card, Skin.Paper, new Vector2(TextsAt, -136), new Vector2(704, 172), "Eats").Thing;
        Frames.Text(well, "FE_SHARKINFO_EATS", 40, new Vector2(-254, 0), new Vector2(160, 60), Texts.Dark).IsBold = true;
        // Without a sprite until a shark is shown. At 168 wide the two pictures span -154 to 14
        // and 26 to 194.
        panel.m_eat0 = Ui.Image(well, null, new Vector2(-70, 0), new Vector2(168), "Eat0");
        panel.m_eat1 = Ui.Image(well, null, new Vector2(110, 0), new Vector2(168), "Eat1");
        var small = Frames.Text(well, "FE_SHARKINFO_NO_EATS", 42, new Vector2(82, -54), new Vector2(460, 54), Texts.Dark);
        small.IsBold = true;
        panel.m_noEatsText = small.Thing;
        // Children of the text, so they vanish with it when the popup hides m_noEatsText. They
        // take up the same room as the two prey pictures above.
        Ui.Image(small.Thing, PreyPictures.Fry, new Vector2(-96, 78), new Vector2(112));
        Ui.Image(small.Thing, PreyPictures.Bather, new Vector2(84, 78), new Vector2(112));
    }

    private static void AddPower(Thing card, Panel panel)
    {
        var well = Ui.Panel(card, Skin.Well, new Vector2(TextsAt, -136), new Vector2(704, 172), "Power").Thing;
        Ui.Image(well, Icons.Bolt, new Vector2(-280, 0), new Vector2(96));
        var text = panel.m_specialSharkPowerLabel = Ui.Label(well, "", 36, new Vector2(56, 0), new Vector2(570, 130), Texts.Golden, "Text");
        (text.Wraps, text.Fits) = (true, true);
    }
}
