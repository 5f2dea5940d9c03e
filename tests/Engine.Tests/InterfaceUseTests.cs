/*
 * Checks how clicks, keys, drags and the wheel reach buttons, sliders and lists, and what keeps a
 * press from getting through. Buttons write their name into a shared list when pressed, and the
 * tests compare that list with the presses they expect. Some tests call Interface directly, which
 * acts at once; others set Input and step frames, which brings in timing at a thirtieth of a
 * second per frame. The constructor empties the list and makes a new canvas before each test.
 */
namespace SharkTide.EngineTests;

public sealed class InterfaceUseTests : FreshGame
{
    /// <summary>
    /// Static so that Speaker, which knows nothing of the test instance, can write to it; the
    /// constructor has to replace it or words would carry over between tests.
    /// </summary>
    private static List<string> said = [];
    private readonly Thing canvas;

    public InterfaceUseTests()
    {
        said = [];
        canvas = Ui.Canvas("Canvas");
    }

    /// <summary>
    /// Holds one plain value and one reference, so that copying a template can be checked for both.
    /// </summary>
    private sealed class Speaker : Component
    {
        [Stored] public string Word = "";
        [Stored] public Button? Ear;
        public void Speak() => said.Add(Word);
    }

    /// <summary>
    /// Position counts from the parent's centre. The name serves as text, as the Thing's name and
    /// as the word written on a press.
    /// </summary>
    private Button Make(string name, float x, float y, Thing? parent = null) =>
        Ui.Button(parent ?? canvas, name, Skin.Go, new(x, y), new(100, 50), () => said.Add(name), name);

    /// <summary>
    /// Takes offsets from the canvas centre with y up and turns them into window coordinates, where
    /// y counts down.
    /// </summary>
    private static Thing? Click(float x, float y) => Interface.ClickAt(960 + x, 540 - y);

    [Fact]
    public void A_click_reaches_the_topmost_thing_that_can_be_touched()
    {
        Make("below", 0, 0);
        var above = Make("above", 20, 0);
        Assert.Equal("above", Click(0, 0)?.Name);
        // The button above covers -30 to 70 and the one below -50 to 50, so only the lower one is
        // hit at -45.
        Assert.Equal("below", Click(-45, 0)?.Name);
        Assert.Null(Click(300, 0));
        above.IsInteractable = false;
        // A button that is not interactable still catches the click, so this adds no word; the one
        // below is reached after the upper is switched off.
        Click(0, 0);
        above.Thing.On = false;
        Click(0, 0);
        Assert.Equal(["above", "below", "below"], said);
        Ui.Veil(canvas);
        // The veil covers the whole canvas and swallows the click, so the count stays at 3.
        Click(0, 0);
        Assert.Equal(3, said.Count);
    }

    [Fact]
    public void Groups_and_masks_rule_what_is_below_them()
    {
        var panel = Ui.Area(canvas, "panel", default, new(200, 200)).Thing;
        Make("behind", 0, 0);
        // Children later in order lie on top, so the panel now covers the button behind it.
        panel.SiblingIndex = 1;
        Make("inside", 0, 0, panel);
        Make("outside", 0, 300, panel);
        var group = panel.Add<Group>();
        var mask = panel.Add<Mask>();
        Click(0, 0);
        // The button at height 300 lies outside the panel's 200 by 200, and the mask hides it from
        // clicks as well; switching the mask off lets the next click through.
        Click(0, 300);
        mask.On = false;
        Click(0, 300);
        group.IsInteractable = false;
        // The group makes its buttons deaf, but they still catch the click; only when it is not
        // touchable either does the click fall through to the button behind.
        Click(0, 0);
        group.IsTouchable = false;
        Click(0, 0);
        Assert.Equal(["inside", "outside", "behind"], said);
    }

