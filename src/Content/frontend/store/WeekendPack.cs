/*
 * Builds the weekend pack's menu button and its popup. Button adds the pack component, fills its
 * odds from a data file, stores it in the main popup's randomPack and passes clicks on to it.
 * Build makes the popup in two views below one content object: the offer, with shark card, slot
 * machine and price, and the claim, with the gems won. AddMachine and AddClaim fill these in and
 * hand the parts to the popup component, which runs the draw, the purchase and the claim through
 * the handlers wired here.
 */
using QZM;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.store.OfferParts;

namespace SharkTide.Content.frontend.store;

/// <summary>The pack of the weekend: its button, and its window with the shark beside a slot machine.</summary>
internal static class WeekendPack
{
    /// <summary>
    /// Carries the two odds tables from the data file to the pack; it is not kept after Button
    /// returns.
    /// </summary>
    private sealed class Odds
    {
        public OddsString[] packs = [];
        public OddsInt[] gems = [];
    }

    /// <summary>
    /// The machine's height is also that of the shark card and the claim card, so that all three
    /// line up. The reel's frame is 12 larger than windowSize (412 by 236), its masked opening 8
    /// smaller (392 by 216).
    /// </summary>
    private static readonly Vector2 machineSize = new(560, 380), windowSize = new(400, 224);
    private static readonly Skin cabinet = new()
    {
        Top = Colour.Hex("FF7A66"), Bottom = Colour.Hex("B81E3C"), Rim = Colour.Hex("FFD66B"), RimWidth = 7, Radius = 36, Gloss = 0.3f,
    };

    public static Thing Button(QZMMenu_MainPopup panel)
    {
        var button = MenuEntries.Offer(panel.Thing, MenuPlaces.Packs[1], Icons.Gift, "", null, "BtnWeekendPack");
        var (pack, odds, root) = (panel.randomPack = button.Add<QZMRandomPack>(), new Odds(), button.Thing);
        // Must come before the tables are handed on, or the pack could be left with the empty
        // arrays that Odds starts with.
        DataFile.Fill("store/weekend.json", odds);
        (pack.randomPID.oddsValues, pack.randomGems.oddsValues) = (odds.packs, odds.gems);
        // The pack gets this label as its name, so the localizer that came with the button has to
        // go.
        root.Child("Caption")!.Get<UILocalizePro>()!.RemoveNow();
        (pack.packName, pack.packIcon) = (root.Child("Caption")!.Get<Label>(), root.Child("Image_Icon"));
        var gems = Ui.Image(root, Icons.Gem, new Vector2(0, 14), new Vector2(64), "Gems");
        gems.IsTouchable = false;
        (pack.gemsIcon, pack.xDiscount) = (gems.Thing, MenuEntries.Rebate(root));
        pack.reminder = CardMenu.Reminder(root, hasCountdown: true);
        var countdown = MenuEntries.Countdown(button);
        (pack.endDateObserver = countdown.Add<DateTimeObserver>()).cooldownLabel = countdown;
        button.Clicked += () => pack.onClicked(panel);
        return root;
    }

    [Template(PrefabPath.popupRandomPack)]
    private static void Build(Thing root)
    {
        root.Add<Area>().Size = new Vector2(1160, 560);
        var popup = root.Add<QZMPopupRandomPack>();
        // Hangs on the root and not on the content, so that it can still be seen when the whole
        // content is switched off.
        popup.noProducts = Frames.Text(root, "QZM_RP_NO_PRODUCT", 44, default, new Vector2(900, 120), Texts.Small);
        popup.content = Ui.Full(root, "Content").Thing;
        var offer = popup.packContent = Ui.Full(popup.content, "Pack").Thing;
        (popup.sharkSprite, popup.sharkName, popup.sharkInfoButton) =
            StoreParts.SharkCard(offer, StoreParts.Lagoon, new Vector2(-340, 88), new Vector2(460, machineSize.Y));
        StoreParts.Plus(offer, new Vector2(-50, 88));
        AddMachine(popup, Ui.Panel(offer, cabinet, new Vector2(290, 88), machineSize, "Machine").Thing);
        popup.description = Line(offer, "Description", 40, new Vector2(0, -143), 1120);
        popup.priceOriginal = StoreParts.OldPrice(offer, new Vector2(-290, -244));
        popup.price = StoreParts.BuyButton(offer, new Vector2(0, -244), popup.checkBuyPack);
        Frames.Text(offer, "QZM_RP_SIMULATED", 26, new Vector2(380, -244), new Vector2(360, 40), Texts.Small);
        // The claim lies over the offer in the same area, and neither is hidden here; the popup
        // switches between them.
        AddClaim(popup, popup.claimGems = Ui.Full(popup.content, "Claim").Thing);
    }

