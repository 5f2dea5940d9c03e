/*
 * Checks how popup windows stack, close and answer input, and what they do to the purse, the
 * pause, the selection and the menu behind them. Many tests pass Hear as the close callback, so
 * the list it fills shows which windows reported, in what order and with which action. Close takes
 * effect over the following frames, which is why a few frames pass before the result is read.
 * Notices are kept apart from the stack of windows and have tests of their own.
 */
using static UIPopup.ECloseAction;
using Popup = PopupManager.EPopupType;

namespace SharkTide.GameTests;

public sealed class PopupTests : Screens
{
    /// <summary>
    /// xUnit builds a new instance for each test, so the list starts empty every time.
    /// </summary>
    private readonly List<string> heard = [];

    /// <summary>
    /// Hear("a") on a window closed by its accept button adds "a AcceptButton".
    /// </summary>
    private Action<UIPopup.ECloseAction> Hear(string name) => action => heard.Add($"{name} {action}");

    [Fact]
    public void Windows_close_from_top_to_bottom_and_tell_when_all_is_as_before()
    {
        // The count is read inside the callback: the expected 0 means that the window has left the
        // stack before it reports.
        var a = Message(action => heard.Add($"a {action} {Popups.GetPopupsCount()}"));
        var button = Interface.Selected = a.Thing.FindBelow("CloseButton")!;
        // This callback looks at the window below at the moment of reporting, so a must already be
        // visible and its button selected again, not just some frames later.
        var b = Popups.OpenPopup(Popup.Options, action => heard.Add($"b {action} {a.Thing.On} {Interface.Selected == button}"));
        Assert.Equal((false, 2), (a.Thing.On, Popups.GetPopupsCount()));

        // A window that is covered finishes closing when it is seen again.
        a.Close(AcceptButton, false);
        // The first action wins: a later reports AcceptButton, and this second call leaves no
        // trace.
        a.Close(CancelButton, false);
        Frames(3);
        Assert.Empty(heard);
        b.OnButtonClose();
        // A second press while closing must neither report b twice nor reach the window below.
        b.OnButtonClose();
        Frames(3);
        Assert.Equal(["b PopupXButton True True", "a AcceptButton 0"], heard);
        Assert.False(a.Alive() || b.Alive() || Popups.IsPopupShowing());
    }

    [Fact]
    public void A_window_below_may_close_first_when_the_upper_one_lets_it_go_on()
    {
        var a = Message(Hear("a"));
        var b = Popups.GetPopup<UIPopup>(Popup.DailyReward);
        // Set between GetPopup and ShowPopup, because showing is what would hide the window below.
        // As a stays visible, it can finish closing while b is still above it, unlike a covered
        // window.
        b.m_hideLastPopup = false;
        b.ShowPopup(Hear("b"));
        a.Close(PopupXButton, false);
        Frames(2);
        Assert.Equal((1, true, b), (Popups.GetPopupsCount(), b.Alive(), Popups.GetCurrentPopup<UIPopup>()));
        b.Close(LaterButton, false);
        Frames(2);
        Assert.Equal(["a PopupXButton", "b LaterButton"], heard);
    }

    private sealed class Listener : UIMenu
    {
        public int Calls;

        public override void OnPopupsClosed() => Calls++;
    }

    [Fact]
    [LogsFault("on purpose")]
    public void The_menu_hears_of_the_last_window_only()
    {
        var menu = new Thing("Menu", Root.m_menusLayer).Add<Listener>();
        Menus.GetCurrentMenu = menu;
        Popup_Message? second = null;
        // The first window opens the second from its own callback, so the stack isn't empty when
        // the first is gone and the menu must hear nothing yet. The second one's callback throws;
        // the menu must still be told once and the count must still fall to 0.
        Message(_ => second = Message(_ => throw new InvalidOperationException("on purpose"))).Close(AcceptButton, false);
        Frames(2);
        Assert.Equal((0, 1), (menu.Calls, Popups.GetPopupsCount()));
        second!.Close(AcceptButton, false);
        Frames(2);
        Assert.Equal((1, 0), (menu.Calls, Popups.GetPopupsCount()));
    }

