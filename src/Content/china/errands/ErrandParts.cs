using QZM;
using SharkTide.Content.frontend;

namespace SharkTide.Content.china.errands;

/// <summary>What the chart of expeditions and the board of daily tasks have in common.</summary>
internal static class ErrandParts
{
    public static readonly TextStyle Ink = Texts.Dark with { Name = "Ink", IsBold = true };

    /// <summary>A darker patch on paper.</summary>
    public static readonly Skin Patch = new() { Top = Colour.Hex("F4DFAE"), Bottom = Colour.Hex("EBCD8C"), RimWidth = 0, Radius = 20, Shadow = 0 };

    public static readonly Skin Sheet = new() { Top = Colour.Hex("FFFDF4"), Bottom = Colour.Hex("FBEFD0"), RimWidth = 0, Radius = 10, Shadow = 0.55f };

    /// <summary>A row of cards between two arrows; gives back the room of the first card, which the menu copies.</summary>
    public static Thing Strip(Thing root, float y, Vector2 card, int seen, Action left, Action right)
    {
        var window = Ui.Scroll(root, new Vector2(0, y), new Vector2(card.X * seen, card.Y), 0, isHorizontal: true);
        var strip = window.Content!.Thing.Add<CardStrip>();
        strip.window = window;
        strip.back = Ui.IconButton(root, Icons.Left, Skin.Back, Side.Left.At(20, y), 100, left, "Left");
        strip.on = Ui.IconButton(root, Icons.Right, Skin.Back, Side.Right.At(-20, y), 100, right, "Right");
        PadSign.Put(strip.back.Thing, "L1", new Vector2(40, -40));
        PadSign.Put(strip.on.Thing, "R1", new Vector2(-40, -40));
        return Ui.Area(window.Content.Thing, "Card", default, card).Thing;
    }

    /// <summary>Shown while the server's clock is not there.</summary>
    public static Thing Waiting(Thing root)
    {
        var sign = Ui.Panel(root, Skin.Pill, default, new Vector2(560, 130), "Spinner").Thing;
        Ui.Image(sign, Icons.Wait, Side.Left.At(30, 0), new Vector2(84)).Thing.Add<SpinTransform>().spinAmount = new Vector3(0, 0, -240);
        Frames.Text(sign, "QZM_SHARKDAILY_WAITING", 38, new Vector2(50, 0), new Vector2(400, 60));
        sign.On = false;
        return sign;
    }

    /// <summary>Dark words that wrap, and shrink when they must.</summary>
    public static Label Words(Thing parent, float textSize, Spot at, Vector2 size, string name)
    {
        var label = Ui.Label(parent, "", textSize, at, size, Texts.Dark, name);
        label.Wraps = label.Fits = true;
        label.LeastSize = 24;
        return label;
    }
}
