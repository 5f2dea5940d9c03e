using SharkTide.Content.china.camera;
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china.home;

/// <summary>Builds what radio and pub have in common.</summary>
internal static class HomeParts
{
    /// <summary>The three slots stand side by side, right of the middle.</summary>
    public const float SlotsX = 198, SlotSpacing = 404;

    public static readonly Vector2 SlotButton = new(320, 100);
    public static readonly TextStyle Inked = Texts.Dark with { IsBold = true };

    /// <summary>A label that code fills.</summary>
    public static Label Line(Thing parent, string name, float textSize, Spot at, Vector2 size, TextStyle? style = null)
    {
        var label = Ui.Label(parent, "", textSize, at, size, style, name);
        (label.Fits, label.LeastSize) = (true, 24);
        return label;
    }

    public static Image Decor(Thing parent, Sprite picture, Spot at = default, Vector2? size = null, string? name = null)
    {
        var image = Ui.Image(parent, picture, at, size, name);
        image.IsTouchable = false;
        return image;
    }

    /// <summary>The head that a slot gives. What nobody can put on says what it is for.</summary>
    public static (Image Picture, Image Frame) Head(Thing parent, Spot at, float edge, string name = "Img_Head")
    {
        var (picture, frame) = HeadViews.Head(parent, at, edge, name);
        var use = Ui.Panel(frame.Thing, Skin.Pill, Side.Bottom.At(0, -6), new Vector2(164, 40), "Use").Thing;
        Frames.Text(use, "QZM_HOME_FOR_HEADS", 26, new Vector2(0, 1), new Vector2(144, 36));
        use.On = false;
        return (picture, frame);
    }

    /// <summary>One row of stars a tier, of which the slot shows one.</summary>
    public static Thing Stars(Thing parent, Spot at, int tiers)
    {
        var rows = Ui.Area(parent, "Stars", at, new Vector2(240, 48));
        for (var i = 0; i < tiers; i++) Decor(rows.Thing, HeadPictures.Stars[i], default, rows.Size).Thing.On = false;
        return rows.Thing;
    }

    /// <summary>Keeps a slot from being refreshed.</summary>
    public static Button Lock(Thing parent, Spot at, Action? handler)
    {
        var toggle = Ui.Button(parent, "", Skin.Back.Round, at, new Vector2(72), handler, "Btn_IsLock");
        var shut = Ui.Panel(toggle.Thing, Skin.Danger.Round, default, new Vector2(72), "Img_Lock");
        Decor(shut.Thing, Icons.Lock, new Vector2(0, 5), new Vector2(46));
        Decor(toggle.Thing, HomePictures.Unlocked, new Vector2(2, 5), new Vector2(42), "Img_Unlock");
        return toggle;
    }

    /// <summary>Opens the choice of the tiers that a refresh replaces; gives back its label.</summary>
    public static Label RefreshLevel(Thing parent, Spot at, Vector2 size, Action handler)
    {
        var button = Ui.Button(parent, "", Skin.Back, at, size, handler, "Btn_RefreshLevel").Thing;
        Decor(button, Icons.Down, Side.Right.At(-22, 4), new Vector2(34));
        return Line(button, "Level", 32, new Vector2(-18, 4), new Vector2(size.X - 90, 48), Skin.Back.Text);
    }

    /// <summary>Today's claims, and beside them the time until the next day, in one of two forms.</summary>
    public static (Label Claims, Thing NotComplete, Label Countdown, Thing Complete, Label RestCountdown) Day(Thing board, TextStyle style)
    {
        var half = new Vector2(board.Get<Area>()!.Width / 2, 50);
        var claims = Line(board, "Claims", 34, Side.Left.At(30, 0), half - new Vector2(50, 0), style);
        claims.Align = Side.Left;
        var running = Ui.Area(board, "AllNotComplete", Side.Right.At(-24, 0), half).Thing;
        var countdown = Line(running, "Countdown", 34, Side.Right.At(), new Vector2(160, 50), style);
        countdown.Align = Side.Left;
        Frames.Text(running, "QZM_HOME_NEXT_DAY", 30, Side.Right.At(-172, 0), new Vector2(half.X - 180, 50), style).Align = Side.Right;
        var over = Ui.Area(board, "AllComplete", Side.Right.At(-30, 0), half).Thing;
        var rest = Line(over, "Rest", 32, default, half, style with { Colour = Colour.Hex("FFD25A") });
        (rest.Align, over.On) = (Side.Right, false);
        return (claims, running, countdown, over, rest);
    }

    /// <summary>A red mark: something waits.</summary>
    public static Thing Hint(Thing parent, Spot at)
    {
        var globe = Ui.Panel(parent, Skin.Danger.Round, at, new Vector2(52), "Hint");
        Ui.Label(globe.Thing, "!", 32, new Vector2(0, 3), new Vector2(44), Skin.Danger.Text);
        (globe.IsTouchable, globe.Thing.On) = (false, false);
        return globe.Thing;
    }
}
