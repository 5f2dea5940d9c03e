using SharkTide.Content.menu;

namespace SharkTide.Content.frontend;

/// <summary>Builds what all windows and screens of the menus have in common.</summary>
internal static class Frames
{
    /// <summary>The ribbon of a window that is higher than this reaches up to the purse.</summary>
    private const float HighestBelowPurse = 770;

    /// <summary>The sea goes on glowing behind a window.</summary>
    private const float Darkness = 0.3f;

    /// <summary>
    /// A window: a veil that keeps the pointer from what is behind, a frame with title and close button, and room for the
    /// content. Gives back the window and the object to put the content below.
    /// </summary>
    public static (T Popup, Thing Content) Popup<T>(Thing root, string titleKey, Vector2 size, bool hasClose = true) where T : UIPopup, new()
    {
        var popup = root.Get<T>() ?? root.Add<T>();
        return (popup, Popup(root, popup, titleKey, size, hasClose));
    }

    public static Thing Popup(Thing root, UIPopup popup, string titleKey, Vector2 size, bool hasClose = true)
    {
        (root.Get<Area>() ?? root.Add<Area>()).Stretch();
        (popup.m_titleTextID, popup.m_showClosePopupButton) = (titleKey, hasClose);
        Ui.Veil(root, Darkness);
        var stage = Ui.Full(root, "Stage").Thing;
        // The window listens to its close button by itself.
        var inside = Ui.Frame(stage, "", default, size, static () => { }, "BasePopup");
        FrameReef.Plant(stage.FindBelow("Well")!, size.X);
        Onlooker.Add(stage.FindBelow("BasePopup")!);
        var close = stage.FindBelow("CloseButton")!;
        close.Get<Button>()!.ClearHandlers();
        // A gamepad does not go there.
        PadSign.Put(close, "B", new Vector2(-38, -32));
        stage.FindBelow("Title")!.Get<Label>()!.Style = Lettering.Title;
        if (size.Y > HighestBelowPurse) ShortenRibbon(stage);
        var at = inside.Offset;
        var content = Ui.Area(stage, "PopupContent", new Vector2(0, at.Y), size + inside.Extra);
        inside.Thing.RemoveNow();
        return content.Thing;
    }

    /// <summary>The title of a tall window stands as high as the purse: a short ribbon keeps clear of it.</summary>
    public static void ShortenRibbon(Thing root) => root.FindBelow("Ribbon")!.Get<Area>()!.Width = 480;

    private static readonly Skin lagoon = new()
    {
        Top = Colour.Hex("B8F4FF"), Bottom = Colour.Hex("2E9CEA"), Radius = 34, RimWidth = 6, Shadow = 0.35f,
    };

    /// <summary>A shark in bright water above its name, so large that it is the first thing one sees of its window.</summary>
    public static (Image Shark, Label Name) Portrait(Thing parent, Spot at, Vector2 size)
    {
        var picture = Ui.Panel(parent, lagoon, at, size, "Picture").Thing;
        var (middle, edge) = (new Vector2(0, size.Y * 0.07f), MathF.Min(size.X - 32, size.Y - 160));
        Ui.Image(picture, ItemTile.Rays, middle, new Vector2(size.X - 18, size.Y * 0.84f), "Light").Alpha = 0.75f;
        var shark = Ui.Image(picture, null, middle, new Vector2(edge), "Shark");
        var name = Ui.Label(picture, "", MathF.Min(68, edge * 0.16f), Side.Bottom.At(0, 24), new Vector2(size.X - 38, 88), Texts.Headline, "Name");
        name.Fits = true;
        return (shark, name);
    }

    /// <summary>A text that follows the language.</summary>
    public static Label Text(Thing parent, string key, float textSize, Spot at, Vector2 size, TextStyle? style = null, string? name = null)
    {
        var label = Ui.Label(parent, "", textSize, at, size, style, name ?? key);
        (label.Fits, label.LeastSize) = (true, 24);
        label.Thing.Add<UILocalizePro>().key = key;
        return label;
    }

    /// <summary>A button whose text follows the language.</summary>
    public static Button Button(Thing parent, string key, Skin skin, Spot at, Vector2 size, Action? handler = null, string? name = null)
    {
        var button = Ui.Button(parent, key, skin, at, size, handler, name ?? key);
        Localise(button, key);
        return button;
    }

    /// <summary>It gets its words when it wakes; a hidden one has none.</summary>
    private static void Localise(Button button, string key)
    {
        var label = button.Thing.GetBelow<Label>(withInactive: true)!;
        label.Text = "";
        label.Thing.Add<UILocalizePro>().key = key;
    }

    /// <summary>One of a column: its text begins behind the icon.</summary>
    public static Button Row(Thing parent, Sprite icon, string key, Skin skin, Spot at, Vector2 size, Action? handler = null, string? name = null)
    {
        var button = Button(parent, icon, key, skin, at, size, handler, name);
        AlignRow(button.Thing, size.Y * 0.3f);
        button.Thing.Add<ButtonAddOns>().m_useButtonAnim = ButtonAddOns.ButtonAnim.PingPong;
        return button;
    }

    public static void AlignRow(Thing button, float right)
    {
        var label = button.GetBelow<Label>(withInactive: true)!;
        label.Align = Side.Left;
        label.Area.Stretch(button.Get<Area>()!.Height * 1.12f, Skin.Back.LipHeight, right);
    }

    public static Button Button(Thing parent, Sprite icon, string key, Skin skin, Spot at, Vector2 size, Action? handler = null, string? name = null)
    {
        var button = Ui.Button(parent, icon, key, skin, at, size, handler, name ?? key);
        Localise(button, key);
        return button;
    }
}
