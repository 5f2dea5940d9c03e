/*
 * Builds the screen on which a shark is fitted out before a pub task. Build fills two components:
 * the pub, made earlier by PubTab, gets the title, the notes and most buttons, and a new
 * QZMMI_SP_SharkEquip on the root gets the shelf. AddShelf puts that shelf together from the
 * pieces of EquipPanel. The screen is returned switched off, and HomeMenu stores it in the menu.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.home.HomeParts;

namespace SharkTide.Content.china.home;

/// <summary>
/// Before a task: the shark swims over a shelf with what he may take, between two notes that tell what it brings.
/// </summary>
internal static class PubSetup
{
    private const float ShelfHeight = 410, StripY = -332, StripWidth = 1500, SideX = 752;

    public static Thing Build(Thing menu, QZMMI_SH_SharkPub pub)
    {
        var root = Ui.Full(menu, "SharkPubTask").Thing;
        pub.m_btnClose = Ui.IconButton(root, Icons.Return, Skin.Back, Side.TopLeft.At(30, -14), 108, name: "BtnLeave");
        pub.m_lab_SharkTaskTitle = Line(root, "TaskTitle", 68, Side.TopLeft.At(166, -18), new Vector2(900, 100), Texts.Headline);
        pub.m_lab_SharkTaskTitle.Align = Side.Left;
        pub.m_lab_EqPets = Note(root, Atlas.GetBookmarkCategoryIcon(Category.Babies)!, 340);
        pub.m_lab_EqEquipments = Note(root, MenuIcons.Equip, 206);
        pub.m_lab_TaskTime = Note(root, Icons.Clock, 72);
        // Comes before the buttons, because the one that takes everything off calls this shelf,
        // while the others call the pub.
        var shelf = pub.m_SP_SharkEquip = root.Add<QZMMI_SP_SharkEquip>();
        AddShelf(shelf, shelf.m_equipPanel = Ui.Full(root, "Wares").Thing);
        var size = new Vector2(340, 92);
        pub.m_btnEquipAll = Frames.Button(root, Icons.Plus, "QZM_HOME_BAR_EQUIP_ALL", Skin.Buy, new Vector2(SideX, -214), size,
            pub.OnButton_OnceEquipAll, "BtnEquipAll");
        pub.m_btnSetOut = Frames.Button(root, "QZM_HOME_BAR_SET_OUT", Skin.Go, new Vector2(SideX, -400), new Vector2(340, 210),
            pub.OnButton_StartTask, "BtnSetOut").Thing;
        // The button makes its own label, so it is fetched afterwards to be enlarged; a button
        // without one would fail here.
        pub.m_btnSetOut.GetBelow<Label>(withInactive: true)!.TextSize = 84;
        pub.m_btnUnequipAll = Frames.Button(root, Icons.Minus, "TID_UNEQUIPALL_TITLE", Skin.Danger, new Vector2(SideX, 340), size,
            shelf.OnButton_UnequipAll, "BtnUnequipAll").Thing;
        root.On = false;
        return root;
    }

    private static Label Note(Thing root, Sprite icon, float y)
    {
        var note = Ui.Panel(root, Skin.Paper, new Vector2(-706, y), new Vector2(450, 122), "Note").Thing;
        Decor(note, icon, new Vector2(-162, 0), new Vector2(84));
        var text = Line(note, "Text", 34, new Vector2(52, 0), new Vector2(310, 104), Inked);
        text.Align = Side.Left;
        return text;
    }

    private static void AddShelf(QZMMI_SP_SharkEquip shelf, Thing wares)
    {
        // The order counts: 0 is the picture on the left arrow and 1 the one on the right, as set
        // at the end.
        shelf.m_categorySprites = [Atlas.GetBookmarkCategoryIcon(Category.Babies)!, MenuIcons.Equip];
        // The strip's centre is worked out so that its left edge stays 20 from the screen's: at a
        // width of 1920, 20 + (1500 - 1920) / 2 = -190, and 750 less is -940. The width is read
        // once, while building.
        EquipPanel.Shelf(wares, ShelfHeight);
        (shelf.m_btnToCaptureJoypad, shelf.m_scrollRect, shelf.m_scrollRectPos) =
            EquipPanel.Strip(wares, new Vector2(20 + (StripWidth - Interface.Size.X) / 2, StripY), StripWidth);
        shelf.m_scrollViewContent = shelf.m_scrollRect.Content!.Thing;
        (shelf.m_arrowLeft, shelf.m_iconPreviousCategory) =
            EquipPanel.Arrow(wares, Icons.Left, new Vector2(-EquipPanel.ArrowsX, -84), shelf.OnButton_PreviousCategory);
        (shelf.m_arrowRight, shelf.m_iconNextCategory) =
            EquipPanel.Arrow(wares, Icons.Right, new Vector2(EquipPanel.ArrowsX, -84), shelf.OnButton_NextCategory);
        // The third icon takes the exact place and size of the next category's icon on the same
        // arrow, and starts without a picture.
        var next = shelf.m_iconNextCategory.Area;
        shelf.m_iconSameCategory = Ui.Image(shelf.m_arrowRight, null, next.Offset, next.Size, "IcSameCategory");
        (shelf.m_iconPreviousCategory.Sprite, shelf.m_iconNextCategory.Sprite) =
            (shelf.m_categorySprites[0], shelf.m_categorySprites[1]);
    }
}
