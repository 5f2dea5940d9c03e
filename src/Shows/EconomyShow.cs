/*
 * Builds three scenes on a shared base: Sheet makes the camera and a full canvas area, and each
 * scene fills that area. Pictures and Portraits lay out sprites in grids and then stand still.
 * Economy puts up buttons whose handlers act on the running Deza when clicked, above all on its
 * currency.
 */
namespace SharkTide.Shows;

/// <summary>What the economy shows: every picture, the currency bar with its flights, windows, coins in the sea.</summary>
public static class EconomyShow
{
    /// <summary>All sharks, all items and all piles, to judge them side by side.</summary>
    [Scene("PictureShow")]
    public static void Pictures()
    {
        var sheet = Sheet();
        var pictures = new List<Sprite?>();
        // Relies on the playable sharks being numbered without gaps from reef up to
        // numPlayerSharkTypes.
        for (var shark = SharkType.reef; (int)shark < SharkStats.numPlayerSharkTypes; shark++) pictures.Add(Sprites.Get("Textures/Museum/" + shark));
        foreach (var item in Settings_ShopItems.Load().mShopItems) pictures.Add(Sprites.Get(item.IconResourcePath));
        for (var i = 0; i < 6; i++) pictures.AddRange([Atlas.GetChestOfCoins(i), Atlas.GetChestOfGems(i)]);
        const int across = 15;
        for (var i = 0; i < pictures.Count; i++)
        {
            // The integer division picks the row: picture 16 is in column 1 of row 1, at (-754,
            // 344). A picture that can't be found shows as a question mark, so the gap is seen and
            // the others keep their places.
            Ui.Image(sheet, pictures[i] ?? Icons.Question, new Vector2(-880 + i % across * 126, 470 - i / across * 126), new Vector2(112));
        }
    }

    /// <summary>All sharks large, and small without colour: even then no two may be taken for each other.</summary>
    [Scene("PortraitShow")]
    public static void Portraits()
    {
        var sheet = Sheet();
        for (var i = 0; i < SharkStats.numPlayerSharkTypes; i++)
        {
            var picture = Sprites.Get("Textures/Museum/" + (SharkType)i)!;
            var at = new Vector2(-840 + i % 8 * 238, 410 - i / 8 * 270);
            Ui.Image(sheet, picture, at, new Vector2(200));
            // The silhouette is the same sprite tinted black, set to the lower right of the large
            // one.
            Ui.Image(sheet, picture, at + new Vector2(88, -104), new Vector2(64)).Colour = Colour.Black;
        }
    }

    /// <summary>Buttons that earn and spend.</summary>
    [Scene("EconomyShow")]
    public static void Economy()
    {
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        new Thing("Loud").Add<SoundSwitchedOn>();
        var sheet = Sheet();
        var rewards = ((string sku, int amount)[])[("Coins", 600), ("Coins", 12000), ("Gems", 5), ("Gems", 150)];
        for (var i = 0; i < rewards.Length; i++)
        {
            var (sku, amount) = rewards[i];
            // Declared before it is assigned because the handler captures it; by the time of a
            // click it holds the button. The sku and amount belong to one pass of the loop, so
            // each handler keeps its own.
            Button? button = null;
            var skin = sku == "Coins" ? Skin.Go : Skin.Back;
            button = Ui.Button(sheet, $"+{amount:N0}", skin, new Vector2(-700 + i * 260, -420), new Vector2(230, 110),
                () => GameProgress.ApplyReward(sku, amount, button!.Thing));
        }
        Ui.Button(sheet, "-500", Skin.Danger, new Vector2(340, -420), new Vector2(230, 110),
            () => Deza._Instance._SharkStats.AddCurrency(-500, SharkStats.EAddCurrencyMode.Animated));
        Ui.Button(sheet, "海里的金币", Skin.Buy, new Vector2(620, -420), new Vector2(280, 110), () =>
        {
            CoinsDealer.Instance.InstantiateCoins(new Vector3(-3, -3, 0), 12);
            CoinsDealer.Instance.InstantiateDiamonds(new Vector3(2, -3, 0), 1);
            Templates.Make("Prefabs/Effects/PF_TicketAnimation", new Vector3(0, -1, 0));
        });
        Ui.Button(sheet, "强化", Skin.Go, new Vector2(840, -420), new Vector2(150, 110),
            () => OpenUpgrades(sheet, Deza._Instance._SharkStats.Currency > 3000 ? SharkType.xenoEvolved : SharkType.reef));
        Templates.Make("UIPrefabs/Nested/CurrencyBar", under: sheet);
    }

    private static void OpenUpgrades(Thing sheet, SharkType shark)
    {
        var popup = Templates.Make<Popup_BuySharkUpgrades>("UIPrefabs/Popups/Popup_BuySharkUpgrades", under: sheet)!;
        // One place back among its siblings, the popup comes before the currency bar, which
        // Economy made last.
        popup.Thing.SiblingIndex--;
        popup.Setup(shark);
    }

    private static Thing Sheet()
    {
        var eye = new Thing("Camera", at: new Vector3(0, -2, -14)) { Tag = "MainCamera" };
        eye.Add<Camera>().Background = Colour.Hex("2FA6C8");
        return Ui.Full(Ui.Canvas("Show"), "Sheet").Thing;
    }
}
