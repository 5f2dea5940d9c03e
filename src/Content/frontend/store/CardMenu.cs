/*
 * Builds the menu of the weekly and monthly cards, and the reminder badges that other buttons
 * carry. Build makes the menu component first, then calls Card once for each product with the
 * menu's own buy and claim handlers. Card lays out a slip, with AddPass for its head and AddGift
 * for its daily gifts, and stores in a CardUI the parts that change later. Globe draws the badge
 * both for Reminder and for the claim button.
 */
using QZM;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.store.OfferParts;

namespace SharkTide.Content.frontend.store;

/// <summary>The privilege cards: two passes side by side, each over a slip that lists what it gives.</summary>
internal static class CardMenu
{
    private static readonly Vector2 slipSize = new(800, 800), buttonSize = new(380, 112);
    private static readonly TextStyle ink = Texts.Dark with { Name = "Slip", IsBold = true };
    private static readonly Skin field = new() { Top = Colour.Hex("F2DFB0"), Bottom = Colour.Hex("EBD298"), RimWidth = 0, Radius = 22, Shadow = 0 };

    /// <summary>
    /// The two passes differ just in their colours; Pass holds the shape that they share.
    /// </summary>
    private static readonly Skin week = Pass("5FE6D2", "0E84A8", "FFFFFF"), month = Pass("B56CF5", "46188E", "FFD66B");

    private static Skin Pass(string top, string bottom, string rim) =>
        new() { Top = Colour.Hex(top), Bottom = Colour.Hex(bottom), Rim = Colour.Hex(rim), RimWidth = 7, Radius = 32 };

    /// <summary>The main menu's button.</summary>
    public static void AddReminder(Thing button) => button.Add<CardButton>().exclamation = Reminder(button);

    /// <summary>The badge of a round button, off. It stays clear of a countdown above.</summary>
    public static Thing Reminder(Thing button, bool hasCountdown = false)
    {
        // The button must have a child named AnchorNotification. A countdown moves the badge 10 to
        // the right and 24 down from that anchor.
        var globe = Globe(button.Child("AnchorNotification")!, hasCountdown ? new Vector2(10, -24) : default, 44);
        globe.On = false;
        // A button with a Modest component is told of its badge; for others the returned Thing is
        // the way to switch it on.
        if (button.Get<menu.Modest>() is { } modest) modest.Reminder = globe;
        return globe;
    }

    /// <summary>
    /// The badge takes no touches, so a press on it reaches the button beneath. The mark scales
    /// with it: size 44 gives letters of about 27. It is made switched on, and a caller that wants
    /// it hidden, as Reminder does, must switch it off.
    /// </summary>
    private static Thing Globe(Thing parent, Spot at, float size)
    {
        var globe = Ui.Panel(parent, Skin.Danger.Round, at, new Vector2(size), CardUI.Reminder);
        globe.IsTouchable = false;
        Ui.Label(globe.Thing, "!", size * 0.62f, new Vector2(0, 2), new Vector2(size));
        return globe.Thing;
    }

    [Template("UIPrefabs/Menus/QZMMenu_MonthlyCard")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<QZMMenu_MonthlyCard>();
        Ui.Veil(root, 0.35f);
        Frames.Text(root, "QZM_MENU_CARD", 92, new Vector2(-440, 452), new Vector2(640, 124), Texts.Golden, "Title").Align = Side.Left;
        var content = menu.contentObj = Ui.Full(root, "Cards").Thing;
        // Slips of 800 centred at -440 and 440 leave 80 between them, from -40 to 40.
        menu.weekly = Card(content, -440, "cardWeek", week, RewardPictures.Starfish, menu.OnBuyWeeklyButtonClick, menu.OnWeeklyClaimButtonClick);
        menu.monthly = Card(content, 440, "cardMonth", month, RewardPictures.Crown, menu.OnBuyMonthlyButtonClick, menu.OnMonthlyClaimButtonClick);
        Frames.Text(content, "QZM_CARD_FOOTER", 28, new Vector2(0, -508), new Vector2(1700, 40));
        // Switched off last, when both cards are complete; the menu holds it as contentObj to show
        // it.
        content.On = false;
    }

