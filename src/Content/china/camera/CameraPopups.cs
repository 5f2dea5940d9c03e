/*
 * Builds the contents of two popups, the one that changes the player's name and the one that
 * upgrades a head. The templates fill the root they are given, and the popups look the parts up by
 * name, so a renamed part is lost to them. Upgrade puts two views into one root, before and after;
 * both come from Comparison and Print and have the same inner names, so a search for a print has
 * to start at the right view.
 */
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.camera.CameraParts;

namespace SharkTide.Content.china.camera;

/// <summary>What the shark camera shows inside a message. Its popups find the parts by name.</summary>
internal static class CameraPopups
{
    [Template(Popup_Additive_SharkCamera_ChangeName.Path)]
    private static void ChangeName(Thing root)
    {
        root.Add<Area>().Size = new Vector2(900, 400);
        var form = Ui.Full(root, "Root_SC_ChangeName").Thing;
        Frames.Text(form, "QZM_HOME_PHOTO_TIP11", 34, new Vector2(0, 164), new Vector2(860, 48), Texts.Small);
        var field = Ui.Field(form, "", QZM.ProfileNames.Longest, new Vector2(-102, 70), new Vector2(700, 96), "InputField");
        var random = Frames.Button(form, "QZM_HOME_PHOTO_BTN15", Skin.Back, new Vector2(357, 70), new Vector2(190, 96), name: "Button_Random");
        field.Neighbours(right: random);
        Blank(form, 32, new Vector2(0, -24), new Vector2(880, 48), name: "Lab_Complaint").Colour = Colour.Hex("FFD05A");
        Frames.Button(form, "QZM_HOME_PHOTO_BTN16", Skin.Go, new Vector2(0, -128), new Vector2(360, 120), name: "Btn_Sure");
    }

    [Template(Popup_Additive_SharkCamera_Upgrade.Path)]
    private static void Upgrade(Thing root)
    {
        root.Add<Area>().Size = new Vector2(960, 570);
        // The prints are 366 high, so at y 102 their top is 102 + 183 = 285, just the upper edge
        // of the 570 high root.
        var before = Comparison(root, "Root_SCU_Upgrade", y: 102);
        Frames.Text(before, "QZM_HOME_PHOTO_TIP35", 36, new Vector2(-384, -184), new Vector2(150, 50));
        var materials = Ui.Area(before, "Materials", new Vector2(0, -170)).Thing;
        Slot(materials, "Img_SelfItem", new Vector2(-207, 0), 120);
        Slot(materials, "Img_OtherItem", default, 120);
        PriceButton(before, new Vector2(270, -196), "Btn_Upgrade");

        // At y 18 the prints reach from -165 to 201, which leaves room for the title above and the
        // button below.
        var after = Comparison(root, "Root_SCU_Finish", y: 18);
        var shine = Decor(after, CameraLooks.Light, new Vector2(250, 18), new Vector2(560), "FFE066");
        // The light was added after the prints, so index 0 is what puts it behind them.
        shine.Thing.SiblingIndex = 0;
        Frames.Text(after, "QZM_HOME_PHOTO_TIP33", 58, new Vector2(0, 246), new Vector2(800, 76), Texts.Golden);
        Frames.Button(after, "QZM_HOME_PHOTO_BTN16", Skin.Go, new Vector2(0, -232), new Vector2(340, 104), name: "Btn_OK");
        after.FindBelow("Root_Right")!.Add<PopupBounce>();
        // Both views fill the same root, so only the first starts switched on.
        after.On = false;
    }

    private static Thing Comparison(Thing root, string name, float y)
    {
        var view = Ui.Full(root, name).Thing;
        Print(view, "Root_Left", new Vector2(-250, y));
        Decor(view, CameraLooks.Arrow, new Vector2(0, y), new Vector2(120));
        Print(view, "Root_Right", new Vector2(250, y));
        return view;
    }

    private static void Print(Thing view, string name, Vector2 at)
    {
        var print = Decor(view, CameraLooks.Print, at, new Vector2(310, 366), name).Thing;
        Slot(print, "Img_Choose", new Vector2(0, 68), 190, hasCount: false);
        Decor(print, HeadPictures.Levels[0], new Vector2(-52, -78), new Vector2(54), name: "Img_Level");
        Blank(print, 40, new Vector2(36, -78), new Vector2(110, 52), CameraLooks.Ink, "Lab_Level");
        Bonus(print, new Vector2(0, -141), new Vector2(284, 58));
    }
}
