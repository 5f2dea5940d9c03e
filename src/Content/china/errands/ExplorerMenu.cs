/*
 * Builds the screen on which a shark is chosen and sent on an expedition. Build adds
 * MenuSelectExplorer first, because the levels, the ticket, the arrows and the send button take
 * their handlers from it or are stored in it. The shark strip comes after them, and the links
 * between neighbouring buttons are set last, when both ends exist.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china.errands;

/// <summary>The row of sharks as in the main menu, with a ticket in place of the purse.</summary>
internal static class ExplorerMenu
{
    [Template("UIPrefabs/Menus/MenuSelectExplorer")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<MenuSelectExplorer>();
        AddLevels(menu, root);
        AddTicket(menu, root);
        // Only the width of the place is used, as an icon button takes a single number for its
        // size.
        menu.arrowLeft = Ui.IconButton(root, Icons.Left, Skin.Back, MenuPlaces.ArrowLeft.Offset, MenuPlaces.ArrowLeft.Size.X,
            menu.OnButton_LeftArrow, "Left");
        menu.arrowRight = Ui.IconButton(root, Icons.Right, Skin.Back, MenuPlaces.ArrowRight.Offset, MenuPlaces.ArrowRight.Size.X,
            menu.OnButton_RightArrow, "Right");
        frontend.PadSign.Put(menu.arrowLeft.Thing, "L1", new Vector2(40, -40));
        frontend.PadSign.Put(menu.arrowRight.Thing, "R1", new Vector2(-40, -40));
        // Send button, away sign, notice and tip are all placed from this one point, so moving it
        // moves the whole group.
        var (at, size) = (MenuPlaces.Play.Offset - new Vector2(0, 20), new Vector2(480, 150));
        menu.select = Frames.Button(root, MenuIcons.Compass, "QZM_DISCMISSIONS_SEND", Skin.Go, at, size, menu.selectedExplorer, "BtnSend");
        menu.select.Thing.Add<UIColorFX>();
        // Has the spot and size of the send button, so it covers the button fully while the shark
        // is away.
        menu.exploring = ExpeditionChart.AwaySign(root, at, size).Thing;
        // What it costs stands right over the button.
        menu.notice = Ui.Panel(root, Skin.Pill, at + new Vector2(0, 112), new Vector2(680, 56), "Notice").Thing;
        Ui.Image(menu.notice, Icons.Clock, Side.Left.At(14, 1), new Vector2(44)).IsTouchable = false;
        Ui.Label(menu.notice, "", 34, new Vector2(24, 1), new Vector2(580, 50), Texts.Plain, "Text").Fits = true;
        menu.notice.Get<Image>()!.IsTouchable = false;
        var tip = Ui.Panel(root, Skin.Paper, at + new Vector2(0, 186), new Vector2(900, 76), "Tip");
        tip.IsTouchable = false;
        menu.tipShark = ErrandParts.Words(tip.Thing, 36, default, new Vector2(850, 60), "Text");
        (menu.sharkNavigator, menu.frame) = SharkStrip.Build(root, menu.OnButton_SharkChosen);
        // Has to follow SharkStrip.Build, which supplies the frame. The arrows and the send button
        // lead down to the frame; the frame leads to itself in two directions and to the send
        // button in a third.
        foreach (var button in (Button[])[menu.arrowLeft, menu.arrowRight, menu.select]) button.Neighbours(below: menu.frame);
        menu.frame.Neighbours(menu.frame, menu.frame, menu.select);
    }

    private static void AddLevels(MenuSelectExplorer menu, Thing root)
    {
        var corner = Ui.Area(root, "Levels", size: new Vector2(1250, 156));
        // Shrinks the panel with all it holds: 1250 by 156 shows as 1050 by 131. The info button
        // hangs on the root instead and keeps its full size.
        corner.Thing.LocalScale = new Vector3(0.84f);
        corner.Pin(Side.TopLeft, 284, -22);
        var panel = menu.sharkProgress = SharkProgressPanel.ForMenu(Ui.Full(corner.Thing, "Fitted").Thing, default, menu.OnButton_Upgrade);
        var info = Ui.IconButton(root, Icons.Info, Skin.Back, Side.TopLeft.At(176, -42), 92, menu.OnButton_SharkInfo, "BtnInfo");
        MainMenu.DressLevels(panel, info);
    }

    private static void AddTicket(MenuSelectExplorer menu, Thing root)
    {
        var ticket = Ui.Panel(root, ErrandParts.Sheet, Side.TopRight.At(-40, -30), new Vector2(490, 130), "Ticket").Thing;
        // Picture and words hang below the ticket and so tilt with it.
        ticket.LocalAngles = new Vector3(0, 0, 2);
        Ui.Image(ticket, Icons.Map, Side.Left.At(22, 0), new Vector2(92));
        Frames.Text(ticket, "QZM_DISCMISSIONS_DESTINATION", 28, new Vector2(52, 36), new Vector2(350, 40), Texts.Dark);
        menu.destination = Ui.Label(ticket, "", 48, new Vector2(52, -18), new Vector2(350, 64), ErrandParts.Ink, "Destination");
        // A long name shrinks to stay inside the 350.
        menu.destination.Fits = true;
    }
}