    /// <summary>
    /// The product string does three jobs: it names the slip, ends the product ID and, in capitals,
    /// ends the text key, so "cardWeek" looks up "QZM_PRODUCT_CARDWEEK". Renaming it changes all
    /// three, and the store and the texts must follow.
    /// </summary>
    private static CardUI Card(Thing parent, float x, string product, Skin look, Sprite emblem, Action buy, Action claim)
    {
        var slip = Ui.Panel(parent, Skin.Paper, new Vector2(x, -72), slipSize, product).Thing;
        var view = slip.Add<CardUI>();
        view.productID = "com.zelk.BrinefangOrigins." + product;
        var pass = AddPass(slip, "QZM_PRODUCT_" + product.ToUpperInvariant(), look, emblem);
        Line(slip, "ClaimPerDays", 38, new Vector2(0, 192), 700, ink);
        // The width fits exactly three boxes of 228 with two gaps of 16: 684 + 32 = 716. Another
        // gift needs a wider area or narrower boxes.
        var gifts = Ui.Area(slip, "Gifts", new Vector2(0, -12), new Vector2(716, 330)).Thing;
        gifts.Add<Row>().Spacing = new Vector2(16, 0);
        AddGift(gifts, Icons.Coin, "Coins");
        AddGift(gifts, Icons.Gem, "Gems");
        view.levels = AddGift(gifts, EditionPictures.LevelUp, "SharkLevel");
        view.txtPrice = StoreParts.BuyButton(slip, new Vector2(0, -310), buy, buttonSize);
        // BuyButton hands back the price label, so the button is looked up from there.
        view.btnBuy = view.txtPrice.Thing.GetAbove<Button>()!;
        // For keys and gamepad alone: they begin here, and not at a price.
        view.pass = pass.Add<Button>();
        view.pass.LooksDisabled = false;
        // Confirming on the pass moves the selection to the buy button and buys nothing by itself.
        view.pass.Clicked += () => Interface.Selected = view.btnBuy.Thing;
        // Lies on the same spot and at the same size as the buy button, so the two are meant to
        // take turns.
        view.btnClaim = Frames.Button(slip, TextKey.claim, Skin.Go, new Vector2(0, -310), buttonSize, claim, "BtnClaim");
        view.btnClaim.Add<UIColorFX>();
        view.btnClaim.Add<FirstChoice>();
        view.txtClaim = view.btnClaim.Thing.GetBelow<UILocalizePro>(withInactive: true)!;
        // Half the button is (190, 56); less 14 each way, the badge sits at (176, 42), just inside
        // the upper right corner.
        Globe(view.btnClaim.Thing, buttonSize / 2 - new Vector2(14), 52);
        view.remainingDays = Line(slip, "RemainingDays", 36, new Vector2(0, -216), 600, ink);
        return view;
    }

    private static Thing AddPass(Thing slip, string nameKey, Skin look, Sprite emblem)
    {
        var ground = Ui.Panel(slip, look, new Vector2(0, 340), RewardPictures.Sheen.Size + new Vector2(14), "Pass");
        var pass = ground.Thing;
        // Ground and sheen both let touches through, in keeping with the pass being a button for
        // keys and gamepad.
        ground.IsTouchable = Ui.Image(pass, RewardPictures.Sheen).IsTouchable = false;
        Rays(pass, new Vector2(-264, 0), 190);
        Ui.Image(pass, emblem, new Vector2(-264, 2), new Vector2(140), "Emblem");
        Frames.Text(pass, nameKey, 72, new Vector2(20, 38), new Vector2(360, 96), Texts.Headline, "Name").Align = Side.Left;
        Frames.Text(pass, "QZM_CARD_AT_ONCE", 34, new Vector2(-80, -46), new Vector2(160, 48)).Align = Side.Left;
        Ui.Image(pass, Icons.Gem, new Vector2(22, -46), new Vector2(52));
        Line(pass, "GainGems", 48, new Vector2(126, -46), 140, Texts.Golden).Align = Side.Left;
        var seal = Ui.Panel(pass, Skin.Danger.Round, new Vector2(290, 4), new Vector2(156), "Seal").Thing;
        seal.LocalAngles = new Vector3(0, 0, -10);
        Lines(seal, "SaleText", 32, new Vector2(0, 6), new Vector2(136, 104)).Style = Skin.Danger.Text;
        return pass;
    }

    /// <summary>What a day gives of one thing, over what all days give.</summary>
    private static Thing AddGift(Thing gifts, Sprite icon, string what)
    {
        var box = Ui.Panel(gifts, field, default, new Vector2(228, 330), what).Thing;
        Ui.Image(box, icon, new Vector2(0, 94), new Vector2(108));
        // The names of both lines are built from the gift, as in "DayCoins" and "TotalCoins". The
        // level's line is set smaller than the amounts, 38 against 52.
        Line(box, "Day" + what, what == "SharkLevel" ? 38 : 52, new Vector2(0, 2), 212, Texts.Golden);
        Ui.Image(box, null, new Vector2(0, -44), new Vector2(180, 3), "Rule").Colour = Colour.Hex("C9A860");
        Frames.Text(box, "QZM_CARD_IN_ALL", 26, new Vector2(0, -76), new Vector2(200, 36), Texts.Dark);
        Line(box, "Total" + what, 40, new Vector2(0, -120), 212, ink);
        return box;
    }
}
