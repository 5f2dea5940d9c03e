/*
 * Draws the console with a box that is built on first use and built again when it is no longer
 * alive. Each active frame measures a page, takes in new messages, reads the keys and only then
 * fills the label and sets the buttons, so input shows in the same frame. Buttons and keys change
 * the same scroll state, and the channel buttons are matched to the channels list by index.
 */
using System.Linq;

/// <summary>The console on the screen. The game itself never draws it.</summary>
public sealed partial class SimpleConsole
{
    private const float Margin = 8;

    private static readonly Vector2 buttonSize = Interface.Size / new Vector2(10, 12);

    /// <summary>
    /// While this is false, OnGUI returns before it lays out messages, so they stay queued until
    /// the console is shown.
    /// </summary>
    public bool debugActive;

    private Thing? box;
    private Thing topButton = null!, bottomButton = null!, channelList = null!;
    /// <summary>
    /// Serves as a ruler as well: OnGUI and WidthOf overwrite its text to measure, so the visible
    /// rows must be assigned after all measuring.
    /// </summary>
    private Label text = null!;
    private int rowsOfAPage;
    private bool showChannelList;

    /// <summary>To be called in every frame; it fills the screen below so many canvas units.</summary>
    public void OnGUI(float topHeight)
    {
        Show(box, debugActive);
        if (!debugActive) return;
        if (!box.Alive()) Build();
        box!.Get<Area>()!.Stretch(top: topHeight);
        text.Text = "A";
        // Rows that fit whole: a height of 600 with rows of 25 gives 24. At least 1, so that
        // paging still moves in a tiny area.
        rowsOfAPage = Math.Max(1, (int)(text.Area.Height / text.WishHeight(text.Area.Width)));
        LayOutNewLines();
        ReadKeys();
        var rows = ShownRows();
        // Comes after ReadKeys, because End and BOTTOM only set the flag and leave finding the
        // last page to this line.
        if (consoleScrollAuto) consoleStartingLine = Math.Max(0, rows.Count - rowsOfAPage);
        text.Text = string.Join('\n', rows.Skip(consoleStartingLine).Take(rowsOfAPage));
        topButton.On = consoleStartingLine > 0;
        bottomButton.On = !consoleScrollAuto;
        channelList.On = showChannelList;
        ShowChannels();
    }

    private void Build()
    {
        box = DevUi.Box(DevUi.Canvas(new Thing(nameof(SimpleConsole)), "Console"), "Box", default, Interface.Size);
        text = DevUi.Text(box, "", Interface.Size.Y / 32, default, Interface.Size, "Rows");
        text.Area.Stretch(Margin, Margin, Margin, Margin);
        topButton = Command(0, "TOP", GoToTop);
        Command(1, "UP", () => Scroll(-rowsOfAPage));
        Command(2, "DOWN", () => Scroll(rowsOfAPage));
        bottomButton = Command(3, "BOTTOM", () => consoleScrollAuto = true);
        var wide = buttonSize with { X = 2 * buttonSize.X };
        DevUi.Button(box, "CHANNELS", Side.TopRight.At(-buttonSize.X), wide, () => showChannelList = !showChannelList);
        channelList = Ui.Area(box, "Channels", Side.TopRight.At(-buttonSize.X, -buttonSize.Y), wide).Thing;
        Ui.Arrange<Column>(channelList, 0).Align = Side.Top;

        Thing Command(int place, string name, Action press) =>
            DevUi.Button(box!, name, Side.TopRight.At(0, -place * buttonSize.Y), buttonSize, press).Thing;
    }

    private void ShowChannels()
    {
        while (channelList.Children.Count > channels.Count) channelList.Children[^1].RemoveNow();
        for (var i = 0; i < channels.Count; i++)
        {
            // Buttons are added in order, so a missing one is due exactly when i reaches the child
            // count.
            if (i == channelList.Children.Count) AddChannel(i);
            var label = channelList.Children[i].GetBelow<Label>(withInactive: true)!;
            label.Text = channels[i];
            // White means that nothing is filtered; otherwise green channels are shown and red
            // ones hidden.
            label.Colour = channelNameSelected.Count == 0 ? Colour.White
                : channelNameSelected.Contains(channels[i]) ? new Colour(0, 1, 0) : new Colour(1, 0, 0);
        }
    }

    private void AddChannel(int place) => DevUi.Button(channelList, channels[place], default, channelList.Get<Area>()!.Size, () =>
    {
        // Remove returns false for a channel that was not selected, so one press toggles it. The
        // name is looked up at the press, by place.
        if (!channelNameSelected.Remove(channels[place])) channelNameSelected.Add(channels[place]);
    });
}