    /// <summary>
    /// With a close button, Back takes the notice first and the window survives that press. Without
    /// one, the window holds Back up altogether, so even the notice stays. Where no notice was
    /// shown, the last column is false because none is alive.
    /// </summary>
    [Theory]
    // close button seen, window ignores "back", a notice is there -> window stays, notice stays
    [InlineData(true, false, false, false, false)]
    [InlineData(false, false, false, true, false)]
    [InlineData(true, true, false, true, false)]
    [InlineData(true, false, true, true, false)]
    [InlineData(false, false, true, true, true)]
    public void Back_closes_what_may_be_closed(bool hasButton, bool ignores, bool withNotice, bool stays, bool noticeStays)
    {
        var popup = Message();
        (popup.ShowClosePopupButton, popup.m_ignoreDeviceBackButton) = (hasButton, ignores);
        if (withNotice) Popups.ShowNotification("!", null);
        Press(Key.Escape);
        Assert.Equal((stays, noticeStays), (popup.Alive(), Popups.Notification.Alive()));
    }

    [Fact]
    public void A_window_pauses_the_run_until_it_closes()
    {
        var popup = Popups.GetPopup<Popup_Pause>(Popup.Pause);
        // Nothing here takes the window off the pause stack again, so closing it has to end the
        // pause and bring the clock back to 1.
        App.AddToPauseStack(popup.Thing);
        popup.ShowPopup(Hear("pause"));
        Frames(30);
        Assert.Equal((true, 0f), (App.paused, Clock.Scale));
        Click(popup.Thing.FindBelow("BtnQuit")!);
        Frames(2);
        Assert.Equal((false, 1f), (App.paused, Clock.Scale));
        Assert.Equal(["pause QuitGameRun"], heard);
    }

    [Fact]
    public void The_sound_switch_is_heard_at_once()
    {
        var sounds = Deza._Instance._SoundPlayer;
        // Set to a known state first, since the button only flips whatever it finds.
        sounds.IsSoundMuted = false;
        var popup = Popups.OpenPopup<Popup_Options>(Popup.Options);
        Frames(12);
        Click(popup.Thing.FindBelow("BtnSound")!);
        Assert.Equal((true, false, true), (sounds.IsSoundMuted, popup.m_soundSwitchOn!.On, popup.m_soundSwitchOff!.On));
        Click(popup.Thing.FindBelow("BtnSound")!);
        Assert.False(sounds.IsSoundMuted);
    }

    [Fact]
    public void The_settings_fill_the_screen_and_follow_the_key_that_does_it_too()
    {
        var popup = Popups.OpenPopup<Popup_Options>(Popup.Options);
        Frames(12);
        Click(popup.Thing.FindBelow("BtnScreen")!);
        Assert.Equal((true, true, false), (Window.IsFullscreen, popup.m_screenOn!.On, popup.m_screenOff!.On));
        // This goes past the button, so the two marks must follow the real state of the screen and
        // not the last click.
        Window.ToggleFullscreen();
        Frames(2);
        Assert.Equal((false, false, true), (Window.IsFullscreen, popup.m_screenOn.On, popup.m_screenOff.On));
    }

    [Fact]
    public void A_window_swept_away_gives_the_purse_back_and_keeps_silent()
    {
        var purse = CurrencyManager.Instance!;
        purse.InitializeUICurrency();
        Message(Hear("a"));
        Popups.OpenPopup(Popup.Options);
        Assert.Equal(CurrencyManager.CURRENCY_VISIBILITY_FADED, purse.m_currencyCanvasGroup!.Opacity);
        // The windows are removed without being closed: no callback may run, yet the purse must be
        // fully visible and usable again and the count 0.
        Root.CleanPopupLayer();
        Frames(2);
        Assert.Equal((1f, true, 0), (purse.m_currencyCanvasGroup.Opacity, purse.m_currencyCanvasGroup.IsInteractable, Popups.GetPopupsCount()));
        Assert.Empty(heard);
    }

    [Fact]
    public void The_purse_comes_back_with_the_last_window_that_dims_it()
    {
        var purse = CurrencyManager.Instance!;
        purse.InitializeUICurrency();
        var below = Message();
        // The array is built before the loop runs, so Options already lies over the message when
        // the first window closes. Closing it leaves the purse faded because the message dims it
        // as well; only closing the message brings the opacity to 1.
        foreach (var (window, opacity) in ((UIPopup, float)[])[(Popups.OpenPopup(Popup.Options), CurrencyManager.CURRENCY_VISIBILITY_FADED), (below, 1)])
        {
            window.OnButtonClose();
            Frames(2);
            Assert.Equal(opacity, purse.m_currencyCanvasGroup!.Opacity);
        }
    }