    /// <summary>The reel and its button cover the prize until it is drawn.</summary>
    private static void AddMachine(QZMPopupRandomPack popup, Thing machine)
    {
        var at = new Vector2(0, 50);
        // Two columns of four: 0 to 3 on the left, 4 to 7 on the right, at heights 140, 78, 16 and
        // -46.
        for (var i = 0; i < 8; i++) Ui.Image(machine, Icons.Star, new Vector2(i < 4 ? -244 : 244, 140 - i % 4 * 62), new Vector2(34), "Lamp");
        var prize = Ui.Panel(machine, Royal, at, windowSize + new Vector2(12), "Prize").Thing;
        Rays(prize, default, 220);
        Ui.Image(prize, Atlas.GetChestOfGems(3), default, new Vector2(190)).KeepsShape = true;
        Frames.Text(machine, "QZM_RP_BONUS", 40, new Vector2(-86, -126), new Vector2(180, 60)).Align = Side.Right;
        (popup.donatePercent = Line(machine, "Percent", 60, new Vector2(100, -124), 160, Texts.Golden)).Align = Side.Left;

        // Made after the prize and the bonus line, and so drawn over them. Its frame has the
        // prize's place and size, and its button, from -200 to 200, hides the line below;
        // switching this one object off uncovers both.
        var game = popup.gachaGems = Ui.Full(machine, "Game").Thing;
        var window = Ui.Area(Ui.Panel(game, Skin.Paper, at, windowSize + new Vector2(12), "Frame").Thing, "Window", default, windowSize - new Vector2(8)).Thing;
        // Cuts off what the reel shows outside the opening while it moves.
        window.Add<Mask>();
        popup.gachaGemsRoot = Ui.Area(window, "Reel", default, Vector2.Zero).Thing;
        // The height is the popup's own constant, so that the cell and the code that reckons with
        // it agree. A number written here could drift away from it.
        var cell = Ui.Area(popup.gachaGemsRoot, "Cell", default, new Vector2(windowSize.X, QZMPopupRandomPack.wideGachaGemsItem)).Thing;
        Ui.Image(cell, Icons.Gem, new Vector2(-116, 0), new Vector2(112));
        Line(cell, "Amount", 80, new Vector2(62, 0), 230, Texts.Golden);
        Ui.Image(cell, null, Side.Top.At(0, 2), new Vector2(windowSize.X, 4), "Rule").Colour = Colour.Hex("C9A860");
        // Child of the window and not of the reel, so it stays still over the moving cells.
        Ui.Image(window, RewardPictures.Drum, default, windowSize, "Shade");
        // Hangs on the game, outside the mask: its middle is at -204 and the opening begins at
        // -196, so the mask would cut most of it away.
        Ui.Image(game, RewardPictures.Pointer, at - new Vector2(204, 0), new Vector2(56));
        var draw = Frames.Button(game, "QZM_RP_DRAW", Skin.Go, new Vector2(0, -126), new Vector2(400, 96), null, "BtnDraw").Thing;
        // Added after the button is made, because the handler needs the button's own object.
        draw.Get<Button>()!.Clicked += () => popup.checkGachaGems(draw);
        draw.Add<FirstChoice>();
    }

    private static void AddClaim(QZMPopupRandomPack popup, Thing claim)
    {
        // Card, line and button stand at 88, -143 and -244, the heights of the offer's rows, so
        // that nothing jumps when the claim takes its place.
        var (pile, amount) = StoreParts.Showcase(claim, Royal, new Vector2(0, 88), new Vector2(620, machineSize.Y), "Gems");
        pile.Sprite = Atlas.GetChestOfGems(3);
        pile.KeepsShape = true;
        popup.gemsAmount = amount;
        Frames.Text(claim, "QZM_RP_CLAIM_TIP", 40, new Vector2(0, -143), new Vector2(1120, 56));
        Frames.Button(claim, TextKey.claim, Skin.Buy, new Vector2(0, -244), StoreParts.BuySize, popup.checkClaimGems, "BtnClaim").Add<FirstChoice>();
    }
}
