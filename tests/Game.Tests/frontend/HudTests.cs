/*
 * Checks the in-game display against the run beneath it: clock, purse, level, score, light and
 * messages, and the windows and pauses that keys, focus and gamepad bring about. The base class
 * has started the run and shown the display before a case begins, so each one changes the shark,
 * the input or the window, lets frames pass and reads the result. Pause, light and input state are
 * static and outlive the display, which is why several cases check that they return to normal.
 */
namespace SharkTide.GameTests;

public sealed class HudTests : HudGame
{
    /// <summary>
    /// Seconds are cut, not rounded, so 59.9 gives 00:59. Without hours the full hours drop out:
    /// 3605 is one hour and five seconds and shows 00:05, while 3725 with hours gives 1:02:05.
    /// </summary>
    [Theory]
    [InlineData(59.9f, false, "00:59")]
    [InlineData(600, false, "10:00")]
    [InlineData(3605, false, "00:05")]
    [InlineData(3725, true, "1:02:05")]
    public void Times_are_written_like_clocks(float seconds, bool hours, string text) => Assert.Equal(text, Hud.Hud.FormatSeconds(seconds, hours));

    [Fact]
    public void The_clock_turns_with_the_second_of_the_run()
    {
        for (var i = 0; i < 90; i++)
        {
            var before = GameLogic.GameTime;
            Frames(1);
            // The clock may be written before or after the time moves on within a frame, so either
            // second is accepted.
            Assert.Contains(Hud.Hud.m_time!.Text, (string[])[Hud.Hud.FormatSeconds(before, false), Hud.Hud.FormatSeconds(GameLogic.GameTime, false)]);
        }
        Assert.NotEqual("00:00", Hud.Hud.m_time!.Text);
    }

    [Fact]
    public void Coins_that_still_fly_when_a_run_begins_are_counted_once()
    {
        Sharks.AddCurrency(1000, SharkStats.EAddCurrencyMode.None);
        CurrencyManager.Instance!.PlayCurrencies(new Vector3(500, 500, 0), 1000, CurrencyManager.ECurrencyType.Coins, null);
        Frames(2);
        // The display is replaced while the coins are in the air. The new purse must end at the
        // real totals, without adding the arriving coins a second time.
        Show();
        Seconds(3);
        Assert.Equal((Sharks.Currency, Sharks.PremiumCurrency), Hud.Thing.GetBelow<UICurrency>()!.Shown);
    }

    [Fact]
    public void The_contests_light_is_on_while_what_happens_counts()
    {
        var (light, counts) = (Hud.Hud.m_liveEventBadge!, new TransitionFramework.Subject<bool>(false));
        light.Model = counts;
        Assert.False(light.Thing.On);
        // The change of the value takes effect with Begin, and the light must follow at once,
        // without a frame in between.
        counts.SetValue(true).Begin();
        Assert.True(light.Thing.On);
    }

    [Fact]
    public void A_new_level_is_celebrated_once_and_the_highest_one_is_the_last()
    {
        var levels = new List<int>();
        // A level is noted only when it differs from the last one, so the list holds the steps and
        // not the calls. Hud.Level is read directly after the growth is set, with no frame between
        // them.
        void Grow(float growth)
        {
            Shark.growthFactor = growth;
            if (levels.Count == 0 || levels[^1] != Hud.Level) levels.Add(Hud.Level);
        }
        // Low health makes a refill visible: the tiny first growth must leave it at 10, and the
        // later levels must fill it to the maximum.
        Shark.healthPower = 10;
        Grow(0.0001f);
        Assert.Equal((1, 10f), (Hud.Level, Shark.healthPower));
        Assert.False(Messages.m_presetInfo!.IsActive());
        for (var growth = 0f; growth <= 1; growth += 0.01f) Grow(growth);
        // Steps of 0.01 add up inexactly as floats, so full growth is set once more by hand.
        Grow(1);
        Assert.Equal(Sharks.CurrentStats.maxNumLevels, Hud.Level);
        Assert.Equal(Enumerable(1, Hud.Level), levels);
        Assert.Equal(Shark.healthPowerMax, Shark.healthPower);
        Assert.True(Messages.m_presetInfo.IsActive());
        Messages.DesactivateAllTexts();
        // Falling back to half and growing again must not bring the message back, because the
        // highest level has been celebrated already.
        Grow(0.5f);
        Grow(1);
        Assert.False(Messages.m_presetInfo.IsActive());
    }

