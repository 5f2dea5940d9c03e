/*
 * Builds the upgrade window: a portrait, three rows that sell levels, and a button to leave. Build
 * calls Row once per attribute, and Row creates an EvolveAttribute, fills it with the level
 * segments and passes it on to AddButton and AddGain for the rest of its fields. The popup keeps
 * the three results, and its own OnBuy methods are wired to the rows' buttons. Levels, prices and
 * gains are not set here; the labels for them start empty.
 */
using SharkTide.Content.pictures;

namespace SharkTide.Content.frontend;

/// <summary>The window for bite, speed and boost.</summary>
internal static class UpgradePopup
{
    /// <summary>
    /// Sets both the number of wells drawn and the length of m_segments, so index 0 to 9 fits the
    /// wells in the order they are added.
    /// </summary>
    private const int MostLevels = 10;

    public static readonly Sprite Jaws = Drawn.Picture("jaws",
        new Shape("M8 44C8 20 28 8 50 8C72 8 92 20 92 44C78 34 66 30 50 30C34 30 22 34 8 44Z", "#FF9A8A", "#D02A2A"),
        new Shape("M12 60C16 82 32 92 50 92C68 92 84 82 88 60C76 70 64 74 50 74C36 74 24 70 12 60Z", "#FF8A7A", "#B81E22"),
        new Shape("M18 38L26 56L35 32L43 52L50 30L57 52L65 32L74 56L82 38C70 32 62 30 50 30C38 30 30 32 18 38Z", "#FFFFFF", "#DCE8F2"),
        new Shape("M24 67L33 56L41 73L50 58L59 73L67 56L76 67C66 72 60 74 50 74C40 74 34 72 24 67Z", "#FFFFFF", "#DCE8F2"));

    [Template("UIPrefabs/Popups/Popup_BuySharkUpgrades")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_BuySharkUpgrades>(root, "FE_POPUP_UPGRADE_TITLE", new Vector2(1340, 800));
        popup.m_showCurrencyBar = true;

        (popup.m_portrait, popup.m_sharkName) = Frames.Portrait(content, new Vector2(-436, 4), new Vector2(360, 626));

        // Rows are 140 high and 154 apart, which leaves 14 between them. The lowest ends at -168,
        // clear of the button below, whose top is at -203.
        popup.m_biteAttrib = Row(content, 210, "FE_UPGRADE_BITE", Jaws, Skin.Red, popup.OnBuyBite);
        popup.m_speedAttrib = Row(content, 56, "FE_UPGRADE_SPEED", Icons.Fin, Skin.Blue, popup.OnBuySpeed);
        popup.m_boostAttrib = Row(content, -98, "FE_UPGRADE_BOOST", Icons.Bolt, Skin.Gold, popup.OnBuyBoost);

        var done = Ui.Button(content, "FE_POPUP_DONE", Skin.Go, new Vector2(175, -258), new Vector2(300, 110),
            popup.OnAcceptClicked, "BtnOk");
        // The search takes in inactive things as well. If the button had no label at all, building
        // would stop here with a null reference.
        done.Thing.GetBelow<Label>(withInactive: true)!.Thing.Add<UILocalizePro>().key = "FE_POPUP_DONE";
    }

