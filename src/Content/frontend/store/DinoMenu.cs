/*
 * Builds the full screen that sells the primeval pack. Build adds QZMMenuDino first and fills its
 * fields: AddShark makes the left half, Row and ItemRow the goods on the right, and the price line
 * stands below the goods. SharkX and GoodsX are the centres of the two halves, so a half moves as
 * a whole when its constant changes.
 */
using QZM;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.store.OfferParts;
using static SharkTide.Content.frontend.store.StoreParts;

namespace SharkTide.Content.frontend.store;

/// <summary>The screen of the primeval pack: its shark before a volcano, and what comes with it on the right.</summary>
internal static class DinoMenu
{
    private const float SharkX = -400, GoodsX = 480;

    private static readonly Vector2 rowSize = new(700, 150);
    private static readonly Skin stone = new()
    {
        Top = Colour.Hex("5A3560"), Bottom = Colour.Hex("2C1C44"), Rim = Colour.Hex("FFC46B"), RimWidth = 5, Radius = 30
    };

    [Template("UIPrefabs/Menus/QZMMenuDino")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<QZMMenuDino>();
        Ui.Image(root, StorePictures.Primeval, default, Interface.Size, "Backdrop");
        Frames.Text(root, "QZM_PRODUCT_DINO", 120, new Vector2(SharkX + 40, 400), new Vector2(800, 160), Texts.Golden, "Headline");
        AddShark(root, menu);
        var goods = Ui.Area(root, "Goods", new Vector2(GoodsX, 100), new Vector2(rowSize.X, 500)).Thing;
        // Stacks the rows, which is why Row gives them no place of their own. The coins and one
        // item take 150 + 18 + 150 = 318 of the 500, and a third row would still fit with 486.
        Ui.Arrange<Column>(goods, 18).Align = Side.Centre;
        (menu.iconCoin, menu.labelCoin) = Row(goods, "Coins", 0, Texts.Golden);
        menu.itemPrefab = ItemRow(goods);
        // Old price, button and discount stand at -290, 10 and 290 from GoodsX, at 190, 490 and
        // 770.
        menu.priceOriginal = OldPrice(root, new Vector2(GoodsX - 290, -290), 54);
        menu.priceRuling = BuyButton(root, new Vector2(GoodsX + 10, -290), menu.onBuy, new Vector2(400, 150));
        menu.discount = Disc(root, new Vector2(GoodsX + 290, -290), 130);
        Frames.Text(root, "QZM_STORE_SIMULATED", 28, new Vector2(GoodsX, -404), new Vector2(760, 40), name: "Note");
    }

    private static void AddShark(Thing root, QZMMenuDino menu)
    {
        Rays(root, new Vector2(SharkX, 10), 820);
        Float(Ui.Image(root, PackButtons.PictureOf(SharkType.dino), new Vector2(SharkX, 10), new Vector2(600), "Shark"), 14);
        Frames.Text(root, "SHARK_DINO", 80, new Vector2(SharkX - 50, -310), new Vector2(380, 110), Texts.Headline, "Name");
        Frames.Text(root, "QZM_PRODUCT_DINO_DESC", 38, new Vector2(SharkX, -404), new Vector2(860, 54), name: "Words");
        var button = Ui.IconButton(root, Icons.Info, Skin.Back, new Vector2(SharkX + 200, -310), 92, name: "SharkInfo");
        var info = button.Add<QZMShowSharkInfo>();
        info.sharkType = SharkType.dino;
        // The button is made without an action because the handler needs the info component, which
        // can be added only once the button exists.
        button.Clicked += () => menu.onSharkInfo(info);
    }

    /// <summary>
    /// Makes a row with a picture on the left and one line beside it. nameY is 0 for a line that
    /// stands alone and 24 where a second line follows.
    /// </summary>
    private static (Image Picture, Label Name) Row(Thing goods, string name, float nameY, TextStyle style)
    {
        var row = Ui.Panel(goods, stone, default, rowSize, name).Thing;
        var label = Line(row, "Name", 52, new Vector2(80, nameY), 480, style);
        label.Align = Side.Left;
        return (Ui.Image(row, Icons.Bubble, new Vector2(-256, 0), new Vector2(116), "Picture"), label);
    }

    /// <summary>
    /// Turns a plain row into the pattern for an item. The name, 52 * 1.35 = 70 high around 24,
    /// ends near -11, and the effect begins at -14, so the two lines do not touch.
    /// </summary>
    private static QZMShopItemInfoView ItemRow(Thing goods)
    {
        var (picture, name) = Row(goods, "Item", 24, Texts.Plain);
        var row = picture.Thing.Parent!.Add<QZMShopItemInfoView>();
        var effect = Line(Ui.Area(row.Thing, "Effect", new Vector2(80, -36), new Vector2(480, 44)).Thing, "Words", 30, default, 480, Texts.Small);
        row.icon = picture;
        row.localName = name;
        row.description = effect;
        effect.Align = Side.Left;
        // The pattern itself stays hidden, and a copy made from it has to be turned on.
        row.Thing.On = false;
        return row;
    }
}
