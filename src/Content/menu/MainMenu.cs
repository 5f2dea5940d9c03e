/*
 * Builds the widget tree of the main menu under a given root and stores its parts in the fields of
 * one UIMenu_Main, whose methods become the button handlers. Build runs the steps in order: the
 * shaded base, the group SharkSelect with nearly all the buttons, the group SharkEquip, and at the
 * end the key navigation, which reads what earlier steps stored. Offsets count from the middle of
 * the parent, with y growing upwards. DressLevels, Price and DiscountOn work only on what they are
 * handed, so other screens can share them.
 */
using SharkTide.Content.frontend;

namespace SharkTide.Content.menu;

/// <summary>The screen between two runs: the shark has the middle, everything else stands around it.</summary>
internal static partial class MainMenu
{
    /// <summary>
    /// Price buttons of this width stand 212 to either side of the middle, which leaves 24 between
    /// them and takes 824 of the 840 in MenuPlaces.Prices.
    /// </summary>
    private static readonly Vector2 buySize = new(400, 150);

    [Template("UIPrefabs/Menus/Menu_main")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<UIMenu_Main>();
        menu.m_contentBase = Ui.Full(root, "Base").Thing;
        AddShade(menu.m_contentBase);
        var select = menu.m_contentSharkSelect = Ui.Full(menu.m_contentBase, "SharkSelect").Thing;
        AddLevels(menu, select);
        menu.m_btnSharkArrowLeft = Disc(select, MenuPlaces.ArrowLeft, Icons.Left, menu.OnButton_LeftArrow, "BtnLeft").Thing;
        menu.m_btnSharkArrowRight = Disc(select, MenuPlaces.ArrowRight, Icons.Right, menu.OnButton_RightArrow, "BtnRight").Thing;
        PadSign.Put(menu.m_btnSharkArrowLeft, "L1", new Vector2(40, -40));
        PadSign.Put(menu.m_btnSharkArrowRight, "R1", new Vector2(-40, -40));
        AddSides(menu, select);
        AddEquip(menu, select);
        AddModes(menu, select);
        AddEvolving(menu, select);
        AddPlay(menu, select);
        AddPrices(menu, select);
        AddSecret(menu, select);
        AddEventBadges(menu, select);
        (menu.m_sharkNavigator, menu.m_btnSharkSelectedDot) = SharkStrip.Build(select, menu.OnButton_SharkChosen);
        menu.m_contentSharkEquip = Ui.Full(menu.m_contentBase, "SharkEquip").Thing;
        menu.m_sharkEquip = EquipPanel.Build(menu.m_contentSharkEquip, menu);
        CloudIcon.Build(select, MenuPlaces.Options.Offset + new Vector2(0, 112), CloudSaveIconView.EPlace.MainMenu, menu.OnButton_CloudSave);
        // This has to stay behind the steps above: LeadKeys reads the arrows, the dot, Play,
        // equip, the evolved look, both prices and the locked anchor without a null check. The
        // options button is stored while the argument is evaluated, so it exists before the call.
        LeadKeys(menu, menu.m_buttonOptions = Disc(select, MenuPlaces.Options, Icons.Gear, menu.OnButton_Options, "BtnOptions"));
    }

    /// <summary>The reef darkens towards the edges: the light stays on the shark, and small things stand on calm ground.</summary>
    private static void AddShade(Thing parent)
    {
        const int width = 64, height = 36;
        // The alpha grows with the distance from the point (0.5, 0.36), where heights count only
        // 0.8. Up to 0.2 the reef stays clear, and from 0.62 on it has the full 0.52. The corner
        // (0, 1) lies at about 0.72 and is therefore as dark as it gets.
        var shade = Picture.Paint(width, height, static (x, y) => Colour.Hex("063C8C").WithAlpha(
            0.52f * Maths.SmoothStep(0, 1, Maths.Between(0.2f, 0.62f, new Vector2(x - 0.5f, (y - 0.36f) * 0.8f).Length()))));
        // Larger than the screen, because a stretched picture fades at its rim.
        Ui.Image(parent, Sprite.From(shade, width, height), default, Interface.Size * 1.04f, "Shade").IsTouchable = false;
    }

