/*
 * Checks tweens, screen transitions and tween clocks by stepping simulated frames and reading the
 * state that results. The usual path is to make a Thing, begin a tween or transition on it,
 * advance with Frames, then compare position, colour or activity. Thirty frames make one second of
 * unscaled time, so a tween of 1 second is half done after Frames(15). The frame counts in the
 * tests follow from that, often with a frame or two to spare. Clock.Scale belongs to the whole
 * game, and tests set it to 0 to tell game time from time that runs on in a pause.
 */
using TransitionFramework;

namespace SharkTide.GameTests;

/// <summary>The small animations of menus and HUD, and what shows and hides by transitions.</summary>
public sealed class TweenTests : FreshGame
{
    private const Tween.TweenType Place = Tween.TweenType.LocalPosition;
    private static readonly Vector3 there = new(4, 0, 2);

    /// <summary>
    /// Half of the straight way is (2, 0, 1). Accelerate has covered 1 - cos 45° = 0.2929 of the
    /// whole, so x is 4 * 0.2929 = 1.1716; Decelerate has covered sin 45° = 0.7071. ParabolaZ adds
    /// 2 to the straight z of 1, while y must be 0 in every row, ParabolaY included.
    /// </summary>
    [Theory]
    [InlineData(Tween.TweenEffect.Lineal, 2, 1)]
    [InlineData(Tween.TweenEffect.ParabolaY, 2, 1)]
    [InlineData(Tween.TweenEffect.Accelerate, 1.1716, 0.5858)]
    [InlineData(Tween.TweenEffect.Decelerate, 2.8284, 1.4142)]
    [InlineData(Tween.TweenEffect.PingPong, 0, 0)]
    [InlineData(Tween.TweenEffect.ParabolaZ, 2, 3)]
    public void Effects_stand_here_at_half_time(Tween.TweenEffect effect, float x, float z)
    {
        var thing = new Thing("t");
        Tween.Begin(thing, default, there, 1, Place, effect);
        Frames(15);
        Assert.True((thing.LocalPosition - new Vector3(x, 0, z)).Length() < 0.001f, thing.LocalPosition.ToString());
    }

    [Fact]
    public void A_callback_may_start_the_next_play_with_its_own()
    {
        var thing = new Thing("t");
        var tween = thing.Add<Tween>();
        Assert.False(tween.IsRunning());
        tween.m_to = there;
        var said = new List<string>();
        // A duration of 0 ends in the first frame, and its callback starts the way back on the
        // same tween. The finished play must not clear the new play or its callback, so the tween
        // still counts as running after that frame.
        tween.Play(0, () => { said.Add("there"); tween.PlayInverse(0.1f, () => said.Add("back")); });
        Frames(1);
        Assert.Equal(["there"], said);
        Assert.Equal((there, true), (thing.LocalPosition, tween.IsRunning()));
        // The way back takes 0.1 seconds, three frames; the fourth is spare.
        Frames(4);
        Assert.Equal(["there", "back"], said);
        Assert.Equal((Vector3.Zero, false), (thing.LocalPosition, tween.IsRunning()));
    }

    [Fact]
    public void In_a_paused_game_tweens_run_and_delays_wait()
    {
        var (thing, late) = (new Thing("t"), new Thing("late"));
        Clock.Scale = 0;
        Tween.Begin(thing, there, 0.1f, Place, Tween.TweenEffect.Lineal);
        var delayed = late.Add<Tween>();
        (delayed.m_to, delayed.m_tweenDuration) = (there, 0);
        // The delay counts scaled time, so it stands still while the scale is 0, whereas the tween
        // begun above finishes. With a duration of 0 the late object jumps to its goal as soon as
        // the delay is over.
        delayed.PlayDelayed(0.1f);
        Frames(10);
        Assert.Equal((there, Vector3.Zero), (thing.LocalPosition, late.LocalPosition));
        Clock.Scale = 1;
        Frames(6);
        Assert.Equal(there, late.LocalPosition);
    }