    [Fact]
    public void A_window_in_which_the_player_pays_lights_the_purse_over_one_that_has_dimmed_it()
    {
        var purse = CurrencyManager.Instance!;
        purse.InitializeUICurrency();
        Message();
        // The message has dimmed the purse by now. The upgrades window lifts that while it is on
        // top, and the dimming must return when it closes.
        var upgrades = Popups.OpenPopup(Popup.BuySharkUpgrades);
        Assert.False(purse.IsDimmed);
        upgrades.OnButtonClose();
        Frames(2);
        Assert.True(purse.IsDimmed);
    }

    [Theory]
    [InlineData(false, AcceptButton, "a AcceptButton")]
    [InlineData(false, CancelButton, "a CancelButton")]
    [InlineData(true, AcceptButton, "yes")]
    [InlineData(true, CancelButton, "no")]
    public void An_action_takes_the_place_of_closing(bool hasActions, UIPopup.ECloseAction pressed, string told)
    {
        var popup = Message(Hear("a"));
        // A null action leaves the button its usual work: the window closes and reports the
        // button, as in "a AcceptButton". With an action only "yes" or "no" is heard, and the
        // window stays open.
        popup.SetButtonAccept("FE_PAUSE_RESUME", hasActions ? () => heard.Add("yes") : null);
        popup.SetButtonCancel("FE_PAUSE_QUIT", hasActions ? () => heard.Add("no") : null);
        popup.SetLayoutType(Popup_Message.ELayoutType.Two_Buttons);
        Frames(12);
        var label = pressed == AcceptButton ? popup.m_twoButtonsAcceptLabel! : popup.m_twoButtonsCancelLabel!;
        Click(label.Thing.Parent!);
        Frames(2);
        Assert.Equal((hasActions, told), (popup.Alive(), string.Join(",", heard)));
    }

    [Theory]
    [InlineData(Key.Left, Key.Enter, Key.Escape)]
    [InlineData(Key.GamepadLeft, Key.GamepadSouth, Key.GamepadEast)]
    public void A_question_and_a_message_are_answered_by_buttons_alone(Key way, Key yes, Key back)
    {
        // Pressed before the window opens, so that it meets a player who already uses keys or a
        // gamepad and not the mouse alone.
        Press(way);
        Popups.showMessage("FE_OPTIONS_TITLE", "MSG_NOVIDEO", "FE_PAUSE_RESUME", "FE_PAUSE_QUIT", Hear("a"), false);
        Frames(12);
        // Moves the selection to the cancel button, so the confirming key that follows reports
        // CancelButton.
        Press(way);
        Press(yes);
        Frames(12);
        // A plain message has no choice to make: the same confirming key closes it as
        // PopupXButton, just as the back key closes the options below.
        Message(Hear("b"));
        Frames(12);
        Press(yes);
        Frames(12);
        Popups.OpenPopup(Popup.Options, Hear("c"));
        Frames(12);
        Press(back);
        Frames(2);
        Assert.Equal(["a CancelButton", "b PopupXButton", "c PopupXButton"], heard);
    }

    [Theory]
    [InlineData(0.6f, false)]
    [InlineData(0.9f, true)]
    public void A_window_that_nobody_asked_for_hears_enter_as_soon_as_it_could_be_seen(float after, bool isHeard)
    {
        // Such a window ignores keys at first, so that a press meant for something else doesn't
        // close it: Enter is lost after 0.6 seconds and heard after 0.9.
        Message(Hear("a")).ComeUnasked();
        Seconds(after);
        Press(Key.Enter);
        Frames(12);
        Assert.Equal(isHeard ? ["a PopupXButton"] : [], heard);
    }

    [Fact]
    public void A_notice_goes_by_itself_once_it_could_be_read_and_a_later_one_takes_its_place()
    {
        Popups.ShowNotification("first", () => heard.Add("first"));
        Seconds(1.5f);
        // The first notice is replaced without its callback being run, so only "second" is heard
        // at the end.
        Popups.ShowNotification("second", () => heard.Add("second"));
        // A notice counts as a popup showing but isn't part of the stack, hence true together with
        // a count of 0.
        Assert.Equal(("second", true, 0), (Popups.Notification!.Message, Popups.IsPopupShowing(), Popups.GetPopupsCount()));
        // While the sheet covers it, the notice outlasts three seconds. Once uncovered it goes
        // within 0.6 seconds, so its time doesn't start over.
        var sheet = Modal.Over("Sheet", 500);
        Seconds(3);
        Assert.True(Popups.IsPopupShowing());
        sheet.Close();
        Seconds(0.6f);
        Assert.False(Popups.IsPopupShowing());
        Assert.Equal(["second"], heard);
    }

