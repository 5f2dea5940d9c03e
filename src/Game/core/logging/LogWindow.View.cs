/// <summary>Its bar, its lines and its question.</summary>
public sealed partial class LogWindow
{
    private const float ButtonSize = 60, MaximizeButtonSize = 80, BarWidth = 28, FilterTextSize = 30;

    private static readonly Colour orange = new(1, 0.4f, 0), yellow = new(1, 0.92f, 0.02f), red = new(1, 0, 0), grey = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// One label for each visible line, reused in every Draw.
    /// </summary>
    private readonly List<Label> rows = [];
    private Thing opener = null!, window = null!, question = null!;
    private Toggle m_messages = null!, m_warnings = null!, m_errors = null!, m_exceptions = null!, m_stacktraces = null!;
    private TextField m_filter = null!;
    private Area view = null!, content = null!;
    /// <summary>
    /// A hidden label that serves to measure text. The rows take its text size, so its widths hold
    /// for them.
    /// </summary>
    private Label ruler = null!;
    private float m_lineHeight;
    private int m_amountOfLines;

    private void Initialize()
    {
        // The order matters: the ruler gives the line height, this gives the number of lines, and
        // the log, the window and the rows are built from that number.
        var canvas = DevUi.Canvas(Thing, "LogWindow");
        // Ten pixels for each hundred dots of an inch, in canvas units.
        ruler = DevUi.Text(canvas, "A", Display.Density / 10 * Interface.Size.X / Display.Size.Width, default, new Vector2(100), "Ruler");
        ruler.On = false;
        m_lineHeight = MathF.Ceiling(ruler.WishHeight(100));
        // Half the screen less the bar, in whole lines: a height of 1080 and lines of 20 give (540
        // - 60) / 20 = 24.
        m_amountOfLines = (int)((Interface.Size.Y / 2 - ButtonSize) / m_lineHeight);
        m_log = new LogViewing.Log(m_amountOfLines);
        opener = DevUi.Button(canvas, "", Side.BottomLeft.At(), new Vector2(MaximizeButtonSize), () => m_minimized = false, "Open").Thing;
        opener.Get<Image>()!.Colour = Colour.Clear;
        // The extra BarWidth leaves room for the horizontal scroll bar below the lines.
        window = DevUi.Box(canvas, "Window", Side.Bottom.At(), new Vector2(Interface.Size.X, m_amountOfLines * m_lineHeight + BarWidth));
        AddLines();
        AddBar(Ui.Area(window, "Bar", Side.Top.At(0, ButtonSize), new Vector2(Interface.Size.X, ButtonSize)).Thing);
        question = Ui.Full(canvas, "Question").Thing;
        DevUi.Button(question, "<b>CLEAR</b>", new Vector2(-55, 0), new Vector2(100, 50), () => Answer(clears: true), "CLEAR");
        DevUi.Button(question, "<b>CANCEL</b>", new Vector2(55, 0), new Vector2(100, 50), () => Answer(clears: false), "CANCEL");
    }

    /// <summary>The content is empty and only scrolls: the few lines in view are written over it.</summary>
    private void AddLines()
    {
        var size = new Vector2(Interface.Size.X - BarWidth, m_amountOfLines * m_lineHeight);
        view = Ui.Area(window, "View", Side.TopLeft.At(), size);
        view.Thing.Add<Image>().Colour = Colour.Clear;
        view.Thing.Add<Mask>();
        var scroll = view.Thing.Add<ScrollView>();
        (scroll.Content, scroll.IsHorizontal) = (content = Ui.Area(view.Thing, "Content", Side.TopLeft.At(), size), true);
        Ui.ScrollBar(window, scroll, Side.TopRight.At(), size with { X = BarWidth }).Navigation = Navigation.None;
        Ui.ScrollBar(window, scroll, Side.BottomLeft.At(), size with { Y = BarWidth }).Navigation = Navigation.None;
        for (var i = 0; i < m_amountOfLines; i++)
            rows.Add(DevUi.Text(view.Thing, "", ruler.TextSize, Side.TopLeft.At(0, -i * m_lineHeight), size with { Y = m_lineHeight }, "Line"));
    }