    [Fact]
    public void A_loop_rests_between_passes_and_reports_once()
    {
        var thing = new Thing("t");
        var tween = thing.Add<Tween>();
        (tween.m_loop, tween.m_tweenTimeInterval, tween.m_to) = (true, 0.5f, there);
        var calls = 0;
        // A pass takes 6 frames and the rest 15. Frame 20 therefore falls in the rest at the goal
        // and frame 24 in the second pass. The 60 frames after that hold further passes, yet the
        // callback has run only for the first.
        tween.Play(0.2f, () => calls++);
        Frames(20);
        Assert.Equal(there, thing.LocalPosition);
        Frames(4);
        Assert.NotEqual(there, thing.LocalPosition);
        Frames(60);
        Assert.Equal(1, calls);
    }

    [Fact]
    [LogsFault("hasn't a graphic")]
    public void Colours_run_both_ways_and_need_something_to_colour()
    {
        var thing = new Thing("t");
        var image = thing.Add<Image>();
        var tween = Tween.Begin(thing, Colour.White, Colour.Clear, 0.1f);
        Frames(4);
        Assert.Equal(0, image.Alpha);
        // Playing backwards starts from the clear end, so the alpha must still be 0 right after
        // the call and reach 1 only after the full second.
        tween.PlayInverse(1);
        Assert.Equal(0, image.Alpha);
        Frames(31);
        Assert.Equal(1, image.Alpha);
        // Without an Image there is nothing to colour: Begin still returns a tween, but one that
        // isn't running, and the reason is the last pending console line.
        Assert.False(Tween.Begin(new Thing("bare"), Colour.White, Colour.Clear, 1).IsRunning());
        Assert.Equal("bare Target for tween Color hasn't a graphic component", SimpleConsole.Instance.PendingLines[^1]);
    }

    [Fact]
    public void A_tween_begun_on_a_switched_off_object_plays_when_it_comes_on()
    {
        var thing = new Thing("t") { On = false };
        Tween.Begin(thing, there, 0.1f, Place, Tween.TweenEffect.Lineal);
        // Five frames are more than the tween's 0.1 seconds, so a tween that ran while its object
        // was off would have arrived by now.
        Frames(5);
        Assert.Equal(Vector3.Zero, thing.LocalPosition);
        thing.On = true;
        Frames(4);
        Assert.Equal(there, thing.LocalPosition);
    }

    [Fact]
    public void An_observed_number_falls_at_once_and_rises_slowly()
    {
        var subject = new Subject<float>(3);
        var view = new Thing("bar").Add<FloatView>();
        (view.instantWhenDecreasing, view.tweenDuration) = (true, 1);
        view.Model = subject;
        Assert.Equal((3, view), (view.GetStartValue(), subject.View));
        // A fall from 3 to 1 is taken over without a frame passing. The rise from 1 to 5 lasts
        // tweenDuration, so half a second later the view stands at 3.
        subject.SetValue(1).Begin();
        Assert.Equal(1, view.GetStartValue());
        subject.SetValue(5).Begin();
        Frames(15);
        Assert.Equal(3, view.GetStartValue(), 2);
        // Taking the model away must also remove the view's listener, or the subject would go on
        // holding the view.
        view.Model = null;
        Assert.False(subject.HasChangedListener);
    }

    [Fact]
    public void Moving_things_make_no_garbage()
    {
        // A duration of 9 seconds keeps all 200 movers busy through the 45 frames. The first 15
        // frames stay outside the measurement, so the cost of starting isn't counted. The measured
        // 30 frames hold some 6000 updates, so even one unit of garbage in each would break the
        // limit of 500.
        for (var i = 0; i < 100; i++)
        {
            Tween.Begin(new Thing("a"), there, 9, Place, Tween.TweenEffect.Accelerate);
            TweenFactory.MoveTo(new Thing("b"), there, duration: 9, easer: TweenFactory.GetEaserByName("EaseOut")).Begin();
        }
        Frames(15);
        Assert.InRange(Garbage.Measure(static () => Frames(30)), 0, 500);
    }