    [Fact]
    public void Handlers_go_with_the_copies_of_a_template()
    {
        var template = Templates.Dormant("popup");
        var speaker = template.Add<Speaker>();
        var word = Ui.Label(template, "起", 30);
        var button = Ui.Button(template, "好", Skin.Go, default, new(100, 50));
        // One handler is a method of a component, the other a lambda that captures the label. In a
        // copy, both have to point at the copy's own parts.
        button.Clicked += speaker.Speak;
        button.Clicked += () => said.Add(word.Text);
        speaker.Ear = button;
        var copies = new[] { "一", "二" }.Select(name =>
        {
            var copy = Templates.Make(template, under: canvas);
            copy.Get<Speaker>()!.Word = name;
            copy.GetBelow<Label>()!.Text = name + name;
            return copy;
        }).ToArray();
        Assert.Equal(new Vector3(960, 540, 0), copies[0].Position);
        copies[0].Get<Speaker>()!.Ear!.Click();
        // Both copies lie at the centre, and the second is on top, so it answers with its own word
        // and label.
        Click(0, 0);
        Assert.Equal(["一", "一一", "二", "二二"], said);
    }

    [Fact]
    [LogsFault("on purpose")]
    public void A_handler_that_throws_hinders_no_other()
    {
        var button = Make("a", 0, 0);
        // Drops the handler from Make, which would otherwise add "a" to the list.
        button.ClearHandlers();
        button.Clicked += () => throw new InvalidOperationException("on purpose");
        button.Clicked += () => said.Add("second");
        button.Click();
        // The exception is logged once and the next handler still runs.
        Assert.Equal(["second"], said);
        Assert.Equal(1, Log.ErrorCount);
    }

    [Fact]
    public void Keys_move_to_the_neighbour_and_never_below_a_popup()
    {
        var start = Ui.Button(canvas, "start", Skin.Go, new(0, -300), new(400, 150), null, "start");
        var left = Make("left", -400, -300);
        var right = Make("right", 400, -280);
        var top = Make("top", 420, 300);
        Make("never", 0, 0).Navigation = Navigation.None;
        var log = new List<string?>();
        void Go(float x, float y) { Interface.Go(new(x, y)); log.Add(Interface.Selected?.Name); }
        // With nothing selected, the first press only picks a starting button.
        Go(0, 1);
        Go(-1, 0);
        // There is nothing further left, so the selection stays where it is.
        Go(-1, 0);
        Go(1, 0);
        Go(1, 0);
        Go(0, 1);
        // A neighbour set by hand wins over the search, which would find "right" much nearer.
        top.Neighbours(below: left);
        Go(0, -1);
        Assert.Equal(["start", "left", "left", "start", "right", "top", "left"], log);

        var popup = Ui.Veil(canvas).Thing;
        var yes = Make("yes", -100, 0, popup);
        Make("no", 100, 0, popup);
        // The selected button now lies under the veil, so it can't be pressed by key either.
        Assert.False(Interface.Submit());
        Interface.Selected = yes.Thing;
        Go(1, 0);
        // Buttons further down belong to what the veil covers, so the selection stays in the
        // popup.
        Go(0, -1);
        Assert.Equal("no", Interface.Selected?.Name);
        Interface.Submit();
        Assert.Equal(["no"], said);
        popup.RemoveNow();
        // A selection does not outlive the Thing it stood on.
        Assert.Null(Interface.Selected);
        start.IsInteractable = false;
        Go(0, 1);
        Assert.NotEqual("start", Interface.Selected?.Name);
    }

    [Fact]
    public void Sideways_keys_keep_to_the_height_of_the_row()
    {
        Make("wallet", 800, 480);
        Make("last", 500, -200);
        Make("lower", 620, -290);
        var start = Make("start", 0, -200);
        Interface.Selected = start.Thing;
        // This press moves nothing, for the selection was set by code and is only shown first;
        // otherwise "lower" would already be the first step.
        Interface.Go(Vector2.UnitX);
        var steps = new List<string?>();
        for (var i = 0; i < 3; i++) { Interface.Go(Vector2.UnitX); steps.Add(Interface.Selected?.Name); }
        // From "lower", the wallet is 180 further right but 770 higher, which is too far off the
        // row to count as its neighbour.
        Assert.Equal(["last", "lower", "lower"], steps);
    }

    [Fact]
    public void What_costs_is_pressed_only_by_who_has_gone_there()
    {
        Make("price", 0, 0).IsCostly = true;
        Input.Set(Key.Enter, true);
        Frames(1);
        Input.Set(Key.Enter, false);
        Frames(1);
        // Enter can press a button that nobody has selected, but not a costly one, and it doesn't
        // select it either.
        Assert.Equal((0, null), (said.Count, Interface.Selected));
        Interface.Go(Vector2.UnitY);
        Interface.Submit();
        Assert.Equal(["price"], said);
    }

