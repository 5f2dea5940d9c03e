/*
 * Builds the tile for one item and the bookmark that parts the groups. Build adds the
 * MenuEdit_ItemView first, and the helpers then fill its fields with the card, the marks, the
 * prices and the buttons. Several buttons and the state label lie on the same spot, and no choice
 * between them is made here; it takes the view's fields to switch them. The order in which the
 * buttons are made counts for the gamepad, and a last pass takes all but the tile's own button out
 * of navigation.
 */
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;
using SkiaSharp;

namespace SharkTide.Content.menu;

/// <summary>One item on the shelf of the shop, and the bookmark that stands before each group.</summary>
internal static class ItemTile
{
    /// <summary>
    /// Half the tile is 174 and half a button 38, so the button's lower edge at -162 stays 12 above
    /// that of the card.
    /// </summary>
    private const float ButtonY = -124;

    /// <summary>
    /// The strip of the shop takes its height and the size of its marker from here, so a change
    /// reaches beyond the tile. It must also stand above cardSize: static fields are set in the
    /// order of the text, and cardSize would otherwise copy a height of zero.
    /// </summary>
    public static readonly Vector2 Size = new(300, 348);

    /// <summary>
    /// 20 narrower than the tile, which leaves 10 free on either side.
    /// </summary>
    private static readonly Vector2 cardSize = Size with { X = 280 }, buttonSize = new(244, 76);

    private static readonly Skin card = new()
    {
        Top = Colour.Hex("FFFDF4"), Bottom = Colour.Hex("FBE2AE"), RimWidth = 5, Radius = 32, Shadow = 0.55f,
    };

    /// <summary>A window on the sea, in which the item floats.</summary>
    public static readonly Skin Water = new()
    {
        Top = Colour.Hex("7BE4F7"), Bottom = Colour.Hex("2492DC"), RimWidth = 0, Radius = 24, Shadow = 0, IsSunken = true,
    };

    private static readonly Skin caption = new()
    {
        Top = Colour.Hex("0F3B6B"), Bottom = Colour.Hex("0C2F58"), RimWidth = 0, Radius = 18, Shadow = 0,
    };

    private static readonly Skin border = new() { Top = Colour.Hex("FFF09A"), Bottom = Colour.Hex("FFB31C"), RimWidth = 0, Radius = 40 };

    /// <summary>Light that fans out behind an item.</summary>
    public static readonly Sprite Rays = new("rays", 100, 100, static (canvas, _) =>
    {
        // White that fades from the centre to nothing at radius 50. It looks the same at any angle
        // about that centre, so turning the canvas does not disturb it.
        using var fade = SKShader.CreateRadialGradient(new SKPoint(50, 50), 50, [SKColors.White.WithAlpha(210), SKColors.White.WithAlpha(0)],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = fade };
        // A thin wedge from the centre to the upper edge, 14 wide at its end.
        using var ray = SKPath.ParseSvgPathData("M50 50L43 0H57Z");
        canvas.DrawCircle(50, 50, 50, paint);
        // The turns add up: twelve times 30 degrees make a full circle, and the last ray points
        // straight up again. Another number of rays needs another angle, so that the product stays
        // 360.
        for (var i = 0; i < 12; i++)
        {
            canvas.RotateDegrees(30, 50, 50);
            canvas.DrawPath(ray, paint);
        }
    })
    { IsScalable = true };