    /// <summary>
    /// Gives a transitioner a Thing of its own, since hiding switches that whole Thing off.
    /// </summary>
    private static T Screen<T>(string name) where T : ScreenTransitioner, new() => new Thing(name).Add<T>();

    [Fact]
    public void An_instant_hide_puts_the_screen_away_within_the_call()
    {
        var screen = Screen<MoveScreenTransitioner>("screen");
        screen.hideEndOffset = there;
        var button = screen.Thing.Add<ScreenTransitionerButton>();
        screen.temporarilyDisableChildButtonsWhileHidden = true;
        var clicks = 0;
        button.Clicked += (_, _) => clicks++;
        // No frame is stepped here: position and activity must be final when Hide returns.
        screen.Hide();
        Assert.Equal((there, false), (screen.Thing.LocalPosition, screen.Thing.IsActive));
        // OnClick does nothing while the screen is hidden, but Click(true) gets through, so the
        // count is 1. After Show, OnClick counts again and makes it 2.
        button.OnClick();
        button.Click(true);
        Assert.Equal(1, clicks);
        screen.Show();
        button.OnClick();
        Assert.Equal((Vector3.Zero, true, 2), (screen.Thing.LocalPosition, screen.Thing.IsActive, clicks));
    }

    /// <summary>The shark's shield flashes like this: the next show may come at any moment of a hide.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(14)]
    public void A_show_during_a_hide_goes_on_from_there(int frames)
    {
        var shield = new Thing("shield");
        var view = shield.Add<MeshView>();
        view.Material = new Material("Creature");
        var tint = shield.Add<TintScreenTransitioner>();
        tint.Output(1);
        // The hide takes 15 frames, so the alpha is 0.8 after 3 of them and about 0.067 after 14.
        tint.GetHideTransition(true).Begin();
        Frames(frames);
        Assert.Equal(1 - frames / 15f, view.OwnMaterial.GetColour("_Color").A, 3);
        // The show takes over from the current alpha. The shield must still be active at the end:
        // the interrupted hide may not finish later and switch it off.
        tint.GetShowTransition(false).Begin();
        Frames(16);
        Assert.Equal((1, true), (view.OwnMaterial.GetColour("_Color").A, shield.IsActive));
    }

    [Fact]
    public void A_stack_shows_its_top_screen()
    {
        var stack = Screen<ScreenTransitionerStack>("stack");
        var (one, two) = (Screen<ScaleScreenTransitioner>("one"), Screen<ScaleScreenTransitioner>("two"));
        one.hideOnStart = two.hideOnStart = true;
        Frames(1);
        (bool, bool) Shown() { Frames(17); return (one.Thing.IsActive, two.Thing.IsActive); }
        Assert.Equal((false, false), Shown());
        stack.PushScreen(one).Begin();
        Assert.Equal((true, false), Shown());
        stack.PushScreen(two).Begin();
        Assert.Equal((false, true), Shown());
        stack.PopScreen().Begin();
        Assert.Equal((true, false), Shown());
        // Popping the stack that was just emptied must be harmless, and Peek then gives null.
        stack.ClearStack().Begin();
        stack.PopScreen().Begin();
        Assert.Equal((false, false), Shown());
        Assert.Null(stack.Peek());
    }

    [Fact]
    public void A_screen_turns_in_to_where_it_was_made_and_turns_away()
    {
        var screen = Screen<RotateScreenTransitioner>("card");
        (screen.showStartOffset, screen.hideEndOffset) = (new Vector3(0, 0, 90), new Vector3(0, 0, 40));
        Frames(1);
        screen.GetHideTransition(false).Begin();
        Frames(20);
        Assert.Equal(40, screen.Thing.LocalAngles.Z, 0.1f);
        // The show starts at its own offset of 90 rather than at the 40 where the hide ended; that
        // is why the angle lies above 40 after five frames.
        screen.GetShowTransition(false).Begin();
        Frames(5);
        Assert.InRange(screen.Thing.LocalAngles.Z, 41, 89);
        Frames(20);
        // Right.X is 1 at both 0 and 360 degrees, so it doesn't matter which of them the angle
        // reads as.
        Assert.Equal(1, screen.Thing.Right.X, 0.001f);
    }

