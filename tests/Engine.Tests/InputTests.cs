/*
 * Checks how raw key, stick, pointer and finger states become what the game sees frame by frame.
 * Most tests feed states in through Input.Set, step the loop with Frames and then ask Input, so
 * the order of Set and Frames calls matters: whatever changes between two frames is judged at the
 * next one. The expected axis values rest on a frame of a thirtieth of a second. Input is static,
 * so each test counts on starting without keys left over from another.
 */
namespace SharkTide.EngineTests;

public sealed class InputTests : FreshGame
{
    /// <summary>
    /// Words keep their trailing space, so a fresh press reads "down held " and a key at rest reads
    /// "".
    /// </summary>
    private static string Seen(string button) =>
        (Input.IsDown(button) ? "down " : "") + (Input.IsHeld(button) ? "held " : "") + (Input.IsUp(button) ? "up" : "");

    [Fact]
    public void A_press_shorter_than_a_frame_is_seen_by_one_frame()
    {
        Input.Set(Key.Space, true);
        Input.Set(Key.Space, false);
        Frames(1);
        // Press and release both came before this frame, yet it sees the press; the release is
        // held back for the next frame.
        Assert.Equal("down held ", Seen("Action"));
        Frames(1);
        Assert.Equal("up", Seen("Action"));
        Frames(1);
        Assert.Equal("", Seen("Action"));
    }

    [Fact]
    public void Letting_go_and_pressing_again_between_frames_is_a_second_press()
    {
        Input.Set("Action", true);
        Frames(2);
        Assert.Equal("held ", Seen("Action"));
        Input.Set("Action", false);
        Input.Set("Action", true);
        Frames(1);
        // The key was already held, so the release has to be shown first and the new press a frame
        // later. Merged into one frame, the two changes would look like an unbroken hold.
        Assert.Equal("up", Seen("Action"));
        Frames(1);
        Assert.Equal("down held ", Seen("Action"));
    }

    [Fact]
    public void Keys_as_axes_rise_and_fall_in_a_third_of_a_second_and_snap_on_reversal()
    {
        Assert.Equal(0, Input.Axis("Horizontal"));
        Input.Set(Key.D, true);
        Frames(5);
        // The ramp runs at 3 units a second, so five frames of 1/30 s give 0.5, while AxisNow has
        // no ramp.
        Assert.Equal(0.5f, Input.Axis("Horizontal"), 3);
        Assert.Equal(1, Input.AxisNow("Horizontal"));
        // Eleven frames would make 1.1; the exact comparison shows that the ramp stops at 1.
        Frames(6);
        Assert.Equal(1, Input.Axis("Horizontal"));
        Input.Set(Key.D, false);
        Input.Set(Key.Left, true);
        Frames(1);
        // On reversal the value drops from 1 to 0 and takes its first step of 0.1 the other way,
        // all in one frame.
        Assert.Equal(-0.1f, Input.Axis("Horizontal"), 3);
        Input.Set(Key.Left, false);
        Frames(2);
        Assert.Equal(0, Input.Axis("Horizontal"));
        Input.Set(Stick.LeftY, 0.6f);
        Frames(1);
        // A stick skips the ramp and gives its full value after one frame.
        Assert.Equal(0.6f, Input.Axis("Vertical"));
    }

    [Fact]
    public void The_mouse_is_finger_0_while_its_left_button_is_held()
    {
        var phases = new List<TouchPhase>();
        Input.SetPointer(new Vector2(100, 200));
        Frames(1);
        Assert.Empty(Input.Touches);
        Input.Set(Key.MouseLeft, true);
        Input.SetFinger(2, true, new Vector2(5, 5));
        for (var i = 0; i < 4; i++)
        {
            Frames(1);
            phases.Add(Input.Touches[0].Phase);
            // Each change is made after a frame has been read, so it shows up in the next phase:
            // this move gives Moved, and the release at i == 2 gives Ended.
            if (i == 0) Input.SetPointer(new Vector2(110, 200));
            if (i == 2) Input.Set(Key.MouseLeft, false);
        }
        Assert.Equal([TouchPhase.Began, TouchPhase.Moved, TouchPhase.Stationary, TouchPhase.Ended], phases);
        Frames(1);
        // The ended mouse finger has left the list, so finger 2 moves up to index 0.
        Assert.Equal((2, TouchPhase.Stationary), (Input.Touches[0].Finger, Input.Touches[0].Phase));
    }