    [Template("UIPrefabs/Nested/Nested_edit_item_scroll")]
    private static void Build(Thing root)
    {
        // Pinned to the left like the content of the strip that holds it.
        root.Add<Area>().Pin(Side.Left).Size = Size;
        var view = root.Add<MenuEdit_ItemView>();
        view.m_btnUsedByJoypad = root.Add<Button>();
        view.m_btnUsedByJoypad.Clicked += view.OnButton_ItemsAreaUsingJoypad;
        // The border is made before the card, which then covers its middle. It measures 298 by
        // 366, so 9 show on each side; that is higher than the tile, and the strip's spare height
        // takes it up.
        var light = root.Add<MenuEquipItemBorder>();
        (light.m_image, light.m_buttons) = (Ui.Panel(root, border, default, cardSize + new Vector2(18), "Border"), [view.m_btnUsedByJoypad]);
        (view.m_unequipColor, view.m_lockedColor) = (Colour.Hex("FFF2A8"), Colour.Hex("F2F6FA"));
        AddCard(view, root);
        // A press of the pad goes to the last button that is shown.
        view.m_buttonEditSkin = Corner(root, MenuIcons.Palette, MenuEntries.Violet, view.OnButton_Edit, "BtnEditSkin");
        // Shares the corner with the button for skins, as Corner has one fixed place for both.
        view.m_buttonUpgrade = Corner(root, Icons.Up, Skin.Buy, view.OnButton_Upgrade, "BtnUpgrade");
        (view.m_buttonEquipShort, view.m_buttonEquipShortLabel) = Worded(root, view.OnButton_Equip, "BtnEquipShort");
        (view.m_buttonEquip, view.m_buttonEquipLabel) = Worded(root, view.OnButton_Equip, "BtnEquip");
        // Comes after the equip buttons on purpose: when a buy button is shown, it is the last one
        // and gets the press of the pad.
        AddBuying(view, root);
        // Has to run when all buttons exist, or later ones would still catch the focus. Hidden
        // ones are included because they may be shown later, and the root is spared since it is
        // what keys and pad select.
        foreach (var button in root.GetAllBelow<Button>(withInactive: true)) if (button.Thing != root) button.Navigation = Navigation.None;
    }

    private static void AddCard(MenuEdit_ItemView view, Thing root)
    {
        var face = Ui.Button(root, "", card, default, cardSize, view.OnButton_ShowInfo, "BtnInfo");
        face.Moves = false;
        view.m_itemName = Ui.Label(face.Thing, "", 34, new Vector2(0, 142), new Vector2(236, 44), Texts.Dark, "Name");
        view.m_itemName.IsBold = view.m_itemName.Fits = true;
        view.m_itemName.Colour = Colour.Hex("123F74");
        // The window spans -78 to 118. The name above begins at 120 and the buttons below end at
        // -86, so there is little room to make it higher.
        var window = Ui.Panel(face.Thing, Water, new Vector2(0, 20), new Vector2(248, 196), "Window").Thing;
        Ui.Image(window, Rays, new Vector2(0, 6), new Vector2(230, 184)).Alpha = 0.8f;
        view.m_itemIcon = Ui.Image(window, Icons.Question, new Vector2(0, 20), new Vector2(140), "Picture");
        view.m_itemIcon.KeepsShape = true;
        var effect = Ui.Panel(window, caption, Side.Bottom.At(0, 5), new Vector2(238, 56), "Effect");
        (view.m_description, effect.Alpha) = (effect.Thing, 0.86f);
        var text = view.m_descriptionLabel = Ui.Label(effect.Thing, "", 30, default, new Vector2(228, 56), Texts.Small, "Text");
        text.IsBold = text.Wraps = text.Fits = true;
        // Long descriptions may shrink from 30 down to this size to fit the plate.
        text.LeastSize = 18;
        text.LineSpacing = 0.9f;
        // Has the place and size of the buttons, so that a word about the item's state can stand
        // where a button would.
        view.m_equipedLabel = Ui.Label(face.Thing, "", 40, new Vector2(0, ButtonY), buttonSize, Texts.Plain, "State");
        AddMarks(view, window);
    }

