using SharkTide.Content.frontend;

namespace SharkTide.Content.china.camera;

/// <summary>Small builders that the screens of the shark camera share. Decoration lets the pointer through.</summary>
internal static class CameraParts
{
    public static Image Decor(Thing parent, Skin skin, Spot at, Vector2 size, string name = "Panel") =>
        Untouchable(Ui.Panel(parent, skin, at, size, name));

    public static Image Decor(Thing parent, Sprite? sprite, Spot at, Vector2 size, string tint = "FFFFFF", string? name = null)
    {
        var image = Untouchable(Ui.Image(parent, sprite, at, size, name));
        image.Colour = Colour.Hex(tint);
        return image;
    }

    private static Image Untouchable(Image image)
    {
        image.IsTouchable = false;
        return image;
    }

    /// <summary>A text that code fills in.</summary>
    public static Label Blank(Thing parent, float textSize, Spot at, Vector2 size, TextStyle? style = null, string name = "Label")
    {
        var label = Ui.Label(parent, "", textSize, at, size, style, name);
        (label.Fits, label.LeastSize) = (true, 24);
        return label;
    }

    /// <summary>A bonus is written in a colour that needs a dark ground.</summary>
    public static Label Bonus(Thing parent, Spot at, Vector2 size) =>
        Blank(Decor(parent, CameraLooks.Caption, at, size, "Bonus").Thing, size.Y * 0.56f, default, size - new Vector2(12, 4), name: "Lab_Property");

    /// <summary>A player's name is shown as he wrote it.</summary>
    public static Label Name(Thing parent, float textSize, Spot at, Vector2 size)
    {
        var label = Blank(parent, textSize, at, size, CameraLooks.Ink, "Lab_Name");
        label.IsRich = false;
        return label;
    }

    /// <summary>A photo with stars, and under it the copies that are needed.</summary>
    public static Image Slot(Thing parent, string name, Spot at, float edge, bool hasCount = true)
    {
        var (picture, _) = HeadViews.Head(parent, at, edge, name);
        HeadViews.Stars(picture);
        if (hasCount) Blank(picture.Thing, 32, new Vector2(0, -edge / 2 - 38), new Vector2(edge, 42), name: "Lab_Desc");
        return picture;
    }

    /// <summary>A button that <see cref="QZM.PageButton"/> can mark as the chosen one.</summary>
    public static Button Tab(Thing parent, string key, Spot at, Vector2 size, Action handler)
    {
        var button = Ui.Area(parent, key, at, size).Thing.Add<Button>();
        button.Clicked += handler;
        var face = Ui.Panel(button.Thing, CameraLooks.Tab, default, size, "Face");
        face.Colour = QZM.PageButton.Tint(false);
        Decor(face.Thing, Skin.Gold, Side.Bottom.At(0, 12), new Vector2(size.X * 0.6f, 10), "Img_Choose").Thing.On = false;
        Frames.Text(button.Thing, key, size.Y * 0.44f, new Vector2(0, 7), size - new Vector2(36, 24), name: "Caption");
        return button;
    }

    /// <summary>A green button with what an upgrade costs. One asks and the other pays: by their names the second of two quick presses is told apart.</summary>
    public static (Button Button, Label Cost, Thing Coin, Thing Gem) PriceButton(Thing parent, Spot at, string name)
    {
        var button = Ui.Button(parent, "", Skin.Buy, at, new Vector2(300, 150), name: name);
        Frames.Text(button.Thing, "QZM_HOME_PHOTO_BTN08", 48, new Vector2(0, 34), new Vector2(250, 62), Skin.Buy.Text);
        Thing Icon(Sprite icon, string name) => Decor(button.Thing, icon, new Vector2(-70, -26), new Vector2(56), name: name).Thing;
        var cost = Blank(button.Thing, 46, new Vector2(34, -26), new Vector2(150, 58), Skin.Buy.Text, "Lab_Cost");
        return (button, cost, Icon(Icons.Coin, "Img_Coin"), Icon(Icons.Gem, "Img_Gem"));
    }
}
