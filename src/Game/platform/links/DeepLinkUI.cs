/*
 * Builds a column of labels, text fields and buttons in Wake, from top to bottom, with one shared
 * row counter that places them. The buttons read the fields when pressed, call DeepLinkBinding,
 * and two of them write the result to the console label. Frame keeps showing the data that the
 * link delivers.
 */
using ZELK.Plugins.DeepLink;

/// <summary>A developer's panel for trying deep links by hand.</summary>
[Unplaced("a tool for developers")]
public sealed class DeepLinkUI : Component
{
    private const float Width = 1720, Pitch = 84;

    private TextField appID = null!, appData = null!;
    private Label received = null!, areaContent = null!;
    /// <summary>
    /// Rows used so far, counted for labels, fields and buttons alike.
    /// </summary>
    private int lines;

    private static string Secret => OutsideSettings.Text("crossPromo.secret");

    /// <summary>
    /// The order of the calls is the order on the screen, so a line put in between moves all that
    /// follow.
    /// </summary>
    protected override void Wake()
    {
        Add<Canvas>();
        Line("App: " + DeepLinkBinding.GetAppName());
        received = Line("");
        Line("Application ID:");
        appID = Ui.Field(Thing, "", 0, NextLine(), new Vector2(Width, 76), "appID");
        Line("Data to send");
        appData = Ui.Field(Thing, "", 0, NextLine(), new Vector2(Width, 76), "appData");
        appData.Text = "DATA_TO_SEND";
        Line("Debug console:");
        areaContent = Line("", "areaContent");
        // The text is put together at the press, so it uses what the field holds then, and it
        // replaces the previous result.
        Offer("Is application installed", () => areaContent.Text = $"{appID.Text} exists= {DeepLinkBinding.ApplicationExists(appID.Text)}\r\n");
        Offer("Open application", () => areaContent.Text =
            $"{appID.Text} open with data {appData.Text} = {DeepLinkBinding.OpenApplication(appID.Text, appData.Text, Secret)}\r\n");
        Offer("Open in app store", () => DeepLinkBinding.OpenAppStore(appID.Text));
    }

    /// <summary>
    /// Asked anew at each call, so data that arrives while the panel is open shows up; null leaves
    /// only the prefix.
    /// </summary>
    protected override void Frame() => received.Text = "Recieved data: " + DeepLinkBinding.GetLinkData(Secret);

    /// <summary>
    /// Each call takes a row: the first lies at -70, the second at -154, the third at -238. Call it
    /// once per element.
    /// </summary>
    private Spot NextLine() => Side.Top.At(0, -70 - Pitch * lines++);

    private Label Line(string text, string name = "Label")
    {
        var label = Ui.Label(Thing, text, 36, NextLine(), new Vector2(Width, 76), name: name);
        (label.Align, label.IsRich) = (Side.Left, false);
        return label;
    }

    /// <summary>
    /// The caption also serves as the button's name.
    /// </summary>
    private void Offer(string text, Action handler) => Ui.Button(Thing, text, Skin.Back, NextLine(), new Vector2(Width / 2, 76), handler, text);
}