    /// <summary>
    /// Both ends are included: 1 to 4 gives 1, 2, 3, 4, and an end below the start gives an empty
    /// list.
    /// </summary>
    private static List<int> Enumerable(int from, int to)
    {
        var all = new List<int>();
        for (var i = from; i <= to; i++) all.Add(i);
        return all;
    }

    [Fact]
    public void Coins_fly_to_the_purse_and_the_foot_of_the_screen_stays_free()
    {
        var purse = Hud.Thing.GetBelow<UICurrency>()!.m_coinsPosition!.Get<Area>()!.OnCanvas.Centre;
        // The counter is held as a fraction of the screen, so it is multiplied by the canvas size
        // before it is compared with the purse.
        Assert.InRange(Vector2.Distance(CoinPrize.Counter * Interface.Size, purse), 0, 5);
        foreach (var graphic in Hud.Hud.Thing.GetAllBelow<Graphic>()) Assert.InRange(graphic.Area.OnCanvas.Y, 60, Interface.Size.Y);
    }

    [Fact]
    public void The_score_is_seen_again_when_a_rush_ends_in_the_dark()
    {
        var score = Hud.Hud.m_score!;
        // Points equal to the barrier are enough to start the rush.
        Shark.AwardPointsHealthBoostCoinsGemsGrowth(Sharks.CurrentStats.goldRushPointsBarrier, 0, 0, 0, 0, 0);
        Frames(2);
        Assert.True(Shark.IsGoldRush);
        // The score goes dark at some moment of its blinking; the wait ends there or after 30
        // frames, so it cannot hang.
        for (var i = 0; i < 30 && score.On; i++) Frames(1);
        Assert.False(score.On);
        // In the meantime it is written in another colour.
        Assert.Contains(score.Thing.GetAllBelow<Label>(), one => one.On && one.Text == score.Text && one.Colour != score.Colour);
        while (Shark.IsGoldRush) Frames(1);
        Frames(1);
        // The rush ended while the score was hidden, so both its visibility and its size must have
        // been put back.
        Assert.Equal((true, Vector3.One), (score.On, score.Thing.LocalScale));
    }