    [Fact]
    public void A_list_scrolls_under_the_finger_without_clicking_and_shows_what_is_selected()
    {
        var scroll = Ui.Scroll(canvas, default, new(300, 200), 0);
        for (var i = 0; i < 10; i++) Make($"row{i}", 0, 0, scroll.Content!.Thing);
        Assert.Equal(1, scroll.Part.Y);
        Click(0, 75);
        // Ten rows of 50 stand in a window of 200. Dragging 100 upwards moves the list by two
        // rows, so the same spot then shows row2, and the drag itself clicks nothing.
        Interface.DragAt(960, 600, 960, 500);
        Assert.Equal(["row0"], said);
        Click(0, 75);
        Assert.Equal(["row0", "row2"], said);
        // Gives any movement left from the drag time to end before the wheel is tried.
        Frames(60);
        scroll.Part = new(0, 1);
        Input.SetPointer(new(960, 540));
        Input.TurnWheel(-1);
        Frames(20);
        Assert.InRange(scroll.Part.Y, 0.3f, 0.8f);
        scroll.Part = new(0, 1);
        Interface.Selected = scroll.Content!.Thing.Children[0];
        // The first press only shows where the player is.
        for (var i = 0; i < 10; i++) { Interface.Go(new(0, -1)); Frames(30); }
        Assert.Equal("row9", Interface.Selected?.Name);
        // One press to show the selection and nine to move reach the last row; the list has
        // followed, and 0 is its lower end.
        Assert.Equal(0, scroll.Part.Y, 2);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Enter_leads_to_what_was_out_of_sight_before_it_presses_it(bool isSelected)
    {
        var scroll = Ui.Scroll(canvas, default, new(300, 200), 0);
        for (var i = 0; i < 10; i++) Make($"row{i}", 0, 0, scroll.Content!.Thing);
        var last = scroll.Content!.Thing.Children[9];
        last.Get<Button>()!.IsMain = true;
        Frames(2);
        if (isSelected) Interface.Selected = last;
        // The first Enter only scrolls the row into sight, the second presses it, whether the row
        // was selected or merely marked as main.
        foreach (var pressed in (string[][])[[], ["row9"]])
        {
            Input.Set(Key.Enter, true);
            Frames(1);
            Input.Set(Key.Enter, false);
            Frames(20);
            Assert.Equal(pressed, said);
            // The row's centre has to be hit by the row itself, which proves that it is no longer
            // cut off by the list.
            Assert.Equal(last, Interface.At(last.Get<Area>()!.OnCanvas.Centre)?.Thing);
        }
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_the_keys()
    {
        var slider = Ui.Slider(canvas, 0, 100, 0, default, 500, value => said.Add($"{value:0}"));
        slider.IsWhole = true;
        Click(125, 0);
        Interface.Selected = slider.Thing;
        Interface.Go(new(1, 0));
        Interface.DragAt(960, 540, 3000, 540);
        // The slider is 500 wide, so 125 right of the middle is 375 of 500, or 75; one key step
        // then adds 5, and dragging far past the end stops at 100.
        Assert.Equal("75", said[0]);
        Assert.Equal("80", said[1]);
        Assert.Equal("100", said[^1]);
        Assert.Equal(100, slider.Value);
    }

    [Fact]
    public void Presses_come_from_the_games_input_too()
    {
        Make("a", 0, 0);
        Input.SetPointer(new(960, 540));
        Input.Set(Key.MouseLeft, true);
        Frames(1);
        Input.Set(Key.MouseLeft, false);
        Frames(1);
        // Space presses what is selected and does nothing without it, so the list still holds the
        // mouse click alone; Enter finds the button without a selection.
        Interface.Selected = null;
        Input.Set(Key.Space, true);
        Frames(1);
        Assert.Single(said);
        Input.Set(Key.Enter, true);
        Frames(1);
        Assert.Equal(["a", "a"], said);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    public void A_second_quick_press_is_not_meant_for_what_has_come_meanwhile(Key key)
    {
        // Down for one frame, then up for the given number, so Press(5) repeats every 6 frames.
        void Press(int thenFrames)
        {
            Input.Set(key, true);
            Frames(1);
            Input.Set(key, false);
            Frames(thenFrames);
        }

        Input.SetPointer(new(960, 540));
        var first = Make("first", 0, 0);
        Make("next", 300, 0);
        // Runs after the handler from Make and puts a new button exactly where the old one was,
        // selected too, so that both mouse and key would hit it.
        first.Clicked += () => Interface.Selected = Make("later", 0, 0).Thing;
        Interface.Selected = first.Thing;
        for (var i = 0; i < 5; i++) Press(5);
        // The fifth press comes 24 frames after the first and is still ignored: each quick press
        // in the row prolongs the wait.
        Assert.Equal(["first"], said);
        Frames(6);
        // Twelve frames after the last press, the new button is heard.
        Press(1);
        Assert.Equal(["first", "later"], said);
        // Whoever goes to another one means it.
        if (key == Key.Enter) Input.Set(Key.Right, true);
        else Input.SetPointer(new(1260, 540));
        Frames(1);
        Press(1);
        Assert.Equal("next", said[^1]);
    }

    [Fact]
    public void A_direction_that_the_last_game_has_heard_counts_anew_in_the_next()
    {
        for (var game = 0; game < 2; game++)
        {
            // The key is never let go, so the second round passes only if the reset also forgets
            // that the direction was already heard. The canvas is made anew because the reset
            // comes after the constructor.
            Loop.Reset();
            var button = Make("a", 0, 0, Ui.Canvas("Canvas"));
            Input.Set(Key.Right, true);
            Frames(1);
            Assert.Equal(button.Thing, Interface.Selected);
        }
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    public void Who_presses_three_times_a_second_is_soon_heard_by_what_has_come(Key key)
    {
        Input.SetPointer(new(960, 540));
        var first = Make("first", 0, 0);
        first.Clicked += () => Interface.Selected = Make("later", 0, 0).Thing;
        Interface.Selected = first.Thing;
        for (var i = 0; i < 3; i++)
        {
            Input.Set(key, true);
            Frames(1);
            Input.Set(key, false);
            Frames(9);
        }
        // Presses 10 frames apart are slow enough: one of the two that follow gets through by
        // frame 20, though presses 6 frames apart are still ignored at frame 24.
        Assert.Equal(["first", "later"], said);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    public void Who_hammers_on_while_a_window_is_deaf_does_not_close_it_unseen(Key key)
    {
        Input.SetPointer(new(960, 540));
        var first = Make("first", 0, 0);
        first.Clicked += () =>
        {
            Interface.Selected = Make("window", 0, 0).Thing;
            // 0.7 seconds are 21 frames, but the last of the eight presses comes at frame 42. It
            // is still ignored, since the hammering has not paused.
            Interface.Deafen(0.7f);
        };
        Interface.Selected = first.Thing;
        for (var i = 0; i < 8; i++)
        {
            Input.Set(key, true);
            Frames(1);
            Input.Set(key, false);
            Frames(5);
        }
        Assert.Equal(["first"], said);
    }

    [Theory]
    [InlineData("take 1,500", "take 2,000", 2)]
    [InlineData("1,500", "2,000", 1)]
    public void A_second_quick_press_takes_the_next_reward_but_buys_no_other_ware(string words, string nextWords, int pressed)
    {
        // All buttons share name, place and size here, so their words alone tell them apart.
        Button Make(string text) => Ui.Button(canvas, text, Skin.Go, default, new(100, 50), () => said.Add(text), "Button");
        var first = Make(words);
        first.Clicked += () => { first.Thing.RemoveNow(); Make(nextWords); };
        Input.SetPointer(new(960, 540));
        for (var i = 0; i < 4; i++)
        {
            Input.Set(Key.MouseLeft, i % 2 == 0);
            Frames(3);
        }
        // Two presses, 6 frames apart. Texts that differ only in the figures after "take" count as
        // the same offer and the second press is heard; bare figures that change do not.
        Assert.Equal(pressed, said.Count);
    }
}
