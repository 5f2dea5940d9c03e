/*
 * Drives the options and the windows around them: statistics, credits, consents, documents,
 * support, language and the page of controls before a run. Tests open a window through Open or the
 * popup manager, act on it by click, key or tilt, and read the parts of whatever window is on top.
 * Top is looked up afresh on each use, so Part follows when one window opens another. A window
 * needs some frames after opening before it is used, which is why frames are run between the
 * steps.
 */
using System.Linq;
using static UIPopup.ECloseAction;
using Popup = PopupManager.EPopupType;

namespace SharkTide.GameTests;

public sealed class SettingsTests : MainMenuGame
{
    private static PopupManager Popups => PopupManager.Instance;
    private static AgeGateManager Gate => AgeGateManager.Instance;
    private static UIPopup Top => Popups.GetCurrentPopup<UIPopup>()!;

    private static Thing Part(string name) => Top.Thing.FindBelow(name)!;

    private static void PlugInGamepad()
    {
        // The mapper's own routines are stopped first, so that they do not run on beside the
        // made-up device list.
        ZELKControllerMapper.Instance!.StopRoutines();
        ZELKControllerMapper.Instance!.LookForDevices(["Wireless Controller"], 1, static _ => false);
    }

    /// <summary>
    /// Runs 12 frames after opening, so that the caller acts on a window that has had time to come
    /// up. Windows that open in another way need the same wait from the test itself.
    /// </summary>
    private static T Open<T>(Popup type, Action<UIPopup.ECloseAction>? closed = null) where T : UIPopup
    {
        var popup = Popups.OpenPopup<T>(type, closed);
        Frames(12);
        return popup;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_column_closes_up_around_what_this_edition_offers(bool hasGamepad)
    {
        if (hasGamepad) PlugInGamepad();
        Open<UIPopup>(Popup.Options);
        var rows = Part("Buttons").Children.Where(static row => row.On).ToList();
        Assert.Equal("BtnSound BtnPurchases BtnScreen BtnControls BtnMoreSettings", string.Join(' ', rows.Select(static row => row.Name)));
        // Each row takes 124 with the gap of 16 below it, and the last row has no gap: five rows
        // give 5 * 124 - 16 = 604. A hidden row that still took room would make the column higher.
        Assert.Equal(rows.Count * 124 - 16, Part("Buttons").Get<Area>()!.Height);
    }

    [Theory]
    [InlineData(Key.Down, Key.Right, Key.Enter, Key.Escape)]
    [InlineData(Key.GamepadDown, Key.GamepadRight, Key.GamepadSouth, Key.GamepadEast)]
    public void Keys_and_gamepad_reach_statistics_and_tips_and_come_back(Key down, Key right, Key submit, Key back)
    {
        if (down == Key.GamepadDown) PlugInGamepad();
        Deza._Instance._GameStats.SetStat(GameStats.StatsType.highestScore, 1234567);
        // 3725 seconds are one hour (3600), two minutes (120) and five seconds, hence 1:02:05.
        Deza._Instance._GameStats.SetStat(GameStats.StatsType.totalTime, 3725);
        // A key pressed before the window opens lets it open with its first row selected. Four
        // more presses then lead to the last of the five rows; without this one they would fall a
        // row short.
        Press(down);
        Open<UIPopup>(Popup.Options);
        for (var i = 0; i < 4; i++) Press(down);
        Press(submit);
        Assert.Equal("1,234,567", Part("highestScore").FindBelow("Amount")!.Get<Label>()!.Text);
        Assert.EndsWith("1:02:05", Part("totalTime").FindBelow("Amount")!.Get<Label>()!.Text);
        Press(right);
        Press(submit);
        Assert.Null(Top.Thing.FindBelow("highestScore"));
        Assert.Equal(8, Part("Tip1").Parent!.Children.Count(static tip => tip.On));
        Press(back);
        // There are two windows to leave, and each press closes one. After the second the menu
        // must take touches again.
        Press(back);
        Assert.Equal((false, false), (Popups.IsPopupShowing(), Menu.IsMenuTouchBlocked()));
    }

    [Fact]
    public void The_credits_wait_roll_to_their_end_and_begin_again()
    {
        PlugInGamepad();
        Open<UIPopup>(Popup.Options_More_Settings);
        Click(Part("Tab2"));
        var roll = Top.Thing.GetBelow<Menu_Credits>()!.Get<Area>()!;
        Assert.Matches(@"^v1\.0\.0\.0.* \([ESDN]\)$", Part("Version").Get<Label>()!.Text);
        Assert.Equal(0, roll.Offset.Y);
        Seconds(2);
        // A click on the tab that is open already must not hold up the roll: in the second after
        // it, the roll moves its full 60 units.
        Click(Part("Tab2"));
        var before = roll.Offset.Y;
        Seconds(1);
        Assert.Equal(60, roll.Offset.Y - before, 0.1f);

        var end = roll.Height - Part("ViewPort").Get<Area>()!.Height;
        Input.Set(Key.GamepadUp, true);
        // The held key moves the roll by 30 a frame. The cast drops a started frame and the three
        // extra ones more than make up for it, so the roll is pushed against its end and has to
        // stop there. With 1000 left, 33 + 3 frames would be enough for 1080.
        Frames((int)((end - roll.Offset.Y) / 30) + 3);
        Input.Set(Key.GamepadUp, false);
        Assert.Equal(end, roll.Offset.Y, 0.1f);
        // Having rested at the end, the roll is back at its start by now and has not set off
        // again.
        Seconds(1.3f);
        Assert.Equal(0, roll.Offset.Y);
    }

    [Theory]
    [InlineData(15, true)]
    [InlineData(16, false)]
    public void An_age_wakes_the_accept_button_and_a_child_cannot_consent(int age, bool isLocked)
    {
        var question = Open<Popup_AgeGate>(Popup.AgeGate);
        question.setup(0);
        // Until an age is chosen, the accept button is dead and the legal buttons are hidden.
        Assert.False(question.m_acceptButton.CanUse || question.m_legalButtons.On);
        // Every press adds one year to the 0 given to setup, so the number of presses is the age.
        for (var i = 0; i < age; i++) Press(Key.Right);
        Assert.Equal((age, true, ""), (question.GetCurrentAge(), question.m_acceptButton.CanUse, question.m_setYourAgeLabel.Text));

        Click(question.m_GDPR_MoreInfoButton);
        Frames(3);
        var consent = (Popup_AgeGate_GDPR)Top;
        Click(consent.m_tick1.Thing);
        // The first tick is off in both cases, by the click at 16 and by the lock at 15. The
        // second was not touched, so it tells the two ages apart.
        Assert.Equal((false, !isLocked, false), (consent.m_tick1.IsOn, consent.m_tick2.IsOn, consent.m_acceptButton.On));
        Press(Key.Escape);
        // At 16 the refusal reaches the gate although the window is left by Escape. At 15 the
        // click on a locked tick does not, so the gate still says true while the tick is shown
        // off.
        Assert.Equal((isLocked, true), (Gate.AnalyticsTickState, Gate.MarketingTickState));
    }

    /// <summary>
    /// The click turns marketing off, but here the gate hears of it only through the accept button
    /// and only from an adult. Closing the window at 30, or accepting at 10, leaves it true.
    /// </summary>
    [Theory]
    [InlineData(30, "AcceptButton", false)]
    [InlineData(30, "CloseButton", true)]
    [InlineData(10, "AcceptButton", true)]
    public void Consents_from_the_options_count_only_when_an_adult_accepts(int age, string button, bool isMarketingKept)
    {
        Gate.OnAgeSet(age);
        Open<Popup_Options>(Popup.Options).OnButton_PrivacySettings();
        // This window was opened by the options and not by Open, so the wait has to be made here.
        Frames(12);
        Click(((Popup_AgeGate_GDPR)Top).m_tick2.Thing);
        Click(Part(button));
        Assert.IsType<Popup_Options>(Top);
        Assert.Equal((true, isMarketingKept), (Gate.AnalyticsTickState, Gate.MarketingTickState));
    }

    [Fact]
    public void A_long_document_is_cut_into_labels_that_keys_can_scroll()
    {
        Press(Key.Down);
        // The 25 lines go into labels of at most 11 lines each: 11, 11 and 3.
        LegalDocuments.ShowInWindow("FE_AGE_GATE_BUTTON_EULA", string.Join('\n', Enumerable.Range(1, 25)));
        Frames(12);
        var scroll = Top.Thing.GetBelow<ScrollView>()!;
        Assert.Equal([11, 11, 3], scroll.Thing.GetAllBelow<Label>().Select(static label => label.Text.Split('\n').Length));
        for (var i = 0; i < 8; i++) Press(Key.Down);
        // Part.Y is 0 at the lower end, so eight presses must be enough to get through the whole
        // text.
        Assert.Equal(0, scroll.Part.Y, 0.001f);
    }

    [Theory]
    [InlineData(false, null, "1.9", false)]
    [InlineData(true, null, "3.0", true)]
    [InlineData(true, "2.0", "1.9", true)]
    [InlineData(true, "2", "2.0.0.0", true)]
    [InlineData(true, "2.9", "2.10", false)]
    public void The_website_takes_the_place_of_the_help_desk_up_to_a_version(bool isForced, string? last, string version, bool usesWebsite)
    {
        (GameProgress.BizLogic.m_forceContactUsWebsite, GameProgress.BizLogic.m_forceContactUsWebsiteUntilVersion) = (isForced, last);
        Assert.Equal(usesWebsite, Popup_Support.UsesWebsite(version));
    }

    [Theory]
    [InlineData(Popup.GameInterstitial_RateMe, "LaterButton", LaterButton)]
    [InlineData(Popup.GameInterstitial_RateMe, "CancelButton", CancelButton)]
    [InlineData(Popup.GameInterstitial_SpecialSharkUnlocked, "AcceptButton", AcceptButton)]
    [InlineData(Popup.LanguageSelection, "English", AcceptButton)]
    [InlineData(Popup.LanguageSelection, Localization.Chinese, null)]
    public void Openers_hear_which_button_was_chosen(Popup type, string button, UIPopup.ECloseAction? answer)
    {
        // Only the callback sets this, so a null at the end means that the opener was not called
        // at all.
        UIPopup.ECloseAction? heard = null;
        Open<UIPopup>(type, action => heard = action);
        Click(Part(button));
        Assert.Equal(answer, heard);
    }

    /// <summary>
    /// A clean-up run decides the page before the device does. Ruroru has a page of its own only
    /// with a gamepad; with mouse and keys it shares the common one.
    /// </summary>
    [Theory]
    [InlineData(false, SharkType.reef, false, "MouseAndKeys")]
    [InlineData(false, SharkType.ruroru, false, "MouseAndKeys")]
    [InlineData(true, SharkType.reef, false, "Gamepad")]
    [InlineData(true, SharkType.ruroru, false, "Ruroru")]
    [InlineData(true, SharkType.reef, true, "GreenGameJam")]
    [InlineData(false, SharkType.reef, true, "GreenGameJam")]
    public void Every_device_and_run_has_a_page_that_starts_the_run(bool hasGamepad, SharkType shark, bool isCleanUp, string page)
    {
        if (hasGamepad) PlugInGamepad();
        (Sharks.currentShark, REZManager.Instance.mIsREZRun) = (shark, isCleanUp);
        var hasStarted = false;
        var popup = Popups.OpenPopup<Popup_ShowControlsOrCalibration>(Popup.ShowControlsOrCalibration, _ => hasStarted = true);
        popup.SetupControls(false);
        Frames(12);
        Assert.Equal(page, Assert.Single(popup.Content!.Children, static child => child.On).Name);
        // The flags follow the shark and the run and not the page: Ruroru counts as shown even on
        // the common page for mouse and keys.
        Assert.Equal((shark == SharkType.ruroru, isCleanUp), (GameProgress.BizLogic.ControlsRuroruShown, GameProgress.BizLogic.ControlsREZShown));
        // Nobody reads of what he does not have.
        Assert.Equal((shark == SharkType.ruroru && !hasGamepad, isCleanUp),
            (Array.Exists(popup.m_powerLines, static line => line.IsActive), Array.Exists(popup.m_mapLines, static line => line.IsActive)));
        // The drawn pad lights the keys that are listed.
        string[] Shown(string kind) => [.. popup.Content!.GetAllBelow<Area>().Where(area => area.Thing.IsActive && area.Thing.Name.StartsWith(kind))
            .Select(area => area.Thing.Name[kind.Length..]).Distinct()];
        // Shown cuts off the prefix, so "Line X" and "Light X" both give "X". Keys that are listed
        // twice count once, but their order has to agree.
        if (hasGamepad) Assert.Equal(Shown("Line "), Shown("Light "));
        if (isCleanUp) Assert.Equal(!hasGamepad, popup.Content!.FindBelow(Popup_ShowControlsOrCalibration.Keys)!.IsActive);
        if (!hasGamepad) Click(popup.m_acceptButton!);
        else Press(isCleanUp ? Key.GamepadStart : Key.GamepadSouth);
        Assert.True(hasStarted);
    }

    /// <summary>
    /// Holding level for 1.5 seconds, tilting away and holding again for 1.9 must not close the
    /// window, though together that is 3.4 seconds. Only at 2.2 unbroken seconds is it gone, and
    /// opened from the options it stays even then.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Before_a_run_two_unbroken_seconds_of_level_holding_close_the_calibration(bool fromOptions)
    {
        var input = Deza._Instance._GameInput;
        GameInput.CurrentControlMethod = ControlMethod.tilt;
        var popup = Popups.OpenPopup<Popup_ShowControlsOrCalibration>(Popup.ShowControlsOrCalibration);
        popup.SetupCalibrate(fromOptions);
        Seconds(3);
        Part("ButtonCalibrate").Get<Button>()!.Click();
        Seconds(1.5f);
        // Equal parts aside and down make a tilt of 45 degrees, far enough from level to break the
        // count.
        input.Acceleration = static () => new Vector3(0.7f, 0, -0.7f);
        Seconds(1);
        input.Acceleration = static () => Input.Tilt;
        // The puck needs time to come back, so the clock starts once it is within 0.35 of the
        // middle. The limit of 90 frames keeps the test from hanging if it never gets there.
        for (var i = 0; i < 90 && Top.Thing.GetBelow<ControlCalibration>()!.PuckDistance >= 0.35; i++) Frames(1);
        Seconds(1.9f);
        Assert.True(popup.Alive());
        Seconds(0.3f);
        Assert.Equal(fromOptions, popup.Alive());
        if (!fromOptions) return;

        // Only the window from the options is still open here. Under touch there is nothing to
        // calibrate, so the button goes dead.
        Click(popup.m_touchSwitch);
        Assert.Equal((ControlMethod.touch, false), (GameInput.CurrentControlMethod, Part("ButtonCalibrate").Get<Button>()!.CanUse));
    }
}
