/*
 * Draws the shop's stall and shell as sprites and builds the shop screen from them. Build lays out
 * the sign, a grid for the shelves and a button for earning points, and gives Menu_PVPPointShop
 * the grid's area and one finished item view. Item wires that view: the shell opens the
 * information, the button below buys, and the labels are left empty for the view to fill. The
 * drawing helpers Plank and Stripe share one paint with the stall, and each sets the shader and
 * colour it needs before drawing.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using SkiaSharp;

namespace SharkTide.Content.china.duels;

/// <summary>The point shop: a stall under a striped awning, where everything lies in an open shell.</summary>
internal static class PointShop
{
    private static readonly Vector2 cell = new(420, 408);

    private static readonly Sprite stall = new("stall", 960, 540, static (canvas, r) =>
    {
        using var shade = DuelPictures.Down(60, r.Height, "#F2141040", "#E02A2468");
        using var paint = new SKPaint { IsAntialias = true, Shader = shade };
        canvas.DrawRect(34, 60, 892, 480, paint);
        // Shelves come before the posts and the awning last, so each covers the ends of what was
        // drawn earlier. The 16 stripes of 60 fill the width of 960.
        foreach (var y in (float[])[215, 419]) Plank(canvas, paint, SKRect.Create(28, y, 904, 104));
        foreach (var x in (float[])[18, 918]) Plank(canvas, paint, SKRect.Create(x, 50, 24, 500));
        for (var i = 0; i < 16; i++) Stripe(canvas, paint, i);
    });

    private static readonly Sprite shell = new("open shell", 270, 230, static (canvas, _) => Drawn.Paint(canvas,
    [
        new("M100 196L22 120Q2 84 36 66Q38 26 80 30Q100 -2 135 12Q170 -2 190 30Q232 26 234 66Q268 84 248 120L170 196Z", "#FFE4F4", "#C48AE0"),
        new("M135 186V26M122 186L84 42M148 186L186 42M110 186L44 76M160 186L226 76", "#70FFFFFF", IsLine: true),
        new("M18 186Q135 160 252 186Q236 224 135 224Q34 224 18 186Z", "#FFF2FA", "#B070D4"),
    ]))
    { Bleed = 6 };

    private static void Plank(SKCanvas canvas, SKPaint paint, SKRect r)
    {
        using var wood = DuelPictures.Down(r.Top, r.Bottom, "#A8672E", "#6A3814");
        (paint.Shader, paint.Color) = (null, SKColor.Parse("#2A1408"));
        canvas.DrawRoundRect(SKRect.Inflate(r, 2, 2), 6, 6, paint);
        paint.Shader = wood;
        canvas.DrawRoundRect(r, 5, 5, paint);
        (paint.Shader, paint.Color) = (null, SKColor.Parse("#30200A00"));
        // Grooves start 34 below the top and repeat each 35 while more than 10 above the bottom. A
        // shelf from 215 to 319 gets two, at 249 and 284, since 319 is past the limit of 309; a
        // post 500 high gets fourteen.
        for (var y = r.Top + 34; y < r.Bottom - 10; y += 35) canvas.DrawRect(r.Left, y, r.Width, 1.5f, paint);
        paint.Color = SKColor.Parse("#E2A55E");
        canvas.DrawRoundRect(SKRect.Create(r.Left, r.Top, r.Width, 7), 3, 3, paint);
    }

    private static void Stripe(SKCanvas canvas, SKPaint paint, int number)
    {
        // The stripe starts 40 above the picture, so its rounded top corners fall outside and just
        // the lower ones show. Their radius of 30 is half the width, which makes the hem a row of
        // scallops.
        var r = SKRect.Create(number * 60, -40, 60, 138);
        using var cloth = number % 2 == 0 ? DuelPictures.Down(0, 98, "#5A1FA0", "#B565F2") : DuelPictures.Down(0, 98, "#C9B4E6", "#FFFFFF");
        (paint.Shader, paint.Color) = (null, SKColor.Parse("#80100830"));
        canvas.DrawRoundRect(r with { Bottom = r.Bottom + 5 }, 30, 22, paint);
        (paint.Shader, paint.Color) = (cloth, SKColors.White);
        // White at full opacity is needed here: the paint's alpha also acts on a shader, so
        // keeping the shadow's colour would leave the cloth half transparent.
        canvas.DrawRoundRect(r, 30, 22, paint);
        paint.Shader = null;
    }

    [Template("UIPrefabs/Menus/Menu_PVPPointShop")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<Menu_PVPPointShop>();
        Ui.Image(root, stall, default, Interface.Size, "Stall");
        var sign = Ui.Panel(root, MenuEntries.Violet, Side.Top.At(0, -24), new Vector2(560, 126), "Sign").Thing;
        Frames.Text(sign, TextKey.pointShop, 72, new Vector2(0, 6), new Vector2(480, 100), Texts.Golden, "Title");
        // The area is exactly four cells by two, 1680 by 816, and the grid has no gaps, so eight
        // items fill it.
        menu.m_shopviewParentGrid = Ui.Area(root, "Shelves", new Vector2(0, -88), cell * new Vector2(4, 2)).Thing;
        var grid = Ui.Arrange<Grid>(menu.m_shopviewParentGrid, 0);
        (grid.CellSize, grid.Columns) = (cell, 4);
        // The item hangs on the root and not on the shelves, so it takes no place in the grid.
        menu.m_qzmPVPPointShopView = Item(Ui.Area(root, "Item", default, cell).Thing);
        Frames.Button(root, MenuIcons.Duel, "QZM_POINT_SHOP_EARN", Skin.Go, Side.TopRight.At(-40, -34), new Vector2(400, 108),
            menu.OnGetPointClick, "BtnGetPoints");
    }

    private static QZMPVPPointShopView Item(Thing root)
    {
        var view = root.Add<QZMPVPPointShopView>();
        var face = Ui.Image(root, shell, new Vector2(0, 96), shell.Size * 0.9f, "BtnInfo").Thing;
        view.m_btnInfo = face.Add<Button>();
        view.m_btnInfo.Clicked += view.OnInfoClick;
        // The view gives its picture a fixed size.
        var stand = Ui.Area(face, "Stand", new Vector2(0, -10)).Thing;
        // The stand enlarges whatever lies on it, so the picture keeps its size of 100 for the
        // view and still appears 150 wide.
        stand.LocalScale = new Vector3(1.5f);
        view.icon = Ui.Image(stand, null, default, new Vector2(100), "Icon");
        (view.icon.IsTouchable, view.icon.KeepsShape) = (false, true);
        Ui.Image(Ui.Panel(face, Skin.Back.Round, new Vector2(116, 64), new Vector2(50)).Thing, Icons.Info, new Vector2(0, 3), new Vector2(32));
        view.m_textName = Ui.Label(root, "", 36, new Vector2(0, -36), new Vector2(390, 48), name: "Name");
        view.m_textItemInfo = Ui.Label(Ui.Area(root, "Info", new Vector2(0, -80)).Thing, "", 26, default, new Vector2(400, 56), Texts.Small);
        view.m_textName.Fits = view.m_textItemInfo.Fits = true;
        view.m_textItemInfo.LeastSize = 20;
        view.m_textItemInfo.LineSpacing = 0.85f;
        var buy = Ui.Button(root, "", Skin.Buy, new Vector2(0, -160), new Vector2(260, 70), view.OnBuyClick, "BtnBuy");
        (view.m_shop, buy.IsCostly) = (buy.Thing, true);
        view.m_textAmount = DuelWidgets.Amount(view.m_shop, EditionPictures.Pearl, new Vector2(-66, 5), 52, 136, Skin.Buy.Text).Amount;
        view.m_textAmount.Align = Side.Centre;
        // It covers nearly the same place as the buy button, and the view holds both so that it
        // can show one or the other. The price goes with the button, being its child.
        view.m_owen = Ui.Panel(root, Skin.Pill, new Vector2(0, -152), new Vector2(260, 66), "Owned").Thing;
        Ui.Image(view.m_owen, Icons.Tick, Side.Left.At(24, 0), new Vector2(42));
        Frames.Text(view.m_owen, "QZM_POINT_SHOP_OWNED", 36, new Vector2(22, 0), new Vector2(160, 50));
        return view;
    }
}