    /// <summary>
    /// Only the width of the place is used, since a disc is as high as it is wide.
    /// </summary>
    private static Button Disc(Thing parent, MenuPlace place, Sprite icon, Action handler, string name) =>
        Ui.IconButton(parent, icon, Skin.Back, place.Offset, place.Size.X, handler, name);

    /// <summary>Down leads to the strip wherever its selector stands, and there left and right belong to the sharks.</summary>
    private static void LeadKeys(UIMenu_Main menu, Button options)
    {
        var (left, right) = (menu.m_btnSharkArrowLeft!.Get<Button>(), menu.m_btnSharkArrowRight!.Get<Button>());
        var dot = menu.m_btnSharkSelectedDot!;
        menu.m_buttonPlay!.Neighbours(menu.m_buttonEquip, below: dot);
        menu.m_buttonEquip!.Neighbours(right: menu.m_buttonPlay, below: dot);
        menu.m_evolvedLook!.Get<Button>()!.Neighbours(menu.m_buttonPlay, below: dot);
        menu.m_buttonBuyWithCoins!.Neighbours(left, menu.m_buttonBuyWithGems, below: dot);
        menu.m_buttonBuyWithGems!.Neighbours(menu.m_buttonBuyWithCoins, right, below: dot);
        // The field holds the anchor, not the button, so the button is looked up below it, even if
        // it is switched off at this moment.
        menu.m_buttonLockedAnchor!.GetBelow<Button>(withInactive: true)!.Neighbours(left, right, below: dot);
        options.Neighbours(right: dot);
        SharkStrip.HintDown(dot.Thing, options.Thing);
    }

    /// <summary>On the left of the purse, which leaves it a little less room than it would like.</summary>
    private static void AddLevels(UIMenu_Main menu, Thing select)
    {
        var corner = Ui.Area(select, "Levels", size: new Vector2(1250, 156));
        corner.Thing.LocalScale = new Vector3(0.84f);
        corner.Pin(Side.TopLeft, 124, -18);
        var panel = menu.m_sharkProgress = SharkProgressPanel.ForMenu(Ui.Full(corner.Thing, "Fitted").Thing, default, menu.OnButton_Upgrade);
        menu.m_buttonSharkInfo = Ui.IconButton(select, Icons.Info, Skin.Back, Side.TopLeft.At(24, -36), 92,
            menu.OnButton_SharkInfo, "BtnInfo");
        DressLevels(panel, menu.m_buttonSharkInfo);
    }

    /// <summary>Also for the other screens that show the row of sharks.</summary>
    public static void DressLevels(UIMenu_Main_SharkProgress panel, Button info)
    {
        // A shark without levels has the whole panel for its story.
        var story = panel.m_sharkDescription!;
        story.TextSize = 42;
        story.Area.Size = new Vector2(1040, 74);
        story.Area.Offset = new Vector2(50, -30);
        // Both round sprites are made for 92, the size that AddLevels gives the info button; a
        // caller with another size would get a picture that does not match. The skin is cleared so
        // that the plain sprite shows and can be exchanged for the evolved one.
        panel.m_btnInfoBkg = info.Get<Image>()!;
        (panel.m_normalBtnInfoSprite, panel.m_evolvedBtnInfoSprite) = (Skin.Back.Round.For(92), MenuEntries.Violet.Round.For(92));
        (panel.m_btnInfoBkg.Skin, panel.m_btnInfoBkg.Sprite) = (null, panel.m_normalBtnInfoSprite);
    }

    private static void AddPlay(UIMenu_Main menu, Thing select)
    {
        // The anchor carries the place and the button sits in its middle, so moving or hiding the
        // anchor takes the button and the event anchor along.
        var play = menu.m_buttonPlayAnchor = MenuPlaces.Play.Make(select, "Play").Thing;
        menu.m_buttonPlay = Frames.Button(play, "FE_MENU_PLAY", Skin.Go, default, MenuPlaces.Play.Size, () =>
            menu.OnButton_Play(false), "BtnPlay");
        menu.m_buttonPlay.LeadsAway = true;
        // The edition sets the size of this text; the scale keeps it the largest on the screen.
        var text = menu.m_buttonPlay.Thing.GetBelow<Label>(withInactive: true)!;
        text.Thing.LocalScale = new Vector3(Inviting.Enlarged);
        menu.m_buttonPlay.Thing.Add<Inviting>().Text = text.Thing;
        Ui.Area(play, "LiveEventPlayAnchor", new Vector2(208, 84), new Vector2(10));
    }