    [Fact]
    public void A_window_opens_below_the_notice()
    {
        Popups.ShowNotification("!", null);
        Popups.OpenPopup(Popup.Options);
        Frames(12);
        var notice = Popups.Notification!;
        // Asks what lies on top at the middle of the notice. The window was opened later, so the
        // order of opening alone would put it there instead.
        Assert.Equal(notice, Interface.At(notice.Get<Area>()!.OnCanvas.Centre)?.Thing.GetAbove<UINotification>());
    }

    [Theory]
    [InlineData(Popup.MessagePopup, FlowManager.EState.InFrontEnd, false)]
    [InlineData(Popup.Options, FlowManager.EState.InFrontEnd, false)]
    [InlineData(Popup.IAP, FlowManager.EState.InFrontEnd, true)]
    [InlineData(Popup.IAP, FlowManager.EState.InGame, false)]
    public void Only_the_menus_shop_springs_open_and_only_once(Popup type, FlowManager.EState state, bool springs)
    {
        // Set before opening, because the shop springs open in the front end but not in a run.
        Deza._FlowManager.State = state;
        var stage = Popups.OpenPopup(type).Thing.FindBelow("Stage")!;
        // Read with no frame in between: a stage that springs starts smaller than full size, the
        // others are at 1 from the start.
        Assert.Equal(springs, stage.LocalScale.X < 1);
        Seconds(0.4f);
        // Covering the window and uncovering it must not start the spring again, so the stage has
        // to be at full size one frame after the upper window is gone.
        var above = Message();
        Frames(2);
        above.CloseNow(AcceptButton);
        Frames(1);
        Assert.Equal((true, 1f), (stage.IsActive, stage.LocalScale.X));
    }

    [Theory]
    [InlineData(FlowManager.EState.InFrontEnd, 0)]
    [InlineData(FlowManager.EState.InGame, 1)]
    public void A_window_stands_before_the_sea_and_only_a_run_keeps_its_displays(FlowManager.EState state, float opacity)
    {
        Deza._FlowManager.State = state;
        var popup = Popups.OpenPopup(Popup.Pause);
        Seconds(1);
        // In the front end the menu layer fades out behind the window, while in a run it stays
        // visible. After closing it must be at 1 in both cases.
        Assert.Equal(opacity, Root.m_menuCanvasGroup.Opacity);
        // The shark beside it moves all the time.
        Assert.InRange(Garbage.Measure(static () => Frames(60)), 0, 2000);
        popup.CloseNow(AcceptButton);
        Seconds(1);
        Assert.Equal(1, Root.m_menuCanvasGroup.Opacity);
    }

    /// <summary>Who has used the mouse alone has nothing selected.</summary>
    [Theory]
    [InlineData(false, "a AcceptButton")]
    [InlineData(true, "a CancelButton")]
    public void The_first_Enter_says_yes_unless_that_loses_something(bool losesSomething, string told)
    {
        // SelectsCancel is set on the returned window before any frame passes, and it turns the
        // answer to the first Enter from accept to cancel.
        Popups.showMessage("IG_POPUP_QUIT", "IG_POPUP_QUIT_DESC", "IG_POPUP_QUIT_YES", "IG_POPUP_QUIT_NO", Hear("a"), true).SelectsCancel = losesSomething;
        Frames(12);
        // Shows that the answer comes from the window's own default and not from a button that
        // happened to be selected.
        Assert.Null(Interface.Selected);
        Press(Key.Enter);
        Frames(2);
        Assert.Equal([told], heard);
    }

    [Fact]
    public void Every_part_of_a_legal_text_is_as_high_as_its_lines()
    {
        LegalDocuments.ShowInWindow("FE_AGE_GATE_BUTTON_TERMS", AgeGateManager.Instance.GetLegalText_TermsOfUse());
        Frames(3);
        // The text is spread over several labels under one parent, so they are gathered from there
        // and not from the one label the window knows.
        var parts = Popups.GetCurrentPopup<Popup_LegalText>()!.m_scrollLabel.Thing.Parent!.GetAllBelow<Label>();
        Assert.Equal(2, parts.Count);
        // Each label is asked for the height it needs at the width it really has; a smaller area
        // would cut lines off or let them run into the next part.
        Assert.All(parts, part => Assert.Equal(part.WishHeight(part.Area.Width), part.Area.Height, 1f));
    }
}
