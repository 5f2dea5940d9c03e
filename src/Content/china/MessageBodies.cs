/*
 * Builds the bodies of two messages, one with an optional picture above its text and one with a
 * running countdown, and lends the same parts to other bodies. Signs and pictures are all created
 * in advance but switched off, each named after its enum value, so showing one means switching on
 * the child of that name. The message components receive the parents of these children and the
 * text label, which starts empty.
 */
using QZM;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china;

/// <summary>What the edition shows inside a message.</summary>
internal static class MessageBodies
{
    private const float Width = 860, PictureSize = 170;

    /// <summary>The left end of the title's ribbon, seen from the upper edge of a body.</summary>
    private static readonly Vector2 besideTitle = new(-356, 166);

    [Template(PrefabPath.popupMessage)]
    private static void Message(Thing root)
    {
        root.Add<Area>().Size = new Vector2(Width, 370);
        var message = root.Add<QZMPopupMessage>();
        message.titleIconRoot = TitleIcons(root);
        var column = Ui.Full(root, "Column").Thing;
        var layout = Ui.Arrange<Column>(column, 0);
        (layout.FillAlong, layout.FillAcross) = (true, true);
        // The column stacks its children in the order of their creation, so the pictures must be
        // made before the text to stand above it.
        message.contentIconRoot = ContentIcons(column);
        message.text = Text(column, default, default);
        // Gives the text whatever height the picture row leaves; its own place and size are left
        // at default because the column sets them.
        message.text.Thing.Add<Cell>().Share = Vector2.One;
    }

    [Template(PrefabPath.popupMessageCountdown)]
    private static void Countdown(Thing root)
    {
        root.Add<Area>().Size = new Vector2(Width, 420);
        var message = root.Add<QZMPopupMessageCountdown>();
        // The number covers 176 to 276 below the upper edge, and the text starts at 420 - 140 =
        // 280, so the two stay 4 apart.
        var seconds = Ui.Label(root, "", 76, Side.Top.At(0, -PictureSize - 6), new Vector2(Width, 100), Texts.Golden, "Countdown");
        message.countdownRealtime = seconds.Thing.Add<QZMCountdownRealtime>();
        message.text = Text(root, Side.Bottom.At(0, 0), new Vector2(Width, 140));
    }

    /// <summary>Running text, which becomes smaller where it would not fit.</summary>
    public static Label Text(Thing parent, Spot at, Vector2 size, string name = "Text")
    {
        var text = Ui.Label(parent, "", 44, at, size, Texts.Small, name);
        text.Wraps = text.Fits = true;
        // Shrinking stops here. A caller that sets another TextSize should stay above 24, or
        // nothing is left to shrink.
        text.LeastSize = 24;
        return text;
    }

    /// <summary>The signs beside the title, all inactive and named after their kind.</summary>
    public static Thing TitleIcons(Thing body)
    {
        // Positive y points up, so the signs stand above the body and outside its area.
        var icons = Ui.Area(body, "TitleIcons", Side.Top.At(besideTitle.X, besideTitle.Y), new Vector2(116)).Thing;
        // Even the kind without a sign gets a child, empty and of size zero, so a search by its
        // name finds something.
        Hidden(icons, nameof(QZMPopupMessage.TitleIconType.None), null, 0);
        Hidden(icons, nameof(QZMPopupMessage.TitleIconType.Autonym), EditionPictures.Autonym, 116);
        Hidden(icons, nameof(QZMPopupMessage.TitleIconType.NetNotReachable), EditionPictures.NetNotReachable, 116);
        Hidden(icons, nameof(QZMPopupMessage.TitleIconType.Warning), EditionPictures.Warning, 116);
        return icons;
    }

    /// <summary>The pictures over the text, all inactive and named after their kind. Their row is as high as the one shown.</summary>
    public static Thing ContentIcons(Thing parent)
    {
        var icons = Ui.Area(parent, "ContentIcons", default, new Vector2(Width, PictureSize)).Thing;
        Ui.Arrange<Row>(icons, 0).Align = Side.Centre;
        // Takes the height from the visible child: with a picture of 170 the text of a body 370
        // high keeps 200, with Blank it gets all 370.
        icons.Add<Fit>().Height = true;
        Hidden(icons, nameof(QZMPopupMessage.ContentIconType.Fault), EditionPictures.Fault, PictureSize);
        Hidden(icons, nameof(QZMPopupMessage.ContentIconType.Interrupt), EditionPictures.Interrupt, PictureSize);
        Hidden(icons, nameof(QZMPopupMessage.ContentIconType.Insular), EditionPictures.Insular, PictureSize);
        Hidden(icons, nameof(QZMPopupMessage.ContentIconType.Blank), null, 0);
        return icons;
    }

    private static void Hidden(Thing parent, string name, Sprite? picture, float size)
    {
        var holder = Ui.Area(parent, name, default, new Vector2(size)).Thing;
        if (picture != null) Ui.Image(holder, picture, default, new Vector2(size)).IsTouchable = false;
        holder.On = false;
    }
}
