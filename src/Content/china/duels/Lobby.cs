/*
 * Builds the duel lobby under a given root: the heading, two wager tickets, two arrows, two doors
 * and a warning badge. Build adds Menu_PVP before the helpers run, because the buttons need its
 * handlers and it receives the labels and things they create. AddHeading has to come first among
 * the helpers, since it ends with a call on the whole root. Nothing here changes after building;
 * later changes go through the fields filled on the menu.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china.duels;

/// <summary>The lobby of the duels: the row of sharks under pennants, and a ticket for each wager.</summary>
internal static class Lobby
{
    private static readonly Vector2 ticketSize = new(620, 290);

    private static readonly Skin golden = new() { Top = Colour.Hex("C9822A"), Bottom = Colour.Hex("6E3510"), Rim = Colour.Hex("FFE9A0"), Gloss = 0.15f },
        crystal = new() { Top = Colour.Hex("6A58DC"), Bottom = Colour.Hex("251C78"), Rim = Colour.Hex("CFEFFF"), Gloss = 0.15f };

    [Template("UIPrefabs/Menus/Menu_PVP")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<Menu_PVP>();
        AddHeading(root);
        AddWagers(root, menu);
        menu.arrowLeft = Ui.IconButton(root, Icons.Left, Skin.Back, MenuPlaces.ArrowLeft.Centre, 116, menu.onArrowLeft, "ArrowLeft").Thing;
        menu.arrowRight = Ui.IconButton(root, Icons.Right, Skin.Back, MenuPlaces.ArrowRight.Centre, 116, menu.onArrowRight, "ArrowRight").Thing;
        frontend.PadSign.Put(menu.arrowLeft, "L1", new Vector2(40, -40));
        frontend.PadSign.Put(menu.arrowRight, "R1", new Vector2(-40, -40));
        var records = Door(root, -1, DuelPictures.Scroll, TextKey.pvpRecord, Skin.Back, menu.OnBattleRecordClick, "BtnRecords");
        Door(root, 1, EditionPictures.Pearl, TextKey.pointShop, MenuEntries.Violet, menu.OnBattleShopClick, "BtnShop");
        menu.m_tips = Ui.Panel(records, Skin.Danger.Round, new Vector2(84), new Vector2(60), "Tips").Thing;
        Ui.Label(menu.m_tips, "!", 38, new Vector2(0, 3));
        // These three start hidden, and the menu holds each of them in a field through which it
        // can be shown.
        menu.m_tips.On = menu.arrowLeft.On = menu.arrowRight.On = false;
    }

    private static void AddHeading(Thing root)
    {
        // Its ends hang behind the heading and the purse.
        foreach (var x in (float[])[-650, 650]) Ui.Image(root, DuelPictures.Bunting, new Vector2(x, 384));
        var plate = Ui.Panel(root, DuelPictures.Red, Side.TopLeft.At(230, -36), new Vector2(900, 104), "Heading").Thing;
        Ui.Image(plate, MenuIcons.Duel, Side.Left.At(-44, 0), new Vector2(136));
        Frames.Text(plate, TextKey.pvp, 66, Side.Left.At(104, 3), new Vector2(190, 90), Texts.Golden, "Title");
        Frames.Text(plate, "QZM_PVP_RULE", 34, Side.Right.At(-30, 2), new Vector2(560, 60));
        DuelWidgets.ComputerNote(root, Side.Bottom.At(0, 10));
        // Runs while root holds just the heading, its bunting and the note. The tickets, doors and
        // arrows, which have to take taps, are added afterwards; calling AddHeading after them
        // would bring them under this call.
        DuelWidgets.Untouchable(root);
    }

    /// <summary>
    /// The side is -1 for the left door and 1 for the right, giving a centre at x = -806 or 806.
    /// Build uses the returned thing to hang the tips badge on the records door.
    /// </summary>
    private static Thing Door(Thing root, int side, Sprite icon, string key, Skin skin, Action handler, string name)
    {
        var door = Ui.Button(root, "", skin, new Vector2(side * 806, -372), new Vector2(200), handler, name).Thing;
        Ui.Image(door, icon, new Vector2(0, 28), new Vector2(112)).IsTouchable = false;
        Frames.Text(door, key, 36, new Vector2(0, -56), new Vector2(176, 50), skin.Text, "Caption");
        return door;
    }

    private static void AddWagers(Thing root, Menu_PVP menu)
    {
        // The tips for a busy shark bring their place on the main menu along.
        var holder = Ui.Area(root, "Entry", -MenuPlaces.BusyTip.Offset).Thing;
        // The two offsets cancel, so the tickets rest at (0, -326) whatever BusyTip.Offset is. The
        // width of 1300 holds two tickets of 620 centred at -336 and 336: they reach from -646 to
        // 646 and leave a gap of 52 in the middle.
        var wagers = Ui.Area(holder, "Wagers", MenuPlaces.BusyTip.Offset + new Vector2(0, -326), new Vector2(1300, ticketSize.Y)).Thing;
        (menu.m_textRewardAmountCoins, menu.m_textPointCoins, menu.m_textCostAmountCoins) = Ticket(wagers, false, menu.OnEnterCoinsClick);
        (menu.m_textRewardAmountGems, menu.m_textPointGems, menu.m_textCostAmountGems) = Ticket(wagers, true, menu.OnEnterGemsClick);
        // The spring is told not to play at once and is handed to the menu, while the wagers stay
        // off until they are turned on.
        menu.m_EnterGridAnimation = DuelWidgets.Spring(wagers, 0.6f, playsAtOnce: false);
        wagers.On = false;
    }

    /// <summary>
    /// Gives back the labels in the order reward, points, fee, and Build unpacks them by position.
    /// They share one type, so a changed order would still compile and put amounts in the wrong
    /// places.
    /// </summary>
    private static (Label Reward, Label Points, Label Fee) Ticket(Thing wagers, bool isGems, Action enter)
    {
        var icon = isGems ? Icons.Gem : Icons.Coin;
        var ticket = Ui.Panel(wagers, isGems ? crystal : golden, new Vector2(isGems ? 336 : -336, 0), ticketSize, isGems ? "Gems" : "Coins").Thing;
        Halo.Add(ticket, new Vector2(-188, 30), 290, Colour.Hex(isGems ? "9FE4FF" : "FFE27A"));
        Ui.Image(ticket, isGems ? Atlas.GetChestOfGems(3) : Atlas.GetChestOfCoins(3), new Vector2(-188, 38), new Vector2(200)).KeepsShape = true;
        Frames.Text(ticket, isGems ? "QZM_PVP_GEM_WAGER" : "QZM_PVP_COIN_WAGER", 48, new Vector2(-188, -92), new Vector2(210, 66),
            isGems ? Texts.Headline : Texts.Golden);
        Frames.Text(ticket, "QZM_PVP_PRIZE", 30, new Vector2(32, 108), new Vector2(200, 42), Texts.Small);
        Frames.Text(ticket, "QZM_PVP_EITHER_WAY", 30, new Vector2(212, 108), new Vector2(150, 42), Texts.Small);
        var reward = DuelWidgets.Amount(ticket, icon, new Vector2(-36, 46), 60, 136, Texts.Golden).Amount;
        var points = DuelWidgets.Amount(ticket, EditionPictures.Pearl, new Vector2(176, 46), 56, 76).Amount;
        var entrance = Ui.Button(ticket, "", Skin.Go, new Vector2(110, -64), new Vector2(350, 116), enter, isGems ? "BtnGems" : "BtnCoins");
        // Who taps once too often after a duel, or on the way here, has not chosen the next one.
        entrance.IsCostly = true;
        var button = entrance.Thing;
        Frames.Text(button, "QZM_PVP_ENTER", 48, new Vector2(-92, 6), new Vector2(120, 66), Skin.Go.Text);
        return (reward, points, DuelWidgets.Amount(button, icon, new Vector2(8, 6), 56, 106, Skin.Go.Text).Amount);
    }
}