    [Theory]
    [InlineData(1920, 1080, 0, 0, 0, 1080)]
    [InlineData(1280, 720, 640, 720, 960, 0)]
    [InlineData(1920, 1200, 0, 60, 0, 1080)]
    [InlineData(2560, 1080, 320, 540, 0, 540)]
    public void Pixels_become_canvas_units_inside_the_bars(float width, float height, float x, float y, float canvasX, float canvasY)
    {
        // Pixels count down from the top, canvas units up from the bottom of 1920 by 1080. A
        // 1920x1200 window has bars of 60 above and below, so pixel row 60 is canvas height 1080;
        // a 2560x1080 window has side bars of 320.
        var at = Input.ToCanvas(new Vector2(x, y), new Vector2(width, height));
        Assert.True((at - new Vector2(canvasX, canvasY)).Length() < 0.01f, at.ToString());
    }

    [Theory]
    [InlineData(Key.LeftAlt, Key.Enter)]
    [InlineData(Key.Enter, Key.LeftAlt)]
    public void What_is_pressed_with_Alt_is_for_the_system_however_short_it_was(Key letGoFirst, Key letGoLast)
    {
        foreach (var key in (Key[])[Key.LeftAlt, Key.Enter]) Input.Set(key, true);
        Input.Set(letGoFirst, false);
        Input.Set(letGoLast, false);
        Frames(1);
        // Both keys are up again before the frame, so Enter must be judged by whether Alt was down
        // when it was pressed, whichever was let go first.
        Assert.False(Input.IsDown(Key.Enter));
        Frames(1);
        Input.Set(Key.Enter, true);
        Frames(1);
        Assert.True(Input.IsDown(Key.Enter));
    }

    [Fact]
    public void The_game_does_not_hear_what_is_meant_for_others()
    {
        // The key stays down after the call, so later checks meet keys that are still held.
        bool Hears(Key key)
        {
            Input.Set(key, true);
            Frames(1);
            return Input.IsHeld(key);
        }

        Input.Set(Key.LeftAlt, true);
        Assert.False(Hears(Key.Enter));
        Input.Set(Key.LeftAlt, false);
        // Enter has been down since Alt was, and letting go of Alt must not turn it into a press.
        Assert.False(Hears(Key.Enter));
        Input.Set(Key.LeftControl, true);
        Assert.True(Hears(Key.E));
        Assert.False(Hears(Key.Space));
        Assert.True(Hears(Key.GamepadSouth));
        Window.HasFocus = false;
        Input.Set(Stick.LeftX, 1);
        Assert.False(Hears(Key.GamepadSouth));
        Assert.Equal(0, Input.Axis("Horizontal"));
        Window.HasFocus = true;
        // The click that brings the player back, however long he holds it.
        Assert.False(Hears(Key.MouseLeft));
        Frames(20);
        Assert.False(Hears(Key.MouseLeft));
        // The stick was pushed while the window had no focus and is heard again once focus is
        // back, unlike the held mouse button.
        Assert.Equal(1, Input.Axis("Horizontal"));
        // Keys that went unheard count again after a release, which needs frames of its own to be
        // noticed.
        foreach (var key in (Key[])[Key.Enter, Key.GamepadSouth, Key.MouseLeft]) Input.Set(key, false);
        Frames(2);
        Assert.True(Hears(Key.Enter) && Hears(Key.GamepadSouth) && Hears(Key.MouseLeft));
    }
}