    private void AddBar(Thing bar)
    {
        m_messages = Switch(bar, 0, "Msg");
        m_warnings = Switch(bar, 1, "Wrn");
        m_errors = Switch(bar, 2, "Err");
        (m_exceptions, m_stacktraces) = (Switch(bar, 3, "Exc"), Switch(bar, 4, "Trc"));
        // Five switches on the left and four commands on the right take nine button widths; the
        // field gets the rest, 1380 of 1920.
        m_filter = Ui.Field(bar, "", 0, Side.Left.At(5 * ButtonSize), new Vector2(Interface.Size.X - 9 * ButtonSize, ButtonSize), "Filter");
        m_filter.Thing.FindBelow("Text")!.Get<Label>()!.TextSize = FilterTextSize;
        m_filter.Navigation = Navigation.None;
        m_filter.Changed += _ => Refilter();
        Command(3, "X", () => { m_filter.Text = ""; Refilter(); });
        // Only raises the flag. Draw then shows the question, and Answer does the clearing.
        Command(2, "Clr", () => m_clearPopUp = true);
        Command(1, "Dmp", Dump);
        Command(0, "_", () => m_minimized = true);

        void Command(int fromRight, string text, Action press) =>
            DevUi.Button(bar, $"<b>{text}</b>", Side.Right.At(-fromRight * ButtonSize), new Vector2(ButtonSize), press, text);
    }

    private Toggle Switch(Thing bar, int place, string text)
    {
        var box = DevUi.Box(bar, text, Side.Left.At(place * ButtonSize), new Vector2(ButtonSize));
        var label = DevUi.Caption(box, $"<b>{text}</b>");
        var toggle = box.Add<Toggle>();
        (toggle.IsOn, toggle.Navigation) = (true, Navigation.None);
        // Attached after IsOn has been set, because Refilter reads all five toggles and the filter
        // field, which do not all exist while the bar is being built.
        toggle.Changed += isOn =>
        {
            label.Colour = isOn ? Colour.White : grey;
            Refilter();
        };
        return toggle;
    }

    private void Answer(bool clears)
    {
        m_clearPopUp = false;
        if (!clears) return;
        m_log.Clear();
        // The content must shrink with the emptied log, or the scroll bars would keep the old
        // extent.
        ScrollToFirst();
    }

    private float WidthOf(string line)
    {
        // Overwrites the ruler's text. The line height was taken beforehand, so this does not
        // disturb it.
        ruler.Text = line;
        return ruler.WishWidth;
    }

    /// <summary>
    /// Runs after each change to the log, to carry its size and first line over to the scroll view.
    /// Without it, Draw would read the old scroll position back and undo the anchoring.
    /// </summary>
    private void ScrollToFirst()
    {
        // Never smaller than the view, even for an empty log.
        content.Size = Vector2.Max(view.Size, new Vector2(m_log.width, m_log.lines * m_lineHeight));
        content.Offset = content.Offset with { Y = m_log.lines - m_amountOfLines < 1 ? 0 : m_log.first * m_lineHeight };
    }

    private void Draw()
    {
        // The question, the opener and the window exclude each other, and the question goes before
        // the other two.
        question.On = m_clearPopUp;
        opener.On = !m_clearPopUp && m_minimized;
        window.On = !m_clearPopUp && !m_minimized;
        if (!window.On) return;
        // The scroll position decides the first line. The cast drops a partly scrolled line, and
        // an offset above the top counts as 0.
        m_log.SetFirstVisible(Math.Max(0, (int)(content.Offset.Y / m_lineHeight)));
        var row = 0;
        // Yields at most m_amountOfLines lines, which is also the number of rows, so the row index
        // stays in range.
        foreach (var line in m_log.GetVisibleLines())
        {
            (rows[row].Text, rows[row].Colour) = (line.text, ColourOf(line.type));
            // The rows are not children of the content, so they follow its sideways scrolling by
            // hand. Vertically they stay put and only their text changes.
            rows[row].Area.Offset = new Vector2(content.Offset.X, -row * m_lineHeight);
            row++;
        }
        // Rows without a line are blanked, or they would keep the text of an earlier draw.
        for (; row < rows.Count; row++) rows[row].Text = "";
    }

    private static Colour ColourOf(LogKind type) => type switch
    {
        LogKind.Error => orange,
        LogKind.Warning => yellow,
        LogKind.Exception => red,
        _ => Colour.White,
    };
}