    private static void AddMarks(MenuEdit_ItemView view, Thing window)
    {
        // This mark and the tag for new items both sit at the window's upper left; the tag is made
        // later and sticks out by 18.
        view.m_inUseMark = Ui.Panel(window, Skin.Buy.Round, Side.TopLeft.At(4, -4), new Vector2(56), "InUse").Thing;
        Ui.Image(view.m_inUseMark, Icons.Tick, new Vector2(0, 3), new Vector2(36));
        view.m_newTag = Ui.Panel(window, Skin.Danger, Side.TopLeft.At(-18, -2), new Vector2(84, 52), "New").Thing;
        Frames.Text(view.m_newTag, "FE_EQUIP_NEW", 28, new Vector2(0, 4), new Vector2(68, 38), Skin.Danger.Text);
        view.m_newTag.LocalAngles = new Vector3(0, 0, 12);
    }

    private static Thing Corner(Thing root, Sprite icon, Skin skin, Action handler, string name) =>
        Ui.IconButton(root, icon, skin, new Vector2(96, 84), 76, handler, name).Thing;

    private static (Thing, Label) Worded(Thing root, Action handler, string name)
    {
        // The text is a blank and not empty, and the next line counts on finding a label in the
        // button. The real words are set through the label that is returned.
        var button = Ui.Button(root, " ", Skin.Back, new Vector2(0, ButtonY), buttonSize, handler, name).Thing;
        return (button, button.GetBelow<Label>(withInactive: true)!);
    }

    /// <summary>
    /// Makes two buttons alike, a grey one and a coloured one, each with a label for free items and
    /// a price in coins and in gems. Both call the same handler, so a press on the grey one reaches
    /// the view as well.
    /// </summary>
    private static void AddBuying(MenuEdit_ItemView view, Thing root)
    {
        var grey = view.m_buttonBuyGray = Ui.Button(root, " ", Skin.Cannot, new Vector2(0, ButtonY), buttonSize, view.OnButton_Buy, "BtnBuyGray").Thing;
        // Looked up before Cost adds its amounts, while the button's own label is the only one to
        // be found.
        view.m_freeLabelGrey = grey.GetBelow<Label>(withInactive: true)!;
        (view.m_costGoldGrey, view.m_coinsAmountGrey) = Cost(grey, Icons.Coin, Skin.Cannot);
        (view.m_costGemsGrey, view.m_gemsAmountGrey) = Cost(grey, Icons.Gem, Skin.Cannot);
        var buy = view.m_buttonBuy = Ui.Button(root, " ", Skin.Buy, new Vector2(0, ButtonY), buttonSize, view.OnButton_Buy, "BtnBuy").Thing;
        view.m_freeLabel = buy.GetBelow<Label>(withInactive: true)!;
        (view.m_costGold, view.m_coinsAmount) = Cost(buy, Icons.Coin, Skin.Buy);
        (view.m_costGems, view.m_gemsAmount) = Cost(buy, Icons.Gem, Skin.Buy);
    }

    private static (Thing, Label) Cost(Thing button, Sprite currency, Skin skin)
    {
        // Icon and amount share one Thing as large as the button, so a price can be switched on or
        // off as a whole. The icon ends at -51 and the amount begins at -49.
        var cost = Ui.Full(button, currency.Name).Thing;
        Ui.Image(cost, currency, new Vector2(-76, 4), new Vector2(50));
        var amount = Ui.Label(cost, "", 40, new Vector2(24, 4), new Vector2(146, 52), skin.Text, "Amount");
        amount.Fits = true;
        return (cost, amount);
    }

    [Template("UIPrefabs/Nested/Nested_edit_bookmark_category")]
    private static void Bookmark(Thing root)
    {
        // As high as a tile, so that both line up in the strip, but only 90 wide.
        root.Add<Area>().Pin(Side.Left).Size = new Vector2(90, Size.Y);
        Ui.Panel(root, Skin.Blue, default, new Vector2(6, cardSize.Y - 30), "Line").Alpha = 0.55f;
        Ui.Panel(root, Skin.Back.Round, default, new Vector2(78), "Disc");
        Ui.Image(root, Icons.Question, new Vector2(0, 4), new Vector2(54), "IcCategory");
    }
}