    private static void AddPrices(UIMenu_Main menu, Thing select)
    {
        var box = menu.m_buttonsCostBox = MenuPlaces.Prices.Make(select, "Prices").Thing;
        (menu.m_buttonBuyWithCoins, menu.m_buttonCoinsAmount) = Price(box, Icons.Coin, -212, menu.OnButton_BuyWithCoins, "BtnCoins");
        (menu.m_buttonBuyWithGems, menu.m_buttonGemsAmount) = Price(box, Icons.Gem, 212, menu.OnButton_BuyWithGems, "BtnGems");
        menu.m_sharkDiscountViewForCoins = DiscountOn(menu.m_buttonBuyWithCoins, -1);
        menu.m_sharkDiscountViewForGems = DiscountOn(menu.m_buttonBuyWithGems, 1);
        // The discount badge over the gems has its middle at 212 + 212 = 424 and a radius of 55,
        // so it ends at 479; 500 lies just beyond it.
        Ui.Area(box, "LiveEventAnchor", new Vector2(500, 140), new Vector2(10));

        menu.m_growFirst = Condition(box, "GrowFirst");
    }

    /// <summary>Above what is locked it says what opens it.</summary>
    private static Label Condition(Thing box, string name)
    {
        // The pill ends 340 from the middle, while the discount badges begin at 424 - 55 = 369, so
        // they do not touch. Its lower edge, 118 - 31 = 87, clears the price buttons, which end at
        // 75, and the locked button, which ends at 72.
        var hint = Ui.Panel(box, Skin.Pill, new Vector2(0, 118), new Vector2(680, 62), name);
        hint.IsTouchable = false;
        Ui.Image(hint.Thing, Icons.Lock, Side.Left.At(14, 2), new Vector2(62)).IsTouchable = false;
        var text = Ui.Label(hint.Thing, "", 34, new Vector2(34, 0), new Vector2(560, 50), Texts.Plain, "Text");
        text.Fits = true;
        return text;
    }

    /// <summary>
    /// The amount starts as "0" and is returned beside its button, because the caller has to fill
    /// it in later.
    /// </summary>
    public static (Button, Label) Price(Thing box, Sprite icon, float x, Action buy, string name)
    {
        var button = Ui.Button(box, icon, "0", Skin.Buy, new Vector2(x, 0), buySize, buy, name);
        button.Thing.Add<UIColorFX>();
        button.Thing.Add<ButtonAddOns>();
        var amount = button.Thing.GetBelow<Label>(withInactive: true)!;
        // The dearest sharks cost six digits.
        amount.TextSize *= 0.9f;
        amount.Area.Stretch(buySize.Y * 0.92f, Skin.Buy.LipHeight, 22);
        return (button, amount);
    }

    /// <summary>Above the outer corner of a price: -1 left, 1 right.</summary>
    public static SharkDiscountView DiscountOn(Button price, int side) =>
        MenuEntries.DiscountBadge(price.Thing, new Vector2(side * (buySize.X / 2 + 12), buySize.Y / 2 + 72));

    private static void AddSecret(UIMenu_Main menu, Thing select)
    {
        // This anchor has the very place of Play, so the two would cover each other if both were
        // switched on.
        var locked = menu.m_buttonLockedAnchor = MenuPlaces.Play.Make(select, "Secret").Thing;
        Frames.Button(locked, Icons.Lock, "FE_MENU_SECRET", Skin.Cannot, default, new Vector2(500, 144), menu.OnButton_Unlock, "BtnLocked");
        menu.m_secretHint = Condition(locked, "RevealedBy");
    }

    /// <summary>Breathes, so that the eye finds it first.</summary>
    private sealed class Inviting : Component
    {
        public const float Enlarged = 96f / 45;

        [Stored] public Thing Text = null!;

        /// <summary>
        /// One breath lasts 2π / 3.2, about two seconds, and moves the scale between roughly 2.06
        /// and 2.21. The scale is written anew each frame, so a change made elsewhere does not
        /// last; change Enlarged instead.
        /// </summary>
        protected override void AfterFrame() =>
            Text.LocalScale = new Vector3(Enlarged * (1 + 0.035f * MathF.Sin((float)Clock.RealNow * 3.2f)));
    }
}
