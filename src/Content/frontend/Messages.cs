/*
 * Builds the message popup and the notice that slides in at the top. The popup stacks a picture, a
 * text and both button rows in one column, and Popup_Message gets them all in its fields to choose
 * from. The notice is one big button whose click goes to UINotification. Register supplies the
 * picture for a missing video under the name by which it is looked up.
 */
using SharkTide.Content.pictures;

namespace SharkTide.Content.frontend;

/// <summary>The message with up to two buttons, and the notice that goes by itself.</summary>
internal static class Messages
{
    private const float PictureHeight = 190;

    /// <summary>A screen that waits for its video.</summary>
    private static readonly Sprite noVideo = Drawn.Picture("no video",
        new("M38 70H62L64 82H76V90H24V82H36Z", "#DCEBF6", "#8FA9C4"), new("M4 12H96V74H4Z", "#FFFFFF", "#A6BED6"),
        new("M10 18H90V67H10Z", "#5CB4F0", "#1A56A8"),
        new("M38 28L64 43L38 58Z", "#FFFFFF", "#DCEBF6"), new("M79 50A19 19 0 1 0 79.1 50Z", "#FFD05A", "#F7781C"),
        new("M76 56H82V67L90 72L87 77L76 71Z", "#FFFFFF") { IsFlat = true });

    private static readonly Vector2 size = new(1040, 660), buttonSize = new(340, 124);

    [Registers]
    private static void Register() => Sprites.Register("Textures/NoVideo", noVideo);

    [Template("UIPrefabs/Popups/Popup_Message")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_Message>(root, "FE_MESSAGE_TITLE", size);
        var column = Ui.Arrange<Column>(content, 16);
        (column.FillAlong, column.FillAcross) = (true, true);
        column.Padding(50, 24, 50, 20);

        popup.m_image = Ui.Image(content, Icons.Info, default, new Vector2(PictureHeight), "Picture");
        popup.m_image.KeepsShape = true;
        // Fixes the height of the picture at 190 and leaves its width free, so wide and narrow
        // pictures take the same share of the column.
        var fit = popup.m_image.Thing.Add<Fit>();
        (fit.Least, fit.Most) = (new Vector2(0, PictureHeight), new Vector2(float.MaxValue, PictureHeight));
        // Off from the start, so a message without a picture gives that room to the text.
        popup.m_image.Thing.On = false;

        popup.m_messageLabel = Ui.Label(content, "", 50, default, default, Texts.Plain, "Message");
        popup.m_messageLabel.Wraps = popup.m_messageLabel.Fits = true;
        popup.m_messageLabel.LeastSize = 24;
        // The text takes the room that picture and buttons leave, and shrinks down to 24 before it
        // runs out of it.
        popup.m_messageLabel.Thing.Add<Cell>().Share = Vector2.One;

        // Both rows are made, and only the one that suits the message should be on. Accepting
        // leads to the same handler from either.
        var one = popup.m_oneButtonGO = Row(content, "OneButton");
        popup.m_oneButtonAcceptLabel = Button(one, "Accept", Skin.Go, 0, popup.OnAcceptClicked);
        var two = popup.m_twoButtonsGO = Row(content, "TwoButtons");
        popup.m_twoButtonsCancelLabel = Button(two, "Cancel", Skin.Back, -200, popup.OnCancelClicked);
        popup.m_twoButtonsAcceptLabel = Button(two, "AcceptButton", Skin.Go, 200, popup.OnAcceptClicked);
    }

    private static Thing Row(Thing content, string name) => Ui.Area(content, name, default, new Vector2(900, buttonSize.Y + 8)).Thing;

    /// <summary>
    /// Returns the label and not the button, because the words are set for each message. The name
    /// serves as text until then.
    /// </summary>
    private static Label Button(Thing row, string name, Skin skin, float x, Action handler) =>
        Ui.Button(row, name, skin, new Vector2(x, 0), buttonSize, handler, name).Thing.GetBelow<Label>(withInactive: true)!;

    [Template("UIPrefabs/Notifications/Notification")]
    private static void Notification(Thing root)
    {
        var area = root.Add<Area>();
        area.Size = new Vector2(1000, 116);
        area.Pin(Side.Top, 0, -130);
        var notice = root.Add<UINotification>();
        var stage = Ui.Full(root, "Stage").Thing;
        // The bounce works on an inner stage, so it does not disturb the place where the root is
        // pinned.
        stage.Add<PopupBounce>();
        var pill = Ui.Panel(stage, Skin.Panel.Round, default, area.Size, "Pill");
        pill.Area.Stretch();
        notice.m_message = Ui.Label(pill.Thing, "", 42, default, new Vector2(900, 98), Texts.Plain, "Message");
        (notice.m_message.Fits, notice.m_message.LeastSize) = (true, 24);
        // It goes by itself: keys stay where they are.
        var pass = root.Add<Button>();
        pass.Navigation = Navigation.None;
        pass.Clicked += notice.OnNotification_Clicked;
    }
}