    [Fact]
    public void Ornaments_fade_spin_bob_and_swing_without_end()
    {
        var star = Ui.Image(Ui.Canvas("Show"), Icons.Star);
        star.Add<FadeTween>().m_duration = 1;
        star.Add<TweenRotation>();
        star.Add<TweenTricks>().m_localYPositionCurve = Curve.Straight((0, 0), (1, 30));
        // The lamp is made switched off. The assignments below run from left to right with On
        // last, so it comes on with its material and start colour already set.
        var lamp = new Thing("lamp") { On = false }.Add<MeshView>();
        (lamp.Material, lamp.Add<ZELKTweenColor>().m_from, lamp.Thing.On) = (new Material("creature"), Colour.Black, true);
        var seen = new List<(float Alpha, float Height, float Red)>();
        for (var i = 0; i < 70; i++)
        {
            Frames(1);
            seen.Add((star.Alpha, star.Thing.LocalPosition.Y, lamp.OwnMaterial.GetColour("_Tint").R));
        }
        // The alpha falls from 1 to 0 in one second and then climbs: 0.8 after 6 frames, 0.2 after
        // 36. The height repeats every second and rises 15 in half of one, and the reds half a
        // second apart add up to 1. The star turns 12 degrees a frame, 840 in all, which is 120
        // past two full turns.
        Assert.Equal(0.8f, seen[5].Alpha, 0.05f);
        Assert.Equal(0.2f, seen[35].Alpha, 0.07f);
        Assert.Equal(seen[10].Height, seen[40].Height, 1.1f);
        Assert.Equal(15, seen[25].Height - seen[10].Height, 0.1f);
        Assert.Equal(1, seen[6].Red + seen[21].Red, 0.01f);
        Assert.Equal(-MathF.Sin(70 * 12 * Maths.ToRadians), star.Thing.Right.Y, 0.01f);
    }

    [Fact]
    public void One_clock_ticks_in_steps_of_game_time_and_another_goes_on_in_a_pause()
    {
        var (stepped, outside) = (0f, 0f);
        new Thing("steps").Add<IntervalClock>().Ticked += seconds => stepped += seconds;
        new Thing("date").Add<DateTimeTweenClock>().Ticked += seconds => outside += seconds;
        Frames(45);
        Clock.Scale = 0;
        Frames(45);
        // Of the 1.5 seconds of game time only the one full step is reported, and the pause adds
        // nothing. The other clock counts all 90 frames, 3 seconds.
        Assert.Equal(1, stepped);
        Assert.Equal(3, outside, 0.1f);
    }

    [Fact]
    public void A_button_puts_its_screen_on_the_stack_and_the_back_key_takes_it_off()
    {
        Scenes.LoadNow("MovementShow");
        Frames(20);
        var opener = World.FindAll<StackButton>().Find(static button => button.screenToPush.Alive())!;
        opener.Get<Button>()!.Click();
        Frames(20);
        Assert.True(opener.screenToPush!.Thing.IsActive);
        Input.Set(Key.Escape, true);
        Frames(20);
        Assert.False(opener.screenToPush.Thing.IsActive);
    }

    [Fact]
    public void A_composite_hides_its_parts_in_turn()
    {
        var all = Screen<CompositeScreenTransitioner>("all");
        var parts = new List<ScaleScreenTransitioner>();
        for (var i = 0; i < 3; i++) parts.Add(new Thing("part" + i, all.Thing).Add<ScaleScreenTransitioner>());
        // The parts must exist before they are collected.
        all.CollectChildren();
        all.compositionType = CompositeScreenTransitioner.CompositionType.Serial;
        all.GetHideTransition(false).Begin();
        Frames(20);
        // In series the last part goes first. Twenty frames are enough for one part and too few
        // for two; after 50 all three are gone and the parent is switched off as well.
        Assert.Equal([true, true, false], parts.ConvertAll(p => p.Thing.IsActive));
        Frames(30);
        Assert.False(all.Thing.IsActive);
    }
}