    [Fact]
    public void Who_leaves_during_a_rush_sees_the_results_in_plain_light()
    {
        Shark.AwardPointsHealthBoostCoinsGemsGrowth(Sharks.CurrentStats.goldRushPointsBarrier, 0, 0, 0, 0, 0);
        Seconds(1);
        // The rush has to colour the light first, or the zero at the end would prove nothing.
        Assert.True(Stage.Globals.Mood.A > 0.5f);
        Hud.PauseGame();
        Frames(2);
        Popups.GetCurrentPopup<Popup_Pause>()!.OnQuitGameClicked();
        Seconds(1);
        Assert.Equal((FlowManager.EState.ResultsScreen, 0f), (Deza._FlowManager.State, Stage.Globals.Mood.A));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Gloom_and_words_of_death_go_with_a_rescue_and_for_the_results(bool isRescued)
    {
        Shark.healthPower = 0;
        Seconds(1);
        Assert.Equal((1, true), (Stage.Globals.Gloom, Speaks()));
        // The two ways out of death, rescue and leaving the run, must clear the same gloom and
        // words.
        if (isRescued) Shark.ComeBackToLife(fromVideoAd: true); else Hud.QuitRun();
        Seconds(1);
        Assert.Equal((0, false), (Stage.Globals.Gloom, Speaks()));

        static bool Speaks() => GameLogic.Messages is { Thing.On: true, IsQuiet: false };
    }

    /// <summary>The same press must not close the window that it opens.</summary>
    [Theory]
    [InlineData(Key.Escape, typeof(Popup_Pause), Key.Escape)]
    [InlineData(Key.Q, typeof(Popup_MissionsView), Key.Escape)]
    [InlineData(Key.Q, typeof(Popup_MissionsView), Key.Q)]
    [InlineData(Key.GamepadWest, typeof(Popup_MissionsView), Key.GamepadWest)]
    public void A_key_opens_a_window_over_the_paused_run_and_a_key_goes_on(Key key, Type window, Key back)
    {
        // After the press ten frames pass, in which a window that took the opening key as its
        // closing one would be gone again.
        Press(key);
        Frames(10);
        Assert.IsType(window, Popups.GetCurrentPopup<UIPopup>());
        Assert.True(App.paused);
        Press(back);
        Frames(10);
        Assert.Equal((0, false), (Popups.GetPopupsCount(), App.paused));
    }

    [Theory]
    [InlineData("WindowFocus", 20, false)]
    [InlineData("WindowFocus", 40, true)]
    [InlineData("WindowMinimised", 2, true)]
    public void A_run_waits_for_a_player_who_looks_elsewhere(string what, int frames, bool pauses)
    {
        // Losing the focus is forgiven for a while: 20 frames do not pause the run, 40 do.
        // Minimising pauses within two frames.
        Hud.Thing.Tell(what, what == "WindowFocus" ? false : null);
        Frames(frames);
        Assert.Equal(pauses, App.paused);
        Hud.Thing.Tell(what == "WindowFocus" ? what : "WindowRestored", what == "WindowFocus" ? true : null);
        // Only a run that was paused has this window to close; in the short case there is none and
        // the step is passed over.
        if (Popups.GetCurrentPopup<Popup_Pause>() is { } popup) popup.OnButtonClose();
        Frames(60);
        Assert.False(App.paused);
    }

    [Fact]
    public void A_run_waits_when_the_gamepad_drops_out()
    {
        GameInput.CurrentControlMethod = ControlMethod.joystick;
        // The gamepad has to be attached first, since only its loss pauses the run.
        foreach (var isAttached in (bool[])[true, false])
        {
            Input.SetGamepad(isAttached);
            Frames(5);
            Assert.Equal(!isAttached, App.paused);
        }
        Frames(20);
        Press(Key.Enter);
        Seconds(1);
        Assert.False(App.paused);
    }

    /// <summary>A window may close by itself: nobody steers then either.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_run_waits_when_the_gamepad_dropped_out_below_a_window(bool hasTurnedToTheKeys)
    {
        GameInput.CurrentControlMethod = ControlMethod.joystick;
        Input.SetGamepad(true);
        Hud.OnMissionsClicked();
        Frames(20);
        Input.SetGamepad(false);
        Frames(5);
        // A key press after the loss shows that the player steers by keys now, so closing the
        // window lets the run go on; without it the run must stay paused.
        if (hasTurnedToTheKeys) Press(Key.Down);
        Popups.GetCurrentPopup<Popup_MissionsView>()!.CloseNow(UIPopup.ECloseAction.PopupXButton);
        Frames(5);
        Assert.Equal(!hasTurnedToTheKeys, App.paused);
    }

    [Fact]
    public void Who_turned_away_while_the_sea_was_loading_finds_the_run_waiting()
    {
        // The focus is lost before the display appears, so no message tells the new display about
        // it; it has to find out by itself.
        Window.HasFocus = false;
        Show();
        Frames(40);
        // The focus is given back before the check, so a failure does not leave the static flag
        // off for other tests.
        Window.HasFocus = true;
        Assert.True(App.paused);
    }

    [Fact]
    public void Steering_selects_no_button_and_buttons_do_not_steer()
    {
        // These keys steer the shark and would also move a selection in a menu; during a run no
        // button may take them.
        foreach (var key in (Key[])[Key.D, Key.W, Key.Right, Key.Up]) Press(key);
        Assert.Null(Interface.Selected);
        var pause = Hud.Thing.FindBelow("BtnPause")!.Get<Area>()!.OnCanvas.Centre;
        // The pause button catches the pointer, while two spots elsewhere on the screen let it
        // through to the steering.
        Assert.Equal((true, false, false),
            (GUIRoot.Instance.RayCastUI(pause.X, pause.Y), GUIRoot.Instance.RayCastUI(200, 1030), GUIRoot.Instance.RayCastUI(960, 1020)));
    }
}
