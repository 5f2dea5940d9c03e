/// <summary>The plain boxes and buttons of the developers' tools. Keys never select them, so that they can lie over a run.</summary>
public static class DevUi
{
    /// <summary>Above all layers of the game.</summary>
    private const int Order = 900;

    private const float CaptionSize = 24;

    public static Thing Canvas(Thing owner, string name)
    {
        var canvas = Ui.Canvas(name, Order);
        canvas.SetParent(owner, keepWorldPose: true);
        return canvas;
    }

    public static Thing Box(Thing parent, string name, Spot at, Vector2 size)
    {
        var box = Ui.Image(parent, null, at, size, name);
        box.Colour = new Colour(0.04f, 0.06f, 0.1f, 0.88f);
        return box.Thing;
    }

    /// <summary>Shown letter by letter: what is logged may look like markup.</summary>
    public static Label Text(Thing parent, string text, float textSize, Spot at, Vector2 size, string name)
    {
        var label = Ui.Label(parent, text, textSize, at, size, Texts.Unstyled, name);
        (label.IsRich, label.Align) = (false, Side.TopLeft);
        return label;
    }

    public static Label Caption(Thing box, string text)
    {
        var label = Ui.Label(box, text, CaptionSize, style: Texts.Unstyled);
        label.Area.Stretch(4, 0, 4);
        label.Fits = true;
        return label;
    }

    public static Button Button(Thing parent, string text, Spot at, Vector2 size, Action press, string? name = null)
    {
        var button = Box(parent, name ?? text, at, size).Add<Button>();
        button.Thing.Get<Image>()!.Colour = new Colour(0.18f, 0.22f, 0.3f, 0.94f);
        button.Navigation = Navigation.None;
        button.Clicked += press;
        Caption(button.Thing, text);
        return button;
    }
}
