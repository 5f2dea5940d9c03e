/*
 * Builds the main menu's wide entry for the evolved form, and the screen where that form can be
 * tried or bought. Build adds MenuVaderEdu first and passes it to AddStory, AddTrials and
 * AddPurchase, which take the press handlers from it and store in its fields the labels and
 * buttons they make. So the component has to exist before those parts are built. Price and
 * Greyable give the buttons on both boards the same components, on which the later lookups rely.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china.duels;

/// <summary>An evolved form in a violet light, with the ways to try it on the left and the ways to own it on the right.</summary>
internal static class TrialMenu
{
    /// <summary>
    /// Counted from the middle of a board; 36 up leaves room beneath the buttons for the small
    /// words.
    /// </summary>
    private const float ButtonsY = 36;

    private static readonly Vector2 boardSize = new(860, 300), buttonSize = new(380, 124);

    private static readonly Skin board = new() { Top = Colour.Hex("6A3FC0"), Bottom = Colour.Hex("2C1670"), Rim = Colour.Hex("F2DCFF"), Gloss = 0.12f };

    [Template(VaderEduEnter.Template)]
    private static void Entry(Thing root)
    {
        var place = MenuPlaces.EvolveEnter;
        place.Put(root);
        // The root already stands at its place, so the button inside takes only the size and a
        // zero offset; the full place would shift it twice.
        MenuEntries.Wide(root, new MenuPlace(default, place.Size), MenuIcons.Evolve, "FE_MENU_EVOLVE", MenuEntries.Violet,
            root.Add<VaderEduEnter>().onClick, "BtnVaderEdu");
    }

    [Template("UIPrefabs/Menus/MenuVaderEdu")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<MenuVaderEdu>();
        menu.sharkLoader = root.Add<SharkLoader>();
        var light = root.Add<BehindSharks>().Part = Ui.Area(root, "Light", default, Interface.Size).Thing;
        Ui.Image(light, null, default, Interface.Size, "Dusk").Colour = Colour.Hex("1C0A52").WithAlpha(0.66f);
        Halo.Add(light, default, 1500, Colour.Hex("E09CFF"));
        DuelWidgets.Untouchable(light);
        AddStory(root, menu);
        AddTrials(Board(root, -1, "QZM_VUR_TRY"), menu);
        AddPurchase(Board(root, 1, "QZM_VUR_BUY"), menu);
    }

    private static void AddStory(Thing root, MenuVaderEdu menu)
    {
        var panel = menu.sharkProgress = SharkProgressPanel.ForMenu(root, Side.TopLeft.At(176, -26), menu.sharkInfoClick);
        panel.Thing.LocalScale = new Vector3(0.8f);
        (panel.m_sharkDescription!.TextSize, panel.m_sharkDescription.Area.Size) = (42, new Vector2(1040, 74));
        panel.m_sharkDescription.Area.Offset = new Vector2(50, -30);
        var info = Ui.IconButton(root, Icons.Info, MenuEntries.Violet, new Vector2(560, 220), 104, menu.sharkInfoClick, "BtnInfo");
        panel.m_btnInfoBkg = info.Get<Image>();
    }

    /// <summary>
    /// Side is -1 for the left and 1 for the right, and multiplies the offset: the middles lie at
    /// -456 and 456, so a board 860 wide ends 456 - 430 = 26 short of the centre line. The tab's
    /// middle sits on the upper edge, at 300 / 2 = 150.
    /// </summary>
    private static Thing Board(Thing root, int side, string titleKey)
    {
        var plate = Ui.Panel(root, board, new Vector2(side * 456, -361), boardSize, titleKey).Thing;
        var tab = Ui.Panel(plate, side < 0 ? MenuEntries.Teal : MenuEntries.Violet, new Vector2(0, boardSize.Y / 2), new Vector2(340, 80), "Tab").Thing;
        Frames.Text(tab, titleKey, 44, new Vector2(0, 5), new Vector2(290, 60));
        return plate;
    }

    private static void AddTrials(Thing plate, MenuVaderEdu menu)
    {
        menu.trialAd = Greyable(Frames.Button(plate, Icons.Play, "QZM_VUR_BY_VIDEO", Skin.Go, new Vector2(-204, ButtonsY), buttonSize,
            menu.trialWithAd, "BtnTrialAd"));
        (menu.trialGem, menu.priceTrial) = Price(plate, Icons.Gem, Skin.Go, new Vector2(204, ButtonsY), menu.trialWithGem, "BtnTrialGem");
        // Hung below the button itself, so it moves with it: 92 under its middle, which leaves 92
        // - 22 - 62 = 8 between words and button. Both buttons must be in the menu's fields before
        // the next statement reads them.
        UILocalizePro Left(Thing button) =>
            Frames.Text(button, "QZM_VUR_LEFT_TODAY", 30, new Vector2(0, -92), new Vector2(380, 44), Texts.Small, "Left").Get<UILocalizePro>()!;
        (menu.trialAdInfo, menu.trialGemInfo) = (Left(menu.trialAd), Left(menu.trialGem));
        menu.whoGrows = Ui.Label(plate, "", 30, new Vector2(0, -100), new Vector2(780, 40), Texts.Small, "WhoGrows");
        menu.whoGrows.Fits = true;
    }

    private static void AddPurchase(Thing plate, MenuVaderEdu menu)
    {
        var prices = Ui.Area(plate, "Prices").Thing;
        (var coins, menu.priceCoin) = Price(prices, Icons.Coin, Skin.Buy, new Vector2(-204, ButtonsY), menu.buyWithCoin, "BtnBuyCoins");
        // Found because Price sends its button through Greyable, which adds the ButtonAddOns.
        menu.buyCoin = coins.Get<ButtonAddOns>()!;
        menu.priceGem = Price(prices, Icons.Gem, Skin.Buy, new Vector2(204, ButtonsY), menu.buyWithGem, "BtnBuyGems").Amount;
        Frames.Text(prices, "QZM_VUR_FOR_GOOD", 30, new Vector2(0, -60), new Vector2(780, 44), Texts.Small);
        // Shares the middle of the board with the prices: it spans -82 to 54 in height, their
        // buttons -26 to 98. It starts switched off, as the two would cover each other.
        menu.getSharkViaRecharge = Frames.Button(plate, EditionPictures.Recharge, "QZM_MENU_VIA_RECHARGE", Skin.Buy, new Vector2(0, -14),
            new Vector2(520, 136), menu.gotoRecharge, "BtnRecharge").Thing;
        menu.getSharkViaRecharge.On = false;
    }

    /// <summary>
    /// The amount is the label that the button made for its own text, looked up below it, so the
    /// menu can change the number in place.
    /// </summary>
    private static (Thing Button, Label Amount) Price(Thing parent, Sprite icon, Skin skin, Vector2 at, Action handler, string name)
    {
        var button = Greyable(Ui.Button(parent, icon, "0", skin, at, buttonSize, handler, name));
        return (button, button.GetBelow<Label>(withInactive: true)!);
    }

    private static Thing Greyable(Button button)
    {
        button.LooksDisabled = false;
        button.Thing.Add<UIColorFX>();
        button.Thing.Add<ButtonAddOns>();
        return button.Thing;
    }
}