    /// <summary>
    /// The name does three jobs: it names the row's area, is the key of its title and, with an
    /// ending, the key of its hint. FE_UPGRADE_BITE thus also needs FE_UPGRADE_BITE_HINT among the
    /// texts.
    /// </summary>
    private static EvolveAttribute Row(Thing content, float y, string name, Sprite icon, Skin filling, Action buy)
    {
        var row = Ui.Area(content, name, new Vector2(175, y), new Vector2(840, 140)).Thing;
        var attribute = row.Add<EvolveAttribute>();
        Ui.Image(row, icon, new Vector2(-370, 0), new Vector2(92), "Icon");
        var title = Ui.Label(row, "", 44, new Vector2(-155, 38), new Vector2(300, 56), Texts.Plain, "Name");
        title.Align = Side.Left;
        title.Thing.Add<UILocalizePro>().key = name;
        Frames.Text(row, name + "_HINT", 28, new Vector2(15, 32), new Vector2(330, 40), Texts.Small, "Hint").Align = Side.Right;

        var levels = Ui.Area(row, "Levels", new Vector2(-60, -24), new Vector2(490, 46)).Thing;
        // As a type argument, Row means the layout component and not the method around it. Ten
        // wells of 40 take 400 of the 490 here, and the rest is left for the gaps and for widening
        // the wells.
        Ui.Arrange<Row>(levels, 8).FillAlong = true;
        attribute.m_segments = new Image[MostLevels];
        for (var i = 0; i < MostLevels; i++)
        {
            var well = Ui.Panel(levels, Skin.Pill, default, new Vector2(40, 46), "Level");
            well.Thing.Add<Cell>().Share = Vector2.One;
            var fill = attribute.m_segments[i] = Ui.Panel(well.Thing, filling, default, default, "Fill");
            // The panel was made without a size because this sets it: a margin of 6 on all four
            // sides, which holds at whatever width the layout gives the well.
            fill.Area.Stretch(6, 6, 6, 6);
            (fill.Filling, fill.FillKeepsEnds) = (Filling.FromLeft, true);
        }
        // Called after the levels are built, because the gain has to lie over them.
        AddButton(row, attribute, buy);
        AddGain(row, attribute);
        return attribute;
    }

    /// <summary>The price stands on one of two panels; a full row shows a word instead.</summary>
    private static void AddButton(Thing row, EvolveAttribute attribute, Action buy)
    {
        var size = new Vector2(210, 104);
        var thing = Ui.Area(row, "Buy", new Vector2(315, 0), size).Thing;
        // Both panels have the button's full size and cover the same spot, and the word for a full
        // row overlaps the price. Nothing is hidden here, so the choice between them falls to the
        // code that drives the attribute.
        attribute.m_evolvedBtnAdd = Ui.Panel(thing, Skin.Go, default, size, "Evolved").Thing;
        attribute.m_normalBtnAdd = Ui.Panel(thing, Skin.Buy, default, size, "Normal").Thing;
        attribute.m_icon = Ui.Image(thing, Icons.Coin, new Vector2(-66, 5), new Vector2(56), "Coin").Thing;
        attribute.m_price = Ui.Label(thing, "", 44, new Vector2(30, 5), new Vector2(124, 60), Skin.Buy.Text, "Price");
        attribute.m_price.Fits = true;
        var full = Ui.Label(thing, "", 44, new Vector2(0, 5), new Vector2(180, 60), Texts.Golden, "Maximum");
        full.Fits = true;
        full.Thing.Add<UILocalizePro>().key = "FE_POPUP_STOREITEM_MAX";
        attribute.m_maximumLabel = full.Thing;
        attribute.m_button = thing.Add<Button>();
        attribute.m_button.Clicked += buy;
    }

    private static void AddGain(Thing row, EvolveAttribute attribute)
    {
        // Over the levels: hint and price are being read.
        var gain = attribute.m_percentage = Ui.Label(row, "", 50, new Vector2(-60, -24), style: Texts.Golden, name: "Gain");
        // Two tweens on one label, one for the place and one for the colour. Their durations must
        // stay equal, or the text would vanish before its rise ends or stand still while it fades.
        // It climbs 20, from -34 to -14, around the label's own height of -24.
        var rise = gain.Thing.Add<Tween>();
        (rise.m_tweentype, rise.m_tweenEffect) = (Tween.TweenType.LocalPosition, Tween.TweenEffect.Decelerate);
        rise.m_tweenDuration = 0.9f;
        (rise.m_from, rise.m_to) = (new Vector3(-60, -34, 0), new Vector3(-60, -14, 0));
        var fade = gain.Thing.Add<Tween>();
        (fade.m_tweentype, fade.m_tweenDuration) = (Tween.TweenType.Color, 0.9f);
        (fade.m_colorFrom, fade.m_colorTo) = (Colour.White, Colour.White.WithAlpha(0));
    }
}
