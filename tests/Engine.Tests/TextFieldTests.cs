/*
 * Drives a text field through simulated keys, typed text, the clipboard, clicks and a gamepad, and
 * checks its text, caret and selection. The constructor puts a field of six characters above a
 * button and focuses it, so what is struck goes into the field. Press and Strike let frames pass
 * after each input because the interface takes it up when a frame runs. The button shows whether a
 * key meant for writing also reaches its neighbour.
 */
namespace SharkTide.EngineTests;

public sealed class TextFieldTests : FreshGame
{
    private readonly TextField field;
    private readonly Button below;
    private int clicks;

    public TextFieldTests()
    {
        var canvas = Ui.Canvas("Form");
        field = Ui.Field(canvas, "名字", 6, default, new Vector2(600, 100));
        below = Ui.Button(canvas, "好", Skin.Buy, new Vector2(0, -200), new Vector2(300, 100), () => clicks++);
        field.Focus();
    }

    /// <summary>
    /// Down for one frame and up for the next, so that the same key can be pressed again straight
    /// away.
    /// </summary>
    private static void Press(Key key)
    {
        Input.Set(key, true);
        Frames(1);
        Input.Set(key, false);
        Frames(1);
    }

    /// <summary>
    /// The fish takes two UTF-16 units: after 12345 it would make seven, so it is dropped whole,
    /// not cut in half. One Backspace or one Right likewise passes over both units.
    /// </summary>
    [Theory]
    [InlineData("小鲨 Left 白", "小白鲨")]
    [InlineData("abc Home Delete End Backspace", "b")]
    [InlineData("Backspace Delete Left Right a", "a")]
    [InlineData("1234 56789", "123456")]
    [InlineData("12345🦈", "12345")]
    [InlineData("a🦈b Left Backspace", "ab")]
    [InlineData("a🦈b Home Right Right x", "a🦈xb")]
    public void Keys_edit_whole_characters_within_the_limit(string strokes, string expected)
    {
        Strike(strokes);
        Assert.Equal(expected, field.Text);
    }

    private static void Strike(string strokes)
    {
        foreach (var stroke in strokes.Split(' '))
        {
            // Words of three letters or more with a capital first are names of keys; anything else
            // is typed as text.
            if (stroke.Length > 2 && char.IsUpper(stroke[0])) Press(Enum.Parse<Key>(stroke));
            else { Input.Type(stroke); Frames(1); }
        }
    }

    /// <summary>
    /// Writing, Backspace and Delete act on the whole marked text, while Home and End drop the mark
    /// and only move the caret: Home Delete takes away just the first character.
    /// </summary>
    [Theory]
    [InlineData("白", "白")]
    [InlineData("123456", "123456")]
    [InlineData("Backspace", "")]
    [InlineData("Delete a", "a")]
    [InlineData("Home Delete", "鲨鱼")]
    [InlineData("End !", "小鲨鱼!")]
    public void What_is_written_takes_the_place_of_what_was_marked(string strokes, string expected)
    {
        field.Text = "小鲨鱼";
        field.Mark();
        Strike(strokes);
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void Pasting_drops_line_breaks_and_a_click_places_the_caret()
    {
        Input.Clipboard = "深蓝\r\n海洋里的鲨鱼";
        Input.Set(Key.LeftControl, true);
        Press(Key.V);
        Assert.Equal("深蓝海洋里的", field.Text);
        // The field is 600 wide around 960, so it begins at 660. After 30 of margin and two
        // characters of 48, the click falls 10 into the third, nearest to place 2.
        Interface.ClickAt(660 + 30 + 2 * 48 + 10, 540);
        Assert.Equal(2, field.CaretAt);
    }

    [Fact]
    public void While_one_writes_keys_neither_steer_nor_press_and_down_leaves_the_field()
    {
        string? submitted = null;
        field.Submitted += text => submitted = text;
        // S would steer down and Space would press Action if the field did not keep them.
        Input.Set(Key.S, true);
        Input.Set(Key.Space, true);
        Input.Type("s ");
        Frames(1);
        Assert.Equal((0, false, true), (Input.AxisNow("Vertical"), Input.IsHeld("Action"), field.IsSelected));
        Input.Set(Key.S, false);
        Press(Key.Enter);
        // Enter hands over the text and does not also press the button below.
        Assert.Equal(("s ", 0), (submitted, clicks));
        Press(Key.Down);
        Assert.True(below.IsSelected);
    }

    [Fact]
    public void A_gamepad_writes_with_keys_on_the_screen_which_keep_its_buttons_from_the_game()
    {
        // What appears with a press can only be meant by a later one.
        void OpenKeys()
        {
            Frames(20);
            Press(Key.GamepadSouth);
            Frames(20);
        }
        OpenKeys();
        foreach (var key in new[] { Key.GamepadSouth, Key.GamepadRight, Key.GamepadSouth }) Press(key);
        Input.Set(Key.GamepadEast, true);
        Frames(1);
        // The press that closes the keys must not also count as Back for the game.
        Assert.False(Input.IsDown("Back"));
        Frames(1);
        Assert.Equal(("GH", true, null), (field.Text, field.IsSelected, World.Find("ScreenKeyboard")));
        OpenKeys();
        Interface.Selected = World.Find("ScreenKeyboard")!.FindBelow("Done");
        Press(Key.GamepadSouth);
        // Done moves the selection to the button, and the same press must not click it.
        Assert.Equal((true, null, 0), (below.IsSelected, World.Find("ScreenKeyboard"), clicks));
    }

    /// <summary>
    /// Space and Enter press the chosen key on the screen. A real letter or Backspace closes the
    /// keys and goes to the field, so the Left after "a" moves the caret and d lands before it.
    /// </summary>
    [Theory]
    [InlineData("Right Right Space Enter", "鲨HH", true)]
    [InlineData("Space a Left d", "鲨Gda", false)]
    [InlineData("Backspace", "", false)]
    [InlineData("N", "鲨", false)]
    public void Arrows_move_over_the_keys_on_the_screen_and_whatever_writes_goes_into_the_field(string strokes, string expected, bool isOpen)
    {
        field.Text = "鲨";
        ScreenKeyboard.Open(field);
        Frames(20);
        foreach (var stroke in strokes.Split(' '))
        {
            // The input method may keep a letter.
            if (char.IsLower(stroke[0])) Input.Type(stroke);
            // Ignoring case lets "a" stand for the key A as well as for the typed letter.
            Press(Enum.Parse<Key>(stroke, ignoreCase: true));
        }
        Assert.Equal((expected, isOpen), (field.Text, World.Find("ScreenKeyboard") != null));
    }
}
