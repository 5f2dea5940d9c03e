namespace SharkTide.Engine;

/// <summary>Builds menus in few lines. Spots are measured from the parent's centre, or from a <see cref="Side"/>.</summary>
public static partial class Ui
{
    /// <summary>A root for elements of the current scene.</summary>
    public static Thing Canvas(string name, int order = 0)
    {
        var thing = new Thing(name);
        thing.Add<Canvas>().Order = order;
        return thing;
    }

    /// <summary>An empty rectangle.</summary>
    public static Area Area(Thing parent, string name, Spot at = default, Vector2? size = null)
    {
        var area = new Thing(name, parent).Add<Area>();
        area.Size = size ?? new Vector2(100, 100);
        at.Place(area);
        return area;
    }

    /// <summary>An empty rectangle that fills its parent.</summary>
    public static Area Full(Thing parent, string name) => Area(parent, name).Stretch();

    /// <summary>A painted piece at its own size, or at the one given.</summary>
    public static Image Image(Thing parent, Sprite? sprite, Spot at = default, Vector2? size = null, string? name = null)
    {
        var image = Area(parent, name ?? sprite?.Name ?? "Image", at, size ?? sprite?.Size).Thing.Add<Image>();
        image.Sprite = sprite;
        return image;
    }

    public static Image Panel(Thing parent, Skin skin, Spot at, Vector2 size, string name = "Panel")
    {
        var image = Area(parent, name, at, size).Thing.Add<Image>();
        image.Skin = skin;
        return image;
    }

    /// <summary>A dark veil over everything behind it, which also stops the pointer.</summary>
    public static Image Veil(Thing parent, float opacity = 0.55f, string name = "Veil")
    {
        var image = Full(parent, name).Thing.Add<Image>();
        image.Colour = new Colour(0.01f, 0.07f, 0.16f, opacity);
        return image;
    }

    /// <summary>Gives every new label what a game's languages need.</summary>
    [field: Cache] public static Action<Label>? LabelMade { get; set; }

    /// <summary>A text on one line around a point; give a size to wrap or fit it.</summary>
    public static Label Label(Thing parent, string text, float textSize, Spot at = default, Vector2? size = null, TextStyle? style = null,
        string name = "Label")
    {
        var label = Area(parent, name, at, size ?? new Vector2(600, textSize * 1.3f)).Thing.Add<Label>();
        label.Style = style ?? Texts.Plain;
        label.TextSize = textSize;
        label.Text = text;
        LabelMade?.Invoke(label);
        return label;
    }

    /// <summary>A button with a text that becomes smaller where it would not fit.</summary>
    public static Button Button(Thing parent, string text, Skin skin, Spot at, Vector2 size, Action? handler = null, string? name = null)
    {
        var thing = Panel(parent, skin, at, size, name ?? "Button " + text).Thing;
        var button = thing.Add<Button>();
        if (handler != null) button.Clicked += handler;
        if (text == "") return button;
        var label = Label(thing, text, MathF.Min(size.Y * 0.5f, 76), default, null, skin.Text);
        label.Area.Stretch(size.Y * 0.3f, skin.LipHeight, size.Y * 0.3f, 0);
        label.Fits = true;
        return button;
    }
}
